#include "engine/core/json.h"

#include "engine/core/text.h"

namespace engine {

std::optional<Json> ParseJson(std::string_view text, std::string* reason) {
    try {
        return Json::parse(text);
    } catch (const nlohmann::json::exception& error) {
        if (reason) *reason = error.what();
        return std::nullopt;
    }
}

namespace detail {
std::string MapKey(const std::string& key) { return key; }
std::string MapKey(int64_t key) { return std::to_string(key); }

bool ReadMapKey(const std::string& text, std::string& key) {
    key = text;
    return true;
}

bool ReadMapKey(const std::string& text, int64_t& key) {
    const auto number = ParseNumber<int64_t>(text);
    if (number) key = *number;
    return bool(number);
}

bool ReadMapKey(const std::string& text, int& key) {
    const auto number = ParseNumber<int32_t>(text);
    if (number) key = *number;
    return bool(number);
}
}  // namespace detail

}  // namespace engine
