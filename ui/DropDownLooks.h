// How lists that drop down look where their layout's own look is not meant.
#pragma once

#include "ui/CDUIComboBox.h"

#include <initializer_list>

inline void MakeRowsTall(std::initializer_list<CDUIComboBox*> lists)
{
    constexpr int32_t pixels = 17;
    for (CDUIComboBox* const list : lists)
        list->SetItemHeight(pixels);
}

inline void UseNewDropDownArt(std::initializer_list<CDUIComboBox*> lists)
{
    for (CDUIComboBox* const list : lists)
    {
        list->SetArrow(u"DUI/Button/New_Button_Dropdown_16X16.TGA", { 16, 16 });
        list->SetThirdElementTexture(u"DUI/Common/New_Dropdown_BG_174X4_20_4.TGA");
    }
}
