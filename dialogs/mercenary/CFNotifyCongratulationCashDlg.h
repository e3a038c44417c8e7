// Tells everyone what somebody won.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIListView;
class CDUIStatic;
class cltItem;

class CFNotifyCongratulationCashDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 509;

    const DialogLayout& Layout() const override;
    void Action() override;

    void ShowItem(const cltItem& won, const char16_t* owner, int32_t charId);

private:
    void OnCreate() override;
    void Talk();

    CDUIStatic *effectPlace, *title, *notice, *notice2;
    CDUIButton* talk;
    CDUIListView* item;
    DialogModelSet effect;
    int32_t winner = 0;
    uint32_t start = 0; // client clock
};

void ShowItemGainNotice(const cltItem& item, const char16_t* owner, int32_t charId);
