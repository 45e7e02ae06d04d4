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
#include "tools/templates/spoken.h"

#include <map>
#include <string>
#include <utility>
#include <vector>

namespace {

using namespace engine;

std::string game = "watersort";

void RegisterKinds() { tools::RegisterKindsOf(game); }

/// Returns the texts of all languages, by the name of their file.
std::map<std::string, Json> ReadTexts() {
    std::map<std::string, Json> texts;
    for (const std::string& file : Content::Instance().NamesBelow("texts"))
        texts[file] = ParseJson(*Content::Instance().Read(file)).value();
    return texts;
}

void Speak(const Json& texts) {
    Words::Instance().find = [&texts](std::string_view key) {
        return texts.contains(key) ? std::optional(tools::WordsOf(texts, key)) : std::nullopt;
    };
    Words::Instance().Refresh();
}

void Check(const std::string& name, Object& screen, const std::map<std::string, Json>& languages) {
    const Json& english = languages.at("texts/en");
    Speak(english);
    Object& shown = Template::Get(name).Instantiate(&screen, false);
    for (common::UIVideoBtn* button : shown.GetAll<common::UIVideoBtn>()) button->SetEnabled(false);
    shown.SetActive(true);

    std::vector<std::pair<Text*, std::string>> examples;
    for (Text* text : shown.GetAll<Text>())
        if (!text->object.Get<KeyedWords>()) examples.emplace_back(text, text->Words());

    for (const auto& [file, texts] : languages) {
        Speak(texts);
        for (const auto& [text, example] : examples) text->SetWords(tools::Translate(example, english, texts));
        for (const Text* text : shown.GetAll<Text>())
            if (text->Style().fits && !HasRoom(*text))
                Console::Error("{}.xml: the text \"{}\" from {} is too long for its space", name, text->Words(), file);
    }
    shown.DestroyNow();
}

}  // namespace

/// Builds every template as the game does, with its samples, and checks that the texts of every language fit: those
/// that the template names by key, and those set by code, for which the template has an English example. Prints a line
/// for each error. `templates sorting` checks another game.
int main(int count, char** words) {
    if (count > 1) game = words[1];
    const Driver driver({.start = RegisterKinds, .width = 1080, .height = 1920});
    Templates::Instance().showsSamples = true;
    const std::map<std::string, Json> languages = ReadTexts();
    Object& screen = Canvas::CreateRoot("Screen").object;
    for (const char* folder : {"ui", "prefabs"})
        for (const std::string& name : Content::Instance().NamesBelow(folder))
            if (name != "ui/styles") Check(name, screen, languages);
    return driver.log.Count("", Severity::Error) > 0;
}
