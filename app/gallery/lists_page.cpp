/*
 * Tries out the shared lists: a strip of three pages, a column of 5000 levels, a list of ranks and
 * flying coins. Started() connects each of them to its buttons. The column and the ranks create
 * their rows here from the same markup, and the lists then tell a row what to show through
 * RefreshShowIndex() or ShowData(), both of which write into the row's first text.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "common/widgets/circle_list.h"
#include "common/widgets/fly_coin_anima.h"
#include "common/widgets/nor_slider.h"
#include "common/widgets/u_scroll_rect.h"
#include "engine/scene/template.h"

#include <fmt/format.h>

#include <optional>

namespace app {

using namespace common;

namespace {
constexpr int levels = 5000, columnRows = 16, rankRows = 5;
constexpr std::string_view row = R"(<Button style="row" icon="icon-flag" text="1"/>)";

Object& AddRow(Object& parent) { return Template::FromText(row, "GalleryRow")->Instantiate(&parent); }

void Write(const Object& row, std::string words) { row.GetFirst<Text>()->SetWords(std::move(words)); }

// Stands for whichever level the column assigns to it: sixteen rows are enough for 5000 levels,
// because a row is relabelled through RefreshShowIndex().
class LevelRow : public Component, public IUScrollRectItem {
public:
    Object* RectTrans() const override { return &object; }
    int ShowIndex() const override { return index; }
    void RefreshShowIndex(int newIndex) override {
        index = newIndex;
        Write(object, fmt::format("Level {}", index));
    }

private:
    int index = 0;
};

class RankRow : public CircleListItemMono {
public:
    void ShowData(const HeDataType& data) override { Write(object, fmt::format("Rank {}", data.data_int)); }
};

class ListsPage : public Page {
private:
    void Started() override {
        auto& slider = Find<NorSliderHorMono>("strip");
        slider.InitContent();
        slider.InitData(1, 3, {});
        OnClick("btnColumn", [&slider] { slider.ShowPageTw(1, true, true); });
        OnClick("btnLayouts", [&slider] { slider.ShowPageTw(2, true, true); });
        OnClick("btnMotion", [&slider] { slider.ShowPageTw(3, true, true); });
        FillColumn();
        HideWhatIsPressed({"row", "grid", "list"}, "btnShowAll");
        FillRanks();
        coins.emplace(Find("coins"), Find("target"), Delegate<void()>());
        OnClick("btnFly", [this] { coins->StartFlyCoin(); });
        OnClick("btnRoll", [this] { FillRanks(); });
    }

    void FillColumn() {
        auto& column = Find<UScrollRect>("column");
        const float height = column.transform.Height(), step = column.GetItemStep();
        std::vector<LevelRow*> rows;
        for (int i = 1; i <= columnRows; ++i) {
            rows.push_back(&AddRow(column.object).Add<LevelRow>());
            rows.back()->RefreshShowIndex(i);
        }
        // The limits lie one step outside the column at both ends. With a height of 800 and a step
        // of 100 they are 100 and -900.
        column.SetShowContent(step, -height - step);
        column.InitData(rows, 1, 0, 1, levels, {});
        column.SetBoundComPos(0, column.perItemH - height);
        column.StartRun();
        OnClick("btnGoTo", [&column] { column.SetStartGoto(4000, 0, 8000); });
    }

    void FillRanks() {
        auto& list = Find<CircleListCtrlMono>("ranks");
        // Looks for existing rows first, because btnRoll calls this again. Rows are added only
        // until there are five, so a second call reuses them.
        std::vector<CircleListItemMono*> rows = list.object.GetAll<CircleListItemMono>();
        while (int(rows.size()) < rankRows) rows.push_back(&AddRow(list.object).Add<RankRow>());
        std::deque<HeDataType> data;
        // Thirty entries, from rank 40 down to rank 11.
        for (int rank = 40; rank > 10; --rank) data.push_back({rank, ""});
        list.SetInitData(3, .3f, 20);
        list.InitItems(rows, std::move(data), true);
    }

    // Optional because it needs objects of the page, which Started() looks up before it creates
    // this.
    std::optional<FlyCoinAnima> coins;
};
}  // namespace

void BeginListsPage(Object& page) { page.Add<ListsPage>(); }

}  // namespace app
