/*
 * Takes the guest's words to the owner and then sends him on his way. The errand comes in through
 * OpenFor and leaves by one of two ways: Post sends the letter and runs it, GoBack returns it to
 * the question window. The first focus on the edit box decides whether there is a letter at all.
 */
#include "dialogs/housing/CFHouseSendHeartMsgDlg.h"

#include "core/Format.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/records/PostOffice.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIIMEEditBox.h"

const DialogLayout& CFHouseSendHeartMsgDlg::Layout() const
{
    using D = CFHouseSendHeartMsgDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12071, u"statictext_title"),
        Unnamed<CDUIButton>(12072, u"button_send", Click<&D::Post>),
        Unnamed<CDUIButton>(12073, u"button_cancle", Click<&D::GoBack>),
        Bind<&D::message>(12074, u"imeedit_message", When<EVENT_DUI_IMEEDITBOX_FOCUS_IN, &D::BeginWriting>),
        On<&D::GoBack>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSendHeart/DLG_HouseSendHeartMessage.ddf",
        .dialog = u"dialog_SendHeart_Message",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSendHeartMsgDlg, CFHouseSendHeartMsgDlg::kId);

void CFHouseSendHeartMsgDlg::OnCreate()
{
    constexpr int32_t kMaxText = 255;
    message->SetMaxLength(kMaxText);
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - 70, 245);
}

void CFHouseSendHeartMsgDlg::OpenFor(CFHouseSendHeartDlg::Errand next)
{
    errand = next;
    Show();
}

// Until then the box tells what it is for.
void CFHouseSendHeartMsgDlg::BeginWriting()
{
    // Only the first focus clears the box; on later ones the exchange yields true and the written
    // text stays.
    if (!std::exchange(isEdited, true))
        message->ClearText();
}

void CFHouseSendHeartMsgDlg::GoBack()
{
    CloseDialog();
    if (auto* const question = pclClient->GetOrOpenDialog<CFHouseSendHeartDlg>())
        question->OpenFor(errand);
}

void CFHouseSendHeartMsgDlg::Post()
{
    constexpr int32_t kNoWords = 1661, kHeart = 16;
    // The flag records the focus, not the typing. If the box was never entered, it still holds the
    // hint, so he gets a notice and the window and errand remain.
    if (!isEdited)
        return Tell(NotifyText(kNoWords));
    PostSendRequest letter{ .group = kHeart, .server = pclClient->GetOwnServer() };
    letter.name = House().GetInfo().ownerName;
    // Text still being composed in the input method is not yet part of the box; without this the
    // last syllable could be missing.
    message->CommitComposition();
    letter.message = message->GetText();
    Send(letter);
    // Comes after the sending because the owner's name is read from the house he is still in.
    errand.Run();
    pclClient->CloseDialog(CFHouseSendHeartDlg::kId);
    CloseDialog();
}
