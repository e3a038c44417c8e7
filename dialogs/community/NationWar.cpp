/*
 * While nations are at war, a board shows how both sides stand, two side windows list the guilds
 * that fight, and a title shows time and round. SetWarState replaces the whole state kept in the
 * board, Apply changes one figure of it, and both redraw through ListEnemies and ShowEnemy. The
 * enemy chosen in the board decides whose figures are shown and whose guilds are asked for. The
 * side windows share NationWarGuildsDlg, place themselves by the board and each other, and get
 * their rows from SetGuilds. Two more windows tell the result.
 */
#include "dialogs/community/NationWar.h"

#include "dialogs/community/CFPartyListDlg.h"
#include "dialogs/community/NationLists.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/LeftMenuPopUp.h"
#include "dialogs/quest/CFQuestConditionDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NationTable.h"
#include "net/cltMsg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

// Turns a span into a point on the client's clock, so nothing has to be counted down. Zero or less
// stops the clock, and end then has no meaning, because Tick looks at runs first.
void WarClock::Set(int32_t milliseconds)
{
    runs = milliseconds > 0;
    end = pclClient->GetClock() + uint32_t(milliseconds);
}

void WarClock::Tick(CDUIStatic& text)
{
    constexpr int32_t second = 1'000, minute = 60'000, hour = 3'600'000;
    // The difference is taken unsigned and then read as signed, so it holds across the clock's
    // 32-bit wrap and turns negative once end has passed.
    const int32_t left = runs ? int32_t(end - pclClient->GetClock()) : 0;
    // The stop has to be remembered: about 25 days after the end the signed difference would turn
    // positive again. Once stopped, the text is no longer touched.
    runs = left > 0;
    if (!runs)
        return;
    // With 3,661,001 ms left this gives 3,662,000, shown as 1 hour, 1 minute and 2 seconds; a
    // single millisecond still shows as 1 second.
    const int32_t shown = left + second - 1; // with the second that has begun
    text.SetText(InterfaceText(1509).With(
        u"$hour", shown / hour, u"$min", shown % hour / minute, u"$sec", shown % minute / second));
}

// Clears the mark on the menu button and closes what belongs to a running war. The windows for
// victory and defeat are not in the list, so they stay open.
void CloseNationWar()
{
    MarkLeftMenu({ kLeftNationWarButton }, false);
    for (const WindowId dialog : { CFNationWarStatusBaseDlg::kId, CFNationWarStatusMyNationDlg::kId,
             CFNationWarStatusEnemyNationDlg::kId, CFNationWarStatusDlg::kId, CFNationWarTimeTitleDlg::kId })
        pclClient->CloseDialog(dialog);
}

// --- How it stands ---------------------------------------------------------------------------------------------------

const DialogLayout& CFNationWarStatusBaseDlg::Layout() const
{
    using D = CFNationWarStatusBaseDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5732, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIStatic>(5710, u"statictext_title"),
        Bind<&D::timeLeft>(5711, u"statictext_lefttime"),
        Unnamed<CDUIStatic>(5712, u"statictext_mynation"),
        Bind<&D::ownName>(5713, u"statictext_mynationname"),
        Unnamed<CDUIStatic>(5714, u"statictext_mycapitalcity"),
        Bind<&D::ownCapital>(5715, u"statictext_mycapitalcityname"),
        Unnamed<CDUIStatic>(5716, u"statictext_mysoldier"),
        Bind<&D::ownSoldiers>(5717, u"statictext_mysoldiernum"),
        Unnamed<CDUIStatic>(5718, u"statictext_mygeneral"),
        Bind<&D::ownGenerals>(5719, u"statictext_mygeneralnuum"),
        Unnamed<CDUIStatic>(5720, u"statictext_enemynation"),
        Bind<&D::enemies>(5721, u"combobox_enemynationname", Change<&D::ShowEnemy>),
        Unnamed<CDUIStatic>(5722, u"statictext_enemycapital"),
        Bind<&D::enemyCapital>(5723, u"statictext_enemycapitalcityname"),
        Unnamed<CDUIStatic>(5724, u"statictext_enemysoldier"),
        Bind<&D::enemySoldiers>(5725, u"statictext_enemysoldiernum"),
        Unnamed<CDUIStatic>(5726, u"statictext_enemygeneral"),
        Bind<&D::enemyGenerals>(5727, u"statictext_enemygeneralnuum"),
        Unnamed<CDUIButton>(5728, u"button_help", Click<&D::ShowHelp>),
        Unnamed<CDUIButton>(5729, u"button_mynation", Click<&D::ShowOwnGuilds>),
        Unnamed<CDUIButton>(5730, u"button_enemynation", Click<&D::ShowEnemyGuilds>),
        Unnamed<CDUIButton>(5731, u"button_warpmycapitalcity", Click<&D::GoToCapital>),
        On<&D::CloseAll>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Nation/DLG_NationStatusBase.ddf",
        .dialog = u"dialog_nationwarstatusbase",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(
    CFNationWarStatusBaseDlg, CFNationWarStatusBaseDlg::kId, Made::KeepsNews, SwitchedBy{ LIMIT_NATIONFIGHT });

void CFNationWarStatusBaseDlg::OnCreate() { ListEnemies(); }

void CFNationWarStatusBaseDlg::Show()
{
    PlaceBesideLeftMenuButton(*this, kLeftNationWarButton);
    SetVisible(true);
}

// An id of 0 marks a nation that is not there, so its capital stays blank instead of getting the
// words for no village. The numbers are written all the same.
void CFNationWarStatusBaseDlg::ShowNation(const NationTexts& texts, const WarringNation& nation)
{
    texts.capital->SetText(nation.id ? VillageNameOrNone(nation.capital) : u"");
    texts.soldiers->SetText(Format(u"%d", nation.soldiers));
    texts.generals->SetText(Format(u"%d", nation.generals));
}

void CFNationWarStatusBaseDlg::SetWarState(const NationWarState& newState)
{
    state = newState;
    ownName->SetText(state.own.name);
    ShowNation({ ownCapital, ownSoldiers, ownGenerals }, state.own);
    // Drops the choice first, or ListEnemies would try to keep an enemy from the state just
    // replaced. Without a choice it takes the first one in the box.
    enemies->SetSelectedIndex(-1);
    ListEnemies();
}

// Sets one figure of one nation; change.value is the new number, not a difference. News that the
// own nation is gone changes nothing in the state, while an enemy that is gone has its slot
// emptied, which ListEnemies then skips.
void CFNationWarStatusBaseDlg::Apply(const NationWarChange& change)
{
    // Both branches must give a plain pointer, so state.enemies has to stay a built-in array.
    WarringNation* const nation =
        change.isOwn ? &state.own : std::ranges::find(state.enemies, change.nation, &WarringNation::id);
    // Emptied slots have id 0, so a change that names nation 0 could find one of them. The second
    // test turns that away, along with an own nation that is not set.
    if (nation == std::end(state.enemies) || !nation->id)
        return;
    if (change.field == NationWarChange::kSoldiers)
        nation->soldiers = change.value;
    else if (change.field == NationWarChange::kGenerals)
        nation->generals = change.value;
    else if (change.field == NationWarChange::kGone && !change.isOwn)
        *nation = {};
    ShowNation({ ownCapital, ownSoldiers, ownGenerals }, state.own);
    ListEnemies();
}

// Each item carries its enemy's id as data; 0 stands for no choice.
NationId CFNationWarStatusBaseDlg::GetEnemy() const
{
    const CDUIComboBoxItem* const chosen = enemies->GetSelectedItem();
    return { chosen ? int32_t(chosen->data) : 0 };
}

// The chosen one stays chosen while he fights.
void CFNationWarStatusBaseDlg::ListEnemies()
{
    // Read before the box is emptied, since the choice is kept nowhere but in the box.
    const NationId chosen = GetEnemy();
    int32_t place = 0;
    enemies->RemoveAllItems();
    for (const WarringNation& enemy : state.enemies)
    {
        if (!enemy.id)
            continue;
        // The count before adding is the index the item will get. If A, B and C are listed with B
        // chosen and A drops out, B moves from 1 to 0 and place follows it. If B itself is gone,
        // place stays 0 and the first one left is taken.
        if (enemy.id == chosen)
            place = enemies->GetCount();
        enemies->AddTextItem(enemy.name, enemy.id.value);
    }
    enemies->SetSelectedIndex(enemies->GetCount() ? place : -1);
    // Called outright, so the figures are written anew even when the same enemy stays chosen.
    ShowEnemy();
}

// Redraws from the stored state and sends nothing; the enemy's guilds are asked for by their own
// button.
void CFNationWarStatusBaseDlg::ShowEnemy()
{
    const NationId id = GetEnemy();
    // Searching for id 0 would match an emptied slot, so having no choice goes straight to the end
    // and an empty nation is shown.
    const auto* const enemy = id ? std::ranges::find(state.enemies, id, &WarringNation::id) : std::end(state.enemies);
    ShowNation(
        { enemyCapital, enemySoldiers, enemyGenerals }, enemy == std::end(state.enemies) ? WarringNation() : *enemy);
}

static void AskForOwnGuilds()
{
    if (OwnNation().id)
        CDialogInterface::Send(NationWarGuildsRequest{ .nation = OwnNation().id });
}

void CFNationWarStatusBaseDlg::ShowOwnGuilds()
{
    ShowDialog<CFNationWarStatusMyNationDlg>();
    AskForOwnGuilds();
}

// With no enemy chosen, no window is made. The request is marked as being about an enemy, and the
// like mark in the head of the rows tells SetGuilds where to find the name.
void CFNationWarStatusBaseDlg::ShowEnemyGuilds()
{
    const NationId enemy = GetEnemy();
    auto* const guilds = enemy ? pclClient->GetOrOpenDialog<CFNationWarStatusEnemyNationDlg>() : nullptr;
    if (!guilds)
        return;
    guilds->Show();
    Send(NationWarGuildsRequest{ .isEnemy = 1, .nation = enemy });
}

// The order decides what the player hears: fighting gives a notice, lacking a nation ends it
// silently, and a map with the flag gives another notice. Only after all of them is the request
// sent.
void CFNationWarStatusBaseDlg::GoToCapital()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    if (self->IsInBattle())
        return Tell(texts::NotWhileFighting);
    if (!OwnNation().id)
        return;
    if (self->IsOnMapWithFlag())
        Tell(NotifyText(868), kLineGold);
    else
        Send(kRequestWarVillage);
}

void CFNationWarStatusBaseDlg::ShowHelp()
{
    constexpr int32_t topic = 66;
    ShowGameHelper(topic);
}

// The side windows take their place from the board, so they go with it. Here they are closed,
// while Toggle only hides them.
void CFNationWarStatusBaseDlg::CloseAll()
{
    Hide();
    pclClient->CloseDialog(CFNationWarStatusMyNationDlg::kId);
    pclClient->CloseDialog(CFNationWarStatusEnemyNationDlg::kId);
}

// --- The button for all of it ----------------------------------------------------------------------------------------

const DialogLayout& CFNationWarStatusDlg::Layout() const
{
    using D = CFNationWarStatusDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(5709, u"button_showlist", Click<&D::Toggle>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Nation/DLG_NationStatus.ddf",
        .dialog = u"dialog_nationwarstatus",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFNationWarStatusDlg, CFNationWarStatusDlg::kId, Made::WithFirstNews, SwitchedBy{ LIMIT_NATIONFIGHT });

void CFNationWarStatusDlg::PlaceUnderQuests()
{
    constexpr int32_t alone = 189;
    int32_t top = 0;
    // The two windows are of different classes, so the list's type is spelled out to hold both as
    // their base class.
    for (const CDialogInterface* const above : std::initializer_list<const CDialogInterface*>{
             pclClient->GetDialog<CFQuestConditionDlg>(), pclClient->GetDialog<CFPartyListDlg>() })
        if (above && above->IsVisible())
            top += above->GetY() + above->GetHeight();
    // A window that is missing or hidden adds nothing; when the sum is 0, the fixed height of 189
    // is used.
    SetPosition(0, top ? top : alone);
}

void CFNationWarStatusDlg::Toggle()
{
    auto* const board = pclClient->GetOrOpenDialog<CFNationWarStatusBaseDlg>();
    if (!board)
        return;
    const bool isOpen = !board->IsVisible(); // the menu opens it too
    // The board has to go first, because the guild windows measure it while they are being shown.
    // Those follow only if they were made before; none is newly opened here.
    isOpen ? board->Show() : board->Hide();
    for (const WindowId side : { CFNationWarStatusMyNationDlg::kId, CFNationWarStatusEnemyNationDlg::kId })
        if (CDialogInterface* const guilds = pclClient->GetDialog(side))
            isOpen ? guilds->Show() : guilds->Hide();
    // The own guilds are asked for again on reopening, as their rows may have aged meanwhile. The
    // enemy's rows are left as they were.
    if (isOpen && pclClient->GetDialog<CFNationWarStatusMyNationDlg>())
        AskForOwnGuilds();
}

// --- Who fights ------------------------------------------------------------------------------------------------------

static constexpr eTextAlign kMiddle = DT_CENTER | DT_VCENTER;
// SetGuilds fills these by index in this order: name, level, kills, deaths. Both guild windows use
// them, so a change here needs one there.
static constexpr ListColumn kGuildColumns[] = { { 120, kMiddle, texts::Guild }, { 60, kMiddle, InterfaceText(667) },
    { 50, kMiddle, InterfaceText(1503) }, { 70, kMiddle, InterfaceText(1505) } };

const DialogLayout& CFNationWarStatusMyNationDlg::Layout() const
{
    using D = CFNationWarStatusMyNationDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5740, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIStatic>(5733, u"statictext_title", DT_LEFT),
        Unnamed<CDUIStatic>(5734, u"statictext_nation", DT_LEFT),
        Bind<&D::name>(5735, u"statictext_nationname", DT_LEFT),
        Unnamed<CDUIStatic>(5736, u"statictext_totallkill", DT_LEFT),
        Bind<&D::allKills>(5737, u"statictext_totalkillnum", DT_LEFT),
        Unnamed<CDUIStatic>(5738, u"statictext_totaldie", DT_LEFT),
        Bind<&D::allDeaths>(5739, u"statictext_totaldienum", DT_LEFT),
        Bind<&D::list>(5741, u"listbox_list", Columns(kGuildColumns)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Nation/DLG_NationStatusMyNation.ddf",
        .dialog = u"dialog_nationwarstatusmynation",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFNationWarStatusMyNationDlg, CFNationWarStatusMyNationDlg::kId, SwitchedBy{ LIMIT_NATIONFIGHT });

const DialogLayout& CFNationWarStatusEnemyNationDlg::Layout() const
{
    using D = CFNationWarStatusEnemyNationDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5749, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIStatic>(5742, u"statictext_title", DT_LEFT),
        Unnamed<CDUIStatic>(5743, u"statictext_nation", DT_LEFT),
        Bind<&D::name>(5744, u"statictext_nationname", DT_LEFT),
        Unnamed<CDUIStatic>(5745, u"statictext_totalkill", DT_LEFT),
        Bind<&D::allKills>(5746, u"statictext_totalkillnum", DT_LEFT),
        Unnamed<CDUIStatic>(5747, u"statictext_totaldie", DT_LEFT),
        Bind<&D::allDeaths>(5748, u"statictext_totaldienum", DT_LEFT),
        Bind<&D::list>(5752, u"listbox_list", Columns(kGuildColumns)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Nation/DLG_NationStatusEnemyNation.ddf",
        .dialog = u"dialog_nationwarstatusenemy",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFNationWarStatusEnemyNationDlg, CFNationWarStatusEnemyNationDlg::kId, SwitchedBy{ LIMIT_NATIONFIGHT });

void NationWarGuildsDlg::OnCreate()
{
    list->ShowHeader(true);
    list->SetTextColor(0xFFD7B0EC);
}

// Adds up the widths of the menu, the board and the other guild window, the last two only if
// visible. With a menu 60 wide, a board of 200 and the other window hidden, left is 260; with that
// window shown and 300 wide it is 560.
void NationWarGuildsDlg::Show()
{
    if (IsVisible())
        return; // it keeps its place
    int32_t left = 0;
    if (const auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        left = menu->GetWidth();
    const auto* const board = pclClient->GetDialog<CFNationWarStatusBaseDlg>();
    for (const CDialogInterface* const before :
        std::initializer_list<const CDialogInterface*>{ board, pclClient->GetDialog(GetOtherSide()) })
        if (before && before->IsVisible())
            left += before->GetWidth();
    SetPosition(left, board ? board->GetY() : GetY());
    SetVisible(true);
}

void NationWarGuildsDlg::SetGuilds(const NationWarGuilds& head, const cltMsg& msg)
{
    int32_t kills = 0, deaths = 0;
    list->RemoveAllItems();
    // The rows follow the head in the same message, so reading starts after sizeof head bytes. A
    // negative count is raised to 0 first, as the cast to size_t would make a huge number of it.
    for (const NationWarGuilds::Row& each :
        msg.Records<NationWarGuilds::Row>(sizeof head, size_t(std::max(head.rows, 0))))
    {
        // A row left out here is missing from the totals as well, so the sums match what is
        // listed.
        if (each.guild.value < 0)
            continue;
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, each.name, each.guild.value);
        row.SetColumnText(1, Format(u"%d", each.level));
        row.SetColumnText(2, Format(u"%d", each.kills));
        row.SetColumnText(3, Format(u"%d", each.deaths));
        list->AddItem(row);
        kills += each.kills;
        deaths += each.deaths;
    }
    // Both sources are brought to a string view, which need not end in a zero, and are therefore
    // copied into a string before its text is handed on.
    name->SetText(std::u16string(
        head.isEnemy ? pclClient->GetNationTable().GetName(head.nation) : std::u16string_view(OwnNation().name)));
    allKills->SetText(Format(u"%d", kills));
    allDeaths->SetText(Format(u"%d", deaths));
}

WindowId CFNationWarStatusMyNationDlg::GetOtherSide() const { return CFNationWarStatusEnemyNationDlg::kId; }

// --- The time that is left -------------------------------------------------------------------------------------------

const DialogLayout& CFNationWarTimeTitleDlg::Layout() const
{
    using D = CFNationWarTimeTitleDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::timeLeft>(5765, u"statictext_title", kMiddle),
        Bind<&D::marks>(5766, u"statictext_num%d", From(1)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Nation/DLG_NationWarTimeTitle.ddf",
        .dialog = u"dialog_nationwartimetitle",
        .controls = controls,
        .actionMs = 1000,
        .away = Away::BeforeEntry };
    return layout;
}
REGISTER_DIALOG(
    CFNationWarTimeTitleDlg, CFNationWarTimeTitleDlg::kId, Made::KeepsNews, SwitchedBy{ LIMIT_NATIONFIGHT });

// The texture holds two pictures side by side, each 19 by 23. With a count of 2, marks 0 and 1
// show the part from x 0 to 19 and the others the part from 19 to 38. A count beyond the number of
// marks gives them all the first picture.
void CFNationWarTimeTitleDlg::SetRound(int32_t count)
{
    constexpr int32_t width = 19, height = 23;
    for (int32_t i = 0; i < int32_t(std::size(marks)); i++)
        marks[i]->SetTextureRect(i < count ? Rect{ 0, 0, width, height } : Rect{ width, 0, 2 * width, height });
}

// --- Its end ---------------------------------------------------------------------------------------------------------

static constexpr int32_t kEndSound = 58;

const DialogLayout& CFNationWarWinDlg::Layout() const
{
    using D = CFNationWarWinDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::text>(5753, u"editbox_explain"),
        Unnamed<CDUIStatic>(5754, u"statictext_goldtitle"),
        Unnamed<CDUIStatic>(5755, u"statictext_populationtitle"),
        Unnamed<CDUIStatic>(5756, u"statictext_exptitle"),
        Bind<&D::gold>(5757, u"statictext_gold"),
        Bind<&D::people>(5758, u"statictext_population"),
        Bind<&D::experience>(5759, u"statictext_exp"),
        Unnamed<CDUIStatic>(5761, u"statictext_explain1"),
        Unnamed<CDUIButton>(5760, u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Nation/DLG_NationWarWin.ddf", .dialog = u"dialog_nationwarwin", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFNationWarWinDlg, CFNationWarWinDlg::kId, SwitchedBy{ LIMIT_NATIONFIGHT });

void CFNationWarWinDlg::SetResult(const NationWarResult& result)
{
    // Unlike gold and people, this number is fixed and does not come from the result.
    constexpr int32_t gained = 3000;
    text->SetText(InterfaceText(result.isLast ? 1487 : 1488).WithValues(result.nation));
    gold->SetText(InterfaceText(1494).With(u"$8money", result.gold));
    people->SetText(InterfaceText(1495).With(u"$num", result.people));
    experience->SetText(InterfaceText(2692).With(u"$num", gained));
    pclClient->QueueEffectSound(kEndSound);
}

const DialogLayout& CFNationWarLoseDlg::Layout() const
{
    using D = CFNationWarLoseDlg;
    // The numbering starts at 1, so texts[0] is editbox_explain1 and texts[1] is editbox_explain2.
    static constexpr ControlBinding controls[] = {
        Bind<&D::texts>(5762, u"editbox_explain%d", From(1)),
        Unnamed<CDUIButton>(5764, u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Nation/DLG_NationWarLose.ddf", .dialog = u"dialog_nationwarlose", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFNationWarLoseDlg, CFNationWarLoseDlg::kId, SwitchedBy{ LIMIT_NATIONFIGHT });

void CFNationWarLoseDlg::SetResult(const NationWarResult& result)
{
    const char16_t* const village = VillageNameOrNone(result.village);
    // The first box holds the verdict, whose wording depends on isLast; the second tells of the
    // village and the people.
    texts[0]->SetText(GetText_Interface(result.isLast ? 1491 : 1492));
    texts[1]->SetText(InterfaceText(2846).With(
        u"village", village, u"village", village, u"village", village, u"$num", result.people));
    pclClient->QueueEffectSound(kEndSound);
}
