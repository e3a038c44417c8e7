// Beside the market: what the star stones of a thing must add, for up to five effects.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIComboBox;
class CDUIEditBox;
class CDUIStatic;
struct MarketQuestion;

class CFMarketDetailSearchDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 929 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override; // stays beside the market

    void GetFilters(MarketQuestion& question) const;

private:
    static constexpr int32_t kRows = 5;

    void OnCreate() override;
    void OnKindChosen(int32_t row);
    void SearchAgain();
    void Dock();

    std::array<CDUIComboBox*, kRows> kinds;
    std::array<CDUIEditBox*, kRows> min, max;
    CDUIStatic* corner; // from the market's upper right
};
