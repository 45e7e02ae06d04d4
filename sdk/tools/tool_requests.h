#pragma once
#include "engine/core/delegate.h"
#include "engine/core/session.h"
#include "sdk/bridge/payload.h"

#include <string>
#include <string_view>

namespace sdk {

/// Tools of the platform that take their time. Of each kind the last one who asked is answered.
class ToolRequests : public Tracked, public Single<ToolRequests> {
public:
    using TextCallback = Delegate<void(const std::string&)>;
    ToolRequests();

    /// Gives the path of the picture.
    void CreateQRcode(std::string_view content, int width, int height, int padding, TextCallback callback);
    /// Gives the text without words that may not be shown.
    void CheckSensitiveWord(std::string_view text, TextCallback callback);
    /// Gives the kind and the system's answer.
    void AskForPhotos(int kind, Delegate<void(int kind, int result)> callback);
    /// Gives the path of the file that the player has chosen.
    void SelectFile(std::string_view format, TextCallback callback);

private:
    TextCallback codeCallback, wordCallback, fileCallback;
    Delegate<void(int, int)> photoCallback;
};

}  // namespace sdk
