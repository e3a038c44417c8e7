// The scene behind the front screens: a model over the whole window, and a figure that moves before it. The creation of
// characters shows each job's own.
#pragma once

#include "scenegraph/NiActorManager.h"
#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFNIFBackDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 762 };
    static constexpr int32_t kNone = -1;

    ~CFNIFBackDlg() override;

    void Show() override;
    void ShowLoginScene(); // also when another screen has put its own there

    // Of the edition's list of models; an unknown one changes nothing.
    void SetBackground(int32_t index);
    void DetachBackground();
    void SetCharacter(int32_t index); // an unknown one leaves the place empty
    void ClearCharacter();

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Action() override;

private:
    CDUIStatic *backgroundPoint, *characterPoint;
    NiPointer<NiAVObject> background;
    NiPointer<NiActorManager> character;
    int32_t backgroundIndex = kNone;
    float characterStart = 0, introLength = 0; // seconds; the figure comes in, and then stands there
};
