// Where to shoot, or to dive: a light runs over the five places until the player stops it.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIImageStatic;
class CDUIStatic;

class CFWorldCupEventSelectPosDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 883 };
    static constexpr int32_t kPlaces = 5;

    const DialogLayout& Layout() const override;
    void Action() override;
    void StartSelection(bool attacking);
    void StopSelection() { isRunning = false; }
    void SetPositionScores(const int32_t (&values)[kPlaces], bool attacking);
    int32_t GetSelection() const { return lit; } // 0..4

private:
    void OnCreate() override;
    void Light(int32_t place, bool on);

    std::array<CDUIImageStatic*, kPlaces> places;
    std::array<CDUIStatic*, kPlaces> scores;
    std::array<Rect, kPlaces> rects; // as laid out
    CDUIImageStatic *gauge, *gaugeBack;
    CDUIStatic *title, *explanation;
    bool isRunning = false;
    int32_t lit = 0;
    uint32_t started = 0, stepped = 0;
};
