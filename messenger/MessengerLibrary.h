// The publisher's messenger, as the game sees it. There is none until somebody brings one along: then every call fails,
// and the game goes on without.
#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

class MessengerLibrary
{
public:
    virtual ~MessengerLibrary() = default;
    virtual bool SetLocaleAndRegion(uint32_t locale, uint32_t region) = 0;
    // Both are frames of CQYStreamBuffer. False: there is no reply.
    virtual bool Call(uint32_t function, std::span<const std::byte> request, std::vector<std::byte>& reply) = 0;

    struct Event
    {
        uint32_t code;
        std::vector<std::byte> frame;
    };
    virtual std::vector<Event> TakeEvents() = 0; // that came since the last call
};

void SetMessengerLibrary(std::unique_ptr<MessengerLibrary> library);
