/*
 * Shows the player's gold, the running boosts and the boosts on offer above the village, and
 * grants a boost once its video has been watched. Events from the purse, the village, the places
 * and the boosts lead to ShowOffers or CountTo, which read the current state afresh instead of
 * taking it from the event. ShowOffers decides which buttons are visible and ends in Arrange,
 * which stacks them and lets Places hide the signs beneath. While a button plays its farewell,
 * `taken` overrides that decision.
 */
#include "parking/home/village/main_ui.h"

#include "common/widgets/watched_videos.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/animation.h"
#include "engine/ui/canvas.h"
#include "framework/effects/effect_module.h"
#include "framework/language/lang_module.h"
#include "framework/time/time_helper.h"
#include "parking/base/sound/sounds.h"
#include "parking/base/tables/setting_config.h"
#include "parking/base/tips/tip_text_ui.h"
#include "parking/global_event_type.h"
#include "parking/home/village/kelp_setting_ui.h"
#include "parking/home/village/places.h"
#include "parking/home/village/task_ui.h"
#include "parking/home/village/village_reports.h"
#include "parking/level/play/village_door.h"
#include "parking/player/record/user_data.h"
#include "parking/player/tasks/game_tasks.h"
#include "parking/player/village/build_areas.h"
#include "parking/player/village/village_purse.h"

namespace parking {

namespace {

constexpr float coinSeconds = 1;  ///< until the first flying coin arrives

/// Returns the gold of the third boost. It grows with the output of the place where the player last saw something too
/// expensive.
int GoldAtOnce() {
    // GoldAddY is a percentage of the output, added to the fixed GoldAddX. With GoldAddX 500,
    // GoldAddY 30 and an output of 2000, the boost brings 500 + 2000 * 30 / 100 = 1100.
    return Setting().GoldAddX + Village().Output(Places::Instance().UnaffordableArea()) * Setting().GoldAddY / 100;
}

bool IsUseful(Boost boost) {
    // A village with too little total output gets no offers, whatever the state of its places.
    if (Village().OutputOfAll() < Setting().CurrentOutPutSpeed) return false;
    switch (boost) {
        case Boost::MoreGold: return Village().PercentReady() >= Setting().BuffProductZ;
        case Boost::LessWaiting: return Village().PercentMaking() >= Setting().BuffCDZ;
        case Boost::GoldAtOnce: return Places::Instance().UnaffordableArea() != 0;
    }
    return false;
}

void Bring(Boost boost) {
    VillageReports::BoostWatched(boost);
    // If Use refuses, the player gets a message instead of the boost, and nothing is saved.
    if (!BoostVideos().Use(boost)) return TipTextUI::Say(LangModule::Get("KELPS_MainUI_VideoClickCD"));
    if (boost == Boost::GoldAtOnce)
        VillagePurse().Earn(GoldAtOnce());
    else
        Buffs().Add(boost);
    DataManagerPool::Instance().SaveSoon();
}

}  // namespace

void MainUI::InitializeComponent() {
    const auto wordsOf = [](const Ref<Object>& panel, std::string_view name) {
        return Ref<Text>(panel->FindBelow(name)->Get<Text>());
    };
    // The indexes must match the values of Boost, because ShowBuffs and Arrange convert between
    // them.
    for (const auto& [place, name] : {std::pair{0, "buff1"}, {1, "buff2"}}) {
        Ref<Object> panel = Get(name);
        buffs[size_t(place)] = {panel, wordsOf(panel, "textBuffExplain"), wordsOf(panel, "textBuffValue")};
    }
    offers = {Get<UIVideoBtn>("btnStimulateVideo1"), Get<UIVideoBtn>("btnStimulateVideo2"),
              Get<UIVideoBtn>("btnStimulateVideo3")};
    textVideoName = Get<Text>("textVideoName");
    goldIcon = Get("goldIcon");
    taskRp = Get("taskRp");
}

void MainUI::OnCreate() {
    AddClick(Get<Button>("btnSetting"), Delegate<void()>(this, [] { UIModule::Show<KELPSettingUI>(); }));
    AddClick(Get<Button>("btnTask"), Delegate<void()>(this, [] { UIModule::Show<TaskUI>(); }));
    AddClick(Get<Button>("btnHome"), Delegate<void()>(this, [] {
                 MsgDispatcher::SendMessage(GlobalEventType::GlobalChangeGame, GamePart::Levels);
             }));
    for (const Boost boost : allBoosts) {
        // The boost is granted even if this screen is gone by the end of the video; only the
        // farewell of the button needs the screen. Bring can lead to ShowOffers through
        // Buffs().onChanged, and it is `taken`, set in ShowTaken, that keeps the button visible
        // then.
        AddWatched(offers[size_t(boost)], *this, [boost](const Ref<MainUI>& self) {
            if (self) self->tasks.Run(&MainUI::ShowTaken, self.Get(), boost);
            Bring(boost);
        });
    }
    // Places hides the village signs that lie under these elements. A new widget that can overlap
    // signs has to be added here.
    Places::Instance().covers = {Get("btnSetting"),  Get("gold"),        Get("btnHome"),
                                 Get("btnTask"),     buffs[0].panel,     buffs[1].panel,
                                 &offers[0]->object, &offers[1]->object, &offers[2]->object};
    gold.Show(Get<Text>("textGoldCount"), Player().GetGold());
    ShowBuffs();

    MsgDispatcher::AddEventListener(GlobalEventType::UserGoldChange, Bind<&MainUI::OnGold>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::TaskProgress, Bind<&MainUI::OnTasks>(this));
    Places::Instance().onCollected.Add(Bind<&MainUI::OnCollected>(this));
    Places::Instance().onUnaffordable.Add(Bind<&MainUI::ShowOffers>(this));
    Buffs().onChanged.Add(Bind<&MainUI::ShowBuffs>(this));
    BoostVideos().onRested.Add(Bind<&MainUI::ShowOffers>(this));
    Village().onChanged.Add(Delegate<void(int)>(this, [this](int) { ShowOffers(); }));
    tasks.Run(&MainUI::ShineOnOffers, this);
    tasks.Run(&MainUI::WaitForTasks, this);
}

// ---- gold

void MainUI::CountTo(float delay) { gold.RunTo(Player().GetGold()).After(delay).OnRealTime(); }

void MainUI::OnCollected(Vec2 screen) {
    const Object& root = *UIModule::GetUI<MainUI>()->sceneObject.Get();
    // The tapped point goes from screen to canvas to world coordinates, since the coins fly
    // between two world positions.
    const Vec3 from = root.transform.ToWorld(Vec3(Canvas::ToRect(root, screen), 0));
    MsgDispatcher::SendMessage(GlobalEventType::FlyGold, from, goldIcon->transform.WorldPosition());
    // The target is the gold that the player has at this moment, so it must be credited before
    // OnCollected runs. The delay holds the number back until the first coin arrives, together
    // with the punch of the icon.
    CountTo(coinSeconds);
    PunchScale(*goldIcon.Get(), .25f, .5f, 4).After(coinSeconds).OnRealTime();
}

// ---- boosts

void MainUI::ShowBuffs() {
    for (size_t i = 0; i < buffs.size(); ++i) {
        const int left = Buffs().Left(Boost(i));
        buffs[i].panel->SetActive(left > 0);
        buffs[i].left->SetWords(TimeHelper::ToHHMMSS(left));
        buffs[i].words->SetWords(BuffManager::Explain(Boost(i)));
    }
    ShowOffers();  // a boost that has run out may be offered again
}

void MainUI::ShowOffers() {
    for (const Boost boost : allBoosts) {
        Object& button = offers[size_t(boost)]->object;
        // A boost must help now, have a video on offer and not be running already.
        const bool isOffered = IsUseful(boost) && BoostVideos().IsOffered(boost) && !Buffs().Runs(boost);
        const bool isShown = isOffered || taken == boost;
        // Only the change from hidden to visible is reported, so the many repeated calls do not
        // count the same offer again.
        if (isShown && !button.IsActive()) VillageReports::BoostShown(boost);
        button.SetActive(isShown);
    }
    // The amount depends on the last place that was too expensive and on its output, so the text
    // is renewed with each call.
    textVideoName->SetWords(LangModule::GetFormat("KELPS_MainUI_Video3Name", {std::to_string(GoldAtOnce())}));
    Arrange();
}

std::pair<float, float> MainUI::OffersSpan() const {
    constexpr float aboveMiddle = 80, belowMiddle = 105;
    float begin = 0, end = 0;
    for (const Ref<UIVideoBtn>& offer : offers) {
        if (!offer || !offer->object.IsActive()) continue;
        const float middle = -offer->object.transform.AnchoredPosition().y;
        // An `end` of 0 marks that no active button has been found yet. The offers are visited
        // from top to bottom, so the first sets the beginning and the last the end: buttons at
        // -280 and -470 give 280 - 80 = 200 and 470 + 105 = 575.
        if (end == 0) begin = middle - aboveMiddle;
        end = middle + belowMiddle;
    }
    return {begin, end};
}

/// Arranges the boosts in a column. An active boost takes the place of its button.
void MainUI::Arrange() {
    // Hidden rows leave no gap. If only the first and third boosts are visible, they stand at -280
    // and -470, and the third moves to -660 when the second appears.
    constexpr float first = -280, step = -190;
    float y = first;
    for (size_t i = 0; i < offers.size(); ++i) {
        // The button and the panel of one boost can both be active while the button disappears.
        // They share a row, so `y` advances once for the pair.
        Object* const looks[] = {&offers[i]->object, i < buffs.size() ? buffs[i].panel.Get() : nullptr};
        bool isShown = false;
        for (Object* look : looks) {
            if (!look || !look->IsActive()) continue;
            look->transform.SetAnchoredPosition({look->transform.AnchoredPosition().x, y});
            isShown = true;
        }
        if (isShown) y += step;
    }
    // Has to come after the moves, because which signs are covered depends on the final positions.
    Places::Instance().HideCoveredSigns();
}

Task<> MainUI::ShowTaken(Boost boost) {
    taken = boost;
    const Ref<Animation> going = offers[size_t(boost)]->object.Get<Animation>();
    const Ref<AlphaGroup> button = going->object.Get<AlphaGroup>();
    button->usable = false;  // another video would bring nothing
    co_await NextFrame();    // the gold is paid by then
    if (boost == Boost::GoldAtOnce) OnCollected(Canvas::ToScreen(going->object, going->transform.Rect().Center()));
    going->Play();
    co_await RealSeconds(going->Length());
    // `taken` must be empty before ShowOffers, or the button would stay visible after its
    // animation. It becomes usable again only at the very end, ready for the next offer.
    taken.reset();
    ShowOffers();
    going->Stop();
    button->usable = true;
}

Task<> MainUI::ShineOnOffers() {
    constexpr int twinkle = 2;
    for (;;) {
        // The setting is read in each round, and the wait comes first, so nothing twinkles right
        // after the screen opens.
        co_await RealSeconds(Setting().BuffEffectCD);
        for (const Ref<UIVideoBtn>& offer : offers)
            if (offer->object.IsActive()) EffectModule::Show(twinkle, offer->object);
    }
}

// ---- tasks

Task<> MainUI::WaitForTasks() {
    // The wait is in the step of the loop, so the first check happens at once.
    for (;; co_await RealSeconds(1)) ShowTaskPoint();
}

void MainUI::ShowTaskPoint() { taskRp->SetActive(Tasks().IsAnyComplete()); }

}  // namespace parking
