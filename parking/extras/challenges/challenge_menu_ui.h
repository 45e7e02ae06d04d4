#pragma once
#include "common/widgets/dynamic_list.h"
#include "common/widgets/state_component.h"
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"
#include "parking/player/progress/challenge_data.h"

#include <vector>

namespace parking {

/// A challenge in the menu. It is locked, for sale, ready to be played, or can be played again for a heart.
class ChallengeItem : public UIObject {
public:
    void Show(int id, bool isHard);

private:
    void OnCreate() override;
    bool Begin();
    void Buy();
    void Play();
    void PlayAgain();
    void SetStatus(ChallengeStatus status);

    int id = 0;
    bool isHard = false;
};

/// A tab of the challenge menu, which opens a group of a hundred challenges.
class ChallengeGroupItem : public BaseItem {
public:
    int first = 0, last = 0;
    void Show(bool isOpen, bool isChosen);
};

/// The menu of all challenges, with tabs for normal and hard mode.
class GameChallengeMenuUI : public FullScreenPopUp {
public:
    GameChallengeMenuUI() { WhileOpen<LevelPause>(); }

private:
    void InitializeComponent() override;
    void OnCreate() override;

    void ChooseMode(bool hard);
    void ShowFirstOnes();
    void ShowGroups();
    void ChooseGroup(int index);
    void ShowList(int first, int last);
    void ShowClosedGroup(int first);
    Task<> ShowHearts();
    void OnGoldChange(const Args*);

    Ref<DynamicList> list;
    Ref<Object> scroll, groupScroll, gate, lockHard, lockNormal;
    Ref<StateComponent> tabs;
    std::vector<Owned<ChallengeGroupItem>> groups;
    bool isHard = false;
};

/// Offers the player a heart for watching a video.
class GetMoreLivesUI : public PopUp {
    void OnCreate() override;
    Task<> ShowHearts();
};

}  // namespace parking
