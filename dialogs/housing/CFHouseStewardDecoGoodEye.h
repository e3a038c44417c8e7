// The pieces of the house that are worth praise.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <span>
#include <vector>

// Forward declarations are enough here, as the class holds only pointers to these controls.
class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;

class CFHouseStewardDecoGoodEye : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 593 };

    const DialogLayout& Layout() const override;
    // Replaces the whole list and shows the dialog, or closes it if no number passes the filter.
    void SetGoodEyeList(std::span<const int16_t> numbers);

private:
    static constexpr int32_t kRows = 10;

    void ShowRows();
    void Select(int32_t row);
    void Ask();

    std::array<CDUIImageStatic*, kRows> slots;
    std::array<CDUIListView*, kRows> icons;
    std::array<CDUIColorStatic*, kRows> names;
    Pager pager;
    // Record numbers, not pointers, so they may outlast the records they name.
    std::vector<int16_t> pieces;
};
