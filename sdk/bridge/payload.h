#pragma once
#include "engine/core/json_node.h"
#include "sdk/sdk.h"

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace sdk {

/// Data that the platform sends with a report, usually a JSON object. Its values are read as strings. A missing value
/// reads as an empty string, an invalid number as 0.
class Payload {
public:
    explicit Payload(std::string data);

    /// Returns the data exactly as the platform has sent it.
    const std::string& Data() const { return data; }
    bool IsObject() const;

    std::string Text(std::string_view key) const;
    int Number(std::string_view key) const;
    /// Returns the elements of a list that the platform has sent as JSON inside a string, or nullopt if there is no
    /// such list.
    std::optional<std::vector<Payload>> List(std::string_view key) const;
    /// Returns an object that the platform has sent as JSON inside a string. If it is missing, the result has no
    /// values.
    Payload Object(std::string_view key) const { return Payload(Text(key)); }

    /// Converts a JSON value to the string that games compare it with. Booleans become "True" and "False".
    static std::string ToText(const Json& value);

private:
    std::string data;
    std::shared_ptr<const Json> fields;  ///< null if the data is not valid JSON
};

}  // namespace sdk
