// A keyboard on the screen for the login's boxes. After each letter the keys lie elsewhere, so that nobody learns a
// password from the places of the clicks.
#include "base/ReadAngleSection.h"
#include "core/Case.h"
#include "core/Random.h"
#include "core/WindowIds.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/SoftKeyboard.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDialogInterface.h"

#include <cctype>
#include <string>
#include <vector>

namespace
{
    // Deals the letters of the current set out over the keys and types the clicked one into a
    // login box. ShowKeys keeps the deal in shown, and TypeLetter looks a click up there, so the
    // two must always agree on it.
    class cltFSoftKeyboardDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        // The rows laid out in OnCreate add up to this: 10 + 10 + 12 + 11 = 43. Change both
        // together.
        static constexpr int32_t kKeys = 43, kSets = 2;
        struct KeySet
        {
            int32_t caption;
            std::u16string letters;
        };

        void OnCreate() override;
        void Action() override;
        CDUIEditBox* GetBox() const;
        void ShowKeys();
        void ChooseSet(int32_t set);
        void TypeLetter(int32_t key);
        void GoToNextBox();
        void Erase();
        void Leave();

        CDUIButton *keys[kKeys], *tab, *back, *setButtons[kSets];
        std::vector<KeySet> sets;
        std::u16string shown;
        size_t current = 0;
        size_t box = 0; // of the login's two: the one that the player was in last
        bool shift = false;
    };

}

const DialogLayout& cltFSoftKeyboardDlg::Layout() const
{
    using D = cltFSoftKeyboardDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::keys>(10918, u"button_key", Click<&D::TypeLetter>),
        Bind<&D::tab>(11019, u"button_systemkey", InterfaceText(3286), Click<&D::GoToNextBox>),
        Bind<&D::back>(11020, u"button_systemkey", InterfaceText(3285), Click<&D::Erase>),
        Bind<&D::setButtons>(11030, u"button_systemkey", Click<&D::ChooseSet>),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SoftKeyboardDlg/DLG_SoftKeyboard.ddf",
        .dialog = u"dialog_softkeyboard",
        .controls = controls,
        .actionMs = 50,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(cltFSoftKeyboardDlg, kSoftKeyboardWindow);

static std::u16string KeysFile() { return Format(u"LANG/%s/SoftKeyboard.ndt", GetLanguageFolder()); }

bool HasSoftKeyboard()
{
    // Starts empty, so a file without a Config entry counts as no keyboard.
    char16_t on[16] = {};
    ReadAngleSection(
        KeysFile(), u"Config", [] { return false; }, on);
    return EqualNoCase(on, u"TRUE");
}

void cltFSoftKeyboardDlg::OnCreate()
{
    char16_t letters[256];
    int32_t caption;
    ReadAngleSection(
        KeysFile(), u"Data",
        [&] {
            sets.push_back({ caption, letters });
        },
        caption, letters);
    // ShowKeys reads sets[current] unchecked, so there must be one set at least, even if it has no
    // letters.
    if (sets.empty())
        sets.emplace_back();

    // Keys are numbered row by row. Key 20, the first of the third row, lies at x = 14 and y = 69
    // + 2 * 36 = 141.
    constexpr int32_t left = 14, step = 36, rowLength[] = { 10, 10, 12, 11 };
    int32_t key = 0;
    for (int32_t row = 0; row < int32_t(std::size(rowLength)); row++)
        for (int32_t i = 0; i < rowLength[row]; i++)
            keys[key++]->SetLocation(left + i * step, 69 + row * step);
    tab->SetLocation(374, 69);
    back->SetLocation(374, 101);
    for (int32_t i = 0; i < kSets; i++)
    {
        setButtons[i]->SetLocation(72 * i + left, 33);
        // A set that the file does not have gets no visible button, which keeps ChooseSet from an
        // index beyond the list.
        setButtons[i]->SetVisible(size_t(i) < sets.size());
        if (size_t(i) < sets.size())
            setButtons[i]->SetText(InterfaceText(sets[size_t(i)].caption).Get());
    }
    ShowKeys();
}

// A click on a key takes the focus from the box that it types into.
void cltFSoftKeyboardDlg::Action()
{
    // While the focus is on neither box, the last one found stays remembered.
    if (const auto* const login = pclClient->GetDialog<CFLoginDlg>())
        for (size_t i = 0; i < login->GetBoxes().size(); i++)
            if (login->GetBoxes()[i] == GetFocusControl())
                box = i;
}

CDUIEditBox* cltFSoftKeyboardDlg::GetBox() const
{
    const auto* const login = pclClient->GetDialog<CFLoginDlg>();
    return login ? login->GetBoxes()[box] : nullptr;
}

void cltFSoftKeyboardDlg::ShowKeys()
{
    constexpr Color digitColor = 0xFFC58CED, letterColor = 0xFFFFFFFF;
    // Letters beyond the 43rd have no key and are dropped.
    shown = sets[current].letters.substr(0, kKeys);
    // Each letter changes places with one at or before its own place, so the set stays complete
    // and only its order changes.
    for (size_t i = 1; i < shown.size(); i++)
        std::swap(shown[i], shown[size_t(RandomBelow(int32_t(i) + 1))]);
    for (size_t i = 0; i < kKeys; i++)
    {
        keys[i]->SetVisible(i < shown.size());
        if (i >= shown.size())
            continue;
        // A reference, so that the changed case lands in shown too and TypeLetter inserts just
        // what the key displays.
        char16_t& letter = shown[i];
        // Shift works on the first set only, and there on ASCII alone; other letters stay as the
        // file has them.
        if (current == 0 && letter < 128)
            letter = shift ? char16_t(std::toupper(letter)) : char16_t(std::tolower(letter));
        keys[i]->SetText(std::u16string(1, letter));
        keys[i]->SetTextColor(letter >= u'0' && letter <= u'9' ? digitColor : letterColor);
    }
}

void cltFSoftKeyboardDlg::ChooseSet(int32_t set)
{
    constexpr int32_t shiftOff = 3281, shiftOn = 3282;
    // Button 0 doubles as the shift key: each press flips the case, also one that comes back from
    // the other set.
    if (set == 0)
    {
        shift = !shift;
        setButtons[0]->SetText(InterfaceText(shift ? shiftOn : shiftOff).Get());
    }
    current = size_t(set);
    ShowKeys();
}

void cltFSoftKeyboardDlg::TypeLetter(int32_t key)
{
    // The letter must be inserted before ShowKeys deals anew, for the key's number is valid only
    // for the deal that was clicked.
    if (CDUIEditBox* const target = GetBox(); target && size_t(key) < shown.size())
        target->InsertText(shown.substr(size_t(key), 1).c_str(), true);
    ShowKeys();
}

void cltFSoftKeyboardDlg::GoToNextBox()
{
    // Turns 0 into 1 and 1 into 0.
    box = 1 - box;
    if (CDUIEditBox* const target = GetBox())
        RequestFocus(target);
}

void cltFSoftKeyboardDlg::Erase()
{
    CDUIEditBox* const target = GetBox();
    // It takes the last letter, wherever the cursor is. Without the test for a length, an empty
    // box would make the count wrap round.
    if (target && target->GetLength())
        target->SetText(std::u16string(target->GetText(), size_t(target->GetLength()) - 1));
}

void cltFSoftKeyboardDlg::Leave()
{
    if (auto* const login = pclClient->GetDialog<CFLoginDlg>())
        login->UntickKeyboard();
    CloseDialog();
}
