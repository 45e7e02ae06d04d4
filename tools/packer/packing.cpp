/*
 * Builds the pack of one game and takes over whatever hasn't changed since the last time. Each
 * block carries a recipe, a number computed from its sources and the way of packing; if the
 * earlier pack has the same recipe, its block is copied instead of made again. Run reads the
 * sources, pictures and templates first, then lets the steps fill `index` and `writer`, and packs
 * the art last. Problems are gathered in `faults`, so one run can report several, and the pack is
 * written only if there are none.
 */
#include "tools/packer/packing.h"

#include "engine/core/json.h"
#include "engine/core/strings.h"
#include "tools/packer/fonts.h"
#include "tools/packer/models.h"
#include "tools/packer/sounds.h"
#include "tools/packer/tables.h"

#include <fmt/format.h>

#include <algorithm>
#include <deque>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <set>

namespace packer {

using engine::PackedFile;
using engine::PackedPage;
using engine::ToLower;

namespace {
/// Raise this number when the same sources are packed differently than before.
constexpr int64_t way = 6;

// The list of font families is also XML, but FindFonts reads it as something else.
bool IsTemplate(const Source& source) { return source.Ending() == ".xml" && !source.path.starts_with("fonts/"); }

/// Leaves out programs, guides, and the files from which tables, models and images are made.
bool IsPacked(const Source& source) {
    static const std::set<std::string> packed{".json", ".xml", ".glsl", ".glb", ".png"};
    return packed.contains(source.Ending()) && !source.IsPicture() && !source.IsList();
}

/// Returns nullptr if the pack is damaged, because damaged data must not be reused.
std::unique_ptr<engine::Pack> OpenWhole(const std::string& file) {
    std::string reason;
    std::unique_ptr<engine::Pack> pack = engine::Pack::Open(file, reason);
    const auto isSound = [&](const auto& packed) { return pack->IsSound(packed.block); };
    const auto isHalfSound = [&](const PackedPage& page) { return pack->IsSound(page.half); };
    // `pack` is tested first because the functions above use it. Both sizes of a page are checked,
    // since PackArt may take over either.
    const bool isWhole = pack && std::ranges::all_of(pack->Index().files, isSound) &&
                         std::ranges::all_of(pack->Index().pages, isSound) &&
                         std::ranges::all_of(pack->Index().pages, isHalfSound);
    return isWhole ? std::move(pack) : nullptr;
}
}  // namespace

Packing::Packing(std::string contentFolder, std::string game, std::string packFile, std::string soundFolder)
    : contentFolder(std::move(contentFolder)),
      game(std::move(game)),
      packFile(std::move(packFile)),
      soundFolder(std::move(soundFolder)) {}

bool Packing::Run() {
    // The set keeps "common" from being checked twice when it is packed itself.
    for (const std::string& room : std::set<std::string>{"common", game})
        if (!std::filesystem::is_directory(contentFolder + "/" + room)) faults.Add(room + " is not a folder");
    if (!Faults().empty()) return false;

    earlier = OpenWhole(packFile);
    // Remembered before `earlier` may be replaced by the shared pack. Otherwise an index equal to
    // the shared one could end the run below without this game's pack being written.
    const bool isFirst = !earlier;
    // The shared content has been packed before the games, so their first pack can reuse it.
    if (isFirst) earlier = OpenWhole(std::filesystem::path(packFile).replace_filename("common.pack"));
    sources = ReadRooms(contentFolder, game);
    // Making sounds may replace `sources`. It therefore comes before ReadPictures, whose pictures
    // keep pointers to them.
    faults.Try([&] { MakeNewSounds(); });

    // The pictures come first, because the templates are given their names and ReadOtherNames
    // looks them up.
    ReadPictures();
    ReadTemplates();
    // Each step has its own Try, so a fault in one doesn't keep the others from running and
    // reporting theirs.
    for (auto step : {&Packing::ReadOtherNames, &Packing::PackFiles, &Packing::PackTexts, &Packing::PackFonts,
                      &Packing::PackSounds})
        faults.Try([&] { (this->*step)(); });
    if (Faults().empty()) PackArt();
    if (!Faults().empty()) return false;

    // Nothing changed, so the existing file stays untouched.
    if (!isFirst && engine::ToJson(earlier->Index()) == engine::ToJson(index)) return true;
    if (!writer.Write(packFile, index))
        faults.Add(std::filesystem::relative(packFile, contentFolder).string() + " can't be written");
    return Faults().empty();
}

// Searches by halves, so `sources` must be sorted by path. The pointer is valid only until
// `sources` is read again.
const Source* Packing::Find(std::string_view path) const {
    const auto found = std::ranges::lower_bound(sources, path, {}, &Source::path);
    return found != sources.end() && found->path == path ? &*found : nullptr;
}

void Packing::ReadPictures() {
    std::map<std::string, const Source*> known;
    for (const Source& source : sources) {
        if (!source.IsPicture()) continue;
        faults.Try([&] {
            // Names are compared in lower case, so Star and star count as the same. emplace leaves
            // the first one in place, which the message then names.
            const auto [other, isNew] = known.emplace(ToLower(source.Bare()), &source);
            if (!isNew) throw Fault(source, 1, fmt::format("has the same name as {}", other->second->Place()));
            pictures.push_back(ReadPicture(source));
        });
    }
}

void Packing::ReadTemplates() {
    std::set<std::string, std::less<>> names;
    for (const Picture& picture : pictures) names.insert(picture.name);
    // Made only now because it takes the complete set of picture names.
    templates.emplace(std::move(names));
    for (const Source& source : sources) {
        if (!IsTemplate(source)) continue;
        faults.Try([&] { templates->Add(source); });
        index.otherNames[source.TemplateName()] = source.Name();
    }
}

void Packing::ReadOtherNames() {
    for (const Source& source : sources) {
        if (source.path != "sprites.json") continue;
        const engine::Json names = ReadJson(source);
        for (const auto& [name, picture] : names.items()) {
            const auto meant = picture.is_string() ? picture.get<std::string>() : std::string();
            // Added instead of thrown, so that the loop goes on and reports each wrong name in the
            // list.
            if (std::ranges::find(pictures, meant, &Picture::name) == pictures.end())
                faults.Add(Fault(source, source.LineOf('"' + name + '"'), fmt::format("\"{}\" is not an image", meant))
                               .what());
            index.otherNames[name] = meant;
        }
    }
}

// The name must match as well as the recipe, because several files can share a recipe, as the
// sounds do. The pointer leads into the index of `earlier`.
const PackedFile* Packing::FindEarlier(const std::string& name, int64_t recipe) const {
    if (!earlier) return nullptr;
    const auto& files = earlier->Index().files;
    const auto found = std::ranges::find(files, name, &PackedFile::name);
    return found != files.end() && found->block.recipe == recipe ? &*found : nullptr;
}

// Calls `make` only if there is no block to take over, so callers can put costly work into it.
void Packing::PackFile(const std::string& name, int64_t recipe, const std::function<std::string()>& make) {
    // The entry is appended before its content is made, and PackFiles relies on finding it at the
    // end of the list. If `make` throws, the entry stays without a block, but the fault keeps the
    // index from being written.
    PackedFile& file = index.files.emplace_back();
    file.name = name;
    if (const PackedFile* old = FindEarlier(name, recipe)) {
        file.block = writer.Take(*earlier, old->block);
        return;
    }
    file.block = writer.Add(make(), recipe);
    ++freshFiles;
}

void Packing::PackFiles() {
    constexpr int64_t modelWay = 1;  // raise it when models are packed differently
    std::map<std::string, const Source*> known;
    for (const Source& source : sources) {
        if (!IsPacked(source)) continue;
        faults.Try([&] {
            const auto [other, isNew] = known.emplace(ToLower(source.Name()), &source);
            if (!isNew) throw Fault(source, 1, fmt::format("has the same name as {}", other->second->Place()));
            // The result is not used; reading it here lets a broken file fail while packing
            // instead of in the game.
            if (source.Ending() == ".json") ReadJson(source);
            const bool isModel = source.Ending() == ".glb";
            // Models add a number of their own to `way`, so raising modelWay packs them again
            // without touching other files.
            PackFile(source.Name(), source.Hash(isModel ? way + modelWay : way),
                     [&] { return isModel ? PackModel(source) : source.text; });
            if (!IsTemplate(source)) return;
            // Done for blocks that were taken over too, because the list of pictures is kept in
            // the index and not in the block.
            const std::set<std::string> shown = templates->PicturesOf(source.TemplateName());
            index.files.back().pictures.assign(shown.begin(), shown.end());
        });
    }
}

void Packing::PackTexts() {
    std::vector<const Source*> languages;
    int64_t recipe = way;
    for (const Source& source : sources) {
        if (source.Folder() != "texts" || source.Ending() != ".json") continue;
        languages.push_back(&source);
        // Chains all languages into one recipe. A change in one of them makes all text files and
        // both tables again.
        recipe = source.Hash(recipe);
    }
    if (languages.empty()) return;
    for (const auto& [name, texts] : ReadLanguages(languages))
        PackFile("texts/" + name, recipe, [&] { return texts.dump(); });
    if (const Source* setting = Find("ProjectSetting.json")) CheckOffer(*setting, languages);
    PackFile("tables/LanguageConfig", recipe, [&] { return LanguageTable(languages); });
    constexpr int64_t firstWay = 4;  // raise it when other texts are needed first
    // Raising firstWay changes the recipe of this file alone.
    PackFile("Config/GFLanguageConfig", recipe + firstWay, [&] { return FirstTexts(languages); });
}

void Packing::PackFonts() {
    const Source* families = Find("fonts/families.xml");
    if (!families) return;
    for (const std::string& path : FindFonts(*families)) {
        // The path and the time of the last change stand for the content, so a font is read only
        // when it has to be packed.
        const auto written = std::filesystem::last_write_time(path).time_since_epoch().count();
        PackFile("fonts/" + std::filesystem::path(path).filename().string(), engine::Checksum(path, written), [&] {
            std::ifstream file(path, std::ios::binary);
            return std::string(std::istreambuf_iterator<char>(file), {});
        });
    }
}

// Returns 0 if the game has no sounds to make, and both callers stop at that. The list is needed
// but not part of the recipe, so changing only the list doesn't render the sounds again.
int64_t Packing::SoundRecipe() const {
    const Source *recipes = Find("sound/synth"), *list = Find("sound/sounds.json");
    if (!recipes || !list) return 0;
    const Source* materials = Find("sound/materials.py");  // shared by the sound recipes of all games
    return recipes->Hash(materials ? materials->Hash(way) : way);
}

void Packing::MakeNewSounds() {
    const int64_t recipe = SoundRecipe();
    const auto isPacked = [&](const PackedFile& file) { return file.block.recipe == recipe; };
    // One file with this recipe in the earlier pack shows that the sounds were already made from
    // the same sources.
    if (recipe == 0 || (earlier && std::ranges::any_of(earlier->Index().files, isPacked))) return;
    MakeSounds(contentFolder + "/" + Find("sound/synth")->room, soundFolder);
    sources = ReadRooms(contentFolder, game);  // making sounds also writes a new list of them
}

void Packing::PackSounds() {
    const int64_t recipe = SoundRecipe();
    if (recipe == 0) return;
    const Source& list = *Find("sound/sounds.json");
    const std::vector<SoundRow> rows = ReadSounds(list);
    // The game's own table and the one of "tubes" go to the common place, others to a folder named
    // after their owner. Their recipe comes from the list, because they change with it and not
    // with the sounds.
    for (const auto& [owner, table] : SoundTables(rows))
        PackFile(owner == "tubes" || owner == game ? "tables/AudioConfig" : "tables/" + owner + "/AudioConfig",
                 engine::Checksum(owner, list.Hash(way)), [&] { return table; });

    // Several rows can use the same file. The map keeps each file once, and the last row decides
    // whether it is music.
    std::map<std::string, bool> isMusic;
    for (const SoundRow& row : rows) isMusic[std::filesystem::path(row.file).stem()] = row.kind == "music";
    const std::vector<std::pair<std::string, bool>> sounds(isMusic.begin(), isMusic.end());
    // Each call below writes only its own element, so the calls don't get in each other's way. The
    // index and the writer are used only afterwards, in the plain loop.
    std::vector<std::string> made(sounds.size());
    ForEach(sounds.size(), faults, [&](size_t i) {
        const auto& [name, asMusic] = sounds[i];
        // For a sound in the earlier pack the element stays empty. PackFile looks for the same
        // name and recipe, finds the old block and doesn't ask for the content.
        if (!FindEarlier("sound/" + name, recipe)) made[i] = ReadSound(soundFolder + "/" + name + ".wav", asMusic);
    });
    for (size_t i = 0; i < sounds.size(); ++i)
        PackFile("sound/" + sounds[i].first, recipe, [&] { return std::move(made[i]); });
}

void Packing::PackArt() {
    // One picture to draw and the page it belongs on. Pages are shared by many jobs.
    struct Job {
        const Picture* picture;
        engine::PackedPicture place;
        engine::Pixels* page;
    };
    std::vector<Job> jobs;
    // A deque doesn't move its elements when it grows at the end, so the pointers in the jobs stay
    // valid.
    std::deque<engine::Pixels> drawn;
    // Positions of the new pages in index.pages, in rising order. The element at i belongs to
    // drawn[i].
    std::vector<size_t> fresh;
    for (const Group& group : DivideByUse(pictures)) {
        const int64_t recipe = group.Hash(way);
        // All pages of a group share one recipe, so a group is taken over whole or drawn whole.
        if (TakePages(recipe)) continue;
        for (PackedPage& page : Arrange(group)) {
            page.block.recipe = recipe;
            engine::Pixels& pixels = drawn.emplace_back(page.width, page.height);
            pixels.data.resize(size_t(page.width) * size_t(page.height) * 4);
            // The name is enough to find the picture, because ReadPictures rejects duplicates.
            for (const auto& place : page.pictures)
                jobs.push_back({*std::ranges::find(group.pictures, place.name, &Picture::name), place, &pixels});
            fresh.push_back(index.pages.size());
            index.pages.push_back(std::move(page));
        }
    }

    // Starts with the largest pictures, so that a long job is not left over when the others are
    // done.
    std::ranges::sort(jobs, std::ranges::greater(), [](const Job& job) { return job.place.width * job.place.height; });
    ForEach(jobs.size(), faults, [&](size_t i) { Draw(*jobs[i].picture, jobs[i].place, *jobs[i].page); });
    std::vector<std::string> packed(fresh.size()), halves(fresh.size());
    // A separate pass, because a page can be compressed only when all its pictures are drawn.
    ForEach(fresh.size(), faults, [&](size_t i) {
        packed[i] = engine::PackWriter::Compress(drawn[i]);
        if (const engine::Pixels half = Halve(drawn[i]); half.width > 0) halves[i] = engine::PackWriter::Compress(half);
        // Frees the texels of each page as soon as they are compressed, since the pages together
        // can take much memory.
        drawn[i] = {};
    });
    // Goes through the pages in the order of the index. `next` moves on only at a new page: with
    // pages 0 to 3 and `fresh` holding 1 and 3, pages 0 and 2 are taken over.
    for (size_t i = 0, next = 0; i < index.pages.size(); ++i) {
        PackedPage& page = index.pages[i];
        if (next < fresh.size() && fresh[next] == i) {
            // The half comes first because the line after it moves `next` on.
            page.half = writer.Add(std::move(halves[next]), page.block.recipe);
            page.block = writer.Add(std::move(packed[next++]), page.block.recipe);
        } else {
            // Until here the page still describes its blocks in the earlier pack; Take copies them
            // and returns their new description.
            page.half = writer.Take(*earlier, page.half);
            page.block = writer.Take(*earlier, page.block);
        }
    }
    freshPictures = int(jobs.size());
}

// Copies the index entries of the pages with this recipe and returns whether there were any. Their
// blocks are not copied yet; PackArt does that at its end.
bool Packing::TakePages(int64_t recipe) {
    const size_t before = index.pages.size();
    if (earlier)
        std::ranges::copy_if(earlier->Index().pages, std::back_inserter(index.pages),
                             [&](const PackedPage& page) { return page.block.recipe == recipe; });
    return index.pages.size() > before;
}

}  // namespace packer
