#pragma once
#include "framework/controllers/control_base.h"
#include "framework/pools/normal_pool.h"
#include "watersort/levels/level_manager.h"
#include "watersort/levels/level_model_type.h"

#include <vector>

namespace watersort {

/// The hub between the board, the modes and the screens: which level is played, and how far the player has come.
class LevelControl : public ControlBase<LevelControl>, public IControl {
public:
    void OnInit() override;
    void OnDispose() override;

    /// The saved progress.
    LevelData& Data() const;
    int CurLevelIndex() const { return Data().curleveIndex; }
    int CurMaxLevelIndex() const { return Data().curMaxLevelIndex; }
    /// The level's number within the running mode, as reports name it.
    int CurModelLevelIndex() const { return CurLevelIndex(); }

    LevelModelType CurLevelModelType = LevelModelType::None;
    int curStep = 0;         ///< pours that are left
    int step_NoItemNum = 0;  ///< pours made without the help of hints
    int curComEffectId = 0;  ///< what its completed tubes play

    void AddCoin(int amount);
    /// False when there aren't that many: then nothing changes.
    bool UseCoin(int amount);

    /// Rows of lists, tubes and what else is shown often.
    NormalPool normalPool;
    /// Pouring sounds that are meant to be heard.
    std::vector<int> curPlayAudioID_Loop;

    /// In units of the screens.
    float UIScreenHeight() const;
    float BannerHeight() const;
    float bannerH = 0;  ///< room that is kept for the banner
};

}  // namespace watersort
