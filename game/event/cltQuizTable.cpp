/*
 * Sorts the quiz questions into one flat array of lists, by category and level, when it is
 * constructed. A caller draws a position and hands it with the same category and level to
 * GetQuestion and GetAnswer, which read the same record. The lists do not change afterwards, so
 * positions and text pointers hold as long as the table lives.
 */
#include "game/event/cltQuizTable.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Random.h"
#include "game/common/Language.h"

#include <algorithm>
#include <iterator>

cltQuizTable::cltQuizTable()
{
    static constexpr std::u16string_view categories[] = { u"history", u"myth", u"culture", u"people", u"architecture",
        u"geo" };
    std::u16string category;
    int32_t level;
    Question question;
    const auto add = [&]
    {
        const auto known = std::ranges::find(categories, category);
        // A category that is not in the list is counted as the first, history.
        const int32_t place = known == std::end(categories) ? 0 : int32_t(known - categories);
        // The table counts levels from 1, the callers from 0. Culture at level 3 goes to 2 * 4 + 3
        // - 1 = 10, which Find reaches as category 2, level 2.
        if (level >= 1 && level <= kLevels)
            questions[size_t(place * kLevels + level - 1)].push_back(question);
    };
    ReadTable(LanguagePath(u"Quiz/GameQuizData.ndt"), nullptr, add, kSkipCell, category, level, question.text,
        question.answer);
}

const std::vector<cltQuizTable::Question>* cltQuizTable::Find(int32_t category, int32_t level) const
{
    // The casts turn negative numbers into huge ones, so one comparison guards both ends.
    return uint32_t(category) < kCategories && uint32_t(level) < kLevels
               ? &questions[size_t(category * kLevels + level)]
               : nullptr;
}

int32_t cltQuizTable::DrawQuestion(int32_t category, int32_t level) const
{
    const std::vector<Question>* const list = Find(category, level);
    // 0 also comes back when there is no question; GetQuestion then returns null for it.
    return list && !list->empty() ? RandomBelow(int32_t(list->size())) : 0;
}

const char16_t* cltQuizTable::GetQuestion(int32_t category, int32_t level, int32_t position) const
{
    const std::vector<Question>* const list = Find(category, level);
    return list && uint32_t(position) < list->size() ? (*list)[size_t(position)].text.c_str() : nullptr;
}

const char16_t* cltQuizTable::GetAnswer(int32_t category, int32_t level, int32_t position) const
{
    const std::vector<Question>* const list = Find(category, level);
    return list && uint32_t(position) < list->size() ? (*list)[size_t(position)].answer.c_str() : nullptr;
}
