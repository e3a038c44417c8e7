// The player's friends.
#pragma once

#include "dialogs/community/RowGreetings.h"
#include "net/records/Greeting.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListBox;
class CDUIStatic;
struct FriendRecord;

// The control pointers have no initial value. They are bound from Layout by the time OnCreate runs
// and must not be touched earlier.
class CFCommunityFriendDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 159 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;

    void RefreshList();
    // Row counts within the list as filled now; RefreshList drops what was set before.
    void SetGreeting(const char16_t* name, const char16_t* words, int32_t row) { greetings.Set(row, name, words); }

private:
    void OnCreate() override;
    void SetAddMode(bool on);
    void BeginAdding() { SetAddMode(true); }
    FriendRecord* GetSelected() const; // null for none
    void ShowSelectedInfo();
    void Select();
    void OpenMenu();
    // Bound to the list's mouse-over event.
    void AskForGreeting() { greetings.OnMouseOver(*list); }
    void Add();
    void AddIfRoom();
    void Remove();
    void Chat();

    CDUIImageStatic* editBack;
    CDUIListBox* list;
    CDUIEditBox* name;
    CDUIColorStatic* info;
    CDUIStatic *explanation, *countText;
    CDUIButton* add;
    // The 1 matches the column whose value holds the key in GetSelected.
    RowGreetings greetings{ Greeting::kForFriends, 1 };
    // Its page outlives a refresh; Hide sets it back to 0.
    Pager pager{ { .format = u" %d / %d" } };
};
