#pragma once
#include "engine/core/task.h"
#include "engine/scene/object.h"
#include "framework/framework.h"

namespace framework {

/// The animation with which a screen opens or closes.
enum class EUIAnim { None, FadeIn, FadeOut, ScaleIn, ScaleOut, Customize };

/// Plays the animation and waits for its end. It runs on real time, so that screens also open and close while the game
/// is paused.
Task<> UIAnim(Ref<Object> target, EUIAnim anim);

}  // namespace framework
