#pragma once
#include "engine/core/describe.h"
#include "engine/core/session.h"
#include "framework/tables/late_table.h"
#include "sdk/sdk.h"

#include <map>
#include <string>

namespace sdk {

/// A button that plays a rewarded video.
struct VideoBtnData {
    int id = 0;
    int videFlag = 0;  ///< the placement
    int showType = 0;  ///< see BtnShowType
    int AudioId = 0;
    std::string Video_param1, Video_param2, ReportLable;

    int UniqueID() const { return id; }
};
DESCRIBE(VideoBtnData, id, videFlag, showType, AudioId, Video_param1, Video_param2, ReportLable)

enum class BtnState { Hide, ActiveNotClick, Active };
enum class BtnShowType { Condition, SingleShow, MultipleShow };

/// The buttons with rewarded videos.
class VideoBtnManager : public Single<VideoBtnManager> {
public:
    /// None, with a line, when there is no such button.
    static const VideoBtnData* GetVideoBtnData(int id);
    /// In place of those of the table.
    static void SetVideoBtnData(std::map<int, VideoBtnData> rows) { Instance().table.Set(std::move(rows)); }
    /// The next look reads the table anew.
    static void Invalidate() { Instance().table.Forget(); }

private:
    LateTable<VideoBtnData> table{"VideoBtnConfig"};
};

}  // namespace sdk
