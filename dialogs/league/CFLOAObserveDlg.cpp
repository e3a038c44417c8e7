/*
 * Lists the running matches, six a page, and asks the server to let the player watch the chosen
 * one. A request leads to SetBattleList, which keeps a copy of the whole answer, so turning pages
 * needs no further request. While the lobby has the ticks switched on, Action moves the elapsed
 * times forward and renews a list that is two minutes old. Rows carry the match number and both
 * keys as user values, which Action and Watch read back.
 */
#include "dialogs/league/CFLOAObserveDlg.h"

#include "dialogs/league/DAVList.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <utility>

// Columns 0 to 2 are the first player's, 3 is the elapsed time, and 4 to 6 are the second
// player's.
static constexpr int32_t kRows = 6, kElapsedColumn = 3;
static constexpr uint32_t kPause = 5000; // between two requests of one sort

const DialogLayout& CFLOAObserveDlg::Layout() const
{
    using D = CFLOAObserveDlg;
    static constexpr auto centred = DT_CENTER | DT_VCENTER;
    static constexpr ListColumn columns[] = { { 48, centred, InterfaceText(6507) },
        { 70, centred, InterfaceText(6508) }, { 102, centred, InterfaceText(6509) }, { 50, centred },
        { 48, centred, InterfaceText(6507) }, { 70, centred, InterfaceText(6508) },
        { 102, centred, InterfaceText(6509) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17160, u"imagestatic_listbg", kNoMouse),
        PageText<&D::pager>(17161, u"statictext_page"),
        PageButton<&D::pager, -1, &D::ShowPage>(17162, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(17163, u"button_next"),
        Unnamed<CDUIButton>(17164, u"button_reload", Click<&D::Reload>),
        Unnamed<CDUIButton>(17165, u"button_obverse", InterfaceText(192), Click<&D::Watch>),
        Bind<&D::list>(17166, u"listbox_observe", Columns(columns)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/DAVDlg/DLG_DAVObserve.ddf", .dialog = u"dialog_DAVObserve", .controls = controls
    };
    return layout;
}

void CFLOAObserveDlg::OnCreate()
{
    constexpr int32_t headerHeight = 40;
    SetUpDAVList(*list, headerHeight);
}

void CFLOAObserveDlg::SetBattleList(const DAVBattleInfo& told)
{
    info = told;
    // Needed before ShowPage, because ElapsedOf counts on from this moment.
    arrived = pclClient->GetClock();
    // lastPage counts from 0: 2 gives 3 * 6 = 18 rows. A negative value still leaves one page, and
    // the count never exceeds the array that ShowPage indexes.
    pager.SetCount(std::min((std::max(info.lastPage, 0) + 1) * kRows, DAVBattleInfo::kBattles), kRows);
    // Clears the mark as it reads it, so it holds for one answer; a list the player asked for
    // starts at the first page.
    if (!std::exchange(isByItself, false))
        pager.SetPage(0);
    ShowPage();
}

void CFLOAObserveDlg::RequestBattleList()
{
    // Noted for requests of every kind, so a manual one also puts off the next automatic one.
    asked = pclClient->GetClock();
    Send(GAMEMSG_REQUEST_DAV_BATTLEINFO, int32_t(0));
}

std::u16string CFLOAObserveDlg::ElapsedOf(const DAVBattle& battle) const
{
    // Adds the time since arrival to what the server told: 65,000 ms and 10,000 ms more make 75
    // seconds, or 01:15. Full hours are dropped.
    const uint32_t seconds = (uint32_t(battle.elapsed) + pclClient->GetClock() - arrived) / 1000;
    return Format(u"%02d:%02d", int32_t(seconds / 60 % 60), int32_t(seconds % 60));
}

void CFLOAObserveDlg::ShowPage()
{
    const ListRefill refill(*list);
    for (int32_t i = pager.First(); i < pager.End(); i++)
    {
        const DAVBattle& battle = info.battles[i];
        const auto hasTier = [](int32_t tier) { return tier >= 0 && tier <= kDAVNoTier; };
        // Skips unused or invalid entries, so a page may hold fewer than six rows. kDAVNoTier
        // itself is accepted, for players without a tier.
        if (battle.number < 0 || !hasTier(battle.tiers[0]) || !hasTier(battle.tiers[1]))
            continue;
        CDUIListBoxItem row;
        for (int32_t side = 0; side < 2; side++)
        {
            const int32_t first = side ? kElapsedColumn + 1 : 0;
            ShowDAVTier(row, first, battle.tiers[side]);
            row.SetColumnText(first + 1, Format(u"%d", battle.ratings[side]));
            row.SetColumnText(first + 2, battle.names[side]);
        }
        row.SetColumnText(kElapsedColumn, ElapsedOf(battle));
        row.SetUserValue(0, battle.number);
        row.SetUserValue(1, battle.keys[0]);
        row.SetUserValue(2, battle.keys[1]);
        list->AddItem(row);
    }
}

void CFLOAObserveDlg::Action()
{
    constexpr uint32_t everyTwoMinutes = 120'000;
    for (int32_t row = 0; row < list->GetCount(); row++)
    {
        CDUIListBoxItem& item = *list->GetItem(row);
        // Searched by match number, because skipped entries and the page's offset make a row's
        // index differ from that in info.
        const auto battle = std::ranges::find(info.battles, int32_t(item.columns[0].userValue), &DAVBattle::number);
        if (battle != std::end(info.battles))
            item.SetColumnText(kElapsedColumn, ElapsedOf(*battle));
    }
    if (pclClient->GetClock() - asked < everyTwoMinutes)
        return;
    isByItself = true;
    RequestBattleList();
}

void CFLOAObserveDlg::Reload()
{
    // Counts only presses of the button; the lobby's and the automatic requests do not block it.
    const uint32_t since = pclClient->GetClock() - reloaded;
    if (reloaded && since < kPause)
        return Tell(NotifyText(3345).WithValues(int32_t((kPause - since) / 1000)));
    reloaded = std::max(pclClient->GetClock(), 1u);
    RequestBattleList();
}

void CFLOAObserveDlg::Watch()
{
    const cltCharClient* const self = FindOwnChar();
    const CDUIListBoxItem* const chosen = list->GetSelectedItem();
    if (pclClient->GetBattleManager().IsRunning())
        return Tell(texts::NotDuringBattle);
    if (self && self->GetWatchBlock() == 1)
        return Tell(NotifyText(1881));
    if (!chosen)
        return Tell(texts::ChooseFight);
    // A repeated click is dropped without a word, unlike in Reload. The time is noted only once
    // all checks have passed, so a refused try costs no wait.
    if (watched && pclClient->GetClock() - watched < kPause)
        return;
    watched = std::max(pclClient->GetClock(), 1u);
    const auto value = [&](size_t column) { return int32_t(chosen->columns[column].userValue); };
    Send(GAMEMSG_REQUEST_DAV_OBSERVE, DAVObserveRequest{ .number = value(0), .keys = { value(1), value(2) } });
}
