#pragma once
#include "engine/scene/camera.h"
#include "engine/ui/canvas.h"
#include "framework/modules/game_frame_module.h"
#include "framework/screens/base_ui.h"
#include "framework/screens/screens.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// Opens and closes the screens, at most one of each class:
///
///     UIModule::Show<TipUI>("Not enough gold");
///     UIModule::Refresh<HomeMenuUI>();
///     UIModule::Close<HomeMenuUI>();
///
/// A screen can be asked for at once, but gets its object some frames later, never within the call. It counts as open
/// until it is asked to close.
class UIModule : public GameFrameModule {
public:
    int Priority() const override { return 40; }

    /// One that is open already is returned as it is, whatever it is to be opened with.
    template <class T, class... Values>
    static T& Show(Values&&... values) {
        return static_cast<T&>(Instance().Open(Screens::Of(typeid(T)), Args(std::forward<Values>(values)...)));
    }
    /// By the screen's name; none, with a line, when there is no such screen.
    static BaseUI* Open(std::string_view name, Args args = {});

    template <class T>
    static T* GetUI() {
        return static_cast<T*>(Find(typeid(T)));
    }
    static BaseUI* GetUI(std::string_view name);
    /// In the order in which they were opened.
    static std::vector<BaseUI*> UIList();

    /// One that is on its way does so by itself.
    static void Refresh(BaseUI& screen) {
        if (screen.isInstance) screen.Refresh();
    }
    template <class T>
    static void Refresh() {
        if (BaseUI* screen = GetUI<T>()) Refresh(*screen);
    }
    template <class T>
    static void SetActive(bool visible) {
        if (BaseUI* screen = GetUI<T>()) screen->SetVisible(visible);
    }

    static void Close(BaseUI& screen);
    template <class T>
    static void Close() {
        if (BaseUI* screen = GetUI<T>()) Close(*screen);
    }
    static void CloseForName(std::string_view name);
    /// The last one first, each with its animation.
    static void CloseAll() { CloseAllBut(nullptr); }
    template <class T>
    static void CloseAllExclude() {
        CloseAllBut(GetUI<T>());
    }
    /// Without animation and without a message.
    static void CloseAllNow();

    // ---- what the screens stand on

    Ref<Object> canvas;
    Ref<Camera> UICamera;
    /// The column in which screens stand, as wide as they are designed. What a window has more of is room at its sides,
    /// for backgrounds that run on.
    Ref<Object> UIRoot;
    /// The canvas itself, with a line, when there is no such layer.
    Object& GetUINode(std::string_view name);

    /// Everything in the interface shows the present language, hidden things too.
    void RefreshLang();

    /// Leaves much room between the orders of two windows, for those with canvases inside.
    bool UIWindowCanvasSortingOrderBy300 = false;

    void Init() override;
    void Shutdown() override;

private:
    static UIModule& Instance();
    static BaseUI* Find(std::type_index type);
    static const std::vector<Owned<BaseUI>>& OpenScreens();
    static void CloseAllBut(const BaseUI* kept);

    BaseUI& Open(const ScreenKind& kind, Args args);
    Task<> OpenSequence(BaseUI& screen);
    void ApplyWindowOrder(BaseUI& screen);

    /// It isn't open any more; who called may still be one of its own handlers.
    Owned<BaseUI> TakeOut(BaseUI& screen);
    /// Shows the sign of loading as long as a screen wants it.
    void RefreshLoading();
    void Leave(BaseUI& screen);
    Task<> CloseSequence(BaseUI& screen);

    std::vector<Owned<BaseUI>> open, closing;
    std::map<std::string, Ref<Object>, std::less<>> layers;
    Ref<Object> loading;
    TaskScope tasks;
};

}  // namespace framework
