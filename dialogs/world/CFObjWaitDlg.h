// Counts down the seconds while the player waits for an answer. Whoever opened it closes it.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIStatic;

class CFObjWaitDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 229 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void StartWait(int32_t seconds, int32_t kind, int32_t newMode); // 0 seconds: no countdown

private:
    void OnCreate() override;

    CDUIStatic* title;
    CDUIEditBox* line;
    int32_t length = 0; // seconds
    int32_t mode = 0;
    uint32_t start = 0; // client clock
};
