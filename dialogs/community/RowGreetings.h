// The greetings of the people in a list: asked for when the mouse first rests on a row, then shown as its tool tip.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

class CDUIListBox;

class RowGreetings
{
public:
    RowGreetings(int16_t kind, int32_t personColumn) : kind(kind), personColumn(personColumn) {}

    void Clear() { rows.clear(); } // the list is filled anew
    void OnMouseOver(CDUIListBox& list);
    void Set(int32_t row, const char16_t* name, const char16_t* words);
    void AskOwn() const;

private:
    struct Row
    {
        bool isAsked = false;
        std::u16string text;
    };

    int16_t kind;         // of the window that asks
    int32_t personColumn; // whose value is the person's id, or his full one
    std::vector<Row> rows;
};
