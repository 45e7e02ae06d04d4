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

/// An entry in the list of bundles.
struct PatchElement {
    std::string EName;           ///< name of the bundle
    std::string ObfuscatorName;  ///< name of its file
    std::string MD5;
    uint64_t Size = 0;
    int Version = 0;

    /// Returns the entry as a line of the list.
    std::string GetFileString() const;
};

/// The list of a game's bundles, "ABFiles.txt": a line "version|data[||key]" and then one for each bundle,
/// "name|file|md5|size[|version]". If there is a key, the bundles are encrypted.
struct PatchManifest {
    int ResourceVersion = 0;
    std::string ResourceVersionData;
    bool IsEncrypAB = false;
    std::string RandomSeed;  ///< the encryption key; empty for the application's own
    std::map<std::string, PatchElement, std::less<>> DicPatchInfo;

    /// Parses the list. Skips invalid lines with a warning. Returns nullopt if the first line is invalid.
    static std::optional<PatchManifest> Read(std::string_view text);

    /// Finds a bundle by name. Returns nullptr if it isn't in the list.
    const PatchElement* Find(std::string_view name) const;
    /// Whether the bundle of another list is newer than the one in this list (or missing here), older, or the same
    /// version.
    enum class Ver { Same, Newer, Older };
    Ver CheckVer(const PatchElement& other) const;
    /// Returns true if this list contains the bundle with the same MD5 digest.
    bool ContainsByMD5(const PatchElement& other) const;
};

/// Finds and opens the files of a game's bundles: those that came with the game, and those downloaded since.
class BundleServices {
public:
    /// `folder` contains the files that came with the game, `downloads` those downloaded since. Both must end in "/".
    BundleServices(PatchManifest manifest, std::string folder, std::string downloads)
        : manifest(std::move(manifest)), folder(std::move(folder)), downloads(std::move(downloads)) {}

    /// Finds a bundle by name. Returns nullptr if it isn't in the list.
    const PatchElement* Find(std::string_view name) const { return manifest.Find(name); }
    /// Returns the path of a bundle's file, or an empty string if it is missing. A downloaded file must have the size
    /// and MD5 digest given in the list.
    std::string FileOf(const PatchElement& bundle) const;
    /// Returns the path at which a downloaded file is stored.
    std::string DownloadPath(const PatchElement& bundle) const { return downloads + bundle.ObfuscatorName; }
    /// Opens the file of a bundle. Returns nullptr and sets the reason if the bundle isn't in the list, or if its file
    /// is missing or damaged.
    std::unique_ptr<Pack> Open(std::string_view name, std::string& reason) const;

private:
    const PatchManifest manifest;
    const std::string folder, downloads;
};

}  // namespace framework
