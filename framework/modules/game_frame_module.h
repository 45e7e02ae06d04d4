#pragma once
#include "engine/core/delegate.h"
#include "framework/framework.h"

#include <string>

namespace framework {

/// A part of the framework that lives from the start of a game to its end. GameFrameEntry keeps one of each class.
class GameFrameModule : public Tracked {
public:
    /// Higher ones are stepped first and shut down last.
    virtual int Priority() const { return 0; }

    /// Sets itself up, over several frames if it must, and then says Ready(), or Fail(). One that is ready says so at
    /// once.
    virtual void Init() { Ready(); }
    /// All modules are ready. Called again when the game itself starts.
    virtual void Start() {}
    virtual void Update(float seconds, float realSeconds) {}
    virtual void LateUpdate() {}
    virtual void Shutdown() {}

    bool IsInit = false;
    Delegate<void()> InitCallback;

protected:
    void Ready() {
        IsInit = true;
        InitCallback();
    }
    /// Nothing goes on without it: the player is told, and may let it try again.
    void Fail(const std::string& reason);
};

}  // namespace framework
