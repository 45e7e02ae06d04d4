#pragma once
#include "engine/platform/files.h"
#include "framework/framework.h"

#include <string>
#include <string_view>

namespace framework {

/// Writing to the device as the player sees it: folders appear as they are needed, and a full disk is told to him.
class FileManager {
public:
    /// False when it could not be written; the old file is still there then.
    static bool SaveFile(const std::string& path, std::string_view bytes);

    /// Keeps a file that can't be understood under another name beside its place. False when even that fails; from then
    /// on nothing is written over it.
    static bool SetAside(const std::string& path, std::string_view reason);

    static void MakeFolder(const std::string& path);
    /// Empties the folder, which itself stays.
    static void ClearFolder(const std::string& path);
};

}  // namespace framework
