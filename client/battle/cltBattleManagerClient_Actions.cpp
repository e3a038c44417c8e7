// What the server says of a battle, in the order in which it came.
#include "dialogs/battle/CFBattleUseMagicListDlg.h"
#include "dialogs/league/CFLOABattleUseMagicListDlg.h"
#include "game/OddNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/GameMaster.h"
#include "game/char/KindIndexHash.h"
#include "game/char/KnownKind.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltMessage.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/league/cltDAVClient.h"
#include "game/quest/QuestConditions.h"
#include "net/GameMsg.h"
#include "net/records/Battle.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"

#include <algorithm>
#include <bit>

// Takes the server's battle messages off a queue of limited size and turns them into changes of
// the squads and orders for their figures. Changes such as hits and life wait in the pending list
// under the key of the action they belong to, while the order built for the acting figure carries
// that key as its target. IssueTargetOrders takes the changes of a key out again, makes those who
// were hit react, and remembers the key so that a change arriving later no longer waits for it.
// Where no figure can show an action, its changes are flushed at once.
static constexpr uint32_t kNoticeColour = 0xDCDCDC;

static void Note(const char16_t* text) { pclLogic->GetMessage().SetMsg(text, 0, kNoticeColour); }

static cltOrderTarget TargetOf(ActionKey key) { return { key.number, key.a, key.b }; }

// A refused message is not kept, so the caller has to look at the result. The limit counts the
// bytes of all waiting messages together: with 102,000 waiting, one of 400 still fits and one of
// 401 does not.
bool cltBattleManagerClient::QueueMessage(std::span<const std::byte> message)
{
    constexpr size_t kRoom = 102'400;
    if (message.empty() || messageBytes + message.size() > kRoom)
        return false;
    messages.emplace_back(message.begin(), message.end());
    messageBytes += message.size();
    return true;
}

void cltBattleManagerClient::ProcessMessages()
{
    while (!messages.empty())
    {
        // The message leaves the queue and the byte count before it is handled. Both therefore
        // agree if a handler queues another one, which this loop then takes as well.
        const std::vector<std::byte> bytes = std::move(messages.front());
        messages.pop_front();
        messageBytes -= bytes.size();
        const cltMsg msg = cltMsg::Received(bytes);
        switch (msg.GetType())
        {
            case GAMEMSG_RESPONSE_CHARINFO:
            case GAMEMSG_RESPONSE_CHARINFOMANY:
                for (const cltBattleActionInfo action : msg.Records<cltBattleActionInfo>(0))
                    if (FindCharacterById(action.charId))
                        OnBattleCharInfo(action);
                break;
            case GAMEMSG_RESPONSE_BATTLECHARINFO: TakeMemberStates(msg); break;
            case GAMEMSG_RESPONSE_BATTLEORDER:
                if (const auto order = msg.Body<BattleOrderInfo>())
                    CarryOutOrder(*order);
                break;
            case GAMEMSG_RESPONSE_BATTLEROOMTURNINFO: pclClient->OnBattleTurnChange(msg); break;
            default: LogOddNews("message of a battle", msg.GetType());
        }
    }
}

// The squads as they stand. Dead ones keep their states.
void cltBattleManagerClient::TakeMemberStates(const cltMsg& msg)
{
    constexpr int32_t kSlots = 12;
    // Changes still pending are older than these records. Applied afterwards, they would be
    // counted again on top of the new life values.
    ApplyAllPendingActions();
    NoteSkillsChange();
    int32_t i = 0;
    for (const BattleSolState state : msg.Records<BattleSolState>(0, cltBattleRoomInfo::kParticipants * kSlots))
    {
        // The place in the message says whose record it is, twelve to a participant: i = 27 is
        // slot 3 of place 2. The count rises before anything is skipped, or the records that
        // follow would go to the wrong member.
        const int32_t place = i / kSlots, slot = i % kSlots;
        i++;
        const CharId charId = GetRoom(0)->GetParticipantId(place);
        const CharSlot charSlot = pclLogic->GetCharManager().GetSlotById(charId);
        // Slots from kSquad upwards get no person and are skipped, so GetSol and GetSolStatus
        // below are asked only for slots of a squad.
        cltPersonInfoChild* const person = slot < cltPersonInfo::kSquad ? FindPersonById(charId) : nullptr;
        const bool restsElsewhere =
            charSlot == kOwnSlot && state.kind <= 0 && !pclClient->GetBattleChars().FindBattleChar(charSlot, slot);
        if (!person || restsElsewhere) // the player's squad keeps whom this battle knows nothing of
            continue;
        cltSolInfo& sol = *person->GetSol(slot);
        sol.SetPositionByte(state.position);
        sol.SetLevel(state.level);
        // Kind and life are in the record before the figure is created from it. A member with a
        // lightningKind keeps the kind he has, but still takes the life below.
        if (sol.GetKind() != state.kind && sol.GetRecord().lightningKind == 0)
        {
            sol.SetKind(KnownKind(state.kind));
            sol.SetLife(state.life);
            CreateBattleChar(charSlot, slot, place);
        }
        sol.SetLife(state.life);
        // The bits are taken over as they came. std::bit_cast needs both types to be of the same
        // size, so a changed layout of either one stops the build.
        if (sol.GetLife() > 0)
            person->GetSolStatus(slot)->flags = std::bit_cast<StatusFlags>(state.status);
    }
}

void cltBattleManagerClient::CarryOutOrder(const BattleOrderInfo& info)
{
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    const cltCharManager& characters = pclLogic->GetCharManager();
    const CharSlot charSlot = characters.GetSlotById(info.charId);
    cltSolInfo* const sol = pclLogic->GetPersonInfoManager().GetSolInfo(charSlot, info.sol);
    const int32_t system = KindIndexHash::FindIndex(u"KIND_SYSTEM");
    // An order has come for one who counts as dead here, so client and server disagree, and he is
    // put at life 1. A lookup that gives 0 or less turns the check off.
    if (sol && system > 0 && sol->GetKind() >= system && sol->GetKind() <= 8000 && sol->GetLife() < 1)
    {
        Note(u"Client Sync Error:Revival");
        sol->SetLife(1);
    }
    const FigureId actor = figures.FindBattleChar(charSlot, info.sol);
    const FigureId target = figures.FindBattleChar(characters.GetSlotById(info.targetChar), info.targetSol);
    ActionKey key{ info.key.number, info.key.a, info.key.b };
    if (!actor) // he has left, and what he did is done
    {
        constexpr int16_t kMostBlows = 10;
        // The message's own b is overwritten: the changes of blows 0 to 9 are flushed under the
        // same number and a, so that none of these waits for a figure that is gone.
        for (key.b = 0; key.b < kMostBlows; key.b++)
            FlushPendingActions(key);
        return;
    }

    const cltOrderTarget keyTarget = TargetOf(key);
    cltOrderData order;
    switch (info.kind)
    {
        case kBattleAttack: BuildAttack(order, 0, target.value, info.valueA, info.valueB, &keyTarget); break;
        case kBattleMove:
            BuildMove(order, 0, info.valueC, 0, &keyTarget);
            // The quest hears of the move when the order arrives from the server, not when the
            // player asks for it, so a refused request does not count.
            if (charSlot == kOwnSlot)
                FindOwnChar()->ReportQuestCondition(int32_t(QuestCondition::MOVEINBATTLE), 0, 0);
            break;
        case kBattleTake: BuildActOnFallen(order, 0, int16_t(target.value), &keyTarget); break;
        case kBattleMagic:
        {
            const OrderRow* const row = pclLogic->GetOrderManager().GetOrder(info.valueC);
            if (!row || row->magic < 1)
                return;
            BuildMagic(order, 0, false, int16_t(row->magic), int16_t(target.value), int16_t(info.valueD), info.valueB,
                &keyTarget);
            // In a DAV battle the magic is announced and listed for everyone who takes part or
            // looks on. Elsewhere only an observer gets a list, and there is no animation.
            if (IsInDAVBattle())
            {
                const int32_t kind = figures.GetBattleChar(actor)->GetKind();
                ShowMagicAnimation(kind, row->magic);
                if (auto* const list = pclClient->GetOrOpenDialog<CFLOABattleUseMagicListDlg>())
                    list->AddUsedMagic(info.charId, kind, row->magic);
            }
            else if (auto* const list = observer ? pclClient->GetOrOpenDialog<CFBattleUseMagicListDlg>() : nullptr)
                list->AddUsedMagic(info.charId, row->magic);
            break;
        }
        case kBattleState:
            // A stance is set at once, without a place in the figure's queue; only valueC = 0
            // becomes a Guard order that waits its turn.
            if (info.valueC != 0)
                return figures.GetBattleChar(actor)->SetStance(info.valueC);
            BuildTargeted(order, OrderKind::Guard, 0, &keyTarget);
            break;
        // There is nothing to show for this kind, so its changes are applied without waiting for a
        // figure.
        case kBattleHanded: return actions.Flush(key);
        case kBattleDefend:
        case kBattleFlee: return;
        default: LogOddNews("action in a battle", int32_t(info.kind)); return;
    }
    if (!figures.GetBattleChar(actor)->QueueOrder(order))
        actions.Flush(key); // nobody will show it
}

// --- Changes ---------------------------------------------------------------------------------------------------------

bool cltBattleManagerClient::OnBattleCharInfo(const cltBattleActionInfo& received)
{
    constexpr size_t kLifeAfterwards = 4;
    cltBattleActionInfo action = received;
    // IssueTargetOrders has already been through this key. The change comes too late for its blow
    // and would wait for nothing, so it goes on without a key.
    if (actions.IsRemembered(action.key))
        action.key = {};
    const CharSlot slot = pclLogic->GetCharManager().GetSlotById(action.charId);
    cltSolInfo* const sol = pclLogic->GetPersonInfoManager().GetSolInfo(slot, action.sol);
    if (action.kind == kLifeChange && sol)
    {
        // The server's figure counts: whatever went another way here is put right at once.
        const int64_t expected =
            std::max<int64_t>(int64_t(sol->GetLife()) + actions.SumLifeChange(action.charId, action.sol) +
                                  GetActionValue<int32_t>(action, 0),
                0);
        // With life 100, a pending change of -30 and this one of -20, 50 is expected. If the
        // server says 45, the difference is -5 and life becomes 95 now; the two changes then bring
        // it to 45.
        const int64_t difference = GetActionValue<int32_t>(action, kLifeAfterwards) - expected;
        // The sum is made in 64 bits and clamped before it is narrowed, so neither a negative life
        // nor an overflow reaches the record.
        sol->SetLife(int32_t(std::clamp<int64_t>(sol->GetLife() + difference, 0, INT32_MAX)));
    }
    // A full list is reported to game masters alone; the caller gets true either way.
    if (!actions.Add(action) && IsGameMaster(FindOwnChar()))
        Note(u"BattleCharInfoMsg OverFlow");
    return true;
}

// Without a key the given figure simply reacts as hit. With one, battleChar is not used: the
// targets come from the pending changes, so one blow can move several figures.
void cltBattleManagerClient::IssueTargetOrders(ActionKey key, FigureId battleChar, bool held)
{
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    const cltOrderTarget target = TargetOf(key);
    const auto react = [&](FigureId figure, OrderKind kind)
    {
        cltOrderData order;
        BuildTargeted(order, kind, 0, &target);
        if (figures.IsActive(figure))
            figures.GetBattleChar(figure)->QueueOrder(order);
    };
    if (key.IsNone())
        return react(battleChar, OrderKind::BeHit);
    cltBattleActionInfo action;
    while (TakePendingAction(key, action, held))
    {
        const int32_t damage = GetActionValue<int32_t>(action, 0);
        // A hit of 0 is shown as evaded and one above 0 as taken; a negative value calls for no
        // reaction.
        if (action.kind == kHit && damage >= 0)
            react(figures.FindBattleChar(pclLogic->GetCharManager().GetSlotById(action.charId), action.sol),
                damage > 0 ? OrderKind::BeHit : OrderKind::Evade);
    }
    // This comes after the loop: from here on OnBattleCharInfo strips this key from whatever still
    // arrives under it.
    actions.RememberTarget(key);
}

// The parts go back through OnBattleCharInfo like changes from the server, so the test for
// remembered keys and the correction of life apply to them too.
void cltBattleManagerClient::SplitPendingAction(ActionKey key, int32_t count)
{
    actions.Split(key, count, [this](const cltBattleActionInfo& part) { OnBattleCharInfo(part); });
}
