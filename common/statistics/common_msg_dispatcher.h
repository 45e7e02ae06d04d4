#pragma once
#include "common/common.h"
#include "framework/messages/msg_dispatcher.h"

namespace common {

/// Messages between statistics and activities, separate from those of the game.
class CommonMsgDispatcher : public MessageDispatcher<CommonMsgDispatcher> {
public:
    static constexpr std::string_view StatisticsData_Refresh = "CommonModule_StatisticsData_Refresh";
    /// Sent with the activity's id when an activity is launched: Activity_Lunch by the activities,
    /// CommonActivity_Launch by a game that launches one itself.
    static constexpr std::string_view Activity_Lunch = "CommonModule_Activity_Lunch",
                                      CommonActivity_Launch = "CommonActivity_Launch";
};

}  // namespace common
