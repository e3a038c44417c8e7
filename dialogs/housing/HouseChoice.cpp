/*
 * Lists a player's houses so that one can be visited, given up or gone home to. Opening the
 * windows for the player's own houses sends a request for their names, and SetHouses or SetNames
 * fills a window once names are at hand. The list windows pack the houses into rows and remember
 * which house each row stands for; the warp window keeps one button per house. OwnsNoHouse and
 * GoToOwnHouse serve callers that need no window of their own.
 */
#include "dialogs/housing/HouseChoice.h"

#include "core/Lifetime.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/KeptMsg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/GameMsg.h"
#include "net/cltMsg.h"
#include "present/cltTextMotion.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

// Asks for nothing until the own person is known and has a number above 0.
static void AskForOwnNames()
{
    if (const cltPersonInfoChild* const self = FindOwnPerson(); self && self->GetPersonId().value > 0)
        House().RequestHouseName(0, self->GetPersonId());
}

// --- One of two ------------------------------------------------------------------------------------------------------

void HouseChoice::SetHouses(const HouseNames& news)
{
    owner = news.owner;
    size_t rows = 0;
    for (size_t house = 0; house < houses.size(); house++)
    {
        // Houses without a name are left out and the rest move up: if only house 1 has a name, it
        // is shown in row 0 and houses[0] becomes 1.
        if (news.names[house].empty())
            continue;
        houses[rows] = int32_t(house);
        names[rows]->SetText(news.names[house]);
        icons[rows]->RemoveAllItems();
        // The list view was emptied above, so a house without an item number shows no icon instead
        // of the last one's.
        if (news.houses[house] > 0)
            SetItemKindInfoToListView(icons[rows], { news.houses[house] }, cltItem::kPlainGrade, 1);
        rows++;
    }
    for (size_t row = 0; row < backs.size(); row++)
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ backs[row], names[row], icons[row] })
            part->SetVisible(row < rows);
    FitWindow(int32_t(rows));
    // The rows may stand for other houses now, so an earlier choice is dropped, which also
    // disables the answer button.
    Select(-1);
}

// The window is as long as the list, and what stands below it keeps its distance to the end.
void HouseChoice::FitWindow(int32_t rows)
{
    // Only the difference to the rows shown last is applied, so calling this twice changes nothing
    // more. With icons 60 apart, going from 2 rows to 1 gives -60, and 1 row again gives 0. For
    // this shownRows has to start at the number of rows that the layout is drawn for.
    const int32_t change = (rows - shownRows) * (icons[1]->GetY() - icons[0]->GetY());
    shownRows = rows;
    body->SetLocationAndSize(body->GetX(), body->GetY(), body->GetWidth(), body->GetHeight() + change);
    // CFHouseSelectDlg binds no note, hence the test for null.
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ tail, GetAnswer(), note })
        if (part)
            part->SetLocation(part->GetX(), part->GetY() + change);
    SetLocationAndSize(GetX(), GetY(), GetWidth(), GetHeight() + change);
    KeepOnScreen();
}

void HouseChoice::Select(int32_t row)
{
    constexpr int32_t kWidth = 220, kHeight = 50;
    selected = row;
    for (int32_t i = 0; i < int32_t(backs.size()); i++)
    {
        // The texture has the plain back at 0 and the chosen one at 51, one line further than the
        // height of 50.
        const int32_t top = i == selected ? kHeight + 1 : 0;
        backs[size_t(i)]->SetTextureRect({ 0, top, kWidth, top + kHeight });
    }
    // Row -1 means that nothing is chosen: all backs are plain and the button is disabled.
    GetAnswer()->SetEnabled(selected >= 0);
}

const DialogLayout& CFHouseSelectDlg::Layout() const
{
    using D = CFHouseSelectDlg;
    // A press on a row's back chooses it, and a double click visits at once.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7392, u"imagestatic_head", kNoMouse),
        Bind<&D::body>(7390, u"imagestatic_body", kNoMouse),
        Bind<&D::tail>(7391, u"imagestatic_tail", kNoMouse),
        Unnamed<CDUIStatic>(7395, u"statictext_recvitem", DT_LEFT),
        Unnamed<CDUIStatic>(7393, u"statictext_itemname", InterfaceText(2966), kLineCentre),
        Bind<&D::visit>(7394, u"button_request", kDisabled, Click<&D::Visit>),
        Bind<&D::backs>(7396, u"imagestatic_destselect%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Select>,
            DoubleClick<&D::Visit>),
        Bind<&D::names>(7398, u"statictext_destname%d", From(1), kNoMouse),
        Bind<&D::icons>(7400, u"listview_destselect%d", From(1)),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSelectDlg/DLG_HouseSelect.ddf",
        .dialog = u"dialog_HouseSelectDlg",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSelectDlg, CFHouseSelectDlg::kId);

void CFHouseSelectDlg::Visit()
{
    // The double click does not pass through the button, so its disabled state is no guard here
    // and the choice is tested again.
    if (owner > 0 && GetChosen() >= 0)
        House().RunHousingMenuAction({ owner }, GetChosen(), 0, 0);
}

const DialogLayout& CFHouseMyHouseInfoDlg::Layout() const
{
    using D = CFHouseMyHouseInfoDlg;
    // The rows have no double click here: giving up a house takes the button.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7404, u"imagestatic_head", kNoMouse),
        Bind<&D::body>(7402, u"imagestatic_body", kNoMouse),
        Bind<&D::tail>(7403, u"imagestatic_tail", kNoMouse),
        Unnamed<CDUIStatic>(7407, u"statictext_recvitem"),
        Unnamed<CDUIStatic>(7405, u"statictext_itemname", InterfaceText(2966), kLineCentre),
        Bind<&D::remove>(7406, u"button_delete", kDisabled, Click<&D::GiveUp>),
        Bind<&D::backs>(
            7408, u"imagestatic_destselect%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Select>),
        Bind<&D::names>(7410, u"statictext_destname%d", From(1), kNoMouse),
        Bind<&D::icons>(7412, u"listview_destselect%d", From(1)),
        Bind<&D::note>(7414, u"colorstatic_house_explain"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseMyHouseInfoDlg/DLG_MyHouseInfoDlg.ddf",
        .dialog = u"dialog_myhouseinfodlg",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseMyHouseInfoDlg, CFHouseMyHouseInfoDlg::kId);

void CFHouseMyHouseInfoDlg::Show()
{
    // Asks only when the window was hidden, so showing it again while it is open sends nothing.
    if (!IsVisible())
        AskForOwnNames();
    CDialogInterface::Show();
}

void CFHouseMyHouseInfoDlg::GiveUp()
{
    constexpr uint16_t kRequest = 3258;
    // The choice goes out as a single byte, in which -1 would turn into 255.
    if (GetChosen() < 0)
        return;
    Send(kRequest, uint8_t(GetChosen()));
    AskForOwnNames(); // nothing else tells what is left
}

// Set when OwnsNoHouse has sent its request, so that it sends one at most while the flag stands,
// however often it is called.
static bool wasAsked = false;
static const Lives ofHero{ LivesFor::Hero, wasAsked };

// True needs kept names in which no item number is above 0. False can therefore mean that a house
// is owned or that the answer has not come yet, and a caller cannot tell which.
bool OwnsNoHouse()
{
    const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_HOUSINGNAME);
    const auto names = told ? told->Body<HouseNames>() : std::nullopt;
    // The exchange stands last, so the flag is not used up by a call that comes before the own
    // person exists.
    if (!names && FindOwnPerson() && !std::exchange(wasAsked, true))
        AskForOwnNames();
    return names && std::ranges::none_of(names->houses, [](int32_t item) { return item > 0; });
}

void GoToOwnHouse()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!self || !FindOwnChar())
        return;
    // With two houses this opens the choice, or closes it if it is open. If there is no such
    // dialog, the player is treated like one with a single house: a line of text at home, house 0
    // from elsewhere.
    if (auto* const choice = House().OwnsTwoHouses() ? pclClient->GetOrOpenDialog<CFHouseWarpDlg>() : nullptr)
        choice->IsVisible() ? choice->CloseDialog() : choice->Show(); // also at home: in the other one
    else if (House().IsOwnedByPlayer())
        pclClient->GetTextMotion().SetLineforText(
            InterfaceText(4453).With(u"username", FindOwnChar()->GetName()).c_str(), kLineWhite);
    else
        House().RunHousingMenuAction(self->GetPersonId(), 0, 0, 0);
}

// --- The way home ----------------------------------------------------------------------------------------------------

const DialogLayout& CFHouseWarpDlg::Layout() const
{
    using D = CFHouseWarpDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::houses>(7222, u"button_house%d", From(1), kHidden, Click<&D::GoTo>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseWarpDlg/DLG_HouseWarpDlg.ddf",
        .dialog = u"dialog_housewarp",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseWarpDlg, CFHouseWarpDlg::kId);

// The window goes to the left of the housing button and a little below its position: a button at x
// 800 and a width of 200 give 600. If the button is not found, the position is left alone.
void CFHouseWarpDlg::Show()
{
    constexpr int32_t kBelow = 15;
    if (IsVisible())
        return;
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    if (Point button; menu && menu->GetButtonPos(kHousingButton, button.x, button.y))
        SetPosition(button.x - GetWidth(), button.y + kBelow);
    // Names from the last time may be out of date, so the buttons stay hidden until SetNames
    // brings new ones.
    for (CDUIButton* const house : houses)
        house->SetVisible(false);
    AskForOwnNames();
    CDialogInterface::Show();
}

void CFHouseWarpDlg::SetNames(const HouseNames& news)
{
    for (size_t i = 0; i < houses.size(); i++)
    {
        // Unlike the rows of SetHouses, nothing moves up here: button i stays house i, and a
        // missing house leaves its button hidden. GoTo relies on this, as it passes the button's
        // index on as the house.
        houses[i]->SetVisible(news.houses[i] > 0 && !news.names[i].empty());
        houses[i]->SetText(news.names[i]);
    }
}

void CFHouseWarpDlg::GoTo(int32_t house)
{
    if (const cltPersonInfoChild* const self = FindOwnPerson())
        House().RunHousingMenuAction(self->GetPersonId(), house, 0, 0);
}
