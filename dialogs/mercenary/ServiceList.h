// What works for the player for a time, and whether he may have more of it: shared by the windows that list it.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

struct RunningService
{
    int32_t buff = 0;
    std::u16string name, rest; // how long
};
enum class Services
{
    OwnAndRenewable, // what is granted stands there only when the player could have bought it
    All,
};
std::vector<RunningService> ListServices(Services which = Services::OwnAndRenewable);

struct ServiceSwitch // a service can rest, so that none of its time is lost
{
    bool isGranted = false; // by where he plays, or to everybody for a while; else he has bought it
    bool canRest = false, rests = false;
};
ServiceSwitch FindServiceSwitch(int32_t buff);
bool MayRenewService(int32_t buff); // the player hears why not
