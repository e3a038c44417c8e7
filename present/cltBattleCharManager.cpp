/*
 * Keeps a fixed row of figures for those who take part in a battle, hands out their numbers, and
 * turns the battle's state into what the player sees. The number ties everything together: active,
 * situations, shownMarks and hiding run parallel to chars, and an empty id means nobody. Action
 * lets the figures act, drops those that are through and then steps the camera shot.
 * SetSituationFlag gathers bits, and ActionBattleCharSituation turns them into effects by
 * comparing them with the marks already shown.
 */
#include "present/cltBattleCharManager.h"

#include "base/NProfiler.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/KZPannelManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/FightPictures.h"
#include "present/ScreenSpace.h"
#include "scenegraph/NiNode.h"

cltBattleCharManager::cltBattleCharManager() : barRoot(new NiNode)
{
    // The objects are made once and used again, number 0 included, so an inactive number still has
    // a figure behind it. Ask IsActive, not for a null pointer, whether a number means somebody.
    for (auto& figure : chars)
        figure = std::make_unique<cltBattleChar>();
}

cltBattleCharManager::~cltBattleCharManager() = default;

// --- Who is there ----------------------------------------------------------------------------------------------------

FigureId cltBattleCharManager::FindFreeIndex() const
{
    // Counting starts at 1 because an empty id means none. The number is only found, not taken:
    // until SetActive is called for it, the next search gives the same one.
    for (FigureId index{ 1 }; index.value < kChars; index.value++)
        if (!active[size_t(index.value)])
            return index;
    return {};
}

FigureId cltBattleCharManager::FindBattleChar(CharSlot owner, int32_t squad) const
{
    for (FigureId index{ 1 }; index.value < kChars; index.value++)
        if (IsActive(index) && GetBattleChar(index)->GetOwner() == owner &&
            GetBattleChar(index)->GetSquadSlot() == squad)
            return index;
    return {};
}

cltBattleChar* cltBattleCharManager::FindFigure(CharSlot owner, int32_t squad) const
{
    const FigureId index = FindBattleChar(owner, squad);
    return index ? GetBattleChar(index) : nullptr;
}

void cltBattleCharManager::SetActive(FigureId index, bool on)
{
    if (index && index.value < kChars)
        active[size_t(index.value)] = on;
}

void cltBattleCharManager::RemoveBattleChar(FigureId index)
{
    if (!IsActive(index))
        return;
    // Cleared before his orders are settled: whatever that sets off no longer finds him here, and
    // a second removal of the same number returns at once.
    active[size_t(index.value)] = false;
    // The next figure under this number starts with no marks on record, so ShowMarks plays each
    // mark that it wants.
    situations[size_t(index.value)] = shownMarks[size_t(index.value)] = 0;
    if (selected == index)
        selected = {};
    // Blows that still wait for his orders must happen before he is released, or they would wait
    // for somebody who is gone.
    GetBattleChar(index)->SettleOrders();
    GetBattleChar(index)->Release();
}

void cltBattleCharManager::RemoveAll()
{
    for (FigureId index{ 1 }; index.value < kChars; index.value++)
        RemoveBattleChar(index);
}

void cltBattleCharManager::RemoveByCharId(CharId owner)
{
    const CharSlot slot = pclLogic->GetCharManager().GetSlotById(owner);
    if (!slot)
        return;
    // Removing during the walk does not upset it: ForEach counts through the numbers and asks
    // IsActive anew for each.
    ForEach(
        [&](FigureId index, const cltBattleChar& figure)
        {
            if (figure.GetOwner() == slot)
                RemoveBattleChar(index);
        });
}

void cltBattleCharManager::GetSquadBattleChars(FigureId index, int32_t& count, FigureId* indexes) const
{
    count = 0;
    if (!IsActive(index))
        return;
    // Himself included if he lives, in order of squad slots. The caller's array needs room for
    // kSquad entries.
    for (int32_t squad = 0; squad < cltPersonInfo::kSquad; squad++)
        if (const FigureId other = FindBattleChar(GetBattleChar(index)->GetOwner(), squad);
            other && GetBattleChar(other)->GetLife() > 0)
            indexes[count++] = other;
}

bool cltBattleCharManager::HasLivingEnemy(CharId id) const
{
    const cltBattleRoomInfo& room = *pclLogic->GetBattleManager().GetRoom(0);
    bool found = false;
    ForEach(
        [&](FigureId, const cltBattleChar& figure)
        {
            const cltCharClient* const owner = FindCharacter(figure.GetOwner());
            // ForEach cannot be left early, so the first hit is carried along. A figure whose
            // owner is not found does not count as an enemy.
            found = found || (figure.GetLife() > 0 && owner && owner->GetCharUnique() != id &&
                                 !room.IsSameTeam(owner->GetCharUnique(), id));
        });
    return found;
}

// --- Selection -------------------------------------------------------------------------------------------------------

void cltBattleCharManager::SelectBattleChar(FigureId index)
{
    if (index != selected && IsActive(selected))
        GetBattleChar(selected)->SetSelected(false);
    // An inactive number clears the selection, and the skill list is then told of nobody.
    selected = IsActive(index) ? index : FigureId();
    if (selected)
        GetBattleChar(selected)->SetSelected(true);
    pclLogic->GetBattleManager().ShowSkillListFor(selected);
}

void cltBattleCharManager::SelectBattleCharById(CharSlot owner, int32_t squad)
{
    // Unlike SelectBattleChar with a bad number, this keeps the old selection when the member is
    // not in the fight.
    if (const FigureId index = FindBattleChar(owner, squad))
        SelectBattleChar(index);
}

// Also while the others have the turn: one may look at their skills.
static bool MayBeChosen(cltPersonInfoChild& person, int32_t slot)
{
    constexpr uint8_t kActed = 1;
    const cltSolInfo* const sol = person.GetSol(slot);
    return sol && sol->IsUsed() && sol->GetLife() > 0 && person.GetSolStatusByte(slot) != kActed &&
           !person.GetSolStatus(slot)->flags.Has(STATUS_SYNCOPE);
}

bool cltBattleCharManager::SelectNextSquadMember(bool keep)
{
    // Eleven tries reach all nine keys even if the count starts at -1: there -1, 0 and 1 all read
    // as key 1, then come 2 to 9.
    constexpr int32_t kKeys = 9, kTries = 11;
    constexpr int32_t kMaster = 0;
    cltPersonInfoChild* const person = FindOwnPerson();
    const cltCharClient* const own = FindOwnChar();
    if (!person || !own)
        return false;
    const bool fightsAlone = own->TestBattleRoomFlag();
    const int32_t before = IsActive(selected) ? GetBattleChar(selected)->GetSquadSlot() : -1;
    // With key 3 selected and keep off, the search starts at 4, wraps after 9 and meets 3 again at
    // the ninth try, so the selected one is taken again if nobody else can act.
    int32_t key = before < 0 ? 1 : pclClient->FindShortKeyOfSlot(before) + (keep ? 0 : 1);
    for (int32_t tries = 0; tries < kTries; tries++, key++)
    {
        const int32_t slot = pclClient->GetShortKeySlot((std::max(key, 1) - 1) % kKeys + 1);
        const FigureId index = FindBattleChar(kOwnSlot, slot);
        // The order of the tests matters: MayBeChosen has made sure that the slot is filled before
        // GetSol is used for the semi-auto test.
        if (!index || !MayBeChosen(*person, slot) || (fightsAlone && slot != kMaster) ||
            (!own->IsInRestrictedState() && slot != kMaster && person->GetSol(slot)->GetSemiAuto())) // acts by himself
            continue;
        SelectBattleChar(index);
        pclClient->GetSquadSelection().Select(uint8_t(slot));
        return true;
    }
    return false;
}

// --- Marks -----------------------------------------------------------------------------------------------------------

void cltBattleCharManager::SetSituationFlag(FigureId index, uint16_t bits)
{
    // Bits only add up here. A state that has passed must be removed with ClearSituation before
    // the new ones are set.
    if (IsActive(index))
        situations[size_t(index.value)] |= bits;
}

void cltBattleCharManager::ClearSituation(FigureId index)
{
    // The area mark is a single flag for all figures, so clearing any one number resets it too.
    if (uint32_t(index.value) < kChars)
        situations[size_t(index.value)] = 0;
    areaMark = false;
}

void cltBattleCharManager::Action()
{
    PROFILE("cltBattleCharManager::Action");
    ForEach(
        [&](FigureId index, cltBattleChar& figure)
        {
            if (figure.Action())
                RemoveBattleChar(index);
        });
    // After the figures, so that a shot whose figure has just been removed ends in the same pass.
    StepCameraShot();
}

void cltBattleCharManager::ActionBattleCharSituation()
{
    PROFILE("cltBattleCharManager::ActionBattleCharSituation");
    ForEach([&](FigureId index, cltBattleChar& figure) { ShowMarks(index, figure); });
}

static bool IsHiding(const cltBattleChar& figure)
{
    const cltPersonInfoChild* const person = FindPerson(figure.GetOwner());
    const cltSolStatus* const status = person ? person->GetSolStatus(figure.GetSquadSlot()) : nullptr;
    return status && status->flags.Has(STATUS_INSVISION);
}

static void SetTransparent(const cltBattleChar& figure, bool on)
{
    if (NCharManager* const figures = FiguresOf(figure.GetHandle()))
        figures->SetCharTransparency(figure.GetHandle(), on);
}

void cltBattleCharManager::ShowMarks(FigureId index, cltBattleChar& figure)
{
    enum Situation : uint16_t
    {
        kTargetable = 0x01,
        kSelectedReady = 0x02,
        kSelectedDone = 0x04,
        kReady = 0x18,
        kOwnDone = 0x20,
        kInArea = 0x40,
        kInOwnArea = 0x80,
        kTreasure = 0x100,
    };
    // The place in this list is the bit in shown and the index in wanted, so all three must keep
    // the same order; kindMark counts on 8 to 11.
    static constexpr const char16_t* kMarks[] = { u"EFT_ATTACKAREA", u"EFT_ATTACKAREAME", u"EFT_ENABLEATTACKAREA",
        u"EFT_CHAR_TURNSELECT_ON", u"EFT_CHAR_TURNSELECT_OFF", u"EFT_CHAR_TURNMARK_ON", u"EFT_CHAR_TURNMARK_OFF",
        u"EFT_JEWEL_BOX01", u"EFT_MARK_BOSS1", u"EFT_MARK_HERO3", u"EFT_MARK_HERO2", u"EFT_MARK_HERO1" };
    const uint16_t word = situations[size_t(index.value)];
    const bool hides = IsHiding(figure);
    // Without hiding, transparency is touched only once, when the hiding ends. Otherwise this
    // would undo the fading that a camera shot has set.
    if (hides || hiding[size_t(index.value)])
        SetTransparent(figure, hides);
    hiding[size_t(index.value)] = hides;
    const bool hidden = hides || IsCameraCloseUp();
    const bool area = !hidden && word & (kInArea | kInOwnArea);
    const bool special = figure.TestKindAttr(uint64_t(KindFlag::HERO | KindFlag::BOSS));
    const int32_t kind = figure.GetKind();
    // BOSS is asked first, so a boss gets mark 8 whatever his kind is.
    const int32_t kindMark = figure.TestKindAttr(uint64_t(KindFlag::BOSS)) ? 8
                             : IsSuperHeroBowKind(kind)                    ? 9
                             : IsKestroKind(kind)                          ? 10
                                                                           : 11;
    // The area marks push aside the turn marks, and kSelectedReady pushes aside the plain ones:
    // 0x1A, which is 0x02 with 0x18, shows mark 3 but not mark 5. The treasure and kind marks stay
    // even when the others are hidden.
    const bool wanted[std::size(kMarks)] = { !hidden && word & kInArea, !hidden && word & kInOwnArea,
        !hidden && !areaMark && word & kTargetable, !hidden && !area && word & kSelectedReady,
        !hidden && !area && word & kSelectedDone, !hidden && !area && !(word & kSelectedReady) && word & kReady,
        !hidden && !area && !(word & kSelectedReady) && word & kOwnDone, (word & kTreasure) != 0,
        special && kindMark == 8, special && kindMark == 9, special && kindMark == 10, special && kindMark == 11 };
    uint16_t shown = 0;
    for (size_t mark = 0; mark < std::size(kMarks); mark++)
        shown |= uint16_t(wanted[mark] << mark);
    // Only what differs is played. If mark 3 was shown (0x08) and now mark 5 is wanted (0x20), the
    // difference is 0x28: mark 3 goes off and mark 5 on.
    const uint16_t changed = shown ^ shownMarks[size_t(index.value)];
    for (size_t mark = 0; mark < std::size(kMarks); mark++)
        if (changed >> mark & 1)
            figure.PlayEffect(kMarks[mark], wanted[mark]);
    shownMarks[size_t(index.value)] = shown;
}

// --- Transparency ----------------------------------------------------------------------------------------------------

void cltBattleCharManager::SetCharTransparent(FigureId index)
{
    if (IsActive(index))
        SetTransparent(*chars[size_t(index.value)], true);
}

void cltBattleCharManager::MakeOthersTransparent(FigureId a, FigureId b)
{
    ForEach(
        [&](FigureId index, const cltBattleChar& figure)
        {
            if (index != a && index != b)
                SetTransparent(figure, true);
        });
}

void cltBattleCharManager::RestoreTransparency()
{
    ForEach(
        [&](FigureId, const cltBattleChar& figure)
        {
            // Who hides by his status stays transparent when a camera shot ends.
            if (!IsHiding(figure))
                SetTransparent(figure, false);
        });
}

// --- Bars ------------------------------------------------------------------------------------------------------------

void cltBattleCharManager::AttachBar(NiNode* bar)
{
    // A bar that already hangs here is left alone, so this may be called again and again.
    if (bar && bar->GetParent() != barRoot)
        barRoot->AttachChild(bar, true);
}

void cltBattleCharManager::DetachBar(NiNode* bar)
{
    if (bar && bar->GetParent() == barRoot)
        barRoot->DetachChild(bar);
}

void cltBattleCharManager::DrawEnergyBar()
{
    PROFILE("cltBattleCharManager::DrawEnergyBar");
    if (IsCameraCloseUp())
        return;
    // The bars must be placed before the root is updated, since the update carries their new
    // places into what is drawn.
    ForEach([](FigureId, cltBattleChar& figure) { figure.PlaceBars(); });
    barRoot->Update(float(GetFrameClock().GetTime()));
    DrawInWorld(kBattleWorld, barRoot);
}
