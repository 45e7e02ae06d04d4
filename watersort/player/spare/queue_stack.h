#pragma once
#include "watersort/watersort.h"

#include <deque>
#include <utility>

namespace watersort {

/// A stack that can also be accessed from the bottom. Index 0 is the top.
template <class Item>
class QueueStack {
public:
    void Push(Item item, bool onTop = true) {
        onTop ? items.push_front(std::move(item)) : items.push_back(std::move(item));
    }
    /// Returns the item at the top or at the bottom. The stack must not be empty.
    Item& Peek(bool fromTop = true) { return fromTop ? items.front() : items.back(); }
    Item Pop(bool fromTop = true) {
        Item item = std::move(Peek(fromTop));
        fromTop ? items.pop_front() : items.pop_back();
        return item;
    }
    Item& operator[](int fromTop) { return items[size_t(fromTop)]; }
    int Count() const { return int(items.size()); }
    void Clear() { items.clear(); }

private:
    std::deque<Item> items;
};

}  // namespace watersort
