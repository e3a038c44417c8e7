/*
 * The examiner's desk, and the bank that can fill in a question for him. StartQuiz sends the
 * question and empties the list, AddAnswer gathers what the entrants reply, OpenAnswer reveals the
 * solution, and GivePrize pays the person in the selected row. The flag isRunning spans the time
 * from a sent question to the sent solution and drives the reveal button through Action.
 * CFQuizBankDlg only writes into the desk's boxes; nothing is sent until the examiner starts the
 * question.
 */
#include "dialogs/event/CFQuizSettingDlg.h"

#include "dialogs/event/CFQuizJoinDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/event/cltQuizTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"

// More than looks: GivePrize reads the row's colour to tell whether it has been paid, so the two
// must differ.
static constexpr Color kPaid = 0xFF5A5A5A, kWaiting = 0xFFD9ABEC; // an answer's row
static constexpr int64_t kMinPrize = 10'000;

const DialogLayout& CFQuizSettingDlg::Layout() const
{
    using D = CFQuizSettingDlg;
    // Column 0 is the player and column 1 the answer; AddAnswer and GivePrize rely on this order.
    static constexpr ListColumn columns[] = { { 113, kLineLeft, InterfaceText(1663) },
        { 186, kLineLeft, InterfaceText(1664) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5979, u"imagestatic_QuizSettingBG1", kNoMouse),
        Unnamed<CDUIImageStatic>(5980, u"imagestatic_QuizSettingBG2", kNoMouse),
        Unnamed<CDUIStatic>(5981, u"statictext_dlgtitle", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(5982, u"statictext_quizinput_title", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(5983, u"statictext_repay_title", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(5984, u"statictext_gold_title", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(5985, u"statictext_answer_title", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(5986, u"statictext_answerlist_title", DT_LEFT, kNoMouse),
        Unnamed<CDUIButton>(5987, u"button_answer", Click<&D::GivePrize>),
        Unnamed<CDUIButton>(5988, u"button_quizinit", Click<&D::InitQuiz>),
        Bind<&D::reveal>(5989, u"button_answeropen", kDisabled, Click<&D::OpenAnswer>),
        Unnamed<CDUIButton>(5990, u"button_quizstart", Click<&D::StartQuiz>),
        Bind<&D::question>(5991, u"editbox_quiz_input"),
        Bind<&D::prize>(5992, u"editbox_repay_input", Change<&D::FormatPrize>),
        Bind<&D::answer>(5993, u"editbox_answer_input"),
        Bind<&D::answers>(5994, u"listbox_joinlist", Columns(columns)),
        CloseButton(u"button_closedlg", Click<&D::AskToClose>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuizSystem/DLG_QuizSetting.ddf",
        .dialog = u"dialog_quizsetting",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFQuizSettingDlg, CFQuizSettingDlg::kId, OpensIf{ AreQuizzesHeld });

// How the quiz windows tell the examiner from the entrants. A desk that was never created counts
// as not being at it.
bool CFQuizSettingDlg::IsAtDesk()
{
    const auto* const desk = pclClient->GetDialog<CFQuizSettingDlg>();
    return desk && desk->IsMeantVisible();
}

void CFQuizSettingDlg::OnCreate()
{
    question->SetMaxLength(99);
    answer->SetMaxLength(39);
    answers->SetTextColor(kWaiting);
    PlaceAsTalk(*this);
}

// Each opening starts afresh: no question running, and nothing left in the boxes or the list from
// an earlier room.
void CFQuizSettingDlg::Show()
{
    SetAction(true);
    isRunning = false;
    ClearInputs();
    ClearAnswers();
    CDialogInterface::Show();
}

void CFQuizSettingDlg::Hide()
{
    SetAction(false);
    CDialogInterface::Hide();
}

// The solution can be revealed only while a question is running.
void CFQuizSettingDlg::Action() { reveal->SetEnabled(isRunning); }
void CFQuizSettingDlg::AskToClose() { AskToCloseQuizRoom(*this, room); }

void CFQuizSettingDlg::ClearInputs()
{
    question->ClearText();
    prize->ClearText();
    answer->ClearText();
}

// --- A question, from its start to its prizes ---

int64_t CFQuizSettingDlg::ReadPrize()
{
    // Reads the amount and also colours it by its size, so each call refreshes the look of the
    // box.
    constexpr int64_t max = 999'999'999'999'999;
    const int64_t amount = LimitNumber(prize, max, true);
    // Set beforehand, so that the text has a defined colour even if GetAmountColor were to write
    // none.
    uint32_t colour = 0xFFFFFFFF;
    pclClient->GetAmountColor(amount, &colour);
    prize->SetTextColor(colour);
    return amount;
}

static void TellPrizeTooLow() { ShowBox(MessageBoxText(731), MessageBoxText(730)); }

void CFQuizSettingDlg::StartQuiz()
{
    if (!question->GetLength())
        return;
    // The prize is only checked here and not sent with the question; GivePrize reads the box again
    // when it pays. 9999 is refused, 10000 passes.
    if (ReadPrize() < kMinPrize)
        return TellPrizeTooLow();
    StartQuizRequest request{ .room = int16_t(room) };
    request.question = question->GetText();
    // If the send fails, isRunning is false and the reveal button stays off.
    isRunning = Send(request);
    ClearAnswers(); // they were to the last one
    Action();
}

void CFQuizSettingDlg::OpenAnswer()
{
    if (!answer->GetLength())
        return;
    ShowQuizAnswerRequest request{ .room = int16_t(room) };
    request.answer = answer->GetText();
    // The reverse of StartQuiz: a sent solution ends the question, while a failed send keeps it
    // running so that the button can be used again.
    isRunning = !Send(request);
    Action();
}

// The answers stay in the list, so a player can still be picked for a prize after the boxes are
// emptied.
void CFQuizSettingDlg::InitQuiz()
{
    ClearInputs();
    Send(InitQuizRequest{ int16_t(room) });
}

void CFQuizSettingDlg::GivePrize()
{
    CDUIListBoxItem* const row = answers->GetSelectedItem();
    const cltPersonInfoChild* const self = FindOwnPerson();
    // A row in kPaid has had its prize, which keeps a second click from paying it again.
    if (!row || !self || row->columns[0].color == kPaid)
        return;
    const int64_t amount = ReadPrize();
    if (amount < kMinPrize)
        return TellPrizeTooLow();
    // Checked against the examiner's own money, as the prize comes from him; an amount equal to
    // all he has is allowed.
    if (amount > self->GetMoney())
        return Tell(NotifyText(942));
    QuizPrizeRequest request{ .room = int16_t(room), .prize = amount };
    request.player = row->columns[0].text;
    request.answer = row->columns[1].text;
    if (!Send(request))
        return;
    // Marked only after the request has gone out, so a failed send leaves the row payable.
    row->SetColor(kPaid);
    for (const int32_t column : { 0, 1 })
        row->SetColumnKind(column, true);
}

void CFQuizSettingDlg::AddAnswer(const QuizAnswer& given)
{
    const std::u16string player(given.player), text(given.answer);
    // The player's name is the key: a second answer replaces the text in his row instead of adding
    // another, and the row keeps its colour, so one already paid stays paid.
    for (int32_t i = 0; i < answers->GetCount(); ++i)
        if (player == answers->GetItemText(i, 0))
            return answers->GetItem(i)->SetColumnText(1, text);
    CDUIListBoxItem row;
    row.SetColor(kWaiting);
    row.SetColumnText(0, player);
    row.SetColumnTextAndValue(1, text, given.number);
    answers->AddItem(row);
}

void CFQuizSettingDlg::ClearAnswers() { answers->RemoveAllItems(); }

// --- The bank ---

void CFQuizSettingDlg::SetQuestionFromBank(int32_t category, int32_t difficulty)
{
    const cltQuizTable& bank = pclClient->GetQuizTable();
    // One place is drawn and used for both texts, so that question and solution belong together.
    const int32_t place = bank.DrawQuestion(category, difficulty);
    const char16_t* const text = bank.GetQuestion(category, difficulty, place);
    const char16_t* const solution = bank.GetAnswer(category, difficulty, place);
    // If either text is missing, both boxes keep what they had.
    if (!text || !solution)
        return;
    question->SetText(text);
    answer->SetText(solution);
}

const DialogLayout& CFQuizBankDlg::Layout() const
{
    using D = CFQuizBankDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5845, u"statictext_Title", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(5846, u"statictext_quizcategorytitle", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(5847, u"statictext_quizdifficultytitle", DT_LEFT, kNoMouse),
        Bind<&D::category>(5848, u"combobox_category"),
        Bind<&D::difficulty>(5849, u"combobox_difficulty"),
        Unnamed<CDUIButton>(5850, u"button_openquiz", Click<&D::OpenQuestion>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuizSystem/DLG_QuizBank.ddf",
        .dialog = u"dialog_quizbank",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFQuizBankDlg, 477, CFQuizBankDlg::kId, OpensIf{ AreQuizzesHeld });

void CFQuizBankDlg::OnCreate()
{
    // The index is also the value OpenQuestion passes to the question table, so the order of the
    // texts matters. Categories start at text 1665 and difficulties at 1669, so more than four
    // choices would make the two ranges overlap.
    for (int32_t i = 0; i < kChoices; ++i)
    {
        category->AddTextItem(InterfaceText(1665 + i).Get(), i);
        difficulty->AddTextItem(InterfaceText(1669 + i).Get(), i);
    }
    // Placed right under the desk: with the desk at y 50 and 400 high, the bank starts at 450.
    // This happens on creation only, so it does not follow a desk that is moved later.
    if (const auto* const desk = pclClient->GetDialog<CFQuizSettingDlg>())
        SetPosition(desk->GetX(), desk->GetY() + desk->GetHeight());
    KeepOnScreen();
}

void CFQuizBankDlg::OpenQuestion()
{
    // IsAtDesk also proves that the desk exists, which the unchecked pointer in the next step
    // needs.
    if (CFQuizSettingDlg::IsAtDesk())
        pclClient->GetDialog<CFQuizSettingDlg>()->SetQuestionFromBank(
            category->GetSelectedIndex(), difficulty->GetSelectedIndex());
}
