// A quiz runs.
#pragma once

#include "ui/CDialogInterface.h"

class CFQuizJoinDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 476;

    void SetRoomNumber(int32_t room);
    void SetTimeLimit(uint32_t milliseconds);
    void StartQuestion(const char16_t* text);
    void ShowAnswer(const char16_t* text);
    void ClearQuestion();
    void ShowPrizeMoney(uint32_t low, uint32_t high);
    void NotifyRoomClosed(int32_t reason);
    void AddChatLine(const char16_t* name, const char16_t* text);
    void AddRoomNotice(const char16_t* text);
    void AddAutoStartNotice();
    void AddAutoAnswerNotice();
    void AddCategoryNotice(int32_t category);
    void AddEntrant(const char16_t* name, int32_t personId);
    void RemoveEntrant(int32_t personId);
};
