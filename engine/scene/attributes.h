#pragma once
#include "engine/scene/anchor.h"
#include "engine/scene/fields.h"

#include <map>
#include <set>
#include <string>
#include <string_view>

namespace engine {

/// What is written in one element of a template, with its styles. Whoever builds the element asks for what he knows;
/// what nobody asks for is reported.
class Attributes {
public:
    struct Value {
        std::string text;
        std::string place;  ///< "ui/MainMenu/GameRestartUI.xml:12", for messages
    };
    using Values = std::map<std::string, Value, std::less<>>;

    explicit Attributes(Values values) : values(std::move(values)) {}

    bool Has(std::string_view name) const { return values.contains(name); }
    /// Empty when it is not written.
    std::string_view Get(std::string_view name) {
        const Value* value = Ask(name);
        return value ? std::string_view(value->text) : std::string_view();
    }
    template <class T>
    T Get(std::string_view name, T otherwise) {
        const Value* value = Ask(name);
        T read{};
        if (!value) return otherwise;
        if (ReadField(FieldText{value->text, {}, {}}, read)) return read;
        ReportUnreadable(name);
        return otherwise;
    }
    AnchorRange GetAnchor(std::string_view name, AnchorRange otherwise);
    /// Four numbers, as the distances "left top right bottom". Two count for "sides heights", one for all.
    Vec4 GetNumbers(std::string_view name, Vec4 otherwise);
    /// One factor for all axes, "x y" or "x y z".
    Vec3 GetScale(std::string_view name);

    /// Says that the value makes no sense there.
    void ReportUnreadable(std::string_view name) const;
    /// The value is meant for an element inside.
    void Allow(std::string_view name) { asked.emplace(name); }
    void ReportUnknown() const;

    /// Writes a fault of a template; the same one only once.
    static void Report(std::string_view place, std::string_view fault);

private:
    const Value* Ask(std::string_view name);

    Values values;
    std::set<std::string, std::less<>> asked;
};

}  // namespace engine
