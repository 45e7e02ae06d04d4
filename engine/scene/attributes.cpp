/*
 * Hands out the attributes of a template element as typed values and logs the faulty ones. The
 * getters look up their value through Ask(), which also remembers the name. A missing attribute
 * gives the default silently, an unreadable one gives it after logging an error. ReportUnknown()
 * has to come after all reads, because it logs every attribute that was neither asked for nor
 * allowed.
 */
#include "engine/scene/attributes.h"

#include "engine/core/console.h"
#include "engine/core/session.h"

namespace engine {

namespace {
/// The errors logged so far. Every template that uses a faulty style would log the same error again.
struct ReportedFaults : Single<ReportedFaults> {
    std::set<std::string> lines;
};
}  // namespace

void Attributes::Report(std::string_view place, std::string_view fault) {
    std::string line = fmt::format("{}: {}", place, fault);
    // insert() tells whether the line is new. The place is part of it, so the same fault in two
    // places is logged twice.
    if (ReportedFaults::Instance().lines.insert(line).second) Console::Write(Severity::Error, std::move(line));
}

// The result points into `values` and is valid only as long as this object lives.
const Attributes::Value* Attributes::Ask(std::string_view name) {
    const auto found = values.find(name);
    if (found == values.end()) return nullptr;
    asked.emplace(name);
    return &found->second;
}

void Attributes::ReportUnreadable(std::string_view name) const {
    // The attribute must exist, as the result of the search is used unchecked. The getters call
    // this only after Ask() has found it.
    const Value& value = values.find(name)->second;
    Report(value.place, fmt::format("{}=\"{}\" cannot be read", name, value.text));
}

void Attributes::ReportUnknown() const {
    for (const auto& [name, value] : values)
        if (!asked.contains(name)) Report(value.place, fmt::format("unknown attribute {}=\"{}\"", name, value.text));
}

AnchorRange Attributes::GetAnchor(std::string_view name, AnchorRange otherwise) {
    const Value* value = Ask(name);
    if (!value) return otherwise;
    if (const auto range = AnchorRange::Parse(value->text)) return *range;
    ReportUnreadable(name);
    return otherwise;
}

Vec4 Attributes::GetNumbers(std::string_view name, Vec4 otherwise) {
    const Value* value = Ask(name);
    if (!value) return otherwise;
    std::vector<float> numbers;
    if (ReadField(FieldText{value->text, {}, {}}, numbers)) {
        if (numbers.size() == 1) return Vec4(numbers[0]);
        // "8 4" becomes 8 4 8 4: 8 at the left and right, 4 at the top and bottom. Three numbers
        // match no case and are reported.
        if (numbers.size() == 2) return {numbers[0], numbers[1], numbers[0], numbers[1]};
        if (numbers.size() == 4) return {numbers[0], numbers[1], numbers[2], numbers[3]};
    }
    ReportUnreadable(name);
    return otherwise;
}

Vec3 Attributes::GetScale(std::string_view name) {
    const Value* value = Ask(name);
    if (!value) return Vec3(1);
    std::vector<float> factors;
    if (ReadField(FieldText{value->text, {}, {}}, factors)) {
        if (factors.size() == 1) return Vec3(factors[0]);
        // Two factors leave the depth as it is: "2 3" becomes 2 3 1.
        if (factors.size() == 2) return {factors[0], factors[1], 1};
        if (factors.size() == 3) return {factors[0], factors[1], factors[2]};
    }
    ReportUnreadable(name);
    return Vec3(1);
}

}  // namespace engine
