/*
 * Shows the result of a stage from what the jar manager holds: texts for area, rank, stage and
 * scores, a list with one row for each prize, and five icon slots. ShowResult writes the texts and
 * the rows and then calls ShowIcons, which the list's events call as well, so the icons follow the
 * scrolling. The window keeps no prizes of its own; both methods read the manager's result anew.
 */
#include "dialogs/dungeon/FJarCloseRewardDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/dungeon/cltJarManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/ListColumns.h"

#include <algorithm>

const DialogLayout& FJarCloseRewardDlg::Layout() const
{
    using D = FJarCloseRewardDlg;
    static constexpr ListColumn columns[] = { { 62 }, { kRestOfList } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(10, u"colorstatic_Title"),
        Bind<&D::result>(11, u"colorstatic_Result"),
        Bind<&D::prizes>(17, u"listbox_RewardItem", Columns(columns), When<kAnyEvent, &D::ShowIcons>),
        Bind<&D::icons>(12, u"listview_RewardItem%d", From(0)),
        CloseButton(u"button_Close"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FJarDlg/DLG_JarCloseResult.ddf",
        .dialog = u"dialog_CloseResult",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FJarCloseRewardDlg, FJarCloseRewardDlg::kId);

static cltItem PrizeAt(int32_t i)
{
    const JarResult::Item& each = pclClient->GetJar().GetStageResult().items[i];
    cltItem item;
    item.SetNew(each.unique);
    ClampToTenThousand(item, each.count);
    item.grade = uint8_t(each.grade);
    return item;
}

static int32_t CountPrizes()
{
    const JarResult& result = pclClient->GetJar().GetStageResult();
    // The count is held between 0 and the size of the array, so loops that end at it stay inside
    // items.
    return std::clamp(result.itemCount, 0, int32_t(std::size(result.items)));
}

void FJarCloseRewardDlg::ShowResult()
{
    const cltJarManagerClient& jar = pclClient->GetJar();
    const JarArea* const area = jar.FindArea(jar.GetAreaId());
    // Without an area there is no title, so texts and rows stay as they were.
    if (!area)
        return;
    const JarResult& how = jar.GetStageResult();
    std::u16string text;
    // Training shows no rank line; elsewhere a negative rank appears as "-".
    if (area->mode != cltJarManagerClient::kTraining)
        text = InterfaceText(6996).WithValues(how.rank < 0 ? std::u16string(u"-") : Format(u"%d", how.rank)) + u"\n";
    // Stages count from 0: stage 4 is shown as 5.
    text += InterfaceText(6997).WithValues(how.stage + 1) + u"\n";
    text += Format(u"%s : %d\n", InterfaceText(6985).Get(), how.scores[0]);
    text += InterfaceText(6995).WithValues(how.scores[1]);
    title->SetText(InterfaceText(area->titleText).Get());
    result->SetText(text);

    prizes->RemoveAllItems();
    for (int32_t i = 0; i < CountPrizes(); i++)
    {
        const cltItem prize = PrizeAt(i);
        const std::u16string& name = ItemName(prize);
        CDUIListBoxItem row;
        row.SetColumnText(1, Format(u"%s x %d", name, prize.count));
        prizes->AddItem(row);
    }
    ShowIcons();
}

void FJarCloseRewardDlg::ShowIcons()
{
    const int32_t first = prizes->GetScrollPos();
    for (int32_t i = 0; i < kIcons; i++)
    {
        icons[size_t(i)]->RemoveAllItems();
        // Slots past the last prize stay empty: with 7 prizes and row 4 on top, slots 0 to 2 show
        // prizes 4 to 6, and slots 3 and 4 are only cleared.
        if (first + i >= CountPrizes())
            continue;
        const cltItem prize = PrizeAt(first + i);
        SetItemInfoToListView(icons[size_t(i)], &prize);
    }
}
