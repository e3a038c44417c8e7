/*
 * Appends spoken lines to a fixed array; the count grows only for a line that is kept, and a null
 * text keeps nothing.
 */
#include "present/NpcTalkRecord.h"

#include "core/Format.h"

#include <iterator>

void NpcTalkRecord::AddLine(int32_t speaker, int32_t side, int32_t ms, const char16_t* text)
{
    if (count >= kMaxLines || !text)
        return;
    Line& line = lines[count++];
    line.speaker = int16_t(speaker);
    line.side = int16_t(side);
    line.ms = int16_t(ms);
    CopyText(line.text, std::size(line.text), text);
}
