// Which of the four extra bags does the item that was used open, or keep open longer?
#pragma once

#include "game/item/PickedItem.h"
#include "game/item/UseItemRecord.h"
#include "ui/CDialogInterface.h"

class CDUIButton;
class CDUIImageStatic;
struct cltItem;

class CFExtraInvenInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 434 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override { ShowBags(); }
    void Open(const PickedItem& item);

private:
    static constexpr int32_t kBags = 4;

    const cltItem* FindUsed() const; // null when it is gone
    void Choose(int32_t bag);
    void AskToApply();
    void Apply(int32_t bag);
    void ShowBags();

    CDUIButton* apply;
    CDUIImageStatic* backs[kBags];
    CDUIStatic* infos[kBags];
    int32_t chosen = -1;
    PickedItem used;
};
