/*
 * Asks one of three yes-or-no questions about a fighter who walks by himself, and sends the answer
 * as an order. The public Ask methods go through AskAbout, which notes the fighter and the
 * question and opens the dialog. Go and Stay later read those notes to choose the order. Hiding
 * the dialog also takes the flag off the chosen cell.
 */
#include "dialogs/battlefield/CFBattleFieldAutoMoveDlg.h"

#include "game/battlefield/BFCellEffects.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/cltClient.h"
#include "game/world/cltEffectManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFBattleFieldAutoMoveDlg::Layout() const
{
    using D = CFBattleFieldAutoMoveDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12320, u"imagestatic_automovebg1", kNoMouse),
        Unnamed<CDUIImageStatic>(12321, u"imagestatic_automovebg2", kNoMouse),
        Unnamed<CDUIImageStatic>(12322, u"imagestatic_automoveshow", kNoMouse),
        Bind<&D::portrait>(12323, u"imagestatic_automovesolimage", kNoMouse),
        Bind<&D::question>(12324, u"colorstatic_automovequestions"),
        Unnamed<CDUIButton>(12325, u"button_automoveyes", Click<&D::Go>),
        Unnamed<CDUIButton>(12326, u"button_automoveno", Click<&D::Stay>),
        On<&D::Stay>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/BattleFieldAutoMoveDlg/DLG_BattleFieldAutoMoveDlg.ddf",
        .dialog = u"dialog_bfautomove",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .until = Moment::FightOver
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldAutoMoveDlg, CFBattleFieldAutoMoveDlg::kId);

void CFBattleFieldAutoMoveDlg::AskDestination(int32_t who, Point where)
{
    cell = where;
    AskAbout(who, Question::Destination);
    // A new destination replaces the flag of the one before it.
    mark = StandOnCell(cell, GetEffectIndex(u"EFT_BF_TARGET_FLAG"));
}

void CFBattleFieldAutoMoveDlg::Unmark() { mark = {}; }

// Both answers and a new turn close the dialog through here, so the flag does not outlast the
// question.
void CFBattleFieldAutoMoveDlg::Hide()
{
    Unmark();
    CDialogInterface::Hide();
}

void CFBattleFieldAutoMoveDlg::AskToGoOn(int32_t who) { AskAbout(who, Question::GoOn); }
void CFBattleFieldAutoMoveDlg::AskToStop(int32_t who) { AskAbout(who, Question::Stop); }

void CFBattleFieldAutoMoveDlg::OnTurn()
{
    // Questions about a destination or a stop stay open when the turn changes.
    if (asked == Question::GoOn)
        Hide();
}

void CFBattleFieldAutoMoveDlg::AskAbout(int32_t who, Question what)
{
    // The texts stand in the order of Question, not of their numbers: GoOn has the value 1 and so
    // gets text 1097. A new kind of question needs its entry here.
    constexpr int32_t kQuestions[] = { 1095, 1097, 1096 }, kPortraitMode = 5;
    const cltBFCharClient* const fighter = FieldFighters().GetFighter(who);
    // For an unknown fighter the earlier question and its notes stay as they were.
    if (!fighter)
        return;
    character = who;
    asked = what;
    question->SetText(MessageBoxText(kQuestions[size_t(what)]).With(u"name", fighter->GetName()));
    SetCharPortraitSmall(kPortraitMode, portrait, fighter->GetKind());
    CentreOnScreen();
    Show();
    pclClient->GetDUIManager().ActivateDialog(this, false); // the map that was clicked came to the front
}

void CFBattleFieldAutoMoveDlg::Go()
{
    const auto who = int16_t(character);
    // Hide clears the mark but leaves asked and cell alone, so both can still be read below.
    Hide();
    switch (asked)
    {
        case Question::Destination:
            FieldFighters().SendOrderNow({ .kind = kBFAutoMoveSet, .character = who, .x = cell.x, .y = cell.y });
            // The order has the cell by now, so the mode in which it was picked can end.
            return FieldFighters().CancelModes();
        case Question::GoOn: return FieldFighters().SendOrderNow({ .kind = kBFAutoMoveGoesOn, .character = who });
        case Question::Stop: return FieldFighters().SendOrderNow({ .kind = kBFAutoMoveStop, .character = who });
    }
}

// A no to a destination sends no order and only ends the picking. A no to going on sends the stop
// order, and a no to stopping sends nothing, so he walks on. The close button counts as a no.
void CFBattleFieldAutoMoveDlg::Stay()
{
    Hide();
    if (asked == Question::Destination)
        FieldFighters().CancelModes();
    else if (asked == Question::GoOn)
        FieldFighters().SendOrderNow({ .kind = kBFAutoMoveStop, .character = int16_t(character) });
}
