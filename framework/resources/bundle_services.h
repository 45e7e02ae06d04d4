#pragma once
#include "engine/content/pack.h"
#include "framework/framework.h"

#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

namespace framework {

/// A line of the list of bundles.
struct PatchElement {
    std::string EName;           ///< what the bundle is called
    std::string ObfuscatorName;  ///< what its file is called
    std::string MD5;
    uint64_t Size = 0;
    int Version = 0;
};

/// The list of a game's bundles, "ABFiles.txt": a line "version|data[||key]" and then one for each bundle,
/// "name|file|md5|size[|version]". With a key the bundles are enciphered.
struct PatchManifest {
    int ResourceVersion = 0;
    std::string ResourceVersionData;
    bool IsEncrypAB = false;
    std::string RandomSeed;  ///< the key
    std::map<std::string, PatchElement, std::less<>> DicPatchInfo;

    /// A line that makes no sense is left out, with a line in the log. None when the list itself makes none.
    static std::optional<PatchManifest> Read(std::string_view text);
};

/// Finds and opens the files of a game's bundles.
class BundleServices {
public:
    BundleServices(PatchManifest manifest, std::string folder)
        : manifest(std::move(manifest)), folder(std::move(folder)) {}

    bool CheckHaveLocalAsset(std::string_view name) const { return manifest.DicPatchInfo.contains(name); }
    /// None when it isn't in the list, or when its file is missing or damaged; the reason says which.
    std::unique_ptr<Pack> Open(std::string_view name, std::string& reason) const;

private:
    const PatchManifest manifest;
    const std::string folder;  ///< with a "/" at the end
};

}  // namespace framework
