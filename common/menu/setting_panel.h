#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

namespace common {

/// The settings of the application, with a row for each function that the platform offers.
class SettingUI : public Component {
public:
    /// If there are no rows, the panel needn't be opened.
    static bool HasRows();

private:
    void Created() override;
    void Close() { object.SetActive(false); }
    void ShareApp();
};
DESCRIBE(SettingUI)

}  // namespace common
