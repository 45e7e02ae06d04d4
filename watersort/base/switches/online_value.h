#pragma once
#include "watersort/watersort.h"

#include <initializer_list>
#include <string>
#include <string_view>

namespace watersort {

/// What an online parameter tells at the moment. Operators tune the game with it while it is in the shops.
struct OnlineValue {
    std::string key;  ///< the parameter's name; ads are also known by it
    std::string text;

    /// By its number in OnlineValueConfig: the fixed value of the build, else the parameter, else the table's default.
    static OnlineValue Read(int id);

    /// Whole numbers parted by "_", into exactly these fields. False, with a line, when it is anything else: then none
    /// of them has changed.
    bool ReadNumbers(std::initializer_list<int*> fields) const;

    /// Nothing can be done with it. That is a mistake, unless nobody has set it.
    void SayUnread(std::string_view line) const;
};

}  // namespace watersort
