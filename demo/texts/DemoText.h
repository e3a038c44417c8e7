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

#define DEMO_TEXTS(Name, ...)                                                                                          \
    static constexpr DemoText demoTexts##Name[] = { __VA_ARGS__ };                                                     \
    static const Registered<DemoTexts> demoTextList##Name({ demoTexts##Name })
