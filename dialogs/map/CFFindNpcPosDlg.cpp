/*
 * Lists a few characters by name, asks the server for a fee where the chosen one is, and lets the
 * hero walk there. Show fills the list, Choose prepares the question, and AskToFind sends it once
 * the player has agreed. SetNpcPosition brings the answer in and swaps the buttons: finding goes
 * off, walking goes on. GoThere relies on the character id stored there.
 */
#include "dialogs/map/CFFindNpcPosDlg.h"

#include "dialogs/world/NpcTalk.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "net/GameRequest.h"
#include "net/records/Travel.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/ListColumns.h"

#include <algorithm>

// Both texts name this sum and the check before sending uses it, so they cannot drift apart.
static constexpr int64_t kFee = 1000;

const DialogLayout& CFFindNpcPosDlg::Layout() const
{
    using D = CFFindNpcPosDlg;
    static constexpr ListColumn columns[] = { { 113, kLineLeft, InterfaceText(958) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(4137, u"statictext_title", DT_LEFT),
        Bind<&D::figure>(4138, u"statictext_npcimage", kHidden),
        Unnamed<CDUIEditBox>(4139, u"editbox_npcname", InterfaceText(883)),
        Unnamed<CDUIEditBox>(4140, u"editbox_explain", NpcText(288)),
        Bind<&D::find>(4141, u"button_findpos", kDisabled, Click<&D::AskToFind>),
        Bind<&D::npcs>(4142, u"listbox_npc", Columns(columns), Change<&D::Choose>, DoubleClick<&D::AskToFind>),
        Bind<&D::answer>(4143, u"editbox_npcpos"),
        Bind<&D::go>(4144, u"button_tourdest", kDisabled, Click<&D::GoThere>),
        CloseButton(u"button_close", Click<&D::CloseNpcTalkDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FindNpcPos/DLG_FindNpcPosDlg.ddf",
        .dialog = u"dialog_npcfindpos",
        .controls = controls,
        .reopen = Reopen::Closes,
        .until = Moment::Talk,
    };
    return layout;
}
REGISTER_DIALOG(CFFindNpcPosDlg, CFFindNpcPosDlg::kId);

void CFFindNpcPosDlg::OnCreate()
{
    constexpr Color violet = 0xFFC296D6;
    npcs->ShowHeader(true);
    npcs->SetTextColor(violet);
    SetSelectionBar(*npcs, { u"DUI\\Common\\SolEmploySelection_112X18_00_000_.TGA", { 0, 0, 112, 18 } });
    PlaceAsTalk(*this);
    OpenNpcTalk(kId);
}

void CFFindNpcPosDlg::Show()
{
    std::vector<int32_t> kinds;
    const cltKindInfoSet& all = pclLogic->GetKindInfoSet();
    // A code that is not found, or whose kind lacks the SYSTEMNPC flag, is left out of the list
    // without a word.
    for (const char* const code : { "TALVESSE", "HEYCHO", "HARWARD" })
        if (const cltKindInfo* const info = all.GetKindInfo(all.FindKindIndexByCode(code));
            info && info->HasAtbFlag(KindFlag::SYSTEMNPC))
            kinds.push_back(info->GetKind());
    // Sorted by the name shown, not by the number of the kind.
    std::ranges::sort(kinds, {}, [](int32_t kind) { return std::u16string_view(FindKindName(kind)); });
    npcs->RemoveAllItems();
    // Otherwise picking the same kind again after reopening would count as a repeat in Choose and
    // show nothing.
    chosen = 0;
    for (const int32_t kind : kinds)
    {
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, FindKindName(kind), kind);
        npcs->AddItem(row);
    }
    SetVisible(true);
}

void CFFindNpcPosDlg::Choose()
{
    const CDUIListBoxItem* const row = npcs->GetSelectedItem();
    // The kind was put there as the row's value by Show; 0 stands for no row.
    const int32_t kind = row ? int32_t(row->columns[0].userValue) : 0;
    if (kind && kind == chosen) // what was found out stays
        return;
    chosen = kind;
    find->SetEnabled(row != nullptr);
    // An answer belongs to one kind, so another choice blocks walking until SetNpcPosition comes
    // again.
    go->SetEnabled(false);
    if (!row)
        return;
    answer->SetText(InterfaceText(884).With(u"npcname", row->columns[0].text, u"$8money", kFee));
    view.Show(*figure, kind, nullptr, kShowAll);
    if (const cltKindInfo* const info = FindKindInfo(kind))
        pclClient->QueueEffectSound(int16_t(info->GetSoundEvent(0)));
}

void CFFindNpcPosDlg::AskToFind()
{
    constexpr int16_t poorSound = 169;
    const CDUIListBoxItem* const row = npcs->GetSelectedItem();
    // A double click on the row gets here as well, even with the button off. The test keeps the
    // player from paying again for an answer already given.
    if (!row || !find->GetEnabled())
        return;
    // The kind is copied into the answer's function, so a later change of the selection does not
    // alter what was agreed to.
    Ask(MessageBoxText(539), MessageBoxText(540).With(u"npcname", row->columns[0].text, u"$8money", kFee).c_str(),
        [kind = int32_t(row->columns[0].userValue)]
        {
            // Hero and money are looked up when the player agrees, since both may have changed
            // while the question stood open.
            const cltCharClient* const self = FindOwnChar();
            if (self && self->GetMoney() >= kFee)
                return void(Send(GAMEMSG_REQUEST_NPCFIND, kind));
            Tell(texts::TooLittleMoney);
            pclClient->QueueEffectSound(poorSound);
        });
}

void CFFindNpcPosDlg::SetNpcPosition(const std::u16string& text, CharId charId)
{
    answer->SetText(text);
    foundCharId = charId;
    // The same kind cannot be asked for twice in a row; choosing another turns the button on
    // again.
    find->SetEnabled(false);
    go->SetEnabled(true);
}

void CFFindNpcPosDlg::GoThere()
{
    // Without a positive id from the answer there is nobody to walk to, and nothing is sent.
    cltCharClient* const self = foundCharId.value > 0 ? FindOwnChar() : nullptr;
    if (!self)
        return;
    cltCharClient::Walk walk; // there, and not after him
    walk.far.asked = true;
    self->BeginWalk(std::move(walk));
    Send(TourQuestion{ .charId = { foundCharId } });
}
