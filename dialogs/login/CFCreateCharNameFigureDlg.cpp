/*
 * Completes a new hero: the player picks sex, face, hair, colour and name, and the result is sent
 * as a CharListEntry. Show must come before Configure, because it resets the sex and the name, and
 * Configure then sets the family, the kind and the default looks. A later choice changes figure or
 * kind and calls ShowChoices and ShowModel, which keeps the buttons and the figure on the stage in
 * step. AskToMake sends nothing until the player has agreed in a message box.
 */
#include "dialogs/login/CFCreateCharNameFigureDlg.h"

#include "dialogs/event/CFNIFBackDlg.h"
#include "dialogs/login/CFCreateCharKindJobDlg.h"
#include "dialogs/login/GameConnection.h"
#include "dialogs/login/HeroName.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/records/CharCreation.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFCreateCharNameFigureDlg::Layout() const
{
    using D = CFCreateCharNameFigureDlg;
    static constexpr eTextAlign middle = DT_CENTER | DT_VCENTER;
    static constexpr const char16_t* sides[] = { u"L", u"R" };
    // The turnAndZoom buttons have no click handler because Action looks whether they are held
    // down. Both pairs of sex buttons share the same two handlers, as they are not visible
    // together.
    static constexpr ControlBinding controls[] = {
        Bind<&D::titleBack>(572, u"imagestatic_titleBack", kNoMouse),
        Bind<&D::title>(708, u"statictext_title", middle, kNoMouse),
        Unnamed<CDUIImageStatic>(639, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(640, u"imagestatic_bg2", kNoMouse),
        Bind<&D::decorations>(1, u"imagestatic_Deco%s", Each{ sides }, kNoMouse),
        Unnamed<CDUIStatic>(643, u"statictext_selectSex", middle, kNoMouse),
        Bind<&D::man>(582, u"button_male", Click<&D::ChooseMan>),
        Bind<&D::woman>(583, u"button_female", Click<&D::ChooseWoman>),
        Bind<&D::newMan>(584, u"button_New_Male", Click<&D::ChooseMan>),
        Bind<&D::newWoman>(585, u"button_New_female", Click<&D::ChooseWoman>),
        Bind<&D::bowWoman>(586, u"button_shfemale"),
        Unnamed<CDUIStatic>(644, u"statictext_name", kLineRight, kNoMouse),
        Bind<&D::name>(578, u"editbox_charname", Enter<&D::CheckName>),
        Unnamed<CDUIColorStatic>(580, u"colorstatic_nameNote"),
        Unnamed<CDUIButton>(577, u"button_checkdupid", Click<&D::CheckName>),
        Unnamed<CDUIStatic>(688, u"statictext_text1", middle, kNoMouse),
        Unnamed<CDUIStatic>(689, u"statictext_text2", middle, kNoMouse),
        Unnamed<CDUIStatic>(690, u"statictext_text3", middle, kNoMouse),
        Bind<&D::turnAndZoom>(604, u"button_charadjust%d", From(1)),
        Bind<&D::womenFaces>(693, u"button_face0%d", From(1), kHidden, Click<&D::ChooseFace>),
        Bind<&D::menFaces>(699, u"button_face1%d", From(1), kHidden, Click<&D::ChooseFace>),
        Bind<&D::womenHair>(660, u"button_hairstyle0%d", From(1), kHidden, Click<&D::ChooseHair>),
        Bind<&D::menHair>(669, u"button_hairstyle1%d", From(1), kHidden, Click<&D::ChooseHair>),
        Unnamed<CDUIButton>(678, u"button_hairscrollup", kHidden), // there are too few styles for a second page
        Unnamed<CDUIButton>(679, u"button_hairscrolldown", kHidden),
        Unnamed<CDUIImageStatic>(687, u"imagestatic_curpage", kHidden),
        Bind<&D::colours>(680, u"button_haircolor%d", From(1), Click<&D::ChooseColour>),
        Unnamed<CDUIButton>(575, u"button_makechar", Click<&D::AskToMake>),
        Unnamed<CDUIButton>(576, u"button_cancel", Click<&D::GoBack>),
    };
    static constexpr DialogLayout layout = {
        .file = u"LANG/%s/DUI/Data/CreateChar/CreateChar_NameFigure.ddf",
        .dialog = u"dialog_MakeCharNameFigure",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .actionMs = 1, // every frame
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFCreateCharNameFigureDlg, CFCreateCharNameFigureDlg::kId);

static constexpr int16_t kAgreed = 40; // a sound

void CFCreateCharNameFigureDlg::OnCreate()
{
    constexpr int32_t maxTyped = 63;
    SetOptionFlag(DLG_OPTION_MSG_OFF, true);
    PlaceAtTop({ titleBack, title });
    PlaceInCorners(*decorations[0], *decorations[1]);
    name->SetMaxLength(maxTyped);
}

void CFCreateCharNameFigureDlg::Show()
{
    CDialogInterface::Show();
    isMan = true;
    name->ClearText();
    RequestFocus(name);
    // The figure is drawn by stage here, so the character on the shared backdrop is removed.
    if (auto* const scene = pclClient->GetOrOpenDialog<CFNIFBackDlg>())
    {
        scene->Show();
        scene->ClearCharacter();
    }
    // SetBackdrop passes the scene on only while the dialog is visible; this call delivers a
    // number that was stored before Show.
    SetBackdrop(backdrop);
}

void CFCreateCharNameFigureDlg::Hide()
{
    // The stage is emptied whenever the dialog hides, so the figure does not remain without it.
    stage.Clear();
    CDialogInterface::Hide();
}

void CFCreateCharNameFigureDlg::SetBackdrop(int32_t scene)
{
    // The number is kept even while the dialog is hidden, and Show applies it later.
    backdrop = scene;
    if (auto* const dialog = IsVisible() ? pclClient->GetDialog<CFNIFBackDlg>() : nullptr)
        dialog->SetBackground(scene);
}

void CFCreateCharNameFigureDlg::Configure(bool kestro, bool bow, int32_t newKind)
{
    // The bow takes precedence if both flags are set. Only the regular family begins with the man.
    family = bow ? kBow : kestro ? kKestro : kRegular;
    isMan = family == kRegular;
    kind = newKind;
    figure = HeroFigure::DefaultFor(kind);
    // Style 6 lies beyond the four on offer, so no visible hair button is marked until the player
    // picks one.
    if (kind == KindIndexHash::FindIndex("KIND_KESTROWHIP2"))
        figure.hair = 6;
    // Of the second family only this kind can be switched to a man. It is tested here, while kind
    // is still the woman's; after SetSex the number would no longer match.
    newMan->SetEnabled(kind == KindIndexHash::FindIndex("KIND_KESTROFSWD2"));
    ShowChoices();
    ShowModel();
    PlayVoice();
}

// --- What there is to choose from ------------------------------------------------------------------------------------

// The icons of all choices lie in one picture, men's below women's: faces, hair, then the colours of each hair.
static void ShowIcon(CDUIButton& button, bool special, int32_t column, int32_t row, bool ofMen)
{
    // A man's hair button in column 2 has row 1, moved down by five to 6, so its rectangle starts
    // at 102, 306 and is 204 wide, four cells.
    constexpr int32_t cell = 51, menFirst = 5, looks = 4;
    // The icon goes into element 2, which is made from element 0 the first time and reused on
    // later calls.
    if (!button.GetElement(2))
        button.SetElement(2, *button.GetElement(0));
    button.SetThirdElementTexture(special ? u"DUI/Image/New_character_face_hair_color_51X51.tga"
                                          : u"DUI/Image/New_image_makecharshape_icon_51X51.tga");
    const int32_t left = column * cell, top = (row + (ofMen ? menFirst : 0)) * cell;
    button.SetElementTextureRect({ left, top, left + looks * cell, top + cell }, 2);
    // The icon is centred: a button 61 wide leaves a margin of 5 on either side.
    button.SetIcon(true, int16_t((button.GetWidth() - cell) / 2), cell, int16_t((button.GetHeight() - cell) / 2), cell);
}

void CFCreateCharNameFigureDlg::ShowChoices()
{
    // The second family and the bow share one icon picture, and the regular family has its own.
    const bool special = family != kRegular;
    for (CDUIButton* const button : { man, woman })
        button->SetVisible(family == kRegular);
    for (CDUIButton* const button : { newMan, newWoman })
        button->SetVisible(family == kKestro);
    bowWoman->SetVisible(family == kBow);
    (special ? newMan : man)->SetSelected(isMan);
    (special ? newWoman : woman)->SetSelected(!isMan);

    // New heroes begin with the first looks; the others are for sale.
    const int32_t faces = family == kBow ? 0 : 2, hairStyles = family == kBow ? 0 : 4;
    // Only buttons of the present sex and below count are shown: a regular man sees the first two
    // of menFaces and none of womenFaces. For the bow both counts are 0, so it offers no faces and
    // no hair.
    const auto show = [&](std::span<CDUIButton* const> buttons, bool ofMen, int32_t row, int32_t count, int32_t chosen)
    {
        for (int32_t i = 0; i < int32_t(buttons.size()); i++)
        {
            CDUIButton& button = *buttons[size_t(i)];
            button.SetVisible(ofMen == isMan && i < count);
            button.SetSelected(i == chosen);
            ShowIcon(button, special, i, row, ofMen);
        }
    };
    // The order is that of the rows in the picture, since the values are used as row numbers.
    enum Row
    {
        kFaceRow,
        kHairRow,
        kColourRow,
    };
    show(womenFaces, false, kFaceRow, faces, figure.face);
    show(menFaces, true, kFaceRow, faces, figure.face);
    show(womenHair, false, kHairRow, hairStyles, figure.hair);
    show(menHair, true, kHairRow, hairStyles, figure.hair);
    // A colour's icon also depends on the hair, which gives the column: a woman with hair 3 gets
    // colour 1 from column 3, row 3. This is why a new hair style has to redraw the colours too.
    for (int32_t i = 0; i < kColours; i++)
    {
        colours[i]->SetVisible(family != kBow);
        colours[i]->SetSelected(i == figure.colour);
        ShowIcon(*colours[i], special, figure.hair, kColourRow + i, isMan);
    }
}

// The button's position in its array is the face number, and both sexes use the same numbers.
void CFCreateCharNameFigureDlg::ChooseFace(int32_t face)
{
    figure.face = face;
    ShowChoices();
    ShowModel();
}

void CFCreateCharNameFigureDlg::ChooseHair(int32_t hair)
{
    figure.hair = hair;
    ShowChoices();
    ShowModel();
}

void CFCreateCharNameFigureDlg::ChooseColour(int32_t newColour)
{
    figure.colour = newColour;
    ShowChoices();
    ShowModel();
}

// A kind's man and woman are numbered a fixed step apart.
void CFCreateCharNameFigureDlg::SetSex(bool toMan)
{
    // Pressing the present sex again neither rebuilds the figure nor repeats the voice.
    if (toMan == isMan)
        return;
    // The man has the lower number. In the second family a woman of kind 113 would belong to a man
    // of kind 100; in the regular family he would be 103.
    const int32_t step = family == kKestro ? 13 : 10, other = toMan ? kind - step : kind + step;
    // Without a kind at that number the sex stays as it is, as nothing has been changed yet.
    if (!FindKindInfo(other))
        return;
    kind = other;
    isMan = toMan;
    ShowChoices();
    ShowModel();
    PlayVoice();
}

void CFCreateCharNameFigureDlg::PlayVoice() const
{
    // An unknown kind makes no sound.
    if (const cltKindInfo* const info = FindKindInfo(kind))
        pclClient->QueueEffectSound(int16_t(info->GetSoundEvent(0)));
}

// --- The figure ------------------------------------------------------------------------------------------------------

void CFCreateCharNameFigureDlg::ShowModel() { stage.Show(kind, figure.MakeAppearance(kind)); }

// The figure turns and comes nearer as long as the buttons are held.
void CFCreateCharNameFigureDlg::Action()
{
    constexpr float turnSpeed = 120; // degrees a second
    if (!IsVisible())
        return;
    // The names go by position, so the numbered buttons of the layout must stand in this order.
    const auto& [left, right, closer, away] = turnAndZoom;
    const float seconds = float(pclClient->GetFrameTime()) / 1000;
    // The difference of the two states is -1, 0 or 1, so holding both buttons stands still.
    // Scaling by time keeps the speed independent of the frame rate: a frame of 50 milliseconds
    // turns the figure by 6 degrees.
    stage.Turn(turnSpeed * seconds * float(right->IsBeingPressed() - left->IsBeingPressed()));
    stage.Approach(float(closer->IsBeingPressed() - away->IsBeingPressed()));
    // A button goes off when the figure has reached that end, and comes back once it has moved
    // away.
    closer->SetEnabled(!stage.IsNearest());
    away->SetEnabled(!stage.IsFarthest());
}

// --- Name, making, back ----------------------------------------------------------------------------------------------

bool CFCreateCharNameFigureDlg::IsNameFine()
{
    // This is more than a test: a name with wrong letters is also wiped from the box.
    // CheckHeroName sets the flag by reference.
    bool hasWrongLetters;
    const bool isFine = CheckHeroName(name->GetText(), hasWrongLetters);
    if (hasWrongLetters)
        name->ClearText();
    return isFine;
}

void CFCreateCharNameFigureDlg::CheckName()
{
    // The connection comes first, so the name is not wiped when there is none.
    if (!RequireGameConnection() || !IsNameFine())
        return;
    // The answer is not awaited here, and AskToMake does not depend on this check having been
    // made.
    CheckNameRequest request;
    request.name = name->GetText();
    Send(GAMEMSG_REQUEST_CHECKDUPNAME, request);
    pclClient->QueueEffectSound(kAgreed);
}

void CFCreateCharNameFigureDlg::AskToMake()
{
    // The box accepts 63 letters, but from 20 on the press is ignored without a message; 19 still
    // go on to the name check.
    constexpr int32_t noName = 20; // letters: nobody types so many by mistake
    if (!RequireGameConnection() || name->GetLength() >= noName || !IsNameFine())
        return;
    CharListEntry hero{ .value64 = -1, .value72 = -1 };
    // The hero goes into the client's selected entry, whose number travels as one byte.
    hero.index = uint8_t(pclClient->GetSelectedEntry());
    hero.name = name->GetText();
    hero.text = InterfaceText(4057).Get();
    figure.WriteTo(hero);
    hero.kind = kind;
    hero.jumping = jumping;
    // The hero is captured by value, so the answer does not depend on this dialog still being open
    // or its name box unchanged. The connection is tested again because it may have gone while the
    // question was open.
    Ask(MessageBoxText(256), MessageBoxText(255),
        [hero]
        {
            if (RequireGameConnection())
                Send(GAMEMSG_REQUEST_MAKENEWCHAR, hero);
        });
    pclClient->QueueEffectSound(kAgreed);
}

void CFCreateCharNameFigureDlg::GoBack()
{
    if (!RequireGameConnection())
        return;
    pclClient->QueueEffectSound(kAgreed);
    // Only the jumping flag is handed back; the family and weapon are chosen afresh.
    if (auto* const kinds = pclClient->GetOrOpenDialog<CFCreateCharKindJobDlg>())
    {
        kinds->Show();
        kinds->SetJumping(jumping);
    }
    // Hiding clears the stage before the dialog closes.
    Hide();
    CloseDialog();
}
