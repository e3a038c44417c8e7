/*
 * Collects small services for the rest of the game: lookups of managers, kind codes and texts, the
 * server mode, enemy type names and quiz choices. The largest piece, AddCharFromServer, turns a
 * server record into a character and requests the details the record only flags. The lookups
 * answer bad input with null, 0 or false.
 */
#include "base/Strings.h"
#include "core/Case.h"
#include "core/Format.h"
#include "core/Random.h"
#include "game/char/KindIndexHash.h"
#include "game/char/ServerCharRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltKindCodeTable.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/town/StructureManagers.h"
#include "game/town/cltBaterPostManager.h"
#include "game/town/cltCityHallManager.h"
#include "game/town/cltFightManager.h"
#include "game/town/cltHospitalManager.h"
#include "game/town/cltMarketManager.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "platform/Prompt.h"

#include <algorithm>

bool cltCommonLogic::HasRoomValue(int32_t value) const
{
    // Values of 0 and below are refused before the search, so a 0 held in roomValues never counts
    // as a match.
    return value > 0 && std::ranges::find(roomValues, value) != roomValues.end();
}

bool cltCommonLogic::HasKindCode(int32_t kind, int32_t code)
{
    cltKindCodeTable::Row row;
    return GetPairTable().Find(kind, code, row);
}

cltStructureMngBasic* cltCommonLogic::GetStructureManager(int32_t structureKind)
{
    switch (structureKind)
    {
        case STRUCTURE_CITYHALL: return &GetCityHallManager();
        case STRUCTURE_BANK: return &GetBankManager();
        case STRUCTURE_MARKET: return &GetMarketManager();
        case STRUCTURE_FIGHT: return &GetFightManager();
        case STRUCTURE_GUILD: return &GetGuildHallManager();
        case STRUCTURE_HOSPITAL: return &GetHospitalManager();
        case STRUCTURE_WARPSTATION: return &GetWarpStationManager();
        case STRUCTURE_TRAININGSCHOOL: return &GetTrainingSchoolManager();
        case STRUCTURE_WAREHOUSE: return &GetWareHouseManager();
        case STRUCTURE_TRADINGPOST: return &GetTradingPostManager();
        case STRUCTURE_GUILDHOUSE: return &GetGuildHouseManager();
        case STRUCTURE_BATERPOST: return &GetBaterPostManager();
        default: break;
    }
    // An unknown kind prompts the user and then gives null, so callers must check the result.
    platform::ShowPrompt(u"vdfdf", Format(u"ydfdsf:%d", structureKind));
    return nullptr;
}

CharSlot cltCommonLogic::AddCharFromServer(CharSlot slot, int32_t kind, const ServerCharRecord* record)
{
    constexpr int32_t kinds = 7999;
    cltCharClient* const character = GetCharManager().GetChar(slot);
    // A null record becomes unique 0, which the range check below rejects; that is what makes the
    // later uses of record valid.
    const int32_t unique = record ? record->identity.unique.value : 0;
    if (!character || !slot || kind < 1 || kind > kinds || unique < 1 || unique >= cltCharManager::kUniques)
        return {};
    character->Init(slot, record->identity, kind, record->status, false);
    // Outside client mode the work ends here, with no appearance copied and no requests sent.
    if (runMode != RunMode::Client)
        return slot;

    if (unique <= cltCharManager::kPlayers || IsHeroKindIndex(kind) || IsSolKindIndex(kind))
        character->GetAppearance() = record->appearance;
    // The two flag requests carry this 16-bit id, while the order request below sends the full
    // 32-bit unique. The body sizes differ accordingly.
    const auto id = int16_t(unique);
    if (record->flags & ServerCharRecord::kHeadChat)
        SendMsg(cltMsg(GAMEMSG_REQUEST_HEADCHAT, sizeof id, &id));
    if (record->flags & ServerCharRecord::kShopBanner)
        SendMsg(cltMsg(GAMEMSG_REQUEST_PERSONALSHOPBANNER, sizeof id, &id));
    // Hidden is applied directly and a new or standing character needs nothing more. Any other
    // state means asking the server for the current order.
    if (record->state == ServerCharRecord::kHidden)
        character->SetStateByte(record->state);
    else if (record->state != ServerCharRecord::kNew && record->state != ServerCharRecord::kStanding)
        SendMsg(cltMsg(GAMEMSG_REQUEST_CHARORDER, sizeof unique, &unique));
    return slot;
}

static std::atomic<int32_t> idcServerMode = 0;

int32_t GetIdcServerMode() { return idcServerMode; }

// cltRegistryKey reads the mode when it picks a key, so the mode has to be set before such an
// object is constructed.
void SetIdcServerMode(int32_t mode) { idcServerMode = mode; }

static constexpr const char16_t* kEnemyTypes[] = { u"ENEMYTYPE_ALLPC", u"ENEMYTYPE_ALLNPC" }; // values 1 and 2

const char16_t* GetEnemyTypeName(int32_t position)
{
    return position >= 0 && position < int32_t(std::size(kEnemyTypes)) ? kEnemyTypes[position] : nullptr;
}

// Values start at 1, so 0 becomes position -1 and gives null.
const char16_t* GetEnemyTypeByValue(int32_t value) { return GetEnemyTypeName(value - 1); }

int32_t FindEnemyType(const char16_t* name)
{
    // Ignores case and compares at most the first 25 characters of the name.
    const auto found = std::ranges::find_if(
        kEnemyTypes, [&](const char16_t* type) { return EqualNoCase(type, Left(name ? name : u"", 25)); });
    return found == std::end(kEnemyTypes) ? 0 : int32_t(found - kEnemyTypes) + 1;
}

// Levels below 90 give 12, level 95 gives 9 + 4 = 13, and 120 and above give 16.
int32_t GetLevelGrade(int32_t level) { return std::clamp(level / 10 + 4, 12, 16); }

const char16_t* GetKindText(int32_t type, bool flag)
{
    static constexpr int32_t kTexts[] = { 517, 516, 515, 1880, 518, 1097, 519, 520 };
    constexpr int32_t kFlagged = 2967;
    if (type < 0 || type >= int32_t(std::size(kTexts)))
        return nullptr;
    // The flag replaces the text of types 0 to 3 only; type 5 gives 1097 with or without it.
    return GetText_Interface(flag && type < 4 ? kFlagged : kTexts[type]);
}

int32_t MakeAnswerChoices(int32_t value, int32_t (&choices)[5])
{
    // Takes the tens digit and moves 2 to 9 up to 11 to 18. For 57 the digit 5 becomes 14, which
    // goes to position 14 % 5 = 4.
    int32_t answer = std::abs(value % 100) / 10;
    if (answer > 1)
        answer += 9;
    for (int32_t& choice : choices)
    {
        choice = RandomBelow(100);
        // A random choice equal to the answer moves up by one, so the answer appears exactly once.
        // Wrong choices may repeat each other.
        choice += choice == answer;
    }
    choices[answer % 5] = answer;
    return answer;
}
