#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "engine/render/sprite.h"

#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Pack;

/// The packed files of content/, found by name in any letter case. Names are paths without extension, such as
/// "tables/SettingConfig" or "ui/MainMenu/GameRestartUI". Images are also found by their bare name, and by every
/// "atlas/name" that content/watersort/sprites.json lists for them.
///
/// Missing and damaged files are logged once, by name, and replaced by something visible or silent. Images stay loaded
/// as long as something refers to them.
class Content : public Single<Content> {
public:
    /// Opens the pack that comes with the program, from its folder or, in a build tree, from one above it.
    Content();
    explicit Content(const std::string& packFile);
    ~Content();

    /// Replaces all content by that of another pack. Only for the start and for tests, when nothing is being loaded.
    void Open(const std::string& packFile);
    /// Switches to the content of a game, which includes what all games share. "common" is the shared content alone.
    void Enter(std::string_view game);
    /// Whether a game's pack exists and the files that it can't do without are intact. If not, the log says why.
    bool CanEnter(std::string_view game);
    /// Called after another pack was opened, so that caches of named content can be cleared.
    static Handlers<>& Changed();
    /// Adds the content of another pack. If names are equal, the pack added last counts.
    void Add(std::unique_ptr<Pack> pack);
    /// Returns the folder in which the packs are, with a "/" at the end.
    std::string Folder() const;

    bool Has(std::string_view name) const;
    std::vector<std::string> NamesBelow(std::string_view folder) const;
    /// Names of all images in the packs that GetSprite finds, in alphabetical order.
    std::vector<std::string> PictureNames() const;
    /// Returns the bytes of a file, or nullopt without a log entry if there is no file of that name.
    std::optional<std::string> Read(std::string_view name) const;
    /// Like Read, but without a copy, for large files that stay in use, like fonts. Valid while the pack is open.
    std::optional<std::string_view> View(std::string_view name) const;
    /// Like View, but logs an error if the file is missing.
    std::optional<std::string_view> Require(std::string_view name) const;

    /// Whether an image can be shown immediately, without loading it first.
    bool IsLoaded(std::string_view picture) const;
    SpritePtr GetSprite(std::string_view name);
    TexturePtr GetTexture(std::string_view name);
    /// Names of the images in an atlas, as "atlas/name".
    std::vector<std::string> PicturesOfAtlas(std::string_view atlas) const;
    /// Adds an image made by code. GetSprite and GetTexture then find it by its name like any other.
    void Add(SpritePtr picture);

    /// Loads a template or an atlas with all its images, or a single image, while the game goes on. Always finishes in
    /// a later frame. Returns false if something was missing.
    Task<bool> Prepare(std::string name);

private:
    struct Catalog;
    /// A pack that was opened before. It is never closed, because fonts are read directly from it, and so that
    /// returning to a game is quick.
    struct OpenPack {
        std::string file;
        std::filesystem::file_time_type written;
        std::shared_ptr<const Pack> pack;  ///< nullptr if the pack can't be used
    };
    std::shared_ptr<const Pack> FindPack(const std::string& file);
    std::string PackOf(std::string_view game);

    std::vector<OpenPack> openPacks;
    std::unique_ptr<Catalog> catalog;
};

}  // namespace engine
