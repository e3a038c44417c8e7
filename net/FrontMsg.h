// One message of the login connection: as cltMsg, but its body begins at byte 5. Sent with cltClient::SendRawMsg.
#pragma once

#include "net/MsgBytes.h"

class FrontMsg : public MsgBytes<5>
{
public:
    explicit FrontMsg(uint16_t type) { Build(type, 0, nullptr); }

    template <MsgRecord T>
    FrontMsg(uint16_t type, const T& record)
    {
        static_assert(sizeof(T) <= 29'999);
        Build(type, sizeof(T), &record);
    }

    static FrontMsg Received(std::span<const std::byte> frame) { return FrontMsg(frame); }

private:
    explicit FrontMsg(std::span<const std::byte> frame) : MsgBytes(frame) {}
};
