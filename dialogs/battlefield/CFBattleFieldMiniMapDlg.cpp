// At the corner where the small map is on the road: how much will the player has gathered.
#include "core/WindowIds.h"
#include "dialogs/battlefield/FieldRoomTexts.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"

#include <algorithm>

// Shows the will gauge as a bar and a percentage, both refreshed by Action once a second. OnCreate
// has to measure the bar before the first Action, because Action changes the width that serves as
// the full measure.
class CFBattleFieldMiniMapDlg : public CDialogInterface
{
public:
    void Action() override
    {
        constexpr int32_t kText = 687, kMax = 150;
        const cltCharClient* const own = FindOwnChar();
        if (!own)
            return;
        // The divisor is at least 1, so a period of zero cannot divide by zero. With 90 seconds
        // gathered and a period of 60, the result is 150.
        const int32_t percent = own->GetChargeSeconds() * 100 / std::max(own->GetWillPeriod(), 1);
        // Only the bar stops at 150 percent; the text below shows the uncapped number. With a full
        // width of 80, 200 percent gives a bar of 120 and the text still says 200.
        const int32_t width = std::min(percent, kMax) * fullWidth / 100;
        bar->SetWidth(width);
        // The texture is cut to the same width as the bar, so the picture is uncovered from the
        // left and not squeezed.
        bar->SetTextureRect({ 0, 0, width, bar->GetHeight() });
        text->SetText(InterfaceText(kText).WithValues(percent));
    }

private:
    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldMiniMapDlg;
        // The controls of the map itself are all bound as hidden; only the will background, its
        // bar and its text are left to be seen.
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIImageStatic>(9057, u"imagestatic_bg", kHidden | kNoMouse),
            Unnamed<CDUIImageStatic>(9058, u"imagestatic_mapname", kHidden | kNoMouse),
            Unnamed<CDUIStatic>(9059, u"statictext_mapname", kHidden),
            Unnamed<CDUIButton>(9060, u"button_mini", kHidden),
            Unnamed<CDUIImageStatic>(9061, u"imagestatic_minimapimage", kHidden),
            Unnamed<CDUIButton>(9062, u"button_mainmap", kHidden),
            Unnamed<CDUIButton>(9063, u"button_zoomin", kHidden),
            Unnamed<CDUIButton>(9064, u"button_zoomout", kHidden),
            Unnamed<CDUIImageStatic>(9065, u"imagestatic_willbg", kNoMouse),
            Bind<&D::bar>(9066, u"imagestatic_will", kNoMouse),
            Bind<&D::text>(9067, u"statictext_will", kNoMouse),
            Unnamed<CDUIStatic>(9068, u"statictext_myposition", kHidden | kNoMouse),
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/FBattleFieldMiniMapDlg/DLG_BattleFieldMiniMap.ddf",
            .dialog = u"dialog_battlefieldminimap",
            .controls = controls,
            .place = SC_RIGHT_TOP,
            .actionMs = 1000,
            .hidden = true,
            .until = Moment::FightOver
        };
        return layout;
    }

    void OnCreate() override
    {
        constexpr int32_t kOutlined = 2, kTop = 1;
        // This is the width that stands for 100 percent, so it must be read while the bar still
        // has its size from the layout.
        fullWidth = bar->GetWidth();
        text->SetTextEffect(kOutlined);
        SetPosition(GetX(), kTop);
    }

    CDUIImageStatic* bar = nullptr;
    CDUIStatic* text = nullptr;
    int32_t fullWidth = 0;
};
REGISTER_DIALOG(CFBattleFieldMiniMapDlg, kBattleFieldMiniMapWindow, OpensIf{ HasFieldMap });
