/*
 * Shows the outcome of the stages for three party members. OnCreate runs once and spreads the
 * repeated controls out from their place in the layout, with their fixed texts. SetResult then
 * writes the figures, has ShowGrade choose the picture of the grade, and passes five sets of
 * values to ShowRow, which draws each as three adjoining bars. The layout starts hidden and
 * SetResult does not show the window, so that is left to the caller.
 */
#include "dialogs/event/CFPSResultDlg.h"

#include "core/Format.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "net/records/PopStage.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>
#include <iterator>

const DialogLayout& CFPSResultDlg::Layout() const
{
    using D = CFPSResultDlg;
    // A binding to an array covers all its elements. From(1) starts the number in the name at 1,
    // as in statictext_partymember1; the graph's parts have no number in their names, so OnCreate
    // has to move them apart.
    static constexpr ControlBinding controls[] = {
        Bind<&D::decoration>(15254, u"imagestatic_topdeco", kNoMouse),
        Unnamed<CDUIImageStatic>(15255, u"imagestatic_totalplaytime", kNoMouse),
        Unnamed<CDUIImageStatic>(15256, u"imagestatic_stageclear", kNoMouse),
        Unnamed<CDUIImageStatic>(15257, u"imagestatic_bosskill", kNoMouse),
        Bind<&D::grade>(15258, u"imagestatic_rank", kNoMouse | kHidden),
        Unnamed<CDUIImageStatic>(15259, u"imagestatic_horizontalline1", kNoMouse),
        Unnamed<CDUIImageStatic>(15260, u"imagestatic_horizontalline2", kNoMouse),
        Unnamed<CDUIImageStatic>(15261, u"imagestatic_horizontalline3", kNoMouse),
        Unnamed<CDUIImageStatic>(15262, u"imagestatic_verticalline1", kNoMouse),
        Unnamed<CDUIImageStatic>(15263, u"imagestatic_verticalline2", kNoMouse),
        Unnamed<CDUIImageStatic>(15264, u"imagestatic_verticalline3", kNoMouse),
        Unnamed<CDUIImageStatic>(15265, u"imagestatic_partymember1", kNoMouse),
        Unnamed<CDUIImageStatic>(15266, u"imagestatic_partymember2", kNoMouse),
        Unnamed<CDUIImageStatic>(15267, u"imagestatic_partymember3", kNoMouse),
        Bind<&D::boxes>(15268, u"imagestatic_graphbox", kNoMouse),
        Bind<&D::gauges>(15274, u"imagestatic_gage", kNoMouse),
        Bind<&D::orange>(15280, u"imagestatic_orange", kNoMouse | kHidden),
        Bind<&D::blue>(15286, u"imagestatic_blue", kNoMouse | kHidden),
        Bind<&D::green>(15292, u"imagestatic_green", kNoMouse | kHidden),
        Bind<&D::coin>(15298, u"imagestatic_coin1", kNoMouse),
        Unnamed<CDUIImageStatic>(15299, u"imagestatic_coin2", kNoMouse),
        Unnamed<CDUIImageStatic>(15300, u"imagestatic_coinreward", kNoMouse),
        Unnamed<CDUIImageStatic>(15301, u"imagestatic_partyreward1", kNoMouse),
        Unnamed<CDUIImageStatic>(15302, u"imagestatic_partyreward2", kNoMouse),
        Unnamed<CDUIImageStatic>(15303, u"imagestatic_partyreward3", kNoMouse),
        Unnamed<CDUIImageStatic>(15304, u"imagestatic_partystageclear1", kNoMouse),
        Unnamed<CDUIImageStatic>(15305, u"imagestatic_partystageclear2", kNoMouse),
        Unnamed<CDUIImageStatic>(15306, u"imagestatic_partystageclear3", kNoMouse),
        Unnamed<CDUIColorStatic>(15307, u"colorstatic_totalplaytime", InterfaceText(6224), kLineCentre, kNoMouse),
        Unnamed<CDUIColorStatic>(15308, u"colorstatic_stageclear", InterfaceText(6225), kLineCentre, kNoMouse),
        Unnamed<CDUIColorStatic>(15309, u"colorstatic_bosskill", InterfaceText(6226), kLineCentre, kNoMouse),
        Bind<&D::time>(15310, u"statictext_totalplaytime", kLineCentre),
        Bind<&D::stages>(15311, u"statictext_stageclear", kLineCentre),
        Bind<&D::bosses>(15312, u"statictext_bosskill", kLineCentre),
        Bind<&D::names>(15313, u"statictext_partymember%d", From(1), kLineCentre),
        Bind<&D::explanations>(15316, u"statictext_explan"),
        Bind<&D::percents>(15322, u"statictext_percent"),
        Unnamed<CDUIStatic>(15329, u"statictext_stageclearcoin", InterfaceText(6233)),
        Unnamed<CDUIStatic>(15330, u"statictext_contributionreward", InterfaceText(6234)),
        Bind<&D::coins>(15331, u"statictext_coinreward", kLineCentre),
        Unnamed<CDUIStatic>(15332, u"statictext_totalstageclear", InterfaceText(6232)),
        Bind<&D::rewards>(15333, u"statictext_partyreward%d", From(1), kLineCentre),
        Bind<&D::memberStages>(15336, u"statictext_partystageclear%d", From(1), kLineCentre),
        Unnamed<CDUIButton>(15339, u"button_quit", texts::Close, Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PopStage/DLG_PopStageResult.ddf",
        .dialog = u"dialog_PopStageResult",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFPSResultDlg, CFPSResultDlg::kId);

// The layout has one of each row; the others stand below it.
void CFPSResultDlg::OnCreate()
{
    // The explanations take five texts in a row, 6227 to 6231, one for each row of the graph.
    constexpr int32_t rowHeight = 23, percentWidth = 85, firstExplanation = 6227;
    decoration->MoveBy(0, -12);
    for (int32_t i = 0; i < kRows; i++)
    {
        const size_t row = size_t(i);
        // The boxes stand side by side, not below each other: with a width of 85 they are moved by
        // 0, 85, 170, 255 and 340.
        boxes[row]->MoveBy(i * boxes[row]->GetWidth(), 0);
        // Boxes 1 and 3 get the other picture, so that neighbours differ.
        if (i % 2 == 1)
            boxes[row]->SetTexture(u"DUI/Image/image_85x128_graph_box_01.tga");
        // The casts give the list one element type, as it mixes pictures and texts. Rows move down
        // by 0, 23, 46, 69 and 92.
        for (CDUIControl* const part : { static_cast<CDUIControl*>(gauges[row]), static_cast<CDUIControl*>(orange[row]),
                 static_cast<CDUIControl*>(blue[row]), static_cast<CDUIControl*>(green[row]),
                 static_cast<CDUIControl*>(explanations[row]) })
            part->MoveBy(0, i * rowHeight);
        explanations[row]->SetText(InterfaceText(firstExplanation + i).Get());
    }
    for (int32_t i = 0; i < kLabels; i++)
    {
        // Six marks from 0 to 100 in steps of 20, the last one moved by 5 * 85 = 425.
        percents[size_t(i)]->MoveBy(i * percentWidth, 0);
        percents[size_t(i)]->SetText(Format(u"%d", i * 20));
    }
}

void CFPSResultDlg::SetResult(const PopStageResult& result)
{
    constexpr int32_t minute = 60'000;
    // Play time is in milliseconds: 754000 gives 754000 / 60000 = 12 and 754 % 60 = 34, shown as
    // 12:34. Minutes run on past 60, as there are no hours.
    time->SetText(Format(u"%d:%d", result.playTime / minute, result.playTime / 1000 % 60));
    stages->SetText(Format(u"%d", result.stages));
    bosses->SetText(Format(u"%d", result.bosses));
    coins->SetText(Format(u"%d", result.coins));
    // An absolute place, so a further result leaves the coin where it is.
    coin->SetLocationAndSize(199, 350, 20, 19);
    for (size_t i = 0; i < kMembers; i++)
    {
        char16_t name[24];
        // The copy gives ResolveTextRef a terminated string. It lives only to the end of this
        // statement, so the name goes to SetText at once.
        names[i]->SetText(ResolveTextRef(name, std::size(name), std::u16string(result.names[i]).c_str()));
        rewards[i]->SetText(Format(u"%d", result.rewards[i]));
        memberStages[i]->SetText(Format(u"%d", result.memberStages[i]));
    }
    ShowGrade(result.stages);
    // Copies the three values into the array that ShowRow takes, whatever indexable type the
    // record uses.
    const auto show = [&](size_t row, const auto& values) { ShowRow(row, { values[0], values[1], values[2] }); };
    show(0, result.graph1);
    show(1, result.graph2);
    show(2, result.graph3);
    show(3, result.graph4);
    show(4, result.graph5);
}

// Every five stages raise the grade: 1 to 4 give F, 5 to 9 D, 10 to 14 C, 15 to 19 B, 20 to 24 A,
// and 25 to 30 S. With 0 or more than 30 no grade is shown.
void CFPSResultDlg::ShowGrade(int32_t cleared)
{
    constexpr int32_t max = 30, step = 5;
    constexpr std::u16string_view grades = u"FDCBAS";
    const bool hasGrade = cleared >= 1 && cleared <= max;
    grade->SetVisible(hasGrade);
    // At 30 the division gives 6, one past the last letter, so the index is held at 5.
    if (hasGrade)
        grade->SetTexture(
            Format(u"DUI/Image/image_128x128_grade_%c.tga", grades[std::min(size_t(cleared / step), grades.size() - 1)])
                .c_str());
}

// How the three share a measure: one bar after the other.
void CFPSResultDlg::ShowRow(size_t row, const int64_t (&values)[kMembers])
{
    constexpr int32_t barHeight = 9;
    // Summed as double, since three large int64_t values could overflow.
    const double total = double(values[0]) + double(values[1]) + double(values[2]);
    const int32_t full = gauges[row]->GetWidth();
    int32_t widths[kMembers];
    for (size_t i = 0; i < kMembers; i++)
    {
        // Rounds down twice, to whole percents and then to pixels. Values 1, 1, 1 in a gauge of
        // 200 give 33 percent and 66 pixels each, leaving 2 empty. The test of total keeps an
        // empty row from dividing by zero.
        const int32_t share = total > 0 && values[i] > 0 ? int32_t(double(values[i]) * 100 / total) : 0;
        widths[i] = share * full / 100;
    }
    // Matters when a negative value shrinks the total: 100, -50 and 50 give 100, 0 and 50 percent,
    // and the third bar is cut to 0 to stay inside the gauge.
    widths[2] = std::min(widths[2], std::max(0, full - widths[0] - widths[1]));
    const bool any = std::ranges::any_of(widths, [](int32_t width) { return width > 0; });
    // The first bar is put back on its own place, so repeated results do not make the row drift.
    int32_t left = orange[row]->GetX();
    // The bars are listed in the order of the members, and i moves along with them; each bar
    // starts where the last one ended.
    for (size_t i = 0; CDUIImageStatic* const bar : { orange[row], blue[row], green[row] })
    {
        // The three show or hide together; a member without a share in a filled row has a bar of
        // width 0.
        bar->SetVisible(any);
        bar->SetLocationAndSize(left, orange[row]->GetY(), widths[i], barHeight);
        left += widths[i++];
    }
}
