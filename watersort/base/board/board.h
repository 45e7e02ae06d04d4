#pragma once
#include "watersort/base/board/step.h"

#include <optional>
#include <string>
#include <vector>

namespace watersort {

struct Move {
    int from = 0;
    int to = 0;

    bool operator==(const Move&) const = default;
};

/// The pours that finish a level.
struct Way {
    bool isFound = false;
    std::vector<Move> moves;
};

/// The truth about a level in play: what every tube holds and how it came to that. A pour changes it in its first
/// moment; what is seen on the screen follows. Tubes are known by their place in the list.
class Board {
public:
    Board() = default;
    /// A level that starts.
    explicit Board(std::vector<Tube> tubes);
    /// A saved level with the steps that led there. None, and one line, when a step does not fit.
    static std::optional<Board> Resume(std::vector<Tube> tubes, const std::vector<std::string>& steps);

    const std::vector<Tube>& Tubes() const { return tubes; }
    const std::vector<Step>& Steps() const { return steps; }
    std::vector<std::string> WriteSteps() const;

    /// None when the pour is refused.
    std::optional<Step> Pour(Move move);
    /// One pour may also run out at the foot of its tube.
    bool isTapReady = false;

    struct Undone {
        Step step;
        std::vector<Tube> sentBack;  ///< tubes that had arrived through this step, the first one first
    };
    /// Takes the last step back; none when there is none.
    std::optional<Undone> Undo();
    /// Back to the start of the level.
    void Restart();
    /// How that start looked, where the steps do not tell: colours may have been dealt anew or uncovered since.
    void SetStart(std::vector<Tube> start);

    /// One more empty tube at the end. It stays when the level is restarted.
    void AddTube(int capacity);
    /// New tubes take the place of a completed one, and belong to the step that completed it. The steps made since then
    /// go on naming the right tubes.
    void Arrive(int index, Tube tube, std::optional<Tube> second = std::nullopt);
    /// The colours were dealt anew: earlier steps mean nothing any more. Tubes that have come since then stay.
    void Redeal(std::vector<Tube> dealt);

    /// Covers all but the uppermost run of every tube.
    void Hide();
    /// A tap shows what lies at the bottom.
    void RevealBottoms();

private:
    std::vector<Tube> tubes, origin;
    std::vector<Step> steps;
};

/// Every tube is empty or full of one colour.
bool IsComplete(const std::vector<Tube>& tubes);
/// At most one tube still has two colours: the rest needs no thinking.
bool IsDecided(const std::vector<Tube>& tubes);
/// The first pour that gets the player anywhere, by place of the source, then of the target. None: the board is stuck.
std::optional<Move> FirstUsefulMove(const std::vector<Tube>& tubes, bool isTapReady = false);

}  // namespace watersort
