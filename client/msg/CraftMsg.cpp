// What the player has in the making: it comes under the number that also tells of the mercenaries' hall.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/CraftNews.h"
#include "dialogs/housing/CFHouseCraftDlg.h"
#include "dialogs/item/CFPrivateCraft.h"
#include "dialogs/item/CFProductKitDlg.h"
#include "game/PlayerNews.h"
#include "game/char/CraftJobNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/decoration/HouseWorkMessages.h"
#include "game/decoration/cltHousingManagerClient.h"

#include <algorithm>
#include <cstring>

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

// What those who work in his house make for him.
static void OnHouseCraftNews(const HouseCraftNews& news)
{
    constexpr int32_t kBegun = 1707, kTaken = 498, kFinished = 499;
    if (news.place < 0 || news.place >= kHouseCrafts)
        return;
    CraftJob& job = pclClient->GetHousingManager()->GetCrafts()[size_t(news.place)];
    const int32_t makeType = news.place + 1;
    switch (news.kind)
    {
        case HouseCraftNews::kSet:
            job = news.job;
            if (job.IsEmpty())
                return;
            if (auto* const panel = pclClient->GetOrOpenDialog<CFPrivateCraft>())
                panel->AddJob(job, makeType);
            pclClient->CloseDialog(CFHouseCraftDlg::kId);
            return ShowLine(
                NotifyText(kBegun).With(u"itemname", ItemName(job.item.unique), u"$itemnum", job.item.count));
        case HouseCraftNews::kTaken: TellOf(kTaken, job.item); [[fallthrough]];
        case HouseCraftNews::kCancelled: return End(job);
        case HouseCraftNews::kFinished:
            job.state = CraftJob::Finished;
            TellOf(kFinished, job.item);
            [[fallthrough]];
        case HouseCraftNews::kProgress:
            job.left = news.left;
            job.total = news.total;
            RefreshDialog<CFPrivateCraft>();
            if (auto* const panel = pclClient->GetDialog<CFPrivateCraft>(); panel && job.state == CraftJob::Finished)
                panel->EndChoice(makeType);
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
        default: break;
    }
    HouseCraftNews news; // all but the first come without a job
    const auto bytes = msg.GetBytes().subspan(cltMsg::kHeaderSize);
    if (bytes.size() < offsetof(HouseCraftNews, job))
        return;
    std::memcpy(static_cast<void*>(&news), bytes.data(), std::min(bytes.size(), sizeof news));
    OnHouseCraftNews(news);
}

void cltClient::DoMsg_GAMEMSG_RESPONSE_PRODUCTKIT(const cltMsg&)
{
    if (auto* const dialog = GetDialog<CFProductKitDlg>())
        dialog->StartPackProgress();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_PRODUCTKIT);
