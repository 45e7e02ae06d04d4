/*
 * Turns the text of a bundle list into entries by name, and finds and opens the files behind them.
 * Read builds the manifest line by line through ReadElement. BundleServices then looks a name up
 * in it, chooses between the shipped and the downloaded file in FileOf, and lets Open read that
 * file in the way the manifest's encryption setting demands.
 */
#include "framework/resources/bundle_services.h"

#include "engine/core/strings.h"
#include "engine/platform/files.h"
#include "framework/files/local_file_store.h"
#include "framework/log/c_log.h"
#include "framework/settings/app_setting.h"
#include "framework/tools/md5.h"
#include "framework/tools/xxtea.h"

#include <algorithm>

namespace framework {

namespace {
/// Accepts only names within the folder, since the list may come from outside the program.
bool IsFileName(std::string_view name) {
    return !name.empty() && !name.starts_with('/') && name.find("..") == std::string_view::npos;
}

std::optional<PatchElement> ReadElement(std::string_view line, int resourceVersion) {
    const auto parts = Split(line, '|');
    const auto size = parts.size() > 3 ? ParseNumber<uint64_t>(parts[3]) : std::nullopt;
    // Without a fifth part the bundle takes the version of the list: "a|b|c|42" in a list of
    // version 7 gets version 7.
    const auto version = parts.size() == 5 ? ParseNumber<int>(parts[4]) : std::optional(resourceVersion);
    // The size has to be tested first: it is set only if there are more than three parts, so
    // parts[1] exists.
    if (!size || !version || !IsFileName(parts[1])) return std::nullopt;
    return PatchElement{std::string(parts[0]), std::string(parts[1]), std::string(parts[2]), *size, *version};
}
}  // namespace

std::optional<PatchManifest> PatchManifest::Read(std::string_view text) {
    const auto lines = Split(text, '\n');
    const auto head = Split(lines[0], '|');
    const auto version = ParseNumber<int>(head[0]);
    if (!version) return std::nullopt;
    PatchManifest manifest;
    manifest.ResourceVersion = *version;
    if (head.size() > 1) manifest.ResourceVersionData = head[1];
    // A fourth part turns encryption on even if it is empty: "7|x||k" gives the key "k", and
    // "7|x||" an empty one.
    manifest.IsEncrypAB = head.size() > 3;
    if (manifest.IsEncrypAB) manifest.RandomSeed = Trim(head[3]);

    for (size_t i = 1; i < lines.size(); ++i) {
        // Skips blank and short lines without a warning.
        if (std::ranges::count(lines[i], '|') < 3) continue;
        const std::optional<PatchElement> element = ReadElement(lines[i], *version);
        // emplace keeps the first entry of a name, so a repeated line changes nothing.
        if (!element || !manifest.DicPatchInfo.emplace(element->EName, *element).second)
            CLog::Warning(
                fmt::format("ABFiles.txt:{}: '{}' is invalid, or the bundle is listed twice", i + 1, lines[i]));
    }
    return manifest;
}

std::string PatchElement::GetFileString() const {
    return fmt::format("{}|{}|{}|{}|{}", EName, ObfuscatorName, MD5, Size, Version);
}

const PatchElement* PatchManifest::Find(std::string_view name) const {
    const auto found = DicPatchInfo.find(name);
    return found == DicPatchInfo.end() ? nullptr : &found->second;
}

PatchManifest::Ver PatchManifest::CheckVer(const PatchElement& other) const {
    const PatchElement* own = Find(other.EName);
    if (!own || own->Version < other.Version) return Ver::Newer;
    return own->Version > other.Version ? Ver::Older : Ver::Same;
}

bool PatchManifest::ContainsByMD5(const PatchElement& other) const {
    const PatchElement* own = Find(other.EName);
    return own && own->MD5 == other.MD5;
}

std::string BundleServices::FileOf(const PatchElement& bundle) const {
    // A shipped file wins over a download, and is returned without comparing its size or digest.
    if (std::string shipped = folder + bundle.ObfuscatorName; Files::Exists(shipped)) return shipped;
    std::string path = DownloadPath(bundle);
    const std::optional<std::string> bytes = Files::Read(path);
    // The size is compared first, which saves hashing a file of the wrong length.
    return bytes && bytes->size() == bundle.Size && MD5(*bytes) == ToLower(bundle.MD5) ? path : "";
}

std::unique_ptr<Pack> BundleServices::Open(std::string_view name, std::string& reason) const {
    const PatchElement* bundle = Find(name);
    const std::string path = bundle ? FileOf(*bundle) : "";
    if (path.empty()) {
        reason = bundle ? "is missing" : "is not in the list of bundles";
        return nullptr;
    }
    if (!manifest.IsEncrypAB) return Pack::Open(path, reason);
    // With encryption, bundles outside "data/" are opened with BundleOffset, while those below it
    // are decrypted as a whole in memory.
    if (!name.starts_with("data/")) return Pack::Open(path, reason, AppSetting::BundleOffset);

    const std::string bytes = Files::Read(path).value_or("");
    const std::string& key = manifest.RandomSeed;
    std::optional<std::string> plain =
        key.empty() ? LocalFileStore::Decrypt(bytes, LocalFileStore::Key::Bundle) : XXTEAHelper::Decrypt(bytes, key);
    if (plain) return Pack::FromBytes(*std::move(plain), reason);
    reason = "is damaged or encrypted with another key";
    return nullptr;
}

}  // namespace framework
