/*
 * Lists the towers, explains the selected one and, once the player has confirmed, asks the server
 * to let him go there. OnCreate fetches the picture texture before its first Refresh, because
 * AddTower draws the row icons from it. Each row carries its tower's key, and FindChosen looks
 * that key up in the tower table on every use, so no pointer into the table outlives a call. A
 * change of selection runs ShowExplanation, which also decides whether the move button works.
 */
#include "dialogs/event/CFTowerDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/quest/DiaryTodoTable.h"
#include "game/world/cltTowerInfo.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListRefill.h"

#include <cmath>
#include <cstdlib>

const DialogLayout& CFTowerDlg::Layout() const
{
    using D = CFTowerDlg;
    static constexpr ListColumn columns[] = { { 72 }, { 224 }, { 44, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17180, u"imagestatic_towerlist", kNoMouse),
        Unnamed<CDUIImageStatic>(17182, u"imagestatic_towericon", kNoMouse),
        Unnamed<CDUIStatic>(17184, u"statictext_title", kLineCentre),
        Bind<&D::explanation>(17185, u"statictext_explanation"),
        Bind<&D::move>(17183, u"button_move", kDisabled, Click<&D::AskToGo>),
        Bind<&D::towers>(17186, u"listbox_towerlist", Columns(columns), Change<&D::ShowExplanation>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/TowerDlg/DLG_Tower.ddf",
        .dialog = u"dialog_tower",
        .controls = controls,
        .reopen = Reopen::Closes,
        .until = Moment::Fight };
    return layout;
}
REGISTER_DIALOG(CFTowerDlg, CFTowerDlg::kId);

static const char16_t* NameOf(const TowerRecord& tower) { return TextId{ .table = 18, .id = tower.nameText }.Get(); }

void CFTowerDlg::OnCreate()
{
    constexpr int32_t kTowers = 12;
    constexpr int32_t rowHeight = 41, headerHeight = 9;
    constexpr Color rowColour = 0xFFC8B595, headerColour = 0xFFEAA542;
    CentreOnScreen();
    towers->SetItemHeight(rowHeight);
    towers->SetHeaderHeight(headerHeight);
    towers->ShowHeader(true);
    towers->SetTextColor(rowColour);
    towers->SetHeaderColor(headerColour);
    pictures = GetResourceManager()->GetPresetTexture(kTowers);
    Refresh();
}

// The featured ones come first.
void CFTowerDlg::Refresh()
{
    // Featured towers share picture 30, while the others use their table key as the picture's
    // number. keyColumn must be the column in which AddTower stores the key.
    constexpr int32_t featuredPicture = 30, keyColumn = 1;
    const ListRefill refill(*towers, keyColumn);
    // Two passes over the same table put the featured towers in front and keep the table's order
    // within each group.
    for (const bool isFeatured : { true, false })
        for (const auto& [key, tower] : GetTowerInfo().GetAll())
            if ((tower.isFeatured != 0) == isFeatured)
                AddTower(tower, isFeatured ? featuredPicture : key);
}

void CFTowerDlg::AddTower(const TowerRecord& tower, int32_t index)
{
    constexpr int32_t perRow = 7, width = 73, height = 41;
    const int32_t used = pclClient->GetDiaryTodo().GetDone(tower.counter);
    CDUIListBoxItem row;
    // Seven pictures stand in a row. Picture 30 gives 30 % 7 = 2 across and 30 / 7 * 41 = 4 * 41 =
    // 164 down; the division has to drop its remainder before the multiplication.
    row.SetColumnIcon(0, pictures, index % perRow, index / perRow * height, width, height);
    row.SetColumnTextAndValue(1, NameOf(tower), tower.key);
    // The uses left come first: with 3 of 5 used, the column reads 2 / 5.
    row.SetColumnText(2, Format(u"%d / %d", tower.maxUses - used, tower.maxUses));
    // Every column gets the long text, so that it belongs to the whole row and not to one cell.
    if (tower.isFeatured)
        for (const int32_t column : { 0, 1, 2 })
            row.SetColumnLongText(column, InterfaceText(tower.toolTip).Get());
    towers->AddItem(row);
}

// Null when no row is selected, so callers check the result before they use it.
const TowerRecord* CFTowerDlg::FindChosen()
{
    const CDUIListBoxItem* const row = towers->GetSelectedItem();
    return row ? GetTowerInfo().Find(int32_t(row->columns[1].userValue)) : nullptr;
}

static std::u16string FeeOf(const TowerRecord& tower) { return GroupedNumber(tower.fee); }

void CFTowerDlg::ShowExplanation()
{
    const TowerRecord* const tower = FindChosen();
    // Comes before the early return, so that losing the selection disables the button as well as
    // clearing the text.
    move->SetEnabled(tower);
    if (!tower)
        return explanation->SetText(u""), void();
    const int32_t difference = tower->levelDifference;
    // The sign picks the sentence and the value goes in without it: -5 gives text 6870 with 5, and
    // 5 gives text 6871 with 5. A difference of 0 adds no sentence about the level.
    const std::u16string level = difference == 0
                                     ? std::u16string()
                                     : InterfaceText(difference > 0 ? 6871 : 6870).WithValues(std::abs(difference));
    explanation->SetText(InterfaceText(6605).WithValues(NameOf(*tower), tower->values[0], tower->values[1],
                             FeeOf(*tower), level, tower->values[2]) +
                         u"\n" + InterfaceText(tower->explanation).Get());
}

void CFTowerDlg::AskToGo()
{
    const TowerRecord* const tower = FindChosen();
    if (!tower)
        return;
    const cltItemInfo* const gift = FindItemInfo({ tower->buffItem });
    // A player who already has the buff of the tower's item is asked with text 1491, which gets
    // neither name nor fee. If the item or the player's own person cannot be found, the question
    // with the fee is used.
    const bool hasGift = gift && FindOwnPerson() && FindOwnPerson()->HasBuff(gift->GetUseIndex());
    // The string behind c_str() is a temporary that lives only until this statement ends.
    Ask(texts::NoticeTitle,
        hasGift ? MessageBoxText(1491).Get() : MessageBoxText(1490).WithValues(NameOf(*tower), FeeOf(*tower)).c_str(),
        [this, key = tower->key]
        {
            // The key was captured by value when the question was put, so the request names the
            // tower asked about even if the selection or the list has changed since.
            Send(GAMEMSG_REQUEST_TOWER_APPLY, key);
            CloseDialog();
        });
}
