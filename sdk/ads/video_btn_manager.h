#pragma once
#include "engine/core/describe.h"
#include "engine/core/session.h"
#include "framework/tables/late_table.h"
#include "sdk/sdk.h"

#include <map>
#include <string>

namespace sdk {

/// Table row of a button that plays a rewarded video.
struct VideoBtnData {
    int id = 0;
    int videFlag = 0;  ///< number of a VideFlag
    int showType = 0;  ///< number of a BtnShowType
    int AudioId = 0;
    std::string Video_param1, Video_param2, ReportLable;

    int UniqueID() const { return id; }
};
DESCRIBE(VideoBtnData, id, videFlag, showType, AudioId, Video_param1, Video_param2, ReportLable)

enum class BtnState { Hide, ActiveNotClick, Active };
enum class BtnShowType { Condition, SingleShow, MultipleShow };

/// The table of buttons that play rewarded videos.
class VideoBtnManager : public Single<VideoBtnManager> {
public:
    /// Returns nullptr and logs a warning if there is no such button.
    static const VideoBtnData* GetVideoBtnData(int id);
    /// Replaces the rows of the table.
    static void SetVideoBtnData(std::map<int, VideoBtnData> rows) { Instance().table.Set(std::move(rows)); }
    /// Discards the rows, so that the next access reads the table again.
    static void Invalidate() { Instance().table.Forget(); }

private:
    LateTable<VideoBtnData> table{"VideoBtnConfig"};
};

}  // namespace sdk
