// A new name for a place that the player remembers.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIIMEEditBox;

class CFFavoriteSubNameUpdateDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 712 };

    const DialogLayout& Layout() const override;
    void Open(int32_t newSlot);

private:
    void OnCreate() override;
    void Confirm();
    void Cancel();

    CDUIIMEEditBox* name;
    int32_t slot = 0;
};
