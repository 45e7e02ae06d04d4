/*
 * Ties the list of ranks to its page, filling it when the page opens and emptying it before the
 * page closes.
 */
#include "watersort/player/ranks/rank_list_insert_ui.h"

#include "common/widgets/embedded_screen.h"

namespace watersort {

void RankList_insertUI::InitializeComponent() {
    content = Get<VerticalLayout_M>("Content");
    rankScrollView = Get<UIDragEventPass>("RankScrollView");
}

void RankList_insertUI::OnCreate() {
    MoveIntoHost(*this);
    // Argument 1 is the scroll view around all pages.
    rankScrollView->parentScroll = GetArg<Object*>(1);
}

void RankList_insertUI::OpenLater() { list.InitRankList(*content.Get()); }
void RankList_insertUI::CloseBefore() { list.CloseUIBefore(); }

}  // namespace watersort
