// Takes what waits in the item mall into the bag.
#pragma once

#include "game/item/cltItem.h"
#include "net/records/ItemMall.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIImageStatic;
class CFSolInven;

// ShowPage and OnTaken bring in the server's answers; the private methods carry the player's
// choice from cell to request.
class CFItemMallReceiveItemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 30 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void ShowPage(const MallPage& page);
    void OnTaken(int32_t slot); // of the bag; -1: it stayed

private:
    void OnCreate() override;
    void RequestPage(int32_t page);
    void Reload() { pager.AskAgain(); }
    void Choose();
    void ShowChosen();
    void AskToTake();
    void Take(const MallTakeRequest& request);
    const cltItem* Chosen() const;

    CDUIListView *waiting, *taken;
    CDUIEditBox* countBox;
    CDUIColorStatic* explanation;
    CDUIStatic* bagPlace;
    CDUIImageStatic* highlight;
    std::array<CDUIImageStatic*, MallPage::kItems> marks;
    // Null until OnCreate has made the child.
    CFSolInven* bag = nullptr;
    ServedPager pager{ u"%d/%d" };
    // Entry i here and in numbers belongs to the same cell and must be replaced together, since a
    // request combines both.
    std::array<cltItem, MallPage::kItems> items;
    std::array<int32_t, MallPage::kItems> numbers{};
    // Cell on the current page, counted from 0; -1 means none.
    int32_t chosen = -1;
};
