// The league's hot hour: for how long matches still bring more.
#pragma once

#include "net/records/DAVLeague.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFLOABurningTimeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 918 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void SetBurning(const DAVBurningTime& told);

private:
    void OnCreate() override;

    CDUIImageStatic* gauge = nullptr;
    CDUIColorStatic* caption = nullptr;
    int32_t fullWidth = 0;
    DAVBurningTime time;
};
