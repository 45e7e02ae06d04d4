/*
 * Downloads, decrypts and parses the table of test domains in a background task, then answers
 * lookups from memory. Until the download has succeeded, GetDomain() finds no rows and returns an
 * empty string.
 */
#include "sdk/tools/domain_table.h"

#include "engine/core/json.h"
#include "engine/platform/settings.h"
#include "engine/platform/web.h"
#include "framework/files/local_file_store.h"
#include "framework/log/c_log.h"

namespace sdk {

namespace {
struct DomainData {
    std::vector<DomainConfig> Datas;
};
DESCRIBE(DomainData, Datas)
}  // namespace

void DomainTable::LoadDomainConfig() {
    const auto address = Settings::Instance().Get<std::string>("domains.address", "");
    if (!address.empty()) tasks.Run(&DomainTable::Read, this, address);
}

// The address is taken by value because the task outlives the call that starts it.
Task<> DomainTable::Read(std::string address) {
    const WebAnswer answer = co_await Fetch({.address = address});
    if (!answer.IsGood()) co_return;
    const std::optional<std::string> text = LocalFileStore::Decrypt(answer.body, LocalFileStore::Key::File);
    // This reason applies if decryption fails; otherwise ReadRecord() receives it to describe a
    // parsing error. Either way the existing rows stay unchanged.
    std::string reason = "it is encrypted with another key";
    std::optional<DomainData> data = text ? ReadRecord<DomainData>(*text, &reason) : std::nullopt;
    if (!data) co_return CLog::Error("加载域名错误:" + reason);
    CLog::GFDefaultLog("加载域名表成功");
    rows = std::move(data->Datas);
}

std::string DomainTable::GetDomain(std::string_view game, DType type, std::string_view purpose) const {
    std::string domain;
    for (const DomainConfig& row : rows)
        if (row.GN == game && row.BN == purpose && type != DType::RD) domain = type == DType::TD ? row.TD : row.RD;
    return domain;
}

}  // namespace sdk
