/*
 * Shows the player's collection on up to two sliding pages, one per open shelf. Load runs once: it
 * arranges the pages and starts a separate task per shelf, which adds its years one after the
 * other. Tabs and Show only move the slider, while OnSide, called after a slide, updates the look
 * of the tabs.
 */
#include "watersort/player/rewards/collection_page.h"

#include "common/widgets/vertical_layout.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"

namespace watersort {

namespace {
bool HasPictures() { return Collection::Instance().pictures.IsThere(); }
bool HasTrophies() { return Collection::Instance().trophies.IsThere(); }
}  // namespace

bool CollectionPage::IsThere() { return HasPictures() || HasTrophies(); }

void CollectionPage::InitializeComponent() {
    sides = Get<NorSliderScrollRect>("RewardScrollView");
    AddClick(Get<Button>("MvpuzzleRewardButton"), Bind<&CollectionPage::OnTab>(this), Side::Pictures);
    AddClick(Get<Button>("TrophyRewardButton"), Bind<&CollectionPage::OnTab>(this), Side::Trophies);
}

void CollectionPage::Load() {
    // isLoaded is set only if a shelf is open, so a call made before that doesn't prevent a later
    // one from loading.
    if (!IsThere() || std::exchange(isLoaded, true)) return;
    ShowSides();
    if (HasPictures()) tasks.Run(&CollectionPage::LoadYears, this, Side::Pictures);
    if (HasTrophies()) tasks.Run(&CollectionPage::LoadYears, this, Side::Trophies);
}

// ---- its two sides

/// Shows the tabs only if there are two sides.
void CollectionPage::ShowSides() {
    const bool hasBoth = HasPictures() && HasTrophies();
    Get("objLable")->SetActive(hasBoth);
    if (!HasPictures()) {
        Object& trophies = *Get("TrophyRewardContent")->Parent();
        trophies.MoveToBack();
        // With trophies alone there is just one page, so their container moves to where the first
        // page lies: x is -500 if a page is 1000 wide.
        trophies.transform.SetAnchoredPosition({-sides->perPageW / 2, 0});
    }
    sides->AddAfterSlideComCallBack(Bind<&CollectionPage::OnSide>(this));
    // Pages count from 1, like the values of CollectionSide, so a side can be cast to its page
    // number.
    sides->InitData(1, hasBoth ? 2 : 1);
}

void CollectionPage::Show(Side side) { sides->ShowPage(int(side), false); }

void CollectionPage::OnTab(Side side) {
    if (int(side) == sides->CurPage()) return;
    sides->ShowPage(int(side), true);
}

void CollectionPage::OnSide(int side) {
    const Color chosen(1, 1, 1), other = *Color::Parse("#65A7B8");
    const bool arePictures = side == int(Side::Pictures);
    Get("MvpuzzleRewardSelectImage")->SetActive(arePictures);
    Get("TrophyRewardSelectImage")->SetActive(!arePictures);
    Get<Text>("texMvpuzzleRewardButton")->SetColor(arePictures ? chosen : other);
    Get<Text>("texTrophyRewardButton")->SetColor(arePictures ? other : chosen);
}

Task<> CollectionPage::LoadYears(Side side) {
    const bool arePictures = side == Side::Pictures;
    const Collection& collection = Collection::Instance();
    // A shelf that reports itself open must also have `years` set, since calling an empty
    // std::function throws.
    const std::vector<CollectedYear> collected = (arePictures ? collection.pictures : collection.trophies).years();
    // Only the pictures control this notice; the trophies' task leaves it alone.
    if (arePictures) Get("objNoReward")->SetActive(collected.empty());
    const Ref<VerticalLayout_M> list = Get<VerticalLayout_M>(arePictures ? "RewardContent" : "TrophyRewardContent");
    for (const CollectedYear& each : collected) {
        Owned<RewardYearItem> year(new RewardYearItem());
        // A failed spawn ends the loading of this side only; the other side has its own task.
        if (!co_await year->Spawn("ui/MainMenu/items/RewardYearItem", &list->object)) co_return;
        year->sceneObject->MoveToFront();
        years.push_back(std::move(year));
        // The item is stored before the wait, so the page owns it while it fills. The other side's
        // task may append to `years` meanwhile, but that moves only the owning pointers, not the
        // item.
        co_await years.back()->Fill(each, arePictures);
        list->RefreshChildsLayout();
    }
}

}  // namespace watersort
