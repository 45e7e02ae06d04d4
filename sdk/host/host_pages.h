#pragma once
#include "engine/scene/object.h"
#include "engine/ui/foreign_page.h"
#include "framework/pause/stand_still.h"
#include "sdk/sdk.h"

#include <functional>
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

    /// A page is open, and the game stands still.
    bool IsOpen() const { return !pages.empty(); }
    void ShowExitDialog();

    void ShowBanner();
    void HideBanner();
    /// Its height as a share of the screen's, shown or not.
    float BannerShare() const;

    void ShowInterstitial(std::function<void()> onClosed);
    /// `onEnded` learns whether it was watched to the end.
    void ShowVideo(std::function<void(bool)> onEnded);

private:
    struct Page {
        Ref<Object> object;
        StandStill still;
        ForeignPage cover;
    };

    Object& Open(std::string_view name);
    /// The button closes the page, and what follows happens once.
    void CloseWith(Object& page, std::string_view button, std::function<void()> then = {});
    void Close(Ref<Object> page, const std::function<void()>& then);
    Task<> Vanish(Ref<Object> page);

    Task<> FadeToast(Ref<Object> toast);
    Task<> PlayVideo(Ref<Object> page);

    Ref<Object> bannerLayer, pageLayer, toastLayer;  ///< back to front
    Ref<Object> banner, toast;
    std::vector<Page> pages;
};

}  // namespace sdk
