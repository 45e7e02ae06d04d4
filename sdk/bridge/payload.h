#pragma once
#include "engine/core/json_node.h"
#include "sdk/sdk.h"

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace sdk {

/// What the platform sends along with a report: as a rule a JSON object, whose values are read as texts. What is
/// missing reads as empty, and a number that is none as 0.
class Payload {
public:
    explicit Payload(std::string data);

    /// As it came.
    const std::string& Data() const { return data; }
    bool IsObject() const;

    std::string Text(std::string_view key) const;
    int Number(std::string_view key) const;
    /// Of a text that is itself a JSON list: its elements; none when it is no list.
    std::optional<std::vector<Payload>> List(std::string_view key) const;
    /// Of a text that is itself a JSON object.
    Payload Object(std::string_view key) const { return Payload(Text(key)); }

    /// A value of JSON as the text that games compare it with: truths are "True" and "False".
    static std::string ToText(const Json& value);

private:
    std::string data;
    std::shared_ptr<const Json> fields;  ///< null when it is no JSON
};

}  // namespace sdk
