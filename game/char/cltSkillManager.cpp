/*
 * Keeps the skill records in an array indexed by skill id and answers questions about skills,
 * making skills and level grades. The constructor fills the array from a table through AddSkill,
 * which also links each magic entry back to its skill, so pclLogic and its magic store must be
 * there first. Lookups by code or magic scan that array, and level limits and mana come from the
 * magic's attributes. Making skills and grades live in constant tables instead, so their functions
 * need no loaded records.
 */
#include "game/char/cltSkillManager.h"

#include "base/ReadTable.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/MagicIndex.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltLetterUnit.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"

#include <algorithm>
#include <string_view>

namespace
{
    struct MakeSkill
    {
        uint8_t code;
        std::u16string_view keyword;
        int32_t nameText, explainText;
    };

    // The rows come from the included list through the macro. Their order there is what the
    // functions ending in `At` count by, so moving a row changes its place.
    constexpr MakeSkill makeSkills[] = {
#define MAKE_SKILL(code, keyword, nameText, explainText) { code, keyword, nameText, explainText },
#include "game/item/MakeSkills.inc"
#undef MAKE_SKILL
    };

    // Groups are numbered from 1, so group 1 is the first row.
    constexpr struct
    {
        int32_t nameText, explainText;
    } makeSkillGroups[] = {
        { 770, 1627 }, // inside
        { 771, 1633 }, // collection
        { 773, 1639 }, // mining
        { 774, 1645 }, // harvest
        { 772, 1651 }, // felling
    };

    // `highestLevel` is inclusive and must rise from row to row, as GetSkillGrade takes the first
    // row that fits. The INT32_MAX at the end is what stops its loop.
    constexpr struct
    {
        int32_t highestLevel, nameText, bonus;
    } skillGrades[] = {
        { 10, 52, 0 }, { 20, 53, 0 }, { 50, 54, 0 }, { 70, 55, 20 }, { 90, 257, 50 }, { 110, 258, 80 },
        { INT32_MAX, 627, 100 }, // up to the client's highest level
    };

    constexpr uint8_t kLastLearnedMakeSkill = 49;
    constexpr int32_t kMakeSkillLetter = 4;
    constexpr int32_t kMakeSkillExperience = 100; // its table of needed experience

    // Code 0 means no skill and gives null, whatever the table holds.
    const MakeSkill* FindMakeSkill(uint8_t code)
    {
        const auto found = std::find_if(
            std::begin(makeSkills), std::end(makeSkills), [=](const MakeSkill& skill) { return skill.code == code; });
        return code == 0 || found == std::end(makeSkills) ? nullptr : found;
    }
}

cltSkillManager::cltSkillManager()
{
    char16_t key[128], code[128], magic[128];
    int32_t column2, column3, column9, nameText, descText, name;
    // The variables behind the lambda take the cells in column order, and the lambda reads them
    // for each row. Adding or dropping one shifts all that follow.
    ReadSection(
        u"Magic\\SkillInfoIndex.ndt", nullptr, u"SKILLINFO_INDEX",
        [&]
        {
            const SkillId skill = FindSkillIndex(key);
            AddSkill(skill, SkillRecord({ skill.value, column9, column2, column3, FindMagicIndex(magic) },
                                GetText_Magic(name == 0 ? 1 : name), code, nameText, descText));
        },
        key, column2, column3, code, magic, name, kSkipCell, kSkipCell, column9, nameText, descText);
}

// The first record for an id stays: a second one, an empty id or one of kSkills and above is
// refused with an empty id.
SkillId cltSkillManager::AddSkill(SkillId skill, const SkillRecord& record)
{
    if (!skill || skill.value >= kSkills || skills[size_t(skill.value)])
        return {};
    skills[size_t(skill.value)] = std::make_unique<SkillRecord>(record);
    // When two skills share a magic, the entry points to the one added last, while
    // FindSkillIndexByMagic finds the one with the lowest id.
    if (MagicEntry* magic = pclLogic->GetMagicManager().GetStore().GetMagicEntry(record.GetMagic()))
        magic->skill = skill;
    return skill;
}

std::u16string cltSkillManager::GetSkillName(SkillId skill) const
{
    const SkillRecord* const record = GetSkill(skill);
    return record ? record->name : u"";
}

const char16_t* cltSkillManager::GetSkillCode(SkillId skill) const
{
    const SkillRecord* record = GetSkill(skill);
    return record ? record->code : nullptr;
}

// Begins at 1 because 0 is the empty id, and returns the lowest id that passes.
template <class Test>
static SkillId FindSkill(const std::array<std::unique_ptr<SkillRecord>, cltSkillManager::kSkills>& skills, Test test)
{
    for (size_t i = 1; i < skills.size(); ++i)
        if (skills[i] && test(*skills[i]))
            return { int32_t(i) };
    return {};
}

SkillId cltSkillManager::FindSkillIndexByCode(const char16_t* code) const
{
    return code ? FindSkill(skills, [=](const SkillRecord& skill) { return std::u16string_view(code) == skill.code; })
                : SkillId();
}

SkillId cltSkillManager::FindSkillIndexByMagic(int32_t magic) const
{
    return magic > 0 ? FindSkill(skills, [=](const SkillRecord& skill) { return skill.GetMagic() == magic; })
                     : SkillId();
}

// The text "-1" is a value of its own and comes back as -1; a code that belongs to no skill gives
// 0.
int32_t cltSkillManager::FindMagicByCode(const char16_t* code) const
{
    if (code && std::u16string_view(code) == u"-1")
        return -1;
    const SkillRecord* skill = GetSkill(FindSkillIndexByCode(code));
    return skill ? skill->GetMagic() : 0;
}

static const MagicAttribute* MagicOf(const SkillRecord* skill, int32_t grade)
{
    return skill ? pclLogic->GetMagicManager().GetAttribute(skill->GetMagic(), grade) : nullptr;
}

int32_t cltSkillManager::GetMagicKind(SkillId skill) const
{
    const MagicAttribute* magic = MagicOf(GetSkill(skill), 0);
    return magic ? magic->activation : 0;
}

int32_t cltSkillManager::GetMaxSkillLevel(SkillId skill, int32_t grade) const
{
    const MagicAttribute* magic = MagicOf(GetSkill(skill), grade);
    return magic ? magic->maxLevel : 0;
}

// Mana is stored in tenths and grows with each level after the first. With a base of 100 and a
// step of 20, level 4 costs 3 * 20 / 10 + 100 / 10 = 16, and levels 0 and 1 both cost 10.
int32_t cltSkillManager::GetSkillMagicValue(SkillId skill, int32_t level) const
{
    const MagicAttribute* magic = MagicOf(GetSkill(skill), 0);
    return magic ? std::max(level - 1, 0) * magic->manaStep / 10 + magic->manaBase / 10 : 0;
}

bool cltSkillManager::IsMakeSkillKind(uint8_t code) { return FindMakeSkill(code); }

const char16_t* cltSkillManager::GetMakeSkillName(uint8_t code)
{
    const MakeSkill* skill = FindMakeSkill(code);
    return skill ? GetText_Magic(skill->nameText) : nullptr;
}

int32_t cltSkillManager::GetMakeSkillValue(uint8_t code)
{
    const MakeSkill* skill = FindMakeSkill(code);
    return skill ? skill->explainText : 0;
}

uint8_t cltSkillManager::ParseMakeSkillKind(const char16_t* keyword)
{
    // The null test comes before the comparison, as a string view must not be built from null.
    for (const MakeSkill& skill : makeSkills)
        if (keyword && skill.keyword == keyword)
            return skill.code;
    return 0;
}

const char16_t* cltSkillManager::GetMakeSkillNameAt(int32_t place)
{
    // The cast turns a negative place into a huge one, so a single comparison covers both ends.
    return uint32_t(place) < std::size(makeSkills) ? GetText_Magic(makeSkills[place].nameText) : nullptr;
}

uint8_t cltSkillManager::GetMakeSkillCodeAt(int32_t place)
{
    return uint32_t(place) < std::size(makeSkills) ? makeSkills[place].code : 0;
}

const char16_t* cltSkillManager::GetMakeSkillGroupName(int32_t group)
{
    return uint32_t(group - 1) < std::size(makeSkillGroups) ? GetText_Magic(makeSkillGroups[group - 1].nameText)
                                                            : nullptr;
}

int32_t cltSkillManager::GetMakeSkillGroupValue(int32_t group)
{
    // Gives the number of the text, not the text: group 2 gives 1633. Group 0 wraps round in the
    // cast and gives 0.
    return uint32_t(group - 1) < std::size(makeSkillGroups) ? makeSkillGroups[group - 1].explainText : 0;
}

// Levels 1 to 10 are grade 0, 11 is grade 1 and 110 is grade 5. Above that, grade 6 holds up to
// the client's highest level, and anything beyond it or below 1 is -1.
int32_t cltSkillManager::GetSkillGrade(int32_t level)
{
    // Must equal the last fixed `highestLevel` in the table, so that levels up to there do not
    // depend on the client's limit.
    constexpr int32_t kLastFixed = 110;
    if (level < 1 || (level > kLastFixed && level > pclLogic->GetMaxLevel()))
        return -1;
    int32_t grade = 0;
    while (level > skillGrades[grade].highestLevel)
        ++grade;
    return grade;
}

const char16_t* cltSkillManager::GetSkillTypeText(int32_t level, int32_t grade)
{
    // A grade of 0 or more overrides the level. If the level has no grade either, the -1 fails the
    // range test and gives null.
    if (grade < 0)
        grade = GetSkillGrade(level);
    return uint32_t(grade) < std::size(skillGrades) ? GetText_Magic(skillGrades[grade].nameText) : nullptr;
}

int32_t cltSkillManager::GetSkillGradeBonus(int32_t level)
{
    // The bonus is that of the next level: 49 looks at 50 and gives 0, while 50 looks at 51 and
    // gives 20. At a highest level of 110 or more there is no next grade, so the result is 0.
    const int32_t grade = GetSkillGrade(level + 1);
    return grade < 0 ? 0 : skillGrades[grade].bonus;
}

// Only adds a letter when the experience is enough for the next level; the skill's level and
// experience stay as they are.
void cltSkillManager::NotifyMakeSkillLevelUp(uint8_t code)
{
    const cltPersonInfoChild* person = FindOwnPerson();
    if (!person || code < 1 || code > kLastLearnedMakeSkill)
        return;

    const SkillLevel& skill = *person->GetMakeSkill(code);
    const int64_t needed = GetLevelUpExp(kMakeSkillExperience, skill.level + 1);
    // A need of 0 counts as no further level; without this test any experience would be enough for
    // a letter.
    if (needed == 0 || skill.exp < needed)
        return;

    cltLetterUnit letter;
    letter.SetKind(kMakeSkillLetter);
    letter.Put(4, code);
    // This is the level before the rise, not the one that can be reached.
    letter.Put(5, skill.level);
    letter.Put(8, skill.exp);
    pclClient->AddLetter(&letter);
}
