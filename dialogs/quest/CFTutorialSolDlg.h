// Somebody who wanders offers himself as the hero's first mercenary.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFTutorialSolDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 785 };

    const DialogLayout& Layout() const override;

    void ShowForNpc(int32_t npcKind);

private:
    void OnCreate() override;
    void Employ();

    CDUIColorStatic* words;
    CDUIButton* employ;
    uint16_t code = 0, kind = 0; // of the offer
};
