/*
 * Sets up one character in its slot and answers for its place, looks and identity out of the
 * person record, the kind's table entry and the map. Init looks these three up after ResetState
 * has wiped what the slot's last character left; each of them can be null afterwards, and the
 * getters then fall back to values such as 0, false or an empty name. The coordinates lie in the
 * person record, while the map's cells hold the slot number of whoever stands there, and tileHeld
 * ties the two together. A move therefore has to clear the cells, change the coordinates and fill
 * the cells again, in that order.
 */
#include "game/char/cltCharCommon.h"

#include "core/Log.h"
#include "game/OddNews.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationTable.h"
#include "game/item/ItemCollectState.h"
#include "game/item/cltPItemInfo.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "net/ITZSession.h"
#include "net/records/ServerInfo.h"

#include <algorithm>
#include <cmath>

cltCharCommon::cltCharCommon(cltCharManager* owner) : owner(owner), itemCollection(std::make_unique<ItemCollectState>())
{
}

cltCharCommon::~cltCharCommon() = default;

// Leaves slot, identity, kind, person, kindInfo, appearance and the item collection as they are;
// Init replaces the first five. The cells on the map are not cleared here: tileHeld just becomes
// false and map null, after which LeaveTile does nothing. Whoever still holds cells has to call
// LeaveTile first.
void cltCharCommon::ResetState()
{
    values = {};
    // This also wipes what should outlast a change of map. To keep it, take a copy with
    // GetHeroState before Init and hand it back with SetHeroState afterwards.
    hero = {};
    map = nullptr;
    currentOrder.Init();
    pendingOrder.Init();
    orderLock = arrivalLock = 0;
    subOrder = 0;
    // No list at all, which differs from an empty one: it marks a kind that takes no commands
    // until Init creates the list.
    commands.reset();
    attackTarget = {};
    attackAnimation = 0;
    attackTimeOut = 0;
    attackStart = 0;
    lastSwing = 0;
    destinationX = destinationY = 0;
    directionBits = 1;
    tileHeld = inWater = false;
    animation = animationOption = animationFrame = animationPlays = 0;
    animationStart = 0;
    animationEntry = -1;
    actionFlag = magicEvent = dying = removalPending = false;
    actionEnd = 0;
    status = {};
    effectTimers = {};
    effectTimerClock = 0;
    shop = {};
    bannerText[0] = 0;
}

// The reset has to come first, since it would wipe the map, status and command list that are
// filled in below. The slot must be set before the person is looked up by it.
void cltCharCommon::Init(
    CharSlot newSlot, const CharIdentity& newIdentity, int32_t newKind, const cltCharStatus& newStatus, bool quiet)
{
    ResetState();
    slot = newSlot;
    identity = newIdentity;
    kind = newKind;
    // Slot and unique must both lie in 1..kUniques - 1 before the owner links them; 0 counts as no
    // number. With quiet set, a pair out of range is passed over without a log entry.
    const auto isNumber = [](int32_t number) { return number >= 1 && number < cltCharManager::kUniques; };
    if (isNumber(slot.value) && isNumber(identity.unique.value))
        owner->SetSlotOfId(identity.unique, slot);
    else if (!quiet)
        LogOddNews("number of a character", identity.unique.value);

    person = FindPerson(slot);
    kindInfo = FindKindInfo(kind);
    map = person ? pclLogic->GetMapManager().GetMap(person->GetMapIndex()) : nullptr;
    if (!kindInfo)
        LogWarning("character %d: kind %d is unknown here", slot.value, kind); // the server knows newer tables
    // Without a map or a known kind the setup ends here: identity and slot are set, but the status
    // stays empty, no command list exists and the owner's AddChar is not called.
    if (!map || !kindInfo)
        return;

    ResetModel();
    animation = 1;
    // Players keep the name in their person record; all others are called after their kind.
    if (!cltCharManager::IsPlayer(identity.unique))
        person->SetName(FindKindName(kind));
    status.Copy(newStatus);
    if (HasKindFlag(KindFlag::USERCHAR))
        commands.emplace();
    // Comes last, so that the owner receives a character whose status and commands are already in
    // place.
    owner->AddChar(*this);
}

// Changes nothing when the new kind is unknown, lacks the SOL flag or no person is there.
// Otherwise the kind is kept in four places that must agree: kind, kindInfo, the person's master
// and the owner's table of slots.
void cltCharCommon::SetKind(int32_t newKind)
{
    cltKindInfo* const info = FindKindInfo(newKind);
    if (!info || !person || !info->HasAtbFlag(KindFlag::SOL)) // which heroes have, too
        return;
    kind = newKind;
    kindInfo = info;
    person->GetMaster().SetKind(newKind);
    if (!cltCharManager::IsPlayer(identity.unique))
        person->SetName(FindKindName(newKind));
    owner->SetSlotKind(slot, newKind);
}

bool cltCharCommon::HasKindFlag(KindFlag mask) const { return kindInfo && kindInfo->HasAtbFlag(mask); }

bool cltCharCommon::SendMsg(const cltMsg& msg)
{
    const ITZSession* const session = GetSession();
    return session && session->GetState() == SessionState::Active && pclLogic->SendMsg(msg);
}

// --- Place -----------------------------------------------------------------------------------------------------------

int16_t cltCharCommon::GetMapIndex() const { return person ? person->GetMapIndex() : int16_t(0); }
int16_t cltCharCommon::GetMapX() const { return person ? person->GetMapX() : int16_t(0); }
int16_t cltCharCommon::GetMapY() const { return person ? person->GetMapY() : int16_t(0); }

// Forces the goal onto the map, so on a map 100 wide an x of 120 becomes 99. The inner max keeps
// the upper bound from falling below 0, which std::clamp does not allow. Without a map only
// negative values are corrected.
void cltCharCommon::SetDestination(int32_t x, int32_t y)
{
    destinationX = map ? std::clamp(x, 0, std::max(0, map->GetWidth() - 1)) : std::max(x, 0);
    destinationY = map ? std::clamp(y, 0, std::max(0, map->GetHeight() - 1)) : std::max(y, 0);
}

// A tile outside the map changes nothing. LeaveTile finds the cells through the current
// coordinates, so it must run before these change; afterwards it would clear cells around the new
// place and leave the old ones marked.
void cltCharCommon::PlaceOnTile(int32_t x, int32_t y)
{
    if (!person || !map || !map->IsInMap(x, y))
        return;
    EndStep();
    LeaveTile();
    person->SetMapX(int16_t(x));
    person->SetMapY(int16_t(y));
    OccupyTile();
    MoveModelToTile();
}

// The order is finished even when PlaceOnTile has refused the tile.
void cltCharCommon::WarpToTile(int32_t x, int32_t y)
{
    PlaceOnTile(x, y);
    FinishOrder(0);
}

// A reach of 1 makes a square of 3 by 3 cells, 3 one of 7 by 7. WIDECOLL wins when a kind has both
// flags.
int32_t cltCharCommon::GetHalfSize() const
{
    return HasKindFlag(KindFlag::WIDECOLL) ? 1 : HasKindFlag(KindFlag::WIDECOLL2) ? 3 : 0;
}

// Large kinds hold the cells around them too.
void cltCharCommon::SetCells(uint16_t id)
{
    // The callers have checked map and person. At (10, 20) with a reach of 1 this writes x 9..11
    // and y 19..21, nine cells in all.
    const int32_t reach = GetHalfSize();
    for (int32_t y = GetMapY() - reach; y <= GetMapY() + reach; y++)
        for (int32_t x = GetMapX() - reach; x <= GetMapX() + reach; x++)
            map->SetCellId(x, y, id);
}

void cltCharCommon::OccupyTile()
{
    if (!map || !person)
        return;
    SetCells(uint16_t(slot.value));
    tileHeld = true;
}

// Without tileHeld, a character who holds no cells would wipe the marks of another who stands
// there. A second call in a row does nothing.
void cltCharCommon::LeaveTile()
{
    if (!tileHeld || !map || !person)
        return;
    SetCells(0);
    tileHeld = false;
}

// Bits 0x04 and 0x40 lead to larger and smaller x, 0x10 and 0x01 to larger and smaller y; two
// neighbouring ones give a diagonal. With bits 0x05 at (10, 20), a distance of 2 gives (12, 18).
// The result may lie outside the map.
void cltCharCommon::GetOffsetTile(int32_t& x, int32_t& y, int32_t distance) const
{
    x = GetMapX() + (directionBits & 0x04 ? distance : 0) - (directionBits & 0x40 ? distance : 0);
    y = GetMapY() + (directionBits & 0x10 ? distance : 0) - (directionBits & 0x01 ? distance : 0);
}

bool cltCharCommon::IsTileBlocked(int32_t x, int32_t y) const
{
    if (!map)
        return true;
    // Cell ids count only for the own character in a house; elsewhere the holder is taken as 0.
    // Even there only a SYSTEMNPC blocks, and others can be walked through.
    const CharSlot holder{ GetInHouse() ? map->GetCellId(x, y) : 0 };
    const cltCharClient* const other = holder != slot && owner->IsCharActive(holder) ? owner->GetChar(holder) : nullptr;
    if (other && other->HasKindFlag(KindFlag::SYSTEMNPC))
        return true;
    return cltMapCommon::IsBlockedCell(x, y, GetMapIndex(), HasKindFlag(KindFlag::SWIMMING));
}

// A diagonal step counts as one: from (3, 4) to (8, 6) it is 5. Null gives 0, just like the same
// tile, and the maps are not compared.
int32_t cltCharCommon::GetTileDistance(const cltCharCommon* other) const
{
    return other ? std::max(std::abs(GetMapX() - other->GetMapX()), std::abs(GetMapY() - other->GetMapY())) : 0;
}

int32_t cltCharCommon::GetMapObjectKey() const
{
    constexpr int32_t sharedMap = 3000, sharedVillage = 73; // of several servers
    if (pclClient->HasServerAttribute(kServerSeveralServers) && GetMapIndex() == sharedMap)
        return sharedVillage;
    return person ? pclLogic->GetMapManager().GetMapVillage(GetMapIndex()) : 0;
}

bool cltCharCommon::IsOnMapWithFlag() const
{
    return person && pclLogic->GetMapManager().IsRestrictedMap(GetMapIndex());
}

bool cltCharCommon::IsOnSpecialMap() const
{
    const int32_t index = GetMapIndex();
    return index == 169 || (index >= 3950 && index <= 3953);
}

// --- Who it is -------------------------------------------------------------------------------------------------------

int16_t cltCharCommon::GetLevel() const { return person ? person->GetLevel() : int16_t(0); }
const char16_t* cltCharCommon::GetName() const { return person ? person->GetName() : u""; }
int64_t cltCharCommon::GetMoney() const { return person ? person->GetMoney() : 0; }
int32_t cltCharCommon::GetAniBase() const { return kindInfo ? int32_t(kindInfo->GetWeaponType()) : 1; }

// The own nation comes from the nation table and needs no person record. For others the way leads
// through the guild, and an empty id means no person or no guild.
NationId cltCharCommon::GetGuildKey() const
{
    if (slot == kOwnSlot)
        return pclClient->GetNationTable().GetOwn().id;
    const NGuildUnit* const guild = person ? pclLogic->GetGuildManager().FindGuild(person->GetGuildIndex()) : nullptr;
    return guild ? guild->GetAffiliation() : NationId();
}

bool cltCharCommon::HasPersonBuff() const { return person && (person->HasBuff(3) || person->HasBuff(81)); }
bool cltCharCommon::HasPersonBuff24() const { return person && person->HasBuff(24); }

void cltCharCommon::SetPersonMoney(int64_t money)
{
    if (person)
        person->SetMoney(money);
}

int32_t cltCharCommon::GetRegenValue() const
{
    if (!person)
        return 0;
    // Gives 50..250, or up to 260 with buff 72: a stored 30 becomes 80, or 90 with the buff. A
    // result of 0 can thus only mean that there is no person.
    const int32_t value = std::clamp(person->GetRegenValue(), 0, 200) + 50;
    return value + (person->HasBuff(72) ? 10 : 0);
}

// The hero's lines of kinds have the same order at each grade.
int32_t cltCharCommon::GetEvolvedKind() const
{
    // The result is 0 unless the kind has the SOL flag and a grade above 3, its level limit is 120
    // or 130 and the character has reached it.
    const int32_t level = pclLogic->GetPersonInfoManager().GetMaxLevel(kind, false); // there the way goes on
    if (!kindInfo || !kindInfo->HasAtbFlag(KindFlag::SOL) || kindInfo->GetGradeInfo().grade <= 3 ||
        (level != 120 && level != 130) || GetLevel() < level)
        return 0;
    if (IsKestroKind(kind) || IsSuperHeroBowKind(kind))
        return FindKindInfo(kind + 1) ? kind + 1 : 0;
    // Kinds repeat in blocks of 20, and the anchor starts the next block. With an anchor of 100,
    // kind 85 has a difference of -15, which becomes 5 and leads to 105. Adding 20 is needed
    // because % keeps the minus sign in C++. A kind already inside the anchor's block leads to
    // itself and yields 0.
    const int32_t anchor = KindIndexHash::FindIndex(level == 120 ? u"KIND_HEROMSWD3" : u"KIND_HEROMSWD4");
    const int32_t next = anchor > 0 ? anchor + ((kind - anchor) % 20 + 20) % 20 : 0;
    return next == kind ? 0 : next;
}

// Each flag leaves out a group, so 0 searches all names and 0x30 none. An empty name is turned
// away first, since it would otherwise match any entry that is not filled.
bool cltCharCommon::IsNameOf(const char16_t* name, uint32_t flags) const
{
    enum Leave
    {
        Lessons = 0x10,    // teacher and pupils
        Companions = 0x20, // mentor and partner
    };
    if (!person || !name || !*name)
        return false;
    const std::u16string_view wanted = name;
    if (!(flags & Lessons))
    {
        if (wanted == person->GetTeacher().name)
            return true;
        for (int32_t i = 0; i < 10; i++)
            if (wanted == person->GetAlias(i))
                return true;
    }
    return !(flags & Companions) && (wanted == person->GetMentor().name || wanted == person->GetPartner().name);
}

bool cltCharCommon::DescribeForDebug(char16_t (&text)[1024]) const
{
    const char16_t* const mapName = pclLogic->GetMapManager().GetMapName(GetMapIndex());
    if (!mapName || !person || !kindInfo)
        return false;
    const cltSolInfo& master = person->GetMaster();
    // The arguments must follow the format one by one. Note the last two: statistic 3 is printed
    // as Mag before statistic 2 as Vit.
    FormatTo(text,
        u"CharUnique:%d SerialNum:%d Name:[%s] ID:%d(PersonID:%d) Kind:%d\r\nPos: Map:[%s] Cord(%d,%d)\r\n"
        u"Action:%d Ani:%d SubOrder:%d\r\nBattleIndex:%d\r\nHousingIdex:%d\r\nBattleFieldIndex:%d\r\n"
        u"Life:%d/%d Mana:%d/%d\r\nAttackType:%d Range:%d Speed:%d\r\nDamage:%d - %d Defense:%d\r\n"
        u"Lv:%d Exp:%I64d Str:%d Dex:%d Mag:%d Vit:%d",
        identity.unique.value, identity.serialNum, person->GetName(), slot.value, person->GetPersonId().value, kind,
        mapName, GetMapX(), GetMapY(), int32_t(currentOrder.kind), animation, subOrder, values.BattleRoomIndex,
        values.HousingIndex, GetBattlefieldIndex(), master.GetLife(), 0, master.GetMana(), 0, 0, 0,
        kindInfo->GetWalkSpeed(), 0, 0, 0, master.GetLevel(), master.GetExp(), kindInfo->GetStat(0),
        kindInfo->GetStat(1), kindInfo->GetStat(3), kindInfo->GetStat(2));
    return true;
}

bool cltCharCommon::GetInHouse() const { return slot == kOwnSlot && pclClient->GetStage() == Stage::House; }

int32_t cltCharCommon::GetBattlefieldIndex() const
{
    const bool isThere = slot == kOwnSlot && pclClient->IsInBattleField();
    return isThere ? FieldRoom().GetRoomId() : -1;
}

bool cltCharCommon::IsInRestrictedState() const
{
    return status.Test(entered::First | cltCharStatus::ThirdLeague | entered::Second | entered::Elsewhere |
                       cltCharStatus::NationMatch);
}

// Null empties the banner.
void cltCharCommon::SetBannerText(const char16_t* text) { CopyText(bannerText, 256, text ? text : u""); }

// --- Equipment -------------------------------------------------------------------------------------------------------

int32_t cltCharCommon::GetEquipBonus(int32_t place, int32_t statistic) const
{
    // A member who has fallen or carries no item record adds nothing.
    const cltSolInfo* const sol = person && place < cltPersonInfo::kSquad ? person->GetSol(place) : nullptr;
    if (!sol || sol->GetLife() <= 0 || !sol->HasCharItem())
        return 0;
    const cltItem* const worn = sol->GetItemInfo()->GetWorn();
    float sum = 0;
    for (int32_t i = 0; i < cltPItemInfo::kWornSlots; i++)
    {
        // A weapon in slot 1 is a second one: its statistics 61 and 62 are left out, its other
        // options count.
        const bool isSecondWeapon = i == 1 && IsWeapon(worn[i].GetTypeIndex());
        if (!isSecondWeapon || (statistic != 61 && statistic != 62))
            sum += worn[i].GetOptionValue(statistic);
    }
    // Cut to a whole number only after adding up, so that fractions of several items can still
    // make a whole point.
    return int32_t(sum);
}

// On false, out keeps what it held before.
bool cltCharCommon::GetSolAppearance(cltCharAppearance& out, int32_t place) const
{
    const cltSolInfo* sol = person ? person->GetSol(place) : nullptr;
    if (!sol || !sol->HasCharItem())
        return false;
    out.Clear();
    if (place == 0)
    {
        // The leader may be shown as the kind of another member. The search stops once sol has the
        // shown kind; if no member with items has it, the member at place 0 remains.
        for (int32_t i = 0; i < cltPersonInfo::kSquad && sol->GetKind() != kind; i++)
            if (person->GetSol(i)->GetKind() == kind && person->GetSol(i)->HasCharItem())
                sol = person->GetSol(i);
        const auto& looks = person->GetLookValues();
        // With these shapes on this kind the personal looks are skipped, and those fields stay as
        // Clear left them.
        const bool without =
            kind == KindIndexHash::FindIndex(u"KIND_KESTROSWD2") && (looks.shapes[1] == 6 || looks.shapes[3] == 3);
        if (!without)
        {
            out.head = looks.shapes[0];
            out.hair = looks.shapes[1];
            out.hairMap = looks.shapes[2];
            out.skin = looks.shapes[3];
            out.size = looks.size;
        }
    }
    sol->GetItemInfo()->Dress(out, sol->GetKind());
    // Has to follow Dress, so that the overrides have the last word over looks and equipment.
    if (place == 0)
        sol->ApplyLookOverrides(out);
    return true;
}
