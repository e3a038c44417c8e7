// A little of everything that dialogs show. A model that becomes real gets its two or three entries here, and every
// dialog is tried with them.
#pragma once

#include "demo/DemoPart.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/item/cltPItemInfo.h"
#include "game/world/cltServerList.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "tests/TestClient.h"
#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

#include <optional>

#pragma pack(push, 1)
// Packed to one byte, so the records follow the count without a gap. The count has to agree with
// the number of records filled in.
struct WorldsAnswer
{
    uint16_t count = 3;
    WorldRecord worlds[3];
};
#pragma pack(pop)

inline WorldRecord MakeWorld(int32_t id, std::u16string_view name, int32_t state, uint8_t rank = 0)
{
    WorldRecord world;
    world.number = uint16_t(id);
    world.id = id;
    world.rank = rank;
    world.open = 1;
    // The state sits in the upper 16 bits of the first word, with the lower half zero: 3 becomes
    // 0x30000.
    world.statusWords[0] = state << 16;
    world.key = name;
    world.name = name;
    return world;
}

// Hands the worlds over as a message, so that the list fills itself by its own reading of the
// records.
inline void FillServers(TestClient& client)
{
    client.GetServerList().Load(FrontMsg(kFrontWorlds,
        WorldsAnswer{ 3, { MakeWorld(1, u"North", 0), MakeWorld(2, u"South", 3, 120), MakeWorld(3, u"East", 7) } }));
}

// Puts its own character into the client's slot kOwnSlot and takes it out again at the end, so the
// client has to outlive the model. Copying is forbidden, since the slot would then point to one
// character while two models clear it.
class SmallModel
{
public:
    enum ItemNumber : int16_t
    {
        kSword = 101,
        kJerkin = 152,
        kPotion = 201,
        kOre = 301,
    };

    explicit SmallModel(TestClient& client) : client(client)
    {
        FillServers(client);
        EXPECT_TRUE(WriteDemoParts(kDemoTables));
        client.CheckEdition();
        client.cltCommonLogic::Init();
        self.emplace(&client.GetCharManager());
        client.GetCharManager().PlaceChar(kOwnSlot, &*self);
        // Asked for only after the character has been placed; the model keeps the pointer but does
        // not own the person.
        person = client.GetPersonInfoManager().GetPersonInfo(kOwnSlot);
        for (int32_t place = 0; place < 2; place++) // the hero and a mercenary
        {
            // Place 0 gets kind 1 and place 1 gets kind 2.
            person->GetSol(place)->SetKind(1 + place);
            person->GetSol(place)->SetLevel(10);
            person->GetSol(place)->SetLife(50);
        }
        Put(15, kSword);
        Put(16, kJerkin);
        Put(17, kPotion, 12);
        Put(18, kOre, 5);
    }
    ~SmallModel() { client.GetCharManager().PlaceChar(kOwnSlot, nullptr); }
    SmallModel(const SmallModel&) = delete;
    SmallModel& operator=(const SmallModel&) = delete;

    // The record is used without a test, so the slot has to exist.
    cltItem& Slot(int32_t slot) { return *person->GetMaster().GetItemInfo()->GetRecord(slot); }
    cltItem& QuickSlot(int32_t slot) { return *person->GetMaster().GetItemInfo()->GetSecondRecord(slot); }
    void Put(int32_t slot, int16_t unique, int16_t count = 1)
    {
        // SetNew comes first, so that the count and serial given here are the ones that stay. The
        // slot serves as the serial, which keeps items in different slots apart.
        Slot(slot).SetNew(unique);
        Slot(slot).count = count;
        Slot(slot).serial = uint64_t(slot);
    }

private:
    TestClient& client;
    // Optional, so that it can be made in the constructor's body, after the client has been set
    // up.
    std::optional<cltCharClient> self;
    cltPersonInfoChild* person = nullptr;
};
