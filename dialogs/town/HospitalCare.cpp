/*
 * Lists the squad members who need healing or reviving with the price of each, and sends a request
 * for the chosen one or for all after the player has been asked. One dialog class does the work,
 * while its subclasses supply a layout and a record of what differs. FindPatients reads the squad
 * anew, Fill copies the result into shown and into the list, and Action repeats this when the two
 * no longer agree. A row's number is its index in shown, so both have to be filled together.
 */
#include "dialogs/town/HospitalCare.h"

#include "dialogs/town/ColosseumBuilding.h"
#include "game/char/KindFlag.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

// What sets one kind of care apart: whom it is for, what it costs and which request and texts it
// uses. The dialog reaches all of this through GetCare, so a new kind needs a record and a layout
// but no new logic.
struct HospitalCare
{
    uint16_t request;
    bool (*isNeeded)(cltSolInfo& member);
    int32_t firstPlace;
    // A pointer to a member function, called on the client's person manager with the squad place.
    int64_t (cltPersonInfoManager::*cost)(CharSlot slot, int32_t place) const;
    int32_t greeting;
    HospitalQuestion one, all;
    int32_t sound; // 0: none
};

// A member whose life is 0 is left to the revive pages. Missing mana is enough to count as hurt:
// life 80 of 80 with mana 10 of 50 gives true.
static bool IsHurt(cltSolInfo& member)
{
    cltParametaBox box;
    box.Set(&member);
    // Action has to run before the maxima are read; if it returns false he counts as not hurt.
    return member.GetLife() > 0 && box.Action() && (member.GetLife() < box.maxLife || member.GetMana() < box.maxMana);
}

const HospitalCare& CFHospitalHealDlg::GetCare() const
{
    // Static, because callers get a reference that must stay valid after the return.
    static constexpr HospitalCare heal = { .request = GAMEMSG_REQUEST_SOLHEAL,
        .isNeeded = IsHurt,
        .firstPlace = 0,
        .cost = &cltPersonInfoManager::GetHealCost,
        .greeting = 168,
        .one = { 106, 504 },
        .all = { 106, 511 },
        .sound = 0 };
    return heal;
}

const HospitalCare& CFHospitalReviveDlg::GetCare() const
{
    // Life below 1 is the exact opposite of the first test in IsHurt, so nobody stands on both
    // pages at once.
    static constexpr HospitalCare revive = { .request = GAMEMSG_REQUEST_SOLREVIVE,
        .isNeeded = [](cltSolInfo& member) { return member.GetLife() < 1; },
        .firstPlace = 1, // the hero gets up by himself
        .cost = &cltPersonInfoManager::GetReviveCost,
        .greeting = 167,
        .one = { 15, 503 },
        .all = { 14, 510 },
        .sound = 29 };
    return revive;
}

const HospitalCare& CFColHospitalHealDlg::GetCare() const
{
    // One question text serves for one and for all here, since in both cases a single sum is all
    // that is filled in.
    static constexpr HospitalCare heal = { .request = GAMEMSG_REQUEST_COL_SOLHEAL,
        .isNeeded = IsHurt,
        .firstPlace = 0,
        .cost = &cltPersonInfoManager::GetHealCost,
        .greeting = 20,
        .one = { 106, 53 },
        .all = { 106, 53 },
        .sound = 0 };
    return heal;
}

const HospitalCare& CFColHospitalReviveDlg::GetCare() const
{
    static constexpr HospitalCare revive = { .request = GAMEMSG_REQUEST_COL_SOLREVIVE,
        .isNeeded = [](cltSolInfo& member) { return member.GetLife() < 1; },
        .firstPlace = 1,
        .cost = &cltPersonInfoManager::GetReviveCost,
        .greeting = 20,
        .one = { 15, 52 },
        .all = { 14, 52 },
        .sound = 29 };
    return revive;
}

// --- The layouts -------------------------------------------------------------------------------------------------

template <int32_t firstId>
std::span<const ControlBinding> HospitalCareDlg::Controls()
{
    using D = HospitalCareDlg;
    // The first id tells the two layouts apart, and each control lies at a fixed distance from it:
    // the list is 14682 + 9 = 14691 for healing and 14693 + 9 = 14702 for reviving. A control
    // added to one layout must therefore fit the numbering of the other as well.
    constexpr bool isHealing = firstId == 14682;
    static constexpr ListColumn columns[] = { { 60, kLineCentre, texts::Level },
        { 70, kLineCentre, InterfaceText(830) }, { 100, kLineCentre, texts::GuildName },
        { 100, kLineCentre, InterfaceText(isHealing ? 832 : 831) } };
    // Static, as the returned span only points to the array.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title", DT_CENTER | DT_VCENTER),
        Unnamed<CDUIImageStatic>(firstId + 10, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIImageStatic>(firstId + 2, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIImageStatic>(firstId + 1, u"imagestatic_portraitbg", kNoMouse),
        Bind<&D::portrait>(firstId, u"imagestatic_portrait", kNoMouse),
        Bind<&D::list>(firstId + 9, u"listbox_sol", Columns(columns), kBar275, Change<&D::ShowChosen>),
        Bind<&D::details>(firstId + 6, u"editbox_explain"),
        Bind<&D::feeRate>(firstId + 3, u"statictext_feerate"),
        Unnamed<CDUIStatic>(firstId + 4, u"statictext_feeratelabel"),
        Bind<&D::name>(firstId + 5, u"statictext_name", kLineCentre),
        isHealing ? Unnamed<CDUIButton>(firstId + 8, u"button_cmd", InterfaceText(13), Click<&D::CareForOne>)
                  : Unnamed<CDUIButton>(firstId + 8, u"button_cmd", Click<&D::CareForOne>),
        Unnamed<CDUIButton>(firstId + 7, isHealing ? u"button_allheal" : u"button_allrevive", Click<&D::CareForAll>),
    };
    return controls;
}

const DialogLayout& CFHospitalHealDlg::Layout() const
{
    static const DialogLayout layout = { .file = u"DUI/Structure/Hospital/DLG_HospitalHeal.ddf",
        .dialog = u"dialog_HospitalHeal",
        .controls = Controls<14682>() };
    return layout;
}

const DialogLayout& CFHospitalReviveDlg::Layout() const
{
    static const DialogLayout layout = { .file = u"DUI/Structure/Hospital/DLG_HospitalRevive.ddf",
        .dialog = u"dialog_HospitalRevive",
        .controls = Controls<14693>() };
    return layout;
}

const DialogLayout& CFColHospitalHealDlg::Layout() const
{
    // The class name before Layout keeps the call from being virtual. A virtual call would come
    // back to this function while its static is still being built.
    static const DialogLayout layout = InColosseum(CFHospitalHealDlg::Layout(),
        u"DUI/Data/Colosseum/ColHospital/DLG_ColHospitalHealDlg.ddf", u"dialog_colhospitalheal");
    return layout;
}

const DialogLayout& CFColHospitalReviveDlg::Layout() const
{
    static const DialogLayout layout = InColosseum(CFHospitalReviveDlg::Layout(),
        u"DUI/Data/Colosseum/ColHospital/DLG_ColHospitalReviveDlg.ddf", u"dialog_colhospitalrevive");
    return layout;
}

void HospitalCareDlg::OnCreate()
{
    list->ShowHeader(true);
    list->SetTextColor(kListColor);
    if (IsInColosseum(Frame()))
        list->SetColumnTitle(2, InterfaceText(484).Get()); // by their trade, not by the names that they were given
}

// --- Who is listed ---------------------------------------------------------------------------------------------------

void HospitalCareDlg::Show()
{
    CFStrTabDlg::Show();
    Fill();
    Explain(StructureText(GetCare().greeting));
}

void HospitalCareDlg::Action()
{
    if (!IsInColosseum(Frame())) // nobody takes a fee there
        ShowFeeRate(*feeRate);
    // A copy, because Fill overwrites shown and the old ids are needed once more below.
    const std::vector<Patient> before = shown;
    // Compares places, ids and costs. If only a cost has changed, say from 40 to 30, the rows are
    // filled anew but the explanation stays; if a patient has come or gone, the greeting returns.
    if (before == FindPatients())
        return;
    Fill();
    if (!std::ranges::equal(before, shown, {}, &Patient::id, &Patient::id)) // else a refusal stays to be read
        Explain(StructureText(GetCare().greeting));
}

// Gives the patients in squad order. Places without a kind are skipped, and so is a member whose
// cost is 0 or less, so each entry has a price above 0. Without an own person the result is empty.
std::vector<HospitalCareDlg::Patient> HospitalCareDlg::FindPatients() const
{
    std::vector<Patient> patients;
    cltPersonInfoChild* const person = FindOwnPerson();
    for (int32_t place = GetCare().firstPlace; person && place < cltPersonInfo::kSquad; place++)
    {
        cltSolInfo& member = *person->GetSol(place);
        if (!member.GetKindInfo() || !GetCare().isNeeded(member))
            continue;
        // The record's cost function is picked first and then called on the manager; the
        // parentheses around the pair are needed for that.
        if (const int64_t cost = (pclClient->GetPersonInfoManager().*GetCare().cost)(kOwnSlot, place); cost > 0)
            patients.push_back({ place, member.GetSolId(), cost });
    }
    return patients;
}

void HospitalCareDlg::Fill()
{
    constexpr int32_t kHero = 1, kGrade = 3038;
    const bool inColosseum = IsInColosseum(Frame());
    shown = FindPatients();
    {
        // The inner braces end the refill before ShowChosen asks the list which row is selected.
        const ListRefill refill(*list);
        for (const auto& [place, id, cost] : shown)
        {
            // Needs no check for null: shown has an entry only if FindPatients has just found the
            // own person.
            const cltPersonInfoChild& person = *FindOwnPerson();
            const cltSolInfo& member = *person.GetSol(place);
            CDUIListBoxItem row;
            row.SetColumnTextAndValue(0, Format(u"%d", member.GetLevel()), place);
            // Grades count from 0 but are shown from 1, so a grade of 0 reads as 1. In the
            // colosseum the hero, too, is listed by his grade.
            row.SetColumnText(
                1, !inColosseum && member.GetKindInfo()->HasAtbFlag(KindFlag::USERCHAR)
                       ? std::u16string(TextMgrText(kHero).Get())
                       : InterfaceText(kGrade).With(u"$grade", member.GetKindInfo()->GetGradeInfo().grade + 1));
            row.SetColumnText(2, inColosseum ? FindKindName(member.GetKind()) : person.GetSolName(place));
            row.SetColumnText(3, Format(u"%d", cost));
            list->AddItem(row);
        }
    }
    ShowChosen();
}

// Runs when the selection changes and after each Fill. An index of -1 or one beyond shown clears
// the portrait, the name and the details, so nothing remains of a patient who has left the list.
void HospitalCareDlg::ShowChosen()
{
    constexpr int32_t kDetails = 296, kLevel = 4384;
    const int32_t row = list->GetSelectedIndex();
    const bool isChosen = row >= 0 && size_t(row) < shown.size();
    portrait->SetVisible(isChosen);
    if (!isChosen)
    {
        name->SetText(u"");
        details->SetText(u"");
        return;
    }
    const int32_t place = shown[size_t(row)].place;
    cltPersonInfoChild& person = *FindOwnPerson();
    cltSolInfo& member = *person.GetSol(place);
    cltParametaBox box;
    // The box has to be set from the member and put through Action before its attack values are
    // read.
    box.Set(&member);
    box.Action();
    details->SetText(StructureText(kDetails).With(u"$curlevel", member.GetLevel(), u"$8curexp", member.GetExp(),
        u"$minpower", box.GetMinAttack(), u"$maxpower", box.GetMaxAttack()));
    SetCharPortrait(portrait, member.GetKind(), true);
    name->SetText(Format(u"%s %s", person.GetSolName(place), InterfaceText(kLevel).WithValues(member.GetLevel())));
}

// --- Care ------------------------------------------------------------------------------------------------------------

void HospitalCareDlg::Request(const PickedMember& patient) const { Send(GetCare().request, SquadPlace32(patient)); }

static constexpr int32_t kTooPoor = 486;

// Takes the patient from the selected row and asks before anything is sent. The request goes out
// from the care callback, not from here.
void HospitalCareDlg::CareForOne()
{
    const int32_t row = list->GetSelectedIndex();
    if (row < 0 || size_t(row) >= shown.size())
    {
        if (IsInColosseum(Frame()))
        {
            constexpr int16_t kRefused = 177;
            pclClient->QueueEffectSound(kRefused);
            Tell(NotifyText(42), kLineGold);
        }
        return;
    }
    const int64_t cost = shown[size_t(row)].cost;
    // Remembers the member instead of the row: Action may refill shown while the question is open,
    // and the same row could then stand for somebody else.
    const PickedMember patient = PickedMember::InSquad(shown[size_t(row)].place);
    // Copies the patient, because this function's locals are gone by the time the answer comes.
    const auto care = [this, patient]
    {
        // The revive records carry sound 29 and the heal records 0, so only reviving is heard:
        // first the common sound, then the member's own if his kind has one.
        if (const int32_t sound = GetCare().sound)
        {
            // Looked up only now, and checked for null, as the squad may have changed since the
            // question was put.
            const cltSolInfo* const member = pclClient->GetPersonInfoManager().GetSolInfo(kOwnSlot, patient.GetPlace());
            pclClient->QueueEffectSound(int16_t(sound));
            if (const cltKindInfo* const kind = member ? member->GetKindInfo() : nullptr;
                kind && kind->GetSoundEvent(0))
                pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(0)));
        }
        Request(patient);
    };
    const TextId title = InterfaceText(GetCare().one.title), question = MessageBoxText(GetCare().one.text);
    // The rate is in tenths of a percent, so 25 is shown as 2.5. The percent sign is passed as a
    // value of its own.
    if (!IsInColosseum(Frame()))
        AskAbout(title, question.WithValues(double(FeeRate()) / 10, int32_t(u'%'), CalcFee(cost)), care, patient);
    else if (CarriedMoney() < cost)
        Explain(NotifyText(kTooPoor));
    else
        AskAbout(title, question.WithValues(cost), care, patient);
}

// Works on a fresh search instead of on shown, so the sum does not depend on when the list was
// last filled.
void HospitalCareDlg::CareForAll()
{
    int64_t total = 0;
    const std::vector<Patient> patients = FindPatients();
    for (const Patient& patient : patients)
        total += patient.cost;
    // Searches once more when the player agrees: who no longer needs care by then gets no request.
    // Each patient is sent as a request of his own.
    const auto care = [this]
    {
        for (const Patient& patient : FindPatients())
            Request(PickedMember::InSquad(patient.place));
    };
    const TextId title = InterfaceText(GetCare().all.title), question = MessageBoxText(GetCare().all.text);
    if (IsInColosseum(Frame()))
        return CarriedMoney() < total ? Explain(NotifyText(kTooPoor))
                                      : Ask(title, question.WithValues(total).c_str(), care);
    // The fee is worked out once, on the whole sum, and not patient by patient.
    const int64_t fee = CalcFee(total);
    if (patients.empty())
        return;
    // The money must cover care and fee together: with a total of 1000 and a fee of 50, having
    // 1049 is refused and 1050 is enough.
    if (CarriedMoney() < total + fee)
        return Explain(NotifyText(kTooPoor));
    Ask(title, question.With(u"$solnum", patients.size(), u"$8cost", total + fee, u"$fee", fee).c_str(), care);
}
