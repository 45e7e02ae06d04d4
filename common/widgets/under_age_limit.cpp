/*
 * Chooses the image of the age badge from the platform's answer when the object starts, or hides
 * the badge if the answer is 0.
 */
#include "common/widgets/under_age_limit.h"

#include "engine/content/content.h"
#include "engine/ui/image.h"
#include "framework/log/c_log.h"
#include "framework/screens/clicks.h"
#include "sdk/bridge/operations.h"

namespace common {

void UnderAgeLimitLevel::Started() {
    constexpr int publicPage = 2;  // with this version the platform shows the age on a page of its own
    if (!m_button) m_button = object.Get<Button>();
    if (!m_button) return CLog::Warning("SDK:适龄提醒按钮未找到");
    if (imgs.size() < 3) return CLog::Warning("SDK:适龄提醒所需的按钮图不全");
    const int years =
        SDKToolOperations::GetAppInfoPageVersion() == publicPage ? 0 : AppUserOperations::GetUnderAgeLimitLevelStatic();
    if (years == 0) {
        CLog::Log("SDK:适龄提醒返回值是0，隐藏适龄提醒按钮");
        return m_button->object.SetActive(false);
    }
    // 16 years take image 2, 12 years image 1, and any other number except 0 image 0. The size
    // check above guarantees that all three exist.
    const std::string& picture = imgs[years == 16 ? 2 : years == 12 ? 1 : 0];
    m_button->object.Get<Image>()->SetSprite(Content::Instance().GetSprite(picture));
    AddClick(m_button, Delegate<void()>(this, OnClickBtn));
}

void UnderAgeLimitLevel::OnClickBtn() { AppUserOperations::ShowEligibleAgeAlertStatic(); }

}  // namespace common
