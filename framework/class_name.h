#pragma once
#include "framework/framework.h"

#include <string>
#include <typeinfo>

namespace framework {

/// The very class of an object.
template <class T>
const std::type_info& ClassOf(const T& object) {
    return typeid(object);
}

/// A class as its source names it. For messages only: nothing may be found or stored by it.
std::string ClassName(const std::type_info& type);
template <class T>
std::string ClassName() {
    return ClassName(typeid(T));
}

}  // namespace framework
