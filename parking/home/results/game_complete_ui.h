#pragma once
#include "engine/ui/slider.h"
#include "parking/base/screens/feed_ad.h"
#include "parking/base/screens/pop_up.h"
#include "parking/player/skins/skin_mall_config.h"

namespace parking {

/// The result of a won level: the reward, the progress towards the next courtyard, and the button that leads on.
class GameCompleteUI : public FullScreenPopUp {
public:
    struct Result {
        int level = 0, reward = 0;
        int earned = 0;  ///< the courtyard skin to which the level has contributed; 0: none was left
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
    /// Returns the button to the next level, or the pair of buttons that replaces it when the village has just opened.
    const Ref<Object>& WayOn() const;
    void Continue();
    void EnterVillage();

    // Messages from the offer of a new courtyard, which is shown above this screen.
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
