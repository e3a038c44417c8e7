// How many of a thing the player has had from packs, and when it is sure to be a better one.
#pragma once

#include "dialogs/item/PackProgress.h"

class CDUIImageStatic;

class CFConfirmRewardItemDlg : public PackProgress
{
public:
    static constexpr WindowId kId{ 1024 };

    const DialogLayout& Layout() const override;
    void ShowRewardProgress(int32_t pack, bool full);

private:
    void ShowBar(int32_t opened, int32_t needed) override;

    CDUIImageStatic* bar;
};
