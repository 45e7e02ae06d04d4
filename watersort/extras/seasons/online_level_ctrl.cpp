/*
 * Runs the seasons: finds the current one in the calendar, chooses its levels, records wins and
 * turns finished chapters into collected pictures. RefreshSeason() is the centre of it and starts
 * a season whose id differs from the saved one. Levels are numbered from 1 through all chapters,
 * and a number leads to a text in curlevelIndexs. A win copies that text to curComLevelIndexs,
 * from which Chapters() counts the progress anew on each call. The season found and the level just
 * won are kept in memory only.
 */
#include "watersort/extras/seasons/online_level_ctrl.h"

#include "common/base/utility_ways.h"
#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/tools/days.h"
#include "watersort/base/tools/lists.h"
#include "watersort/base/tools/numbers.h"
#include "watersort/extras/seasons/mvpuzzle_show_ui.h"
#include "watersort/extras/seasons/season_pictures.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
constexpr PopUIType puzzle{.place = 34, .name = "OnlineLevelPuzzleUI"};
}  // namespace

// The dashes separate the four parts for Read(), so the name keys mustn't contain any. OnInit()
// drops entries that don't have exactly three.
std::string SeasonPicture::RecordGetInfo() const {
    return fmt::format("{}-{}-{}-{}/{}/{}", murvaleNameKey, showTexNameIndex, acticityNameKey, year, month, day);
}

SeasonPicture SeasonPicture::Read(std::string_view text) {
    std::vector<std::string_view> parts = Split(text, '-');
    // Text with missing parts is padded here, as is the date below, so that the indexes that
    // follow exist.
    parts.resize(4);
    std::vector<int> date = NumbersIn(parts[3], '/');
    date.resize(3);
    const int picture = ParseNumber<int>(parts[1]).value_or(0);
    return {std::string(parts[0]), picture, std::string(parts[2]), date[0], date[1], date[2]};
}

std::string SeasonPicture::GetDayStr_Dot() const { return fmt::format("{}.{:02}.{:02}", year, month, day); }

OnlineALevelCtrl::OnlineALevelCtrl()
    : SideMode(LevelModelType::OnlineTimeLevel, {.next = "OnlineLevelExitBtn", .exit = "TrophyGBack_btn"}) {}

// The cast relies on this class being the mode that is registered for OnlineTimeLevel.
OnlineALevelCtrl& OnlineALevelCtrl::Instance() {
    return static_cast<OnlineALevelCtrl&>(*LevelControl::Instance().Mode(LevelModelType::OnlineTimeLevel));
}

OnlineALevelData& OnlineALevelCtrl::Data() { return DataManagerPool::Of<OnlineALevelManager>().data; }

void OnlineALevelCtrl::OnInit() {
    SideMode::OnInit();
    // Removes damaged pictures.
    std::erase_if(Data().getMvpuzzleRecord,
                  [](const std::string& picture) { return std::ranges::count(picture, '-') != 3; });
    if (IsOn()) RefreshSeason();
}

// ---- the calendar

Season::Phase OnlineALevelCtrl::RefreshSeason() {
    const DateTime now = UtilityWays::GetCurDataTime();
    // Has to come before the search below. After it, `season` would no longer be the one that
    // ended, and the end would go unreported.
    if (season && now > season->ends) GameReports::ReportActivityCom(ActivityLevelType::OnlineTimeActivity);
    if (!season || now > season->ends) season = FindSeason(now);
    if (!season) return Season::Phase::Hidden;
    const Season::Phase phase = season->At(now);
    if (phase != Data().curDairlyState) {  // not on each call, which would change the save every time
        Data().curDairlyState = phase;
        Data().curTimeDown = phase == Season::Phase::Hidden ? 0 : SecondsLeft();
        Data().exitTimeSpan = UtilityWays::GetCurTimeSpan();
    }
    // StartSeason() replaces the level lists and the selection, so it waits while the player is in
    // the mode. The saved id stays different until then, and a later call starts the season.
    if (phase != Season::Phase::Hidden && Data().season != season->config->id && !isInModelState) StartSeason();
    return phase;
}

void OnlineALevelCtrl::ReadCalendar() {
    // Without the reset, the season found earlier would be kept with its old dates until it ends.
    // The chosen levels stay if the same season is found again.
    season.reset();
    RefreshSeason();
}

int OnlineALevelCtrl::SecondsLeft() const { return season ? season->SecondsLeft(UtilityWays::GetCurDataTime()) : 0; }

void OnlineALevelCtrl::StartSeason() {
    OnlineALevelData& data = Data();
    // Chapters() looks up the season by this id, so it must be set before the call below. The
    // counts of won levels in that result still come from the old lists, but only the configs are
    // used.
    data.season = season->config->id;
    data.curActivityNameKey = season->config->nameLangKey;
    data.isFirstPre = false;
    std::vector<const OnlineLvChapterConfig*> chapters;
    for (const Chapter& chapter : Chapters()) chapters.push_back(chapter.config);
    CirParamRecordInfo repeats(data.cirParamRecord, table.Rows());
    // Only the wins of this season are cleared. The table rows won in any season remain in
    // curComLevelConfigIndexs, which the selection below receives.
    data.curlevelIndexs.clear();
    data.curComLevelIndexs.clear();
    for (const SeasonLevel& level : SelectChapterLevels(table.Rows(), chapters, data.curComLevelConfigIndexs, repeats))
        data.curlevelIndexs.push_back(WriteSeasonLevel(level));
    data.curLevelIndex = 1;
    data.haveFirstPopStartUI = data.haveShowGuide = false;
    // The number belongs to the previous season and would uncover a wrong piece in the new one.
    wonLevel = 0;
    ForgetLevels();
    SaveState();
}

/// Unlocks the mode without an announcement, since each season has its own.
void OnlineALevelCtrl::CheckModelUnlock() {
    if (IsOn() && !State().isUnlocked && ReachedLevel() > LastLevelWithout()) Unlock();
}

// The exchange sets the flag and returns its old value, so just the first call in a season gives
// true. StartSeason() clears both flags.
bool OnlineALevelCtrl::TakeAnnouncement() { return !std::exchange(Data().haveFirstPopStartUI, true); }
bool OnlineALevelCtrl::TakeGuide() { return !std::exchange(Data().haveShowGuide, true); }

// ---- pictures and pieces

std::vector<OnlineALevelCtrl::Chapter> OnlineALevelCtrl::Chapters() const {
    // Chapters of 4 and 9 levels get the numbers 1 to 4 and 5 to 13. The result is a snapshot,
    // whose counts don't follow later wins.
    std::vector<Chapter> chapters;
    const OnlineLvActivityConfig* row = TableOf<OnlineLvActivityConfig>().Find(Data().season);
    int next = 1;
    for (const int id : row ? row->chapterIDs : std::vector<int>()) {
        const OnlineLvChapterConfig* config = TableOf<OnlineLvChapterConfig>().Find(id);
        // A missing row takes up no numbers. StartSeason() chooses the levels from this same list,
        // so both skip the same chapters.
        if (!config) continue;
        Chapter& chapter = chapters.emplace_back(config, next);
        next += config->levelNum;
        for (int level = chapter.firstLevel; level < next; ++level) chapter.comLevelNum += CheckLevelIsCom(level);
    }
    return chapters;
}

// Wins are found by the text of the level, so two numbers with equal texts would count as won
// together. Numbers outside the list aren't won.
bool OnlineALevelCtrl::CheckLevelIsCom(int level) const {
    const std::vector<std::string>& levels = Data().curlevelIndexs;
    return level >= 1 && level <= int(levels.size()) &&
           std::ranges::count(Data().curComLevelIndexs, levels[size_t(level - 1)]) > 0;
}

std::optional<SeasonLevel> OnlineALevelCtrl::CurLevel() const {
    const std::vector<std::string>& levels = Data().curlevelIndexs;
    const int number = CurLevelIndex();
    // The list is empty until the first season has started.
    if (number < 1 || number > int(levels.size())) return std::nullopt;
    return ReadSeasonLevel(levels[size_t(number - 1)]);
}

const LevelConfig* OnlineALevelCtrl::GetModelLevelConfig() const {
    const std::optional<SeasonLevel> level = CurLevel();
    // Without a selected level, row 0 is looked up. Callers have to expect nullptr, as Subtitle()
    // does.
    return table.Find(level ? level->levelIndex : 0);
}

int OnlineALevelCtrl::CurCirMixParam() const { return CurLevel() ? CurLevel()->cirParam : 0; }

bool OnlineALevelCtrl::IsMaskLevel() const {
    const std::vector<Chapter> chapters = Chapters();
    const auto chapter =
        std::ranges::find_if(chapters, [this](const Chapter& each) { return each.Has(CurLevelIndex()); });
    // The mask is a property of the chapter and applies to all its levels.
    return chapter != chapters.end() && chapter->config->DiffType == DiffType::Mask;
}

std::string OnlineALevelCtrl::Subtitle() const {
    constexpr std::string_view grades[] = {"OnlineLevelDiff_e", "OnlineLevelDiff_m", "Home_Diff01", "Home_Diff02"};
    const LevelConfig* level = GetModelLevelConfig();
    // Grades 1 to 3 choose their own text, so 2 gives "Home_Diff01". Any other grade, or no level,
    // gives the first text.
    return LangModule::Get(grades[level && level->diffType > 0 && level->diffType < 4 ? level->diffType : 0]);
}

// ---- a piece is uncovered

void OnlineALevelCtrl::ComOneLevel() {
    OnlineALevelData& data = Data();
    // Also set when a level is won again. The puzzle screen fetches it with TakeWonLevel().
    wonLevel = data.curLevelIndex;
    // A repeated win is neither recorded nor reported, and it doesn't collect the picture a second
    // time.
    if (const std::optional<SeasonLevel> level = CurLevel(); level && !CheckLevelIsCom(wonLevel)) {
        AddOnce(data.curComLevelConfigIndexs, level->levelIndex);
        data.curComLevelIndexs.push_back(WriteSeasonLevel(*level));
        GameReports::ReportActivitySuc(ActivityLevelType::OnlineTimeActivity);
        // Runs after the win was added, since the chapters count it from the list. The win of the
        // last open level thus makes IsCom() true.
        for (const Chapter& chapter : Chapters())
            if (chapter.Has(wonLevel) && chapter.IsCom()) CollectPicture(*chapter.config);
    }
    SideMode::ComOneLevel();
}

void OnlineALevelCtrl::CollectPicture(const OnlineLvChapterConfig& chapter) {
    GameReports::ReportActivityReward(ActivityLevelType::OnlineTimeActivity, chapter.showTexNameIndex);
    const std::vector<int> today = WriteDate(Today());
    const OnlineLvActivityConfig* row = TableOf<OnlineLvActivityConfig>().Find(Data().season);
    // The record holds the keys of both names, so it can be shown in whatever language is set
    // later and without the table row of its season.
    const SeasonPicture picture{
        chapter.nameLangKey, chapter.showTexNameIndex, row ? row->nameLangKey : "", today[0], today[1], today[2]};
    Data().getMvpuzzleRecord.push_back(picture.RecordGetInfo());
}

std::vector<SeasonPicture> OnlineALevelCtrl::Collection() const {
    std::vector<SeasonPicture> pictures;
    // Pictures keep the order in which they were finished. Their index here is the `place` that
    // OnShelf() and MvpuzzleShowUI take.
    for (const std::string& text : Data().getMvpuzzleRecord) pictures.push_back(SeasonPicture::Read(text));
    return pictures;
}

CollectedThing OnlineALevelCtrl::OnShelf(int place) const {
    // `place` must be a valid index, as it isn't checked here.
    const SeasonPicture picture = SeasonPicture::Read(Data().getMvpuzzleRecord[size_t(place)]);
    // The callbacks copy the number and the place, because `picture` is gone when they are called.
    return {.showPicture =
                [number = picture.showTexNameIndex](const Ref<RawImage>& image) { ShowChapterPicture(image, number); },
            .size = Vec2(358),
            .name = LangModule::Get(picture.murvaleNameKey),
            .time = picture.GetDayStr_Dot(),
            .onPressed = {&Instance(), [place] { UIModule::Show<MvpuzzleShowUI>(place); }}};
}

/// Also opens the screen with the pictures again, if the season still runs.
void OnlineALevelCtrl::OpenHome(PageType page, bool levelUp) {
    // The phase is determined again, since the season may have ended during the level.
    if (RefreshSeason() == Season::Phase::Running) HomePopUps::Instance().AddInPopUI(puzzle);
    SideMode::OpenHome(page, levelUp);
}

}  // namespace watersort
