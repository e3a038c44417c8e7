// The player waits for his turn to travel: where to, and how many wait with him.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFWarpReserveStateDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 433 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetReservation(int32_t index, int32_t count); // a place of the map positions

private:
    void OnCreate() override;
    bool ShowText();
    void Cancel();
    void Ask(uint8_t action);

    CDUIStatic* line;
    int32_t reservation = -1, waiting = 0;
    uint32_t lastRequest = 0; // client clock
};
