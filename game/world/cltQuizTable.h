// Quiz questions by category and level.
#pragma once

#include <cstdint>

class cltQuizTable
{
public:
    int32_t DrawQuestion(int32_t category, int32_t level);
    const char16_t* GetQuestion(int32_t id) const;
    int32_t GetAnswer(int32_t id) const;
};
