// What a message box is asking: the question, its data, and the way back to whoever asked.
#pragma once

#include "ui/MsgBoxInfo.h"

#include <array>
#include <cstddef>
#include <cstring>
#include <span>

class CDUIButton;

struct MsgBoxQuestion
{
    void Set(const MsgBoxInfo& newInfo, const void* newData, int16_t newLength, int32_t newSystemKind);

    void AnswerOwner(bool yes) const; // he is closed: nothing happens
    bool TellWhatIsGone() const;      // of what it is about; false: all is there

    // A value of the data; 0 where there is none.
    template <class T>
    T Read(size_t offset) const
    {
        T value = {};
        if (offset + sizeof(T) <= size_t(length))
            std::memcpy(&value, data.data() + offset, sizeof(T));
        return value;
    }

    MsgBoxInfo info;
    std::array<std::byte, 1024> data{};
    int16_t length = 0;
    int32_t systemKind = 0; // not 0: the box acts itself
};

// Captions of the two buttons; false when there is only the first. Unknown ways of asking change nothing.
bool SetMsgBoxButtons(uint16_t buttons, CDUIButton& ok, CDUIButton& cancel);
