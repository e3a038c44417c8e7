// What the player has in the making: it comes under the number that also tells of the mercenaries' hall.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/CraftNews.h"
#include "dialogs/housing/CFHouseCraftDlg.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/item/CFPrivateCraft.h"
#include "dialogs/item/CFProductKitDlg.h"
#include "game/PlayerNews.h"
#include "game/char/CraftJobNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/housing/HouseWorkMessages.h"
#include "game/housing/cltHousingManagerClient.h"

namespace
{
    // The count in the line is item.count as it stands at the call, so a caller that changes the
    // count does so first.
    void TellOf(int32_t text, const cltItem& item)
    {
        ShowLine(NotifyText(text).With(u"itemname", ItemName(item), u"$num", item.count));
    }

    // RemoveJob is handed the job itself, so the panel must let go of it before the job is
    // emptied; after that, nothing tells which one it was.
    void End(CraftJob& job)
    {
        if (auto* const panel = pclClient->GetDialog<CFPrivateCraft>())
            panel->RemoveJob(job);
        job = {};
    }

    void Done(CraftJob& job, int32_t count, int32_t makeType = CFPrivateCraft::kOwn)
    {
        ClampToTenThousand(job.item, job.item.count + count);
        // Must come before End, which empties the job and with it the item that the line names.
        TellOf(count > 0 ? 500 : 498, job.item);
        if (count <= 0)
            return End(job);
        if (auto* const panel = pclClient->GetOrOpenDialog<CFPrivateCraft>())
            panel->AddJob(job, makeType);
    }

    // The whole work came with the job. Servers that tell it here once more have 32 bits for each.
    void SetLeft(CraftJob& job, int64_t left) { job.left = left <= job.total ? left : uint32_t(left); }

    // Takes over the time left and the state, and refreshes the panel for any state. Only Finished
    // goes on to a line and to EndChoice; the job is not emptied here, so its item stays until
    // Done or End is called.
    void SetState(CraftJob& job, const CraftJobState& values)
    {
        SetLeft(job, values.left);
        job.state = uint8_t(values.state);
        RefreshDialog<CFPrivateCraft>();
        if (job.state != CraftJob::Finished)
            return;
        TellOf(499, job.item);
        if (auto* const panel = pclClient->GetDialog<CFPrivateCraft>())
            panel->EndChoice(CFPrivateCraft::kOwn);
    }
}

// --- What those who work in his house make for him -------------------------------------------------------------------

static CraftJob* FindHouseCraft(int32_t place)
{
    // Places run from 0 to kHouseCrafts - 1. Any other number gives null, upon which both callers
    // drop the message.
    return place >= 0 && place < kHouseCrafts ? &pclClient->GetHousingManager().GetCrafts()[size_t(place)] : nullptr;
}

static void BeginHouseCraft(const HouseCraftSet& set)
{
    constexpr int32_t kBegun = 1707;
    CraftJob* const job = FindHouseCraft(set.place);
    if (!job)
        return;
    *job = set.job;
    // The empty job has already replaced the old one, so the place is cleared, but no window opens
    // and no line is shown.
    if (job->IsEmpty())
        return;
    // The make type is the place plus one: place 0 is type 1, place 2 is type 3. OnHouseCraftNews
    // counts the same way, and both must agree for the panel to find the job again.
    if (auto* const panel = pclClient->GetOrOpenDialog<CFPrivateCraft>())
        panel->AddJob(*job, set.place + 1);
    if (FindOpenDialog<CFHouseCraftDlg>())
        for (const WindowId window : { CFHouseCraftDlg::kId, CFHouseEmployeeDlg::kId }) // he goes to work
            pclClient->CloseDialog(window);
    ShowLine(NotifyText(kBegun).With(u"itemname", ItemName(job->item), u"$itemnum", job->item.count));
}

static void OnHouseCraftNews(const HouseCraftNews& news)
{
    constexpr int32_t kFinished = 499;
    CraftJob* const job = FindHouseCraft(news.place);
    if (!job)
        return;
    const int32_t makeType = news.place + 1;
    switch (news.kind)
    {
        // The value is cut to a signed 16-bit count, so 65535 arrives as -1 and ends the job in
        // Done.
        case HouseCraftNews::kCount: return Done(*job, int16_t(news.value), makeType);
        case HouseCraftNews::kCancelled: return End(*job);
        case HouseCraftNews::kFinished:
            job->state = CraftJob::Finished;
            job->left = 0;
            TellOf(kFinished, job->item);
            break;
        case HouseCraftNews::kProgress: SetLeft(*job, news.value); break;
        default: return;
    }
    // Only finished work and progress get this far; the other kinds have returned. Progress on a
    // job whose state is already Finished ends the choice as well.
    RefreshDialog<CFPrivateCraft>();
    if (auto* const panel = pclClient->GetDialog<CFPrivateCraft>(); panel && job->state == CraftJob::Finished)
        panel->EndChoice(makeType);
}

// The leading number picks the way: those of CraftJobNews concern the player's own job, all others
// fall through the switch to the house crafts. Without a number or an own person nothing is
// touched.
void OnCraftNews(const cltMsg& msg)
{
    const auto kind = msg.Body<int32_t>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!kind || !self)
        return;
    CraftJob& job = self->GetCraftJob();
    const auto values = msg.Body<CraftJobState>();
    using News = CraftJobNews;
    switch (News(*kind))
    {
        case News::Set:
            if (const auto set = msg.Records<CraftJob>(offsetof(CraftJobSet, job), 1); set.size() == 1)
            {
                // An empty job means that there is none any more, so the old one is ended rather
                // than overwritten; that way the panel drops it too.
                if (set[0].IsEmpty())
                    return End(job);
                job = set[0];
                if (auto* const panel = pclClient->GetOrOpenDialog<CFPrivateCraft>())
                    panel->AddJob(job, CFPrivateCraft::kOwn);
            }
            return;
        case News::Cancelled: return End(job);
        case News::Progress:
            if (const auto progress = msg.Body<CraftJobProgress>())
                SetLeft(job, progress->left);
            return RefreshDialog<CFPrivateCraft>();
        case News::Done:
            // The count is a 16-bit number right after the four bytes of the kind.
            if (const auto count = msg.Records<int16_t>(4, 1); count.size() == 1)
                Done(job, count[0]);
            return;
        case News::State:
            if (values)
                SetState(job, *values);
            return;
        default: break;
    }
    if (*kind == HouseCraftNews::kSet)
    {
        if (const auto set = msg.Body<HouseCraftSet>())
            BeginHouseCraft(*set);
    }
    else if (auto news = msg.Body<HouseCraftNews>())
    {
        // A body that ends where value would begin has its number in count. It is copied over
        // because OnHouseCraftNews reads value alone.
        if (msg.BodySize() <= offsetof(HouseCraftNews, value))
            news->value = news->count;
        OnHouseCraftNews(*news);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRODUCTKIT)
{
    if (auto* const dialog = GetDialog<CFProductKitDlg>())
        dialog->StartPackProgress();
}
