// Mouse events between the window and the input step.
#pragma once

#include "present/MouseInputRecord.h"

#include <deque>

class MouseInputQueue
{
public:
    void Push(const MouseInputRecord& record); // a bare move takes the place of the last bare move
    bool Pop(MouseInputRecord& record);
    void Clear();

private:
    std::deque<MouseInputRecord> records;
};
