// What the player sees of the rules: who may act, whom the chosen order reaches, where the selected member may go.
#include "base/NProfiler.h"
#include "engine/scene/NEffectTPlaneGroup.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/AttackArea.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"

// Puts the battle's rules on screen as situation flags on the figures and coloured cells on the
// ground. HaveTurnAIAction, SelectionAIAction and TargetAIAction each walk or pick figures and set
// flags through the figure manager; TargetAIAction also hands the hovered figure to MarkArea for
// the order's area. They share currentOrder, the manager's selected figure and the hovered one,
// and they change no rule, only ask the character's Can... methods. GroundMarksAction works apart
// from the flags and keeps its own record of what each cell shows.
enum Situation : uint16_t
{
    kTargetable = 0x01,
    kSelectedReady = 0x02,
    kSelectedDone = 0x04,
    kOtherReady = 0x08,
    kOwnReady = 0x10,
    kOwnDone = 0x20,
    kInArea = 0x40,
    kInOwnArea = 0x80,
};

// Visits the active figures that have a squad slot, with ids from 1 up to but not including
// kChars. Figures with a negative slot are passed over, so a visitor may use the slot as an index.
template <class F>
static void ForEachFigure(F visit) // of a squad
{
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    for (FigureId i{ 1 }; i.value < cltBattleCharManager::kChars; i.value++)
        if (figures.IsActive(i) && figures.GetBattleChar(i)->GetSquadSlot() >= 0)
            visit(i, *figures.GetBattleChar(i));
}

// Gives an empty CharId when the owner's character is not found, so callers can pass the result on
// without a null test.
static CharId CharIdOf(const cltBattleChar& figure)
{
    const cltCharClient* const character = FindCharacter(figure.GetOwner());
    return character ? character->GetCharUnique() : CharId();
}

// Against nobody there is nothing left to do: the own side's turn ends.
void cltBattleManagerClient::TurnEndAIAction()
{
    PROFILE("cltBattleManagerClient::TurnEndAIAction");
    // While not idle the own character counts as missing, which lets the one test below cover both
    // cases.
    const cltCharClient* const own = idle ? FindOwnChar() : nullptr;
    const cltBattleRoomInfo& room = *GetRoom(0);
    if (!own || !room.IsParticipant(own->GetCharUnique()))
        return;
    for (int32_t place = 0; place < cltBattleRoomInfo::kParticipants; place++)
    {
        // Places of the own team become null here and are passed over just like places for which
        // no person is found.
        const cltPersonInfoChild* const person =
            room.GetParticipantTeam(place) != room.GetCharTeam(own->GetCharUnique())
                ? FindPersonById(room.GetParticipantId(place))
                : nullptr;
        if (person && person->CountSquad() > 0)
            return;
    }
    // Reached only when no other team has a squad member left; a single one found above leaves the
    // turn alone.
    FindOwnPerson()->MarkAliveMembers();
}

// Marks who may still act among the figures that wait and whose character is on turn. Own figures
// show either ready or done; those of others show ready or nothing.
void cltBattleManagerClient::HaveTurnAIAction()
{
    PROFILE("cltBattleManagerClient::HaveTurnAIAction");
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    ForEachFigure(
        [&](FigureId index, const cltBattleChar& figure)
        {
            if (figure.GetOrderKind() != OrderKind::Wait || !GetRoom(0)->IsCharTurn(CharIdOf(figure)))
                return;
            const bool own = figure.GetOwner() == kOwnSlot;
            if (figure.CanAct())
                figures.SetSituationFlag(index, own ? kOwnReady : kOtherReady);
            else if (own)
                figures.SetSituationFlag(index, kOwnDone);
        });
}

// Works on the selected figure alone, whoever owns it, and sets one of two flags according to
// whether it can still act.
void cltBattleManagerClient::SelectionAIAction()
{
    PROFILE("cltBattleManagerClient::SelectionAIAction");
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    if (const FigureId selected = figures.GetSelected(); figures.IsActive(selected))
        figures.SetSituationFlag(selected, figures.GetBattleChar(selected)->CanAct() ? kSelectedReady : kSelectedDone);
}

// Tries the selected member's current order on every squad figure and flags those it may reach.
// Without an order, attacking and taking are both tried, so either one suffices; with a magic
// order only the magic counts.
void cltBattleManagerClient::TargetAIAction()
{
    PROFILE("cltBattleManagerClient::TargetAIAction");
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    const cltBattleChar* const actor =
        figures.IsActive(figures.GetSelected()) ? figures.GetBattleChar(figures.GetSelected()) : nullptr;
    cltCharClient* const character = actor ? FindCharacter(actor->GetOwner()) : nullptr;
    // A slot of -1 stands for no actor and keeps GetSol from being asked below.
    const int32_t slot = actor ? actor->GetSquadSlot() : -1;
    const cltSolInfo* const sol = character && slot >= 0 ? character->GetPersonInfo()->GetSol(slot) : nullptr;
    if (!sol || !sol->IsUsed())
        return;

    const OrderRow* const order = pclLogic->GetOrderManager().GetOrder(currentOrder);
    const bool casts = currentOrder != kNoOrder && order && order->type == OrderRow::MagicOrder;
    const bool gauge = casts && pclLogic->GetBattleGageSkillManager().IsGageSkill(order->magic);
    const int32_t caster = gauge ? 0 : slot; // the hero casts what the gauge gives
    // A gauge skill counts as level 1; other magic uses the level the member has learned, which is
    // 0 if he lacks the skill.
    const int32_t level = gauge ? 1 : casts ? GetMagicLevel(*sol, order->magic) : 0;
    ForEachFigure(
        [&](FigureId index, const cltBattleChar& figure)
        {
            const CharId target = CharIdOf(figure);
            // ForEachFigure lets through only slots from 0 up, so the cast cannot turn -1 into
            // 255.
            const auto place = uint8_t(figure.GetSquadSlot());
            cltServerResponseValue reason;
            const bool attack = currentOrder == kNoOrder || currentOrder == kAttackOrder;
            const bool take = currentOrder == kNoOrder || currentOrder == kTakeOrder;
            // The refusal's reason is required by the calls but dropped, since a figure out of
            // reach simply gets no flag.
            if ((attack && character->CanAttackInBattle(slot, target, place, reason)) ||
                (take && character->CanActOnFallenEnemy(slot, target, place, reason)) ||
                (casts &&
                    character->CanMagicInBattle(caster, target, place, order->magic, level, reason, false, false)))
                figures.SetSituationFlag(index, kTargetable);
        });
    if (figures.IsActive(hovered) && figures.GetBattleChar(hovered)->GetSquadSlot() >= 0)
        MarkArea(*figures.GetBattleChar(hovered));
}

// Flags the figures the order would strike if aimed at this one. The selected figure must be
// active and its member in use, which TargetAIAction has checked before it calls; nothing is
// tested again here.
void cltBattleManagerClient::MarkArea(const cltBattleChar& aim)
{
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    cltCharClient& own = *FindCharacter(figures.GetBattleChar(figures.GetSelected())->GetOwner());
    const OrderRow* const order = pclLogic->GetOrderManager().GetOrder(currentOrder);
    const bool casts = currentOrder != kNoOrder && order && order->type == OrderRow::MagicOrder;
    const bool gauge = casts && pclLogic->GetBattleGageSkillManager().IsGageSkill(order->magic);
    const int32_t slot = gauge ? 0 : figures.GetBattleChar(figures.GetSelected())->GetSquadSlot();
    const cltSolInfo& sol = *own.GetPersonInfo()->GetSol(slot);
    // Taking, moving and other orders without magic strike no area; no order at all is treated as
    // an attack.
    if (!casts && currentOrder != kNoOrder && currentOrder != kAttackOrder)
        return;

    // Stays 0 when the member has no attack type.
    int32_t area = 0;
    if (casts)
        area = pclLogic->GetMagicManager().GetAttribute(order->magic, sol.GetGrade(), sol.GetMemberType())->grid;
    else if (const AttackTypeInfo* const type = FindAttackTypeOf(&sol))
        area = type->grid;

    const CharId target = CharIdOf(aim);
    const int32_t level = gauge ? 1 : casts ? GetMagicLevel(sol, order->magic) : 0;
    const bool sameTeam = target == own.GetCharUnique() || GetRoom(0)->IsSameTeam(own.GetCharUnique(), target);
    // Fills the list that PopAreaTarget empties below. An attack passes the member and magic 0, a
    // magic passes its number and no member.
    CollectAreaTargets(
        area, FindPersonById(target), aim.GetSquadSlot(), slot, casts ? nullptr : &sol, casts ? order->magic : 0);
    for (int32_t place = 0, percent = 0; PopAreaTarget(place, percent);)
    {
        cltServerResponseValue reason;
        // Lying within the area is not enough: each place must also pass the rules for the order,
        // or it stays unmarked.
        const bool reached =
            casts ? own.CanMagicInBattle(slot, target, uint8_t(place), order->magic, level, reason, false, true)
                  : own.CanAttackInBattle(slot, target, uint8_t(place), reason, true);
        const FigureId figure = reached ? figures.FindBattleChar(aim.GetOwner(), place) : FigureId();
        if (!figure)
            continue;
        // Only magic aimed at the own team gets the own-area flag; an attack is shown as kInArea
        // whatever the team.
        figures.SetSituationFlag(figure, casts && sameTeam ? kInOwnArea : kInArea);
        figures.SetAreaMark(true);
    }
}

// Looks for the skill behind the magic among the member's five skill slots and returns 0 if it is
// not there. The test on skill keeps a magic without a skill from matching an empty slot.
int32_t GetMagicLevel(const cltSolInfo& sol, int32_t magic)
{
    const SkillId skill = FindSkillOfMagic(magic);
    for (int32_t i = 0; i < 5; i++)
        if (skill && sol.GetSkill(i)->skill == ShortSkillId(skill))
            return sol.GetSkill(i)->level;
    return 0;
}

// Green where the selected member may go, red where he may not.
void cltBattleManagerClient::GroundMarksAction()
{
    constexpr float kSize = 1.25f, kAlpha = 0.3f;
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    const FigureId selected = figures.GetSelected();
    const bool wanted = groundMarks && currentOrder == kMoveOrder && IsOwnTeamTurn() && figures.IsActive(selected);
    // Each cell remembers its last mark, and only cells whose mark changed are redrawn. When marks
    // are no longer wanted, every mark becomes -1 and the loop clears the rectangles.
    for (size_t cell = 0; cell < shownCells.size(); cell++)
    {
        int32_t mark = -1;
        if (wanted)
        {
            const cltBattleChar& figure = *figures.GetBattleChar(selected);
            mark = FindCharacter(figure.GetOwner())->CanMoveToPosition(figure.GetSquadSlot(), uint8_t(cell));
        }
        if (mark == shownCells[cell].mark)
            continue;
        if (shownCells[cell].rect >= 0)
            groundMarks->RemoveRect(shownCells[cell].rect);
        // Stored before the test for a negative mark, so a cleared cell forgets its old rectangle
        // and does not remove it twice.
        shownCells[cell] = { mark, -1 };
        if (mark < 0)
            continue;
        // A mark of 0 gives red 1 and green 0, a mark of 1 gives red 0 and green 1.
        TPlaneRect rect{ .width = kSize,
            .height = kSize,
            .red = float(mark == 0),
            .green = float(mark == 1),
            .blue = 0,
            .alpha = kAlpha,
            .anchor = TPlaneRect::kCentreX | TPlaneRect::kMiddleY };
        GetSlotPosition(figures.GetBattleChar(selected)->GetFormation(), int32_t(cell), &rect.x, &rect.y);
        shownCells[cell].rect = groundMarks->AddRect(rect);
    }
}

void cltBattleRoomInfo::RemoveFigures(CharId charId) { pclClient->GetBattleChars().RemoveByCharId(charId); }
