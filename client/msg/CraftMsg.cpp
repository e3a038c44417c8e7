// What the player has in the making: it comes under the number that also tells of the mercenaries' hall.
#include "client/msg/CraftNews.h"

#include "client/msg/ClientMsgMap.h"
#include "client/msg/PlayerNews.h"
#include "dialogs/item/CFPrivateCraft.h"
#include "dialogs/item/CFProductKitDlg.h"
#include "game/char/CraftJobNews.h"
#include "game/char/cltPersonInfoChild.h"

#include <algorithm>

namespace
{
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

    void SetState(CraftJob& job, const CraftJobState& values)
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
    const auto values = msg.Body<CraftJobState>();
    using News = CraftJobNews;
    switch (News(*kind))
    {
        case News::Set:
            if (const auto set = msg.Body<CraftJobSet>(); set && !set->job.IsEmpty())
            {
                job = set->job;
                if (auto* const panel = pclClient->GetOrOpenDialog<CFPrivateCraft>())
                    panel->AddJob(job, CFPrivateCraft::kOwn);
            }
            return;
        case News::Cancelled: return End(job);
        case News::Progress:
            if (const auto pair = msg.Records<int32_t>(4, 2); pair.size() == 2)
            {
                job.left = pair[0];
                job.total = pair[1];
                RefreshDialog<CFPrivateCraft>();
            }
            return;
        case News::Done:
            if (const auto count = msg.Records<int16_t>(4, 1); count.size() == 1)
                Done(job, count[0]);
            return;
        case News::State:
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
