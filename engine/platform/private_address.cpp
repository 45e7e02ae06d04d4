/*
 * Compares the start of an address, in lower case only, with a few fixed forms.
 */
#include "engine/platform/private_address.h"

namespace engine {

bool IsPrivateAddress(std::string_view url) {
    if (url.starts_with("https://")) return true;
    constexpr std::string_view open = "http://";
    if (!url.starts_with(open)) return false;
    url.remove_prefix(open.size());
    const std::string_view authority = url.substr(0, url.find_first_of("/?#\\"));
    for (const std::string_view host : {"127.0.0.1", "localhost", "[::1]"}) {
        if (!authority.starts_with(host)) continue;
        const std::string_view port = authority.substr(host.size());
        // `localhost:80` passes. `localhost:80@other` doesn't, because there the host is `other`.
        return port.empty() || (port[0] == ':' && port.find_first_not_of("0123456789", 1) == std::string_view::npos);
    }
    return false;
}

}  // namespace engine
