/*
 * Fills a list of villages, by name from local data or ranked from the server's answer, and lets
 * the player travel to one or keep it as a favourite. Choosing a category only records it and puts
 * up a waiting line; the next Action sees that category and shown differ, then lists the names or
 * sends a request. An answer is taken only while its category is still the chosen one. Rows in
 * both village lists carry the village number as their value, which travel and favourites read
 * back. The favourites are written to their file at each change.
 */
#include "dialogs/world/CFVillageDetailInfo.h"

#include "core/Format.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"
#include "net/cltMsg.h"
#include "net/records/VillageInfo.h"
#include "net/records/WorldMapWarp.h"
#include "platform/File.h"
#include "platform/TextFile.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"
#include "ui/PaperText.h"

#include <algorithm>
#include <cstdio>

static constexpr int32_t kNames = 1; // the category that needs no server
// Holds the five slots as numbers with blanks between them, read once in OnCreate and rewritten by
// FavoritesChanged.
static constexpr char16_t kFavoriteFile[] = u"./Config/FavoriteVillage.dat";

// The category is both the number sent to the server and the one compared with its answer;
// nameText is the row of its title. The order here is the order on screen, and OnCreate selects
// the first line, so that must stay the category the class starts with.
static constexpr struct
{
    int32_t category, nameText;
} kCategories[] = { { kNames, 764 }, { 2, 806 }, { 4, 282 }, { 5, 807 }, { 6, 808 }, { 7, 2706 }, { 11, 809 },
    { 12, 508 }, { 30, 505 }, { 25, 512 }, { 44, 506 }, { 40, 510 }, { 33, 511 }, { 46, 1149 }, { 50, 1858 } };

const DialogLayout& CFVillageDetailInfo::Layout() const
{
    using D = CFVillageDetailInfo;
    static constexpr ListColumn categoryColumns[] = { { 205, kLineLeft } };
    static constexpr ListColumn villageColumns[] = { { 300, kLineLeft } };
    static constexpr ListColumn favoriteColumns[] = { { 214, kLineLeft } };
    // The titles 405 and 406 have no field; OnCreate finds them by these numbers, so both places
    // must agree.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(403, u"imagestatic_leftbg", kNoMouse),
        Unnamed<CDUIImageStatic>(404, u"imagestatic_rightbg", kNoMouse),
        Unnamed<CDUIStatic>(405, u"statictext_title"),
        Unnamed<CDUIStatic>(406, u"statictext_favoritetitle"),
        Bind<&D::categories>(395, u"listbox_villagetitle", Columns(categoryColumns), Change<&D::ChooseCategory>),
        Bind<&D::villages>(396, u"listbox_villagedetail", Columns(villageColumns), Change<&D::ChooseVillage>),
        Bind<&D::favoriteList>(401, u"listbox_favorite", Columns(favoriteColumns), Change<&D::ChooseFavorite>),
        Bind<&D::explanation>(398, u"colorstatic_villageinfo"),
        Bind<&D::sorted>(399, u"checkbox_sortvillage", Change<&D::SortAnew>),
        Unnamed<CDUIButton>(397, u"button_warptovillage", Click<&D::AskToWarp>),
        Unnamed<CDUIButton>(407, u"button_automove", Click<&D::AskToWalk>),
        Unnamed<CDUIButton>(400, u"button_favorite", Click<&D::AddFavorite>),
        Unnamed<CDUIButton>(402, u"button_ResistCancel", Click<&D::RemoveFavorite>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Villageinfo/DLG_Villageinfo.ddf",
        .dialog = u"dialog_villageinfo",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
    };
    return layout;
}
REGISTER_DIALOG(CFVillageDetailInfo, CFVillageDetailInfo::kId);

void CFVillageDetailInfo::OnCreate()
{
    for (CDUIListBox* const list : { categories, villages, favoriteList })
    {
        list->ShowHeader(false);
        // The favourites take their bar from the strip between 18 and 36 of the same picture.
        SetSelectionBar(*list, list == favoriteList ? SelectionBar{ kBar304.picture, { 0, 18, 304, 36 } } : kBar304);
    }
    constexpr int32_t title = 405, favoriteTitle = 406;
    for (CDUIControl* const text :
        std::initializer_list<CDUIControl*>{ FindControl(title), FindControl(favoriteTitle), sorted, favoriteList })
        OutlineOnPaper(text);
    // Travel goes by this list until the player picks a line among the favourites.
    focused = villages;
    for (const auto& one : kCategories)
    {
        CDUIListBoxItem line;
        line.SetColumnTextAndValue(0, GetText_Interface(one.nameText), one.category);
        categories->AddItem(line);
    }
    categories->SetSelectedIndex(0);
    explanation->SetText(GetText_Interface(802));
    SetPosition(460, 115);
    KeepOnScreen();
    // Reading must come first: FavoritesChanged writes the slots back to the same file, and would
    // otherwise replace the saved ones with five zeros.
    ReadFavorites();
    FavoritesChanged();
    // Fills the list at once, as category starts at 1 and shown at 0.
    Action();
}

static const char16_t* FindName(int32_t village) // null: there is no such village
{
    return pclClient->GetVillageManager().GetVillageName(village);
}

// --- The list --------------------------------------------------------------------------------------------------------

void CFVillageDetailInfo::ChooseCategory()
{
    const CDUIListBoxItem* const line = categories->GetSelectedItem();
    if (!line)
        return;
    category = int32_t(line->columns[0].userValue);
    shown = 0; // also the same one is asked for anew
    // The waiting line stays until the names or an answer replace it. Nothing is sent from here,
    // so several quick choices between two Actions lead to one request, for the last of them.
    villages->RemoveAllItems();
    CDUIListBoxItem wait;
    wait.SetColumnText(0, InterfaceText(803).WithValues(line->columns[0].text));
    villages->AddItem(wait);
}

// Brings the list in step with the chosen category. As shown is set before anything is sent, a
// choice leads to one request and not to one per Action while the answer is under way.
void CFVillageDetailInfo::Action()
{
    sorted->SetVisible(category == kNames);
    if (category == shown)
        return;
    shown = category;
    if (category == kNames)
        return ShowNames();
    constexpr int32_t kRankingWithReport = 40, kVillageInfoRead = 9;
    cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    // Looking at this one ranking also counts as a quest condition; its request follows like the
    // others.
    if (category == kRankingWithReport)
        self->ReportQuestCondition(kVillageInfoRead, 0, 0);
    Send(VillageInfoRequest{ .category = int16_t(category) });
}

// Where the player has never been, the name is grey.
void CFVillageDetailInfo::AddRow(CDUIListBox& list, int32_t village, const std::u16string& text, Color color)
{
    constexpr Color kUnknown = 0xff666666;
    cltPersonInfoChild* const person = FindOwnPerson();
    const int32_t map = pclClient->GetMapManager().FindMapByVillage(village);
    CDUIListBoxItem line;
    // The village number goes along as the row's value; AddFavorite, RemoveFavorite and AskToGo
    // read it from there, not from the text.
    line.SetColumnTextAndValue(0, text, village);
    // Without a record of the player the given colour stays.
    line.SetColor(person && person->GetMapMarks().IsToBeFound(map) ? kUnknown : color);
    list.AddItem(line);
}

void CFVillageDetailInfo::ShowNames()
{
    std::vector<int32_t> list;
    // Slots that yield no named village are left out here, so the numbers shown run on without
    // gaps.
    for (int32_t i = 0; i < cltVillageManager::kMaxVillages; i++)
        if (const int32_t village = pclClient->GetVillageManager().GetVillageUniqueAt(i); FindName(village))
            list.push_back(village);
    // The names are copied into strings so that their characters are compared; the bare pointers
    // would be ordered by address. Numbers are given after sorting, so they follow the order on
    // screen.
    if (sorted->IsChecked())
        std::ranges::stable_sort(list, {}, [](int32_t village) { return std::u16string(FindName(village)); });
    villages->RemoveAllItems();
    for (size_t i = 0; i < list.size(); i++)
        AddRow(*villages, list[i], Format(u"%d. %s", int32_t(i) + 1, FindName(list[i])), 0xFFFFFFFF);
}

// A ranking keeps its order by value, so the box changes nothing there.
void CFVillageDetailInfo::SortAnew()
{
    if (category == kNames)
        ShowNames();
}

// Drops a late answer to an earlier choice, as well as a message that yields no ranking.
void CFVillageDetailInfo::ShowVillageDetailInfo(const cltMsg& msg)
{
    if (const auto ranking = msg.Body<VillageRanking>(); ranking && ranking->category == category)
        ShowRanking(*ranking);
}

// The greatest first; which values count depends on what they are.
void CFVillageDetailInfo::ShowRanking(const VillageRanking& ranking)
{
    enum Order
    {
        kAsSent,
        kAll,     // -1 too: unknown
        kCounted, // from 0 on
        kPositive,
    };
    const int32_t kind = ranking.category;
    // The kinds not named here need at least 1, because DescribeValue takes 1 off each of their
    // values: 1 is shown as zero, and 0 has nothing to show.
    const Order order = kind == 7                              ? kAsSent
                        : kind == 5 || kind == 6               ? kAll
                        : kind == 2 || kind == 4 || kind == 11 ? kCounted
                                                               : kPositive;
    std::vector<Entry> entries;
    for (int32_t i = 0; i < VillageRanking::kVillages; i++)
    {
        const Entry entry{ ranking.villages[i], ranking.values[i] };
        const int32_t min = order == kAll ? -1 : order == kCounted ? 0 : 1;
        // As sent, every slot is taken, even one without a name, so that the rank stays the place
        // in the message: if the third slot has no name, the rows read 1, 2, 4. In the other
        // orders nameless villages go before ranks are given.
        if (order == kAsSent || (FindName(entry.village) && entry.value >= min))
            entries.push_back(entry);
    }
    // Villages with equal values keep the order in which they were sent.
    if (order != kAsSent)
        std::ranges::stable_sort(entries, std::greater(), &Entry::value);
    villages->RemoveAllItems();
    for (size_t i = 0; i < entries.size(); i++)
    {
        if (const char16_t* const name = FindName(entries[i].village)) // else its number stays free
            AddRow(*villages, entries[i].village, DescribeValue(kind, int32_t(i) + 1, entries[i], name), 0xFFFFFFFF);
    }
}

// Turns one value into a row. What the number means depends on the kind: points, thousands, a
// count from 0, a packed time, or a value sent one too high.
std::u16string CFVillageDetailInfo::DescribeValue(
    int32_t kind, int32_t rank, const Entry& entry, const char16_t* name) const
{
    constexpr TextId people{ .table = 11, .id = 40 }, percent{ .table = 11, .id = 41 }, price{ .table = 11, .id = 42 };
    constexpr int32_t kUnknown = 629, kValue = 630, kMoney = 229, kPoints = 642;
    const cltCharClient* const self = FindOwnChar();
    // 64 bits are needed for the products below: 3000000 thousands are 3000000000, more than 32
    // signed bits hold. Without the player's character, prices are reckoned for level 1.
    const int64_t level = self ? self->GetLevel() : 1, value = entry.value;
    const auto line = [&](const std::u16string& text) { return Format(u"%d. %s - %s", rank, name, text); };
    const auto grouped = [](int64_t number, int32_t unit)
    {
        char16_t text[128];
        FormatGroupedNumber(number, text, std::size(text), GetText_Interface(unit));
        return std::u16string(text);
    };
    switch (kind)
    {
        case 2: return line(grouped(value, kPoints));
        case 4: return line(grouped(value * 1000, kMoney));
        // Counted from 0, so 0 is shown as 1; -1 gives the text for unknown.
        case 5:
            return line(value < 0 ? std::u16string(GetText_Interface(kUnknown))
                                  : InterfaceText(kValue).WithValues(entry.value + 1));
        case 6: return line(Format(u"%d%%", entry.value));
        case 7:
        {
            char16_t date[64] = {};
            if (value > 0)
                FormatDateText(PackedTime(entry.value), date, std::size(date));
            return line(value > 0 ? date : GetText_Interface(kUnknown));
        }
        case 11: return people.With(u"$index", rank, u"mapname", name, u"$usernum", entry.value);
        // This price and the next grow with the player's level: at level 20 a value of 6 gives 5 *
        // 20 = 100 here and 1000 for kind 44, while kind 46 shows 5 at any level.
        case 33: return price.With(u"$index", rank, u"mapname", name, u"$price", (value - 1) * level);
        case 44: return price.With(u"$index", rank, u"mapname", name, u"$price", (value - 1) * level * 10);
        case 46: return price.With(u"$index", rank, u"mapname", name, u"$price", value - 1);
        // Tenths of a percent, sent one too high: 126 becomes 12.5.
        default: return percent.WithValues(rank, name, double(value - 1) / 10);
    }
}

// Lists the villages with their owners in the order sent, without sorting.
void CFVillageDetailInfo::ShowVillageDetailInfo2(const cltMsg& msg)
{
    constexpr int32_t kOwners = 5, kUnknown = 629, kRow = 2780, kInterface = 8;
    const auto owners = msg.Body<VillageOwners>();
    if (!owners || category != kOwners) // he has chosen something else meanwhile
        return;
    villages->RemoveAllItems();
    int32_t number = 0;
    // The category inside the answer is tested too; if it is another one, the list stays empty.
    for (int32_t i = 0; owners->ranking.category == kOwners && i < VillageRanking::kVillages; i++)
    {
        const int32_t village = owners->ranking.villages[i], value = owners->ranking.values[i];
        const char16_t* const name = FindName(village);
        if (!name)
            continue;
        // Counted only for villages with a name, so no number is left free here, unlike in
        // ShowRanking.
        number++;
        const std::u16string owner(owners->names[i]);
        // A negative value means unknown and hides the owner. Otherwise the text row is used if
        // the table has it, and the fixed pattern if not.
        AddRow(*villages, village,
            value < 0                   ? Format(u"%d. %s - %s", number, name, GetText_Interface(kUnknown))
            : HasText(kRow, kInterface) ? InterfaceText(kRow).WithValues(number, name, value, owner)
                                        : Format(u"%d. %s - %s ( %d )", number, name, owner, value),
            0xFFFFFFFF);
    }
}

// --- Favourites ------------------------------------------------------------------------------------------------------

void CFVillageDetailInfo::ReadFavorites()
{
    // A missing file counts as empty. Scanning stops at the first thing that is no number and the
    // remaining slots keep 0, so 12 7 x gives 12, 7, 0, 0, 0.
    const std::string text = platform::ReadFile(kFavoriteFile).value_or(std::string());
    int32_t read[kFavorites] = {};
    std::sscanf(text.c_str(), "%d %d %d %d %d", &read[0], &read[1], &read[2], &read[3], &read[4]);
    // Numbers outside 1 to kMaxVillages - 1 become free slots.
    for (size_t i = 0; i < kFavorites; i++)
        favorites[i] = read[i] > 0 && read[i] < cltVillageManager::kMaxVillages ? read[i] : 0;
}

// Has to follow each change of the slots, as it rebuilds the list on screen and saves the file.
void CFVillageDetailInfo::FavoritesChanged()
{
    constexpr Color kName = 0xFF623D1E;
    favoriteList->RemoveAllItems();
    std::u16string text;
    for (const int32_t village : favorites)
    {
        // A slot without a named village gets no row but is still written, so the file holds all
        // five places: 12 7 0 0 0 for two favourites.
        if (const char16_t* const name = FindName(village))
            AddRow(*favoriteList, village, name, kName);
        text += Format(text.empty() ? u"%d" : u" %d", village);
    }
    platform::TextFile file(kFavoriteFile, platform::TextMode::Write);
    // If the file can't be opened, the favourites still hold for as long as this dialog lives.
    if (file.IsOpen())
        file.Print(u"%s", text);
}

void CFVillageDetailInfo::AddFavorite()
{
    const CDUIListBoxItem* const line = villages->GetSelectedItem();
    const int32_t village = line ? int32_t(line->columns[0].userValue) : 0;
    // No selection counts as village 0 and ends here, as does a village that is already a
    // favourite.
    if (village < 1 || std::ranges::count(favorites, village))
        return;
    auto free = std::ranges::find(favorites, 0);
    // With 1 2 3 4 5 taken and 9 to be added, rotating gives 2 3 4 5 1 and returns the place of
    // the 1, which 9 then overwrites: 2 3 4 5 9.
    if (free == favorites.end()) // the oldest goes
        free = std::rotate(favorites.begin(), favorites.begin() + 1, favorites.end());
    *free = village;
    FavoritesChanged();
}

void CFVillageDetailInfo::RemoveFavorite()
{
    const CDUIListBoxItem* const line = favoriteList->GetSelectedItem();
    const auto found = line ? std::ranges::find(favorites, int32_t(line->columns[0].userValue)) : favorites.end();
    if (found == favorites.end())
        return;
    *found = 0;
    // Moves the freed slot to the end and keeps the rest in order of age: 3 7 9 0 0 without 7
    // becomes 3 0 9 0 0, then 3 9 0 0 0. AddFavorite relies on the oldest being in front.
    std::rotate(found, found + 1, favorites.end());
    FavoritesChanged();
}

// --- Going there -----------------------------------------------------------------------------------------------------

void CFVillageDetailInfo::AskToGo(bool warps)
{
    // Only warping is barred here; walking goes on to the question.
    if (warps && IsHeldHere())
        return;
    // The list used last decides, so a favourite counts only after it was picked there.
    const CDUIListBoxItem* const line = focused->GetSelectedItem();
    const int32_t village = line ? int32_t(line->columns[0].userValue) : 0;
    const char16_t* const name = FindName(village);
    if (village < 1 || !name)
    {
        pclClient->ShowNotifyMsg(MessageBoxText(284).Get(), MessageBoxText(285).Get());
        return;
    }
    const cltMapManager& maps = pclClient->GetMapManager();
    const int32_t map = maps.FindMapByVillage(village);
    // Asked for walking as well, so a map that can't be warped to can't be walked to from here
    // either.
    if (!maps.CanWarpTo(map))
    {
        pclClient->ShowNotifyMsg(MessageBoxText(248).Get(), MessageBoxText(345).Get());
        return;
    }
    // The map and the way of travel are copied into the answer's function, which doesn't use the
    // dialog; a yes therefore still means the village that was asked about, whatever is selected
    // by then.
    Ask(MessageBoxText(501), MessageBoxText(332).WithValues(name).c_str(),
        [map, warps]
        {
            // Tested when the answer comes, as things may have changed since the question. A map
            // that isn't installed stops only the warp.
            if (IsTravelForbidden() || (warps && !IsMapInstalled(map)))
                return;
            int32_t x, y;
            cltCharClient* const self = FindOwnChar();
            // A warp is requested from the server, while a walk is started on the own character;
            // without a target from the gate manager nothing happens.
            if (warps)
                Send(HuntMapWarpRequest{ .map = map });
            else if (self && pclClient->GetMapManager().GetGateManager().GetTravelTarget(map, x, y, 0))
                self->MoveToMapPos(int16_t(map), int16_t(x), int16_t(y));
        });
}
