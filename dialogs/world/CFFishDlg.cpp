/*
 * Lets the player lay out a rod and bait, fish with them, and see the time run. Lay keeps the two
 * places filled as a pair; Run goes through Begin, which checks, turns him to the water, tells the
 * server and starts the timer window, and then Run asks for the gesture. The flag fishes says what
 * this window has begun, while the character's motion says what he really does. Action compares
 * the two, follows changes in the bag and calls StopFishing when something no longer fits.
 * ShowState then brings text and buttons into line.
 */
#include "dialogs/world/CFFishDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltEmoManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/event/CFishManager.h"
#include "game/item/BagSearch.h"
#include "game/world/cltMapCommon.h"
#include "net/GameRequest.h"
#include "net/records/Fishing.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <cstdlib>

// Used both as the number of the gesture and as the motion that a fishing character reports, so
// the two must stay equal.
static constexpr int32_t kFishing = 3; // the gesture, and its state
static constexpr TextId kIncomplete = NotifyText(821), kNothingToUse = NotifyText(848), kBagFull = NotifyText(2904);

const DialogLayout& CFFishDlg::Layout() const
{
    using D = CFFishDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5873, u"statictext_title", DT_LEFT),
        Bind<&D::targetText>(5874, u"statictext_target"),
        Bind<&D::sacrificeText>(5875, u"statictext_sacrifice"),
        Bind<&D::rod>(5876, u"listview_target"),
        Bind<&D::bait>(5877, u"listview_sacrifice"),
        Bind<&D::words>(5878, u"editbox_explain", InterfaceText(1426)),
        Bind<&D::pick>(5879, u"button_auto", Click<&D::PickByItself>),
        Bind<&D::run>(5880, u"button_run", Click<&D::Run>),
        Bind<&D::stop>(5881, u"button_stop", kHidden, Click<&D::StopFishing>),
        Unnamed<CDUIButton>(5882, u"button_mini", Click<&D::ToggleSize>),
        Unnamed<CDUIButton>(5883, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::bagPlace>(5884, u"statictext_solinven", kNoMouse),
        On<&D::Leave>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Fish/DLG_Fish.ddf",
        .dialog = u"dialog_fish",
        .controls = controls,
        .actionMs = 1000,
        .until = Moment::TopDungeon,
        .away = Away::OnBattlefields };
    return layout;
}
REGISTER_DIALOG(CFFishDlg, CFFishDlg::kId);

void CFFishDlg::OnCreate()
{
    SetUpWork(*bagPlace, { rod, bait }, nullptr);
    SetPosition(450, 130);
    Refresh();
}

void CFFishDlg::ShowHelp() { ShowGameHelper(61); }

// Stopping comes first, so that the server hears of the end before the window goes.
void CFFishDlg::Leave()
{
    StopFishing();
    CloseDialog();
}

// --- Rod and bait ----------------------------------------------------------------------------------------------------

static int32_t FishingLevel()
{
    // The skill that counts is named by the gesture's first option. Without a person or the skill
    // the level is 0, which leaves just the things that ask for no more than that.
    const cltEmoManager& gestures = pclClient->GetEmoticonInfo();
    const cltPersonInfoChild* const self = FindOwnPerson();
    const SkillLevel* const skill =
        self ? self->GetMakeSkill(gestures.GetOption1(cltEmoManager::kGestures, kFishing)) : nullptr;
    return skill ? skill->level : 0;
}

// Gives an entry without a valid number when the item is not carried; callers test unique > 0
// before they use it.
static ItemEntry FindCarried(int32_t unique)
{
    const ItemSearchResult found = pclClient->GetPersonInfoManager().FindItemInMaster(kOwnSlot, int16_t(unique));
    return BagSearch::Of(found).GetEntry();
}

// The last of the list that the player carries and can use.
ItemEntry CFFishDlg::FindFor(Place place) const
{
    // Goes through the list from its end. With rods of level 1, 10 and 20, all carried and in
    // season, a player of level 12 gets the one of level 10. It is generic because rods and baits
    // are different types.
    const auto find = [](const auto& rows)
    {
        for (auto row = rows.rbegin(); row != rows.rend(); ++row)
            if (const ItemEntry entry = FindCarried(row->item); entry.item.unique > 0 && row->level <= FishingLevel() &&
                                                                !pclLogic->GetFishManager().IsOutOfSeason(row->item))
                return entry;
        return ItemEntry();
    };
    const CFishManager& fishing = pclLogic->GetFishManager();
    return place == kTarget ? find(fishing.GetAllTackle()) : find(fishing.GetAllBaits());
}

// An item that is not in the list asked for is refused: bait does not pass as a rod, nor a rod as
// bait.
static bool CanUse(int32_t unique, bool isRod)
{
    const CFishManager& fishing = pclLogic->GetFishManager();
    const FishTackle* const tackle = isRod ? fishing.GetTackle(unique) : nullptr;
    const FishBait* const bait = isRod ? nullptr : fishing.GetBait(unique);
    return (tackle && tackle->level <= FishingLevel()) ||
           (bait && bait->level <= FishingLevel() && !fishing.IsOutOfSeason(unique));
}

// A rod brings its bait with it, and bait a rod.
bool CFFishDlg::Lay(ItemEntry entry, Place place, bool withNewPartner)
{
    const Place other = place == kTarget ? kSacrifice : kTarget;
    ItemEntry partner = Part(other);
    // A partner that already lies there is kept, unless the caller wants a new one.
    if (withNewPartner || partner.item.unique <= 0)
        partner = FindFor(other);
    // Returns before anything is put down, so a failure leaves both places as they were.
    if (partner.item.unique <= 0)
        return false;
    for (ItemEntry* const each : { &entry, &partner })
        ClampToTenThousand(each->item, each->item.count);
    Put(entry, place, entry.item.count);
    Put(partner, other, partner.item.count);
    return true;
}

void CFFishDlg::TakeItem(const ItemEntry& entry, Place place)
{
    // Tells two failures apart: the thing itself cannot be used, or it can but the player has
    // nothing to go with it.
    if (!CanUse(entry.item.unique, place == kTarget))
        Refuse(NotifyText(840), 170, kLineGold);
    else if (!Lay(entry, place, false))
        Tell(kNothingToUse);
}

bool CFFishDlg::TakeDrop(const CDUIControl& control, const PickedItem& thing)
{
    // While he fishes, the drop goes no further and the answer is true, so the things the server
    // was told of stay in place.
    return fishes || ItemWorkDialog::TakeDrop(control, thing);
}

bool CFFishDlg::TakeFromBag(const PickedItem& thing)
{
    constexpr int32_t notHere = 1594;
    const CFishManager& fishing = pclLogic->GetFishManager();
    const cltCharClient* const self = FindOwnChar();
    const bool isRod = fishing.GetTackle(thing.GetUnique());
    // False means that the thing is not for fishing here. From this point on the answer is true,
    // even if a wrong map or a line already out keeps it from being laid.
    if (!self || !thing.Where().IsIn(ItemLocation::Carried) || IsSwitchedOff(LIMIT_FISH) ||
        (!isRod && !fishing.GetBait(thing.GetUnique())))
        return false;
    if (!self->IsOnSpecialMap())
        Tell(NotifyText(notHere));
    else if (auto* const window = pclClient->GetOrOpenDialog<CFFishDlg>(); window && !window->fishes)
    {
        window->TakeItem(thing.GetEntry(), isRod ? kTarget : kSacrifice);
        window->ShowState();
    }
    return true;
}

// The next rod of the list, once round it.
bool CFFishDlg::PickRod()
{
    const std::vector<FishTackle>& rods = pclLogic->GetFishManager().GetAllTackle();
    // Starts behind the last rod and ends with it: of four rods, after number 2, it tries 3, 0, 1,
    // 2. A single rod is therefore found again, and an empty list never reaches the division.
    for (size_t i = 1; i <= rods.size(); i++)
    {
        const size_t next = (lastRod + i) % rods.size();
        const ItemEntry entry = FindCarried(rods[next].item);
        // Asks for new bait too, so a used-up stack is not carried over to the next rod.
        if (entry.item.unique > 0 && CanUse(entry.item.unique, true) && Lay(entry, kTarget, true))
        {
            lastRod = next;
            return true;
        }
    }
    // Nothing fits, so both places are emptied; half a pair would be of no use.
    Remove(kTarget);
    Remove(kSacrifice);
    return false;
}

void CFFishDlg::PickByItself()
{
    // While he fishes the rods are left alone and only the window is refreshed.
    if (!fishes && !PickRod())
        Tell(kNothingToUse);
    ShowState();
}

// Bait is used up. When the last of it is gone, another is taken, if the player has any. The server fishes with what
// lies in the places that it was told: for another stack, or after sorting, the line is thrown anew.
void CFFishDlg::FollowBag(const cltCharClient& self)
{
    // Two changes that need different answers: a missing thing has to be replaced, one in another
    // slot only has to be announced again.
    bool isGone = false, isElsewhere = false;
    for (const Place place : { kTarget, kSacrifice })
    {
        if (!Has(place))
            continue;
        const ItemEntry now = PickedItem(Part(place)).GetEntry(); // also a smaller stack than was laid
        if (now.item.IsEmpty())
            isGone = true;
        else if (now.slot != Part(place).slot || now.item.count != Part(place).item.count)
        {
            isElsewhere |= now.slot != Part(place).slot;
            Put(now, place, now.item.count);
        }
    }
    if (!isGone && !isElsewhere)
        return;
    const bool isFishing = self.GetStatus().motion == kFishing;
    // PickRod runs only when something is gone; a thing that merely moved has been put in its new
    // place above.
    if (!isGone || PickRod())
    {
        // If the character is not fishing, the new pair lies ready and nothing is sent.
        if (isFishing)
            Begin();
    }
    else if (isFishing || fishes)
    {
        Tell(kIncomplete);
        StopFishing();
    }
}

// --- At the water ----------------------------------------------------------------------------------------------------

bool CFFishDlg::MayBegin(const cltCharClient& self) const
{
    // The checks run in order and the first that fails gives the message. Being in battle is the
    // exception: it refuses without a word.
    TextId refusal;
    if (!AreThere({ { kTarget, kIncomplete }, { kSacrifice, kIncomplete } }))
        return false;
    // Two texts, depending on whether he is on such a map but at a wrong spot, or not on one at
    // all.
    if (cltServerResponseValue place; !self.CheckSpecialMapMagic(place))
        refusal = NotifyText(self.IsOnSpecialMap() ? 827 : 826);
    else if (pclClient->GetPersonInfoManager().IsMasterInventoryFull(kOwnSlot))
        refusal = kBagFull;
    else if (IsAnyHeld())
        refusal = texts::InTrade;
    else if (!CanUse(Part(kTarget).item.unique, true))
    {
        // Has its own way of refusing and returns here, so that Tell below does not add a second
        // message.
        Refuse(NotifyText(840), 170);
        return false;
    }
    else
        return !self.IsInBattle();
    Tell(refusal);
    return false;
}

void CFFishDlg::Run()
{
    // The server is asked before the gesture changes. Success also proves that there is a
    // character, which the next line relies on.
    if (!Begin())
        return;
    cltCharClient& self = *FindOwnChar();
    if (self.GetStatus().motion) // he still does something else: it is not to end, but to change
        cltEmoManager::RequestState(self, kFishing);
    else
        pclClient->GetEmoticonInfo().ToggleState(self, kFishing);
}

// Of the water.
static void FaceNearestTile(cltCharClient& self)
{
    constexpr int32_t farthest = 8;
    constexpr uint16_t water = 0x20;
    const cltMapCommon& map = *self.GetMap();
    const Point here{ self.GetMapX(), self.GetMapY() };
    // Searches in growing squares, so the first hit is the nearest. If there is no water within 8
    // tiles he keeps his direction.
    for (int32_t distance = 1; distance <= farthest; distance++)
        for (int32_t y = -distance; y <= distance; y++)
            for (int32_t x = -distance; x <= distance; x++)
                if (std::max(std::abs(x), std::abs(y)) == distance &&
                    map.CellHasAttribute(here.x + x, here.y + y, water))
                    return self.FaceTile(here.x + x, here.y + y);
}

bool CFFishDlg::Begin()
{
    cltCharClient* const self = FindOwnChar();
    if (!self || !MayBegin(*self))
        return false;
    FaceNearestTile(*self);
    // Set before the character moves; until the gesture arrives, Action relies on startTime to be
    // patient.
    fishes = true;
    startTime = pclClient->GetClock();
    Send(GAMEMSG_REQUEST_FISH,
        FishRequest{ .mode = FishRequest::Begin, .rod = Thing(kTarget), .bait = Thing(kSacrifice) });
    // Also runs when FollowBag throws the line anew, which fills the gauge again.
    if (auto* const timer = pclClient->GetOrOpenDialog<CFFishTimerDlg>())
        timer->Start();
    ShowState();
    return true;
}

void CFFishDlg::StopFishing()
{
    cltCharClient* const self = FindOwnChar();
    // Without a character nothing is sent, and fishes keeps its value.
    if (!self)
        return;
    fishes = false;
    cltEmoManager::RequestState(*self, 0);
    Send(GAMEMSG_REQUEST_FISH,
        FishRequest{ .mode = FishRequest::End, .rod = Thing(kTarget), .bait = PickedItem(Part(kSacrifice)) });
    // Only looks for the timer; there is no point in opening it to hide it.
    if (auto* const timer = pclClient->GetDialog<CFFishTimerDlg>())
        timer->Hide();
    ShowState();
}

void CFFishDlg::CheckBait()
{
    // The season can end while the line is out, so bait that was fine at the start is tested
    // again.
    if (fishes && pclLogic->GetFishManager().IsOutOfSeason(Part(kSacrifice).item.unique))
        StopFishing();
}

void CFFishDlg::ResetTimer()
{
    auto* const timer = pclClient->GetDialog<CFFishTimerDlg>();
    // A hidden timer stays hidden, so a call that comes after the end does not bring it up again.
    if (timer && timer->IsVisible())
        timer->Start();
}

void CFFishDlg::Action()
{
    constexpr uint32_t answerTime = 1000;
    const cltCharClient* const self = IsInGame() ? FindOwnChar() : nullptr;
    if (!self)
        return;
    // Off the map or inside a house there is nothing to fish, so the window closes and the rest is
    // skipped.
    if (!self->IsOnSpecialMap() || self->GetInHouse())
        return Leave();
    // The bag is compared only when nothing is being dragged.
    if (!pclClient->GetDUIManager().IsDragActive())
        FollowBag(*self);
    // A rod alone may stay, and ShowState then asks for the rest.
    if (!Has(kTarget) && Has(kSacrifice)) // bait alone catches nothing
        Remove(kSacrifice);
    if (fishes && !(Has(kTarget) && Has(kSacrifice))) // he has taken it away
    {
        Tell(kIncomplete);
        StopFishing();
    }
    // The bag inside this window gets its turn from here.
    if (bag->IsVisible())
        bag->Action();
    // Read only now, since the steps above may have begun or stopped the fishing.
    const bool isFishing = self->GetStatus().motion == kFishing;
    if (fishes && isFishing && pclClient->GetPersonInfoManager().IsMasterInventoryFull(kOwnSlot))
    {
        Tell(kBagFull, kLineGold);
        StopFishing();
    }
    else if (fishes && !isFishing && pclClient->GetClock() - startTime > answerTime)
        StopFishing(); // he has walked on
    ShowState();
}

// --- The window ------------------------------------------------------------------------------------------------------

void CFFishDlg::ShowState()
{
    const cltEmoManager& gestures = pclClient->GetEmoticonInfo();
    const bool isComplete = Has(kTarget) && Has(kSacrifice);
    words->SetText((Has(kTarget) && !Has(kSacrifice) ? kIncomplete : InterfaceText(1426)).Get());
    // Run and stop share one condition with opposite signs, so at most one is seen, and neither in
    // the small window.
    run->SetVisible(!small && !fishes);
    // Needs both things laid and the fishing gesture owned.
    run->SetEnabled(isComplete && gestures.IsOwned(FindOwnPerson(), cltEmoManager::kGestures, kFishing));
    stop->SetVisible(!small && fishes);
}

void CFFishDlg::ToggleSize()
{
    constexpr Size fullSize{ 374, 358 }, smallSize{ 200, 27 };
    small = !small;
    const Size size = small ? smallSize : fullSize;
    SetBackgroundTexture(small ? u"DUI/Interface/PrivateChatDlg_200X27_00_000_MiniBG.tga"
                               : u"DUI\\Interface\\enchantnrepair_374x358_00_000_.tga");
    SetBackgroundTextureRect(0, 0, size.width, size.height);
    SetLocationAndSize(GetX(), GetY(), size.width, size.height);
    // Growing back at the same corner can push the window over the edge of the screen.
    KeepOnScreen();
    // Run and stop are not in this list, because their visibility also depends on fishes;
    // ShowState sets them at the end.
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ targetText, sacrificeText, rod, bait, words, pick, bagPlace })
        control->SetVisible(!small);
    bag->SetVisible(!small);
    ShowState();
}

// --- The time --------------------------------------------------------------------------------------------------------

const DialogLayout& CFFishTimerDlg::Layout() const
{
    using D = CFFishTimerDlg;
    static constexpr ControlBinding controls[] = { Bind<&D::gauge>(4494, u"statictext_gagebar", kNoMouse) };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FishTimer/DLG_FishTimer.ddf",
        .dialog = u"dialog_FishTimer",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFishTimerDlg, CFFishTimerDlg::kId);

void CFFishTimerDlg::OnCreate()
{
    gauge->SetTextureRect({ 0, 18, 274, 27 });
    // Taken before the first SetWidth, as drawing shrinks the gauge and the full width could not
    // be read back later.
    fullWidth = gauge->GetWidth();
    SetPosition((pclClient->GetScreenWidth() - GetWidth()) / 2, GetY());
}

// Serves for a restart as well: the time and the gauge both begin again, whether or not the window
// was visible.
void CFFishTimerDlg::Start()
{
    startTime = pclClient->GetClock();
    gauge->SetWidth(fullWidth);
    Show();
}

void CFFishTimerDlg::DrawHookBefore(int32_t, int32_t)
{
    constexpr uint32_t longest = 45'000;
    const cltCharClient* const self = FindOwnChar();
    // Checked at every drawing, so the gauge goes as soon as he leaves the map or enters a house.
    if (!self || !self->IsOnSpecialMap() || self->GetInHouse())
        return Hide();
    // Time beyond the longest is cut off, otherwise the unsigned difference would wrap to a huge
    // value.
    const uint32_t left = longest - std::min(pclClient->GetClock() - startTime, longest);
    // Multiplies before it divides, or the fraction would be lost. With a full width of 274 and
    // 15,000 gone, 274 * 30,000 / 45,000 gives 182. At the end the width is 0, but the window
    // stays.
    gauge->SetWidth(int32_t(uint32_t(fullWidth) * left / longest));
}
