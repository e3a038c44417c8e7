// The offer of a scroll, for who wants what only it gives.
#pragma once

#include "dialogs/notice/ScrollOfferDlg.h"

class CMsgBox2Dlg : public ScrollOfferDlg
{
public:
    static constexpr WindowId kId{ 747 };

protected:
    const DialogLayout& Layout() const override;
};

void OfferAutoBattle(const CDialogInterface* menu); // above it: the scroll that lets the squad fight by itself
