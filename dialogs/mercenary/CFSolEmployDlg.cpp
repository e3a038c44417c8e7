/*
 * Lists five mercenary kinds, shows the chosen one with its cost and figure, and sends a request
 * to hire it. OnCreate stores the index of each kind in its list line, and FindChosen turns the
 * selected line back into a kind for OnChosen, ShowDetails and Hire, so the list selection is the
 * one record of the choice. Hire does not send at once: it asks first, and the callback given to
 * Ask checks the level and sends.
 */
#include "dialogs/mercenary/CFSolEmployDlg.h"

#include "core/Format.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/records/Mercenaries.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"

#include <algorithm>

static constexpr int32_t kChooseFirst = 287;

const DialogLayout& CFSolEmployDlg::Layout() const
{
    using D = CFSolEmployDlg;
    static constexpr ListColumn columns[] = { { 128, kLineLeft, InterfaceText(956) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(1011, u"statictext_Title"),
        Bind<&D::npcName>(1012, u"statictext_NPCName"),
        Bind<&D::greeting>(1013, u"editbox_Explain"),
        Bind<&D::jobs>(1015, u"listbox_SolJob", Columns(columns), HeaderColour{ 0xFFCBA2E1 }, Change<&D::OnChosen>),
        Bind<&D::figure>(1016, u"imagestatic_Portrait", kNoMouse),
        Bind<&D::description>(1020, u"editbox_info", kHidden),
        Bind<&D::details>(1021, u"button_Detail", kDisabled, Click<&D::ShowDetails>),
        Bind<&D::hire>(1022, u"button_Buy", kDisabled, Click<&D::Hire>),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolEmploy/DLG_SolEmploy.ddf",
        .dialog = u"dialog_SolEmploy",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::Elsewhere,
    };
    return layout;
}
REGISTER_DIALOG(CFSolEmployDlg, CFSolEmployDlg::kId);

void CFSolEmployDlg::OnCreate()
{
    constexpr int32_t kGreeting = 366;
    for (CDUIEditBox* const box : { greeting, description })
        box->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    SetTaggedText(*greeting, InterfaceText(kGreeting).Get());
    jobs->ShowHeader(true);
    // A code without kind info gets no line. The kind index travels as the value of column 0,
    // where FindChosen reads it.
    for (const char* const code : { "KIND_SWORDMAN1", "KIND_ARCHER1", "KIND_GUNNER1", "KIND_SPEARMAN1", "KIND_MIKO1" })
        if (const int32_t kind = KindIndexHash::FindIndex(code); FindKindInfo(kind))
        {
            CDUIListBoxItem line;
            line.SetColumnTextAndValue(0, FindKindName(kind), kind);
            jobs->AddItem(line);
        }
    PlaceAsTalk(*this);
}

void CFSolEmployDlg::Show()
{
    // A second call while the dialog is open closes it, so Show works as a toggle.
    if (IsVisible())
        return Hide();
    SetVisible(true);
    // A positive create value is the kind of the NPC whose office this is; otherwise the name
    // stays as it was.
    if (GetCreateValue() > 0)
        SetNpcName(GetCreateValue());
    OpenNpcTalk(kId);
}

void CFSolEmployDlg::OnDestroy() { view.Clear(); }

void CFSolEmployDlg::SetNpcName(int32_t kind)
{
    constexpr int32_t kOffice = 210;
    npcName->SetText(Format(u"%s %s", FindKindName(kind), InterfaceText(kOffice).Get()));
}

// Null covers three cases: no selected line, an unknown kind, and a kind whose grade info is not
// set. Callers that got a kind can therefore read its grade info without testing it again.
const cltKindInfo* CFSolEmployDlg::FindChosen() const
{
    const CDUIListBoxItem* const line = jobs->GetSelectedItem();
    const cltKindInfo* const kind = line ? FindKindInfo(int32_t(line->columns[0].userValue)) : nullptr;
    return kind && kind->GetGradeInfo().set ? kind : nullptr;
}

static bool IsForHire(const GradeInfo& grade) { return grade.employ > 0 && grade.grade == 0 && grade.cost > 0; }

void CFSolEmployDlg::OnChosen()
{
    constexpr int32_t kCost = 367, kCount = 368, kWeapon = 369, kHeroLevel = 215;
    // Text ids by list row, in the order of the codes in OnCreate. With all five listed, row 0
    // takes 689 and row 3, the spearman, takes 690. Change both lists together.
    static constexpr int32_t weapons[] = { 689, 691, 692, 690, 693 };
    const cltKindInfo* const kind = FindChosen();
    // The buttons and the description are set before the early return, so losing the selection
    // also disables and hides them.
    details->SetEnabled(kind != nullptr);
    hire->SetEnabled(kind && IsForHire(kind->GetGradeInfo()));
    description->SetVisible(kind != nullptr);
    if (!kind)
        return view.Clear();
    const int32_t row = jobs->GetSelectedIndex();
    const GradeInfo& grade = kind->GetGradeInfo();
    std::u16string text = InterfaceText(kCost).WithValues(grade.cost) + InterfaceText(kCount).WithValues(1);
    if (row < int32_t(std::size(weapons)))
        text += InterfaceText(kWeapon).WithValues(InterfaceText(weapons[row]).Get());
    SetTaggedText(*description, text + InterfaceText(kHeroLevel).WithValues(int32_t(grade.heroLevel)));
    view.Show(*figure, kind->GetKind(), nullptr, kShowAll);
    pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(0)));
}

void CFSolEmployDlg::ShowDetails()
{
    constexpr int32_t kMercenaries = 5;
    const cltKindInfo* const kind = FindChosen();
    if (!kind)
        return Tell(NotifyText(kChooseFirst));
    if (auto* const book = pclClient->GetOrOpenDialog<CFPGameInfoDlg>())
        book->ShowInfo(kMercenaries, kind->GetKind(), 0);
}

void CFSolEmployDlg::Hire()
{
    constexpr int32_t kTitle = 31, kQuestion = 297, kTooLow = 412;
    // Tested here too, although OnChosen disables the button without a choice.
    const cltKindInfo* const kind = FindChosen();
    if (!kind)
        return Tell(NotifyText(kChooseFirst));
    const int32_t index = kind->GetKind();
    const GradeInfo& grade = kind->GetGradeInfo();
    Ask(MessageBoxText(kTitle),
        MessageBoxText(kQuestion).With(u"solname", FindKindName(index), u"$cost", grade.cost).c_str(),
        [index, &grade]
        {
            // The level is read when the callback runs, since it may have changed while the
            // question stood open. With heroLevel 20, a hero of level 19 gets the refusal and one
            // of level 20 sends. Without an own person nothing happens.
            const cltPersonInfoChild* const self = FindOwnPerson();
            if (self && self->GetLevel() < grade.heroLevel)
                Tell(NotifyText(kTooLow));
            else if (self)
                Send(EmployRequest{ .kind = index, .cost = grade.cost });
        });
}
