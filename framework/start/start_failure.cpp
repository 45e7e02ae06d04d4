/*
 * Puts a failed start on a root canvas of its own, whose component keeps the retry callback for
 * one button while the other quits the application.
 */
#include "framework/start/start_failure.h"

#include "engine/platform/application.h"
#include "engine/scene/template.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"

namespace framework {

void StartFailure::Show(const std::string& reason, Delegate<void()> retry) {
    Canvas& canvas = Canvas::CreateRoot("StartFailure");
    canvas.object.Get<CanvasScaler>()->showsAll = true;
    const Object& message = Template::Get("ui/host/HostMessage").Instantiate(&canvas.object);
    StartFailure& failure = canvas.object.Add<StartFailure>();
    failure.retry = std::move(retry);

    const Object *words = message.FindBelow("texMessage"), *again = message.FindBelow("btnRetry"),
                 *quit = message.FindBelow("btnQuit");
    if (!words || !again || !quit) return;  // the content itself is missing
    words->Get<Text>()->SetWords(reason);
    again->Get<Button>()->clicked.Add(Bind<&StartFailure::Retry>(&failure));
    quit->Get<Button>()->clicked.Add(Delegate<void()>(&failure, [] { Application::Instance().Quit(); }));
}

void StartFailure::Retry() {
    // The component sits on the canvas object, the parent of the message, so this removes both.
    // Show builds a new canvas each time, so the old one goes before another attempt can fail.
    object.Destroy();
    retry();
}

}  // namespace framework
