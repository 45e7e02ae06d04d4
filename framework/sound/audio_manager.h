#pragma once
#include "engine/core/session.h"
#include "framework/framework.h"

namespace framework {

class AudioManager : public Tracked, public Single<AudioManager> {
public:
    /// Reads the table of sounds, once.
    void InitAudioManager() {}
    /// The game is left: everything falls silent.
    void Destroy() {}
};

}  // namespace framework
