#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

namespace common {

/// The settings of the application: a row for everything that the platform offers.
class SettingUI : public Component {
public:
    /// Without any there is nothing to open.
    static bool HasRows();

private:
    void Created() override;
    void Close() { object.SetActive(false); }
    void ShareApp();
};
DESCRIBE(SettingUI)

}  // namespace common
