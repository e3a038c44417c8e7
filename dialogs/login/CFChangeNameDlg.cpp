/*
 * Asks for a new name and sends it to the server together with whom it is for. Open notes the kind
 * of bearer and his value and sets the texts to suit; SendName, reached by the button or by Enter,
 * has IsNameFine judge the text first. A refused name leaves the window open for another try.
 */
#include "dialogs/login/CFChangeNameDlg.h"

#include "dialogs/login/HeroName.h"
#include "net/records/CharCreation.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFChangeNameDlg::Layout() const
{
    using D = CFChangeNameDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(7627, u"statictext_makeguild", DT_CENTER),
        Unnamed<CDUIImageStatic>(7629, u"imagestatic_subbg"),
        Bind<&D::explanation>(7628, u"editbox_explain"),
        Bind<&D::name>(7630, u"editbox_guildname", Enter<&D::SendName>),
        Unnamed<CDUIButton>(7631, u"button_makeguild", InterfaceText(3237), Click<&D::SendName>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Guild/DLG_Guild_MakeGuildConfirm.ddf",
        .dialog = u"dialog_guild_makeconfirm",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFChangeNameDlg, CFChangeNameDlg::kId);

void CFChangeNameDlg::Open(int32_t newWhose, int32_t newValue)
{
    // Indexed by whose, so the rows must keep the order of the enum.
    static constexpr struct
    {
        int32_t title, explanation;
    } texts[] = { { 3236, 3235 }, { 3239, 3238 }, { 3241, 3243 } };
    // Compared before the members are overwritten: opening again for the same bearer keeps what
    // was typed.
    if (newWhose != whose || newValue != value)
        name->ClearText(); // that was for another one
    // An unknown bearer becomes a guild, which keeps the index inside texts.
    whose = newWhose >= kGuild && newWhose <= kHeroOfList ? newWhose : kGuild;
    value = newValue;
    title->SetText(InterfaceText(texts[whose].title).Get());
    explanation->SetText(InterfaceText(texts[whose].explanation).Get());
    SetPosition(300, 150);
    Show();
    RequestFocus(name);
}

bool CFChangeNameDlg::IsNameFine()
{
    bool hasWrongLetters = false;
    bool isFine;
    if (whose == kHeroOfList)
        isFine = CheckHeroName(name->GetText(), hasWrongLetters);
    else
    {
        constexpr int32_t maxLetters = 20, unfit = 115;
        hasWrongLetters = !IsValidNameText(name->GetText());
        isFine = name->GetLength() <= maxLetters && !hasWrongLetters;
        if (!isFine)
            Tell(TextId{ .table = 0, .id = unfit });
    }
    // Wrong letters empty the field; a guild's or nation's name that is merely too long stays, to
    // be shortened.
    if (hasWrongLetters)
        name->ClearText();
    return isFine;
}

void CFChangeNameDlg::SendName()
{
    if (!name->GetLength() || !IsNameFine())
        return;
    ChangeNameRequest request{ .kind = uint8_t(whose), .value = value };
    request.name = name->GetText();
    Send(request);
    CloseDialog();
}
