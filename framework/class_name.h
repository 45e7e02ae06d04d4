#pragma once
#include "framework/framework.h"

#include <string>
#include <typeinfo>

namespace framework {

/// Returns the dynamic type of an object.
template <class T>
const std::type_info& ClassOf(const T& object) {
    return typeid(object);
}

/// Returns the name of a class as it is written in the source. For messages only: never store it or look anything up by
/// it.
std::string ClassName(const std::type_info& type);
template <class T>
std::string ClassName() {
    return ClassName(typeid(T));
}

}  // namespace framework
