// A thing that shows a guest which pieces are worth studying.
#pragma once

#include "ui/CDialogInterface.h"

class CFVisualGoodEyeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 600 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void Use();
};
