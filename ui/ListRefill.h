// Fills a list anew and keeps the player's choice and scrolling: rows are known by their key, the value of one column,
// and those without a value by its text. Who is gone is no longer chosen.
//
//     const ListRefill refill(*members);
//     for (const Member& member : guild)
//         members->AddItem(Row(member));
#pragma once

#include "ui/CDUIListBox.h"

class ListRefill
{
public:
    explicit ListRefill(CDUIListBox& list, int32_t keyColumn = 0);
    ~ListRefill();
    ListRefill(const ListRefill&) = delete;
    ListRefill& operator=(const ListRefill&) = delete;

private:
    CDUIListBox& list;
    int32_t keyColumn;
    bool hadChoice, hasKeys;
    int64_t key;
    std::u16string text;
    int32_t scrolled;
};

int32_t FindRow(const CDUIListBox& list, int64_t key, int32_t keyColumn = 0); // -1 when there is none
