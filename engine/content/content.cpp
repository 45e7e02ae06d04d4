/*
 * Finds packed files and images by name and turns them into bytes, sprites and textures. Content
 * chooses and opens packs and remembers each attempt, while a Catalog merges the packs in use into
 * lookup tables. Opening another pack replaces the whole Catalog, and then the Changed() handlers
 * run. Sprites and textures from packs are held only weakly, so they last as long as callers keep
 * them. Prepare() loads pages ahead of use and holds on to them briefly.
 */
#include "engine/content/content.h"

#include "engine/content/page.h"
#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/core/strings.h"

#include <fmt/format.h>

#include <filesystem>
#include <set>
#include <unordered_map>

namespace engine {

namespace {
constexpr double secondsToShowWhatWasPrepared = 2;

struct ContentChanges : Single<ContentChanges> {
    Handlers<> changed;
};

// A folder that can't be opened gives an empty list. The system lists files in no fixed order, so
// they are sorted to make the choice in PackOf() repeatable.
std::vector<std::string> PacksIn(const std::filesystem::path& folder) {
    std::error_code error;
    std::vector<std::string> packs;
    for (const auto& entry : std::filesystem::directory_iterator(folder, error))
        if (entry.path().extension() == ".pack") packs.push_back(entry.path());
    std::ranges::sort(packs);
    return packs;
}

/// Returns the path of the common pack, which lies beside the program or in a folder above it. If the pack is missing,
/// returns where it should be: beside the packs of the games.
std::string UsualPack() {
    std::error_code error;
    std::filesystem::path folder = std::filesystem::read_symlink("/proc/self/exe", error).parent_path();
    std::string lost = "common.pack";
    // Looks in the program's folder and the three above it: for /a/b/c/game these are /a/b/c,
    // /a/b, /a and /. The nearest one that has any pack is remembered in lost.
    for (int steps = 0; steps < 4; ++steps, folder = folder.parent_path()) {
        const std::string file = folder / "common.pack";
        if (std::filesystem::exists(file, error)) return file;
        if (lost == "common.pack" && !PacksIn(folder).empty()) lost = file;
    }
    return lost;
}

/// Whether a game can't run without this file. It can do without images, fonts and sounds, but code relies on the
/// content of tables, templates and models.
bool IsNeeded(const PackedFile& file) {
    const bool isFont = file.name.starts_with("fonts/") && file.name != "fonts/families";
    return !isFont && !file.name.starts_with("sound/");
}
}  // namespace

// Everything that belongs to the content now open. Open() replaces it as a whole, so added packs,
// images made by code and the record of logged names go too.
struct Content::Catalog {
    struct File {
        // Both point into a pack that the list of packs keeps alive, and the index of a pack
        // doesn't change once it is read.
        const Pack* pack;
        const PackedFile* packed;
    };
    struct Picture {
        std::shared_ptr<Page> page;
        const PackedPicture* packed;
        std::weak_ptr<const Sprite> sprite;
        std::weak_ptr<Texture> alone;
    };

    std::string packFile;
    std::vector<std::shared_ptr<const Pack>> packs;
    std::unordered_map<std::string, File> files;
    std::unordered_map<std::string, Picture> pictures;
    std::unordered_map<std::string, SpritePtr> made;
    std::unordered_map<std::string, std::string> otherNames;
    std::set<std::string, std::less<>> reported;
    TexturePtr placeholder;
    TaskScope tasks;

    Catalog(std::string file, std::shared_ptr<const Pack> pack) : packFile(std::move(file)) {
        if (pack) Add(std::move(pack));
    }

    // Later entries overwrite earlier ones of the same name, which makes the pack added last
    // count. Pictures on one page share one Page, so unpacking it serves all of them.
    void Add(std::shared_ptr<const Pack> added) {
        const std::shared_ptr<const Pack> pack = packs.emplace_back(std::move(added));
        const PackIndex& index = pack->Index();
        for (const PackedFile& file : index.files) files[ToLower(file.name)] = {pack.get(), &file};
        for (const PackedPage& packed : index.pages) {
            const auto page = std::make_shared<Page>(pack, packed);
            for (const PackedPicture& picture : packed.pictures)
                pictures[ToLower(picture.name)] = Picture{page, &picture, {}, {}};
        }
        for (const auto& [name, meant] : index.otherNames) otherNames[ToLower(name)] = ToLower(meant);
    }

    // Tries the name itself first, so a real name wins over an alias, then follows one alias; an
    // alias of an alias isn't resolved. Returns a pointer into the map, or nullptr.
    template <class Kind>
    auto Find(Kind& kind, std::string_view name) const {
        std::string key = ToLower(name);
        auto found = kind.find(key);
        if (found != kind.end()) return &found->second;
        if (const auto other = otherNames.find(key); other != otherNames.end()) found = kind.find(other->second);
        return found != kind.end() ? &found->second : nullptr;
    }

    // Goes by the name alone: once a name was logged, other trouble with it stays out of the log
    // until Open() makes a new catalog.
    void ReportOnce(std::string_view name, std::string_view trouble) {
        if (reported.emplace(ToLower(name)).second) Console::Error("content: {} {}", name, trouble);
    }

    TexturePtr Placeholder() {
        constexpr int size = 64;
        if (!placeholder) placeholder = std::make_shared<Texture>(Chequered(size, size));
        return placeholder;
    }

    /// Keeps what was prepared until the caller has had time to show it.
    Task<> KeepForAMoment(const std::vector<std::shared_ptr<Page>>& pages, std::vector<TexturePtr>& textures) {
        co_await RealSeconds(secondsToShowWhatWasPrepared);
        for (const auto& page : pages) page->Forget();
        textures.clear();  // a finished task keeps its arguments for a while
    }
};

Content::Content() : Content(UsualPack()) {
    if (!catalog->packs.empty()) return;
    const std::string file = PackOf("common");
    catalog = std::make_unique<Catalog>(file, FindPack(file));
}
Content::Content(const std::string& packFile) : catalog(std::make_unique<Catalog>(packFile, FindPack(packFile))) {}
Content::~Content() = default;

Handlers<>& Content::Changed() { return ContentChanges::Instance().changed; }

// Failures are remembered too, as nullptr, so an unusable pack is checked and logged once until
// its file time changes. A changed file gets a new entry, and the old pack stays open for those
// who still read from it.
std::shared_ptr<const Pack> Content::FindPack(const std::string& file) {
    std::error_code error;
    const auto written = std::filesystem::last_write_time(file, error);
    for (const OpenPack& each : openPacks)
        if (each.file == file && each.written == written) return each.pack;
    std::string reason;
    std::shared_ptr<const Pack> pack = Pack::Open(file, reason);
    // The reason is composed before the pack is released, because damaged points into its index.
    if (const PackedFile* damaged = pack ? pack->FindDamage(IsNeeded) : nullptr) {
        reason = fmt::format("is damaged: {}", damaged->name);
        pack = nullptr;
    }
    if (!pack) Console::Error("content: {} {}; the build target \"content\" creates it", file, reason);
    openPacks.push_back({file, written, pack});
    return pack;
}

void Content::Open(const std::string& packFile) {
    catalog = std::make_unique<Catalog>(packFile, FindPack(packFile));
    Changed()();
}
// With the folder content/ and the game abc, this gives content/abc.pack, whether or not it
// exists. If common.pack can't be used, the first usable pack in alphabetical order stands in for
// it.
std::string Content::PackOf(std::string_view game) {
    const std::string own = fmt::format("{}{}.pack", Folder(), game);
    if (game != "common" || FindPack(own)) return own;
    // The pack of each game also contains what all games share.
    const std::vector<std::string> packs = PacksIn(Folder());
    const auto other = std::ranges::find_if(packs, [&](const std::string& file) { return FindPack(file) != nullptr; });
    return other == packs.end() ? own : *other;
}
void Content::Enter(std::string_view game) { Open(PackOf(game)); }
bool Content::CanEnter(std::string_view game) { return FindPack(PackOf(game)) != nullptr; }
// This pack isn't remembered in openPacks but belongs to the catalog, so views of its bytes must
// not be used after the next Open(). It must not be nullptr.
void Content::Add(std::unique_ptr<Pack> pack) { catalog->Add(std::move(pack)); }
// For /a/common.pack this is /a/. Without a slash, rfind returns npos, npos + 1 is 0, and the
// result is empty.
std::string Content::Folder() const { return catalog->packFile.substr(0, catalog->packFile.rfind('/') + 1); }

bool Content::Has(std::string_view name) const {
    return catalog->Find(catalog->files, name) || catalog->Find(catalog->pictures, name) ||
           catalog->Find(catalog->made, name);
}

// The added slash keeps tables from matching tables2/x. Names come in the order of the packs and
// in their own letter case; one that several packs contain appears once for each.
std::vector<std::string> Content::NamesBelow(std::string_view folder) const {
    const std::string start = ToLower(folder) + '/';
    std::vector<std::string> names;
    for (const auto& pack : catalog->packs)
        for (const PackedFile& file : pack->Index().files)
            if (ToLower(file.name).starts_with(start)) names.push_back(file.name);
    return names;
}

std::vector<std::string> Content::PictureNames() const {
    std::vector<std::string> names;
    for (const auto& [key, picture] : catalog->pictures) names.push_back(picture.packed->name);
    std::ranges::sort(names);
    return names;
}

std::vector<std::string> Content::PicturesOfAtlas(std::string_view atlas) const {
    const std::string start = ToLower(atlas) + '/';
    std::vector<std::string> names;
    for (const auto& [name, meant] : catalog->otherNames)
        if (name.starts_with(start) && catalog->pictures.contains(meant)) names.push_back(name);
    return names;
}

// Compares the checksum on each call, which reads the whole block, so callers do better to keep
// the view than to ask again.
std::optional<std::string_view> Content::View(std::string_view name) const {
    const auto* file = catalog->Find(catalog->files, name);
    if (!file) return std::nullopt;
    if (file->pack->IsSound(file->packed->block)) return file->pack->Bytes(file->packed->block);
    catalog->ReportOnce(name, "is damaged");
    return std::nullopt;
}

std::optional<std::string> Content::Read(std::string_view name) const {
    const auto bytes = View(name);
    return bytes ? std::optional<std::string>(*bytes) : std::nullopt;
}

std::optional<std::string_view> Content::Require(std::string_view name) const {
    if (!catalog->Find(catalog->files, name)) catalog->ReportOnce(name, "is missing");
    return View(name);
}

bool Content::IsLoaded(std::string_view picture) const {
    if (catalog->Find(catalog->made, picture)) return true;
    const auto* found = catalog->Find(catalog->pictures, picture);
    return found && found->page->IsReady();
}

void Content::Add(SpritePtr picture) { catalog->made[ToLower(picture->name)] = std::move(picture); }

// Images made by code win over those in packs. An unknown name gets a new sprite each time, which
// bears that name but shows the shared placeholder, so callers needn't expect nullptr.
SpritePtr Content::GetSprite(std::string_view name) {
    if (const auto* made = catalog->Find(catalog->made, name)) return *made;
    auto* picture = catalog->Find(catalog->pictures, name);
    if (!picture) {
        catalog->ReportOnce(name, "is not an image");
        const TexturePtr texture = catalog->Placeholder();
        const Vec2 size(texture->Width(), texture->Height());
        return std::make_shared<Sprite>(std::string(name), texture, Rect{{0, 0}, size}, size);
    }
    if (SpritePtr sprite = picture->sprite.lock()) return sprite;

    const PackedPicture& packed = *picture->packed;
    auto sprite = std::make_shared<Sprite>();
    sprite->name = packed.name;
    sprite->texture = picture->page->GetTexture();
    sprite->area = {{packed.x, packed.y}, {packed.width, packed.height}};
    // The size is in design units: 200 texels at a detail of 2 make 100.
    sprite->size = sprite->area.size / float(packed.detail);
    if (!packed.slices.empty())
        sprite->slices = {packed.slices[0], packed.slices[1], packed.slices[2], packed.slices[3]};
    picture->sprite = sprite;
    return sprite;
}

TexturePtr Content::GetTexture(std::string_view name) {
    if (const auto* made = catalog->Find(catalog->made, name)) return (*made)->texture;
    auto* picture = catalog->Find(catalog->pictures, name);
    if (!picture) {
        catalog->ReportOnce(name, "is not an image");
        return catalog->Placeholder();
    }
    if (picture->page->HoldsOne()) return picture->page->GetTexture();
    TexturePtr texture = picture->alone.lock();
    // The strong pointer must be set too, since the weak one alone would let the new texture be
    // destroyed at once.
    if (!texture) picture->alone = texture = picture->page->CutOut(*picture->packed);
    return texture;
}

// Takes the name by value, because the coroutine may go on after the caller's string is gone.
// Collecting pages in a set means that a page with several of the needed images is prepared once.
Task<bool> Content::Prepare(std::string name) {
    std::set<std::shared_ptr<Page>> needed;
    bool isComplete = true;
    const auto need = [&](const std::string& picture) {
        if (const auto* found = catalog->Find(catalog->pictures, picture)) needed.insert(found->page);
    };
    if (const auto* file = catalog->Find(catalog->files, name)) {
        for (const std::string& picture : file->packed->pictures) need(picture);
        isComplete = View(name).has_value();
    } else if (catalog->Find(catalog->pictures, name)) {
        need(name);
    } else if (const std::vector<std::string> pictures = PicturesOfAtlas(name); !pictures.empty()) {
        std::ranges::for_each(pictures, need);
    } else if (!catalog->Find(catalog->made, name)) {
        catalog->ReportOnce(name, "is missing");
        isComplete = false;
    }

    std::vector<TexturePtr> textures;
    std::vector<Task<bool>> preparing;  // all at the same time
    for (const auto& page : needed) {
        if (page->IsReady()) textures.push_back(page->GetTexture());  // the screen that shows it may close meanwhile
        preparing.push_back(page->Prepare(textures));
    }
    // Waits for each task even after one has failed, because they may still add to textures, a
    // local of this coroutine.
    for (Task<bool>& each : preparing) isComplete &= co_await std::move(each);
    catalog->tasks.Run(&Catalog::KeepForAMoment, catalog.get(), std::vector(needed.begin(), needed.end()), textures);
    // Without this, a name that needs no loading, such as an image made by code, would finish in
    // the same frame.
    co_await NextFrame();
    co_return isComplete;
}

}  // namespace engine
