/*
 * Lists the masters of one craft and lets the player read a master's greeting, write to them or
 * ask for a private talk. RequestMasters takes the craft from the combo box, shows what the client
 * already holds and asks the server for the group; Action refills the list when the store reports
 * a change. Rows carry indices into that stored group, and Chosen turns the selected row back into
 * a master for everything that concerns one of them. ShowMaster sends the request for a greeting,
 * whose answer arrives later through SetGreeting.
 */
#include "dialogs/trade/CFMakeSkillMasterInfoDlg.h"

#include "game/char/SkillMasterList.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/cltPostOfficeStore.h"
#include "game/world/cltServerList.h"
#include "net/GameRequest.h"
#include "net/records/Greeting.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"

static constexpr int32_t kBestGrade = 6;

const DialogLayout& CFMakeSkillMasterInfoDlg::Layout() const
{
    using D = CFMakeSkillMasterInfoDlg;
    static constexpr ListColumn columns[] = { { 104, DT_VCENTER, texts::GuildName },
        { 80, DT_VCENTER, InterfaceText(373) }, { 104, DT_VCENTER, InterfaceText(744) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3623, u"statictext_title", DT_LEFT),
        Unnamed<CDUIStatic>(3624, u"statictext_skilltype", DT_LEFT),
        Bind<&D::about>(3625, u"statictext_mastertext"),
        Bind<&D::crafts>(3626, u"combobox_skilltype", Change<&D::RequestMasters>),
        Bind<&D::masters>(3627, u"listbox_master", Columns(columns), Change<&D::ShowMaster>),
        Bind<&D::greeting>(3628, u"statictext_explain", DT_LEFT),
        Unnamed<CDUIButton>(3629, u"button_postmsg", Click<&D::WriteTo>),
        Unnamed<CDUIButton>(3630, u"button_privatechat", Click<&D::TalkTo>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/MakeSkillMasterInfo/DLG_MakeSkillMasterInfo.ddf",
        .dialog = u"dialog_MakeSkillMasterInfo",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000 };
    return layout;
}
REGISTER_DIALOG(CFMakeSkillMasterInfoDlg, CFMakeSkillMasterInfoDlg::kId);

static bool HasServers() { return pclClient->HasServerAttribute(kServerSeveralServers); }

void CFMakeSkillMasterInfoDlg::OnCreate()
{
    ScalePosition(*this);
    // Column 0 stays as the layout has it. The server takes column 1, so the other two move to 2
    // and 3; FillMasters shifts its cells by the same condition, and the two must agree.
    if (HasServers()) // between the name and the rest
    {
        masters->SetColumn(1, 90, DT_VCENTER, texts::Where.Get());
        masters->SetColumn(2, 80, DT_VCENTER, InterfaceText(373).Get());
        masters->SetColumn(3, 104, DT_VCENTER, InterfaceText(744).Get());
    }
    // Codes without a name are skipped, so a position in the box need not equal the code. That is
    // why the code travels as the item's data.
    for (uint8_t code = 0; code < SkillMasterList::kGroups - 1; code++)
        if (const char16_t* const name = cltSkillManager::GetMakeSkillName(code))
            crafts->AddTextItem(name, code);
    // RequestMasters reads the selected item, so the selection has to stand first.
    crafts->SetSelectedIndex(0);
    RequestMasters();
}

void CFMakeSkillMasterInfoDlg::RequestMasters()
{
    const CDUIComboBoxItem* const chosen = crafts->GetSelectedItem();
    craft = chosen ? int32_t(chosen->data) : 0;
    // Noted for craft 0 too, although nothing is sent for it, so that Action waits out its
    // patience before the next try.
    askedAt = pclClient->GetClock();
    FillMasters();
    if (craft)
        Send(GAMEMSG_REQUEST_MAKESKILLMASTER, uint8_t(craft));
}

static const std::vector<SkillMaster>* FindMasters(int32_t craft)
{
    return pclClient->GetMakeSkillMasters().GetGroup(craft);
}

// Whoever has no masters to show asks for them again.
void CFMakeSkillMasterInfoDlg::Action()
{
    constexpr uint32_t patience = 2000;
    if (pclClient->GetMakeSkillMasters().TakeChanged())
        FillMasters();
    // The layout asks for a call every 1000 ms, so an empty list is requested again after two to
    // three seconds, and this goes on for as long as the craft has no masters.
    if (!masters->GetCount() && pclClient->GetClock() - askedAt > patience)
        RequestMasters();
}

// The rows are built anew, so the texts about the master chosen before are cleared along with
// them.
void CFMakeSkillMasterInfoDlg::FillMasters()
{
    about->ClearText();
    greeting->ClearText();
    masters->RemoveAllItems();
    const std::vector<SkillMaster>* const all = FindMasters(craft);
    for (size_t i = 0; all && i < all->size(); i++)
    {
        const SkillMaster& master = (*all)[i];
        const char16_t* const grade = cltSkillManager::GetSkillTypeText(master.level, master.grade);
        CDUIListBoxItem row;
        // The index within the group is kept as the user value of column 0, where Chosen looks for
        // it.
        row.SetColumnTextAndValue(0, master.name, int32_t(i));
        int32_t column = 1;
        WorldRecord server;
        if (HasServers() && pclClient->GetServerList().FindServer(master.server, server))
            row.SetColumnText(column, server.name);
        // Adds 1 with several servers and 0 otherwise, so the grade text lands in column 2 or 1. A
        // master of grade 4 then shows 4/6 in the column after it. A server that is not found
        // leaves its cell unset without moving the others.
        column += HasServers();
        row.SetColumnText(column, grade ? grade : u"");
        row.SetColumnText(column + 1, Format(u"%d/%d", int32_t(master.grade), kBestGrade));
        masters->AddItem(row);
    }
}

// --- One of them -----------------------------------------------------------------------------------------------------

const SkillMaster* CFMakeSkillMasterInfoDlg::Chosen() const
{
    const int32_t row = masters->GetSelectedIndex();
    const std::vector<SkillMaster>* const all = FindMasters(craft);
    // No selection becomes SIZE_MAX, which fails the range check below, as does an index left from
    // a longer group. The result points into the stored vector, so use it at once and do not keep
    // it.
    const size_t index = row >= 0 ? size_t(masters->GetItemUserValue(row, 0)) : SIZE_MAX;
    return all && index < all->size() ? &(*all)[index] : nullptr;
}

static int32_t HomeOf(const SkillMaster& master) { return HasServers() ? master.server : kHomeNotTold; }

void CFMakeSkillMasterInfoDlg::ShowMaster()
{
    constexpr int32_t introduction = 380;
    const SkillMaster* const master = Chosen();
    const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(craft));
    if (!master || !skill)
        return;
    const char16_t* const grade = cltSkillManager::GetSkillTypeText(master->level, master->grade);
    about->SetText(InterfaceText(introduction)
                       .With(u"name", master->name, u"$level", int32_t(master->level), u"skillname", skill, u"grade",
                           grade ? grade : u""));
    // Cleared before the request goes out, so that the previous master's greeting does not stand
    // under the new name while the answer is on its way.
    greeting->ClearText();
    OpenPostOfficeSendTo(master->name, HomeOf(*master));
    Send(GreetingRequest{ .charId = master->charId, .kind = Greeting::kForCrafts });
}

// It may come when the next one has been chosen.
void CFMakeSkillMasterInfoDlg::SetGreeting(std::u16string_view name, const char16_t* text)
{
    const SkillMaster* const master = Chosen();
    // An empty name counts as the chosen master's, while a different name drops the text. The
    // first character is read unchecked, so text must not be null; an empty one leaves the
    // greeting as it is.
    if (*text && master && (name.empty() || name == master->name))
        greeting->SetText(text);
}

void CFMakeSkillMasterInfoDlg::WriteTo()
{
    constexpr int32_t anything = 0;
    if (const SkillMaster* const master = Chosen())
        OpenPostOfficeSendToAmount(master->name, anything, HomeOf(*master));
}

void CFMakeSkillMasterInfoDlg::TalkTo()
{
    constexpr int32_t firstPlayer = 2;
    // Ids below 2 get no request for a talk.
    if (const SkillMaster* const master = Chosen(); master && master->charId.value >= firstPlayer)
        pclClient->RequestSecretChat(master->charId, {}, HomeOf(*master));
}
