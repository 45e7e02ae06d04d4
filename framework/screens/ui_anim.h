#pragma once
#include "engine/core/task.h"
#include "engine/scene/object.h"
#include "framework/framework.h"

namespace framework {

/// How a screen comes and goes.
enum class EUIAnim { None, FadeIn, FadeOut, ScaleIn, ScaleOut, Customize };

/// Moves the object and ends when it has arrived. Runs on real time: a screen over a stopped game comes and goes too.
Task<> UIAnim(Ref<Object> target, EUIAnim anim);

}  // namespace framework
