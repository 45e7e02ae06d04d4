/*
 * Runs the use of a prop from the button press to payment. Use, UseDirect and UseItemByAD end in
 * Start or add to the stock, and Start hands over to the derived class's PropOperate. That effect
 * calls Pay when it changes the board and UseOver when it is done. `isStartUse`, `isUsing` and the
 * stock together decide through State which face the button shows.
 */
#include "watersort/level/props/main_fun_prop_control.h"

#include "common/items/stock.h"
#include "framework/log/c_log.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/items/item_changes.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

namespace watersort {

MainFunPropControl::MainFunPropControl(ItemType type, PropHost& host)
    : propType(type), itemConfig(GetItemConfigByItemType(type)), host(host) {
    if (!itemConfig) CLog::Error(fmt::format("不存在道具配置：{}", ToName(type)));
}

// ---- stock

void MainFunPropControl::CheckUnlockItem() {
    MainFunPropData& data = Data();
    if (data.isUnlock || !itemConfig || LevelControl::Instance().CurLevelIndex() < itemConfig->UnlockLv) return;
    data.isUnlock = isNew = true;
    AddItemNum(itemConfig->InitItemNum, false);  // added, since the player may have got some as presents before
}

void MainFunPropControl::AddItemNum(int amount, bool isReported) {
    if (isReported)
        AddProp(propType, amount);
    else
        Data().curHaveNum = ClampedSum(CurHaveNum(), amount);
}

// The change goes out with the number that is left, so Pay lowers the stock before it calls this.
void MainFunPropControl::ReportItemCost(int amount) const {
    ItemChanges::Instance().onChange({propType, -amount, CurHaveNum()});
}

// ---- use

bool MainFunPropControl::IsCanClickItem() const {
    // CheckWaterOperateIsOver is also false while there are no tubes, so a prop can't be started
    // without a board.
    return !isStartUse && !isUsing && CupCtrl::Instance().CheckWaterOperateIsOver();
}

void MainFunPropControl::Use(int amount) {
    if (CurHaveNum() >= amount && IsCanClickItem()) Start(amount);
}

void MainFunPropControl::UseDirect(int amount, bool isReported) {
    Start(0);
    if (isReported) ReportItemCost(amount);
}

void MainFunPropControl::Start(int newPrice) {
    CLog::Log(fmt::format("使用道具:{}", ToName(propType)));
    CupCtrl::Instance().PutDown();
    isStartUse = true;
    // Set before PropOperate, which may call Pay and UseOver before it returns.
    price = newPrice;
    if (!QuickPass::Instance().startQuickPass) AudioCtrl::PlayAudio(AudioDefine::propSound);
    PropOperate();
}

void MainFunPropControl::Pay() {
    if (price == 0) return;
    Data().curHaveNum -= price;
    // The exchange clears the price, so a second Pay in the same use takes nothing.
    ReportItemCost(std::exchange(price, 0));
}

void MainFunPropControl::UseItemByAD() {
    // With AddNumByAD 2 the player gets 2 props. With 0 and a board on screen the prop is used
    // once, free. With 0 and no board, max(0, 1) gives 1 prop to keep.
    const int gain = itemConfig ? itemConfig->AddNumByAD : 0;
    const bool hasLeft = CupCtrl::Instance().Cups().empty();  // then the player keeps the prop for another level
    if (gain != 0 || hasLeft)
        AddItemNum(std::max(gain, 1), true);
    else
        UseDirect(1, false);
}

// ---- button

ItemState MainFunPropControl::State() const {
    const bool isBusy = isStartUse || isUsing;
    if (isStartForceGuide && !isBusy) return ItemState::ForceGuide;
    if (CurHaveNum() > 0) return isBusy ? ItemState::NormalBtnGray : ItemState::NormalBtn;
    return isBusy ? ItemState::VideoBtnGray : ItemState::VideoBtn;
}

}  // namespace watersort
