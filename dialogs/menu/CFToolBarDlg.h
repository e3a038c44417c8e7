// The thin bar at the lower edge: money, the squad's strength, date and server.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFToolBarDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 2 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetServerName(const char16_t* text);
    void SetDateText(const char16_t* text);

private:
    void OnCreate() override;

    CDUIStatic *date, *server, *money, *strength;
};
