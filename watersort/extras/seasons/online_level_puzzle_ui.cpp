/*
 * Shows the pictures of the season one at a time, each covered by the pieces whose levels aren't
 * won, and starts the chosen level. OnCreate() copies the chapters and takes the level just won,
 * and ShowChapter() then builds each page with MakePieces(). The selected level is kept in the
 * controller, not in this screen. A task updates the remaining time each second and closes the
 * screen when the season no longer runs.
 */
#include "watersort/extras/seasons/online_level_puzzle_ui.h"

#include "common/widgets/banner.h"
#include "engine/scene/template.h"
#include "engine/ui/button.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/seasons/season_pictures.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/player/levels/game_reports.h"

#include <fmt/format.h>

#include <cmath>

namespace watersort {

namespace {
constexpr float pictureSide = 600;
constexpr std::string_view shelf = "AchievementUI";  ///< shows the finished pictures
}  // namespace

void OnlineLevelPuzzleUI::InitializeComponent() {
    obj = Get("obj");
    forms = Get<BlockTexture>("imgMvPuzzle");
    objSelectTab = Get("objSelectTab");
    texTime = Get<Text>("texTime");
}

void OnlineLevelPuzzleUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().ShowWith(sceneObject);
    chapters = Seasons().Chapters();
    if (chapters.empty() || !Seasons().CurSeason()) return CloseSelf();
    Get<Text>("texActivityName")->SetWords(LangModule::Get(Seasons().CurSeason()->config->nameLangKey));
    // Taking the number also clears it, so the piece flies off in one opening of the screen only.
    // ShowChapter() needs it, and it needs the dots as well, which is why both come first.
    uncovered = Seasons().TakeWonLevel();
    MakeDots();
    ShowChapter(StartingChapter(uncovered));
    // The collection is reached through the home screen, so the button is hidden when that isn't
    // open.
    Get("btnTrophy")->SetActive(UIModule::GetUI<HomeMenuUI>() && Screens::Find(shelf));
    tasks.Run(&OnlineLevelPuzzleUI::RefreshTime, this);
}

void OnlineLevelPuzzleUI::CloseBefore() {
    for (const auto& piece : pieces) piece->Dispose();
    pieces.clear();
}

Task<> OnlineLevelPuzzleUI::RefreshTime() {
    // Asks for the phase anew each time, which is how the end of the season is noticed while the
    // screen is open.
    while (Seasons().RefreshSeason() == Season::Phase::Running) {
        texTime->SetWords(GetTimeCountLangStr(Seasons().SecondsLeft()));
        co_await RealSeconds(1);
    }
    CloseSelf();
}

// ---- one picture at a time

/// Returns the chapter of the level that was just won, otherwise the first one that isn't finished.
int OnlineLevelPuzzleUI::StartingChapter(int wonLevel) const {
    // After a win in a chapter of levels 1 to 4, that chapter is shown even if it is now finished,
    // so that the last piece can be seen leaving. If nothing was won and all chapters are
    // finished, the first one is shown.
    for (size_t i = 0; i < chapters.size(); ++i)
        if (wonLevel > 0 ? chapters[i].Has(wonLevel) : !chapters[i].IsCom()) return int(i);
    return 0;
}

void OnlineLevelPuzzleUI::MakeDots() {
    // A single picture needs no dots to choose from.
    if (chapters.size() < 2) return;
    for (int i = 0; i < int(chapters.size()); ++i) {
        const Ref<Button> dot = Template::Get("prefabs/btnChapterNode").Instantiate(objSelectTab.Get()).Get<Button>();
        AddClick(dot, Bind<&OnlineLevelPuzzleUI::ShowByDot>(this), i);
    }
}

void OnlineLevelPuzzleUI::ShowChapter(int index) {
    curChapterIndex = index;
    const OnlineALevelCtrl::Chapter& chapter = chapters[size_t(index)];
    const int last = int(chapters.size()) - 1;
    // Dots are in the order of the chapters, and the first child of each is the mark of the
    // current page. Other children in objSelectTab would upset this.
    for (int i = 0; i < objSelectTab->ChildCount(); ++i)
        objSelectTab->Child(i).Child(0).Get<Image>()->SetAlpha(i == index ? 1 : 0);
    Get("btnPre")->SetActive(index > 0);
    Get("btnNext")->SetActive(index < last);
    Get("btnStart")->SetActive(!chapter.IsCom());
    Get("texCom")->SetActive(chapter.IsCom());
    Get<Text>("texPro")->SetWords(fmt::format("{}/{}", chapter.comLevelNum, chapter.config->levelNum));
    Get<Text>("texPuzzleName")->SetWords(fmt::format("— {} —", LangModule::Get(chapter.config->nameLangKey)));
    MakePieces();
}

/// Shows the picture, covered by the pieces whose levels aren't won.
void OnlineLevelPuzzleUI::MakePieces() {
    // The pieces are disposed of first. The loop below then clears what is left, such as the
    // previous picture.
    for (const auto& piece : pieces) piece->Dispose();
    pieces.clear();
    Object& place = forms->object;
    while (place.ChildCount() > 0) place.Child(0).DestroyNow();
    // Created before the pieces, so that they lie over it.
    Object& picture = Object::Create("picture", &place);
    picture.transform.SetSize(Vec2(pictureSide));
    const OnlineALevelCtrl::Chapter& chapter = chapters[size_t(curChapterIndex)];
    ShowChapterPicture(&picture.Add<RawImage>(), chapter.config->showTexNameIndex);

    // 9 levels make a grid of 3. The number of levels should be a square from 4 to 36, as FormOf()
    // has shapes only for 2 to 6 pieces on a side.
    const int gridSize = int(std::lround(std::sqrt(chapter.config->levelNum)));
    for (int i = 0; i < chapter.config->levelNum; ++i) {
        // Pieces go up column by column, like the tables of shapes. In a grid of 3 that starts
        // with level 5, i = 5 is level 10 in column 1, row 2.
        const int level = chapter.firstLevel + i, column = i / gridSize, row = i % gridSize;
        const bool isJustWon = level == uncovered;
        const TextureType* form = forms->FormOf(column, row, gridSize);
        // A won level has no piece, except the one just won, which is made once more to fly off.
        if (!form || (Seasons().CheckLevelIsCom(level) && !isJustWon)) continue;
        MVBlockItem& piece = *pieces.emplace_back(new MVBlockItem());
        piece.BindObject(Template::Get("ui/MainMenu/items/MVBlockItem").Instantiate(&place));
        piece.SetData(level, *form, column, row, gridSize, pictureSide);
        // This piece can't be clicked. It stays in `pieces` until the next page or the closing of
        // the screen disposes of it.
        if (isJustWon) {
            piece.FlyOff();
            continue;
        }
        AddClick(piece.sceneObject, Bind<&OnlineLevelPuzzleUI::ChooseLevel>(this), level);
    }
    // Otherwise the piece would fly off again when the player turns back to this page.
    uncovered = 0;

    // The start button must lead to an open level of the picture on show. If levels 5 to 13 are
    // here, 5 and 6 are won and level 2 is selected, the loop selects 7.
    const bool isChosenHere =
        chapter.Has(Seasons().CurLevelIndex()) && !Seasons().CheckLevelIsCom(Seasons().CurLevelIndex());
    for (int i = 0; i < chapter.config->levelNum && !isChosenHere; ++i)
        if (!Seasons().CheckLevelIsCom(chapter.firstLevel + i)) {
            Seasons().Select(chapter.firstLevel + i);
            break;
        }
    // Levels count from 1, so 0 highlights no piece of a finished picture.
    const int chosen = chapter.IsCom() ? 0 : Seasons().CurLevelIndex();
    for (const auto& piece : pieces) piece->RefreshSelect(chosen);
}

// ---- buttons

void OnlineLevelPuzzleUI::AfterOpenAnim() {
    // These buttons are connected after the opening animation and do nothing before it ends.
    AddClick(Get<Button>("btnExit"), Bind<&OnlineLevelPuzzleUI::CloseSelf>(this));
    AddClick(Get<Button>("btnPre"), Bind<&OnlineLevelPuzzleUI::TurnPage>(this), -1);
    AddClick(Get<Button>("btnNext"), Bind<&OnlineLevelPuzzleUI::TurnPage>(this), 1);
    AddClick(Get<Button>("btnStart"), Bind<&OnlineLevelPuzzleUI::Start>(this));
    AddClick(Get<Button>("btnTrophy"), Bind<&OnlineLevelPuzzleUI::GoToCollection>(this));
}

void OnlineLevelPuzzleUI::ChooseLevel(int level) {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    // Stored in the controller, so the choice outlasts this screen and Start() needs no argument.
    Seasons().Select(level);
    for (const auto& piece : pieces) piece->RefreshSelect(level);
}

void OnlineLevelPuzzleUI::TurnPage(int step) { ShowByDot(curChapterIndex + step); }

void OnlineLevelPuzzleUI::ShowByDot(int index) {
    // TurnPage() relies on this check at the first and last picture. The current page isn't built
    // again.
    if (index == curChapterIndex || index < 0 || index >= int(chapters.size())) return;
    ShowChapter(index);
}

void OnlineLevelPuzzleUI::Start() {
    // Enters the mode with the level that ChooseLevel() or MakePieces() has selected.
    Seasons().EnterModel();
    GameReports::ReportActivityStart(ActivityLevelType::OnlineTimeActivity, 0, 0);
    UIModule::CloseForName("HomeMenuUI");
    CloseSelf();
}

void OnlineLevelPuzzleUI::GoToCollection() {
    // This screen closes even if the home screen is gone by now.
    if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) home->ShowCollection(CollectionSide::Pictures);
    CloseSelf();
}

}  // namespace watersort
