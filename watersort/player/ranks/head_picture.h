#pragma once
#include "engine/ui/image.h"
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// The head of the player or of a rival in a list, with its frame. The player's head changes together with the skins in
/// use.
class HeadPicture : public Tracked {
public:
    /// Sets the images that show the head and its frame. If `newFrame` is null, the frame in the template is left as it
    /// is.
    void SetImages(const Ref<Image>& newHead, const Ref<Image>& newFrame);
    void ShowPlayer();
    void ShowRival(std::string_view headName, std::string_view frameName);
    /// Stops following the player's skins, since the row will be reused.
    void Recycle();

private:
    void Refresh();
    void Show(std::string_view headName, std::string_view frameName) const;

    Ref<Image> head, frame;
};

}  // namespace watersort
