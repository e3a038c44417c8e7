/*
 * Fills the scroll and skill tables when the object is constructed, from two files whose paths
 * depend on the language. ReadSection puts the cells of a row into the variables listed after the
 * callback, and the callback then stores the row.
 */
#include "game/world/cltMagicStoneInfo.h"

#include "base/ReadTable.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"

cltMagicStoneInfo::cltMagicStoneInfo()
{
    LoadScrolls();
    LoadSkills();
}

void cltMagicStoneInfo::LoadScrolls()
{
    constexpr int32_t kInterface = 8;
    const std::u16string path = LanguagePath(u"CharScrollData.ndt");
    StoneTimerFunction function;
    int32_t text;
    // All rows share the variables above, so each has to be copied out before the next overwrites
    // them. Returns true for the first five rows and false once the sixth is stored.
    const auto add = [&]
    {
        timerFunctions.push_back(function);
        // The name from the file stays when the interface texts have none under this number.
        if (HasText(text, kInterface))
            timerFunctions.back().name = GetText_Interface(text);
        return timerFunctions.size() < kTimerFunctions;
    };
    ReadSection(path, nullptr, u"TimerFuncData", add, function.id, function.name, text, function.values,
        function.description, function.value);
    // The cells go straight into the members, so the callback has nothing to do. The second cell
    // is skipped: the first and third become elements 0 and 1.
    ReadSection(
        path, nullptr, u"InitSkillPoint", [] {}, initSkillPoints[0], kSkipCell, initSkillPoints[1]);
}

void cltMagicStoneInfo::LoadSkills()
{
    StoneSkillEntry skill;
    ReadSection(
        LanguagePath(u"MagicStoneInfo.ndt"), nullptr, u"SKILL_LIST", [&] { skills.push_back(skill); }, skill.name,
        skill.values);
}
