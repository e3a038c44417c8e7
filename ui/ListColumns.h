// Gives a list other columns than its dialog's table did; and the bars that lists have behind the chosen row.
#pragma once

#include "ui/DialogForm.h"

class CDUIListBox;

inline constexpr int32_t kRestOfList = -1; // a column's width: what the others leave
void SetColumns(CDUIListBox& list, Columns columns);
void SetSelectionBar(CDUIListBox& list, const SelectionBar& bar);

inline constexpr SelectionBar kBar275 = { u"DUI/Common/Common_SelectListBox_275X18_00_000.TGA", { 0, 0, 275, 18 } };
inline constexpr SelectionBar kBar350 = { u"DUI/Image/SelectBG_350X18_00_000.TGA", { 0, 0, 350, 18 } };
inline constexpr SelectionBar kBar304 = { u"DUI/Image/PGameInfo_304X18_00_000_SelectList.tga", { 0, 0, 304, 18 } };
inline constexpr SelectionBar kLetterBar = { u"DUI/Image/LetterSelectBG_512X32_00_000.tga", { 0, 0, 512, 32 } };
inline constexpr SelectionBar kBar363 = { u"DUI/Image/SelectBG_363X36_00_000.TGA", { 0, 0, 363, 36 } };
inline constexpr SelectionBar kDivisionBar = { u"DUI/Image/image_230x50_l_division_choice_00.tga", { 0, 0, 230, 50 } };
inline constexpr SelectionBar kFriendBar = { u"DUI/Image/image_256X32_00_000_friendguildselect.tga",
    { 1, 1, 243, 18 } };
inline constexpr SelectionBar kGuildBar = { u"DUI/Image/image_256X32_00_000_friendguildselect.tga", { 0, 0, 243, 18 } };
