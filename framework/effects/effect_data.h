#pragma once
#include "engine/core/describe.h"
#include "framework/framework.h"

#include <string>

namespace framework {

enum class EffectKind { UI = 0, Fly = 1, Line = 2, Scene = 3 };

/// A row of the table of effects.
struct EffectData {
    int id = 0;
    int type = 0;         ///< one of the EffectKind values
    std::string res;      ///< name of its template, without the folder for this type of effect
    double duration = 0;  ///< seconds of game time; 0: until it is closed or has arrived

    int UniqueID() const { return id; }
};
DESCRIBE(EffectData, id, type, res, duration)

}  // namespace framework
