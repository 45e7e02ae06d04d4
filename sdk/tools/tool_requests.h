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

    /// Passes the path of the created image to the callback.
    void CreateQRcode(std::string_view content, int width, int height, int padding, TextCallback callback);
    /// Passes the text without its forbidden words to the callback.
    void CheckSensitiveWord(std::string_view text, TextCallback callback);
    /// Passes the kind and the system's answer to the callback.
    void AskForPhotos(int kind, Delegate<void(int kind, int result)> callback);
    /// Passes the path of the file that the player has chosen to the callback.
    void SelectFile(std::string_view format, TextCallback callback);

private:
    TextCallback codeCallback, wordCallback, fileCallback;
    Delegate<void(int, int)> photoCallback;
};

}  // namespace sdk
