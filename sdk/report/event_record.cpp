/*
 * Turns event records into the JSON that is reported. The event's schema filters the fields, and
 * values that convert to empty text are dropped; game_name is added without asking the schema.
 */
#include "sdk/report/event_record.h"

#include "engine/core/json.h"
#include "sdk/bridge/payload.h"
#include "sdk/report/event_schema.h"

#include <utility>

namespace sdk {

namespace {
// Empty text stands for "not set", so a number that was set to 0 is still written as 0.
std::string ValueOf(const std::optional<int>& number) { return number ? std::to_string(*number) : ""; }
std::string ValueOf(const std::string& text) {
    // Invalid UTF-8 is replaced, where dump() would otherwise throw.
    return text.empty() ? "" : Json(text).dump(-1, ' ', false, Json::error_handler_t::replace);
}
}  // namespace

void EventRecord::ClearProperties() {
    EventRecord cleared(*schema);
    cleared.game_name = std::move(game_name);
    *this = std::move(cleared);
}

std::string EventRecord::ToJson() const {
    std::string json;
    const auto write = [&](std::string_view name, const std::string& value) {
        if (!value.empty()) json.append(json.empty() ? "{\"" : ",\"").append(name).append("\":").append(value);
    };
    // Counts each described field, set or not, because PropertySet numbers them in the same order.
    // Skipping one would shift all later checks.
    size_t place = 0;
    ForEachField<EventRecord>([&](std::string_view name, auto field) {
        if (schema->properties.Has(place++)) write(name, ValueOf(this->*field));
    });
    write("game_name", ValueOf(game_name));
    return json.empty() ? json : json + "}";
}

std::string ToNewReportJsonProperties(const Json& record) {
    if (record.is_null()) return "";
    Json properties = Json::object();
    for (const auto& [name, value] : record.items())
        if (std::string text = Payload::ToText(value); !text.empty()) properties[name] = std::move(text);
    return properties.dump(-1, ' ', false, Json::error_handler_t::replace);
}

}  // namespace sdk
