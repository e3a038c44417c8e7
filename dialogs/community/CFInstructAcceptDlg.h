// Another player offers to teach something.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFInstructAcceptDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 194 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override; // the offer has come

private:
    void OnCreate() override;
    void Accept();
    void Refuse();

    CDUIColorStatic* message;
};
