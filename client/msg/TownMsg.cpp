// Villages: their buildings, chiefs and fortunes.
#include "base/NamedText.h"
#include "client/Blossoms.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/town/CFCityhallDesignDlg.h"
#include "dialogs/town/CFStrBaseDlg.h"
#include "dialogs/world/CFColStrMenuDlg.h"
#include "dialogs/world/CFVillageStrGateDlg.h"
#include "game/OddNews.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/Texts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/event/cltTrainingCenterRank.h"
#include "game/town/cltCityHallManager.h"
#include "game/town/cltStructureMngBasic.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltVillageStructureSet.h"
#include "net/records/Village.h"
#include "present/CVillageNotice.h"
#include "present/cltTextMotion.h"

#include <cstdlib>

// Brings news of villages into the village records, the map and the town windows. Changes to
// structures and designs are stored in the cltVillageInfo first, whichever village they concern;
// the map is placed anew only if it belongs to that village, and RefreshVillageView then updates
// the views. A building raised or destroyed changes its site at once and has the village's
// structures asked for again. Guild, chiefs, ranks and building details go on to their own
// managers and dialogs.
static cltVillageInfo* FindVillage(int32_t village) { return pclClient->GetVillageManager().GetVillageInfo(village); }

// Callers must have stored their change before this, as nothing about it is passed on. Dialogs
// that do not exist are skipped, not opened.
static void RefreshVillageView()
{
    if (CDialogInterface* dialog = pclClient->GetDialog(CFVillageStrGateDlg::kId))
        dialog->Refresh();
    if (auto* const design = pclClient->GetDialog<CFCityhallDesignDlg>())
        design->FillProps();
    ShowBlossoms();
}

// Those whose window the player has before him.
static void ForOpenBuildings(auto visit)
{
    // A kind without a manager or without a dialog is skipped, so a visitor may use GetDialog()
    // without checking it.
    for (const StructureKind kind : kTownBuildings)
        if (cltStructureMngBasic* const building = pclClient->GetStructureManager(kind);
            building && building->GetDialog())
            visit(*building);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGESTRUCT)
{
    const auto body = msg.Body<VillageStructures>();
    if (!body)
        return;
    cltVillageInfo* village = FindVillage(body->village);
    if (!village)
        return LogOddNews("village", body->village);
    cltMapCommon* const map = GetMapManager().GetCurrentMap();
    // Stored even if the player is elsewhere by now, so the record of that village is current.
    // Only the map and the windows depend on where he is.
    village->SetStructures(*body);
    if (!map || map->GetVillage() != body->village) // he has been moved on
        return;
    map->PlaceVillageStructures();
    GetOrOpenDialog(CFVillageStrGateDlg::kId);
    MarkMenu({ kVillageButton, kRepositoryButton });
    RefreshVillageView();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGEGUILDINFO)
{
    struct Ruler
    {
        GuildId guild;
        TextField<24> name;
    };
    const auto body = msg.Body<Ruler>();
    const cltMapCommon* const map = GetMapManager().GetCurrentMap();
    // With no map yet the news is accepted; on a map that belongs to no village it is dropped.
    if (!body || (map && map->GetVillage() <= 0))
        return;
    const std::u16string name(body->name);
    // A ruler needs both a number above 0 and a name. If either is missing, the text for a village
    // without a ruler is shown with guild 0.
    const bool isRuled = body->guild.value > 0 && !name.empty();
    const std::u16string text = isRuled ? NotifyText(112).With(u"$index", body->guild.value, u"name", name)
                                        : std::u16string(NotifyText(113).Get());
    GetTextMotion().SetVillageGuild(text.c_str(), isRuled ? body->guild.value : 0);
    if (auto* gate = GetOrOpenDialog<CFVillageStrGateDlg>())
    {
        // Compared before the new number is set, since afterwards the two would be equal and no
        // change of hands would be noticed.
        const bool isNew = gate->GetGuildNumber() != body->guild;
        gate->SetGuildNumber(body->guild);
        if (isNew) // the town has changed hands: its buildings have other owners, and the hall another ruler
        {
            ForOpenBuildings([](const cltStructureMngBasic& building) { building.AskForInfo(); });
            const NGuildUnit* const own = GetGuildManager().GetMyGuildInfo();
            // The rulers' windows stay open only if the player's own guild is the new ruler. A
            // player without a guild loses them too.
            if (!own || own->GetId() != body->guild)
                CloseRulersWindows();
        }
    }
    MarkMenu({ kVillageButton, kRepositoryButton });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MAPSTRUCT)
{
    const auto levels = msg.Body<std::array<uint8_t, 9>>();
    const cltMapManager& maps = GetMapManager();
    // A negative index means there is no current map yet, and the levels are accepted. Once there
    // is one, it must be a colosseum.
    if (!levels || (maps.GetCurrentMapIndex() >= 0 && !maps.IsColosseumMap(maps.GetCurrentMapIndex())))
        return;
    MarkMenu({ kColosseumButton });
    if (auto* dialog = GetOrOpenDialog<CFColStrMenuDlg>())
    {
        dialog->SetStructures(levels->data());
        dialog->RefreshButtons();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGENOTICE)
{
    // The text begins four bytes into the body. An empty one is passed on with false, so that no
    // old notice remains showing.
    const std::u16string text = FieldText(msg.Records<char16_t>(4));
    GetVillageNotice().SetText(text, !text.empty());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ALLSTRCHIEFINFO)
{
    if (const auto chiefs = msg.Body<VillageChiefs>())
        GetCityHallManager().SetChiefs(*chiefs);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGELEVELDETAILINFO)
{
    if (const auto detail = msg.Body<int32_t>())
        GetCityHallManager().SetLevelDetail(*detail);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGEDESIGN)
{
    const auto body = msg.Body<VillageDesign>();
    cltVillageInfo* village = body ? FindVillage(body->village) : nullptr;
    // The slot is used as an index below, so it must lie between 0 and kListed - 1.
    if (!village || body->slot < 0 || body->slot >= cltVillageInfo::kListed)
        return;
    village->GetListed()[size_t(body->slot)] = { body->x, body->y, body->kind };
    cltMapCommon* map = GetMapManager().GetCurrentMap();
    // The line appears only if the design belongs to the village the player is in and
    // PlaceVillageStructures returns true. The design is stored above in either case.
    if (map && map->GetVillage() == body->village && map->PlaceVillageStructures())
        ShowLine(GetText_Notify(281));
    RefreshVillageView();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGESOFUMDELETE)
{
    const auto body = msg.Body<VillageDesign>();
    cltVillageInfo* village = body ? FindVillage(body->village) : nullptr;
    if (!village || body->slot < 0 || body->slot >= cltVillageInfo::kListed)
        return;
    // The slot is emptied and not taken out, so the other designs keep their numbers. This comes
    // before placing, or the map would still show the old design.
    village->GetListed()[size_t(body->slot)] = {};
    if (cltMapCommon* const map = GetMapManager().GetCurrentMap(); map && map->GetVillage() == body->village)
        map->PlaceVillageStructures();
    RefreshVillageView();
    if (auto* const miniMap = GetDialog<CFMiniMapDlg>())
        miniMap->SetTargetMark(0, 0, nullptr); // it was on what has gone
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETVILLAGESTATUS)
{
    const auto body = msg.Body<VillageStatus>();
    // A change of 0 is no news, and the kind must be 1 to 7 because it selects the text by its
    // number below.
    if (!body || !body->change || body->village < 1 || body->kind < 1 || body->kind > 7)
        return;
    const char16_t* name = GetVillageManager().GetVillageName(body->village);
    const bool gain = body->change >= 1;
    char16_t text[256];
    // Kind 1 takes text 391 and kind 7 text 397. The number is shown without its sign: a change of
    // -5 reads as 5, and text 340 instead of 339 tells of the loss. It is widened before abs
    // because the lowest 32-bit value has no positive counterpart.
    FormatNamedText(
        text, GetText_Notify(390 + body->kind), u"village", name, u"$param", std::abs(int64_t(body->change)));
    const std::u16string line = std::u16string(text) + GetText_Notify(gain ? 339 : 340);
    QueueEffectSound(gain ? 42 : 3);
    AddChatMessage(GetText_Interface(249), line.c_str(), 6);

    const cltPersonInfoChild* const self = FindOwnPerson();
    // Only a gain of kind 1 that is not marked silent brings the second line about the player's
    // share.
    if (body->kind != 1 || !gain || body->silent || !self)
        return;
    // The factor is a fifth of the person's value, rounded down, but at least 2. For a change of
    // 10, a value of 3 gives 20 and a value of 50 gives 100. The product is formed in 64 bits so
    // that a large change does not overflow.
    const int64_t share = int64_t(body->change) * std::max(2, self->GetPersonValue() / 5);
    FormatNamedText(text, GetText_Notify(341), u"$param", share);
    AddChatMessage(GetText_Interface(249), text, 1);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BUILDSTRUCTURE)
{
    const auto body = msg.Body<VillageBuilding>();
    cltVillageInfo* village = body ? FindVillage(body->village) : nullptr;
    if (!village)
        return;
    // Building and destroying share this handler, and the message type tells which it was.
    const bool built = msg.GetType() == GAMEMSG_RESPONSE_BUILDSTRUCTURE;
    if (built)
        village->PlaceSite(body->structure, body->site);
    else
        village->RemoveSite(body->site);
    // Sent before the structure is looked up, so the village is asked for again even when the
    // structure is unknown here and the handler ends early.
    SendMsg(cltMsg(kRequestVillageStruct, VillageNumber{ body->village }));

    const cltVillageStructureSet& structures = GetVillageStructureSet();
    const VillageStructure* const structure = structures.GetStructure(structures.FindStructureIndex(body->structure));
    if (!structure)
        return;
    // Windows close only when something was destroyed in the village the player is in. Elsewhere
    // his open windows belong to other buildings.
    if (const cltMapCommon* const map = GetMapManager().GetCurrentMap();
        !built && map && map->GetVillage() == body->village)
        ForOpenBuildings(
            [&](const cltStructureMngBasic& building)
            {
                // The structure's rank is compared with the manager's kind, so only the window of
                // the destroyed building closes.
                if (building.GetStructureKind() == structure->rank)
                    building.GetDialog()->CloseDialog();
            });
    ShowNotice(InterfaceText(built ? 292 : 289), MessageBoxText(built ? 159 : 160).WithValues(structure->name));
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_DESTROYSTRUCTURE, GAMEMSG_RESPONSE_BUILDSTRUCTURE);

ON_GAMEMSG(GAMEMSG_RESPONSE_STRINFO)
{
    const auto info = msg.Body<cltStrInfo>();
    if (!info)
        return;
    // The kind in the message selects the manager. One without a manager is logged and otherwise
    // ignored.
    if (cltStructureMngBasic* manager = GetStructureManager(info->kind))
        manager->SetStrInfo(*info);
    else
        LogOddNews("building", info->kind);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TRAININGCENTERRANKINFO)
{
    if (const auto ranks = msg.Body<TrainingCenterRanks>())
        GetTrainingRank().SetRanks(*ranks);
}
