// What the buttons of the command bar do.
#include "dialogs/battlefield/CFBattleFieldAutoMoveDlg.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CarriedModel.h"
#include "dialogs/notice/CMsgBox2Dlg.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/records/Mercenaries.h"
#include "ui/CDUIButton.h"

using Mode = cltBFCharManagerClient::Mode;

// The numbers RequestObjectAction takes as its third argument. Starting to make and upgrading also
// hand over the clicked slot's value; the other three pass 0.
enum ObjectAction : int32_t
{
    kStartMaking = 3,
    kEndMaking = 4,
    kUpgrade = 6,
    kStopUpgrade = 7,
    kUseMain = 9,
};

// Runs the method bound to a slot. A click does nothing while the team is busy or the auto-move
// question is on screen, so no second order gets in between.
void CFBattleFieldCommandMenuDlg::ClickSlot(int32_t slot)
{
    // A slot outside 0 to 14 yields a null method, just like an empty button, so one test below
    // covers both.
    const Run run = slot >= 0 && slot < kSlots ? slots[size_t(slot)].run : nullptr;
    const auto* const farGoal = pclClient->GetDialog<CFBattleFieldAutoMoveDlg>();
    if (!run || FieldFighters().IsTeamBusy() || (farGoal && farGoal->IsVisible()))
        return;
    // Read before the command runs, because the command may open another menu, and then menu and
    // slots need no longer be those that were clicked.
    const int32_t banner = menu == Menu::Member || ShowsBuilding() ? slots[size_t(slot)].banner : -1;
    // Must be set before the call: Unload, UseSkill, PlaceTrap, Make and Upgrade find their value
    // through slots[clicked].
    clicked = slot;
    (this->*run)();
    if (banner >= 0)
        FieldRoom().PlayCaption(banner);
}

// Chooses the words before clicking, since the click can change the menu. The answer is the same
// whether or not ClickSlot accepted the click.
int32_t CFBattleFieldCommandMenuDlg::RunAttackKey()
{
    constexpr int32_t kSlot = 5, kAttackWords = 30, kMainWords = 53, kMakeWords = 54;
    const int32_t words = menu == Menu::MainBuilding   ? kMainWords
                          : menu == Menu::MakeBuilding ? kMakeWords
                                                       : kAttackWords;
    ClickSlot(kSlot);
    return words;
}

// Works on the skill row alone: slot 12 gives skill 12 - 10 = 2, and slot 9 gives -1 and is
// ignored. The request carries the opposite of the current flag, which is not changed here.
void CFBattleFieldCommandMenuDlg::ToggleAutoCast(int32_t slot)
{
    const cltBFCharClient* const fighter = Character();
    const int32_t skill = slot - kFirstSkill;
    if (menu != Menu::Member || skill < 0 || !fighter || !fighter->IsOfOwnSquad())
        return;
    const SolSkillSlot& learned = *fighter->GetSol()->GetSkill(skill);
    if (!learned.skill)
        return;
    constexpr int32_t kAlwaysOn = 2010;
    constexpr int16_t kRefusedSound = 3;
    // Skills of these kinds cannot be switched off. The message and sound come in both cases, but
    // if the flag is still off, the code goes on and sends the request that turns it on.
    if (pclClient->GetSkillManager().IsSkillMagicKind3to5(learned.skill))
    {
        Tell(NotifyText(kAlwaysOn));
        pclClient->QueueEffectSound(kRefusedSound);
        if (learned.useInBattle)
            return;
    }
    Send(OneSkillSwitch{
        .place = PickedMember::InSquad(fighter->GetSquadSlot()), .skill = learned.skill, .on = !learned.useInBattle });
}

// The shortcut indexes both arrays, so shortcut 2 goes with bf::Make and cursors[2]. Each kind
// keeps its own cursor, and stepping through one leaves the place in the others alone.
void CFBattleFieldCommandMenuDlg::Cycle(int32_t shortcut)
{
    constexpr uint32_t kFlags[] = { bf::Main, bf::Upgrade, bf::Make, bf::ShipMake };
    FieldRoom().CycleObjectShortcut(kFlags[shortcut], cursors[size_t(shortcut)]);
}

// --- Fighters --------------------------------------------------------------------------------------------------------

void CFBattleFieldCommandMenuDlg::FinishTurn()
{
    // Comes before the checks, so a half-begun mode is dropped even if the fighter turns out
    // unable to end his turn.
    FieldFighters().CancelModes();
    if (cltBFCharClient* const fighter = Character(); fighter && fighter->IsOwn() && fighter->CanActByState())
        fighter->EndUnitTurn();
}

// That of all who have not acted yet.
void CFBattleFieldCommandMenuDlg::SkipTurn()
{
    FieldFighters().CancelModes();
    FieldFighters().SendServer_TurnSkip();
}

// Observers and fighters get different titles and questions: 3359 with 369, or 373 with 370.
// SendQuit waits for the yes.
void CFBattleFieldCommandMenuDlg::Quit()
{
    const bool observes = menu == Menu::Observer;
    AskFirst(observes ? InterfaceText(3359) : MessageBoxText(373), MessageBoxText(observes ? 369 : 370),
        [] { FieldRoom().SendQuit(); });
}

// One button with two meanings: a fighter already under way is asked whether to stop, otherwise
// only the mode is set and the destination is still open.
void CFBattleFieldCommandMenuDlg::AutoMove()
{
    const cltBFCharClient* const fighter = Character();
    if (fighter && fighter->IsAutoMoving())
        return ShowAutoMoveStop(character);
    FieldFighters().SetMode(Mode::AutoMove);
}

// The question concerns who, which need not be the fighter this menu shows. If the dialog cannot
// be had, nothing is asked.
void CFBattleFieldCommandMenuDlg::ShowAutoMoveCancel(int32_t who)
{
    if (auto* const question = pclClient->GetOrOpenDialog<CFBattleFieldAutoMoveDlg>())
        question->AskToGoOn(who);
}

void CFBattleFieldCommandMenuDlg::ShowAutoMoveStop(int32_t who)
{
    if (auto* const question = pclClient->GetOrOpenDialog<CFBattleFieldAutoMoveDlg>())
        question->AskToStop(who);
}

// The hero speaks for the whole squad.
void CFBattleFieldCommandMenuDlg::ToggleSemiAuto()
{
    constexpr uint16_t kRequest = 3222;
    constexpr uint8_t kOnField = 2;
    struct Request
    {
        SquadPlace32 place;
        uint8_t on, value, unused[2];
    };
    const cltBFCharClient* const fighter = Character();
    if (!fighter || !fighter->IsOfOwnSquad())
        return;
    // Taken once from the selected fighter, so the whole squad gets the same setting even where
    // members differed before.
    const uint8_t on = !fighter->GetSol()->GetSemiAuto();
    // Slot 0 gives the range 0 to kTeam - 1, with one request for each place; slot 3 gives 3 to 3,
    // himself alone.
    const int32_t first = fighter->GetSquadSlot(), last = first ? first : cltBFCharManagerClient::kTeam - 1;
    for (int32_t place = first; place <= last; place++)
        Send(kRequest, Request{ PickedMember::InSquad(place), on, kOnField, {} });
}

// The service is checked first, whichever way the switch goes. The remaining count matters only
// for switching on: with 0 left, a running auto battle can still be turned off.
void ToggleFieldAutoBattle(const CDialogInterface& menu)
{
    constexpr int32_t kService = 1, kServiceOfEvent = 72, kNoService = 303, kNoneLeft = 543;
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person)
        return;
    if (!person->HasBuff(kService) && !person->HasBuff(kServiceOfEvent))
    {
        CDialogInterface::Tell(NotifyText(kNoService));
        return OfferAutoBattle(&menu);
    }
    const bool on = !FieldRoom().IsAutoBattle();
    if (on && pclClient->GetAutoBattleCount() < 1)
        return CDialogInterface::Tell(NotifyText(kNoneLeft));
    // The room's own flag changes at once, without waiting for an answer, and the server is told
    // the same value.
    FieldRoom().SetAutoBattle(on);
    FieldFighters().SendServer_AutoBattleField(on);
}

void CFBattleFieldCommandMenuDlg::ToggleAutoBattle()
{
    ToggleFieldAutoBattle(*this);
    ShowAutoBattle();
}

void CFBattleFieldCommandMenuDlg::ShowAutoMove(int32_t who, int32_t x, int32_t y)
{
    if (auto* const question = pclClient->GetOrOpenDialog<CFBattleFieldAutoMoveDlg>())
        question->AskDestination(who, { x, y });
}

// A click on the ground follows.
void CFBattleFieldCommandMenuDlg::Move()
{
    FieldFighters().CancelModes();
    // UseSkill opens the same Target menu but leaves this flag alone; only a plain move sets it
    // here.
    awaitsCell = true;
    Open(Menu::Target);
}

// An ally's fighter is passed over in silence, while a missing fighter or one who is not melee
// gets the message. The test for an ally needs a fighter, so a null one falls through to the
// second test.
void CFBattleFieldCommandMenuDlg::Guard()
{
    constexpr int32_t kCannotGuard = 1837;
    const cltBFCharClient* const fighter = Character();
    FieldFighters().CancelModes();
    if (fighter && !fighter->IsOwn())
        return; // an ally's
    if (!fighter || !fighter->IsMelee())
        return Tell(NotifyText(kCannotGuard));
    // To guard is to end the action on the cell where he already stands.
    FieldFighters().SendOrderNow(
        { .kind = kBFEndAction, .character = int16_t(character), .x = fighter->GetCell().x, .y = fighter->GetCell().y },
        false);
}

// The checks run twice, before the question and again on the yes, because the battle goes on while
// the question is open.
void CFBattleFieldCommandMenuDlg::GiveUpMechanic()
{
    constexpr int32_t kHasPassengers = 1857, kAboard = 1893;
    const cltBFCharClient* const fighter = Character();
    if (!fighter || !fighter->IsOwn() || fighter->IsDead() || !fighter->HasAtb(KindFlag::MECHANIC))
        return;
    if (fighter->GetPassengers().GetCount() > 0)
        return Tell(NotifyText(kHasPassengers).With(u"Mechanic", fighter->GetName()));
    if (fighter->IsInShip())
        return Tell(NotifyText(kAboard));
    // Captures the number by value and looks the fighter up again: by the time of the answer the
    // menu may show somebody else, and this one may be dead, gone or carrying passengers.
    AskFirst(MessageBoxText(1140), MessageBoxText(1139),
        [who = character]
        {
            const cltBFCharClient* const now = FieldFighters().GetFighter(who);
            if (!now || !now->IsOwn() || now->IsDead() || !now->HasAtb(KindFlag::MECHANIC))
                return;
            if (now->GetPassengers().GetCount() > 0)
                Tell(NotifyText(kHasPassengers).With(u"Mechanic", now->GetName()));
            else
                FieldFighters().SendOrderNow({ .kind = kBFMechanicUsedUp,
                                                 .character = int16_t(who),
                                                 .x = now->GetCell().x,
                                                 .y = now->GetCell().y },
                    false);
        });
}

// Whether he can come back is tested on the yes, not when asking. Of the possible refusals only
// kBFNoRebirth is explained; the others end without a word.
void CFBattleFieldCommandMenuDlg::ConfirmRevive(int32_t who)
{
    AskFirst(InterfaceText(15), MessageBoxText(1093),
        [who]
        {
            int32_t reason = 0;
            const cltBFCharClient* const fallen = FieldFighters().GetFighter(who);
            if (fallen && fallen->CanRebirth(reason))
                FieldFighters().SendOrder({ .kind = kBFRevive, .character = int16_t(who) });
            else if (reason == kBFNoRebirth)
                Tell(texts::CannotComeBack);
        });
}

// --- Ships -----------------------------------------------------------------------------------------------------------

void CFBattleFieldCommandMenuDlg::UnloadAll()
{
    constexpr int32_t kNoRoom = 119;
    const cltBFCharClient* const ship = Character();
    if (ship && !ship->IsOwn())
        return;
    if (!ship || !ship->CanOutAllTransportShip())
        return Tell(TextMgrText(kNoRoom));
    FieldFighters().SendOrderNow({ .kind = kBFLeaveAll, .character = int16_t(character) });
}

// The slot's value is the passenger and character is the ship, so the order goes out in the
// passenger's name with the ship as target. CanOutTransportShip supplies the exit cell or the
// reason for the refusal.
void CFBattleFieldCommandMenuDlg::Unload()
{
    constexpr int32_t kJustCame = 121, kNoRoom = 119;
    const auto passenger = int16_t(slots[size_t(clicked)].value);
    const cltBFCharClient* const fighter = FieldFighters().GetFighter(passenger);
    int32_t reason = 0;
    Point exit;
    if (fighter && fighter->CanOutTransportShip(character, exit, reason, false))
        FieldFighters().SendOrderNow(
            { .kind = kBFLeaveShip, .character = passenger, .target = int16_t(character), .x = exit.x, .y = exit.y });
    else if (reason == kBFJustBoarded || reason == kBFNoExit)
        Tell(TextMgrText(reason == kBFJustBoarded ? kJustCame : kNoRoom));
}

// --- Skills and traps ------------------------------------------------------------------------------------------------

void CFBattleFieldCommandMenuDlg::UseSkill()
{
    const int32_t magic = slots[size_t(clicked)].value;
    int32_t reason = 0;
    if (!FieldFighters().CheckMagicReady(magic, reason))
        return cltBFCharManagerClient::TellRefusal(reason);
    // The menu follows the mode that BeginMagic leaves behind: it changes to Target only if that
    // is Mode::Magic, and otherwise stays.
    FieldFighters().BeginMagic(magic);
    if (FieldFighters().GetMode() == Mode::Magic)
        Open(Menu::Target);
}

void CFBattleFieldCommandMenuDlg::OpenSummonList()
{
    FieldFighters().CancelModes();
    Open(Menu::Summon);
}

// Keeps the chosen kind in the fighters' mode, from where ConfirmPlacement takes it with
// GetModeValue. The model is carried only if the kind has an entry in the battlefield data.
void CFBattleFieldCommandMenuDlg::PlaceTrap()
{
    const int32_t kind = slots[size_t(clicked)].value;
    FieldFighters().SetTrapMode(true, kind);
    if (const BFObjectInfo* const trap = pclClient->GetBattlefieldData().GetObjectInfo(kind))
        CarryModel(*trap);
}

void CFBattleFieldCommandMenuDlg::ConfirmPlacement(int32_t who)
{
    constexpr int32_t kNotThere = 1684, kOneAtATime = 1687;
    const cltBFCharManagerClient& fighters = FieldFighters();
    const cltBFCharClient* const builder = fighters.GetFighter(who);
    const int32_t kind = fighters.GetModeValue();
    const BFObjectInfo* const info = pclClient->GetBattlefieldData().GetObjectInfo(kind);
    // The mouse points at the middle of the trap, but placing works from its corner, so the cell
    // is converted first. Without info the mouse cell itself is used.
    const Point cell = info ? info->GetCornerAround(fighters.GetMouseCell()) : fighters.GetMouseCell();
    Point place;
    int32_t reason = 0;
    cltBFOBJUnit trap;
    // The order of these tests matters: trap starts out empty, and its size is read only after
    // CanPlace has run on it with this kind.
    if (!builder || !trap.CanPlace(kind, 0, cell.x, cell.y, builder->GetTeam(), fighters.GetCellMap()) ||
        !builder->CanApproachArea(cell, trap.GetSize(), place, reason))
        return Tell(NotifyText(kNotThere));
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    if (room.IsTeamLeague() && room.GetMode() == 1)
        return;
    if (room.IsMakingTrap())
        return Tell(NotifyText(kOneAtATime));
    // This order uses the fields in its own way: x holds the team, y and first the cell, second
    // the kind. Team 1, cell 40/25 and kind 7 give x = 1, y = 40, first = 25, second = 7.
    FieldFighters().SendOrderNow({ .kind = kBFPlantTrap,
                                     .character = int16_t(who),
                                     .target = 0,
                                     .x = builder->GetTeam(),
                                     .y = cell.x,
                                     .first = cell.y,
                                     .second = kind },
        false);
    // Reached only once the order is sent. After a refusal the mode stays on, so the player can
    // point at another cell.
    FieldFighters().CancelModes();
}

// The request names no trap; ConfirmPlacement refuses a new one while the room is making one.
void CFBattleFieldCommandMenuDlg::TakeTrapBack()
{
    AskFirst(InterfaceText(4035), MessageBoxText(1091), [] { FieldRoom().RequestCancelMaking(); });
}

// The carried model goes in any case, but the fighter's menu returns only from the summon list;
// another menu opened meanwhile is left as it is.
void CFBattleFieldCommandMenuDlg::EndPlacement()
{
    DropModel();
    if (menu == Menu::Summon)
        ShowCharacter(character);
}

void CFBattleFieldCommandMenuDlg::Back()
{
    FieldFighters().CancelModes();
    ShowCharacter(character);
}

// --- Buildings -------------------------------------------------------------------------------------------------------

void CFBattleFieldCommandMenuDlg::BuildingAction()
{
    AskFirst(MessageBoxText(1082), MessageBoxText(1083),
        [team = objectTeam, number = objectNumber] { FieldRoom().RequestObjectAction(team, number, kUseMain, 0); });
}

// Starts without a question; the slot's value says what to make. Upgrade works the same way.
void CFBattleFieldCommandMenuDlg::Make()
{
    FieldRoom().RequestObjectAction(objectTeam, objectNumber, kStartMaking, slots[size_t(clicked)].value);
}

void CFBattleFieldCommandMenuDlg::StopMaking()
{
    AskFirst(InterfaceText(3995), MessageBoxText(1088),
        [team = objectTeam, number = objectNumber] { FieldRoom().RequestObjectAction(team, number, kEndMaking, 0); });
}

void CFBattleFieldCommandMenuDlg::Upgrade()
{
    FieldRoom().RequestObjectAction(objectTeam, objectNumber, kUpgrade, slots[size_t(clicked)].value);
}

void CFBattleFieldCommandMenuDlg::StopUpgrade()
{
    AskFirst(MessageBoxText(1094), MessageBoxText(1087),
        [team = objectTeam, number = objectNumber] { FieldRoom().RequestObjectAction(team, number, kStopUpgrade, 0); });
}
