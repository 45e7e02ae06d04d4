/*
 * Looks up GLX functions at run time and uses one of them to copy rectangles to the window. `copy`
 * stays null unless every step of the constructor succeeds, so Show may only be called if
 * IsPossible() returns true.
 */
#include "engine/platform/partial_copy.h"

#include "engine/render/graphics_card.h"

#include <dlfcn.h>

#include <string_view>

namespace engine {

// Only GLX can copy areas. If SDL uses GLX, it has already loaded the library, and only that copy knows the window.
PartialCopy::PartialCopy() {
    void* library = HasGraphicsCard() ? nullptr : dlopen("libGL.so.1", RTLD_LAZY | RTLD_NOLOAD);
    if (!library) return;
    const auto find = [&]<class Function>(const char* name, Function*& function) {
        function = reinterpret_cast<Function*>(dlsym(library, name));
        return function != nullptr;
    };
    void* (*getDisplay)();
    unsigned long (*getWindow)();
    const char* (*getExtensions)(void*, int);
    void* (*getAddress)(const char*);
    const bool isThere = find("glXGetCurrentDisplay", getDisplay) && find("glXGetCurrentDrawable", getWindow) &&
                         find("glXQueryExtensionsString", getExtensions) && find("glXGetProcAddressARB", getAddress);
    if (isThere) display = getDisplay();
    // The extension list is checked first, because glXGetProcAddressARB may return an address even
    // for a function that the driver doesn't support.
    if (display &&
        std::string_view(getExtensions(display, 0)).find("GLX_MESA_copy_sub_buffer") != std::string_view::npos) {
        window = getWindow();
        copy = reinterpret_cast<decltype(copy)>(getAddress("glXCopySubBufferMESA"));
    }
    // Only gives back the reference that dlopen added. The library stays loaded for its first
    // user, so `copy` remains valid.
    dlclose(library);
}

void PartialCopy::Show(std::span<const Area> places) const {
    for (const Area& place : places)
        copy(display, window, place.left, place.bottom, place.right - place.left, place.top - place.bottom);
}

}  // namespace engine
