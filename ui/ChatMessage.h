// A line of a chat log, and the part of a log line that can be clicked.
#pragma once

#include <cstdint>
#include <string>

struct ChatMessage
{
    std::u16string speaker; // may be empty
    std::u16string text;
    int32_t serverId = 0;
    int32_t kind = 0;
    int32_t colorIndex = 0;
};

struct EditLink
{
    bool hasLink = false;
    int32_t start = 0, end = 0; // characters of the line
    int32_t value = 0;
};
