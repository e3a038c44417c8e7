// A trade between two players.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/trade/CFPrivateTradeDlg.h"
#include "dialogs/trade/CFPrivateTradeListDlg.h"
#include "game/PlayerNews.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATETRADE)
{
    const auto start = msg.Body<PrivateTradeStart>();
    // Only a result of 0 starts a trade. Otherwise a window that is open is left alone.
    if (!start || start->result != 0)
        return;
    CloseDialog(CFPrivateTradeDlg::kId); // nothing of a former trade stays on the table
    if (auto* const trade = GetOrOpenDialog<CFPrivateTradeDlg>())
        trade->Start(*start);
}

// An unknown reason gives an empty TextId, which the caller must test with IsNone before showing
// it.
static TextId CancelText(int16_t reason)
{
    switch (reason)
    {
        case PrivateTradeEnd::Cancelled: return NotifyText(501);
        case PrivateTradeEnd::TooFar: return NotifyText(532);
        case PrivateTradeEnd::Impossible: return NotifyText(533);
        default: return {}; // the window closes without a word
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATETRADE_CANCEL)
{
    const auto end = msg.Body<PrivateTradeEnd>();
    // Without an open trade there is nothing to cancel, so a late message neither closes nor says
    // anything.
    if (!end || !GetDialog<CFPrivateTradeDlg>())
        return;
    CloseDialog(CFPrivateTradeDlg::kId);
    if (const TextId text = CancelText(end->reason); !text.IsNone())
        ShowLine(text, kLineRed);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATETRADE_ADDITEM)
{
    const auto added = msg.Body<PrivateTradeItem>();
    // The window is only looked up, never opened: an item that arrives after the trade has ended
    // must not bring back an empty table.
    if (auto* const trade = added ? GetDialog<CFPrivateTradeDlg>() : nullptr)
        trade->OnItemAdded(*added);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATETRADE_DELLIST)
{
    const auto removed = msg.Body<PrivateTradeRemoved>();
    auto* const trade = removed ? GetDialog<CFPrivateTradeDlg>() : nullptr;
    // Money has no slot to clear, so taking it back is the same as setting that player's sum to 0.
    // Anything else is removed by its slot.
    if (trade && removed->kind == PrivateTradeRemove::Money)
        trade->OnMoneyChanged(removed->charId, 0);
    else if (trade)
        trade->OnItemRemoved(removed->charId, removed->slot);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATETRADE_DELITEM)
{
    const auto removed = msg.Body<PrivateTradeItemRemoved>();
    // This message is about items alone, so no kind has to be checked as above.
    if (auto* const trade = removed ? GetDialog<CFPrivateTradeDlg>() : nullptr)
        trade->OnItemRemoved(removed->charId, removed->slot);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATETRADE_ADDPRICE)
{
    const auto price = msg.Body<PrivateTradePrice>();
    // The sum replaces the earlier one for that player; it is handed on as sent, not added up
    // here.
    if (auto* const trade = price ? GetDialog<CFPrivateTradeDlg>() : nullptr)
        trade->OnMoneyChanged(price->charId, price->money);
}

// Who agreed, or took it back.
ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATETRADE_MYACCEPT)
{
    auto* const trade = GetDialog<CFPrivateTradeDlg>();
    if (!trade)
        return;
    // Four messages are bound to this handler. The two acceptances have their own cases, so the
    // default is reached by the two cancellations, and either of them resets the agreement for
    // both sides.
    switch (msg.GetType())
    {
        case GAMEMSG_RESPONSE_PRIVATETRADE_MYACCEPT: return trade->OnAgreeConfirmed();
        case GAMEMSG_RESPONSE_PRIVATETRADE_OTHERACCEPT: return trade->OnPartnerAgreed();
        default: return trade->ResetAgreement();
    }
}
// A message that is bound here must fit the switch above: one without a case of its own resets the
// agreement.
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PRIVATETRADE_MYCANCEL, GAMEMSG_RESPONSE_PRIVATETRADE_MYACCEPT);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PRIVATETRADE_OTHERACCEPT, GAMEMSG_RESPONSE_PRIVATETRADE_MYACCEPT);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PRIVATETRADE_OTHERCANCEL, GAMEMSG_RESPONSE_PRIVATETRADE_MYACCEPT);

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATETRADE_END)
{
    // The line is shown only if a trade was open. When a cancellation has already closed the
    // window, the player isn't told a second time.
    if (!GetDialog<CFPrivateTradeDlg>())
        return;
    CloseDialog(CFPrivateTradeDlg::kId);
    ShowLine(NotifyText(513));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATETRADELIST)
{
    const auto page = msg.Body<PrivateTradePage>();
    auto* const list = page ? GetOrOpenDialog<CFPrivateTradeListDlg>() : nullptr;
    if (!list)
        return;
    // The page is filled in first, so the list doesn't appear with its former contents.
    list->SetPage(*page);
    list->SetVisible(true); // the server has opened it
}
