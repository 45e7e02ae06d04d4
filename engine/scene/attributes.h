#pragma once
#include "engine/scene/anchor.h"
#include "engine/scene/fields.h"

#include <map>
#include <set>
#include <string>
#include <string_view>

namespace engine {

/// The attributes of one template element, merged with those of its styles. The code that builds the element reads the
/// attributes it supports; ReportUnknown() logs the rest.
class Attributes {
public:
    struct Value {
        std::string text;
        std::string place;  ///< "ui/MainMenu/GameRestartUI.xml:12", for messages
    };
    using Values = std::map<std::string, Value, std::less<>>;

    explicit Attributes(Values values) : values(std::move(values)) {}

    bool Has(std::string_view name) const { return values.contains(name); }
    /// Returns the text of an attribute, or an empty string if it is missing.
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
    /// Reads four distances: "left top right bottom". Two numbers mean "left/right top/bottom", one number all four.
    Vec4 GetNumbers(std::string_view name, Vec4 otherwise);
    /// Reads scale factors: "x y z", "x y", or one factor for all axes. Returns 1 if the attribute is missing.
    Vec3 GetScale(std::string_view name);

    /// Logs that the value of this attribute cannot be read.
    void ReportUnreadable(std::string_view name) const;
    /// Accepts an attribute that this element does not read itself, because elements inside it use it as a $variable.
    void Allow(std::string_view name) { asked.emplace(name); }
    void ReportUnknown() const;

    /// Logs an error in a template. Repeated errors are logged only once.
    static void Report(std::string_view place, std::string_view fault);

private:
    const Value* Ask(std::string_view name);

    Values values;
    std::set<std::string, std::less<>> asked;
};

}  // namespace engine
