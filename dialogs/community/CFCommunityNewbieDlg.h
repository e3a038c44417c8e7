// Players who have just begun.
#pragma once

#include "dialogs/community/RowGreetings.h"
#include "net/records/Greeting.h"
#include "ui/CDialogInterface.h"

// Declares a window that pairs a list, handed over as a message through SetList, with a notice;
// the greetings of its rows live in a RowGreetings member, which mouse movement over the list
// consults.
class CDUIColorStatic;
class CDUIListBox;
class cltMsg;

class CFCommunityNewbieDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 163 };

    const DialogLayout& Layout() const override;
    void Show() override;

    void SetList(const cltMsg& msg);
    // The row comes last here but first in RowGreetings::Set, so the arguments are reordered on
    // the way.
    void SetGreeting(const char16_t* name, const char16_t* words, int32_t row) { greetings.Set(row, name, words); }

private:
    void OnCreate() override;
    void AskForList();
    void Chat();
    void AskForGreeting() { greetings.OnMouseOver(*list); }

    CDUIListBox* list;
    CDUIColorStatic* notice;
    RowGreetings greetings{ Greeting::kForNewbies, 0 };
};
