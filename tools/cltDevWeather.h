// Edits the weather of the maps: a hundred lists of what it may be, with their chances, and the parts of maps where
// they hold.
#pragma once

#include "core/Geometry.h"
#include "game/world/MapWeatherArea.h"
#include "tools/cltDevTool.h"

#include <array>

struct MapWeatherIndex // as "NMap/MapWeatherIndex.dat" keeps it
{
    static constexpr int32_t kKinds = 10;

    uint8_t weathers[kKinds] = {}, chances[kKinds] = {}; // percent
    uint8_t count = 0;
};
static_assert(sizeof(MapWeatherIndex) == 21);

class cltDevWeather : public cltDevTool
{
public:
    static constexpr WindowId kId{ 953 };

    const PlannedLayout& Layout() const override;
    CDUIControl* FindEscapeButton() const override { return nullptr; } // what is not saved yet would be lost

private:
    void OnOpen() override;
    void OnClose() override;

    // What the weather may be
    MapWeatherIndex& GetIndex();
    void ChooseIndex();
    void ListKinds();
    void ShowKind();
    void AddKind();
    void ChangeKind();
    void RemoveKind();
    int32_t SumChances(int32_t without = -1);

    // Where
    void ListAreas();
    void ShowArea();
    void AddArea();
    void RemoveArea();
    void MoveUp() { MoveArea(-1); }
    void MoveDown() { MoveArea(1); }
    void MoveArea(int32_t by);
    void ToggleMap();
    void ShowAreasOnMap();
    void TakeCorner(Point cell);

    void Load();
    void Save();

    std::array<MapWeatherIndex, 100> indices;
    std::array<MapWeatherArea, 100> areas;
    bool isSecondCorner = false;

    CDUIComboBox *numbers, *weathers, *maps;
    CDUIListBox *kinds, *areaList;
    CDUIEditBox *chance, *areaIndex;
    CDUIEditBox* corners[4]; // left, top, right, bottom
};
