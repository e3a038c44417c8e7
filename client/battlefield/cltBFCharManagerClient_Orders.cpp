// Orders: asked of the server, and carried out once it has answered.
#include "dialogs/battlefield/CFBattleFieldAutoMoveDlg.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"
#include "game/PlayerNews.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battlefield/BFWorkshop.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "present/TBalloonManager.h"
#include "present/cltAbilityManager.h"

#include <algorithm>
#include <cstdlib>

// Ties an order to what it brings about: the same for none of the last hundred.
ActionKey MakeOrderUnique(int32_t character, int32_t turn)
{
    // The counter runs from 1 to 100 and then starts again at 1, since 100 % 100 + 1 is 1. It is
    // shared by all characters, so two orders of one character may have numbers that lie apart.
    constexpr int32_t kMax = 100;
    static int32_t counter = 0;
    counter = counter % kMax + 1;
    // The turn sits in the top byte, and below it are the character times 1000 plus the counter.
    // The counter stays under 1000, so it never runs into the character's digits. Character 7 with
    // counter 12 in turn 3 gives 7012 + 3 * 16777216 = 50338660.
    return { int32_t(uint32_t(character * 1000 + counter) | uint32_t(turn) << 24), 0, 0 };
}

// Sends at once and leaves waitingFor alone, so it also serves orders that nobody has to wait for.
// The turn is filled in here, whatever the caller put there.
void cltBFCharManagerClient::SendOrderNow(BFOrderRequest order, bool hasResults)
{
    const int32_t turn = room->GetTurnNumber();
    const ActionKey key = MakeOrderUnique(order.character, turn);
    // Without results the key stays as the caller filled it, though the counter has moved on all
    // the same.
    if (hasResults)
        order.key = { key.number, key.a, key.b };
    order.turn = turn;
    pclClient->SendMsg(cltMsg(kRequestBFOrder, order));
}

bool cltBFCharManagerClient::SendOrder(BFOrderRequest order)
{
    // Only one character is remembered as waiting. A second order for the same one is turned down
    // and nothing is sent, until AfterOrder frees him.
    if (waitingFor == order.character)
        return false;
    SendOrderNow(order);
    waitingFor = order.character;
    orderSent = pclLogic->GetClock();
    return true;
}

// An answer passes through three steps: it is checked, CarryOut does what it says, and AfterOrder
// brings turn state, marks and menus up to date. AfterOrder is left out whenever CarryOut returns
// false.
void cltBFCharManagerClient::Response_BF_Order(const BFOrder& order)
{
    constexpr int32_t kLast = 28, kRefused = 26,
                      kAsked[] = { kBFMove, kBFAttack, kBFMagic, kBFAttackObject, kBFCounterAttack };
    if (order.kind < 1 || order.kind > kLast || order.kind == kRefused)
        return;
    cltBFCharClient* const character = GetFighter(order.character);
    if (!character)
    {
        // The character is not known here, so the order itself is dropped. For these five kinds
        // his data is asked for, so that he can be known later.
        if (std::ranges::count(kAsked, int32_t(order.kind)))
        {
            pclClient->SendMsg(cltMsg(kRequestBFCharInfo, BFCharInfoRequest{ order.character, 0 }));
            GetClientRoom()->SendHopeToEndTurn(order.character, false);
        }
        return;
    }
    // The condition looks at this character, but the records taken are those of everyone who
    // matches, as the filter does not ask whose they are.
    if (character->IsDead() || character->GetLife() < 1) // he has come back meanwhile: that counts first
        for (const BFCharInfo& info :
            infos.Take([](const BFCharInfo& one) { return one.kind == kBFRevivalOrFire && one.third == 2; }))
            ApplyCharInfo(info);
    // CarryOut can delete the character, so he is looked up again by number, and AfterOrder gets
    // him only if the same object is still there.
    if (CarryOut(order, *character) && GetFighter(order.character) == character)
        AfterOrder(order, *character);
}

static cltOrderTarget TargetOf(const BFOrder& order) { return { order.key.number, order.key.a, order.key.b }; }

// Takes him to his new cell on the map at once, while the path and the pushed order carry the
// walk. It returns true whatever PushOrder says, so AfterOrder follows in either case.
bool cltBFCharManagerClient::Rush(const BFOrder& order, cltBFCharClient& character)
{
    const BFPosition from = character.GetPosition(), to(order.x, order.y, from.layer);
    std::vector<Point> path;
    // If no way is found, the goal itself becomes the whole path, so he still ends where the
    // server says.
    if (!character.CanAStar(to.At(), 0, &path))
        path = { to.At() };
    // The cell he stands on is no step of the walk: from (3,4), the path (3,4), (4,4), (5,4)
    // becomes (4,4), (5,4). A path of one point is left as it is, so this never empties it.
    if (path.size() > 1 && path.front() == from.At())
        path.erase(path.begin());
    character.SetPath(std::move(path));
    if (order.values[0] == 1) // he takes no cells: he goes where others stand
    {
        character.LeaveMap();
        character.SetPosition(to);
    }
    else
        character.MoveOnMap(to);
    character.MovePassengersWithShip();
    cltOrderData rush;
    BuildRush(rush, 0, 0, 0, 0, 0);
    // BuildRush is given no key here, so it is put into the order afterwards, before the order is
    // pushed.
    const cltOrderTarget key = TargetOf(order);
    rush.target.CopyFrom(&key);
    character.PushOrder(rush);
    // The view goes along only with an own character who was moved by hand and has no target in
    // the order.
    if (character.IsOwn() && order.target < 0 && !character.IsAutoMoving())
        followed = character.GetCharId();
    refresh = true;
    return true;
}

// Whom the attack reaches besides.
void cltBFCharManagerClient::MarkPrey(const BFOrder& order, const cltBFCharClient& attacker) const
{
    constexpr int32_t kEnemies = 1;
    const BFAttackTypeInfo* const type = attacker.GetAttackInfo();
    // Only own attacks with a shape wider than the single cell are marked. Without attack info
    // there is no grid to reckon with.
    if (!attacker.IsOwn() || !type || attacker.GetGridShape() <= kBFGridOne)
        return;
    // The grid is laid around the cell in the order. A value below 1 counts as 1, so 0 becomes 1
    // and 3 stays 3.
    for (const BFPrey& one :
        CalcPreyList(0, type->grid, std::max(type->value, 1), attacker, { order.x, order.y }, kEnemies, false))
        if (cltBFCharClient* const prey = GetFighter(one.character))
            prey->MarkAsPrey();
}

// Begun, laid, given up, or destroyed while it was half done.
bool cltBFCharManagerClient::WorkOnTrap(const BFOrder& order, cltBFCharClient& character)
{
    enum Text
    {
        kPlanted = 1667,
        kCancelled = 1668,
        kPlanting = 1677,
        kCannot = 1678,
        kDestroyed = 1806,
    };
    constexpr int16_t kDestroyedSound = 125;
    const bool own = character.IsOwn();
    // In these orders x and y are no cell: x is the team and y the slot, while the cell and the
    // kind are in values. With x = 1, y = 4 and values 12, 7, 3 this is a trap of kind 3 in slot 4
    // of team 1, on cell (12,7).
    const BFBuildObject trap{ .kind = int16_t(order.values[2]),
        .x = int16_t(order.values[0]),
        .y = int16_t(order.values[1]),
        .slot = int16_t(order.y),
        .team = int16_t(order.x),
        .hp = 1 };
    // Speaks only to the owner of the character. The news entry is for what is finished or given
    // up, not for what has just begun or failed to begin.
    const auto tell = [own](int32_t text, bool isNews)
    {
        if (own)
            ShowLine(NotifyText(text));
        if (own && isNews)
            AddNews(NotifyText(text));
    };
    cltBattleFieldRoomInfoClient& field = *GetClientRoom();
    const cltOrderTarget key = TargetOf(order);
    const int32_t values[5] = { order.x, order.y, order.values[0], order.values[1], order.values[2] };
    cltOrderData data;
    switch (order.kind)
    {
        case kBFPlantTrap:
            // If the field does not take the trap, false keeps AfterOrder from running, so the
            // character's turn state stays as it was.
            if (!field.BeginTrap(trap, character))
            {
                tell(kCannot, false);
                return false;
            }
            tell(kPlanting, false);
            // Here key.a also tells whether he had moved before he began; the key as a whole still
            // goes into the order below.
            character.SetMovedBeforeTrap(order.key.a == 1);
            BuildTrap(data, OrderKind::TrapPlant, 0, values, &key);
            return character.PushOrder(data);
        case kBFTrapPlanted:
            if (!field.FinishTrap(trap))
                return false;
            tell(kPlanted, true);
            BuildTrap(data, OrderKind::TrapSuccess, 0, values, &key);
            return character.PushOrder(data);
        case kBFTrapCancelled:
            field.DropTrap(trap);
            tell(kCancelled, true);
            BuildTrap(data, OrderKind::TrapCancel, 0, values, &key);
            return character.PushOrder(data);
        default:
        {
            // With this key number the trap is still dropped, but the line, the news and the sound
            // are left out.
            constexpr int32_t kAlreadyTold = 7777;
            field.DropTrap(trap);
            if (order.key.number != kAlreadyTold && trap.team != room->GetOwnTeam())
            {
                ShowLine(NotifyText(kDestroyed));
                AddNews(NotifyText(kDestroyed));
                const BFObjectInfo* const info = pclClient->GetBattlefieldData().GetObjectInfo(trap.kind);
                if (info && info->flags & bf::FireTrap)
                    pclClient->QueueEffectSound(kDestroyedSound);
            }
            // The flag is only ever raised here, so a refresh asked for earlier is not lost.
            refresh = refresh || own;
            return true;
        }
    }
}

// What has to be played out is built into data and pushed to the character; the rest changes him
// directly. True means that AfterOrder shall follow, false that his state is to stay as it is or
// that he is gone.
bool cltBFCharManagerClient::CarryOut(const BFOrder& order, cltBFCharClient& character)
{
    enum Text
    {
        kRecovered = 1398,
        kNoExitFound = 1714,
        kAutoMoves = 1713,
        kAutoMoveStopped = 1715,
        kArrived = 1716,
        kInterrupted = 1724,
        kMechanicGone = 1853,
    };
    const bool own = character.IsOwn();
    const cltOrderTarget key = TargetOf(order);
    cltOrderData data;
    const auto push = [&] { return character.PushOrder(data); };
    const auto tell = [&](int32_t text)
    {
        if (own)
            ShowLine(NotifyText(text));
    };
    switch (order.kind)
    {
        case kBFMove: return Rush(order, character);
        case kBFAttack:
        case kBFCounterAttack:
            character.MarkDead(false);
            // key.a is raised to at least 1 before it is cut to a byte: 0 gives 1, 2 stays 2, and
            // a negative number cannot turn into a large one.
            BuildAttack(data, 0, order.target, uint8_t(std::max<int32_t>(order.key.a, 1)), 0, &key);
            if (order.kind == kBFCounterAttack)
            {
                constexpr int32_t kCounterNumber = 23;
                character.SetCounterAttack(true);
                pclClient->GetAbilityManager().AddAbility(
                    kCounterNumber, 0, character.GetHandle(), character.GetCharId(), 3);
            }
            MarkPrey(order, character);
            return push();
        case kBFMagic:
        {
            // values[0] is the number of an order, and the magic is read from that order's row.
            // Without a row, or with a magic below 1, nothing happens.
            const OrderRow* const row = pclLogic->GetOrderManager().GetOrder(order.values[0]);
            if (!row || row->magic < 1)
                return false;
            BuildMagic(data, 0, false, int16_t(row->magic), order.target, int16_t(order.x), int16_t(order.y), &key);
            // Choosing a target for magic ends only if it is this character who was choosing;
            // another one's mode is left alone.
            if (GetSelectedChar() == &character && mode == Mode::Magic)
                CancelModes();
            return push();
        }
        case kBFEndAction: BuildTargeted(data, OrderKind::Guard, 0, &key); return push();
        case kBFRecover:
            // The flag must go before the parameters are reckoned anew, and life is filled only
            // after that, so that it reaches the new maximum. EndMyTurn refuses to go on while a
            // team member still has this flag.
            character.GetSol()->GetRecord().battlefieldGhost = 0;
            character.RecalcParameters();
            character.SetLife(character.GetMaxLife());
            character.PlayEffect(u"EFT_BF_INJURY", false);
            tell(kRecovered);
            return true;
        case kBFAttackObject:
        {
            // What stands on the cell is certain; servers differ in which comes first, its team or its number.
            const cltBFMapIDManager* const cells = room->GetCellMap();
            // The cell is (y, values[0]). If there is no map or nothing stands there, target and x
            // from the order serve as team and number.
            const cltBFOBJUnit* const object = cells ? cells->GetCellObject(order.y, order.values[0]) : nullptr;
            BuildAttackObject(
                data, 0, object ? object->GetTeam() : order.target, object ? object->GetNumber() : order.x, 2, &key);
            return push();
        }
        case kBFBoard: BuildIntoShip(data, 0, order.target, &key); return push();
        case kBFLeaveShip:
        {
            constexpr int32_t kHasLeft = 40, kCannotLeave = 41;
            character.SetPosition({ order.x, order.y, character.GetPosition().layer });
            BuildOutOfShip(data, 0, order.target, character.GetCharId(), &key);
            // 1 says that he has left and -1 that he cannot; with other values nothing is shown.
            if (own && std::abs(order.values[0]) == 1)
                ShowLine(TextMgrText(order.values[0] == 1 ? kHasLeft : kCannotLeave));
            return push();
        }
        case kBFPlantTrap:
        case kBFTrapPlanted:
        case kBFTrapCancelled:
        case kBFObjectOrder: return WorkOnTrap(order, character);
        case kBFItemUse:
            if (order.x != 0 && order.x != 1)
                return false;
            // Two numbers share one field, y in the low 16 bits and values[0] above them: y = 5
            // and values[0] = 2 give 5 + 2 * 65536 = 131077. Cutting y to 16 bits first keeps a
            // negative one from spilling into the upper half. With x = 0 the field is cleared.
            character.GetStatus().itemUse = order.x ? uint32_t(uint16_t(order.y)) | uint32_t(order.values[0]) << 16 : 0;
            character.MarkItemUse(order.x == 1);
            pclClient->GetBalloons().ShowItemUseDialog(character.GetCharId(), character.GetSquadSlot(), true);
            return true;
        case kBFAutoMoveAsk:
            // Below 1 there is no way to offer, and the player is told so. Otherwise the menu, if
            // there is one, shows the goal. For a stranger nothing is done, and false skips
            // AfterOrder.
            if (own && order.values[0] < 1)
            {
                constexpr int16_t kRefusedSound = 4731;
                tell(kNoExitFound);
                pclClient->QueueEffectSound(kRefusedSound);
            }
            else if (auto* const menu = own ? pclClient->GetDialog<CFBattleFieldCommandMenuDlg>() : nullptr)
                menu->ShowAutoMove(character.GetCharId(), order.x, order.y);
            return own;
        case kBFAutoMoveSet:
            if (!own)
                return false;
            character.SetAutoMove(true, { order.x, order.y });
            GetClientRoom()->ShowGoalOnMainMap(character);
            tell(kAutoMoves);
            return true;
        case kBFAutoMoveStop:
        case kBFAutoMoveEnd:
            if (!own)
                return false;
            // The goal is taken away first, so that the main map is drawn from the new state.
            character.SetAutoMove(false);
            GetClientRoom()->ShowGoalOnMainMap(character);
            // The end of the way comes first. For a stop, x = 1 means that the way was cut off,
            // the same value that StepAutoMoves sends when it finds no way to the goal.
            tell(order.kind == kBFAutoMoveEnd ? kArrived : order.x == 1 ? kInterrupted : kAutoMoveStopped);
            return true;
        case kBFRevive:
            // Life and mana are set after the rebirth, so the server's figures are the ones that
            // stand.
            character.ProcessRebirth({ order.x, order.y, character.GetPosition().layer });
            character.SetLife(order.values[0]);
            character.SetMana(order.values[1]);
            return true;
        case kBFMechanicUsedUp:
            if (!character.HasAtb(KindFlag::MECHANIC))
                return false;
            // The text needs both names, so it is made before the character is deleted.
            if (const cltBFCharCommon* const hero = character.IsMyTeam() ? FindHeroOf(character.GetOwner()) : nullptr)
            {
                const std::u16string text =
                    NotifyText(kMechanicGone).With(u"CharName", hero->GetName(), u"Mechanic", character.GetName());
                ShowLine(text);
                AddNews(text);
            }
            if (character.IsMyTeam()) // the team has one at a time, whoever made it
                GetClientRoom()->GetWorkshop().OnUsedUp();
            // Team and member are read from the character, so his slot is cleared while he still
            // exists. After DeleteChar he must not be touched, and the false return keeps
            // AfterOrder away from him.
            room->GetPlayers().ClearSlot(character.GetTeam(), character.GetMember());
            DeleteChar(character.GetCharId());
            return false;
        case kBFWarp:
            // No path is set and no order is pushed, so he does not walk: cell and world position
            // are put at the goal together.
            character.MoveOnMap({ order.x, order.y, character.GetPosition().layer });
            character.SetCellAndWorldPosition(character.GetPosition());
            return true;
        // Kinds without a case need nothing done here, but AfterOrder still sets the state that
        // belongs to them.
        default: return true;
    }
}

void cltBFCharManagerClient::AfterOrder(const BFOrder& order, cltBFCharClient& character)
{
    const OrderRow* const row =
        order.kind == kBFMagic ? pclLogic->GetOrderManager().GetOrder(order.values[0]) : nullptr;
    constexpr int32_t kFreeMagics[] = { 701, 953 };
    // Three cases leave the turn as it was: an attack with values[1] = 1, an object order that
    // names the character's own team, and a magic that is a gage skill or one of the free ones.
    const bool costsNothing = (order.kind == kBFAttack && order.values[1] == 1) ||
                              (order.kind == kBFObjectOrder && order.x == character.GetTeam()) ||
                              (row && (pclLogic->GetBattleGageSkillManager().IsGageSkill(row->magic) ||
                                          std::ranges::count(kFreeMagics, int32_t(row->magic))));
    character.SetAnswer(order);
    // SetStateByOrder runs even for what costs nothing; only the turn state is put back to what it
    // was before.
    const int32_t before = character.GetTurnState();
    character.SetStateByOrder(order.kind);
    if (costsNothing)
        character.SetTurnState(before);
    const bool stops = order.kind == kBFMove && order.values[1] != 0; // he has come as far as he could
    const bool fightsOn = room->IsNormalBattle() && GetClientRoom()->IsAutoBattle();
    // He is through if his state lets him do no more. An own character is also through when his
    // move was cut short, or when he has moved in a normal battle that is fought automatically.
    const bool isThrough = !character.CanActByState() ||
                           (character.IsOwn() && (stops || (fightsOn && character.GetTurnState() == kBFMoved)));
    character.ShowCellMark(isThrough ? cltBFCharClient::kDoneMark : cltBFCharClient::kActiveMark);
    GetClientRoom()->ShowCharOnMainMap(character);
    if (!character.IsOwn())
        return;
    refresh = true;
    if (isThrough && order.kind != kBFLeaveShip)
        followed = -1; // the view stays for whoever comes next
    // Only his own wait is ended; an answer for one character does not free another.
    if (waitingFor == character.GetCharId())
        waitingFor = -1;
    if (GetSelectedChar() == &character)
    {
        character.SetSelected(true);
        const bool handsOn = isThrough && order.kind != kBFObjectOrder && order.kind != kBFLeaveShip;
        // The next one is sought only if this one hands on. If he does not, or nobody else can be
        // selected, the menu opens again for him.
        if (!handsOn || !SelectNextTeamChar()) // what he can do now has changed
            GetClientRoom()->OpenCommandMenuForChar(character);
    }
}

void cltBFCharManagerClient::Response_BF_MagicTurnInfo(const BFMagicTurn& info)
{
    const cltBFCharCommon* const character = GetChar(info.character);
    if (!character)
        return;
    // The count is stored first, as the skills are refreshed from the character afterwards.
    character->GetStatus().count = info.turns;
    RefreshSkills(*character);
}

void cltBFCharManagerClient::TakeMagicPrey(const BFMagicPrey& record)
{
    cltBFCharClient* const caster = GetFighter(record.caster);
    BFPreyList prey;
    // The list ends at the first negative number. Prey not known here is left out, but each of the
    // others keeps the percentage from his own place: with 5, 9, -1 and 9 unknown, only 5 remains,
    // with percents[0].
    for (size_t i = 0; i < std::size(record.prey) && record.prey[i] >= 0; i++)
        if (GetChar(record.prey[i]))
            prey.push_back({ record.prey[i], record.percents[i] });
    if (caster)
        caster->SetMagicTargets(std::move(prey));
}

// --- Without the player's hand ---------------------------------------------------------------------------------------

void cltBFCharManagerClient::EndMyTurn()
{
    constexpr int32_t kStillToRecover = 1397;
    // One member who has still to recover is enough: the player is told, and nothing below is
    // touched, neither the waiting state nor the stored changes.
    for (int32_t place = 0; place < kTeam; place++)
        if (const cltBFCharClient* const character = GetTeamChar(place);
            character && character->GetSol()->GetRecord().battlefieldGhost)
            return ShowLine(NotifyText(kStillToRecover));
    followed = waitingFor = -1;
    skipRequested = false;
    // Object changes still waiting are applied now, before the unseen enemies are removed.
    for (const BFCharInfo& info : infos.Take([](const BFCharInfo& one) { return one.kind == kBFObjectChange; }))
        ApplyCharInfo(info);
    GetClientRoom()->RemoveUnseenEnemies();
}

// Who still moves ends his turn when he stands.
void cltBFCharManagerClient::StepTurnSkip()
{
    if (!skipRequested)
        return;
    // The request lapses if the turn has passed on or there is no commander.
    if (!IsMyTurn() || !GetCommander())
        skipRequested = false;
    // While an answer is due or someone is busy, the request is kept and looked at again in the
    // next call.
    if (!skipRequested || waitingFor >= 0 || IsTeamBusy())
        return;
    skipRequested = false;
    Deselect(); // else each would hand on to the next
    for (int32_t place = 0; place < kTeam; place++)
        if (cltBFCharClient* const character = GetTeamChar(place);
            character && !character->IsDead() && character->GetTurnState() != kBFTurnOver && !character->FightsAlone())
        {
            // Cleared for each member, so that a wait left by the one before does not carry over
            // to him.
            waitingFor = -1;
            character->EndUnitTurn();
            // The turn state is set here at once and does not wait for an answer, so he is passed
            // over if the turn is skipped again.
            character->SetTurnState(kBFTurnOver);
            character->ShowCellMark(cltBFCharClient::kDoneMark);
        }
    waitingFor = -1;
}

void cltBFCharManagerClient::SendServer_AutoBattleField(bool on)
{
    struct Request
    {
        int32_t character, on;
    };
    // The request goes out in the commander's name; without one nothing is sent.
    if (const cltBFCharClient* const hero = GetCommander())
        pclClient->SendMsg(cltMsg(kRequestBFAutoBattle, Request{ hero->GetCharId(), on }));
}

// Whoever has a goal far away is asked in each turn whether he shall go on.
void cltBFCharManagerClient::StepAutoMoves()
{
    const auto* const question = pclClient->GetDialog<CFBattleFieldAutoMoveDlg>();
    auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>();
    for (int32_t place = 0; menu && place < kTeam; place++)
    {
        // Checked before each member: while a question is open the others are not marked as asked,
        // so their turn comes in a later call.
        if (question && question->IsVisible())
            return;
        cltBFCharClient* const character = GetTeamChar(place);
        // The exchange stands last on purpose: the turn is noted only when all the other tests
        // have passed, so someone still walking is looked at again later. In turn 5 a stored 4
        // becomes 5 and he is asked; the next call finds 5 and passes him over.
        if (!character || !character->IsAutoMoving() || character->GetTurnState() != kBFReady ||
            character->IsWalking() || waitingFor == character->GetCharId() ||
            std::exchange(askedToGoOn[character->GetCharId()], room->GetTurnNumber()) == room->GetTurnNumber())
            continue;
        constexpr int32_t kLongestWay = 100;
        const Point goal = character->GetAutoMoveGoal();
        const PathNode* const way = GetCellMap()->GetPathFinder().Find(character->GetCell().x, character->GetCell().y,
            goal.x, goal.y, character->GetCharId(), character->GetTeam(), character->GetMoveClass(),
            character->GetCellWidth(), character->GetCellHeight(), kLongestWay, 0, 0);
        // The way found counts only if it ends on the goal itself, as it is compared with the goal
        // cell by both coordinates.
        if (way && way->x == goal.x && way->y == goal.y)
        {
            character->ShowWayTo(goal);
            menu->ShowAutoMoveCancel(character->GetCharId());
        }
        else
            SendOrderNow({ .kind = kBFAutoMoveStop, .character = int16_t(character->GetCharId()), .x = 1 });
    }
}
