// The healer: brings back who has fallen, and heals who is hurt.
#include "core/WindowIds.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/town/cltHospitalManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDialogInterface.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <array>
#include <optional>

namespace
{
    // One window with two modes that share the list, the buttons and the treatment code. SetMode
    // switches between them, FindPatients decides who qualifies, and the rest follows from the
    // mode.
    class CFHealerDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;
        void Action() override;

    private:
        // The order counts: the values 0 and 1 index the tab buttons in SetMode.
        enum Mode
        {
            kRevive,
            kHeal,
        };
        using Squad = std::array<std::optional<int64_t>, cltPersonInfo::kSquad>; // the ids of who needs it

        void OnCreate() override;
        void ShowRevive() { SetMode(kRevive); }
        void ShowHeal() { SetMode(kHeal); }
        void SetMode(Mode newMode);
        Squad FindPatients() const;
        void FillList();
        void ShowMember();
        void Treat(int32_t place);
        void TreatOne();
        void TreatAll();

        CDUIColorStatic* values;
        CDUIButton *revive, *heal, *all, *one;
        CDUIStatic *subtitle, *name, *level;
        CDUIListBox* members;
        CDUIImageStatic* portrait;
        Mode mode = kRevive;
        // The result of the last search, indexed by squad place. Action compares a new search with
        // it to see whether the list is out of date.
        Squad listed{};
    };
}

const DialogLayout& CFHealerDlg::Layout() const
{
    using D = CFHealerDlg;
    static constexpr ListColumn columns[] = { { 56, kLineLeft, texts::Level }, { 75, kLineLeft, InterfaceText(222) },
        { 85, kLineLeft, InterfaceText(484) }, { 84, kLineLeft, InterfaceText(1228) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5226, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIStatic>(5216, u"statictext_title", InterfaceText(104), DT_LEFT),
        Unnamed<CDUIColorStatic>(5217, u"colorstatic_explain", InterfaceText(397)),
        Bind<&D::revive>(5218, u"button_revive", Click<&D::ShowRevive>),
        Bind<&D::heal>(5219, u"button_heal", Click<&D::ShowHeal>),
        Bind<&D::subtitle>(5220, u"statictext_subtitle"),
        Bind<&D::members>(5221, u"listbox_sol", Columns(columns), kBar275, Change<&D::ShowMember>),
        Unnamed<CDUIStatic>(5222, u"statictext_tax"),
        Bind<&D::values>(5223, u"colorstatic_solinfo"),
        Bind<&D::all>(5224, u"button_allsol", Click<&D::TreatAll>),
        Bind<&D::one>(5225, u"button_sol", Click<&D::TreatOne>),
        Bind<&D::name>(5227, u"statictext_name", kLineCentre),
        Bind<&D::level>(5228, u"statictext_level", kLineCentre),
        Bind<&D::portrait>(5229, u"imagestatic_portrait", kHidden),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    // The window starts hidden and appears through Show. Action, which keeps the list current, is
    // tied to the 600 ms interval.
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Healer/DLG_Healer.ddf",
        .dialog = u"dialog_healer",
        .controls = controls,
        .actionMs = 600,
        .hidden = true,
        .until = Moment::Elsewhere,
    };
    return layout;
}
REGISTER_DIALOG(CFHealerDlg, kHealerWindow);

void CFHealerDlg::OnCreate()
{
    constexpr Color violet = 0xFFD7ACEC;
    members->ShowHeader(true);
    members->SetTextColor(violet);
    PlaceAsTalk(*this);
}

void CFHealerDlg::Show()
{
    // A window already open is left alone, so a second call does not throw the player back from
    // healing to reviving.
    if (IsVisible())
        return;
    SetMode(kRevive);
    SetVisible(true);
}

void CFHealerDlg::SetMode(Mode newMode)
{
    // Set before anything else, because the texts, the tab and the search behind FillList all
    // depend on it. ShowMember comes last, as it reads the selection of the refilled list.
    mode = newMode;
    all->SetText(GetText_Interface(mode == kHeal ? 12 : 14));
    one->SetText(GetText_Interface(mode == kHeal ? 13 : 15));
    subtitle->SetText(GetText_Interface(mode == kHeal ? 318 : 323));
    CDUIButton* const tabs[] = { revive, heal };
    SelectButton(tabs, mode);
    FillList();
    ShowMember();
}

// --- Who needs it ---

// The hero himself cannot be brought back here.
CFHealerDlg::Squad CFHealerDlg::FindPatients() const
{
    Squad patients{};
    cltPersonInfoChild* const person = FindOwnPerson();
    // The comparison gives the first place: 1 when reviving, which skips the hero at place 0, and
    // 0 when healing. Without a person the loop does not run and nobody is found.
    for (int32_t place = mode == kRevive; person && place < cltPersonInfo::kSquad; place++)
    {
        cltSolInfo& member = *person->GetSol(place);
        if (!member.GetKindInfo())
            continue;
        cltParametaBox max;
        max.Set(&member);
        const bool alive = member.GetLife() > 0;
        // Maxima count only if max.Action() succeeds; otherwise the member is not taken as hurt.
        // Missing mana alone is enough: full life with 40 of 50 mana qualifies.
        const bool isHurt = alive && max.Action() && (member.GetLife() < max.maxLife || member.GetMana() < max.maxMana);
        if (mode == kRevive ? !alive : isHurt)
            patients[size_t(place)] = member.GetSolId();
    }
    return patients;
}

void CFHealerDlg::FillList()
{
    constexpr int32_t placeColumn = 1;
    listed = FindPatients();
    const ListRefill refill(*members, placeColumn);
    for (int32_t place = 0; place < cltPersonInfo::kSquad; place++)
    {
        if (!listed[size_t(place)])
            continue;
        // No null check is needed for the person here: a filled place in listed means that
        // FindPatients has just found one.
        const cltSolInfo& member = *FindOwnPerson()->GetSol(place);
        if (!member.GetKindInfo()->GetGradeInfo().set) // he is cared for with all the others
            continue;
        const int64_t fee =
            mode == kRevive ? cltHospitalManager::GetFirstListPrice() : cltHospitalManager::GetSecondListPrice();
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, Format(u"%d", member.GetLevel()), member.GetKind());
        // Grades count from 0 but are shown from 1, so grade 0 reads as 1. The value stored beside
        // the text is the squad place, which ShowMember and TreatOne read back.
        row.SetColumnTextAndValue(
            1, InterfaceText(3038).With(u"$grade", member.GetKindInfo()->GetGradeInfo().grade + 1), place);
        row.SetColumnTextAndValue(2, FindKindName(member.GetKind()), fee);
        row.SetColumnText(3, Format(u"%d", fee));
        members->AddItem(row);
    }
}

void CFHealerDlg::Action()
{
    // Rebuilds the list only when the set of patients differs, for instance after a member has
    // been healed or has fallen. A hidden window does no search.
    if (IsVisible() && FindPatients() != listed)
        FillList();
}

void CFHealerDlg::ShowMember()
{
    const CDUIListBoxItem* const row = members->GetSelectedItem();
    cltPersonInfoChild* const person = FindOwnPerson();
    // With no row selected or no person the member is null, and the panel is emptied instead of
    // keeping the previous member's data.
    cltSolInfo* const member = row && person ? person->GetSol(int32_t(row->columns[1].userValue)) : nullptr;
    const bool isThere = member && member->IsUsed();
    portrait->SetVisible(isThere);
    values->ClearText();
    name->ClearText();
    level->ClearText();
    if (!isThere)
        return;
    cltParametaBox box;
    box.Set(member);
    // The box must be given the member and then calculated before the experience and attack
    // figures below are read from it.
    box.Action();
    values->SetText(StructureText(169).With(u"$curlevel", member->GetLevel(), u"$maxlevel", pclClient->GetMaxLevel(),
        u"$8curexp", member->GetExp(), u"$8nextexp", box.GetNextLevelExp(), u"$minpower", box.GetMinAttack(),
        u"$maxpower", box.GetMaxAttack()));
    SetCharPortrait(portrait, member->GetKind(), true);
    level->SetText(InterfaceText(4384).WithValues(member->GetLevel()));
    name->SetText(person->GetSolName(int32_t(row->columns[1].userValue)));
}

// --- Treatment: the server takes the fee ---

void CFHealerDlg::Treat(int32_t place)
{
    Send(mode == kRevive ? GAMEMSG_REQUEST_HEALER_SOLREVIVE : GAMEMSG_REQUEST_HEALER_SOLHEAL,
        SquadPlace32(PickedMember::InSquad(place)));
}

void CFHealerDlg::TreatOne()
{
    // Without a selected row nothing is sent. The cost is not compared with the player's money
    // here, unlike in TreatAll.
    if (const CDUIListBoxItem* const row = members->GetSelectedItem())
        Treat(int32_t(row->columns[1].userValue));
}

void CFHealerDlg::TreatAll()
{
    constexpr int16_t poorSound = 169;
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    const cltCharClient* const self = FindOwnChar();
    // Searched afresh instead of using listed, which may be as old as the last Action.
    const Squad patients = FindPatients();
    int64_t total = 0;
    for (int32_t place = 0; place < cltPersonInfo::kSquad; place++)
        if (patients[size_t(place)])
            total += mode == kRevive ? persons.GetReviveCost(kOwnSlot, place) : persons.GetHealCost(kOwnSlot, place);
    // All or nothing: the costs are summed before any request goes out. Three patients at 200 each
    // with 500 in hand means that none is treated. A missing own character ends in the same
    // refusal.
    if (!self || total > self->GetMoney())
    {
        Tell(texts::TooLittleMoney, kLineGold);
        pclClient->QueueEffectSound(poorSound);
        return;
    }
    // The same patients that were summed above are now requested one by one, so what is asked for
    // matches the total that was checked.
    for (int32_t place = 0; place < cltPersonInfo::kSquad; place++)
        if (patients[size_t(place)])
            Treat(place);
}
