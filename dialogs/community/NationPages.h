// The pages of the nations' window.
#pragma once

#include "dialogs/community/CFNationBaseDlg.h"
#include "ui/Pager.h"

#include <vector>

class CDUIEditBox;
class CDUIListBox;

// Needs SetWindow before its buttons can open anything, since they go through the parent window.
class CFMyNationDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 450 };

    void SetWindow(CFNationBaseDlg* newWindow) { window = newWindow; }
    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

private:
    void OnCreate() override;
    void PlaceButtons();
    void FoundOrLead();
    void OpenDungeonTimes();

    CDUIButton *use, *dungeons;
    CDUIEditBox* description;
    CDUIListBox* guilds;
    CFNationBaseDlg* window = nullptr;
    int32_t besideUse = 0; // the place of the second button, while there are two
};

class CFNationListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 451 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override { OpenChosen(); } // what was chosen too soon after the last question
    void SetPage(const NationPage& newPage);

private:
    void OnCreate() override;
    void OpenChosen();
    // The pager counts from 0 but the request from 1, so a wish for page 0 is sent as 1.
    void AskForPage(int32_t wanted) { Send(kRequestNationPage, int16_t(wanted + 1)); }

    CDUIListBox* list;
    ServedPager pager{ u"%d/%d" };
    // Copy of the page on show. The rows' values are indices into its nations, so it must change
    // together with the list.
    NationPage page;
    uint32_t lastAsked = 0;
};

class CFNationRelationshipDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 458 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void SetRelations(const NationRelations& relations);

private:
    void OnCreate() override;
    void PickEnemy() { Pick(*enemies, 1); }
    void PickHostile() { Pick(*hostiles, 2); }
    void Pick(CDUIListBox& list, int32_t mode);
    void AddNation(CDUIListBox& list, int32_t number, const NationEntry& nation);
    // Tells the lists apart by address: whatever is not the enemies' list counts as the hostile
    // one, so only these two members may be passed.
    std::vector<NationEntry>& NationsOf(const CDUIListBox& list)
    {
        return &list == enemies ? enemyNations : hostileNations;
    }

    CDUIEditBox* explanation;
    CDUIListBox *enemies, *hostiles;
    // Filled and cleared together with the rows of the two lists, which keeps each row's value a
    // valid index for Pick.
    std::vector<NationEntry> enemyNations, hostileNations;
    uint32_t lastAsked = 0;
};
