#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

namespace common {

/// The settings of the application, with a row for each function that the platform offers.
class SettingUI : public Component {
public:
    /// Whether the platform offers any function that has a row. If not, the panel would be empty.
    static bool HasRows();

private:
    void Created() override;
    void Close() { object.SetActive(false); }
    void ShareApp();
};
DESCRIBE(SettingUI)

}  // namespace common
