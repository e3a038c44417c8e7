// What everybody sees of an event that leads through phases: who is in it, who is out, and the ranks.
#include "dialogs/event/FEventContentsAlarmDlg.h"
#include "dialogs/event/FEventContentsDashBoardDlg.h"
#include "dialogs/event/FEventContentsRankListDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/records/EventContents.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

// What a slot of the boards holds. Both lists skip a slot with another kind; in the rank list
// kScored also means that a score is shown instead of won or not.
enum EntryKind : int32_t
{
    kPlayer = 1,
    kScored = 3,
};

// Goes by the name alone. Without an own character nobody matches, and the player's own line stays
// empty.
static bool IsSelf(std::u16string_view name)
{
    const cltCharClient* const self = FindOwnChar();
    return self && name == self->GetName();
}

// --- The line over the game ------------------------------------------------------------------------------------------

const DialogLayout& FEventContentsAlarmDlg::Layout() const
{
    using D = FEventContentsAlarmDlg;
    static constexpr ControlBinding controls[] = { Bind<&D::words>(
        15243, u"colorstatic_alarm", DT_CENTER | DT_VCENTER) };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FEventContentsCommonDlg/DLG_FEventContentsAlarm.ddf",
        .dialog = u"dialog_EventContentsAlarm",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(FEventContentsAlarmDlg, FEventContentsAlarmDlg::kId);

void FEventContentsAlarmDlg::SetAlarm(std::u16string_view name, bool isOut)
{
    SetWords(InterfaceText(isOut ? 6087 : 6082).With(u"CharName", std::u16string(name)));
}

// --- Who is in it ----------------------------------------------------------------------------------------------------

const DialogLayout& FEventContentsDashBoardDlg::Layout() const
{
    using D = FEventContentsDashBoardDlg;
    // Their order is the column number that SetColumnText gets: 0 for the rank, 1 for the name.
    static constexpr ListColumn columns[] = { { 75, kLineCentre }, { 145, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15235, u"imagestatic_listback", kNoMouse),
        Unnamed<CDUIImageStatic>(15236, u"imagestatic_myranklistback", kNoMouse),
        Unnamed<CDUIStatic>(15237, u"statictext_title", InterfaceText(6083), kLineCentre),
        Unnamed<CDUIStatic>(15238, u"statictext_rank", texts::Number, kLineCentre),
        Unnamed<CDUIStatic>(15239, u"statictext_charname", texts::Name, kLineCentre),
        Bind<&D::ownRank>(15240, u"statictext_myrank"), Bind<&D::ownName>(15241, u"statictext_mycharname"),
        Bind<&D::players>(15242, u"listbox_dashboard", Columns(columns)),
        On<&D::Hide>(kCloseButton), // nobody tells the list again
    };
    static constexpr DialogLayout layout = { .file =
                                                 u"DUI/Data/FEventContentsCommonDlg/DLG_FEventContentsDashBoard.ddf",
        .dialog = u"dialog_EventContentsDashBoard",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(FEventContentsDashBoardDlg, FEventContentsDashBoardDlg::kId);

void FEventContentsDashBoardDlg::OnCreate()
{
    // Its top left corner goes to the lower right corner of the menu. Without the menu it is not
    // moved there.
    if (const auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        SetPosition(menu->GetRect().right, menu->GetRect().bottom);
    // After the move, as there may be too little room beside the menu's corner.
    KeepOnScreen();
}

// Replaces the whole list with the slots of the record that hold a player, and copies the row with
// the player's own name into the two texts apart. It does not show the window itself.
void FEventContentsDashBoardDlg::SetDashBoard(const EventContentsBoard& board)
{
    for (CDUIStatic* const own : { ownRank, ownName })
        own->SetText(u""); // he may have left since, or watch this one
    players->RemoveAllItems();
    for (int32_t i = 0; i < kEventContentsRanks; i++)
    {
        // A skipped slot still counts for the rank, since that comes from the index: with slots 0
        // and 2 filled the rows read 1 and 3.
        if (board.kinds[i] != kPlayer && board.kinds[i] != kScored)
            continue;
        const std::u16string rank = Format(u"%d", i + 1), name(board.names[i]);
        CDUIListBoxItem row;
        row.SetColumnText(0, rank);
        row.SetColumnText(1, name);
        players->AddItem(row);
        if (IsSelf(name))
        {
            ownRank->SetText(rank);
            ownName->SetText(name);
        }
    }
}

// --- The ranks -------------------------------------------------------------------------------------------------------

const DialogLayout& FEventContentsRankListDlg::Layout() const
{
    using D = FEventContentsRankListDlg;
    // The title of the last column is a start value; SetRankList sets it again to match the kind
    // of result.
    static constexpr ListColumn columns[] = { { 95, kLineCentre, texts::Number }, { 200, kLineCentre, texts::Name },
        { 74, kLineCentre, texts::Level }, { 191, kLineCentre, InterfaceText(6072) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15226, u"imagestatic_listback", kNoMouse),
        Unnamed<CDUIImageStatic>(15227, u"imagestatic_myranklistback", kNoMouse),
        Unnamed<CDUIStatic>(15228, u"statictext_title", InterfaceText(6071), kLineCentre),
        Bind<&D::ownRank>(15229, u"statictext_myrank", kLineCentre),
        Bind<&D::ownName>(15230, u"statictext_mycharname", kLineCentre),
        Bind<&D::ownLevel>(15231, u"statictext_mylevel", kLineCentre),
        Bind<&D::ownResult>(15232, u"statictext_sucess", kLineCentre),
        Bind<&D::players>(15233, u"listbox_ranklist", Columns(columns), HeaderColour{ 0xFF3DBCF2 }),
        Unnamed<CDUIButton>(15234, u"button_quit", InterfaceText(874), Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FEventContentsCommonDlg/DLG_FEventContentsRankList.ddf",
        .dialog = u"dialog_EventContentsRankList",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(FEventContentsRankListDlg, FEventContentsRankListDlg::kId);

// A scored entry gives its number. For a plain player kWon and kWonToo give the same text, 6078,
// and another result gives 6079.
static std::u16string ResultOf(const EventContentsRanks& ranks, int32_t i)
{
    if (ranks.kinds[i] == kScored)
        return Format(u"%d", ranks.scores[i]);
    const bool hasWon = ranks.results[i] == EventContentsPart::kWon || ranks.results[i] == EventContentsPart::kWonToo;
    return InterfaceText(hasWon ? 6078 : 6079).Get();
}

// Builds four texts for a filled slot, in the order of the columns, and uses them twice: for the
// row, and for the player's own line if the name is his. A skipped slot keeps its rank number to
// itself, as on the dashboard.
void FEventContentsRankListDlg::SetRankList(const EventContentsRanks& ranks)
{
    constexpr Color blue = 0xFF3DBCF2;
    // The column of the results, the last of the four in Layout.
    constexpr int32_t result = 3;
    for (CDUIStatic* const own : { ownRank, ownName, ownLevel, ownResult })
        own->SetText(u""); // he may not have taken part again
    players->RemoveAllItems();
    // One title has to serve the whole column, so the first slot decides: 3400 if it is scored,
    // else 6072.
    players->SetColumnTitle(result, InterfaceText(ranks.kinds[0] == kScored ? 3400 : 6072).Get());
    for (int32_t i = 0; i < kEventContentsRanks; i++)
    {
        if (ranks.kinds[i] != kPlayer && ranks.kinds[i] != kScored)
            continue;
        const std::u16string name(ranks.names[i]);
        // Slot 4 with level 62 and a score of 130 becomes 5, the name, 62 and 130.
        const std::u16string texts[] = { Format(u"%d", i + 1), name, Format(u"%d", ranks.levels[i]),
            ResultOf(ranks, i) };
        CDUIListBoxItem row;
        for (int32_t column = 0; column < std::ssize(texts); column++)
            row.SetColumnText(column, texts[column]);
        row.SetColor(blue);
        players->AddItem(row);
        // The counter runs beside the four controls, so their order must match that of texts:
        // ownRank takes texts[0], ownResult texts[3].
        if (IsSelf(name))
            for (size_t column = 0; CDUIStatic* const own : { ownRank, ownName, ownLevel, ownResult })
                own->SetText(texts[column++]);
    }
}
