// The village at all hours and in all weathers.
#include "core/Format.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "game/common/PackedTime.h"
#include "game/common/cltCommonLogic.h"

using namespace demo;

// Sets the server's clock to five hours in turn, waits until the client shows each, and takes a
// picture.
SCRIPT(hours)
{
    co_await GoToVillage();
    for (const int32_t hour : { 6, 12, 18, 20, 23 })
    {
        // Half past keeps clear of both ends of the hour: 6 becomes 6:30.
        GetServer().Do([hour](LoopbackServer& server) { server.SetHour(float(hour) + 0.5f); });
        co_await Until(
            "the hour",
            [hour]
            {
                const PackedTime* const now = pclLogic->GetCurDateTime();
                return now && int32_t(now->Hour()) == hour;
            },
            60'000);
        // Gives light and weather time to change.
        co_await Wait(12'000);
        SavePicture(Format("hour-%d", hour).c_str());
    }
}
