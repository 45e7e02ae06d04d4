#pragma once
#include "tools/levels/sorting/lists.h"

#include <map>

namespace levels::shed {

/// A closet with its baskets: a line of content/sorting/levels/closets.txt.
struct Closet {
    struct Basket {
        const Thing* thing;
        int count;
    };
    /// A thing that stands in the closet from the start. A sleeper stays there; anything else belongs in a basket and
    /// has to be taken back.
    struct Placed {
        const Thing* thing;
        std::string compartment;
        Cell at;
    };
    struct Compartment {
        std::string uid;  ///< "kind_number", its name within the level
        const Kind* kind;
    };
    using Column = std::vector<const Kind*>;  ///< a pile, from the bottom up

    int level = 0;
    std::string grade;
    int shape = 0;
    std::vector<std::vector<Column>> rows;  ///< from the bottom up
    std::vector<Basket> baskets;
    std::string spare;  ///< the compartment that is locked, if there is one
    std::vector<Placed> placed;

    std::vector<Compartment> Compartments() const;
    int CountThings() const;
};

/// A tap that puts a thing onto a column.
struct Tap {
    const Thing* thing;
    std::string compartment;
    int x, z;
};

// Both by level.
using Closets = std::map<int, Closet>;
using Solutions = std::map<int, std::vector<Tap>>;

Closets ReadClosets();
Solutions ReadSolutions();
void Save(const Closets& closets, const Solutions& solutions);

}  // namespace levels::shed
