/*
 * Edits two tables: indices, whose entries hold kinds of weather with their chances, and areas,
 * rectangles on a map that refer to such an entry by its number. Edits change the tables in memory
 * and then refill the lists from them; Save writes both files, and Load or a new opening replaces
 * the tables with what the files hold. The lists carry positions in the tables as row values,
 * which the other methods use to find the entry. While the world map is open it shows the areas
 * and hands back clicked cells as corners.
 */
#include "tools/cltDevWeather.h"

#include "dialogs/map/CFWorldMapDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/world/cltMapManager.h"
#include "platform/File.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <cstring>

static constexpr int32_t kWeathers = 94;

const PlannedLayout& cltDevWeather::Layout() const
{
    using D = cltDevWeather;
    // This is the order of the corners array too: 0 and 1 are the first corner, 2 and 3 the
    // second. The captions take the control numbers 1606 to 1609.
    static constexpr const char16_t* cornerWords[] = { u"X1", u"Y1", u"X2", u"Y2" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::numbers>(2316, u"WeatherIndex", Change<&D::ChooseIndex>),
        Bind<&D::weathers>(2395, u"Weather"),
        Bind<&D::chance>(1605, u"Percent(%)", kDigits),
        Bind<&D::kinds>(2396, u"", Change<&D::ShowKind>),
        Unnamed<CDUIButton>(2397, u"Add Modify", Click<&D::AddKind>),
        Unnamed<CDUIButton>(2400, u"Edit Modify", Click<&D::ChangeKind>),
        Unnamed<CDUIButton>(2398, u"Remove Modify", Click<&D::RemoveKind>),
        Bind<&D::areaList>(2399, u"Area", Change<&D::ShowArea>),
        Bind<&D::corners>(1606, u"%s", Each(cornerWords), kDigits),
        Bind<&D::areaIndex>(1610, u"Weather Index", kDigits),
        Bind<&D::maps>(2464, u"MainMap"),
        Unnamed<CDUIButton>(2405, u"Add Area", Click<&D::AddArea>),
        Unnamed<CDUIButton>(2401, u"Remove Area", Click<&D::RemoveArea>),
        Unnamed<CDUIButton>(2469, u"↑", Click<&D::MoveUp>),
        Unnamed<CDUIButton>(2468, u"↓", Click<&D::MoveDown>),
        Unnamed<CDUIButton>(2404, u"Show WorldMap", Click<&D::ToggleMap>),
        Unnamed<CDUIButton>(2393, u"Save", Click<&D::Save>),
        Unnamed<CDUIButton>(2094, u"Load", Click<&D::Load>),
        Unnamed<CDUIButton>(2093, u"Cancel", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 2316, 100, 34, 70 },
        { 2395, 100, 60, 180 },
        { 1605, 100, 86, 60 },
        { 2396, 10, 114, 270, 120 },
        { 2397, 10, 240, 86 },
        { 2400, 102, 240, 86 },
        { 2398, 194, 240, 86 },
        { 2399, 296, 52, 384, 180 },
        { 2464, 370, 240, 170 },
        { 1606, 330, 268, 50 },
        { 1607, 410, 268, 50 },
        { 1608, 490, 268, 50 },
        { 1609, 570, 268, 50 },
        { 1610, 630, 240, 50 },
        { 2405, 296, 296, 90 },
        { 2401, 390, 296, 90 },
        { 2469, 484, 296, 30 },
        { 2468, 518, 296, 30 },
        { 2404, 560, 296, 120 },
        { 2393, 410, 328, 86 },
        { 2094, 502, 328, 86 },
        { 2093, 594, 328, 86 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"Weather Control", { 690, 358 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevWeather, cltDevWeather::kId);

static std::u16string WeatherName(int32_t weather) // an edition may name none
{
    const char16_t* const name = pclClient->GetWeatherName(weather);
    // The number stands in for a missing or empty name, so the row can still be told from others.
    return name && *name ? name : Format(u"%d", weather);
}

void cltDevWeather::OnOpen()
{
    numbers->RemoveAllItems();
    // The row values are positions in indices, which GetIndex uses without a further check.
    for (size_t i = 0; i < indices.size(); i++)
        numbers->AddTextItem(Format(u"%d", i), int64_t(i));
    weathers->RemoveAllItems();
    for (int32_t i = 0; i < kWeathers; i++)
        weathers->AddTextItem(WeatherName(i), i);
    maps->RemoveAllItems();
    const cltMapManager& manager = pclLogic->GetMapManager();
    // Areas can be added just for maps that are return points, as no others are offered.
    for (int32_t map = 0; map < cltMapManager::kMaps; map++)
        if (manager.IsReturnPoint(map))
            maps->AddTextItem(manager.GetMapName(map), map);
    // Loading comes last because it lists the kinds of the chosen index, and that needs the
    // numbers to be filled. Edits that were not saved are lost here.
    Load();
}

void cltDevWeather::OnClose()
{
    // The map can stay open longer than this window. Empty arguments take away the areas and the
    // callback, which holds a pointer to this window.
    if (auto* const worldMap = pclClient->GetDialog<CFWorldMapDlg>())
        worldMap->SetWeatherAreas({}, {});
}

static void Refuse(int32_t text) { ShowBox(MessageBoxText(412), MessageBoxText(text)); }

// --- What the weather may be -----------------------------------------------------------------------------------------

MapWeatherIndex& cltDevWeather::GetIndex() { return indices[size_t(ChosenValue(*numbers, 0))]; }

int32_t cltDevWeather::SumChances(int32_t without)
{
    // GetIndex falls back to entry 0 when no number is chosen.
    const MapWeatherIndex& index = GetIndex();
    int32_t sum = 0;
    // The entry at position without is left out, for a change that replaces it. With chances 60
    // and 30, raising the second to 40 gives 60 + 40 = 100 and is allowed; counting the old 30 as
    // well would give 130.
    for (int32_t i = 0; i < index.count; i++)
        sum += i == without ? 0 : index.chances[i];
    return sum;
}

void cltDevWeather::ChooseIndex()
{
    // Refilling a list keeps its selection, so it has to be cleared before the kinds of another
    // index are listed.
    kinds->ClearSelection(); // that was another list's
    ListKinds();
}

void cltDevWeather::ListKinds()
{
    const ListRefill refill(*kinds);
    const MapWeatherIndex& index = GetIndex();
    // Only the first count entries are valid; what lies behind them is left over and must not be
    // shown.
    for (int32_t i = 0; i < index.count; i++)
        AddRow(*kinds,
            Format(u"Index : %d, %s, %d%%", ChosenValue(*numbers), WeatherName(index.weathers[i]), index.chances[i]),
            i);
}

void cltDevWeather::ShowKind()
{
    const auto chosen = ChosenValue(*kinds);
    if (chosen < 0)
        return;
    SelectByValue(*weathers, GetIndex().weathers[chosen]);
    PutNumber(*chance, GetIndex().chances[chosen]);
}

void cltDevWeather::AddKind()
{
    MapWeatherIndex& index = GetIndex();
    const auto weather = ChosenValue(*weathers);
    const int32_t percent = NumberIn(*chance);
    if (index.count >= MapWeatherIndex::kKinds)
        return Refuse(410);
    // A weather may be added once per index; its chance is then altered with ChangeKind.
    if (std::count(index.weathers, index.weathers + index.count, weather))
        return Note(u"Error", Format(u"%s날씨는 이미 존재하는 날씨입니다.\n수정을 원하시면 Edit를 해주세요",
                                  WeatherName(int32_t(weather))));
    // With no weather chosen the value is -1. This check also makes the casts to uint8_t below
    // lossless.
    if (weather < 0 || percent < 1 || percent > 100)
        return;
    // The chances may add up to less than 100, but not to more.
    if (SumChances() + percent > 100)
        return Refuse(411);
    index.weathers[index.count] = uint8_t(weather);
    index.chances[index.count++] = uint8_t(percent);
    ListKinds();
}

void cltDevWeather::ChangeKind()
{
    MapWeatherIndex& index = GetIndex();
    const auto chosen = int32_t(ChosenValue(*kinds));
    const auto weather = ChosenValue(*weathers);
    const int32_t percent = NumberIn(*chance);
    if (chosen < 0)
        return Refuse(413);
    if (chosen >= index.count)
        return Refuse(414);
    if (weather < 0 || percent < 1 || percent > 100)
        return;
    // The row's old chance is left out of the sum, since the new one takes its place.
    if (SumChances(chosen) + percent > 100)
        return Refuse(411);
    index.weathers[chosen] = uint8_t(weather);
    index.chances[chosen] = uint8_t(percent);
    ListKinds();
}

void cltDevWeather::RemoveKind()
{
    MapWeatherIndex& index = GetIndex();
    const auto chosen = ChosenValue(*kinds);
    if (chosen < 0 || chosen >= index.count)
        return;
    // Both arrays must move together, as a weather and its chance share a position. With three
    // entries, removing position 1 moves entry 2 there and count becomes 2; the last place keeps
    // its old bytes, which count now excludes.
    std::copy(index.weathers + chosen + 1, std::end(index.weathers), index.weathers + chosen);
    std::copy(index.chances + chosen + 1, std::end(index.chances), index.chances + chosen);
    index.count--;
    // ChooseIndex rather than ListKinds, so that the entry that moved up does not become the
    // chosen one.
    ChooseIndex();
}

// --- Where it is so --------------------------------------------------------------------------------------------------

void cltDevWeather::ListAreas()
{
    const ListRefill refill(*areaList);
    // Unused areas get no row, so a row's place in the list can differ from the area's position.
    // That is why the position is kept as the row's value.
    for (size_t i = 0; i < areas.size(); i++)
        if (const MapWeatherArea& area = areas[i]; area.IsUsed())
            AddRow(*areaList,
                Format(u"%d - Map : %d, Area : %d, %d, %d, %d, INDEX : %d", i, area.map, area.left, area.top,
                    area.right, area.bottom, area.weather),
                int64_t(i));
    // Adding, removing, moving and loading end in this method, which keeps the open world map in
    // step with the table.
    ShowAreasOnMap();
}

void cltDevWeather::ShowArea()
{
    const auto chosen = ChosenValue(*areaList);
    if (chosen < 0)
        return;
    const MapWeatherArea& area = areas[size_t(chosen)];
    const int32_t sides[] = { area.left, area.top, area.right, area.bottom };
    for (size_t i = 0; i < std::size(sides); i++)
        PutNumber(*corners[i], sides[i]);
    // An area's weather is a position in indices, not a kind of weather. Selecting it there lists
    // the kinds that this area can have.
    PutNumber(*areaIndex, area.weather);
    SelectByValue(*numbers, area.weather);
    ChooseIndex();
}

void cltDevWeather::AddArea()
{
    // The boxes are checked for text because NumberIn gives 0 for an empty one, and 0 is a valid
    // coordinate and index.
    const bool isFilled = areaIndex->GetLength() &&
                          std::ranges::all_of(corners, [](const CDUIEditBox* box) { return box->GetLength() > 0; });
    // The first unused place is taken, so the table's size never changes.
    const auto free = std::ranges::find_if(areas, [](const MapWeatherArea& area) { return !area.IsUsed(); });
    const auto map = int32_t(ChosenValue(*maps));
    const int32_t index = NumberIn(*areaIndex);
    if (!isFilled || map < 0 || index < 0 || size_t(index) >= indices.size())
        return Refuse(415);
    if (free == areas.end())
        return Refuse(433);
    // Corners may be given in any order: X1 40 and X2 12 become left 12 and right 40. The braces
    // are needed, as they choose the std::minmax that returns values; with two plain arguments it
    // would return references to temporaries that are gone after this line.
    const auto [left, right] = std::minmax({ NumberIn(*corners[0]), NumberIn(*corners[2]) });
    const auto [top, bottom] = std::minmax({ NumberIn(*corners[1]), NumberIn(*corners[3]) });
    *free = { .map = map, .left = left, .top = top, .right = right, .bottom = bottom, .weather = uint8_t(index) };
    ListAreas();
}

void cltDevWeather::RemoveArea()
{
    const auto chosen = ChosenValue(*areaList);
    if (chosen < 0)
        return;
    // Later areas move up by one, which keeps their order and leaves no gap. The last place is
    // then emptied, or it would hold a second copy of its area.
    std::copy(areas.begin() + chosen + 1, areas.end(), areas.begin() + chosen);
    areas.back() = {};
    areaList->ClearSelection(); // nobody has chosen the next one
    ListAreas();
}

void cltDevWeather::MoveArea(int32_t by)
{
    const auto chosen = ChosenValue(*areaList), other = chosen + by;
    // An area can trade places with a used one only, so it cannot move beyond the table or into an
    // unused place.
    if (chosen < 0 || other < 0 || other >= int64_t(areas.size()) || !areas[size_t(other)].IsUsed())
        return;
    std::swap(areas[size_t(chosen)], areas[size_t(other)]);
    ListAreas();
    // The selection follows the area to its new position, so that pressing again moves the same
    // one on.
    if (const int32_t row = FindRow(*areaList, other); row >= 0)
        areaList->SetSelectedIndex(row);
}

// --- On the world's map ----------------------------------------------------------------------------------------------

void cltDevWeather::ToggleMap()
{
    auto* const worldMap = pclClient->GetOrOpenDialog<CFWorldMapDlg>();
    if (!worldMap)
        return;
    if (worldMap->IsVisible())
    {
        // The areas and the callback are taken off before hiding, so the map does not show them
        // when it is opened for another purpose.
        worldMap->SetWeatherAreas({}, {});
        return worldMap->Hide();
    }
    worldMap->Show();
    worldMap->ShowMap(int32_t(ChosenValue(*maps)));
    // This has to follow Show, as it does nothing while the map is hidden.
    ShowAreasOnMap();
}

void cltDevWeather::ShowAreasOnMap()
{
    // GetDialog is used so that listing areas does not open the map. The callback captures this,
    // which is why OnClose has to replace it.
    if (auto* const worldMap = pclClient->GetDialog<CFWorldMapDlg>(); worldMap && worldMap->IsVisible())
        worldMap->SetWeatherAreas({ areas.begin(), areas.end() }, [this](Point cell) { TakeCorner(cell); });
}

void cltDevWeather::TakeCorner(Point cell)
{
    // Clicks alternate: the first fills X1 and Y1, the second X2 and Y2, the third starts over.
    PutNumber(*corners[isSecondCorner ? 2 : 0], cell.x);
    PutNumber(*corners[isSecondCorner ? 3 : 1], cell.y);
    // With this box empty AddArea refuses, so an index has to be typed for the new rectangle and
    // the previous area's is not reused by accident.
    areaIndex->ClearText();
    isSecondCorner = !isSecondCorner;
}

// --- Files: a count and the records ----------------------------------------------------------------------------------

static constexpr char16_t kIndexFile[] = u"NMap/MapWeatherIndex.dat", kAreaFile[] = u"NMap/MapWeatherArea.dat";

// Reads a 32-bit count and then the records as they lie in memory. The record type's layout is
// therefore the file's format, and changing its fields makes existing files unreadable.
template <class Records>
static void ReadRecords(std::u16string_view path, Records& records)
{
    // Clearing first means that a missing or too short file leaves an empty table, not the
    // previous one.
    records = {};
    const std::optional<std::string> bytes = platform::ReadFile(path);
    uint32_t count = 0;
    if (!bytes || bytes->size() < sizeof count)
        return;
    std::memcpy(&count, bytes->data(), sizeof count);
    // The smallest of three limits is copied: the stated count, the room in the table and the
    // whole records present. A file that states 20 records but has bytes for 12 gives 12, and an
    // incomplete record at the end is ignored.
    const size_t whole = std::min(
        { size_t(count), records.size(), (bytes->size() - sizeof count) / sizeof(typename Records::value_type) });
    std::memcpy(
        static_cast<void*>(records.data()), bytes->data() + sizeof count, whole * sizeof(typename Records::value_type));
}

template <class Records>
static void WriteRecords(std::u16string_view path, const Records& records)
{
    // The whole table is written with unused places included, so each record returns to the same
    // position when read and the areas' references to indices still hold.
    const auto count = uint32_t(records.size());
    std::string bytes(reinterpret_cast<const char*>(&count), sizeof count);
    bytes.append(reinterpret_cast<const char*>(records.data()), count * sizeof(typename Records::value_type));
    platform::WriteFile(path, bytes);
}

void cltDevWeather::Load()
{
    ReadRecords(kIndexFile, indices); // each by itself: saving writes both
    ReadRecords(kAreaFile, areas);
    // The loops over weathers and chances run up to count, so a larger one from the file would
    // lead them past the arrays.
    for (MapWeatherIndex& index : indices)
        index.count = std::min<uint8_t>(index.count, MapWeatherIndex::kKinds);
    // Areas from the file get the same order of sides that AddArea gives to new ones.
    for (MapWeatherArea& area : areas)
    {
        if (area.left > area.right)
            std::swap(area.left, area.right);
        if (area.top > area.bottom)
            std::swap(area.top, area.bottom);
    }
    ListKinds();
    ListAreas();
}

void cltDevWeather::Save()
{
    // Both files are written together because areas refer to positions in indices.
    WriteRecords(kIndexFile, indices);
    WriteRecords(kAreaFile, areas);
}
