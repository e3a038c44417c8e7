// Announces an invasion, for four seconds.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIStatic;

class CFGMEventIntroRideranDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 759 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Play();

private:
    void OnCreate() override;

    CDUIStatic* place;
    // Held by value, so the models live as long as the dialog.
    DialogModelSet intro;
    // Unsigned, so differences wrap around instead of overflowing.
    uint32_t start = 0;
};
