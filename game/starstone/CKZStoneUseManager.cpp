/*
 * Reads the scroll effects, the skill point reset cost and the skill level costs at construction
 * and answers lookups from them. For a raise, GetSkillUpRows picks the cost rows of a skill,
 * SplitLevelBands spreads the new levels over bands of 20, and SumMaterial multiplies the two. The
 * rows are pointers into the skills vector, so they hold only as long as it does not change.
 */
#include "game/starstone/CKZStoneUseManager.h"

#include "base/ReadTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltSkillManager.h"
#include "game/char/cltSolInfo.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"

#include <algorithm>

CKZStoneUseManager::CKZStoneUseManager()
{
    LoadScrolls();
    LoadSkills();
}

void CKZStoneUseManager::LoadScrolls()
{
    constexpr int32_t kInterface = 8;
    const std::u16string path = LanguagePath(u"CharScrollData.ndt");
    StoneTimerFunction function;
    const auto add = [&]
    {
        // The same object is filled for each row, so the text lookup changes the stored copy and
        // not the shared one.
        timerFunctions.push_back(function);
        if (HasText(function.nameText, kInterface))
            timerFunctions.back().name = GetText_Interface(function.nameText);
        return timerFunctions.size() < kTimerFunctions;
    };
    ReadSection(path, nullptr, u"TimerFuncData", add, function.id, function.name, function.nameText, function.values,
        function.description, function.value);
    ReadSection(
        path, nullptr, u"InitSkillPoint", [] {}, initItem, kSkipCell, initItemCount);
}

void CKZStoneUseManager::LoadSkills()
{
    StoneSkillEntry skill;
    ReadSection(
        LanguagePath(u"MagicStoneInfo.ndt"), nullptr, u"SKILL_LIST", [&] { skills.push_back(skill); }, skill.name,
        skill.band, skill.required, skill.material, skill.count, skill.kind);
}

const StoneTimerFunction* CKZStoneUseManager::FindTimerFunc(int32_t buffKind) const
{
    const auto found = std::ranges::find(timerFunctions, buffKind, &StoneTimerFunction::id);
    return found == timerFunctions.end() ? nullptr : &*found;
}

CKZStoneUseManager::Rows CKZStoneUseManager::GetSkillUpRows(SkillId skill) const
{
    const char16_t* const code = pclLogic->GetSkillManager().GetSkillCode(skill);
    Rows rows;
    // Rows keep the table's order and end at four; a skill without a code gets none.
    for (const StoneSkillEntry& entry : skills)
        if (code && entry.name == code && rows.size() < kBands)
            rows.push_back(&entry);
    return rows;
}

int32_t CKZStoneUseManager::GetSkillUpKindValue(SkillId skill) const
{
    const Rows rows = GetSkillUpRows(skill);
    return rows.empty() ? -1 : rows.front()->kind;
}

CKZStoneUseManager::Bands CKZStoneUseManager::SplitLevelBands(int32_t level, int32_t more)
{
    Bands bands{};
    // Level 18 and 5 more cover 18 to 22: two in band 0, three in band 1. The end is capped at 80,
    // so 78 and 5 more count just two.
    const int32_t first = std::max(level, 0), end = std::min(first + std::max(more, 0), kBands * kBandLevels);
    for (int32_t next = first; next < end; next++)
        bands[size_t(next / kBandLevels)]++;
    return bands;
}

int32_t CKZStoneUseManager::SumMaterial(const Rows& rows, int32_t material, const Bands& bands)
{
    int32_t sum = 0;
    // The band check keeps the index inside the array. Bands of 2 and 3 levels at counts 1 and 2
    // give 2 * 1 + 3 * 2 = 8.
    for (const StoneSkillEntry* const row : rows)
        if (row->material == material && row->band >= 0 && row->band < kBands)
            sum += bands[size_t(row->band)] * row->count;
    return sum;
}

bool CKZStoneUseManager::CanLearnFromItem(const cltSolInfo& member, int32_t unique)
{
    const cltItemInfo* const item = FindItemInfo({ unique });
    const cltKindInfo* const kind = member.GetKindInfo();
    return item && kind && kind->IsAvailable() && item->GetClass() == ItemClass::Book && item->GetTaughtSkill() &&
           item->IsAllowedForClass(kind->GetSelectedValue64(), kind->GetClassVariant());
}
