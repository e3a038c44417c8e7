#include "net/cltMsg.h"

#include "core/Log.h"

#include <utility>

cltMsg::cltMsg(uint16_t type, int32_t length, const void* body, bool) { SetMsg(type, length, body); }

cltMsg cltMsg::Received(std::span<const std::byte> frame)
{
    cltMsg msg;
    if (frame.size() >= kHeaderSize)
        msg.bytes = frame;
    return msg;
}

cltMsg::cltMsg(const cltMsg& other) : own(other.bytes.begin(), other.bytes.end()), bytes(own) {}

cltMsg::cltMsg(cltMsg&& other) noexcept : own(std::move(other.own)), bytes(std::exchange(other.bytes, {})) {}

cltMsg& cltMsg::operator=(const cltMsg& other) { return *this = cltMsg(other); }

cltMsg& cltMsg::operator=(cltMsg&& other) noexcept
{
    own = std::move(other.own); // the bytes keep their place
    bytes = std::exchange(other.bytes, {});
    return *this;
}

void cltMsg::SetMsg(uint16_t type, int32_t length, const void* body)
{
    own.clear();
    bytes = {};
    if (length < 0 || length > kMaxBody)
    {
        LogError("cltMsg: type:%d datasize:%d", type, length);
        return;
    }
    const uint16_t size = uint16_t(kHeaderSize + length);
    own.resize(size);
    std::memcpy(own.data(), &size, 2);
    std::memcpy(own.data() + 3, &type, 2);
    if (body && length)
        std::memcpy(own.data() + kHeaderSize, body, size_t(length));
    bytes = own;
}

uint16_t cltMsg::GetType() const
{
    uint16_t type = 0;
    if (!bytes.empty())
        std::memcpy(&type, bytes.data() + 3, 2);
    return type;
}

std::u16string FieldText(const MsgRecords<char16_t>& characters)
{
    std::u16string text;
    for (const char16_t character : characters)
    {
        if (!character)
            break;
        text += character;
    }
    return text;
}
