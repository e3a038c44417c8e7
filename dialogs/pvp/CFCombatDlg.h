// Combat matches: rooms in which somebody waits for an opponent, and fights that one can watch.
#pragma once

#include "net/records/Combat.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIListBox;

class CFCombatDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 488;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    // By the server's answers.
    void SetRoomList(const CombatRoomPage& told);
    void OnRegistered();
    void OnCancelled(bool isDone);
    void OnResult();
    void SetInputEnabled(bool on);
    bool HasOwnRoom() const { return isRegistered; }

private:
    static constexpr int32_t kMaxPages = 14;

    void SelectTab(bool running);
    void ShowWaiting() { SelectTab(false); }
    void ShowRunning() { SelectTab(true); }
    void RequestPage(int32_t wanted);
    void Back() { RequestPage(page - 1); }
    void Next() { RequestPage(page + 1); }
    void RefreshPage() { RequestPage(page); }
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
    CDUIButton *refresh = nullptr, *back = nullptr, *next = nullptr;
    CDUIButton *registers = nullptr, *cancel = nullptr, *accept = nullptr, *observe = nullptr;
    CDUIListBox* list = nullptr;
    CDUIStatic* pageText = nullptr;
    CDUIColorStatic* info = nullptr;
    CombatRoomPage shown;
    int32_t page = 0;
    bool isRunning = false, isRegistered = false;
    uint32_t lastRequest = 0;
};
