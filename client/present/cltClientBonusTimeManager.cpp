/*
 * Keeps the bonus hours sent by the server and tells the player of them through a menu mark, a
 * panel and repeated news. SetAll must come first: until it has set the on flag, Refresh and
 * Action do nothing. Both setters end in Refresh, which decides whether the panel should open;
 * Action opens it once the player is in the game and then sends the notices that are due.
 */
#include "present/cltClientBonusTimeManager.h"

#include "base/NProfiler.h"
#include "dialogs/notice/CFEventViewDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"

void cltClientBonusTimeManager::SetAll(const BonusTimes& times)
{
    // A count out of range drops the whole record, special bonus included, before anything is
    // changed.
    if (times.count < 0 || times.count > BonusTimes::kKinds)
        return;
    std::copy_n(times.entries, times.count, entries.begin());
    // Notices never stamped start counting now, so the first one comes after a full interval.
    // Stamps already set are kept, so new data does not delay a notice.
    for (uint32_t& notice : lastNotices)
        if (!notice)
            notice = pclClient->GetClock();
    on = true;
    special = times.special;
    specialStart = special.on == 1 ? pclClient->GetClock() : 0;
    Refresh();
}

void cltClientBonusTimeManager::SetOne(const BonusTimeEntry& entry)
{
    if (entry.kind < 0 || entry.kind >= BonusTimes::kKinds)
        return;
    entries[size_t(entry.kind)] = entry;
    Refresh();
}

bool cltClientBonusTimeManager::IsRunning() const
{
    constexpr int32_t bonusService = 5;
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Either the first entry or the player's own buff is enough.
    return entries[0].running || (self && self->HasBuff(bonusService));
}

int32_t cltClientBonusTimeManager::GetSpecialRemaining() const
{
    if (!specialStart || special.milliseconds <= 0)
        return 0;
    // The unsigned difference stays right when the clock wraps round. With 60000 ms given and
    // 45000 gone, 15000 remain; past the end the answer is 0.
    const int64_t elapsed = uint32_t(pclClient->GetClock() - specialStart);
    return int32_t(std::max<int64_t>(special.milliseconds - elapsed, 0));
}

int32_t cltClientBonusTimeManager::GetPage() const
{
    constexpr int32_t hourlyPage = 0, specialPage = 8;
    return special.on == 1 ? specialPage : hourlyPage;
}

static CFEventViewDlg* OpenPanel(int32_t page)
{
    // The page is added to the dialog's id, so the hourly and the special page are separate
    // dialogs. The result is null if the dialog is of another type.
    return dynamic_cast<CFEventViewDlg*>(pclClient->GetOrOpenDialog(CFEventViewDlg::kId + page));
}

void cltClientBonusTimeManager::Refresh()
{
    if (!on)
        return;
    const bool running = IsRunning(), isSpecial = special.on == 1,
               wasTold = std::exchange(isTold, running || isSpecial);
    MarkMenu({ kBonusButton }, isTold);
    // The panel is asked for only when a bonus begins, not on each refresh. The wish lasts until
    // Action fulfils it and lapses if the bonus ends first.
    panelWaits = isTold && (panelWaits || !wasTold);
    const int32_t page = GetPage();
    auto* const view = OpenPanel(page);
    if (!view)
        return;
    if (isSpecial)
        view->SetPremium(running, special);
    view->Refresh(page);
}

void cltClientBonusTimeManager::Announce(const BonusTimeEntry& entry) const
{
    constexpr int32_t experience = 0, generalBonus = 1, day = 24;
    // A start at 22 with a length of 4 gives 26, shown as 2.
    const auto endOf = [&](int32_t start) { return (start + entry.length) % day; }; // perhaps after midnight
    if (entry.kind == generalBonus)
        return AddNews(NotifyText(327));
    if (entry.kind == experience)
        AddNews(NotifyText(477).With(u"$exp", entry.percent) + NotifyText(479).With(u"$time1", entry.hours[0],
                                                                   u"$time2", endOf(entry.hours[0]), u"$time3",
                                                                   entry.hours[1], u"$time4", endOf(entry.hours[1])));
}

void cltClientBonusTimeManager::Action()
{
    PROFILE("cltClientBonusTimeManager::Action");
    constexpr int64_t minute = 60'000;
    if (!on)
        return;
    if (panelWaits && pclClient->IsInGame())
    {
        panelWaits = false;
        if (CFEventViewDlg* const view = OpenPanel(GetPage()))
            view->Show();
    }
    for (size_t i = 0; i < entries.size(); ++i)
    {
        const BonusTimeEntry& entry = entries[i];
        const uint32_t now = pclClient->GetClock();
        // An interval below one minute counts as one, and more than the full interval must have
        // passed.
        if (entry.kind < 0 || entry.kind >= BonusTimes::kKinds || !entry.announced ||
            int64_t(uint32_t(now - lastNotices[i])) <= std::max(entry.noticeMinutes, 1) * minute)
            continue;
        // Stamped even for kinds that Announce has no text for, so they too wait a full interval.
        lastNotices[i] = now;
        Announce(entry);
    }
}
