#include "sdk/bridge/payload.h"

#include "engine/core/json.h"
#include "engine/core/strings.h"

namespace sdk {

Payload::Payload(std::string text) : data(std::move(text)) {
    if (std::optional<Json> json = ParseJson(data)) fields = std::make_shared<const Json>(*std::move(json));
}

bool Payload::IsObject() const { return fields && fields->is_object(); }

std::string Payload::ToText(const Json& value) {
    if (value.is_string()) return value.get<std::string>();
    if (value.is_null()) return "";
    if (value.is_boolean()) return value.get<bool>() ? "True" : "False";
    if (value.is_number_float()) return engine::ToText(value.get<double>());
    return value.dump(-1, ' ', false, Json::error_handler_t::replace);
}

std::string Payload::Text(std::string_view key) const {
    if (!IsObject()) return "";
    const auto found = fields->find(std::string(key));
    return found == fields->end() ? "" : ToText(*found);
}

int Payload::Number(std::string_view key) const { return ParseNumber<int32_t>(Text(key)).value_or(0); }

std::optional<std::vector<Payload>> Payload::List(std::string_view key) const {
    const std::optional<Json> list = ParseJson(Text(key));
    if (!list || !list->is_array()) return std::nullopt;
    std::vector<Payload> elements;
    for (const Json& each : *list) elements.emplace_back(each.dump(-1, ' ', false, Json::error_handler_t::replace));
    return elements;
}

}  // namespace sdk
