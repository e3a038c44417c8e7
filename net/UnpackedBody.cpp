/*
 * Expands the packed body into a temporary buffer of the greatest size, then keeps a copy of the
 * resulting bytes alone.
 */
#include "net/UnpackedBody.h"

#include "base/Lzf.h"
#include "net/MsgBody.h"

#include <memory>

UnpackedBody::UnpackedBody(const cltMsg& msg)
{
    const auto room = std::make_unique_for_overwrite<std::byte[]>(kMost);
    const size_t length = LzfExpand(BodyOf(msg), { room.get(), kMost });
    const UnpackedBody borrowed(std::span<const std::byte>(room.get(), length));
    *this = borrowed; // which copies what came
}
