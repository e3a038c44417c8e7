/*
 * Draws the battleground's members and flags as small icons over a picture of the map, with
 * pulsing models on some of them. OnCreate makes a fixed set of icons and three waves, and Action
 * reuses them every 100 ms: it hides everything, places the members, then the flag of the player's
 * own team. Place turns tiles into window positions, and ShowWave reads those positions back, so
 * an icon has to be placed before its wave is shown.
 */
#include "dialogs/battlefield/CFBattleGroundMiniMapDlg.h"

#include "game/battlefield/cltBattleGroundIndunClient.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/PictureGrid.h"

#include <algorithm>

// Icons 0 to 17 are for members, 18 and 19 for the flags of team 0 and team 1.
static constexpr int32_t kMembers = 18, kFlags = 2, kIcon = 14;

const DialogLayout& CFBattleGroundMiniMapDlg::Layout() const
{
    using D = CFBattleGroundMiniMapDlg;
    static constexpr ControlBinding controls[] = { Bind<&D::map>(14348, u"imagestatic_map") };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGround/DLG_BattleGroundMiniMap.ddf",
        .dialog = u"dialog_battlegroundminimap",
        .controls = controls,
        .actionMs = 100,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFBattleGroundMiniMapDlg, CFBattleGroundMiniMapDlg::kId);

void CFBattleGroundMiniMapDlg::OnCreate()
{
    constexpr int32_t firstIcon = 14349;
    map->SetTexture(u"dui/interface/BattleGroundMainMapImage_01.tga");
    icons = AddPictures(*this, { .id = firstIcon,
                                   .count = kMembers + kFlags,
                                   .columns = kMembers + kFlags,
                                   .size = { kIcon, kIcon },
                                   .picture = u"dui/image/image_14X14_icon_map_pvp_00.tga" });
    // The order must match the enum Wave, since the index in this list is the number under which
    // each model is loaded and later shown.
    constexpr const char16_t* files[] = { u"", u"_Red", u"_Blue" };
    waves.SetOwner(this);
    for (int32_t wave = 0; wave < int32_t(std::size(files)); wave++)
        waves.LoadModel(wave, Format(u"NGImg\\WarField_MMap_PWave%s.nif", files[wave]).c_str(), 3);
}

// It pulses where the player is, and where the flags are.
void CFBattleGroundMiniMapDlg::ShowWave(Wave wave, size_t icon)
{
    // Moves the wave from the icon's upper left corner towards its middle; the icon is 14 pixels
    // wide.
    const int32_t aside = wave == kOwnWave ? 5 : 6;
    waves.PlaceModel(wave, icons[icon]->GetX() + aside, icons[icon]->GetY() + aside);
    waves.ShowModel(wave);
}

void CFBattleGroundMiniMapDlg::Place(size_t icon, Point tile, Sign sign, const char16_t* name)
{
    constexpr Rect shown{ 90, 82, 360, 352 }; // tiles
    CDUIImageStatic& picture = *icons[icon];
    // The signs lie side by side in one picture, in the order of the enum Sign: kBlue is 2 and
    // takes the pixels from 28 to 42.
    picture.SetTextureRect({ sign * kIcon, 0, (sign + 1) * kIcon, kIcon });
    // Scales the 270 by 270 tiles shown to the size of the map picture. Tile x 225 is 135 tiles
    // from the left edge, so it lands at half the width, less 7 to centre the icon. Multiplying
    // before dividing keeps whole-number arithmetic from rounding the share down to 0.
    picture.SetLocation(map->GetX() + (tile.x - shown.left) * map->GetWidth() / shown.Width() - kIcon / 2,
        map->GetY() + (tile.y - shown.top) * map->GetHeight() / shown.Height() - kIcon / 2);
    picture.SetToolTipText(name);
    picture.SetVisible(true);
}

void CFBattleGroundMiniMapDlg::Action()
{
    constexpr int32_t carriesFlag = 0;
    const cltCharClient* const self = FindOwnChar();
    if (!self || !self->GetStatus().Test(cltCharStatus::Battleground))
        return Hide();
    const cltBattleGroundIndunClient* const match = pclClient->GetBattleGround().GetMatch();
    // Without a match or the full set of icons, nothing is touched, and what was drawn last stays.
    if (!match || icons.size() < kMembers + kFlags)
        return;
    // The number of members found can shrink between two runs; icons that are not placed again
    // must not linger.
    for (CDUIImageStatic* const icon : icons)
        icon->SetVisible(false);
    waves.HideAll();

    // Counts only the members that are drawn, so missing characters leave no gaps and a nineteenth
    // is passed over rather than taking a flag's icon.
    size_t next = 0;
    for (const BattleGroundMember& member : match->GetMembers())
    {
        const cltCharClient* const character = FindCharacterById({ member.character });
        if (!character || next == kMembers)
            continue;
        const EffectTimer* const flag = character->GetEffectTimer(carriesFlag);
        const bool blue = member.team == 1;
        // Carrying a flag comes first, then being the player himself, then the team. A player with
        // a flag is therefore drawn with the flag's sign, but still gets his own wave below.
        const Sign sign = flag && flag->running ? (blue ? kBlueFlag : kRedFlag)
                          : character == self   ? kSelf
                          : blue                ? kBlue
                                                : kRed;
        Place(next, { character->GetMapX(), character->GetMapY() }, sign, character->GetName());
        if (character == self)
        {
            waves.TurnModel(kOwnWave, self->GetYaw());
            ShowWave(kOwnWave, next);
        }
        if (sign == kRedFlag || sign == kBlueFlag) // he carries the others' flag
            ShowWave(blue ? kRedWave : kBlueWave, next);
        next++;
    }
    // Only an enabled flag of the player's own team is drawn; the other team's flag gets no icon
    // from this loop.
    for (const cltBattleGroundObjectCommon& object : match->GetObjects())
        if (const int32_t team = object.GetInfo().team; object.GetInfo().kind == kBGFlag && object.IsEnabled() &&
                                                        team == self->GetBattlegroundTeam() && (team == 0 || team == 1))
        {
            constexpr int32_t middle = 3; // of its cells
            const Point tile = object.GetTile();
            Place(size_t(kMembers + team), { tile.x + middle, tile.y + middle }, team == 1 ? kRedFlag : kBlueFlag, u"");
            ShowWave(team == 1 ? kBlueWave : kRedWave, size_t(kMembers + team));
            // Has to come after the members: for team 1 it takes away the red wave that a blue
            // carrier may have received above.
            waves.HideModel(team == 1 ? kRedWave : kBlueWave); // the player is to look after his own flag
        }
}
