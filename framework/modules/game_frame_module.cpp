#include "framework/modules/game_frame_module.h"

#include "framework/log/c_log.h"
#include "framework/modules/start_failure.h"

namespace framework {

void GameFrameModule::Fail(const std::string& reason) {
    CLog::Error(reason);
    StartFailure::Show(Bind<&GameFrameModule::Init>(this));
}

}  // namespace framework
