#pragma once
#include "sorting/base/placing/compartment.h"

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

namespace levels::shed {
using namespace sorting;

inline const std::filesystem::path levelFolder = "content/sorting/levels", tableFolder = "content/sorting/tables";

/// A kind of thing.
struct Thing {
    int id = 0;
    std::string key;  ///< its name in files
    bool isGold = false, isSleeper = false;
    ItemType type = ItemType::Simple;
    ThingSize size;
    int most = 0;  ///< how many fit into its basket
    int from = 0;  ///< the first level that may have it
};

/// A kind of compartment.
struct Kind {
    int id = 0;
    GridType type = GridType::Drawer;
    Cell cells;
    int hang = 1;
    int pitch = 0;  ///< the height that it needs in a closet
    int from = 0;   ///< the first level that may have it; 0: never part of a closet

    Compartment Empty() const { return {type, cells, hang}; }
    int Cells() const { return cells.x * cells.y * cells.z; }
    /// Whether the thing fits into an empty compartment of this kind.
    bool Holds(const Thing& thing) const { return Takes(type, thing.type) && Empty().FirstPlace(thing.size); }
};

const std::vector<Thing>& Things();
const Thing& FindThing(std::string_view key);
const Thing& FindThing(int id);
const std::vector<Kind>& Kinds();
const Kind& FindKind(int id);
/// The box on top of a closet.
const Kind& StorageBox();

}  // namespace levels::shed
