// Shows what a pack gives. Game masters also see all that it may give, in pages, and choose.
#pragma once

#include "game/item/cltItem.h"
#include "net/records/PackItems.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <vector>

class CDUICheckBox;
class CDUIImageStatic;

class CFGetPackAllItemDlg : public CDialogInterface
{
public:
    // GetWindow-style lookups go by this number, so it has to differ from the ids of the other
    // dialogs.
    static constexpr WindowId kId{ 236 };

    const DialogLayout& Layout() const override;

    void ShowContents(const PackContents& contents);
    void ShowTestList(const PackTestList& list);
    void Confirm(bool closed);

private:
    // Sizes names, backs and icons alike, so one row number from 0 to 10 finds the same line in
    // all three arrays.
    static constexpr int32_t kRows = 11;

    void OnCreate() override;
    void ShowPage();
    void SetPack(int32_t unique, std::vector<cltItem> newItems, bool test);
    void Choose(int32_t row);
    void SwitchChoosing();
    void Take();
    // Leaving is more than hiding the window: it goes through Confirm with closed set to true.
    void Leave() { Confirm(true); }

    CDUIStatic* packName;
    std::array<CDUIStatic*, kRows> names;
    std::array<CDUIImageStatic*, kRows> backs;
    std::array<CDUIListView*, kRows> icons;
    CDUIImageStatic *body, *tail;
    CDUIButton* take;
    CDUICheckBox* choosing;
    Pager pager;

    int32_t pack = 0;
    std::vector<cltItem> items;
    bool isTest = false;
    // -1 is no index into items, so it stands for nothing chosen, and a test for 0 or more has to
    // come before its use as one.
    int32_t chosen = -1;
};
