/*
 * Checks how cltClientWeather finds the weather at a place. The rectangles come from one file, the
 * names from another, and the server's state array links them by slot. Both files are installed
 * before the object is made.
 */
#include "game/world/cltMapManager.h"
#include "present/cltClientWeather.h"
#include "tests/TestClient.h"

#include <gtest/gtest.h>

#include <cstring>

TEST(cltClientWeather, AnAreaHasTheWeatherThatTheServerTellsForItsPlace)
{
    struct MapClient : TestClient
    {
        MapClient() { pclMapManager = MakeOwned<cltMapManager>(nullptr); }
    } client;
    const int32_t noMap = -1; // none is loaded
    // Mirrors the file byte for byte: a count, then 24 bytes for each area. The unused bytes fill
    // up the last four, so that the compiler adds no padding of its own.
    const struct
    {
        uint32_t count = 2;
        struct
        {
            int32_t map, left, top, right, bottom;
            int8_t slot;
            uint8_t unused[3];
        } areas[2];
    } file{ .areas = { { noMap, 10, 10, 20, 20, 3, {} }, { noMap, 0, 0, 50, 50, 4, {} } } };
    client.folder.Install(u"NMap/MapWeatherArea.dat", std::string(reinterpret_cast<const char*>(&file), sizeof file));
    client.folder.InstallWide(
        u"NAtmosphere/Weather.ndt", u"//\r\n<data>\r\nname\r\nSunny\r\nCloudy\r\nMisty\r\n<end>\r\n");
    cltClientWeather weather;

    int32_t state[200] = {};
    // An area's slot is counted from index 100, so slot 3 reads state[103] and slot 4 reads
    // state[104].
    state[103] = 2;
    state[104] = 1;
    weather.SetAreaState(std::as_bytes(std::span(state)));
    EXPECT_EQ(weather.FindArea(10, 19), 2) << "the first of two counts";
    EXPECT_EQ(weather.FindArea(20, 19), 1) << "the right edge lies outside";
    EXPECT_EQ(weather.FindArea(50, 3), cltClientWeather::kNoArea);
    ASSERT_TRUE(weather.GetWeatherName(2));
    EXPECT_EQ(*weather.GetWeatherName(2), u"Misty");
    EXPECT_FALSE(weather.GetWeatherName(3));
}
