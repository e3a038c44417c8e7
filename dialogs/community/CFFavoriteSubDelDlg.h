// Asks before a place is forgotten.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFFavoriteSubDelDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 713 };

    const DialogLayout& Layout() const override;
    void Open(int32_t newSlot);

private:
    void Confirm();
    void Cancel();

    CDUIEditBox* name;
    // Set by Open and read by Confirm, so Open has to come before any answer; it is an index into
    // the favorite places.
    int32_t slot = 0;
};
