#pragma once
#include "engine/core/json.h"
#include "framework/framework.h"

#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// What is wrong with a value that is to become a T; empty when nothing is.
template <class T>
std::string_view FaultOf(const Json& value) {
    if constexpr (Described<T>) {
        std::string_view fault = value.is_object() ? "" : "is no record";
        ForEachField<T>([&](std::string_view name, auto field) {
            if (!fault.empty()) return;
            const auto found = value.find(std::string(name));
            using Field = std::decay_t<decltype(std::declval<T>().*field)>;
            fault = found == value.end() ? "lacks a part" : FaultOf<Field>(*found);
        });
        return fault;
    } else if constexpr (engine::detail::isList<T>) {
        if (!value.is_array()) return "is no list";
        for (const Json& each : value)
            if (const std::string_view fault = FaultOf<typename T::value_type>(each); !fault.empty()) return fault;
        return {};
    } else if constexpr (std::is_enum_v<T>) {
        T read{};
        if (!FromJson(value, read)) return "is no whole number";
        return read == T() || !ToName(read).empty() ? "" : "is none of the possible values";
    } else {
        T read{};
        if (FromJson(value, read)) return {};
        return std::is_same_v<T, std::string> ? "is no text"
               : std::is_integral_v<T>        ? "is no whole number"
                                              : "is no number";
    }
}

/// Every column of a row that is missing, unknown or holds a wrong value: "UnlockLv is no whole number".
template <Described Row>
std::vector<std::string> CheckRow(const Json& row) {
    std::vector<std::string> faults;
    Json unknown = row;
    ForEachField<Row>([&](std::string_view name, auto field) {
        const auto found = row.find(std::string(name));
        using Field = std::decay_t<decltype(std::declval<Row>().*field)>;
        const std::string_view fault = found == row.end() ? "is missing" : FaultOf<Field>(*found);
        if (!fault.empty()) faults.push_back(std::string(name) + " " + std::string(fault));
        unknown.erase(std::string(name));
    });
    for (const auto& [name, value] : unknown.items()) faults.push_back(name + " is no column of this table");
    return faults;
}

}  // namespace framework
