/*
 * Parses JSON text and implements the read-only nodes through which FromJson walks the result. A
 * node is only a pointer into the tree, so stepping to a child copies nothing. Failures show in
 * return values: a Read that returns false leaves its target untouched, which lets a record's
 * field keep its default.
 */
#include "engine/core/json.h"

#include "engine/core/strings.h"

#include <stdexcept>
#include <utility>

namespace engine {

std::optional<Json> ParseJson(std::string_view text, std::string* reason) {
    constexpr int deepest = 1000;  // recursive code could run out of stack in a deeper document
    const auto watch = [](int depth, Json::parse_event_t, const Json&) {
        // The exception stops the parser as soon as depth 1001 is reached, and the catch below
        // turns it into nullopt and a reason.
        if (depth > deepest) throw std::length_error("it is nested too deeply");
        return true;
    };
    try {
        return Json::parse(text, watch);
    } catch (const std::exception& error) {
        if (reason) *reason = error.what();
        return std::nullopt;
    }
}

// ---- reading

bool JsonNode::IsObject() const { return value->is_object(); }
bool JsonNode::IsList() const { return value->is_array(); }
// A plain number or string has size 1 and null has size 0, so check IsList or IsObject first.
int JsonNode::Size() const { return int(value->size()); }
// Direct access, because the library's own iterators advance only step by step.
JsonNode JsonNode::operator[](int place) const {
    if (const auto* list = value->get_ptr<const Json::array_t*>()) return (*list)[size_t(place)];
    // Whatever is not a list is taken for an object here, and the place must be below Size(), as
    // nothing checks it.
    return (value->get_ptr<const Json::object_t*>()->begin() + place)->second;
}
const std::string& JsonNode::Name(int place) const {
    return (value->get_ptr<const Json::object_t*>()->begin() + place)->first;
}

std::optional<JsonNode> JsonNode::Find(std::string_view name) const {
    const auto found = value->find(std::string(name));
    // For a value that is not an object, find gives end() too, so no type check is needed.
    if (found == value->end()) return std::nullopt;
    return *found;
}

bool JsonNode::Read(bool& to) const {
    if (value->is_boolean()) to = value->get<bool>();
    return value->is_boolean();
}

bool JsonNode::Read(int64_t& to) const {
    if (!value->is_number_integer()) return false;
    // The parser stores numbers without a minus sign as unsigned. Without this check
    // 9223372036854775808 would wrap to a negative number.
    if (value->is_number_unsigned() && !std::in_range<int64_t>(value->get<uint64_t>())) return false;
    to = value->get<int64_t>();
    return true;
}

bool JsonNode::Read(uint64_t& to) const {
    if (value->is_number_unsigned()) to = value->get<uint64_t>();
    return value->is_number_unsigned();
}

bool JsonNode::Read(double& to) const {
    if (value->is_number()) to = value->get<double>();
    return value->is_number();
}

bool JsonNode::Read(std::string& to) const {
    if (value->is_string()) to = value->get<std::string>();
    return value->is_string();
}

JsonDocument::JsonDocument() : JsonDocument(Json()) {}
JsonDocument::JsonDocument(Json&& json) : value(std::make_shared<const Json>(std::move(json))) {}

// ---- keys of maps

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
    // Parsed as 32 bits, so "3000000000" is refused and FromJson skips that member.
    const auto number = ParseNumber<int32_t>(text);
    if (number) key = *number;
    return bool(number);
}
}  // namespace detail

}  // namespace engine
