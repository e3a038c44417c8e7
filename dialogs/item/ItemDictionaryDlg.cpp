/*
 * Runs a page of a collection book on top of shelves that the derived class makes. What is chosen
 * on a shelf goes to one large picture, one text and the model. Taking a thing out runs from
 * AskToTakeOut through AskForFee and TakeOut to SendTakeOut, with a question or a check at each
 * step before the last. Showing a thing on the hero takes two steps: AskServerToShow remembers
 * what it asked for, and AskToShow uses that memory when the answer comes.
 */
#include "dialogs/item/ItemDictionaryDlg.h"

#include "core/WindowIds.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfo.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltItemSetManager.h"
#include "net/GameRequest.h"
#include "net/records/Collection.h"
#include "net/records/Dictionary.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>

void ItemDictionaryDlg::OnCreate()
{
    shelves = MakeShelves();
    if (FindOwnPerson())
        FillPages();
    SetVisible(false); // until the book turns to it
}

void ItemDictionaryDlg::Hide()
{
    // Both views are emptied, since the page stays in being while it is hidden.
    view.Clear();
    hero.Clear();
    SetVisible(false);
}

void ItemDictionaryDlg::ShowHelp() { ShowGameHelper(403); }

// --- The pages -------------------------------------------------------------------------------------------------------

void ItemDictionaryDlg::FillPages()
{
    for (CollectionShelf& shelf : shelves)
    {
        shelf.Fill();
        ShowChoice(shelf);
    }
}

// The shelves share the picture and the text, so after FillPages the last shelf with a choice is
// the one that is seen. A shelf without a choice leaves them as they are.
void ItemDictionaryDlg::ShowChoice(const CollectionShelf& shelf)
{
    const CollectionShelf::Thing* const thing = shelf.GetChosen();
    if (!thing)
        return;
    char16_t text[1024] = {};
    const cltItem item = thing->MakeItem();
    large->RemoveAllItems();
    SetItemInfoToListView(large, &item);
    pclClient->GetItemManager().MakeItemExplanation(&item, text, int32_t(std::size(text)), 0, 0);
    const std::u16string set = pclClient->GetItemSetManager().DescribeSetOf(thing->unique);
    facts->SetText(set.empty() ? std::u16string(text) : text + (u"\n" + set));
    // A hidden page fills its texts but builds no model; the next fill while it is visible does
    // that.
    if (IsVisible())
        ShowModel(*thing);
}

void ItemDictionaryDlg::ShowItem(int32_t unique)
{
    // The search does not stop at the first shelf that has the thing.
    for (CollectionShelf& shelf : shelves)
        if (shelf.ShowItem(unique))
            ShowChoice(shelf);
}

void ItemDictionaryDlg::OpenBonuses() { ShowDialog(kCollectionBuffInfoWindow); }

// --- In and out ------------------------------------------------------------------------------------------------------

void ItemDictionaryDlg::OpenRegister()
{
    const DictionaryFamily& family = shelves[0].GetFamily();
    const auto hasThings = [](const CollectionShelf& shelf) // whatever the book's filter shows
    {
        DictionaryFamily::Uniques things;
        return shelf.GetFamily().Collect(things);
    };
    // One shelf with something to give is enough, but the message and the window come from the
    // first shelf's family.
    if (std::ranges::none_of(shelves, hasThings))
        return Tell(NotifyText(family.nothingToGive));
    ShowDialog(family.registerDialog);
}

void ItemDictionaryDlg::AskToTakeOut(CollectionShelf& shelf)
{
    constexpr int32_t heroShowsIt = 3288;
    const CollectionShelf::Thing* const thing = shelf.GetChosen();
    // The question keeps its own copy of the thing, as the choice may change before the answer.
    // The shelf is held by reference, so the shelves must not be rebuilt while the question is
    // open.
    if (thing && shelf.IsShownByHero(thing->unique))
        Ask(InterfaceText(6306), NotifyText(heroShowsIt), [this, &shelf, asked = *thing] { AskForFee(shelf, asked); });
    else if (thing)
        AskForFee(shelf, *thing);
}

void ItemDictionaryDlg::AskForFee(const CollectionShelf& shelf, const CollectionShelf::Thing& thing)
{
    const DictionaryFamily& family = shelf.GetFamily();
    Ask(InterfaceText(2839), MessageBoxText(family.takeOutQuestion).With(u"money", GroupedNumber(family.fee)).c_str(),
        [this, &shelf, thing] { TakeOut(shelf, thing); });
}

void ItemDictionaryDlg::TakeOut(const CollectionShelf& shelf, const CollectionShelf::Thing& thing)
{
    constexpr int16_t refused = 169;
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return;
    // The money is compared only after the player agrees, since it may have changed while the
    // question was open. Having exactly the fee is enough.
    if (self->GetMoney() < shelf.GetFamily().fee)
    {
        Tell(NotifyText(shelf.GetFamily().tooPoor));
        pclClient->QueueEffectSound(refused);
        return;
    }
    SendTakeOut(shelf, thing);
}

void ItemDictionaryDlg::SendTakeOut(const CollectionShelf& from, const CollectionShelf::Thing& thing)
{
    // The family turns the tier into the number of a book, and the place is the entry in that
    // book.
    Send(GAMEMSG_REQUEST_SETDICTIONARYINFO,
        DictionaryRequest{ .book = uint8_t(from.GetFamily().BookOf(thing.tier)), .entry = thing.place });
}

// --- Shown by the hero -----------------------------------------------------------------------------------------------

void ItemDictionaryDlg::ShowHero(const CDUIControl& place, bool fromBehind)
{
    constexpr int32_t cap = 7, decoration = 8, dress = 9;
    const cltCharClient* const self = FindOwnChar();
    cltCharAppearance look;
    if (!self || !self->GetSolAppearance(look, 0))
        return;
    // Only the local copy of the look is changed. A shelf without a choice, or with a thing that
    // does not fit the hero, leaves what he wears; of two shelves with the same look the later one
    // wins.
    for (const CollectionShelf& shelf : shelves)
    {
        const CollectionShelf::Thing* const thing = shelf.GetChosen();
        if (!thing || !CollectionShelf::FitsHero(thing->unique))
            continue;
        switch (shelf.GetFamily().look)
        {
            case cap: look.hat = int16_t(thing->unique); break;
            case decoration: look.body = int16_t(thing->unique); break;
            case dress: look.face = int16_t(thing->unique); break;
            default: break;
        }
    }
    constexpr float behind = -180, aside = -30;
    // Seen from behind he is turned by -180 and shown without weapons; otherwise he is turned by
    // -30 with everything.
    hero.Show(place, self->GetKind(), &look, fromBehind ? kShowAll & ~uint32_t(kShowWeapons) : kShowAll,
        fromBehind ? behind : aside);
}

void ItemDictionaryDlg::AskServerToShow(const CollectionShelf& shelf)
{
    const CollectionShelf::Thing* const thing = shelf.GetChosen();
    if (!thing)
        return;
    // Only the latest request is remembered, and the answer names no more than a look.
    asked = { shelf.GetFamily().look, thing->unique };
    Send(GAMEMSG_REQUEST_CUSTOM_SHAPE_CHECK, asked);
}

void ItemDictionaryDlg::AskToShow(int32_t look)
{
    constexpr int32_t showIt = 3287;
    // An answer for another look, or one that comes when nothing was asked, opens no question. On
    // consent the same record is sent again, now to set the shape.
    if (asked.kind == look && asked.item > 0)
        AskToSend(InterfaceText(6306), NotifyText(showIt).Get(), GAMEMSG_REQUEST_CUSTOM_SHAPE_SET, asked);
}

// g++ forgets it where only a table of controls names it.
template void ItemDictionaryDlg::FillPage<0>();
