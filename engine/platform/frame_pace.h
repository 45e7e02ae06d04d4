#pragma once

namespace engine {

/// Lets frames begin at an even pace, also on screens that show more pictures or do not wait for any.
class FramePace {
public:
    explicit FramePace(double perSecond);

    /// Waits until the next frame is due. Gives the seconds since the last one, at most 0.1.
    double WaitForNext();

private:
    double interval, last;
};

}  // namespace engine
