// The item shop: a page of goods from the server's catalogue, two novelties, and the account's cash.
#pragma once

#include "dialogs/trade/ItemShopOrder.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

// Places that goods are put into; an empty one shows nothing.
template <size_t count>
class ShopShelf : public CDialogInterface
{
public:
    bool Fill(int32_t place, const ShopEntry& entry, char16_t ribbon = 0); // false: there is nothing in the entry
    void Clear(int32_t place);
    void LookAt(int32_t place) { OpenShopEntry(kShopDetailDlg, entries[size_t(place)]); }
    void Give(int32_t place) { OpenShopEntry(kShopPresentDlg, entries[size_t(place)]); }
    void Buy(int32_t place) { OpenShopEntry(kShopBuyDlg, entries[size_t(place)]); }

protected:
    std::array<CDUIImageStatic*, count> pictures, ribbons;
    std::array<CDUIColorStatic*, count> names;
    std::array<CDUIStatic*, count> prices, points;
    std::array<CDUIButton*, count> giving, buying;

private:
    std::array<ShopEntry, count> entries;
};

class CFItemShopListDlg : public ShopShelf<ShopListHead::kEntries>
{
public:
    static constexpr WindowId kId{ 517 };
    static constexpr int32_t kFound = 0, kFrontPage = 110; // categories

    const DialogLayout& Layout() const override;
    void SetEntries(int32_t newCategory, std::span<const ShopEntry> entries, char16_t mark);
    int32_t GetCategory() const { return category; }

private:
    CDUIStatic *hot, *popular;
    int32_t category = kFrontPage;
};

class CFItemShopDlg : public ShopShelf<2>
{
public:
    static constexpr WindowId kId{ 516 };

    const DialogLayout& Layout() const override;
    void Refresh() override { AskForCash(); } // he has chosen the shop once more
    void Action() override;

    void AskForCash();                          // it may be spent, won and charged elsewhere
    void SetPageInfo(const ShopListHead& told); // before the entries
    void SetEntries(int32_t category, std::span<const ShopEntry> entries, char16_t mark);
    void SetMyCash(int32_t newCash);
    int32_t GetMyCash() const { return cash; }
    void OnOrdered(WindowId window, int32_t newCash);
    void SetMallMessage(int32_t line, const char16_t* text);

private:
    void OnCreate() override;
    void ShowTab(int32_t tab);
    void RequestPage(int32_t category, int32_t newPage);
    void Search();
    void Back();
    void On();
    void Leave();
    void OpenPassword();
    void OpenChargePage();

    CDUIStatic *cashText, *pageText;
    CDUIImageStatic* listPlace;
    std::array<CDUIStatic*, 3> news;
    std::array<CDUIButton*, 8> tabs;
    CDUIEditBox* wanted;
    CFItemShopListDlg* list = nullptr;

    int32_t cash = 0, page = 0, pages = 0;
    int32_t frontPages[2] = {}; // of its two lists
    std::array<std::u16string, 3> newsTexts;
    std::array<size_t, 3> newsSteps{};
    size_t longestNews = 0;
};
