// What the player has collected, and what he wears of it.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/ItemDictionaryDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/ItemCollectState.h"
#include "net/records/Collection.h"

// --- The collection: emptied, filled, summed up ---

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_COLLECTION_BEGIN)
{
    if (cltCharClient* const self = FindOwnChar())
        self->GetItemCollection().ResetAndRecompute();
}

// Each message carries a fixed number of places, and an item id of 0 marks an empty one. Without a
// body or an own character the loop ends before its first step, so nothing is registered.
ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_COLLECTION_DATA)
{
    const auto entries = msg.Body<CollectionEntries>();
    cltCharClient* const self = FindOwnChar();
    for (int32_t i = 0; entries && self && i < CollectionEntries::kEntries; ++i)
        if (entries->items[i])
            self->GetItemCollection().RegisterItem(entries->items[i], entries->grades[i], true);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_COLLECTION_GET)
{
    if (cltCharClient* const self = FindOwnChar())
        self->GetItemCollection().Recompute();
}

// --- Shown instead of what is worn ---

static constexpr const DictionaryFamily* kShown[] = { &kMountFamily, &kDecorationFamily, &kCapFamily, &kDressFamily };

static void RefreshBooks()
{
    for (const DictionaryFamily* const family : kShown)
        RefreshDialog(family->dictionaryDialog);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CUSTOM_SHAPE_GET)
{
    const auto count = msg.Body<int32_t>();
    cltPersonInfoChild* const person = FindOwnPerson();
    if (!count || !person)
        return;
    // The records start right behind the count, hence the offset of its own size. The list is
    // handed over whole, so a count of 0 gives the person an empty list and not the former one.
    std::vector<LookPair> looks;
    for (const CustomShape shape : msg.Records<CustomShape>(sizeof *count, *count))
        looks.push_back({ int16_t(shape.kind), int16_t(shape.item) });
    person->GetMaster().FillLookList(looks);
    // The look list has to be filled before this, or the character and the dialogs below would be
    // refreshed from the former looks.
    if (cltCharClient* const self = FindOwnChar())
        self->RefreshAppearance(true);
    RefreshDialog<CFSolEquipInven>();
    RefreshBooks();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CUSTOM_SHAPE_CHECK)
{
    const auto check = msg.Body<CustomShapeCheck>();
    if (!check)
        return;
    if (check->result != 0)
    {
        // A result of 0 lets the player go on. 2 gives text 3284, 4 gives 3292, and any other
        // value, 1 or 3 for instance, falls to 3285.
        const int32_t text = check->result == 2 ? 3284 : check->result == 4 ? 3292 : 3285;
        return ShowLine(NotifyText(text), kLineRed);
    }
    // The book is looked up by the family whose look is the kind asked for, and it has to be there
    // already, since GetDialog does not open it. A kind outside kShown finds no book.
    for (const DictionaryFamily* const family : kShown)
        if (auto* const book = family->look == check->kind
                                   ? dynamic_cast<CollectionBook*>(GetDialog(family->dictionaryDialog))
                                   : nullptr)
            book->AskToShow(check->kind);
}

// The kinds that this server allows.
ON_GAMEMSG(GAMEMSG_RESPONSE_CUSTOM_SHAPE_INFO)
{
    // Kept whole and not unpacked, because IsCustomShapeKindEnabled reads it anew at every call.
    // It is kept before the refresh, so that a book that asks meanwhile hears the new kinds.
    KeepMsg(msg);
    RefreshBooks();
}

bool cltClient::IsCustomShapeKindEnabled(int32_t kind)
{
    const cltMsg* const kinds = FindKeptMsg(GAMEMSG_RESPONSE_CUSTOM_SHAPE_INFO);
    if (!kinds)
        return false;
    // The number of kinds stands at byte 0 and the kinds follow from byte 4. With 2, 1, 3 in the
    // message, kind 3 is allowed and kind 2 is not. Until the message has come, no kind is.
    for (const int32_t enabled : kinds->Records<int32_t>(4, kinds->Records<int32_t>(0, 1)[0]))
        if (enabled == kind)
            return true;
    return false;
}
