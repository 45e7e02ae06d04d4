/*
 * Ties the login flag to saving: ending a login also runs a postponed save.
 */
#include "framework/data/login_state.h"

#include "framework/data/data_manager_pool.h"

namespace framework {

void ILoginProcedure::SetLogining(bool logining) {
    isLogining = logining;
    DataManagerPool::Instance().SetSaveDisabled(logining);
}

}  // namespace framework
