/*
 * Runs a board from the question to the page on show. Search asks the player through Confirm and,
 * on his yes, calls the derived board's RequestRanks; that board later hands its rows to SetRows.
 * They are all kept here, so leafing with ShowRows needs no new request unless a board overrides
 * AskForPage.
 */
#include "dialogs/pvp/RankBoard.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/UIColorTable.h"
#include "game/world/cltServerList.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/DropDownLooks.h"

#include <algorithm>

void RankBoard::OnCreate()
{
    constexpr Color text = 0xFFD7ACEC;
    if (HasPlainRows())
        ranks->SetHeaderColor(text);
    else
        ranks->SetTextColor(text);
    // A board may have no choice or no page label; each is used only if it is there.
    if (choice)
        MakeRowsTall({ choice });
    if (pager.label)
        SetRows({});
    FillChoice();
}

bool RankBoard::Confirm(Answer yes, Answer no)
{
    constexpr int32_t byRanks = 3;
    const cltCharClient* const self = FindOwnChar();
    const int32_t will = self ? self->GetTypeValue(byRanks) : 0;
    // Without a character the check fails, and the player is told a need of 0.
    const bool may = self && self->HasElapsedPercent(will);
    if (may)
        Ask(MessageBoxText(801), NotifyText(1010), std::move(yes), std::move(no));
    else
        Tell(texts::TakesStrength.WithValues(will));
    return may;
}

// The choice stays as it is until the player has answered.
void RankBoard::Search()
{
    const bool isAsked = Confirm(
        [this]
        {
            choice->SetEnabled(true);
            RequestRanks();
        },
        [this] { choice->SetEnabled(true); });
    // Locked only if the question was really put; both answers unlock it again. So the board
    // cannot be changed between the question and the request.
    choice->SetEnabled(!isAsked);
}

int64_t RankBoard::GetChoice() const
{
    const CDUIComboBoxItem* const item = choice->GetSelectedItem();
    return item ? item->data : -1;
}

void RankBoard::FillChoice(std::vector<CDUIComboBoxItem> items)
{
    std::ranges::sort(items, {}, &CDUIComboBoxItem::text);
    choice->RemoveAllItems();
    for (const CDUIComboBoxItem& item : items)
        choice->AddItem(item);
}

void RankBoard::SetRows(std::vector<CDUIListBoxItem> all)
{
    rows = std::move(all);
    ShowRows(0);
}

void RankBoard::ShowRows(int32_t wanted)
{
    // The pager has to accept the page before the list is touched.
    if (!pager.Arrived(wanted, CountRankPages(int32_t(rows.size()))))
        return;
    ranks->RemoveAllItems();
    // With 45 rows, page 2 starts at row 40 and stops at 45 rather than 60, so it shows five.
    for (size_t i = size_t(wanted * kRows); i < std::min(rows.size(), size_t((wanted + 1) * kRows)); i++)
        ranks->AddItem(rows[i]);
}

void RankBoard::SetOwnRow(const CDUIListBoxItem& row)
{
    own->RemoveAllItems();
    own->AddItem(row);
}

// --- Rows ------------------------------------------------------------------------------------------------------------

static constexpr int32_t kFirstColour = 6, kNextColour = 10;

void ColourByRank(CDUIListBoxItem& row, int32_t rank)
{
    constexpr int32_t nextBest = 3;
    // Rank 1 gets the first colour, 2 and 3 the next; other ranks, 0 included, keep the list's
    // colour.
    if (rank >= 1 && rank <= nextBest)
        row.SetColor(GetColorByIndex(rank == 1 ? kFirstColour : kNextColour));
}

void ColourAsOwn(CDUIListBoxItem& row) { row.SetColor(GetColorByIndex(kFirstColour)); }

std::u16string OwnName()
{
    const cltCharClient* const self = FindOwnChar();
    return self && self->GetName() ? self->GetName() : u"";
}

std::u16string NameOfServer(int32_t server)
{
    WorldRecord world;
    const cltServerList& servers = pclClient->GetServerList();
    // Numbers below 1 are not looked up at all.
    return server > 0 && servers.FindServer(server, world) ? std::u16string(world.name) : std::u16string();
}

int32_t CountRankPages(int32_t entries) { return Pager::CountPages(entries, RankBoard::kRows); }
