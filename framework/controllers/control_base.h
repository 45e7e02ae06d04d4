#pragma once
#include "engine/core/ref.h"
#include "engine/core/session.h"
#include "framework/framework.h"

namespace framework {

/// The life cycle of a controller. Controllers are registered with MineGameLogicModule::RegisterLogicCtr.
class IControl {
public:
    virtual ~IControl() = default;
    /// Called when the tables and the save data are loaded.
    virtual void OnInit() {}
    virtual void Updata(float seconds, float realSeconds) {}
    /// Called when the player leaves the game. The controller itself stays, and the next OnInit resets it.
    virtual void OnDispose() {}
};

/// Base class for the logic of a screen or feature, separate from its view. There is one instance of each class:
///
///     class GardenControl : public ControlBase<GardenControl> { ... };
///     GardenControl::Instance().Plant();
template <class T>
class ControlBase : public Tracked, public Single<T> {};

}  // namespace framework
