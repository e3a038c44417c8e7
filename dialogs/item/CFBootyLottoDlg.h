// What a stake brought: an item, how many, and how many more.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListView;
class CDUIStatic;

class CFBootyLottoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 648 };

    void SetLottoItem(int32_t newUnique, int32_t newCount);
    void SetLottoBonus(int32_t newBonus);
    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; }

private:
    void Leave();

    int32_t unique = 0, count = 0, bonus = 0;
    CDUIStatic* name = nullptr;
    CDUIStatic* baseText = nullptr;
    CDUIStatic* bonusText = nullptr;
    CDUIListView* icon = nullptr;
};
