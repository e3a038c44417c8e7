// The large map: the earth, its continents, and each region with its places and the player on it. It can be looked
// through in five steps, and then lets the mouse through too.
#pragma once

#include "dialogs/map/WorldMapRegion.h"
#include "game/world/MapWeatherArea.h"
#include "scenegraph/NiPointer.h"
#include "ui/CDialogInterface.h"

#include <bitset>
#include <functional>
#include <vector>

class CDUIComboBox;
class CDUIStatic;
class CFWorldMapFavoritePopupDlg;
class CFWorldMapPopUpDlg;
class CFWorldMapPopUpWarpDlg;
class NiNode;

class CFWorldMapDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 169 };

    CFWorldMapDlg();
    ~CFWorldMapDlg() override;
    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Action() override;
    void DrawHookAfter(int32_t originX, int32_t originY) override;

    bool ShowMap(int32_t map); // false: it has no region, or no picture
    void ShowCurrentRegion();  // where the player is
    void SetOwnPosition(int32_t x, int32_t y, int32_t map);
    void SetTreasureMark(bool on, uint32_t packed, int32_t y); // packed: x high, map low
    void SetVillageInvaded(int32_t village, bool on);          // a monster stands over it on the map
    // The weather tool shows its areas here, and hears of the cells that are clicked. Without areas it has gone.
    void SetWeatherAreas(std::vector<MapWeatherArea> areas, std::function<void(Point cell)> onClick);
    void RefreshFavorites();
    void HideForBattle(bool on); // false: it lies there again, if it did before

private:
    static constexpr int32_t kTiles = 4, kIcons = 50, kClearest = 4;
    using Tiles = CDUIImageStatic* [kTiles];

    struct Icon
    {
        CDUIImageStatic* picture = nullptr;
        CDUIStatic* label = nullptr;
        int32_t gate = -1;
        void SetVisible(bool on);
    };
    struct Mark
    {
        int32_t map = -1;
        Point place;
    };

    void OnCreate() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;
    void MakeAreas();
    void MakeIcons();
    Icon MakeIcon(int32_t pictureId, int32_t labelId);
    const WorldMapRegion* FindRegion(int32_t map) const;

    void ShowOverview(WorldMapRegion::Kind kind);
    void ShowEarth();
    void FillRegions(WorldMapRegion::Kind kind);
    void MarkShownMap();
    void ShowArrow(bool on);
    void ChooseRegion();
    bool OnArea(int32_t event, CDUIControl* control);
    void Highlight(const WorldMapRegion* region);

    void SetMapAlpha(int32_t step);
    void MakeClearer() { SetMapAlpha(alpha + 1); }
    void MakeFainter() { SetMapAlpha(alpha - 1); }
    void ShowInterface() { SetMapAlpha(kClearest); }

    void ToggleFavoritePopup();

    Point ToScreen(Point cell) const; // in the dialog
    void ShowCell();
    void DrawWeatherAreas();
    void PlaceIcons();
    void PlaceTreasure();
    void MarkInvasion(Point at);
    void ClearInvasions();
    void HidePopUps();
    bool OnIcon(int32_t event, CDUIControl* control);

    CDUIImageStatic *back, *mainMap, *comboBack, *alphaPoint, *buttonCover, *cellFrame, *decoration, *favoriteFrame;
    CDUIStatic *title, *cell, *alphaBar;
    CDUIButton *earthButton, *clearer, *fainter, *showInterface, *favorites;
    CDUIComboBox* regionBox;
    Tiles earth, world, kestros, mapTiles, roadTiles;

    std::vector<WorldMapRegion> regions;
    std::vector<Icon> icons;
    Icon treasureIcon;
    Mark treasure;
    CFWorldMapPopUpDlg* popUp = nullptr;
    CFWorldMapPopUpWarpDlg* mapsPopUp = nullptr;
    CFWorldMapFavoritePopupDlg* favoritePopUp = nullptr;
    NiPointer<NiNode> arrow;
    NiPointer<NiAVObject> invader;
    std::vector<NiPointer<NiAVObject>> invaders; // that are shown
    std::bitset<110> invadedVillages;
    const WorldMapRegion* shown = nullptr; // null: an overview
    const WorldMapRegion* highlighted = nullptr;
    bool isHiddenForBattle = false;
    int32_t mapBeforeBattle = -1;
    int32_t ownMap = -1;
    Point own;
    int32_t alpha = kClearest, alphaPointX = 0;
    std::vector<MapWeatherArea> weatherAreas;
    std::function<void(Point cell)> onCell;
};
