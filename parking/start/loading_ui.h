#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

namespace parking {

/// The loading screen, on which a little car shows the progress. At the end it starts the current level.
class LoadingUI : public BaseUI {
public:
    LoadingUI();
    static void StartLevel(Delegate<void()> onLoaded);

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OnProgress(const Args* args);
    Task<> Drive();

    Ref<Object> road, car;
    Ref<Image> driven;
    float share = 0;  ///< fraction of the work that is done
};

}  // namespace parking
