// Players who began in the same class.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class CDUIStatic;

// Show only sends requests. The rows come later through Refresh, the greeting through SetGreeting,
// and there is one greeting for the whole window, so a new one replaces the last.
class CFClassMateListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 157 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override; // the list has come

    void SetGreeting(const char16_t* name, const char16_t* words);

private:
    void OnCreate() override;
    void AskForList();
    void AskForGreeting(PersonId personId);
    void Select();
    void Chat();

    // Filled through the bindings in Layout; not to be used before the controls exist.
    CDUIStatic* title;
    CDUIColorStatic* greeting;
    CDUIListBox* list;
};
