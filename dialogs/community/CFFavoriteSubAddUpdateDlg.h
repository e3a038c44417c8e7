// Asks whether a place is to be remembered, or for longer.
#pragma once

#include "core/Geometry.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;

class CFFavoriteSubAddUpdateDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 711 };
    enum Mode : int32_t
    {
        kAdd,    // where the player stands
        kExtend, // a place of the list
    };

    const DialogLayout& Layout() const override;
    void Open(int32_t newMode, int32_t newSlot);

private:
    bool Prepare();
    void Confirm();
    void Cancel();
    void Store();

    CDUIColorStatic *title, *subtitle, *warning;
    CDUIEditBox* mapName;
    int32_t mode = kAdd, slot = 0, map = 0;
    Point place;
};
