// The passes that there are, beside the menu's button for them.
#include "core/WindowIds.h"
#include "dialogs/event/CFLevelPassSystemDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/ResultCode.h"
#include "game/common/cltServerResponseValue.h"
#include "game/event/cltLevelPassSystemDataManager.h"
#include "net/GameRequest.h"
#include "net/records/LevelPass.h"
#include "ui/CDUIButton.h"

// Show fills up to three buttons from the level pass table, and Choose opens, closes or first asks
// for the pass behind the one clicked. buttons and passes share their index.
class CFPassMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kPassMenuWindow;

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    static constexpr int32_t kButtons = 3;

    void OnCreate() override;
    void Choose(int32_t at);

    std::array<CDUIButton*, kButtons> buttons;
    // -1 marks a place that has had no pass yet; Choose ignores it.
    std::array<int32_t, kButtons> passes{ -1, -1, -1 };
};

const DialogLayout& CFPassMenuDlg::Layout() const
{
    using D = CFPassMenuDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(18227, u"button_pass_%d", From(0), kHidden, Click<&D::Choose>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PassSystemDlg/DLG_PassMenu.ddf",
        .dialog = u"dialog_PassMenuDlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFPassMenuDlg, CFPassMenuDlg::kId);

void CFPassMenuDlg::OnCreate()
{
    constexpr int32_t beside = 51, below = 15;
    int32_t x = 0, y = -below;
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    const bool isPlaced = menu && menu->GetButtonPos(kLevelPassButton, x, y);
    // The window goes to the left of the menu's button: with the button at x = 900 and a width of
    // 200, it starts at 900 - 200 - 51 = 649. Without a menu, y is still -15 and the sum is 0.
    SetPosition(isPlaced ? x - GetWidth() - beside : -beside, y + below);
}

void CFPassMenuDlg::Show()
{
    const auto& table = pclClient->GetLevelPass();
    if (IsVisible())
        return;
    size_t next = 0;
    for (CDUIButton* const button : buttons)
        button->SetVisible(false);
    for (const auto& [pass, steps] : table.GetPasses())
    {
        const LevelPassItem* const ticket = table.FindItemOf(pass);
        // A pass without a ticket item takes up no button, and passes beyond the third are left
        // out.
        if (!ticket || next >= buttons.size())
            continue;
        passes[next] = pass;
        buttons[next]->SetCaptionText(InterfaceText(ticket->name).Get());
        buttons[next++]->SetVisible(true);
    }
    SetVisible(true);
}

// The same button again closes its pass.
void CFPassMenuDlg::Choose(int32_t at)
{
    constexpr int64_t unknown = -2, notOpen = -1;
    const cltCharClient* const self = FindOwnChar();
    const int32_t pass = passes[size_t(at)];
    if (!self || pass < 0)
        return;
    // The menu goes away whatever follows, even if the pass window can't be had.
    SetVisible(false);
    const int64_t state = self->GetPassState(pass);
    auto* const window = pclClient->GetOrOpenDialog<CFLevelPassSystemDlg>();
    if (!window)
        return;
    if (window->IsVisible() && window->GetPass() == pass)
        return window->Hide();
    if (state == unknown)
        return void(Send(GAMEMSG_REQUEST_PASSSYSTEM_INFO, PassQuestion{ 0, pass })); // the answer shows it
    // This adds a notice but doesn't return: the window still opens, with -1 as the state of the
    // pass.
    if (state == notOpen)
        pclClient->ServerRtnValOperate({ .code = result::PassNews, .siPara1 = result::PassNeedsTicket });
    window->SetPass(0, pass, int32_t(state));
    window->RefreshCards();
    window->Show();
}
