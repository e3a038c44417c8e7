/*
 * Answers what a magic does under given rules and what it looks like. The numbers lie in `rows`,
 * reached through `rowOf` by rules, magic and grade; index 0 leads to an empty record, so a gap in
 * the data still gives a valid pointer. Looks, status and skill lie in one entry for each magic,
 * and the getters for them go through GetMagicEntry, which checks the range. Reset clears both
 * sides before tables are read again.
 */
#include "game/battle/CMagicAttribute.h"

#include "base/ReadTable.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/common/cltCommonLogic.h"

static constexpr size_t kMagics = size_t(kMaxMagic) + 1;

CMagicAttribute::CMagicAttribute() : rows(1), entries(std::make_unique<Entries>())
{
    for (auto& magics : rowOf)
        magics.resize(kMagics);
}

CMagicAttribute::~CMagicAttribute() = default;

void CMagicAttribute::Reset()
{
    // Rows and indexes have to shrink together, or an index would point past the end. Pointers to
    // the dropped records are invalid after this.
    rows.resize(1);
    for (auto& magics : rowOf)
        magics.assign(kMagics, {});
    for (MagicEntry& entry : entries->magic)
    {
        // The skill is written from outside the magic tables, so reading them again would not
        // bring it back.
        const SkillId skill = entry.skill;
        entry = {};
        entry.skill = skill;
    }
}

const MagicAttribute* CMagicAttribute::GetAttribute(
    int32_t magic, int32_t grade, int32_t battleType, int32_t fieldKind, int32_t fieldSubKind) const
{
    if (magic < 0 || magic > kMaxMagic || grade < 0 || grade >= kGrades)
        return nullptr;
    // The field kind goes before the battle type, which counts only outside kinds 1 to 3: field
    // kind 1 with sub-kind 9 is league whatever the battle.
    Rules rules;
    if (fieldKind == 1)
        rules = fieldSubKind == 9 ? BattleFieldLeague : BattleFieldPvp;
    else if (fieldKind == 2)
        rules = BattleField;
    else if (fieldKind == 3)
        rules = fieldSubKind == 8 ? BattleFieldPvp : BattleField;
    else if (battleType == 1 || battleType == 2)
        rules = Pvp;
    else
        rules = battleType == 3 ? BattleGround : Normal;
    // Battle type 2 reads grade 5 whatever was asked, though the grade must still have passed the
    // check above.
    return &rows[rowOf[rules][size_t(magic)][size_t(battleType == 2 ? 5 : grade)]];
}

MagicEntry* CMagicAttribute::GetMagicEntry(int32_t magic) const
{
    return magic >= 0 && magic <= kMaxMagic ? &entries->magic[magic] : nullptr;
}

SkillId CMagicAttribute::GetSkillIndex(int32_t magic) const
{
    const MagicEntry* const entry = GetMagicEntry(magic);
    return entry ? entry->skill : SkillId();
}

const MagicAnimationSet* CMagicAttribute::GetAnimationSet1(int32_t magic) const
{
    const MagicEntry* const entry = GetMagicEntry(magic);
    return entry ? &entry->first : nullptr;
}

const MagicAnimationSet* CMagicAttribute::GetAnimationSet2(int32_t magic) const
{
    const MagicEntry* const entry = GetMagicEntry(magic);
    return entry ? &entry->second : nullptr;
}

const MagicAnimationSet* CMagicAttribute::GetEffectSet(int32_t magic, bool fourth) const
{
    const MagicEntry* const entry = GetMagicEntry(magic);
    if (!entry)
        return nullptr;
    return fourth ? &entry->fourth : &entry->third;
}

bool CMagicAttribute::IsRangeMagic(int32_t magic) const
{
    const MagicEntry* const entry = GetMagicEntry(magic);
    return entry && entry->ranged;
}

StatusFlags CMagicAttribute::GetStatusFlags(int32_t magic) const
{
    const MagicEntry* const entry = GetMagicEntry(magic);
    return entry ? entry->status : StatusFlags();
}

uint32_t CMagicAttribute::GetWeaponGroupMask(int32_t group) const
{
    static constexpr std::initializer_list<const char16_t*> kGroups[] = {
        {},
        { u"WPNTYPE_DBLSWD", u"WPNTYPE_AXE", u"WPNTYPE_SPR", u"WPNTYPE_SAW", u"WPNTYPE_NBS", u"WPNTYPE_SWD",
            u"WPNTYPE_KNU" },
        { u"WPNTYPE_SHBOW", u"WPNTYPE_WHIP", u"WPNTYPE_GUN", u"WPNTYPE_BOW", u"WPNTYPE_CAN", u"WPNTYPE_GTR" },
        { u"WPNTYPE_LTNSTF", u"WPNTYPE_STF" },
    };
    const auto& types = pclLogic->GetAttackTypeInfoManager();
    uint32_t mask = 0;
    // Group 0 and numbers past the table give an empty mask, and a name the manager does not know
    // adds no bit.
    if (group > 0 && group < int32_t(std::size(kGroups)))
        for (const char16_t* const weapon : kGroups[group])
            if (const WeaponType type = types.FindWpnTypeIndex(weapon); type != WeaponType::None)
                mask |= WeaponBit(type);
    return mask;
}
