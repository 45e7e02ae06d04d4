#pragma once
#include "framework/tables/config_read.h"

#include <map>
#include <optional>
#include <string_view>

namespace framework {

/// A table that is read when somebody first looks something up in it. Until there is a configuration it has no rows.
template <Described Row>
class LateTable {
public:
    using Rows = decltype(ConfigRead::Table<Row>());

    explicit LateTable(std::string_view name) : name(name) {}

    /// None when there is no such row.
    const Row* Find(const typename Rows::key_type& key) {
        if (!rows && ConfigRead::Instance().configRes) rows = ConfigRead::Table<Row>(name);
        if (!rows) return nullptr;
        const auto found = rows->find(key);
        return found == rows->end() ? nullptr : &found->second;
    }
    bool IsRead() const { return rows.has_value(); }

    /// These rows count, and the table isn't read any more.
    void Set(Rows newRows) { rows = std::move(newRows); }
    /// The next look reads the table anew.
    void Forget() { rows.reset(); }

private:
    const std::string_view name;
    std::optional<Rows> rows;
};

}  // namespace framework
