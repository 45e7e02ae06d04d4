#pragma once
#include "engine/core/describe.h"
#include "framework/framework.h"

#include <string>

namespace framework {

/// Each has a volume setting of its own.
enum class VoiceType { Music = 1, Sound = 2 };

/// How a sound plays: to its end or for ever, with or without fades at both ends.
enum class AudioActionType { Once = 1, Loop = 2, Fade = 3, LoopFade = 4 };

/// Whether a sound is everywhere, or comes from its thing in the scene and is quieter from afar.
enum class AudioMode { A2D = 1, A3D = 2 };

/// A row of the table of sounds.
struct AudioData {
    int id = 0;
    int VoiceType = 2;
    int Atype = 0;                   ///< AudioMode::A2D, and anything else means A3D
    int Ptype = 0;                   ///< an AudioActionType
    int StartTime = 0, EndTime = 0;  ///< seconds; an end of 0 is that of the file
    float Vol = 0;                   ///< 0: 1
    std::string ResPath;

    int UniqueID() const { return id; }
};
DESCRIBE(AudioData, id, VoiceType, Atype, Ptype, StartTime, EndTime, Vol, ResPath)

}  // namespace framework
