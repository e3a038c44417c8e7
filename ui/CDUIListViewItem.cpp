/*
 * Fills a list view item with its icon, count, key and tool tip texts. Set takes ready-made
 * strings and cuts them to fixed lengths, while BuildToolTipTexts derives the title and the text
 * sections from a game item through the client's managers. For that it first looks up whether the
 * hero shows another look in place of the worn piece. AppendTexts later joins the first three
 * sections to a text the caller already has.
 */
#include "ui/CDUIListViewItem.h"

#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltItemSetManager.h"
#include "game/item/cltPItemInfo.h"
#include "ui/ItemFillers.h"

void CDUIListViewItem::Set(int32_t atlas, int32_t icon, int32_t newPosition, int32_t newCount, const char16_t* newTitle,
    const char16_t* newText, const ItemBlock* newBlock, const char16_t* newKey, int32_t state)
{
    // The numbers are overwritten unconditionally, but a null title, text or block leaves the old
    // one in place. To reuse an item for something else, clear it first.
    iconAtlas = atlas;
    iconIndex = icon;
    position = newPosition;
    count = newCount;
    displayState = state;
    if (newTitle)
        title = std::u16string_view(newTitle).substr(0, 63);
    if (newText)
        text = std::u16string_view(newText).substr(0, 1023);
    if (newBlock)
    {
        block = *newBlock;
        // A block that is passed in with kind -1 ends up as kind 0, the plain tool tip. The other
        // fields keep their -1 for none.
        block.toolTipKind = block.toolTipKind < 0 ? 0 : block.toolTipKind;
    }
    // Unlike title and text, a null key empties the old one. At most 31 characters are kept.
    key = newKey ? std::u16string_view(newKey).substr(0, 31) : u"";
}

void CDUIListViewItem::SetKey(const char16_t* newKey, int32_t placement, const Color* color)
{
    key = newKey ? std::u16string_view(newKey).substr(0, 31) : u"";
    keyPlacement = placement;
    keyShown = true;
    // Without a colour the key goes back to the default 0xFFFFFFFF; an earlier colour does not
    // stay.
    keyColor = color ? *color : 0xFFFFFFFF;
}

void CDUIListViewItem::AppendTexts(char16_t* buffer, int32_t size) const
{
    if (!buffer || size <= 0)
        return;
    // The buffer is read before it is written, so it must already hold a terminated string, even
    // if an empty one.
    std::u16string all = buffer;
    for (size_t i = 0; i < 3; i++)
        all += texts[i];
    CopyText(buffer, size_t(size), all);
}

// What the hero shows in place of a thing that he wears; 0: the thing itself.
static uint16_t FindShownInstead(const cltItem& item)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const items = self ? self->GetMaster().GetItemInfo() : nullptr;
    // Without a serial the piece could not be told apart from others of its kind, so no look is
    // searched for.
    if (!items || !item.serial)
        return 0;
    // Serial and unique must both match the worn record, so a second piece of the same kind in a
    // bag gets no replaced look. A look equal to the item itself does not count as a replacement.
    for (const LookPair& look : self->GetMaster().GetLookList())
        if (const cltItem* const worn =
                look.position < cltPItemInfo::kWornSlots ? items->GetRecord(look.position) : nullptr;
            worn && worn->serial == item.serial && worn->unique == item.unique && look.unique != item.unique)
            return uint16_t(look.unique);
    return 0;
}

bool CDUIListViewItem::BuildToolTipTexts(const cltItem& item, Color& gradeColor, int32_t& grade)
{
    const cltItemManagerClient& manager = pclClient->GetItemManager();
    const cltItemInfo* const info = manager.GetItemInfo(item);
    // Leaves before anything is written: the caller's colour and grade and the old texts stay as
    // they were.
    if (!info)
        return false;
    ItemNameColor(item, gradeColor);
    grade = info->GetQuality();
    equipment = item.state == cltItem::Bound || item.state == cltItem::Crafted || item.state == cltItem::BoundQuietly;
    title = info->GetName();

    // As they are shown, and bare: there the first character says where a part stands.
    const uint16_t instead = FindShownInstead(item);
    // The shown pass fills texts 0 to 4 and the bare pass 6 to 10; part 2, for example, lands in
    // texts[2] and then in texts[8].
    for (const bool shown : { true, false })
    {
        // Zeroed anew for each pass, so a part that is not written becomes an empty string instead
        // of repeating the pass before.
        char16_t parts[5][1024] = {};
        manager.MakeItemExplanationParts(
            &item, parts[0], parts[1], parts[2], parts[3], parts[4], shown, shown, instead != 0, instead);
        for (size_t i = 0; i < std::size(parts); i++)
            texts[i + (shown ? 0 : 6)] = parts[i];
    }
    // Slot 5 lies between the two runs of five and takes the set text, looked up by the item's own
    // unique and not by the look shown instead.
    texts[5] = pclClient->GetItemSetManager().DescribeSetOf(item.unique);
    return true;
}
