#pragma once

namespace framework {

/// A component that shows words or pictures of a language.
class IUILang {
public:
    virtual ~IUILang() = default;
    /// The language has changed.
    virtual void Refresh() = 0;
};

}  // namespace framework
