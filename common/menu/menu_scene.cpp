#include "common/menu/menu_scene.h"

#include "common/kinds.h"
#include "common/start/games.h"
#include "engine/content/content.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas.h"
#include "engine/ui/words.h"
#include "framework/kinds.h"
#include "framework/language/game_frame_lang.h"
#include "framework/language/lang_module.h"
#include "framework/scenes/scenes.h"

namespace common {

namespace {
constexpr float columnWidth = 1080;

void BuildMenuScene() {
    Canvas& canvas = Canvas::CreateRoot("UIRootCanvas");
    CanvasScaler& scaler = *canvas.object.Get<CanvasScaler>();
    scaler.showsAll = true;
    scaler.Fit();
    // In a wide window the menu stands in the middle, as all screens do.
    Object& column = Object::Create("UIRoot", &canvas.object);
    column.transform.SetAnchors({.5f, 0}, {.5f, 1});
    column.transform.SetSizeDelta({columnWidth, 0});
    Template::Get("ui/menu/CollectionMenu").Instantiate(&column);
}
}  // namespace

void RegisterMenu() {
    Content::Instance().Enter("common");
    RegisterFrameworkKinds();
    RegisterCommonKinds();
    Scenes::Register(std::string(Games::menuScene), BuildMenuScene);
    if (Words::Instance().find) return;
    // No game has started yet that would have chosen the language.
    LangModule::GetAPPLangType(0);
    Words::Instance().find = [](std::string_view key) { return GameFrameLang::Get(key); };
}

}  // namespace common
