/*
 * Matches a server message with the characters that still wait to appear. TakeSpokenOf finds the
 * one it speaks of, and Move tries to settle the message by changing the waiting record. Only when
 * Move declines is the record taken out and handed to the caller.
 */
#include "client/WaitingChars.h"

#include "net/GameMsg.h"
#include "net/records/CharPlace.h"

#include <algorithm>

// All of these begin with the character's number.
static constexpr uint16_t kOfOne[] = { GAMEMSG_RESPONSE_HEROPOS, GAMEMSG_RESPONSE_SETPOS, GAMEMSG_RESPONSE_CHARUPDATE,
    GAMEMSG_RESPONSE_PERSON_INNERSTATUS, GAMEMSG_RESPONSE_SETCHARTITLE, GAMEMSG_RESPONSE_CHANGEKIND,
    GAMEMSG_RESPONSE_CHANGETRIBE, GAMEMSG_RESPONSE_HERONEXTGRADE, GAMEMSG_RESPONSE_CHANGESHAPE,
    GAMEMSG_RESPONSE_SETSHOWSHAPE, GAMEMSG_RESPONSE_PERSONALLSHAPEINFO, GAMEMSG_RESPONSE_HEADCHAT,
    GAMEMSG_RESPONSE_PERSONALSHOPBANNER, GAMEMSG_RESPONSE_STARTPERSONALSHOP, GAMEMSG_RESPONSE_STOPPERSONALSHOP,
    GAMEMSG_RESPONSE_DAV_CHANGETIER };

// True means that the message is used up and the character can go on waiting.
static bool Move(cltCharLoginInfo& info, const cltMsg& msg)
{
    const auto to = [&](int32_t x, int32_t y)
    {
        info.x = int16_t(x);
        info.y = int16_t(y);
        return true;
    };
    switch (msg.GetType())
    {
        case GAMEMSG_RESPONSE_HEROPOS:
        {
            const CharPlace place = *msg.Body<CharPlace>();
            return to(place.x, place.y);
        }
        case GAMEMSG_RESPONSE_SETPOS:
        {
            const CharPlaceOnly place = *msg.Body<CharPlaceOnly>();
            return to(place.x, place.y);
        }
        case GAMEMSG_RESPONSE_CHARUPDATE:
        {
            // Both coordinates arrive raised by half the character's number: for character 100, an
            // x of 550 means 500.
            const CharUpdate update = *msg.Body<CharUpdate>();
            return to(update.x - update.charId.value / 2, update.y - update.charId.value / 2);
        }
        default: return false;
    }
}

std::optional<cltCharLoginInfo> TakeSpokenOf(std::vector<cltCharLoginInfo>& waiting, const cltMsg& msg)
{
    // Other types need not begin with a character's number, so their bodies are not looked at.
    if (waiting.empty() || std::ranges::find(kOfOne, msg.GetType()) == std::end(kOfOne))
        return {};
    const auto charId = msg.Body<ShortCharId>();
    const auto found = charId ? std::ranges::find(waiting, CharId(*charId), &cltCharLoginInfo::charId) : waiting.end();
    if (found == waiting.end() || Move(*found, msg))
        return {};
    // Copied first, because erase ends what found points to.
    const cltCharLoginInfo info = *found;
    waiting.erase(found);
    return info;
}
