// Looks at windows for whoever draws their layouts: --windows names them by class or number ("CFEnchantDlg,500-520").
// Each is opened in the village without what would lead there, so fields that wait for words show their own names.
#include "core/Format.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "game/cltClient.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <cstdio>
#include <typeinfo>

using namespace demo;

// Opens each wanted window in turn, checks its layout, fills its empty fields and takes its
// picture. FindWindows turns the wish into ids, and ClassOf supplies the class names that it
// matches and that the pictures are later called by. For each id the script measures the controls,
// names the empty fields, waits for them to be drawn, and then hands the screen to Sheet before
// the window is closed. Sheet keeps its corner and row height from one window to the next and
// writes a picture when the next window no longer fits, so the script has to save the last one
// itself.
static std::string ClassOf(const CDialogInterface& dialog)
{
    std::string name = typeid(dialog).name(); // "12CFEnchantDlg", "N12_GLOBAL__N_111CFHealerDlgE"
    if (name.starts_with('N') && name.ends_with('E'))
        name.pop_back();
    // A digit among the first three characters belongs to the length prefix: in "12CFEnchantDlg"
    // it is found at 1 and two characters go. A digit later in the class name is left alone.
    const size_t digit = name.find_last_of("0123456789");
    // In the second example the text is found at 4, so 4 + 11 characters go and "11CFHealerDlg"
    // remains; the digits in front fall in the last line.
    if (const size_t inner = name.find("GLOBAL__N_1"); inner != name.npos)
        name.erase(0, inner + 11);
    else if (digit != name.npos && digit < 3)
        name.erase(0, digit + 1);
    // A name of nothing but digits finds npos, which min turns into the size, so substr gives an
    // empty string and does not throw.
    return name.substr(std::min(name.find_first_not_of("0123456789"), name.size()));
}

// The words are views into the given text, which must outlive them. "CFEnchantDlg,500-520" gives
// end 12 and loses 13 characters, then gives "500-520" with end 7 and loses min(8, 7). An empty
// list gives no words, and a comma at the end adds no empty one.
static std::vector<std::string_view> SplitList(std::string_view list)
{
    std::vector<std::string_view> words;
    for (size_t end = 0; !list.empty(); list.remove_prefix(std::min(end + 1, list.size())))
        words.push_back(list.substr(0, end = std::min(list.find(','), list.size())));
    return words;
}

// Makes a window of every registered entry to learn its class, then tries each word both as a name
// and as a number. The ids come back in rising order, and one that two words match comes twice.
static std::vector<WindowId> FindWindows(const std::string& wanted)
{
    const std::vector<std::string_view> words = SplitList(wanted);
    std::vector<WindowId> ids;
    Registered<DialogEntry>::ForEach(
        [&](const DialogEntry& entry)
        {
            const std::string name = ClassOf(*entry.make());
            for (const std::string_view word : words)
            {
                int32_t first = 0, last = 0;
                // "500" gives found 1 and "500-520" gives 2, while a class name gives 0 and an
                // empty word a negative number; hence the test for more than 0 below.
                const int found = std::sscanf(std::string(word).c_str(), "%d-%d", &first, &last);
                // A class that serves many ids is shown once when asked for by name, by the first
                // of them.
                if (name == word)
                    ids.push_back({ entry.ids[0].first });
                // Runs over the registered ids, not the wanted ones, so numbers that belong to no
                // window drop out: 510-530 wanted from an entry of 500-520 gives 510 to 520.
                for (const IdRange& range : entry.ids)
                    for (int32_t id = range.first; found > 0 && id <= range.last; id++)
                        if (id >= first && id <= (found > 1 ? last : first))
                            ids.push_back({ id });
            }
        });
    std::ranges::sort(ids);
    return ids;
}

// Writes into each empty text field the name of its control and does the same in all child
// dialogs. Fields that already have words keep them.
static void NameEmptyFields(const CDUIDialog& dialog)
{
    for (int32_t i = 0; i < dialog.GetControlCount(); i++)
    {
        CDUIControl* const control = dialog.GetControl(i);
        const bool isPicture = control->GetType() == DUI_TYPE_STATIC && !control->GetTexturePath().empty();
        if (control->GetWidth() <= 24 || isPicture)
            continue; // a sign says enough
        const std::u16string_view whole = control->GetName();
        // Cuts the name after its first underscore. Without one, npos + 1 wraps to 0 and the whole
        // name stays.
        const std::u16string name(whole.substr(std::min(whole.find(u'_') + 1, whole.size())));
        if (auto* const line = dynamic_cast<CDUIStatic*>(control); line && std::u16string_view(line->GetText()).empty())
            line->SetText(name);
        else if (auto* const box = dynamic_cast<CDUIEditBox*>(control);
                 box && std::u16string_view(box->GetText()).empty())
            box->SetText(name);
        else if (auto* const lines = dynamic_cast<CDUIColorStatic*>(control);
                 lines && std::u16string_view(lines->GetText()).empty())
            lines->SetText(name);
    }
    for (int32_t i = 0; i < dialog.GetChildCount(); i++)
        NameEmptyFields(*dialog.GetChildDialog(i));
}

// What its code has enlarged or moved may no longer fit into the window that was drawn.
static void TellWhatSticksOut(const CDUIDialog& dialog, const std::string& window)
{
    // In a window 300 wide a control may end at 304 unmentioned, and 305 gives a warning. Only the
    // right and lower edges are looked at.
    constexpr int32_t rim = 4;
    for (int32_t i = 0; i < dialog.GetControlCount(); i++)
    {
        const CDUIControl* const control = dialog.GetControl(i);
        const int32_t right = control->GetX() + control->GetWidth(), bottom = control->GetY() + control->GetHeight();
        if (control->GetVisible() && !control->IsSkipDraw() &&
            (right > dialog.GetWidth() + rim || bottom > dialog.GetHeight() + rim))
            LogWarning("%s: %s ends at %d, %d", window, ToUtf8(control->GetName()), right, bottom);
    }
}

// Many windows in one picture, row by row.
class Sheet
{
public:
    void Add(const platform::Image& screen, Rect window)
    {
        constexpr int32_t margin = 6;
        // The margin is cut at the screen's edges, so a window at left 3 begins at 0 and no pixel
        // outside the screen is read.
        window = { std::max(window.left - margin, 0), std::max(window.top - margin, 0),
            std::min(window.right + margin, screen.width), std::min(window.bottom + margin, screen.height) };
        // A window of 412 at corner 1200 would end at 1612, beyond 1500, so a new row begins. The
        // old row height is added before it is set to 0.
        if (corner.x + window.Width() > kSize.width)
            corner = { 0, corner.y + rowHeight }, rowHeight = 0;
        // Save puts the corner back to the top left, so the window that did not fit becomes the
        // first of the next sheet.
        if (corner.y + window.Height() > kSize.height)
            Save();
        for (int32_t y = 0; y < window.Height(); y++)
            for (int32_t x = 0; x < window.Width(); x++)
                picture.Set(corner.x + x, corner.y + y, screen.At(window.left + x, window.top + y));
        corner.x += window.Width();
        rowHeight = std::max(rowHeight, window.Height());
    }
    // Writes the sheet and starts an empty one; the first is number 01. It writes even when
    // nothing was added.
    void Save()
    {
        SavePicture(Format("sheet-%02d", ++number).c_str(), picture);
        picture = platform::Image(kSize.width, kSize.height);
        corner = {};
        rowHeight = 0;
    }

private:
    static constexpr Size kSize{ 1500, 1000 };
    platform::Image picture{ kSize.width, kSize.height };
    Point corner;
    int32_t rowHeight = 0, number = 0;
};

SCRIPT(layouts)
{
    co_await GoToVillage();
    co_await Wait(1500);
    Sheet sheet;
    for (const WindowId id : FindWindows(GetWantedWindows()))
    {
        CDialogInterface* dialog = pclClient->GetOrOpenDialog(id);
        if (!dialog)
        {
            LogWarning("window %d did not open", id.value);
            continue;
        }
        const std::string name = ClassOf(*dialog);
        if (!dialog->IsVisible())
            dialog->Show();
        dialog->SetVisible(true);
        pclClient->GetScreenEffect().SetNpcTalkMode(false); // nobody is there to talk with
        co_await Wait(150);
        // Asked for again because the window may have closed during the wait, and the old pointer
        // must not be used then.
        if ((dialog = pclClient->GetDialog(id)))
        {
            TellWhatSticksOut(*dialog, name);
            NameEmptyFields(*dialog);
        }
        // Gives the game time to draw the names just filled in before the picture is taken.
        co_await Wait(150);
        const Rect place = PlaceOf(id);
        LogInfo("window %d, %s: %d, %d, %d x %d", id.value, name, place.left, place.top, place.Width(), place.Height());
        SavePicture(name.c_str());
        sheet.Add(Look(), place);
        pclClient->CloseDialog(id);
        co_await Wait(100);
    }
    sheet.Save();
}
