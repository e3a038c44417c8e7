/*
 * Fills a page of twelve rows, seven of which show a point counter of the player's own person.
 * Refresh decides which rows are visible and writes their numbers; ShowHelp opens the game helper
 * with a number that depends on the row whose button was clicked.
 */
#include "dialogs/mercenary/CFPointInfoDlg.h"

#include "base/NamedText.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFPointInfoDlg::Layout() const
{
    using D = CFPointInfoDlg;
    static constexpr const char16_t* backs[] = { u"1", u"2", u"3", u"4", u"5", u"6", u"7" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5582, u"imagestatic_titlebg1", kNoMouse),
        Unnamed<CDUIStatic>(5583, u"statictext_title", DT_VCENTER),
        Unnamed<CDUIImageStatic>(5632, u"imagestatic_pointbg%s", Each{ backs }, kNoMouse),
        Bind<&D::captions>(5584, u"statictext_point_%d", From(1)),
        Bind<&D::names>(5596, u"statictext_point_title_%d", From(1)),
        Bind<&D::values>(5608, u"statictext_PointView_%d", From(1), DT_VCENTER),
        Bind<&D::help>(5620, u"button_help_%d", From(1), Click<&D::ShowHelp>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/PersonalInfo/DLG_PointInfo.ddf",
        .dialog = u"dialog_PointInfo",
        .controls = controls,
    };
    return layout;
}

// Each counter has its row; the other rows are no longer used.
void CFPointInfoDlg::Refresh()
{
    // Paired by position: row 3 shows kind 2, row 6 kind 5 and row 12 kind 10. Both lists must
    // keep the same length.
    static constexpr int32_t rows[] = { 3, 4, 6, 9, 10, 11, 12 }, kinds[] = { 2, 4, 5, 6, 7, 8, 10 };
    const cltPersonInfoChild* const person = FindOwnPerson();
    for (int32_t row = 1; row <= kRows; row++)
    {
        const auto counter = std::find(std::begin(rows), std::end(rows), row);
        const bool isUsed = counter != std::end(rows);
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ captions[row - 1], names[row - 1], values[row - 1], help[row - 1] })
            control->SetVisible(isUsed);
        char16_t number[32];
        // isUsed is tested first because for an unused row counter is the end of rows, and kinds
        // would be read past its last entry. Without an own person the number is 0.
        FormatGroupedNumber(
            isUsed && person ? person->GetRewardPoints(kinds[counter - rows]) : 0, number, std::size(number));
        values[row - 1]->SetText(number);
    }
}

void CFPointInfoDlg::ShowHelp(int32_t row)
{
    // The row is counted from 0 here, while the names in the layout count from 1: button_help_9
    // gives 8.
    constexpr int32_t kRowNine = 8, kRowTen = 9;
    ShowGameHelper(row == kRowNine ? 200 : row == kRowTen ? 203 : 405);
}
