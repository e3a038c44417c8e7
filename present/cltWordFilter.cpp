/*
 * Searches a lower-case copy of a text for the words of the language's list and masks what it
 * finds in the caller's buffer; the list is read at the first call and kept.
 */
#include "present/cltWordFilter.h"

#include "base/ReadTable.h"
#include "core/Case.h"
#include "core/Format.h"
#include "game/cltClientConfig.h"
#include "game/common/Language.h"

#include <algorithm>
#include <string>
#include <vector>

static std::vector<std::u16string> LoadWords()
{
    std::vector<std::u16string> words;
    std::u16string word;
    ReadTable(
        Format(u"LANG/%s/Mirror.ndt", GetLanguageFolder()), nullptr,
        [&]
        {
            // An empty word would match at every position, and the search in IsTextAllowed, which
            // moves on by the word's length, would never end.
            if (!word.empty())
                words.push_back(LowerCase(word));
        },
        word);
    return words;
}

bool cltWordFilter::IsTextAllowed(char16_t* text, bool forced, bool detectOnly)
{
    static const std::vector<std::u16string> words = LoadWords();
    if (!forced && !GetClientConfig().filteringType)
        return true;
    if (!text)
        return false;
    const std::u16string lower = LowerCase(text); // as long as the text
    bool allowed = true;
    // The masks go into the text and not into this copy, so a word that overlaps another one is
    // still found.
    for (const std::u16string& word : words)
        for (size_t at = lower.find(word); at != lower.npos; at = lower.find(word, at + word.size()))
        {
            allowed = false;
            if (!detectOnly)
                std::fill_n(text + at, word.size(), u'#');
        }
    return allowed;
}
