// The diary's list of things to do today.
#pragma once

#include <cstdint>

struct DiaryTodoEntry;

class DiaryTodoTable
{
public:
    int32_t GetCount() const;
    DiaryTodoEntry* GetSortedEntry(int32_t position);
    DiaryTodoEntry* GetEntryAt(int32_t position);
    DiaryTodoEntry* GetEntryByKey(int32_t key);
    int32_t GetTotal(int32_t item) const;
};
