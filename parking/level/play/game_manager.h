#pragma once
#include "engine/core/args.h"
#include "engine/core/handlers.h"
#include "engine/ui/input_block.h"
#include "parking/base/screens/yard_pause.h"
#include "parking/level/cars/car_view.h"
#include "parking/level/cars/trail.h"
#include "parking/level/cars/walker_view.h"
#include "parking/level/courtyard/courtyard.h"
#include "parking/level/courtyard/yard_things.h"
#include "parking/level/play/car_touch.h"
#include "parking/level/play/level_mode.h"
#include "parking/level/play/move_hint.h"

#include <optional>
#include <vector>

namespace parking {

/// The yard that is played: moves the cars by the rules, and shows and tells what happens.
class GameManager : public Component {
public:
    /// That of the scene; none before it is there.
    static GameManager* Instance();

    /// Builds a yard in place of the one before. Nothing moves until Begin.
    void Build(const YardPlan& newPlan, int newLayout);
    void Begin(LevelMode& newMode);
    int Layout() const { return layout; }

    /// Sends a car off, as a swipe does.
    void Send(Swipe swipe);
    bool CanPlay() const { return mode && !hasEnded && !YardPause::IsOn() && !InputBlock::IsOn(); }
    /// What counts once has counted: the mode has heard of the end. A revived one may end again.
    bool HasEnded() const { return hasEnded; }
    void End();
    /// It ends as if the last car had left.
    void Win();
    /// No car stands there any more. The level ends when the last one has left.
    bool IsWon() const { return isWon; }
    /// Without waiting for the last car. False: there is nothing to wait for.
    bool ShowWin();
    void GoOn() { hasEnded = false; }
    /// Nothing in the yard will move by itself.
    bool IsAtRest() const { return !traffic || !traffic->IsMoving(); }
    /// All cars are out on the road.
    bool IsYardEmpty() const;
    int CarsLeft() const { return traffic ? traffic->CarsLeft() : 0; }
    const Traffic* Rules() const { return traffic ? &*traffic : nullptr; }
    const std::vector<Owned<CarView>>& Cars() const { return cars; }

    /// The hand shows a move, again and again.
    void TipsGuide() { hint.Start(); }
    void StopGuide() { hint.Stop(); }

    CarTouch touch{*this};

protected:
    void Created() override;
    void Step(float seconds) override;
    void Disabled() override;

private:
    void Show(float seconds);
    void LeaveTrail(int car, float seconds);
    void Tell(const Traffic::Event& event);
    void ShowBump(int car);
    void CountCar(int car);
    void Book();

    void OnGamePause(const Args* args);
    void OnCarSkin(const Args*);
    void OnCourtyardSkin(const Args*);
    void OnTrailSkin(const Args*);
    void OnWalkerSkin(const Args*);

    Ref<Courtyard> courtyard;
    Ref<Trails> trails;
    YardPlan plan;
    int layout = 0;
    std::optional<Traffic> traffic;
    YardThings things;
    std::vector<Owned<CarView>> cars;
    std::vector<Owned<WalkerView>> walkers;
    std::vector<int> drivingSounds;
    int carsToGate = 0;  ///< have yet to ring its bell
    Ref<Object> carRoot;
    Ref<LevelMode> mode;
    MoveHint hint{*this};
    bool isWon = false, hasEnded = false;
};

}  // namespace parking
