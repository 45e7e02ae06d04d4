#pragma once
#include "watersort/base/screens/message_pop_up.h"

namespace watersort {

/// Pop-up with a finished picture from the player's collection. Opened with the index of the picture in the collection.
class MvpuzzleShowUI : public MessagePopUp {
public:
    MvpuzzleShowUI() : MessagePopUp("btnBack") {}

private:
    void OnCreate() override;
};

}  // namespace watersort
