/*
 * Lists past trades page by page. Show and the page buttons ask through the pager, AskForPage
 * sends the request, and SetPage rebuilds the list once the pager accepts the answer. Each record
 * becomes one row, for which the static helpers make the date, the text of the deal and the
 * colour, while SetPage places the pictures.
 */
#include "dialogs/trade/CFPrivateTradeListDlg.h"

#include "dialogs/community/PostMarks.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

#include <optional>

const DialogLayout& CFPrivateTradeListDlg::Layout() const
{
    using D = CFPrivateTradeListDlg;
    static constexpr ListColumn columns[] = { { 127, DT_LEFT, InterfaceText(5220) }, { 10 }, { 10 }, { 10 },
        { 272, DT_LEFT, InterfaceText(5221) } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::background>(13536, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIStatic>(13537, u"statictext_title"),
        PageText<&D::pager>(13538, u"statictext_page"),
        Unnamed<CDUIColorStatic>(13539, u"colorstatic_columtitle1"),
        Unnamed<CDUIColorStatic>(13540, u"colorstatic_columtitle2"),
        Bind<&D::list>(13541, u"listbox_privatetradelist", Columns(columns), HeaderColour{ 0xFFD7B0EC }),
        RenewButton<&D::pager>(13542, u"button_refresh"),
        PageButton<&D::pager, -10, &D::AskForPage>(13543, u"button_prev10"),
        PageButton<&D::pager, -1, &D::AskForPage>(13544, u"button_prev"),
        PageButton<&D::pager, +10, &D::AskForPage>(13545, u"button_next10"),
        PageButton<&D::pager, +1, &D::AskForPage>(13546, u"button_next"),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PrivateTradeList/DLG_PrivateTradeListDlg.ddf",
        .dialog = u"dialog_privatetradelist",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFPrivateTradeListDlg, CFPrivateTradeListDlg::kId);

void CFPrivateTradeListDlg::OnCreate()
{
    background->SetTexture(u"DUI/Interface/PostOffice_454X501_RecordBG.tga");
    background->SetTextureRect({ 0, 0, 454, 501 });
}

void CFPrivateTradeListDlg::Show()
{
    // Has to be asked before SetVisible, after which the window would count as visible and no
    // fresh page would be requested. Showing an open window again asks for nothing.
    if (!IsVisible())
        pager.AskAgain();
    SetVisible(true);
}

// --- A trade ---------------------------------------------------------------------------------------------------------

static std::u16string DateText(int64_t seconds)
{
    // Only negative times give an empty text; 0 is still a date.
    if (seconds < 0)
        return {};
    const SysTime date = ToLocalTime(seconds);
    return InterfaceText(5223).With(u"year", Format(u"%d", date.year).c_str(), u"$month", date.month, u"$day", date.day,
        u"$hour", date.hour, u"$min", date.minute);
}

static std::u16string ItemText(const PrivateTradeRecord& trade)
{
    // Grades 6 to 15 read as +1 to +10, since 5 is taken off: grade 9 gives +4. Grade 16 has a
    // word instead of a number, and below 6 the bare name stands.
    constexpr uint8_t topGrade = 16, firstGrade = 6;
    const std::u16string& name = ItemName({ trade.unique });
    if (name.empty())
        return {};
    if (trade.grade == topGrade)
        return Format(u"%s %s", texts::Perfect.Get(), name);
    return trade.grade >= firstGrade ? Format(u"+%d %s", trade.grade - 5, name) : std::u16string(name);
}

static std::u16string DealText(const PrivateTradeRecord& trade)
{
    const std::u16string item = ItemText(trade);
    // Without a count the text names only the money, without money only the item, otherwise both.
    if (trade.count < 1)
        return InterfaceText(4614).WithValues(GroupedNumber(trade.money));
    if (trade.money < 1)
        return InterfaceText(573).With(u"itemname", item.c_str(), u"$itemnum", trade.count);
    return InterfaceText(1811).With(u"itemname", item.c_str(), u"$itemnum", trade.count, u"$8recvmoney", trade.money);
}

// Small sums have none.
static std::optional<Color> MoneyColour(int64_t money)
{
    constexpr struct
    {
        int64_t min;
        Color colour;
    } steps[] = { { 100'000'000'000, 0xFFF51F1F }, { 10'000'000'000, 0xFFFBD2D7 }, { 1'000'000'000, 0xFF9DF63E },
        { 100'000'000, 0xFFFFD52E }, { 10'000'000, 0xFF5BC1EC } };
    // The first step reached wins, so the table must stay in falling order: 250,000,000 passes
    // over three steps and takes the colour of 100,000,000.
    for (const auto& step : steps)
        if (money >= step.min)
        {
            // The table's colour is the starting value, which GetAmountColor can replace through
            // the pointer.
            uint32_t colour = step.colour;
            pclClient->GetAmountColor(money, &colour);
            return colour;
        }
    return std::nullopt;
}

void CFPrivateTradeListDlg::SetPage(const PrivateTradePage& shown)
{
    constexpr int32_t money = 3, thing = 4;
    // The answer is taken for the page last asked for. If the pager turns it down, the rows shown
    // stay.
    if (!pager.Arrived(pager.GetWanted(), shown.pages))
        return;
    list->RemoveAllItems();
    for (int32_t i = 0; i < PrivateTradePage::kRows; i++)
    {
        const PrivateTradeRecord& trade = shown.rows[i];
        // A page has a fixed number of rows; those with neither item nor money are unused.
        if (trade.unique == 0 && trade.money == 0)
            continue;
        CDUIListBoxItem row;
        if (const std::optional<Color> colour = MoneyColour(trade.money))
            row.SetColor(*colour);
        row.SetColumnTextAndValue(0, DateText(trade.time) + u"\r\n", i);
        row.SetColumnText(4, std::u16string(trade.partner) + u"\r\n" + DealText(trade));
        // The record counts marks from 1, the pictures count from 0.
        MarkPost(row, 1, trade.mark - 1);
        if (trade.unique > 0)
            MarkPost(row, 2, thing);
        // The money picture follows the item's in column 3, or moves up to column 2 when there is
        // no item, so that no gap is left.
        if (trade.money > 0)
            MarkPost(row, trade.unique > 0 ? 3 : 2, money);
        list->AddItem(row);
    }
}
