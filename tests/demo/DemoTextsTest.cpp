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

// "%num" and "$num" are how a value is handed over; in a text its place is "#num#".
TEST(DemoTexts, PlacesOfValuesHavePlainNames)
{
    Registered<DemoTexts>::ForEach(
        [](const DemoTexts& topic)
        {
            for (const DemoText& text : topic.texts)
            {
                const std::u16string_view words = text.text;
                for (size_t open = 0, close; (open = words.find(u'#', open)) != words.npos &&
                                             (close = words.find(u'#', open + 1)) != words.npos;
                     open = close + 1)
                    EXPECT_FALSE(words[open + 1] == u'%' || words[open + 1] == u'$')
                        << Format("table %d, text %d: \"%s\"", text.table, text.id, text.text);
            }
        });
}
