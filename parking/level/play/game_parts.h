#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "engine/ui/animation.h"
#include "framework/screens/screen.h"
#include "parking/level/play/village_door.h"

#include <functional>
#include <map>

namespace parking {

/// The courtyard and the village: one of them is played, the other one waits.
class GameParts : public SingleClass<GameParts> {
public:
    struct Part {
        std::function<void()> enter, leave;
    };
    /// Each part says so once, when the game starts.
    void Add(GamePart name, Part part) { parts[name] = std::move(part); }

    GamePart Current() const { return current; }
    /// At once. One that there isn't changes nothing.
    void Change(GamePart next);
    /// Another one is played now.
    Handlers<> onChanged;

private:
    std::map<GamePart, Part> parts;
    GamePart current = GamePart::Levels;
};

/// Clouds close over one part and open over the other. Always open, and empty meanwhile.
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

/// How the courtyard is left and entered again.
GameParts::Part CourtyardPart();

}  // namespace parking
