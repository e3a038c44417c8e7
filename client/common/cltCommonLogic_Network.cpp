/*
 * Packs and unpacks message bodies with LZF and decides whether a player may enter the chosen
 * world. The high bit of a message's type marks a packed body.
 */
#include "base/Lzf.h"
#include "game/cltClient.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/MsgBody.h"
#include "net/cltMsg.h"

#include <array>

static constexpr uint16_t kCompressed = 0x8000; // in a message's type

bool cltCommonLogic::DecompressMsg(cltMsg& msg, bool keepHighBit)
{
    // Expanded into a separate buffer because the message's own body is the input. If expansion
    // fails, the message is unchanged.
    std::array<std::byte, cltMsg::kMaxBody> body;
    const size_t length = LzfExpand(BodyOf(msg), body);
    if (!length)
        return false;
    const uint16_t type = msg.GetType();
    // Clearing the mark turns type 0x8123 into 0x0123.
    msg.SetMsg(keepHighBit ? type : type & ~kCompressed, int32_t(length), body.data());
    return true;
}

// outLength goes in as the room in out and comes back as the packed size, 0 on failure.
bool cltCommonLogic::CompressMsgBody(const void* data, int32_t length, void* out, int32_t& outLength)
{
    if (!data || length <= 0 || outLength <= 0)
        return false;
    const size_t packed = LzfCompress(
        { static_cast<const std::byte*>(data), size_t(length) }, { static_cast<std::byte*>(out), size_t(outLength) });
    outLength = int32_t(packed);
    return packed != 0;
}

int32_t cltCommonLogic::CanEnterGameServer(int32_t level)
{
    static constexpr int32_t kYes = 2, kGameMaster = 100;
    if (IsServerSide())
        return 0;
    switch (pclClient->GetLoginMgr().GetChosenWorld().State())
    {
        case 0:
        case 1:
        case 2:
        case 3:
        case 8: return kYes;
        default: return level >= kGameMaster ? kYes : 0; // who may choose every world in the list may enter it
    }
}
