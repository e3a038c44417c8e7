// For game makers: fills the fields of the bingo event by hand.
#pragma once

#include "ui/CDialogInterface.h"

class CFDorvDevDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 780;

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void FillField(int32_t field);
    void EmptyAllBoards();
    void ShowReward();

    CDUIButton *emptying, *reward;
};
