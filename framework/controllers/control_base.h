#pragma once
#include "engine/core/ref.h"
#include "engine/core/session.h"
#include "framework/framework.h"

namespace framework {

/// What a controller does besides answering calls. Listed with MineGameLogicModule::RegisterLogicCtr.
class IControl {
public:
    virtual ~IControl() = default;
    /// The tables and the saved data are there.
    virtual void OnInit() {}
    virtual void Updata(float seconds, float realSeconds) {}
    /// The game is left. The controller itself stays, and begins anew with the next OnInit.
    virtual void OnDispose() {}
};

/// The rules of one screen or feature, apart from what is seen of it. There is one of each class:
///
///     class GardenControl : public ControlBase<GardenControl> { ... };
///     GardenControl::Instance().Plant();
template <class T>
class ControlBase : public Tracked, public Single<T> {};

}  // namespace framework
