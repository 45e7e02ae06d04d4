#pragma once
#include "common/tables/table.h"
#include "engine/core/handlers.h"
#include "parking/player/village/village_record.h"

#include <string>
#include <string_view>
#include <vector>

namespace parking {

/// What a step does: it says something, points at something, or only waits for its end. A message is sent to the game;
/// a moment ends by itself.
enum class GuideKind { WordsAndTarget = 1, Words, Target, Camera, Message, Moment };
enum class GuideOpening { StepOver = 1, Event, Part };
enum class GuideEnd { Target = 1, Gold, Event, AnyTap };

/// One step of a lesson: what is said, what it points at, and what opens and ends it.
struct GuideConfig {
    int id = 0;
    int openArgs1 = 0;  ///< the step or the part of the game that opens it
    int guideList = 0;  ///< its lesson
    int isFocus = 0;    ///< 1: when this one is done the lesson is, and otherwise it begins anew
    int eGuideType = 0, openType = 0;
    std::string openArgs2;       ///< the event that opens it, or the message that it sends
    std::vector<int> dialogPos;  ///< of the box
    std::string dialogContent;
    std::vector<int> fingerPos;  ///< of the hand, where there is no target
    int overType = 0;
    std::string overArgs1;  ///< the event that ends it, or how much gold
    std::vector<int> arrowId;
    int UniqueID() const { return id; }
    GuideKind Kind() const { return GuideKind(eGuideType); }
    GuideEnd End() const { return GuideEnd(overType); }
    /// Those of the other kinds show nothing.
    bool IsSeen() const { return Kind() <= GuideKind::Target; }
};
DESCRIBE(GuideConfig, id, openArgs1, guideList, isFocus, eGuideType, openType, openArgs2, dialogPos, dialogContent,
         fingerPos, overType, overArgs1, arrowId)

enum class GuideState { Lock, Active, Runing, Over };

struct GuideData {
    int SID = 0, state = 0;  ///< a GuideState
};
DESCRIBE(GuideData, SID, state)

struct GuideJsonData {
    std::vector<GuideData> datas;
};
DESCRIBE(GuideJsonData, datas)

/// How far the player has come in the lessons.
class GuideManager : public VillageRecord<GuideJsonData> {
public:
    GuideManager() : VillageRecord("GuideManager") {}

    /// A lesson that was left in the middle begins anew. Once the tables are there.
    void Prepare();

    GuideState StateOf(int step) const;
    bool IsOver(int step) const { return StateOf(step) == GuideState::Over; }
    /// But for lessons that wait for something to happen: it may never do.
    bool IsAllOver() const;
    /// The step that is to be shown; none when nothing is to be learnt at the moment.
    const GuideConfig* Current() const;

    /// Opens the steps that wait for it.
    void OnStepOver() { Open(GuideOpening::StepOver, {}, 0); }
    void OnPart(int part) { Open(GuideOpening::Part, {}, part); }
    /// It is on the screen now.
    void Begin(int step);
    /// Also ends the present step, if that waits for it.
    void OnEvent(std::string_view name);
    void Finish(int step);
    /// For developers.
    void FinishAll();
    /// There may be another step to show.
    Handlers<> onChanged;

private:
    GuideData& Record(int step);
    bool IsWaiting(int lesson) const;
    void Open(GuideOpening opening, std::string_view name, int part);
};

inline GuideManager& Lessons() { return DataManagerPool::Of<GuideManager>(); }

/// With this step the first house is built; after the next one the places of the village can be tapped.
constexpr int stepOfFirstHouse = 2, stepOfFirstGold = 3;

}  // namespace parking
