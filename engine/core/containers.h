#pragma once
#include <map>
#include <optional>
#include <vector>

namespace engine::detail {

// The container types that a record's fields may have.

template <class T>
constexpr bool isList = false;
template <class T>
constexpr bool isList<std::vector<T>> = true;
template <class T>
constexpr bool isMap = false;
template <class Key, class T>
constexpr bool isMap<std::map<Key, T>> = true;
template <class T>
constexpr bool isOptional = false;
template <class T>
constexpr bool isOptional<std::optional<T>> = true;

}  // namespace engine::detail
