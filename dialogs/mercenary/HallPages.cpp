/*
 * Counts the pages asked for on behalf of other windows, so that an arriving page can be told from
 * one the hall requested.
 */
#include "dialogs/mercenary/HallPages.h"

#include "core/Lasting.h"
#include "game/cltClient.h"
#include "net/records/SolHall.h"
#include "ui/CDialogInterface.h"

namespace
{
    struct AwaitedPages // they come also after the window has gone
    {
        int32_t count = 0;
        uint32_t since = 0;
    };
    OfHero<AwaitedPages> awaited;
}

static bool IsAwaiting()
{
    constexpr uint32_t longest = 10'000; // a server may not answer who fights
    return awaited.count > 0 && pclClient->GetClock() - awaited.since <= longest;
}

void AskForHallPages(uint8_t last)
{
    // Pages still due are added, an expired count is dropped: 2 due and 3 new make 5, and the time
    // starts afresh.
    awaited = AwaitedPages{ (IsAwaiting() ? awaited.count : 0) + last, pclClient->GetClock() };
    for (uint8_t page = 1; page <= last; page++)
        CDialogInterface::Send(HallRequest<uint8_t>{ .command = HallCommand::kPage, .value = page });
}

bool TakeAwaitedHallPage()
{
    if (!IsAwaiting())
        return false;
    awaited.count--;
    return true;
}
