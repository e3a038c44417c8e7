// All that the server knows of the own character, in three parts. With the last one the player is in the game.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/EntryGreeting.h"
#include "core/WindowIds.h"
#include "dialogs/corps/CFCorpsCreate.h"
#include "dialogs/item/CFPrivateCraft.h"
#include "dialogs/trade/CFNoticeTimeLimitItemDlg.h"
#include "game/OddNews.h"
#include "game/PlayerNews.h"
#include "game/char/KZPannelManager.h"
#include "game/char/TalismanMarks.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltLetterUnit.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/event/cltEventMapManagerClient.h"
#include "game/world/cltMapManager.h"
#include "net/records/AllCharInfo.h"
#include "net/records/Greeting.h"
#include "present/cltTutorialManager.h"

#include <cstring>
#include <type_traits>

// Fills the own character's cltPersonInfoChild from three messages and then lets the player into
// the game. Part one is applied as it comes; part two copies name, collection, skills, squad and
// status out of its record; part three brings the item lists. Parts two and three do nothing once
// the game is entered, so that flag may be set only after the lists are in. After it part three
// brings menus, dialogs, squad selection and event maps up to date and greets the player. BytesOf
// gives the raw view of a record that the squad and item readers take.
template <class T>
static std::span<const std::byte> BytesOf(const T& record)
{
    return std::as_bytes(std::span(&record, 1));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ALLCHARINFO_PART1)
{
    const auto part = msg.Body<AllCharInfoPart1>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return LogOddNews("character", 0);
    if (part)
        self->ApplyPart1(*part);
}

// Overwrites a whole model object with a raw block of the message. Both must have the same size
// and the type must be trivially copyable; otherwise the build stops here instead of the data
// being shifted at run time.
template <class T, size_t size>
static void Take(T& model, const std::byte (&block)[size])
{
    static_assert(sizeof(T) == size && std::is_trivially_copyable_v<T>);
    std::memcpy(static_cast<void*>(&model), block, size);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ALLCHARINFO_PART2)
{
    const auto part = msg.Body<AllCharInfoPart2>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!part || !self || IsGameEntered())
        return;
    // Containers are made only if there are none yet, so a second part two before the entry keeps
    // those already there.
    if (!self->GetMaster().HasCharItem())
        self->CreateItemContainers();
    self->SetName(part->squad[0].name);
    Take(self->GetDictionary(), part->collection);
    // The skills lie behind the fixed record, one record at most. If the message ends before them,
    // the loop does not run and the skills stay as they are.
    for (const AllCharInfoSkills& skills : msg.Records<AllCharInfoSkills>(sizeof(AllCharInfoPart2), 1))
    {
        Take(self->GetHeroSpecs(), skills.heroSpecs);
        Take(self->GetGageSkills(), skills.gageSkills);
    }
    self->SetTutorialStep(part->tutorialStep);
    SetAutoBattleCount(part->autoBattles);
    for (size_t i = 0; i < std::size(part->squadValues); ++i)
        self->SetStonePoint(uint8_t(i), part->squadValues[i]);
    for (int32_t place = 0; place < cltPersonInfo::kSquad; ++place)
        self->GetSol(place)->ReadWire(BytesOf(part->squad[place]));
    if (cltCharClient* const character = FindOwnChar())
    {
        // The bytes go into a local status first and the character takes them over through Copy.
        // As many bytes as cltCharStatus has are read, so the block in the record must not be
        // shorter.
        cltCharStatus status;
        std::memcpy(static_cast<void*>(&status), part->status, sizeof status);
        character->GetStatus().Copy(status);
        character->RefreshAppearance(true);
    }
}

static void WelcomePlayer()
{
    AskForOwnGreeting();
    constexpr int16_t welcome = 95;
    ShowLine(NotifyText(1896));
    cltLetterUnit letter;
    letter.SetKind(welcome);
    pclClient->AddLetter(&letter);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ALLCHARINFO_PART3)
{
    const auto part = msg.Body<AllCharInfoPart3>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!part || !self || IsGameEntered())
        return;
    // The lists have to be in before the talismans are marked, because the marks are made from the
    // list that the same person now holds.
    self->CopyAllItemLists(BytesOf(*part));
    MarkWornTalismans(self->GetTalismans());
    SetGameEntered(true);

    const bool hasGuild = self->HasGuild();
    if (!hasGuild)
        CloseDialog(kGuildGateWindow);
    MarkMenu({ kHousingButton, kRepositoryButton });
    MarkMenu({ kGuildBoardButton }, !hasGuild);
    if (CDialogInterface* const boons = GetOrOpenDialog(CFNoticeTimeLimitItemDlg::kId))
        boons->Refresh();
    if (auto* const crafts = OpenHidden<CFPrivateCraft>())
    {
        crafts->Refresh();
        crafts->AutoChooseJob();
    }
    if (cltCharClient* const character = FindOwnChar())
    {
        character->RefreshAppearance(true);
        WriteLoginDiagFile(GetMapManager().GetCurrentMapIndex(), self->GetMapIndex(), self->GetMapX(), self->GetMapY());
    }
    GetSquadSelection().Select(0);
    GetMapManager().GetEventMapManager().Refresh(); // those that were opened before he came
    WelcomePlayer();
    // The tutorial does not start while the corps creation dialog is there.
    if (!GetDialog(CFCorpsCreate::kId))
        GetTutorial().StartForUserChar();
}
