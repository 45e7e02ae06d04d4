/*
 * Redirects the game's table reader to JSON files in tableFolder: a table called "a" is read from
 * a.json there.
 */
#include "tools/levels/sorting/tables.h"

#include "engine/platform/files.h"
#include "framework/tables/config_read.h"
#include "tools/levels/sorting/lists.h"

namespace levels::shed {

// The singleton keeps the address of a member, so this object must stay in place while tables are
// read.
TableFiles::TableFiles() { framework::ConfigRead::Instance().configRes = &files; }

std::optional<std::string> TableFiles::Files::LoadText(std::string_view name) const {
    return engine::Files::Read((tableFolder / name).string() + ".json");
}

}  // namespace levels::shed
