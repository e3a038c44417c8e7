// Strengthening with special stones: the ordinary way, or the safe one that never harms the item.
#include "core/WindowIds.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/event/EventRates.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/item/SpecialStrengthenInfo.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"

#include <iterator>

// The same numbers also travel in the mode field of the request, so changing them here alone would
// alter what the server is told.
static constexpr int32_t kOrdinary = 2, kSafe = 3; // how the item manager calls these works

// Takes a target and the stones for it, checks them with the item manager, and sends the request
// when the work has run its course. TakeItem and Pick offer things, ShowState puts the result into
// words, Start begins the work and FinishWork ends it. Both ways share this path and differ by
// mode, which selects the checks, the texts and the message sent.
class CFSpecialStrengthenDlg : public ItemWorkDialog
{
public:
    static constexpr WindowId kId = kSpecialStrengthenWindow;

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override;
    void ResetWork() override;
    void SetMode(int32_t newMode);
    void BeOrdinary() { SetMode(kOrdinary); }
    void BeSafe() { SetMode(kSafe); }
    void Pick();
    void Start();
    void ShowHelp() { ShowGameHelper(407); }
    std::u16string Describe(int32_t text, const cltItem& item, int32_t stone, int32_t count) const;
    std::u16string DescribeChances() const;

    CDUIListView *target, *material;
    CDUIColorStatic* state;
    CDUIImageStatic *gaugeBar, *gaugeBarBack;
    CDUIButton *pick, *start, *ordinary, *safe;
    CDUIStatic *bagPlace, *points;
    int32_t mode = kOrdinary;
    // Belongs to the refused item: both are set together in TakeItem, and at 0 ShowState names no
    // stones.
    int32_t missing = 0; // stones that the refused thing would take
};

const DialogLayout& CFSpecialStrengthenDlg::Layout() const
{
    using D = CFSpecialStrengthenDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(1346, u"statictext_imgitembg1", kNoMouse),
        Unnamed<CDUIStatic>(1347, u"statictext_imgitembg2", kNoMouse),
        Unnamed<CDUIStatic>(1348, u"statictext_imgexplainbg", kNoMouse),
        Unnamed<CDUIStatic>(1343, u"statictext_plus", kNoMouse),
        Bind<&D::gaugeBarBack>(1344, u"imagestatic_gaugebarbg", kNoMouse),
        Bind<&D::gaugeBar>(1345, u"imagestatic_gaugebar", kNoMouse),
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(6, u"statictext_title", kLineCentre),
        Bind<&D::state>(1331, u"colorstatic_explain"),
        Unnamed<CDUIStatic>(1332, u"statictext_target", kLineCentre),
        Unnamed<CDUIStatic>(1333, u"statictext_material", kLineCentre),
        Bind<&D::bagPlace>(1342, u"statictext_solinven", kNoMouse),
        Bind<&D::target>(1334, u"listview_target"),
        Bind<&D::material>(1335, u"listview_material"),
        Bind<&D::points>(0, u"statictext_point", kLineCentre),
        Bind<&D::pick>(1337, u"button_autoinsert", Click<&D::Pick>),
        Bind<&D::start>(1338, u"button_start", Click<&D::Start>),
        Unnamed<CDUIButton>(1339, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::ordinary>(1340, u"button_Normal", Click<&D::BeOrdinary>),
        Bind<&D::safe>(1341, u"button_Safe", Click<&D::BeSafe>),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    // While this dialog holds the talismans, the item menu refuses to set or unset one.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemSpecialStrengthen/DLG_ItemSpecialStrengthen.ddf",
        .dialog = u"dialog_itemspecialstrengthen",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::Elsewhere | Moment::TopDungeon,
        .holds = Holds::Talismans };
    return layout;
}
REGISTER_DIALOG(CFSpecialStrengthenDlg, CFSpecialStrengthenDlg::kId);

void CFSpecialStrengthenDlg::OnCreate()
{
    constexpr int32_t ordinaryLimit = 35;
    // Has to come before SetMode, which resets the work and refreshes the controls. The middle
    // place gets no list, since this work takes only a target and stones.
    SetUpWork(*bagPlace, { target, nullptr, material }, gaugeBar, gaugeBarBack);
    PlaceAsTalk(*this);
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(kId);
    ordinary->SetVisible(!IsSwitchedOff(ordinaryLimit));
    safe->SetVisible(!IsSwitchedOff(LIMIT_STRENGTHEN_SAFE));
    SetMode(kOrdinary);
}

void CFSpecialStrengthenDlg::Show()
{
    if (IsVisible())
        return;
    SetVisible(true);
    // The table is requested once it is needed and not again after it has arrived.
    if (IsInGame() && !Items().GetSpecialStrengthen().IsReceived())
        Send(GAMEMSG_REQUEST_SPECIALSTRENTHEN_INFO, int32_t(0));
}

// Parts already placed were checked for the other way, so the work is reset before the window is
// refreshed.
void CFSpecialStrengthenDlg::SetMode(int32_t newMode)
{
    mode = newMode;
    ordinary->SetSelected(mode == kOrdinary);
    safe->SetSelected(mode == kSafe);
    ResetWork();
    Refresh();
}

void CFSpecialStrengthenDlg::ResetWork()
{
    ItemWorkDialog::ResetWork();
    // Without this the key chosen for the last item could go out with the next one. Outside the
    // game it is skipped, though the base still resets.
    if (IsInGame())
        Items().GetSpecialStrengthen().ClearSelectedKey();
}

void CFSpecialStrengthenDlg::TakeItem(const ItemEntry& entry, Place place)
{
    constexpr int32_t notPermitted = 13;
    // kAnyCode stands last to catch the codes that the entries before it do not name.
    static constexpr Refusal refusals[] = { { 2, texts::CannotBeStrengthened }, { 7, texts::StrongestAlready },
        { 12, texts::InTrade }, { kAnyCode, texts::NothingToStrengthen, kRefusedSound } };
    if (place == kMaterial)
        return OfferMaterial(entry, mode);
    // Code 0 means that the target was accepted; then there is nothing to remember or tell.
    const int32_t code = Offer(entry, mode);
    if (code == 0)
        return;
    // The refused item is kept so that ShowState can say which stone it needs and how many. With
    // code 13 it is emptied, as stones would not help there.
    refused = code == notPermitted ? ItemEntry() : entry;
    // Comes from the check that Offer has just made, so it must be read before another item is
    // checked.
    missing = Items().GetSelectedMaterial().count;
    if (code == notPermitted)
        Tell(NotifyText(mode == kSafe ? 3061 : 3060));
    else
        Refuse(refusals, code);
}

void CFSpecialStrengthenDlg::Pick()
{
    if (IsWorking())
        return;
    // Each candidate goes through the same Offer as an item put in by hand, and the search accepts
    // the one that returns 0.
    if (!PickNext(cltItemTypeInfo::Graded, 3, [this](const ItemEntry& found) { return Offer(found, mode) == 0; }))
        Refuse(texts::NothingToStrengthen);
    ShowState();
}

void CFSpecialStrengthenDlg::Start()
{
    // Both parts may have gone since they were put in, so they are looked up again. Nothing is
    // sent yet; that is left to FinishWork.
    if (AreThere({ { kTarget, texts::ItemGone }, { kMaterial, texts::StonesGone } }))
        StartWork();
}

void CFSpecialStrengthenDlg::FinishWork()
{
    // Has to stay ahead of the request, which reads the selected key for its rule.
    Items().CheckStrengthenMaterial(
        Part(kTarget), Part(kMaterial), mode); // the last check may have been of another thing
    if (IsAnyHeld())
        Tell(texts::InTrade);
    else
        Send(mode == kSafe ? GAMEMSG_REQUEST_ENCHANT4 : GAMEMSG_REQUEST_ENCHANT3,
            SpecialStrengthenRequest{ .target = Thing(kTarget),
                .sacrifice = Thing(kSacrifice),
                .material = Thing(kMaterial),
                .mode = mode,
                .rule = Items().GetSpecialStrengthen().GetSelectedKey() });
    // Runs after a refusal as well as after sending, and only once the request has been built,
    // because it clears the key.
    ResetWork();
}

// --- What the window says --------------------------------------------------------------------------------------------

std::u16string CFSpecialStrengthenDlg::Describe(int32_t text, const cltItem& item, int32_t stone, int32_t count) const
{
    // The values are filled in by name, so a text may use them in its own order.
    return InterfaceText(text).With(
        u"itemname1", ItemName(item), u"$rank1", StepOf(item), u"itemname3", ItemName({ stone }), u"$itemnum", count);
}

std::u16string CFSpecialStrengthenDlg::DescribeChances() const
{
    constexpr int32_t cheaperStones = 1, highLevel = 100;
    const cltItem& item = Part(kTarget).item;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltItemInfo* const info = FindItemInfo(item);
    // An empty text makes ShowState leave the line as it was.
    if (!self || !info || info->GetLevel() <= 0)
        return {};
    const std::u16string &name = ItemName(item), &stone = ItemName({ Needed().unique });
    // Whether stones are cheaper depends on the event and the player's level. It decides which
    // text is used and whether the rate is shown.
    const bool cheaper = pclClient->GetEventSwitches().IsEventOn(cheaperStones, self->GetLevel());
    const int32_t step = StepOf(item), rate = cheaper ? pclClient->GetEnhancedStones().GetRate() : 0;
    if (mode == kSafe)
    {
        // A step of 7 puts +7 in front of the item's name. The safe way returns from this block,
        // as points and bonus count for the ordinary way only.
        const std::u16string whole = Format(u"+%d %s", step, name);
        return cheaper ? InterfaceText(5461).With(u"itemname1", whole, u"itemname2", stone, u"$number", Needed().count,
                             u"$rate", rate, u"itemname1", stone)
                       : InterfaceText(4819).With(u"itemname1", whole, u"itemname2", stone, u"$number", Needed().count);
    }
    const int32_t collected = self->GetStrengthenPoints();
    const int32_t better = Items().GetSpecialStrengthen().GetValue11(step);
    // With a value of 50 and 300 points, an item of level 80 gets 0.5 * 300 / 100 = 1.5, and one
    // of level 120 half of that, 0.75. Level 100 itself still divides by 100. Dividing by 100.0
    // keeps the fraction that whole numbers would lose.
    const double bonus =
        collected > 0 && better > 0 ? better / 100.0 * collected / (info->GetLevel() > highLevel ? 200 : 100) : 0;
    return cheaper ? InterfaceText(5460).WithValues(step, name, stone, Needed().count, collected, bonus, stone, rate)
                   : InterfaceText(1854).WithValues(step, name, stone, Needed().count, collected, bonus);
}

void CFSpecialStrengthenDlg::ShowState()
{
    enum
    {
        kWorkingText = 1364,
        kNeedsText = 1366,
        kOrdinaryText = 3075,
        kSafeText = 4703,
        kPointsText = 4702,
    };
    // A refused item counts as something to talk about, so the introduction shows only when there
    // is neither a target nor a refusal.
    const bool isEmpty = !Has(kTarget) && refused.item.unique <= 0;
    // Nothing can be started or picked while the work runs.
    start->SetEnabled(Has(kTarget) && Has(kMaterial) && !IsWorking());
    pick->SetEnabled(!IsWorking());
    points->SetVisible(isEmpty && mode == kOrdinary);
    if (const cltPersonInfoChild* const self = FindOwnPerson())
        points->SetText(InterfaceText(kPointsText).With(u"$point", self->GetStrengthenPoints()));

    // The cases are tried in order: the introduction, the refused item, work in progress or
    // missing stones, and last the chances. While work runs, the refused item is passed over.
    std::u16string text;
    if (isEmpty)
        text = InterfaceText(mode == kSafe ? kSafeText : kOrdinaryText).Get();
    else if (refused.item.unique > 0 && !IsWorking())
    {
        int32_t stones[cltItemManagerCommon::kMaxMaterials] = {};
        // The count bounds the span below, so only filled elements of stones are looked at.
        const int32_t count = Items().GetSpecialStrengthenValue(mode == kSafe, refused.item.unique, stones);
        if (const int32_t stone = FirstMaterial({ stones, size_t(count) }); stone > 0 && missing > 0)
            text = Describe(kNeedsText, refused.item, stone, missing);
    }
    else if (IsWorking() || !Has(kMaterial))
        text = Describe(IsWorking() ? kWorkingText : kNeedsText, Part(kTarget).item, Needed().unique, Needed().count);
    else
        text = DescribeChances();
    // Some cases yield no text, such as a refused item without a stone to name; the former words
    // then stay.
    if (!text.empty())
        state->SetText(text);
}
