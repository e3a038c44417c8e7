// A marble holds one of many mercenaries: the player chooses which.
#pragma once

#include "dialogs/mercenary/SolGallery.h"

#include <span>

class CFSolSelectMarble : public SolGallery
{
public:
    static constexpr WindowId kId{ 930 };

    const DialogLayout& Layout() const override;
    void OpenFor(int32_t marble, std::span<const int32_t> inside);

private:
    void OnCreate() override;
    void ShowDetails() override;
    void AskToUse();
    void Use(int32_t kind);

    CDUIColorStatic* byQuest;
    CDUIButton *accept, *leave;
    int32_t marble = 0; // an item
};
