// Experienced players and those whom they guide.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFMentorDlg.h"
#include "dialogs/community/CFMentorInviteDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/event/cltMentorManager.h"
#include "net/records/Mentoring.h"

// Keeps the mentor list and the player's own mentoring record in step with the server. Full lists
// and single results change the mentor manager, while partner and progress go into the record of
// the own person. The dialogs are refreshed after the data is stored, so that they draw the new
// state.
static constexpr WindowId kListDlg = CFMentorDlg::kId, kRewardDlg = CFMentorRewardDlg::kId;

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_MENTOR_INFO_ALL)
{
    const auto lists = msg.Body<MentorLists>();
    if (!lists)
        return;
    // The message replaces the whole list; without clearing, people who have left it would remain.
    GetMentorManager().ClearMembers();
    for (const auto& list : lists->entries)
        for (const MentorListEntry& entry : list)
            if (entry.personId.value > 0 && entry.level > 0)
                GetMentorManager().AddMember(entry.name, entry.personId.value, entry.level);
    ShowDialog(kListDlg);
    RefreshDialog(kListDlg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_MENTOR_INFO)
{
    const auto pair = msg.Body<MentorPair>();
    cltPersonInfoChild* const self = pair ? FindOwnPerson() : nullptr;
    if (!self)
        return;
    MentorRecord& record = self->GetMentor();
    CopyText(record.name, std::size(record.name), pair->partner);
    record.partner = pair->personId;
    record.partnerChar = pair->charId;
    record.progress = pair->progress;
    record.isListed = pair->isListed != 0;
    if (pair->personId)
        InvitationDlg::SendHome(CFMentorInviteDlg::kId);
    // With a partner the list is hidden, without one the reward dialog.
    SetDialogVisible(pair->personId ? kListDlg : kRewardDlg, false);
    RefreshDialog(kListDlg);
    RefreshDialog(kRewardDlg); // another partner, or further progress
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_MENTOR_CLEAR_QUEST)
{
    const auto progress = msg.Body<int32_t>();
    cltPersonInfoChild* const self = progress ? FindOwnPerson() : nullptr;
    if (!self)
        return;
    self->GetMentor().progress = *progress;
    RefreshDialog(kRewardDlg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_MENTOR_RESULT)
{
    // Results 0 to 10 use texts 3700 to 3710. Those below 4 are white, the others red, and only 0
    // and 1 go on to change the list.
    constexpr uint8_t listed = 0, noLonger = 1, firstRefusal = 4, results = 10;
    const auto result = msg.Body<uint8_t>();
    if (!result || *result > results)
        return;
    ShowLine(NotifyText(3700 + *result), *result < firstRefusal ? kLineWhite : kLineRed);
    cltPersonInfoChild* const self = FindOwnPerson();
    if (*result > noLonger || !self)
        return;
    self->GetMentor().isListed = *result == listed;
    // The own entry is added or removed here without waiting for a new list. The level is clamped
    // because it travels as one byte: 300 would otherwise wrap to 44.
    if (*result == listed)
        GetMentorManager().AddMember(
            self->GetSolName(0), self->GetPersonId().value, uint8_t(std::clamp<int32_t>(self->GetLevel(), 0, 255)));
    else
        GetMentorManager().RemoveMember(self->GetPersonId().value);
    RefreshDialog(kListDlg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_MENTOR_CREATE_MENTORING)
{
    if (const auto invitation = msg.Body<MentorInvitation>())
        InvitationDlg::Invite<CFMentorInviteDlg>(*invitation);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_MENTOR_MENTORING_ANSWER)
{
    if (const auto answer = msg.Body<MentorAnswer>())
        ShowLine(NotifyText(answer->accepted ? 3698 : 3699).WithValues(answer->name));
}
