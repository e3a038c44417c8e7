// Heroes that are held in keeping for the account, three on a page: take one back, or have it deleted.
#include "core/WindowIds.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/GameConnection.h"
#include "dialogs/login/PickedHero.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/ControlFillers.h"
#include "ui/Pager.h"

namespace
{
    // ShowPage rebuilds the whole page from the account's list whenever something may have
    // changed; only the pager and the chosen number are kept between calls. Deleting goes through
    // AskAboutChosen and taking back through TakeBack, and both need a chosen hero and a
    // connection.
    class CFCharKeepDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;
        void Refresh() override { ShowPage(); }
        void Action() override { ShowPage(); } // a time may be over

    private:
        static constexpr int32_t kSlots = 3;

        void ShowPage();
        void Choose(int32_t slot);
        void AskToDelete();
        void AskToConfirm(int32_t slot);
        void AskToKeep(int32_t slot);
        // The caller fills in everything but the entry number, so T must have a field named entry.
        template <class T>
        void AskAboutChosen(int32_t text, uint16_t type, T request);
        void TakeBack();
        bool RequireConnection();

        // The pointers lead into the client's own list, so they are fetched anew for each use and
        // not stored.
        std::vector<const CharListEntry*> FindKept() const;
        const CharListEntry* GetChosen() const;

        CDUIImageStatic *pictures[kSlots], *focus[kSlots];
        CDUIStatic* infos[kSlots];
        CDUIButton *deletes[kSlots], *cancels[kSlots], *take, *remove;
        CDUIColorStatic* remains[kSlots];
        Pager pager{ { .format = u"%d/%d" } };
        // This is the entry's own index, not its place on the page, so the choice survives turning
        // pages and a list that grows or shrinks. It is -1 until one is picked.
        int32_t chosen = -1; // its number in the account's list
    };

    struct TakeBackRequest
    {
        static constexpr uint16_t kType = 3024;

        uint8_t entry = 0;
    };
}

const DialogLayout& CFCharKeepDlg::Layout() const
{
    using D = CFCharKeepDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(11863, u"statictext_title", kLineCentre),
        Unnamed<CDUIColorStatic>(11864, u"colorstatic_explain"),
        PageText<&D::pager>(11865, u"statictext_pagenum"),
        Unnamed<CDUIImageStatic>(11866, u"imagestatic_solslot0"),
        Unnamed<CDUIImageStatic>(11867, u"imagestatic_solslot1"),
        Unnamed<CDUIImageStatic>(11868, u"imagestatic_solslot2"),
        Bind<&D::pictures>(11869, u"imagestatic_solimage%d", From(0), kNoMouse),
        Bind<&D::infos>(11872, u"statictext_solinfo%d", From(0)),
        Bind<&D::deletes>(11882, u"button_delete%d", From(0), Click<&D::AskToConfirm>),
        Bind<&D::cancels>(11885, u"button_cancel%d", From(0), Click<&D::AskToKeep>),
        Bind<&D::remains>(11888, u"colorstatic_remain%d", From(0)),
        Bind<&D::focus>(11894, u"imagestatic_solfocus%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::Choose>),
        PageButton<&D::pager, -1, &D::ShowPage>(11878, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(11879, u"button_next"),
        Bind<&D::take>(11880, u"button_getchar", Click<&D::TakeBack>),
        Bind<&D::remove>(11881, u"button_delchar", Click<&D::AskToDelete>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/CharKeep/DLG_CharKeep.ddf",
        .dialog = u"dialog_charkeep",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFCharKeepDlg, kCharKeepWindow);

std::vector<const CharListEntry*> CFCharKeepDlg::FindKept() const
{
    std::vector<const CharListEntry*> kept;
    // The account's list holds the playable heroes in its first kServerCharCount entries and the
    // kept ones behind them. A personId of 0 or less marks an empty place, which is skipped.
    for (const CharListEntry& entry : pclClient->GetCharList().subspan<kServerCharCount>())
        if (entry.personId.value > 0)
            kept.push_back(&entry);
    return kept;
}

const CharListEntry* CFCharKeepDlg::GetChosen() const
{
    const auto kept = FindKept();
    const auto found = std::ranges::find(kept, chosen, [](const CharListEntry* entry) { return entry->index; });
    return found == kept.end() ? nullptr : *found;
}

void CFCharKeepDlg::Show()
{
    CDialogInterface::Show();
    ShowPage();
}

void CFCharKeepDlg::ShowPage()
{
    const auto kept = FindKept();
    // The count is set before First is read below, because the list may have shrunk since the last
    // call.
    pager.SetCount(int32_t(kept.size()), kSlots);
    for (int32_t i = 0; i < kSlots; i++)
    {
        // With seven heroes kept and First at 6, slot 0 shows place 6, while slots 1 and 2 fall
        // beyond the end and get nullptr.
        const auto place = size_t(pager.First() + i);
        const CharListEntry* const entry = place < kept.size() ? kept[place] : nullptr;
        // The arrays hold different control types, so they are cast to their common base to share
        // one loop.
        for (CDUIControl* const control : { static_cast<CDUIControl*>(pictures[i]), static_cast<CDUIControl*>(infos[i]),
                 static_cast<CDUIControl*>(focus[i]) })
            control->SetVisible(entry);
        // deleteTime has three meanings: 0 is no deletion reserved, 1 is a reservation whose time
        // is over, and more is the time left in milliseconds. The countdown shows only in the last
        // case, and the delete button can be pressed only at 1.
        const bool reserved = entry && entry->deleteTime;
        remains[i]->SetVisible(reserved && entry->deleteTime > 1);
        deletes[i]->SetVisible(reserved);
        deletes[i]->SetEnabled(reserved && entry->deleteTime == 1);
        cancels[i]->SetVisible(reserved);
        // The buttons and the countdown of an empty slot were already hidden above, so nothing of
        // an earlier hero stays visible.
        if (!entry)
            continue;
        SetCharPortrait(pictures[i], entry->kind, true);
        // The frame of a hero who is not chosen is made almost clear instead of hidden, because
        // the frame takes the click that leads to Choose; the picture ignores the mouse.
        focus[i]->SetAlpha(entry->index == chosen ? 1 : 0.01f);
        const cltKindInfo* const info = FindKindInfo(entry->kind);
        const char16_t* const weapon = pclClient->GetAttackTypeInfoManager().GetKindWpnTypeName(entry->kind);
        constexpr int32_t man = 35, woman = 36;
        // An unknown kind, or a gender other than 1, gets the woman's text, and a missing weapon
        // name becomes an empty string.
        infos[i]->SetText(InterfaceText(3305).With(u"charname", entry->name, u"$curlevel", entry->level, u"sex",
            InterfaceText(info && info->GetGender() == 1 ? man : woman).Get(), u"weapon", weapon ? weapon : u"",
            u"$8money", entry->money, u"$8bankmoney", entry->bankMoney));
        // For example, 5025000 milliseconds are 5025 seconds, shown as 1 hour, 23 minutes and 45
        // seconds.
        const int32_t seconds = entry->deleteTime / 1000;
        remains[i]->SetText(InterfaceText(1103).WithValues(seconds / 3600, seconds / 60 % 60, seconds % 60));
    }
    // GetChosen searches the present list, so when the chosen hero has left it both buttons go off
    // without chosen being reset.
    take->SetEnabled(GetChosen());
    remove->SetEnabled(GetChosen());
    // With nothing left in keeping, the selection dialog is told to disable its button, but it is
    // not opened for that.
    if (auto* const choice = kept.empty() ? pclClient->GetDialog<CFSelectCharDlg>() : nullptr)
        choice->DisableKeepCharButton();
}

void CFCharKeepDlg::Choose(int32_t slot)
{
    // A slot past the end of the list leaves the earlier choice as it was.
    const auto kept = FindKept();
    const auto place = size_t(pager.First() + slot);
    if (place < kept.size())
        chosen = kept[place]->index;
    ShowPage();
}

// --- What can be done with one ---------------------------------------------------------------------------------------

bool CFCharKeepDlg::RequireConnection()
{
    // Without a connection this dialog hides as well, so callers need only return.
    const bool isThere = RequireGameConnection();
    if (!isThere)
        Hide();
    return isThere;
}

template <class T>
void CFCharKeepDlg::AskAboutChosen(int32_t text, uint16_t type, T request)
{
    // The hero is looked up first, so a press with none chosen does nothing and does not hide the
    // dialog over a lost connection.
    const CharListEntry* const entry = GetChosen();
    if (!entry || !RequireConnection())
        return;
    // The number travels as one byte. GetChosen has just found an entry with this index, so the -1
    // for no choice does not get this far.
    request.entry = uint8_t(chosen);
    AskAboutHero(*this, *entry, text, type, request);
}

void CFCharKeepDlg::AskToDelete()
{
    // A reserved deletion, whether still waiting or due, brings a notice in place of a second
    // reservation. With none chosen entry is null, and AskAboutChosen then returns without asking.
    const CharListEntry* const entry = GetChosen();
    if (entry && entry->deleteTime > 0)
        Tell(NotifyText(697));
    else
        AskAboutChosen(
            249, GAMEMSG_REQUEST_RESERVEDELCHAR, ReserveDeleteCharRequest{ ReserveDeleteCharRequest::kReserve });
}

void CFCharKeepDlg::AskToConfirm(int32_t slot)
{
    // The button may belong to a hero other than the chosen one. AskAboutChosen works on the
    // chosen hero, so the slot's hero must be chosen first, or the question would concern the
    // wrong one.
    Choose(slot);
    AskAboutChosen(600, GAMEMSG_REQUEST_DELUSERCHAR, DeleteCharRequest{});
}

void CFCharKeepDlg::AskToKeep(int32_t slot)
{
    // As with deleting, the slot's hero becomes the chosen one first. The request uses the same
    // message as a reservation and differs in its kCancel.
    Choose(slot);
    AskAboutChosen(601, GAMEMSG_REQUEST_RESERVEDELCHAR, ReserveDeleteCharRequest{ ReserveDeleteCharRequest::kCancel });
}

void CFCharKeepDlg::TakeBack()
{
    if (!GetChosen() || !RequireConnection())
        return;
    // A hero taken back needs a free place among the playable entries, where a kind of 0 or less
    // means free. If all are taken, the player gets a notice and nothing is sent.
    const auto own = pclClient->GetCharList().first<kServerCharCount>();
    if (std::ranges::all_of(own, [](const CharListEntry& entry) { return entry.kind > 0; }))
        return Tell(NotifyText(1524));
    Send(TakeBackRequest{ uint8_t(chosen) });
}
