// The raid group: who is in it, who joins and leaves, and whether all are ready.
#include "base/NamedText.h"
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/dungeon/CFRaidGrouReadyBattleDlg.h"
#include "dialogs/dungeon/CFRaidGroupInfoDlg.h"
#include "dialogs/dungeon/CFRaidGroupInviteSelectDlg.h"
#include "dialogs/dungeon/CFRaidGroupMemberStatusDlg.h"
#include "dialogs/dungeon/CFRaidPopUpMenu.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/dungeon/RaidGroupMemberTable.h"

// Keeps the table of the raid group in step with the messages and then redraws the windows that
// show it. The windows are handed only a party number, so the table has to be filled before they
// are refreshed; KeepParty does that for messages that tell of a single party. Founding and
// joining also set the group id of the own character and go through SettleIn. Dissolving the group
// undoes this: the data that live for the group end, the id becomes -1 and the menu mark goes.
static constexpr int32_t kChatOfRaid = 8;

static void MarkRaid(bool on) { MarkLeftMenu({ kLeftRaidStatusButton }, on); }

// Reaches only windows that exist already; a handler that wants the list on screen has to open it
// first.
static void RefreshWindows(int32_t party)
{
    if (auto* const list = pclClient->GetDialog<CFRaidGroupInfoDlg>())
        list->RefreshParty(party);
    if (auto* const status = pclClient->GetDialog<CFRaidGroupMemberStatusDlg>())
        status->RefreshParty(party);
}

// In a raid group nobody founds another one, hands his party over, or is asked to join.
static void SettleIn()
{
    MarkRaid(true); // the party that he was put into before has taken the mark back
    InvitationDlg::SendHome(CFRaidGroupInviteSelectDlg::kId);
    if (auto* const party = pclClient->GetDialog<CFPartyDlg>())
    {
        party->RefreshMemberList();
        // Comes after the refresh, which can give a party leader the buttons back, as the handler
        // for the group's end relies on.
        party->EnableRaidButtons(false);
    }
}

// The party that the message tells of, kept; null: nothing to keep.
static std::optional<RaidPartyOf> KeepParty(const cltMsg& msg)
{
    // A negative party number is refused before it can reach the table. Callers that get nothing
    // back leave the windows as they are.
    const auto told = msg.Body<RaidPartyOf>();
    if (!told || told->party < 0)
        return {};
    pclClient->GetRaidGroup().SetParty(told->party, told->members);
    return told;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPCREATE)
{
    constexpr int16_t founded = 72;
    const auto told = msg.Body<RaidPartyOf>();
    cltCharClient* const self = FindOwnChar();
    if (!told || told->party < 0 || !self)
        return;
    // Parties of a former group must go before the new one is filled in.
    GetRaidGroup().Reset();
    // The founder's own party becomes party 0. The number in the message's party field is not a
    // place in the table here but the id of the new group, which the next line gives to the
    // character.
    GetRaidGroup().SetParty(0, told->members);
    self->SetRaidGroupId(int16_t(told->party));
    ShowLine(NotifyText(1579));
    if (auto* const list = GetOrOpenDialog<CFRaidGroupInfoDlg>())
    {
        list->Show();
        // All parties are redrawn, not just party 0, because Reset has touched the whole table.
        list->RefreshAllParties();
    }
    SettleIn();
    QueueEffectSound(founded);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPDELETE)
{
    const auto isQuiet = msg.Body<uint8_t>();
    cltCharClient* const self = FindOwnChar();
    if (!isQuiet || !self)
        return;
    // Ends the group's data first, so that the refreshes below no longer find the old members.
    EndOf(LivesFor::RaidGroup);
    self->SetRaidGroupId(-1);
    // Only the value 1 keeps the box away; 0 and other values show it.
    if (*isQuiet != 1)
        ShowBox(MessageBoxText(1026), MessageBoxText(1027));
    for (const WindowId dialog : { CFRaidGroupMemberStatusDlg::kId, CFRaidPopUpMenu::kId, kRaidGroupInviteWindow,
             kRaidGroupGiveMoneyWindow, CFRaidGrouReadyBattleDlg::kId })
        CloseDialog(dialog);
    // The list is not among the windows closed above: it is redrawn and then merely hidden.
    if (auto* const list = GetDialog<CFRaidGroupInfoDlg>())
    {
        list->RefreshList();
        list->Hide();
    }
    if (auto* const party = GetDialog<CFPartyDlg>(); party && party->IsInParty())
        party->RefreshMemberList(); // its leader may found another one
    MarkRaid(false);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPLIST)
{
    const auto told = KeepParty(msg);
    if (!told)
        return;
    if (auto* const list = GetOrOpenDialog<CFRaidGroupInfoDlg>())
    {
        list->Show();
        list->RefreshAllParties(); // the player may have closed the former one
    }
    // The list has been redrawn already; this also brings the status window up to date, if there
    // is one.
    RefreshWindows(told->party);
    MarkRaid(true);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPALLLIST)
{
    const auto told = msg.Body<RaidGroupJoined>();
    cltCharClient* const self = FindOwnChar();
    if (!told || told->party < 0 || told->group < 0 || !self)
        return;
    // The id and Join come before SettleIn and the refreshes, so that the windows are redrawn for
    // a player who is already in the group.
    self->SetRaidGroupId(told->group);
    GetRaidGroup().Join();
    SettleIn();
    if (auto* const list = GetOrOpenDialog<CFRaidGroupInfoDlg>())
        list->RefreshAllParties();
    // Unlike the list, the status window is not opened here, only refreshed where it exists.
    if (auto* const status = GetDialog<CFRaidGroupMemberStatusDlg>())
        status->RefreshAll();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPMEMBERCHANGE)
{
    const auto change = msg.Body<RaidExchange>();
    if (!change)
        return;
    // An exchange changes two parties, and each comes with its full list of members. Members
    // moving between parties 1 and 3 mean that both are stored and redrawn.
    for (size_t i = 0; i < 2; i++)
    {
        GetRaidGroup().SetParty(change->parties[i], change->members[i]);
        RefreshWindows(change->parties[i]);
    }
    if (auto* const list = GetDialog<CFRaidGroupInfoDlg>())
        list->ClearSelections();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPADDMEMBER)
{
    if (const auto told = KeepParty(msg))
    {
        RefreshWindows(told->party);
        MarkRaid(true);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPDELLMEMBER)
{
    // The menu mark is left alone here, while the handler for a new member switches it on.
    if (const auto told = KeepParty(msg))
        RefreshWindows(told->party);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPNOTIFYMSG)
{
    // The kind is the index. Kind 6 holds 0 and so says nothing, while kind 7 gives text 1479.
    constexpr int32_t texts[] = { 1476, 1473, 1481, 1155, 1480, 1478, 0, 1479, 1625 };
    const auto notice = msg.Body<RaidNotice>();
    if (!notice || notice->kind < 0 || size_t(notice->kind) >= std::size(texts) || !texts[notice->kind] ||
        !notice->who.IsSet())
        return;
    // The name comes from the table, not from the message. For somebody who is not in it the line
    // still appears, with an empty name.
    const RaidGroupMember* const who = GetRaidGroup().GetMember(notice->who);
    const std::u16string text =
        NotifyText(texts[notice->kind]).With(u"charname", who ? std::u16string(who->name) : std::u16string());
    AddChatMessage(texts::RaidGroup.Get(), text.c_str(), kChatOfRaid);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINVITE)
{
    const auto invitation = msg.Body<RaidInvitation>();
    if (invitation && invitation->group >= 0)
        InvitationDlg::Invite<CFRaidGroupInviteSelectDlg>(*invitation);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPGIVEMONEY)
{
    if (const auto gift = msg.Body<RaidGift>())
        AddChatMessage(texts::RaidGroup.Get(),
            NotifyText(1362).With(u"char", gift->name, u"$gold", GroupedNumber(gift->amount)).c_str(), kChatOfRaid);
}

// --- Ready? ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPREADYBATTLE)
{
    const auto milliseconds = msg.Body<int32_t>();
    auto* const dialog = milliseconds ? GetOrOpenDialog<CFRaidGrouReadyBattleDlg>() : nullptr;
    if (!dialog)
        return;
    // The window may be left over from an earlier call, so its list is emptied before the new
    // countdown.
    dialog->ClearMemberList();
    dialog->SetState(CFRaidGrouReadyBattleDlg::kAsks);
    dialog->SetTimeLeft(*milliseconds);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPREADYBATTLEMEMBER)
{
    constexpr int16_t called = 73;
    // The leader uses the same window in the state kAsks; going on would turn it into the window
    // of one who is asked.
    if (GetRaidGroup().IsOwnCharLeader())
        return;
    if (auto* const dialog = GetOrOpenDialog<CFRaidGrouReadyBattleDlg>())
        dialog->SetState(CFRaidGrouReadyBattleDlg::kIsAsked);
    AddChatMessage(texts::RaidGroup.Get(), NotifyText(1580).Get(), kChatOfRaid);
    QueueEffectSound(called);
    SetFlashWindow(1);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPREADYBATTLERESULT)
{
    // The party is stored even if the window is gone; only the redrawing needs it.
    if (!KeepParty(msg))
        return;
    if (auto* const dialog = GetDialog<CFRaidGrouReadyBattleDlg>())
        dialog->RefreshMemberList(); // who answers in the last second is not missing
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPREADYBATTLECOMPLEATE)
{
    const auto readiness = msg.Body<RaidReadiness>();
    RaidGroupMember* const member = readiness ? GetRaidGroup().GetMember(readiness->who) : nullptr;
    // For the leader nothing happens here, so his window stays open.
    if (!member || GetRaidGroup().IsOwnCharLeader())
        return;
    // Written through the pointer straight into the group's table.
    member->isReady = readiness->isReady;
    CloseDialog(CFRaidGrouReadyBattleDlg::kId);
}
