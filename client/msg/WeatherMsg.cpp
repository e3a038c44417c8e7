/*
 * Passes the server's area state to the weather and updates it at once.
 */
#include "client/msg/ClientMsgMap.h"
#include "present/cltClientWeather.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_WEATHERDATA)
{
    const auto state = msg.Body<std::array<std::byte, cltClientWeather::kAreaStateSize>>();
    if (!state)
        return;
    GetWeather().SetAreaState(*state);
    GetWeather().Update();
}
