#pragma once

namespace engine {

/// While one lives, the signals by which a session, a terminal or a script ends a program (SIGTERM, SIGINT, SIGHUP)
/// are noted in place of ending it at once, so that everything can be saved. The second one ends it.
class Termination {
public:
    Termination();
    ~Termination();
    Termination(const Termination&) = delete;

    static bool IsAsked();
};

}  // namespace engine
