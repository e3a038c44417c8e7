// Whose private words the player does not want to hear.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIListBox;

class CFPrivateChatRejectDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 71 };

    const DialogLayout& Layout() const override;
    void FillList();
    // Static, so the pop-up menu can reject somebody without this dialog being open. With remove
    // false it adds. The id may be left out where just a name is known.
    static void RequestChange(const char16_t* name, bool remove, PersonId personId = { -1 });

private:
    void OnCreate() override;
    void Add();
    void Remove();
    void Help();

    CDUIListBox* list;
    CDUIEditBox* name;
    CDUIButton* add;
};
