/*
 * Prepares what players typed for the lists: it filters words, replaces others by the client's
 * table, and shortens text without splitting a code in braces.
 */
#include "dialogs/community/PostText.h"

#include "game/cltClient.h"
#include "present/cltWordFilter.h"

std::u16string WithoutBadWords(std::u16string text)
{
    cltWordFilter().IsTextAllowed(text.data());
    return text;
}

std::u16string WithEmoticons(std::u16string_view typed)
{
    // Room for 511 characters and the closing zero; what is longer is cut off here.
    char16_t text[512] = {};
    typed.substr(0, std::size(text) - 1).copy(text, std::size(text) - 1);
    pclClient->ReplaceFilteredWords(text, int32_t(std::size(text)));
    return text;
}

std::u16string CutText(std::u16string_view text, size_t max)
{
    std::u16string_view cut = text.substr(0, max);
    const size_t opened = cut.rfind(u'{');
    // "ab{12}cd" cut to 4 is "ab{1", whose code is still open, so "ab" is left. Text that was
    // short enough keeps even a lone brace.
    if (cut.size() < text.size() && opened != cut.npos && cut.find(u'}', opened) == cut.npos)
        cut = cut.substr(0, opened);
    return std::u16string(cut);
}
