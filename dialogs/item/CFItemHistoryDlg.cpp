/*
 * Shows who made an item and when. AskFor sends the server a request about an item, and ShowMaker,
 * which is called with the maker's record, fills the two lines and makes the window visible.
 * Neither calls the other, so asking alone shows nothing.
 */
#include "dialogs/item/CFItemHistoryDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/world/cltServerList.h"
#include "net/GameRequest.h"
#include "net/records/ItemHistory.h"
#include "net/records/WorldRecord.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"

#include <ctime>
#include <iterator>

const DialogLayout& CFItemHistoryDlg::Layout() const
{
    using D = CFItemHistoryDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12768, u"statictext_title"),
        Unnamed<CDUIColorStatic>(12775, u"colorstatic_makecharname"),
        Unnamed<CDUIColorStatic>(12776, u"colorstatic_maketime"),
        Bind<&D::name>(12777, u"colorstatic_charname", DT_LEFT),
        Bind<&D::time>(12778, u"colorstatic_time", DT_LEFT),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemHisoryDlg/DLG_ItemHistory.ddf",
        .dialog = u"dialog_itemhistory",
        .controls = controls,
        .reopen = Reopen::Closes,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFItemHistoryDlg, CFItemHistoryDlg::kId);

void CFItemHistoryDlg::OnCreate()
{
    constexpr Color nameColour = 0xFFFFD52E, timeColour = 0xFFF8FBAE;
    name->SetTextColor(nameColour);
    time->SetTextColor(timeColour);
    if (CDUIControl* const cross = FindControl(kCloseButton))
        cross->MoveBy(-5, 2);
    SetPosition(450, 200);
}

void CFItemHistoryDlg::AskFor(const cltItem& item)
{
    // For an item that is not a single equip item nothing is sent, and the caller is not told.
    if (pclClient->GetItemManager().IsSingleEquipItem(item.unique))
        Send(GAMEMSG_REQUEST_ITEMHISTORYOWNERLIST,
            ItemHistoryOwnerRequest{ .serial = item.serial, .unique = item.unique });
}

void CFItemHistoryDlg::ShowMaker(const ItemMaker& maker, int32_t server)
{
    constexpr int32_t dateText = 542;
    std::u16string who(maker.name);
    WorldRecord world;
    // A colon as the third character means the name already carries its server, so "Ab:Mira" stays
    // as it is while "Mira" gets the server's name and a colon in front. The length is tested
    // first, because who[2] needs three characters.
    const bool namesServer = who.size() > 2 && who[2] == u':';
    // Without a server number, or with one not in the list, the bare name is shown.
    if (server > 0 && !namesServer && pclClient->GetServerList().FindServer(server, world))
        who = Format(u"%s:%s", world.name, who);
    name->SetText(who);
    std::u16string when;
    const std::time_t seconds = maker.time;
    // A time of 0 or less, or one that localtime can't convert, leaves the line empty. localtime
    // counts years from 1900 and months from 0, so a tm_year of 100 with a tm_mon of 0 is shown as
    // year 2000, month 1.
    if (const std::tm* const date = maker.time > 0 ? std::localtime(&seconds) : nullptr)
        when = InterfaceText(dateText).With(
            u"year", Format(u"%d", date->tm_year + 1900), u"$month", date->tm_mon + 1, u"$day", date->tm_mday);
    time->SetText(when);
    SetVisible(true);
}
