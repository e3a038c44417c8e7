// Invites a player without a hero to make one. The choice of heroes waits below.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFNotifyMakeCharDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 968 };

    void SetTexts(bool keepsChars); // another hero may be in keeping

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void OnDestroy() override;
    void Action() override;

private:
    void MakeHero();

    CDUIStatic *title, *notice;
    CDUIButton* ok;
};
