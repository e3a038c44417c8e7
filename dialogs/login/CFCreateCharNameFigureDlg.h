// The second step of a new hero: man or woman, face, hair and name.
#pragma once

#include "dialogs/login/HeroFigure.h"
#include "dialogs/login/HeroStage.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIStatic;

// Holds the choices of this step as plain state (isMan, family, kind) beside the figure and the
// stage, so the two sexes share one set of methods.
class CFCreateCharNameFigureDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 761 };

    void Show() override;
    void Hide() override;

    // After Show: the families of special heroes, and the kind that was chosen.
    void Configure(bool kestro, bool bow, int32_t newKind);
    void SetBackdrop(int32_t scene);
    // Only stores the flag; nothing is redrawn by this call.
    void SetJumping(bool on) { jumping = on; }

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Action() override;

private:
    // Faces and hair styles count per sex, since women and men have button arrays of their own;
    // the colours are one set for both.
    static constexpr int32_t kFaces = 6, kHairStyles = 9, kColours = 3;
    enum Family
    {
        kRegular,
        kKestro,
        kBow,
    };

    // What the player does
    void ChooseMan() { SetSex(true); }
    void ChooseWoman() { SetSex(false); }
    void SetSex(bool man);
    void ChooseFace(int32_t face);
    void ChooseHair(int32_t hair);
    void ChooseColour(int32_t newColour);
    void CheckName();
    void AskToMake();
    void GoBack();

    bool IsNameFine();
    void ShowChoices();
    void ShowModel();
    void PlayVoice() const;

    // These pointers have no initial value, so nothing may read them before the controls are
    // bound.
    CDUIButton *man, *woman, *newMan, *newWoman, *bowWoman, *turnAndZoom[4];
    CDUIButton *womenFaces[kFaces], *menFaces[kFaces], *womenHair[kHairStyles], *menHair[kHairStyles];
    CDUIButton* colours[kColours];
    CDUIEditBox* name;
    CDUIImageStatic *titleBack, *decorations[2];
    CDUIStatic* title;

    Family family = kRegular;
    int32_t kind = 0, backdrop = -1;
    bool isMan = true, jumping = false;
    HeroFigure figure;
    // Takes the dialog while it is still being constructed. As the last member it is built after
    // the fields above and destroyed before them.
    HeroStage stage{ *this };
};
