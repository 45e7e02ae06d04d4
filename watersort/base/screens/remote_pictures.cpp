/*
 * Keeps one entry per file, with its texture and the requests that wait for it. The first Load()
 * of a file starts the download, and later ones join the waiting list or get the finished texture
 * at once. OnFetched() checks and decodes the bytes, stores the texture and then serves the list.
 */
#include "watersort/base/screens/remote_pictures.h"

#include "engine/platform/private_address.h"
#include "engine/render/png.h"
#include "engine/render/texture.h"
#include "engine/ui/image.h"
#include "framework/log/c_log.h"
#include "framework/platform/platform_services.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "watersort/base/tools/web_request_tool.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

void RemotePictures::Load(const std::string& file, Tracked& asker, std::function<void(const TexturePtr&)> onLoaded) {
    // An asker waits for one file at most. Otherwise, an earlier download that ends late could
    // replace the newer picture.
    Forget(asker);
    Picture& picture = pictures[file];
    if (picture.texture) return onLoaded(picture.texture);
    picture.waiting.emplace_back(&asker, OnLoaded(&asker, std::move(onLoaded)));
    if (!std::exchange(picture.isAsked, true)) Fetch(file);
}

void RemotePictures::Forget(const Tracked& asker) {
    for (auto& [file, picture] : pictures)
        std::erase_if(picture.waiting, [&](const auto& each) { return each.first == &asker; });
}

void RemotePictures::Fetch(const std::string& file) {
    const std::string domain = SDKToolManager::Instance().GetGameNewCDNDomainByTeam(TeamType::Team3);
    if (domain.starts_with('/')) return;  // there is no file server for this build
    if (!IsPrivateAddress(domain))
        return CLog::Error(
            fmt::format("the image {} is not downloaded from {}: the address must begin with https://", file, domain));
    PlatformServices& platform = PlatformServices::Current();
    const std::string address =
        fmt::format("{}/{}/{}/{}", domain, platform.PackageName(), platform.VersionName(), file);
    WebRequestTool::Instance().EequeueWebRequestData(
        address, {this, [this, file](const std::string& bytes) { OnFetched(file, bytes); }},
        {this, [this, file] { pictures[file].isAsked = false; }});
}

void RemotePictures::OnFetched(const std::string& file, const std::string& bytes) {
    // Larger files, above 2097152 bytes, are rejected before any decoding.
    constexpr size_t largestFile = 2 << 20;
    constexpr int largestSide = 1024;
    std::string reason = fmt::format("a file of {} bytes is too large", bytes.size());
    const auto pixels = bytes.size() > largestFile ? std::nullopt : ReadPng(bytes, reason, largestSide);
    if (!pixels) return CLog::Error(fmt::format("the image {} can't be used: {}", file, reason));
    Picture& picture = pictures[file];
    picture.texture = std::make_shared<Texture>(*pixels);
    // The list is emptied before the calls, so a callback can use Load() or Forget() without
    // changing the vector that this loop walks through.
    for (const auto& [asker, onLoaded] : std::exchange(picture.waiting, {})) onLoaded(picture.texture);
}

void ShowRemotePicture(Object* object, const std::string& file) {
    const Ref<Image> image = object ? object->Get<Image>() : nullptr;
    if (!image) return;
    RemotePictures::Instance().Load(file, *image.Get(), [image, file](const TexturePtr& texture) {
        const Vec2 size(texture->Width(), texture->Height());
        image->SetSprite(
            std::make_shared<Sprite>(Sprite{.name = file, .texture = texture, .area = {Vec2(0), size}, .size = size}));
        // The smaller ratio keeps the proportions: a texture of 200 by 100 in a space of 100 by
        // 100 has the ratios 0.5 and 1, and is shown as 100 by 50. Small textures are enlarged in
        // the same way.
        const Vec2 room = image->transform.Size() / size;
        image->transform.SetSize(size * std::min(room.x, room.y));
    });
}

}  // namespace watersort
