/*
 * Copies the text piece by piece, leaving out everything from a colour tag's start to the next
 * '>'.
 */
#include "engine/core/colour_tags.h"

#include <algorithm>

namespace engine {

std::string WithoutColours(std::string_view text) {
    std::string plain;
    while (!text.empty()) {
        const size_t tag = std::min(text.find("<color"), text.find("</color"));
        const size_t end = tag == text.npos ? text.npos : text.find('>', tag);
        // An unclosed tag stays in the text.
        if (end == text.npos) break;
        plain += text.substr(0, tag);
        text.remove_prefix(end + 1);
    }
    return plain.append(text);
}

}  // namespace engine
