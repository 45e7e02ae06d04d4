#pragma once
#include "watersort/watersort.h"

#include <initializer_list>
#include <string>
#include <string_view>

namespace watersort {

/// The current value of an online parameter, with which operators adjust the published game.
struct OnlineValue {
    std::string key;  ///< name of the parameter; ads also use it as the name of their placement
    std::string text;

    /// Reads a row of OnlineValueConfig. Returns the fixed value of the build, otherwise the online parameter,
    /// otherwise the default in the table.
    static OnlineValue Read(int id);

    /// Reads integers separated by "_", exactly one for each field. If the text has any other format, logs it, returns
    /// false and leaves all fields unchanged.
    bool ReadNumbers(std::initializer_list<int*> fields) const;

    /// Logs that the value can't be used. This is an error only if a value was set.
    void SayUnread(std::string_view line) const;
};

}  // namespace watersort
