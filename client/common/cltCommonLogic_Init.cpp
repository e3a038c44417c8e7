// Start-up: every shared table and manager, in the order in which they need each other. Later code may rely on each
// manager that is made here; one whose tables are missing has said so and stays empty.
#include "base/NRoadPointSystem.h"
#include "base/TableText.h"
#include "engine/world/RoadPointDisplay.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBattleMapTypeIndex.h"
#include "game/battle/cltBuffPeriodTable.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltPvPBalanceInfo.h"
#include "game/battle/cltSmokeManager.h"
#include "game/battlefield/BFRateTables.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/char/CPartyMgr.h"
#include "game/char/GMCommandTable.h"
#include "game/char/KindIndexHash.h"
#include "game/char/LevelTables.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltEmoManager.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/char/cltKindCodeTable.h"
#include "game/char/cltKindInfoSet.h"
#include "game/char/cltMessage.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/char/cltSkillManager.h"
#include "game/char/cltSolSkinManager.h"
#include "game/common/BuffTable.h"
#include "game/common/ClassTypes.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/common/cltLGClassInfo.h"
#include "game/common/cltLimitManager.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/common/cltRepairData.h"
#include "game/community/cltCorpsManager.h"
#include "game/community/cltPostOfficeStore.h"
#include "game/dungeon/cltGuilIndunSubMissionManager.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/dungeon/cltIndunManagerClient_Old.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/dungeon/cltMaxlev_IndunManagerClient.h"
#include "game/dungeon/cltNationIndunNotice.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"
#include "game/dungeon/cltPopStageBuffTable.h"
#include "game/dungeon/cltRaidGroupIndunManagerClient.h"
#include "game/dungeon/cltStrategyManager.h"
#include "game/event/CFishManager.h"
#include "game/event/EventMapKeyTable.h"
#include "game/event/cltCardSystemManager.h"
#include "game/event/cltEventAreaManager.h"
#include "game/event/cltEventCharManager.h"
#include "game/event/cltLevelPassSystemDataManager.h"
#include "game/event/cltMentorManager.h"
#include "game/event/cltQuizTable.h"
#include "game/event/cltVoteManager.h"
#include "game/housing/cltHouseEmploySkill.h"
#include "game/housing/cltHousingFacilityManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingMapIndex.h"
#include "game/housing/cltHousingMovingInfo.h"
#include "game/housing/cltHousingRouletteTable.h"
#include "game/housing/cltHousingShopManager.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "game/housing/cltSupperChangeTable.h"
#include "game/item/ItemCollectSetTable.h"
#include "game/item/SkillMasterRepairInfo.h"
#include "game/item/StampTable.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltItemSetManager.h"
#include "game/item/cltNPCItemInfo.h"
#include "game/starstone/CKZStoneUseManager.h"
#include "game/starstone/cltSofumInfo.h"
#include "game/starstone/cltStarStoneManager.h"
#include "game/town/StructureManagers.h"
#include "game/town/cltBaterPostManager.h"
#include "game/town/cltCityHallManager.h"
#include "game/town/cltFightManager.h"
#include "game/town/cltHospitalManager.h"
#include "game/town/cltMarketManager.h"
#include "game/town/cltVillageManager.h"
#include "game/town/cltVillageNPCManager.h"
#include "game/world/MapTypes.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltVillageStructureSet.h"
#include "platform/Clock.h"
#include "present/StartupLoadingWindow.h"
#include "present/cltTextAniManager.h"
#include "present/managers/GridPathFinder.h"

// The object is fully built before the global is assigned. A constructor run from here therefore
// can't reach its own object through that global, which is one reason to keep loading in a
// separate call afterwards.
template <class T, class... Args>
static void Make(Owned<T>& manager, Args&&... args)
{
    manager = MakeOwned<T>(std::forward<Args>(args)...);
}

// The percentages are fixed numbers that rise from 0 to 41 over the phases of Init. They aren't
// measured, so a call that is moved or added has to keep them rising. LoadContents and StartPlay
// report no progress.
static void TellProgress(int32_t percent) { StartupLoadingWindow::Get().StepProgress(percent); }

// Runs in three stages: text and name indexes, then four phases that create the managers, then
// steps that need the finished managers. The result is true on every path, so a caller can't learn
// from it that a table failed to load.
bool cltCommonLogic::Init()
{
    LoadTextTables();
    TellProgress(0);
    LoadKindIndexes();
    LoadSkillIndex();
    cltClassTypeIndexHashWrap::InitClassTypeIndex();
    LoadAttackTypeIndexes();
    LoadSmokeIndex();
    LoadBulletIndex();
    LoadEffectIndex();
    cltTextAniManager::LoadTextAniIndex();
    GetBattleMapTypes().Load();
    cltMapPosInfoManager::LoadNames();
    LoadObjectKindIndex();
    LoadMapTypes();
    cltPvPBalanceInfo::Load();
    // None of the managers from the four phases below has been made yet at this point, so network
    // set-up can't rely on them. BindNetworkPersons follows later, in LoadTowns, once
    // pclPersonInfoManager exists.
    InitNetwork();

    // The order of these phases is fixed by use: LoadWorld passes on the village manager made in
    // LoadTowns, and calls the magic and character managers made in LoadCharacterTables.
    LoadCharacterTables();
    LoadTowns();
    LoadWorld();
    LoadContents();
    // Needs pclMapManager, which LoadWorld creates, and is left until the contents are loaded as
    // well.
    pclMapManager->BuildMapLinks();
    RegisterEventMapBuffs();
    TableText::FreeSpare();
    return true;
}

// Makes the managers for characters, skills and items. The later phases use several of them
// directly, so one that is moved out of here must still be made before its first use.
void cltCommonLogic::LoadCharacterTables()
{
    Make(pclGMCommandTable);
    Make(pclMessage);
    Make(pclAttackTypeInfoManager);
    TellProgress(5);
    Make(pclPartyManager);
    TellProgress(12);
    Make(pclSofumInfo);
    Make(pclVillageStructureSet);
    TellProgress(13);
    Make(pclMagicManager);
    Make(pclSkillManager);
    Make(pclBattleGageSkillManager);
    TellProgress(14);
    Make(pclCharManager);
    Make(pclPersonInfoManager);
    TellProgress(16);
    Make(pclEventAreaInfo);
    Make(pclEffectManager);
    Make(pclKindInfoSet);
    Make(pclItemManager);
    // Loading is a second step, after the global has been set, so code run by LoadData can already
    // reach the manager through it.
    pclItemManager->LoadData();
    TellProgress(17);
    Make(pclSolSkinInfo);
    // Takes the address of the item manager, so it has to stay below the line that makes
    // pclItemManager.
    Make(pclNPCItemInfo, &GetItemManager());
    pclNPCItemInfo->Create();
    Make(pclOrderManager);
    pclOrderManager->LoadData();
    TellProgress(18);
    TellProgress(20);
}

// Makes the managers of the town buildings and, last, the villages. GetStructureManager later
// hands most of these out by building kind, so a kind added there needs its manager made during
// start-up too.
void cltCommonLogic::LoadTowns()
{
    Make(pclBFRateTables);
    Make(pclMapPosInfo);
    Make(pclBankManager);
    TellProgress(21);
    Make(pclCityHallManager);
    BindNetworkPersons();
    Make(pclMarketManager);
    TellProgress(22);
    Make(pclPostOffice);
    Make(pclFightManager);
    TellProgress(23);
    Make(pclGuildHallManager);
    Make(pclHospitalManager);
    TellProgress(24);
    Make(pclWarpStationManager);
    Make(pclTrainingSchoolManager);
    Make(pclWareHouseManager);
    Make(pclTradingPostManager);
    Make(pclBaterPostManager);
    Make(pclGuildHouseManager);
    Make(pclVillageManager);
    // The villages are loaded before this phase ends because LoadWorld starts by giving this
    // manager to the map manager.
    pclVillageManager->LoadVillage();
    TellProgress(25);
}

// Makes the map, movement and dungeon managers, and finishes two that LoadCharacterTables began:
// the magic data and the status pictures are loaded only here.
void cltCommonLogic::LoadWorld()
{
    Make(pclMapManager, &GetVillageManager());
    pclMapManager->Init();
    Make(pclEmoticonInfo);
    Make(pclClassInfo);
    Make(pclFishManager);
    Make(pclQuizTable);
    Make(pclLimitManager);
    Make(pclPathFinder);
    Make(pclRoadPointSystem);
    // The road point system is created, then filled, and only then given to its display, which
    // receives a pointer to it. The system must exist before that last call.
    pclRoadPointSystem->Create(15'000, 25, 0);
    pclRoadPointSystem->Load(u"NMap/RoadPoint");
    CreateRoadPointDisplay(&GetRoadPointSystem());
    TellProgress(26);
    Make(pclBulletManager);
    Make(pclSmokeManager);
    TellProgress(27);
    Make(pclCorpsManager);
    TellProgress(29);
    Make(pclEventCharTable);
    TellProgress(34);
    Make(pclVillageNPCManager);
    pclVillageNPCManager->ResetNPCKinds();
    TellProgress(35);
    // On the server side this manager isn't made, and the same goes for pclBattleManager,
    // pclHousingManager and pclHousingSlots. Code that runs on both sides can't count on these
    // four.
    if (!IsServerSide())
        Make(pclIndunManagerOld);
    Make(pclIndunManager);
    Make(pclStrategyManager);
    TellProgress(37);
    Make(pclGuildIndunManager);
    Make(pclPersonIndunManager);
    Make(pclMaxlevIndunManager);
    TellProgress(38);
    if (!IsServerSide())
        Make(pclBattleManager);
    // The manager dates from LoadCharacterTables, but its data waits until the item, map and
    // dungeon managers have been made.
    pclMagicManager->LoadMagicData(false);
    TellProgress(40);
    pclCharManager->GetStatusPictures().Load();
    TellProgress(41);
}

void cltCommonLogic::LoadContents()
{
    Make(pclRepairData);
    Make(pclSkillMasterRepair);
    Make(pclSupperChange);
    if (!IsServerSide())
    {
        Make(pclHousingManager);
        Make(pclHousingSlots);
    }
    Make(pclHousingMapIndex);
    Make(pclHousingRoulette);
    Make(pclHousingSofumInfo);
    Make(pclHousingFacilityManager);
    Make(pclHousingMovingInfo);
    Make(pclHouseEmploySkill);
    Make(pclBuffSubMagic);
    Make(pclBuffSubRecords);
    Make(pclBattlefieldData);
    Make(pclHeroSpecialization);
    Make(pclMagicStoneInfo);
    Make(pclStampInfo);
    Make(pclItemSetManager);
    Make(pclBuffPeriodTable);
    Make(pclCardImageInfo);
    Make(pclPopStageBuff);
    Make(pclPairTable);
    Make(pclNationIndunNotice);
    Make(pclStarStoneManager);
    Make(pclSubMission);
    // Called on the global right after Make has set it, like the other separate load calls.
    pclSubMission->LoadSubMissionInfo();
    Make(pclMentorManager);
    Make(pclItemCollectSet);
    Make(pclVoteManager);
    Make(pclLevelPass);
}

// Must follow Init: it calls straight through the strategy, notice and dungeon managers, which
// LoadWorld and LoadContents create, and checks none of them for null.
void cltCommonLogic::StartPlay()
{
    ResetClipRect();
    LoadLifeArtTables();
    LoadBonusLightningAdvent();
    // Taken before the dungeon tables below are loaded, so the time they need counts as time since
    // the start.
    startTime = platform::Clock::Milliseconds();
    pclStrategyManager->LoadTroopInfoData();
    pclNationIndunNotice->Load();
    pclGuildIndunManager->LoadIndunGroupData();
    pclPersonIndunManager->LoadIndunInfo();
    // The raid group manager is reached through pclIndunManager and has no Make call of its own
    // here.
    pclIndunManager->GetRaidGroupManager().LoadRaidGroupIndunInfo();
    pclIndunManager->LoadIndunResetTable();
}
