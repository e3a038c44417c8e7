// Tells everyone what somebody won.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIListView;
class CDUIStatic;
class cltItem;

class CFNotifyCongratulationCashDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 509 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void ShowItem(const cltItem& won, const char16_t* owner, CharId charId);

private:
    void OnCreate() override;
    void Talk();

    CDUIStatic *effectPlace, *title, *notice, *notice2;
    CDUIButton* talk;
    CDUIListView* item;
    // Has this dialog as its owner from OnCreate on; keeps its model between one piece of news and
    // the next.
    DialogModelSet effect;
    // Set by ShowItem; zero or less hides the talk button.
    CharId winner;
    uint32_t start = 0; // client clock
};

// Does nothing unless the item's unique is positive and owner is not null.
void ShowItemGainNotice(const cltItem& item, const char16_t* owner, CharId charId);
