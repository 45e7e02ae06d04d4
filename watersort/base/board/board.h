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

/// A solution of a level: the pours that finish it.
struct Way {
    bool isFound = false;
    std::vector<Move> moves;
};

/// The state of the running level: the content of all tubes, and the steps that led to it. A pour changes the board
/// immediately, and the screen then animates towards it. Tubes are identified by their index.
class Board {
public:
    Board() = default;
    /// Creates the board of a new level, without any steps.
    explicit Board(std::vector<Tube> tubes);
    /// Restores a saved level and its steps. Returns nullopt and logs an error if a step does not fit the tubes.
    static std::optional<Board> Resume(std::vector<Tube> tubes, const std::vector<std::string>& steps);

    const std::vector<Tube>& Tubes() const { return tubes; }
    const std::vector<Step>& Steps() const { return steps; }
    std::vector<std::string> WriteSteps() const;

    /// Pours water from one tube into another and returns the step. Returns nullopt and changes nothing if no water can
    /// be poured.
    std::optional<Step> Pour(Move move);
    /// Whether the bottom tap is open. It allows one pour out of the bottom of a tube and then closes.
    bool isTapReady = false;

    struct Undone {
        Step step;
        std::vector<Tube> sentBack;  ///< endless boards: the new tubes that were removed together with this step
    };
    /// Takes back the last step. Returns nullopt if there is none.
    std::optional<Undone> Undo();
    /// Restores the start of the level.
    void Restart();
    /// Sets the board that Restart() restores. A resumed level needs this, because its steps don't tell whether colours
    /// were shuffled or uncovered.
    void SetStart(std::vector<Tube> start);

    /// Adds an empty tube at the end. It stays when the level is restarted.
    void AddTube(int capacity);
    /// Replaces a completed tube by one or two new ones. They belong to the step that completed it, so that Undo()
    /// removes them. Later steps are adjusted to the shifted indices.
    void ReplaceCompleted(int index, Tube tube, std::optional<Tube> second = std::nullopt);
    /// Replaces the tubes by shuffled ones and clears the steps, which no longer fit. Tubes added since the shuffle was
    /// calculated stay.
    void Redeal(std::vector<Tube> dealt);

    /// Hides all colours except the top run of every tube.
    void Hide();
    /// Reveals the hidden colours at the bottom of all tubes, which the player must see to use the bottom tap.
    void RevealBottoms();

private:
    std::vector<Tube> tubes, origin;
    std::vector<Step> steps;
};

/// Returns whether every tube is empty or full of one colour.
bool IsComplete(const std::vector<Tube>& tubes);
/// Returns whether at most one tube still has several colours, so that the rest needs no thinking.
bool IsDecided(const std::vector<Tube>& tubes);
/// Returns the first useful pour, ordered by source and then by target. Returns nullopt if the board is stuck.
std::optional<Move> FirstUsefulMove(const std::vector<Tube>& tubes, bool isTapReady = false);

}  // namespace watersort
