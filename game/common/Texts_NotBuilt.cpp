/*
 * Gives the text functions bodies that report "texts" through NOT_BUILT and load or look up
 * nothing.
 */
#include "core/NotBuilt.h"
#include "game/common/Texts.h"

bool LoadTextTables() { return NOT_BUILT("texts"); }

// Returns the word for an unknown text and no null, because callers such as TextId make a string
// view of the pointer at once.
const char16_t* GetText(int32_t, int32_t)
{
    NOT_BUILT("texts");
    return u"NULL";
}

// TextId compares this result with NULL and then falls back to its own Korean words.
const char16_t* GetTextByKey(const char16_t*, int32_t)
{
    NOT_BUILT("texts");
    return u"NULL";
}

bool HasText(int32_t, int32_t) { return NOT_BUILT("texts"); }

int32_t GetTextCount_TBSMission() { return NOT_BUILT("texts"); }

const char16_t* GetRandomCharDialogText()
{
    NOT_BUILT("texts");
    return u"NULL";
}

char16_t* ResolveTextRef(char16_t*, size_t, const char16_t*) { return NOT_BUILT("texts"); }

char16_t* ResolveTextRefInPlace(char16_t (&)[32]) { return NOT_BUILT("texts"); }

void ResolveEncodedText(const char16_t*, char16_t*, size_t) { NOT_BUILT("texts"); }

void CopyCharacterName(const char16_t*, char16_t*, size_t) { NOT_BUILT("texts"); }
