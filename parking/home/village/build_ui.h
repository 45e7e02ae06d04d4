#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

namespace parking {

/// Offers the house of a place. The camera looks at the place meanwhile.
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
