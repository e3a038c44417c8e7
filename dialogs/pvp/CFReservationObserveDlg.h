// The player will watch a fight as soon as it begins.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFReservationObserveDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 438 };
    // Stored in a signed byte, so that kNone lies below each real kind and a test for less than 0
    // finds it.
    enum Competition : int8_t
    {
        kNone = -1,
        kLeague = 5,
        kWeekly = 9,
        kChampions = 10,
        kCombat = 12,
    };

    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; }
    void SetReservation(const char16_t* text, int8_t newKind, int8_t newValue);

private:
    void OnCreate() override;
    void Cancel();

    CDUIEditBox* context = nullptr;
    // Both start at -1 and are set together by SetReservation; Cancel needs both at 0 or above.
    int8_t kind = kNone, value = -1;
};
