/*
 * Lists the titles the own character holds, with their duration and effects, and lets the player
 * add or remove favourites. FillList hands ReadTable a callback that turns a table row into a list
 * line. Column 0 of a line carries the title number as its user value, which Mark and
 * ToggleFavorite read back. ToggleFavorite merely sends requests and leaves the colours alone;
 * they change through Mark or the next refill.
 */
#include "dialogs/mercenary/CFTitleInfoDlg.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/mercenary/CFFortuneInfoDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/TitleTypes.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "net/records/Titles.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <array>
#include <functional>

static constexpr Color kFavorite = 0xFFFF8A18, kOther = 0xFFFFFFFF;

const DialogLayout& CFTitleInfoDlg::Layout() const
{
    using D = CFTitleInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(3075, u"imagestatic_listbg", kNoMouse),
        Unnamed<CDUIStatic>(3076, u"statictext_MainTitle", kLineCentre),
        Unnamed<CDUIButton>(3077, u"button_apply", Click<&D::ToggleFavorite>),
        CloseButton(u"button_exit", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(3078, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::titles>(3079, u"listbox_titlelist"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PersonalInfo/DLG_TitleInfo.ddf",
        .dialog = u"dialog_TitleInfo",
        .controls = controls,
        .hidden = true,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFTitleInfoDlg, CFTitleInfoDlg::kId);

void CFTitleInfoDlg::OnCreate()
{
    constexpr int32_t several = DT_CENTER | DT_VCENTER, scrollBar = 14, headerHeight = 18; // several lines in a row
    constexpr Color headerColour = 0xFF3DBCF2;
    titles->CreateHeader(headerHeight, kLineCentre);
    titles->SetHeaderColor(headerColour);
    titles->SetColumn(0, titles->GetWidth() / 3, several, GetText_Interface(6108));
    // The second column gets what the first leaves, less the scroll bar. A list 314 wide is split
    // into 104 and 314 - 104 - 14 = 196.
    titles->SetColumn(1, titles->GetWidth() - titles->GetWidth() / 3 - scrollBar, several, GetText_Interface(6109));
    titles->ShowHeader(true);
    titles->EnableItemToolTips(true);
}

void CFTitleInfoDlg::Show()
{
    // Refilled at each showing, before the window becomes visible, because titles and favourites
    // may have changed since the last time.
    FillList();
    SetVisible(true);
}

// A name that is too wide goes on in a second line at the blank nearest to its middle, or there.
static void BreakName(std::u16string& name)
{
    const size_t middle = name.size() / 2;
    size_t best = name.npos;
    // The comparison is strict, so of two blanks equally far from the middle the earlier one
    // stays. "Sword of Dawn" has 13 characters and its middle at 6; the blanks at 5 and 8 are 1
    // and 2 away, so the break goes to 5.
    for (size_t i = name.find(u' '); i != name.npos; i = name.find(u' ', i + 1))
        if (best == name.npos ||
            (i < middle ? middle - i : i - middle) < (best < middle ? middle - best : best - middle))
            best = i;
    // A blank is replaced and the length stays the same. Without one a character is inserted:
    // "Conqueror" has its middle at 4 and becomes "Conq" and "ueror".
    best == name.npos ? name.insert(middle, 1, u'\n') : name.replace(best, 1, 1, u'\n');
}

// … and what it does after the third word, or the second where three do not fit.
static void BreakEffects(std::u16string& text, const std::function<bool(const std::u16string&)>& fits)
{
    const size_t first = text.find(u' ');
    // A failed search is passed on instead of being searched from, since npos + 1 wraps to 0 and
    // would find the first blank again.
    const size_t second = first == text.npos ? first : text.find(u' ', first + 1);
    const size_t third = second == text.npos ? second : text.find(u' ', second + 1);
    // The second blank is taken without measuring. Text with fewer than two blanks stays as it is,
    // and no more than one break is made.
    const size_t end = third != text.npos && fits(text.substr(0, third)) ? third : second;
    if (end != text.npos)
        text[end] = u'\n';
}

void CFTitleInfoDlg::FillList()
{
    // Parallel to bonuses, which takes its size from here: texts[i] words the value in bonuses[i].
    // A new effect needs an entry here and a target in the ReadTable call, at the same position.
    static constexpr int32_t texts[] = { 6111, 6112, 6113, 6114, 6115, 7095, 7096, 7097, 7098, 7099, 7100 };
    constexpr int32_t kForEver = 6124, kForSomeTime = 6110;
    const cltPersonInfoChild* const person = FindOwnPerson();
    const ListRefill refill(*titles);
    if (!person)
        return;
    const cltTitleTable& all = pclClient->GetCharManager().GetTitles();
    // add has no parameters. It reads the current row from these variables, which are also the
    // targets given to ReadTable, so they must outlive that call.
    int32_t title, duration;
    char16_t remark[32];
    std::array<int32_t, std::size(texts)> bonuses;
    const auto add = [&]
    {
        const char16_t* const name = all.GetTitleText(title);
        // Besides rows without a valid number or name, this drops the lowest-rank titles and those
        // the own character does not hold.
        if (title < 1 || IsLowestRankTitle(title) || !name || !all.HasTitle(kOwnSlot, title))
            return;
        // A duration below 1 stands for a title without a time limit; otherwise the number is put
        // into the text.
        std::u16string effects = duration < 1
                                     ? std::u16string(GetText_Interface(kForEver))
                                     : InterfaceText(kForSomeTime).With(u"time", Format(u"%d", duration).c_str());
        const bool hasEffect = std::ranges::any_of(bonuses, [](int32_t value) { return value != 0; });
        // Zero means no such effect and adds no text. A gain gets an explicit sign, 5 giving "+5",
        // while -3 brings its own minus.
        for (size_t i = 0; i < bonuses.size(); i++)
            if (const int32_t value = bonuses[i])
                effects += InterfaceText(texts[i]).WithValues(Format(value < 1 ? u"%d" : u"+%d", value));
        if (!hasEffect)
            effects += u" -";
        CDUIListBoxItem line;
        // Stored before BreakEffects runs, so the long text keeps its blanks where the column text
        // may get a line break.
        line.SetColumnLongText(1, effects.c_str(), hasEffect);
        const auto fits = [&](int32_t column, const std::u16string& text)
        { return GetTextWidth(text.c_str(), *titles->GetElement(0)) <= titles->GetColumnWidth(column); };
        std::u16string shownName = name;
        if (!fits(0, shownName))
            BreakName(shownName);
        if (!fits(1, effects))
            BreakEffects(effects, [&](const std::u16string& part) { return fits(1, part); });
        line.SetColumnTextAndValue(0, shownName, title);
        line.SetColumnText(1, effects);
        line.SetColor(person->GetTitles().TestFavorite(title) ? kFavorite : kOther);
        titles->AddItem(line);
    };
    // The targets follow the order of the columns in the file: duration stands between the fifth
    // and the sixth bonus, so the bonuses are not contiguous.
    ReadTable(Format(u"LANG/%s/CharInfo/TitleBufInfo.ndt", GetLanguageFolder()), nullptr, add, title, remark,
        bonuses[0], bonuses[1], bonuses[2], bonuses[3], bonuses[4], duration, bonuses[5], bonuses[6], bonuses[7],
        bonuses[8], bonuses[9], bonuses[10]);
}

void CFTitleInfoDlg::Mark(int32_t title, bool on)
{
    // A title that is not listed changes nothing.
    for (int32_t row = 0; row < titles->GetCount(); row++)
        if (titles->GetItemUserValue(row, 0) == title)
            titles->GetItem(row)->SetColor(on ? kFavorite : kOther);
}

void CFTitleInfoDlg::ToggleFavorite()
{
    constexpr int32_t kIsWorn = 3219, kHeading = 825, kFull = 1431;
    const CDUIListBoxItem* const line = titles->GetSelectedItem();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!line || !person)
        return;
    const auto title = uint16_t(line->columns[0].userValue);
    const cltTitleInfo& own = person->GetTitles();
    if (own.TestFavorite(title))
    {
        // The title being worn cannot leave the favourites; the player gets a notice and no
        // request goes out.
        if (title == person->GetTitleNumber())
            return Tell(NotifyText(kIsWorn));
        Send(FavoriteTitleRequest{ .title = title, .add = 0 });
        return;
    }
    if (own.CountFavorites() >= cltTitleInfo::kMaxFavorites)
    {
        // One that he lost makes room.
        const std::vector<int32_t> favorites = own.ListFavorites();
        // Looks for a favourite the character no longer holds. If he still holds them all, the
        // player has to remove one himself and nothing is sent.
        const auto lost = std::ranges::find_if(
            favorites, [](int32_t one) { return !pclClient->GetCharManager().GetTitles().HasTitle(kOwnSlot, one); });
        if (lost == favorites.end())
        {
            ShowBox(MessageBoxText(kHeading), MessageBoxText(kFull));
            return;
        }
        // Must go out ahead of the addition below, because the favourites are full until this one
        // is removed.
        Send(FavoriteTitleRequest{ .title = uint16_t(*lost), .add = 0, .tell = 0 });
    }
    Send(FavoriteTitleRequest{ .title = title, .add = 1 });
}

void CFTitleInfoDlg::ShowHelp()
{
    constexpr int32_t kTitles = 424;
    ShowGameHelper(kTitles);
}
