/*
 * Converts the running board to the strings of a mode's record and back. Current() collects the
 * board and the remaining pours from LevelControl, while Resume() reads them again and checks them
 * against the tubes that the level has now. Both directions depend on the current mode and its
 * table row, so these must be set before either is called.
 */
#include "watersort/player/levels/saved_board.h"

#include "common/tables/table.h"
#include "framework/log/c_log.h"
#include "watersort/base/board/tube_text.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>

namespace watersort {

namespace {
/// Returns the number of units of each colour, sorted by size. If the result differs, the level has got another board
/// since it was saved.
std::vector<int> AmountsOf(const std::vector<Tube>& tubes) {
    std::map<Colour, int> colours;
    for (const Tube& tube : tubes)
        for (const Unit& unit : tube.units) ++colours[unit.colour];
    std::vector<int> amounts;
    for (const auto [colour, amount] : colours) amounts.push_back(amount);
    // Sorting drops which colour has which amount: 4 red and 8 blue give {4, 8}, and so do 8 green
    // and 4 blue. Boards that differ only in their choice of colours therefore match.
    std::ranges::sort(amounts);
    return amounts;
}
}  // namespace

SavedBoard SavedBoard::Current(int level) {
    const LevelControl& levels = LevelControl::Instance();
    const Board& board = levels.board;
    SavedBoard saved{
        .level = level, .stepRecoder = board.WriteSteps(), .curStep = levels.curStep, .isTapReady = board.isTapReady};
    const bool isEndless = levels.Endless();
    for (const Tube& tube : board.Tubes()) saved.levelDataStr.push_back(WriteSavedTube(tube, isEndless));
    return saved;
}

std::optional<Board> SavedBoard::Read() const {
    const TubeFormat format{.capacity = LevelControl::Instance().CurCupWaterNum(),
                            .colours = TableOf<WaterColorConfig>().Count(),
                            .isSaved = true,
                            .isEndless = LevelControl::Instance().Endless() != nullptr};
    auto tubes = ReadTubes(levelDataStr, format);
    auto board = tubes ? Board::Resume(std::move(*tubes), stepRecoder) : std::nullopt;
    // Set separately, since the tap is stored in a field of its own, outside the tubes and steps.
    if (board) board->isTapReady = isTapReady;
    return board;
}

std::optional<Board> SavedBoard::Resume() const {
    LevelControl& levels = LevelControl::Instance();
    const auto fresh = levels.ReadLevelTubes();
    auto board = fresh ? Read() : std::nullopt;
    if (!board) return std::nullopt;
    if (AmountsOf(board->Tubes()) != AmountsOf(*fresh)) {
        CLog::Error(fmt::format("the saved board of level {} does not match the level, which starts from the beginning",
                                level));
        return std::nullopt;
    }
    // The start comes from the table, not from the record, which holds only the current tubes. On
    // levels with hidden colours it has to be hidden again.
    Board start(*fresh);
    if (levels.CurIsMaskLevel()) start.Hide();
    board->SetStart(start.Tubes());
    // A saved -1, left after the player was offered more pours, becomes 0; a saved 12 stays 12.
    levels.curStep = std::max(curStep, 0);
    return board;
}

}  // namespace watersort
