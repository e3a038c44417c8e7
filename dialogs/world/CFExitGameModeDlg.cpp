/*
 * Offers the ways out of the game and hands the chosen one to the countdown window. OnCreate and
 * Show decide which ways are open, from the login provider and the server's attributes. Choose
 * translates the button's number into an ExitWay and starts the countdown, which takes this
 * window's place.
 */
#include "dialogs/world/CFExitGameModeDlg.h"

#include "client/cltClient.h"
#include "client/managers/cltClientLoginMgr.h"
#include "dialogs/world/CFExitConfirmDlg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/cltDUIManager.h"

namespace
{
    // The values are the numbers of the button_menu controls and index both ways and exits, so all
    // three must keep the same order.
    enum Way : int32_t
    {
        kBackToGame,
        kToWorlds,
        kToCharacters,
        kToLogin,
        kQuit,
    };
}

const DialogLayout& CFExitGameModeDlg::Layout() const
{
    using D = CFExitGameModeDlg;
    static constexpr ListColumn columns[] = { { 200 }, { 130 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(12331, u"colorstatic_Title", InterfaceText(4504)),
        Unnamed<CDUIStatic>(12336, u"statictext_head", InterfaceText(4546)),
        Bind<&D::work>(12332, u"listbox_Work", Columns(columns)),
        Unnamed<CDUIButton>(12333, u"button_Prev", Click<&D::ShowFormerPage>),
        Unnamed<CDUIButton>(12334, u"button_Next", Click<&D::ShowNextPage>),
        Bind<&D::pageText>(12335, u"statictext_Page", kLineCentre),
        Bind<&D::eventMark>(12337, u"imagestatic_event", kHidden | kNoMouse),
        Bind<&D::ways>(12338, u"button_menu%d", From(0), Click<&D::Choose>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ExitDlg/DLG_Ext_GameModeDlg.ddf",
        .dialog = u"dialog_ExitGameMode",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFExitGameModeDlg, 726);

void CFExitGameModeDlg::OnCreate()
{
    const cltClientLoginMgr* const login = pclClient->GetLoginMgr();
    // Decided once, at creation; the ways to worlds and characters are decided at each Show.
    if (login)
        ways[kToLogin]->SetEnabled(CanReturnToLogin(login->GetProviderCode()));
}

void CFExitGameModeDlg::Show()
{
    if (IsVisible())
        return;
    const cltClientLoginMgr* const login = pclClient->GetLoginMgr();
    // Without a login manager the choice counts as allowed. The way to the characters is closed as
    // well when the server has kServerSeveralServers.
    const bool canChoose = !login || CanChooseAgain(login->GetProviderCode());
    ways[kToWorlds]->SetEnabled(canChoose);
    ways[kToCharacters]->SetEnabled(canChoose && !pclClient->HasServerAttribute(kServerSeveralServers));
    SetVisible(true);
    pclClient->GetDUIManager()->ActivateDialog(this, false);
    // Starts at the first page each time the window appears.
    TurnPage(0);
}

void CFExitGameModeDlg::Choose(int32_t way)
{
    constexpr ExitWay exits[] = { ExitWay::None, ExitWay::Worlds, ExitWay::Characters, ExitWay::Login, ExitWay::Quit };
    if (way == kBackToGame)
        return CloseDialog();
    // This window hides only once the countdown is running; if that window cannot be had, the
    // player can choose again.
    if (auto* const countdown = pclClient->GetOrOpenDialog<CFExitConfirmDlg>())
    {
        countdown->StartCountdown(exits[way]);
        Hide();
    }
}

void CFExitGameModeDlg::SetEventMode(bool on, float rate)
{
    eventMark->SetVisible(on);
    const auto percent = int32_t(rate * 100);
    // Pictures are set for 200, 300, 400 and 500 only. A rate of 3.0 gives 300; 2.5 gives 250,
    // which shows the mark with the picture it had before.
    if (on && percent >= 200 && percent <= 500 && percent % 100 == 0)
    {
        eventMark->SetTexture(Format(u"DUI\\Image\\img_Diary_event_txt_EXP_82X20_%d.TGA", percent).c_str());
        eventMark->SetTextureRect({ 0, 0, 82, 20 });
    }
}
