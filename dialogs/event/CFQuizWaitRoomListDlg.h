// The quiz rooms that are open, and the way into one.
#pragma once

#include "net/records/QuizRooms.h"
#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFQuizWaitRoomListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 474 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Action() override { EnableJoin(); }

    void AddRoom(const NewQuizRoom& room); // just opened
    void AddListedRoom(const QuizRoom& room);
    void SetEntryCount(int32_t room, int32_t entrants, int32_t max);
    void ReloadRooms();
    void OnRoomFull();
    void EnableJoin(); // unless the player is in a room

private:
    void OnCreate() override;
    void ConfirmJoin();
    void Join(int32_t room);
    bool CheckJoinLimit(QuizRoomFor whom, int32_t limit);
    void OnJoinRefused(QuizRoomFor whom);

    CDUIListBox* rooms;
    CDUIButton* join;
};
