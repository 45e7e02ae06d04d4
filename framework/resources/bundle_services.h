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

    /// As it stands in the list.
    std::string GetFileString() const;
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

    /// None when it isn't in the list.
    const PatchElement* Find(std::string_view name) const;
    /// How this list stands to a bundle of another one: that is newer or missing here, older, or neither.
    enum class Ver { Same, Newer, Older };
    Ver CheckVer(const PatchElement& other) const;
    /// It has the same file for that bundle.
    bool ContainsByMD5(const PatchElement& other) const;
};

/// Finds and opens the files of a game's bundles: those that came with the game, and those downloaded since.
class BundleServices {
public:
    /// Both folders with a "/" at the end.
    BundleServices(PatchManifest manifest, std::string folder, std::string downloads)
        : manifest(std::move(manifest)), folder(std::move(folder)), downloads(std::move(downloads)) {}

    /// None when it isn't in the list.
    const PatchElement* Find(std::string_view name) const { return manifest.Find(name); }
    /// Where its file lies; empty without one. What was downloaded counts only if it is what the list says.
    std::string FileOf(const PatchElement& bundle) const;
    /// Where its file belongs when it is downloaded.
    std::string DownloadPath(const PatchElement& bundle) const { return downloads + bundle.ObfuscatorName; }
    /// None when it isn't in the list, or when its file is missing or damaged; the reason says which.
    std::unique_ptr<Pack> Open(std::string_view name, std::string& reason) const;

private:
    const PatchManifest manifest;
    const std::string folder, downloads;
};

}  // namespace framework
