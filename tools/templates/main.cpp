#include "common/widgets/ui_video_btn.h"
#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/debug/driver.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas.h"
#include "engine/ui/room_for_words.h"
#include "engine/ui/text.h"
#include "engine/ui/words.h"
#include "tools/templates/game_kinds.h"

#include <string>

namespace {

using namespace engine;

std::string game = "watersort";

void RegisterKinds() { tools::RegisterKindsOf(game); }

void UseTexts(const std::string& file) {
    const Json texts = ParseJson(*Content::Instance().Read(file)).value();
    Words::Instance().find = [texts](std::string_view key) {
        const auto found = texts.find(key);
        return found == texts.end() ? std::nullopt : std::optional(found->get<std::string>());
    };
    Words::Instance().Refresh();
}

void Check(const std::string& name, Object& screen) {
    Object& shown = Template::Get(name).Instantiate(&screen, false);
    for (common::UIVideoBtn* button : shown.GetAll<common::UIVideoBtn>()) button->SetEnabled(false);
    shown.SetActive(true);
    for (const std::string& texts : Content::Instance().NamesBelow("texts")) {
        UseTexts(texts);
        for (const Text* text : shown.GetAll<Text>())
            if (text->Style().fits && !HasRoom(*text))
                Console::Error("{}.xml: \"{}\" of {} does not fit", name, text->Words(), texts);
    }
    shown.DestroyNow();
}

}  // namespace

/// Builds every template as the game does, with its samples, and tries the words of every language in it. Each fault is
/// a line. `templates sorting` does so for another game.
int main(int count, char** words) {
    if (count > 1) game = words[1];
    const Driver driver({.start = RegisterKinds, .width = 1080, .height = 1920});
    Templates::Instance().showsSamples = true;
    Object& screen = Canvas::CreateRoot("Screen").object;
    for (const char* folder : {"ui", "prefabs"})
        for (const std::string& name : Content::Instance().NamesBelow(folder))
            if (name != "ui/styles") Check(name, screen);
    return driver.log.Count("", Severity::Error) > 0;
}
