#pragma once
#include "engine/core/args.h"
#include "engine/core/session.h"
#include "engine/ui/image.h"
#include "framework/resources/resources_info.h"
#include "watersort/watersort.h"

namespace watersort {

/// The player's background, for the moments in which one screen is gone and the next not there yet.
class Backdrop : public Single<Backdrop>, public Tracked {
public:
    void SetPicture(ResourcesInfo& background);
    /// Until the next screen has come.
    void Show();

private:
    void Reload();
    void OnScreenOpened(const Args*);

    Ref<Object> object;
};

}  // namespace watersort
