#pragma once
#include "engine/core/args.h"
#include "engine/core/session.h"
#include "engine/ui/image.h"
#include "framework/resources/resources_info.h"
#include "watersort/watersort.h"

namespace watersort {

/// Shows the player's background while one screen has closed and the next one isn't open yet.
class Backdrop : public Single<Backdrop>, public Tracked {
public:
    void SetPicture(ResourcesInfo& background);
    /// Shows the background until the next screen opens.
    void Show();

private:
    void Reload();
    void OnScreenOpened(const Args*);

    Ref<Object> object;
};

}  // namespace watersort
