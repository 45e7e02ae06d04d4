/*
 * Shows what tweens, sequences, paths and animation clips look like in motion. Created starts a
 * ball for each listed ease, then a flying picture and one that follows a path. These run by
 * themselves, while the clips wait for a click.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/motion/tween.h"
#include "engine/scene/template.h"
#include "engine/ui/animation.h"

#include <array>

namespace app {

using namespace engine;

namespace {

class MotionPage : public Page {
private:
    void Created() override {
        for (const Ease ease :
             {Ease::Linear, Ease::OutQuad, Ease::InOutQuad, Ease::InCubic, Ease::OutQuint, Ease::InOutSine,
              Ease::OutExpo, Ease::InBack, Ease::OutBack, Ease::OutBounce, Ease::OutElastic})
            AddTrack(ease);
        Fly();
        // Each child of "clips" needs both a Button and an Animation, because neither pointer is
        // tested.
        for (Object* each : Find("clips").Children())
            each->Get<Button>()->clicked.Add({this, [each] { each->Get<Animation>()->Play(); }});
    }

    void AddTrack(Ease ease) {
        Object& track = Template::Get("GalleryTrack").Instantiate(&Find("tracks"));
        track.FindBelow("textName")->Get<Text>()->SetWords(std::string(ToName(ease)));
        Object& ball = *track.FindBelow("ball");
        // The ball's own width is taken off the distance: a line of 500 and a ball of 40 give a
        // target of 460.
        const float way = track.FindBelow("line")->transform.Width() - ball.transform.Width();
        MoveXTo(ball, way, 1.8f).Eased(ease).Yoyo();
    }

    void Fly() {
        Object& flyer = Find("imgFlyer");
        Sequence flight;
        // Join lets the turn run together with the move, and both last .9 seconds. The appended
        // steps follow one after another, so one pass takes .9 + .25 + .25 + .3 = 1.7 seconds.
        flight.Append(MoveXTo(flyer, 880, .9f).Eased(Ease::InOutSine)).Join(TurnTo(flyer, {0, 0, -360}, .9f));
        flight.Append(ScaleTo(flyer, 1.5f, .25f)).Append(ScaleTo(flyer, 1, .25f)).Wait(.3f);
        flight.Run(*this).Yoyo();

        Object& follower = Find("imgFollower");
        // The points of the way are offsets from where the template places the follower, so moving
        // it there moves the whole path.
        const Vec3 start = follower.transform.Position();
        const std::array way{start + Vec3(200, 60, 0), start + Vec3(400, -60, 0), start + Vec3(600, 60, 0),
                             start + Vec3(760, 0, 0)};
        MoveAlong(follower, way, 3).Eased(Ease::InOutSine).Yoyo();
    }
};

}  // namespace

void BeginMotionPage(Object& page) { page.Add<MotionPage>(); }

}  // namespace app
