// One message of the game connection: built by a dialog or handler and given to cltClient::SendMsg, or received and
// given to its handler. Bytes 0 u16 size, 2 u8 check, 3 u16 type (bit 15: compressed), 5 u32 0, then the body.
//
// Body<T> and Records<T> are the only ways to read a message. They copy, since a body starts at an odd byte, and never
// hand out more than arrived:
//
//     const auto body = msg.Body<PrivateTradeCancel>();
//     if (!body)
//         return; // it brings nothing
//     for (const GuildRow row : msg.Records<GuildRow>(4, body->count))
#pragma once

#include "net/MsgBytes.h"

class cltMsg : public MsgBytes<9>
{
public:
    static constexpr int32_t kMaxBody = 29'999;

    // A body above kMaxBody shows a box and leaves a message of size 0, which is never sent. Without a body the given
    // length is filled with zeros. `check` is always true today.
    explicit cltMsg(uint16_t type, int32_t length = 0, const void* body = nullptr, bool check = true);

    // A request from its record: cltMsg(kRequestSelectChar, record)
    template <MsgRecord T>
    cltMsg(uint16_t type, const T& record) : cltMsg(type, int32_t(sizeof(T)), &record)
    {
    }

    static cltMsg Received(std::span<const std::byte> frame) { return cltMsg(frame); }

    void SetMsg(uint16_t type, int32_t length, const void* body);

private:
    explicit cltMsg(std::span<const std::byte> frame) : MsgBytes(frame) {}
};
