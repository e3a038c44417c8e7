// What a thing is offered for, and what it was sold for.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class CDUIListView;

class CFMarketPriceInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 86 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void ShowItemPrice(int32_t unique, int32_t variant, int32_t grade);

private:
    void OnCreate() override;

    CDUIListBox* offers;
    CDUIColorStatic* name;
    CDUIListView* picture;
    int32_t shownUnique = 0;
    uint32_t lastQuestion = 0;
    bool isAnswered = false;
    int64_t ownPrice = 0; // the market's, as it is listed
};
