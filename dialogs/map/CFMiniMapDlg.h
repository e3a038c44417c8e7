// The small map in the corner: the land round the player, the gates, and what he looks for.
#pragma once

#include "dialogs/map/MiniMapDisc.h"
#include "game/world/cltNPCManagerClient.h"
#include "ui/CDialogInterface.h"

#include <optional>
#include <string>
#include <vector>

class CDUIImageStatic;
class CDUIStatic;
class NiNode;
class cltMapCommon;

class CFMiniMapDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 59 };

    CFMiniMapDlg();
    ~CFMiniMapDlg() override;
    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Action() override;
    void DrawHookBefore(int32_t originX, int32_t originY) override;
    void DrawHookAfter(int32_t originX, int32_t originY) override;

    void SetMap(std::u16string_view image, const cltMapCommon& map); // the picture's path without its ending
    void SetMyPosition(int32_t x, int32_t y);
    void SetTargetMark(int32_t x, int32_t y, const char16_t* text); // null text: none
    void SetTreasureMark(bool on, uint32_t packed, int32_t y);      // packed: x high, map low
    int32_t GetTreasureMap() const { return treasure.map; }         // -1: there is none
    Point GetTreasurePlace() const { return treasure.place; }
    void Suppress(bool giveBack);
    void SetAreaTitle(bool instance);
    void ShowHouseTitle(const std::u16string& title); // until SetAreaTitle(false); the land outside is not shown
    void SetPCRoomMark(bool on);
    void SetTitleMark(bool on);
    void SetPvpMark(bool on);

private:
    enum class MapKind : uint8_t
    {
        Ordinary,
        Region,
        Restricted,
        Small,
    };
    struct Mark
    {
        int32_t map = -1;
        Point place;
        std::u16string text;
    };
    struct GateMark
    {
        Point place;
        std::u16string name;
        int32_t kind = 0;
    };
    struct Icon // a picture on the map with its name
    {
        CDUIImageStatic* picture = nullptr;
        CDUIStatic* label = nullptr;
        void SetVisible(bool on);
    };
    struct PersonIcon : Icon
    {
        CDUIImageStatic* quest = nullptr; // what he has for the player
        int32_t kind = 0;                 // 0: nobody
        void Hide();
    };
    struct Companion // a member of the party
    {
        CDUIImageStatic* place = nullptr; // carries the name
        NiPointer<NiNode> model;
        bool shown = false;
    };
    struct Spot
    {
        Point pixel;
        bool inside = false;
    };

    void OnCreate() override;
    void MakeIcons();
    void LoadGates();
    void FoldDuring(bool& stay, bool on);
    void ToggleFolded() { SetMinimized(!folded); }
    void SetMinimized(bool on);
    void OpenWorldMap();
    void ZoomByWheel();
    void ZoomWhileHeld();
    void UpdateWill();
    bool ShowsLabels() const;
    Spot WorldToMap(Point place, Point offset) const;
    void PlaceGates();
    bool PlaceMark(const Mark& mark, int32_t cell, bool pinned);
    void Place(const Spot& spot, int32_t cell, Size size, const std::u16string& name, bool labelled);
    Icon MakeIcon(int32_t pictureId, int32_t labelId, Size size);
    void MakePersonIcons();
    void PlacePeople();
    void PlacePerson(PersonIcon& icon, const NPCListEntry& person, Point at, bool labelled);
    void ShowQuestMarks();
    void MakeCompanions();
    void PlaceCompanions();
    void ShowCompanion(Companion& companion, bool on);

    CDUIImageStatic *area, *willBar, *willFrame, *roomMark, *titleMark, *pvpMark;
    CDUIStatic *mapName, *position, *frame, *willText;
    CDUIButton *zoomIn, *zoomOut, *fold, *worldMap;

    std::optional<MiniMapDisc> disc; // its look needs a device
    NiPointer<NiNode> arrow;
    std::vector<Icon> icons;
    size_t iconsUsed = 0;
    std::vector<GateMark> gates;
    std::vector<PersonIcon> personIcons;
    std::vector<NPCListEntry> people;
    std::vector<Companion> companions;
    Mark target, treasure;

    int32_t map = -1; // none yet
    MapKind mapKind = MapKind::Ordinary;
    Size mapSize;
    bool isFightingMap = false;
    Point own{ -1, -1 };
    float zoom = 0.25f, zoomStep = 0.04f;                    // the share of the map's width that the radius shows
    uint32_t lastZoom = 0, lastWill = 0, lastQuestMarks = 0; // client clock
    int32_t willWidth = 0;
    bool folded = false, wasFolded = false;
    bool isAtHome = false, isInBattleground = false;
};
