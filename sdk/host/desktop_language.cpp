#include "sdk/host/desktop_language.h"

#include "engine/core/strings.h"

#include <cstdlib>
#include <utility>

namespace sdk {

DesktopLanguage DesktopLanguage::Find() {
    DesktopLanguage found;
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(variable);
        if (!value || !*value) continue;
        const std::string name = ToLower(value);  // such as "de_at.utf-8"; "c" and "posix" name no language
        if (name.size() >= 2 && (name.size() == 2 || name[2] == '_' || name[2] == '.'))
            found.language = name.substr(0, 2);
        if (name.size() >= 5 && name[2] == '_') found.country = name.substr(3, 2);
        break;
    }
    return found;
}

int DesktopLanguage::Number() const {
    constexpr std::pair<std::string_view, int> numbers[] = {
        {"en", 0},  {"fr", 3},  {"it", 4},  {"de", 5},  {"es", 6},  {"nl", 8},  {"ru", 9},  {"ko", 10},
        {"ja", 11}, {"pt", 13}, {"ar", 14}, {"nb", 15}, {"no", 15}, {"pl", 16}, {"tr", 17}, {"ro", 19},
        {"id", 22}, {"vi", 23}, {"ms", 25}, {"th", 26}, {"sv", 27}, {"fi", 28}};
    if (language == "zh") return country == "tw" || country == "hk" || country == "mo" ? 2 : 1;
    for (const auto& [name, number] : numbers)
        if (name == language) return number;
    return -1;
}

}  // namespace sdk
