/*
 * Init finds the bundle folder, reads the list of bundles in it and hands the resulting services
 * to AssetBundleManager. It ends in either Ready or Fail. GamePackages has to be loaded before
 * BundleFolder is called, which asks it how the game's content is delivered.
 */
#include "framework/resources/version_mondule.h"

#include "engine/content/content.h"
#include "engine/platform/files.h"
#include "framework/files/game_path.h"
#include "framework/files/local_file_store.h"
#include "framework/log/c_log.h"
#include "framework/packages/game_packages.h"
#include "framework/platform/platform_services.h"
#include "framework/resources/asset_bundle_manager.h"
#include "framework/resources/keyword_encryption.h"
#include "framework/settings/app_setting.h"

#include <cctype>

namespace framework {

namespace {
constexpr std::string_view platformFolder = "Linux/";
}

std::string VersionMondule::BundleFolder() {
    const std::string& game = AppSetting::Instance().MineGameName;
    if (GamePackages::Instance().GetGPAssetPackType(game) != 0) {
        const std::string folder = PlatformServices::Current().AssetPackPath(game);
        // An empty path stays empty, without a slash, because Init takes that as the sign that the
        // content isn't installed.
        return folder.empty() ? folder : folder + "/";
    }
    const std::string folder = Content::Instance().Folder() + std::string(platformFolder);
    // The keywords must be loaded before GetValue translates the game's name. If it gives "taxi",
    // the folder ends in "Linux/taxi/".
    if (const auto keywords = Files::Read(folder + "buildpackege"))
        KeywordEncryption::Instance().LoadKeywords(*keywords);
    return folder + KeywordEncryption::Instance().GetValue(game) + "/";
}

void VersionMondule::Init() {
    if (IsInit) return Ready();
    GamePackages::Instance().Load();
    const std::string folder = BundleFolder();
    if (folder.empty()) return Fail("谷歌资源未下载完成");

    std::unique_ptr<BundleServices> services;
    const std::string path = folder + "ABFiles.txt";
    // A missing list isn't an error: `services` stays null, and the manager is given that null.
    if (Files::Exists(path)) {
        std::string text = Files::Read(path).value_or("");
        // A list that starts with a digit is read as plain text, and anything else is decrypted
        // first. The cast is needed because isdigit is undefined for negative char values, which
        // encrypted bytes may have.
        const bool isPlain = !text.empty() && std::isdigit(static_cast<unsigned char>(text[0]));
        if (!isPlain) text = LocalFileStore::Decrypt(text, LocalFileStore::Key::File).value_or("");
        std::optional<PatchManifest> manifest = PatchManifest::Read(text);
        if (!manifest) return Fail("清单文件为空: " + path);
        services =
            std::make_unique<BundleServices>(*std::move(manifest), folder, GamePath::Instance().PatchAseetsPath());
    }
    AssetBundleManager::Instance().UseBundles(std::move(services));
    CLog::GFDefaultLog("初始化VersionMondule完成");
    Ready();
}

}  // namespace framework
