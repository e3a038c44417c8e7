/*
 * Fills messages to be sent and gathers the text of received ones.
 */
#include "net/cltMsg.h"

#include "core/Format.h"
#include "platform/Prompt.h"

cltMsg::cltMsg(uint16_t type, int32_t length, const void* body, bool) { SetMsg(type, length, body); }

void cltMsg::SetMsg(uint16_t type, int32_t length, const void* body)
{
    // With the header this makes at most 30'008 bytes, which fit the u16 size; negative lengths
    // must not reach the cast.
    if (length >= 0 && length <= kMaxBody)
        return Build(type, size_t(length), body);
    Clear();
    platform::ShowPrompt(u"cltMsg", Format(u"type:%d datasize:%d", type, length));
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
