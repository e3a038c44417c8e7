#include "dialogs/notice/QuestionBox.h"

bool QuestionBox::IsNotice() const
{
    return question.info.buttons != MsgBoxInfo::kYesNo && question.info.buttons != MsgBoxInfo::kOkCancel;
}

void QuestionBox::Begin(const MsgBoxQuestion& newQuestion)
{
    question = newQuestion;
    isAsking = true;
    asked++;
    constexpr int32_t often = 200;
    SetAction(!question.info.picks.empty(), often);
}

void QuestionBox::Withdraw()
{
    if (!std::exchange(isAsking, false) || question.systemKind)
        return;
    const MsgBoxQuestion withdrawn = question;
    withdrawn.AnswerOwner(false);
}

void QuestionBox::Action()
{
    if (isAsking && question.TellWhatIsGone())
        CloseDialog();
}

void QuestionBox::Answer(bool yes)
{
    if (!isAsking || (yes && question.TellWhatIsGone()))
        return CloseDialog();
    const MsgBoxQuestion answered = question; // whoever gets the answer may ask the next thing at once
    const uint32_t number = asked;
    isAsking = false;
    bool closes = true;
    if (answered.systemKind)
        closes = ActForSystem(yes);
    else
    {
        closes = !(yes && answered.info.keepOpen && answered.info.owner.Find());
        answered.AnswerOwner(yes);
    }
    if (asked != number)
        return;
    if (closes)
        CloseDialog();
    else
        isAsking = true;
}
