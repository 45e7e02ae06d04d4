#pragma once

// What the code of a screen usually needs.

#include "engine/motion/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/base_item.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
