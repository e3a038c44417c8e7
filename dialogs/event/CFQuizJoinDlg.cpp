/*
 * Runs the window of a quiz room, from entering to leaving. EnterRoom resets the room's state,
 * shows the window and asks for the entrants, who then arrive through AddEntrant. StartQuestion
 * allows one answer, and SendAnswer takes that right away once the answer is sent. Action renews
 * the countdown and the send button, and is also called directly wherever a change should show at
 * once. Whether the player is the examiner is asked of CFQuizSettingDlg each time, and decides
 * whether he may answer and what leaving means.
 */
#include "dialogs/event/CFQuizJoinDlg.h"

#include "base/OneLine.h"
#include "dialogs/event/CFQuizSettingDlg.h"
#include "dialogs/event/CFQuizUserListDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ChatMessage.h"
#include "ui/DialogPlaces.h"

#include <algorithm>

// Either window is enough, as the examiner may have only his desk open. A room window that does
// not exist counts as not being in a room.
bool IsInQuizRoom()
{
    const auto* const room = pclClient->GetDialog<CFQuizJoinDlg>();
    return CFQuizSettingDlg::IsAtDesk() || (room && room->IsMeantVisible());
}

// Nothing is sent here: the request and the closing of the three windows wait in the callback. It
// holds the room's number by value, so it does not depend on the owner's members when it runs.
void AskToCloseQuizRoom(CDialogInterface& owner, int32_t room)
{
    owner.Ask(MessageBoxText(677), MessageBoxText(673),
        [room]
        {
            CDialogInterface::Send(CloseQuizRoomRequest{ int16_t(room) });
            for (const WindowId window : { CFQuizSettingDlg::kId, CFQuizJoinDlg::kId, CFQuizBankDlg::kId })
                pclClient->CloseDialog(window);
        });
}

// Used in the registration of the quiz windows, so one change here governs them together.
bool AreQuizzesHeld() { return !IsSwitchedOff(LIMIT_QUIZ) && !pclClient->HasServerAttribute(kServerSeveralServers); }

const DialogLayout& CFQuizJoinDlg::Layout() const
{
    using D = CFQuizJoinDlg;
    // The close button is bound to Leave and not simply to closing, because the server has to hear
    // of it. The send button starts disabled until Action finds that an answer is allowed.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6001, u"imagestatic_QuizJoinBG1", kNoMouse),
        Unnamed<CDUIImageStatic>(6002, u"imagestatic_QuizJoinBG2", kNoMouse),
        Bind<&D::time>(6003, u"statictext_Title", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(6004, u"statictext_QuizTitle", DT_LEFT, kNoMouse),
        Unnamed<CDUIStatic>(6005, u"statictext_AnswerInputTitle", DT_LEFT, kNoMouse),
        Bind<&D::answer>(6006, u"statictext_ShowAnswer", kNoMouse),
        Bind<&D::fontColour>(6007, u"button_fontcolor", Click<&D::ToggleFontColor>),
        Bind<&D::send>(6008, u"button_SendAnswer", kDisabled, Click<&D::SendAnswer>),
        Unnamed<CDUIButton>(6009, u"button_help", Click<&D::ShowGuide>),
        Unnamed<CDUIButton>(6010, u"button_ShowUserList", Click<&D::ToggleUserList>),
        Bind<&D::chatInput>(6011, u"editbox_QuizJoinChatInput", Enter<&D::SendChat>),
        Bind<&D::question>(6012, u"editbox_QuizShow"),
        Bind<&D::answerInput>(6013, u"editbox_AnswerInput", Enter<&D::SendTypedAnswer>),
        Bind<&D::chat>(6014, u"chatedit_QuizJoinChat"),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuizSystem/DLG_QuizJoin.ddf",
        .dialog = u"dialog_QuizJoin",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFQuizJoinDlg, CFQuizJoinDlg::kId, OpensIf{ AreQuizzesHeld });

void CFQuizJoinDlg::OnCreate()
{
    chatInput->SetMaxLength(98);
    // The same length as the examiner's answer box has in CFQuizSettingDlg, so a solution of full
    // length can be typed here.
    answerInput->SetMaxLength(39);
    // These two are edit boxes used for display only: the player can't type into them, and long
    // texts may take several lines.
    for (CDUIEditBox* const box : { question, chat })
        box->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    colours = CreateChild<CFPrivateChatFontDlg>();
    userList = CreateChild<CFQuizUserListDlg>();
    PlaceAsTalk(*this);
}

void CFQuizJoinDlg::Show()
{
    // Switched on here and off in Hide, so the countdown runs only while the window is shown.
    SetAction(true);
    if (const auto* const desk = pclClient->GetDialog<CFQuizSettingDlg>(); desk && desk->IsVisible())
    {
        // With the desk at x 100 and 300 wide, this window goes to 700, which leaves one desk's
        // width between them. KeepOnScreen corrects the place where the screen is too narrow.
        SetPosition(desk->GetX() + 2 * desk->GetWidth(), desk->GetY()); // the place beside it is free
        KeepOnScreen();
    }
    CDialogInterface::Show();
}

void CFQuizJoinDlg::EnterRoom(const QuizRoomEntered& entered)
{
    room = entered.room;
    timeLimit = entered.timeLimit;
    enteredAt = pclClient->GetClock();
    // Emptied before the new list is asked for, or people of the last room would remain among
    // those of this one.
    entrants.clear();
    ResetTexts();
    Show();
    Send(QuizEntrantsRequest{ room });
    // Shows the remaining time at once instead of after the first interval; it needs timeLimit and
    // enteredAt to be set already.
    Action();
}

void CFQuizJoinDlg::Hide()
{
    SetAction(false);
    CDialogInterface::Hide();
}

void CFQuizJoinDlg::Action()
{
    // An unsigned difference, which stays right even if the millisecond clock has wrapped round
    // since the player entered.
    const uint32_t gone = pclClient->GetClock() - enteredAt;
    // With a limit of 600000 ms and 75500 gone, 524 seconds are left, shown as 8 and 44. The
    // comparison comes first because the unsigned subtraction would give a huge number once the
    // limit is passed.
    const int32_t seconds = gone < timeLimit ? int32_t((timeLimit - gone) / 1000) : 0;
    time->SetText(InterfaceText(1638).WithValues(seconds / 60, seconds % 60));
    send->SetEnabled(canAnswer && !CFQuizSettingDlg::IsAtDesk());
}

void CFQuizJoinDlg::ResetTexts()
{
    chat->ClearText();
    chatInput->ClearText();
    ClearQuestion();
}

// --- In and out ---

void CFQuizJoinDlg::Leave()
{
    // The examiner's leaving ends the room for everybody, so he is asked first; others just go.
    if (CFQuizSettingDlg::IsAtDesk())
        return AskToCloseQuizRoom(*this, room);
    Send(LeaveQuizRoomRequest{});
    CloseDialog();
}

// A result other than 0 or 1 closes the window without a message.
void CFQuizJoinDlg::NotifyRoomClosed(int32_t result)
{
    if (result == 0)
        ShowBox(MessageBoxText(681), MessageBoxText(674));
    else if (result == 1)
        ShowBox(MessageBoxText(677), MessageBoxText(700));
    CloseDialog();
}

void CFQuizJoinDlg::AddEntrant(const QuizEntrant& entrant)
{
    // The id is the key, so a person reported twice keeps one entry, at his old place but with the
    // newer data.
    const auto known = std::ranges::find(entrants, entrant.id, &QuizEntrant::id);
    if (known == entrants.end())
        entrants.push_back(entrant);
    else
        *known = entrant; // who comes in hears of himself, and asks for all who are there
    userList->RefreshEntrants();
}

// An id that is not in the list is ignored, and the list window is then not redrawn.
void CFQuizJoinDlg::RemoveEntrant(int32_t id)
{
    const auto found = std::ranges::find(entrants, id, &QuizEntrant::id);
    if (found == entrants.end())
        return;
    entrants.erase(found);
    userList->RefreshEntrants();
}

// --- Question and answer ---

void CFQuizJoinDlg::StartQuestion(const char16_t* text)
{
    question->SetText(text);
    answer->ClearText();
    answerInput->ClearText();
    // Gives the right to one answer; Action then enables the button without waiting for its next
    // run.
    canAnswer = true;
    Action();
    AddNotice(MessageBoxText(715).Get());
}

void CFQuizJoinDlg::ShowAnswer(const char16_t* text)
{
    answer->SetText(text);
    AddNotice(MessageBoxText(716).Get());
}

void CFQuizJoinDlg::ClearQuestion()
{
    answerInput->ClearText();
    question->ClearText();
    answer->ClearText();
}

void CFQuizJoinDlg::SendAnswer()
{
    const cltCharClient* const self = FindOwnChar();
    // The disabled button is not enough of a guard, since Enter in the answer box also leads here
    // through SendTypedAnswer.
    if (!self || !canAnswer || CFQuizSettingDlg::IsAtDesk() || !question->GetLength() || !answerInput->GetLength())
        return;
    QuizAnswerRequest request{ .room = int16_t(room) };
    request.player = self->GetName();
    request.answer = answerInput->GetText();
    // After a failed send canAnswer stays true, so the player can try again.
    if (!Send(request))
        return;
    canAnswer = false;
    send->SetEnabled(false);
    ShowBox(MessageBoxText(685), MessageBoxText(703));
}

// Enter empties the box afterwards; a click on the button leaves the text standing.
void CFQuizJoinDlg::SendTypedAnswer()
{
    SendAnswer();
    answerInput->ClearText();
}

void CFQuizJoinDlg::ShowPrizeMoney(int64_t prize)
{
    constexpr int16_t fanfare = 60;
    // With the question empty, SendAnswer refuses to send until StartQuestion brings the next one.
    question->ClearText();
    answerInput->ClearText();
    ShowBox(MessageBoxText(685), MessageBoxText(675).With(u"prizemoney", Format(u"%lld", prize).c_str()));
    pclClient->QueueEffectSound(fanfare);
}

// --- The talk ---

void CFQuizJoinDlg::SendChat()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || !chatInput->GetLength())
        return;
    QuizRoomChatRequest request{ .room = int16_t(room), .colour = colour };
    request.text = chatInput->GetText();
    // The name may be null, and an empty one is sent in its place.
    request.speaker = self->GetName() ? self->GetName() : u"";
    Send(request);
    chatInput->ClearText();
}

// The mode decides who joins name and text: for kSaid both go to the chat box separately, for
// kInOneLine they are put together here, as in "<Ann> hello". Lines of another mode are dropped.
void CFQuizJoinDlg::AddChatLine(const QuizRoomLine& line)
{
    const std::u16string text = OneLine(line.text), speaker(line.speaker);
    if (line.mode == QuizRoomLine::kSaid)
        chat->AppendChatMessage({ .speaker = speaker, .text = text, .colorIndex = line.colour });
    else if (line.mode == QuizRoomLine::kInOneLine)
        chat->AppendChatMessage({ .text = Format(u"<%s> %s", speaker, text), .colorIndex = line.colour });
}

void CFQuizJoinDlg::AddNotice(const std::u16string& text)
{
    constexpr int32_t noticeColour = 19;
    chat->AppendChatMessage({ .text = text, .colorIndex = noticeColour });
}

void CFQuizJoinDlg::AddCategoryNotice(int32_t category)
{
    // Texts begin at 1665, as in the combo box of CFQuizBankDlg, so category 2 reads 1667. A
    // category out of range gives no notice.
    if (category >= 0 && category < CFQuizBankDlg::kChoices)
        AddNotice(InterfaceText(1894).With(u"category", InterfaceText(1665 + category).Get()));
}

// --- Beside it ---

void CFQuizJoinDlg::ToggleFontColor()
{
    if (colours->IsVisible())
        return colours->Hide();
    // Opens at the right edge of the colour button, level with its top.
    colours->SetPosition(fontColour->GetX() + fontColour->GetWidth(), fontColour->GetY());
    colours->Show();
}

void CFQuizJoinDlg::ToggleUserList()
{
    if (userList->IsVisible())
        return userList->Hide();
    constexpr int32_t overlap = 40;
    // With a list 200 wide, right is 360. If this window's x plus 560 goes past the screen, the
    // list goes to -200, the left side. The position is relative to this window, which is why
    // GetX() is added only in the test.
    const int32_t listWidth = userList->GetWidth(), right = 2 * listWidth - overlap;
    const bool fits = GetX() + right + listWidth <= pclClient->GetScreenWidth();
    userList->SetPosition(fits ? right : -listWidth, 0);
    userList->Show();
}

void CFQuizJoinDlg::ShowGuide() { ShowGameHelper(kQuizGuide); }
