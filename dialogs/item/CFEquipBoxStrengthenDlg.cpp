/*
 * Strengthens one thing with a material for money, with the server deciding what may lie in either
 * place. TakeItem only asks about an offered item; the places are filled when the answer reaches
 * SetCheckedItems. Start then checks money and step before the work begins, FinishWork sends the
 * actual request, and SetResult shows how it ended. The pair accepted last stays in a record of
 * its own, so Repeat can ask for it again after the places have been reset. ShowState derives the
 * button, the price and its colour from what lies there.
 */
#include "dialogs/item/CFEquipBoxStrengthenDlg.h"

#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/EquipBoxStrengthenTable.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"

static constexpr int32_t kIdleText = 6748, kWorkingText = 1831;

const DialogLayout& CFEquipBoxStrengthenDlg::Layout() const
{
    using D = CFEquipBoxStrengthenDlg;
    // The start button begins disabled and ShowState enables it. The auto button is bound to no
    // member, so nothing here disables it and Repeat checks for running work itself.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17221, u"imagestatic_targetitem", kNoMouse),
        Unnamed<CDUIImageStatic>(17222, u"imagestatic_materialitem", kNoMouse),
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(5, u"statictext_title", kLineLeft),
        Unnamed<CDUIImageStatic>(17223, u"imagestatic_symbol", kNoMouse),
        Unnamed<CDUIImageStatic>(17225, u"imagestatic_NONAME5", kNoMouse),
        Unnamed<CDUIImageStatic>(17226, u"imagestatic_line", kNoMouse),
        Unnamed<CDUIImageStatic>(17227, u"imagestatic_line2", kNoMouse),
        Unnamed<CDUIImageStatic>(17228, u"imagestatic_titlestone", kNoMouse),
        Unnamed<CDUIImageStatic>(17237, u"imagestatic_gold", kNoMouse),
        Bind<&D::gaugeBar>(17224, u"imagestatic_parameter", kNoMouse),
        Unnamed<CDUIStatic>(17229, u"statictext_text1", kLineCentre),
        Unnamed<CDUIStatic>(17230, u"statictext_text2", kLineCentre),
        Bind<&D::bagPlace>(17231, u"statictext_solinven", kNoMouse),
        Bind<&D::start>(17232, u"button_start", kDisabled, Click<&D::Start>),
        Unnamed<CDUIButton>(17239, u"button_auto", Click<&D::Repeat>),
        Bind<&D::target>(17233, u"listview_targetitem"),
        Bind<&D::material>(17234, u"listview_material"),
        Bind<&D::state>(17235, u"statictext_itemtext"),
        Bind<&D::price>(17236, u"statictext_gold", kLineRight),
        Unnamed<CDUIStatic>(17238, u"statictext_goldtemp", kNoMouse),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EquipBoxStrengthen/DLG_EquipBoxStrengthen.ddf",
        .dialog = u"dialog_equipboxstrengthen",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 600,
        .until = Moment::Elsewhere | Moment::TopDungeon,
        .holds = Holds::Talismans };
    return layout;
}
REGISTER_DIALOG(CFEquipBoxStrengthenDlg, CFEquipBoxStrengthenDlg::kId);

void CFEquipBoxStrengthenDlg::OnCreate()
{
    // The middle place, the sacrifice, has no list in this dialog, hence the null.
    SetUpWork(*bagPlace, { target, nullptr, material }, gaugeBar);
    PlaceAsTalk(*this);
    OpenNpcTalk(kId, KindIndexHash::FindIndex("KIND_SMARTROBO"));
    state->SetText(InterfaceText(kIdleText).Get());
    Refresh();
}

void CFEquipBoxStrengthenDlg::TakeItem(const ItemEntry& entry, Place place)
{
    const PickedItem offered(entry);
    // The request names the thing first and the material second. A newly offered thing goes alone,
    // while an offered material goes with whatever lies in the target place now. The thing is
    // remembered because the answer may name it only by slot 0.
    asked = place == kTarget ? offered : Thing(kTarget);
    Send(GAMEMSG_REQUEST_EQUIPBOXSTRENGTHEN_CHECKMATERIAL,
        BoxMaterialRequest{ .first = asked, .second = place == kTarget ? PickedItem() : offered, .place = place });
}

void CFEquipBoxStrengthenDlg::SetCheckedItems(int32_t slot, int32_t count, int32_t itemSlot)
{
    // An answer that comes during work is dropped, so the pair being worked on stays as it is. The
    // material must be in slots 15 to 104; the thing's slot has only the upper bound, as 0 or less
    // stands for the one asked about.
    if (IsWorking() || slot < 15 || slot > 104 || itemSlot > 104)
        return;
    // Both entries are copied before ResetWork, so they do not depend on what it does to the
    // places.
    const ItemEntry item = (itemSlot > 0 ? PickedItem::Told(itemSlot) : asked).GetEntry(),
                    stones = PickedItem::Told(slot).GetEntry();
    ResetWork();
    Put(item, kTarget);
    Put(stones, kMaterial, count);
    // Read back from the target place, so this has to follow Put. Repeat works from this record
    // alone.
    last = { Thing(kTarget).OfAnyGrade(), item.item.unique, stones.item.unique, item.item.grade };
    state->SetText(InterfaceText(6759).WithValues(
        pclClient->GetEquipBoxStrengthen().GetValue(stones.item.unique, StepOf(item.item))));
    ShowState();
}

void CFEquipBoxStrengthenDlg::SetResult(bool success, int32_t reason)
{
    // The grade noted before the work no longer counts after a success, so the next Repeat sends 0
    // for it.
    if (success)
        last.grade = 0;
    // Success shows 6755, reason 1 shows 6756, reason 2 shows 6757 and anything higher 6758. A
    // failure with reason 0 or less leaves the text as it was.
    if (success || reason > 0)
        state->SetText(InterfaceText(success ? 6755 : reason > 2 ? 6758 : 6755 + reason).Get());
}

int64_t CFEquipBoxStrengthenDlg::Price() const
{
    // Reads both places, so callers first make sure that both are filled: Start by AreThere,
    // ShowState by its ready flag.
    return pclClient->GetEquipBoxStrengthen().GetCost(Part(kMaterial).item.unique, StepOf(Part(kTarget).item));
}

void CFEquipBoxStrengthenDlg::Start()
{
    constexpr int32_t highestStep = 10;
    constexpr int16_t refusedSound = 3;
    const cltCharClient* const self = FindOwnChar();
    if (!self || !AreThere({ { kTarget, texts::ItemGone }, { kMaterial, texts::StonesGone } }))
        return;
    // Money is checked before the step, so a thing at step 10 that is also too dear gets the money
    // message. Step 9 may still be worked on, step 10 is refused.
    if (Price() > self->GetMoney())
        Refuse(MessageBoxText(676), refusedSound);
    else if (StepOf(Part(kTarget).item) >= highestStep)
        Refuse(NotifyText(3395), refusedSound);
    else
    {
        // ShowState later recognises this very text, so it must stay the same constant in both
        // places.
        state->SetText(InterfaceText(kWorkingText).Get());
        StartWork();
    }
}

void CFEquipBoxStrengthenDlg::Repeat()
{
    if (IsWorking())
        return;
    // If the remembered thing is no longer there, the slot keeps its default and the server has
    // just the unique, grade and material to go by. Before any accepted pair these are all 0.
    BoxRepeatRequest request{ .unique = last.unique, .grade = last.grade, .material = last.material };
    if (last.thing.IsThere())
        request.slot = last.thing;
    Send(GAMEMSG_REQUEST_EQUIPBOXSTRENGTHEN_AUTOINPUT, request);
}

void CFEquipBoxStrengthenDlg::FinishWork()
{
    constexpr int32_t byBox = 5;
    // Things can get into a trade while the work runs, so this is checked again at the end; then
    // nothing is sent, but the work is still reset.
    if (IsAnyHeld())
        Tell(texts::InTrade);
    else
        Send(GAMEMSG_REQUEST_ENCHANT2, StrengthenRequest{ .target = Thing(kTarget),
                                           .sacrifice = Thing(kSacrifice),
                                           .material = Thing(kMaterial),
                                           .kind = byBox });
    // Comes after the request, which reads its things from the places.
    ResetWork();
}

void CFEquipBoxStrengthenDlg::ShowState()
{
    constexpr Color enough = 0xFFAC967B, tooMuch = 0xFFFF0000;
    const bool ready = Has(kTarget) && Has(kMaterial);
    const cltCharClient* const self = FindOwnChar();
    start->SetEnabled(ready && !IsWorking());
    // Only the working text is replaced, so a result set by SetResult stays readable after the
    // places are emptied.
    if (!ready && !AwaitsAnswer() && state->GetText() == std::u16string_view(InterfaceText(kWorkingText).Get()))
        state->SetText(InterfaceText(kIdleText).Get()); // the server has said nothing
    // With a price of 500, owning 500 keeps the plain colour and 499 turns it red. Without both
    // things there is no price to compare, so the colour is plain and the text empty.
    price->SetTextColor(!ready || (self && self->GetMoney() >= Price()) ? enough : tooMuch);
    price->SetText(ready ? GroupedNumber(Price()) : std::u16string());
}
