/*
 * Offers the rewards of the current talk step as up to ten buttons and hands the picked one to the
 * quest's talk. Show reads the step afresh, fills and hides rows, shrinks the window and clears
 * the choice. Choose then marks a row, and Request passes its index on. Both Request and Leave
 * work through the open CFNewQuestDlg and do nothing to it when there is none.
 */
#include "dialogs/quest/CFQuestSelectItemDlg.h"

#include "dialogs/quest/CFNewQuestDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/quest/cltQuestManagerOld.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFQuestSelectItemDlg::Layout() const
{
    using D = CFQuestSelectItemDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(16038, u"statictext_itemname", kNoMouse),
        Unnamed<CDUIStatic>(16039, u"statictext_recvitem", DT_LEFT, kNoMouse),
        Unnamed<CDUIImageStatic>(16040, u"imagestatic_backbar", kNoMouse),
        Bind<&D::request>(16041, u"button_request", Click<&D::Request>),
        Bind<&D::names>(16042, u"statictext_destname%d", From(1), kNoMouse),
        Bind<&D::choices>(16052, u"button_selectitem%d", From(1), Click<&D::Choose>),
        Bind<&D::frames>(16062, u"imagestatic_itemedge%d", From(1), kNoMouse),
        Bind<&D::pictures>(16072, u"listview_destselect%d", From(1), kNoMouse),
        On<&D::Leave>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/NewQuestDlg/DLG_QuestSelectItem.ddf",
        .dialog = u"dialog_questselectitem",
        .controls = controls,
    };
    return layout;
}

void CFQuestSelectItemDlg::OnCreate()
{
    const CDUIDialog* const talk = GetParent();
    // The unshrunk measures of the layout. Show subtracts from these and not from the current
    // ones, or the window would get smaller each time it is shown.
    fullHeight = GetHeight();
    requestY = request->GetY();
    if (talk)
        SetPosition(talk->GetWidth() / 3, talk->GetHeight() / 8);
}

// The rows stand in two columns; the window is as high as those that it needs.
void CFQuestSelectItemDlg::Show()
{
    const cltQuestStepInfo* const step = Quests().FindQuestByKey(Quests().GetTalkStep());
    // The reference binds to the step's own list or to the empty local one, so a missing step
    // simply leaves every row unused.
    const std::vector<QuestCompleteReward::Choice> none, &items = step ? step->completeReward.choices : none;
    int32_t shrink = 0;
    for (int32_t row = 0; row < kRows; row++)
    {
        const bool isUsed = row < int32_t(items.size());
        const std::u16string& name = ItemName({ isUsed ? items[row].item : 0 });
        names[row]->SetText(name);
        names[row]->SetVisible(isUsed);
        choices[row]->SetVisible(isUsed);
        frames[row]->SetVisible(isUsed);
        pictures[row]->SetVisible(isUsed);
        // The window can be shown again for another step, so the old picture has to go first. An
        // item without an icon keeps its name and button but gets no picture.
        pictures[row]->RemoveAllItems();
        int32_t sheet, cell;
        if (isUsed && pclLogic->GetItemManager().GetItemIcon({ items[row].item }, &sheet, &cell))
        {
            CDUIListViewItem picture;
            picture.Set(sheet, cell, 0, items[row].count, name.c_str(), u"");
            pictures[row]->AddItem(picture);
        }
        // A line of two goes away when both of its places are free, so every second unused row
        // counts. With 3 items, rows 4, 6 and 8 count: 3 of the 5 lines go, and row 3 stays as the
        // empty half of the second line.
        if (!isUsed && (row - int32_t(items.size())) % 2 == 1)
            shrink += choices[row]->GetHeight();
    }
    request->SetLocation(request->GetX(), requestY - shrink);
    SetLocationAndSize(GetX(), GetY(), GetWidth(), fullHeight - shrink);
    Choose(-1);
    CDialogInterface::Show();
}

// A row of -1 means no choice: the request button is disabled and all rows are plain and can be
// clicked. The chosen row is disabled, so that it can be left just by picking another.
void CFQuestSelectItemDlg::Choose(int32_t row)
{
    constexpr Color kChosen = 0xFFFFFF00, kOther = 0xFFFFFFFF;
    constexpr Rect kLit{ 0, 0, 230, 50 }, kPlain{ 0, 50, 230, 100 };
    chosen = row;
    request->SetEnabled(row >= 0);
    SelectButton(choices, row);
    for (int32_t i = 0; i < kRows; i++)
    {
        choices[i]->SetTextureRect(i == row ? kLit : kPlain);
        choices[i]->SetEnabled(i != row);
        names[i]->SetTextColor(i == row ? kChosen : kOther);
    }
}

void CFQuestSelectItemDlg::Request()
{
    auto* const talk = pclClient->GetDialog<CFNewQuestDlg>();
    if (chosen < 0 || !talk)
        return;
    Hide();
    // Rows are filled in the order of the step's choices, so the row number is also the index of
    // the reward.
    talk->TakeReward(chosen);
}

void CFQuestSelectItemDlg::Leave()
{
    if (auto* const talk = pclClient->GetDialog<CFNewQuestDlg>())
        talk->Close();
}
