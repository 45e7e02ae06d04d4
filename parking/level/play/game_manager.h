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

/// Runs the current yard: moves the cars by the rules, displays them, and reacts to what happens.
class GameManager : public Component {
public:
    /// Returns the manager of the running game, or nullptr until its scene exists.
    static GameManager* Instance();

    /// Replaces the current yard. Nothing moves until Begin is called.
    void Build(const YardPlan& newPlan, int newLayout);
    void Begin(LevelMode& newMode);
    int Layout() const { return layout; }

    /// Sends a car off, as if the player had swiped it.
    void Send(Swipe swipe);
    bool CanPlay() const { return mode && !hasEnded && !YardPause::IsOn() && !InputBlock::IsOn(); }
    /// Whether the level is over, won or lost. After GoOn it continues and can end again.
    bool HasEnded() const { return hasEnded; }
    void End();
    /// Wins the level at once, as if the last car had left.
    void Win();
    /// Whether the yard is empty and the win has been counted. The level ends when the last car has left.
    bool IsWon() const { return isWon; }
    /// Ends a won level without waiting for the last car. Returns false if it isn't won or has already ended.
    bool ShowWin();
    void GoOn() { hasEnded = false; }
    /// Whether no car is driving or about to drive on by itself.
    bool IsAtRest() const { return !traffic || !traffic->IsMoving(); }
    /// Whether all cars have left the yard. Some may still be on the road.
    bool IsYardEmpty() const;
    int CarsLeft() const { return traffic ? traffic->CarsLeft() : 0; }
    const Traffic* Rules() const { return traffic ? &*traffic : nullptr; }
    const std::vector<Owned<CarView>>& Cars() const { return cars; }

    /// Shows a hand that demonstrates a possible move, until StopGuide is called.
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
    void CountWin();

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
    int carsToGate = 0;  ///< number of cars that haven't passed the gate
    Ref<Object> carRoot;
    Ref<LevelMode> mode;
    MoveHint hint{*this};
    bool isWon = false, hasEnded = false;
};

}  // namespace parking
