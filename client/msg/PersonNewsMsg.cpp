// News that open a window or a notice: points, killers, game masters, gifts, other servers.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/battlefield/CFBGPointRewardDlg.h"
#include "dialogs/community/CFPartyExpGetDlg.h"
#include "dialogs/community/CFRequestGMChatDlg.h"
#include "dialogs/community/Recommendations.h"
#include "dialogs/event/CFTimeGiftListDlg.h"
#include "dialogs/login/CFChangeServerListDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "dialogs/mercenary/CFPointInfoDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/world/CFFishPoint.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "game/starstone/cltStarStoneManager.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapManager.h"
#include "net/records/PersonNews.h"
#include "net/records/PersonState.h"

// Takes news about the player and his surroundings, stores what has to last in the person or in a
// manager, and then opens or refreshes the window concerned. Values are stored before the refresh,
// since the windows are told no numbers by it. News that exist just for a window, such as gains,
// gifts or a server offer, go directly into that dialog, which is opened for them. An unreadable
// message leaves everything as it was.
ON_GAMEMSG(GAMEMSG_RESPONSE_BONUSPOINT)
{
    constexpr int32_t fish = 3, deposit = 7, battleground = 10;
    const auto change = msg.Body<PointChange>();
    cltPersonInfoChild* const self = change ? FindOwnPerson() : nullptr;
    if (!self)
        return;
    constexpr int32_t fishInShops = 2; // there the number differs
    // Points of kind 3 are stored under 2, all other kinds under their own number: kind 3 with 500
    // points becomes SetRewardPoints(2, 500). The switch below still goes by the number in the
    // message.
    self->SetRewardPoints(change->kind == fish ? fishInShops : change->kind, change->points);
    RefreshDialog<CFPointInfoDlg>();
    switch (change->kind)
    {
        case fish:
            if (auto* const dialog = change->gained > 0 ? GetDialog<CFFishPoint>() : nullptr)
                dialog->ShowFishPoint(change->gained);
            break;
        // Needs nothing beyond the refresh of the point window above; without this case it would
        // fall to the default and show a line.
        case deposit: break;
        case battleground:
            if (auto* const dialog = GetDialog<CFBGPointRewardDlg>())
                dialog->RefreshMyPoints();
            break;
        default:
            // A loss or an unchanged balance shows no line, but the windows below are refreshed
            // all the same.
            if (change->gained > 0)
                ShowLine(NotifyText(3305).WithValues(change->gained));
            RefreshDialog<CFPersonalInfoDlg>();
            RefreshDialog<CFRecommendSystemDlg>();
            RefreshDialog<CFRecommendPointUseDlg>();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_KILLERPOSITIONSEARCH)
{
    const auto place = msg.Body<KillerPlace>();
    // Without a map name there is no notice at all, whereas a missing village just leaves its
    // place in the text empty.
    const char16_t* const map = place ? GetMapManager().GetMapName(place->map) : nullptr;
    if (!map)
        return;
    const char16_t* const village = GetVillageManager().GetVillageName(place->village);
    ShowNotice(InterfaceText(1834), MessageBoxText(798).With(u"name1", place->killer, u"mapname", map, u"$posx",
                                        place->x, u"$posy", place->y, u"Villname", village ? village : u""));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_REQUESTGMCHAT)
{
    const auto talk = msg.Body<MasterTalk>();
    if (!talk)
        return;
    // Any result but kAsked ends the request: the window is closed, if open, and a notice names
    // the other side.
    if (talk->result != MasterTalk::kAsked)
    {
        CloseDialog(CFRequestGMChatDlg::kId);
        return ShowNotice(texts::NoticeBox, MessageBoxText(868).With(u"name", talk->name));
    }
    if (auto* const dialog = GetOrOpenDialog<CFRequestGMChatDlg>())
    {
        dialog->SetRequester(std::u16string(talk->name).c_str());
        dialog->Show();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CANCELGMCHAT)
{
    static constexpr TextId texts[] = { MessageBoxText(869), MessageBoxText(870), MessageBoxText(871) };
    const auto talk = msg.Body<MasterTalk>();
    // The result is the index into the texts, so both bounds are checked: 0 gives 869, 2 gives
    // 871, and 3 shows nothing.
    if (talk && talk->result >= 0 && size_t(talk->result) < std::size(texts))
        ShowNotice(texts::NoticeBox, texts[talk->result].With(u"name", talk->name));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ALLSOLGETEXP)
{
    const auto gains = msg.Body<MemberGains>();
    if (auto* const dialog = gains ? GetOrOpenDialog<CFPartyExpGetDlg>() : nullptr)
    {
        // Filled before it is shown, so that the gains of an earlier message do not appear.
        dialog->Fill(gains->experience);
        dialog->Show();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SELCTSERVER)
{
    const auto offer = msg.Body<ServerOffer>();
    if (auto* const dialog = offer ? GetOrOpenDialog<CFChangeServerListDlg>() : nullptr)
        dialog->Open(offer->proposed, offer->offered, std::u16string(offer->name).c_str());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENT_TIMEGIFTLIST)
{
    const auto winners = msg.Body<TimeGiftWinners>();
    if (auto* const dialog = winners ? GetOrOpenDialog<CFTimeGiftListDlg>() : nullptr)
        dialog->SetList(*winners);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_STARSTONE_CONFIG)
{
    const auto on = msg.Body<int32_t>();
    if (!on)
        return;
    GetStarStoneManager().SetActive(*on);
    // The manager gets the number as it came, while the menu's mark is on for any value but 0.
    MarkMenu({ kStarStoneButton }, *on != 0);
    RefreshDialog<FStarStoneDictionary>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATEEVENTSCROLL)
{
    const auto state = msg.Body<int32_t>();
    cltPersonInfoChild* const self = state ? FindOwnPerson() : nullptr;
    if (!self)
        return;
    // Worked out before SetEventScroll replaces the old value. From 0 to 1 the window is shown;
    // from 1 to 2, or back to 0, it is just refreshed.
    const bool begins = *state && !self->GetEventScroll();
    self->SetEventScroll(*state);
    begins ? ShowDialog(kEventScrollWindow) : RefreshDialog(kEventScrollWindow);
}
