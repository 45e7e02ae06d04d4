#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "engine/ui/animation.h"
#include "framework/screens/screen.h"
#include "parking/level/play/village_door.h"

#include <functional>
#include <map>

namespace parking {

/// Changes between the parts of the game, the courtyard and the village. One of them is active, the other one waits.
class GameParts : public SingleClass<GameParts> {
public:
    struct Part {
        std::function<void()> enter, leave;
    };
    /// Registers a part. Called once for each part when the game starts.
    void Add(GamePart name, Part part) { parts[name] = std::move(part); }

    GamePart Current() const { return current; }
    /// Changes to another part without a transition. Does nothing if the part isn't registered.
    void Change(GamePart next);
    /// Called when the player has changed between the courtyard and the village.
    Handlers<> onChanged;

private:
    std::map<GamePart, Part> parts;
    GamePart current = GamePart::Levels;
};

/// The transition between the courtyard and the village: clouds close over one and open over the other. This screen is
/// always open, and usually empty.
class ChangeGameUI : public BaseUI {
public:
    ChangeGameUI() : BaseUI(EUINode::UIAlert) {}
    bool IsCloudy() const { return clouds && clouds->object.IsActive(); }

private:
    void OnCreate() override;
    void OnChangeGame(const Args* args);
    Task<> Change(GamePart next);

    Ref<Animation> clouds;
    bool isChanging = false;
};

/// Returns the functions that enter and leave the courtyard, for GameParts::Add.
GameParts::Part CourtyardPart();

}  // namespace parking
