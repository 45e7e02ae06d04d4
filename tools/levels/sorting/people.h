#pragma once
#include "engine/core/random.h"
#include "tools/levels/sorting/room.h"

#include <array>

namespace levels::shed {

/// How a simulated player fills a closet.
enum class Skill {
    Messy,     ///< like Careless, but drops things anywhere and leaves gaps
    Careless,  ///< opens any compartment and puts in whatever fits, until it is full
    Average,   ///< looks at sizes, but makes about one choice in four at random
    Careful,   ///< first things that fit into few compartments, then the largest, each where least height is wasted
};

/// The things that are still in the baskets.
using Rest = std::vector<Closet::Basket>;
bool IsEmpty(const Rest& rest);

/// Fills the compartments without taking anything out again, and returns the things that found no place.
Rest Play(const Closet& closet, std::vector<Room>& rooms, Skill skill, engine::Random& random);

/// Returns the % of careless, average and careful people who finish at the first try.
std::array<int, 3> CountWinners(const Closet& closet, int games, uint64_t seed);

/// The ways to help a player who got stuck.
struct Help {
    bool isNeeded = false;
    bool byTidying = false;  ///< it is enough to tidy every compartment once
    bool byBox = false;      ///< it is enough to add one box on the closet
};
/// Lets a messy player fill the closet and returns what helps if the player gets stuck.
Help FindHelp(const Closet& closet, engine::Random& random);

}  // namespace levels::shed
