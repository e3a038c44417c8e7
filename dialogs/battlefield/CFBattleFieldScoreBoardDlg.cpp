/*
 * Shows the end of a battlefield under two tabs, one for everybody's scores and one for what the
 * player's squad won. Both tabs fill the same two list boxes, so StartLists empties them and
 * exchanges their columns before new rows go in. SetScoreInfo keeps its record, which lets ShowTab
 * build the score list again at any time. It does not open the window; SetRewardInfo does, on the
 * tab of the own squad.
 */
#include "dialogs/battlefield/CFBattleFieldScoreBoardDlg.h"

#include "base/NamedText.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/ListColumns.h"
#include "ui/ShortText.h"

// The order has to match the column numbers used in ShowScores. The last column must stay last,
// because it is cut off where the room's mode is not 1.
static constexpr ListColumn kScoreColumns[] = { { 42, kLineCentre, texts::Number }, { 100, kLineCentre, texts::Name },
    { 48, kLineCentre, texts::Level }, { 60, kLineCentre, InterfaceText(484) }, { 100, kLineCentre, TextMgrText(10) },
    { 87, kLineCentre, TextMgrText(11) }, { 86, kLineCentre, TextMgrText(23) }, { 82, kLineCentre, TextMgrText(14) },
    { 120, kLineCentre, InterfaceText(4407) }, { 108, kLineCentre, TextMgrText(15) } };
static constexpr ListColumn kOwnColumns[] = { { 171, kLineCentre, InterfaceText(4435) },
    { 171, kLineCentre, InterfaceText(4437) }, { 171, kLineCentre, InterfaceText(4438) },
    { 171, kLineCentre, InterfaceText(4407) } };

const DialogLayout& CFBattleFieldScoreBoardDlg::Layout() const
{
    using D = CFBattleFieldScoreBoardDlg;
    static constexpr const char16_t* kTabs[] = { u"button_myscore", u"button_allyscore" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::backgrounds>(8947, u"imagestatic_bg%d", From(1), kNoMouse),
        Bind<&D::scores>(8953, u"listbox_scorelist", Columns(kScoreColumns)),
        Bind<&D::own>(8978, u"listbox_myscore", Columns(kScoreColumns)),
        Unnamed<CDUIStatic>(8979, u"statictext_title", InterfaceText(4441)),
        PageText<&D::pager>(8980, u"statictext_page"),
        PageButton<&D::pager, -1, &D::ShowItems>(8981, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowItems>(8982, u"button_next"),
        Bind<&D::tabs>(8983, u"%s", Each{ kTabs }, Click<&D::ShowTab>),
        Bind<&D::itemNames>(8985, u"statictext_list_%d", From(0)),
        Bind<&D::itemIcons>(8991, u"listview_list_%d", From(0)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldScoreBoardDlg/DLG_BattleFieldScoreBoard.ddf",
        .dialog = u"dialog_battlefieldscoreboard",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldScoreBoardDlg, CFBattleFieldScoreBoardDlg::kId);

void CFBattleFieldScoreBoardDlg::OnCreate()
{
    own->ShowHeader(false); // there is room for one row
    tabs[kOwnTab]->SetText(InterfaceText(4437).Get());
    tabs[kAllTab]->SetText(InterfaceText(4451).Get());
    // The losing picture stands until a record says that the battle was won.
    SetBackground(false);
}

void CFBattleFieldScoreBoardDlg::SetBackground(bool won)
{
    const bool players = FieldRoom().GetMode() == 1;
    // The background is made of two pictures: a win in mode 1 loads BFWinPvpBG1_512X512.tga and
    // BFWinPvpBG2_512X512.tga.
    for (int32_t i = 0; i < 2; i++)
        backgrounds[i]->SetTexture(
            Format(u"DUI/Interface/BF%s%sBG%d_512X512.tga", won ? u"Win" : u"Lose", players ? u"Pvp" : u"", i + 1)
                .c_str());
}

// --- Scores ----------------------------------------------------------------------------------------------------------

void CFBattleFieldScoreBoardDlg::SetScoreInfo(const BFScore& record)
{
    constexpr int32_t kWonSound = 89, kLostSound = 90;
    score = record;
    // A record of another team replaces the stored score too, but causes neither a sound nor a new
    // background. A result of the own team that is neither won nor lost stays silent and gets the
    // losing picture.
    if (record.team == FieldRoom().GetOwnTeam())
    {
        const bool won = record.result == BFScore::kWon;
        if (won || record.result == BFScore::kLost)
            pclClient->QueueEffectSound(won ? kWonSound : kLostSound);
        SetBackground(won);
    }
    ShowScores();
}

void CFBattleFieldScoreBoardDlg::ShowTab(int32_t tab) { tab == kOwnTab ? ShowOwnScore() : ShowScores(); }

// Both lists have the same columns: the lower one holds a single row.
void CFBattleFieldScoreBoardDlg::StartLists(std::span<const ListColumn> columns)
{
    for (CDUIListBox* const list : { scores, own })
    {
        list->RemoveAllItems();
        SetColumns(*list, columns);
    }
}

// Builds the whole list anew from the stored record, so it can be called repeatedly and, before a
// record has come, shows what the empty score holds.
void CFBattleFieldScoreBoardDlg::ShowScores()
{
    constexpr Color kOwnColour = 0xFF00FF40;
    constexpr int32_t kExtra = 663, kNameWidth = 100, kJobWidth = 60;
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    const bool players = room.GetMode() == 1;
    SelectButton(tabs, kAllTab);
    // !players counts as 1 outside mode 1, so 10 - 1 = 9 columns remain and the extra one is left
    // out.
    StartLists(std::span(kScoreColumns).first(std::size(kScoreColumns) - !players));
    constexpr Size kMissions{ 735, 104 }, kOthers{ 870, 290 };
    // Set on each call, since the same box serves all modes; mode 2 gets the smaller one.
    const Size size = room.GetMode() == 2 ? kMissions : kOthers;
    scores->SetWidth(size.width);
    scores->SetHeight(size.height);
    for (size_t i = 0; i < std::size(score.entries); i++)
    {
        const BFScoreEntry& entry = score.entries[i];
        // Entries without an id are unused places of the array. i still moves on, which keeps it
        // in step with score.extras.
        if (entry.id < 1)
            continue;
        const cltKindInfo* const kind = FindKindInfo(entry.kind);
        // Stays null for an unknown kind; the column is then left empty.
        const char16_t* const job = kind ? GetAttackTypeName(kind->GetAttackClass(), 0) : nullptr;
        CDUIListBoxItem row;
        // Counts the rows already listed instead of i, so skipped entries leave no gap: entries 0
        // and 2 become numbers 1 and 2. The rows keep the order of the record, as nothing is
        // sorted here.
        row.SetColumnText(0, Format(u"%d", scores->GetCount() + 1));
        row.SetColumnText(1, Shorten(*scores, std::u16string(entry.name), kNameWidth));
        row.SetColumnText(2, Format(u"%d", entry.level));
        row.SetColumnText(3, Shorten(*scores, job ? job : u"", kJobWidth));
        row.SetColumnText(4, GroupedNumber(entry.first));
        row.SetColumnText(5, GroupedNumber(entry.second));
        row.SetColumnText(6, Format(u"%d / %d", entry.pair[0], entry.pair[1]));
        // Widened before the addition, so that the sum of two large scores cannot overflow 32
        // bits.
        row.SetColumnText(7, Format(u"%d", int64_t(entry.first) + entry.second));
        row.SetColumnText(8, Format(u"%d", entry.third));
        if (players)
            row.SetColumnText(9, InterfaceText(kExtra).WithValues(score.extras[i]));
        // The colour is set ahead of both AddItem calls, so the player's own row stands out in the
        // full list and in the single-row one below it.
        if (pclClient->IsClientCharUnique({ entry.id }))
        {
            row.SetColor(kOwnColour);
            own->AddItem(row);
        }
        scores->AddItem(row);
    }
}

// --- What the squad won ----------------------------------------------------------------------------------------------

void CFBattleFieldScoreBoardDlg::SetRewardInfo(const BFReward& record)
{
    RewardBoard::SetRewardInfo(record);
    // Acts on a win alone. After a loss the background stays as OnCreate or SetScoreInfo left it.
    if (record.won) // also where nobody tells the scores
        SetBackground(true);
    ShowOwnScore();
    Show();
    Activate(true);
}

// Reuses both score boxes with four columns in place of the nine or ten. The width and height that
// ShowScores gave the upper box are not reset here.
void CFBattleFieldScoreBoardDlg::ShowOwnScore()
{
    SelectButton(tabs, kOwnTab);
    StartLists(kOwnColumns);
    ListExperience(*scores, *own);
}
