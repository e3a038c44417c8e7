// How many packs of a kind the player has opened, and when there is a bonus.
#pragma once

#include "dialogs/item/PackProgress.h"

class CDUIImageStatic;

class CFGetPackBonusItemDlg : public PackProgress
{
public:
    static constexpr WindowId kId{ 234 };

    const DialogLayout& Layout() const override;
    void UpdatePackBonus(int32_t pack);

private:
    void ShowBar(int32_t opened, int32_t needed) override;

    CDUIImageStatic *bar, *head, *tail;
};
