/*
 * Shows the running quiz: the number of the round, the question and a notice. The three texts are
 * set by calls from outside, and nothing here keeps time or remembers the question.
 */
#include "dialogs/event/CFEventOXQuizChatDlg.h"

#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFEventOXQuizChatDlg::Layout() const
{
    using D = CFEventOXQuizChatDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14979, u"imagestatic_explain", kNoMouse),
        Bind<&D::question>(14980, u"statictext_explain"),
        Unnamed<CDUIColorStatic>(14981, u"colorstatic_timecount"),
        Bind<&D::number>(14982, u"colorstatic_curnum"),
        Bind<&D::notice>(14983, u"colorstatic_notice"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EventContents/DLG_EventOXQuizExplain.ddf",
        .dialog = u"dialog_eventoxquizexplain",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFEventOXQuizChatDlg, CFEventOXQuizChatDlg::kId);

// Centred across, and a twentieth of the free height from the top: 800 high with a window of 200
// gives y = 30.
void CFEventOXQuizChatDlg::OnCreate()
{
    constexpr int32_t fromTop = 20; // a part of what is free
    SetPosition((pclClient->GetScreenWidth() - GetWidth()) / 2, (pclClient->GetScreenHeight() - GetHeight()) / fromTop);
}

// Sets the notice's text but not its visibility, which follows the question.
void CFEventOXQuizChatDlg::ShowRound(int32_t round)
{
    number->SetText(InterfaceText(6073).WithValues(round));
    notice->SetText(InterfaceText(6074).Get());
}

// The id picks the quiz text, which is put after a fixed lead-in.
void CFEventOXQuizChatDlg::ShowQuestion(int32_t id)
{
    question->SetText(Format(u"%s%s", InterfaceText(6077).Get(), GetText_Quiz(id)));
    notice->SetVisible(true);
}

// The round's number stays; the notice is hidden but keeps its text for the next question.
void CFEventOXQuizChatDlg::ClearQuestion()
{
    question->ClearText();
    notice->SetVisible(false);
}
