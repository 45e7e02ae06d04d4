#pragma once
#include "framework/tables/config_read.h"

#include <map>
#include <optional>
#include <string_view>

namespace framework {

/// A table that is read on the first access. It is empty until the game's configuration is loaded.
template <Described Row>
class LateTable {
public:
    using Rows = decltype(ConfigRead::Table<Row>());

    explicit LateTable(std::string_view name) : name(name) {}

    /// Returns the row with this key, or nullptr if there is none or the configuration isn't loaded yet.
    const Row* Find(const typename Rows::key_type& key) {
        if (!rows && ConfigRead::Instance().configRes) rows = ConfigRead::Table<Row>(name);
        if (!rows) return nullptr;
        const auto found = rows->find(key);
        return found == rows->end() ? nullptr : &found->second;
    }
    bool IsRead() const { return rows.has_value(); }

    /// Uses these rows in place of the table.
    void Set(Rows newRows) { rows = std::move(newRows); }
    /// Discards the rows, so that the next access reads the table again.
    void Forget() { rows.reset(); }

private:
    const std::string_view name;
    std::optional<Rows> rows;
};

}  // namespace framework
