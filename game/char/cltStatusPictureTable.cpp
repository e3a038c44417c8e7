/*
 * Keeps one entry per status bit and answers lookups by name, mask or shared flags. The
 * constructor makes the entries with mask, name and number; Load then fills in text, effect,
 * smoke, value and behaviour from the table file, matching rows by status name. Lookups return
 * pointers or indexes into this one vector.
 */
#include "game/char/cltStatusPictureTable.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "game/battle/cltSmokeManager.h"
#include "game/common/Texts.h"
#include "game/world/cltEffectManager.h"

#include <algorithm>

cltStatusPictureTable::cltStatusPictureTable()
{
    // Entries are added in bit order, so an entry's index equals its bit number.
    for (int32_t bit = 0; bit < kStatusBits; bit++)
        pictures.push_back({ .mask = StatusFlags::Bit(bit), .name = GetStatusName(bit), .number = bit });
}

bool cltStatusPictureTable::Load()
{
    char16_t status[128], effect[128], smoke[128];
    std::u16string_view behaviour;
    int32_t text, value;
    const auto store = [&]
    {
        // A row whose name leads to no entry is skipped, and entries without a row keep their
        // defaults.
        const int32_t index = FindIndex(FindMask(status));
        if (index < 0)
            return;
        StatusPicture& picture = pictures[size_t(index)];
        picture.text = text;
        picture.effect = GetEffectIndex(effect);
        picture.smoke = FindSmokeKind(smoke);
        picture.value = value;
        picture.behaviour = ParseStatusBehaviour(behaviour);
    };
    return ReadAnyTable(
        u"Magic/PicStatusInfo.ndt", nullptr, store, status, kSkipCell, text, effect, smoke, value, behaviour);
}

int32_t cltStatusPictureTable::FindStatusEntriesByFlags(
    const StatusFlags& flags, const StatusPicture** out, int32_t max) const
{
    int32_t count = 0;
    for (const StatusPicture& picture : pictures)
        if (count < max && picture.mask.Meets(flags))
            out[count++] = &picture;
    return count;
}

StatusFlags cltStatusPictureTable::FindMask(const char16_t* name) const { return FindStatusFlags(name); }

int32_t cltStatusPictureTable::FindIndex(const StatusFlags& mask) const
{
    // The whole mask must be equal here, whereas FindStatusEntriesByFlags and GetText use Meets.
    const auto found = std::ranges::find(pictures, mask, &StatusPicture::mask);
    return mask.IsEmpty() || found == pictures.end() ? -1 : int32_t(found - pictures.begin());
}

const char16_t* cltStatusPictureTable::GetText(const StatusFlags& mask) const
{
    // With several flags set, the entry with the lowest bit supplies the text.
    const auto found = std::ranges::find_if(pictures, [&](auto& picture) { return picture.mask.Meets(mask); });
    return found == pictures.end() ? nullptr : GetText_Magic(found->text);
}

uint32_t ParseStatusBehaviour(std::u16string_view names)
{
    // A word's position is its bit, so the order must follow StatusPicture::Behaviour: MIRROR at
    // position 7 gives 128.
    static constexpr std::u16string_view known[] = { u"NOATTACK", u"NOBEATTACK", u"NOMAGIC", u"NOBEMAGIC",
        u"DRAWHELATHBAR", u"NOUSERCONTROL", u"DAMAGEDIVIDE", u"MIRROR" };
    std::u16string text(names);
    // With spaces gone, "NOATTACK + MIRROR" splits into two known words and gives 1 | 128 = 129;
    // unknown words add nothing.
    std::erase(text, u' ');
    uint32_t bits = 0;
    for (const auto& name : Split(text, u"+"))
        if (const auto found = std::ranges::find(known, name); found != std::end(known))
            bits |= 1u << (found - known);
    return bits;
}
