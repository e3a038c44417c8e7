// Players teach each other crafts and what they know of monsters.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFInstructAcceptDlg.h"
#include "dialogs/community/CFInstructInfoDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/SkillMasterList.h"
#include "game/char/cltSkillManager.h"
#include "net/records/Teaching.h"

// What the pupil knows already: the dialog reads it from here.
ON_GAMEMSG(GAMEMSG_RESPONSE_INSTRUCTMAKESKILLINFO)
{
    const auto pupil = msg.Body<int32_t>();
    if (!pupil)
        return;
    // Must come before OnAnswer, because the dialog takes the details from the kept message and is
    // told only which kind of lesson it is.
    KeepMsg(msg);
    // A pupil number below 1 means there is nobody to teach: the lesson window closes, and none is
    // opened.
    if (*pupil < 1)
        CloseDialog(CFInstructInfoDlg::kId);
    else if (auto* const lesson = GetOrOpenDialog<CFInstructInfoDlg>())
        lesson->OnAnswer(msg.GetType() == GAMEMSG_RESPONSE_INSTRUCTMONSTERINFO ? kTeachMonster : kTeachCraft);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_INSTRUCTMONSTERINFO, GAMEMSG_RESPONSE_INSTRUCTMAKESKILLINFO);

// Lets an open lesson window ask again for what the pupil knows. It opens no window, so it does
// nothing for a player who has none before him.
static void FollowPupil()
{
    if (auto* const lesson = FindOpenDialog<CFInstructInfoDlg>())
        lesson->AskAnew();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_INSTRUCTACCEPTCOMPLETE) { FollowPupil(); }

ON_GAMEMSG(GAMEMSG_RESPONSE_INSTRUCTACCEPT)
{
    // One row for each outcome of an offer, with its text and sound. A kind without a row shows
    // and plays nothing.
    static constexpr struct
    {
        int32_t kind;
        TextId text;
        int16_t sound;
    } answers[] = {
        { TeachingOffer::kCraftTaught, NotifyText(515), 4 },
        { TeachingOffer::kMonsterTaught, NotifyText(514), 4 },
        { TeachingOffer::kCraftRefused, NotifyText(1418), 3 },
        { TeachingOffer::kMonsterRefused, NotifyText(1443), 3 },
        { TeachingOffer::kCraftKnown, NotifyText(1444), 3 },
        { TeachingOffer::kMonsterKnown, NotifyText(1445), 3 },
    };
    const auto offer = msg.Body<TeachingOffer>();
    if (!offer)
        return;
    // These two kinds are the offer itself, which goes to the pupil as an invitation. The
    // remaining kinds are outcomes and are looked up in the table.
    if (offer->kind == TeachingOffer::kCraft || offer->kind == TeachingOffer::kMonster)
        return InvitationDlg::Invite<CFInstructAcceptDlg>(*offer);
    // The subject is a craft or a monster depending on the kind. Both names are looked up and
    // passed to the text regardless; a craft without a name becomes an empty text instead of a
    // null pointer.
    const char16_t* const craft = cltSkillManager::GetMakeSkillName(offer->subject);
    for (const auto& answer : answers)
        if (answer.kind == offer->kind)
        {
            ShowLine(answer.text.With(
                u"monster", KindName(offer->subject), u"charname", offer->name, u"makeskill", craft ? craft : u""));
            QueueEffectSound(answer.sound);
        }
    // A refusal teaches the pupil nothing, so the lesson window is left alone. After the other
    // outcomes his knowledge may differ from what the window shows.
    if (offer->kind != TeachingOffer::kCraftRefused && offer->kind != TeachingOffer::kMonsterRefused)
        FollowPupil();
}

// Who masters a craft.
ON_GAMEMSG(GAMEMSG_RESPONSE_MAKESKILLMASTER)
{
    const auto craft = msg.Body<int32_t>();
    if (!craft)
        return;
    std::vector<SkillMaster> masters;
    // The body starts with the craft number and the records follow it, so reading begins behind
    // its four bytes.
    for (const SkillMaster master : msg.Records<SkillMaster>(sizeof *craft, SkillMasterList::kMasters))
        masters.push_back(master);
    GetMakeSkillMasters().SetGroup(*craft, masters);
}
