#pragma once

#include <cstdint>

class CDUIComboBox;

// Fills the boxes with the item types and items whose names hold the text, which becomes lower case. Answers the count.
int32_t SearchItemsByName(char16_t* text, int32_t capacity, CDUIComboBox* types, CDUIComboBox* items, bool showResult,
    bool all, bool tradableOnly);
