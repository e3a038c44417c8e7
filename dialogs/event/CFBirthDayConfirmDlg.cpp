// A greeting on the player's birthday.
#include "core/WindowIds.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"

// Nothing outside this .cpp can name the class, so the window is reached through kId, which comes
// from the shared header WindowIds.h.
class CFBirthDayConfirmDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kBirthDayConfirmWindow;

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;

    CDUIColorStatic *name, *wish;
};

const DialogLayout& CFBirthDayConfirmDlg::Layout() const
{
    using D = CFBirthDayConfirmDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7010, u"statictext_title", kLineCentre),
        Bind<&D::wish>(7011, u"colorstatic_explain"),
        Bind<&D::name>(7012, u"name_explain"),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BirthDay/DLG_BirthdayConfirmDlg.ddf",
        .dialog = u"dialog_birthdayconfirm",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFBirthDayConfirmDlg, CFBirthDayConfirmDlg::kId);

void CFBirthDayConfirmDlg::OnCreate()
{
    const cltCharClient* const self = FindOwnChar();
    // Without an own character the name in the text stays blank, and the window opens all the
    // same.
    name->SetText(InterfaceText(2045).With(u"charname", self ? self->GetName() : u""));
    wish->SetText(InterfaceText(5939).Get());
    // Puts the window in the lower right corner: on a screen 1024 wide, a window 300 wide starts
    // at x = 724. A window larger than the screen would get a negative position.
    SetPosition(pclClient->GetScreenWidth() - GetWidth(), pclClient->GetScreenHeight() - GetHeight());
    SeeSpeakerIn(GetDialogId());
}
