/*
 * Decides which message answers a request, mostly by name: a request and a message whose names
 * agree behind their prefixes form a pair. Find joins the two name lists into one table on its
 * first call, and the three public functions only read from it. Two lists written by hand correct
 * that table, one adding pairs that the names miss, the other taking an answer away. A request
 * left without an answer of its own counts as answered by whatever does not come by itself, and a
 * refusal answers any request.
 */
#include "net/RequestAnswers.h"

#include "net/GameMsg.h"
#include "net/GameRequest.h"

#include <algorithm>
#include <string_view>
#include <unordered_map>

namespace
{
    struct Named
    {
        // Only QUICK_GAMEMSG entries set isQuick, so messages and ordinary requests keep false.
        uint16_t type;
        std::string_view name;
        bool isQuick = false;
    };

    // The list is expanded through GAMEMSG, which is undefined again behind it because the request
    // list needs the same macro anew. The names are string literals, so views of them stay valid
    // for the whole run.
    constexpr Named kMessages[] = {
#define GAMEMSG(id, name) { id, #name },
#include "net/GameMsgList.inc"
#undef GAMEMSG
    };
    constexpr Named kRequests[] = {
#define GAMEMSG(id, name) { id, #name },
#define QUICK_GAMEMSG(id, name) { id, #name, true },
#include "net/GameRequestList.inc"
#undef QUICK_GAMEMSG
#undef GAMEMSG
    };

    // Of the world, of other people and of what goes on there.
    constexpr uint16_t kComingByThemselves[] = {
        GAMEMSG_RESPONSE_CHARINFO,
        GAMEMSG_RESPONSE_CHARINFOMANY,
        GAMEMSG_RESPONSE_PERSONALLSHAPEINFO,
        GAMEMSG_RESPONSE_PERSONSOLSHAPEINFO,
        GAMEMSG_RESPONSE_HEROPOS,
        GAMEMSG_RESPONSE_RUSHINFO,
        GAMEMSG_RESPONSE_SETPOS,
        GAMEMSG_RESPONSE_ROTATEINFO,
        GAMEMSG_RESPONSE_CHARUPDATE,
        GAMEMSG_RESPONSE_NAME,
        GAMEMSG_RESPONSE_USERORDER,
        GAMEMSG_RESPONSE_PCCHARINFO,
        GAMEMSG_RESPONSE_ISINWATER,
        GAMEMSG_RESPONSE_GENERALEFT,
        GAMEMSG_RESPONSE_WARPEFFECT,
        GAMEMSG_RESPONSE_NOTICE,
        GAMEMSG_RESPONSE_CHAT,
        GAMEMSG_RESPONSE_CHATMSG,
        GAMEMSG_RESPONSE_CHATORDER,
        GAMEMSG_RESPONSE_HEADCHAT,
        GAMEMSG_RESPONSE_CHARORDER,
        GAMEMSG_RESPONSE_BOSSAPPEAR,
        GAMEMSG_RESPONSE_HEARTBEAT,
        GAMEMSG_RESPONSE_USERNUM,
        GAMEMSG_RESPONSE_FRIENDLOGIN,
        GAMEMSG_RESPONSE_FRIENDLOGOUT,
        GAMEMSG_RESPONSE_FRIENDLEVELUP,
        GAMEMSG_RESPONSE_FRIENDSTATUS,
        GAMEMSG_RESPONSE_GUILDLOGIN,
        GAMEMSG_RESPONSE_GUILDMEMBER_LEVELUP,
        GAMEMSG_RESPONSE_DATE,
        GAMEMSG_RESPONSE_EMOINFO,
        GAMEMSG_RESPONSE_EMOINFOONE,
        GAMEMSG_RESPONSE_HOUSINGCHARPOS,
        GAMEMSG_RESPONSE_HOUSING_CHARANIMATION,
        GAMEMSG_RESPONSE_NPCPOS,
        GAMEMSG_RESPONSE_VILLAGENPCINFO,
        GAMEMSG_RESPONSE_VILLAGENPCLOST,
        GAMEMSG_RESPONSE_SOLBIOSTATEINFO,
        GAMEMSG_RESPONSE_SOLBIOONLYSTATEINFO,
        GAMEMSG_RESPONSE_VILLAGENOTICE,
        GAMEMSG_RESPONSE_PARTY_MAPPOS,
        GAMEMSG_RESPONSE_PARTY_NOTIFYEXP,
        GAMEMSG_RESPONSE_PERSONALSHOPBANNER,
        GAMEMSG_RESPONSE_WEATHERDATA,
        GAMEMSG_RESPONSE_MAPBUFF_DAMAGE,
        GAMEMSG_RESPONSE_SPEAKERNEWDATA,
        GAMEMSG_RESPONSE_PREMIUM_SPEAKERNEWDATA,
        GAMEMSG_RESPONSE_CHARINFOBATCH,
    };

    // Mostly they say why something is refused.
    constexpr uint16_t kRefusals[] = { GAMEMSG_RESPONSE_SERVERRTN, GAMEMSG_RESPONSE_NOTIFY,
        GAMEMSG_RESPONSE_PRIVATETRADE_CANCEL, GAMEMSG_RESPONSE_FAILMAXENTRYOVER, GAMEMSG_RESPONSE_GCP_ERROR };

    // Those that the names do not bring together.
    constexpr struct
    {
        uint16_t request, answer;
    } kNamedOtherwise[] = {
        { GAMEMSG_REQUEST_ITEMMALLL_SEARCHITEM, GAMEMSG_RESPONSE_GET_SEL_PGLIST },
        { GAMEMSG_REQUEST_PARTY_ALLUSERLIST, GAMEMSG_RESPONSE_PARTY_ALLUSER },
        { GAMEMSG_REQUEST_NPCFIND, GAMEMSG_RESPONSE_NPCPOSITION },
        { GAMEMSG_REQUEST_CUBESYSTEM_AUTOSEARCH, GAMEMSG_RESPONSE_CUBESYSTEM_AUTOSEZRCH },
        { GAMEMSG_REQUEST_CUBESYSTEM_SYNTHESIS, GAMEMSG_RESPONSE_CUBESYSTEM_SYSTHESIS },
        { GAMEMSG_REQUEST_POINTEVENTINFO, GAMEMSG_RESPONSE_POINTVENTINFO },
        { GAMEMSG_REQUEST_PANDORABOX_SHUFFLE, GAMEMSG_RESPONSE_PANDORABOX_UPDATE },
        { GAMEMSG_REQUEST_BF_RAIDREWARD, GAMEMSG_RESPONSE_BF_RAIDREWARD_DICE }, // the other one brings the next prize
    };

    // Other messages show what came of these. Those that bear their names come later, or not when it is refused, are of
    // no use to the client, or go to whom the player invites.
    constexpr uint16_t kShownOtherwise[] = {
        GAMEMSG_REQUEST_BF_OBJECTACTION,
        GAMEMSG_REQUEST_BF_APPLYEND,
        GAMEMSG_REQUEST_FISH,
        GAMEMSG_REQUEST_GIVE_SOLBIOSTATE_TO_ACTION,
        GAMEMSG_REQUEST_CHANGEEMPLOYSTATUS,
        GAMEMSG_REQUEST_COMBAT_BOOKINGOBSERVER_CANCEL,
        GAMEMSG_REQUEST_VILLAGEQUEST,
        GAMEMSG_REQUEST_TRADINGPOST_BUY,
        GAMEMSG_REQUEST_TRADINGPOST_SELL,
        GAMEMSG_REQUEST_BATERPOST_EXCHANGE,
        GAMEMSG_REQUEST_RAIDGROUPMEMBERPROMOTION,
        GAMEMSG_REQUEST_BFTEAMLEAGUE_OBSERVE,
        GAMEMSG_REQUEST_BFTEAMLEAGUE_JOINPARTY,
        GAMEMSG_REQUEST_OPENTRAININGCENTER,
        GAMEMSG_REQUEST_CASHEXCHANGE_BUY,
        GAMEMSG_REQUEST_TICKET_DISPOSAL,
        GAMEMSG_REQUEST_TICKET_PUBLIC,
        GAMEMSG_REQUEST_PERSUASION_START,
        GAMEMSG_REQUEST_MAKESECRETCHATCHANNEL,
        GAMEMSG_REQUEST_FRIENDADD,
        GAMEMSG_REQUEST_PARTY_CREATEINVITE,
        GAMEMSG_REQUEST_PARTY_INVITE,
        GAMEMSG_REQUEST_INVITEUSER,
        GAMEMSG_REQUEST_CS_GUILDINVITE,
        GAMEMSG_REQUEST_BFTEAMLEAGUE_INVITEPARTY,
    };

    std::string_view WithoutPrefix(std::string_view name) // GAMEMSG_REQUEST_, in all its spellings
    {
        // The cut is behind the second underscore, whatever the words before it:
        // GAMEMSG_REQUEST_FISH has them at 7 and 15, and substr(16) gives FISH. With fewer than
        // two underscores the inner npos + 1 wraps to 0 and the whole name comes back.
        return name.substr(name.find('_', name.find('_') + 1) + 1);
    }

    struct Request
    {
        bool isQuick = false;
        uint16_t answer = 0; // 0: none of its own
    };

    // A request in the table gets its entry, even one whose answer is 0; the guess by number at
    // the end is for types that the table lacks.
    Request Find(uint16_t request)
    {
        // Built once and never changed afterwards, so later calls cost one lookup.
        static const auto requests = []
        {
            std::unordered_map<std::string_view, uint16_t> answers;
            // try_emplace keeps the first message when several share the same rest of a name, so
            // the order of the list matters.
            for (const Named& message : kMessages)
                answers.try_emplace(WithoutPrefix(message.name), message.type);
            std::unordered_map<uint16_t, Request> all;
            for (const Named& entry : kRequests)
            {
                const auto answer = answers.find(WithoutPrefix(entry.name));
                all[entry.type] = { entry.isQuick, answer == answers.end() ? uint16_t(0) : answer->second };
            }
            // Must run behind the loop above, which assigns whole entries and would overwrite
            // these. Only the answer is set, so isQuick stays as the list gave it.
            for (const auto& [request, answer] : kNamedOtherwise)
                all[request].answer = answer;
            // Comes last, so it wins over both steps before. The 0 leaves the entry in the table,
            // which keeps the request from reaching the guess by number.
            for (const uint16_t request : kShownOtherwise)
                all[request].answer = 0;
            return all;
        }();
        if (const auto found = requests.find(request); found != requests.end())
            return found->second;
        constexpr uint16_t firstPassword = 21'200; // of the login server: in no list, and each has its answer
        const auto next = uint16_t(request + 1);   // which follows its request
        // Below 21'200 the next number counts only if it is a listed message; from there on it is
        // taken unchecked, so 21'200 gets 21'201. For 65'535 the sum wraps to 0, which means no
        // answer.
        const bool isKnown =
            request >= firstPassword || std::ranges::find(kMessages, next, &Named::type) != std::end(kMessages);
        // isQuick stays false, so an unlisted request is awaited.
        return { .answer = isKnown ? next : uint16_t(0) };
    }
}

bool IsAwaited(uint16_t request) { return !Find(request).isQuick; }

uint16_t GetOwnAnswer(uint16_t request) { return Find(request).answer; }

bool IsAnswer(uint16_t message, uint16_t request)
{
    // Checked first, so that a refusal ends the wait even of a request that has its own answer.
    if (std::ranges::find(kRefusals, message) != std::end(kRefusals))
        return true;
    const uint16_t own = Find(request).answer;
    // With an own answer only that type counts, and the list of messages that come by themselves
    // is not consulted.
    return own ? message == own : std::ranges::find(kComingByThemselves, message) == std::end(kComingByThemselves);
}
