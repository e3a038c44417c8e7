// The player's hero while he is on the battlefield: how much life he has, and how often he can come back.
#include "core/WindowIds.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/ControlFillers.h"

#include <algorithm>

// Action fetches the commander anew on each call, every 600 ms by the layout, and no pointer to
// him is kept between calls.
class CFBattleFieldStateInfoDlg : public CDialogInterface
{
public:
    void Action() override
    {
        const cltBFCharClient* const hero = Hero();
        if (!hero)
            return;
        // Portrait and name are set when a different character has become the commander; the life
        // bar below is renewed on every call. shown starts at -1, which makes the first hero count
        // as a new one.
        if (std::exchange(shown, hero->GetCharId()) != hero->GetCharId())
        {
            SetCharPortrait(portrait, hero->GetKind(), true);
            name->SetText(hero->GetDisplayName());
        }
        // At least 1, so the division below cannot be by zero.
        const int32_t max = std::max(hero->GetMaxLife(), 1);
        // The clamp keeps the bar between empty and full, and the product is taken in 64 bits to
        // avoid overflow. With 300 of 1200 life and a full width of 160 the bar becomes 40 wide.
        bar->SetWidth(int32_t(int64_t(std::clamp(hero->GetLife(), 0, max)) * fullWidth / max));
    }

private:
    // Can be null; both callers check it.
    static cltBFCharClient* Hero() { return FieldFighters().GetCommander(); }

    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldStateInfoDlg;
        static constexpr ControlBinding controls[] = {
            Bind<&D::portrait>(8939, u"imagestatic_commander", When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::LookAtHero>),
            Bind<&D::name>(8940, u"statictext_commandername", kNoMouse),
            Unnamed<CDUIImageStatic>(8941, u"imagestatic_hpbarbg", kNoMouse),
            Bind<&D::bar>(8942, u"imagestatic_hpbar", kNoMouse),
            Bind<&D::marks>(8943, u"imagestatic_life%d", From(1), kNoMouse),
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/FBattleFieldStateInfoDlg/DLG_BattleFieldStateInfo.ddf",
            .dialog = u"dialog_battlefieldstateinfo",
            .controls = controls,
            .actionMs = 600,
            .hidden = true,
            .until = Moment::FightOver
        };
        return layout;
    }

    void OnCreate() override
    {
        constexpr int32_t kLower = 20, kMark = 12;
        // The marks' picture holds one 12-pixel square per team: team 2 is cut from x 24 to 36,
        // and a negative team falls back to the first square.
        const int32_t left = std::max(FieldRoom().GetOwnTeam(), 0) * kMark;
        for (CDUIImageStatic* const mark : marks)
            mark->SetTextureRect({ left, 0, left + kMark, kMark });
        // Has to be read before Action first shortens the bar, since every later width is a share
        // of this one.
        fullWidth = bar->GetWidth();
        SetPosition(GetX(), GetY() + kLower);
    }

    void LookAtHero()
    {
        if (const cltBFCharClient* const hero = Hero())
            FieldFighters().FocusCameraOnChar(hero->GetCharId());
    }

    CDUIImageStatic *portrait = nullptr, *bar = nullptr, *marks[3] = {};
    CDUIStatic* name = nullptr;
    int32_t fullWidth = 0, shown = -1;
};
REGISTER_DIALOG(CFBattleFieldStateInfoDlg, kBattleFieldStateInfoWindow);
