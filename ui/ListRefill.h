// Fills a list anew and keeps what the player has chosen, what he has marked, and the scrolling: rows are known by
// their key, the value of one column, and those without a value by its text. When the chosen row has gone, the list
// says so as if he had clicked: what shows details of it, and buttons that need it, follow by themselves.
//
//     const ListRefill refill(*members);
//     for (const Member& member : guild)
//         members->AddItem(Row(member));
#pragma once

#include "ui/CDUIListBox.h"

#include <optional>
#include <vector>

class ListRefill
{
public:
    explicit ListRefill(CDUIListBox& list, int32_t keyColumn = 0);
    ~ListRefill();
    ListRefill(const ListRefill&) = delete;
    ListRefill& operator=(const ListRefill&) = delete;

private:
    struct Row
    {
        int64_t key = 0;
        std::u16string text;
    };
    Row RowAt(int32_t row) const;
    int32_t Find(const Row& row) const; // -1: it has gone

    CDUIListBox& list;
    int32_t keyColumn;
    bool hasKeys;
    std::optional<Row> chosen;
    std::vector<Row> marked; // where several can be
    int32_t scrolled;
};

int32_t FindRow(const CDUIListBox& list, int64_t key, int32_t keyColumn = 0); // -1 when there is none
