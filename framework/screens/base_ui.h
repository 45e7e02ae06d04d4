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

/// A screen or pop-up. UIModule::Show makes it; from then on these are called:
///
///   the hooks of UIObject    when its template has come, some frames later
///   Refresh                  shows the present state of things
///   OpenLater                it has come in completely
///   CloseBefore              it is about to go: takes back what the hooks above have begun
///
/// A screen that is closed before its template has come gets none of them, but the message "CloseUI" comes for it too:
/// whoever waits for its end listens to that.
///
/// From the moment it is asked to close its tasks are over, all callbacks that it has given away are silent, and what
/// it kept from happening goes on. The code that closed it may run to its end.
class BaseUI : public UIObject {
public:
    explicit BaseUI(EUINode layer = EUINode::UIWindow) : UINode(layer) {}

    EUINode UINode;
    EUIAnim OpenAnim = EUIAnim::None, CloseAnim = EUIAnim::None;
    /// Until its template has come, the player sees that something is being loaded.
    bool EnableLoading = false;
    /// Called by CloseSelf before the screen goes.
    Delegate<void()> CloseAction;

    virtual void Refresh() {}
    virtual void CloseSelf();

    /// What the screen was opened with: the first value of that type, or the one at that place. Its default when there
    /// is none.
    template <class T>
    T GetArg() const {
        return args.Get<T>();
    }
    template <class T>
    T GetArg(int place) const {
        return args.Get<T>(size_t(place));
    }

    /// Ends when it has got its object, or never will.
    Task<> Await() { return UntilBound(this); }

    /// Its template below "ui/".
    const std::string& UIPath() const;
    void Dispose() override;

protected:
    /// Has one of these until it is asked to close, however that comes about:
    ///
    ///     WhileOpen<StandStill>();
    template <class Hold>
    void WhileOpen() {
        holds.push_back(std::make_shared<Hold>());
    }

    virtual void OpenLater() {}
    virtual void CloseBefore() {}
    /// With EUIAnim::Customize.
    virtual Task<> OpenAnimCustomize() { co_return; }
    virtual Task<> CloseAnimCustomize() { co_return; }

private:
    friend class UIModule;
    static Task<> UntilBound(Ref<BaseUI> screen);

    const ScreenKind* kind = nullptr;
    Args args;
    BundlePtr bundle;     ///< of its template
    int windowIndex = 0;  ///< among the windows: the higher, the further in front
    bool isClosing = false;
    TaskScope opening;
    std::vector<std::shared_ptr<void>> holds;
};

}  // namespace framework
