#pragma once

namespace framework {

/// A component that shows texts or images which depend on the language.
class IUILang {
public:
    virtual ~IUILang() = default;
    /// Called after the language has changed.
    virtual void Refresh() = 0;
};

}  // namespace framework
