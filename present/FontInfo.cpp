/*
 * Reads the font table of the player's language when a getter first needs it and sorts its rows
 * into fixed slots by their key. The getters answer from these slots; SlotOfKey and SlotOfFontId
 * search only the built-in list and need no table.
 */
#include "present/FontInfo.h"

#include "base/ReadTable.h"
#include "game/common/Language.h"

namespace
{
    struct Key
    {
        const char16_t* name;
        int32_t fontId;
    };

    // By slot. Fonts 0 to 15 have a slot of their own; those of the interface have none.
    constexpr Key kKeys[FontInfo::kSlots] = {
        { u"FI_FREETYPE", 16 },
        { u"DUI_INTERFACE", 16 },
        { u"DUI_STATIC_SIZE15", 16 },
        { u"DUI_STATIC_SIZE14", 16 },
        { u"DUI_STATIC", 16 },
        { u"BRAXEL13", 0 },
        { u"BRAXEL13_BOLD", 1 },
        { u"BRAXEL15", 2 },
        { u"BRAXEL15_BOLD", 3 },
        { u"BRAXEL18", 4 },
        { u"BRAXEL_END", 5 },
        { u"DOTUM20", 6 },
        { u"DOTUM20_BOLD", 7 },
        { u"DOTUM11", 8 },
        { u"DOTUM11_BOLD", 9 },
        { u"DOTUM30", 10 },
        { u"DOTUM30_BOLD", 11 },
        { u"DOTUM7_BOLD", 12 },
        { u"DOTUM15_BOLD", 13 },
        { u"DOTUM25_BOLD", 14 },
        { u"DOTUM38_BOLD", 15 },
    };
}

FontInfo& FontInfo::Get()
{
    static FontInfo info;
    return info;
}

const FontInfo::Slot* FontInfo::Find(int32_t slot)
{
    if (!loaded)
    {
        char16_t key[64], face[256], file[256], freeType[16];
        int32_t size;
        // Runs for a row once its columns are in the buffers above, and copies them, as the next
        // row uses the same buffers. A row with an unknown key is skipped.
        const auto keep = [&]
        {
            const int32_t row = SlotOfKey(key);
            if (row < kSlots)
                slots[size_t(row)] = { face, file, size, std::u16string_view(freeType) == u"TRUE" };
        };
        // If reading fails, this stays false and the next getter tries again.
        loaded = ReadTable(LanguagePath(u"Font/FontInfo.ndt"), nullptr, keep, key, face, size, freeType, file);
    }
    // The 21 that the searches return for "none" ends here as null, which the getters turn into an
    // empty text or 0.
    return slot >= 0 && slot < kSlots ? &slots[size_t(slot)] : nullptr;
}

const char16_t* FontInfo::GetFontFace(int32_t slot)
{
    const Slot* const found = Find(slot);
    return found ? found->face.c_str() : u"";
}

int32_t FontInfo::GetFontSizeValue(int32_t slot)
{
    const Slot* const found = Find(slot);
    return found ? found->size : 0;
}

const char16_t* FontInfo::GetFontFile(int32_t slot)
{
    const Slot* const found = Find(slot);
    return found ? found->file.c_str() : u"";
}

int32_t FontInfo::SlotOfKey(const char16_t* key)
{
    for (int32_t slot = 0; key && slot < kSlots; slot++)
        if (std::u16string_view(kKeys[slot].name) == key)
            return slot;
    return kSlots;
}

int32_t FontInfo::SlotOfFontId(int32_t id)
{
    // The first match counts: id 0 gives slot 5, while 16, which stands five times, gives slot 0.
    for (int32_t slot = 0; slot < kSlots; slot++)
        if (kKeys[slot].fontId == id)
            return slot;
    return kSlots;
}
