// What can be done with a place on the world map: warp or walk there.
#pragma once

#include "ui/CDialogInterface.h"

class CFWorldMapPopUpDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 170 };

    const DialogLayout& Layout() const override;

    void OpenForHuntMap(int32_t map, int32_t gate);
    void OpenForPosition(int32_t map, int32_t x, int32_t y, int32_t gate);
    void OpenForFavorite(int32_t map, int32_t x, int32_t y, int32_t reference);

private:
    enum class Mode : uint8_t
    {
        HuntMap,
        Position,
        Favorite,
    };

    void Open(Mode newMode, int32_t newMap, Point newPlace, int32_t newGate);
    bool IsFreeToGo() const;
    bool HasLevelFor(int32_t levelMap) const;
    void Warp();
    void Walk();
    void MarkButton(CDUIControl* button);
    void HideBar();

    CDUIButton *warp, *walk;
    CDUIImageStatic* bar; // behind the entry under the mouse
    Mode mode = Mode::Position;
    int32_t map = -1, gate = -1;
    Point place;
};
