// Quiz questions by category 0..5 and level 0..3.
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

class cltQuizTable
{
public:
    static constexpr int32_t kCategories = 6, kLevels = 4;

    cltQuizTable(); // reads the table

    int32_t DrawQuestion(int32_t category, int32_t level) const;                          // its position
    const char16_t* GetQuestion(int32_t category, int32_t level, int32_t position) const; // null when there is none
    const char16_t* GetAnswer(int32_t category, int32_t level, int32_t position) const;

private:
    struct Question
    {
        std::u16string text, answer;
    };
    const std::vector<Question>* Find(int32_t category, int32_t level) const;

    std::array<std::vector<Question>, kCategories * kLevels> questions;
};
