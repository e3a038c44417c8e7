// The player's storage.
#pragma once

#include <cstddef>
#include <cstdint>

// Carries one storage page as 90 items of 56 raw bytes with its rental period, and the messages
// that extend that period or give a command for a page.
struct RepositoryAnswer // GAMEMSG_RESPONSE_PERSONREPOSITORY
{
    uint8_t page = 0;
    uint8_t opens = 0; // the storage's window
    uint8_t unused2[6] = {};
    std::byte items[90 * 56] = {};
    int32_t periodStart = 0, periodHours = 0;
};
static_assert(offsetof(RepositoryAnswer, periodStart) == 5048);

struct RepositoryRent // GAMEMSG_REQUEST_PERSONREPOSITORYDURATIONUPDATE
{
    uint8_t page = 0;
    uint8_t unused1[3] = {};
    int32_t item = -1; // that pays; -1: money
};
static_assert(sizeof(RepositoryRent) == 8);

struct RepositoryPeriod // GAMEMSG_RESPONSE_PERSONREPOSITORYDURATIONUPDATE
{
    uint8_t page = 0;
    uint8_t unused1[3] = {};
    int32_t periodStart = 0, periodHours = 0;
};

struct RepositorySort // GAMEMSG_REQUEST_TGAMEMSG
{
    static constexpr int32_t kCommand = 6;

    // HallRequest uses the same message type, so this first number tells the commands apart.
    int32_t command = kCommand;
    int32_t page = 0;
};
