// Beside the left menu: the nation's dungeon in the mist, its extra task and how far that is.
#include "dialogs/world/CFShortCutLeftMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/KindFlag.h"
#include "game/common/Texts.h"
#include "game/world/cltGuilIndunSubMissionManager.h"
#include "game/world/cltGuildIndunMangerClient.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"

// The text decides the size of this window: Refresh writes it, measures the lines and fits the
// paper and the lower edge to them. Action only places the window, and Show runs both, so that it
// appears in its place and filled.
class FAvalonDungeonDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 997;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    void Action() override;

private:
    CDUIColorStatic* text;
    CDUIImageStatic *lowerEdge, *paper;
};

const DialogLayout& FAvalonDungeonDlg::Layout() const
{
    using D = FAvalonDungeonDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::text>(0, u"colorstatic_text"),
        Unnamed<CDUIImageStatic>(0, u"imagestatic_bgbar1"),
        Bind<&D::lowerEdge>(0, u"imagestatic_bgbar2"),
        Bind<&D::paper>(0, u"imagestatic_missionbg"),
    };
    static constexpr DialogLayout layout = { .file = u"LANG/%s/DUI/Data/GuildIndunPopUpDlg/AvalonIndunPopUpDlg.ddf",
        .dialog = u"dialog_AvalonIndunPopUp",
        .controls = controls,
        .actionMs = 1,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(FAvalonDungeonDlg, FAvalonDungeonDlg::kId);

void FAvalonDungeonDlg::Show()
{
    SetVisible(true);
    Action();
    Refresh();
}

void FAvalonDungeonDlg::Action()
{
    constexpr int32_t menuButton = 7, besideMenu = 51;
    const auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>();
    // Both coordinates are unset until GetButtonPos succeeds. Without the menu or the button's
    // position the window stays where it is.
    if (int32_t left, top; menu && menu->GetButtonPos(menuButton, left, top))
        SetPosition(left + besideMenu, top);
}

// One line each.
static std::u16string ListMonsters(const cltGuilIndunSubMission& mission, TextId form, bool withPeople)
{
    std::u16string lines;
    for (const auto& [kind, count] : mission.GetMonsterCounts())
    {
        const cltKindInfo* const info = FindKindInfo(kind);
        // A kind without information does not count as a person, so it is listed as long as it has
        // a name.
        const bool isPerson = info && (info->HasAtbFlag(KindFlag::QUESTNPC) || info->HasAtbFlag(KindFlag::VILLAGENPC));
        if (*FindKindName(kind) && (withPeople || !isPerson))
            lines += form.WithValues(FindKindName(kind), count) + u"\n";
    }
    return lines;
}

// The kind of task is told by its class. A null task fails both casts and so gets the general text
// at the end, with the map and the monsters left.
static std::u16string DescribeTask(const cltGuilIndunSubMission* task, const char16_t* map, int32_t monstersLeft)
{
    if (const auto* const hunt = dynamic_cast<const cltGuilIndunSubMission_WorldBoss*>(task))
    {
        const char16_t* const boss = FindKindName(hunt->GetCurrentBossKind());
        // The boss has a line of his own only if his kind has a name. Quest and village people are
        // kept out of a hunt's list, while a rescue lists them too.
        return std::u16string(InterfaceText(6889).Get()) + u"\n\n" +
               (*boss ? InterfaceText(6917).WithValues(boss) + u"\n" : u"") +
               ListMonsters(*hunt, InterfaceText(6892), false);
    }
    if (const auto* const rescue = dynamic_cast<const cltGuilIndunSubMission_Resque*>(task))
    {
        std::u16string lines = std::u16string(InterfaceText(6888).Get()) + u"\n\n";
        lines += ListMonsters(*rescue, InterfaceText(6891), true);
        // Tells what is still missing: with 5 needed and 2 current the line says 3. A target that
        // is reached, or whose kind has no name, gets no line.
        for (const auto& target : rescue->GetTargets())
            if (target.needed > target.current && *FindKindName(target.kind))
                lines +=
                    InterfaceText(6890).WithValues(FindKindName(target.kind), target.needed - target.current) + u"\n";
        return lines;
    }
    return std::u16string(InterfaceText(6887).Get()) + u"\n\n" + InterfaceText(6942).WithValues(map, monstersLeft);
}

void FAvalonDungeonDlg::Refresh()
{
    constexpr int32_t belowPaper = 6;
    cltGuildIndunMangerClient* const dungeons = pclClient->GetGuildIndunManager();
    const GuildIndunReservation* const stay =
        dungeons ? dungeons->GetReservation(cltGuildIndunMangerClient::OfNation) : nullptr;
    // Without a running stay the old text and sizes are left as they are.
    if (!stay || !stay->IsInDungeon())
        return;
    // Either lookup may give null; the texts below get an empty name instead.
    const auto OrEmpty = [](const char16_t* name) { return name ? name : u""; };
    // The first map of the dungeon's kind stands for the whole dungeon: its name is shown, and the
    // task is looked up by it.
    const int32_t place = pclClient->GetMapManager()->GetFirstMapOfIndunKind(stay->key);
    const char16_t* const map = OrEmpty(pclClient->GetMapManager()->GetMapName(place));
    const char16_t* const group = OrEmpty(dungeons->GetIndunGroupName(dungeons->FindGroupOfDungeon(stay->key)));
    auto* const tasks = pclClient->GetSubMission();
    text->SetText(InterfaceText(6885).WithValues(group, map) + u"\n" +
                  DescribeTask(tasks ? tasks->GetOfMap(place) : nullptr, map, stay->monsters.left));

    // Must follow SetText, since the number of lines comes from the new text. With 8 lines of 14
    // each the text and the paper become 112 high, and the lower edge goes to 118; its x is kept.
    const int32_t height = text->GetLineCount() * text->GetLineHeight();
    text->SetHeight(height);
    paper->SetHeight(height);
    lowerEdge->SetLocation(lowerEdge->GetX(), height + belowPaper);
}
