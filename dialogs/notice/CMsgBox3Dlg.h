// The offer of a scroll, for whose service runs out.
#pragma once

#include "dialogs/notice/ScrollOfferDlg.h"

class CMsgBox3Dlg : public ScrollOfferDlg
{
public:
    static constexpr WindowId kId{ 751 };

protected:
    const DialogLayout& Layout() const override;
};
