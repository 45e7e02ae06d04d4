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
/// GetUI finds a new screen at once, but the screen gets its object some frames later, never within the call. It counts
/// as open until it is asked to close.
class UIModule : public GameFrameModule {
public:
    int Priority() const override { return 40; }

    /// Opens a screen. If it is already open, returns it unchanged and ignores the values.
    template <class T, class... Values>
    static T& Show(Values&&... values) {
        return static_cast<T&>(Instance().Open(Screens::Of(typeid(T)), Args(std::forward<Values>(values)...)));
    }
    /// Opens a screen by its name. Logs an error and returns nullptr if there is no such screen.
    static BaseUI* Open(std::string_view name, Args args = {});

    template <class T>
    static T* GetUI() {
        return static_cast<T*>(Find(typeid(T)));
    }
    static BaseUI* GetUI(std::string_view name);
    /// Returns all open screens, in the order in which they were opened.
    static std::vector<BaseUI*> UIList();

    /// Lets a screen show the current data. Does nothing while its template is being loaded, since it is refreshed when
    /// it opens.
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
    /// Closes all screens with their animations, the last opened one first.
    static void CloseAll() { CloseAllBut(nullptr); }
    template <class T>
    static void CloseAllExclude() {
        CloseAllBut(GetUI<T>());
    }
    /// Closes all screens without animations and without the "CloseUI" message.
    static void CloseAllNow();

    // ---- the parents of the screens

    Ref<Object> canvas;
    Ref<Camera> UICamera;
    /// The column that contains the screens, as wide as they are designed. In wider windows there is space on both
    /// sides, which backgrounds can fill.
    Ref<Object> UIRoot;
    /// Returns a layer by name. Logs an error and returns the canvas if there is no such layer.
    Object& GetUINode(std::string_view name);

    /// Updates all texts and images of the interface to the current language, also hidden ones.
    void RefreshLang();

    /// Set this to true if windows contain canvases of their own: it leaves more room between the canvas orders of two
    /// windows.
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

    /// Removes a screen from the open ones. The caller must keep it alive, since its own code may still be running.
    Owned<BaseUI> TakeOut(BaseUI& screen);
    /// Shows the loading indicator while a screen that wants it is being loaded.
    void RefreshLoading();
    void Leave(BaseUI& screen);
    Task<> CloseSequence(BaseUI& screen);

    std::vector<Owned<BaseUI>> open, closing;
    std::map<std::string, Ref<Object>, std::less<>> layers;
    Ref<Object> loading;
    TaskScope tasks;
};

}  // namespace framework
