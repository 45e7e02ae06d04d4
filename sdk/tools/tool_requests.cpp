/*
 * Passes requests to the platform's tools and brings the later answers back to the caller's
 * callback. The constructor registers one listener for each kind of answer, and each listener
 * calls the delegate that the latest request of that kind stored. An object must therefore exist
 * before an answer arrives.
 */
#include "sdk/tools/tool_requests.h"

#include "sdk/bridge/operations.h"
#include "sdk/bridge/platform_answers.h"

namespace sdk {

ToolRequests::ToolRequests() {
    const auto listen = [this](std::string_view name, auto handler) {
        PlatformAnswers::Listen(name, Delegate<void(const Payload&)>(this, handler));
    };
    // The whole payload is the path here, while the other answers are read from named fields.
    listen("createQRcodeCallback", [this](const Payload& path) { codeCallback(path.Data()); });
    listen("checkSensitiveWordCallback", [this](const Payload& data) { wordCallback(data.Text("word")); });
    listen("serverFileSelectorCallBack", [this](const Payload& data) { fileCallback(data.Text("path")); });
    listen("showPhotoCameraAuthorizationCallback",
           [this](const Payload& data) { photoCallback(data.Number("type"), data.Number("result")); });
}

void ToolRequests::CreateQRcode(std::string_view content, int width, int height, int padding, TextCallback callback) {
    // Stored before the operation starts, so that even an answer arriving during the call would
    // find the new callback.
    codeCallback = std::move(callback);
    SDKToolOperations::CreateQRcodeAsyncStatic(content, width, height, padding);
}

void ToolRequests::CheckSensitiveWord(std::string_view text, TextCallback callback) {
    wordCallback = std::move(callback);
    SDKToolOperations::CheckSensitiveWordByUrlStatic(text);
}

void ToolRequests::AskForPhotos(int kind, Delegate<void(int, int)> callback) {
    photoCallback = std::move(callback);
    SDKToolOperations::ShowPhotoCameraAuthorizationStatic(kind);
}

void ToolRequests::SelectFile(std::string_view format, TextCallback callback) {
    fileCallback = std::move(callback);
    SDKToolOperations::FileSelectorStatic(format);
}

}  // namespace sdk
