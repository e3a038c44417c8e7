/*
 * Reads the corps tables once, in the constructor, and answers lookups from them: which corps a
 * kind of mercenary belongs to, its level cap, costs, pictures and skills. While LIMIT_CORPS is
 * switched off nothing is read, and lookups give the same fallback as for an unknown key.
 * RecomputeCorpsSkills joins the skill table with a person's squad and hall and writes the result
 * into his CCorpsPersonInfoClient. The loaders turn codes into kind numbers through pclLogic, so
 * its kind table has to be ready before a manager is made.
 */
#include "game/community/cltCorpsManager.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Format.h"
#include "core/Random.h"
#include "dialogs/menu/MenuEntries.h"
#include "game/battle/MagicIndex.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSolSkinManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/cltLimitManager.h"
#include "game/community/CCorpsPersonInfoClient.h"
#include "ui/CDUIControl.h"
#include "ui/ControlFillers.h"

#include <algorithm>
#include <cmath>

static constexpr int32_t kHighestCap = 200;

static bool HasCorps() { return !IsSwitchedOff(LIMIT_CORPS); }

template <class T>
static const T* Find(const std::map<int32_t, T>& rows, int32_t key)
{
    const auto found = rows.find(key);
    return found == rows.end() ? nullptr : &found->second;
}

// --- Tables ----------------------------------------------------------------------------------------------------------

cltCorpsManager::cltCorpsManager()
{
    if (!HasCorps())
        return;
    LoadKinds();
    LoadCorps();
    LoadSkills();
    LoadCosts();
}

void cltCorpsManager::LoadKinds()
{
    // One row and one code buffer are reused for the whole section; add runs per line and copies
    // the row into the map.
    CharCorpsRow row;
    char code[64];
    bool unlimited = false;
    const auto add = [&]
    {
        const int32_t kind = pclLogic->GetKindInfoSet().FindKindIndexByCode(code);
        // Kind numbers start at 1, so a code that is not found is left out instead of being stored
        // under a wrong key.
        if (kind < 1)
            return;
        // A missing cap means the highest one, and no cap exceeds it: 0 becomes 200, 250 becomes
        // 200 and 150 stays.
        row.levelCap = unlimited || row.levelCap < 1 ? kHighestCap : std::min(row.levelCap, kHighestCap);
        kinds[kind] = row;
    };
    ReadSection(u"CharInfo/CharCorps.ndt", nullptr, u"CHAR_CORPS_INFO", add, kSkipCell, code, row.corps, row.valueA,
        row.valueB, unlimited, row.levelCap, row.valueC);
}

void cltCorpsManager::LoadCorps()
{
    CorpsRow row;
    int32_t id;
    ReadSection(
        LanguagePath(u"Corp/Corps.ndt"), nullptr, u"CORPS_INFO", [&] { corps[id] = row; }, row.name, id, row.values,
        row.more);
}

void cltCorpsManager::LoadSkills()
{
    CorpsSkill skill;
    std::u16string magic, mode, kindKeys;
    const auto add = [&]
    {
        // Lines with another mode are dropped. BATTLE counts only members in the squad, while HAVE
        // also counts those in the hall; RecomputeCorpsSkills passes this on to HasMember.
        if (mode != u"HAVE" && mode != u"BATTLE")
            return;
        skill.inSquadOnly = mode == u"BATTLE";
        skill.magic = FindMagicIndex(magic.c_str());
        // The skill object is reused from line to line, so the kinds of the previous line have to
        // go first.
        skill.kinds.clear();
        // The kinds are joined by plus signs, with blanks allowed around them. NULL leaves the
        // list empty, and a code that is unknown is skipped while the others are kept.
        if (kindKeys != u"NULL")
            for (const std::u16string_view key : Split(kindKeys, u"+"))
                if (const int32_t kind =
                        pclLogic->GetKindInfoSet().FindKindIndexByWideCode(std::u16string(TrimBlanks(key)).c_str());
                    kind > 0)
                    skill.kinds.push_back(kind);
        skills.push_back(skill);
    };
    ReadSection(LanguagePath(u"Corp/CorpsMagic.ndt"), nullptr, u"CORPS_SKILLINFO", add, skill.corps, magic, skill.name,
        skill.shortName, skill.value, skill.grade, mode, skill.needed, kindKeys, skill.corpsLevel);
}

void cltCorpsManager::LoadCosts()
{
    int32_t key;
    CorpsHallRow hall;
    ReadSection(
        u"LevelUpTable/CorpsSolHallUpgradeInfo.ndt", nullptr, u"CORPS_SOLHALL_UPGRADE_INFO", [&] { halls[key] = hall; },
        key, hall.values, hall.cost, hall.more);

    // Four sections of this one file fill four maps. Key, cost and pair are shared between the
    // calls, and each callback copies them before the next line is read.
    const std::u16string costs = LanguagePath(u"CharInfo/CorpsSolClientComposeInfo.ndt");
    int64_t cost;
    Pair pair;
    ReadSection(
        costs, nullptr, u"CorpsSolComposeUpgrade", [&] { upgradeCosts[key] = cost; }, key, cost);
    ReadSection(
        costs, nullptr, u"CorpsSolComposeCompose", [&] { composeCosts[key] = cost; }, key, cost);
    ReadSection(
        costs, nullptr, u"CorpsSolComposeGradeMove", [&] { gradeMoves[key] = pair; }, key, pair.first, pair.second);
    ReadSection(
        costs, nullptr, u"CorpsSolComposeSeal", [&] { seals[key] = pair; }, key, pair.first, pair.second);
}

// --- Kinds of mercenaries --------------------------------------------------------------------------------------------

const CharCorpsRow* cltCorpsManager::GetCharCorpsRow(int32_t kind) const { return Find(kinds, kind); }

int32_t cltCorpsManager::GetCorpsOfKind(int32_t kind) const
{
    const CharCorpsRow* const row = GetCharCorpsRow(kind);
    return row ? row->corps : kNoCorps;
}

// Stricter than CollectCorpsKinds, which asks for valueA but not for valueB. A kind can therefore
// be listed for its corps and still fail here.
bool cltCorpsManager::IsCorpsKind(int32_t kind) const
{
    const CharCorpsRow* const row = GetCharCorpsRow(kind);
    return row && row->valueA >= 1 && row->valueB == 1;
}

// A kind without a row is not held back: it gets the general cap of 200.
int32_t cltCorpsManager::GetLevelCap(int32_t kind) const
{
    const CharCorpsRow* const row = GetCharCorpsRow(kind);
    return row ? row->levelCap : kHighestCap;
}

// Each kind may use its own experience table, so the cap level is looked up in the table named by
// the kind. An unknown kind gives 0.
int64_t cltCorpsManager::GetLevelCapExp(int32_t kind) const
{
    const cltKindInfo* const info = FindKindInfo(kind);
    return info ? GetLevelUpExp(info->GetExpTable(), GetLevelCap(kind)) : 0;
}

int32_t cltCorpsManager::GetValueC(int32_t kind) const
{
    const CharCorpsRow* const row = GetCharCorpsRow(kind);
    return row ? row->valueC : 0;
}

void cltCorpsManager::CollectCorpsKinds(int32_t id, std::vector<int32_t>& list) const
{
    list.clear();
    for (const auto& [kind, row] : kinds)
        if (row.corps == id && row.valueA > 0)
            list.push_back(kind);
}

// --- Corps -----------------------------------------------------------------------------------------------------------

int32_t cltCorpsManager::GetCorpsValue1(int32_t id) const
{
    const CorpsRow* const row = Find(corps, id);
    return row ? row->values[0] : 0;
}

int32_t cltCorpsManager::GetCorpsValue2(int32_t id) const
{
    const CorpsRow* const row = Find(corps, id);
    return row ? row->values[1] : 0;
}

int32_t cltCorpsManager::FindCorpsByName(const char16_t* name) const
{
    // A null name matches no row and ends in kNoCorps like an unknown one.
    for (const auto& [id, row] : corps)
        if (name && row.name == name)
            return id;
    return kNoCorps;
}

void cltCorpsManager::CollectCorpsIds(std::vector<int32_t>& list) const
{
    list.clear();
    for (const auto& [id, row] : corps)
        list.push_back(id);
}

bool cltCorpsManager::SetCorpsPicture(CDUIControl* control, int32_t id, bool tall) const
{
    constexpr int32_t width = 331, height = 367, tallHeight = 476;
    const CorpsRow* const row = Find(corps, id);
    if (!row || !control)
        return false;
    control->SetTexture(Format(u"NGImg/CorpsImage%d.tga", row->values[2]).c_str());
    // The pictures stand side by side in one texture: values[2] picks the file and values[3] the
    // column. Column 2 spans 662 to 993.
    const int32_t left = row->values[3] * width;
    control->SetTextureRect({ left, 0, left + width, tall ? tallHeight : height });
    return true;
}

void cltCorpsManager::SetCorpsEmblem(CDUIControl* control, int32_t id, int32_t value) const
{
    constexpr int32_t columns = 4, width = 237, height = 183;
    // Ten points make one step, held within 0 to 9: 47 gives 4, and 100 still gives 9. For an
    // unknown corps the control is left as it is.
    if (Find(corps, id))
        SetStripCell(control, std::clamp(value / 10, 0, 9), columns, columns, width, height,
            Format(u"Dui/image/image_237x183_GunDan_011_%02d.tga", id).c_str());
}

// --- Costs -----------------------------------------------------------------------------------------------------------

int64_t cltCorpsManager::GetComposeCost(int32_t key, int32_t level) const
{
    constexpr int32_t expTable = 3;
    const int64_t* const cost = Find(composeCosts, key);
    // Each level above the first adds a twentieth of the base cost, plus 0.4 of the experience for
    // the level below. At level 21 a base of 1000 counts as 2000 before that experience is added.
    // The two parts are cut to whole numbers separately.
    return cost ? int64_t((1 + (level - 1) / 20.0) * double(*cost)) +
                      int64_t(0.4 * double(GetLevelUpExp(expTable, level - 1))) // who was trained is worth more
                : 0;
}

// A missing row gives -1, so that it differs from a cost of 0. GetComposeCost gives 0 instead.
int64_t cltCorpsManager::GetUpgradeValue(int32_t key) const
{
    const int64_t* const cost = Find(upgradeCosts, key);
    return cost ? *cost : -1;
}

int32_t cltCorpsManager::GetSealValue1(int32_t key) const
{
    const Pair* const seal = Find(seals, key);
    return seal ? seal->first : -1;
}

int32_t cltCorpsManager::GetSealValue2(int32_t key) const
{
    const Pair* const seal = Find(seals, key);
    return seal ? seal->second : -1;
}

const CorpsHallRow* cltCorpsManager::GetHallRow(int32_t key) const { return Find(halls, key); }

// The map is sorted by key, so the last entry has the greatest one.
int32_t cltCorpsManager::GetMaxHallKey() const { return halls.empty() ? 0 : halls.rbegin()->first; }

int64_t cltCorpsManager::GetSquareRootRule(int32_t a, int64_t b)
{
    // With a = 3 and b = 16 this is 9 * 4 = 36. The product is formed in double so that a * a
    // cannot overflow an int32_t, and a negative b counts as 0 because it has no real root.
    return int64_t(double(a) * a * std::sqrt(double(std::max<int64_t>(b, 0))));
}

// --- Skills ----------------------------------------------------------------------------------------------------------

const CorpsSkill* cltCorpsManager::FindSkillByMagic(int32_t magic) const
{
    const auto found = std::ranges::find(skills, magic, &CorpsSkill::magic);
    return found == skills.end() ? nullptr : &*found;
}

const CorpsSkill* cltCorpsManager::FindFirstSkillOfCorps(int32_t id) const
{
    const auto found = std::ranges::find(skills, id, &CorpsSkill::corps);
    return found == skills.end() ? nullptr : &*found;
}

int32_t cltCorpsManager::CountCorpsMembers(int32_t id, CharSlot person) const
{
    const cltPersonInfoChild* const info = FindPerson(person);
    int32_t count = 0;
    // Counts the squad only, not the hall. An unknown person or an id outside the corps keeps the
    // loop from starting and gives 0.
    for (int32_t place = 0; info && id >= 0 && id < kCorps && place < cltPersonInfo::kSquad; place++)
        count += info->GetSol(place)->IsUsed() && GetCorpsOfKind(info->GetSol(place)->GetKind()) == id;
    return count;
}

// A later grade of the same mercenary counts for the earlier ones.
static bool IsSameFamily(const cltSolInfo& member, int32_t kind)
{
    const cltKindInfo *const own = member.GetKindInfo(), *const wanted = FindKindInfo(kind);
    // Later grades are told by their higher kind number, so the rule relies on kinds of a family
    // being numbered in order of grade. Family and flags must both match; a higher number alone is
    // not enough.
    return own && wanted && member.GetKind() >= kind && own->GetFamily() == wanted->GetFamily() &&
           own->GetAtbFlags() == wanted->GetAtbFlags();
}

// Looks through the squad first and then, if inHall is set, through the places of the hall.
bool cltCorpsManager::HasMember(CharSlot person, int32_t kind, bool inHall) const
{
    const cltPersonInfoManager& persons = pclLogic->GetPersonInfoManager();
    for (int32_t place = 0; place < cltPersonInfo::kSquad; place++)
        if (const cltSolInfo* const member = persons.GetSolInfo(person, place); member && IsSameFamily(*member, kind))
            return true;
    for (int32_t place = 0; inHall && place < cltPersonInfoManager::kCorpsHallPlaces; place++)
        if (const cltStoredSolInfo* const stored = persons.GetSecondTableEntry(person, place);
            stored && IsSameFamily(*stored, kind))
            return true;
    return false;
}

void cltCorpsManager::RecomputeCorpsSkills(CharSlot person, int32_t id) const
{
    cltPersonInfoChild* const info = FindPerson(person);
    if (!info)
        return;
    CCorpsPersonInfoClient& own = info->GetCorpsInfo();
    // AddActiveSkill only raises values, so without clearing first a skill would outlive the
    // members it depended on.
    own.ClearActiveSkills();
    // A skill becomes active when the corps has the level and enough of the listed kinds are
    // present. Kinds are counted, not members: two mercenaries of one kind count once, but a later
    // grade can stand for several earlier kinds of its family. With needed 0 the level alone
    // decides.
    for (const CorpsSkill& skill : skills)
        if (skill.corps == id && skill.corpsLevel <= own.GetSlot(id).level &&
            std::ranges::count_if(
                skill.kinds, [&](int32_t kind) { return HasMember(person, kind, !skill.inSquadOnly); }) >= skill.needed)
            own.AddActiveSkill(skill.magic, skill.value, skill.grade);
}

// Only the player's own skins are known here. Members of special types get a fifth.
int32_t cltCorpsManager::GetCorpsBonus(
    const cltCharCommon* owner, const cltSolInfo& member, int32_t index, bool reduced) const
{
    constexpr int32_t share = 5;
    if (!owner || owner != FindOwnChar())
        return 0;
    const int32_t bonus = pclLogic->GetSolSkinInfo().GetBonus(member.GetSkin(), index);
    // The division drops the remainder: a bonus of 12 becomes 2, and one below 5 becomes 0.
    return reduced ? bonus / share : bonus;
}

// --- Alarm ---------------------------------------------------------------------------------------------------------

int32_t cltCorpsManager::GetRandomAlarmKind() const
{
    // The choice is made among the kinds that pass IsCorpsKind, gathered anew on each call. If
    // there are none the result is 0, which is no valid kind.
    std::vector<int32_t> allowed;
    for (const auto& [kind, row] : kinds)
        if (IsCorpsKind(kind))
            allowed.push_back(kind);
    return allowed.empty() ? 0 : allowed[size_t(RandomBelow(int32_t(allowed.size())))];
}

// --- Windows ---------------------------------------------------------------------------------------------------------

void cltCorpsManager::ToggleCorpsDialog() const
{
    // This number is an entry of the character menu; inside this method it hides the map of the
    // same name.
    constexpr int32_t corps = 2;
    RunMenuEntry(kMenuCharacter, corps);
}

void cltCorpsManager::RequestCorpsRefresh() const
{
    constexpr uint16_t request = 3103;
    constexpr int32_t corpsData = 25;
    // Nothing is sent while the player has no character.
    if (cltCharClient* const own = FindOwnChar())
        own->SendMsg(cltMsg(request, sizeof corpsData, &corpsData));
}
