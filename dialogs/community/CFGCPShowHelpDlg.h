// How to feed the creature.
#pragma once

#include "ui/CDialogInterface.h"

class CFGCPShowHelpDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 927 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
};
