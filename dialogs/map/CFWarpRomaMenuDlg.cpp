// Where the warp button of the main menu leads: places of the city, or of the second city for who plays there.
#include "core/WindowIds.h"
#include "dialogs/map/TravelRules.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/common/cltMapPosInfoManager.h"
#include "net/records/ServerInfo.h"
#include "net/records/Travel.h"
#include "ui/CDUIButton.h"

#include <array>

namespace
{
    // The place is a key that is looked up on the click; the name is for the question to the
    // player.
    struct Destination
    {
        const char16_t* place;
        TextId name;
    };
    constexpr Destination kGate{ u"MAP_POS_ANTILIAGATE", InterfaceText(5413) };
    constexpr Destination kMarket{ u"MAP_POS_ANTILIAMARKET1", InterfaceText(5414) };
    constexpr Destination kArena{ u"MAP_POS_MINORCOLO", InterfaceText(1390) };
    constexpr Destination kHomeTest{ u"MAP_POS_MYHOMETEST", MessageBoxText(1141) };
    // Indexed by button number, so the order must match the names in Layout. The empty entry at 6
    // holds the place of the battlefields button, which Choose handles before it reads the table.
    constexpr Destination kCity[] = { { u"MAP_POS_ROMAOUT", InterfaceText(1511) },
        { u"MAP_POS_BIGSQUARE", InterfaceText(1512) }, { u"MAP_POS_MACELLUM", InterfaceText(1513) },
        { u"MAP_POS_MERCURIUS", InterfaceText(1514) }, kArena, kHomeTest, {}, kGate, kMarket };
    constexpr Destination kSecondCity[] = { kGate, kMarket, { u"MAP_POS_ANTILIAMARKET2", InterfaceText(5415) },
        { u"MAP_POS_ANTILIALEAGUE", InterfaceText(5416) }, kArena, kHomeTest, {}, kGate, kMarket };

    class CFWarpRomaMenuDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;
        void Hide() override;

    private:
        // These numbers index the buttons and both destination tables; a new button needs an entry
        // at the same position in each, and in the names of Layout.
        enum Button : int32_t
        {
            kArenaButton = 4,
            kBattlefields = 6, // those before are for the first city alone
            kSecondGate,
            kSecondMarket,
            kButtons,
        };

        void OnCreate() override { Hide(); }
        void Choose(int32_t button);
        void OpenBattlefields();
        void AskToWarp(const Destination& destination);

        CDUIButton* buttons[kButtons];
    };
}

const DialogLayout& CFWarpRomaMenuDlg::Layout() const
{
    using D = CFWarpRomaMenuDlg;
    // The position in this list is the button number that Choose receives: "fightgameroma" stands
    // at 4, which is kArenaButton.
    static constexpr const char16_t* names[] = { u"romawayinto", u"lungsroma", u"maketroma", u"auctionroma",
        u"fightgameroma", u"test", u"test1", u"antilia", u"mastervillage" };
    static constexpr ControlBinding controls[] = { Bind<&D::buttons>(
        5324, u"button_%s", Each{ names }, Click<&D::Choose>) };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/WarpRomaMenu/DLG_WarpRoma.ddf", .dialog = u"dialog_warpromamenu", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFWarpRomaMenuDlg, kWarpRomaMenuWindow);

// On a server with the several-servers attribute this holds for everyone; elsewhere only for
// Kestro kinds up to level 58.
static bool IsInSecondCity()
{
    constexpr int32_t grownUp = 59;
    const cltCharClient* const self = FindOwnChar();
    return pclClient->HasServerAttribute(kServerSeveralServers) ||
           (self && IsKestroKind(self->GetKind()) && self->GetLevel() < grownUp);
}

// The forbidding attribute wins when a server has both.
static bool HasBattlefields()
{
    return pclClient->HasServerAttribute(kServerBattlefieldWarp) &&
           !pclClient->HasServerAttribute(kServerNoBattlefieldWarp);
}

void CFWarpRomaMenuDlg::Show()
{
    constexpr int32_t step = 22, aside = 51, below = 15;
    if (IsVisible() || !FindOwnChar())
        return;
    PlaceBesideMenuButton(*this, kWarpButton, { aside, below });
    const bool second = IsInSecondCity();
    int32_t y = 0;
    // Stacks the shown buttons without gaps, since y advances only for those; the battlefields
    // come last although their number is 6. In the first city with the arena off, button 5 moves
    // up to y 88, right after button 3 at 66.
    for (const int32_t i : { 0, 1, 2, 3, +kArenaButton, 5, +kSecondGate, +kSecondMarket, +kBattlefields })
    {
        const bool arenaOff = i == kArenaButton && IsSwitchedOff(LIMIT_FIGHTGAME);
        // In the second city buttons 0 to 5 drop out, which leaves 7 at y 0, 8 at 22 and, if the
        // server has them, the battlefields at 44.
        const bool shown = i == kBattlefields ? HasBattlefields() : !arenaOff && (i > kBattlefields || !second);
        buttons[i]->SetVisible(shown);
        if (!shown)
            continue;
        buttons[i]->SetLocation(0, y);
        y += step;
    }
    SetVisible(true);
}

void CFWarpRomaMenuDlg::Hide() { SetVisible(false); }

// The city is determined again on the click, so a level gained while the menu is open can change
// the table.
void CFWarpRomaMenuDlg::Choose(int32_t button)
{
    if (button == kBattlefields)
        OpenBattlefields();
    else
        AskToWarp((IsInSecondCity() ? kSecondCity : kCity)[button]);
}

void CFWarpRomaMenuDlg::OpenBattlefields()
{
    if (!HasBattlefields())
        return Tell(NotifyText(1863));
    if (CDialogInterface* const list = pclClient->GetOrOpenDialog(kFieldWarpWindow))
    {
        // The list's right edge touches the menu's left edge: a menu at x 500 and a list 200 wide
        // put the list at 300.
        list->SetPosition(GetX() - list->GetWidth(), GetY());
        list->Show();
    }
}

// Checks the map, the level and then the strength, and tells the player the first thing that stops
// him. Only then does it ask for consent; the request goes out from the answer, not from here.
void CFWarpRomaMenuDlg::AskToWarp(const Destination& destination)
{
    constexpr int16_t tooWeakSound = 4731;
    constexpr int32_t warpsByMenu = 1;
    const cltCharClient* const self = FindOwnChar();
    const bool several = pclClient->HasServerAttribute(kServerSeveralServers);
    // The place is looked up by name and is negative if the position table lacks it; then nothing
    // is asked. The level needed is 4 on a server with the several-servers attribute and 20
    // elsewhere.
    const int32_t place = cltMapPosInfoManager::FindMapPosIndex(destination.place), minLevel = several ? 4 : 20;
    if (!self)
        return;
    if (self->IsOnMapWithFlag())
        return Tell(texts::NotFromHere);
    if (self->GetLevel() < minLevel)
    {
        pclClient->QueueEffectSound(tooWeakSound);
        return Tell(texts::FromLevel20);
    }
    if (const int32_t percent = self->GetTypeValue(warpsByMenu); !self->HasElapsedPercent(percent))
        return Tell(texts::TakesStrength.WithValues(percent));
    if (place < 0)
        return;
    Ask(several ? InterfaceText(5417) : MessageBoxText(184),
        texts::GoToQuestion.WithValues(destination.name.Get()).c_str(),
        [this, place]
        {
            // The answer comes later, so the closure keeps the index rather than a pointer and
            // looks the target up anew. A map that is not installed here ends it without a
            // request.
            const MapPosInfo* const target = pclClient->GetMapPosInfo().GetMapPosInfo(place);
            if (!target || !IsMapInstalled(target->map))
                return;
            Send(MapPosWarpRequest{ .place = place });
            CloseDialog();
        });
}
