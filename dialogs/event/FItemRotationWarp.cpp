// The way to those who turn old things into new ones: one takes mounts, the other ornaments.
#include "core/WindowIds.h"
#include "dialogs/map/TravelRules.h"
#include "dialogs/menu/MenuPopUp.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

// Both buttons share one handler: OfferWarp gets the index of the pressed button, and that index
// picks the person and the place.
class FItemRotationWarp : public CDialogInterface
{
public:
    static constexpr WindowId kId = kItemRotationWarpWindow;

    const DialogLayout& Layout() const override;
    void Show() override
    {
        PlaceBesideMenuButton(*this, kRotationButton, { 0, 15 });
        SetVisible(true);
    }

private:
    void OfferWarp(int32_t button);
};

const DialogLayout& FItemRotationWarp::Layout() const
{
    using D = FItemRotationWarp;
    // The order counts: 0 and 1 here choose the rows of ways in OfferWarp, so a new button needs
    // its row there at the same place.
    static constexpr const char16_t* buttons[] = { u"ride", u"deco" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(10, u"button_%s", Each{ buttons }, Click<&D::OfferWarp>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FItemRotationSystemDlg/DLG_ItemRotationWarp.ddf",
        .dialog = u"dialog_itemrotationwarp",
        .controls = controls,
        .hidden = true,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FItemRotationWarp, FItemRotationWarp::kId);

// Looks up where the person stands and asks before the warp; when no location is found, nothing is
// asked. The person's map and coordinates only serve the question's text, while the goal of the
// warp comes from the key in ways.
void FItemRotationWarp::OfferWarp(int32_t button)
{
    constexpr struct
    {
        const char* person;
        const char16_t* place;
    } ways[] = { { "KIND_TORVIMUSKE", u"MAP_POS_ZIZAZUVODE" }, { "KIND_VOSTRIK", u"MAP_POS_VIVIDIV" } };
    const auto& way = ways[button];
    const int32_t kind = KindIndexHash::FindIndex(way.person);
    int32_t map = 0, x = 0, y = 0;
    if (!pclClient->GetNPCManager().FindNPCLocation(kind, map, x, y))
        return;
    char16_t place[128] = {};
    pclClient->GetMapPositionText(map, x, y, place);
    const char16_t* const name = FindKindName(kind);
    Ask(texts::Battle, texts::WalkToQuestion.With(u"npcname", name, u"npcname2", name, u"mapname", place).c_str(),
        [goal = way.place]
        {
            // The answer may come after OfferWarp has returned, so the lambda holds the pointer to
            // the literal and not the local way or place. A key that isn't found ends it without a
            // warp.
            if (const MapPosInfo* const there = pclClient->GetMapPosInfo().GetMapPosByKey(goal))
                AskForWarp({ .map = there->map, .x = there->x, .y = there->y, .value12 = 0, .value13 = 0 });
        });
}
