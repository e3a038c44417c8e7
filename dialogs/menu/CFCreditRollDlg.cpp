// The names of those who made the game roll up the screen, to music of their own.
#include "base/ReadTable.h"
#include "core/WindowIds.h"
#include "dialogs/login/CFLoginDlg.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "present/NScreenTextureDraw.h"
#include "present/cltD3DFontManager.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <vector>

namespace
{
    constexpr int32_t kTopBar = 4, kBottomBar = 5, kDark = 7; // pictures; the last lies behind it
    // States of the game: the roll ends by itself at the first, and Leave goes back to the login
    // screen only below the second.
    constexpr int32_t kCharacterChoice = 10, kPlaying = 7;
    constexpr int32_t kGap = 20; // between the columns and to the screen's edge

    // The window itself carries just the exit button; the names are drawn on the screen around it.
    // OnCreate reads them and sets the start, Action moves the top line by the clock and finds the
    // end, and DrawHookAfter draws from that position. Leave is the one way out, for the button
    // and for Action alike.
    class CFCreditRollDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;
        void Hide() override;
        void Action() override;

    private:
        // One row of the roll in two columns. A row with both texts empty marks the end of the
        // roll, so a mere gap must hold at least a space.
        struct Line
        {
            int32_t font;
            Color colour;
            std::u16string left, right;

            bool IsEnd() const { return left.empty() && right.empty(); }
        };

        void OnCreate() override;
        // Answers the music that OnCreate starts; merely hiding the window leaves the music as it
        // is.
        void OnDestroy() override { pclClient->PlayBackgroundMusic(-1, 10); }
        void DrawHookAfter(int32_t originX, int32_t originY) override;
        void ReadNames();
        void Leave();
        // Where the window's upper edge lies when it stands on the screen's lower edge: a screen
        // of 768 and a window of 60 give 708.
        int32_t Bottom() const { return pclClient->GetScreenHeight() - GetHeight(); }

        std::vector<Line> lines;
        int32_t leftWidth = 0, rightWidth = 0;
        // A fraction, because one frame moves it by less than a pixel; as a whole number it would
        // lose that movement.
        float top = 0; // of the first line
        uint32_t moved = 0;
    };
}

const DialogLayout& CFCreditRollDlg::Layout() const
{
    using D = CFCreditRollDlg;
    static constexpr ControlBinding controls[] = {
        CloseButton(u"button_exit", Click<&D::Leave>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/CreditRoll/CreditRoll.ddf",
        .dialog = u"dialog_CreditRoll",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFCreditRollDlg, kCreditsWindow);

void CFCreditRollDlg::OnCreate()
{
    constexpr int32_t below = 30;
    pclClient->PlayBackgroundMusic(0, 90);
    ReadNames();
    // Lines are drawn only above Bottom() - 50, so the first one has 20 pixels to climb before it
    // appears, about two thirds of a second.
    top = float(Bottom() - below);
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - kGap, Bottom() - below);
}

void CFCreditRollDlg::ReadNames()
{
    constexpr size_t maxRows = 1000;
    int32_t font = 0;
    HexCell colour;
    char16_t left[128], right[128];
    // Measures in the font of the row just read. The widest text on each side sets the width of
    // its column.
    const auto widthOf = [&](const char16_t* text)
    {
        Rect rect;
        pclClient->GetFontManager().CalcTextRect(&rect, text, -1, 0, int16_t(font));
        return rect.right - rect.left;
    };
    const auto row = [&]
    {
        // The space keeps the gap from counting as the end mark. Whatever stands in the right cell
        // is dropped.
        if (std::u16string_view(left) == u"^") // a gap
            lines.push_back({ font, Color(colour), u" ", u"" });
        else
        {
            lines.push_back({ font, Color(colour), left, right });
            leftWidth = std::max(leftWidth, widthOf(left));
            rightWidth = std::max(rightWidth, widthOf(right));
        }
        // False, once 1000 lines are held, tells the reader to stop.
        return lines.size() < maxRows;
    };
    ReadTable(Format(u"LANG\\%s\\CreditorList.ndt", GetLanguageFolder()), nullptr, row, font, colour, left, right);
}

void CFCreditRollDlg::Show()
{
    CDialogInterface::Show();
    // Time counts from here; otherwise the first step would also cover the time before the window
    // was shown.
    moved = pclClient->GetClock();
    pclClient->GetScreenTexture().ShowRect(kDark, true, 0, 0, 1024, 768, 1, kScreenStill, false, false);
    pclClient->GetScreenEffect().ShowBars();
}

void CFCreditRollDlg::Hide()
{
    CDialogInterface::Hide();
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    // The bars that ShowBars brought up are taken away here together with the dark picture.
    for (const int32_t shown : { kDark, kTopBar, kBottomBar })
        pictures.ShowAt(shown, false, 0, 0, 1, kScreenStill, false, false);
    pictures.Unload(kDark);
}

// Half a pixel a frame, as the frames once came.
void CFCreditRollDlg::Action()
{
    constexpr float pixelsAMillisecond = 0.03f, lineHeight = 20;
    if (!IsVisible())
        return;
    const uint32_t now = pclClient->GetClock();
    // Moves by the time passed, not by the number of calls: 16 ms make 0.48 pixels. The unsigned
    // difference stays right when the clock wraps around.
    top -= float(now - moved) * pixelsAMillisecond;
    moved = now;
    const auto end = std::ranges::find_if(lines, &Line::IsEnd);
    // With the end mark at index 50, the roll is over once top falls below -1000. Without a mark
    // this stays false, and only the button or the change of state ends it.
    const bool hasPassed = end != lines.end() && top + lineHeight * float(end - lines.begin()) < 0;
    if (hasPassed || pclClient->GetGameState() == kCharacterChoice)
        Leave();
}

void CFCreditRollDlg::DrawHookAfter(int32_t, int32_t)
{
    constexpr int32_t lineHeight = 20, freeBelow = 50, oneLine = 16;
    // Sets both columns against the right edge. With a width of 1024 and columns of 150 and 200, x
    // is 634; the right column starts at 804 and ends at 1004, one gap from the edge.
    const int32_t x = pclClient->GetScreenWidth() - (leftWidth + rightWidth + kGap) - kGap;
    int32_t y = int32_t(top);
    for (const Line& line : lines)
    {
        if (y >= 0 && y < Bottom() - freeBelow)
        {
            const auto draw = [&](const std::u16string& text, int32_t at)
            {
                pclClient->GetFontManager().DrawTextAt(
                    text.c_str(), int16_t(at), int16_t(y), false, -1, line.colour, int16_t(line.font), oneLine, 0);
            };
            draw(line.left, x);
            draw(line.right, x + leftWidth + kGap);
        }
        // Lines out of sight advance y as well, or those after them would be drawn in the wrong
        // place.
        y += lineHeight;
    }
}

// Closes in any state, but calls the login window only before the game. At the choice of
// characters the state is 10, so there the roll just goes away.
void CFCreditRollDlg::Leave()
{
    Hide();
    CloseDialog();
    if (pclClient->GetGameState() < kPlaying)
        if (auto* const login = pclClient->GetOrOpenDialog<CFLoginDlg>())
            login->ReturnToLogin(nullptr, false);
}
