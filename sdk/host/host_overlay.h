#pragma once
#include "engine/scene/object.h"
#include "engine/ui/foreign_page.h"
#include "framework/pause/pause_hold.h"
#include "sdk/sdk.h"

#include <functional>
#include <string_view>
#include <vector>

namespace sdk {

/// Everything that the platform itself shows, above the games: toasts, the exit dialog, and pages that stand in for
/// ads. The game is paused while a page is open.
class HostOverlay : public Component {
public:
    /// Creates the component with a canvas and a camera of its own, which survive a change of scenes.
    static HostOverlay& Create();

    void ShowToast(std::string_view text);

    /// Whether a page is open, which pauses the game.
    bool IsOpen() const { return !pages.empty(); }
    void ShowExitDialog();

    void ShowBanner();
    void HideBanner();
    /// The banner's height as a fraction of the screen height, even if it isn't shown.
    float BannerShare() const;

    void ShowInterstitial(std::function<void()> onClosed);
    /// Shows a page in place of a rewarded video. `onEnded` is called when it closes, with whether it was watched to
    /// the end.
    void ShowVideo(std::function<void(bool)> onEnded);

private:
    struct Page {
        Ref<Object> object;
        PauseHold pause;
        ForeignPage cover;
    };

    Object& Open(std::string_view name);
    /// Makes the button close the page and call `then` once.
    void CloseWith(Object& page, std::string_view button, std::function<void()> then = {});
    void Close(Ref<Object> page, const std::function<void()>& then);
    Task<> Vanish(Ref<Object> page);

    Task<> FadeToast(Ref<Object> toast);
    Task<> PlayVideo(Ref<Object> page);

    Ref<Object> bannerLayer, pageLayer, toastLayer;  ///< drawn in this order, toasts in front
    Ref<Object> banner, toast;
    std::vector<Page> pages;
};

}  // namespace sdk
