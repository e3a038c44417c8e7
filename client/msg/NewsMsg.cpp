// News for the player: notices, whispers refused, penalties, names, the date, results of his requests.
#include "base/NamedText.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/battle/CFBattleObserverDlg.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/menu/CFExitConfirmDlg.h"
#include "dialogs/menu/CFToolBarDlg.h"
#include "dialogs/mercenary/CFNotifyBlessAffectDlg.h"
#include "dialogs/world/CFDeathDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltMessage.h"
#include "game/char/cltOrderData.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "net/records/GameEntry.h"
#include "net/records/Notice.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

// Passes single pieces of news from the server to windows, screen lines, the chat and the player's
// news, and keeps some shared records up to date: names, the hero's rank, characters' pending
// orders and the client's date. A handler typically reads one record, gives up if it is missing,
// and then acts. In the name and date handlers the record is changed before the window is looked
// up, so it stays right when no window is there to show it.
ON_GAMEMSG(GAMEMSG_RESPONSE_DEFEATPENALTYINFO)
{
    const auto body = msg.Body<DefeatPenalty>();
    if (!body)
        return;
    switch (body->kind)
    {
        case DefeatPenalty::kDefeat:
            if (auto* dialog = GetOrOpenDialog<CFDeathDlg>())
                dialog->ShowDeath(body->money, body->experience);
            break;
        case DefeatPenalty::kMoneyLost:
        {
            char16_t text[256];
            FormatNamedText(text, GetText_Notify(1422), u"$8money", body->money);
            AddNews(text, 4);
            break;
        }
        case DefeatPenalty::kBlessing:
        case DefeatPenalty::kSecondBlessing:
            // Both blessings share the window, which is told the kind to tell them apart.
            if (auto* dialog = GetOrOpenDialog<CFNotifyBlessAffectDlg>())
                dialog->Show(body->money, body->kind);
            break;
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NAME)
{
    const auto charId = msg.Body<CharId>();
    if (!charId || !*charId)
        return;
    // The name follows the four bytes of the id.
    const std::u16string name = FieldText(msg.Records<char16_t>(4));
    const cltHousingCharManager& house = GetHousingChars();
    // House guests are kept apart from the persons of the world, so the guest is renamed before an
    // unknown person ends the handler.
    if (cltHousingCharInfo* const guest = house.GetChar(house.FindPersonSlot(*charId)))
        guest->Rename(name);
    cltPersonInfoChild* const person = FindPersonOf(*charId);
    if (!person)
        return;
    person->SetName(name);
    if (auto* const fight = GetDialog<CFBattleObserverDlg>())
        fight->SetPlayerName(*charId, person->GetName());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_USERORDER)
{
    auto body = msg.Body<QueuedOrder>();
    // An unknown giver gives an empty slot and ends the handler, so GetChar below is asked only
    // for a slot that was found.
    const CharSlot slot = body && body->giver ? FindCharSlot(body->giver) : CharSlot();
    if (!slot)
        return;
    cltOrderData& order = body->order;
    if (order.kind == OrderKind::Follow && slot == kOwnSlot)
        CloseDialog(CFExitConfirmDlg::kId);
    switch (order.kind)
    {
        case OrderKind::Follow:
        case OrderKind::Magic:
        case OrderKind::ActOnFallen: // the slot of whom they name by his id
        {
            // The server names the target by id, while the stored order wants a slot. The
            // parameter is overwritten in place, with 0 when nobody of that id is here. This must
            // happen before SetPendingOrder receives the order.
            const cltCharClient* const other = FindCharacterById(order.Parameter<ShortCharId>(0));
            order.SetParameter(0, int16_t(other ? other->GetSlot().value : 0));
            break;
        }
        default: break;
    }
    GetCharManager().GetChar(slot)->SetPendingOrder(order);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RANK)
{
    const auto rank = msg.Body<uint8_t>();
    cltPersonInfoChild* person = FindOwnPerson();
    if (rank && person)
        person->SetRankByte(*rank);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WHISPERCHAT_REJECT) { ShowNotifyMsg(GetText_MessageBox(164), GetText_MessageBox(165)); }

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATETRADE_REJECT) { ShowNotifyMsg(GetText_MessageBox(166), GetText_MessageBox(167)); }

ON_GAMEMSG(GAMEMSG_RESPONSE_NOTICE)
{
    static constexpr size_t kName = 8;
    static constexpr int32_t kMaxName = 24;
    static constexpr size_t kMarks = 264; // name and text end before them

    const auto head = msg.Body<std::array<int32_t, 2>>();
    const auto marks = msg.Records<uint8_t>(kMarks, 2);
    auto* chat = GetDialog<CFChatDlg>();
    if (!head || !chat)
        return;
    // The length decides where the text starts, so it is held to 0 to 24. That keeps the start at
    // byte 56 or below, well before the marks.
    const int32_t nameLength = std::clamp((*head)[1], 0, kMaxName);
    const std::u16string sender = FieldText(msg.Records<char16_t>(kName, nameLength));
    char16_t name[64] = {}; // it may stand for a text, too
    ResolveTextRef(name, std::size(name), sender.c_str());
    // The text follows the name directly and fills the rest up to byte 264. A name of 5 characters
    // puts it at byte 18, which leaves (264 - 18) / 2 = 123 characters.
    const size_t textStart = kName + 2 * size_t(nameLength);
    const std::u16string sent = FieldText(msg.Records<char16_t>(textStart, int32_t(kMarks - textStart) / 2));
    char16_t text[257] = {}; // codes of names become longer
    ResolveEncodedText(sent.c_str(), text, std::size(text));
    // Filtering comes after the codes are expanded, so that words which appear only through a code
    // are caught too.
    ReplaceFilteredWords(text, int32_t(std::size(text)));
    if (!*text)
        return;
    // The second mark sends the text as an ordinary chat message; otherwise it becomes a notice,
    // with the first mark passed on.
    if (marks[1])
        AddChatMessage(name, text, 6);
    else
        chat->AddNotice(name, text, true, marks[0]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DATE)
{
    const auto body = msg.Body<GameDate>();
    if (!body)
        return;
    const PackedTime date{ body->value, body->extra };
    SetCurDateTime(date);
    char16_t text[128];
    auto* toolBar = GetDialog<CFToolBarDlg>();
    if (toolBar && FormatDateText(date, text, std::size(text)))
        toolBar->SetDateText(text);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MARKETSELLINFO)
{
    const auto sale = msg.Body<MarketSale>();
    if (!sale)
        return;
    char16_t text[256];
    // The factors are widened before they are multiplied: 3000 pieces at 1,000,000 make
    // 3,000,000,000, more than 32 signed bits hold. The formatted strings are temporaries that
    // live until this call ends, so their pointers must not be kept.
    FormatNamedText(text, GetText_MessageBox(162), u"item", ItemName({ sale->item }), u"num",
        Format(u"%d", sale->count).c_str(), u"money",
        Format(u"%d", int64_t(uint64_t(sale->count) * uint64_t(sale->price))).c_str());
    GetMessage().SetMsg(text, 0, 0xDCDCDC);
    GetMessage().SetMsg(GetText_MessageBox(163), 0, 0xDCDCDC);
    QueueEffectSound(21);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SERVERRTN) { OnServerRtnValue(msg); }

// --- By the number of a text ---

ON_GAMEMSG(GAMEMSG_RESPONSE_NOTIFYACONGEVENT)
{
    if (const auto text = msg.Body<int32_t>())
        ShowLine(NotifyText(*text));
}

// What the automatic battle has done because its time had come.
ON_GAMEMSG(GAMEMSG_RESPONSE_AUTOBATTLE_TIMERFUNCINFO)
{
    // The number of an interface text at byte 132; below 1 there is nothing to name.
    const int32_t name = msg.Records<int32_t>(132, 1)[0];
    if (name < 1)
        return;
    const std::u16string text = NotifyText(2054).With(u"name", InterfaceText(name).Get());
    ShowLine(text);
    AddNews(text);
}
