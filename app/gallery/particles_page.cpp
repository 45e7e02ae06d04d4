/*
 * Emits sparks at the pointer and lets three buttons switch streams of particles on and off. The
 * page is itself the pointer handler, and a single "spark" object is moved to each new position
 * before it emits.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/ui/canvas.h"
#include "engine/ui/particles.h"

namespace app {

using namespace engine;

namespace {

/// Emits sparks wherever the page is pressed.
class ParticlesPage : public Page, public PointerHandler {
public:
    bool Handles(PointerKind kind) const override { return kind == PointerKind::Down || kind == PointerKind::Drag; }
    void OnPointer(PointerKind kind, const PointerEvent& event) override {
        Object& spark = Find("spark");
        // The event's position is first converted to the page's own rectangle and from there to
        // the world.
        spark.transform.SetWorldPosition(object.transform.ToWorld(Vec3(Canvas::ToRect(object, event.position), 0)));
        // A press emits 24 and each drag event 3, so a press with ten drag events emits 54.
        spark.Get<Particles>()->Emit(kind == PointerKind::Down ? 24 : 3);
    }

private:
    void Created() override {
        Switch("btnSnow", "snow");
        Switch("btnPetals", "petals");
        Switch("btnFountain", "fountain");
    }

    void Switch(std::string_view button, std::string_view source) {
        // The stream is looked up once, so a wrong name throws while the page is created and not
        // at the first click.
        Object& stream = Find(source);
        OnClick(button, [&stream] { stream.SetActive(!stream.IsActive()); });
    }
};

}  // namespace

void BeginParticlesPage(Object& page) { page.Add<ParticlesPage>(); }

}  // namespace app
