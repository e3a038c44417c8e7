/*
 * Asks a guest who is about to go whether he wants to write to the owner first. OpenFor keeps the
 * errand he had in mind; Skip runs it at once, while Write passes it to the letter window, which
 * runs it after sending. In between, this window waits, and its send, cancel and close buttons do
 * nothing.
 */
#include "dialogs/housing/CFHouseSendHeartDlg.h"

#include "dialogs/housing/CFHouseSendHeartMsgDlg.h"
#include "dialogs/menu/HelpButton.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFHouseSendHeartDlg::Layout() const
{
    using D = CFHouseSendHeartDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12062, u"imagestatic_heart", kNoMouse),
        Unnamed<CDUIButton>(12068, u"button_Help", Help<195>),
        Unnamed<CDUIImageStatic>(12063, u"imagestatic_emptyHeart", kNoMouse),
        Bind<&D::film>(12064, u"imagestatic_flim", kHidden),
        Unnamed<CDUIStatic>(12065, u"statictext_title"),
        Unnamed<CDUIButton>(12066, u"button_send", Click<&D::Write>),
        Unnamed<CDUIButton>(12067, u"button_cancle", Click<&D::Skip>),
        Bind<&D::notice>(12069, u"colorstatic_notice"),
        Unnamed<CDUIColorStatic>(12070, u"colorstatic_information"),
        On<&D::Stay>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSendHeart/DLG_HouseSendHeart.ddf",
        .dialog = u"dialog_sendHeart",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSendHeartDlg, CFHouseSendHeartDlg::kId);

void CFHouseSendHeartDlg::Errand::Run() const
{
    // Person 0 means simply leaving. For a visit, house and mode are cut to eight bits, so they
    // must stay within 0 to 255; 256 would arrive as 0.
    if (person)
        House().RequestHouseInfo(person, uint8_t(house), value, uint8_t(mode));
    else
        House().LeaveAsGuest();
}

void CFHouseSendHeartDlg::OnCreate()
{
    notice->SetText(InterfaceText(4031).With(u"myhome_master", House().GetInfo().ownerName));
    // The letter window uses the same formula for x but 245 for y, so both keep the same distance
    // from the right edge. On a screen 1024 wide, a window of 300 starts at 654.
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - 70, 35);
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(WindowId()); // he is on his way out
}

void CFHouseSendHeartDlg::OpenFor(Errand next)
{
    auto* const letter = pclClient->GetDialog<CFHouseSendHeartMsgDlg>();
    errand = next;
    // The pointer serves as the flag: an open letter means waiting, none ends the wait.
    Wait(letter);
    // The letter holds its own copy of the errand, so storing the new one here alone would still
    // send him to the old place.
    if (letter)
        letter->OpenFor(next); // he writes on, and goes where he has chosen last
    Show();
}

void CFHouseSendHeartDlg::Wait(bool on)
{
    // The flag and the film change only together here; both start off, as the layout hides the
    // film.
    isWaiting = on;
    film->SetVisible(on);
}

void CFHouseSendHeartDlg::Write()
{
    // Null while a letter is already being written, so a second click neither opens nor resets
    // anything.
    auto* const letter = isWaiting ? nullptr : pclClient->GetOrOpenDialog<CFHouseSendHeartMsgDlg>();
    if (!letter)
        return;
    Wait(true);
    letter->OpenFor(errand);
}

void CFHouseSendHeartDlg::Stay()
{
    // Closing drops the errand: he stays in the house.
    if (!isWaiting)
        CloseDialog();
}

void CFHouseSendHeartDlg::Skip()
{
    if (!isWaiting)
        errand.Run();
}
