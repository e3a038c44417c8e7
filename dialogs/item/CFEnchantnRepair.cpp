/*
 * Runs one window with four pages: repair, break, examine and seal. An offered thing goes through
 * Check, which picks the test for the page and leaves the material it needs in checked and found;
 * Accept then fills both places and keeps the need in needed. Start asks the server first when
 * repairing and otherwise begins the work itself, and FinishWork sends the request that belongs to
 * the page. The words, refusals and search filters of a page come from its row in Form. Changing
 * the page resets the work, so a need worked out for one page does not serve another.
 */
#include "dialogs/item/CFEnchantnRepair.h"

#include "dialogs/event/CFCardRouletteDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/BagSearch.h"
#include "game/quest/DiaryTodoTable.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>
#include <iterator>

// What differs between the pages in words, sounds and search filters, so that the methods need not
// ask for the page each time.
struct CFEnchantnRepair::TabForm
{
    TextId target, material; // labels
    ItemTypeFlag typeBits;
    uint32_t filter;
    TextId nothingToPick;
    int16_t nothingSound;
    TextId targetGone, materialGone;
    // Describe chooses among these: work is running, nothing lies there, something is still
    // missing or was refused, all is ready.
    int32_t workingText, idleText, needsText, readyText;
    std::span<const Refusal> refusals; // what they do not name is kept for the explanation
    TextId otherwise;
    int16_t otherwiseSound;
};

// The rows stand in the order of the Tab values, and the empty first one belongs to kNone. A new
// page needs its row at the same position.
const CFEnchantnRepair::TabForm& CFEnchantnRepair::Form() const
{
    static constexpr ItemTypeFlag kGraded = cltItemTypeInfo::Graded, kAny = kGraded | cltItemTypeInfo::ByVariant;
    // These are codes of CheckToRepair: 2 for a thing without durability, 3 for one that has lost
    // none.
    static constexpr Refusal repair[] = { { 2, NotifyText(80) }, { 3, NotifyText(81) } };
    // These are codes of CheckToBreak: 2 for what cannot be broken, 3 for a grade below plain, 4
    // for a bound thing. Its other codes lead to the explanation.
    static constexpr Refusal breaking[] = { { 2, NotifyText(114) }, { 3, NotifyText(115) }, { 4, NotifyText(133) } };
    // These are codes of CheckToSeal: 2 not usable, 3 wrong state, 4 not on the seal list. Code 1,
    // no material, leads to the explanation.
    static constexpr Refusal seal[] = { { 2, NotifyText(3019) }, { 3, NotifyText(3019) }, { 4, NotifyText(3020) } };
    static constexpr TabForm forms[kTabs] = {
        {},
        { InterfaceText(598), InterfaceText(599), kGraded, 2, NotifyText(1754), kRefusedSound, NotifyText(78),
            NotifyText(79), 925, 738, 924, 928, repair, texts::CannotBeRepaired, kRefusedSound },
        { InterfaceText(600), InterfaceText(601), kAny, 2, NotifyText(1755), kRefusedSound, NotifyText(73),
            NotifyText(74), 922, 739, 922, 923, breaking, NotifyText(420), 0 },
        { InterfaceText(3009), InterfaceText(3010), kGraded, 2, NotifyText(1360), 0, NotifyText(1360), NotifyText(1360),
            922, 3011, 922, 3013, breaking, NotifyText(420), 0 },
        { InterfaceText(5532), InterfaceText(5533), kGraded, 32, NotifyText(1754), kRefusedSound, NotifyText(78),
            NotifyText(79), 5536, 5535, 5536, 5536, seal, NotifyText(3019), 0 },
    };
    return forms[tab];
}

const DialogLayout& CFEnchantnRepair::Layout() const
{
    using D = CFEnchantnRepair;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(5, u"statictext_title", kLineCentre),
        Bind<&D::repairTab>(2527, u"button_repairtab", Click<&D::PickTab>),
        Bind<&D::breakTab>(2528, u"button_breaktab", Click<&D::PickTab>),
        Bind<&D::examineTab>(2541, u"button_analysistab", Click<&D::PickTab>),
        Bind<&D::sealTab>(2546, u"button_sealtab", Click<&D::PickTab>),
        Bind<&D::repairStart>(2529, u"button_repair", Click<&D::Start>),
        Bind<&D::breakStart>(2530, u"button_itembreak", Click<&D::Start>),
        Bind<&D::examineStart>(2542, u"button_itemanalysis", Click<&D::Start>),
        Bind<&D::sealStart>(2547, u"button_seal", Click<&D::Start>),
        Unnamed<CDUIButton>(2548, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::pick>(2531, u"button_auto", Click<&D::Pick>),
        Unnamed<CDUIStatic>(2550, u"statictext_imgitembg1", kNoMouse),
        Unnamed<CDUIStatic>(2551, u"statictext_imgitembg2", kNoMouse),
        Unnamed<CDUIStatic>(2552, u"statictext_imgexplainbg", kNoMouse),
        Bind<&D::targetLabel>(2532, u"statictext_target", DT_CENTER),
        Unnamed<CDUIStatic>(2533, u"statictext_sacrifice", kHidden),
        Bind<&D::materialLabel>(2534, u"statictext_material", DT_CENTER),
        Bind<&D::target>(2535, u"listview_target"),
        Bind<&D::sacrifice>(2536, u"listview_sacrifice", kHidden),
        Bind<&D::material>(2537, u"listview_material"),
        Bind<&D::bagPlace>(2538, u"statictext_solinven", kNoMouse),
        Bind<&D::state>(2540, u"statictext_explain"),
        Unnamed<CDUIStatic>(2549, u"statictext_plus", kNoMouse),
        Bind<&D::gaugeBarBack>(2544, u"imagestatic_gaugebarbg", kNoMouse),
        Bind<&D::gaugeBar>(2545, u"imagestatic_gaugebar", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EnchantnRepair/DLG_EnchantnRepair.ddf",
        .dialog = u"dialog_EnchantnRepair",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 300,
        .until = Moment::Fight | Moment::TopDungeon };
    return layout;
}
REGISTER_DIALOG(CFEnchantnRepair, CFEnchantnRepair::kId);

void CFEnchantnRepair::OnCreate()
{
    SetUpWork(*bagPlace, { target, sacrifice, material }, gaugeBar, gaugeBarBack);
    PlaceLeftOfBag();
    // Both lists follow the Tab values less one. PickTab and SelectTab count on that order.
    tabs = { repairTab, breakTab, examineTab, sealTab };
    starts = { repairStart, breakStart, examineStart, sealStart };
    // Read once here, so a change while the window is open shows when it is next created.
    sealsOpen = IsInGame() && Items().GetSealList().IsSealOpen();
    sealTab->SetVisible(sealsOpen);
    SelectTab(kRepair);
}

static bool IsRouletteOpen()
{
    const CDialogInterface* const roulette = pclClient->GetDialog(CFCardRouletteDlg::kId);
    return roulette && roulette->IsVisible();
}

// Finds the page by the position of its button: breakTab lies at 1 and gives 2. The examine page
// cannot be chosen while the card roulette is showing.
void CFEnchantnRepair::PickTab(CDUIControl* button)
{
    const auto wanted = int32_t(std::ranges::find(tabs, button) - tabs.begin()) + 1;
    if (wanted != kExamine || !IsRouletteOpen())
        SelectTab(wanted);
}

void CFEnchantnRepair::ShowHelp() { ShowGameHelper(148); }

void CFEnchantnRepair::SelectTab(int32_t newTab)
{
    // A number outside the pages becomes kNone. ChooseTab then gets -1, no start button is shown,
    // and the labels come from the empty row.
    tab = newTab > kNone && newTab < kTabs ? Tab(newTab) : kNone;
    ChooseTab(tabs, tab - 1);
    for (int32_t i = 0; i < int32_t(std::size(starts)); i++)
        starts[i]->SetVisible(i == tab - 1 && (tab != kSeal || sealsOpen));
    targetLabel->SetText(Form().target.Get());
    materialLabel->SetText(Form().material.Get());
    ResetWork();
    gaugeBarBack->SetVisible(true); // empty, until the first work on this page is done
    ForgetPick();
    Refresh();
}

// With needed empty, TakeMaterial refuses every material until another thing has been accepted.
void CFEnchantnRepair::ResetWork()
{
    ItemWorkDialog::ResetWork();
    needed = {};
}

// --- What may be worked on -------------------------------------------------------------------------------------------

int32_t CFEnchantnRepair::Check(const ItemEntry& entry)
{
    // Emptied first because the tests may return before they look for a material, and an earlier
    // stack must not stay behind. Code 0 means the thing fits and found holds its material.
    found = {};
    switch (tab)
    {
        case kRepair: return CheckToRepair(entry);
        case kBreak:
        case kExamine: return CheckToBreak(entry);
        case kSeal: return CheckToSeal(entry);
        default: return 1;
    }
}

// Holds only when the player, the member who carries the thing and the item's own record are all
// found, and the member can use it. The tests below call this first and then use those records
// without asking again.
static bool IsUsable(const ItemEntry& entry)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltSolInfo* const member = self ? self->GetSol(entry.member) : nullptr;
    return member && FindItemInfo(entry.item) &&
           self->CanUseItemOnChar(kOwnSlot, ItemLocation::Make(0, entry.member, entry.slot, member->GetSolId())) == 0;
}

// Tells whether a thing can be repaired and finds a stack for it. Code 1 stands for a missing rule
// or material, 8 for a thing the member cannot use.
int32_t CFEnchantnRepair::CheckToRepair(const ItemEntry& entry)
{
    const cltItem& item = entry.item;
    // A crafted thing passes both durability tests, even at full durability. Others need some
    // loss: 40 of 50 goes on, 50 of 50 gives 3.
    const bool whole = item.state == cltItem::Crafted;
    if (!IsUsable(entry))
        return 8;
    if (FindItemInfo({ item.unique })->GetRuleNumber() < 1)
        return 1;
    if (item.maxDurability <= 0 && !whole)
        return 2;
    if (item.durability >= item.maxDurability && !whole)
        return 3;
    int32_t list[cltItemManagerCommon::kMaxMaterials] = {};
    const int32_t count = Items().GetLevelMaterialsA(item.unique, std::size(list), list);
    // The need names the first material on the list, or 0 if there is none, while FindStack gets
    // the whole list. The stack found may thus be of another kind than the one named.
    checked = { list[0], Items().GetRepairCount(&item) };
    found = FindStack({ list, size_t(count) }, checked.count);
    return found.item.IsEmpty() ? 1 : 0;
}

// Names the material from the item's kind alone, for the explanation. FindBreakMaterial instead
// searches what the player carries.
int32_t CFEnchantnRepair::GetBreakMaterial(const cltItem& item) const
{
    return Items().HasItemTypeFlag(item.unique, cltItemTypeInfo::ByVariant) ? Items().GetHighRepairMaterial(item.unique)
                                                                            : Items().GetRepairMaterial(item.unique);
}

// Needs the player's own person to exist; CheckToBreak makes sure of it through IsUsable.
int32_t CFEnchantnRepair::FindBreakMaterial(const cltItem& item) const
{
    const cltPersonInfoChild& self = *FindOwnPerson();
    return Items().HasItemTypeFlag(item.unique, cltItemTypeInfo::ByVariant)
               ? Items().FindCarriedHighRepairMaterial(item.unique, self)
               : Items().FindCarriedRepairMaterial(item.unique, self);
}

// Serves both breaking and examining. The order of the tests decides what the player hears: a
// missing material gives 1 even when the thing is also bound or of a low grade.
int32_t CFEnchantnRepair::CheckToBreak(const ItemEntry& entry)
{
    constexpr ItemTypeFlag kBreakable = ItemTypeFlag::Breakable;
    const cltItem& item = entry.item;
    if (!IsUsable(entry))
        return tab == kBreak ? 9 : 5;
    // A ride is turned away here for breaking, but not for examining.
    if (tab == kBreak && FindItemInfo({ item.unique })->GetClass() == ItemClass::Ride)
        return 1;
    checked = { FindBreakMaterial(item), 1 };
    // When no material was found the list has length 0 instead of holding a zero, so nothing is
    // searched for.
    found = FindStack({ &checked.unique, checked.unique ? 1U : 0U }, 1);
    // Things whose material goes by variant can be broken but not examined.
    if (found.item.IsEmpty() || (tab == kExamine && Items().HasItemTypeFlag(item.unique, cltItemTypeInfo::ByVariant)))
        return 1;
    if (!Items().HasItemTypeFlag(item.unique, kBreakable) || FindItemInfo({ item.unique })->GetRuleNumber() < 1)
        return 2;
    if (item.state == cltItem::Bound || item.state == cltItem::BoundQuietly)
        return 4;
    return item.grade < cltItem::kPlainGrade ? 3 : 0;
}

int32_t CFEnchantnRepair::CheckToSeal(const ItemEntry& entry)
{
    const cltItem& item = entry.item;
    const cltItemUniqueList& seals = Items().GetSealList();
    if (!IsUsable(entry))
        return 2;
    if (!seals.Accepts(item.unique))
        return 4;
    // A sealed thing passes whatever its flags. An ordinary one passes unless it is tradeable and
    // lacks the NeverMaterial flag; any other state gives 3.
    const bool isTraded = Items().HasItemInfoFlag(item.unique, cltItemInfo::Tradeable) &&
                          !Items().HasItemTypeFlag(item.unique, cltItemTypeInfo::NeverMaterial);
    if (item.state != cltItem::Sealed && (item.state != cltItem::Ordinary || isTraded))
        return 3;
    // The call also writes the number needed into checked.count. The unique number is taken below
    // from the stack that was really found.
    found = BagSearch::Of(seals.FindSealMaterial(item.unique, &checked.count)).GetEntry();
    if (found.item.IsEmpty())
        return 1;
    checked.unique = found.item.unique;
    return 0;
}

// Must follow a Check of the same entry that gave 0. While picking, each candidate overwrites
// checked and found, and this keeps the values of the one that is taken.
void CFEnchantnRepair::Accept(const ItemEntry& entry)
{
    needed = checked;
    Put(entry, kTarget);
    Put(found, kMaterial, needed.count);
}

// --- What the player does --------------------------------------------------------------------------------------------

void CFEnchantnRepair::TakeItem(const ItemEntry& entry, Place place)
{
    if (place == kMaterial)
        return TakeMaterial(entry);
    // The sacrifice place is hidden in this window, so what is offered there is ignored.
    if (place != kTarget || tab == kNone)
        return;
    const int32_t code = Check(entry);
    if (code == 0)
        return Accept(entry);
    // A code named on the page is told and nothing else changes. Any other keeps the thing in
    // refused, so that Describe can say what it needs: when repairing, 3 is just told, while 1
    // leads to the explanation.
    for (const Refusal& refusal : Form().refusals)
        if (refusal.code == code)
            return Tell(refusal.text);
    refused = entry;
    Refuse(Form().otherwise, Form().otherwiseSound);
}

// Changes the material for a thing that was already accepted. Without a target and its need there
// is nothing to measure it by.
void CFEnchantnRepair::TakeMaterial(const ItemEntry& entry)
{
    constexpr TextId wrongMaterial = texts::TakesItem, firstTheItem = NotifyText(82);
    const cltItem &item = Part(kTarget).item, &offered = entry.item;
    if (!Has(kTarget) || !needed.unique)
        return Tell(firstTheItem);
    // Sealing takes exactly the material that was worked out. With 3 needed, a stack of 5 is laid
    // down as 3 and a stack of 2 is refused.
    if (tab == kSeal)
        return offered.unique == needed.unique && offered.count >= needed.count ? Put(entry, kMaterial, needed.count)
                                                                                : Tell(NotifyText(3019));
    bool fits = false;
    if (tab == kRepair)
    {
        int32_t list[cltItemManagerCommon::kMaxMaterials] = {};
        const int32_t count = Items().GetLevelMaterialsA(item.unique, std::size(list), list);
        // Repair takes any material on the item's list, not just the first one that the need may
        // name.
        fits = std::find(list, list + count, offered.unique) != list + count;
    }
    else
        fits = Items().HasItemTypeFlag(item.unique, cltItemTypeInfo::ByVariant)
                   ? Items().IsHighRepairMaterial(item.unique, offered.unique)
                   : Items().IsRepairMaterialFor(item.unique, offered.unique);
    if (!fits)
        return Tell(wrongMaterial.With(u"itemname", ItemName({ needed.unique })));
    if (offered.count < needed.count)
        return Tell(NotifyText(423));
    // The need follows the material now lying there, while its number stays as it was worked out
    // for the thing.
    needed.unique = offered.unique;
    Put(entry, kMaterial, needed.count);
}

void CFEnchantnRepair::Pick()
{
    // Tells the search whether a candidate was taken. Accept must run right after its Check,
    // before another candidate overwrites the result.
    const auto take = [this](const ItemEntry& entry)
    {
        if (Check(entry) != 0)
            return false;
        Accept(entry);
        return true;
    };
    // Comes before Form is asked, as the row of kNone has no filter to search by.
    if (IsWorking() || tab == kNone)
        return;
    if (!PickNext(Form().typeBits, Form().filter, take))
        Refuse(Form().nothingToPick, Form().nothingSound);
    ShowState();
}

// Without a character of one's own, or before the character's time has run, the answer is no and
// the player is told; a crafted thing gets a notice of its own.
bool CFEnchantnRepair::MayRepair() const
{
    constexpr int32_t kRepairCost = 6;
    const cltCharClient* const self = FindOwnChar();
    if (self && self->HasElapsedPercent(self->GetTypeValue(kRepairCost)))
        return true;
    Tell(NotifyText(Part(kTarget).item.state == cltItem::Crafted ? 1148 : 1237));
    return false;
}

static constexpr int16_t kSilence = 0, kLens = 31;

// The limit is the goal of the diary entry plus the player's bonus: with 5 and 2, six done leaves
// one more and seven ends the day. Without an entry, or with a goal of 0, there is no limit.
static bool IsDayOver() // he has examined as much as one may
{
    constexpr int32_t analyses = 10;
    const DiaryTodoTable& diary = pclClient->GetDiaryTodo();
    const DiaryTodoEntry* const today = diary.FindEntry(analyses);
    const int32_t bonus = FindOwnPerson()->GetStonePoint(uint8_t(cltPersonCounterTable::GetCounterGroup(analyses)));
    return today && today->goal > 0 && diary.GetDone(analyses) >= today->goal + bonus;
}

// An open roulette stops the work without a word, while a reached limit is told.
static bool IsExaminingOver()
{
    constexpr int32_t enoughForToday = 1358;
    if (IsRouletteOpen())
        return true; // the cards of the one before lie there
    if (!IsDayOver())
        return false;
    CDialogInterface::Tell(NotifyText(enoughForToday));
    return true;
}

// Start has to make sure first that the target lies there, since its record is used unasked. An
// item level below 1 cannot be examined; otherwise the player's own skill of that kind must reach
// the level.
bool CFEnchantnRepair::MayExamine() const
{
    const cltItemInfo& info = *FindItemInfo({ Part(kTarget).item.unique });
    const auto skill = uint8_t(info.GetCraftSkill());
    const int32_t level = info.GetCraftSkillLevel();
    const SkillLevel* const own = FindOwnPerson()->GetMakeSkill(skill);
    if (level < 1)
        Tell(NotifyText(1360));
    else if (!own || own->level < level)
        Tell(NotifyText(1352).With(u"makeskillname", cltSkillManager::GetMakeSkillName(skill), u"$makelevel", level));
    else
        return true;
    return false;
}

void CFEnchantnRepair::Start()
{
    // The two leading numbers are sent as zeros and keep the item at the place it has in the
    // message.
    struct Question
    {
        int32_t unused[2] = {};
        cltItem item;
    };
    // The limits on examining come before the places, so the player hears that the day is over
    // even when nothing lies there.
    if (IsWorking() || (tab == kExamine && IsExaminingOver()) ||
        !AreThere({ { kTarget, Form().targetGone }, { kMaterial, Form().materialGone } }))
        return;
    if (tab == kRepair)
    {
        // The answer comes later, when another thing may lie there. OnMasterRepair compares this
        // serial number before it goes on.
        askedAbout = Part(kTarget).item.serial;
        if (MayRepair())
            Send(GAMEMSG_REQUEST_ISSKILLMASTERREPAIR, Question{ .item = Part(kTarget).item });
    }
    else if (tab != kExamine || MayExamine())
        StartWork(tab == kExamine ? kLens : kSilence);
}

void CFEnchantnRepair::OnMasterRepair(const cltMsg& msg)
{
    // Laid over the body of the message: able is at byte 8, and three unused bytes put unique at
    // 12.
    struct Answer
    {
        int32_t kind, unused;
        uint8_t able, unused9[3];
        int32_t unique;
    };
    const auto answer = msg.Body<Answer>();
    // Drops an answer that no longer fits: the page was changed, work has begun, or the target is
    // gone or another one.
    if (!answer || tab != kRepair || IsWorking() || !Has(kTarget) || Part(kTarget).item.serial != askedAbout)
        return;
    // When the server says yes, the work starts without a question. Otherwise the player is asked
    // whether to go on.
    if (answer->able)
        return StartWork(kSilence);
    const cltItemInfo* const info = FindItemInfo({ answer->unique });
    if (!info)
        return;
    const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(info->GetCraftSkill()));
    // Earrings, bracelets and things without a craft skill or level get the general question,
    // since there is no skill to name.
    const bool asksSkill = info->GetClass() != ItemClass::Earring && info->GetClass() != ItemClass::Bracelet && skill &&
                           info->GetCraftSkillLevel() > 0;
    const std::u16string question =
        asksSkill ? MessageBoxText(876).With(u"makeskill", skill, u"$skilllevel", info->GetCraftSkillLevel())
                  : std::u16string(MessageBoxText(1122).Get());
    AskToWork(MessageBoxText(473), question,
        [this]
        {
            // The window can change while the question stands, so the page and the target are
            // checked again when it is answered.
            if (tab == kRepair && Has(kTarget))
                StartWork(kSilence);
        });
}

// What the server does to the things empties the places.
void CFEnchantnRepair::FinishWork()
{
    const PickedItem &item = Thing(kTarget), &stack = Thing(kMaterial);
    const cltItemInfo* const info = FindItemInfo(Part(kTarget).item);
    // Repair and break share one message and differ in its first field. Examining also sends the
    // item's step and craft level, and without the item's record it sends nothing.
    if (tab == kSeal)
        Send(GAMEMSG_REQUEST_MATERIALSEAL, SealRequest{ item, stack });
    else if (tab == kExamine && info)
        Send(GAMEMSG_REQUEST_ANALYSIS_ITEM,
            AnalysisRequest{ StepOf(Part(kTarget).item), info->GetCraftSkillLevel(), item, stack });
    else if (tab == kRepair || tab == kBreak)
        Send(GAMEMSG_REQUEST_TGAMEMSG,
            ItemWorkRequest{ tab == kRepair ? ItemWorkRequest::Repair : ItemWorkRequest::Break, item, stack });
}

// --- What the window says --------------------------------------------------------------------------------------------

CFEnchantnRepair::Need CFEnchantnRepair::NeedOf(const cltItem& item) const
{
    // Works out what a thing would need without looking at what the player carries, so that a
    // refused thing can be explained too. Breaking and examining take one piece of material.
    if (tab == kSeal)
        return { Items().GetSealList().GetSealMaterial(item.unique), Items().GetSealList().GetSealCount(item.unique) };
    if (tab != kRepair)
        return { GetBreakMaterial(item), 1 };
    int32_t list[cltItemManagerCommon::kMaxMaterials] = {};
    Items().GetLevelMaterialsA(item.unique, std::size(list), list);
    return { list[0], Items().GetRepairCount(&item) };
}

std::u16string CFEnchantnRepair::Describe() const
{
    // A refused thing is spoken of before the one in the target place, but not while work is
    // running.
    const bool isRefused = refused.item.unique > 0 && !IsWorking();
    const cltItem& item = isRefused ? refused.item : Part(kTarget).item;
    const TabForm& form = Form();
    if (!isRefused && !Has(kTarget))
        return InterfaceText(form.idleText).Get();
    // Examining counts as ready without a material, so its words can already name the one that is
    // missing.
    const bool ready = !isRefused && (Has(kMaterial) || tab == kExamine);
    const TextId text = InterfaceText(IsWorking() ? form.workingText : ready ? form.readyText : form.needsText);
    // When ready, the words name the material that really lies there, which for repair may differ
    // from the first on the list. Otherwise, and when examining, the need is worked out from the
    // item.
    const Need need = ready && tab != kExamine ? Need{ Part(kMaterial).item.unique, needed.count } : NeedOf(item);
    // Without a known material or number the sentence would have gaps, so an empty text is
    // returned and ShowState decides what to do with it.
    if (need.unique < 1 || need.count < 1)
        return {};
    const std::u16string &name = ItemName(item), &stack = ItemName({ need.unique });
    switch (tab)
    {
        case kRepair:
            return text.With(u"repairname", name, u"$cur", item.durability, u"$max", item.maxDurability, u"itemname",
                stack, u"$itemnum", need.count);
        case kSeal: return text.With(u"itemsealname", name, u"itemname", stack, u"$itemnum", need.count);
        case kExamine:
            // The ready text for examining has placeholders of its own. The page's other texts use
            // those for breaking, hence the fall through.
            if (ready && !IsWorking())
                return text.With(u"itemname", name, u"itemneed", stack);
            [[fallthrough]];
        default: return text.With(u"itembreakname", name, u"itemname", stack, u"$itemnum", need.count);
    }
}

void CFEnchantnRepair::ShowState()
{
    // Without a page the index below would be -1.
    if (tab == kNone)
        return;
    // Just the start button of the present page is set, since SelectTab hides the others. It needs
    // both places filled and no work under way.
    starts[tab - 1]->SetEnabled(Has(kTarget) && Has(kMaterial) && !IsWorking());
    pick->SetEnabled(!IsWorking());
    const std::u16string text = Describe();
    if (!text.empty() || tab == kRepair || tab == kSeal) // what cannot be taken apart leaves the former words
        state->SetText(text);
}
