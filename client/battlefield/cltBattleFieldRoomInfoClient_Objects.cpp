// What stands on the battlefield: placed, damaged, burning, taken away, and what the player asks of it.
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"
#include "dialogs/battlefield/CFBattleFieldProcessStateDlg.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battlefield/BFFireMap.h"
#include "game/battlefield/BFMapMagic.h"
#include "game/battlefield/BFTriggerNames.h"
#include "game/battlefield/BFWorkshop.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnitClient.h"
#include "game/battlefield/cltBFTriggerManagerClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/cltAbilityManager.h"
#include "present/cltDamageManager.h"

#include <algorithm>

// Keeps the objects of the field in step with the server's news and turns the player's wishes
// about them into requests. Lists, new buildings and finished traps are all placed through
// PlaceEntry, which also marks them on the main map. Damage, repair and removal run through
// OnObjectAction, which ApplyObjectChange also calls for a blow that is shown. A wish is only
// tested and sent; the object itself changes when news of it comes. The player's own trap is
// remembered from BeginTrap until it is finished, dropped or given up. The last part draws
// fighters, goals and objects on the main map.
bool cltBattleFieldRoomInfoClient::PlaceEntry(const BFObjectEntry& entry)
{
    // A kind of 0 or below is an empty entry, for which no place is taken.
    cltBFOBJUnit* const object = entry.kind > 0 ? TakeObjectPlace(entry.team, entry.slot) : nullptr;
    if (!object || !object->Place(entry.kind, entry.level, entry.x, entry.y, entry.team, entry.slot, cellMap.get()))
        return false;
    object->SetMaxHp(entry.maxHp);
    object->SetHp(entry.hp);
    MarkObjectOnMainMap(*object, true);
    return true;
}

void cltBattleFieldRoomInfoClient::ApplyObjectList(const BFObjectList& list)
{
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    if (!cellMap || phase != kInBattle || !world || world->IsBusy())
    {
        // A list may come before the cell map, the battle or the world is ready, so a copy is
        // kept. While one is waiting, a further early list does not replace it.
        if (!pendingObjects)
            pendingObjects = std::make_unique<BFObjectList>(list);
        return;
    }
    for (const BFObjectEntry& entry : list.entries)
        PlaceEntry(entry);
    FocusFirstObject();
}

void cltBattleFieldRoomInfoClient::FocusFirstObject() const
{
    const cltBFOBJUnit* main = nullptr;
    ForEachObject(
        [&](const cltBFOBJUnit& object)
        {
            // ForEachObject goes through all of them, so the test of main keeps the first match
            // instead of the last.
            if (!main && object.GetTeam() == ownTeam && object.HasFlag(bf::Main))
                main = &object;
        });
    if (main)
        pclClient->GetBattleField().FocusCameraOnCell(main->GetCentreCell().x, main->GetCentreCell().y, false);
}

// The commands for buildings, and the buttons that lead to them.
static void RefreshBuildingMenu()
{
    if (auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>())
        menu->OnBuildingsChanged();
}

bool cltBattleFieldRoomInfoClient::PlaceObject(const BFBuildObject& object)
{
    // The record has a single value for life, used both as the most and as the present one, so the
    // object starts unhurt. The level is not given and keeps its default.
    const bool placed = cellMap && PlaceEntry({ .kind = object.kind,
                                       .x = object.x,
                                       .y = object.y,
                                       .slot = object.slot,
                                       .team = object.team,
                                       .hp = object.hp,
                                       .maxHp = object.hp });
    if (placed)
        RefreshBuildingMenu();
    return placed;
}

// The total is taken over in any case. The number over a fighter appears only for a gain, and only
// if its bearer is known here.
void cltBattleFieldRoomInfoClient::SetResources(const BFResources& news)
{
    constexpr int32_t kGained = 18;
    resources = news.amount;
    const cltBFCharClient* const bearer = news.value > 0 ? chars.GetFighter(news.character) : nullptr;
    if (bearer)
        pclClient->GetAbilityManager().AddAbility(kGained, news.value, bearer->GetHandle(), bearer->GetCharId(), 3);
}

// --- Traps -----------------------------------------------------------------------------------------------------------

bool cltBattleFieldRoomInfoClient::BeginTrap(const BFBuildObject& trap, const cltBFCharClient& builder)
{
    // The place is taken for anybody's trap, so that FinishTrap finds it. Only a trap of the
    // player's own fighter is remembered and shown as a job; for others true just means that the
    // work may begin.
    const BFObjectInfo* const info = pclClient->GetBattlefieldData().GetObjectInfo(trap.kind);
    if (!info || info->kind <= 0 || !TakeObjectPlace(trap.team, trap.slot))
        return false;
    if (!builder.IsOwn())
        return true;
    trapInWork = trap;
    trapBuilder = builder.GetCharId();
    if (auto* const jobs = pclClient->GetOrOpenDialog<CFBattleFieldProcessStateDlg>())
        jobs->StartTrap(*info);
    return true;
}

bool cltBattleFieldRoomInfoClient::FinishTrap(const BFBuildObject& trap)
{
    // The job is known by team and slot, not by its builder. If the trap cannot be placed, the job
    // stays open as it was.
    const bool own = trapInWork && trapInWork->team == trap.team && trapInWork->slot == trap.slot;
    if (!PlaceObject(trap))
        return false;
    if (own)
    {
        trapInWork.reset();
        if (auto* const jobs = pclClient->GetDialog<CFBattleFieldProcessStateDlg>())
            jobs->Finish(CFBattleFieldProcessStateDlg::kTrap);
    }
    return true;
}

void cltBattleFieldRoomInfoClient::DropTrap(const BFBuildObject& trap)
{
    if (cltBFOBJUnit* const object = GetObject(trap.team, trap.slot))
    {
        // Off the map first, while the object still knows which cells it covers; Reset comes
        // after.
        object->RemoveFromMap(cellMap.get());
        object->Reset();
    }
    if (trapInWork && trapInWork->team == trap.team && trapInWork->slot == trap.slot)
        GiveUpTrap();
}

// Ends the job on this side only and sends nothing. To ask the server there is
// RequestCancelMaking.
void cltBattleFieldRoomInfoClient::GiveUpTrap()
{
    trapInWork.reset();
    if (auto* const jobs = pclClient->GetDialog<CFBattleFieldProcessStateDlg>())
        jobs->ClearSlot(CFBattleFieldProcessStateDlg::kTrap);
}

void cltBattleFieldRoomInfoClient::OnGone(const cltBFCharClient& fighter)
{
    mapMagic->ApplyPending(fighter.GetCharId()); // the ground burns, though nobody shows any more how it caught fire
    // trapBuilder keeps its old value when a job has ended, so it counts only together with
    // trapInWork.
    if (trapInWork && trapBuilder == fighter.GetCharId())
        GiveUpTrap(); // else nobody could lay another one
}

void cltBattleFieldRoomInfoClient::RequestCancelMaking()
{
    // Only the order goes out; trapInWork stays set until the trap is dropped, finished or given
    // up. The order's x and y hold no cell here, but the team and the slot of the trap.
    if (trapInWork)
        chars.SendOrderNow({ .kind = kBFTrapCancelled,
            .character = int16_t(trapBuilder),
            .x = trapInWork->team,
            .y = trapInWork->slot,
            .first = trapInWork->kind });
}

// --- What becomes of it ----------------------------------------------------------------------------------------------

void cltBattleFieldRoomInfoClient::TellOfDamage(const cltBFOBJUnit& object, const BFObjectAction& action)
{
    constexpr int32_t kDestroyed = 1696, kAttacked = 2032;
    const char16_t* const name = object.GetInfo()->name.c_str();
    const std::u16string_view attacker = action.attacker;
    // Told of objects of either team, but not of neutral ones. An attacker called NULL is treated
    // like one without a name.
    if (action.left < 1 && object.GetTeam() != bf::kNeutral && !attacker.empty() && attacker != u"NULL")
        ShowLine(NotifyText(kDestroyed).With(u"name", std::u16string(attacker), u"objectname", name));
    // An object not yet in the table enters it as not reported. The exchange stands last, so a
    // blow of 0 or one on another team's object does not use up the single warning for each
    // object.
    bool& reported = reportedObjects[{ object.GetTeam(), object.GetNumber() }];
    if (action.amount < 1 || object.GetTeam() != ownTeam || std::exchange(reported, true))
        return;
    const std::u16string text = NotifyText(kAttacked).With(u"TBSobject", name);
    ShowLine(text);
    AddNews(text);
}

void cltBattleFieldRoomInfoClient::OnObjectAction(const BFObjectAction& action)
{
    constexpr int32_t kTrapSprung = 1686, kCaptured = 41;
    auto* const object = static_cast<cltBFOBJUnitClient*>(GetObject(action.team, action.slot));
    // A removal is let through even without life left, since a fallen object still has to be
    // cleared away.
    if (!object || (object->GetHp() < 1 && action.action != BFObjectAction::kRemoval)) // another blow felled it
        return;
    switch (action.action)
    {
        case BFObjectAction::kDamage:
        {
            TellOfDamage(*object, action);
            const int32_t life = object->GetHp() - action.amount;
            // For a neutral object the life reckoned here decides, for a team's object what the
            // server says is left. With 20 here, a blow of 30 and 40 left there, the sum is -10,
            // yet the object stands and its life is set to 1.
            const bool falls = (object->GetTeam() == bf::kNeutral ? life : action.left) < 1;
            object->SetHp(falls ? 0 : std::max(life, 1)); // who came later may have missed a blow
            if (!falls)
                return;
            // A fallen object leaves the map but is not reset, unlike a removed one: it keeps its
            // slot with no life, and further blows end at the test above.
            workshop->OnLost(*object);
            object->RemoveFromMap(cellMap.get());
            MarkObjectOnMainMap(*object, false);
            break;
        }
        case BFObjectAction::kRemoval:
            // The effect needs the object as it stands, so it comes before the removal and the
            // reset. The player is told if he set the trap off himself, or if it is a fire trap,
            // whoever did.
            if (object->IsTrap() && (pclClient->IsClientCharUnique({ action.member }) || object->HasFlag(bf::FireTrap)))
            {
                object->ShowDestroyTrapEffect();
                ShowLine(NotifyText(kTrapSprung));
                AddNews(NotifyText(kTrapSprung));
            }
            workshop->OnLost(*object);
            object->RemoveFromMap(cellMap.get());
            MarkObjectOnMainMap(*object, false);
            object->Reset();
            break;
        case BFObjectAction::kCapture: ShowLine(TextId{ .table = 26, .id = kCaptured }); return;
        case BFObjectAction::kRepair:
        {
            constexpr float kHigh = 3, kSeconds = 1.5f;
            // The amount is added as it comes. The number shown over the object has its sign
            // turned, as it is a gain and not damage.
            object->SetHp(object->GetHp() + action.amount);
            const NiPoint3 place = object->GetCentre();
            pclClient->GetDamageManager().AddNumberAt(
                -action.amount, place.x, place.y, place.z + kHigh, 0, 0, kSeconds);
            return;
        }
        default: return;
    }
    // Reached only after a fall or a removal; damage that leaves life, a capture and a repair have
    // returned before.
    chars.MarkForRefresh(); // ways have opened
    RefreshBuildingMenu();
}

void cltBattleFieldRoomInfoClient::OnObjectState(int32_t team, int32_t number, int32_t state)
{
    if (cltBFOBJUnit* const object = GetObject(team, number))
        object->SetUnitState(state);
}

// As OnObjectAction, when the blow that does it is seen.
void cltBattleFieldRoomInfoClient::ApplyObjectChange(const BFCharInfo& info)
{
    // A 1 in the byte at offset 32 makes it a removal, whatever values[3] says; otherwise
    // values[3] is the action itself.
    BFObjectAction action{ .team = uint8_t(info.second),
        .slot = uint8_t(info.third),
        .action = info.Get<uint8_t>(32) == 1 ? int32_t(BFObjectAction::kRemoval) : info.values[3],
        .left = info.values[1],
        .amount = info.values[0] };
    // The blow is credited to the hero of the fighter's owner, so the player's name is told and
    // not that of a mercenary. If the fighter is not known here the attacker stays empty, and
    // TellOfDamage does not report the destruction.
    if (const cltBFCharClient* const actor = chars.GetFighter(info.charId))
    {
        const cltBFCharCommon* const hero = chars.FindHeroOf(actor->GetOwner());
        action.attacker = hero ? hero->GetName() : actor->GetName();
        action.member = actor->GetOwner();
    }
    OnObjectAction(action);
}

void cltBattleFieldRoomInfoClient::OnFire(const BFFire& fire)
{
    if (!cellMap)
        return;
    // The cell map and the fires get the same flags for the cell, so the two agree on where it
    // burns.
    cellMap->AddCellFlags(fire.x, fire.y, fire.flags);
    fires->SetFire({ fire.x, fire.y }, fire.flags, def.mode == 1);
}

// --- What the player asks --------------------------------------------------------------------------------------------

bool cltBattleFieldRoomInfoClient::RequestObjectAction(int32_t team, int32_t number, int32_t action, int32_t value)
{
    enum Action
    {
        kAttack = 0,
        kMake = 3,
        kStopMaking = 4,
        kUpgrade = 6,
        kStopUpgrade = 7,
        kMine = 9,
        kMax = 11,
    };
    const cltBFOBJUnit* const object = GetObject(team, number);
    const cltBFCharClient* const actor = chars.GetSelectedChar();
    // These refusals hold for every action and are silent. Numbers from 0 to 11 that have no name
    // above are tested no further than that the object has life.
    if (phase != kInBattle || !object || action < 0 || action > kMax || !mayAct)
        return false;
    // Without a selected fighter the character is -1, which is allowed for all actions but an
    // attack.
    BFObjectActionRequest request{ .ownTeam = uint8_t(ownTeam),
        .team = uint8_t(team),
        .slot = uint8_t(number),
        .action = action,
        .kind = object->GetKind(),
        .value = value,
        .character = actor ? actor->GetCharId() : -1,
        .turn = turnNumber };
    if (action == kAttack)
    {
        int32_t reason = 0;
        Point place, cell;
        if (!actor || object->GetHp() < 1 || !object->HasFlag(bf::Building))
            return false;
        // A blow from where the fighter stands is preferred. Failing that, he walks first, and the
        // request carries the place he is to strike from. If neither will do, the player is told
        // the reason, which the other refusals here do not give.
        if (actor->CanAttackObject(team, number, reason, cell))
            request.order = kBFAttackObject;
        else if (actor->CanMoveAndAttackObject(team, number, place, cell, reason))
        {
            request.order = kBFMoveAndAttackObject;
            request.x = int16_t(place.x);
            request.y = int16_t(place.y);
        }
        else
        {
            cltBFCharManagerClient::TellRefusal(reason);
            return false;
        }
    }
    else if (object->GetHp() < 1 || (action == kMine && (team != ownTeam || !object->HasFlag(bf::Main))) ||
             (action == kMake && !workshop->MayMake(*object, value)) ||
             (action == kStopMaking && !workshop->IsMaking(*object)) ||
             (action == kUpgrade && !workshop->MayUpgrade(*object, value)) ||
             (action == kStopUpgrade && !workshop->IsUpgrading()))
        return false;
    pclClient->SendMsg(cltMsg(kRequestBFObjectAction, request));
    // Reported only once the request is out, and only while a group of triggers still waits for
    // that condition.
    if (action == kMine && GetTriggers() && GetTriggers()->FindGroupWithPendingCondition(kBFRecovery))
        GetTriggers()->ReportCondition(kBFRecovery);
    return true;
}

// Finds the busy object by itself, so the caller names only the action. If several were busy, the
// last one found is taken, and RequestObjectAction tests it once more before anything is sent.
void cltBattleFieldRoomInfoClient::StopWork(int32_t action)
{
    constexpr int32_t kStopMaking = 4;
    const cltBFOBJUnit* working = nullptr;
    ForEachObject(
        [&](const cltBFOBJUnit& object)
        {
            if (object.GetTeam() == ownTeam &&
                (action == kStopMaking ? workshop->IsMaking(object) : workshop->IsUpgrading(object)))
                working = &object;
        });
    if (working)
        RequestObjectAction(working->GetTeam(), working->GetNumber(), action, 0);
}

// The next of the player's buildings of that sort.
void cltBattleFieldRoomInfoClient::CycleObjectShortcut(uint32_t flag, int32_t& cursor)
{
    std::vector<const cltBFOBJUnit*> found;
    ForEachObject(
        [&](const cltBFOBJUnit& object)
        {
            // The sort must be equal to the flag; merely having that flag among others is not
            // enough. Fallen buildings are left out.
            if (object.GetTeam() == ownTeam && object.GetHp() > 0 && object.GetInfo()->GetSort() == flag)
                found.push_back(&object);
        });
    if (found.empty())
        return;
    // The caller keeps the cursor, which names the next building to show. With three of them it
    // runs 0, 1, 2; then 3 is out of range and it begins at 0 again, as it does when buildings
    // have fallen in between.
    cursor = cursor < 0 || cursor >= int32_t(found.size()) ? 0 : cursor;
    const cltBFOBJUnit& object = *found[size_t(cursor++)];
    chars.Deselect();
    pclClient->GetBattleField().FocusCameraOnCell(object.GetCentreCell().x, object.GetCentreCell().y, false);
    if (auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>())
        menu->ShowObject(object.GetTeam(), object.GetNumber());
    pclClient->QueueEffectSound(int16_t(object.GetInfo()->selectSound));
}

// --- Its map ---------------------------------------------------------------------------------------------------------

enum MapIcon : int32_t
{
    kTrebuchet = 7,
    kTransport = 8,
    kShip = 9,
    kOwnHero = 10,
    kOwnMember = 11,
    kAllyHero = 12,
    kAllyMember = 13,
    kEnemyHero = 14,
    kEnemyMember = 15,
};

// Trebuchets and ships are sorted out first and have the same icon for every side; only the others
// are told apart as own, allied or enemy.
static int32_t IconOf(const cltBFCharCommon& character)
{
    if (character.HasAtb(KindFlag::TREBUCHET))
        return kTrebuchet;
    if (character.IsTransportShip())
        return character.HasAtb(KindFlag::TRANSPORTSHIP) ? kTransport : kShip;
    // A monster that is not on the player's team leads only if it is a BOSS, so one in squad slot
    // 0 without that mark gets kEnemyMember. Everybody else leads by standing in slot 0.
    const bool leads = character.HasAtb(KindFlag::MONSTER) && !character.IsMyTeam() ? character.HasAtb(KindFlag::BOSS)
                                                                                    : character.GetSquadSlot() == 0;
    return character.IsOwn()      ? (leads ? kOwnHero : kOwnMember)
           : character.IsMyTeam() ? (leads ? kAllyHero : kAllyMember)
                                  : (leads ? kEnemyHero : kEnemyMember);
}

// Gives null both for a room without a map window and for a dialog that is not there, so the
// callers have one pointer to test.
static CFBattleFieldMainMapDlg* MainMap(const cltBattleFieldRoomInfoClient& room)
{
    return room.HasMapWindow() ? pclClient->GetDialog<CFBattleFieldMainMapDlg>() : nullptr;
}

// Who walks belongs to his goal already, but is seen on his way.
static Point FindSeenCell(const cltBFCharCommon& character)
{
    const auto& figure = static_cast<const cltBFCharClient&>(character);
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    // A rush that is still queued counts as being on the way. Without a world there is nothing to
    // turn the place into a cell, and the cell he belongs to is used.
    if ((!figure.IsWalking() && !figure.HasQueuedOrder(OrderKind::Rush)) || !world)
        return character.GetPosCenter();
    const NiPoint3 place = figure.GetWorldPosition();
    const CellKey cell = world->GetTerrain().WorldToCell(place.x, place.y);
    return { cell.x, cell.y };
}

// Somebody dead, aboard a ship or unseen is not skipped but handed over as hidden, so that his
// earlier mark does not stay on the map.
void cltBattleFieldRoomInfoClient::ShowCharOnMainMap(const cltBFCharCommon& character) const
{
    const Point cell = FindSeenCell(character);
    if (CFBattleFieldMainMapDlg* const map = MainMap(*this))
        map->SetMapIcon({ MapMark::kFighter, character.GetTeam(), character.GetCharId() }, IconOf(character),
            !character.IsDead() && !character.IsInShip() && IsSeenByOwnTeam(character), cell);
}

// Called for a fighter without a goal as well: the flag then tells the map that he is no longer
// moving by himself.
void cltBattleFieldRoomInfoClient::ShowGoalOnMainMap(const cltBFCharClient& character) const
{
    if (CFBattleFieldMainMapDlg* const map = MainMap(*this))
        map->SetGoal(
            character.GetCharId(), character.GetAutoMoveGoal(), character.IsAutoMoving(), character.GetDisplayName());
}

// Mark and goal are kept apart on the map, so both have to be cleared. The mark must be named by
// the same kind, team and index as in ShowCharOnMainMap, or the old one would remain.
void cltBattleFieldRoomInfoClient::HideCharOnMainMap(const cltBFCharCommon& character) const
{
    CFBattleFieldMainMapDlg* const map = MainMap(*this);
    if (!map)
        return;
    map->SetMapIcon({ MapMark::kFighter, character.GetTeam(), character.GetCharId() }, 0, false, {});
    map->SetGoal(character.GetCharId(), {}, false, {});
}

void cltBattleFieldRoomInfoClient::MarkObjectOnMainMap(const cltBFOBJUnit& object, bool on) const
{
    constexpr struct
    {
        uint32_t flag;
        int32_t icon;
    } kIcons[] = { { bf::Main, 0 }, { bf::Make, 2 }, { bf::Upgrade, 4 }, { bf::ShipMake, 3 },
        { bf::GuardTower | bf::MagicTower, 1 }, { bf::Buff, 6 }, { bf::Summon, 5 } };
    // The first flag that fits wins, so the order of the table matters: an object with both Main
    // and Make gets icon 0, not 2. An object with none of the flags, such as a trap without them,
    // gets no mark, and the map is not even looked up.
    const auto* const icon = std::ranges::find_if(kIcons, [&](const auto& one) { return object.HasFlag(one.flag); });
    if (CFBattleFieldMainMapDlg* const map = icon != std::end(kIcons) ? MainMap(*this) : nullptr)
        map->SetMapIcon({ MapMark::kObject, object.GetTeam(), object.GetNumber() }, icon->icon, on,
            object.GetCentreCell(), object.GetInfo());
}
