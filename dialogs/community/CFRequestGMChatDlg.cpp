/*
 * Asks the player whether he will talk with a game master, and counts down the time left to
 * answer. SetRequester stores the name and starts the clock, which Action then reads at each call.
 * Accepting sends the name back; refusing and running out of time both go through End with a
 * different reason. Each of these closes the dialog.
 */
#include "dialogs/community/CFRequestGMChatDlg.h"

#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"

const DialogLayout& CFRequestGMChatDlg::Layout() const
{
    using D = CFRequestGMChatDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7217, u"statictext_title", kNoMouse),
        Unnamed<CDUIStatic>(7218, u"statictext_textlimititem", kLineCentre),
        Bind<&D::timeLeft>(7219, u"statictext_limittime", kLineCentre),
        Bind<&D::explanation>(7220, u"colorstatic_explain"),
        Unnamed<CDUIButton>(7221, u"button_acceptchat", Click<&D::Accept>),
        On<&D::Refuse>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RequestGMChat/DLG_RequestGMChatDlg.ddf",
        .dialog = u"dialog_RequestGMChat",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFRequestGMChatDlg, CFRequestGMChatDlg::kId);

void CFRequestGMChatDlg::SetRequester(const char16_t* newName)
{
    name = newName;
    // Action measures from here, so this has to be set before the countdown means anything.
    start = pclClient->GetClock();
    explanation->SetText(InterfaceText(2734).With(u"name", newName));
}

void CFRequestGMChatDlg::Action()
{
    constexpr int32_t patience = 600'000, second = 1'000, timeOut = 0;
    const int32_t left = patience - int32_t(pclClient->GetClock() - start);
    // Ends with a second still to go, so the display never reaches zero.
    if (left <= second)
        return End(timeOut);
    // With 61,500 ms left this gives 61, shown as 00 : 01 : 01.
    const int32_t seconds = left / second;
    timeLeft->SetText(Format(u" %02d : %02d : %02d", seconds / 3600, seconds / 60 % 60, seconds % 60));
}

void CFRequestGMChatDlg::Accept()
{
    Send(GAMEMSG_REQUEST_ACCEPTGMCHAT, TextField<24>(name));
    CloseDialog();
}

void CFRequestGMChatDlg::Refuse()
{
    constexpr uint8_t byPlayer = 2;
    End(byPlayer);
}

void CFRequestGMChatDlg::End(uint8_t why)
{
    Send(GAMEMSG_REQUEST_CANCELGMCHAT, why);
    CloseDialog();
}
