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

/// What was packed from content/: read by name, without regard to letter case. Names are paths without their ending:
/// "tables/SettingConfig", "ui/MainMenu/GameRestartUI". Pictures also answer to their bare name and to every
/// "atlas/name" that content/watersort/sprites.json gives them.
///
/// What is missing or damaged is said once, by name, and stands in as something visible or silent. Pictures stay loaded
/// as long as somebody holds them.
class Content : public Single<Content> {
public:
    /// What was packed with the program: the file lies beside it or, while it is being built, in the build folder.
    Content();
    explicit Content(const std::string& packFile);
    ~Content();

    /// Another pack from now on. For the start and for tests: nothing may be under way.
    void Open(const std::string& packFile);
    /// What this game finds from now on: its room of the content, and what all games share. That alone is "common".
    void Enter(std::string_view game);
    /// Whether that room is there, with all that a game can't do without; otherwise a line has said what is wrong.
    bool CanEnter(std::string_view game);
    /// Told when another pack was opened: who keeps something by its name lets go of it.
    static Handlers<>& Changed();
    /// What lies in this one is there as well from now on; of equal names the newest counts.
    void Add(std::unique_ptr<Pack> pack);
    /// Where the pack lies, with a "/" at the end.
    std::string Folder() const;

    bool Has(std::string_view name) const;
    std::vector<std::string> NamesBelow(std::string_view folder) const;
    /// Of everything that GetSprite finds in the pack, by alphabet.
    std::vector<std::string> PictureNames() const;
    /// The bytes as packed; none, without a line, when there is nothing of that name.
    std::optional<std::string> Read(std::string_view name) const;
    /// The same without a copy, for what is large and stays in use, like fonts. It lives as long as the content.
    std::optional<std::string_view> View(std::string_view name) const;
    /// The same for what has to be there: says so when it isn't.
    std::optional<std::string_view> Require(std::string_view name) const;

    /// Whether a picture can be had without a wait.
    bool IsLoaded(std::string_view picture) const;
    SpritePtr GetSprite(std::string_view name);
    TexturePtr GetTexture(std::string_view name);
    /// Of an atlas, as "atlas/name".
    std::vector<std::string> PicturesOfAtlas(std::string_view atlas) const;
    /// From now on a picture made by code answers to its name as well.
    void Add(SpritePtr picture);

    /// Fetches a template or an atlas with all its pictures, or a single picture, beside the running game. The answer
    /// always comes in a later frame; false when something was missing.
    Task<bool> Prepare(std::string name);

private:
    struct Shelf;
    /// Fonts are read where they lie, so none is closed, and who comes back to a game finds its pack open.
    struct OpenPack {
        std::string file;
        std::filesystem::file_time_type written;
        std::shared_ptr<const Pack> pack;  ///< none: it can't be used
    };
    std::shared_ptr<const Pack> FindPack(const std::string& file);
    std::string PackOf(std::string_view game);

    std::vector<OpenPack> openPacks;
    std::unique_ptr<Shelf> shelf;
};

}  // namespace engine
