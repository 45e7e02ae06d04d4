/*
 * Gives a festival's home button its countdown, and opens the festival screen while the festival
 * runs or the announcement in any other phase.
 */
#include "watersort/extras/festivals/festival_entry.h"

#include "framework/screens/ui_module.h"
#include "watersort/base/texts/time_texts.h"

namespace watersort {

std::string FestivalEntry::Words() { return GetMinSecStr_H(festival().NoticeTime(), true); }

void FestivalEntry::OnPressed() {
    const Festival& shown = festival();
    UIModule::Open(shown.CurPhase() == Festival::Phase::Running ? shown.kind.activityUI.screen
                                                                : shown.kind.noticeUI.screen);
}

}  // namespace watersort
