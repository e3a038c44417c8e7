// Which magic a fighter can cast now, and where.
#include "base/NProfiler.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/MagicIndex.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battlefield/cltBFCharCommon.h"
#include "game/battlefield/cltBFCharManagerCommon.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/char/cltSolInfo.h"
#include "game/char/cltStatusPictureTable.h"
#include "game/common/AttackWords.h"

#include <algorithm>

// Compared with the target of the ordinary record in CanMagic, where it decides whether a magic
// heals and so whether it may also revive.
enum MagicTarget : int32_t
{
    kHeals = 19, // and revives where the fallen lie
};

// Overwrites both fields of result and returns false, so a check can refuse within one return
// statement or behind an ||. A refusal without a value sets value to 0, whatever stood there.
static bool Refuse(BFMagicResult& result, int32_t code, int32_t value = 0)
{
    result = { code, value };
    return false;
}

// The record depends on grade, member type and room as well as on the magic, so two fighters can
// get different data for the same number. No room, no sol, a magic below 1 and an empty record all
// come back as null, which leaves callers one test.
const MagicAttribute* cltBFCharCommon::GetMagicData(int32_t magic) const
{
    const cltBattleFieldRoomInfoCommon* const room = GetRoom();
    if (!room || !sol || magic <= 0)
        return nullptr;
    const MagicAttribute* const data = pclLogic->GetMagicManager().GetAttribute(
        magic, GetGrade(), sol->GetMemberType(), room->GetMode(), room->GetRoomKind());
    return data && !data->IsEmpty() ? data : nullptr;
}

// The place of the skill that names the magic; -1.
static int32_t FindSkillPlace(const cltSolInfo* sol, int32_t magic)
{
    // A null sol or a magic below 1 ends the loop before its first round. Without the magic > 0
    // test, a skill whose GetMagic() is 0 would match magic 0. If two places name the same magic,
    // the lower one counts.
    for (int32_t i = 0; sol && magic > 0 && i < 5; i++)
        if (const SkillRecord* const skill =
                sol->GetSkill(i)->skill ? FindSkillRecord(sol->GetSkill(i)->skill) : nullptr;
            skill && skill->GetMagic() == magic)
            return i;
    return -1;
}

int32_t cltBFCharCommon::GetMagicLevel(int32_t magic) const
{
    const int32_t place = FindSkillPlace(sol, magic);
    // Level 0 means that none of his skills names the magic, and CanMagic_CheckSelf refuses a
    // level of 0.
    return place >= 0 ? sol->GetSkill(place)->level : 0;
}

int32_t cltBFCharCommon::GetMagicRange(int32_t magic) const
{
    // The record alone is not enough: a magic that none of his five skills names has range 1, even
    // where GetMagicData would find data for it.
    const MagicAttribute* const data = FindSkillPlace(sol, magic) >= 0 ? GetMagicData(magic) : nullptr;
    return data ? data->GetFieldRange() : 1;
}

// The lightning heroes' storms follow one another.
bool cltBFCharCommon::CheckLightning(int32_t magic, BFMagicResult& result) const
{
    constexpr int32_t kLightning = 701;
    // Data for 701 can only be there if sol is set, so sol is read below without a test of its
    // own. Without a whip, or without that data, no lightning rule applies.
    const MagicAttribute* const lightning =
        kind && kind->GetWeaponType() == WeaponType::Whip ? GetMagicData(kLightning) : nullptr;
    if (!lightning)
        return true;
    const auto is = [&](const char16_t* key) { return magic == FindMagicIndex(key); };
    // While the lightning of 701 is on him, MAGIC_LIGHTNINGADVENT is refused and everything else
    // passes, the two storms included.
    if (sol->GetRecord().lightningKind == lightning->kind)
        return !is(u"MAGIC_LIGHTNINGADVENT") || Refuse(result, kBFNoGauge);
    if (is(u"MAGIC_LIGHTNINGFILD") || is(u"MAGIC_LIGHTNINGSTORM"))
        return Refuse(result, kBFLightning);
    // MAGIC_LIGHTNINGADVENT needs the full count even in a quiet check: with value74 at 5, a count
    // of 4 is refused and 5 passes.
    return !is(u"MAGIC_LIGHTNINGADVENT") || GetStatus().count >= lightning->value74 || Refuse(result, kBFNoGauge);
}

// Several of these tests return false without touching result: death, ship, missing data, not
// being ready and the life bounds. A caller that shows the reason must therefore set result
// beforehand.
bool cltBFCharCommon::CanMagic_CheckSelf(int32_t magic, int32_t level, BFMagicResult& result, bool quiet) const
{
    PROFILE("cltBFCharCommon::CanMagic_CheckSelf");
    const MagicAttribute* const data = level > 0 ? GetMagicData(magic) : nullptr;
    if (IsDead() || inShip || HasAtb(KindFlag::TRANSPORTSHIP) || !data)
        return false;
    const bool active = data->activation == 1 || data->activation == 5;
    const bool gauge = pclLogic->GetBattleGageSkillManager().IsGageSkill(magic);
    // A gauge skill skips the ready test and the status that forbids magic, and further down the
    // costs as well.
    if (!gauge)
    {
        if (active && !IsReadyState())
            return false;
        // The number that the status leaves in text travels on in result.value.
        if (int32_t text = 0; HasStatusBehaviour(StatusPicture::NoMagic, &text))
            return Refuse(result, kBFNoMagic, text);
    }
    if (data->lifeMax || data->lifeMin)
    {
        const int32_t bonus = pclLogic->GetHeroSpecialization().GetHeroSpecMagicBonus(sol, magic);
        // Held in 64 bits so that percentage times life cannot overflow. Both bounds are inclusive
        // and rounded down: with a maximum life of 333, lifeMax 50, a bonus of 10 and lifeMin 20,
        // he may cast from 66 to 199 life.
        const int64_t max = GetMaxLife();
        if ((data->lifeMax + bonus) * max / 100 < GetLife() || GetLife() < data->lifeMin * max / 100)
            return false;
    }
    // quiet leaves out the gauge and the mana alone; all other conditions still hold.
    if (!quiet && !gauge)
    {
        if (active && GetStatus().count < data->value74)
            return Refuse(result, kBFNoGauge);
        if (GetMana() < data->GetManaCost(level))
            return Refuse(result, kBFNoMana);
    }
    return CheckLightning(magic, result);
}

bool cltBFCharCommon::CanMagic_BeforeTargetSelect(int32_t magic, BFMagicResult& result) const
{
    PROFILE("cltBFCharCommon::CanMagic_BeforeTargetSelect");
    return CanMagic_CheckSelf(magic, GetMagicLevel(magic), result);
}

// prey is replaced once the caster himself has passed, and stays filled if a later test refuses.
// If he fails CanMagic_CheckSelf, it keeps its old content.
bool cltBFCharCommon::CanMagic(Point target, int32_t magic, int32_t level, BFMagicResult& result, BFPreyList& prey,
    const Point* from, bool quiet, const cltBFOBJUnit* object) const
{
    PROFILE("cltBFCharCommon::CanMagic");
    constexpr int32_t kRevivesAll = 621, kFarReaching = 812, kSilences[] = { 1, 284, 307, 398 };
    if (!CanMagic_CheckSelf(magic, level, result, quiet))
        return false;
    // CanMagic_CheckSelf has only returned true with data and a room present, so neither is tested
    // again here.
    const MagicAttribute& data = *GetMagicData(magic);
    int32_t area = data.GetFieldArea();
    if (object)
    {
        const int32_t width = object->GetSize().width;
        // An object brings its own area: widths 1, 3 and 5 give areas 2, 3 and 4, and another
        // width keeps the area of the magic.
        area = width == 1 ? 2 : width == 3 ? 3 : width == 5 ? 4 : area;
        target = object->GetCentreCell();
    }
    const cltBattleFieldRoomInfoCommon& room = *GetRoom();
    // Whether a magic heals is read from the record for grade 1 and member type 0, while the prey
    // is chosen by the target in the caster's own record.
    const MagicAttribute* const ordinary =
        pclLogic->GetMagicManager().GetAttribute(magic, 1, 0, room.GetMode(), room.GetRoomKind());
    const bool heals = ordinary && ordinary->target == kHeals;
    const bool revives = (heals && room.KeepsBodies()) || magic == kRevivesAll;
    prey = manager.CalcPreyList(magic, data.grid, area, *this, target, data.target, revives);
    const bool needsPrey = !CanCastOnEmptyCell(magic);
    const auto withstands = [&](const BFPrey& one)
    { return manager.GetChar(one.character)->HasStatusBehaviour(StatusPicture::NoBeMagic); };
    // The empty test comes first because all_of is true for an empty list. One fighter who does
    // not withstand is enough to allow the cast.
    if (needsPrey && (prey.empty() || (!IsSpecialBattleMagic(magic) && std::ranges::all_of(prey, withstands))))
        return Refuse(result, kBFNobodyThere);
    // Once GetRebirth gives 0 for his team, a reviving magic needs at least one dead fighter in
    // the prey; the living alone do not justify it.
    if (revives && room.GetPlayers().GetRebirth(team) == 0 &&
        std::ranges::none_of(prey, [&](const BFPrey& one) { return manager.GetChar(one.character)->IsDead(); }))
        return Refuse(result, kBFNobodyToRevive);
    const cltBFCharCommon* const only = prey.size() == 1 ? manager.GetChar(prey[0].character) : nullptr;
    if (only && heals && only->HasAtb(KindFlag::MECHANIC))
        return Refuse(result, kBFNoMechanic);
    if (std::ranges::count(kSilences, magic))
        for (const BFPrey& one : prey)
            if (const cltBFCharCommon& other = *manager.GetChar(one.character); other.HasAtb(KindFlag::NOSILENCE))
            {
                // With several in the prey the cast goes on, so CanMagic can return true with
                // kBFImmune in result, naming the first immune one found. Only a lone immune
                // target refuses it.
                result = { kBFImmune, other.GetKind() };
                if (only)
                    return false;
                break;
            }
    const bool ownRange = (data.activation >= 3 && data.activation <= 5) || magic == kFarReaching;
    const int32_t range = object ? object->GetSize().width : ownRange ? data.GetFieldRange() : GetMagicRange(magic);
    // A place that he already covers does not count as a move: the line is then taken from his
    // present cell, though the distance is still measured from the given place.
    const bool moves = from && !CoversCell(from->x, from->y);
    if (range < CellDistance(from ? *from : GetCell(), target) ||
        (IsEightDirShape(data.grid) && !IsInCellLine(moves ? *from : GetCell(), target, size)))
        return Refuse(result, kBFMagicTooFar);
    return CheckLightning(magic, result);
}

// Who has come back as a ghost of himself gathers himself, and is whole again.
bool cltBFCharCommon::CanUseSquadSkill(int32_t& reason) const
{
    // reason is written only when he is a ghost who is not ready; the refusals here leave it
    // alone. sol is read without a test, so a set person has to imply a set sol.
    if (!person || !sol->GetRecord().battlefieldGhost || IsDead() || inShip || !GetRoom())
        return false;
    if (IsReadyState())
        return true;
    reason = kBFNotNow;
    return false;
}
