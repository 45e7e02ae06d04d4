#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

namespace parking {

/// Offers to build the house of a place in the village. Its argument is the number of the place, at which the camera
/// looks meanwhile.
class BuildUI : public BaseUI {
private:
    void InitializeComponent() override;
    void OnCreate() override;
    void CloseBefore() override;
    void Build();

    int area = 0;
    bool isBuilt = false;
    Ref<Object> icon, Free;
    Ref<Button> btnClose, btnBuild;
    Ref<Text> name, cost, outPut;
};

}  // namespace parking
