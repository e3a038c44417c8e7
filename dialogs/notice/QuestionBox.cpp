#include "dialogs/notice/QuestionBox.h"

#include "game/cltClient.h"
#include "present/cltItemRequestQueue.h"
#include "ui/CDUIButton.h"
#include "ui/cltDUIManager.h"

void QuestionBox::Begin(const MsgBoxQuestion& newQuestion)
{
    question = newQuestion;
    isAsking = true;
    isAgreed = false;
    asked++;
    since = pclClient->GetClock();
    wasAskerShown = false;
    constexpr int32_t often = 200;
    SetAction(!question.info.picks.empty() || (question.info.owner && !question.info.IsNotice()), often);
}

std::optional<uint32_t> QuestionBox::AsksSince() const
{
    return isAsking && !question.isByPlayer && !question.info.IsNotice() ? std::optional(since) : std::nullopt;
}

const CDUIDialog* QuestionBox::WindowOf(const CDUIDialog* asker)
{
    while (asker && asker->GetParent() != asker)
        asker = asker->GetParent();
    return asker;
}

// Who writes elsewhere ends his sentence first.
void QuestionBox::TakeKeyboard(CDUIButton& button)
{
    const CDUIDialog* const window = WindowOf(question.info.owner.Find());
    const bool hasWritten = question.isByPlayer && window && window->HoldsFocus();
    if (hasWritten || !IsFocusInEditBox())
        RequestFocus(&button);
}

bool QuestionBox::HandleKeys(const UiMessage& message)
{
    const bool answers = isAsking && (question.isByPlayer || question.info.IsNotice()) &&
                         message.id == platform::WM_KEYDOWN && message.code == platform::VK_RETURN && !message.repeated;
    if (!answers || !OwnsFocus() || focusControl->GetType() != DUI_TYPE_BUTTON || !focusControl->GetEnabled())
        return CDialogInterface::HandleKeys(message);
    pclClient->GetDUIManager().SetKeyLatch(true);
    focusControl->OnHotkey();
    return true;
}

void QuestionBox::Withdraw()
{
    if (!std::exchange(isAsking, false) || !question.info.owner) // the game waits for a button
        return;
    const MsgBoxQuestion withdrawn = question;
    withdrawn.Answer(false);
}

static bool IsShown(const CDUIDialog* dialog)
{
    while (dialog && dialog->IsMeantVisible() && dialog->GetParent() && dialog->GetParent() != dialog)
        dialog = dialog->GetParent();
    return dialog && dialog->IsMeantVisible();
}

// Nobody waits for the answer when the window that asked has gone, or is hidden by now. Menus vanish with the click
// that asks: their question stays.
void QuestionBox::Action()
{
    const bool isShown = IsShown(question.info.owner.Find());
    const bool isLeft = !question.info.IsNotice() && wasAskerShown && !isShown;
    wasAskerShown |= isShown;
    if (isAsking && (isLeft || question.TellWhatIsGone()))
        CloseDialog();
    else if (isAgreed)
        Answer(true);
}

void QuestionBox::Answer(bool yes)
{
    const bool isOfWindow = question.info.owner && !question.info.IsNotice(); // it may be about a thing
    isAgreed = yes && isAsking && isOfWindow && pclClient->GetItemRequests().AreThingsMoving();
    if (isAgreed) // the request would name a place where the server has another one by now
        return;
    if (!isAsking || (yes && question.TellWhatIsGone()))
        return CloseDialog();
    const MsgBoxQuestion answered = question; // whoever gets the answer may ask the next thing at once
    const uint32_t number = asked;
    isAsking = false;
    const bool closes = !(yes && answered.info.keepOpen && answered.info.owner.Find());
    answered.Answer(yes);
    if (asked != number)
        return;
    if (closes)
        CloseDialog();
    else
        isAsking = true;
}
