// Players who began at the same time.
#pragma once

#include "dialogs/community/RowGreetings.h"
#include "net/records/Greeting.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class cltMsg;

// Unlike CFClassMateListDlg it is handed its list directly, through SetList, and keeps greetings
// by row. SetList clears them, so a greeting should be set only for rows of the current list.
class CFCommunityClassMate2Dlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 162 };

    const DialogLayout& Layout() const override;
    void Show() override;

    void SetList(const cltMsg& msg);
    void SetGreeting(const char16_t* name, const char16_t* words, int32_t row);
    void AskForList();
    void AskForOwnGreeting() { greetings.AskOwn(); }

private:
    void Chat();
    void Select();
    // Called while the mouse is over the list.
    void AskForGreeting() { greetings.OnMouseOver(*list); }

    CDUIColorStatic* ownGreeting;
    CDUIListBox* list;
    RowGreetings greetings{ Greeting::kForClassMates, 0 };
};
