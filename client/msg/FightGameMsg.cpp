// The fight game: its manager keeps who fights, the odds and the player's bets.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFCelebrateMsgDlg.h"
#include "game/PlayerNews.h"
#include "present/cltFightGameManagerClient.h"

MANAGER_READS(GAMEMSG_RESPONSE_FIGHTGAME_FIGHTER, FightGame, SetFighters);
MANAGER_READS(GAMEMSG_RESPONSE_FIGHTGAME_MYINFO, FightGame, SetBets);
MANAGER_READS(GAMEMSG_RESPONSE_FIGHTGMAE_BATTINGINFO, FightGame, SetList);
MANAGER_READS(GAMEMSG_RESPONSE_FIGHTGMAE_MSG, FightGame, ShowNotice);
MANAGER_READS(GAMEMSG_RESPONSE_FIGHTGAME_NOTIFYBATTING, FightGame, AnnounceResult);
MANAGER_READS(GAMEMSG_RESPONSE_FIGHTGAME_INFO, FightGame, SetNews);

ON_GAMEMSG(GAMEMSG_RESPONSE_FIGHTGAME_BESTREWARD)
{
    // The type of the bet chooses the text: kBetWinner takes 1429, and the others take 1428. Both
    // kinds are handed to either text.
    constexpr int32_t ofPair = 1428, ofOne = 1429;
    const auto reward = msg.Body<FightGameBestReward>();
    auto* const window = reward ? GetOrOpenDialog<CFCelebrateMsgDlg>() : nullptr;
    if (!window)
        return;
    // The sum comes in two halves of 32 bits. The high one is widened before the shift, since
    // shifting a 32-bit value by 32 is undefined. High 1 and low 5 give 4294967301.
    const auto amount = int64_t(uint64_t(reward->amountHigh) << 32 | reward->amountLow);
    const std::u16string person(reward->name);
    // The name is copied into a string once and used twice, for the message's person and within
    // its text.
    window->AddMessage({ .person = person,
        .text =
            InterfaceText(reward->type == kBetWinner ? ofOne : ofPair)
                .With(u"name", person, u"type", GetFightGameTypeName(reward->type), u"kind1", KindName(reward->first),
                    u"kind2", KindName(reward->second), u"money", GroupedNumber(amount)) });
}
