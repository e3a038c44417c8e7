// The friends in a window of their own.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIListBox;
struct FriendRecord;

class CFFriendDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 26 };

    const DialogLayout& Layout() const override;
    void Show() override; // a shown one is hidden
    // Rebuilds the rows, so that online state and level follow the friend list.
    void Action() override { Refresh(); }
    void Refresh() override;
    void SetGreeting(const char16_t* words);

private:
    void OnCreate() override;
    void SetAdding(bool on);
    void BeginAdding() { SetAdding(true); }
    // Looks the friend up anew on each call, by the key in the selected row.
    FriendRecord* GetChosen() const;
    // Sends nothing for an id of 0 or less.
    void AskForGreeting(PersonId person);
    void Choose();
    void Chat();
    void Add();
    void AddIfRoom();
    void Remove();

    CDUIListBox* friends;
    CDUIEditBox *name, *greeting, *explanation;
    CDUIImageStatic* editBack;
    CDUIButton* add;
};
