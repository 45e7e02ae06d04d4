/*
 * Closes a screen through UIModule and lets tasks wait until it is bound.
 */
#include "framework/screens/base_ui.h"

#include "framework/screens/ui_module.h"

namespace framework {

void BaseUI::CloseSelf() {
    // Runs before UIModule starts closing the screen.
    CloseAction();
    UIModule::Close(*this);
}

const std::string& BaseUI::UIPath() const { return kind->path; }

void BaseUI::Dispose() {
    args = {};
    bundle = nullptr;
    UIObject::Dispose();
}

Task<> BaseUI::UntilBound(Ref<BaseUI> screen) {
    // An empty reference also ends the wait, so a destroyed screen can't block it.
    co_await Until([screen] { return !screen || screen->isInstance; });
}

}  // namespace framework
