// What else the houses' clerk has: how a house is led, and whom of the squad it could employ. Nothing of it is sent.
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltKindInfo.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/HouseJobs.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"
#include "ui/ControlFillers.h"

#include <array>

namespace
{
    // The value travels in the row itself, so whoever handles a selection can read it back without
    // searching by text. The policies store their index there, the employable people their kind.
    void AddRow(CDUIListBox& list, const char16_t* text, int32_t value)
    {
        CDUIListBoxItem row;
        row.SetColumnText(0, text);
        row.SetUserValue(0, value);
        list.AddItem(row);
    }

    // The three policies are put in once, at creation. The choice is not read anywhere in this
    // class: the OK button has no handler bound, while cancel and the close button both close the
    // window.
    class CFHouseChangePolicyDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override
        {
            using D = CFHouseChangePolicyDlg;
            static constexpr ListColumn kPolicy[] = { { 250, kLineCentre } };
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(7242, u"statictext_title"),
                Bind<&D::policies>(7243, u"listbox_policy", Columns(kPolicy)),
                Unnamed<CDUIButton>(7244, u"button_ok"),
                Unnamed<CDUIButton>(7245, u"button_cancel", Click<&D::CloseDialog>),
                On<&D::CloseDialog>(kCloseButton),
            };
            static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseTalkNPC/DLG_ChangePolicy.ddf",
                .dialog = u"dialog_changepolicy",
                .controls = controls,
                .hidden = true,
                .until = Moment::House };
            return layout;
        }
        void OnCreate() override
        {
            // The names are consecutive texts, 2875 to 2877, and each row carries its offset 0 to
            // 2 as value. A policy added in between would shift the values of those after it.
            constexpr int32_t kFirst = 2875, kPolicies = 3;
            for (int32_t i = 0; i < kPolicies; i++)
                AddRow(*policies, InterfaceText(kFirst + i).Get(), i);
            policies->SetTextColor(0xFFD7ABEC);
            SetPosition(260, 135);
        }

    private:
        CDUIListBox* policies;
    };
    REGISTER_DIALOG(CFHouseChangePolicyDlg, 553);

    // Two separate selections are at work here. The list box decides whose figure Preview shows,
    // while Check judges the man selected in the client's squad, so the two can be different
    // people.
    class CFHouseEmployDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override
        {
            using D = CFHouseEmployDlg;
            static constexpr ListColumn kWhom[] = { { 270 } };
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(7246, u"statictext_ListTitle"),
                Unnamed<CDUIStatic>(7247, u"statictext_Explain"),
                Bind<&D::stage>(7248, u"statictext_Status"),
                Bind<&D::tabs>(7249, u"button_tab%d", From(1), Click<&D::SelectTab>),
                Bind<&D::check>(7251, u"button_1", Click<&D::Check>),
                Bind<&D::details>(7252, u"button_2"),
                Bind<&D::list>(7253, u"listbox_EmploymentList", Columns(kWhom), Change<&D::Preview>),
                On<&D::CloseDialog>(kCloseButton),
            };
            static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseEmployDlg/DLG_HouseEmploy.ddf",
                .dialog = u"dialog_HouseEmploy",
                .controls = controls,
                .hidden = true,
                .until = Moment::House };
            return layout;
        }
        void OnCreate() override
        {
            tabs[0]->SetText(InterfaceText(2912).Get());
            tabs[1]->SetText(Words(u"고용인 배치").Get());
            // Only the height is centred on the screen; the horizontal place stays as it is.
            SetPosition(GetX(), (pclClient->GetScreenHeight() - GetHeight()) / 2);
            // Comes last because it fills the list and sets the captions and states of both lower
            // buttons. The list shows the squad as it is at this moment; pressing a tab builds it
            // anew.
            SelectTab(kEmploy);
        }
        void OnDestroy() override { figure.Clear(); }

    private:
        static constexpr int32_t kEmploy = 0;

        // Rebuilds everything that depends on the tab: the marked tab button, the rows, and the
        // captions and states of both lower buttons.
        void SelectTab(int32_t newTab)
        {
            tab = newTab;
            SelectButton(tabs, tab);
            list->RemoveAllItems();
            const cltPersonInfoChild* const self = FindOwnPerson();
            // The tab and the own person are tested in the loop's condition, so on the second tab,
            // or while there is no own person, the list just stays empty. Counting starts at 1, so
            // place 0 is never listed.
            for (int32_t place = 1; tab == kEmploy && self && place < cltPersonInfo::kSquad; place++)
                if (const cltSolInfo* const sol = self->GetSol(place); sol && IsEmployableKind(sol->GetKind()))
                    AddRow(*list, self->GetSolName(place), sol->GetKind());
            check->SetText(tab == kEmploy ? InterfaceText(2916).Get() : Words(u"배치하기").Get());
            details->SetText(tab == kEmploy ? InterfaceText(2917).Get() : u"???");
            // Check needs no row from the list, so it can be pressed at once on the first tab. The
            // details button waits until Preview has found a valid kind.
            check->SetEnabled(tab == kEmploy);
            details->SetEnabled(false);
        }

        void Preview()
        {
            // Without a chosen row the kind is 0. If no info is found for the kind, the figure and
            // the buttons stay as they were.
            const ListBoxSelection chosen = GetListBoxSelection(list);
            const int32_t kind = chosen.item ? int32_t(list->GetItemUserValue(chosen.row, 0)) : 0;
            if (!FindKindInfo(kind))
                return;
            // A row holds only a kind, not which man it came from, so the figure is drawn with a
            // default appearance instead of his own looks.
            const cltCharAppearance plain;
            figure.Show(*stage, kind, &plain, kShowAll);
            pclClient->QueueEffectSound(int16_t(FindKindInfo(kind)->GetSoundEvent(0)));
            check->SetEnabled(true);
            details->SetEnabled(true);
        }

        // Of him who is chosen in the squad.
        void Check()
        {
            constexpr int32_t kNobody = 170, kFights = 1194, kFallen = 171;
            const cltPersonInfoChild* const self = FindOwnPerson();
            const cltSolInfo* const sol = self ? self->GetSol(pclClient->GetSquadSelection().GetSelected()) : nullptr;
            if (tab != kEmploy)
                return;
            // The order matters: the empty place is ruled out first because the later tests read
            // from the man, and only the first reason that applies is told. One who is used, not
            // rented, alive and of an employable kind gets no message.
            if (!sol || !sol->IsUsed())
                Tell(NotifyText(kNobody), kLineWhite);
            else if (IsRented(*sol))
                Tell(NotifyText(kFights));
            else if (sol->GetLife() <= 0)
                Tell(NotifyText(kFallen), kLineWhite);
            else if (!IsEmployableKind(sol->GetKind()))
                Tell(Words(u"선택된 용병은 고용될수없습니다"), kLineWhite);
        }

        CDUIStatic* stage;
        std::array<CDUIButton*, 2> tabs;
        CDUIButton *check, *details;
        CDUIListBox* list;
        CharacterView figure{ *this };
        int32_t tab = kEmploy;
    };
    REGISTER_DIALOG(CFHouseEmployDlg, 554);
}
