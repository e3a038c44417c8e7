// The body of a message whose sender has packed it by himself, whatever the type's high bit says: tables that are
// longer than a message. It is read as a message is, and takes what came, be that less or more than was expected.
//
//     const UnpackedBody body(msg);
//     for (const Row row : body.Records<Row>(0))
#pragma once

#include "net/MsgBytes.h"

class cltMsg;

class UnpackedBody : public MsgBytes<0>
{
public:
    static constexpr size_t kMost = 829'440; // bytes

    explicit UnpackedBody(const cltMsg& msg); // nothing when it is damaged

    template <class T>
    MsgRecords<T> Records(size_t offset, int64_t count = INT64_MAX) const&
    {
        return MsgBytes::Records<T>(offset, count);
    }
    template <class T>
    MsgRecords<T> Records(size_t offset, int64_t count = INT64_MAX) const&& = delete; // they would be gone at once

private:
    explicit UnpackedBody(std::span<const std::byte> plain) : MsgBytes(plain) {}
    using MsgBytes::GetType;
};
