// Two pages that nearly every building has.
#pragma once

#include "dialogs/town/CFStrTabDlg.h"

class CDUIEditBox;
class CDUIListBox;
struct CDUIListBoxItem;

class FStrChiefDlg : public CFStrTabDlg // the owner sets his fee and pays his tax
{
public:
    static constexpr WindowId kId{ 965 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    bool IsOwner() const; // says so when he is not
    void SetFee();
    void PayTax();

    CDUIStatic *feeTitle, *explanationTitle;
    CDUIColorStatic* unit;
    CDUIEditBox *fee, *tax, *explanation;
};

class CFStrInfoDlg : public CFStrTabDlg // owner, fee, money and the taxes of the last years
{
public:
    static constexpr WindowId kId{ 963 };

    const DialogLayout& Layout() const override;
    void Action() override;
    // A guild hall's: in place of the taxes.
    void ShowRanks(const std::u16string& page, std::span<const CDUIListBoxItem> rows);

private:
    void OnCreate() override;

    CDUIEditBox *fee, *money, *owner;
    CDUIStatic* listTitle;
    CDUIListBox* taxes;
    bool showsRanks = false;
};
