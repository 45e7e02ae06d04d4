/*
 * Demangles a type's name, falls back to the raw name if that fails, and removes the prefix of
 * anonymous namespaces.
 */
#include "framework/class_name.h"

#include "engine/core/strings.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>

namespace framework {

std::string ClassName(const std::type_info& type) {
    // __cxa_demangle allocates with malloc, hence std::free.
    const std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr),
                                                           &std::free);
    return ReplaceAll(name ? name.get() : type.name(), "(anonymous namespace)::", "");
}

}  // namespace framework
