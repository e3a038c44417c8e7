/*
 * Puts one question or notice at a time on the screen and passes on the answer. Open takes over
 * the question, finds a place by its owner, shows the window and fills it in; the two buttons then
 * go through AnswerAndRemember, which stores the "do not ask again" tick before it answers. Those
 * ticks live in cltDUIManager, not in the box, so they outlast the single question. A question
 * already ticked away is answered with yes on the spot.
 */
#include "dialogs/notice/CFMsgBoxDlg.h"

#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

namespace
{
    // Numbers of questions that offer "do not ask again". The first two share one answer.
    constexpr uint16_t kAskOften = 5, kAskOftenSilently = 13, kAskOnce = 15, kAskBySlot = 16;
    // In this layout the texts go to the two result controls and the ordinary message stays empty.
    constexpr uint8_t kResultLayout = 15;
    constexpr Point kUsualPlace = { 480, 150 };

    // The silent kind is missing here on purpose of the check box: it offers none, yet
    // IsAnsweredAlready still heeds its flag.
    bool CanRemember(const MsgBoxInfo& info) // the box offers "do not ask again"
    {
        return info.kind == kAskOnce || ((info.kind == kAskOften || info.kind == kAskBySlot) && info.rememberSlot >= 0);
    }

    // What the box is there for, as one hears when it changes: a window's question, a notice, or one of the game's own.
    std::u16string_view Purpose(const MsgBoxInfo& info)
    {
        // Questions of windows all give an empty text, so one following another makes no sound.
        // Boxes with neither owner nor notice are told apart by title.
        return info.owner ? u"" : info.IsNotice() ? std::u16string_view(u"notice") : info.title;
    }
}

const DialogLayout& CFMsgBoxDlg::Layout() const
{
    using D = CFMsgBoxDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(19, u"imagestatic_silverTile"),
        Bind<&D::title>(8, u"statictext_title", DT_VCENTER),
        Bind<&D::message>(9, u"editbox_message"),
        Bind<&D::ok>(10, u"button_OK", texts::Yes, kLineCentre, Click<&D::Ok>),
        Bind<&D::cancel>(11, u"button_Cancel", texts::No, kLineCentre, Click<&D::Cancel>),
        Bind<&D::dontAskAgain>(12, u"checkbox_noconfirm"),
        Bind<&D::itemPicture>(13, u"imagestatic_GetItem"),
        Bind<&D::result>(14, u"colorstatic_MsgResult"),
        Bind<&D::resultTitle>(15, u"statictext_GetBingoItem"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/MsgBoxDlg/DLG_MsgBoxDlg.ddf", .dialog = u"dialog_MsgBox", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFMsgBoxDlg, CFMsgBoxDlg::kId, 49, 50, 76, 77, 209, 436);

void CFMsgBoxDlg::OnCreate()
{
    // PlaceButtons moves the OK button, so the places from the layout are kept to return to.
    okX = ok->GetX();
    cancelX = cancel->GetX();
}

void CFMsgBoxDlg::Open(const MsgBoxQuestion& newQuestion)
{
    constexpr int16_t openSound = 34;
    // Has to come before Begin, while the previous question is still there to compare with.
    if (Purpose(newQuestion.info) != Purpose(question.info))
        pclClient->QueueEffectSound(openSound);
    Begin(newQuestion);

    PlaceBesideOwner();
    SetStaysActive(pclClient->GetDUIManager().IsExclusiveMode()); // whoever is alone on the screen asks, too
    Show();
    Activate(true);
    ShowQuestion();
    TakeKeyboard(*ok);
    // Must follow ShowQuestion: Ok stores the state of the check box, which ShowQuestion has just
    // loaded from the flag. Answered earlier, the box would write back whatever tick the previous
    // question left.
    if (IsAnsweredAlready(question.info))
    {
        Hide();
        Ok();
    }
}

void CFMsgBoxDlg::PlaceBesideOwner()
{
    SetPosition(kUsualPlace.x, kUsualPlace.y);
    const CDUIDialog* const window = WindowOf(question.info.owner.Find());
    if (!window || !window->IsVisible())
        return;
    // Either side will do. With a box 300 wide on a screen of 1024, a window at 310 has room on
    // its left; one at 200 that is 400 wide has it on its right, as 200 + 400 + 300 = 900. Without
    // room the usual place stands.
    const bool hasRoom =
        window->GetX() >= GetWidth() || window->GetX() + window->GetWidth() + GetWidth() <= ui::ScreenSize().width;
    if (hasRoom)
        PlaceBeside(*window);
}

void CFMsgBoxDlg::ShowQuestion()
{
    const MsgBoxInfo& info = question.info;
    HideExtraControls();
    // A box asked for by a window drawn on top needs the same option, or it could end up beneath
    // it.
    if (const CDialogInterface* const owner = info.owner.Find(); owner && owner->HasOption(DLG_OPTION_TOPDRAW))
        SetOptionFlag(DLG_OPTION_TOPDRAW, true);
    PlaceButtons();

    dontAskAgain->SetVisible(CanRemember(question.info));
    dontAskAgain->SetChecked(pclClient->GetDUIManager().GetRememberFlag(info.rememberSlot));
    title->SetText(info.title);
    title->SetVisible(!info.title.empty());

    const bool isResult = info.layout == kResultLayout;
    // Whichever controls are not in use get an empty text as well, so nothing of an earlier
    // question lingers.
    message->SetText(isResult ? u"" : info.text);
    message->SetVisible(!isResult && !info.text.empty());
    resultTitle->SetText(isResult ? info.text : u"");
    resultTitle->SetVisible(isResult && !info.text.empty());
    result->SetText(isResult ? info.subText : u"");
    result->SetVisible(isResult && !info.text.empty());
}

// A single button stands in the middle between the places of the two.
void CFMsgBoxDlg::PlaceButtons()
{
    // Values above kOther leave the buttons as they are.
    if (question.info.buttons > MsgBoxInfo::kOther)
        return;
    const bool both = SetMsgBoxButtons(question.info.buttons, *ok, *cancel);
    // With places 100 and 200 a single button goes to 150. The stored places are used because the
    // button may still stand in the middle from last time.
    ok->SetLocation(both ? okX : (okX + cancelX) / 2, ok->GetY());
}

void CFMsgBoxDlg::HideExtraControls()
{
    // The casts give the list one common type. ShowQuestion does not bring the item picture back,
    // so whoever wants it must show it after Open.
    for (CDUIControl* const control : { static_cast<CDUIControl*>(title), static_cast<CDUIControl*>(message),
             static_cast<CDUIControl*>(dontAskAgain), static_cast<CDUIControl*>(itemPicture),
             static_cast<CDUIControl*>(result), static_cast<CDUIControl*>(resultTitle) })
        control->SetVisible(false);
}

// --- "Do not ask again" ---

bool CFMsgBoxDlg::IsAnsweredAlready(const MsgBoxInfo& info)
{
    return (CanRemember(info) || (info.kind == kAskOftenSilently && info.rememberSlot >= 0)) &&
           pclClient->GetDUIManager().GetRememberFlag(info.rememberSlot);
}

void CFMsgBoxDlg::Remember()
{
    cltDUIManager& manager = pclClient->GetDUIManager();
    // The two kinds that share an answer set it in one call; the others write only their own slot.
    // An empty check box clears the flag.
    if (question.info.kind == kAskOften || question.info.kind == kAskOftenSilently)
        manager.SetRememberFlags012(dontAskAgain->IsChecked());
    else
        manager.SetRememberFlag(question.info.rememberSlot, dontAskAgain->IsChecked());
}

// --- The answer ---

void CFMsgBoxDlg::AnswerAndRemember(bool yes)
{
    // Stored first, because the answer may open another question in this same box.
    if (CanRemember(question.info))
        Remember();
    Answer(yes);
}

void CFMsgBoxDlg::WithdrawIfAskedBy(const CDUIDialog& window)
{
    // Both sides are reduced to their windows, so a question asked from a part of the window
    // counts as well. Notices stay.
    if (IsVisible() && !question.info.IsNotice() && question.info.owner.Find() &&
        WindowOf(question.info.owner.Find()) == WindowOf(&window))
        CloseDialog();
}
