// Combat matches: rooms in which somebody waits for an opponent, and fights that one can watch.
#pragma once

#include "net/records/Combat.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIColorStatic;
class CDUIListBox;

class CFCombatDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 488 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    // By the server's answers.
    void SetRoomList(const CombatRoomPage& told);
    void OnRegistered(); // the player himself
    void RefreshPage() { pager.AskAgain(); }
    void OnCancelled(bool isDone);
    void OnResult();
    void SetInputEnabled(bool on);
    bool HasOwnRoom() const { return isRegistered; }

private:
    static constexpr int32_t kMaxPages = 14;

    void SelectTab(bool running);
    void ShowWaiting() { SelectTab(false); }
    void ShowRunning() { SelectTab(true); }
    void AskForPage(int32_t wanted);
    const CombatRoom* GetSelected() const; // null
    void ShowRoom();
    void SetButtons();
    void Register();
    void Cancel();
    void Accept();
    void Observe();
    void Help();
    void CloseWindow();

    CDUIButton *waitingTab = nullptr, *waitingMark = nullptr, *runningTab = nullptr, *runningMark = nullptr;
    CDUIButton* refresh = nullptr;
    CDUIButton *registers = nullptr, *cancel = nullptr, *accept = nullptr, *observe = nullptr;
    CDUIListBox* list = nullptr;
    CDUIStatic* pageText = nullptr; // its words are a text's
    CDUIColorStatic* info = nullptr;
    CombatRoomPage shown;
    ServedPager pager{ 1'001 }; // a list of those who wait, and one of those who fight
    bool isRunning = false, isRegistered = false;
};
