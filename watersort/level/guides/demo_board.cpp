/*
 * Builds a small board from a table entry and plays its pours in a loop. The record holds the
 * contents and the cups show them: Pour changes the record first, and the cups then animate the
 * result. Play waits for each pour to finish, and after the last one brings both back to the
 * start.
 */
#include "watersort/level/guides/demo_board.h"

#include "common/tables/table.h"
#include "engine/core/strings.h"
#include "engine/ui/canvas.h"
#include "watersort/base/board/tube_text.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/player/skins/com_effect_skin_control.h"
#include "watersort/player/skins/cup_skin_control.h"

#include <algorithm>

namespace watersort {

namespace {
/// Reads steps like "from_to_colour_units". Colour and units are ignored, since they follow from the board.
std::vector<Move> ReadMoves(const std::vector<std::string>& steps, int tubes) {
    std::vector<Move> moves;
    for (const std::string& step : steps) {
        const auto parts = Split(step, '_');
        // Tubes count from 0: "0_2_5_1" pours from the first tube into the third. Steps with fewer
        // than two parts or with an index out of range are dropped.
        if (parts.size() < 2) continue;
        const int from = ParseNumber<int>(parts[0]).value_or(0), to = ParseNumber<int>(parts[1]).value_or(0);
        if (std::min(from, to) >= 0 && std::max(from, to) < tubes) moves.push_back({from, to});
    }
    return moves;
}
}  // namespace

DemoBoard::DemoBoard(Object& newStage, const AnimaGuideConfig& show, bool usesTap, float speed)
    : stage(&newStage), usesTap(usesTap), pause(float(show.animGapT) / 1000) {
    cupCurOperateSpRatio = speed;
    const TubeFormat format{.capacity = show.waterNum, .colours = TableOf<WaterColorConfig>().Count()};
    auto tubes = ReadTubes(show.cupDatas, format);
    // Unreadable or empty data leaves the stage without tubes, and no task starts.
    if (!tubes || tubes->empty()) return;
    record = Board(std::move(*tubes));
    // A pouring tube needs room above the others.
    const Vec2 room = newStage.transform.Size();
    const float share = usesTap ? .59f : show.cupLines.size() > 1 ? .95f : .96f;
    layout = LayOutCups({room.x, room.y * share}, show.cupLines, CupSkinControl::Instance().Size());
    // The tubes move down by half the spare height, so that all of it lies above them: at height
    // 1000 and share .59 they get 590, move by 205 and leave 410 free.
    for (CupLayout::Place& place : layout.places) place.middle.y -= room.y * (1 - share) / 2;
    // The cups and the moves share this count, so a move can't refer to a tube without a place.
    const int count = std::min(int(record.Tubes().size()), int(layout.places.size()));
    moves = ReadMoves(show.stepDatas, count);
    for (int i = 0; i < count; ++i) {
        CupItemCtrl& cup = *cups.emplace_back(new CupItemCtrl(*this, i, layout.places[i]));
        Canvas& sheet = *cup.view.sceneObject->Get<Canvas>();
        sheet.layer = SortingLayer::Inherited;
        sheet.taps = false;
    }
    ShowTaps(usesTap);
    if (!moves.empty()) tasks.Run(&DemoBoard::Play, this);
}

int DemoBoard::ComEffectId() const { return ComEffectSkinControl::Instance().CurResId(); }

bool DemoBoard::IsAtRest() const {
    return std::ranges::all_of(cups, [](const auto& cup) { return cup->IsAtRest(); });
}

Task<> DemoBoard::Play() {
    for (;;) {
        for (const Move move : moves) co_await Pour(move);
        // The final state stays for one pause, and the first pour then waits for another: 500 ms
        // in the table give .5 s each time.
        co_await RealSeconds(pause);
        record.Restart();
        for (const auto& cup : cups) cup->Sync();
        ShowTaps(usesTap);
    }
}

void DemoBoard::ShowTaps(bool areReady) {
    record.isTapReady = areReady;
    for (const auto& cup : cups) cup->view.ShowTap(areReady, false);
}

Task<> DemoBoard::Pour(Move move) {
    constexpr float held = .35f;
    co_await RealSeconds(pause);
    cups[move.from]->Lift();
    co_await Seconds(held);
    const auto step = record.Pour(move);
    ShowTaps(record.isTapReady);
    // If the board refuses the pour, the lifted tube just goes down again.
    step ? cups[move.from]->PourInto(*cups[move.to], *step) : cups[move.from]->PutDown();
    co_await Until([this] { return IsAtRest(); });
}

}  // namespace watersort
