// The battlefield's weather: an arrow flies with the wind, a picture tells of sun or clouds, and rain falls over the
// field.
#pragma once

#include "dialogs/battlefield/MarkerModel.h"
#include "ui/CDialogInterface.h"

struct BFClimate;

class CFBattleFieldClimateInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 619 };

    ~CFBattleFieldClimateInfoDlg() override;
    void SetClimate(const BFClimate& climate);
    void Action() override;

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void DrawHookBefore(int32_t originX, int32_t originY) override;

private:
    void ShowModel(MarkerModel& model, const char* file, Point at);

    MarkerModel arrow, compass, sky;
    float wind = 0; // radians
    bool isKnown = false;
};
