#include "common/kinds.h"

#include "common/widgets/drag_event_pass.h"
#include "common/widgets/grid_layout.h"
#include "common/widgets/mid_layout.h"
#include "common/widgets/nor_slider.h"
#include "common/widgets/nor_slider_scroll_rect.h"
#include "common/widgets/u_scroll_rect.h"
#include "common/widgets/vertical_layout.h"

namespace common {

void RegisterCommonKinds() {
    // Lists and layouts
    ComponentKinds::Register<GridLayout_M>();
    ComponentKinds::Register<MidLayoutMono>();
    ComponentKinds::Register<VerticalLayout_M>();
    ComponentKinds::Register<NorSliderHorMono>();
    ComponentKinds::Register<NorSliderScrollRect>();
    ComponentKinds::Register<PageShow>();
    ComponentKinds::Register<UIDragEventPass>();
    ComponentKinds::Register<UScrollRect>();
    ComponentKinds::Register<UScrollRectGrid>();
}

}  // namespace common
