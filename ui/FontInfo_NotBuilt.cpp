/*
 * Definitions of FontInfo that hold no fonts: each call goes to NOT_BUILT, and the lookups return
 * what it yields.
 */
#include "core/NotBuilt.h"
#include "ui/FontInfo.h"

FontInfo& FontInfo::Get()
{
    NOT_BUILT("get of font info");
    // Get returns a reference, so it needs an object that outlives the call; all callers share
    // this one.
    static FontInfo none;
    return none;
}
const char16_t* FontInfo::GetFontFace(int32_t) { return NOT_BUILT("get font face of font info"); }
int32_t FontInfo::GetFontSizeValue(int32_t) { return NOT_BUILT("get font size value of font info"); }
const char16_t* FontInfo::GetFontFile(int32_t) { return NOT_BUILT("get font file of font info"); }
int32_t FontInfo::SlotOfKey(const char16_t*) { return NOT_BUILT("slot of key of font info"); }
int32_t FontInfo::SlotOfFontId(int32_t) { return NOT_BUILT("slot of font id of font info"); }
const FontInfo::Slot* FontInfo::Find(int32_t) { return NOT_BUILT("find of font info"); }
