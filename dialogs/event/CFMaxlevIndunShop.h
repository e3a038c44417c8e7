// The shop of the training dungeon: what one may buy before a run.
#pragma once

#include "dialogs/trade/GoodsWindow.h"

#include <array>

// Declares a shop window that leaves the general handling of goods to GoodsWindow and adds its own
// controls, page request and purchase message. SetPage brings the goods together with the
// purchases left.
class CDUIColorStatic;

class CFMaxlevIndunShop : public GoodsWindow
{
public:
    static constexpr WindowId kId{ 280 };

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void SetPage(int32_t newPage, const NpcSellPage& newWares, int32_t purchasesLeft);

private:
    template <class Control>
    using PerRow = std::array<Control*, kRows>;

    void OnCreate() override;
    void AskForPage(int32_t wanted);
    void AskToLeave();

    Row GetRow(int32_t row) const override;
    // The limit ignores the row it is asked about: with left at 3 the answer is 3 for each of the
    // goods.
    int32_t GetMaxUnits(const NpcSellRow&) const override { return left; }
    std::u16string GetWarning() const override { return MessageBoxText(1362).Get(); }
    void SendPurchase(const Purchase& purchase) override;

    CDUIStatic *nameColumn, *priceColumn;
    CDUIColorStatic *greeting, *fee;
    PerRow<CDUIListView> icons;
    PerRow<CDUIColorStatic> names, prices;
    PerRow<CDUIStatic> needs;
    PerRow<CDUIImageStatic> areas;

    int32_t left = 0; // purchases
};
