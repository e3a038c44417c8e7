// The battlefield's map: who stands where, what has been built, where the leader points.
#pragma once

#include "dialogs/battlefield/FieldRoomTexts.h"
#include "dialogs/battlefield/MarkerModel.h"
#include "game/world/GroundEffect.h"
#include "ui/CDialogInterface.h"

#include <map>

struct BFObjectInfo;
struct BFRoomDef;

// At one of the own team's main buildings: it shall be where the fighters begin, or are cured.
class CFBattleFieldMainMapPopUpDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 611 };

    void SetTarget(int32_t newTeam, int32_t newSlot);

private:
    const DialogLayout& Layout() const override;
    void ChooseCentre() { Choose(-1); }
    void ChooseCure() { Choose(4); }
    void Choose(int32_t kind);

    CDUIButton* cure = nullptr;
    int32_t team = 0, slot = 0;
};

struct MapMark
{
    enum Kind
    {
        kFighter,
        kObject,
        kGoal, // of a fighter who goes far
    };
    Kind kind;
    int32_t team, number;
    auto operator<=>(const MapMark&) const = default;
};

class CFBattleFieldMainMapDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 610 };

    void LoadMap(const BFRoomDef& def, Size newCells);
    void Action() override;
    void Hide() override;
    void DrawHookBefore(int32_t x, int32_t y) override;
    void DrawHookAfter(int32_t x, int32_t y) override;
    void OnDestroy() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

    // Icons 0 … 16. An object tells what it is when the mouse is over its icon.
    void SetMapIcon(const MapMark& mark, int32_t icon, bool visible, Point cell, const BFObjectInfo* object = nullptr);
    void ShowEventPoint(Point cell, uint32_t milliseconds);                           // 0: it goes
    void SetGoal(int32_t character, Point cell, bool on, const std::u16string& name); // a flag that names him
    void ShowFocusMark(int32_t x, int32_t y);
    void ShowChosenPosition(Point cell); // where a team begins
    void SetCountdown(uint32_t milliseconds) { countdown.Start(milliseconds); }
    void AskStrategicPosition(); // the teams choose where they begin
    void ClearStrategicPosition();
    void AllowClosing() { isChoosing = false; }

private:
    static constexpr int32_t kTiles = 4, kTransparencies = 5;

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    bool MayClose(); // or why not
    void Close();
    void ClickMap();
    void OrderMove();
    void LessSolid() { SetTransparency(transparency - 1); }
    void MoreSolid() { SetTransparency(transparency + 1); }
    void MakeSolid() { SetTransparency(kTransparencies - 1); }
    void SetTransparency(int32_t level);
    void TakePositionBack();
    struct EventPoint // that somebody is shown for a while
    {
        FieldCountdown time;
        GroundEffect effect; // on the field
        MarkerModel marker;
    };
    using Points = std::map<int32_t, EventPoint>; // by their cell
    void ShowPoint(Points& list, Point cell, uint32_t milliseconds, const char* model, float size);
    void RemovePoint(EventPoint& point);
    void PlaceView();
    void PlaceHero();

    Point PlaceOf(Point cell) const;  // in the dialog
    bool FindCell(Point& cell) const; // below the mouse

    CDUIImageStatic *background = nullptr, *tiles[kTiles] = {}, *overlays[kTiles] = {};
    CDUIImageStatic *levelMark = nullptr, *buttonCover = nullptr; // on the scale, and over the button at its end
    CDUIStatic *coordinates = nullptr, *levelBar = nullptr;
    CDUIColorStatic *timer = nullptr, *explanation = nullptr;
    CDUIButton *surface = nullptr, *less = nullptr, *more = nullptr, *solid = nullptr, *noPosition = nullptr;
    std::map<MapMark, CDUIImageStatic*> icons; // controls of this dialog
    Points leaderPoints, missionPoints;
    std::map<int32_t, MapMark> mainBuildings; // of the own team, by their icon's id
    CFBattleFieldMainMapPopUpDlg* popUp = nullptr;
    MarkerModel view, hero; // where the camera stands and looks, and where he does
    MarkerModel chosen;     // where a team begins
    Rect picture;
    Size cells{ 1, 1 };
    FieldCountdown countdown;
    bool isChoosing = false;
    int32_t transparency = kTransparencies - 1, nextIcon = 0, nextFlag = 0, firstMark = 0;
};
