/*
 * Supplies the example's screen layouts from text compiled into the program. AddTemplates wraps
 * the reader that Templates already has, so a requested name is looked up here first and handed on
 * to the earlier reader if it isn't found. The rest of the program asks for templates as before
 * and needn't know where one comes from.
 */
#include "tools/example_game/garden_templates.h"

#include "engine/scene/template.h"

namespace example {

using namespace engine;

namespace {
// Both views point into string literals, which live as long as the program, so nothing here owns
// memory.
struct File {
    std::string_view name, text;
};

// Element names, including those given by iconName and textName, are what the screens look up, so
// a renamed one must change there too. Counter texts such as "10" stand only until the first
// Refresh, and "Plant: 5 gold" repeats the price by hand. In ColoursUI the hidden row is a model
// that gets copied for each colour. In HintUI the dark image is 6000 wide and high, so it still
// covers a 1080 by 2400 screen when the hole it hangs on lies near an edge.
constexpr File files[] = {
    {"ui/Example/MenuUI", R"(
<Rect style="screen">
  <Rect style="backdrop"/>
  <RawImage texture="bg-level" w="1080" h="2400"/>
  <Text style="level" text="A very small garden" y="300" size="84"/>
  <Button name="btnPlay" style="primary" text="Play" icon="icon-play"/>
</Rect>)"},

    {"ui/Example/GardenUI", R"(
<Rect style="screen">
  <Rect style="backdrop"/>
  <RawImage texture="bg-dusk" w="1080" h="2400"/>
  <Image style="counter" icon="coin" iconName="imgGold" textName="texGold" text="10" anchor="top" x="-190" y="-86"/>
  <Image style="counter" icon="icon-flower" textName="texFlowers" text="0" anchor="top" x="210" y="-86"/>
  <Text name="texState" style="level" text="Plant something" y="470" w="900" h="90" align="center" fit="yes"/>
  <Button name="btnPlant" style="primary" text="Plant: 5 gold" w="620" y="240"/>
  <Button name="btnWater" style="secondary" text="Water" w="620" y="40"/>
  <Button name="btnColours" style="secondary" text="Colours" w="620" y="-140"/>
  <Button name="btnHint" style="round" icon="icon-hint" anchor="bottom right" x="-92" y="124"/>
  <Button name="btnEvening" style="round" icon="icon-settings" anchor="bottom left" x="92" y="124"/>
  <Button name="btnLeave" style="danger" text="Leave" anchor="bottom" y="124"/>
</Rect>)"},

    {"ui/Example/ColoursUI", R"(
<Rect style="screen">
  <Image name="dim" style="dim"/>
  <Image name="obj" style="panel" h="1180" title="Colours">
    <Button name="btnExit" style="close"/>
    <Text name="texPicked" style="body" text="Pick one" anchor="top" y="-136"/>
    <Scroll toward="down" anchor="top" y="-220" w="772" h="880">
      <Column name="content" anchor="wide top" gap="20">
        <Image name="row" style="row" hidden="yes">
          <Add type="UIOutlet"/>
          <Image name="imgDrop" sprite="bloom-petal" h="92" anchor="left" x="48" y="3"/>
          <Text name="texName" style="ink" text="Lemon" anchor="left" x="142" y="3"/>
        </Image>
      </Column>
    </Scroll>
  </Image>
</Rect>)"},

    {"ui/Example/EveningUI", R"(
<Rect style="screen">
  <Image name="dim" style="dim"/>
  <Image name="obj" style="panel" h="880" title="@Setting_Title">
    <Button name="btnExit" style="close"/>
    <Text name="texTime" style="body" text="0:30" anchor="top" y="-136" w="772" h="60" align="center" fit="yes"/>
    <Button name="btnLanguage" style="primary" text="English" textName="texLanguage" w="620" anchor="top" y="-240"/>
    <Button name="btnMusic" style="secondary" text="@Setting_Music" w="620" anchor="top" y="-460"/>
    <Button name="btnPour" style="secondary" text="@Setting_Sound" w="620" anchor="top" y="-650"/>
  </Image>
</Rect>)"},

    {"ui/Example/HintUI", R"(
<Rect style="screen">
  <Image name="hole" sprite="btn-primary" corners="even" alpha="0">
    <Add type="Mask" shape="yes"/>
    <Image tint="#0B2030" alpha=".8" w="6000" h="6000" taps="yes"><Add type="ReverseMark"/></Image>
  </Image>
  <Text style="level" text="This is how a garden begins" anchor="top" y="-330"/>
</Rect>)"},
};
}  // namespace

void AddTemplates() {
    Templates& templates = Templates::Instance();
    // The old reader is moved into the capture as a copy before the assignment replaces it.
    // Calling templates.read inside the function instead would call itself without end.
    templates.read = [packed = templates.read](std::string_view name) -> std::optional<std::string> {
        // Names must match in full. An entry here wins over a packed template of the same name.
        for (const File& file : files)
            if (file.name == name) return std::string(file.text);
        // Whatever the earlier reader answers, a missing template included, goes back unchanged.
        return packed(name);
    };
}

}  // namespace example
