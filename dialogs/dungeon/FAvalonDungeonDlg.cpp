// What a nation has to do in the dungeon of its greatest enemy: it hangs beside its button of the left menu.
#include "dialogs/dungeon/FAvalonDungeonDlg.h"

#include "dialogs/menu/LeftMenuPopUp.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/dungeon/cltGuilIndunSubMissionManager.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

using Rescue = cltGuilIndunSubMission_Resque;
using Hunt = cltGuilIndunSubMission_WorldBoss;

const DialogLayout& FAvalonDungeonDlg::Layout() const
{
    using D = FAvalonDungeonDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(10, u"imagestatic_missionbg", kNoMouse),
        Unnamed<CDUIImageStatic>(11, u"imagestatic_bgbar1", kNoMouse),
        Bind<&D::foot>(12, u"imagestatic_bgbar2", kNoMouse),
        Bind<&D::mission>(13, u"colorstatic_text", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"LANG/%s/DUI/Data/GuildIndunPopUpDlg/AvalonIndunPopUpDlg.ddf",
        .dialog = u"dialog_AvalonIndunPopUp",
        .controls = controls,
        .actionMs = 100,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(FAvalonDungeonDlg, FAvalonDungeonDlg::kId);

// Text and place are settled before the base class shows the dialog, so it does not appear with
// old content or at an old spot.
void FAvalonDungeonDlg::Show()
{
    Refresh();
    Action();
    CDialogInterface::Show();
}

// The layout has this run every 100 ms, so the dialog follows its button when that moves.
void FAvalonDungeonDlg::Action() { PlaceBesideLeftMenuButton(*this, kLeftAvalonButton); }

// A kind without a name yields an empty string, not a line with a gap, so callers append the
// result unchecked.
static std::u16string CountLine(int32_t text, int32_t kind, int32_t count)
{
    const char16_t* const name = FindKindName(kind);
    return *name ? InterfaceText(text).WithValues(name, count) + u"\n" : std::u16string();
}

// Lists the monster counts first, then what is still missing for each target; a target already met
// is left out.
static std::u16string DescribeRescue(const Rescue& rescue)
{
    constexpr int32_t title = 6888, toSave = 6890, standing = 6891;
    std::u16string text = InterfaceText(title).Get() + std::u16string(u"\n\n");
    for (const auto& monster : rescue.GetMonsterCounts())
        text += CountLine(standing, monster.kind, monster.count);
    // Needed 5 and current 3 gives a line with 2.
    for (const Rescue::Target& target : rescue.GetTargets())
        if (target.needed > target.current)
            text += CountLine(toSave, target.kind, target.needed - target.current);
    return text;
}

static std::u16string DescribeHunt(const Hunt& hunt)
{
    constexpr int32_t title = 6889, standing = 6892, bossLine = 6917;
    std::u16string text = InterfaceText(title).Get() + std::u16string(u"\n\n");
    // The boss line appears only if the current boss's kind has a name.
    if (const char16_t* const boss = FindKindName(hunt.GetCurrentBossKind()); *boss)
        text += InterfaceText(bossLine).WithValues(boss) + u"\n";
    for (const auto& monster : hunt.GetMonsterCounts())
    {
        constexpr int32_t hidden = 6, hiddenInHunts = 7; // the server's marks
        // Either code is enough to keep a kind out of the list.
        if (!pclClient->HasKindCode(monster.kind, hidden) && !pclClient->HasKindCode(monster.kind, hiddenInHunts))
            text += CountLine(standing, monster.kind, monster.count);
    }
    return text;
}

// Rebuilds the whole text from the nation's reservation: the place first, then the special task of
// that map or, without one, the number of foes left. Outside the dungeon the text stays empty, and
// background and foot keep their last size and place.
void FAvalonDungeonDlg::Refresh()
{
    constexpr int32_t place = 6885, noTask = 6887, foesLeft = 6942, footGap = 6;
    mission->ClearText();
    const cltMapManager& maps = pclClient->GetMapManager();
    cltGuildIndunMangerClient& dungeons = pclClient->GetGuildIndunManager();
    const GuildIndunReservation* const stay = dungeons.GetReservation(cltGuildIndunMangerClient::OfNation);
    const GuildIndunGroup* const group = stay ? dungeons.GetIndunGroup(dungeons.FindGroup(stay->key)) : nullptr;
    // A missing reservation leaves group null, so the first test also keeps a null stay from being
    // used.
    if (!group || !stay->IsInDungeon())
        return;

    // Map 0 counts as not set, and the first map of the dungeon kind is taken instead.
    const int32_t map = stay->map ? stay->map : maps.GetFirstMapOfIndunKind(dungeons.GetAvalonDungeon());
    const char16_t* const mapName = maps.GetMapName(map) ? maps.GetMapName(map) : u"";
    std::u16string text = InterfaceText(place).WithValues(GetText_Map(group->nameText), mapName) + u"\n";
    const cltGuilIndunSubMission* const extra = pclClient->GetSubMission().GetOfMap(map);
    // The task's class decides its text. Casting a null extra gives null, so a map without a task
    // falls through to the last branch.
    if (const auto* const rescue = dynamic_cast<const Rescue*>(extra))
        text += DescribeRescue(*rescue);
    else if (const auto* const hunt = dynamic_cast<const Hunt*>(extra))
        text += DescribeHunt(*hunt);
    else
        text += InterfaceText(noTask).Get() + std::u16string(u"\n\n") +
                InterfaceText(foesLeft).WithValues(mapName, stay->monsters.left);
    mission->SetText(text);
    // Measured after SetText, as the line count depends on the text: 12 lines of 14 make 168, and
    // the foot goes to 174.
    const int32_t height = mission->GetLineCount() * mission->GetLineHeight();
    mission->SetHeight(height);
    back->SetHeight(height);
    foot->SetLocation(foot->GetX(), height + footGap);
}
