// A board of the hall of fame: the player chooses what he wants to know and looks it up, and leafs through twenty rows
// a page. Below there may be his own row.
#pragma once

#include "net/TextField.h"
#include "ui/CDUIListBoxItem.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <vector>

class CDUIComboBox;
class CDUIListBox;
struct CDUIComboBoxItem;

class RankBoard : public CDialogInterface
{
public:
    static constexpr int32_t kRows = 20, kEntries = 100;

    explicit RankBoard(uint32_t pause = 0) : pager(u"%d/%d", pause) {} // between two pages
    void Action() override { pager.Wake(); }

    // By the boards' tables.
    void Search();
    virtual void AskForPage(int32_t wanted) { ShowRows(wanted); }

    CDUIComboBox* choice = nullptr;
    CDUIListBox* ranks = nullptr;
    CDUIListBox* own = nullptr; // null where there is none
    ServedPager pager;

protected:
    void OnCreate() override;
    virtual bool HasPlainRows() const { return false; } // in the layout's colour; only the titles have the board's
    virtual void FillChoice() {}
    virtual void RequestRanks() = 0;

    bool Confirm(Answer yes, Answer no = {}); // asks the player who has strength left for it today; true: he is asked
    int64_t GetChoice() const;
    void FillChoice(std::vector<CDUIComboBoxItem> items); // by their names
    void SetRows(std::vector<CDUIListBoxItem> all);
    void SetOwnRow(const CDUIListBoxItem& row);

private:
    void ShowRows(int32_t wanted); // a page of them

    std::vector<CDUIListBoxItem> rows;
};

// --- Rows ---

inline std::u16string CellText(int64_t number) { return Format(u"%d", number); }
inline const std::u16string& CellText(const std::u16string& text) { return text; }
template <size_t length>
std::u16string CellText(const TextField<length>& text)
{
    return std::u16string(text);
}
inline std::u16string CellText(TextId text) { return text.Get(); }

template <class... Cells>
CDUIListBoxItem RankRow(const Cells&... cells)
{
    CDUIListBoxItem row;
    int32_t column = 0;
    (row.SetColumnText(column++, CellText(cells)), ...);
    return row;
}
void ColourByRank(CDUIListBoxItem& row, int32_t rank); // the first three, from 1 on
void ColourAsOwn(CDUIListBoxItem& row);
std::u16string OwnName();
std::u16string NameOfServer(int32_t server); // empty: unknown
int32_t CountRankPages(int32_t entries);

// The player's own list has the same columns, without titles.
template <size_t count>
constexpr std::array<ListColumn, count> Untitled(const ListColumn (&columns)[count])
{
    std::array<ListColumn, count> untitled{};
    for (size_t i = 0; i < count; i++)
        untitled[i] = { columns[i].width, columns[i].format };
    return untitled;
}
