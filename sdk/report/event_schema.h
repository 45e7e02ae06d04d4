#pragma once
#include "sdk/report/event_record.h"

#include <array>
#include <cstdint>
#include <string_view>

namespace sdk {

/// A set of event properties, written as a list of their names: "mode_level mode_name". An unknown name doesn't
/// compile.
class PropertySet {
public:
    constexpr PropertySet(const char* names) {
        std::string_view rest = names;
        while (!rest.empty()) {
            const size_t end = std::min(rest.find(' '), rest.size());
            const size_t place = PlaceOf(rest.substr(0, end));
            bits[place / 64] |= uint64_t(1) << place % 64;
            rest.remove_prefix(std::min(end + 1, rest.size()));
        }
    }

    constexpr PropertySet operator|(const PropertySet& other) const {
        PropertySet both = *this;
        for (size_t i = 0; i < bits.size(); ++i) both.bits[i] |= other.bits[i];
        return both;
    }
    /// Whether the set contains a property, given by its index in the description of EventRecord.
    constexpr bool Has(size_t place) const { return bits[place / 64] >> place % 64 & 1; }
    constexpr bool Has(const char* name) const { return Has(PlaceOf(name)); }

private:
    static constexpr size_t PlaceOf(std::string_view name) {
        size_t place = 0, found = 128;
        ForEachField<EventRecord>([&](std::string_view each, auto) {
            if (each == name) found = place;
            ++place;
        });
        if (found == 128) throw "there is no such property";
        return found;
    }

    std::array<uint64_t, 2> bits{};
};

/// Name of an event and the properties that it can have.
class EventSchema {
public:
    constexpr EventSchema(std::string_view key, PropertySet properties) : key(key), properties(properties) {}
    EventSchema(const EventSchema&) = delete;

    const std::string_view key;
    const PropertySet properties;
};

}  // namespace sdk
