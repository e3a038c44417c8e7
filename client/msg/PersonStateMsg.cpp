// The player's person and the characters around him, kept as the server sees them. Most messages are one value.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/battle/CFBubbleGageDlg.h"
#include "dialogs/event/FMapBuffEventDlg.h"
#include "dialogs/mercenary/CFFortuneInfoDlg.h"
#include "dialogs/mercenary/CFMyBuffInfoDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "dialogs/mercenary/CFSkillInfoDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/world/CFSwimTimer.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/KindIndexHash.h"
#include "game/char/LevelTables.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/AttackWords.h"
#include "game/common/BuffTable.h"
#include "game/event/cltMapBufEventInfo.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/ItemCollectState.h"
#include "game/quest/QuestAlarmManager.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltSystemNPCInfo.h"
#include "net/GameRequest.h"
#include "net/MsgBody.h"
#include "net/records/PersonState.h"
#include "net/records/Titles.h"
#include "present/ShapeRequest.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/cltDUIManager.h"

#include <cstring>
#include <optional>

// Applies what the server tells about the player and the characters around him to the client's
// copies, then refreshes the dialogs and figures that show them. Single values go through one
// table keyed by message type, while skills, buffs and goods have handlers of their own. Changes
// of looks and kind share a path through the house guest, the character on the map and the figure
// in battle. Data is stored before anything is redrawn. A handler that finds its body or its
// target absent generally leaves the state alone.
template <class T, size_t N>
static T FromBytes(const std::byte (&bytes)[N])
{
    // A record field whose size differs from T stops the build here. Copying the bytes avoids
    // reading them through a pointer of another type or a wrong alignment.
    static_assert(sizeof(T) == N);
    T value;
    std::memcpy(static_cast<void*>(&value), bytes, N);
    return value;
}

// --- One value of the own character or person ---

struct StoredValue
{
    // The key by which the shared handler finds the row.
    uint16_t type;
    // Takes references, so the caller must have found both character and person, even for a row
    // that uses only one of them.
    void (*store)(cltCharClient& self, cltPersonInfoChild& person, const cltMsg& msg);
};

// The setter is a template argument and not a captured value, so each instance is a plain function
// that fits the pointer in the table. A body that cannot be read as T leaves the old value.
template <class T, void (cltCharCommon::*set)(T)>
static void ToCharacter(cltCharClient& self, cltPersonInfoChild&, const cltMsg& msg)
{
    if (const auto value = msg.Body<T>())
        (self.*set)(*value);
}

// Quests, specializations and goods are for some heroes only, and those of another kind are not told as a level is.
static void OnOtherHero()
{
    // Runs after a change of the jumping state and at the end of the player's own transformation,
    // once the new value or kind is stored, since what is reloaded and checked here depends on the
    // hero.
    GetSystemNPCInfo().Load(true);
    pclClient->GetQuestManager().GetAlarms().CheckQuestAlarms();
    pclClient->GetDUIManager().Refresh(Follows::Level);
}

static void StoreJumping(cltCharClient& self, cltPersonInfoChild&, const cltMsg& msg)
{
    // The old value is read before it is overwritten, because the reloads are due only on a real
    // change: 0 to 1 triggers them, 1 to 1 does not.
    const uint8_t before = self.GetJumping();
    self.SetJumping(msg.Records<uint8_t>(0, 1)[0]);
    if (self.GetJumping() != before)
        OnOtherHero();
}

// Hands each key and value to the given function. The count comes from the message and is capped
// at the length of the arrays, so a larger one cannot read past them. A missing body, or a count
// of zero or less, stores nothing.
static void StorePairs(const cltMsg& msg, auto store)
{
    const auto pairs = msg.Body<CountedKeys>();
    for (int32_t i = 0; pairs && i < std::min<int32_t>(pairs->count, std::size(pairs->keys)); ++i)
        store(pairs->keys[i], pairs->values[i]);
}

// Each row needs its type registered for the shared handler below as well, or its message never
// reaches the row. Types must be unique, because the search stops at the first match.
static constexpr StoredValue kStoredValues[] = {
    { GAMEMSG_RESPONSE_CREATEKIND, ToCharacter<int32_t, &cltCharCommon::SetCreateKind> },
    { GAMEMSG_RESPONSE_JUMPINGINFO, StoreJumping },
    { GAMEMSG_RESPONSE_USEWILL, ToCharacter<int32_t, &cltCharCommon::UseWill> },
    { GAMEMSG_RESPONSE_SETWILL, ToCharacter<int32_t, &cltCharCommon::SetWill> },
    { GAMEMSG_RESPONSE_ISSTARTEVENT,
        [](cltCharClient& self, cltPersonInfoChild&, const cltMsg& msg)
        {
            // The body is read by offsets: four bytes of value first, then the mark as a single
            // byte at offset 4.
            self.SetStartEvent(msg.Records<int32_t>(0, 1)[0]);
            self.SetStartEventMark(msg.Records<uint8_t>(4, 1)[0]);
        } },
    { GAMEMSG_RESPONSE_SHUTDOWNALARM,
        [](cltCharClient& self, cltPersonInfoChild&, const cltMsg& msg)
        {
            auto& alarm = self.GetShutdownAlarm();
            alarm.warning = msg.Records<uint8_t>(0, 1)[0];
            // The client's own clock is noted at arrival, so time since the warning can be
            // measured without a time from the server. The state is fixed at 1 here, while the
            // compulsion message brings its own.
            alarm.arrival = pclClient->GetClock();
            alarm.state = 1;
        } },
    { GAMEMSG_RESPONSE_COMPULSIONSHUTDOWNALARM,
        [](cltCharClient& self, cltPersonInfoChild&, const cltMsg& msg)
        {
            // One byte at offset 0 and the state at offset 4; the three bytes between are skipped.
            self.GetShutdownAlarm().compulsion = msg.Records<uint8_t>(0, 1)[0];
            self.GetShutdownAlarm().state = msg.Records<int32_t>(4, 1)[0];
        } },
    { GAMEMSG_RESPONSE_PACKITEM_USE_INFO,
        [](cltCharClient& self, cltPersonInfoChild&, const cltMsg& msg)
        {
            // Key first, then count: the single form of the list that the next row reads.
            if (const auto pair = msg.Body<std::array<int32_t, 2>>())
                self.SetPackOpenCount((*pair)[0], (*pair)[1]);
        } },
    { GAMEMSG_RESPONSE_PACKITEM_USE_INFO_ALL, [](cltCharClient& self, cltPersonInfoChild&, const cltMsg& msg)
        { StorePairs(msg, [&](int32_t key, int32_t count) { self.SetPackOpenCount(key, count); }); } },
    { GAMEMSG_RESPONSE_CONFIRMREWARD_INFO_ALL, [](cltCharClient& self, cltPersonInfoChild&, const cltMsg& msg)
        { StorePairs(msg, [&](int32_t key, int32_t value) { self.SetConfirmReward(key, value); }); } },
    { GAMEMSG_RESPONSE_UPDATEBIRTHSTATE, [](cltCharClient&, cltPersonInfoChild& person, const cltMsg& msg)
        { person.SetBirthState(msg.Records<uint8_t>(0, 1)[0]); } },
    { GAMEMSG_RESPONSE_PERSON_BATTLERANK,
        [](cltCharClient&, cltPersonInfoChild& person, const cltMsg& msg)
        {
            const auto values = msg.Records<int32_t>(0, 2);
            person.GetBattleRank() = { values[0], values[1] };
        } },
    { GAMEMSG_RESPONSE_LEAGUECLASSINFOALL,
        [](cltCharClient&, cltPersonInfoChild& person, const cltMsg& msg)
        {
            // All five classes are replaced together, each at the index it has in the message.
            const auto classes = msg.Records<cltPersonInfoChild::LeagueClass>(0, 5);
            for (int32_t i = 0; i < 5; ++i)
                *person.GetLeagueClass(i) = classes[size_t(i)];
        } },
};

// Serves all rows of the table, picking one by the type of the message. Nothing is stored without
// a character, a person and a body that is not empty, so the row functions do not check for these
// again.
ON_GAMEMSG(GAMEMSG_RESPONSE_CREATEKIND)
{
    cltCharClient* const self = FindOwnChar();
    cltPersonInfoChild* const person = FindOwnPerson();
    const auto entry = std::ranges::find(kStoredValues, msg.GetType(), &StoredValue::type);
    if (self && person && entry != std::end(kStoredValues) && msg.BodySize())
        entry->store(*self, *person, msg);
}
// The types from here on run the handler above. A new row in the table needs a line here too.
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_JUMPINGINFO, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_USEWILL, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_SETWILL, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_ISSTARTEVENT, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_SHUTDOWNALARM, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_COMPULSIONSHUTDOWNALARM, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PACKITEM_USE_INFO, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PACKITEM_USE_INFO_ALL, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_CONFIRMREWARD_INFO_ALL, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_UPDATEBIRTHSTATE, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PERSON_BATTLERANK, GAMEMSG_RESPONSE_CREATEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_LEAGUECLASSINFOALL, GAMEMSG_RESPONSE_CREATEKIND);

ON_GAMEMSG(GAMEMSG_RESPONSE_CHECK_CLIENTCLOCK)
{
    // The arrival of the message is the whole signal; its body is not read.
    if (cltCharClient* const self = FindOwnChar())
        self->StartClockCheck();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ISINWATER)
{
    constexpr int32_t breath = 20; // seconds
    const auto inWater = msg.Body<int32_t>();
    cltCharClient* const self = FindOwnChar();
    if (!inWater || !self)
        return;
    // Zero stands for not swimming, so leaving the water also wipes the old start.
    self->SetSwimStart(*inWater ? GetClock() : 0);
    // Entering the water opens the timer if needed. Leaving it only reaches for one that exists,
    // so that no dialog is opened just to be stopped.
    if (auto* const timer = *inWater ? GetOrOpenDialog<CFSwimTimer>() : GetDialog<CFSwimTimer>())
        timer->Start(breath, *inWater);
}

// --- Skills, buffs, levels, goods ---

static void RefreshMagics()
{
    // The tab is refreshed only in an open dialog, but the action menu in either case.
    if (auto* const dialog = pclClient->GetDialog<CFSkillInfoDlg>())
        dialog->RefreshTab(CFSkillInfoDlg::kMagics, false);
    pclClient->RefreshActionMode(); // in both sorts of battles the menu shows them
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_SKILL)
{
    const auto skills = msg.Body<MemberSkills>();
    cltPersonInfoChild* const self = FindOwnPerson();
    // One null check below covers three failures: no readable body, no own person, or no member at
    // that place.
    cltSolInfo* const sol = skills && self ? self->GetSol(skills->place) : nullptr;
    if (!sol)
        return;
    // The message brings all five slots, so each one is overwritten and no old skill remains.
    const auto slots = FromBytes<std::array<SolSkillSlot, 5>>(skills->skills);
    for (int32_t i = 0; i < 5; ++i)
        *sol->GetSkill(i) = slots[size_t(i)];
    RefreshMagics();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_ONESKILL)
{
    const auto skill = msg.Body<MasterSkill>();
    cltPersonInfoChild* const self = FindOwnPerson();
    // Changes one slot of the master, where the handler above replaces a member's whole set. The
    // refresh after it runs even if no slot was found.
    if (SolSkillSlot* const slot = skill && self ? self->GetMaster().GetSkill(skill->slot) : nullptr)
        *slot = FromBytes<SolSkillSlot>(skill->skill);
    RefreshMagics();
}

static void RefreshFortune()
{
    RefreshDialog<CFPersonalInfoDlg>();
    RefreshDialog<CFFortuneInfoDlg>();
}

// Of the kinds that exclude each other one is in effect.
static void TakeGroup(cltPersonInfoChild& self, int32_t kind)
{
    // Kinds without a group and kinds not in effect are passed over, so this may be called for any
    // kind. The slot is simply overwritten: if 3 and 7 share a group and both are in effect, the
    // later call decides.
    const cltBuffKindTable& kinds = pclClient->GetCharManager().GetBuffKinds();
    if (kinds.HasFlag(kind, BuffKind::Grouped) && self.HasBuff(kind))
        self.GetBuffs().SetGroupSlot(kinds.GetGroup(kind), kind);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETTIMERFUNC)
{
    const auto entry = msg.Body<BuffEntry>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!entry || !self)
        return;
    // The entry goes in before the group is looked at, because that step asks whether the person
    // has the buff.
    self->GetBuffs().SetBuffEntry(entry->kind, *entry);
    TakeGroup(*self, entry->kind);
    RefreshFortune();
}

// Reads the entries from the given offset: 0 when they are the whole body, or behind the timed
// buffs when both come in one message.
static void TakeServices(cltPersonInfoChild& self, const cltMsg& msg, int32_t offset)
{
    std::vector<BuffEntry> entries;
    for (const BuffEntry entry : msg.Records<BuffEntry>(offset, cltBuffInfo::kKinds))
        entries.push_back(entry);
    // With no entries the present buffs stay as they are; they are not cleared.
    if (entries.empty())
        return;
    self.GetBuffs().LoadEntries(entries);
    // Goes through all kinds, not just those received. As it counts upwards, the highest kind in
    // effect in a group ends up in its slot.
    for (int32_t kind = 0; kind < cltBuffInfo::kKinds; ++kind)
        TakeGroup(self, kind);
    RefreshFortune();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GETALLTIMERFUNC)
{
    if (cltPersonInfoChild* const self = FindOwnPerson())
        TakeServices(*self, msg, 0);
}

// What strengthens the player, and behind it his services.
ON_GAMEMSG(GAMEMSG_RESPONSE_BUFFINFO)
{
    cltCharClient* const self = FindOwnChar();
    cltPersonInfoChild* const person = FindOwnPerson();
    if (!self || !person)
        return;
    // Counts up for every record, even where no slot is found, so that records and slots stay in
    // step.
    int32_t place = 0;
    for (const TimedBuff& buff : msg.Records<TimedBuff>(0, cltCharCommon::kTimedBuffs))
        if (TimedBuff* const own = self->GetTimedBuff(place++))
            *own = buff;
    // The services start behind the full block of timed buffs, so the offset comes from its fixed
    // size and not from how many records were read.
    TakeServices(*person, msg, cltCharCommon::kTimedBuffs * int32_t(sizeof(TimedBuff)));
    if (auto* const buffs = OpenHidden<CFMyBuffInfoDlg>())
        buffs->OnBuffInfo();
    if (auto* const window = GetDialog<CFPersonalInfoDlg>())
    {
        window->GetAssets()->ShowFruitTip();
        window->GetAssets()->FillBuffList();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETTIMERFUNCATB)
{
    const auto change = msg.Body<BuffFlags>();
    cltPersonInfoChild* const self = FindOwnPerson();
    const BuffEntry* const entry = change && self ? self->GetBuffs().GetBuffEntry(change->kind) : nullptr;
    if (!entry)
        return;
    // The stored entry is read only, so a copy gets the new flags and goes back through the same
    // setter as a whole entry. The other fields keep their values.
    BuffEntry changed = *entry;
    changed.flags = change->flags;
    self->GetBuffs().SetBuffEntry(change->kind, changed);
    // The refresh is left out in one case: the person has a sub kind above 0 and its record holds
    // a nonzero value for this buff. With sub kind 0 the table is not consulted and the dialogs
    // are refreshed.
    if (self->GetBuffSubKind() <= 0 || !GetBuffSubRecords().GetValue(self->GetBuffSubKind(), change->kind))
        RefreshFortune();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LEVELUPTABLE) { SetLevelUpTable(BodyOf(msg)); }

ON_GAMEMSG(GAMEMSG_RESPONSE_LEVELUPTABLEPART) { SetLevelUpTablePart(BodyOf(msg)); }

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_BANK)
{
    const auto bank = msg.Body<BankState>();
    if (cltPersonInfoChild* const self = bank ? FindOwnPerson() : nullptr)
        self->SetBankMoney(bank->money);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETPERSONEVENTINFO)
{
    const auto event = msg.Body<PersonEvent>();
    cltPersonInfoChild* const self = event ? FindOwnPerson() : nullptr;
    // An unknown event gives no record and is dropped. The copy is bounded by the message's
    // values, so the record must have room for at least that many.
    if (cltPersonInfo::EventRecord* const record = self ? self->GetEventRecord(event->event) : nullptr)
        std::ranges::copy(event->values, record->values.begin());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETEXTRAINVENINFO)
{
    const auto rent = msg.Body<ExtraBagRent>();
    cltPersonInfoChild* const self = rent ? FindOwnPerson() : nullptr;
    // Null for a missing body, person or bag, in which case the dialog is not refreshed either.
    HourPeriod* const period = self ? self->GetExtraBagPeriod(rent->bag) : nullptr;
    if (!period)
        return;
    *period = { rent->start, rent->hours };
    RefreshDialog<CFSolInvenAllDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AGE)
{
    if (const auto age = msg.Body<uint8_t>())
        SetAgeGrade(*age);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MAPBUFEVENT_CONFIG)
{
    const auto isOn = msg.Body<uint8_t>();
    if (!isOn)
        return;
    GetMapBuffEvents().Switch(*isOn);
    RefreshDialog<FMapBuffEventDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_MARKET)
{
    const auto block = msg.Body<MarketBlock>();
    if (cltPersonInfoChild* const self = block ? FindOwnPerson() : nullptr)
        self->SetSaleItems(*block);
}

// --- Looks ---

static cltBattleChar* FindFigure(const cltCharClient& character, int32_t place)
{
    // Place 0 is the character himself, other places are his members. Outside battle the result is
    // null, so callers must check it.
    return character.IsInBattle() ? pclClient->GetBattleChars().FindFigure(character.GetSlot(), place) : nullptr;
}

// A guest in the house has a figure of his own there. The player's is made anew with his looks.
static void DressGuest(CharId charId)
{
    // Only slots above the own one are dressed here, which leaves out the player's figure and any
    // lower result of the search.
    const cltHousingCharManager& people = pclClient->GetHousingChars();
    const int32_t slot = people.FindPersonSlot(charId);
    if (slot > cltHousingCharManager::kOwnSlot)
        people.GetChar(slot)->DressAnew();
}

static void RefreshFigures(cltCharClient& character)
{
    // The same person may be drawn in the house, on the map and in battle, so all three are
    // renewed. New looks must be stored before this is called.
    DressGuest(character.GetCharUnique());
    character.RefreshAppearance(true);
    if (cltBattleChar* const figure = FindFigure(character, 0))
        figure->ApplyAppearance();
}

using Looks = cltPersonInfo::Looks;

// Writes only the body: head, hair, hair map and skin from shapes 0 to 3, then the size. The rest
// of the appearance is kept, so it must be called on a filled one.
static void TakeLooks(cltCharAppearance& worn, const Looks& looks)
{
    worn.head = looks.shapes[0];
    worn.hair = looks.shapes[1];
    worn.hairMap = looks.shapes[2];
    worn.skin = looks.shapes[3];
    worn.size = looks.size;
}

// What a supper has made of a guest stays.
static bool IsHimself(int32_t kind)
{
    // A kind without an entry counts as himself. Only a known kind that lacks the hero flag is
    // protected from being overwritten.
    const cltKindInfo* const info = FindKindInfo(kind);
    return !info || info->HasAtbFlag(KindFlag::HERO);
}

// A guest in the house, who may be on no map that the player sees. False when nobody like him is there.
static bool TransformGuest(CharId charId, int32_t kind, const std::optional<Looks>& looks)
{
    cltHousingManagerClient& house = pclClient->GetHousingManager();
    cltHousingCharManager& people = pclClient->GetHousingChars();
    // The position is changed in place through the pointer, unlike the visitor below, who is
    // copied, altered and set again.
    if (HouseCharPosition* const position = house.FindCharPosition(charId); position && IsHimself(position->kind))
        position->kind = kind;
    if (const HouseVisitor* const known = looks ? house.FindVisitor(charId) : nullptr)
    {
        HouseVisitor visitor = *known;
        // The appearance is kept as raw bytes and this is a typed copy of them, so the new looks
        // are lost unless they are copied back before the visitor is set.
        auto worn = visitor.figure.Appearance<cltCharAppearance>();
        TakeLooks(worn, *looks);
        std::memcpy(visitor.figure.appearance, &worn, sizeof worn);
        house.SetVisitor(visitor);
    }
    const int32_t slot = people.FindPersonSlot(charId);
    const cltHousingCharInfo* const guest = slot > cltHousingCharManager::kOwnSlot ? people.GetChar(slot) : nullptr;
    if (guest && IsHimself(guest->GetKind()))
        people.ChangeKind(slot, kind);
    // True for any guest with a figure, even one whose kind was left alone, so the sound and light
    // still play for him.
    return guest;
}

static constexpr int16_t kTransformed = 40; // sound

static void Transform(CharId charId, int32_t kind, const std::optional<Looks>& looks)
{
    // The house comes first and without conditions, because a guest may have no character on the
    // map. Only if neither is found does the function end without sound or light.
    const bool isGuest = TransformGuest(charId, kind, looks);
    cltCharClient* const character = pclClient->FindCharacterById(charId);
    cltPersonInfoChild* const person = character ? character->GetPersonInfo() : nullptr;
    if (!person && !isGuest)
        return;
    if (person && looks) // others are dressed from a copy of their own
    {
        // The looks are held twice, in the person and in the character's appearance, and both must
        // agree before the figures are dressed.
        person->GetLookValues() = *looks;
        TakeLooks(character->GetAppearance(), *looks);
    }
    if (person)
    {
        // The order matters: the model is made from the new kind, and only then are looks put on
        // it. Dressing first would be lost with the old model.
        character->SetKind(kind);
        character->RecreateModel();
        RefreshFigures(*character);
    }
    pclClient->QueueEffectSound(kTransformed);
    const int32_t light = GetEffectIndex(u"EFT_CAST_LIGHT");
    // The light plays on the figure in the house if there is one, and only otherwise on the
    // character on the map, so it is not seen twice.
    if (!pclClient->GetHousingChars().PlayEffectOnPerson(charId, light) && character)
        pclClient->GetEffectManager().PlayEffect(character->GetChar3DKey(), light, true);
    // What follows concerns the player's own dialogs and quests, so the change of another
    // character ends here.
    if (!character || character != FindOwnChar())
        return;
    const cltKindInfo* const info = FindKindInfo(kind);
    if (info && info->GetWeaponType() != WeaponType::Whip)
        pclClient->CloseDialog(CFBubbleGageDlg::kId); // only they win bubbles
    OnOtherHero();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHANGEKIND)
{
    const auto change = msg.Body<KindChange>();
    // A kind outside the hero range is dropped before anything is touched.
    if (!change || !IsHeroKindIndex(change->kind))
        return;
    std::optional<Looks> looks;
    // The body is read again as the longer record, but never for a plain change of kind. Each of
    // the first two figures packs two shapes, low half first: 0x00020005 gives head 5 and hair 2.
    // If the longer record cannot be read, only the kind changes.
    if (const auto shape = msg.Body<ShapeChange>(); shape && msg.GetType() != GAMEMSG_RESPONSE_CHANGEKIND)
        looks = { { int16_t(shape->figure1), int16_t(shape->figure1 >> 16), int16_t(shape->figure2),
                      int16_t(shape->figure2 >> 16) },
            shape->figure3 };
    Transform(change->charId, change->kind, looks);
    RefreshDialog<CFSolEquipInven>();
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_HERONEXTGRADE, GAMEMSG_RESPONSE_CHANGEKIND);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_CHANGESHAPE, GAMEMSG_RESPONSE_CHANGEKIND);

ON_GAMEMSG(GAMEMSG_RESPONSE_CHANGETRIBE)
{
    const auto change = msg.Body<TribeChange>();
    if (!change || !IsHeroKindIndex(change->kind))
        return;
    // Place 0 is the hero himself, who takes the full path with new looks. Any other place is a
    // member, for whom only the kind is stored.
    if (change->place == 0)
    {
        // Entry 4 is the size; the shapes are copied from the front of the same array.
        Looks looks{ .size = change->looks[4] };
        std::copy_n(change->looks, std::size(looks.shapes), looks.shapes);
        Transform(change->charId, change->kind, looks);
    }
    else
    {
        cltCharClient* const character = FindCharacterById(change->charId);
        cltPersonInfoChild* const person = character ? character->GetPersonInfo() : nullptr;
        cltSolInfo* const member = person ? person->GetSol(change->place) : nullptr;
        if (!member)
            return;
        member->SetKind(change->kind);
        QueueEffectSound(kTransformed);
        // The sound is played in any case, but only a member in battle has a figure to dress and
        // light up.
        if (cltBattleChar* const figure = FindFigure(*character, change->place))
        {
            figure->ApplyAppearance();
            figure->PlayEffect(u"EFT_CAST_LIGHT");
        }
    }
    RefreshDialog<CFSolEquipInven>();
}

// Only others are told so of their members; the player's own change with their items.
ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONSOLSHAPEINFO)
{
    const auto shape = msg.Body<MemberShape>();
    cltCharClient* const character = shape ? FindCharacterById(shape->charId) : nullptr;
    cltBattleChar* const figure =
        character && character->GetSlot() != kOwnSlot ? FindFigure(*character, shape->place) : nullptr;
    if (!figure)
        return;
    // The held items are stored before the figure is dressed, so that dressing can take the new
    // ones.
    GetBattleManager().SetMemberHeld(figure->GetFormation(), shape->place, shape->shapes[0], shape->shapes[1]);
    figure->ApplyAppearance();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETSHOWSHAPE)
{
    const auto shown = msg.Body<ShownParts>();
    cltCharClient* const character = shown ? FindCharacterById(shown->charId) : nullptr;
    if (!character || !character->GetPersonInfo())
        return;
    auto& person = *character->GetPersonInfo();
    // The mask keeps unknown bits of the message out of the flags. The chosen bit is added each
    // time, so hiding all parts is stored as that bit alone and not as 0.
    person.SetShowFlags(kShowChosen | (shown->parts & kShowAll));
    RefreshFigures(*character);
    RefreshDialog<CFSolEquipInven>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONALLSHAPEINFO)
{
    const auto shown = msg.Body<ShownAppearance>();
    // The visitor's record and the character are updated independently, as a person may be known
    // as either or both. The record is set before the guest is dressed.
    if (const HouseVisitor* const known = shown ? GetHousingManager().FindVisitor(shown->charId) : nullptr)
    {
        HouseVisitor visitor = *known;
        std::ranges::copy(shown->appearance, visitor.figure.appearance);
        GetHousingManager().SetVisitor(visitor);
        DressGuest(shown->charId);
    }
    cltCharClient* const character = shown ? FindCharacterById(shown->charId) : nullptr;
    // The own appearance is replaced only when the message says so; otherwise it would overwrite
    // what the player wears here.
    if (!character || (character->GetSlot() == kOwnSlot && !shown->forOwn))
        return;
    character->GetAppearance() = FromBytes<cltCharAppearance>(shown->appearance);
    RefreshFigures(*character);
}

// --- Told in a line ---

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONPCROOMINFO)
{
    static constexpr struct
    {
        int32_t kind;
        // A kind may have several rows, so the loop below does not stop at a match: 0 tells three
        // lines in this order, 4 tells one, and an unlisted kind such as 2 tells none.
        TextId text;
    } texts[] = { { 0, NotifyText(1047) }, { 0, NotifyText(1048) }, { 0, NotifyText(1049) }, { 1, NotifyText(1014) },
        { 4, NotifyText(3053) }, { 5, NotifyText(3054) }, { 6, NotifyText(3055) }, { 7, NotifyText(3056) },
        { 102, NotifyText(3057) } };
    static constexpr struct
    {
        int32_t kind;
        // These are literal texts and not numbers of the text table: kinds 8, 9 and 10 warn 30, 10
        // and 5 minutes ahead.
        const char16_t* text;
    } warnings[] = { { 8, u"30분 후 셧다운제에 의해 게임이용이 불가능합니다." },
        { 9, u"10분 후 셧다운제에 의해 게임이용이 불가능합니다." },
        { 10, u"5분 후 셧다운제에 의해 게임이용이 불가능합니다." } };

    // The order and types of the fields are the message's layout. Alignment puts the kind at
    // offset 4, behind the single byte.
    struct Grade
    {
        uint8_t isTold;
        int32_t kind;
    };
    const auto grade = msg.Body<Grade>();
    if (!grade || grade->isTold != 1)
        return;
    const int32_t kind = grade->kind;
    const auto tell = [&](const char16_t* text)
    {
        AddChatMessage(u"", text, 0);
        ShowLine(text, kLineRed);
    };
    for (const auto& entry : texts)
        if (entry.kind == kind)
            tell(entry.text.Get());
    for (const auto& entry : warnings)
        if (entry.kind == kind)
            tell(entry.text);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CUSTOM_SHAPE_SET)
{
    const auto values = msg.Body<std::array<int32_t, 2>>();
    if (!values)
        return;
    const int32_t result = (*values)[1];
    // Only the second value is used. 0 is the one success and is shown in gold; 2 and 4 have texts
    // of their own, and anything else, such as 3, gets 3285 in red.
    const int32_t text = result == 0 ? 3286 : result == 2 ? 3284 : result == 4 ? 3292 : 3285;
    ShowLine(NotifyText(text), result == 0 ? kLineGold : kLineRed);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATE_KZMILEAGE_SYNC) { KeepMsg(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_KZMILEAGEBUFFUSE)
{
    QueueEffectSound(4);
    ShowLine(NotifyText(2924));
    SendMsg(cltMsg(BuffsRequest::kType, BuffsRequest())); // what he has bought works from now on
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RECOMMENDREWARDEXPTRAVEL)
{
    // Answers by sending the same two values back unchanged.
    if (const auto values = msg.Body<std::array<int32_t, 2>>())
        SendMsg(cltMsg(GAMEMSG_REQUEST_RECOMMENDREWARDEXPTRAVEL, *values));
}
