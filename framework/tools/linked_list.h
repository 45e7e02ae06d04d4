#pragma once
#include "framework/exception.h"

#include <algorithm>
#include <list>
#include <utility>

namespace framework {

/// A linked list that reuses the nodes of removed elements, so that frequent changes allocate no memory.
template <class T>
class GameFrameLinkedList {
public:
    /// An iterator, which stays valid until its element is removed. To remove elements in a loop, get the next node
    /// first.
    using Node = typename std::list<T>::iterator;

    int Count() const { return int(values.size()); }
    int CachedNodeCount() const { return int(cache.size()); }
    bool IsEmpty() const { return values.empty(); }

    Node begin() { return values.begin(); }
    Node end() { return values.end(); }
    auto begin() const { return values.begin(); }
    auto end() const { return values.end(); }
    T& First() { return values.front(); }
    T& Last() { return values.back(); }

    Node AddFirst(T value) { return AddBefore(begin(), std::move(value)); }
    Node AddLast(T value) { return AddBefore(end(), std::move(value)); }
    Node AddAfter(Node node, T value) { return AddBefore(std::next(node), std::move(value)); }
    Node AddBefore(Node node, T value) {
        if (cache.empty()) return values.insert(node, std::move(value));
        const Node reused = cache.begin();
        *reused = std::move(value);
        values.splice(node, cache, reused);
        return reused;
    }

    Node Find(const T& value) { return std::ranges::find(values, value); }
    /// Removes the first equal element. Returns false if there is none.
    bool Remove(const T& value) {
        const Node found = Find(value);
        if (found == end()) return false;
        Remove(found);
        return true;
    }
    void Remove(Node node) {
        *node = T();
        cache.splice(cache.end(), values, node);
    }
    void RemoveFirst() {
        if (IsEmpty()) throw GameFrameException("First is invalid.");
        Remove(begin());
    }
    void RemoveLast() {
        if (IsEmpty()) throw GameFrameException("Last is invalid.");
        Remove(std::prev(end()));
    }
    void Clear() {
        while (!IsEmpty()) RemoveFirst();
    }
    void ClearCachedNodes() { cache.clear(); }

private:
    std::list<T> values, cache;
};

}  // namespace framework
