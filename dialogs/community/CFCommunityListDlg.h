// The people whom the player knows, on a page for each kind of acquaintance.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIStatic;
class CFCommunityClassMate2Dlg;
class CFCommunityFriendDlg;
class CFCommunityGuildDlg;
class CFCommunityNationDlg;
class CFCommunityNewbieDlg;

// Owns no list data itself; each page fetches and fills its own.
class CFCommunityListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 158 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Action() override;
    void Refresh() override;
    void RefreshFriends();
    void RefreshNation();

    // Takes a value of Page and ignores one out of range.
    void SelectPage(int32_t page);
    void SetGreeting(int16_t kind, const char16_t* name, const char16_t* words, int32_t row); // of the page that asked
    void RequestClassMateGreetings();

private:
    // The values index tabs and the result of GetPages, so a new page needs its entry at the same
    // position in both, and in the tables of Layout and UpdateTabs. kPages must stay last, as it
    // is the count.
    enum Page : int32_t
    {
        kFriends,
        kGuild,
        kNation,
        kClassMates,
        kNewbies,
        kPages,
    };

    void OnCreate() override;
    void UpdateTabs();
    std::array<CDialogInterface*, kPages> GetPages() const; // null: none
    void CloseWindow();

    std::array<CDUIButton*, kPages> tabs;
    // Marks only the position at which the pages are put.
    CDUIStatic* pagePlace;
    CFCommunityFriendDlg* friends = nullptr;
    CFCommunityGuildDlg* guild = nullptr;
    CFCommunityNationDlg* nation = nullptr;
    CFCommunityClassMate2Dlg* classMates = nullptr;
    CFCommunityNewbieDlg* newbies = nullptr;
    // Number of tabs laid out last, by which UpdateTabs notices a change.
    int32_t tabCount = 0;
};
