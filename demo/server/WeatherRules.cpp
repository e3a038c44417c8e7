// The weather changes now and then, and all see the same.
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"

#include <array>

namespace
{
    struct WeatherState // of a hundred places; the village has the first
    {
        std::array<int32_t, 100> unused{}, weather{};
    };

    constexpr int32_t kWeathers[] = { 0, 0, 1, 0, 2, 0, 1 }; // by the demo's table: fair, cloudy, misty
    constexpr float kSeconds = 240;                          // each lasts so long
    float passed = 0;
}

static int32_t Today() { return kWeathers[size_t(passed / kSeconds) % std::size(kWeathers)]; }

static void TellWeather(GamePeer& player)
{
    WeatherState state;
    state.weather[0] = Today();
    if (player.inVillage)
        player.Send(GAMEMSG_RESPONSE_WEATHERDATA, state);
}
ON_ENTRY(TellWeather);

static void ChangeWeather(LoopbackServer& server, float seconds)
{
    const int32_t before = Today();
    passed += seconds;
    if (Today() != before)
        server.ForEachPlayer(TellWeather);
}
ON_TICK(ChangeWeather);
