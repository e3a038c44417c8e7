/*
 * Answers a script's questions about the running client and saves pictures of it. Questions about
 * a control go through FindControl, which logs a missing one, and the callers then return an empty
 * or false answer, so a script can poll before a window exists. The one-argument SavePicture
 * captures the screen with Look and hands the image to the other overload, which writes it as a
 * PNG. The picture folder is the only state kept here, and until it is set nothing is saved.
 */
#include "demo/tour/Screen.h"

#include "core/Log.h"
#include "demo/tour/Anew.h"
#include "demo/tour/Trial.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "present/CNLoading.h"
#include "scenegraph/NiRenderer.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <cctype>
#include <fstream>
#include <set>
#include <typeinfo>

namespace demo
{
    static std::filesystem::path pictures;

    // --- Windows ---

    bool IsOpen(WindowId id) { return IsDialogShown(id); }

    bool IsCovered(Point place) { return pclClient->GetDUIManager().GetResourceManager().GetDialogAt(place); }

    Rect PlaceOf(WindowId id)
    {
        const CDialogInterface* const dialog = pclClient->GetDialog(id);
        return dialog ? dialog->GetRect() : Rect{};
    }

    std::string NamesOfOpenWindows()
    {
        std::string names;
        // Ids are tried from 1 up to and including kMaxId.
        for (WindowId id{ 1 }; id.value <= cltDUIManager::kMaxId; id.value++)
        {
            if (!IsOpen(id))
                continue;
            const CDialogInterface& dialog = *pclClient->GetDialog(id);
            // The reference makes typeid give the window's real class, not the base. Some
            // compilers put the name's length in front, as in "13CFNewQuestDlg"; skipping the
            // digits leaves "CFNewQuestDlg".
            const char* name = typeid(dialog).name();
            while (std::isdigit(static_cast<unsigned char>(*name)))
                name++;
            names += Format(" %s", name);
        }
        // Each name brings its own leading space, and so does " none", so callers put the list
        // straight after a colon.
        return names.empty() ? " none" : names;
    }

    // In the window, or in one of its parts that are shown.
    static CDUIControl* FindIn(const CDUIDialog& dialog, const char16_t* name)
    {
        // The window's own controls come first, then its shown parts, depth first, and the first
        // match wins. Whether the outermost window is shown is not asked, so a control of a closed
        // one can be found too.
        CDUIControl* found = dialog.FindControlByName(name);
        for (int32_t i = 0; !found && i < dialog.GetChildCount(); i++)
            if (const CDUIDialog& part = *dialog.GetChildDialog(i); part.IsVisible())
                found = FindIn(part, name);
        return found;
    }

    CDUIControl* FindControl(WindowId id, const char16_t* name)
    {
        const CDialogInterface* const dialog = pclClient->GetDialog(id);
        CDUIControl* const control = dialog ? FindIn(*dialog, name) : nullptr;
        if (!control)
            LogWarning("tour: window %d has no %s", id.value, name);
        return control;
    }

    std::u16string TextOf(WindowId id, const char16_t* name)
    {
        const CDUIControl* const control = FindControl(id, name);
        // The control's class decides how its text is read. A cast of null gives null, so a
        // missing control falls through to the empty text, as does one of another class.
        if (const auto* const line = dynamic_cast<const CDUIStatic*>(control))
            return line->GetText();
        if (const auto* const box = dynamic_cast<const CDUIEditBox*>(control))
            return box->GetText();
        if (const auto* const lines = dynamic_cast<const CDUIColorStatic*>(control))
            return lines->GetText();
        return {};
    }

    bool IsOffered(WindowId id, const char16_t* name)
    {
        const CDUIControl* const control = FindControl(id, name);
        // IsOpen is needed besides the control's own flags, because FindControl also looks into
        // closed windows.
        return IsOpen(id) && control && control->GetVisible() && control->GetEnabled();
    }

    Rect PlaceOf(WindowId id, const char16_t* name)
    {
        const CDUIControl* const control = FindControl(id, name);
        if (!control)
            return {};
        // The bounding box counts from the corner of the dialog that holds the control: with that
        // dialog at (100, 50), a box from (10, 20) to (60, 40) becomes (110, 70) to (160, 90).
        const int32_t left = control->GetDialog()->GetX(), top = control->GetDialog()->GetY();
        const Rect box = control->GetBoundingBox();
        return { left + box.left, top + box.top, left + box.right, top + box.bottom };
    }

    // --- The picture ---

    platform::Image Look() { return NiRenderer::GetRenderer()->Capture(); }

    double PartThatDiffers(const platform::Image& a, const platform::Image& b, Rect where)
    {
        constexpr int32_t notable = 24;
        const auto differs = [](Color first, Color second)
        {
            // Compares the three low bytes one by one and ignores the top one. A difference of 24
            // still passes as equal, 25 does not. The casts to signed come before the subtraction,
            // which would otherwise wrap around.
            for (const int shift : { 0, 8, 16 })
                if (std::abs(int32_t(first >> shift & 0xFF) - int32_t(second >> shift & 0xFF)) > notable)
                    return true;
            return false;
        };
        int32_t changed = 0;
        for (int32_t y = where.top; y < where.bottom; ++y)
            for (int32_t x = where.left; x < where.right; ++x)
                changed += differs(a.At(x, y), b.At(x, y));
        // An area without pixels is divided by 1 and gives 0; 25 changed pixels in a 10 by 10 area
        // give 0.25.
        return double(changed) / std::max(where.Width() * where.Height(), 1);
    }

    int32_t CountColours(const platform::Image& image, Rect where)
    {
        std::set<Color> colours;
        for (int32_t y = where.top; y < where.bottom; y += 3)
            for (int32_t x = where.left; x < where.right; x += 3)
                colours.insert(image.At(x, y) & 0x00F0F0F0);
        return int32_t(colours.size());
    }

    void SetPictureFolder(const std::filesystem::path& folder) { pictures = folder; }

    void SavePicture(const char* name)
    {
        // Leaves before the screen is captured, so a trial run or one without a folder does not
        // pay for the picture.
        if (pictures.empty() || IsTrial())
            return;
        AskAnew(name);
        LogInfo("picture %s; open windows:%s", name, NamesOfOpenWindows());
        SavePicture(name, Look());
    }

    void SavePicture(const char* name, const platform::Image& picture)
    {
        if (pictures.empty())
            return;
        const auto png = platform::EncodePng(picture);
        // Binary, so that no byte of the PNG is changed as a line end. A later picture of the same
        // name replaces the earlier one.
        std::ofstream file(pictures / (std::string(name) + ".png"), std::ios::binary);
        file.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
    }

    // --- The hero ---

    bool IsInVillage()
    {
        return pclClient->IsGameEntered() && pclClient->IsInWorld() && !pclClient->GetLoading().IsShown();
    }

    Point OwnTile()
    {
        const cltCharClient* const self = FindOwnChar();
        // Without a hero the answer is a default Point, not an error.
        return self ? Point{ self->GetMapX(), self->GetMapY() } : Point{};
    }

    bool IsWalking()
    {
        const cltCharClient* const self = FindOwnChar();
        // Walking is either automatic movement or a current Move order; without a hero it is
        // false.
        return self && (self->IsAutoMoving() || self->GetCurrentOrder().kind == OrderKind::Move);
    }
}
