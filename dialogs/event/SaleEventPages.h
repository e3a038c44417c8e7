// What the donation and the sale of experience share: a page that sells two things at a time, one that ranks who has
// spent most, and the window with a tab for each.
#pragma once

#include "game/common/CommonTexts.h"
#include "net/records/SaleEvents.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;
class CDUIListView;
class CDUIStatic;

// The message numbers of one event. The pages keep only a reference to this, so it has to outlive
// them.
struct SaleEventRequests
{
    uint16_t itemList, purchase, ownRank, pageRank;
    int32_t question; // "Buy …?", of the message boxes
};

class SaleEventItemsPage : public CDialogInterface
{
public:
    void SetItems(const SaleEventItems& list);
    void SetPageCount(int32_t count);
    void RequestPage() { pager.AskAgain(); }

protected:
    explicit SaleEventItemsPage(const SaleEventRequests& requests) : requests(requests) {}
    template <class Event>
    static const DialogLayout& MakeLayout();
    void OnCreate() override;
    // An event overrides this to add its own conditions. Buy calls it before it compares money,
    // and on false it only plays the refusal sound.
    virtual bool MayBuy() const { return true; } // else it has told why not

    // These two are open to derived pages, while the other controls are private to the selling
    // itself.
    CDUIStatic* title;
    CDUIColorStatic* explanation;

private:
    static constexpr int32_t kSlots = SaleEventItems::kSlots;

    void SetItemSlot(int32_t slot, const SaleEventItems::Item& item);
    void SelectSlot(int32_t slot);
    void UpdateTotal();
    // The page number goes out counted from 0, unlike that of the rank page, and is cut to one
    // byte.
    void AskForPage(int32_t wanted) { Send(requests.itemList, uint8_t(wanted)); }
    void Buy();

    const SaleEventRequests& requests;
    std::array<CDUIImageStatic*, kSlots> frames;
    std::array<CDUIListView*, kSlots> views;
    std::array<CDUIStatic*, kSlots> names;
    std::array<CDUIColorStatic*, kSlots> texts;
    CDUIStatic *chosenName, *price, *totalPrice;
    CDUIEditBox* count;
    CDUIButton* buy;
    SaleEventItems items;
    ServedPager pager{ u"%d/%d" };
    // -1 until a slot with a price is selected. Buy and UpdateTotal test for it before they index
    // items.
    int32_t chosen = -1;
};

class SaleEventRankPage : public CDialogInterface
{
public:
    void Action() override { pager.Wake(); }
    void Reload();
    void SetMyRank(const SaleEventOwnRank& own);
    void SetPageRank(const SaleEventRanks& ranks);

protected:
    explicit SaleEventRankPage(const SaleEventRequests& requests) : requests(requests) {}
    template <class Event>
    static const DialogLayout& MakeLayout();

private:
    // Pages of the ranking count from 1 on the wire, so pager page 0 is sent as 1. SetPageRank
    // takes the 1 off again.
    void AskForPage(int32_t wanted) { Send(requests.pageRank, uint8_t(wanted + 1)); }

    const SaleEventRequests& requests;
    CDUIStatic *myRank, *myTotal;
    CDUIListBox* ranking;
    ServedPager pager{ 1'500 };
};

void AddSaleRank(CDUIListBox& list, int32_t rank, const SaleEventRankRow& row);
inline constexpr Color kSaleRankHeader = 0xFFD7A4FE;
// The order has to match the column numbers in AddSaleRank: rank, name, value and total, from 0 to
// 3.
inline constexpr ListColumn kSaleRankColumns[] = { { 33, kLineCentre, texts::Number }, { 132, kLineLeft, texts::Name },
    { 33, kLineCentre, texts::Level }, { 150, kLineRight, InterfaceText(2623) } };

class SaleEventDlg : public CDialogInterface
{
public:
    void Action() override;

    void OnItemList(const SaleEventItems& list);
    void OnMyRank(const SaleEventOwnRank& own);
    void OnPageRank(const SaleEventRanks& ranks);
    // Needs SetPages to have run, since items is null before that.
    void RequestItemList() { items->RequestPage(); }

protected:
    // Pairs a button with the page it opens. The position in the list is the tab number that
    // SelectTab takes.
    struct Tab
    {
        CDUIButton* button;
        CDialogInterface* page;
    };
    // Takes over the list, places the pages, opens tab 0 and asks for the first items. The list
    // needs at least two entries.
    void SetPages(std::vector<Tab> newTabs); // the first two sell and rank
    void SelectTab(int32_t tab);
    int32_t GetTab() const { return current; }
    void ShowGuide();

    SaleEventItemsPage* items = nullptr;

private:
    std::vector<Tab> tabs;
    SaleEventRankPage* ranks = nullptr;
    // -1 until the first SelectTab, so that no tab counts as open yet.
    int32_t current = -1;
    uint32_t switched = 0; // 0: tabs can be used
};
