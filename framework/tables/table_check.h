/*
 * Compares a JSON row with the described fields of a type and words each mismatch as a text.
 * CheckRow goes through the columns of one row and collects an error for each faulty one, while
 * TypeErrorOf descends into a single value and stops at its first fault. Every reason that
 * TypeErrorOf returns is a string literal, so the views stay valid after the call.
 */
#pragma once
#include "engine/core/enum_names.h"
#include "engine/core/json_node.h"
#include "framework/framework.h"

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// Returns why a value can't be read as a T, or an empty string if it can.
template <class T>
std::string_view TypeErrorOf(JsonNode value) {
    if constexpr (Described<T>) {
        std::string_view fault = value.IsObject() ? "" : "is not a record";
        // The lambda can't end the loop, so it skips the remaining fields once a fault is set. A
        // value that isn't an object is therefore never searched for fields.
        ForEachField<T>([&](std::string_view name, auto field) {
            if (!fault.empty()) return;
            const auto found = value.Find(name);
            using Field = std::decay_t<decltype(std::declval<T>().*field)>;
            fault = found ? TypeErrorOf<Field>(*found) : "lacks a field";
        });
        return fault;
    } else if constexpr (engine::detail::isList<T>) {
        if (!value.IsList()) return "is not a list";
        for (int i = 0; i < value.Size(); ++i)
            if (const std::string_view fault = TypeErrorOf<typename T::value_type>(value[i]); !fault.empty())
                return fault;
        return {};
    } else if constexpr (std::is_enum_v<T>) {
        T read{};
        if (!FromJson(value, read)) return "is not a whole number";
        // The value 0 passes even if the enum has no name for it. Other numbers need a name.
        return read == T() || !ToName(read).empty() ? "" : "is not one of the possible values";
    } else {
        T read{};
        if (FromJson(value, read)) return {};
        return std::is_same_v<T, std::string> ? "is not a text"
               : std::is_integral_v<T>        ? "is not a whole number"
                                              : "is not a number";
    }
}

/// Returns an error for every column that is missing, unknown or has a wrong value: "UnlockLv is not a whole number".
template <Described Row>
std::vector<std::string> CheckRow(JsonNode row) {
    std::vector<std::string> faults;
    std::vector<std::string_view> columns;
    ForEachField<Row>([&](std::string_view name, auto field) {
        const auto found = row.Find(name);
        using Field = std::decay_t<decltype(std::declval<Row>().*field)>;
        const std::string_view fault = found ? TypeErrorOf<Field>(*found) : "is missing";
        if (!fault.empty()) faults.push_back(std::string(name) + " " + std::string(fault));
        columns.push_back(name);
    });
    // The reverse check finds names in the row that belong to no field. A misspelt column thus
    // gives two errors: the right name is missing and the wrong one is unknown.
    for (int i = 0; i < row.Size(); ++i)
        if (std::ranges::find(columns, row.Name(i)) == columns.end())
            faults.push_back(row.Name(i) + " is not a column of this table");
    return faults;
}

}  // namespace framework
