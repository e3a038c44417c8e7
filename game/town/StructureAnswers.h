// What the player hears and reads when the server answers to a town structure: each structure has a table of its own.
#pragma once

#include "game/common/cltServerResponseValue.h"

#include <cstdint>
#include <span>
#include <string_view>

class cltStructureMngBasic;

struct StructureAnswer
{
    enum TextTable
    {
        Global = 0,
        General = 3,
        Notify = 7,
        Interface = 8,
        Structure = 11,
        MessageBox = 21,
    };
    enum Place
    {
        Dialog, // the structure's explanation box
        Line,   // a line over the game
        RedLine,
        Notice, // the notice window
    };

    int32_t parameter; // the answer's first
    int16_t sound;     // 0: silent
    TextTable table;
    int32_t text;
    Place place = Dialog;
    const char16_t* value = nullptr; // a place of the text, for the second parameter times the factor, or the number
    int32_t factor = 0, number = 0;
};

// False when the table has no such answer.
bool ShowStructureAnswer(const cltStructureMngBasic& structure, std::span<const StructureAnswer> answers,
    const cltServerResponseValue& value);
void ShowStructureText(const cltStructureMngBasic& structure, const char16_t* text,
    StructureAnswer::Place place = StructureAnswer::Dialog);
