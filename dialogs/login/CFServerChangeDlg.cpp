/*
 * Leads the player through moving a hero to another world: a warning, the conditions, the choice
 * of a world and, if need be, a new name. ShowStep shows the controls of one step and sets the
 * buttons; the server's answers arrive through SetTargetList, SetAuctionPage and OnDuplicateName.
 * After the player has agreed, AskToMove has his present name checked, and OnDuplicateName either
 * sends the request or opens the name step. There CheckName must succeed before AskToMove can be
 * used again. The members world, agreedWorld and askedName carry the choice from one step to the
 * next.
 */
#include "dialogs/login/CFServerChangeDlg.h"

#include "dialogs/login/CFSelectWorldListDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/cltServerList.h"
#include "net/records/Auction.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

const DialogLayout& CFServerChangeDlg::Layout() const
{
    using D = CFServerChangeDlg;
    // The tables are static because the returned layout refers to them after the call.
    static constexpr ListColumn lines[] = { { 360 } }, worldColumns[] = { { 180 }, { 100 }, { 40 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(14401, u"statictext_title"),
        Unnamed<CDUIImageStatic>(14376, u"imagestatic_titleleft", kNoMouse),
        Unnamed<CDUIImageStatic>(14377, u"imagestatic_titleright", kNoMouse),
        Bind<&D::heroPlace>(14378, u"imagestatic_adjustbg", kNoMouse),
        Bind<&D::tabs>(14379, u"imagestatic_step%d", From(1), kNoMouse),
        Bind<&D::back>(14384, u"button_prev", Click<&D::GoBack>),
        Bind<&D::on>(14385, u"button_next", Click<&D::GoOn>),
        Bind<&D::move>(14386, u"button_changeServer", Click<&D::AskToMove>),
        Unnamed<CDUIButton>(14387, u"button_cancel", Click<&D::CloseDialog>),
        Unnamed<CDUIImageStatic>(14402, u"imagestatic_stepborderBG", kNoMouse),
        Bind<&D::warning>(14388, u"colorstatic_Warning"),
        Bind<&D::warningTitle>(14389, u"colorstatic_warningTitle"),
        Bind<&D::conditions>(14390, u"listbox_CheckList", Columns(lines)),
        Bind<&D::conditionsTitle>(14391, u"colorstatic_checklistTitle"),
        Bind<&D::worlds>(14392, u"listbox_SEVERLIST", Columns(worldColumns), Change<&D::ChooseWorld>),
        Bind<&D::worldsTitle>(14393, u"colorstatic_serverlistTitle"),
        Bind<&D::nameBack>(14399, u"imagestatic_DupNamebg", kNoMouse),
        Bind<&D::nameTitle>(14394, u"colorstatic_nameTitle"),
        Bind<&D::nameLabel>(14395, u"statictext_name"),
        Bind<&D::nameNote>(14396, u"colorstatic_nameNote"),
        Bind<&D::name>(14397, u"editbox_charname", Enter<&D::CheckName>),
        Bind<&D::check>(14398, u"button_checkdupid", Click<&D::CheckName>),
        Bind<&D::notice>(14400, u"colorstatic_Notice"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ServerChangeSystem/DLG_ServerChangeSystem.ddf",
        .dialog = u"dialog_ServerChange",
        .controls = controls,
        .place = SC_CENTER_CENTER };
    return layout;
}
REGISTER_DIALOG(CFServerChangeDlg, CFServerChangeDlg::kId);

static void RefuseAloud(TextId why)
{
    // Callers use this with return, so a refusal sounds, tells its reason and ends the method in
    // one line.
    constexpr int16_t refusal = 3;
    pclClient->QueueEffectSound(refusal);
    CDialogInterface::Tell(why);
}

void CFServerChangeDlg::OnCreate()
{
    conditions->ShowHeader(false);
    worlds->ShowHeader(false);
    warningTitle->SetText(GetText_Interface(5791));
    warning->SetText(GetText_Interface(5806));
    conditionsTitle->SetText(GetText_Interface(5782));
    worldsTitle->SetText(GetText_Interface(5794));
    ShowStep(kWarning);
    const cltCharClient* const self = FindOwnChar();
    // The picture of the hero needs both his character and his person record. Without either the
    // dialog still opens, with the place left empty.
    const cltKindInfo* const kind = self && FindOwnPerson() ? FindOwnPerson()->GetMaster().GetKindInfo() : nullptr;
    if (kind)
    {
        cltCharAppearance look;
        self->GetSolAppearance(look, 0);
        hero.Show(*heroPlace, kind->GetKind(), &look, kShowAll);
    }
    // The targets and the player's own auctions are asked for when the dialog is made, so that
    // they can be there by the time the later steps need them.
    Send(ServerChangeTargets::kRequest);
    for (const int16_t list : { kOwnLots, kOwnBids })
        Send(AuctionListRequest{ .list = list });
}

void CFServerChangeDlg::ShowStep(int32_t newStep)
{
    // The step is clamped, so a step too far in either direction stays at the first or last one.
    step = std::clamp(newStep, int32_t(kWarning), kSteps - 1);
    const auto show = [this](Step ofStep, std::initializer_list<CDUIControl*> controls)
    {
        for (CDUIControl* const control : controls)
            control->SetVisible(step == ofStep);
    };
    show(kWarning, { warningTitle, warning });
    show(kConditions, { conditionsTitle, conditions });
    show(kWorlds, { worldsTitle, worlds, notice });
    show(kNewName, { nameBack, nameTitle, nameLabel, nameNote, name, check });
    for (int32_t i = 0; i < kSteps; i++)
        tabs[i]->SetAlpha(i == step ? 1.f : 0.4f);
    // The conditions are checked at every step, because the result also decides whether the button
    // to go on is enabled.
    const bool isSettled = ListConditions();
    back->SetEnabled(step > kWarning);
    on->SetEnabled(step == kWarning || (step == kConditions && isSettled));
    // In the name step this switches the button off, and it stays so until OnDuplicateName reports
    // that the new name is free.
    move->SetEnabled(step == kWorlds && world > 0);
    // This comes last because ListWorlds sets world to 0: whoever comes to this step must choose a
    // world again, and the button is switched off with it.
    if (step == kWorlds)
        ListWorlds();
}

// --- What has to be settled before ---

bool CFServerChangeDlg::ListConditions()
{
    constexpr Color good = 0xFF00FF00, bad = 0xFFFF0000;
    cltPersonInfoChild* const self = FindOwnPerson();
    // Without the person nothing can be checked; the list stays as it is, and the player cannot go
    // on.
    if (!self)
        return false;
    // The first occupied place decides: one item in any of the 16 sale places or 12 list entries
    // is enough to fail its row.
    const auto isFree = [](auto get, int32_t count)
    {
        for (int32_t i = 0; i < count; i++)
            if (get(i) > 0)
                return false;
        return true;
    };
    const struct
    {
        int32_t text;
        bool holds;
    } rows[] = {
        { 5783, isFree([&](int32_t i) { return self->GetSaleItem(i)->item.unique; }, 16) },
        { 5784, !hasLots && !hasBids },
        { 5785, !self->HasGuild() },
        { 5786, isFree([&](int32_t i) { return self->GetItemListEntry(i)->unique; }, 12) },
    };
    const bool isSettled = std::ranges::all_of(rows, [](const auto& row) { return row.holds; });
    conditions->RemoveAllItems();
    const auto add = [&](int32_t text, bool holds)
    {
        CDUIListBoxItem line;
        line.SetColumnText(0, GetText_Interface(text));
        line.SetColor(holds ? good : bad);
        conditions->AddItem(line);
    };
    for (const auto& row : rows)
        add(row.text, row.holds);
    // The last line sums up the others: its text and colour depend on whether all four rows hold.
    add(isSettled ? 5787 : 5788, isSettled);
    return isSettled;
}

// The player may be settling them meanwhile.
void CFServerChangeDlg::Action()
{
    // Only the conditions step is checked again each time; a guild left meanwhile turns its row
    // green and can enable the button without leaving the step.
    if (step == kConditions)
        on->SetEnabled(ListConditions());
}

void CFServerChangeDlg::SetAuctionPage(const AuctionPage& page)
{
    if (page.list != kOwnLots && page.list != kOwnBids) // what others sell, for the open auction house
        return;
    // The flag follows the newest page in both directions: a row with an id above 0 sets it, and a
    // page without one clears it.
    const bool any = std::ranges::any_of(page.rows, [](const AuctionListing& row) { return row.id > 0; });
    (page.list == kOwnBids ? hasBids : hasLots) = any;
    if (step == kConditions)
        ShowStep(step);
}

// --- Where to ---

void CFServerChangeDlg::SetTargetList(const ServerChangeTargets& newTargets)
{
    targets = newTargets;
    ListWorlds();
}

void CFServerChangeDlg::ListWorlds()
{
    constexpr int32_t closed[] = { 4, 5, 7 };
    // A new list of targets can arrive during the name step. The world agreed on must outlast it,
    // or the later request would go out with world 0.
    if (step != kNewName) // there he has agreed already
    {
        world = 0;
        move->SetEnabled(false);
    }
    worlds->RemoveAllItems();
    WorldRecord each;
    for (int32_t number = 1; pclClient->GetServerList().GetRecord(number, each); number++)
    {
        if (each.id == pclClient->GetOwnServer() || std::ranges::find(closed, each.State()) != std::end(closed))
            continue;
        CDUIListBoxItem row;
        // ChooseWorld reads both back: the text is compared with the names of the targets, and the
        // value becomes world. The text must therefore stay the bare name, which is why the count
        // has its own column.
        row.SetColumnTextAndValue(0, each.name, each.id);
        const std::u16string name(each.name);
        // The counts are those reported to the world list at login. A world without a report gives
        // 0 and shows no number.
        const int32_t heroes = CFSelectWorldListDlg::GetCharCount(std::u16string(each.key).c_str());
        if (heroes > 0)
            row.SetColumnText(2, Format(u"(%d)", heroes));
        std::u16string hint = InterfaceText(1099).WithValues(name, heroes);
        if (each.statusWords[2] > 0)
        {
            const std::u16string crowd = InterfaceText(3042).WithValues(each.statusWords[2]);
            row.SetColumnText(1, crowd);
            hint += crowd;
        }
        row.SetColumnLongText(0, hint.c_str());
        worlds->AddItem(row);
    }
}

void CFServerChangeDlg::ChooseWorld()
{
    const CDUIListBoxItem* const row = worlds->GetSelectedItem();
    // The old choice is dropped first, so each early return below leaves no world chosen and the
    // button off.
    world = 0;
    move->SetEnabled(false);
    if (!row)
        return;
    const auto* const target = std::ranges::find_if(
        targets.targets, [&](const ServerChangeTargets::Target& each) { return each.name == row->columns[0].text; });
    // The rows come from the server list and the targets from a separate answer, so a world can be
    // shown that is not among them. That is refused, and so is a target that is not open.
    if (target == std::end(targets.targets))
        return RefuseAloud(NotifyText(3134));
    if (!target->isOpen)
        return RefuseAloud(NotifyText(3132));
    world = int32_t(row->columns[0].userValue);
    move->SetEnabled(true);
}

// --- Under which name ---

void CFServerChangeDlg::CheckName()
{
    constexpr size_t longest = 23;
    const cltPersonInfoChild* const self = FindOwnPerson();
    move->SetEnabled(false); // until the name is known to be free
    // In the name step the typed name is checked, in any other the hero's own. Without a person it
    // is empty and refused below. 23 characters pass, 24 do not. The name is kept, since the
    // answer brings only whether it is taken.
    askedName = step == kNewName ? name->GetText() : self ? self->GetName() : u"";
    if (askedName.empty() || askedName.size() > longest)
        return RefuseAloud(NotifyText(1969));
    ServerChangeName request;
    request.name = askedName;
    Send(request);
}

void CFServerChangeDlg::OnDuplicateName(bool isTaken)
{
    // The same answer means two things. In the worlds step it is about the hero's own name, after
    // he has agreed: if it is free he goes, if not he must find another. In the name step it only
    // enables or refuses. At other steps it is ignored.
    if (step == kWorlds)
    {
        ServerChangeRequest request{ .world = agreedWorld }; // also when the name was taken meanwhile
        request.name = askedName;
        if (!isTaken)
            return Move(request);
        // ListWorlds may have set world to 0 while the answer was on its way, so it is restored
        // from the agreed one before the step changes.
        world = request.world;
        ShowStep(kNewName);
    }
    else if (step == kNewName && isTaken)
        RefuseAloud(NotifyText(3133));
    else if (step == kNewName)
        move->SetEnabled(true);
}

// With his own name he goes as soon as the other world has said that it is free.
void CFServerChangeDlg::AskToMove()
{
    // The request and the step are copied into the answer's function, so what the player agrees to
    // is what the question was about, even if the choice changes while it is open.
    ServerChangeRequest request{ .world = world };
    request.name = askedName;
    Ask(MessageBoxText(1380), MessageBoxText(1381),
        [this, isNameFree = step == kNewName, request]
        {
            if (isNameFree)
                return Move(request);
            // His own name has not been checked for that world yet. OnDuplicateName goes on from
            // here and takes the world from agreedWorld.
            agreedWorld = request.world;
            CheckName();
        });
}

// He may settle what holds him up, and try again.
void CFServerChangeDlg::OnRefused()
{
    // CheckName switched the button off; it comes back only if a world is still chosen.
    if (step == kWorlds)
        move->SetEnabled(world > 0);
}

void CFServerChangeDlg::Move(const ServerChangeRequest& request)
{
    // A request without a world is dropped here, for both ways that lead to it.
    if (request.world > 0)
        Send(request);
}
