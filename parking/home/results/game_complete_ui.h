#pragma once
#include "engine/ui/slider.h"
#include "parking/base/screens/feed_ad.h"
#include "parking/base/screens/pop_up.h"
#include "parking/player/skins/skin_mall_config.h"

namespace parking {

/// A level is won: what it paid, how far the next courtyard has come, and the way on.
class GameCompleteUI : public FullScreenPopUp {
public:
    struct Result {
        int level = 0, reward = 0;
        int earned = 0;  ///< the courtyard that was being earned; 0: all are
    };

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void CloseBefore() override;

    bool OpensVillage() const;
    void ShowVillage();
    void ShowEarned(const SkinMallConfig& skin);
    void ShowShare(float share);
    Task<> PayOut();
    void ShowWayOn();
    /// The button that leads on, or the two of them when the village has opened.
    const Ref<Object>& WayOn() const;
    void Continue();
    void EnterVillage();

    // The offer of a new courtyard comes up over this screen, and goes again.
    void OnOfferShown(const Args*);
    void OnSkinTaken(const Args*);
    void OnSkinDeclined(const Args*);
    void OnOfferClosed(const Args*);

    Ref<Object> btnContinue, addGold, envGo, unlockVillage, norBanner, villageBanner, villageIcon;
    Ref<Text> title, goldText, shareText;
    Ref<Image> envImage;
    Ref<Slider> shareBar;
    Result result;
    FeedAd feedAd;
    int effect = 0, villageEffect = 0;
    bool isDeclined = false, isLeaving = false;
};

}  // namespace parking
