// Whom the computer's players choose for a magic: those on whom it is not wasted.
#include "base/NProfiler.h"
#include "core/Random.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/ClassTypes.h"

#include <algorithm>
#include <initializer_list>
#include <vector>

// A linear count is enough for these short lists of magic numbers, and a list without the number
// gives false.
static constexpr bool IsAny(int32_t magic, std::initializer_list<int32_t> magics)
{
    return std::ranges::count(magics, magic) > 0;
}

// Both users are constexpr, so the sets are made while compiling. The bits are or-ed together, so
// a state listed twice does no harm.
static constexpr StatusFlags Union(std::initializer_list<StatusBit> bits)
{
    StatusFlags flags;
    for (const StatusBit bit : bits)
        flags |= StatusFlags::Bit(bit);
    return flags;
}

// What a cleansing magic takes away.
static constexpr StatusFlags kRemovable = Union({ STATUS_DABSORB, STATUS_MIRROR, STATUS_INVINCIBLE, STATUS_SPECIALICE,
    STATUS_AUTOPICMAGIC10, STATUS_AUTOPICMAGIC9, STATUS_AUTOPICMAGIC8, STATUS_AUTOPICMAGIC7, STATUS_AUTOPICMAGIC6,
    STATUS_AUTOPICMAGIC5, STATUS_AUTOPICMAGIC4, STATUS_AUTOPICMAGIC3, STATUS_AUTOPICMAGIC2, STATUS_AUTOPICMAGIC1,
    STATUS_FIREWING, STATUS_BLUEDRAGONFURY2, STATUS_GODDESSWILL, STATUS_BERSERKER, STATUS_TAKANAURA, STATUS_SUNOFORDEA,
    STATUS_WATERPRISON, STATUS_BLACKMOONCURSE, STATUS_BLUEDRAGONFURY, STATUS_COMMANDLOW, STATUS_BF_INSVISION,
    STATUS_BF_MANAPIERCING, STATUS_BF_SILENCE, STATUS_BF_TIDEOFDARKNESS, STATUS_HELPER3, STATUS_HELPER6,
    STATUS_MACROMAGIC3, STATUS_MACROMAGIC2, STATUS_MACROMAGIC1, STATUS_PREDICTSAW, STATUS_SEALOFTRIBE,
    STATUS_SACRIFICE2, STATUS_RUINMELODY, STATUS_TEMPTATION1, STATUS_ENCHANTMIND, STATUS_ENCHANTBODY,
    STATUS_MADNESSMELODY, STATUS_REQUIEM, STATUS_BODYCUT, STATUS_CONFUSIONCANNON, STATUS_FREEZINGAIR, STATUS_TREEPRISON,
    STATUS_FREEZINGAXE, STATUS_STONESWORD, STATUS_ENCHANTPOISON, STATUS_MANAPIERCING, STATUS_MPOISON2, STATUS_BATTLECRY,
    STATUS_GHOSTFALLING, STATUS_WEAKBODY, STATUS_WEAKMIND, STATUS_HELLBLAZE1, STATUS_SEALOFEMPIRE1,
    STATUS_SEALOFFAMILY1, STATUS_SEALOFROYAL1, STATUS_ACIDFOAM, STATUS_SEALSTAFF, STATUS_SEALINSTRUMENT, STATUS_SEALBOW,
    STATUS_SEALSAW, STATUS_SLEEP2, STATUS_SEALMAGIC, STATUS_PREDICTAXE, STATUS_PREDICTSPEAR, STATUS_PREDICTSWORD,
    STATUS_RAINWIND, STATUS_RAIN, STATUS_STREAMLINEPOISON, STATUS_POISONSWORD, STATUS_MPOISON, STATUS_INSVISION2,
    STATUS_INSVISION, STATUS_SCREAM, STATUS_CURSEDARKNESS, STATUS_DARKNESSSEED1, STATUS_RUINTORNADO, STATUS_NATUREBLESS,
    STATUS_CHAOSWIND, STATUS_FLAMEBLOW, STATUS_MINDTRAP, STATUS_NATIVESCURSE, STATUS_SPIDERHELL, STATUS_THREEEYECURSE,
    STATUS_EVILSPIRITCURSE, STATUS_GHOSTABSORPTION, STATUS_SCANATTACKSPOT, STATUS_TIDEOFDARKNESS2, STATUS_SWORDINSANEF2,
    STATUS_BOILINGEARTH, STATUS_NATUREPROTECT, STATUS_TIDEOFDARKNESS, STATUS_SILENCE, STATUS_ENTANGLE,
    STATUS_POISONWEB1, STATUS_FREEZING, STATUS_ICEWIND, STATUS_NATUREHAND, STATUS_FROSTAXE });
// These are looked for on the caster, not on the target: while he carries one of them,
// IsProperTargetForMagic refuses him every target. STATUS_MADNESSMELODY and STATUS_GODDESSWILL
// stand in kRemovable too, where they are looked for on the target.
static constexpr StatusFlags kUnsteady =
    Union({ STATUS_BRUTALWILL, STATUS_BRUTALWILL2, STATUS_MADNESSMELODY, STATUS_HELPER2, STATUS_GODDESSWILL });

// Those who fight by magic themselves.
static bool IsCaster(const cltKindInfo& kind)
{
    constexpr const char16_t* kClasses[] = { u"CLS_MONK", u"CLS_MIKO", u"CLS_WITCH", u"CLS_RAINMAKER", u"CLS_ORACLE",
        u"CLS_PRINCESS", u"CLS_ROROKIDUL", u"CLS_MWINDO" };
    // A member counts as soon as one class fits. A class is told by its mask and its variant
    // together, so both go into the test.
    return std::ranges::any_of(kClasses,
        [&](const char16_t* name)
        {
            // Filled by GetClassMask; set to 0 anew for each name so that nothing is carried over
            // from the name before.
            int32_t variant = 0;
            const uint64_t mask = cltClassTypeIndexHashWrap::GetClassMask(name, &variant);
            return kind.HasVariantAtbFlag(mask, variant);
        });
}

// Counts the members of one person that are used, have life left and are not STATUS_NONACTIVE.
// Each condition that holds as a whole adds 1, so the result lies between 0 and
// cltPersonInfo::kSquad.
static int32_t CountStanding(const cltPersonInfoChild& person)
{
    int32_t count = 0;
    for (int32_t slot = 0; slot < cltPersonInfo::kSquad; slot++)
        count += person.GetSol(slot)->IsUsed() && person.GetSol(slot)->GetLife() > 0 &&
                 !person.GetSolStatus(slot)->flags.Has(STATUS_NONACTIVE);
    return count;
}

// A chain of refusals: the first that applies ends the search, and only a target that passes them
// all gives true. The general test of the caster's character comes first, then the narrower rules
// that keep a magic from being wasted. A magic may stand in several lists and then has to satisfy
// each of them.
bool cltBattleRoomInfo::IsProperTargetForMagic(
    int32_t magic, CharId casterId, int32_t casterSlot, CharId targetId, int32_t targetSlot) const
{
    PROFILE("cltBattleRoomInfo::IsProperTargetForMagic");
    cltCharClient* const character = FindCharacterById(casterId);
    const cltPersonInfoChild* const caster = FindPersonById(casterId);
    const cltPersonInfoChild* const person = FindPersonById(targetId);
    // A missing caster leaves member null and a missing person leaves target null, so the one test
    // below also covers caster and person, which are dereferenced further down.
    const cltSolInfo* const member = caster ? caster->GetSol(casterSlot) : nullptr;
    const cltSolInfo* const target = person ? person->GetSol(targetSlot) : nullptr;
    if (!character || !member || !target)
        return false;
    // CanMagicInBattle wants a place for its answer, but only its yes or no counts here; the
    // reason is dropped.
    cltServerResponseValue reason;
    if (!character->CanMagicInBattle(
            casterSlot, targetId, uint8_t(targetSlot), magic, GetMagicLevel(*member, magic), reason, false, false))
        return false;

    // Ids up to kPlayers belong to players, the higher ones to the computer's characters.
    const bool casterIsPlayer = casterId.value <= cltCharManager::kPlayers,
               targetIsPlayer = targetId.value <= cltCharManager::kPlayers;
    const cltSolStatus& states = *person->GetSolStatus(targetSlot);
    const cltKindInfo* const kind = target->GetKindInfo();
    // Only one pairing is refused: a computer's caster and a player's character on the same team.
    // A player as caster, or a computer's character as target, goes on to the rules below.
    if (!casterIsPlayer && targetIsPlayer && IsSameTeam(casterId, targetId))
        return false;
    // One of the two is enough: STATUS_SYNCOPE or a count of fails other than 0.
    if (IsAny(magic, { 23, 257, 261, 412, 476, 1058 }) && !states.flags.Has(STATUS_SYNCOPE) && states.fails == 0)
        return false;
    // Here the target must carry something from kRemovable. Magics 412 and 1058 are also in the
    // list above, so a target with STATUS_SYNCOPE but none of the removable states is still
    // refused for them.
    if (IsAny(magic, { 62, 283, 412, 783, 844, 908, 1058 }) && !states.flags.Meets(kRemovable))
        return false;
    // A target without a kind cannot be told to be a caster and is let through.
    if (IsAny(magic, { 26, 27, 413 }) && kind && IsCaster(*kind))
        return false;
    // Three separate rules. The first four magics never go to a player's character. Magic 79 may
    // not hit the very member who casts it, though another slot of the same character will do.
    // Magic 89 needs at least three standing members in the target's squad: two are refused, three
    // pass.
    if ((IsAny(magic, { 77, 72, 535, 664 }) && targetIsPlayer) ||
        (magic == 79 && casterId == targetId && casterSlot == targetSlot) ||
        (magic == 89 && CountStanding(*person) <= 2))
        return false;
    // The entry may be missing; then only the comparison of the target's states is left out, while
    // the caster's own states are still tested.
    const MagicEntry* const entry = pclLogic->GetMagicManager().GetStore().GetMagicEntry(magic);
    if ((entry && states.flags.Meets(entry->status)) || caster->GetSolStatus(casterSlot)->flags.Meets(kUnsteady))
        return false;
    // These stay within the caster's team. Together with the rule above, 77 is left with the
    // computer's characters of that team.
    if (IsAny(magic, { 75, 76, 77, 78 }) && !IsSameTeam(casterId, targetId))
        return false;
    // For these three magics the target's first skill decides: it must not be 0. Every other magic
    // that has come this far is accepted.
    return !IsAny(magic, { 1, 284, 398 }) || target->GetSkill(0)->skill;
}

// Gathers all pairs of character and slot that pass, then draws once among them, so a character
// with four fitting members has four entries in the draw. On false, target and targetSlot keep
// what the caller had in them.
bool cltBattleRoomInfo::FindRandomMagicTargetChar(
    int32_t magic, CharId caster, int32_t casterSlot, CharId& target, int32_t& targetSlot) const
{
    PROFILE("cltBattleRoomInfo::FindRandomMagicTargetChar");
    std::vector<std::pair<CharId, int32_t>> found;
    // The flag is read from the opposite team: 1 - team turns 0 into 1 and 1 into 0. IsTeam has to
    // come first, as it keeps that index within the two teams. The costly test of the magic comes
    // last.
    for (const Participant& entry : participants)
        for (int32_t slot = 0; slot < cltPersonInfo::kSquad; slot++)
            if (IsTeam(entry.team) && teams[size_t(1 - entry.team)].magicTarget &&
                FindCharacterById(entry.who.charId) &&
                IsProperTargetForMagic(magic, caster, casterSlot, entry.who.charId, slot))
                found.emplace_back(entry.who.charId, slot);
    // Must come before the draw, which needs at least one entry to pick from.
    if (found.empty())
        return false;
    std::tie(target, targetSlot) = found[size_t(RandomBelow(int32_t(found.size())))];
    return true;
}
