// The auction house, and the lots that the whole land hears of.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/login/CFServerChangeDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/trade/CFAuctionMainDlg.h"
#include "dialogs/trade/CFAuctionNoticeDlg.h"
#include "dialogs/trade/CFAuctionRegistDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/common/CommonTexts.h"

// Passes the answers of the auction house to dialogs that are already open, and shows lots of the
// whole land in a notice dialog that it opens itself. A finished bid, registration or cancellation
// makes the open main dialog ask for its current list again. A lot of the whole land is first
// turned into a cltItem and then set into the notice. The state message makes sure that the notice
// exists and then switches the auction button of the shortcut menu or lets it blink.
ON_GAMEMSG(GAMEMSG_RESPONSE_AUCTION_ITEMLIST)
{
    const auto page = msg.Body<AuctionPage>();
    if (auto* const move = page ? GetDialog<CFServerChangeDlg>() : nullptr) // who leaves must have settled all
        move->SetAuctionPage(*page);
    if (auto* const house = page ? GetDialog<CFAuctionMainDlg>() : nullptr) // and settles it here
        house->SetPage(*page);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AUCTION_TENDER)
{
    if (auto* const house = GetDialog<CFAuctionMainDlg>())
        house->RefreshCurrentList();
}

// Grade 16 gives the word for perfect and a grade above kPlainGrade its distance from there, so
// one step above reads +1. The plain grade and those below give an empty text.
static std::u16string GradeText(uint8_t grade)
{
    constexpr uint8_t topGrade = 16;
    return grade == topGrade              ? texts::Perfect.Get()
           : grade > cltItem::kPlainGrade ? Format(u"+%d", grade - cltItem::kPlainGrade)
                                          : std::u16string();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AUCTION_REGIST)
{
    constexpr int16_t done = 4;
    const auto lot = msg.Body<AuctionDone>();
    if (!lot)
        return;
    // Cancellations run through this same body, by the line below it, and only the message type
    // tells them apart. They get text 1980 instead of 1979, no sound, and leave the registration
    // form alone.
    const bool isNew = msg.GetType() == GAMEMSG_RESPONSE_AUCTION_REGIST;
    // An item without an entry in the item table gets no line, but the form and the list are still
    // brought up to date.
    if (FindItemInfo({ lot->unique, lot->variant }))
        ShowLine(NotifyText(isNew ? 1979 : 1980)
                     .With(u"itemrank", GradeText(lot->grade).c_str(), u"auctionitem",
                         ItemName({ lot->unique, lot->variant }).c_str(), u"$itemnum", int32_t(lot->count)),
            kLineLightGreen);
    if (auto* const form = isNew ? GetDialog<CFAuctionRegistDlg>() : nullptr)
        form->ResetAfterRegist();
    if (isNew)
        QueueEffectSound(done);
    if (auto* const house = GetDialog<CFAuctionMainDlg>())
        house->RefreshCurrentList();
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_AUCTION_CANCEL, GAMEMSG_RESPONSE_AUCTION_REGIST);

// --- Lots of the whole land ------------------------------------------------------------------------------------------

static cltItem ItemOf(const EventLot& lot)
{
    cltItem item;
    item.SetNew(lot.unique);
    item.count = lot.count;
    item.variant = int16_t(lot.variant);
    item.grade = uint8_t(lot.grade);
    // Asked only now, when the number and the variant are set.
    const ItemClass itemClass = item.GetTypeIndex();
    // The two values mean different things by class. From HouseFurniture to HouseMyHome they are
    // the period, second value first; otherwise durability and its maximum. The test relies on the
    // order of the classes in the enum.
    if (itemClass >= ItemClass::HouseFurniture && itemClass <= ItemClass::HouseMyHome)
        item.period = { lot.values[1], lot.values[0] };
    else
    {
        item.durability = int16_t(lot.values[0]);
        item.maxDurability = int16_t(lot.values[1]);
    }
    return item;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AUCTION_EVENTTENDER)
{
    const auto lot = msg.Body<EventLot>();
    // A negative grade is turned away because ItemOf narrows it to eight bits: -1 would become
    // 255.
    if (!lot || lot->unique < 1 || lot->grade < 0 || !FindItemInfo({ lot->unique, lot->variant }))
        return;
    if (!IsInGame())
        return void(CloseDialog(CFAuctionNoticeDlg::kId));
    auto* const notice = GetOrOpenDialog<CFAuctionNoticeDlg>();
    if (!notice)
        return;
    notice->SetLot(ItemOf(*lot), *lot);
    // A notice that is already visible only takes the new lot. A hidden one is shown if the
    // shortcut menu is there, and the button stops blinking, as the notice is now before the
    // player.
    auto* const menu = notice->IsVisible() ? nullptr : GetDialog<CFShortCutMenuDlg>(); // also one that nobody asked for
    if (!menu)
        return;
    notice->Show();
    menu->SetButtonBlink(kAuctionButton, false);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AUCTION_SOTHBYINFO)
{
    struct State
    {
        uint8_t running, blinks;
    };
    const auto state = msg.Body<State>();
    auto* const menu = state ? GetDialog<CFShortCutMenuDlg>() : nullptr;
    // The notice is opened here if need be; without it the button is not touched.
    if (!menu || !GetOrOpenDialog<CFAuctionNoticeDlg>())
        return;
    // Switched only when the button does not yet agree with the state, so a repeated message
    // changes nothing here.
    if (menu->IsButtonShown(kAuctionButton) != (state->running != 0))
        menu->SetMenuNotify(kAuctionButton, state->running);
    if (state->running && state->blinks && !IsInBattleField())
        menu->SetButtonBlink(kAuctionButton, true);
}
