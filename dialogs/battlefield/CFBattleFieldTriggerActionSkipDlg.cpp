/*
 * Lets the player ask for a scene to be skipped, and then shows that the request is waiting. Show
 * offers the button, a click sends the request, and SetWaiting puts a text and the waiting model
 * in the button's place. Show and SetWaiting share the same controls, so each sets them anew.
 */
#include "dialogs/battlefield/CFBattleFieldTriggerActionSkipDlg.h"

#include "net/records/BattleField.h"
#include "ui/CDUIButton.h"

const DialogLayout& CFBattleFieldTriggerActionSkipDlg::Layout() const
{
    using D = CFBattleFieldTriggerActionSkipDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::skip>(10646, u"button_skip", Tip{ ToolTipText(333) }, Click<&D::Skip>),
        Bind<&D::text>(10647, u"statictext_skip", kLineCentre, kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/BattleFieldTriggerActionSkipDlg/DLG_BattleFieldTiggerActionSkip.ddf",
        .dialog = u"dialog_battlefieldtriggerskip",
        .controls = controls,
        .place = SC_CENTER_TOP,
        .hidden = true,
        .until = Moment::FightOver,
        .always = true
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldTriggerActionSkipDlg, CFBattleFieldTriggerActionSkipDlg::kId);

void CFBattleFieldTriggerActionSkipDlg::OnCreate()
{
    constexpr float kSize = 2.5f;
    waits.Load("NGImg\\WAITING.nif", kSize);
    SetLastDrawn(true); // as those who speak are
}

void CFBattleFieldTriggerActionSkipDlg::Show()
{
    constexpr int32_t kText = 4734;
    // SetWaiting may have been the last call, so the model goes and the button comes back.
    waits.Hide(*this);
    skip->SetVisible(true);
    // SetWaiting turns this off again, so that the tip it sets can appear.
    text->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
    text->SetText(InterfaceText(kText).Get());
    SetVisible(true);
}

void CFBattleFieldTriggerActionSkipDlg::SetWaiting()
{
    constexpr int32_t kText = 4440, kTip = 334;
    constexpr Point kPlace{ 40, 40 };
    skip->SetVisible(false);
    text->SetOptionFlag(OBJ_OPTION_MSG_OFF, false); // it tells why, in the button's place
    text->SetToolTipText(ToolTipText(kTip).Get());
    text->SetText(InterfaceText(kText).Get());
    waits.ShowAt(*this, kPlace);
}

void CFBattleFieldTriggerActionSkipDlg::Hide()
{
    waits.Hide(*this);
    SetVisible(false);
}

// The window does not change here; the button stays until SetWaiting is called.
void CFBattleFieldTriggerActionSkipDlg::Skip() { Send(kRequestBFTriggerSkip, int32_t(0)); }
