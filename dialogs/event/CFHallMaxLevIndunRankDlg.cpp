/*
 * Fills a board of the hall of fame with dungeon ranks and the player's own row. Searching, paging
 * and keeping the rows are left to RankBoard; this class supplies the layout, the choice, the
 * request and the reading of the answer. SetRanking takes the player's own record from the front
 * of the message and the board's entries from those behind it.
 */
#include "dialogs/event/CFHallMaxLevIndunRankDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "net/records/Ranks.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

const DialogLayout& CFHallMaxLevIndunRankDlg::Layout() const
{
    using D = CFHallMaxLevIndunRankDlg;
    static constexpr ListColumn columns[] = { { 35, kLineCentre, texts::Number }, { 180, kLineCentre, texts::Name },
        { 100, kLineCentre, InterfaceText(1840) }, { 100, kLineCentre, InterfaceText(5706) },
        { 100, kLineCentre, InterfaceText(5755) }, { 50, kLineCentre, texts::Level },
        { 150, kLineCentre, texts::Where } };
    // The same columns without titles, so that the player's own row lines up with the list.
    static constexpr auto ownColumns = Untitled(columns);
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6269, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6270, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6271, u"statictext_induntype"),
        Bind<&D::choice>(6272, u"combobox_induntype"),
        Unnamed<CDUIButton>(6273, u"button_search", Click<&RankBoard::Search>),
        Bind<&D::ranks>(6274, u"listbox_rank", Columns(columns)),
        PageButton<&D::pager, -1, &RankBoard::AskForPage>(6275, u"button_rankprev"),
        PageText<&D::pager>(6276, u"statictext_pagecount"),
        PageButton<&D::pager, +1, &RankBoard::AskForPage>(6277, u"button_ranknext"),
        Bind<&D::own>(6278, u"listbox_myrank", Columns(ownColumns)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HallofFame/DLG_MaxLevIndunRank.ddf",
        .dialog = u"dialog_maxlevindunrankdlg",
        .controls = controls };
    return layout;
}

// There is a single kind to choose, with the value 0.
void CFHallMaxLevIndunRankDlg::FillChoice() { choice->AddTextItem(InterfaceText(5754).Get(), 0); }

void CFHallMaxLevIndunRankDlg::RequestRanks()
{
    constexpr uint8_t forTheHall[2] = { 0, 1 };
    Send(GAMEMSG_REQUEST_MAXLEV_INDUN_PERSONINFOGET, forTheHall);
}

// Whole minutes, rounded down: 150000 gives 2, and 59999 gives 0.
static std::u16string Minutes(int32_t milliseconds)
{
    constexpr int32_t minute = 60'000;
    return InterfaceText(5727).With(u"$min", milliseconds / minute);
}

void CFHallMaxLevIndunRankDlg::SetRanking(const cltMsg& msg)
{
    constexpr int32_t ownRecord = 4;
    std::vector<MaxLevelRank> told;
    // One more than the board holds, because the player's own record comes first.
    for (const MaxLevelRank entry : msg.Records<MaxLevelRank>(ownRecord, kEntries + 1))
        told.push_back(entry);
    // A message without records leaves the rows as they were.
    if (told.empty())
        return;
    std::vector<CDUIListBoxItem> rows;
    for (size_t i = 1; i < told.size(); i++)
        if (const MaxLevelRank& entry = told[i]; entry.rank >= 0)
        {
            rows.push_back(RankRow(entry.rank + 1, entry.name, entry.scores[0], entry.scores[1],
                Minutes(entry.milliseconds), entry.level, NameOfServer(entry.server)));
            ColourByRank(rows.back(), entry.rank + 1);
        }
    SetRows(std::move(rows));

    // The board is already filled at this point; without an own person only the own row is left as
    // it was.
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return;
    const MaxLevelRank& result = told[0];
    // The own row stays even without a rank, which is then written as two dashes. Name, level and
    // server come from the client itself; scores and time come from the record.
    CDUIListBoxItem row =
        RankRow(result.rank < 0 ? std::u16string(u"--") : Format(u"%d", result.rank + 1), OwnName(), result.scores[0],
            result.scores[1], Minutes(result.milliseconds), self->GetLevel(), NameOfServer(pclClient->GetOwnServer()));
    ColourAsOwn(row);
    SetOwnRow(row);
}
