// The words of the demo world. Whoever needs a text in one of the game's tables adds a line where the topic stands:
//
//     DEMO_TEXTS(Boxes, { 8, 22, u"OK" }, { 8, 24, u"Cancel" });
//
// The numbers are those of game/common/TextTables.inc and of the text in its table.
#pragma once

#include "core/Registered.h"

#include <cstdint>
#include <span>

struct DemoText
{
    int32_t table, id;
    const char16_t* text;
};

struct DemoTexts
{
    std::span<const DemoText> texts;
};

// What the program says in Korean by itself: { u"황제 선출", u"The election" }.
struct DemoWords
{
    const char16_t *korean, *text;
};

struct DemoWordList
{
    std::span<const DemoWords> words;
};

#define DEMO_WORDS(Name, ...)                                                                                          \
    static constexpr DemoWords demoWords##Name[] = { __VA_ARGS__ };                                                    \
    static const Registered<DemoWordList> demoWordList##Name({ demoWords##Name })

#define DEMO_TEXTS(Name, ...)                                                                                          \
    static constexpr DemoText demoTexts##Name[] = { __VA_ARGS__ };                                                     \
    static const Registered<DemoTexts> demoTextList##Name({ demoTexts##Name })
