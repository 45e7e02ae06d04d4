/*
 * Keeps one implementation per session, beginning with the defaults.
 */
#include "framework/platform/platform_services.h"

#include "engine/core/session.h"

namespace framework {

namespace {
struct Installed {
    std::unique_ptr<PlatformServices> services = std::make_unique<PlatformServices>();
};
}  // namespace

PlatformServices& PlatformServices::Current() { return *Session::Current().Get<Installed>().services; }

// Replacing destroys the previous implementation, so references from an earlier Current() must not
// be kept. Null isn't allowed, since Current() dereferences the pointer.
void PlatformServices::Install(std::unique_ptr<PlatformServices> services) {
    Session::Current().Get<Installed>().services = std::move(services);
}

}  // namespace framework
