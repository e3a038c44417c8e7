// The village at all hours and in all weathers.
#include "core/Format.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"

using namespace demo;

SCRIPT(hours)
{
    co_await GoToVillage();
    for (const int32_t hour : { 6, 12, 18, 20, 23 })
    {
        GetServer().Do([hour](LoopbackServer& server) { server.SetHour(float(hour) + 0.5f); });
        co_await Wait(12'000);
        SavePicture(Format("hour-%d", hour).c_str());
    }
}
