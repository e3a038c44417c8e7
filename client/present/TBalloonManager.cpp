/*
 * Shows short-lived displays over characters' heads: speech, items and gold gained or lost, and
 * the picture for finding nothing. The Show methods resolve a character to a 3D figure, add a
 * Display with its start time and fill it with textured parts and text. Each frame Action drops
 * the expired ones, or everything once there is neither a battlefield nor a running battle, and
 * Draw places the rest by the figure's screen rectangle. A second group, the item-use dialogs,
 * lives in a fixed range of window ids that this code searches, opens and closes.
 */
#include "present/TBalloonManager.h"

#include "base/NProfiler.h"
#include "core/Utf.h"
#include "dialogs/trade/CFBattleUseItemNew.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Language.h"
#include "present/CNScreenTexture.h"
#include "present/ScreenSpace.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/cltD3DFontManager.h"
#include "scenegraph/NiTexture.h"
#include "ui/CDialogInterface.h"
#include "ui/IconSheets.h"

#include <algorithm>
#include <cstdlib>

namespace
{
    // The kind decides lifetime, rise, anchor, fading and text box in Display::Draw.
    enum Kind : int32_t
    {
        kSpeech,
        kNothing,
        kItem,
        kGold,
    };

    constexpr float kUsualTime = 1, kLongTime = 1.5f; // seconds
    constexpr float kRise = 15, kNothingRise = 40;    // pixels, over the whole time
    // The range includes its last id, so the loops over it use <=.
    static constexpr WindowId kFirstUseDialog = CFBattleUseItemNew::kId, kLastUseDialog = CFBattleUseItemNew::kLastId;

    constexpr char kSpeechBox[] = ".\\NGImg\\talkbox_s.tga", kGoldSack[] = ".\\NGImg\\GoldSack_365X50.tga",
                   kDigitPicture[] = ".\\NGImg\\GetItemNumber.tga";

    bool IsOnBattlefield()
    {
        const cltCharClient* const own = FindOwnChar();
        return own && own->GetBattlefieldIndex() >= 0;
    }

    // Battlefield fighters and battle characters live in different managers, so the place decides
    // where to search. On a battlefield a zero id means the player's own character. An empty key
    // means no figure, and Add then refuses the display.
    Char3DKey FindFigure(CharId charId, int32_t squad)
    {
        if (IsOnBattlefield())
        {
            const CharId owner = charId ? charId : pclClient->GetClientCharUnique();
            const auto* const fighter =
                static_cast<const cltBFCharClient*>(FieldFighters().FindCharByOwner(owner.value, squad));
            return fighter ? fighter->GetHandle() : Char3DKey();
        }
        const cltBattleChar* const figure = pclClient->GetBattleChars().FindFigure(FindCharSlot(charId), squad);
        return figure ? figure->GetHandle() : Char3DKey();
    }

    // In areas whose words are longer the numbers stand further right.
    int32_t NumberPlace(int32_t usual, int32_t moved)
    {
        // For example, the item count stands at 47 as a rule, but at 94 in areas 4 and 5.
        const int32_t area = pclClient->GetServiceArea();
        return area == 4 || area == 5 ? moved : usual;
    }
}

struct TBalloonManager::Display
{
    struct Part
    {
        NiPointer<CNScreenTexture> picture;
        Point place; // from the display's corner
    };

    int32_t kind = kSpeech;
    Char3DKey figure;
    uint32_t start = 0;
    float seconds = 0;
    Size size; // of the first part
    std::vector<Part> parts;
    std::u16string text;

    // The clock runs in milliseconds; lifetimes are in seconds.
    float Elapsed() const { return float(pclClient->GetClock() - start) / 1000; }

    // A part of a picture that all displays share.
    void AddPart(const std::string& file, Point place, Size shown, RectF share)
    {
        // A texture that isn't found adds no part, and the display goes on without it.
        NiTexture* const texture = pclClient->GetCharManager().FindTexture(file.c_str());
        if (!texture)
            return;
        // A width of 0 asks for the texture's own size.
        if (shown.width == 0)
            shown = { texture->GetWidth(), texture->GetHeight() };
        const NiPointer<CNScreenTexture> picture = new CNScreenTexture;
        picture->CreateWithTexture(texture, 0, 0, shown.width, shown.height);
        // The share comes as left, top, right and bottom fractions, while the picture takes a
        // corner and an extent.
        picture->SetTextureCoords(share.left, share.top, share.right - share.left, share.bottom - share.top);
        // The first part added sets the size that Draw positions by, so the background must come
        // before icons and digits.
        if (parts.empty())
            size = shown;
        parts.push_back({ picture, place });
    }

    // One of the rows that lie below each other in a picture.
    void AddRow(const std::string& file, int32_t row, Size shown, float right)
    {
        if (const NiTexture* const texture = pclClient->GetCharManager().FindTexture(file.c_str()))
        {
            // With rows 50 high in a texture 150 high the share is a third, and row 1 covers 1/3
            // to 2/3. The lower bound of 1 prevents a division by zero.
            const float share = float(shown.height) / float(std::max(texture->GetHeight(), 1));
            AddPart(file, {}, shown, { 0, float(row) * share, right, float(row + 1) * share });
        }
    }

    void AddIcon(const cltItemInfo* info)
    {
        if (!info)
            return;
        constexpr int32_t side = 40, margin = 4;
        const IconGrid& grid = GetIconGrid(IconSheet::Item);
        const Rect cell = grid.Cell(info->GetIconIndex());
        const auto width = float(grid.width), height = float(grid.height);
        // The cell is in sheet pixels; dividing by the sheet's size gives the fractions that
        // AddPart expects.
        AddPart(ToUtf8(GetIconSheetPath(IconSheet::Item, info->GetIconFile())), { margin, margin }, { side, side },
            { float(cell.left) / width, float(cell.top) / height, float(cell.right) / width,
                float(cell.bottom) / height });
    }

    void AddNumber(const std::u16string& digits, int32_t x)
    {
        constexpr int32_t side = 18, advance = 15, top = 6;
        for (const char16_t digit : digits)
        {
            // Ten digits lie side by side, each a tenth of the picture: 7 covers 0.7 to 0.8. Other
            // characters draw nothing but still advance, so " 5" from the padded format at x = 47
            // puts the 5 at 62.
            const float left = float(digit - u'0') * 0.1f;
            if (digit >= u'0' && digit <= u'9')
                AddPart(kDigitPicture, { x, top }, { side, side }, { left, 0, left + 0.1f, 1 });
            x += advance;
        }
    }

    void Draw(const ScreenRect& at) const;
};

TBalloonManager::TBalloonManager() = default;
TBalloonManager::~TBalloonManager() = default;

void TBalloonManager::Create() { displays.clear(); }
void TBalloonManager::Destroy() { displays.clear(); }

// Returns null when the display is for battlefields only and the player isn't on one, or when the
// character has no figure. Callers must test the result.
TBalloonManager::Display* TBalloonManager::Add(
    int32_t kind, CharId charId, int32_t squad, float seconds, bool battlefieldOnly)
{
    return battlefieldOnly && !IsOnBattlefield() ? nullptr : Add(kind, FindFigure(charId, squad), seconds);
}

TBalloonManager::Display* TBalloonManager::Add(int32_t kind, Char3DKey figure, float seconds)
{
    if (figure.IsNone())
        return nullptr;
    // Each display sits in its own allocation, so the returned pointer stays good when the list
    // grows; it ends when Action or a clear removes the display.
    Display& display = *displays.emplace_back(std::make_unique<Display>());
    display.kind = kind;
    display.figure = figure;
    display.start = pclClient->GetClock();
    display.seconds = seconds;
    return &display;
}

void TBalloonManager::ShowBalloon(CharSlot character, int32_t squad, const char16_t* text)
{
    if (const cltCharClient* const speaker = FindCharacter(character))
        ShowBalloon(FindFigure(speaker->GetCharUnique(), squad), text);
}

void TBalloonManager::ShowBalloon(Char3DKey figure, const char16_t* text)
{
    constexpr size_t longest = 127;
    // Null text adds nothing, and longer text is cut after 127 UTF-16 units.
    if (Display* const display = text ? Add(kSpeech, figure, kLongTime) : nullptr)
    {
        display->AddPart(kSpeechBox, {}, {}, { 0, 0, 1, 1 });
        display->text = std::u16string_view(text).substr(0, longest);
    }
}

void TBalloonManager::ShowGoldGain(CharId charId, int32_t squad, int32_t amount, bool battlefieldOnly)
{
    constexpr Size size{ 365, 50 };
    constexpr int32_t goldItem = 7907;
    Display* const display = Add(kGold, charId, squad, kUsualTime, battlefieldOnly);
    if (!display)
        return;
    // Takes the top row and only the left 73 percent of the texture's width.
    display->AddRow(kGoldSack, 0, size, 0.73f);
    display->AddIcon(FindItemInfo({ goldItem }));
    display->text = NotifyText(2893).With(u"gold", GroupedNumber(amount));
}

// Without a known item it shows the "nothing" picture for the longer time, with no text or chat
// line. Otherwise item->count is shown as the stock and count as the change, which may be negative
// or zero.
void TBalloonManager::ShowItemGain(
    CharId charId, int32_t squad, const cltItem* item, int32_t count, bool battlefieldOnly)
{
    const cltItemInfo* const info = item ? FindItemInfo(*item) : nullptr;
    Display* const display =
        Add(info ? kItem : kNothing, charId, squad, info ? kUsualTime : kLongTime, battlefieldOnly);
    // Leaving here also skips the chat message, so a gain without a display isn't reported there.
    if (!display)
        return;
    if (!info)
        return display->AddPart(ToUtf8(LanguagePath(u"NGImg/GetItem_kkwang.tga")), {}, { 50, 15 }, { 0, 0, 1, 1 });

    constexpr Size size{ 196, 50 };
    // The background rows are gain, loss and no change, from top to bottom.
    const int32_t row = count > 0 ? 0 : count < 0 ? 1 : 2;
    display->AddRow(ToUtf8(LanguagePath(u"NGImg/GetItem.tga")), row, size, 1);
    display->AddIcon(info);
    display->AddNumber(Format(u"%2d", item->count), NumberPlace(47, 94));
    display->AddNumber(Format(u"%d", std::abs(count)), NumberPlace(99, 144));
    display->text = ItemName(*item);

    // The sign is written by hand because the number is made absolute: -3 becomes "-3" and 3
    // becomes "+3". A count of 0 uses the other text and ignores this string.
    const std::u16string change = Format(count > 0 ? u"+%d" : u"-%d", std::abs(count));
    const std::u16string line =
        count ? NotifyText(376).With(u"itemname", display->text, u"$itemnum", item->count, u"addition", change)
              : texts::ItemGained.With(u"itemname", display->text, u"$itemnum", item->count);
    const cltPersonInfoChild* const person = FindPersonOf(charId);
    pclClient->AddChatMessage(person ? person->GetSolName(squad) : u"", line.c_str(), 3);
}

// --- Dialogs that show an item at work -------------------------------------------------------------------------------

static CFBattleUseItemNew* FindMarker(WindowId id)
{
    // Null means either that no dialog is open under the id or that it is of another type.
    return dynamic_cast<CFBattleUseItemNew*>(pclClient->GetDialog(id));
}

// Opens at most one dialog for an owner and squad. The whole range is searched before anything
// opens, because a matching dialog may lie behind a free id. When every id is taken, nothing
// happens.
void TBalloonManager::ShowItemUseDialog(int32_t owner, int32_t squad, bool battlefield)
{
    WindowId free;
    for (WindowId id = kFirstUseDialog; id <= kLastUseDialog; id = id + 1)
    {
        const CFBattleUseItemNew* const marker = FindMarker(id);
        if (marker && marker->Shows(owner, squad))
            return;
        if (!marker && !free)
            free = id;
    }
    if (free)
        pclClient->OpenDialog(free, battlefield);
    // The dialog is looked up again because opening it may not have produced one. If Setup refuses
    // the owner, the dialog is closed so that its id becomes free again.
    CFBattleUseItemNew* const marker = free ? FindMarker(free) : nullptr;
    if (marker && !marker->Setup(owner, squad))
        pclClient->CloseDialog(free);
}

void TBalloonManager::CloseItemUseDialogs()
{
    for (WindowId id = kFirstUseDialog; id <= kLastUseDialog; id = id + 1)
        if (FindMarker(id))
            pclClient->CloseDialog(id);
}

void TBalloonManager::ClearAll()
{
    displays.clear();
    CloseItemUseDialogs();
}

// --- Each frame ------------------------------------------------------------------------------------------------------

void TBalloonManager::Action()
{
    PROFILE("TBalloonManager::Action");
    // Leaving the fight clears everything at once, without waiting for lifetimes to run out.
    if (!IsOnBattlefield() && !pclClient->GetBattleManager().IsRunning())
        return ClearAll();
    // Expired displays go before the dialogs are updated; a display lasts while its elapsed time
    // is below its seconds.
    std::erase_if(displays, [](const auto& display) { return display->Elapsed() >= display->seconds; });
    for (WindowId id = kFirstUseDialog; id <= kLastUseDialog; id = id + 1)
        if (CFBattleUseItemNew* const marker = FindMarker(id))
            marker->Action();
}

void TBalloonManager::Display::Draw(const ScreenRect& at) const
{
    // Runs from 0 to 1 over the lifetime. An item display half a second old has passed 0.5 and
    // risen int(7.5) = 7 pixels; speech never rises.
    const float passed = std::min(Elapsed() / seconds, 1.f);
    const auto rise = int32_t(passed * (kind == kNothing ? kNothingRise : kind == kSpeech ? 0 : kRise));
    constexpr int32_t goldWidth = 190; // of the picture's part that counts
    const int32_t width = kind == kGold ? goldWidth : size.width;
    // Speech centres near the figure's left edge, "nothing" on the middle of the figure, and items
    // and gold on the left edge itself.
    const int32_t middle = kind == kSpeech ? at.left + 10 : kind == kNothing ? (at.left + at.right) / 2 : at.left;
    // For an item 196 wide and a figure whose left is 400, x is 400 - 98 = 302. The bottom of the
    // display starts at the figure's top and moves up.
    const int32_t x = middle - width / 2, y = at.top - size.height - rise;
    // A display that would cross the left or top edge is left out whole, not clipped.
    if (x < 0 || y < 0)
        return;
    for (const Part& part : parts)
    {
        part.picture->SetPosition(x + part.place.x, y + part.place.y);
        // With a lifetime of 1.5 seconds it stays opaque for the first half second, then fades
        // evenly to 0.
        part.picture->SetAlpha(kind == kNothing ? std::clamp(seconds - Elapsed(), 0.f, 1.f) : 1); // its last second
        part.picture->Render();
    }
    if (text.empty())
        return;
    constexpr int16_t font = 0;
    constexpr Color white = 0xFFFFFFFF, black = 0xFF000000;
    // Item text starts at at.left - 34, which is 64 pixels into the background; gold text starts
    // at at.left - 40. Both are right-aligned in a box 115 wide.
    const int32_t left = kind == kSpeech ? x + 12 : at.left - width + (kind == kItem ? 162 : 150);
    const Rect box =
        kind == kSpeech ? Rect{ left, y + 10, left + 148, y + 70 } : Rect{ left, y + 29, left + 115, y + 94 };
    const uint32_t format = kind == kSpeech ? platform::kTextWrap : platform::kTextRight;
    GetScreenFonts().DrawText(text.c_str(), &box, -1, white, kind == kGold, font, format, black);
}

void TBalloonManager::Draw()
{
    PROFILE("TBalloonManager::Draw");
    NWorldManager* const world = GetCurrentWorldManager();
    // Close-up views hide the displays, but their time runs on because Action doesn't depend on
    // drawing.
    if (!world || IsCameraCloseUp())
        return;
    for (const auto& display : displays)
        if (display->figure.world == world->GetIndex())
            display->Draw(world->GetChars().GetCharScreenRect(display->figure));
}
