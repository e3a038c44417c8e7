#include "messenger/CQYSerializable.h"

// u32 type << 16 | version << 8 | flag, u32 length of the fields. Flag 2: what a class derives from has a head of its
// own.
static constexpr uint32_t kFlatFlag = 1, kNestedFlag = 2;

void CQYSerializable::EncodeRecord(CQYStreamBuffer& buffer) const
{
    CQYStreamEncoder out(buffer);
    out(uint32_t(type) << 16 | uint32_t(version) << 8 | kFlatFlag);
    const size_t lengthAt = buffer.GetCursor();
    out(uint32_t(0));
    EncodeFields(out);
    buffer.Overwrite(lengthAt, uint32_t(buffer.GetCursor() - lengthAt - sizeof(uint32_t)));
}

bool CQYSerializable::DecodeRecord(CQYStreamBuffer& buffer)
{
    const size_t start = buffer.GetCursor(), all = buffer.GetPayload().size();
    uint32_t head[2];
    if (!buffer.Read(head, sizeof head, all) || head[0] >> 16 != type)
    {
        buffer.SetCursor(start);
        return false;
    }
    const size_t end = std::min<size_t>(all, buffer.GetCursor() + head[1]);
    CQYSerializableDecoder in(buffer, end, (head[0] & 0xFF) == kNestedFlag);
    DecodeFields(in);
    buffer.SetCursor(end);
    return true;
}

// The low two bits say how long the number is: one, two or four bytes, or four more.
void CQYStreamEncoder::WriteCount(uint32_t count)
{
    if (count < 0x40)
        (*this)(uint8_t(count << 2));
    else if (count < 0x4000)
        (*this)(uint16_t(count << 2 | 1));
    else if (count < 0x40000000)
        (*this)(uint32_t(count << 2 | 2));
    else
    {
        (*this)(uint8_t(3));
        (*this)(count);
    }
}

uint32_t CQYSerializableDecoder::ReadCount()
{
    const size_t start = buffer.GetCursor();
    uint8_t first = 0;
    uint16_t two = 0;
    uint32_t four = 0;
    (*this)(first);
    if ((first & 3) == 0)
        return first >> 2;
    if ((first & 3) != 3)
        buffer.SetCursor(start);
    if ((first & 3) == 1)
        return (*this)(two), two >> 2;
    (*this)(four);
    return (first & 3) == 2 ? four >> 2 : four;
}
