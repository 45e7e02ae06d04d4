/*
 * Each frame the rules in traffic move the cars and walkers, Show copies their poses to the views,
 * and Tell turns the events of that step into sounds, signs, task progress and the end of the
 * level. Build comes first and Begin second: Step does nothing without traffic, and without a mode
 * it moves only the road. An empty yard sets isWon, while hasEnded waits until no car is left, a
 * walker is hit or another class ends the level. Cars, their views and their driving sounds share
 * one index.
 */
#include "parking/level/play/game_manager.h"

#include "common/widgets/banner.h"
#include "engine/ui/input_block.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "parking/base/sound/sounds.h"
#include "parking/base/tables/constant_config.h"
#include "parking/global_event_type.h"
#include "parking/level/signs/game_show_sprite_ui.h"
#include "parking/player/skins/wardrobe.h"
#include "parking/player/tasks/game_tasks.h"

#include <cmath>

namespace parking {

namespace {
struct Known : SingleClass<Known> {
    Ref<GameManager> manager;
};
}  // namespace

GameManager* GameManager::Instance() { return Known::Instance().manager.Get(); }

void GameManager::Created() {
    Known::Instance().manager = this;
    courtyard = &object.GetOrAdd<Courtyard>();
    trails = &object.GetOrAdd<Trails>();
    // Listen takes the courtyard by reference, so it has to follow the line that creates it.
    touch.Listen(*courtyard.Get());
    MsgDispatcher::AddEventListener(framework::GlobalEventType::NewGamePause, Bind<&GameManager::OnGamePause>(this));
    MsgDispatcher::AddEventListener(framework::GlobalEventType::MineGameExitLogic,
                                    {this, [this](const Args*) { End(); }});
    MsgDispatcher::AddEventListener(GlobalEventType::OnChangeCarSkin, Bind<&GameManager::OnCarSkin>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::OnSwicthTWEff, Bind<&GameManager::OnTrailSkin>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::OnChangeEnvSkin, Bind<&GameManager::OnCourtyardSkin>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::OnChangeNPCSkin, Bind<&GameManager::OnWalkerSkin>(this));
}

/// Stops the sounds of the cars while another part of the game is played.
void GameManager::Disabled() {
    // Each id becomes 0 as it is stopped, so a later stop in Build or at the exit line doesn't get
    // an old id again.
    for (int& sound : drivingSounds) Sounds::Stop(std::exchange(sound, 0));
}

void GameManager::OnGamePause(const Args* args) {
    for (const int sound : drivingSounds) Sounds::SetPaused(sound, args->Get<bool>(0));
}

// ---- a level

void GameManager::Build(const YardPlan& newPlan, int newLayout) {
    StopGuide();
    for (const int sound : drivingSounds) Sounds::Stop(sound);
    Sounds::LowerBell();
    // This is read before layout is overwritten. The check of traffic keeps the very first yard
    // from counting as a restart, even if its number equals the initial 0.
    const bool isRestart = traffic && layout == newLayout;
    plan = newPlan;
    layout = newLayout;
    // Without a mode, Step counts no win and moves only the road, so the new cars wait for Begin.
    mode = nullptr;
    traffic.emplace(plan.Cells(), plan.Walkers(), float(ValueOf(Constant::CarSpeed)));
    courtyard->Fit(traffic->Around());
    courtyard->Dress(Wardrobe::WornRow(SkinType::Courtyard));
    courtyard->PlaceCamera(layout);
    trails->Dress(Wardrobe::WornRow(SkinType::Trail).skin_attribute);
    things.Build(plan, *courtyard.Get());

    // The old root outlives cars.clear() and walkers.clear(), so the old views are deleted while
    // the object they were created under still exists.
    const Ref<Object> before = carRoot;
    carRoot = &Object::Create("cars", courtyard->yard.Get());
    cars.clear();
    walkers.clear();
    for (const YardPlan::Car& car : plan.cars)
        cars.push_back(Owned<CarView>(new CarView(car, *carRoot.Get(), int(cars.size()))));
    for (size_t i = 0; i < plan.walks.size(); ++i) walkers.push_back(Owned<WalkerView>(new WalkerView(*carRoot.Get())));
    // 0 stands for no sound. A car gets an id when it joins the road.
    drivingSounds.assign(cars.size(), 0);
    carsToGate = int(cars.size());
    if (before) before->Destroy();
    // Zero seconds makes Show place the parked cars too, which it skips in the frames that follow.
    Show(0);
    for (size_t i = 0; i < cars.size(); ++i) {
        // The values are spread evenly below .12, however many cars there are: four cars get 0,
        // .03, .06 and .09.
        cars[i]->Appear(.12f * float(i) / float(cars.size()));
        if (isRestart) trails->Puff(cars[i]->Pose().place);
    }
}

void GameManager::Begin(LevelMode& newMode) {
    mode = &newMode;
    // The flags can wait until here, since Step doesn't look at them while mode is null.
    isWon = hasEnded = false;
    touch.Forget();
    Banner::Instance().ShowWith(&object);
}

void GameManager::Send(Swipe swipe) {
    // A swipe that the rules refuse is neither reported to the mode nor a reason to look for
    // another hint.
    if (!traffic->Send(swipe)) return;
    if (mode) mode->OnSwipe();
    hint.Refresh();
}

void GameManager::End() {
    hasEnded = true;
    StopGuide();
}

void GameManager::CountWin() {
    // Step calls this in each frame in which the yard is empty, and Win calls it again. The
    // exchange lets OnWon, which pays the reward, run once for each Begin, even if GoOn continues
    // the level.
    if (!std::exchange(isWon, true)) mode->OnWon();
}

void GameManager::Win() {
    if (hasEnded || !mode) return;
    // Counting first keeps OnWon before OnCleared when Win is called with cars still in the yard.
    // End also comes before OnCleared, so that it can't mark a level as ended that was begun from
    // there.
    CountWin();
    End();
    mode->OnCleared();
}

bool GameManager::IsYardEmpty() const { return traffic->IsYardEmpty(); }

bool GameManager::ShowWin() {
    if (!isWon || hasEnded) return false;
    Win();
    return true;
}

void GameManager::Step(float seconds) {
    if (!traffic) return;
    // The value is kept for the whole frame. A paused yard still moves its road and tells its
    // events, but the win checks and the mode are left out.
    const bool isPaused = !mode || hasEnded || YardPause::IsOn();
    if (isPaused)
        traffic->StepRoad(seconds);
    else
        traffic->Step(seconds);
    Show(seconds);
    for (const Traffic::Event& event : traffic->TakeEvents()) Tell(event);
    if (isPaused) return;
    // hasEnded is checked again because Tell may just have ended the level: if a walker is hit in
    // the step that empties the yard, no win is counted. Win makes the same check itself.
    if (!hasEnded && traffic->IsYardEmpty()) CountWin();
    if (traffic->CarsLeft() == 0) Win();
    mode->OnStep(seconds);
}

void GameManager::Show(float seconds) {
    for (int car = 0; car < int(cars.size()); ++car) {
        const Traffic::State state = traffic->StateOf(car);
        const bool isSeen = state != Traffic::State::Thrown && state != Traffic::State::Gone;
        if (!isSeen || (seconds > 0 && state == Traffic::State::Parked)) continue;
        cars[car]->Place(traffic->PoseOf(car));
        if (state == Traffic::State::Driving || state == Traffic::State::OnRoad) LeaveTrail(car, seconds);
    }
    for (size_t i = 0; i < walkers.size(); ++i) walkers[i]->Show(traffic->Walkers()[i], seconds);
}

void GameManager::LeaveTrail(int car, float seconds) {
    const Traffic::Pose& pose = cars[car]->Pose();
    // The way is compared only while the car is in the yard. On the road the trail always follows
    // the front of the car.
    const bool isBackwards =
        traffic->StateOf(car) == Traffic::State::Driving && traffic->WayOf(car) != traffic->Cells().Forwards(car);
    trails->Strew(pose, isBackwards ? -pose.Forwards() : pose.Forwards(), cars[car]->plan.place.length, seconds);
}

// ---- what happens

void GameManager::Tell(const Traffic::Event& event) {
    using Happening = Traffic::Happening;
    CarView& car = *cars[event.car];
    const int size = car.plan.size;
    switch (event.what) {
        case Happening::SetOff:
            // The product is positive if the car sets off forwards and negative if backwards: a
            // way of -1 for a car whose Forwards is also -1 gives 1.
            car.SetOff(traffic->WayOf(event.car) * traffic->Cells().Forwards(event.car));
            Sounds::Play(CarSound::SetOff, size);
            Sounds::Vibrate();
            break;
        case Happening::Bumped:
            // Show skips the car if it is already parked again, so its final pose is set here.
            car.Place(traffic->PoseOf(event.car));
            ShowBump(event.car);
            Sounds::Play(CarSound::Bumper, size);
            Sounds::LowerBell();
            Sounds::Vibrate(2);
            // A negative index means that no car was hit, so the bump counts for the task about
            // obstacles.
            Tasks().AddTaskProgress(event.other >= 0 ? TaskKind::ImpactCar : TaskKind::ImpactOBS);
            break;
        case Happening::Honked:
            GameShowSpriteUI::ShowEmoji(car);
            Sounds::Play(CarSound::Toot, size);
            Sounds::Vibrate(2);
            break;
        case Happening::JoinedRoad:
            drivingSounds[event.car] = Sounds::Play(CarSound::Drive, size);
            CountCar(event.car);
            break;
        case Happening::NearsGate: courtyard->OpenBarrier(); break;
        case Happening::PassedGate:
            courtyard->OpenBarrier();  // keeps it open for the next car
            // The count is lowered before the call, so three cars ring with 2, 1 and 0.
            Sounds::RingGate(--carsToGate);
            Sounds::Vibrate();
            GameShowSpriteUI::ShowEmojiFollow(car);
            break;
        case Happening::PassedExitLine: Sounds::Stop(std::exchange(drivingSounds[event.car], 0)); break;
        case Happening::Vanished: car.Hide(); break;
        case Happening::HitWalker: {
            End();
            // The thrown car leaves the count too, so the others can still reach 0 if GoOn
            // continues the level.
            --carsToGate;
            Sounds::Play(Sound::HopAside);
            Sounds::Vibrate(2);
            // Here event.other is an index of a walker, not of a car. The difference points from
            // the walker to the car, so the car flies away from the walker.
            const Vec2 away = car.Pose().place - traffic->Walkers()[event.other].place;
            // Blocks input until the mode is notified, so that the player can't leave without seeing the failure.
            car.Fly(normalize(away), Delegate<void()>(this, [this, block = InputBlock()] {
                        if (mode) mode->OnHitWalker();
                    }));
            break;
        }
    }
}

void GameManager::ShowBump(int car) {
    const int way = traffic->WayOf(car);
    const Vec2 direction = traffic->DirectionOf(car, way);
    cars[car]->Bump(way * traffic->Cells().Forwards(car));
    const std::array<int, 2> ahead = traffic->Cells().Before(car, way);
    for (int lane = 0; lane < 2; ++lane) {
        const int other = ahead[lane];
        // A car that blocks both lanes appears twice but reacts once: {4, 4} shakes car 4, and {4,
        // 7} shakes both cars. Walls aren't merged like this, so each lane knocks the thing at its
        // own cell.
        if (other >= 0 && (lane == 0 || other != ahead[0])) {
            cars[other]->Shake(direction);
            GameShowSpriteUI::ShowEmoji(*cars[other]);
        } else if (other == Yard::Wall) {
            things.Knock(traffic->Cells().CellsBefore(car, way)[lane], direction);
        }
    }
}

void GameManager::CountCar(int car) {
    constexpr int longCar = 3;
    // A car of size 3 counts for both tasks, a shorter one only for OutCar.
    if (cars[car]->plan.size == longCar) Tasks().AddTaskProgress(TaskKind::OutBigCar);
    Tasks().AddTaskProgress(TaskKind::OutCar);
}

// ---- changed skins

void GameManager::OnCarSkin(const Args*) {
    for (const Owned<CarView>& car : cars) car->Dress();
}
void GameManager::OnTrailSkin(const Args*) { trails->Dress(Wardrobe::WornRow(SkinType::Trail).skin_attribute); }
void GameManager::OnWalkerSkin(const Args*) {
    for (const Owned<WalkerView>& walker : walkers) walker->Dress();
}
void GameManager::OnCourtyardSkin(const Args*) {
    // Before the first yard there is nothing to dress, and Build reads the worn skin itself.
    if (!traffic) return;
    courtyard->Dress(Wardrobe::WornRow(SkinType::Courtyard));
    things.Dress(*courtyard.Get());
    MsgDispatcher::SendMessage(GlobalEventType::EndChangeSkin);
}

}  // namespace parking
