#pragma once
#include "engine/core/describe.h"
#include "framework/framework.h"

#include <string>

namespace framework {

/// The type of a sound. Each type has its own volume setting.
enum class VoiceType { Music = 1, Sound = 2 };

/// How a sound plays: once or in a loop, with or without fades at both ends.
enum class AudioActionType { Once = 1, Loop = 2, Fade = 3, LoopFade = 4 };

/// A2D: equally loud everywhere. A3D: comes from an object in the scene, and is quieter from afar.
enum class AudioMode { A2D = 1, A3D = 2 };

/// A row of the table of sounds.
struct AudioData {
    int id = 0;
    int VoiceType = 2;
    int Atype = 0;                   ///< 1: AudioMode::A2D; anything else means A3D
    int Ptype = 0;                   ///< an AudioActionType
    int StartTime = 0, EndTime = 0;  ///< seconds; an end of 0 is the end of the file
    float Vol = 0;                   ///< volume factor; 0 stands for 1
    std::string ResPath;

    int UniqueID() const { return id; }
};
DESCRIBE(AudioData, id, VoiceType, Atype, Ptype, StartTime, EndTime, Vol, ResPath)

}  // namespace framework
