// What lies behind the choice of mercenaries: the whole screen, so that nothing else can be used.
#include "dialogs/league/CFLOABanPickDlg.h"
#include "dialogs/league/CFLOASolSkillInfoDlg.h"
#include "dialogs/league/CFLOASwitchSolDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/UiHost.h"

class CFLOABanPickBaseDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;
    bool MsgProc(const UiMessage& message, WindowId id) override;

private:
    void OnCreate() override;
};

const DialogLayout& CFLOABanPickBaseDlg::Layout() const
{
    static constexpr ControlBinding controls[] = {
        CloseButton(u"button_dummy", kHidden | kForEscape), // the match comes first
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_BanPickBase.ddf",
        .dialog = u"dialog_banpickbase",
        .controls = controls,
        .beside = Beside::Nobody };
    return layout;
}
REGISTER_DIALOG(CFLOABanPickBaseDlg, kDAVBanPickFrame);

void CFLOABanPickBaseDlg::OnCreate()
{
    const Size screen = ui::ScreenSize();
    SetLocationAndSize(0, 0, screen.width, screen.height);
    CreateChild<CFLOABanPickDlg>();
    CreateChild<CFLOASwitchSolDlg>();
}

// Any click ends the look at a mercenary's skills.
bool CFLOABanPickBaseDlg::MsgProc(const UiMessage& message, WindowId id)
{
    if (!pclClient->GetDialog<CFLOASolSkillInfoDlg>())
        return CDialogInterface::MsgProc(message, id);
    if (message.id == platform::WM_LBUTTONUP || message.id == platform::WM_RBUTTONUP)
        pclClient->CloseDialog(CFLOASolSkillInfoDlg::kId);
    return true;
}
