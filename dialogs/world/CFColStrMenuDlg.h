// The colosseum's buildings: a button for each.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

// Holds the kind of building at each of nine places, next to the button with the same index.
class CFColStrMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 305 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    void SetStructures(const uint8_t* kinds); // nine; a 0 changes nothing
    // Has to follow SetStructures, which stores the kinds but leaves the buttons as they are.
    void RefreshButtons();

private:
    static constexpr int32_t kPlaces = 9;

    void OpenFacility(int32_t place);
    void SwitchOff();

    std::array<CDUIButton*, kPlaces> buttons;
    std::array<uint8_t, kPlaces> structures{};
};
