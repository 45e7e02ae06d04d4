#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "common/spare/path_sections.h"

namespace app {

using namespace common;

namespace {

/// Shows the path on which the objects go round.
class PathsPage : public Page {
    void Started() override {
        constexpr int dots = 72;
        const HandleSection& path = Find<HandleSection>("path");
        Object& dot = Find("dot");
        for (int i = 1; i <= dots; ++i)
            dot.Copy(dot.Parent()).transform.SetWorldPosition(path.GetPoint(float(i) / dots));
        dot.SetActive(false);
    }
};

}  // namespace

void BeginPathsPage(Object& page) { page.Add<PathsPage>(); }

}  // namespace app
