// Turns a piece of furniture that has just been put down, and asks whether it is to stay there.
#pragma once

#include "ui/CDialogInterface.h"

class FurniturePlacer;

class CFPopupFurnitureRotateDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 552 };        // when one furnishes
    static constexpr WindowId kPreviewId{ 595 }; // when one only tries

    const DialogLayout& Layout() const override;
    void DrawHookBefore(int32_t drawX, int32_t drawY) override;
    // The dialog that opens it keeps the placer and is told what the player answers.
    void Open(FurniturePlacer& newPlacer, Point at, Answer newKeep, Answer newMove, Answer newCancel);

private:
    void OnCreate() override;
    void TurnLeft() { Turn(-1); }
    void TurnRight() { Turn(1); }
    void Turn(int32_t eighths);
    void Reverse();
    void Keep() { End(keep); }
    void Move() { End(move); }
    void Cancel() { End(cancel); }
    void End(const Answer& answer);

    CDUIButton *left, *right, *reverse, *ok, *relocation, *cancelButton;
    FurniturePlacer* placer = nullptr;
    Answer keep, move, cancel;
    uint32_t turnedAt = 0;
};
