/*
 * Fills one text box with whichever of three answers applies: a treasure's place and times, the
 * wait until the next one, or that there is none. Each Show method replaces the whole text and
 * also decides whether the world map button is visible. Only ShowTreasure stores a place, and it
 * is the one that reveals the button, so a click on it finds a place to open.
 */
#include "dialogs/map/CFTreasureMapDlg.h"

#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFTreasureMapDlg::Layout() const
{
    using D = CFTreasureMapDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5448, u"statictext_titme", DT_CENTER | DT_SINGLELINE),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(5449, u"button_help", Click<&D::OpenHelp>),
        Bind<&D::explain>(5450, u"editbox_explain"),
        Bind<&D::worldMap>(5451, u"button_worldmap", Click<&D::OpenWorldMap>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/TreasureMap/DLG_TreasureMap.ddf", .dialog = u"dialog_treasuremap", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFTreasureMapDlg, CFTreasureMapDlg::kId);

// Turns a time into a 12-hour text: 15:20 gives hour 3, while hours 0 to 12 stay as they are.
static std::u16string HourText(int64_t seconds)
{
    const SysTime time = ToLocalTime(seconds);
    return NotifyText(628).With(u"$hour", time.hour > 12 ? time.hour - 12 : +time.hour, u"$min", time.minute);
}

void CFTreasureMapDlg::ShowTreasure(int64_t hidden, int64_t other, uint32_t packed, int32_t y)
{
    // The casts cut the halves apart and keep their sign: 0x00780005 gives map 5 and x 120. y has
    // no room in the 32 bits and comes separately.
    const int32_t map = int16_t(packed), x = int16_t(packed >> 16);
    place = packed;
    char16_t title[128] = {}, village[128] = {};
    pclClient->GetMapManager().MakeMapTitle(map, title, false, false);
    pclClient->GetMapPositionText(map, x, y, village);
    explain->SetText(NotifyText(617).With(u"time", HourText(hidden), u"localtime", HourText(other), u"mapname", title,
        u"villname", village, u"$posx", x, u"$posy", y));
    worldMap->SetVisible(true);
}

void CFTreasureMapDlg::ShowWaitTime(int64_t seconds)
{
    const int64_t hours = seconds / 3600, minutes = seconds / 60 % 60, rest = seconds % 60;
    // Leading units that are zero are dropped: 3725 seconds give 1 h 2 min 5 s, 125 give 2 min 5
    // s, and 45 only the seconds.
    const std::u16string time = hours > 0     ? NotifyText(622).With(u"$hour", hours, u"$min", minutes, u"$sec", rest)
                                : minutes < 1 ? NotifyText(624).With(u"$sec", rest)
                                              : texts::MinutesLeft.With(u"$min", minutes, u"$sec", rest);
    explain->SetText(NotifyText(619).With(u"time", time));
    worldMap->SetVisible(false);
    constexpr int32_t hint = 1808, notifyTable = 7;
    if (!HasText(hint, notifyTable))
        return;
    pclClient->AddChatMessage(texts::Notice.Get(), GetText_Notify(hint), 0);
    Tell(NotifyText(hint), kLineWhite);
}

void CFTreasureMapDlg::ShowNoTreasure()
{
    explain->SetText(GetText_Notify(621));
    worldMap->SetVisible(false);
}

void CFTreasureMapDlg::OpenHelp()
{
    constexpr int32_t treasures = 49;
    ShowGameHelper(treasures);
}

void CFTreasureMapDlg::OpenWorldMap()
{
    auto* const world = pclClient->GetOrOpenDialog<CFWorldMapDlg>();
    if (!world)
        return;
    // Show comes first because it opens the player's own region; the other way round it would
    // replace the treasure's map.
    world->Show();
    world->ShowMap(int16_t(place));
}
