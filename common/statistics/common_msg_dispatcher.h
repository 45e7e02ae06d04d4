#pragma once
#include "common/common.h"
#include "framework/messages/msg_dispatcher.h"

namespace common {

/// What statistics and activities tell each other, apart from the messages of the game.
class CommonMsgDispatcher : public MessageDispatcher<CommonMsgDispatcher> {
public:
    static constexpr std::string_view StatisticsData_Refresh = "CommonModule_StatisticsData_Refresh";
    /// Both with the activity's id. The first comes from the activities, the second from a game that launches one.
    static constexpr std::string_view Activity_Lunch = "CommonModule_Activity_Lunch",
                                      CommonActivity_Launch = "CommonActivity_Launch";
};

}  // namespace common
