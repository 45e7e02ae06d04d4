#pragma once
#include "engine/core/delegate.h"
#include "engine/core/session.h"
#include "sdk/bridge/payload.h"

#include <string>
#include <string_view>

namespace sdk {

/// Tools of the platform that answer later. An answer goes to the callback of the most recent request of its kind.
class ToolRequests : public Tracked, public Single<ToolRequests> {
public:
    using TextCallback = Delegate<void(const std::string&)>;
    ToolRequests();

    /// Creates an image of a QR code, with sizes in pixels, and passes its path to the callback.
    void CreateQRcode(std::string_view content, int width, int height, int padding, TextCallback callback);
    /// Removes forbidden words from a text and passes the result to the callback.
    void CheckSensitiveWord(std::string_view text, TextCallback callback);
    /// Asks the player for access to photos or the camera. The callback gets `kind` again and the system's answer, 1 if
    /// allowed.
    void AskForPhotos(int kind, Delegate<void(int kind, int result)> callback);
    /// Lets the player choose a file of this format and passes its path to the callback.
    void SelectFile(std::string_view format, TextCallback callback);

private:
    TextCallback codeCallback, wordCallback, fileCallback;
    Delegate<void(int, int)> photoCallback;
};

}  // namespace sdk
