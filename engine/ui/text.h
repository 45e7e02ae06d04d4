#pragma once
#include "engine/text/text_style.h"
#include "engine/ui/graphic.h"

#include <string>

namespace engine {

/// Words on a canvas, in any of the game's languages. Knows the tags <b>, <color="#RRGGBB"> and <size=40>.
class Text : public Graphic {
public:
    const std::string& Words() const { return words; }
    void SetWords(std::string newWords);

    const TextStyle& Style() const { return style; }
    void SetStyle(TextStyle newStyle);

    /// Of the words as they are now, in canvas units.
    Vec2 PreferredSize() const;

protected:
    void BuildShape(Shape& shape) override;
    void SizeChanged() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    std::string words;
    TextStyle style;
};

}  // namespace engine
