/*
 * Builds the text a menu shows for a skill and breaks descriptions into short lines. GetText
 * chooses a template by the skill's state and fills in the name, level, way of use and
 * description.
 */
#include "game/battle/SkillTip.h"

#include "base/NamedText.h"
#include "core/Format.h"
#include "game/common/Texts.h"

std::u16string SkillTip::GetText() const
{
    constexpr int32_t kUsable = 320, kLoads = 321, kNotUsable = 322, kPassive = 323, kAutomatic = 4666;
    // An active skill gives 4666 when switched on and 4667 when off, a passive one 4668 and 4669.
    const char16_t* const use = GetText_Interface(kAutomatic + 2 * !isActive + !isSwitchedOn);
    const std::u16string title(name), words(description);
    // These two templates take their values by position; the two below take them by name and can
    // show the turns left.
    if (!isActive || (!isUsable && turnsLeft < 1))
        return Format(std::u16string_view(GetText_ToolTip(isActive ? kNotUsable : kPassive)), title, level, use, words);
    char16_t text[1024] = {};
    FormatNamedText(text, GetText_ToolTip(isUsable ? kUsable : kLoads), u"skillname", title.c_str(), u"$skilllevel",
        level, u"auto", use, u"skilldesc", words.c_str(), u"$leftturn", turnsLeft);
    return text;
}

std::u16string WrapDescription(std::u16string_view text)
{
    constexpr int32_t kComma = 21, kBlank = 26;
    std::u16string out;
    int32_t length = 0;
    for (size_t i = 0; i < text.size(); i++)
    {
        out += text[i];
        length = text[i] == u'\n' ? 0 : length + 1;
        // A comma breaks the line from its 21st character on, a blank from its 26th.
        if ((text[i] != u',' || length < kComma) && (text[i] != u' ' || length < kBlank))
            continue;
        out += u"\r\n";
        length = 0;
        // Drops one blank behind the break so that the next line does not begin with it.
        if (i + 1 < text.size() && text[i + 1] == u' ')
            i++;
    }
    return out;
}
