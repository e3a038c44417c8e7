// What players write on boards and in letters, as the lists show it: emoticons as codes, which a list draws as pictures
// (CDUIListBoxItem::SetColumnEmoticons).
#pragma once

#include <string>

std::u16string WithoutBadWords(std::u16string text);
std::u16string WithEmoticons(std::u16string_view typed);
// At most so many characters, and not half a code.
std::u16string CutText(std::u16string_view text, size_t max);
