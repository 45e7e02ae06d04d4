/*
 * Shows the pictures of the content in sheets of up to 20. Created reads the names once, and both
 * buttons go through ShowSheet, which wraps the number, clears the old cells and builds new ones.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/content/content.h"
#include "engine/scene/template.h"
#include "engine/ui/image.h"

#include <fmt/format.h>

namespace app {

using namespace engine;

namespace {

constexpr int perSheet = 20;

class PartsPage : public Page {
private:
    void Created() override {
        names = Content::Instance().PictureNames();
        OnClick("btnBefore", [this] { ShowSheet(sheet - 1); });
        OnClick("btnNext", [this] { ShowSheet(sheet + 1); });
        ShowSheet(0);
    }

    void ShowSheet(int wanted) {
        // The division rounds up: 45 names give (45 + 19) / 20 = 3 sheets.
        const int count = (int(names.size()) + perSheet - 1) / perSheet;
        // Adding `count` keeps the step back from the first sheet positive: (-1 + 3) % 3 = 2, the
        // last one. The max avoids a division by zero when there are no names.
        sheet = (wanted + count) % std::max(count, 1);
        Show("textSheet", fmt::format("{} of {}", sheet + 1, count));

        // The loop below ends only because a destroyed child leaves its parent at once.
        Object& parts = Find("parts");
        while (parts.ChildCount() > 0) parts.Child(0).Destroy();
        const int end = std::min(int(names.size()), (sheet + 1) * perSheet);
        for (int i = sheet * perSheet; i < end; ++i) AddPicture(parts, names[i]);
    }

    static void AddPicture(Object& parts, const std::string& name) {
        Object& cell = Template::Get("GalleryPicture").Instantiate(&parts);
        cell.FindBelow("textName")->Get<Text>()->SetWords(name);
        Object& place = *cell.FindBelow("place");
        Image& image = Object::Create(name, &place).Add<Image>();
        image.SetSprite(Content::Instance().GetSprite(name));
        image.UseNativeSize();
        // This needs the native size set just before. A place of 100x100 and a picture of 200x50
        // give .5 and 2, so the scale is .5. The limit of 1 keeps small pictures from being
        // enlarged.
        const Vec2 room = place.transform.Size() / image.transform.Size();
        image.transform.SetScale(std::min({room.x, room.y, 1.f}));
    }

    std::vector<std::string> names;
    int sheet = 0;
};

}  // namespace

void BeginPartsPage(Object& page) { page.Add<PartsPage>(); }

}  // namespace app
