// The keeper of souls offers a beginner his first mercenaries.
#include "core/WindowIds.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/event/cltEventCharManager.h"
#include "net/GameRequest.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

namespace
{
    // The list is filled once at creation. Choosing a row stores its squad and kind in the
    // members, and the model, the details and the employment request work from those, not from the
    // list.
    class CFTutorialSolEmployDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;
        void OnDestroy() override { view.Clear(); }

    private:
        void OnCreate() override;
        void FillOffer();
        void Choose();
        void ShowModel();
        void ShowDetails();
        void AskToEmploy();

        CDUIStatic* figure;
        CDUIButton *npc, *details, *employ;
        CDUIEditBox *heading, *explanation;
        CDUIListBox* offer;
        CDUIColorStatic* header;
        // Placeholders until Choose runs. The details and employ buttons start disabled and are
        // enabled there, so their handlers find real values.
        int32_t squad = -1, kind = 0; // the chosen one
        CharacterView view{ *this };
    };

    struct TutorialEmployRequest // GAMEMSG_REQUEST_TUTORIALSOLEMPLOY
    {
        uint16_t squad, kind;
    };
    // Pins the size of the message body: a field added or widened by mistake stops the build
    // instead of changing what is sent.
    static_assert(sizeof(TutorialEmployRequest) == 4);

    constexpr Color kLilac = 0xFFCBA2E1;
}

const DialogLayout& CFTutorialSolEmployDlg::Layout() const
{
    using D = CFTutorialSolEmployDlg;
    static constexpr ListColumn columns[] = { { 128, kLineCentre, InterfaceText(3738) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(1174, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(1175, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(1176, u"statictext_Title", DT_LEFT, kNoMouse),
        Bind<&D::npc>(1177, u"button_NPCName", kLineCentre),
        Bind<&D::heading>(1180, u"editbox_Title", kNoMouse),
        Bind<&D::figure>(1179, u"statictext_AniBG", kNoMouse),
        Bind<&D::offer>(1184, u"listbox_SelectSol", Columns(columns), Change<&D::Choose>),
        Bind<&D::explanation>(1181, u"editbox_Explain"),
        Bind<&D::details>(1182, u"button_Detail", kDisabled, Click<&D::ShowDetails>),
        Bind<&D::employ>(1183, u"button_Employ", kDisabled, Click<&D::AskToEmploy>),
        Bind<&D::header>(1186, u"colorstatic_header1", kLineCentre, kNoMouse),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/TutorialSolEmploy/TutorialSolEmploy.ddf",
        .dialog = u"dialog_TutorialSolEmploy",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::Elsewhere,
    };
    return layout;
}
REGISTER_DIALOG(CFTutorialSolEmployDlg, kTutorialSolEmployWindow);

void CFTutorialSolEmployDlg::OnCreate()
{
    SetPosition(42, 111);
    header->SetTextColor(kLilac);
    offer->SetTextColor(kLilac);
    npc->SetText(FindKindName(KindIndexHash::FindIndex("KIND_SOULSTORAGE")));
    for (CDUIEditBox* const text : { heading, explanation })
        text->SetMode(CDUIEditBox::kReadOnly, true);
    // Done here and not in Show, so the offer stays the same for as long as the dialog exists,
    // even if the character finishes the deciding lesson meanwhile.
    FillOffer();
}

void CFTutorialSolEmployDlg::Show()
{
    CDialogInterface::Show();
    // Brings back the model of a mercenary chosen earlier, if there is one.
    ShowModel();
}

// Who has come so far meets better ones.
void CFTutorialSolEmployDlg::FillOffer()
{
    constexpr int32_t lastLesson = 9600;
    constexpr size_t maxRows = 30;
    const cltCharClient* const self = FindOwnChar();
    const cltEventCharManager& squads = pclClient->GetEventCharTable();
    // Without an own character this is false, and the beginners' squads are offered.
    const bool isAdvanced = self && self->IsQuestDone(lastLesson);
    std::vector<int32_t> ids =
        squads.GetRecordsWithFlag(isAdvanced ? EventCharFlag::ForAdvanced : EventCharFlag::ForBeginners);
    // The minimum keeps resize from padding a short list with zero ids: 12 ids stay 12, 45 become
    // 30. The cut comes before the check of the kinds below, so fewer rows than that may appear.
    ids.resize(std::min(ids.size(), maxRows));
    for (const int32_t id : ids)
    {
        const EventCharRecord* const record = squads.GetEventChar(id);
        // The kind in the first slot represents the whole squad, giving the row its name and later
        // the model. A missing record yields 0 and goes through the same check as an unknown kind.
        const int32_t first = record ? record->slots[0].kind : 0;
        if (!FindKindInfo(first))
            continue;
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, FindKindName(first), id);
        // The list has one visible column. The second value merely carries the kind, so that
        // Choose can take squad and kind from the row without another lookup.
        row.SetUserValue(1, first);
        offer->AddItem(row);
    }
}

void CFTutorialSolEmployDlg::Choose()
{
    const CDUIListBoxItem* const chosen = offer->GetSelectedItem();
    if (!chosen)
        return;
    squad = int32_t(chosen->columns[0].userValue);
    kind = int32_t(chosen->columns[1].userValue);
    pclClient->CloseDialog(CFMsgBoxDlg::kId); // the question was about somebody else
    details->SetEnabled(true);
    employ->SetEnabled(true);
    const char16_t* const text = pclClient->GetKindInfoSet().GetUniqueExplain(kind);
    // A kind without an explanation empties the box; otherwise the text of the previous choice
    // would stay beside the new model.
    explanation->SetText(text ? text : u"");
    ShowModel();
}

void CFTutorialSolEmployDlg::ShowModel()
{
    const cltKindInfo* const info = FindKindInfo(kind);
    // With no known kind the view is left as it is and no sound is queued.
    if (!info)
        return;
    // A default appearance, so the model is shown as its kind looks without anything individual.
    const cltCharAppearance plain;
    view.Show(*figure, kind, &plain, kShowAll);
    pclClient->QueueEffectSound(int16_t(info->GetSoundEvent(0)));
}

void CFTutorialSolEmployDlg::ShowDetails()
{
    if (auto* const book = pclClient->GetOrOpenDialog<CFPGameInfoDlg>())
        book->ShowInfo(CFPGameInfoDlg::kMercenaries, kind, 0);
}

void CFTutorialSolEmployDlg::AskToEmploy()
{
    constexpr int32_t title = 485, first = 1180, another = 1181;
    const cltCharClient* const self = FindOwnChar();
    // The request is filled with the current choice now, not when the player answers. That is why
    // Choose closes an open question: confirming it would employ the earlier choice. The first
    // text is for level 1; a higher level, or no own character, gets the other.
    AskToSend(InterfaceText(title), MessageBoxText(self && self->GetLevel() == 1 ? first : another).Get(),
        GAMEMSG_REQUEST_TUTORIALSOLEMPLOY, TutorialEmployRequest{ uint16_t(squad), uint16_t(kind) });
    // The question box is fetched after it has been opened, to move it from its usual place to a
    // fixed one; if there is none, nothing is moved.
    if (auto* const question = pclClient->GetDialog<CFMsgBoxDlg>())
        question->SetPosition(570, 254);
}
