/*
 * Estimates how hard a water sorting board is by playing it at random. Player::Pour picks one of
 * the pours that MatchingPours and OpeningPours offer, and Rate repeats this until no pour is
 * left, for careful and careless players in turn. CountPours is separate and searches for the
 * shortest solution instead.
 */
#include "tools/levels/player.h"

#include "watersort/board/shortest_way.h"

#include <algorithm>

namespace levels {

using watersort::Move;

void PourInto(PackedBoard& board, Move move, int capacity) {
    PackedTube& source = board[move.from];
    PackedTube& target = board[move.to];
    // Amount and colour are read before anything is popped, since the top of the source changes
    // then. The caller makes sure that the pour is allowed.
    const int amount = std::min(source.TopRun(), capacity - target.Count());
    const int colour = source.Top();
    source.PopTop(amount);
    target.PushTop(colour, amount);
}

std::vector<Move> Player::MatchingPours() const {
    std::vector<Move> moves;
    const int count = int(board.size());
    for (int from = 0; from < count; ++from) {
        const PackedTube source = board[from];
        const int run = source.TopRun();
        // Empty and finished tubes have nothing to pour.
        if (run == 0 || run == capacity) continue;
        for (int to = 0; to < count; ++to) {
            const PackedTube target = board[to];
            const int room = capacity - target.Count();
            if (from == to || room == 0 || target.Top() != source.Top()) continue;
            // Splitting a run is worth it just between two pure tubes. With capacity 4, a run of 3
            // and room for 2, the target gets full and 1 unit stays behind.
            if (run <= room || (source.IsPure() && target.IsPure())) moves.push_back({from, to});
        }
    }
    return moves;
}

std::vector<Move> Player::OpeningPours() const {
    std::vector<Move> moves, promising;
    // Empty tubes are interchangeable, so the first one is enough.
    const int empty = int(std::ranges::find(board, PackedTube()) - board.begin());
    if (empty == int(board.size())) return moves;
    for (int from = 0; from < int(board.size()); ++from) {
        // Pouring a pure tube into an empty one would gain nothing.
        if (board[from].IsPure()) continue;
        moves.push_back({from, empty});
        Player next(board, capacity, random);
        PourInto(next.board, moves.back(), capacity);
        // Tries the pour on a copy and prefers those that make a matching pour possible.
        if (!next.MatchingPours().empty()) promising.push_back(moves.back());
    }
    return promising.empty() || care == Care::Careless ? moves : promising;
}

bool Player::Pour() {
    std::vector<Move> moves = MatchingPours();
    // A careful player opens an empty tube only if nothing matches; a careless one mixes both
    // kinds of pours.
    if (moves.empty() || care == Care::Careless) {
        const std::vector<Move> opening = OpeningPours();
        moves.insert(moves.end(), opening.begin(), opening.end());
    }
    if (moves.empty()) return false;
    PourInto(board, moves[random.Int(0, int(moves.size()) - 1)], capacity);
    return true;
}

int Player::UnfinishedTubes() const {
    return int(std::ranges::count_if(board, [&](PackedTube tube) { return tube.units && tube.TopRun() < capacity; }));
}

std::optional<int> CountPours(const PackedBoard& board, int capacity) {
    watersort::ShortestWay shortest;
    shortest.Start(board, capacity);
    // No answer within the limit and no solution at all both give nullopt.
    if (!shortest.Continue(1'000'000) || !shortest.Answer().isFound) return std::nullopt;
    return int(shortest.Answer().moves.size());
}

Rating Rate(const PackedBoard& board, int capacity, uint64_t seed) {
    engine::Random random(seed);
    const auto play = [&](Care care) {
        Player player(board, capacity, random, care);
        while (player.Pour()) {
        }
        return player.UnfinishedTubes();
    };
    Rating rating;
    for (int i = 0; i < 100; ++i) {
        const int unfinished = play(Care::Careful);
        // Failures count lost games out of 100, while `unfinished` adds up tubes: 20 lost games
        // with 3 tubes left each make 60.
        rating.failures += unfinished > 0;
        rating.unfinished += unfinished;
        rating.careless += play(Care::Careless) > 0;
    }
    return rating;
}

}  // namespace levels
