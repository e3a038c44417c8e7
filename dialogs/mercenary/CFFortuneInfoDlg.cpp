#include "dialogs/mercenary/CFFortuneInfoDlg.h"

#include "base/NamedText.h"
#include "core/Format.h"
#include "dialogs/mercenary/BuffBonuses.h"
#include "dialogs/mercenary/CFTitleInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "net/cltMsg.h"
#include "net/records/Titles.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFFortuneInfoDlg::Layout() const
{
    using D = CFFortuneInfoDlg;
    static constexpr ListColumn saleColumns[] = { { 157, kLineLeft, InterfaceText(4) },
        { 65, kLineCentre, InterfaceText(136) }, { 120, kLineCentre, InterfaceText(156) } };
    static constexpr ListColumn buffColumns[] = { { 97, kLineCentre, InterfaceText(1886) },
        { 107, kLineCentre, InterfaceText(1887) }, { 159, kLineCentre, InterfaceText(1888) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3049, u"statictext_money"),
        Unnamed<CDUIStatic>(3050, u"statictext_currentmoney_title"),
        Unnamed<CDUIStatic>(3052, u"statictext_bankmoney_title"),
        Unnamed<CDUIStatic>(3054, u"statictext_market"),
        Bind<&D::money>(3037, u"statictext_currentmoney", kLineRight),
        Bind<&D::bankMoney>(3038, u"statictext_bankmoney", kLineRight),
        Bind<&D::sales>(3042, u"listbox_sellitem", Columns(saleColumns)),
        Bind<&D::list>(3044, u"listbox_uselist", Columns(buffColumns)),
        Bind<&D::titles>(3057, u"combobox_Title"),
        Unnamed<CDUIButton>(3058, u"button_titlelist", Click<&D::OpenTitleList>),
        Unnamed<CDUIButton>(3059, u"button_ComboUpdate", Click<&D::AskForBonuses>),
        Bind<&D::functions>(3060, u"button_scrollitem", kDisabled),
        Bind<&D::dungeons>(3061, u"button_personindun", kDisabled),
        Bind<&D::birth>(3062, u"button_birthinfo", kDisabled),
        Bind<&D::buffs>(3063, u"button_bufinfo", Click<&D::ShowBuffs>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/PersonalInfo/DLG_FortuneInfo.ddf",
        .dialog = u"dialog_AssetsInfo",
        .controls = controls,
    };
    return layout;
}

void CFFortuneInfoDlg::OnCreate()
{
    sales->ShowHeader(true);
    list->ShowHeader(true);
    FillTitleCombo();
    ShowBuffs();
}

static void ShowNumber(CDUIStatic& control, int64_t value)
{
    char16_t number[32];
    FormatGroupedNumber(value, number, std::size(number));
    control.SetText(number);
}

void CFFortuneInfoDlg::Refresh()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person)
        return;
    ShowNumber(*money, person->GetMoney());
    ShowNumber(*bankMoney, person->GetBankMoney());
    FillSaleList();
}

void CFFortuneInfoDlg::FillSaleList()
{
    constexpr int32_t kPieces = 351, kGold = 229;
    cltPersonInfoChild* const person = FindOwnPerson();
    sales->DeleteAllItems();
    for (int32_t i = 0; const MarketItem* const sale = person->GetSaleItem(i); i++)
    {
        const char16_t* const name = FindItemManager() ? FindItemManager()->GetItemName(sale->item.unique) : nullptr;
        if (sale->item.count < 1 || !name)
            continue;
        char16_t count[64], price[64];
        FormatGroupedNumber(sale->item.count, count, std::size(count), GetText_Interface(kPieces));
        FormatGroupedNumber(sale->price, price, std::size(price), GetText_Interface(kGold));
        CDUIListBoxItem line;
        line.SetColumnText(0, name);
        line.SetColumnText(1, count);
        line.SetColumnText(2, price);
        sales->AddItem(line);
    }
}

// --- Titles ----------------------------------------------------------------------------------------------------------

void CFFortuneInfoDlg::FillTitleCombo()
{
    constexpr int32_t kNoTitle = 1342;
    const cltPersonInfoChild* const person = FindOwnPerson();
    titles->RemoveAllItems();
    if (!person)
        return;
    const cltTitleTable& all = pclClient->GetCharManager()->GetTitles();
    for (int32_t title = 0; title < cltTitleTable::kTitles; title++)
    {
        const char16_t* const text = title ? all.GetTitleText(title) : GetText_Interface(kNoTitle);
        if (title && (!text || !all.HasTitle(1, title) || !person->GetTitles().TestFavorite(title)))
            continue;
        titles->AddTextItem(text, title);
        if (title == person->GetTitleNumber())
            titles->SetSelectedIndex(titles->GetCount() - 1);
    }
}

void CFFortuneInfoDlg::OpenTitleList()
{
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFTitleInfoDlg>())
        dialog->Show();
}

// What the chosen title does is known to the server alone.
void CFFortuneInfoDlg::AskForBonuses()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    const CDUIComboBoxItem* const chosen = titles->GetSelectedItem();
    if (person && chosen && chosen->data != person->GetTitleNumber() && chosen->data < cltTitleTable::kTitles)
        Send(TitleBonusRequest{ .title = uint16_t(chosen->data) });
}

void CFFortuneInfoDlg::ShowWearTitleBox(const TitleBonuses& bonuses)
{
    static constexpr int32_t texts[] = { 1012, 1013, 1014, 1024, 1331, 1546, 1547, 1548, 1549, 1550, 1551 };
    constexpr int32_t kQuestion = 825, kNone = 954, kPlain = 826, kForMinutes = 1019, kForEver = 1542;
    const CDUIComboBoxItem* const chosen = titles->GetSelectedItem();
    if (!chosen)
        return;
    const int32_t title = int32_t(chosen->data);
    const char16_t* const name = chosen->text.c_str();
    std::u16string lines;
    for (size_t i = 0; i < std::size(texts); i++)
        if (const int16_t value = i < 5 ? bonuses.first[i] : bonuses.others[i - 5])
            lines += MessageBoxText(texts[i]).WithValues(value);
    const std::u16string text =
        title == 0      ? std::u16string(GetText_MessageBox(kNone))
        : lines.empty() ? MessageBoxText(kPlain).With(u"titlename", name)
        : bonuses.minutes > 0
            ? MessageBoxText(kForMinutes).With(u"titlename", name, u"text", lines.c_str(), u"$min", bonuses.minutes)
            : MessageBoxText(kForEver).With(u"titlename", name, u"text", lines.c_str());
    Ask(MessageBoxText(kQuestion), text.c_str(), [title] { Send(WearTitleRequest{ .title = title }); });
}

// --- What strengthens him --------------------------------------------------------------------------------------------

void CFFortuneInfoDlg::ShowBuffs()
{
    FillBuffList();
    Send(BuffsRequest{});
}

void CFFortuneInfoDlg::FillBuffList()
{
    static constexpr int16_t types[] = { 1890, 2005, 1891, 1892, 2015, 904, 907, 905, 908, 2688, 2689, 906, 2091,
        5984 };
    constexpr int32_t kEndless = 1899, kMore = 1893, kLess = 3269;
    list->RemoveAllItems();
    cltCharClient* const self = FindOwnChar();
    const PackedTime* const now = pclClient->GetCurDateTime();
    for (int32_t i = 0; const TimedBuff* const buff = self && now ? self->GetTimedBuff(i) : nullptr; i++)
    {
        const TextId name = GetBuffSourceName(buff->source);
        if (buff->kind < 0 || buff->kind >= int32_t(std::size(types)) || buff->value1 == 0 || name.IsNone())
            continue;
        char16_t rest[128];
        CopyText(rest, std::size(rest), GetText_Interface(kEndless));
        if (!buff->endless)
            FormatDurationText(*now,
                { PackedDateToHours(*now), PackedDateToHours(buff->end) - PackedDateToHours(*now) }, rest,
                std::size(rest));
        CDUIListBoxItem line;
        line.SetColumnText(0, name.Get());
        line.SetColumnText(1, GetText_Interface(types[buff->kind]));
        line.SetColumnText(
            2, Format(u"%s/%s", InterfaceText(buff->value1 < 0 ? kLess : kMore).WithValues(buff->value1), rest));
        list->AddItem(line);
    }
}
