// The championship's vote.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFKOWCVotingSystemBaseDlg.h"
#include "game/PlayerNews.h"
#include "game/event/cltVoteManager.h"
#include "net/records/Vote.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_VOTE_CANDIDATES)
{
    constexpr int16_t opens = 35;
    const auto all = msg.Body<AllVotes>();
    if (!all)
        return;
    for (const VoteCounts& each : all->candidates)
        if (each.result)
            GetVoteManager().SetVoteCounts(each.candidate, each.votes);
    auto* const dialog = GetOrOpenDialog<CFKOWCVotingSystemBaseDlg>();
    // A window that is already visible only gets the new counts through the manager, so the sound
    // is heard just when the window appears.
    if (!dialog || dialog->IsVisible())
        return;
    dialog->Show();
    QueueEffectSound(opens);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VOTING)
{
    enum Result : uint8_t
    {
        kCounted = 0,
        kNoTicket = 4,
        kLastRefusal = 5,
    };
    const auto vote = msg.Body<VoteCounts>();
    if (!vote || vote->result > kLastRefusal)
        return;
    // Result 4 gives text 1077; 1, 2, 3 and 5 share 3725. Counts stay untouched.
    if (vote->result != kCounted)
        return ShowLine(NotifyText(vote->result == kNoTicket ? 1077 : 3725), kLineRed);
    // The manager must have the new counts before the window is told, because OnVoteResult is
    // given none.
    GetVoteManager().SetVoteCounts(vote->candidate, vote->votes);
    if (auto* const dialog = GetDialog<CFKOWCVotingSystemBaseDlg>())
        dialog->OnVoteResult();
    ShowLine(NotifyText(3724), kLineGreen);
}
