// Players who came by somebody's word: the player's own at first, then those of each of them.
#pragma once

#include "dialogs/community/RowGreetings.h"
#include "net/records/Greeting.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <string>

class CDUIColorStatic;
class CDUIListBox;

class CFRecommendListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 540 };

    const DialogLayout& Layout() const override;
    void Refresh() override; // the page has come

    void SetGreeting(const char16_t* name, const char16_t* text, int32_t row) { greetings.Set(row, name, text); }

private:
    void OnCreate() override;
    void Browse(int32_t newPerson, std::u16string newName);
    void BrowseChosen();
    void BrowseOwn();
    void AskForPage(int32_t wanted);
    void OpenMenu();
    void AskForGreeting() { greetings.OnMouseOver(*list); }

    CDUIListBox* list;
    CDUIColorStatic* whose;
    ServedPager pager;
    RowGreetings greetings{ Greeting::kForRecommended, 0 };
    int32_t person = 0; // whose followers are shown
    std::u16string name;
};
