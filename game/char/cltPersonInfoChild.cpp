/*
 * Keeps the battle state of the members beside their records, and answers questions about the
 * squad as a group. The place is the common index: sols, statuses, appliedMagic and formation run
 * in parallel, so entry n of each belongs to the same member. The status methods get their entry
 * through GetSolStatus, and for a place out of range they change nothing and give an empty answer.
 * The group methods visit the filled places 0..8 through ForEachFilled. CheckEmploy and
 * FindHelperPlace only judge and name a place, while TakeStoredMember really fills one.
 */
#include "game/char/cltPersonInfoChild.h"

#include "game/battle/cltBattleRoomInfo.h"
#include "game/char/KindIndexHash.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/common/ClassTypes.h"
#include "game/community/CCorpsPersonInfoClient.h"

#include <algorithm>

// The header knows CCorpsPersonInfoClient by name only, so the object is made here, where the type
// is complete. Reset() and Copy() use *corps without a test and rely on it being there from the
// start.
cltPersonInfoChild::cltPersonInfoChild() : corps(std::make_unique<CCorpsPersonInfoClient>()) {}

// Defaulted here and not in the header, because unique_ptr needs the complete type to delete it.
cltPersonInfoChild::~cltPersonInfoChild() = default;

// The corps object is overwritten in place and not replaced, so a reference from GetCorpsInfo()
// stays good over a reset.
void cltPersonInfoChild::Reset()
{
    cltPersonInfo::Reset();
    for (auto& list : appliedMagic)
        list.Clear();
    statuses.fill(cltSolStatus());
    formation = {};
    ResetItemList();
    std::ranges::fill(refusalMarks, 0);
    leagueClasses = {};
    *corps = CCorpsPersonInfoClient();
}

// The contents of corps are copied and not the pointer, so each person keeps an object of his own.
// refusalMarks stay as they are, since they tell of the last search made on this object.
void cltPersonInfoChild::Copy(const cltPersonInfoChild& other)
{
    cltPersonInfo::Copy(other);
    appliedMagic = other.appliedMagic;
    statuses = other.statuses;
    formation = other.formation;
    itemList = other.itemList;
    leagueClasses = other.leagueClasses;
    *corps = *other.corps;
}

void cltPersonInfoChild::SetBasicInfo(int32_t value, int16_t map, int16_t x, int16_t y)
{
    SetPersonValue(value);
    SetMapIndex(map);
    SetMapX(x);
    SetMapY(y);
}

// Status of the members

bool cltPersonInfoChild::HasSolStatus(int32_t place, const StatusFlags& mask) const
{
    const cltSolStatus* const status = GetSolStatus(place);
    // Starts with all that is asked for and strikes out what the member has; nothing may be left
    // over. If A and B are wanted and he has only A, then B remains and the answer is false. An
    // empty mask is true for every valid place.
    StatusFlags missing = mask;
    if (status)
        missing.Remove(status->flags);
    return status && missing.IsEmpty();
}

// Returns the flags as they are with the mask added. With apply false it is a mere preview and the
// member stays unchanged.
StatusFlags cltPersonInfoChild::SetSolStatus(int32_t place, const StatusFlags& mask, bool apply)
{
    cltSolStatus* const status = GetSolStatus(place);
    if (!status)
        return {};
    StatusFlags flags = status->flags;
    flags |= mask;
    if (apply)
        status->flags = flags;
    return flags;
}

// The counterpart of SetSolStatus, with the same preview when apply is false.
StatusFlags cltPersonInfoChild::ClearSolStatus(int32_t place, const StatusFlags& mask, bool apply)
{
    cltSolStatus* const status = GetSolStatus(place);
    if (!status)
        return {};
    StatusFlags flags = status->flags;
    flags.Remove(mask);
    if (apply)
        status->flags = flags;
    return flags;
}

bool cltPersonInfoChild::HasSolStatusProperty(int32_t place, uint32_t bits) const
{
    const cltSolStatus* const status = GetSolStatus(place);
    if (!status)
        return false;
    // Only the first count pointers are filled in and the rest stay uninitialised, so the search
    // below must end at count and not at the end of the array.
    const StatusPicture* pictures[365];
    const int32_t count = pclLogic->GetCharManager().GetStatusPictures().FindStatusEntriesByFlags(
        status->flags, pictures, int32_t(std::size(pictures)));
    // One matching bit in one picture is enough here, whereas HasSolStatus wants every flag.
    return std::any_of(pictures, pictures + count, [&](auto* picture) { return picture->behaviour & bits; });
}

uint8_t cltPersonInfoChild::GetSolStatusByte(int32_t place) const
{
    const cltSolStatus* const status = GetSolStatus(place);
    return status ? status->acted : uint8_t(0);
}

void cltPersonInfoChild::SetSolStatusByte(int32_t place, uint8_t acted)
{
    if (cltSolStatus* const status = GetSolStatus(place))
        status->acted = acted;
}

void cltPersonInfoChild::AddStatusCount(int32_t place, int32_t delta, bool capped)
{
    cltSolStatus* const status = GetSolStatus(place);
    if (!status)
        return;
    const bool isPlayer = cltCharManager::IsPlayer(sols[size_t(place)].GetOwnerUnique());
    // The sum is held within its limits before it is narrowed to a byte. With a count of 3 and a
    // delta of 5, a capped call gives 4 for a player's member and 8 for any other; without the cap
    // both may go up to 40.
    status->count = uint8_t(std::clamp(status->count + delta, 0, capped && isPlayer ? 4 : 40));
}

void cltPersonInfoChild::AddMagicGauge(int32_t place, int32_t delta)
{
    // The sum is made as int and cut before it is narrowed: 290 + 20 becomes 299.
    if (cltSolStatus* const status = GetSolStatus(place))
        status->magicGauge = int16_t(std::min(status->magicGauge + delta, 299));
}

// Only sets marks: the dead and the empty places keep what they had. Helpers are included.
void cltPersonInfoChild::MarkAliveMembers()
{
    for (int32_t place = 0; place < kPlaces; place++)
        if (sols[size_t(place)].IsUsed() && sols[size_t(place)].GetLife() > 0)
            statuses[size_t(place)].acted = 1;
}

// Writes the mark both ways, 1 for the dead and 0 for the living. Called after MarkAliveMembers,
// it therefore takes the marks of the living away again.
void cltPersonInfoChild::MarkDeadMembers()
{
    for (int32_t place = 0; place < kPlaces; place++)
        if (sols[size_t(place)].IsUsed())
            statuses[size_t(place)].acted = sols[size_t(place)].GetLife() < 1;
}

// A member without a turn to wait for counts as one who can act.
bool cltPersonInfoChild::CanMemberAct(int32_t place) const
{
    const cltSolInfo* const sol = GetSol(place);
    const cltKindInfo* const kind = sol ? sol->GetKindInfo() : nullptr;
    // The order matters: a bad place leaves kind null, so the first test ends the expression
    // before sol is used. CanActInBattle decides only for a living attacker whose mark is not set.
    return !kind || sol->GetLife() < 1 || !kind->HasAtbFlag(KindFlag::ATTACK) || GetSolStatusByte(place) ||
           CanActInBattle(*sol, 0);
}

// The lowest blocked place is reported, helpers included. out is written only together with false;
// on true it keeps what the caller put there.
bool cltPersonInfoChild::FindFirstBlockedMember(uint8_t& out) const
{
    for (int32_t place = 0; place < kPlaces; place++)
        if (!CanMemberAct(place))
        {
            out = uint8_t(place);
            return false;
        }
    return true;
}

int32_t cltPersonInfoChild::AddAppliedMagic(int32_t place, const AppliedMagic& newValues, const MagicAttribute& magic)
{
    cltSolMagicList* const list = GetAppliedMagic(place);
    return list ? list->AddOrUpdate(newValues, magic) : -1;
}

int32_t cltPersonInfoChild::FindAppliedMagic(int32_t place, int32_t id, int32_t key) const
{
    // The range is tested here because GetAppliedMagic exists only for a person who is not const.
    return place >= 0 && place < kPlaces ? appliedMagic[size_t(place)].Find(id, key) : -1;
}

bool cltPersonInfoChild::RemoveAppliedMagic(int32_t place, int32_t magic)
{
    cltSolMagicList* const list = GetAppliedMagic(place);
    return list && list->Remove(magic);
}

void cltPersonInfoChild::RemoveOldestAppliedMagic(int32_t place)
{
    if (cltSolMagicList* const list = GetAppliedMagic(place))
        list->RemoveOldest();
}

// The squad as a group

template <class Squad, class F>
static void ForEachFilled(Squad& sols, F visit)
{
    // Squad is deduced with or without const, so the same loop serves both the methods that only
    // read and those that need a member they may change.
    for (int32_t place = 0; place < cltPersonInfo::kSquad; place++)
        if (sols[size_t(place)].IsUsed())
            visit(place, sols[size_t(place)]);
}

int32_t cltPersonInfoChild::FindSolBySlotByte(uint8_t position, bool aliveOnly) const
{
    static constexpr StatusFlags inactive = StatusFlags::Bit(STATUS_NONACTIVE);
    for (int32_t place = 0; place < kSquad; place++)
    {
        const cltSolInfo& sol = sols[size_t(place)];
        // With aliveOnly, the dead and those with STATUS_NONACTIVE are passed over. If two members
        // share a position, the lower place wins.
        if (sol.IsUsed() && sol.GetPositionByte() == position &&
            (!aliveOnly || (sol.GetLife() > 0 && !HasSolStatus(place, inactive))))
            return place;
    }
    return -1;
}

int32_t cltPersonInfoChild::CountSquad() const
{
    int32_t count = 0;
    ForEachFilled(sols, [&](int32_t, auto&) { count++; });
    return count;
}

int32_t cltPersonInfoChild::CountAliveSquad() const
{
    int32_t count = 0;
    ForEachFilled(sols, [&](int32_t, auto& sol) { count += sol.GetLife() > 0; });
    return count;
}

int32_t cltPersonInfoChild::CountReadyMembers() const
{
    int32_t count = 0;
    ForEachFilled(sols, [&](int32_t, auto& sol) { count += sol.GetLife() > 0 && CanActInBattle(sol, 0); });
    return count;
}

int32_t cltPersonInfoChild::GetAverageSquadLevel() const
{
    int32_t sum = 0;
    ForEachFilled(sols, [&](int32_t, auto& sol) { sum += sol.GetLevel(); });
    // Whole-number division rounds down: levels 10, 11 and 13 give 34 / 3 = 11. The lower bound of
    // 1 keeps an empty squad from dividing by zero, and the answer is then 0.
    return sum / std::max(CountSquad(), 1);
}

int64_t cltPersonInfoChild::GetSquadBattlePower()
{
    int64_t power = 0;
    ForEachFilled(sols, [&](int32_t, auto& sol) { power += sol.GetBattlePower(); });
    return power;
}

bool cltPersonInfoChild::IsSquadFullLife()
{
    bool full = true;
    ForEachFilled(sols,
        [&](int32_t, cltSolInfo& sol)
        {
            // The greatest life is worked out and not stored with the member: the box is given the
            // member, and Action() has to run before maxLife is read.
            cltParametaBox box;
            box.Set(&sol);
            box.Action();
            // Once false, the answer stays false. The test for at least 1 keeps a dead member from
            // counting as full, even with a maxLife of 0. A squad without members counts as full.
            full = full && sol.GetLife() >= 1 && sol.GetLife() >= box.maxLife;
        });
    return full;
}

int32_t cltPersonInfoChild::GetMaxLevelOfClass(uint64_t mask, int32_t variant) const
{
    int32_t highest = 0;
    ForEachFilled(sols,
        [&](int32_t place, const cltSolInfo& sol)
        {
            const cltKindInfo* const kind = sol.GetKindInfo();
            // The master and rented members do not count, and the class mask has to be equal as a
            // whole, not merely share a bit.
            if (place > 0 && !IsRented(sol) && kind && kind->GetClassVariant() == variant &&
                kind->GetSelectedValue64() == mask)
                highest = std::max<int32_t>(highest, sol.GetLevel());
        });
    return variant == 0 || variant == 1 ? highest : 0;
}

uint8_t cltPersonInfoChild::FindFreePositionByte() const
{
    // Positions are numbers that members carry and are not places. The dead still hold theirs,
    // hence the search without aliveOnly.
    for (uint8_t position = 0; position < kSquad; position++)
        if (FindSolBySlotByte(position, false) < 0)
            return position;
    return 255;
}

int32_t cltPersonInfoChild::GetMemberClassByte(int32_t place) const
{
    const cltSolInfo* const sol = GetSol(place);
    return sol && sol->IsUsed() ? sol->GetSemiAuto() : -1;
}

void cltPersonInfoChild::SetAllMembersShort(int16_t value)
{
    // Goes over all nine places, the empty ones too, unlike ForEachFilled. SetAllMembersWord does
    // the same.
    for (int32_t place = 0; place < kSquad; place++)
        sols[size_t(place)].GetRecord().values248[0] = value;
}

void cltPersonInfoChild::SetAllMembersWord(int32_t value)
{
    for (int32_t place = 0; place < kSquad; place++)
        sols[size_t(place)].SetOwnerUnique({ value });
}

// These become one another instead of being hired.
static bool IsChangingClass(const cltKindInfo& kind)
{
    return std::ranges::any_of(
        std::initializer_list<const char16_t*>{ u"CLS1_ARTHUR", u"CLS1_WHITEARTHUR", u"CLS1_BLACKARTHUR" },
        [&](const char16_t* key)
        {
            int32_t variant = -1;
            const uint64_t mask = cltClassTypeIndexHashWrap::GetClassMask(key, &variant);
            // A key that has no mask matches nobody, since the mask is tested first.
            return mask && kind.HasVariantAtbFlag(mask, variant);
        });
}

// -99 no such kind, -98 cannot be employed at all, -97 no mercenary, -95 full squad, -94 no place, -93 unknown member,
// -92 too many of the group. 166 stands for 1 when no place in the formation is free.
int32_t cltPersonInfoChild::CheckEmploy(int32_t kind, int32_t mode, int32_t flag) const
{
    const cltKindInfo* const info = FindKindInfo(kind);
    // The range is judged before the looked-up record is used, so a number out of range gives -99
    // and not -98.
    if (kind < 1 || kind > cltKindInfoSet::kMaxKind)
        return -99;
    if (!info || !info->GetGradeInfo().set)
        return -98;
    if (!info->HasAtbFlag(KindFlag::SOL) || info->HasAtbFlag(KindFlag::USERCHAR))
        return -97;

    const int32_t group = info->GetFamily(), limit = info->GetGradeInfo().employ;
    int32_t same = 0, free = -1;
    // Running from 8 down to 1 leaves the lowest empty place in free. Place 0 is the master's and
    // is never offered.
    for (int32_t place = kSquad - 1; place > 0; place--)
    {
        const cltSolInfo& sol = sols[size_t(place)];
        if (!sol.IsUsed())
        {
            free = place;
            continue;
        }
        const cltKindInfo* const member = sol.GetKindInfo();
        // A member of unknown kind cannot be counted to any group, so the limit could not be
        // judged and the check ends.
        if (!member)
            return -93;
        same += member->GetFamily() == group;
    }
    // A limit below 1 means none. With limit 1 and one member of the group, mode 0 refuses; mode 1
    // refuses only with flag 1, and not for the kinds that become one another.
    if ((mode == 0 || flag == 1) && limit >= 1 && same >= limit && !(mode == 1 && IsChangingClass(*info)))
        return -92;
    if (mode == 0 && free < 0)
        return CountSquad() >= kSquad ? -95 : -94;
    const uint8_t position = FindFreePositionByte();
    const int32_t low = position == 255 ? 166 : 1;
    // The high word carries the position and the place: position 2 and place 3 give 2 * 256 + 3 =
    // 515, and with the low word 1 the result is 33751041. In mode 0 a place is empty here, so at
    // most eight members hold the nine positions, one is free, and 166 can come up only in the
    // other modes.
    return mode == 0 ? low | (position * 256 + free) << 16 : low;
}

bool cltPersonInfoChild::TakeStoredMember(int32_t place, const cltStoredSolInfo& stored)
{
    cltSolInfo* const sol = GetSol(place);
    // The master's place is never filled this way, and a member already there is not overwritten.
    if (!sol || place == 0 || sol->IsUsed() || !stored.IsUsed())
        return false;
    sol->CopyWithItems(stored);
    // Healing has to follow the copy, which would otherwise bring the stored life back.
    sol->Heal();
    formation[size_t(place)] = stored.GetPositionByte();
    return true;
}

static bool IsCalledSpirit(int32_t kind)
{
    // The test for kind > 0 comes first, so 0 never counts as a spirit, whatever the key lookups
    // give.
    return kind > 0 && std::ranges::any_of(std::initializer_list<const char16_t*>{ u"KIND_VCLENERF2", u"KIND_VCLENERF3",
                                               u"KIND_VCLENERF4", u"KIND_VCLENERF5" },
                           [&](const char16_t* key) { return KindIndexHash::FindIndex(key) == kind; });
}

bool cltPersonInfoChild::FindHelperPlace(
    int32_t place, int32_t kind, uint8_t& out, cltServerResponseValue& result) const
{
    const cltSolInfo* const leader = place >= 0 && place < kSquad ? GetSol(place) : nullptr;
    if (!leader || !leader->IsUsed() || leader->GetLife() < 1)
        return false;
    const cltKindInfo* const info = FindKindInfo(kind);
    const bool isAutomatic = info && std::string_view(info->GetCode()).starts_with("AUTO");
    const bool oneEach = isAutomatic || IsHelperKind(kind) || IsCalledSpirit(kind); // each member leads one of them
    // 0 can stand for "none" because place 0 is the master's and never a helper's. The loop runs
    // from 11 down to 9, so the lowest empty one remains.
    int32_t free = 0;
    for (int32_t helper = kPlaces - 1; helper >= kSquad; helper--)
    {
        const cltSolInfo& sol = sols[size_t(helper)];
        if (!sol.IsUsed())
        {
            free = helper;
            continue;
        }
        // The same kind may be among the helpers only once, whoever leads it.
        if (sol.GetKind() == kind)
            return false;
        // For a helper, formation holds the place of the member who leads it, so it is compared
        // with place and not with a position.
        if (oneEach && formation[size_t(helper)] == place)
        {
            result = { 447, 2245, 0, 0 }; // the member leads another one
            return false;
        }
    }
    // When no place is empty, out becomes 0 together with the answer false. The earlier refusals
    // leave it untouched.
    out = uint8_t(free);
    return free != 0;
}

void cltPersonInfoChild::SetFormation(int32_t place, int16_t value)
{
    if (place >= 0 && place < kPlaces)
        formation[size_t(place)] = value;
}
