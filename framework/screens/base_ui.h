#pragma once
#include "engine/core/args.h"
#include "engine/core/delegate.h"
#include "engine/core/enum_names.h"
#include "framework/resources/asset_bundle_manager.h"
#include "framework/screens/ui_anim.h"
#include "framework/screens/ui_object.h"

#include <memory>
#include <vector>

namespace framework {

/// The layers of the interface, the lowest first.
enum class EUINode { UIMain, UIWindow, UIPopup, UITip, UIAlert, UIStory, UIMessage };
constexpr NameTable<EUINode, 7> NamesOf(EUINode) {
    return {{{EUINode::UIMain, "UIMain"},
             {EUINode::UIWindow, "UIWindow"},
             {EUINode::UIPopup, "UIPopup"},
             {EUINode::UITip, "UITip"},
             {EUINode::UIAlert, "UIAlert"},
             {EUINode::UIStory, "UIStory"},
             {EUINode::UIMessage, "UIMessage"}}};
}

struct ScreenKind;

/// A screen or pop-up. UIModule::Show creates it, and then these functions are called:
///
///   the hooks of UIObject    when the template is loaded, some frames later
///   Refresh                  shows the current data
///   OpenLater                the opening animation has ended
///   CloseBefore              the screen is about to close: undoes what the functions above have started
///
/// If a screen is closed before its template is loaded, none of them is called, but the message "CloseUI" is still
/// sent. Listen to that message to wait for the end of a screen.
///
/// As soon as a screen is asked to close, its tasks end, its callbacks are no longer called, and what it holds with
/// WhileOpen is released. The code that has closed it still runs to its end.
class BaseUI : public UIObject {
public:
    explicit BaseUI(EUINode layer = EUINode::UIWindow) : UINode(layer) {}

    EUINode UINode;
    EUIAnim OpenAnim = EUIAnim::None, CloseAnim = EUIAnim::None;
    /// Shows a loading indicator until the template is loaded.
    bool EnableLoading = false;
    /// Called by CloseSelf before the screen closes.
    Delegate<void()> CloseAction;

    virtual void Refresh() {}
    virtual void CloseSelf();

    /// Returns a value that the screen was opened with: the first one of that type, or the one at that position.
    /// Returns a default value if there is none.
    template <class T>
    T GetArg() const {
        return args.Get<T>();
    }
    template <class T>
    T GetArg(int place) const {
        return args.Get<T>(size_t(place));
    }

    /// Waits until the screen has its object, or is closed.
    Task<> Await() { return UntilBound(this); }

    /// Returns the path of the screen's template below "ui/".
    const std::string& UIPath() const;
    void Dispose() override;

protected:
    /// Keeps a `Hold` until the screen is asked to close, for whatever reason:
    ///
    ///     WhileOpen<PauseHold>();
    template <class Hold>
    void WhileOpen() {
        holds.push_back(std::make_shared<Hold>());
    }

    virtual void OpenLater() {}
    virtual void CloseBefore() {}
    /// Plays the opening animation if OpenAnim is EUIAnim::Customize.
    virtual Task<> OpenAnimCustomize() { co_return; }
    /// Plays the closing animation if CloseAnim is EUIAnim::Customize.
    virtual Task<> CloseAnimCustomize() { co_return; }

private:
    friend class UIModule;
    static Task<> UntilBound(Ref<BaseUI> screen);

    const ScreenKind* kind = nullptr;
    Args args;
    BundlePtr bundle;     ///< keeps the screen's template loaded
    int windowIndex = 0;  ///< order among the windows; higher ones are in front
    bool isClosing = false;
    TaskScope opening;
    std::vector<std::shared_ptr<void>> holds;
};

}  // namespace framework
