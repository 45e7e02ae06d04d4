/*
 * Plays small scripts on one object and compares the words they log with an expected string, so
 * that the order, the number and the values of what happens are checked together. A script starts
 * tweens or sequences, moves time on through Motion::Instance().Step, and writes positions and
 * callbacks into the log of its Stage. Two separate tests cover what does not fit such a log:
 * fading and colouring images and groups, and the geometry of paths.
 */
#include "engine/motion/motion.h"
#include "engine/scene/world.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/image.h"
#include "engine/ui/looks.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace engine;

namespace {

/// One object, a log, and time that passes only when the test says so.
struct Stage : Tracked {
    // Declared first, so that the session exists before Object::Create makes the box and is
    // destroyed after the tween and the log.
    Session session;
    Object& box = Object::Create("box");
    Tween tween;
    std::string log;

    void Note(std::string_view word) { log += (log.empty() ? "" : " ") + std::string(word); }
    Delegate<void()> Says(std::string word) {
        return {this, [this, word] { Note(word); }};
    }
    // Rounds to tenths, so that the small errors of many added float steps do not show up in the
    // log.
    void NoteX() { Note(ToText(std::round(double(box.transform.AnchoredPosition().x) * 10) / 10)); }
    // The number of steps is rounded because a float quotient may fall just below a whole number,
    // and the cast alone would then lose a step. Both arguments of Step are the same here: game
    // time and real time run together.
    void Wait(float seconds, float step = .1f) {
        for (int i = 0, count = int(std::round(seconds / step)); i < count; ++i) Motion::Instance().Step(step, step);
    }
    void WaitAndNoteX(float seconds) {
        Wait(seconds);
        NoteX();
    }
    // Linear, so that the expected places can be worked out by hand: after half the time, half the
    // way.
    Tween Move(float x, float seconds) { return MoveXTo(box, x, seconds).Eased(Ease::Linear); }
};

struct Script {
    const char* name;
    void (*play)(Stage&);
    const char* expected;
};

// The lambdas capture nothing, which lets them convert to the plain function pointer in Script;
// what they need comes in through the Stage.
const Script scripts[] = {
    {"runs to its exact end and says so once",
     [](Stage& s) {
         // The callback comes within the step that reaches the end, so "end" stands before the
         // first 10. The third wait shows that it is not called again.
         s.Move(10, 1).Then(s.Says("end"));
         for (int i = 0; i < 3; ++i) s.WaitAndNoteX(.5f);
     },
     "5 end 10 10"},
    {"reads its start when it begins, after the delay",
     [](Stage& s) {
         // The tween begins at .5 s, when the box is already at 6. At 1 s half of its time is
         // over: 6 + 4 * .5 = 8.
         s.Move(10, 1).After(.5f);
         s.Wait(.4f);
         s.box.transform.SetAnchoredPosition({6, 0});
         s.WaitAndNoteX(.6f);
     },
     "8"},
    {"from: takes the start value at once, ends where it was",
     [](Stage& s) {
         s.Move(10, 1).From();
         // Noted before any step: From has already put the box at 10.
         s.NoteX();
         s.WaitAndNoteX(1);
     },
     "10 0"},
    {"stopped: stays, and says nothing",
     [](Stage& s) {
         s.tween = s.Move(10, 1).Then(s.Says("end"));
         s.Wait(.5f);
         KillTween(s.tween);
         s.WaitAndNoteX(1);
     },
     "5"},
    {"completed: jumps to the end and says so inside the call",
     [](Stage& s) {
         // Completed while still in its delay of 5 s, without a single step. "end" comes before
         // the 10 because the callback runs inside KillTween.
         s.tween = s.Move(10, 1).After(5).Then(s.Says("end"));
         KillTween(s.tween, true);
         s.NoteX();
         s.Note(s.tween.IsRunning() ? "runs" : "over");
     },
     "end 10 over"},
    {"completed once more from its own end and from its own setter",
     [](Stage& s) {
         // Completing must bear being called again from within itself. Here the tween has already
         // ended when its callback calls Complete, so "end" is logged once.
         s.tween = s.Move(10, .5f).Then({&s, [&s] {
                                             s.Note("end");
                                             s.tween.Complete();
                                         }});
         s.Wait(.5f);
         // The first "set" comes from a step, whose setter completes the tween. That sets the end
         // value and so logs the second "set"; the KillTween nested in there adds nothing, and
         // "end" follows once.
         s.tween = Change(s, 0, 1, 1, [&s](float value) {
                       s.Note("set");
                       KillTween(s.tween, true);
                   }).Then(s.Says("end"));
         s.Wait(2);
     },
     "end set set end"},
    {"a callback starts the next one in the same variable",
     [](Stage& s) {
         // The callback assigns a new tween to s.tween while KillTween still works on the old one.
         // The new one must survive that, start from 10 and reach 20 half a second later.
         s.tween = s.Move(10, .5f).Then({&s, [&s] { s.tween = s.Move(20, .5f).Then(s.Says("second")); }});
         KillTween(s.tween, true);
         s.Note(s.tween.IsRunning() ? "runs" : "over");
         s.WaitAndNoteX(.5f);
     },
     "runs second 20"},
    {"four ways there and back end at the start",
     [](Stage& s) {
         // The count is in single ways, not in round trips: 0 to 10 and back, twice, in 4 s. At .8
         // s the box is at 8, at 1.6 s on the way back at 4, at 2.4 s on the third way at 4 again.
         s.Move(10, 1).Yoyo(4).Then(s.Says("end"));
         for (int i = 0; i < 3; ++i) s.WaitAndNoteX(.8f);
         s.WaitAndNoteX(1.6f);
     },
     "8 4 4 end 0"},
    {"endless ones: loops are told, completing goes back to the start",
     [](Stage& s) {
         // Without a count, Restart and Yoyo go on until stopped. After 2.5 s two loops are told
         // and the box is at 5. Completing has no last value to go to, so it returns to the start,
         // 0, and still calls "end", but not "loop".
         s.tween = s.Move(10, 1).Restart().EachLoop(s.Says("loop")).Then(s.Says("end"));
         s.WaitAndNoteX(2.5f);
         s.tween.Complete();
         s.NoteX();
         s.tween = s.Move(10, 1).Yoyo().Then(s.Says("end"));
         s.WaitAndNoteX(1.2f);
         s.tween.Complete();
         s.WaitAndNoteX(1);
     },
     "loop loop 5 end 0 8 end 0"},
    {"real time goes on while the game stands still",
     [](Stage& s) {
         s.Move(10, 1).OnRealTime().Then(s.Says("real"));
         ScaleTo(s.box, 2, 1).Then(s.Says("game"));
         // Two seconds of real time with no game time: the move ends, while the scaling does not
         // begin to advance until the Wait below.
         for (int i = 0; i < 20; ++i) Motion::Instance().Step(0, .1f);
         s.Wait(1);
     },
     "real game"},
    {"ends silently with its target, its group and its owner",
     [](Stage& s) {
         Object &target = Object::Create("target"), &level = Object::Create("level");
         MoveXTo(target, 10, 1).Then(s.Says("target"));
         s.Move(10, 1).In(level).Then(s.Says("group"));
         Change(level, 0, 1, 1, [&s](float) { s.Note("set"); });
         // Both objects go before the first step. The box is therefore still at 0, and neither the
         // callbacks nor the setter owned by the level log a word.
         target.Destroy();
         level.Destroy();
         s.WaitAndNoteX(2);
     },
     "0"},
    {"stopping all of an object leaves the others",
     [](Stage& s) {
         Object& other = Object::Create("other", &s.box);
         s.Move(10, 1).Then(s.Says("box"));
         MoveXTo(other, 10, 1).Then(s.Says("other"));
         // Spares the tween of the child, which logs "other". StopTweensBelow further down reaches
         // the child as well, so the second move does not log.
         StopTweensOf(s.box);
         s.WaitAndNoteX(1);
         MoveXTo(other, 0, 1).Then(s.Says("other"));
         StopTweensBelow(s.box);
         s.Wait(1);
     },
     "other 0"},
    {"of two changes of one value the later one wins",
     [](Stage& s) {
         s.Move(10, 1);
         s.Move(-10, 1);
         s.WaitAndNoteX(1);
     },
     "-10"},
    {"kept, with another end value, and played again from the same start",
     [](Stage& s) {
         // Keep lets the tween be played again after its end. Replay starts from the 0 it first
         // read, not from the 10 where the box stands, so half way to the new end is -10.
         s.tween = s.Move(10, 1).Keep().Then(s.Says("end"));
         s.tween.Pause();
         s.WaitAndNoteX(1);
         s.tween.Resume();
         s.Wait(1);
         s.tween.SetEnd(-20);
         s.tween.Replay();
         s.WaitAndNoteX(.5f);
         s.WaitAndNoteX(.5f);
     },
     "0 end -10 end -20"},
    {"a sequence goes step by step, each from where it finds the value",
     [](Stage& s) {
         Sequence sequence;
         // The joined scaling runs beside the move, from 0 to .5 s. The move ends at 1 s, the wait
         // at 1.5 s, where the call comes, and the last move at 2.5 s.
         sequence.Append(s.Move(10, 1).Then(s.Says("first")))
             .Join(ScaleTo(s.box, 2, .5f).Then(s.Says("beside")))
             .Wait(.5f)
             .Call(s.Says("call"))
             .Append(s.Move(20, 1).Then(s.Says("last")));
         sequence.Run(s).Then(s.Says("whole"));
         s.WaitAndNoteX(1.2f);
         // The box is moved during the wait. The last move reads its start at 1.5 s, so at 2 s it
         // is at 0 + 20 * .5 = 10; a start kept from the first move would give 15.
         s.box.transform.SetAnchoredPosition({0, 0});
         s.WaitAndNoteX(.8f);
         s.WaitAndNoteX(.5f);
     },
     "beside first 10 call 10 last whole 20"},
    {"completing a sequence does all that is outstanding in order",
     [](Stage& s) {
         Sequence sequence;
         sequence.Append(s.Move(10, 1).Then(s.Says("first")))
             .Join(ScaleTo(s.box, 2, .5f).Then(s.Says("beside")))
             .Call({&s, [&s] { s.tween.Complete(); }})
             .Append(s.Move(20, 1).Then(s.Says("last")));
         s.tween = sequence.Run(s).Then(s.Says("whole"));
         s.Wait(.2f);
         // Nothing has ended at .2 s. The outstanding steps end in the order of their times,
         // "beside" (.5 s) before "first" (1 s). The call then completes the same sequence from
         // within, which must neither repeat nor skip the rest.
         KillTween(s.tween, true);
         s.NoteX();
     },
     "beside first last whole 20"},
    {"a sequence stopped by one of its steps goes no further",
     [](Stage& s) {
         Sequence sequence;
         // Run made the stage the owner of the sequence, so this call stops the sequence that is
         // just making it. The box stays at 10, and neither the second move nor "whole" follows.
         sequence.Append(s.Move(10, 1)).Call({&s, [&s] { StopTweensOf(s); }}).Append(s.Move(20, 1));
         sequence.Run(s).Then(s.Says("whole"));
         s.WaitAndNoteX(3);
     },
     "10"},
    {"a sequence there and back, for ever",
     [](Stage& s) {
         Sequence sequence;
         sequence.Append(s.Move(10, 1)).Append(s.Move(40, 1));
         s.tween = sequence.Run(s).Yoyo();
         // One way takes 2 s, so the notes at 2.5 to 4 s mirror the first ones: 25, 10, 5, 0. On
         // the way back the second move has to return to the 10 it started from.
         for (int i = 0; i < 9; ++i) s.WaitAndNoteX(.5f);
         s.tween.Complete();
         s.NoteX();
     },
     "5 10 25 40 25 10 5 0 5 0"},
    {"a sequence three times, in frames that do not fit its length",
     [](Stage& s) {
         Sequence sequence;
         sequence.Append(s.Move(10, .25f)).Call(s.Says("mid")).Append(s.Move(0, .25f));
         sequence.Run(s).Restart(3).Then(s.Says("end"));
         // Time left over at the end of a run goes into the next one. At .48 s the way down is at
         // 10 * (1 - .23 / .25) = 0.8; at .6 s the second run is .1 s old, at 10 * .1 / .25 = 4.
         s.Wait(.48f, .06f);
         s.NoteX();
         s.Wait(.12f, .06f);
         s.NoteX();
         // Steps longer than a single move must not swallow a "mid": the calls at .75 and 1.25 s
         // are both still made.
         s.Wait(1.2f, .3f);
     },
     "mid 0.8 4 mid mid end"},
    {"completing a sequence on its way back does the rest of its ways",
     [](Stage& s) {
         Sequence sequence;
         sequence.Append(s.Move(10, 1).Then(s.Says("there")));
         s.tween = sequence.Run(s).Yoyo(3).Then(s.Says("end"));
         s.WaitAndNoteX(1.5f);
         // At 1.5 s the second of three ways is half done. Completing finishes it and then makes
         // the third, which goes forward again, hence another "there" and the end at 10.
         s.tween.Complete();
         s.NoteX();
     },
     "there 5 there end 10"},
    {"an empty sequence ends in its first step",
     [](Stage& s) {
         Sequence().Run(s).Then(s.Says("end"));
         // Run itself must not end the sequence, or "end" would be logged before the caller goes
         // on.
         s.Note("step");
         s.Wait(.1f);
     },
     "step end"},
    {"a sequence that never runs takes its steps with it",
     [](Stage& s) {
         // The temporary sequence is destroyed at the end of this statement without Run, and its
         // move must go with it: nothing moves and nothing is left running.
         Sequence().Append(s.Move(10, 1));
         s.WaitAndNoteX(1);
         s.Note(ToText(Motion::Instance().RunningCount()));
     },
     "0 0"},
    {"a punch swings to both sides and comes to rest where it was",
     [](Stage& s) {
         s.box.transform.SetAngle(350);
         PunchAngle(s.box, 20, 1, 2);
         for (int i = 0; i < 2; ++i) {
             s.Wait(i ? .5f : .2f);
             const float angle = s.box.transform.Angle();
             // From 350, a swing upwards passes 360 and wraps to a small angle, while one
             // downwards falls below 349.
             s.Note(angle < 90 ? "left" : angle < 349 ? "right" : "rest");
         }
         s.Wait(.3f);
         s.Note(ToText(s.box.transform.Angle()));
     },
     "left right 350"},
    {"punches that follow each other fast come to rest where the first one began",
     [](Stage& s) {
         for (int i = 0; i < 5; ++i) {
             // A punch lasts .5 s but the next one follows after .15 s, in mid-swing. Were that
             // scale taken as the place to rest, the box would not come back to 1.
             PunchScale(s.box, .25f, .5f, 4).After(.1f);
             s.Wait(.15f);
         }
         s.Wait(1);
         s.Note(ToText(s.box.transform.Scale().x));
     },
     "1"},
    {"turns take the shorter way, whole turns are made in full",
     [](Stage& s) {
         s.box.transform.SetAngle(350);
         // From 350 to 10 the short way is 20 degrees forward: after .7 s, 350 + 14 = 364, which
         // is 4. The later turn from 10 to 370 is not shortened to nothing; half of its 360
         // degrees leads to 190.
         TurnTo(s.box, {0, 0, 10}, 1).Eased(Ease::Linear);
         s.Wait(.7f);
         s.Note(ToText(std::round(s.box.transform.Angle())));
         s.Wait(.3f);
         TurnTo(s.box, {0, 0, 370}, 1).Eased(Ease::Linear);
         s.Wait(.5f);
         s.Note(ToText(std::round(s.box.transform.Angle())));
     },
     "4 190"},
    {"a setter that fails ends its own tween only",
     [](Stage& s) {
         // The exception must not leave Step, or the move of the box would not be carried on to
         // 10.
         Change(s, 0, 1, 1, [](float) { throw std::runtime_error("no"); });
         s.Move(10, 1);
         s.WaitAndNoteX(1);
     },
     "10"},
};

TEST(Tweens, BehaveAsDescribed) {
    for (const Script& script : scripts) {
        // A new stage for each script, so that the log begins empty and the box at its start.
        Stage stage;
        script.play(stage);
        EXPECT_EQ(stage.log, script.expected) << script.name;
    }
}

TEST(Tweens, ChangeLooks) {
    Session session;
    Object &leaf = Object::Create("leaf"), &bed = Object::Create("bed"), &bare = Object::Create("bare");
    Image& picture = leaf.Add<Image>();
    AlphaGroup& group = bed.Add<AlphaGroup>();
    bed.Add<Image>();
    int ends = 0;
    const Delegate<void()> end(&leaf, [&] { ++ends; });

    ColorTo(leaf, {0, 1, 0, 1}, 1);
    FillTo(leaf, .5f, 1);
    FadeTo(bed, 0, 1).Eased(Ease::Linear);
    // Begins recording just before the fade of an object that has neither an image nor a group,
    // which is to be reported once, with its name.
    ConsoleRecord record;
    FadeTo(bare, 0, 1).Then(end);
    EXPECT_EQ(record.Count("bare"), 1);
    Motion::Instance().Step(.5f, .5f);
    EXPECT_FLOAT_EQ(group.alpha, .5f);
    Motion::Instance().Step(.5f, .5f);
    EXPECT_EQ(picture.GetColor(), (Color{0, 1, 0, 1}));
    EXPECT_EQ(picture.Fill(), .5f);
    EXPECT_EQ(group.alpha, 0);
    EXPECT_EQ(bed.Get<Image>()->Alpha(), 1) << "only the opacity of the group changes, not that of the image";
    EXPECT_EQ(ends, 1) << "the callback is called even if there is no image to fade";

    FadeTo(leaf, 0, 1).Then(end);
    // The leaf, which owns the callback, lives on, so it is the removal of the image that has to
    // end the tween.
    leaf.Remove(picture);
    Motion::Instance().Step(1, 1);
    EXPECT_EQ(ends, 1) << "the callback is not called after the image was removed";
}

TEST(Tweens, FollowPaths) {
    // Two legs of 30 and 10. A distance of 35 is 5 into the second leg, and 50 lies beyond the
    // total of 40, so it is held at the last point.
    const Vec3 corner[] = {{0, 0, 0}, {30, 0, 0}, {30, 10, 0}};
    const Path way(corner, Bend::Straight);
    EXPECT_EQ(way.At(35), Vec3(30, 5, 0));
    EXPECT_EQ(way.DirectionAt(35), Vec3(0, 1, 0));
    EXPECT_EQ(way.At(50), corner[2]);
    EXPECT_EQ(way.DirectionAt(50), Vec3(0, 1, 0)) << "at the end of the path, the last direction stays";

    // A smooth path goes through every point, at an even speed and without a jump.
    const Vec3 bends[] = {{0, 0, 0}, {10, 10, 0}, {50, 0, 20}, {60, 0, 0}};
    const Path bow(bends, Bend::Smooth);
    // At takes a distance along the path, so 200 equal parts should lie equally far apart. The
    // tolerance leaves room for the curve between two samples being longer than the straight line.
    const float pace = bow.Length() / 200;
    float nearest = 100;
    for (int i = 0; i < 200; ++i) {
        const Vec3 next = bow.At(pace * float(i + 1));
        EXPECT_NEAR(glm::distance(bow.At(pace * float(i)), next), pace, .02f);
        nearest = std::min(nearest, glm::distance(next, bends[2]));
    }
    // The samples are a little over .4 apart, so even the nearest may miss the bend by about half
    // of that.
    EXPECT_LT(nearest, .3f);
    EXPECT_EQ(bow.At(bow.Length()), bends[3]);

    EXPECT_EQ(Path().At(1), Vec3(0));
    // Two equal points make a path of length 0, which must still yield the point and not the
    // result of a division by zero.
    EXPECT_EQ(Path(std::vector<Vec3>{{5, 5, 5}, {5, 5, 5}}, Bend::Smooth).At(3), Vec3(5));
}

}  // namespace
