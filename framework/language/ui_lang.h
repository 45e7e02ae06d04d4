#pragma once
#include "framework/framework.h"

#include <string>

namespace framework {

/// A widget that shows something in the player's language. It is asked to look again when the language changes.
class IUILang {
public:
    virtual ~IUILang() = default;
    virtual std::string Key() const = 0;
    virtual void SetKey(std::string key) = 0;
    virtual void Refresh() = 0;
};

}  // namespace framework
