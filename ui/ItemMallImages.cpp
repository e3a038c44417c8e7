/*
 * Shows one cell of a sheet of equal cells in an image control; both setters choose sheet and
 * cell, and ShowCell does the rest.
 */
#include "ui/ItemMallImages.h"

#include "core/Format.h"
#include "game/common/Language.h"
#include "ui/CDUIImageStatic.h"

static void ShowCell(CDUIImageStatic& image, const std::u16string& sheet, int32_t column, int32_t row, Size cell)
{
    const int32_t x = column * cell.width, y = row * cell.height;
    image.SetTexture(sheet.c_str());
    image.SetTextureRect({ x, y, x + cell.width, y + cell.height });
    image.Refresh();
}

void SetItemMallImage(int32_t icon, CDUIImageStatic* image)
{
    if (icon < 0 || !image)
        return;
    // Icon 207 is cell 7 of sheet 02: column 1, row 2, so its rectangle begins at 133, 196.
    const int32_t cell = icon % 100;
    ShowCell(*image, Format(u".\\LANG\\%s\\NGImg\\ITEMMALL%02d.tga", GetLanguageFolder(), icon / 100), cell % 3,
        cell / 3, { 133, 98 });
}

bool SetItemMallRibbon(const char16_t* text, CDUIImageStatic* image)
{
    static constexpr std::u16string_view marks = u"NHP"; // new, hot, package
    if (!text || !image)
        return false;
    // Just the first character counts. Other text leaves the image unchanged, and the answer is
    // still true.
    if (const size_t cell = marks.find(*text); *text && cell != marks.npos)
        ShowCell(*image, u".\\NGImg\\itemribon_40X55.tga", int32_t(cell), 0, { 40, 55 });
    return true;
}
