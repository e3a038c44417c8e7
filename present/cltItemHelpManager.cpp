/*
 * Decides whether the player is due an explanation of something he meets, and finds its text. The
 * table is read once into entries; ShowItemHelp asks CheckHelp, which also notes the time of
 * sending, and then adds a letter that carries the type and id. GetHelpText finds the entry by
 * that same pair.
 */
#include "present/cltItemHelpManager.h"

#include "base/ReadTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltLetterUnit.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "present/cltTextMotion.h"

#include <algorithm>

cltItemHelpManager::cltItemHelpManager()
{
    // The place of a name here is its number in ItemHelp, so both have to keep the same order:
    // EVENT_MAGICCONTINUE is 6, as is kHelpLastingMagic.
    static constexpr std::u16string_view types[] = { u"EVENT_GETITEM", u"EVENT_SOLDIE", u"EVENT_SOLUPGRADE",
        u"EVENT_CHARLEVELUP", u"EVENT_SOLLEVELUP", u"EVENT_CHARBLACKOUT", u"EVENT_MAGICCONTINUE", u"EVENT_DONATION",
        u"EVENT_GETMONSTERINFO", u"EVENT_MAKEGUILD", u"EVENT_MAKEITEM", u"EVENT_NOTICEMONSTERSTRATEGY",
        u"EVENT_NOTICEMONSTERIMMUNE", u"EVENT_NOTICESHADOWDUNGUN", u"EVENT_BATTLEDIRECTION", u"EVENT_NOTICELOD",
        u"EVENT_SOLGET" };
    std::u16string_view type, remark;
    int32_t seconds;
    Entry entry;
    ReadTable(
        u"Item/Help/ItemHelp.ndt", nullptr,
        [&]
        {
            const auto* const found = std::ranges::find(types, type);
            if (found == std::end(types) || entries.size() >= kEntries)
                return false; // what follows is not looked at
            entry.type = int32_t(found - types);
            // The limit keeps the product within 32 bits: 4,000,000 seconds are 4,000,000,000 ms,
            // and 4,294,967,295 would still fit.
            entry.delay = uint32_t(std::clamp(seconds, 0, 4'000'000)) * 1000;
            entries.push_back(entry);
            return true;
        },
        type, entry.id, remark, entry.maximumLevel, seconds, entry.helpText, entry.messageText);
}

const cltItemHelpManager::Entry* cltItemHelpManager::Find(int32_t type, int32_t id) const
{
    // One bit for each type whose entries are told apart by id. For the others the id is ignored
    // and the first entry of the type is taken: type 11 has its bit, type 1 has not.
    constexpr uint32_t kAboutOneThing = 1 << 0 | 1 << 3 | 1 << 4 | 1 << 6 | 1 << 8 | 1 << 11 | 1 << 12;
    constexpr int32_t kLastItem = 29'999; // that is explained
    if (type < 0 || type > 16 || (type == kHelpItem && id > kLastItem))
        return nullptr;
    const bool isAboutOne = kAboutOneThing >> type & 1;
    const auto found = std::ranges::find_if(
        entries, [&](const Entry& entry) { return entry.type == type && (!isAboutOne || entry.id == id); });
    return found == entries.end() ? nullptr : &*found;
}

void cltItemHelpManager::ForgetSent()
{
    // lastTime may stay as it is, because it is not looked at while wasSent is false.
    for (Entry& entry : entries)
        entry.wasSent = false;
}

bool cltItemHelpManager::CheckHelp(int32_t type, int32_t id)
{
    const Entry* const found = Find(type, id);
    Entry* const entry = found ? &entries[size_t(found - entries.data())] : nullptr;
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!entry || !self || !person)
        return false;
    const uint32_t now = pclClient->GetClock();
    // An entry up to level 20 is refused from level 21 on, except on a map with the flag. The
    // unsigned difference stays right when the clock wraps round, and wasSent keeps a lastTime of
    // 0 from counting as a sending.
    if ((!self->IsOnMapWithFlag() && entry->maximumLevel < person->GetMaster().GetLevel()) ||
        (entry->wasSent && now - entry->lastTime < entry->delay))
        return false;
    entry->wasSent = true;
    entry->lastTime = now;
    return true;
}

const char16_t* cltItemHelpManager::GetHelpText(int32_t type, int32_t id) const
{
    const Entry* const entry = Find(type, id);
    if (!entry)
        return nullptr;
    // Each call starts the line over the game again, so this is no mere lookup.
    if (entry->messageText)
        pclClient->GetTextMotion().SetLineforText(GetText_Letter(entry->messageText), kLineWhite);
    return GetText_Letter(entry->helpText);
}

void ShowItemHelp(ItemHelp type, int32_t id)
{
    if (!pclClient->GetItemHelp().CheckHelp(type, id))
        return;
    const struct
    {
        // length is the size of the whole record: two fields of 2 bytes and two of 4 make 12. It
        // has to change with the fields.
        int16_t kind = 19, length = 12;
        int32_t type, id;
    } record{ .type = type, .id = id };
    cltLetterUnit letter;
    letter.Set(&record, sizeof record);
    pclClient->AddLetter(&letter);
}
