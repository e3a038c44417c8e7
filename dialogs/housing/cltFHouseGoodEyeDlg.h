// A guest studies a piece of furniture: there may be something special about it.
#pragma once

#include "game/housing/HouseGuestMessages.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;
class CFVisualGoodEyeDlg;

class cltFHouseGoodEyeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 575 };

    const DialogLayout& Layout() const override;

    // Has to come before a study, because it sets the piece that will be sent. An unknown item
    // changes nothing.
    void SetGoodEyePiece(int32_t sofum, ItemKind item);
    // Also empties the bar, whichever way it is switched.
    void SetGoodEyeAvailable(bool on);

protected:
    void DrawHookBefore(int32_t originX, int32_t originY) override; // the bar fills

private:
    void OnCreate() override;
    void Study();
    void Call();
    void ShowBar(int32_t length); // 0: none

    CDUIListView* icon;
    CDUIColorStatic *name, *explanation, *nothingLeft;
    CDUIButton *study, *call;
    CDUIImageStatic *barBack, *bar, *barHead, *barTail;
    // Null until Call first needs it.
    CFVisualGoodEyeDlg* helper = nullptr;
    // Sent as it stands when the bar is full.
    PraiseRequest piece;
    bool isStudying = false;
    // Clock at which the study began; read only while isStudying is set.
    uint32_t start = 0;
    // Width of barHead, measured in OnCreate.
    int32_t headWidth = 0;
};
