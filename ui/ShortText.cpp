/*
 * Cuts a text from its end until it fits a width, measured by the list's dialog with the look of
 * the list's element 0.
 */
#include "ui/ShortText.h"

#include "ui/CDUIDialog.h"
#include "ui/CDUIListBox.h"

std::u16string Shorten(const CDUIListBox& list, const std::u16string& text, int32_t room, std::u16string_view dots)
{
    const CDUIElement* const look = list.GetElement(0);
    // Without an element 0 there is nothing to measure with: every text counts as fitting and
    // comes back whole.
    const auto fits = [&](const std::u16string& part)
    { return !look || list.GetDialog()->GetTextWidth(part.c_str(), *look) <= room; };
    std::u16string shown = text;
    // Each try cuts the original text anew, so the dots do not pile up: "Abcdef" becomes
    // "Abcde...", then "Abcd...". It stops at one character with dots, even if that is still too
    // wide; a text of one character or none stays as it is.
    for (size_t length = text.size(); length > 1 && !fits(shown);)
        shown = text.substr(0, --length).append(dots);
    return shown;
}
