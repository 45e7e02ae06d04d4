#pragma once
#include "engine/scene/object.h"
#include "sdk/sdk.h"

#include <functional>
#include <memory>
#include <string_view>
#include <vector>

namespace sdk {

/// What the platform itself shows, above everything of the games: toasts, the question whether to leave, and pages that
/// stand in for ads. While a page is open the game stands still.
class HostPages : public Component {
public:
    /// With a canvas and a camera of its own, which outlive the change of scenes.
    static HostPages& Create();

    void ShowToast(std::string_view text);
    void ShowExitDialog();

    void ShowBanner();
    void HideBanner();
    /// Its height as a share of the screen's, shown or not.
    float BannerShare() const;

    void ShowInterstitial(std::function<void()> onClosed);
    /// `onEnded` learns whether it was watched to the end.
    void ShowVideo(std::function<void(bool)> onEnded);

    /// Leaves the uppermost page. False when none is open.
    bool TakeBackKey();

private:
    struct Page {
        Ref<Object> object;
        std::function<void()> leave;
        std::shared_ptr<void> standStill;
    };

    Object& Open(std::string_view name, std::function<void()> leave);
    void Close(const Ref<Object>& page);
    Task<> Vanish(Ref<Object> page);
    /// Does nothing while the page is not the uppermost one.
    void OnClick(Object& page, std::string_view button, std::function<void()> action);

    Task<> FadeToast(Ref<Object> toast);
    Task<> PlayVideo(Ref<Object> page, std::shared_ptr<bool> isWatched);

    Ref<Object> bannerLayer, pageLayer, toastLayer;  ///< back to front
    Ref<Object> banner, toast;
    std::vector<Page> pages;
};

}  // namespace sdk
