/*
 * Shows one finished picture with its name, its season and the date on which it was finished. The
 * index refers to Collection(), which is read again here.
 */
#include "watersort/extras/seasons/mvpuzzle_show_ui.h"

#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "watersort/extras/seasons/online_level_ctrl.h"
#include "watersort/extras/seasons/season_pictures.h"

#include <fmt/format.h>

namespace watersort {

void MvpuzzleShowUI::OnCreate() {
    MessagePopUp::OnCreate();
    const std::vector<SeasonPicture> collection = OnlineALevelCtrl::Instance().Collection();
    const auto place = size_t(GetArg<int>(0));
    // A negative index becomes a huge number in the cast, so this one check covers both ends of
    // the range.
    if (place >= collection.size()) return CloseSelf();
    const SeasonPicture& picture = collection[place];
    Get<Text>("texActivityName")->SetWords(LangModule::Get(picture.acticityNameKey));
    Get<Text>("texMvpuzzleName")->SetWords(fmt::format("— {} —", LangModule::Get(picture.murvaleNameKey)));
    Get<Text>("texGetTiem")->SetWords(LangModule::GetFormat("MvpuzzleGetTimeS", {picture.GetDayStr_Dot()}));
    ShowChapterPicture(Get<RawImage>("imgMurvale"), picture.showTexNameIndex);
}

}  // namespace watersort
