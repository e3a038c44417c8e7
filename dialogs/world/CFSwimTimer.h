// How long the player can still stay in the water: two digits, and a gauge that rises.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFSwimTimer : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 273 };

    const DialogLayout& Layout() const override;
    void Hide() override;
    void DrawHookBefore(int32_t originX, int32_t originY) override;

    void Start(int32_t seconds, bool inWater); // on land it ends

private:
    void OnCreate() override;
    void Update();

    CDUIStatic *gauge, *tens, *units;
    Rect fullGauge;
    int32_t total = 0;  // milliseconds; 0: it does not run
    uint32_t start = 0; // client clock
};
