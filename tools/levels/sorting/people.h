#pragma once
#include "engine/core/random.h"
#include "tools/levels/sorting/room.h"

#include <array>

namespace levels::shed {

/// How somebody puts a closet away.
enum class Skill {
    Messy,     ///< like the careless, but drops things anywhere and leaves gaps
    Careless,  ///< opens any compartment and takes any basket that goes in, until it is full
    Average,   ///< looks at sizes, but loosely: about one choice in four is a whim
    Careful,   ///< what has few homes goes first, then the largest, each into the lowest compartment that holds it
};

/// What still lies in the baskets.
using Rest = std::vector<Closet::Basket>;
bool IsEmpty(const Rest& rest);

/// He puts everything away, takes nothing out again, and leaves what finds no place.
Rest Play(const Closet& closet, std::vector<Room>& rooms, Skill skill, engine::Random& random);

/// Of a hundred careless, average and careful people so many finish at the first try.
std::array<int, 3> CountWinners(const Closet& closet, int games, uint64_t seed);

/// What frees somebody who got stuck.
struct Help {
    bool isNeeded = false;
    bool byTidying = false;  ///< every compartment once
    bool byBox = false;      ///< one more box on the closet
};
/// For somebody messy.
Help FindHelp(const Closet& closet, engine::Random& random);

}  // namespace levels::shed
