// From the player's clicks and choices to requests. Each is tested here by the server's own rules first, so that a
// refusal can say why.
#include "base/NProfiler.h"
#include "engine/scene/N3DSelector.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/BattleTexts.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "net/records/Battle.h"
#include "platform/Window.h"
#include "present/MouseInputRecord.h"
#include "present/NCameraworkManager.h"
#include "present/NDInput.h"
#include "present/TBalloonManager.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/cltCursor.h"
#include "present/cltItemHelpManager.h"
#include "present/cltTextMotion.h"
#include "present/cltTutorialManager.h"
#include "ui/cltDUIManager.h"

#include <cmath>
#include <optional>

// Turns mouse events and choices from the panels into battle orders for the server. MouseOperation
// first finds the figure below the mouse, then the order that suits it, and only then deals with
// clicks; SelectOrder either sends an order at once or keeps it in currentOrder until a figure or
// place is clicked. Both ways lead to SendCommand, which picks the request method for the order.
// That method tests the rules, tells the player why not, or ends in SendOrder. Nothing here
// changes life, places or states.
enum BattleCursor : int32_t
{
    kAttackCursor = 4,
    kTakeCursor = 5,
    kMoveCursor = 15,
};

// The selected member together with what is reached through him. After FindActor has returned true
// none of the pointers is null, and the request methods use them without testing; after false they
// may be filled in part.
struct cltBattleManagerClient::Actor
{
    FigureId figure;
    int32_t slot = 0;
    cltBattleChar* body = nullptr;
    cltCharClient* character = nullptr;
    cltPersonInfoChild* person = nullptr;
    cltSolInfo* sol = nullptr;
};

// What SendOrder needs beyond the actor. An empty target leaves the target fields and the key of
// the message unset.
struct cltBattleManagerClient::Request
{
    BattleOrderKind kind;
    FigureId target;
    // The place for a move, the order's index for a magic, otherwise 0. It is sent as 16 bits, so
    // larger values would be cut.
    int32_t value = 0;
    int32_t slot = -1; // in place of the actor's
};

static void SetCursor(int32_t shape) { pclClient->GetCursor().RequestShape(shape); }

// Each step gives null if the one before it did, so the chain needs no early return. A selected
// figure of another owner breaks it at the character, and so nobody but the player's own members
// can be given orders.
bool cltBattleManagerClient::FindActor(Actor& out) const
{
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    out.figure = figures.GetSelected();
    out.body = figures.IsActive(out.figure) ? figures.GetBattleChar(out.figure) : nullptr;
    out.slot = out.body ? out.body->GetSquadSlot() : -1;
    out.character = out.body && out.body->GetOwner() == kOwnSlot ? FindOwnChar() : nullptr;
    out.person = out.character ? out.character->GetPersonInfo() : nullptr;
    out.sol = out.person ? out.person->GetSol(out.slot) : nullptr;
    return out.sol && out.sol->IsUsed();
}

// --- Why not ---------------------------------------------------------------------------------------------------------

namespace
{
    enum Where
    {
        kSays,     // TextMgr, in a balloon
        kSaysName, // … with a state's name
        kTells,    // Notify, on the message line, with a kind's name
    };
    // One line of a table from the rules' refusal codes to texts. The field where also decides
    // which table of texts the number belongs to, so the same number can mean different texts.
    struct RefusalText
    {
        int32_t code;
        Where where;
        int32_t text;
    };
    // A table for each command, because the same code is worded differently: 449 gives text 5726
    // for an attack, 2576 for a magic on a target and 1796 for the caster's own check. A code that
    // is not listed is passed over in silence.
    constexpr RefusalText kAttackRefusals[] = { { 448, kSays, 1792 }, { 449, kSays, 5726 }, { 450, kSaysName, 2989 },
        { 451, kSaysName, 2990 }, { 462, kSays, 3027 } };
    constexpr RefusalText kTakeRefusals[] = { { 448, kSays, 1792 }, { 469, kSays, 1800 } };
    constexpr RefusalText kMagicRefusals[] = { { 449, kSays, 2576 }, { 452, kSaysName, 1794 }, { 455, kSaysName, 1795 },
        { 453, kSays, 2575 }, { 454, kTells, 945 }, { 456, kSays, 2577 }, { 457, kSays, 2578 }, { 458, kSays, 6260 },
        { 459, kSays, 6259 }, { 461, kSays, 2993 } };
    constexpr RefusalText kSelfMagicRefusals[] = { { 449, kSays, 1796 }, { 452, kSaysName, 1794 },
        { 455, kSaysName, 1795 }, { 454, kTells, 945 }, { 456, kSays, 1797 }, { 457, kSays, 1798 },
        { 458, kSays, 1799 } };
    constexpr int32_t kHasActedText = 5726, kStunnedText = 1790, kSamePlaceText = 2536;
    constexpr int32_t kPassiveText = 544; // Notify

    // The balloon belongs to a slot of the player's own squad, whoever was aimed at.
    void Say(int32_t slot, const std::u16string& text)
    {
        pclClient->GetBalloons().ShowBalloon(kOwnSlot, slot, text.c_str());
    }
    void Say(int32_t slot, int32_t text) { Say(slot, GetText_TextMgr(text)); }
    void Tell(const std::u16string& text) { pclClient->GetTextMotion().SetLineforText(text.c_str(), kLineWhite); }

    // The array is taken by reference so that its length N is known to the loop. Codes occur once
    // in each table, so at most one text is shown. What siPara1 means depends on the kind of
    // refusal: the index of a kind for kTells, that of a magic's text for kSaysName.
    template <size_t N>
    void Explain(int32_t slot, const RefusalText (&texts)[N], const cltServerResponseValue& reason)
    {
        for (const RefusalText& refusal : texts)
            if (refusal.code == reason.code && refusal.where == kTells)
                Tell(Format(std::u16string_view(GetText_Notify(refusal.text)), FindKindName(reason.siPara1)));
            else if (refusal.code == reason.code && refusal.where == kSaysName)
                Say(slot, Format(std::u16string_view(GetText_TextMgr(refusal.text)), GetText_Magic(reason.siPara1)));
            else if (refusal.code == reason.code)
                Say(slot, refusal.text);
    }

    // Asks the rule about the figure's owner and place, and tells the player why not.
    template <class Rule, size_t N>
    bool MayAimAt(int32_t slot, FigureId target, Rule rule, const RefusalText (&refusals)[N])
    {
        // The rule is a lambda that already holds the actor and his slot, so this serves attack
        // and take alike. A target that is no longer active is refused without a word, as there is
        // nothing to explain about a click on empty ground.
        const cltBattleCharManager& figures = pclClient->GetBattleChars();
        if (!figures.IsActive(target))
            return false;
        const cltBattleChar& aim = *figures.GetBattleChar(target);
        const cltCharClient* const other = FindCharacter(aim.GetOwner());
        cltServerResponseValue reason;
        if (other && rule(other->GetCharUnique(), uint8_t(aim.GetSquadSlot()), reason))
            return true;
        Explain(slot, refusals, reason);
        return false;
    }

    bool IsInFront() { return pclClient->GetMainWindow() && pclClient->GetMainWindow()->IsInFront(); }
}

// Gives the same wording as Explain with the caster's own table, but as a string instead of a
// balloon. It is empty for a code without an entry; code 454, for instance, gives Notify text 945
// with the kind's name put in.
std::u16string DescribeMagicRefusal(const cltServerResponseValue& reason)
{
    const auto refusal = std::ranges::find(kSelfMagicRefusals, reason.code, &RefusalText::code);
    if (refusal == std::end(kSelfMagicRefusals))
        return {};
    return refusal->where == kSaysName
               ? Format(std::u16string_view(GetText_TextMgr(refusal->text)), GetText_Magic(reason.siPara1))
           : refusal->where == kTells
               ? Format(std::u16string_view(GetText_Notify(refusal->text)), FindKindName(reason.siPara1))
               : std::u16string(GetText_TextMgr(refusal->text));
}

// --- Requests --------------------------------------------------------------------------------------------------------

bool cltBattleManagerClient::SendOrder(const Actor& actor, const Request& request)
{
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    BattleOrderRequest order{ .kind = request.kind,
        .charId = actor.character->GetCharUnique(),
        .sol = int16_t(request.slot >= 0 ? request.slot : actor.slot),
        .key = {},
        .value = int16_t(request.value) };
    if (request.target)
    {
        const cltBattleChar& target = *figures.GetBattleChar(request.target);
        const cltCharClient* const character = FindCharacter(target.GetOwner());
        // Without its owner the target cannot be named to the server. Nothing is sent, and
        // currentOrder and lastOrderTime stay as they were.
        if (!character)
            return false;
        order.targetChar = character->GetCharUnique();
        order.targetSol = int16_t(target.GetSquadSlot());
        // Only orders with a target get a sequence number, made from the formation place of the
        // actor; a move, defence or flight goes out with an empty key.
        order.key.number = MakeBattleSequenceId(actor.body->GetFormation());
        ShowItemHelp(kHelpTarget, target.GetKind());
    }
    lastOrderTime = pclLogic->GetClock();
    pclClient->SendMsg(cltMsg(kRequestBattleOrder, order));
    // A sent order is used up. Callers pass the order on by value, so clearing it here does not
    // disturb them.
    currentOrder = kNoOrder;
    return true;
}

// Defence and flight have neither target nor place, so the member's own condition is all there is
// to test. A status byte of 1 means that he has acted.
void cltBattleManagerClient::RequestPlainOrder(const Actor& actor, int16_t kind)
{
    if (actor.person->GetSolStatusByte(actor.slot) == 1)
        return Say(actor.slot, 1779);
    if (actor.person->GetSolStatus(actor.slot)->flags.Has(STATUS_SYNCOPE))
        return Say(actor.slot, kStunnedText);
    SendOrder(actor, { .kind = BattleOrderKind(kind) });
}

void cltBattleManagerClient::RequestMove(const Actor& actor)
{
    // A negative place means that no slot was found, and the click is dropped without a text
    // further down.
    const int32_t place = FindNearestSlot(actor.body->GetFormation());
    const StatusFlags& states = actor.person->GetSolStatus(actor.slot)->flags;
    if (place < 0)
        return;
    if (actor.person->GetSolStatusByte(actor.slot) == 1)
        return Say(actor.slot, kHasActedText);
    // One who is burrowed cannot change place either, and gets the same text as one who is
    // stunned.
    if (states.Has(STATUS_SYNCOPE) || states.Has(STATUS_BURROW))
        return Say(actor.slot, kStunnedText);
    if (actor.sol->GetPositionByte() == place)
        return Say(actor.slot, kSamePlaceText);
    // The earlier tests cover the refusals that have a text; what this rule turns down beyond them
    // is dropped silently.
    if (actor.character->CanMoveToPosition(actor.slot, uint8_t(place)))
        SendOrder(actor, { .kind = kBattleMove, .value = place });
}

void cltBattleManagerClient::RequestTake(const Actor& actor, FigureId target)
{
    if (actor.person->GetSolStatus(actor.slot)->flags.Has(STATUS_SYNCOPE))
        return Say(actor.slot, kStunnedText);
    // Binds the member's slot, so that MayAimAt has to supply only the target's owner, his slot
    // and the place for the reason.
    const auto mayHe = [&](CharId whom, uint8_t place, cltServerResponseValue& reason)
    { return actor.character->CanActOnFallenEnemy(actor.slot, whom, place, reason); };
    if (!MayAimAt(actor.slot, target, mayHe, kTakeRefusals))
        return;
    // This is asked after the rule, so a wrong target is explained first, even to a member who has
    // already acted.
    if (actor.person->GetSolStatusByte(actor.slot) == 1)
        return Say(actor.slot, kHasActedText);
    SendOrder(actor, { .kind = kBattleTake, .target = target });
}

// Now and then, who fights without what brings him more from it hears of that.
static void RemindOfBonus(const StatusFlags& states)
{
    constexpr uint32_t kEvery = 300'000;
    constexpr int32_t kNoBonus = 413, kNoDouble = 414, kWhereFrom = 502;
    // Empty until the first reminder, which therefore does not have to wait for the interval to
    // pass.
    static std::optional<uint32_t> last;
    const uint32_t now = pclLogic->GetClock();
    const bool hasBonus = states.Has(STATUS_BONUS);
    // The subtraction is unsigned and stays right when the clock wraps: from 4,294,967,000 to 200
    // it gives 496. With both bonuses the time is not noted, so a bonus that runs out can be
    // mentioned without a fresh wait.
    if ((last && now - *last < kEvery) || (hasBonus && states.Has(STATUS_DOUBLEBONUS)))
        return;
    last = now;
    Tell(GetText_Notify(hasBonus ? kNoDouble : kNoBonus));
    Tell(GetText_Notify(kWhereFrom));
}

void cltBattleManagerClient::RequestAttack(const Actor& actor, FigureId target)
{
    const auto mayHe = [&](CharId whom, uint8_t place, cltServerResponseValue& reason)
    { return actor.character->CanAttackInBattle(actor.slot, whom, place, reason); };
    if (!MayAimAt(actor.slot, target, mayHe, kAttackRefusals))
        return;
    // The bonus states are read from the hero in slot 0, not from the member who attacks.
    RemindOfBonus(actor.person->GetSolStatus(0)->flags);
    // Clicks made while another window is in front send no attack. That the member has acted is
    // not tested here: the rule reports it as code 449, whose text is the same as kHasActedText.
    if (IsInFront())
        SendOrder(actor, { .kind = kBattleAttack, .target = target });
}

// Returns true only if the order was sent. A gauge skill is cast by the hero in slot 0 at level 1,
// whoever is selected, while other magic uses the selected member and his own level.
bool cltBattleManagerClient::RequestMagic(const Actor& actor, FigureId target, int32_t orderIndex)
{
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    const OrderRow* const order = pclLogic->GetOrderManager().GetOrder(orderIndex);
    if (!order || !figures.IsActive(target))
        return false;
    const bool gauge = pclLogic->GetBattleGageSkillManager().IsGageSkill(order->magic);
    const int32_t slot = gauge ? 0 : actor.slot;
    const cltSolInfo& caster = *actor.person->GetSol(slot);
    const int32_t level = gauge ? 1 : GetMagicLevel(caster, order->magic);
    const MagicAttribute* const magic =
        pclLogic->GetMagicManager().GetAttribute(order->magic, caster.GetGrade(), caster.GetMemberType());
    // Activation 2 and 6 cannot be cast by hand, so such a magic ends here with the text for
    // passive ones.
    if (!magic || magic->activation == 2 || magic->activation == 6)
    {
        Say(slot, GetText_Notify(kPassiveText));
        return false;
    }

    const cltBattleChar& aim = *figures.GetBattleChar(target);
    const cltCharClient* const other = FindCharacter(aim.GetOwner());
    cltServerResponseValue reason;
    if (!other || !actor.character->CanMagicInBattle(slot, other->GetCharUnique(), uint8_t(aim.GetSquadSlot()),
                      order->magic, level, reason, false, false))
    {
        Explain(slot, kMagicRefusals, reason);
        return false;
    }
    // A gauge skill is exempt, as it can be used even after the hero has acted.
    if (!gauge && actor.person->GetSolStatusByte(slot) == 1)
    {
        Say(slot, kHasActedText);
        return false;
    }
    // The slot is given explicitly because for a gauge skill it is the hero's and not that of the
    // selected member.
    if (!SendOrder(actor, { .kind = kBattleMagic, .target = target, .value = orderIndex, .slot = slot }))
        return false;
    if (orderIndex == pclLogic->GetOrderManager().FindOrderByCode(u"ORDER_MAGIC_BRUTALWILL"))
        pclClient->AddChatMessage(texts::Notice.Get(), GetText_Notify(386), 4);
    return true;
}

// Tests only what can be known before a target is chosen, and returns the order itself if the
// caster may go on, otherwise 0. RequestMagic tests again with the target when the order is sent.
int32_t cltBattleManagerClient::CheckSelfMagic(int32_t orderIndex)
{
    Actor actor;
    const OrderRow* const order = pclLogic->GetOrderManager().GetOrder(orderIndex);
    if (!order || !FindActor(actor))
        return 0;
    const bool gauge = pclLogic->GetBattleGageSkillManager().IsGageSkill(order->magic);
    const int32_t slot = gauge ? 0 : actor.slot; // the hero fires it, whoever is selected
    const cltSolInfo& caster = *actor.person->GetSol(slot);
    const MagicAttribute* const magic =
        pclLogic->GetMagicManager().GetAttribute(order->magic, caster.GetGrade(), caster.GetMemberType());
    if (!magic || magic->activation == 2 || magic->activation == 6)
    {
        Say(slot, GetText_Notify(kPassiveText));
        return 0;
    }
    cltServerResponseValue reason;
    if (actor.character->CanMagicInBattle_Self(
            slot, order->magic, gauge ? 1 : GetMagicLevel(caster, order->magic), reason, false))
        return orderIndex;
    Explain(slot, kSelfMagicRefusals, reason);
    return 0;
}

// order is what the player has chosen, hoverOrderKind what suits the figure below the mouse. The
// result speaks of magic alone: an attack, move or take gives false even when it was sent.
bool cltBattleManagerClient::SendCommand(int32_t order, int32_t hoverOrderKind, FigureId target, bool advance)
{
    Actor actor;
    if (!FindActor(actor))
        return false;
    const auto isMagic = [](int32_t index)
    {
        const OrderRow* const row = index ? pclLogic->GetOrderManager().GetOrder(index) : nullptr;
        return row && row->type == OrderRow::MagicOrder;
    };
    bool sent = false;
    // This stands outside the chain below, yet one click does not send two orders: a hover order
    // is only set while no order is chosen.
    if (order == kAttackOrder || hoverOrderKind == kAttackOrder)
        RequestAttack(actor, target);
    if (isMagic(order))
        sent = RequestMagic(actor, target, order);
    else if (isMagic(hoverOrderKind))
        sent = RequestMagic(actor, target, hoverOrderKind);
    else if (order == kMoveOrder)
        RequestMove(actor);
    else if (order == kTakeOrder || hoverOrderKind == kTakeOrder)
        RequestTake(actor, target);
    else if (order == kDefendOrder)
        RequestPlainOrder(actor, kBattleDefend);
    else if (order == kFleeOrder)
        RequestPlainOrder(actor, kBattleFlee);
    // Once the member has nothing left to do, the selection moves on to the next one. Callers pass
    // false where the player has just selected somebody himself.
    if (advance && !actor.body->CanAct())
        pclClient->GetBattleChars().SelectNextSquadMember(false);
    return sent;
}

// Attack, take and move suit any member and stay chosen; a magic belongs to the one who was
// selected and is forgotten.
void cltBattleManagerClient::DropChosenMagic()
{
    const OrderRow* const order = pclLogic->GetOrderManager().GetOrder(currentOrder);
    if (currentOrder != kNoOrder && order && order->type == OrderRow::MagicOrder &&
        !pclLogic->GetBattleGageSkillManager().IsGageSkill(order->magic)) // it stays the hero's
        currentOrder = kNoOrder;
}

void cltBattleManagerClient::FollowSelection()
{
    const FigureId selected = pclClient->GetBattleChars().GetSelected();
    if (selected == shownSkillsOf && !skillsChanged)
        return;
    // Cleared before the list is shown, so a change noted while it is being built is not lost.
    skillsChanged = false;
    ShowSkillListFor(selected);
}

cltBattleMsgRecord cltBattleManagerClient::SelectOrder(const cltBattleMsgRecord& command)
{
    FollowSelection();
    static constexpr struct
    {
        int32_t order, cursor;
    } kPlain[] = { { kAttackOrder, kAttackCursor }, { kTakeOrder, kTakeCursor }, { kMoveOrder, kMoveCursor } };
    // These three need a click on a figure or a place. They only set currentOrder and the cursor,
    // and the next left click carries them out.
    for (const auto& plain : kPlain)
        if (command.order == plain.order)
        {
            currentOrder = command.order;
            ShowOrderAnimation(command.order, 0);
            SetCursor(plain.cursor);
            return command;
        }

    // For a magic, CheckSelfMagic may turn this into 0. Then nothing is sent or chosen, and an
    // order chosen earlier stays as it is.
    int32_t order = command.order;
    const OrderRow* const row = pclLogic->GetOrderManager().GetOrder(order);
    if (row && row->type == OrderRow::MagicOrder)
        order = CheckSelfMagic(order);
    if (order && row)
    {
        const cltSolInfo* const sol = pclLogic->GetPersonInfoManager().GetSolInfo(kOwnSlot, command.squadSlot);
        const cltBattleCharManager& figures = pclClient->GetBattleChars();
        // Target mode 0 needs no click: the order is sent at once with the caster himself as its
        // target. In other modes it waits in currentOrder for the player to pick someone.
        if (row->targetMode == 0) // a skill of the gauge is the hero's, whoever is selected
            SendCommand(order, kNoOrder,
                pclLogic->GetBattleGageSkillManager().IsGageSkill(row->magic) ? figures.FindBattleChar(kOwnSlot, 0)
                                                                              : figures.GetSelected(),
                true);
        else
            currentOrder = order;
        ShowOrderAnimation(order, sol ? sol->GetKind() : 0);
    }
    SetCursor(kCursorNormal);
    return command;
}

// The hero himself fires it, whoever is selected; it does not take his turn.
bool cltBattleManagerClient::CanUseGaugeSkill() const
{
    constexpr int32_t full = 10'000;
    cltCharClient* const own = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    // The null tests come first, as the gauge and the hero's life are read through those pointers.
    // A dead hero cannot fire, even with a full gauge.
    return own && person && IsOwnTeamTurn() && own->GetBattleGage().current >= full && person->GetSol(0)->GetLife() > 0;
}

// Goes from the skill to its magic and from there to the order, then on through SelectOrder, so it
// meets the same checks as a choice from the panel. An index of 0 or less means there is no such
// order.
void cltBattleManagerClient::UseGaugeSkill(int32_t skill)
{
    const int32_t magic = pclLogic->GetBattleGageSkillManager().GetMagicIndex(skill),
                  order = pclLogic->GetOrderManager().FindOrderIndex(magic);
    if (order > 0)
        SelectOrder({ .order = int16_t(order) });
}

// --- Mouse -----------------------------------------------------------------------------------------------------------

void cltBattleManagerClient::FindHovered(const MouseInputRecord&)
{
    NWorldManager* const world = GetCurrentWorldManager();
    const Point mouse = pclClient->GetMousePos();
    // Cleared before any return, so that over a dialog or without a world nobody counts as hovered
    // and a click cannot reach the figure of an earlier frame.
    hovered = {};
    pclClient->GetBattleChars().SetTurnIndex({});
    if (!world || pclClient->GetDUIManager().IsCursorOverDialog())
        return;
    const NiCamera& camera = *world->GetCamera().GetCamera();
    // If the ray misses the ground, mousePosition keeps its last point.
    if (NTerrainPicker& ground = world->GetPath().GetTerrainPicker(); ground.PerformPick(camera, mouse.x, mouse.y))
        mousePosition = ground.GetPoint();
    // In every frame: a click must not miss.
    world->GetSelector().PickAndSelect(camera, mouse.x, mouse.y, N3DSelector::kPickOnly);
    const PickRecord& pick = world->GetSelector().GetCurrentPick();
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    // Figure numbers begin at 1, as 0 stands for none. The kind of the pick is part of the loop's
    // condition, so nothing is searched when no character was hit.
    for (FigureId i{ 1 }; pick.kind == kPickCharacter && i.value < cltBattleCharManager::kChars; i.value++)
        if (figures.IsActive(i) && figures.GetBattleChar(i)->GetHandle().handle == pick.id)
            hovered = i;
    pclClient->GetBattleChars().SetTurnIndex(hovered); // his name is shown
}

// Without an order of the player's own, a click does what suits the one below the mouse.
void cltBattleManagerClient::ChooseHoverOrder()
{
    // The hover order is reset in each call, before the tests. With a chosen order the method then
    // leaves at once, so the cursor of that order stays.
    hoverOrder = kNoOrder;
    Actor actor;
    if (currentOrder != kNoOrder || !FindActor(actor))
        return;
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    const cltBattleChar* const aim = figures.IsActive(hovered) ? figures.GetBattleChar(hovered) : nullptr;
    const cltCharClient* const other = aim ? FindCharacter(aim->GetOwner()) : nullptr;
    int32_t cursor = kCursorNormal;
    if (other && aim->GetSquadSlot() >= 0 && actor.character->CanTargetPerson(other->GetCharUnique()))
    {
        const CharId target = other->GetCharUnique();
        const auto place = uint8_t(aim->GetSquadSlot());
        cltServerResponseValue reason;
        // The living can be attacked and the fallen acted upon, each only if the rule allows it.
        // The reason is thrown away: merely passing over a figure must not open a balloon.
        if (aim->GetLife() > 0 && actor.character->CanAttackInBattle(actor.slot, target, place, reason))
        {
            hoverOrder = kAttackOrder;
            cursor = kAttackCursor;
        }
        else if (aim->GetLife() < 1 && actor.character->CanActOnFallenEnemy(actor.slot, target, place, reason))
        {
            hoverOrder = kTakeOrder;
            cursor = kTakeCursor;
        }
    }
    SetCursor(cursor);
}

// The order of the first magic that the member casts by himself; 0 none.
int32_t cltBattleManagerClient::FindQuickMagic(const Actor& actor) const
{
    // The first fitting skill in slot order wins, so the order of the skills decides what a right
    // click casts. A skill number of 0 is an empty slot and is passed over.
    for (int32_t i = 0; i < 5; i++)
    {
        const SkillRecord* const skill = pclLogic->GetSkillManager().GetSkill(actor.sol->GetSkill(i)->skill);
        const MagicAttribute* const magic = skill && actor.sol->GetSkill(i)->skill
                                                ? pclLogic->GetMagicManager().GetAttribute(skill->GetMagic(),
                                                      actor.sol->GetGrade(), actor.sol->GetMemberType())
                                                : nullptr;
        // Activation 1 and 5 are the ones taken here; 2 and 6 would be refused by RequestMagic.
        if (magic && !magic->IsEmpty() && (magic->activation == 1 || magic->activation == 5))
            return pclLogic->GetOrderManager().FindOrderIndex(magic->magic);
    }
    return 0;
}

void cltBattleManagerClient::OnLeftClick()
{
    constexpr int32_t kMemberSelected = 6;
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    const FigureId before = figures.GetSelected();
    const cltBattleChar* const aim = figures.IsActive(hovered) ? figures.GetBattleChar(hovered) : nullptr;
    // A member of the player's own squad is selected only while no order is chosen. With one, the
    // click means him as the target, for instance of a magic.
    if (aim && currentOrder == kNoOrder && aim->GetOwner() == kOwnSlot && aim->GetSquadSlot() >= 0)
    {
        figures.SelectBattleChar(hovered);
        // Keeps the squad selection in step with the figure that was just selected.
        pclClient->GetSquadSelection().Select(uint8_t(aim->GetSquadSlot()));
        if (aim->CanAct())
            pclClient->GetTutorial().CheckTrigger(kMemberSelected);
    }
    // If the click has changed the selection, advance is false. Otherwise a member who has already
    // acted could not be selected, as the selection would at once jump to the next one.
    SendCommand(currentOrder, hoverOrder, hovered, figures.GetSelected() == before);
    // Dropped even if the request was refused, so the player has to choose the order again.
    currentOrder = kNoOrder;
    SetCursor(kCursorNormal);
}

void cltBattleManagerClient::MouseOperation(const MouseInputRecord& event)
{
    PROFILE("cltBattleManagerClient::MouseOperation");
    constexpr int32_t kLeftButton = 0, kRightButton = 1;
    if (state != kRunning)
        return;
    // Makes the battle's world the current one until the method returns; FindHovered asks for the
    // current world.
    const WorldScope scope(kBattleWorld);
    const NDInput& input = pclClient->GetInput();
    const bool leftDown = input.IsDragging(kLeftButton), rightDown = input.IsDragging(kRightButton);
    // While the camera work drops input, a click that has begun is forgotten, so that it does not
    // go off when the camera is free again.
    if (pclClient->GetCameraWork().GetFlags() & NCameraworkManager::kDropMessages)
        leftClick = rightClick = false;
    // The order matters: the hover order is worked out from the figure found here, and the clicks
    // below use both.
    FindHovered(event);
    ChooseHoverOrder();
    FollowSelection();

    // The press cancels a chosen order at once. What else the right button does waits for the
    // release, when it is known whether the mouse was dragged.
    if (event.kind == MouseInputRecord::kRightPress)
    {
        currentOrder = kNoOrder;
        rightClick = true;
        pressedAt = pclClient->GetMousePos();
        SetCursor(kCursorNormal);
    }
    else if (rightClick && !rightDown)
    {
        rightClick = false;
        Actor actor;
        // A drag turned the camera: it was no click.
        constexpr int32_t kStill = 4;
        // Both directions count separately, up to 4 each: from (200, 100) to (203, 96) is a click,
        // to (205, 100) a drag.
        const Point moved{ pclClient->GetMousePos().x - pressedAt.x, pclClient->GetMousePos().y - pressedAt.y };
        const bool click = std::abs(moved.x) <= kStill && std::abs(moved.y) <= kStill;
        // Without a click or an actor the order is 0 and nothing happens. The quick magic goes out
        // as a hover order on the figure below the mouse, and its animation is shown only if it
        // was sent.
        if (const int32_t order = click && FindActor(actor) ? FindQuickMagic(actor) : 0; order > 0)
            if (SendCommand(kNoOrder, order, hovered, true))
                ShowOrderAnimation(order, actor.sol->GetKind());
    }

    if (event.kind == MouseInputRecord::kLeftPress && !pclClient->GetDUIManager().IsCursorOverDialog())
    {
        // Further press events while the button is held find leftPressed set and do not start a
        // second click.
        if (!std::exchange(leftPressed, true))
            leftClick = true;
    }
    // The button's present state is asked, not the event. If it was pressed and let go between two
    // calls, the press above starts the click and this ends it in the same call, so the two blocks
    // must keep their order.
    if (!leftDown) // perhaps within one picture: it is for whom he has pressed it on
    {
        leftPressed = false;
        if (std::exchange(leftClick, false))
            OnLeftClick();
    }
}
