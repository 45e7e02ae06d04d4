/*
 * Lets pieces be dragged onto places and lists what the pointer does. Created puts a Piece or a
 * Place on each named element and gives it a reference to the page, through which it reports to
 * Tell. Both leave entering and leaving to Listener. During a drag the piece stops taking taps, so
 * that the place beneath it receives the drop and pulls the piece in.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/ui/graphic.h"

#include <fmt/ranges.h>

#include <deque>

namespace app {

using namespace engine;

namespace {

constexpr size_t shownLines = 12;

class PointerPage : public Page {
public:
    void Tell(std::string line) {
        told.push_front(std::move(line));
        // Each call adds one line at the front, so removing one from the back is enough to keep to
        // the limit.
        if (told.size() > shownLines) told.pop_back();
        Show("textTold", fmt::format("{}", fmt::join(told, "\n")));
    }

private:
    // Defined further down because it needs Piece and Place, which in turn need the complete
    // PointerPage.
    void Created() override;

    std::deque<std::string> told;
};

/// Reports what the pointer does on it.
class Listener : public Component, public PointerHandler {
public:
    Ref<PointerPage> page;

    // This relies on the order of PointerKind: every kind up to Exit is accepted, and OnPointer
    // reports all but Enter as leaving.
    bool Handles(PointerKind kind) const override { return kind <= PointerKind::Exit; }
    void OnPointer(PointerKind kind, const PointerEvent&) override {
        page->Tell(fmt::format("{} {}", object.name, kind == PointerKind::Enter ? "is entered" : "is left"));
    }
};

/// Follows the finger.
class Piece : public Listener {
public:
    // This range also depends on the order of PointerKind and must cover the kinds handled in the
    // switch below.
    bool Handles(PointerKind kind) const override { return kind <= PointerKind::EndDrag; }
    void OnPointer(PointerKind kind, const PointerEvent& event) override {
        Graphic& picture = *object.Get<Graphic>();
        switch (kind) {
            case PointerKind::BeginDrag:
                picture.takesTaps = false;  // so that the place below takes the drop
                object.MoveToFront();
                return page->Tell(object.name + " is dragged");
            case PointerKind::Drag:
                // Adding the movement, rather than jumping to the pointer, keeps the spot that was
                // grabbed under the finger.
                return transform.SetAnchoredPosition(transform.AnchoredPosition() + event.canvasMovement);
            // Undoes what BeginDrag set. Without this the piece would go on leaving its taps to
            // what lies below.
            case PointerKind::EndDrag: picture.takesTaps = true; return page->Tell(object.name + " is let go");
            case PointerKind::Down: return page->Tell(object.name + " is pressed");
            case PointerKind::Up: return page->Tell(object.name + " is released");
            case PointerKind::Click: return page->Tell(object.name + " is clicked");
            default: return Listener::OnPointer(kind, event);
        }
    }
};

/// Takes what is dropped on it.
class Place : public Listener {
public:
    bool Handles(PointerKind kind) const override { return kind == PointerKind::Drop || Listener::Handles(kind); }
    void OnPointer(PointerKind kind, const PointerEvent& event) override {
        if (kind != PointerKind::Drop) return Listener::OnPointer(kind, event);
        // World positions are used so that piece and place need not share a parent. OutBack
        // carries the piece slightly past the middle before it settles.
        MoveInWorldTo(*event.dragged.Get(), transform.WorldPosition(), .2f).Eased(Ease::OutBack);
        page->Tell(fmt::format("{} takes {}", object.name, event.dragged->name));
    }
};

void PointerPage::Created() {
    // `page` has to be set here, because the handlers use it without a test.
    for (const char* name : {"pieceA", "pieceB", "pieceC"}) Find(name).Add<Piece>().page = this;
    for (const char* name : {"placeA", "placeB", "placeC"}) Find(name).Add<Place>().page = this;
}

}  // namespace

void BeginPointerPage(Object& page) { page.Add<PointerPage>(); }

}  // namespace app
