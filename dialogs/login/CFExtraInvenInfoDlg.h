// Which of the four extra bags does the item that was used open, or keep open longer?
#pragma once

#include "game/item/UseItemRecord.h"
#include "ui/CDialogInterface.h"

class CDUIImageStatic;
class CDUIStatic;

class CFExtraInvenInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 434;

    const DialogLayout& Layout() const override;
    void Action() override { ShowBags(); }

    void Open(const UseItemRecord& newItem);

private:
    static constexpr int32_t kBags = 4;

    void Choose(int32_t bag);
    void AskToApply();
    void Apply(int32_t bag);
    void ShowBags();

    CDUIButton* apply;
    CDUIImageStatic* backs[kBags];
    CDUIStatic* infos[kBags];
    UseItemRecord item;
    int32_t chosen = -1;
};
