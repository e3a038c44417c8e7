#include "core/Format.h"
#include "demo/texts/DemoText.h"

#include <gtest/gtest.h>

#include <map>
#include <string_view>
#include <utility>

// Two topics that take one number would read each other's words.
TEST(DemoTexts, EachNumberHasOneMeaning)
{
    std::map<std::pair<int32_t, int32_t>, std::u16string_view> seen;
    Registered<DemoTexts>::ForEach(
        [&](const DemoTexts& topic)
        {
            for (const DemoText& text : topic.texts)
            {
                const auto [entry, isNew] = seen.try_emplace({ text.table, text.id }, text.text);
                EXPECT_TRUE(isNew || entry->second == text.text)
                    << Format("table %d, text %d: \"%s\" and \"%s\"", text.table, text.id, entry->second, text.text);
            }
        });
}

// Whoever asks the wrong table then reads something else, and somebody sees it.
TEST(DemoTexts, ANumberSaysSomethingElseInEachTable)
{
    std::map<std::pair<int32_t, std::u16string_view>, int32_t> tables;
    Registered<DemoTexts>::ForEach(
        [&](const DemoTexts& topic)
        {
            for (const DemoText& text : topic.texts)
                EXPECT_EQ(tables.try_emplace({ text.id, text.text }, text.table).first->second, text.table)
                    << Format("text %d: \"%s\"", text.id, text.text);
        });
}
