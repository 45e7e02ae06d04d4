/*
 * Builds a message on its own canvas, fills in its words from the content and connects its two
 * buttons. Show() does the setup; after that, a click either takes the message down and calls the
 * stored delegate, or quits the application. A template without one of the buttons would leave the
 * player stuck, so GiveUp() then ends the application.
 */
#include "framework/modules/start_failure.h"

#include "engine/application/application.h"
#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/scene/template.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"
#include "framework/platform/platform_services.h"
#include "framework/scenes/transition_anima.h"

namespace framework {

namespace {
/// Reads the texts directly, since the language module may be what couldn't be started.
void FillWords(const Object& message) {
    const Content& content = Content::Instance();
    const std::string code = PlatformServices::Current().LanguageCode();  // such as "de-at"
    std::optional<std::string> file;
    // Goes from the exact language to the general one and then to English, keeping the first file
    // found: "de-at" tries texts/de-at, texts/de, texts/en. Without a '-', find() returns npos and
    // substr() the whole code.
    for (const std::string& name : {code, code.substr(0, code.find('-')), std::string("en")})
        if (!file) file = content.Read("texts/" + name);
    const std::optional<Json> words = file ? ParseJson(*file) : std::nullopt;
    if (!words) return;
    // The words from the template serve as the key, so a text without an entry keeps them.
    for (Text* text : message.GetAll<Text>())
        if (const auto found = words->find(text->Words()); found != words->end() && found->is_string())
            text->SetWords(found->get<std::string>());
}
}  // namespace

void StartFailure::Show(Delegate<void()> retry) {
    Canvas& canvas = Canvas::CreateRoot("StartFailure");
    canvas.layer = SortingLayer::Top;
    canvas.object.Get<CanvasScaler>()->showsAll = true;
    TransitionAnima::Instance().Show();
    const Object& message = Template::Get("ui/host/HostMessage").Instantiate(&canvas.object);
    // Sits on the canvas object, so that Retry() removes the whole message by destroying its own
    // object.
    StartFailure& failure = canvas.object.Add<StartFailure>();
    failure.retry = std::move(retry);

    const Object *again = message.FindBelow("btnRetry"), *quit = message.FindBelow("btnQuit");
    if (!again || !quit) return GiveUp();
    FillWords(message);
    again->Get<Button>()->clicked.Add(Bind<&StartFailure::Retry>(&failure));
    quit->Get<Button>()->clicked.Add(Delegate<void()>(&failure, [] { Application::Instance().Quit(); }));
}

void StartFailure::GiveUp() {
    Application::Instance().Fail("Files of the game are missing or damaged. Please install it again.");
}

void StartFailure::Retry() {
    object.Destroy();
    retry();
}

}  // namespace framework
