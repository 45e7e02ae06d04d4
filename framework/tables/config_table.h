#pragma once
#include "framework/framework.h"

#include <algorithm>
#include <map>
#include <type_traits>
#include <utility>
#include <vector>

namespace framework {

/// The rows of a table in the order of its file, with access by key. Pointers to rows stay valid once all rows are
/// added.
template <class Row>
class ConfigTable {
public:
    using Key = std::decay_t<decltype(std::declval<const Row&>().UniqueID())>;

    /// Adds a row. Returns false and keeps the old row if there is already one with this key.
    bool Add(Row row) {
        if (!places.emplace(row.UniqueID(), rows.size()).second) return false;
        rows.push_back(std::move(row));
        return true;
    }

    /// Returns the row with this key, or nullptr if there is none.
    const Row* Find(const Key& key) const {
        const auto place = places.find(key);
        return place == places.end() ? nullptr : &rows[place->second];
    }
    Row* Find(const Key& key) { return const_cast<Row*>(std::as_const(*this).Find(key)); }

    /// Returns the first row that meets the condition, or nullptr.
    template <class Condition>
    const Row* First(Condition condition) const {
        const auto found = std::ranges::find_if(rows, condition);
        return found == rows.end() ? nullptr : &*found;
    }

    int Count() const { return int(rows.size()); }
    bool IsEmpty() const { return rows.empty(); }

    auto begin() const { return rows.begin(); }
    auto end() const { return rows.end(); }
    auto begin() { return rows.begin(); }
    auto end() { return rows.end(); }

private:
    std::vector<Row> rows;
    std::map<Key, size_t> places;
};

}  // namespace framework
