// A word from the operators, at the top of the screen.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFNoticeAdminDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 37 };

    const DialogLayout& Layout() const override;
    void Show() override;

    void SetMessage(const char16_t* text); // none: the line goes

private:
    void OnCreate() override;

    CDUIColorStatic* message;
    bool enabled = true;
};
