/*
 * Runs the cash item shop: a frame with tabs, search, cash, news and two places for novelties,
 * around a child dialog that shows eight goods of one category. Both put goods into their places
 * through ShopShelf. Requests name a category, a page and a mark; SetPageInfo and SetEntries take
 * the answers, keeping novelties in the frame and handing other goods to the child. The front page
 * is built from two separately requested lists, hot and popular. Paging reads the category back
 * from the child, so that must have accepted a list first.
 */
#include "dialogs/trade/CFItemShopDlg.h"

#include "core/WindowIds.h"
#include "game/cltClient.h"
#include "game/common/cltUrlManager.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemMallImages.h"

#include <algorithm>

// Serves both the prices and the player's balance, so the two read alike.
static std::u16string CashText(int32_t cash)
{
    constexpr int32_t unit = 1944;
    return GroupedNumber(cash) + u" " + InterfaceText(unit).Get();
}

// --- Goods in their places -------------------------------------------------------------------------------------------

template <size_t count>
void ShopShelf<count>::Clear(int32_t place)
{
    // The stored entry is reset along with the controls, so entries never keeps goods that the
    // place no longer shows.
    const size_t i = size_t(place);
    pictures[i]->SetVisible(false);
    ribbons[i]->SetVisible(false);
    names[i]->ClearText();
    prices[i]->ClearText();
    points[i]->ClearText();
    giving[i]->SetVisible(false);
    buying[i]->SetVisible(false);
    entries[i] = {};
}

// The result tells whether the place was used. An empty entry leaves it cleared and returns false,
// so callers can offer the same place to the next entry.
template <size_t count>
bool ShopShelf<count>::Fill(int32_t place, const ShopEntry& entry, char16_t ribbon)
{
    const size_t i = size_t(place);
    // Clearing first matters for the ribbon: without a new mark it is not touched below, and the
    // one from the previous goods would stay.
    Clear(place);
    if (entry.IsEmpty())
        return false;
    entries[i] = entry;
    buying[i]->SetVisible(true);
    giving[i]->SetVisible(entry.mayBeGiven);
    SetItemMallImage(entry.picture, pictures[i]);
    pictures[i]->SetVisible(true);
    // The mark is one character, made into a zero-terminated string for the image lookup. Zero
    // means no ribbon, and a failed lookup keeps the ribbon hidden.
    if (const char16_t mark[] = { ribbon, 0 }; ribbon)
        ribbons[i]->SetVisible(SetItemMallRibbon(mark, ribbons[i]));
    names[i]->SetText(entry.name, DT_CENTER);
    prices[i]->SetText(CashText(entry.price));
    return true;
}

// --- A page of the catalogue -----------------------------------------------------------------------------------------

const DialogLayout& CFItemShopListDlg::Layout() const
{
    using D = CFItemShopListDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::pictures>(6631, u"imagestatic_itemimg%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::LookAt>),
        Bind<&D::ribbons>(6639, u"imagestatic_itemtype%d", From(1), kNoMouse),
        Bind<&D::names>(6647, u"colorstatic_itemname%d", From(1)),
        Bind<&D::prices>(6655, u"statictext_itemmoney%d", From(1), kLineCentre),
        Bind<&D::points>(6663, u"statictext_itempoint%d", From(1), kLineCentre),
        Bind<&D::giving>(6671, u"button_itempresent%d", From(1), Click<&D::Give>),
        Bind<&D::buying>(6679, u"button_itembuy%d", From(1), Click<&D::Buy>),
        Bind<&D::hot>(6687, u"statictext_recommenditem"),
        Bind<&D::popular>(6688, u"statictext_popularitem"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ItemShop/DLG_ItemShoplist.ddf", .dialog = u"dialog_itemshoplist", .controls = controls
    };
    return layout;
}

// The front page has four hot and four popular goods, which come one by one; any other page is full of its own.
void CFItemShopListDlg::SetEntries(int32_t newCategory, std::span<const ShopEntry> entries, char16_t mark)
{
    // Hot goods take places 0, 1, 4, 5 and popular ones 2, 3, 6, 7. The two front page answers
    // therefore never overwrite each other, whichever comes first.
    static constexpr int32_t all[] = { 0, 1, 2, 3, 4, 5, 6, 7 }, left[] = { 0, 1, 4, 5 }, right[] = { 2, 3, 6, 7 };
    static constexpr int32_t categories[] = { kFound, 50, 80, 90, 100, kFrontPage, 120, 130, 140 };
    // An unknown category is dropped before it is stored, so paging keeps working on the last
    // accepted one.
    if (std::ranges::find(categories, newCategory) == std::end(categories))
        return;
    const bool isFront = newCategory == kFrontPage;
    std::span<const int32_t> places = all;
    category = newCategory;
    hot->SetVisible(isFront);
    popular->SetVisible(isFront);
    // By now the category and the two headings have switched. A front page list with another mark
    // changes no more than that, as it has no places of its own.
    if (isFront && mark != kShopHot && mark != kShopPopular)
        return;
    if (isFront)
        places = mark == kShopHot ? left : right;
    // Only this list's places are cleared. On the front page the other four keep their goods until
    // their own list arrives.
    for (const int32_t place : places)
        Clear(place);
    // The place advances only when Fill used it, so empty entries leave no gap: goods, empty,
    // goods in the hot list land in places 0 and 1. Entries beyond the last place are ignored.
    auto place = places.begin();
    for (const ShopEntry& entry : entries)
        if (place != places.end() && Fill(*place, entry, isFront ? mark : u'\0'))
            ++place;
}

// --- The shop --------------------------------------------------------------------------------------------------------

const DialogLayout& CFItemShopDlg::Layout() const
{
    using D = CFItemShopDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6585, u"imagestatic_bg%d", Numbers{ 1, 4 }, kNoMouse),
        Unnamed<CDUIImageStatic>(6584, u"imagestatic_title", kNoMouse),
        Bind<&D::listPlace>(6589, u"imagestatic_pos", kNoMouse),
        Unnamed<CDUIStatic>(6590, u"statictext_myinfotitle", kLineCentre),
        Unnamed<CDUIStatic>(6591, u"statictext_textmoney", kLineCentre),
        Bind<&D::cashText>(6592, u"statictext_mymoney", kLineCentre),
        Unnamed<CDUIStatic>(6595, u"statictext_textnewitemtitle", kLineCentre),
        Bind<&D::pageText>(6596, u"statictext_page", kLineCentre),
        Bind<&D::news>(6597, u"statictext_mallmsg%d", From(1), kLineLeft),
        Bind<&D::wanted>(6600, u"editbox_search", Enter<&D::Search>),
        Unnamed<CDUIButton>(6601, u"button_addtulcoin", Click<&D::OpenChargePage>),
        Unnamed<CDUIButton>(6602, u"button_setpass", kHidden, Click<&D::OpenPassword>),
        Unnamed<CDUIButton>(6603, u"button_search", Click<&D::Search>),
        Bind<&D::tabs>(6604, u"button_tab%d", From(1), Click<&D::ShowTab>),
        Bind<&D::pictures>(
            6613, u"imagestatic_newitemimg%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::LookAt>),
        Bind<&D::ribbons>(6615, u"imagestatic_itemtype%d", From(1), kNoMouse),
        Bind<&D::names>(6617, u"colorstatic_newitemname%d", From(1)),
        Bind<&D::prices>(6619, u"statictext_newitemmoney%d", From(1), kLineCentre),
        Bind<&D::points>(6621, u"statictext_newitempoint%d", From(1), kLineCentre),
        Bind<&D::giving>(6623, u"button_newitempresent%d", From(1), Click<&D::Give>),
        Bind<&D::buying>(6625, u"button_newitembuy%d", From(1), Click<&D::Buy>),
        Unnamed<CDUIButton>(6627, u"button_prev", Click<&D::Back>),
        Unnamed<CDUIButton>(6628, u"button_next", Click<&D::On>),
        CloseButton(u"button_exit", Click<&D::Leave>),
    };
    static constexpr uint16_t news[] = { GAMEMSG_RESPONSE_ITEMMALL_SETMALLMSG };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemShop/DLG_ItemShop.ddf",
        .dialog = u"dialog_itemshop",
        .controls = controls,
        .actionMs = 100,
        .hidden = true,
        .news = news };
    return layout;
}
REGISTER_DIALOG(CFItemShopDlg, CFItemShopDlg::kId);

static void RequestList(int32_t category, int32_t page, ShopMark mark)
{
    CDialogInterface::Send(
        GAMEMSG_REQUEST_GET_SEL_PGLIST, ShopListRequest{ .category = category, .mark = { mark }, .page = page });
}

void CFItemShopDlg::RequestPage(int32_t category, int32_t newPage)
{
    // Ordinary categories are one list. The front page needs a request for each of its halves,
    // with the same page number for both.
    if (category != CFItemShopListDlg::kFrontPage)
        return RequestList(category, newPage, kShopAll);
    RequestList(category, newPage, kShopPopular);
    RequestList(category, newPage, kShopHot);
}

void CFItemShopDlg::OnCreate()
{
    for (int32_t place = 0; place < 2; place++)
        Clear(place);
    // Shows zero until the answer to the request at the end of this method arrives.
    SetMyCash(0);
    list = CreateChild<CFItemShopListDlg>();
    list->SetPosition(listPlace->GetX(), listPlace->GetY());
    // The child is cleared from here, and so must already have been created.
    for (int32_t place = 0; place < ShopListHead::kEntries; place++)
        list->Clear(place);
    SelectButton(tabs, 0);
    // Novelties are requested only here; tabs and page buttons ask for the popular and hot lists
    // alone.
    for (const ShopMark mark : { kShopNew, kShopPopular, kShopHot })
        RequestList(CFItemShopListDlg::kFrontPage, 1, mark);
    AskForCash();
}

void CFItemShopDlg::AskForCash() { Send(GAMEMSG_REQUEST_GET_MYCASH_INFO, int32_t(0)); }

void CFItemShopDlg::ShowTab(int32_t tab)
{
    AskForCash();
    // The order follows the tab buttons: tab 0 is the front page, tab 4 asks for category 50. The
    // index is used unchecked, so a new tab needs an entry here.
    static constexpr int32_t categories[] = { CFItemShopListDlg::kFrontPage, 100, 90, 80, 50, 120, 130, 140 };
    SelectButton(tabs, tab);
    RequestPage(categories[tab], 1);
}

void CFItemShopDlg::Search()
{
    constexpr size_t longest = 23;
    const std::u16string text = wanted->GetText();
    // Empty text and text of more than 23 characters send nothing; 23 itself still passes.
    if (text.empty() || text.size() > longest)
        return;
    ItemShopSearch request;
    request.text = text;
    Send(GAMEMSG_REQUEST_ITEMMALLL_SEARCHITEM, request);
}

void CFItemShopDlg::Back()
{
    if (page > 0)
        RequestPage(list->GetCategory(), page - 1);
}

void CFItemShopDlg::On()
{
    // pages is the number of the last page: at 3 of 5 this asks for 4, at 5 of 5 it does nothing.
    // The category is the one the list last accepted, not the tab last clicked.
    if (page < pages)
        RequestPage(list->GetCategory(), page + 1);
}

void CFItemShopDlg::Leave()
{
    // The order and password windows are closed before the shop itself, as they are opened apart
    // from it.
    CloseShopOrders();
    for (const WindowId window : { kItemShopPasswordWindow, kItemShopPassWordPadWindow })
        pclClient->CloseDialog(window);
    CloseDialog();
}

void CFItemShopDlg::OpenPassword()
{
    // A second click hides the window again.
    if (CDialogInterface* const password = pclClient->GetOrOpenDialog(kItemShopPasswordWindow))
        password->IsVisible() ? password->Hide() : password->Show();
}

void CFItemShopDlg::OpenChargePage() { pclClient->OpenWebPageById(kLinkCharge); }

// --- What the server tells -------------------------------------------------------------------------------------------

// The front page shows two lists, and has as many pages as the longer one. The novelties have none.
void CFItemShopDlg::SetPageInfo(const ShopListHead& told)
{
    // The answer for novelties arrives beside the others and would otherwise overwrite the page
    // numbers of the list on show.
    if (told.mark[0] == kShopNew)
        return;
    page = told.page;
    pages = told.pages;
    if (told.category == CFItemShopListDlg::kFrontPage)
    {
        // The comparison serves as the index: 1 holds the hot list's pages, 0 the popular one's.
        // With 3 popular and 5 hot pages the shop shows 5, whichever answer comes last.
        frontPages[told.mark[0] == kShopHot] = told.pages;
        pages = std::max(frontPages[0], frontPages[1]);
    }
    pageText->SetText(Format(u"%d / %d", page, pages));
}

void CFItemShopDlg::SetEntries(int32_t category, std::span<const ShopEntry> entries, char16_t mark)
{
    if (category == CFItemShopListDlg::kFound)
        SelectButton(tabs, -1); // each leads back to its goods
    // Everything except novelties belongs to the child, which does its own checks on category and
    // mark.
    if (mark != kShopNew)
        return list->SetEntries(category, entries, mark);
    int32_t place = 0;
    // The minimum is needed because first() must not ask for more entries than there are. Fill's
    // bool counts as 0 or 1, so an empty first entry leaves place 0 for the second.
    for (const ShopEntry& entry : entries.first(std::min<size_t>(entries.size(), 2)))
        place += Fill(place, entry, mark);
}

void CFItemShopDlg::SetMyCash(int32_t newCash)
{
    cash = newCash;
    cashText->SetText(CashText(cash));
}

void CFItemShopDlg::OnOrdered(WindowId window, int32_t newCash)
{
    // The new balance comes with the order's answer, so no separate cash request is needed.
    SetMyCash(newCash);
    OnShopOrderDone(window);
}

// --- News run through their lines from the right ---------------------------------------------------------------------

void CFItemShopDlg::SetMallMessage(int32_t line, const char16_t* text)
{
    constexpr size_t leadingBlanks = 100, longest = 179;
    if (line < 0 || line >= int32_t(news.size()))
        return;
    std::u16string& stored = newsTexts[size_t(line)];
    // The blanks make the text start away from the left edge and drift in as they are cut off.
    // They count toward the 179 characters, so at most 79 of the message remain. Null or empty
    // text empties the line.
    stored = text && *text ? (std::u16string(leadingBlanks, u' ') + text).substr(0, longest) : std::u16string();
    // This length only grows. All lines share it as their period, so a shorter message later does
    // not shorten the round.
    longestNews = std::max(longestNews, stored.size());
    newsSteps[size_t(line)] = 0;
    news[size_t(line)]->SetText(stored);
}

void CFItemShopDlg::Action()
{
    for (size_t i = 0; i < news.size(); i++)
    {
        // Each call cuts one more character from the front. The minimum keeps substr from throwing
        // once a short line has run out: with lines of 120 and 150 characters, the first stays
        // blank from step 120 to 149, then starts again.
        news[i]->SetText(newsTexts[i].substr(std::min(newsSteps[i], newsTexts[i].size())));
        if (++newsSteps[i] >= longestNews)
            newsSteps[i] = 0;
    }
}
