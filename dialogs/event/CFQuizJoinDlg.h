// A quiz room as everybody in it sees it: the question, the answer, the talk, and who is there. The examiner has his
// desk beside it (CFQuizSettingDlg).
#pragma once

#include "dialogs/community/CFPrivateChatFontDlg.h"
#include "net/records/QuizRooms.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIColorStatic;
class CDUIEditBox;
class CFQuizUserListDlg;

inline constexpr int32_t kQuizGuide = 82; // topic of the help book

bool IsInQuizRoom(); // as examiner or as one who answers
void AskToCloseQuizRoom(CDialogInterface& owner, int32_t room);

class CFQuizJoinDlg : public CDialogInterface, public ChatColourOwner
{
public:
    static constexpr WindowId kId{ 476 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Action() override;
    int32_t GetColour() const override { return colour; }
    void SetColour(int32_t index) override { colour = index; }

    void EnterRoom(const QuizRoomEntered& entered);
    void StartQuestion(const char16_t* text);
    void ShowAnswer(const char16_t* text);
    void ClearQuestion();
    void ShowPrizeMoney(int64_t prize);
    void NotifyRoomClosed(int32_t result); // 0: by the examiner, 1: its time is over

    void AddChatLine(const QuizRoomLine& line);
    void AddNotice(const std::u16string& text);
    void AddCategoryNotice(int32_t category);
    void AddEntrant(const QuizEntrant& entrant);
    void RemoveEntrant(int32_t id);
    const std::vector<QuizEntrant>& GetEntrants() const { return entrants; }
    int32_t GetRoom() const { return room; }

private:
    void OnCreate() override;
    void Leave();
    void SendAnswer();
    void SendTypedAnswer();
    void SendChat();
    void ToggleFontColor();
    void ToggleUserList();
    void ShowGuide();
    void ResetTexts();

    CDUIColorStatic *time, *answer;
    CDUIButton *fontColour, *send;
    CDUIEditBox *chatInput, *question, *answerInput, *chat;
    CFPrivateChatFontDlg* colours;
    CFQuizUserListDlg* userList;

    std::vector<QuizEntrant> entrants;
    int32_t colour = 2;
    int32_t room = -1;
    bool canAnswer = false;
    uint32_t timeLimit = 0, enteredAt = 0; // ms
};

bool AreQuizzesHeld(); // in this edition and on this server: else none of their windows opens
