#pragma once
#include "common/widgets/drag_event_pass.h"
#include "framework/screens/base_ui.h"
#include "watersort/player/ranks/rank_list.h"

namespace watersort {

/// The list of ranks, as a page of the home screen. Its arguments are the object of the page and the scroll view that
/// contains all pages.
class RankList_insertUI : public BaseUI {
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;

    Ref<VerticalLayout_M> content;
    Ref<UIDragEventPass> rankScrollView;
    RankList_insrtUICtrl list;
};

}  // namespace watersort
