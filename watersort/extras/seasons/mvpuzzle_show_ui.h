#pragma once
#include "watersort/base/screens/message_pop_up.h"

namespace watersort {

/// Shows a finished picture of the collection. Opened with its index there.
class MvpuzzleShowUI : public MessagePopUp {
public:
    MvpuzzleShowUI() : MessagePopUp("btnBack") {}

private:
    void OnCreate() override;
};

}  // namespace watersort
