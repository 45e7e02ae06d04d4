/*
 * Creates a uniquely named folder in the system's temporary directory and deletes it with its
 * contents.
 */
#include "engine/platform/temporary_folder.h"

#include <cstdlib>
#include <filesystem>
#include <stdexcept>

namespace engine {

namespace {
std::string Make() {
    std::string name = (std::filesystem::temp_directory_path() / "moonlit-garden-XXXXXX").string();
    // mkdtemp replaces the X's in `name` itself.
    if (!mkdtemp(name.data())) throw std::runtime_error("Cannot create the folder " + name);
    return name;
}
}  // namespace

TemporaryFolder::TemporaryFolder() : path(Make()) {}

TemporaryFolder::~TemporaryFolder() {
    std::error_code error;
    // With `error`, a failed deletion doesn't throw.
    std::filesystem::remove_all(path, error);
}

}  // namespace engine
