// What the player has in the making: it comes under the number that also tells of the mercenaries' hall.
#include "client/msg/CraftNews.h"

#include "client/msg/ClientMsgMap.h"
#include "client/msg/PlayerNews.h"
#include "dialogs/item/CFPrivateCraft.h"
#include "dialogs/item/CFProductKitDlg.h"
#include "game/char/cltPersonInfoChild.h"

#include <algorithm>

namespace
{
    enum CraftNews : int32_t
    {
        kJobSet = 12,
        kJobCancelled,
        kJobProgress,
        kJobDone, // with what it yields
        kJobState,
    };

    struct JobSet
    {
        int32_t kind;
        CraftJob job;
    };
    struct JobValues
    {
        int32_t kind, left, total, state;
    };

    void TellOf(int32_t text, const cltItem& item)
    {
        ShowLine(NotifyText(text).With(u"itemname", ItemName(item.unique), u"$num", item.count));
    }

    void End(CraftJob& job)
    {
        if (auto* const panel = pclClient->GetDialog<CFPrivateCraft>())
            panel->RemoveJob(job);
        job = {};
    }

    void Done(CraftJob& job, int32_t count)
    {
        job.item.count = int16_t(std::clamp(job.item.count + count, 0, cltItem::kMaxCount));
        TellOf(count > 0 ? 500 : 498, job.item);
        if (count <= 0)
            return End(job);
        if (auto* const panel = pclClient->GetOrOpenDialog<CFPrivateCraft>())
            panel->AddJob(job, CFPrivateCraft::kOwn);
    }

    void SetState(CraftJob& job, const JobValues& values)
    {
        job.left = values.left;
        job.total = values.total;
        job.state = uint8_t(values.state);
        RefreshDialog<CFPrivateCraft>();
        if (job.state != CraftJob::Finished)
            return;
        TellOf(499, job.item);
        if (auto* const panel = pclClient->GetDialog<CFPrivateCraft>())
            panel->EndChoice(CFPrivateCraft::kOwn);
    }
}

void OnCraftNews(const cltMsg& msg)
{
    const auto kind = msg.Body<int32_t>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!kind || !self)
        return;
    CraftJob& job = self->GetCraftJob();
    const auto values = msg.Body<JobValues>();
    switch (*kind)
    {
        case kJobSet:
            if (const auto set = msg.Body<JobSet>(); set && !set->job.IsEmpty())
            {
                job = set->job;
                if (auto* const panel = pclClient->GetOrOpenDialog<CFPrivateCraft>())
                    panel->AddJob(job, CFPrivateCraft::kOwn);
            }
            return;
        case kJobCancelled: return End(job);
        case kJobProgress:
            if (const auto pair = msg.Records<int32_t>(4, 2); pair.size() == 2)
            {
                job.left = pair[0];
                job.total = pair[1];
                RefreshDialog<CFPrivateCraft>();
            }
            return;
        case kJobDone:
            if (const auto count = msg.Records<int16_t>(4, 1); count.size() == 1)
                Done(job, count[0]);
            return;
        case kJobState:
            if (values)
                SetState(job, *values);
            return;
        default: return OnHouseCraftNews(msg);
    }
}

void cltClient::DoMsg_GAMEMSG_RESPONSE_PRODUCTKIT(const cltMsg&)
{
    if (auto* const dialog = GetDialog<CFProductKitDlg>())
        dialog->StartPackProgress();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_PRODUCTKIT);
