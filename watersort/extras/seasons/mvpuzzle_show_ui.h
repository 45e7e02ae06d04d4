#pragma once
#include "watersort/base/screens/message_pop_up.h"

namespace watersort {

/// A finished picture of the collection. Opened with its place there.
class MvpuzzleShowUI : public MessagePopUp {
public:
    MvpuzzleShowUI() : MessagePopUp("btnBack") {}

private:
    void OnCreate() override;
};

}  // namespace watersort
