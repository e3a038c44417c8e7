/*
 * Leads through the raid's prizes one at a time and announces the rolls for them with a delay.
 * SetRewardItems stores the list and shows its first prize, NextStage moves on by one, and both
 * restart the countdown and enable the dice button through ShowPrizes. Roll merely sends the
 * request; the button is disabled when OnRolled is called. Incoming rolls wait in a queue, which
 * Action empties one by one and FlushRolls all at once, both through Announce into the chat
 * dialog.
 */
#include "dialogs/battlefield/CFBattleFieldRaidRewardDlg.h"

#include "dialogs/battlefield/CFBattleFieldRaidRewardChatDlg.h"
#include "game/battlefield/ServerFights.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/UiHost.h"

const DialogLayout& CFBattleFieldRaidRewardDlg::Layout() const
{
    using D = CFBattleFieldRaidRewardDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13565, u"statictext_title", InterfaceText(948), kLineCentre),
        Bind<&D::before>(13566, u"statictext_previtem"), Bind<&D::now>(13567, u"statictext_nowitem"),
        Bind<&D::timeLeft>(13568, u"statictext_remaintime", kLineCentre),
        Bind<&D::next>(13569, u"statictext_nextitem%d", From(1)), Bind<&D::icon>(13571, u"listview_item"),
        Bind<&D::dice>(13572, u"button_dice", Click<&D::Roll>),
        On<&D::Hide>(kCloseButton, EVENT_DUI_BUTTON_CLICKED), // it knows what is left when the next prize comes
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldRaidRewardDlg/DLG_BattleFieldRaidReward.ddf",
        .dialog = u"dialog_battlefieldraidreward",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
        .until = Moment::FightOver
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldRaidRewardDlg, CFBattleFieldRaidRewardDlg::kId);

void CFBattleFieldRaidRewardDlg::OnCreate()
{
    constexpr Point kFromMiddle{ 30, 250 };
    const Size screen = ui::ScreenSize();
    SetPosition((screen.width - GetWidth()) / 2 + kFromMiddle.x, (screen.height - GetHeight()) / 2 + kFromMiddle.y);
    KeepOnScreen();
}

void CFBattleFieldRaidRewardDlg::SetRewardItems(const RaidRewardList& list)
{
    // Kept from the first list that has a positive total: stage goes on counting over further
    // lists, and IsOver compares the two.
    if (total < 1)
        total = list.total;
    rewards = list;
    stage++;
    // A negative duration is raised to 0 first, as the cast would turn it into a huge one.
    clock.Start(uint32_t(std::max(list.duration, 0)));
    ShowPrizes(0); // also of a further list
}

void CFBattleFieldRaidRewardDlg::NextStage(const RaidRewardStage& up)
{
    // An update that names neither an item nor a place does not count as a stage.
    if (up.item < 1 && up.place < 1)
        return;
    stage++;
    clock.Start(uint32_t(std::max(up.duration, 0)));
    // stage counts from 1 and the items from 0: the first list makes stage 1 and shows index 0,
    // the next update makes it 2 and shows index 1.
    ShowPrizes(stage - 1);
}

void CFBattleFieldRaidRewardDlg::ShowItem(CDUIStatic& text, int32_t index, Color colour) const
{
    constexpr int32_t kText = 573, kMany = 9985;
    // ShowPrizes also asks for the neighbours of the first and last prize, which lie outside the
    // array, so the range is tested before the array is read. Such a place gets an empty text.
    const bool used = index >= 0 && index < int32_t(std::size(rewards.items)) && rewards.items[index] > 0;
    const cltItemInfo* const item = used ? FindItemInfo({ rewards.items[index] }) : nullptr;
    text.SetText(item ? InterfaceText(kText).With(u"itemname", item->GetName(), u"$itemnum", rewards.counts[index])
                      : std::u16string());
    // From 9985 pieces on, red takes precedence over the colour the caller chose.
    text.SetTextColor(used && rewards.counts[index] >= kMany ? Color(0xFFFF0000) : colour);
}

void CFBattleFieldRaidRewardDlg::ShowPrizes(int32_t current)
{
    constexpr Color kNow = 0xFFFFFFFF, kOther = 0xFFFDFF01;
    dice->SetEnabled(true);
    ShowItem(*before, current - 1, kOther);
    ShowItem(*now, current, kNow);
    ShowItem(*next[0], current + 1, kOther);
    ShowItem(*next[1], current + 2, kOther);
    // Cleared ahead of the check, so that no old icon stays when there is no current prize.
    icon->RemoveAllItems();
    if (current >= 0 && current < int32_t(std::size(rewards.items)) && rewards.items[current] > 0)
        SetItemKindInfoToListView(icon, { rewards.items[current] }, 0, rewards.counts[current]);
}

void CFBattleFieldRaidRewardDlg::Roll() { Send(kRequestRaidRewardRoll, uint8_t(1)); }

void CFBattleFieldRaidRewardDlg::OnRolled() { dice->SetEnabled(false); }

// --- Who rolled what -------------------------------------------------------------------------------------------------

void CFBattleFieldRaidRewardDlg::AddRoll(const RaidRewardRoll& roll)
{
    rolls.push_back(roll);
    // Replaces whatever time the record came with; Action measures the suspense from this moment.
    rolls.back().time = pclLogic->GetClock();
}

void CFBattleFieldRaidRewardDlg::Announce(const RaidRewardRoll& roll)
{
    constexpr int32_t kTitle = 2973, kText = 2965, kOwnColour = 3, kColour = 8;
    const cltCharClient* const own = FindOwnChar();
    const std::u16string name(roll.name);
    constexpr int32_t kOfServer = 2113;
    const std::u16string text = pclClient->HasServerAttribute(kServerSeveralServers)
                                    ? NotifyText(kOfServer).With(u"server", ServerFights::GetServerName(roll.server),
                                          u"charname", name, u"$NUM", roll.roll)
                                    : NotifyText(kText).With(u"charname", name, u"$NUM", roll.roll);
    // The own roll is recognised by name alone. Without an own character it gets the common
    // colour, and without the chat dialog the line is dropped.
    if (auto* const chat = pclClient->GetDialog<CFBattleFieldRaidRewardChatDlg>())
        chat->AddLine(NotifyText(kTitle).Get(), text, own && name == own->GetName() ? kOwnColour : kColour);
}

void CFBattleFieldRaidRewardDlg::FlushRolls()
{
    // The exchange empties the queue before the first roll is announced, and the loop runs over
    // the list taken out of it.
    for (const RaidRewardRoll& roll : std::exchange(rolls, {}))
        Announce(roll);
}

void CFBattleFieldRaidRewardDlg::Action()
{
    constexpr int32_t kSeconds = 536;
    constexpr uint32_t kSecond = 1000, kSuspense = 2500;
    timeLeft->SetText(clock.GetLeft() > 0 ? InterfaceText(kSeconds).WithValues(int32_t(clock.GetLeft() / kSecond % 60))
                                          : std::u16string());
    // AddRoll appends, so the front is the oldest roll. At most one is told per call, which means
    // that rolls arriving together appear in successive calls, in their order of arrival.
    if (rolls.empty() || pclLogic->GetClock() - rolls.front().time <= kSuspense)
        return;
    Announce(rolls.front());
    rolls.erase(rolls.begin());
}
