/*
 * Finds skills by key, magic or id, and works out what the five skill slots of a member count for
 * and give him. LoadSkillIndex has to run before FindSkillIndex can find a key, as both use one
 * name table. Questions about books search the item table anew each time, and ApplySkillSlots
 * turns fitting slots into bonus entries.
 */
#include "game/char/SkillRecord.h"

#include "core/Format.h"
#include "game/battle/CMagicMgr.h"
#include "game/char/SolSkillSlot.h"
#include "game/char/cltSkillManager.h"
#include "game/char/cltSolInfo.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/common/cltNameIndexTable.h"
#include "game/item/cltItemManagerClient.h"

#include <algorithm>
#include <span>

static cltNameIndexTable skills;

SkillRecord::SkillRecord(
    const int32_t (&source)[5], const char16_t* newName, const char16_t* newCode, int32_t nameText, int32_t descText)
    : nameText(nameText), descText(descText)
{
    std::ranges::copy(source, values);
    // A null name or code leaves the field at its default.
    if (newName)
        CopyText(name, std::size(name), newName);
    if (newCode)
        CopyText(code, std::size(code), newCode);
}

void LoadSkillIndex() { skills.LoadSection(u"Magic\\SkillInfoIndex.ndt", u"SKILL_INDEX"); }

// A null key gives -1, without asking the table.
SkillId FindSkillIndex(const char16_t* key) { return { key ? skills.FindIndex(key) : -1 }; }

SkillId FindSkillOfMagic(int32_t magic)
{
    return magic > 0 ? pclLogic->GetMagicManager().GetStore().GetSkillIndex(magic) : SkillId();
}

const SkillRecord* FindSkillRecord(SkillId skill) { return pclLogic->GetSkillManager().GetSkill(skill); }

const char16_t* GetSkillNameText(const SkillRecord& skill) { return GetText_Magic(skill.nameText); }

const char16_t* GetSkillDescText(const SkillRecord& skill) { return GetText_Magic(skill.descText); }

// The pointer must lead to five slots in a row; nothing here can check that.
static std::span<const SolSkillSlot, 5> Slots(const SolSkillSlot* slots)
{
    return std::span<const SolSkillSlot, 5>(slots, 5);
}

// Each slot with a level adds a share for the grade and one for the level. At grade 1, a slot of
// level 3 gives 2 * 945 + 3 * 42 = 2016, and empty slots give nothing.
int32_t SumSkillSlotValue(const SolSkillSlot* slots, int32_t grade)
{
    int32_t sum = 0;
    for (const SolSkillSlot& slot : Slots(slots))
        if (slot.level)
            sum += (grade + 1) * 945 + slot.level * 42;
    return sum;
}

// A slot counts only if its skill also has a record.
int32_t CountKnownSkillSlots(const SolSkillSlot* slots)
{
    return int32_t(std::ranges::count_if(
        Slots(slots), [&](const SolSkillSlot& slot) { return slot.skill && FindSkillRecord(slot.skill); }));
}

// The first book that teaches it and passes the test; null when there is none.
template <class Test>
static const cltItemInfo* FindBook(SkillId skill, Test test)
{
    // Item slots are counted from 1, and the first one without an item ends the search.
    for (int32_t slot = 1; const cltItemInfo* const info = pclLogic->GetItemManager().GetItemInfoAt(slot); slot++)
        if (info->GetClass() == ItemClass::Book && info->GetTaughtSkill() == skill && test(*info))
            return info;
    return nullptr;
}

// The first book of the skill decides alone; a later one with the flag does not help.
// FindSlotSkillWithItem, in contrast, accepts any book that has it.
bool SkillHasItemFlag(SkillId skill)
{
    const cltItemInfo* const first = FindBook(skill, [](const cltItemInfo&) { return true; });
    return first && first->HasFlag(cltItemInfo::MasterMagic);
}

SkillId FindSlotSkillWithItem(const SolSkillSlot* slots)
{
    const auto isOfMasters = [](const cltItemInfo& book) { return book.HasFlag(cltItemInfo::MasterMagic); };
    // The cheap tests stand before FindBook, which may walk the whole item table.
    for (const SolSkillSlot& slot : Slots(slots))
        if (slot.skill && slot.skill.value < cltSkillManager::kSkills && FindBook(slot.skill, isOfMasters))
            return slot.skill;
    return {};
}

// Gives the member a bonus entry for each slot whose magic has an activation from 3 to 5; slots
// without a skill, record or magic are passed over. It only adds entries, so a second call would
// add them again.
void ApplySkillSlots(const SolSkillSlot* slots, cltSolInfo& member)
{
    constexpr int32_t alike = 2, firstAlong = 3, lastAlong = 5, always = 100;
    const auto& magics = pclLogic->GetMagicManager();
    for (const SolSkillSlot& slot : Slots(slots))
    {
        const SkillRecord* const skill = slot.skill ? FindSkillRecord(slot.skill) : nullptr;
        const MagicAttribute* const magic = skill && skill->GetMagic() > 0
                                                ? magics.GetAttribute(skill->GetMagic(), member.GetGrade(),
                                                      member.GetMemberType(), member.GetRecord().modes[0])
                                                : nullptr;
        if (!magic || magic->IsEmpty() || magic->activation < firstAlong || magic->activation > lastAlong)
            continue;
        // Members of type 2 use the base level of the magic, whatever level the slot has. The
        // value in the entry is taken for this same level.
        const int32_t level = member.GetMemberType() == alike ? magic->levelBase : slot.level;
        member.AddBonusEntry(
            { magic->magic, magic->secondMagic, level, magic->GetLevelValue(level), always }, magic->activation);
    }
}
