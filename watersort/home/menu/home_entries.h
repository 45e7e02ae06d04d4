#pragma once
#include "engine/motion/animation.h"
#include "framework/screens/ui_object.h"
#include "watersort/watersort.h"

namespace watersort {

/// The buttons at both sides of the path that lead to other modes and to events. Each is there while its mode is open
/// or its event runs.
class HomeEntries : public UIObject {
public:
    void Refresh();
    /// The jar with saved coins.
    void RefreshSavePortCoinShow();
    /// A full jar draws attention from time to time.
    void CheckSavePortShake();

private:
    void InitializeComponent() override;
    void OpenJar();

    Ref<Animation> jar;
};

}  // namespace watersort
