#pragma once
#include "common/tables/table.h"
#include "engine/core/handlers.h"
#include "parking/player/village/village_record.h"

#include <string>
#include <string_view>
#include <vector>

namespace parking {

/// What a tutorial step does: it shows words, points at something, or both. Camera only waits for its end, Message
/// sends a message to the game, and Moment ends by itself.
enum class GuideKind { WordsAndTarget = 1, Words, Target, Camera, Message, Moment };
enum class GuideOpening { StepOver = 1, Event, Part };
enum class GuideEnd { Target = 1, Gold, Event, AnyTap };

/// One step of a tutorial: what it says, what it points at, and what starts and ends it.
struct GuideConfig {
    int id = 0;
    int openArgs1 = 0;  ///< the step after which, or the GamePart in which, it starts
    int guideList = 0;  ///< number of the tutorial to which the step belongs
    int isFocus = 0;    ///< 1: the tutorial is done once this step is; until then it starts again after an interruption
    int eGuideType = 0, openType = 0;
    std::string openArgs2;       ///< the event that starts the step, or the message that the step sends
    std::vector<int> dialogPos;  ///< position of the text box
    std::string dialogContent;
    std::vector<int> fingerPos;  ///< position of the hand, if there is no target
    int overType = 0;
    std::string overArgs1;  ///< the event or the amount of gold that ends the step
    std::vector<int> arrowId;
    int UniqueID() const { return id; }
    GuideKind Kind() const { return GuideKind(eGuideType); }
    GuideEnd End() const { return GuideEnd(overType); }
    /// Whether the step shows anything on the screen.
    bool IsSeen() const { return Kind() <= GuideKind::Target; }
};
DESCRIBE(GuideConfig, id, openArgs1, guideList, isFocus, eGuideType, openType, openArgs2, dialogPos, dialogContent,
         fingerPos, overType, overArgs1, arrowId)

enum class GuideState { Lock, Active, Runing, Over };

struct GuideData {
    int SID = 0, state = 0;  ///< id of the step, and its GuideState
};
DESCRIBE(GuideData, SID, state)

struct GuideJsonData {
    std::vector<GuideData> datas;
};
DESCRIBE(GuideJsonData, datas)

/// The player's progress in the tutorials.
class GuideManager : public VillageRecord<GuideJsonData> {
public:
    GuideManager() : VillageRecord("GuideManager") {}

    /// Resets interrupted tutorials, so that they start again. The tables must be loaded.
    void Prepare();

    GuideState StateOf(int step) const;
    bool IsOver(int step) const { return StateOf(step) == GuideState::Over; }
    /// Whether all tutorials are done. Those that wait for an event don't count, since it may never happen.
    bool IsAllOver() const;
    /// Returns the tutorial step that is or should be on the screen, or nullptr if there is none.
    const GuideConfig* Current() const;

    /// Starts the steps that follow a finished one. OnPart starts those that wait until the player enters a part of the
    /// game.
    void OnStepOver() { Open(GuideOpening::StepOver, {}, 0); }
    void OnPart(int part) { Open(GuideOpening::Part, {}, part); }
    /// Marks a step as being shown.
    void Begin(int step);
    /// Called when an event has happened. Ends the current step and starts other steps if they wait for this event.
    void OnEvent(std::string_view name);
    void Finish(int step);
    void FinishAll();
    /// Called when there may be another tutorial step to show.
    Handlers<> onChanged;

private:
    GuideData& Record(int step);
    bool IsWaiting(int lesson) const;
    void Open(GuideOpening opening, std::string_view name, int part);
};

inline GuideManager& Lessons() { return DataManagerPool::Of<GuideManager>(); }

/// The tutorial step in which the first house is built, and the one after which the places of the village can be
/// tapped.
constexpr int stepOfFirstHouse = 2, stepOfFirstGold = 3;

}  // namespace parking
