/*
 * Opens a list of pages and switches between that list and a single page. OpenGallery() selects
 * the content and creates the canvas with a Gallery on it, which builds one row for each entry of
 * GalleryPages(). A press on a row creates the page from its template and runs its optional begin
 * function; Back() destroys it and shows the list again.
 */
#include "app/gallery/gallery.h"

#include "common/kinds.h"
#include "engine/application/application.h"
#include "engine/content/content.h"
#include "engine/platform/window.h"
#include "engine/scene/template.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"

#include <fmt/format.h>

namespace app {

using namespace engine;

namespace {

class Gallery : public Component {
private:
    void Created() override {
        Object& screen = Template::Get("ui/gallery/Gallery").Instantiate(&object);
        list = screen.FindBelow("list");
        page = screen.FindBelow("page");
        for (const GalleryPage& each : GalleryPages()) AddRow(each);
        screen.FindBelow("btnBack")->Get<Button>()->clicked.Add(Bind<&Gallery::Back>(this));
    }

    void Step(float) override {
        // In a window wider than the screens, a whole screen is shown in the middle.
        const Window& window = Window::Instance();
        CanvasScaler& scaler = *object.Get<CanvasScaler>();
        // Compares the two aspect ratios without dividing. With a reference of 1080 by 1920, a
        // window of 1600 by 1200 gives 3072000 against 1296000 and counts as wide.
        const bool isWide = float(window.Width()) * scaler.reference.y > float(window.Height()) * scaler.reference.x;
        scaler.match = isWide ? 1 : 0;
    }

    void AddRow(const GalleryPage& each) {
        const std::string row = fmt::format(R"(<Button style="row" icon="{}" text="{}"/>)", each.icon, each.title);
        Object& button = Template::FromText(row, std::string(each.title))->Instantiate(list->FindBelow("rows"));
        // The handler keeps a reference to the entry, so the entries behind GalleryPages() have to
        // live as long as the rows.
        button.Get<Button>()->clicked.Add(Delegate<void()>(this, [this, &each] { Open(each); }));
    }

    void Open(const GalleryPage& each) {
        page->FindBelow("textTitle")->Get<Text>()->SetWords(std::string(each.title));
        shown = &Template::Get("ui/gallery/" + std::string(each.content)).Instantiate(page->FindBelow("place"));
        // Runs after the template has been instantiated, because the function adds to the object
        // that it is given.
        if (each.begin) each.begin(*shown.Get());
        list->SetActive(false);
        page->SetActive(true);
    }

    void Back() {
        if (shown) shown->Destroy();
        page->SetActive(false);
        list->SetActive(true);
    }

    Ref<Object> list, page, shown;
};

}  // namespace

void OpenGallery() {
    Content::Instance().Enter("watersort");
    common::RegisterCommonKinds();
    Canvas::CreateRoot("GalleryUI").object.Add<Gallery>();
}

}  // namespace app
