// A word of advice, with a reward.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListView;
class CDUIStatic;
struct SolAdvice;

class CFSolAdviceDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 661 };

    const DialogLayout& Layout() const override;
    void SetAdvice(const SolAdvice& advice);

private:
    void OnCreate() override;

    // SetAdvice leaves exactly one of these visible, chosen by oldSoldier.
    CDUIImageStatic *back, *oldSoldiersBack;
    CDUIStatic *title, *advice, *rewardTitle, *rewardText;
    // Hidden when the item of the advice yields no name.
    CDUIListView* reward;
};
