// Asks once more before things go into the gauge.
#pragma once

#include "game/item/ItemEntry.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <span>
#include <vector>

// Declares the confirmation window, which is filled and shown by SetItems and keeps its own copies
// of the entries until Accept.
class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;

class FItemSynthesizeConfirm : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1005 };

    const DialogLayout& Layout() const override;
    void SetItems(std::span<const ItemEntry> newItems);

private:
    // Sizes the control arrays and caps what SetItems keeps; FItemRotationSynthesizeRegist allows
    // as many picks.
    static constexpr int32_t kMax = 5;

    void OnCreate() override { CentreOnScreen(); }
    void Accept();

    std::array<CDUIImageStatic*, kMax> backs;
    std::array<CDUIListView*, kMax> icons;
    CDUIColorStatic *text, *warning;
    std::vector<ItemEntry> items;
};
