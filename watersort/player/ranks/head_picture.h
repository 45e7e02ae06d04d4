#pragma once
#include "engine/ui/image.h"
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// A gardener's head in a list, with the frame around it. The player's shows what he wears, also when he changes it.
class HeadPicture : public Tracked {
public:
    /// Without a frame when that is to stay as it is.
    void SetImages(const Ref<Image>& newHead, const Ref<Image>& newFrame);
    void ShowPlayer();
    void ShowRival(std::string_view headName, std::string_view frameName);
    /// Whoever stood there has left.
    void Recycle();

private:
    void Refresh();
    void Show(std::string_view headName, std::string_view frameName) const;

    Ref<Image> head, frame;
};

}  // namespace watersort
