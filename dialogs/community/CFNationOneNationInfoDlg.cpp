/*
 * Shows one nation with its guilds and offers what the player may do about it: talk to its chief,
 * begin hostility or end it. OpenNation is the way in: it opens the window, fills it through
 * SetNation and asks for the guilds, which SetGuildList puts into the list. The list the nation
 * was picked from, kept in openedFrom, decides together with the player's rank what Refresh writes
 * on the button and what Apply does, so these two have to change together.
 */
#include "dialogs/community/CFNationOneNationInfoDlg.h"

#include "dialogs/community/CFNatioalWareHouseDlg.h"
#include "dialogs/community/NationLists.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NationTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListColumns.h"

// Interface texts for the one button apply; Refresh picks among them.
static constexpr int32_t kJoin = 1290, kDeclare = 1344, kMakePeace = 1350;

const DialogLayout& CFNationOneNationInfoDlg::Layout() const
{
    using D = CFNationOneNationInfoDlg;
    static constexpr ListColumn columns[] = { { 34, kLineCentre, InterfaceText(1397) },
        { 191, kLineCentre, InterfaceText(1900) }, { 177, kLineCentre, InterfaceText(1901) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5695, u"imagestatic_subback1", kNoMouse),
        Unnamed<CDUIImageStatic>(5696, u"imagestatic_subback2", kNoMouse),
        Bind<&D::description>(5691, u"editbox_guildinfo", kNoMouse),
        Unnamed<CDUIStatic>(5693, u"statictext_static1", kNoMouse, kLineLeft),
        Bind<&D::guilds>(5699, u"listbox_guildInfo", Columns(columns), kBar350),
        Bind<&D::apply>(5692, u"button_applyguild", kHidden, Click<&D::Apply>),
        Bind<&D::warehouse>(5698, u"button_shownationwarehouse", Click<&D::OpenWarehouse>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Nation/DLG_OneNationInfo.ddf", .dialog = u"dialog_onenationinfo", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFNationOneNationInfoDlg, CFNationOneNationInfoDlg::kId, SwitchedBy{ LIMIT_NATIONINFO });

void CFNationOneNationInfoDlg::OnCreate()
{
    constexpr int32_t rowHeight = 18;
    SetPosition(424, 150);
    guilds->SetItemHeight(rowHeight);
    guilds->ShowHeader(true);
    description->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
}

// Copies name and chief, because Apply needs them long after the caller's entry may be gone. All
// members are set before Refresh, which reads openedFrom and target.
void CFNationOneNationInfoDlg::SetNation(const NationEntry& nation, int32_t newOpenedFrom)
{
    description->SetText(DescribeNation(nation));
    openedFrom = newOpenedFrom;
    chief = nation.chief;
    name = nation.name;
    // Looked up by name; a nation the table does not know leaves target empty, and then neither
    // hostility nor the warehouse can be reached.
    target = pclClient->GetNationTable().FindIdByName(nation.name);
    Refresh();
}

void CFNationOneNationInfoDlg::Refresh()
{
    const bool areWarsOff = IsSwitchedOff(LIMIT_NATIONFIGHT);
    const bool isOwn = target && target == OwnNation().id;
    // The button is there for guild masters, on another nation than their own, outside the list of
    // enemies and not on a server with kServerSeveralServers. With LIMIT_NATIONFIGHT switched off
    // it also goes for those who lead a nation, while other masters keep it to ask about joining.
    apply->SetVisible(!pclClient->HasServerAttribute(kServerSeveralServers) && IsGuildMaster() && !isOwn &&
                      openedFrom != kEnemies && !(LeadsOwnNation() && areWarsOff));
    // The list comes before the rank: from kHostileNations it reads kMakePeace whoever looks.
    apply->SetText(InterfaceText(openedFrom == kHostileNations ? kMakePeace
                                 : LeadsOwnNation()            ? kDeclare
                                                               : kJoin)
                       .Get());
}

void CFNationOneNationInfoDlg::SetGuildList(const NationGuilds& news)
{
    guilds->RemoveAllItems();
    // The number shown is that of the slot, not of the row: with slots 0 and 2 taken the rows read
    // 1 and 3.
    for (int32_t i = 0; i < MyNationInfo::kGuilds; i++)
    {
        const NationGuildEntry& guild = news.guilds[i];
        if (guild.name.empty())
            continue;
        CDUIListBoxItem row;
        row.SetColumnText(0, Format(u"%d", i + 1));
        // The strings made for OrNone last until the end of this statement, so their pointers must
        // not be kept beyond it.
        row.SetColumnText(1, InterfaceText(1883).With(u"guildname", guild.name, u"guildchief",
                                 OrNone(std::u16string(guild.master).c_str())));
        row.SetColumnText(
            2, InterfaceText(1895).With(u"$guildlevel", guild.level, u"$member", guild.members, u"$maxmember",
                   guild.maxMembers, u"town", OrNone(std::u16string(guild.village).c_str())));
        guilds->AddItem(row);
        warehouse->SetVisible(NationId(guild.nation) != OwnNation().id);
    }
}

// Who leads no nation asks the chief of this one; who does, declares or ends hostility.
void CFNationOneNationInfoDlg::Apply()
{
    constexpr int32_t inWar = 774;
    constexpr int64_t peaceOfLevel = 1000;
    // Asking to join is just a private chat with the chief and needs no target, so it comes before
    // the check for one.
    if (openedFrom == kAllNations && !LeadsOwnNation())
    {
        pclClient->RequestSecretChatByName(chief.c_str());
        return;
    }
    if (!target || !LeadsOwnNation())
        return;
    const std::u16string whomText = name + u"\r\n";
    // The question names an amount of 1000 for each level of the own nation: 3000 at level 3. The
    // constant is 64 bits wide, and so is the product.
    if (openedFrom == kHostileNations)
        Ask(InterfaceText(kMakePeace),
            (whomText + MessageBoxText(622).WithValues(OwnNation().level * peaceOfLevel)).c_str(),
            [this, whom = target] { DeclareHostility(false, whom); });
    else if (pclClient->GetNationTable().IsAtWar(OwnNation().id))
        Tell(NotifyText(inWar), kLineGold);
    else
        Ask(MessageBoxText(618), (whomText + MessageBoxText(619).Get()).c_str(),
            [this, whom = target] { DeclareHostility(true, whom); });
}

void CFNationOneNationInfoDlg::DeclareHostility(bool begins, NationId whom)
{
    Send(NationHostility{ begins, whom });
    CloseDialog();
}

// Without a target the warehouse window is not even opened. The owner is set before Show, so it
// appears for the right nation.
void CFNationOneNationInfoDlg::OpenWarehouse()
{
    auto* const store = target ? pclClient->GetOrOpenDialog<CFNatioalWareHouseDlg>() : nullptr;
    if (!store)
        return;
    store->SetOwner(target, true);
    store->Show();
}

void OpenNation(const NationEntry& nation, int32_t openedFrom)
{
    auto* const window = pclClient->GetOrOpenDialog<CFNationOneNationInfoDlg>();
    if (!window)
        return;
    // Filled before the guilds are asked for, so their answer finds the window on this nation.
    window->SetNation(nation, openedFrom);
    CDialogInterface::Send(kRequestNationGuilds, nation.id);
}
