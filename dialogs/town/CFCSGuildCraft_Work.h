// The order that the guild works on, and who has done how much of it.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class NGuildUnit;

class CFCSGuildCraft_Work : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 716 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void OnCreate() override;
    void FillContributions(NGuildUnit& guild);
    void AskToCancel();

    CDUIColorStatic *order, *progress;
    CDUIListBox* contributions;
    CDUIButton* cancel;
};
