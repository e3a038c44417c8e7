/*
 * Fills in one event, condition, action or area for the trigger editor, new or existing. The
 * editor calls OpenForAdd or OpenForEdit, these set the part and let SetMode lay out the rows, and
 * Confirm carries the values back. For conditions and actions a table of forms tells which
 * parameter each row stands for; FillRow, ShowItem and ReadRows all follow it, so a parameter that
 * needs special treatment must get it in all three. What is being edited is remembered by id or
 * address and looked up again in Confirm, since the editor stays usable meanwhile and may have
 * deleted it.
 */
#include "tools/cltDEVBFTriggerSub.h"

#include "base/ReadTable.h"
#include "base/TableCells.h"
#include "core/Case.h"
#include "core/Utf.h"
#include "game/battle/MagicIndex.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/world/cltEffectManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"

#include <algorithm>

using Part = cltDEVBFTrigger::Part;
static constexpr int32_t kSecond = 1000;

const PlannedLayout& cltDEVBFTriggerSub::Layout() const
{
    using D = cltDEVBFTriggerSub;
    static constexpr ControlBinding controls[] = {
        Bind<&D::categories>(2316, u"대분류", Change<&D::ChooseCategory>),
        Bind<&D::types>(2317, u"소분류", Change<&D::ChooseForm>),
        Bind<&D::description>(2429, u""),
        Bind<&D::choices>(2318, u"선택%d", From(1), Change<&D::NameRow>),
        Bind<&D::values>(1605, u""),
        Bind<&D::hidden>(2267, u"숨김"),
        Bind<&D::active>(2268, u"액션"),
        Bind<&D::repeats>(2269, u"반복"),
        Bind<&D::gone>(2270, u"완전숨김"),
        Bind<&D::confirm>(2563, u"확인", Click<&D::Confirm>),
        Unnamed<CDUIButton>(2, u"취소", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 2316, 70, 34, 130 },
        { 2317, 250, 34, 180 },
        { 2429, 10, 60, 420, 60, true },
        { 2318, 70, 128, 190 },
        { 1605, 266, 128, 164 },
        { 2267, 10, 470, 90 },
        { 2268, 106, 470, 90 },
        { 2269, 202, 470, 90 },
        { 2270, 298, 470, 120 },
        { 2563, 220, 496, 100 },
        { 2, 330, 496, 100 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"Trigger Add Dialog", { 440, 526 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDEVBFTriggerSub, cltDEVBFTriggerSub::kId);

void cltDEVBFTriggerSub::OnOpen()
{
    // Read once and then kept, because the list of types holds indices into forms and GetForm
    // hands out pointers into it.
    if (forms.empty())
        LoadForms();
    // Stands for no part at all: Confirm does nothing until the editor has said what the window is
    // for.
    part = cltDEVBFTrigger::kParts;
}

void cltDEVBFTriggerSub::LoadForms()
{
    std::u16string category, kind, type, parameters[kRows], description;
    ReadTable(
        u"LANG/KOR/COMMAND/TbsTriggerCategory.ndt", nullptr,
        [&]
        {
            // Kind is 0 for a word that is neither of the two; such a line is dropped below, like
            // one with an unknown category or type.
            Form form{ .kind = EqualNoCase(kind, u"TRIGGER")  ? kTriggerConditions
                               : EqualNoCase(kind, u"ACTION") ? kTriggerActions
                                                              : 0,
                .category = FindCategoryId(category.c_str()),
                .type = 0,
                .description = description };
            // Set after the rest, because conditions and actions number their types separately and
            // the lookup needs the kind.
            form.type = FindTypeId(form.kind, type.c_str());
            if (!form.kind || form.category < 0 || form.type < 0)
                return;
            // A parameter name that is not known counts as number 0, so it does not cost the whole
            // type.
            for (size_t i = 0; i < kRows; i++)
                form.parameters[i] = BFTriggerParameter(std::max(0, FindParameterId(parameters[i].c_str())));
            forms.push_back(std::move(form));
        },
        category, kind, type, parameters, description);
}

// Returns 0 for events, areas and no part, which have no categories or types; callers use it as a
// yes or no for that as well.
int32_t cltDEVBFTriggerSub::GetKind() const
{
    return part == cltDEVBFTrigger::kConditions ? kTriggerConditions
           : part == cltDEVBFTrigger::kActions  ? kTriggerActions
                                                : 0;
}

// --- Opening ---------------------------------------------------------------------------------------------------------

void cltDEVBFTriggerSub::SetMode(const char16_t* button)
{
    // Everything from here on depends on part, so it must be set before. All that is shown gets
    // cleared, hence values may be filled in only after this.
    confirm->SetText(button);
    const bool isEvent = part == cltDEVBFTrigger::kEvents;
    for (CDUICheckBox* const tick : { hidden, active, repeats, gone })
    {
        tick->SetVisible(isEvent);
        // Cleared for the other parts too, so that no tick from an earlier event comes back with
        // the next one.
        tick->SetChecked(false);
    }
    categories->RemoveAllItems();
    types->RemoveAllItems();
    ClearRows();
    static constexpr const char16_t *ofEvent[] = { u"TextTitle", u"TextContent" },
                                    *ofArea[] = { u"Left", u"Top", u"Right", u"Bottom" };
    // The labels go into the boxes of the first rows, whose values ReadHeader and Confirm read by
    // the same positions: title and content in 0 and 1, the sides of an area in 0 to 3.
    for (size_t i = 0; isEvent && i < std::size(ofEvent); i++)
        choices[i]->AddTextItem(ofEvent[i], 0);
    for (size_t i = 0; part == cltDEVBFTrigger::kAreas && i < std::size(ofArea); i++)
        choices[i]->AddTextItem(ofArea[i], 0);
    // The index is the category's id, and the first one without a name ends the list.
    for (int32_t i = 0; GetKind() && GetCategoryName(i); i++)
        categories->AddTextItem(GetCategoryName(i), i);
    categories->SetEnabled(GetKind());
    types->SetEnabled(GetKind());
    // For events and areas no form fits the kind 0, so the list of types stays empty and the
    // labels above are left alone.
    ChooseCategory();
}

void cltDEVBFTriggerSub::ClearRows()
{
    description->ClearText();
    for (int32_t row = 0; row < kRows; row++)
    {
        choices[row]->RemoveAllItems();
        values[row]->ClearText();
    }
}

void cltDEVBFTriggerSub::OpenForAdd(Part newPart, int32_t newPosition)
{
    part = newPart;
    adds = true;
    // Negative adds at the end; otherwise it is the index that the new entry will get.
    position = newPosition;
    SetMode(position < 0 ? u"추가" : u"삽입");
}

void cltDEVBFTriggerSub::OpenForEdit(Part newPart)
{
    part = newPart;
    adds = false;
    // Forgotten first, so that if nothing turns out to be chosen, Confirm cannot write into what
    // was edited before.
    edited = 0;
    editedItem = nullptr;
    SetMode(u"수정");
    auto* const editor = pclClient->GetDialog<cltDEVBFTrigger>();
    if (!editor)
        return;
    if (const BFTriggerGroup* const event = part == cltDEVBFTrigger::kEvents ? editor->GetEvent() : nullptr)
    {
        edited = event->header.id;
        PutNumber(*values[0], event->header.titleText);
        PutNumber(*values[1], event->header.contentText);
        // The tick says hidden while the header says visible, so it is turned round here and back
        // again in ReadHeader.
        hidden->SetChecked(event->header.visible != 1);
        active->SetChecked(event->header.active);
        repeats->SetChecked(event->header.options & BFTriggerHeader::kRepeats);
        gone->SetChecked(event->header.options & BFTriggerHeader::kHidden);
    }
    else if (const BFTriggerArea* const area = part == cltDEVBFTrigger::kAreas ? editor->GetArea() : nullptr)
    {
        edited = area->id;
        const int32_t sides[] = { area->x1, area->y1, area->x2, area->y2 };
        for (size_t i = 0; i < std::size(sides); i++)
            PutNumber(*values[i], sides[i]);
    }
    else if (GetKind())
    {
        // Only the address is kept for Confirm, which has it checked by FindItem before it is
        // used.
        editedItem = editor->GetItem(part);
        if (editedItem)
            ShowItem(*editedItem);
    }
}

// --- The rows of a type ----------------------------------------------------------------------------------------------

const cltDEVBFTriggerSub::Form* cltDEVBFTriggerSub::GetForm() const
{
    // The value of a line is an index into forms, not the number of the type.
    const auto chosen = ChosenValue(*types);
    return GetKind() && chosen >= 0 ? &forms[size_t(chosen)] : nullptr;
}

void cltDEVBFTriggerSub::ChooseCategory()
{
    types->RemoveAllItems();
    for (size_t i = 0; i < forms.size(); i++)
        if (forms[i].kind == GetKind() && forms[i].category == ChosenValue(*categories))
            types->AddTextItem(GetTypeName(forms[i].kind, forms[i].type), int64_t(i));
    ChooseForm();
}

void cltDEVBFTriggerSub::ChooseForm()
{
    const Form* const form = GetForm();
    // Without a form the rows stay as they are, which keeps the labels that SetMode has given to
    // events and areas.
    if (!form)
        return;
    description->SetText(form->description);
    for (int32_t row = 0; row < kRows; row++)
    {
        FillRow(row, form->parameters[size_t(row)]);
        // Emptied before NameRow, which writes only where a word is chosen; a number typed for the
        // type before must not pass to this one.
        values[row]->ClearText();
        NameRow(row);
    }
}

static bool IsSide(BFTriggerParameter parameter)
{
    return parameter == kParamAlly || parameter == kParamAlly1 || parameter == kParamAlly2;
}

// The line for no choice. ReadRows stores it as an empty text, and ShowItem turns an empty text
// back into it.
static constexpr const char16_t* kNoKind = u"NONEKIND";

void cltDEVBFTriggerSub::FillRow(int32_t row, BFTriggerParameter parameter)
{
    CDUIComboBox& choice = *choices[row];
    choice.RemoveAllItems();
    switch (parameter)
    {
        case kParamNone:
        case kParamSmoke: break;
        case kParamCharKind:
        case kParamCharKind2:
        case kParamCharKind3:
            choice.AddTextItem(kNoKind, -1);
            // Numbers without an entry are skipped, so a line's place in the list says nothing
            // about its kind; only its value does.
            for (int32_t kind = 1; kind <= cltKindInfoSet::kMaxKind; kind++)
                if (const cltKindInfo* const info = FindKindInfo(kind))
                    choice.AddTextItem(ToUtf16(info->GetCode()), kind);
            break;
        case kParamObjKind:
        case kParamObjKind2:
        case kParamObjKind3:
        case kParamObjKind4:
            for (int32_t kind = 1; kind < BattlefieldData::kObjectKinds; kind++)
                if (const char16_t* const name = FindObjectKindName(kind))
                    choice.AddTextItem(name, kind);
            break;
        case kParamEffect:
        {
            constexpr int32_t effects = 4000;
            choice.AddTextItem(kNoKind, -1);
            for (int32_t i = 1; i < effects; i++)
                if (const char16_t* const name = GetEffectName(i); name && *name)
                    choice.AddTextItem(name, i);
            break;
        }
        case kParamSound:
        {
            std::u16string event;
            ReadTable(
                Format(u"LANG/%s/FXSound/FXSoundInfo.ndt", GetLanguageFolder()), nullptr,
                [&]
                {
                    // Names without a valid id are left out.
                    if (const int32_t id = FindEffectEventId(event.c_str()); id > 0)
                        choice.AddTextItem(event, id);
                },
                event);
            break;
        }
        case kParamMagic:
            for (int32_t i = 1; i < 2000; i++)
                if (const char16_t* const name = GetMagicKey(i); name && *name)
                    choice.AddTextItem(name, i);
            break;
        default:
            // A side offers ALLY0 to ALLY7. For other parameters the loop does not run, and the
            // only line is the parameter's name, a label for the number typed beside it.
            for (int32_t side = 0; IsSide(parameter) && side < 8; side++)
                choice.AddTextItem(Format(u"ALLY%d", side), side);
            if (const char16_t* const name = IsSide(parameter) ? nullptr : GetParameterName(parameter))
                choice.AddTextItem(name, 0);
            break;
    }
}

// Whether its value is the word that is chosen, not a number in the line.
static bool IsChosen(BFTriggerParameter parameter) { return IsTextParameter(parameter) || parameter == kParamSound; }

void cltDEVBFTriggerSub::NameRow(int32_t row)
{
    const Form* const form = GetForm();
    const CDUIComboBoxItem* const chosen = choices[row]->GetSelectedItem();
    // Writes only where the word is the value. In the other rows the box is a label or a side, and
    // what was typed beside it must stay.
    if (form && chosen && IsChosen(form->parameters[size_t(row)]))
        values[row]->SetText(chosen->text);
}

void cltDEVBFTriggerSub::ShowItem(const cltBFTriggerItem& item)
{
    const auto form = std::ranges::find_if(
        forms, [&](const Form& each) { return each.kind == GetKind() && each.type == item.GetType(); });
    categories->SetEnabled(false); // its type stays
    types->SetEnabled(false);
    if (form == forms.end()) // the rows of another type would overwrite what it has
    {
        // With no types left GetForm returns null, so Confirm changes nothing in an item whose
        // rows are not known.
        types->RemoveAllItems();
        return ClearRows();
    }
    // The order matters: the category fills the list of types, the type fills the rows, and only
    // then is there something to choose in them. Each step clears what the later ones set.
    SelectByValue(*categories, form->category);
    ChooseCategory();
    SelectByValue(*types, form - forms.begin());
    ChooseForm();
    for (int32_t row = 0; row < kRows; row++)
    {
        const BFTriggerParameter parameter = form->parameters[size_t(row)];
        if (parameter == kParamNone)
            continue;
        // Only the lowest byte names the side: 0x0102 chooses ALLY2.
        if (IsSide(parameter))
            SelectByValue(*choices[row], item.GetNumber(parameter) & 0xFF);
        else if (IsChosen(parameter))
        {
            // A sound can be kept by name or by number. The name goes first, and the number counts
            // only where there is none.
            const std::u16string name = item.GetText(parameter == kParamSound ? kParamSoundName : parameter);
            if (parameter == kParamSound && name.empty()) // a number without a name of ours
                SelectByValue(*choices[row], item.GetNumber(kParamSound));
            else
                choices[row]->SetSelectedIndex(choices[row]->FindItem(name.empty() ? kNoKind : name.c_str()));
            values[row]->SetText(name); // also one that the list does not know
            // Replaces the text by the chosen word where the list has it, so an empty text shows
            // as NONEKIND.
            NameRow(row);
        }
        else if (parameter == kParamActionIndex)
        {
            // Pairs go by the row, as the same parameter can stand in several rows of one form. A
            // negative event means no pair and leaves the field empty.
            const cltBFTriggerItem::ActionPair shown = item.GetActionPair(row);
            values[row]->SetText(shown.event < 0 ? u"" : Format(u"%d,%d", shown.event, shown.action).c_str());
        }
        else
            PutNumber(*values[row], item.GetNumber(parameter) / (IsTimeParameter(parameter) ? kSecond : 1));
    }
}

void cltDEVBFTriggerSub::ReadRows(cltBFTriggerItem& item) const
{
    constexpr size_t longest = 10; // digits
    // Without a form the loop does not run and the item stays untouched.
    const Form* const form = GetForm();
    for (int32_t row = 0; form && row < kRows; row++)
    {
        const BFTriggerParameter parameter = form->parameters[size_t(row)];
        const CDUIComboBoxItem* const chosen = choices[row]->GetSelectedItem();
        if (parameter == kParamNone)
            continue;
        if ((IsSide(parameter) || IsChosen(parameter)) && !chosen)
            continue; // it keeps what the list does not know, or no side
        if (IsSide(parameter))
            item.SetNumber(parameter, int32_t(chosen->data));
        else if (parameter == kParamSound)
        {
            // Stores the name and clears the number, so that ShowItem finds the sound by the same
            // name again.
            item.SetText(kParamSoundName, chosen->text);
            item.SetNumber(kParamSound, 0); // found by its name
        }
        else if (IsTextParameter(parameter))
            item.SetText(parameter, chosen->text == kNoKind ? u"" : chosen->text);
        else if (parameter == kParamActionIndex)
        {
            // Expects event and action with a comma between, so "12,3" is action 3 of event 12.
            // Text without a comma gives the pair's default.
            const std::u16string text(values[row]->GetText());
            const size_t comma = text.find(u',');
            item.SetActionPair(row,
                comma == text.npos ? cltBFTriggerItem::ActionPair()
                                   : cltBFTriggerItem::ActionPair{ ParseInt(text), ParseInt(text.substr(comma + 1)) });
        }
        else if (!IsTimeParameter(parameter))
            item.SetNumber(parameter, NumberIn(*values[row], longest));
        else if (const int32_t seconds = NumberIn(*values[row], longest);
                 adds || seconds != item.GetNumber(parameter) / kSecond) // whose parts nobody sees, but they stay
            item.SetNumber(parameter, seconds * kSecond);
    }
}

// Changes only what the window shows. For an existing event it works on the event's own header, so
// the id is kept.
void cltDEVBFTriggerSub::ReadHeader(BFTriggerHeader& header) const
{
    header.titleText = NumberIn(*values[0]);
    header.contentText = NumberIn(*values[1]);
    header.visible = !hidden->IsChecked();
    header.active = active->IsChecked();
    constexpr uint16_t shown = BFTriggerHeader::kRepeats | BFTriggerHeader::kHidden; // the others stay
    // Both shown bits are cleared first and then set from the ticks; otherwise a removed tick
    // would leave its bit behind.
    header.options = uint16_t((header.options & ~shown) | (repeats->IsChecked() ? BFTriggerHeader::kRepeats : 0) |
                              (gone->IsChecked() ? BFTriggerHeader::kHidden : 0));
}

// --- Done ------------------------------------------------------------------------------------------------------------

void cltDEVBFTriggerSub::Confirm()
{
    auto* const editor = pclClient->GetDialog<cltDEVBFTrigger>();
    if (!editor || part == cltDEVBFTrigger::kParts)
        return;
    BFTriggerHeader header;
    if (part == cltDEVBFTrigger::kEvents)
    {
        ReadHeader(header);
        if (adds)
            editor->AddEvent(header, position);
        else if (BFTriggerGroup* const event = editor->FindEvent(edited))
            ReadHeader(event->header);
    }
    else if (part == cltDEVBFTrigger::kAreas)
    {
        if (BFTriggerArea* const area = editor->FindArea(edited))
        {
            // The braces matter: with a list std::minmax returns values, while its form with two
            // arguments would return references to temporaries that are gone by the next line.
            // Sides typed the wrong way round are put in order, so left 9 and right 4 become 4 and
            // 9.
            const auto [left, right] = std::minmax({ NumberIn(*values[0]), NumberIn(*values[2]) });
            const auto [top, bottom] = std::minmax({ NumberIn(*values[1]), NumberIn(*values[3]) });
            *area = { area->id, left, top, right, bottom };
        }
    }
    else if (const Form* const form = adds ? GetForm() : nullptr)
    {
        auto item = GetKind() == kTriggerConditions ? CreateBFTrigger(form->type) : CreateBFTriggerAction(form->type);
        // No item can be made for this type, so nothing is added and the position stays.
        if (!item)
            return;
        ReadRows(*item);
        // Comes after ReadRows, because the length is fitted to the text and voice just entered.
        // Conditions speak no text.
        if (GetKind() == kTriggerActions)
            FitToVoice(*item, kSecond);
        editor->AddItem(part, std::move(item), position);
    }
    else if (cltBFTriggerItem* const item = adds ? nullptr : editor->FindItem(editedItem))
    {
        ReadRows(*item);
        if (GetKind() == kTriggerActions)
            FitToVoice(*item, kSecond);
    }
    // The window stays open, so several entries can be added in a row: after one at 3 the next
    // goes to 4, and they end up in the order entered. At -1 each goes to the end anyway.
    if (adds && position >= 0)
        position++;                               // the next goes behind it
    if (!adds || part == cltDEVBFTrigger::kAreas) // what is new has been listed, and chosen
        editor->RefreshList(part);
}
