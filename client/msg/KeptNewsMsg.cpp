// News that change nothing which is shown: they are kept for who asks (FindKeptMsg).
#include "client/msg/ClientMsgMap.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "net/records/Ranks.h"

// Stores whole messages under their type until FindKeptMsg asks for them. One handler does this
// for a row of types. The player's results are also kept so, but two further messages bring only
// parts of them: ChangeRecords takes the kept record out, lets the caller replace its part and
// keeps the whole again.
ON_GAMEMSG(GAMEMSG_RESPONSE_FIGHTRANKING) { KeepMsg(msg); }

// Binds a further type to the handler above, so a message that is only to be kept needs one more
// line here.
#define KEEP(name) ON_GAMEMSG_ALSO(name, GAMEMSG_RESPONSE_FIGHTRANKING)

KEEP(GAMEMSG_RESPONSE_BF_USEINFO);
KEEP(GAMEMSG_RESPONSE_CS_GUILDMEETSET);
KEEP(GAMEMSG_RESPONSE_BFTEAMLEAGUE_OPENTIME);
KEEP(GAMEMSG_RESPONSE_EVENTMONSTERSET);
KEEP(GAMEMSG_RESPONSE_MAPMONSTERDROPITEMINFO);
KEEP(GAMEMSG_RESPONSE_ONECLICKSEARCHINFO);
KEEP(GAMEMSG_RESPONSE_BEGIN_SOCKET_OPTION_INFO);
KEEP(GAMEMSG_RESPONSE_SOCKET_OPTION_INFO);
KEEP(GAMEMSG_RESPONSE_SOCKET_LIMIT_OPTION_INFO);

// --- The player's results, of which parts come anew ---

template <class Change>
static void ChangeRecords(Change change)
{
    const cltMsg* const kept = FindKeptMsg(GAMEMSG_RESPONSE_TMRECORDINFO);
    // This is a copy; the kept message itself stays as it is until the new one replaces it.
    auto records = kept ? kept->Body<CompetitionRecords>() : std::nullopt;
    if (!records) // he asks for them when he wants to see them
        return;
    change(*records);
    KeepMsg(cltMsg(GAMEMSG_RESPONSE_TMRECORDINFO, *records));
    RefreshDialog<CFPersonalInfoDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TMTOTALRECORDINFO)
{
    using Scores = std::array<CompetitionScore, CompetitionRecords::kTypes>;
    if (const auto scores = msg.Body<Scores>())
        ChangeRecords([&](CompetitionRecords& records) { std::ranges::copy(*scores, records.scores); });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TMNEWRECORDINFO)
{
    struct Results
    {
        CompetitionResult results[CompetitionRecords::kResults];
        int32_t count;
    };
    // Guards the layout: a change that moves count away from byte 7920 stops the build instead of
    // misreading the message.
    static_assert(offsetof(Results, count) == 7920);
    if (const auto told = msg.Body<Results>())
        ChangeRecords(
            [&](CompetitionRecords& records)
            {
                std::ranges::copy(told->results, records.results);
                records.count = told->count;
            });
}
