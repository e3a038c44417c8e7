/*
 * Shows the skill panel in a window of its own that keeps itself in front. The caller fills it
 * with ShowKindSkills and then shows it; the timer activates it again and again while it is
 * visible. Releasing the right mouse button closes it.
 */
#include "dialogs/league/CFLOASolSkillInfoDlg.h"

#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFLOASolSkillInfoDlg::Layout() const
{
    using D = CFLOASolSkillInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(17031, u"statictext_skill"),
        Bind<&D::skillTitle>(17032, u"statictext_skillName"),
        Bind<&D::skillButtons>(17022, u"button_skill%d", From(0), Click<&D::PickSkill>),
        Bind<&D::skillText>(17029, u"colorstatic_skillExplain"),
        Bind<&D::skillPicture>(17030, u"imagestatic_skillDesc", kNoMouse),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVSolSkillInfo.ddf",
        .dialog = u"dialog_DAVSolSkillInfo",
        .controls = controls,
        .actionMs = 16,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFLOASolSkillInfoDlg, CFLOASolSkillInfoDlg::kId);

void CFLOASolSkillInfoDlg::OnCreate()
{
    CentreOnScreen();
    SetStaysActive(true);
}

void CFLOASolSkillInfoDlg::Action()
{
    // Runs each 16 ms. The check keeps a hidden window from being activated.
    if (IsVisible())
        pclClient->GetDUIManager().ActivateDialog(this, false);
}

bool CFLOASolSkillInfoDlg::MsgProc(const UiMessage& message, WindowId id)
{
    // The window is opened by pressing the right button on a slot, so when the release arrives
    // here it closes again: the skills stay for as long as the button is held. Other messages go
    // on to the panel, which needs them for its skill buttons.
    if (message.id != platform::WM_RBUTTONUP)
        return DAVSkillPanel::MsgProc(message, id);
    CloseDialog();
    return true;
}
