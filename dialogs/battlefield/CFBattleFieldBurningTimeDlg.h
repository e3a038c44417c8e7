// How long the burning time of the battlefields still lasts.
#pragma once

#include "dialogs/battlefield/FieldRoomTexts.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;

class CFBattleFieldBurningTimeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 646 };

    // A later call replaces both the total and the running countdown.
    void SetBurningTime(int32_t newTotal, int32_t elapsed); // milliseconds

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Action() override;

private:
    CDUIImageStatic* gauge;
    CDUIColorStatic* time;
    // The first is the width of the full gauge, the second the whole time in milliseconds, against
    // which the rest is measured.
    int32_t fullWidth = 0, total = 0;
    FieldCountdown countdown;
};
