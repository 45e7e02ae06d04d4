/*
 * Keeps the settings in a shared object, with the defaults of SettingConfig if reading them gives
 * no value.
 */
#include "sorting/base/tables/setting_config.h"

#include "common/base/single_class.h"
#include "framework/tables/config_read.h"

namespace sorting {

const SettingConfig& Setting() {
    struct Kept : SingleClass<Kept> {
        SettingConfig values = ConfigRead::Single<SettingConfig>().value_or(SettingConfig());
    };
    return Kept::Instance().values;
}

}  // namespace sorting
