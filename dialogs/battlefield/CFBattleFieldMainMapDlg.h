// The battlefield's map: who stands where, what has been built, where the leader points.
#pragma once

#include "dialogs/battlefield/FieldRoomTexts.h"
#include "ui/CDialogInterface.h"

#include <map>

struct BFRoomDef;

struct MapMark
{
    enum Kind
    {
        kFighter,
        kObject,
        kPoint, // that somebody is shown for a while
    };
    Kind kind;
    int32_t team, number;
    auto operator<=>(const MapMark&) const = default;
};

class CFBattleFieldMainMapDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 610;

    void LoadMap(const BFRoomDef& def, Size newCells);
    void Action() override;
    void DrawHookBefore(int32_t x, int32_t y) override;

    void SetMapIcon(const MapMark& mark, int32_t icon, bool visible, Point cell); // icons 0 … 16
    void ShowPoint(Point cell, uint32_t milliseconds);                            // 0: it goes
    void ShowFocusMark(int32_t x, int32_t y);
    void SetCountdown(uint32_t milliseconds) { countdown.Start(milliseconds); }
    void ClearStrategicPosition();

private:
    static constexpr int32_t kTiles = 4, kTransparencies = 5;

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Close();
    void ClickMap();
    void OrderMove();
    void LessSolid() { SetTransparency(transparency - 1); }
    void MoreSolid() { SetTransparency(transparency + 1); }
    void MakeSolid() { SetTransparency(kTransparencies - 1); }
    void SetTransparency(int32_t level);

    Point PlaceOf(Point cell) const;  // in the dialog
    bool FindCell(Point& cell) const; // below the mouse

    CDUIImageStatic *background = nullptr, *tiles[kTiles] = {}, *overlays[kTiles] = {};
    CDUIStatic* coordinates = nullptr;
    CDUIColorStatic *timer = nullptr, *explanation = nullptr;
    CDUIButton *surface = nullptr, *less = nullptr, *more = nullptr, *solid = nullptr;
    std::map<MapMark, CDUIImageStatic*> icons; // controls of this dialog
    std::map<int32_t, FieldCountdown> points;  // by their mark's number
    Rect picture;
    Size cells{ 1, 1 };
    FieldCountdown countdown;
    int32_t transparency = kTransparencies - 1, nextIcon = 0;
};
