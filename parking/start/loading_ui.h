#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

namespace parking {

/// The first screen: a little car drives along while the yard is made ready. Then the first level begins.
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
    float share = 0;  ///< that is done
};

}  // namespace parking
