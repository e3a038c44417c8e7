/*
 * Keeps mouse records in order of arrival, up to a fixed number, until they are taken from the
 * front.
 */
#include "present/MouseInputQueue.h"

#include <cstddef>

namespace
{
    constexpr size_t kMaxRecords = 50;

    bool IsBare(const MouseInputRecord& record)
    {
        return record.kind == MouseInputRecord::kNoPress && record.x == -1 && !record.object;
    }
}

void MouseInputQueue::Push(const MouseInputRecord& record)
{
    // When full, the new record is dropped and the old ones stay, even if the new one could have
    // replaced the last.
    if (records.size() >= kMaxRecords)
        return;
    if (IsBare(record) && !records.empty() && IsBare(records.back()) && records.back().y == -1)
        records.back() = record;
    else
        records.push_back(record);
}

bool MouseInputQueue::Pop(MouseInputRecord& record)
{
    if (records.empty())
        return false;
    record = records.front();
    records.pop_front();
    return true;
}

void MouseInputQueue::Clear() { records.clear(); }
