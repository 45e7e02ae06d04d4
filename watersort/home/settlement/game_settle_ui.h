#pragma once
#include "common/widgets/mid_layout.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/base_ui.h"
#include "watersort/home/settlement/bloom.h"
#include "watersort/home/settlement/rank_climb.h"
#include "watersort/home/settlement/ratio_picker.h"
#include "watersort/home/settlement/task_banner.h"

#include <optional>

namespace watersort {

/// A level is won: a bloom opens, the coins are there, the player rises in the ranks, and one button leads on. What is
/// won has been booked before anything of it is seen.
class GameSettleUI : public BaseUI {
public:
    GameSettleUI() : BaseUI(EUINode::UIAlert) { CloseAnim = EUIAnim::Customize; }
    void Refresh() override;

protected:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;
    Task<> CloseAnimCustomize() override;

    virtual void RefreshCoinGain();
    virtual void RefreshRatioOffer();
    void LeaveToHome(const Ref<Object>& coinSource);

private:
    void ChoosePanel();
    void CloseGaps() const;
    void ShowChampionGain();
    void KeepAboveBanner();

    void Enter();
    void ThrowPetals() const;
    void SkipEntrance() const;
    void OnEntered();

    void OnRatioChanged(int ratio);
    void OnRatioVideoTap(bool canPlay);
    void OnRatioVideoOver(bool isPaid);
    void OnNextClick();
    void OnGotoTaskClick();

    Ref<Object> obj, objCoin, objPig, objbtnRatioCoinAD, objRatioV, objRankScroll, objCatEff, objChampionshipGet;
    Ref<Object> imgShade, objFlower, objShine, objPetals, objBloom, objPanel, imgTitle, imgSkip;
    Ref<Image> imgPig, imgRatioFlg, imgFrameBg;
    Ref<Text> texCoinNum, texPigCoinNum, texRatio, texRatioCoin, texChampionGetNum;
    Ref<Button> btnNext;
    Ref<UIVideoBtn> btnRatioCoinAD;
    Ref<CircleListCtrlMono> objRankContent;

    std::optional<Bloom> bloom;
    RankClimb climb;
    RatioPicker ratio;
    TaskBanner banner;
    Tween entrance;
    bool asksForRating = false;
    bool isLeaving = false;
};

}  // namespace watersort
