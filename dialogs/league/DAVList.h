// How the league's lists of players look alike: tall rows with a tier's badge.
#pragma once

#include <cstdint>

class CDUIListBox;
struct CDUIListBoxItem;

void SetUpDAVList(CDUIListBox& list, int32_t headerHeight);
void ShowDAVTier(CDUIListBoxItem& row, int32_t column, int32_t tier);
