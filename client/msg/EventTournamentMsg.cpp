// Tournaments of events: each message goes to the event that it names.
#include "client/msg/ClientMsgMap.h"
#include "present/managers/cltEventTournamentManager.h"

// The type goes along with the message, so one entry point of the manager can tell all these
// messages apart, while kind says which event is meant.
static void HandOver(const cltMsg& msg, int32_t kind)
{
    pclClient->GetEventTournaments().OnServerMessage(msg.GetType(), msg, kind);
}

static void HandToNamed(const cltMsg& msg, size_t place)
{
    // The event is a single signed byte at the offset place, widened to 32 bits: 0xFF would arrive
    // as -1. An empty body names no event and is dropped.
    if (msg.BodySize())
        HandOver(msg, msg.Records<int8_t>(place, 1)[0]);
}

#define NAMES_EVENT(name, place)                                                                                       \
    ON_GAMEMSG(name) { HandToNamed(msg, place); }
NAMES_EVENT(GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLYINFO, 0);
NAMES_EVENT(GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLY, 12);
NAMES_EVENT(GAMEMSG_RESPONSE_EVENTTOURNAMENT_INFO, 6);
NAMES_EVENT(GAMEMSG_RESPONSE_EVENTTOURNAMENT_USERINFO, 1792);
#undef NAMES_EVENT

// No event is read from this message, so the manager gets kAny in its place.
ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTTOURNAMENT_ROOMINFO) { HandOver(msg, cltEventTournamentManager::kAny); }

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_START) { HandOver(msg, cltEventTournamentManager::kShootOut); }
// These four share the handler of SHOOT_START. They stay distinct because HandOver reads the type
// from the message itself.
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_TURNEND, GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_START);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_ROOMEND, GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_START);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_EVENTTOURNAMENT_GAMECANCEL, GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_START);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_EVENTTOURNAMENT_GMINFO, GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_START);
