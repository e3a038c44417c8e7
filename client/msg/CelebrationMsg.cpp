// Good news of others, for the window that celebrates them.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFCelebrateMsgDlg.h"
#include "dialogs/event/CFCardGachaDlg.h"
#include "dialogs/event/CFPackageCashPackDlg.h"
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "dialogs/mercenary/CFNotifyCongratulationCashDlg.h"
#include "game/PlayerNews.h"
#include "game/cltClientConfig.h"
#include "game/item/cltPackageSetManager.h"
#include "net/records/Praises.h"

#include <bit>

// Builds a Celebration from each piece of news, with the person, the text and in some cases an
// item or a title, and adds it to the celebration window, which is opened for it. Item news is
// dropped when the item has no name, the other news when the person has none. Prizes from packs
// take another way and go to the card window, the package board or the queue of the package sets.
static cltItem MakeItem(int32_t unique, int32_t grade, int32_t count)
{
    cltItem item;
    item.SetNew(unique);
    item.grade = uint8_t(grade);
    ClampToTenThousand(item, count);
    return item;
}

static void Celebrate(Celebration news)
{
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFCelebrateMsgDlg>())
        dialog->AddMessage(std::move(news));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAREITEMMADE)
{
    // Both ends belong to the range: -986 still passes, -985 does not.
    constexpr int16_t firstRare = -999, lastRare = -986, fromPack = -989;
    constexpr int32_t made = 5847, madeWithGrade = 4043;
    const auto work = msg.Body<RareWork>();
    if (!work || !IsGameEntered() || GetClientConfig().jewelItemNotifyReject || GetDialog<CFPandoraBoxDlg>() ||
        work->reason < firstRare || work->reason > lastRare)
        return;
    // The bits are taken over as they are, which compiles only while the record's field and
    // cltItem have the same size.
    const auto item = std::bit_cast<cltItem>(work->item);
    if (ItemName(item).empty())
        return;
    const std::u16string person(work->person);
    if (work->reason == fromPack) // whoever plays with cards or packs first sees his own
    {
        const bool isOwn = IsClientCharUnique(work->charId);
        // The card window counts only while it is shown, the board as soon as it exists. Another
        // player's prize goes to the queue in either case.
        if (auto* const cards = isOwn && IsDialogShown(CFCardGachaDlg::kId) ? GetDialog<CFCardGachaDlg>() : nullptr)
            cards->DeferRareNotice(item, person.c_str(), work->charId);
        else if (auto* const board = isOwn ? GetDialog<CFPackageCashPackDlg>() : nullptr)
            board->SetGainNotice(item, person.c_str(), work->charId);
        else
            GetPackageSets().QueueNotice(&item, person.c_str(), work->charId.value);
        return;
    }
    // An item two grades above the plain one gets the text with a grade and 2 as its rank; a plain
    // one gets the other text.
    const int32_t steps = item.grade - cltItem::kPlainGrade;
    Celebrate({ .person = person,
        .text = InterfaceText(steps > 0 ? madeWithGrade : made)
                    .With(u"user", person, u"item", ItemName(item), u"$rank", steps),
        .item = MakeItem(item.unique, item.grade, item.count),
        .waits = true });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AUCTION_EVENTLASTTENDER)
{
    const auto sale = msg.Body<LastTender>();
    if (!sale || ItemName({ sale->item }).empty())
        return;
    const std::u16string winner(sale->winner);
    Celebrate({ .person = winner,
        .text = InterfaceText(1731).With(
            u"name", winner, u"$rank", sale->grade - cltItem::kPlainGrade, u"itemname", ItemName({ sale->item })),
        .item = MakeItem(sale->item, sale->grade, sale->count),
        .waits = true });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BIRTHDAYCOMMUNITYCONFIRM)
{
    const std::u16string person(FieldText(msg.Records<char16_t>(0, 24)));
    if (!person.empty())
        Celebrate({ .person = person, .text = InterfaceText(2648).With(u"charname", person) });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RETURNUSERHELLO)
{
    // The name begins behind four other bytes, unlike in the birthday message, where it comes
    // first.
    const std::u16string person(FieldText(msg.Records<char16_t>(4, 24)));
    if (!person.empty())
        Celebrate({ .person = person,
            .text = InterfaceText(7114).With(u"user", person),
            .title = InterfaceText(7113).Get() });
}
