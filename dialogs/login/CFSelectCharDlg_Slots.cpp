// The five slots, and the character that stands beside them.
#include "dialogs/login/CFChangeNameDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "game/char/CharActions.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/cltPItemInfo_Client_Master.h"
#include "present/NScreenTextureDraw.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

// --- Slots ---

// The row of the slots' picture that shows what kind of hero it is.
static int32_t PictureRow(int32_t kind)
{
    // The order of these names is the order of the rows in the texture, counted from 0, because
    // the value is multiplied by the row height. A new row belongs at the end, or the later ones
    // show the wrong picture.
    enum Row
    {
        kOther,
        kEmpty,
        kMale,
        kFemale,
        kKestroStaff,
        kKestroSword,
        kKestroWhip,
        kSuperBow,
        kKestroFemaleSword,
    };
    if (!kind)
        return kEmpty;
    if (IsSuperHeroBowKind(kind))
        return kSuperBow;
    if (IsKestroWhipKind(kind))
        return kKestroWhip;
    if (IsKestroStaffKind(kind))
        return kKestroStaff;
    // The female sword kind is looked for inside the sword test, so a kind that fails
    // IsKestroSwordKind never reaches that row.
    if (IsKestroSwordKind(kind))
        return IsKestroFemaleSwordKind(kind) ? kKestroFemaleSword : kKestroSword;
    // The kinds above have rows of their own whatever their gender. What is left shows a gender if
    // it is a promoted hero with kind information, and kOther if not.
    const cltKindInfo* const info = IsPromotedHeroKind(kind) ? FindKindInfo(kind) : nullptr;
    return info ? info->GetGender() == 1 ? kMale : kFemale : kOther;
}

static void ShowSlotPicture(CDUIButton& button, int32_t kind)
{
    constexpr int32_t width = 1020, height = 74;
    // An empty slot has row 1 and is cut from 74 to 148; a female hero has row 3 and is cut from
    // 222 to 296.
    const int32_t top = PictureRow(kind) * height;
    button.SetTexture(u"DUI/Button/button_255X74_character_slot_01.tga");
    button.SetTextureRect({ 0, top, width, top + height });
}

void CFSelectCharDlg::LayOutSlots()
{
    // Every slot is emptied first, because the list below touches just the slots that have a
    // character. Without this a deleted one would stay on view.
    for (int32_t i = 0; i < kSlots; ++i)
    {
        slotNames[i]->ClearText();
        slotLevels[i]->ClearText();
        ShowSlotPicture(*slotButtons[i], 0);
    }
    for (const CharListEntry& entry : pclClient->GetCharList().first<kSlots>())
    {
        // The place in the list and the slot on the screen are two different numbers. The slot
        // comes from position, which must be below kSlots before it indexes the arrays of
        // controls.
        if (!entry.kind || entry.position >= kSlots)
            continue;
        CDUIButton& button = *slotButtons[entry.position];
        CDUIStatic& name = *slotNames[entry.position];
        slotLevels[entry.position]->SetText(texts::LevelNamed.With(u"$level", entry.level));
        // The name is shortened in this copy, so the entry keeps it whole. If the label has no
        // element to measure with, the name is set without being shortened.
        char16_t text[32];
        CopyText(text, std::size(text), entry.name);
        if (const CDUIElement* const element = name.GetElement(0))
            TruncateWithEllipsis(text, *element, name.GetWidth() - 30);
        name.SetText(text);
        button.SetOptionFlag(OBJ_OPTION_MSG_OFF, false);
        button.SetVisible(true);
        button.SetEnabled(true); // an empty one may have been closed
        ShowSlotPicture(button, entry.kind);
    }
}

void CFSelectCharDlg::Reset()
{
    // With shownEntry at -1 the same index is drawn again, since another character may have it
    // now. The list itself is laid out by the next Refresh, which does nothing while laidOut is
    // set.
    stage.Clear();
    laidOut = false;
    shownEntry = -1;
    SetCreationLimited(false);
}

void CFSelectCharDlg::Refresh()
{
    if (!IsVisible() || laidOut)
        return;
    laidOut = true;
    LayOutSlots();
    ShowEntry(-1);
    const auto list = pclClient->GetCharList().first<kSlots>();
    // A pending entry goes before the selected one and is used up here. With pending entry 2 whose
    // position is 4, entry 2 becomes the selected one and slot 4 is highlighted.
    const int32_t selected =
        pclClient->GetPendingEntry() >= 0 ? pclClient->GetPendingEntry() : pclClient->GetSelectedEntry();
    pclClient->SetPendingEntry(-1);
    pclClient->SetSelectedEntry(selected);
    // Without a usable index slot 0 is tried. If that slot is empty, ChooseSlot changes nothing
    // and the labels stay cleared.
    ChooseSlot(selected >= 0 && selected < kSlots ? list[size_t(selected)].position : 0);
}

void CFSelectCharDlg::ChooseSlot(int32_t position)
{
    const auto list = pclClient->GetCharList().first<kSlots>();
    // Turns a slot into an index of the list, which is what the client remembers. An empty slot
    // finds no entry, and the earlier choice stays.
    const auto found = std::ranges::find_if(
        list, [&](const CharListEntry& entry) { return entry.kind && entry.position == position; });
    if (!IsVisible() || found == list.end())
        return;
    for (int32_t i = 0; i < kSlots; ++i)
    {
        slotButtons[i]->SetSelected(i == position);
        slotButtons[i]->SetOptionFlag(OBJ_OPTION_MOUSEOVER_ON, i == position);
    }
    selectedSlot = position;
    pclClient->SetSelectedEntry(int32_t(found - list.begin()));
    ShowEntry(pclClient->GetSelectedEntry());
    pclClient->SetDialogVisible(CFChangeNameDlg::kId, false);
}

// --- The one that is shown ---

void CFSelectCharDlg::ShowEntry(int32_t entry)
{
    // Choosing the same character again does not restart its model. A negative entry passes this
    // test each time, so the labels can be cleared repeatedly; the stage is left as it is then.
    if (entry >= 0 && entry == shownEntry)
        return;
    shownEntry = entry;
    if (entry < 0)
        return UpdateSlotLabels(0, 0, -1);
    const CharListEntry& shown = pclClient->GetCharList()[size_t(entry)];
    UpdateSlotLabels(shown.kind, shown.position, entry);
    ShowModel(shown);
}

// Below level 59 the special heroes' names carry a prefix, which nobody sees yet.
static std::u16string NameOf(const CharListEntry& entry)
{
    constexpr int32_t fullNameLevel = 59;
    constexpr size_t maxCharacters = 23;
    const std::u16string text = texts::NameAndLevel.With(u"name", entry.name, u"$level", entry.level);
    if (entry.level >= fullNameLevel || !(IsKestroKind(entry.kind) || IsSuperHeroBowKind(entry.kind)))
        return text;
    // The cut to 23 characters comes before the search, so a colon further back is not found.
    // Without a colon find gives npos, and npos + 1 is 0, which keeps all of the shortened text.
    return text.substr(0, maxCharacters).substr(text.substr(0, maxCharacters).find(u':') + 1);
}

void CFSelectCharDlg::UpdateSlotLabels(int32_t kind, int32_t, int32_t entry)
{
    nameLabel->ClearText();
    deleteLabel->ClearText();
    deleteOk->SetVisible(false);
    deleteCancel->SetVisible(false);
    // This is set before the early return, so the flag is right for an empty slot too. The
    // deletion controls are hidden above for the same reason: the last character may have had
    // them.
    emptySlotShown = !FindKindInfo(kind);
    if (emptySlotShown || entry < 0 || entry >= kSlots)
        return;
    const CharListEntry& shown = pclClient->GetCharList()[size_t(entry)];
    nameLabel->SetText(NameOf(shown));
    if (shown.deleteTime)
        ShowDeleteTime(shown);
}

// The client counts the time down and stops at 1: then the deletion can be confirmed.
void CFSelectCharDlg::ShowDeleteTime(const CharListEntry& entry)
{
    // The time is in milliseconds: 3,725,000 gives 3725 seconds, shown as 1, 2 and 5. At 1 the
    // label would show only zeros, so it is hidden and the confirming button is enabled.
    const int32_t seconds = entry.deleteTime / 1000;
    const bool over = entry.deleteTime == 1;
    deleteLabel->SetText(InterfaceText(1103).WithValues(seconds / 3600, seconds / 60 % 60, seconds % 60));
    deleteLabel->SetVisible(!over);
    deleteOk->SetVisible(true);
    deleteOk->SetEnabled(over);
    deleteCancel->SetVisible(true);
    deleteCancel->SetEnabled(true);
}

static cltCharAppearance AppearanceOf(const CharListEntry& entry)
{
    cltPItemInfo_Client_Master worn;
    for (int32_t part = 0; part < int32_t(std::size(entry.equipment)); ++part)
    {
        worn.GetWorn()[part].unique = int16_t(entry.equipment[part]);
        worn.GetWorn()[part].grade = entry.grades[part];
    }
    cltCharAppearance look;
    // Two looks of this hero were withdrawn.
    const bool withdrawn = entry.kind == KindIndexHash::FindIndex("KIND_KESTROSWD2") &&
                           ((entry.figure1 >> 16) == 6 || (entry.figure2 >> 16) == 3);
    if (IsHeroKindIndex(entry.kind) && !withdrawn)
    {
        // Each figure packs two 16-bit numbers: a figure1 of 0x00060002 is head 2 and hair 6. For
        // a withdrawn look, or a kind that is no hero, the defaults of cltCharAppearance stay, and
        // the equipment is still put on below.
        look.head = int16_t(entry.figure1);
        look.hair = int16_t(entry.figure1 >> 16);
        look.hairMap = int16_t(entry.figure2);
        look.skin = int16_t(entry.figure2 >> 16);
        look.size = entry.figure3;
    }
    worn.Dress(look, entry.kind);
    return look;
}

void CFSelectCharDlg::ShowModel(const CharListEntry& entry)
{
    constexpr int32_t waits = 1, sadly = 17;
    // A kind without information has no model to show, so the stage is emptied and the hero shown
    // before does not stay.
    if (!FindKindInfo(entry.kind))
        return stage.Clear();
    stage.Show(entry.kind, AppearanceOf(entry), uint32_t(entry.partFlags));
    stage.Play(entry.deleteTime > 0 ? sadly : waits);
}

void CFSelectCharDlg::ShowPictures(bool on)
{
    constexpr int32_t dark = 7, background = 8;
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    // All pictures are hidden first, also when on is false, so none from an earlier screen is left
    // beside these two.
    pictures.HideAll();
    pictures.ShowAt(background, on, 0, 0, 1, kScreenStill, false, false);
    pictures.ShowRect(dark, on, 0, 0, 1024, 768, 1, kScreenStill, false, false);
}
