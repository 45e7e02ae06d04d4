#pragma once

namespace engine {

/// While a Termination exists, the first SIGTERM, SIGINT or SIGHUP (from the desktop session, a terminal or a script)
/// only sets IsAsked, so that everything can be saved. The second one ends the program.
class Termination {
public:
    Termination();
    ~Termination();
    Termination(const Termination&) = delete;

    static bool IsAsked();
};

}  // namespace engine
