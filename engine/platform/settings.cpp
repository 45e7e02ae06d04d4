/*
 * Loads the settings into a JSON object once, in the constructor. Later changes stay in memory
 * until Save() writes the whole object. `isReadable` guards the file: it is false if the file
 * exists but could not be read, or if a damaged one could not be renamed.
 */
#include "engine/platform/settings.h"

#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/core/json.h"
#include "engine/platform/files.h"

#include <filesystem>

namespace engine {

Settings::Settings() {
    if (Files::DataFolder().empty()) return;
    path = Files::DataFolder() + "/settings.json";
    Files::Trouble trouble;
    const std::optional<std::string> text = Files::Read(path, &trouble);
    // A missing file doesn't count as unreadable, so that the first Save() can create it.
    isReadable = trouble != Files::Trouble::Unreadable;
    if (!text) return;

    std::string reason;
    std::optional<Json> read = ParseJson(*text, &reason);
    if (read && read->is_object()) {
        values = std::move(*read);
        return;
    }
    // The time in the name keeps an earlier damaged file from being replaced by the rename.
    const std::string aside = fmt::format("{}.damaged-{}", path, Clock::WallTime());
    std::error_code error;
    std::filesystem::rename(path, aside, error);
    isReadable = !error;
    Console::Error("The settings file {} is damaged ({}), so the default settings are used. {}", path,
                   reason.empty() ? "not a JSON object" : reason,
                   error ? "New settings will not be saved, because it cannot be renamed: " + error.message()
                         : "It was renamed to " + aside);
}

bool Settings::Has(std::string_view key) const { return values.contains(std::string(key)); }

void Settings::Remove(std::string_view key) { values.erase(std::string(key)); }

bool Settings::Save() const {
    if (path.empty()) return false;
    // `replace` substitutes invalid UTF-8, for which dump would otherwise throw.
    if (isReadable) return Files::Write(path, values.dump(2, ' ', false, Json::error_handler_t::replace) + "\n");
    Console::Error("The settings are not saved, because that would overwrite {}, which could not be read", path);
    return false;
}

}  // namespace engine
