// A blessing has taken the loss of a defeat upon itself.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListView;
class CDUIStatic;

class CFNotifyBlessAffectDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 746 };

    const DialogLayout& Layout() const override;

    using CDialogInterface::Show;
    void Show(int64_t gold, int32_t kind); // 3 and 4: which blessing

private:
    void OnCreate() override;
    void UseAllRevive();

    CDUIStatic *title, *notice, *notice2;
    CDUIListView* item;
};
