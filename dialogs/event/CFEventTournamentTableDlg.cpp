/*
 * Draws a knockout table: the first half of the entrants in a column on the left, the rest on the
 * right, and lines running inwards to the final. The first Show that finds entrants builds
 * everything, and later ones only make it visible again. DrawTable works out the geometry, AddName
 * and AddLine create the controls by copying three hidden template controls, and ShiftLook picks
 * the picture that tells how far somebody has come.
 */
#include "dialogs/event/CFEventTournamentTableDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>
#include <bit>

const DialogLayout& CFEventTournamentTableDlg::Layout() const
{
    using D = CFEventTournamentTableDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::area>(14996, u"imagestatic_tablebg", kNoMouse),
        Unnamed<CDUIImageStatic>(14994, u"imagestatic_titlebg", kNoMouse),
        Unnamed<CDUIStatic>(14993, u"statictext_title", kLineCentre),
        Bind<&D::final>(14995, u"imagestatic_finalmatchbg", kNoMouse),
        Bind<&D::nameBack>(14997, u"statictext_namebg", kHidden | kNoMouse), // these three are copied
        Bind<&D::name>(15030, u"statictext_namebase", kHidden),
        Bind<&D::line>(15063, u"imagestatic_LineBase", kHidden | kNoMouse),
        CloseButton(u"button_exit", Click<&D::Hide>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FEventTournamentDlg/DLG_EventTournamentTableDlg.ddf",
        .dialog = u"dialog_eventtournamenttable",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFEventTournamentTableDlg, CFEventTournamentTableDlg::kId);

void CFEventTournamentTableDlg::Show()
{
    const auto entrants = pclClient->GetEventTournaments().GetUserInfo(cltEventTournamentManager::kShootOut);
    if (entrants.empty())
        return Hide();
    // exchange returns the old value and sets the flag, so the drawing runs once. A second pass
    // would add names under ids that are already taken. An empty list returns earlier and leaves
    // the flag unset.
    if (!std::exchange(isBuilt, true))
    {
        DrawTable(entrants);
        BringControlForward(final, -1); // it covers the ends of the lines
    }
    SetVisible(true);
}

// Takes the texture from the template but id and place from the caller, turning the edges of the
// Rect into width and height.
static ControlTemplate CopyOf(const CDUIControl& control, int32_t id, Rect place)
{
    ControlTemplate values;
    values.id = id;
    values.x = place.left;
    values.y = place.top;
    values.width = place.right - place.left;
    values.height = place.bottom - place.top;
    values.texture = control.GetTexturePath();
    values.textureRect = control.GetTextureRect();
    return values;
}

// The looks of a picture stand side by side.
static void ShiftLook(ControlTemplate& values, int32_t look)
{
    // With a look 120 wide at 0 to 120, look 2 moves the rectangle to 240 to 360; look 0 leaves it
    // alone.
    const int32_t width = values.textureRect.right - values.textureRect.left;
    values.textureRect.left += look * width;
    values.textureRect.right += look * width;
}

void CFEventTournamentTableDlg::AddName(const EventEntrant& entrant, Point place, int32_t number)
{
    // The values are factors for ShiftLook, so their order must match the order of the pictures in
    // the texture.
    enum Look : int32_t
    {
        kOther,
        kInPlay,
        kOwn
    };
    const Rect rect{ place.x, place.y, place.x + nameBack->GetWidth(), place.y + nameBack->GetHeight() };
    // number starts at 1, so the template keeps its own id. From 14997 there is room for 32 copies
    // before the name template at 15030, and as many from there to the line template at 15063.
    ControlTemplate back = CopyOf(*nameBack, nameBack->GetId() + number, rect);
    const cltPersonInfoChild* const self = FindOwnPerson();
    // The player's own plate wins over everything else, even when he is out. An entrant with id 0
    // is an empty place and gets kOther, whatever its other fields say.
    ShiftLook(back, entrant.id && self && entrant.id == self->GetPersonId().value        ? kOwn
                    : entrant.id && entrant.stage && entrant.state != EventEntrant::kOut ? kInPlay
                                                                                         : kOther);
    if (CDUIImageStatic* const picture = AddImageStatic(back))
        picture->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
    ControlTemplate label = CopyOf(*name, name->GetId() + number, rect);
    label.fontSize = 13;
    if (CDUIStatic* const text = AddStatic(label))
    {
        text->SetTextPrintOption(kLineCentre);
        text->SetText(entrant.id ? std::u16string(entrant.name) : u"----");
    }
}

void CFEventTournamentTableDlg::AddLine(Rect place, bool isReached)
{
    // The counter runs on over both sides and all stages, so each line has its own id: 15064,
    // 15065 and so on.
    ControlTemplate values = CopyOf(*line, line->GetId() + 1 + lines++, place);
    ShiftLook(values, isReached);
    if (CDUIImageStatic* const picture = AddImageStatic(values))
        picture->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
}

// Each side: names in rows, and a line from each pair to the next stage.
void CFEventTournamentTableDlg::DrawTable(std::span<const EventEntrant> entrants)
{
    // One entrant would give size 1 and rows 0, and the division by rows below would fail.
    if (entrants.size() < 2 || entrants.size() > EventEntrants::kMax)
        return;
    // The field is filled up to a power of two: 12 entrants give size 16, 4 stages and 8 rows on
    // each side.
    const int32_t size = int32_t(std::bit_ceil(entrants.size())), stages = std::countr_zero(uint32_t(size)),
                  rows = size / 2;
    const Rect table{ area->GetX(), area->GetY(), area->GetX() + area->GetWidth(), area->GetY() + area->GetHeight() };
    // Each half of the space between the name columns is shared by the stages. An area 700 wide
    // with names of 100 and 4 stages gives (700 - 200) / 2 / 4 = 62.
    const int32_t nameWidth = nameBack->GetWidth(), thick = std::max(line->GetHeight(), 1),
                  step = (table.bottom - table.top) / rows,
                  width = (table.right - table.left - 2 * nameWidth) / 2 / stages;

    // With 8 rows, entrant 9 (counted from 0) lands on the right in row 1. The last term centres
    // the plate within its row.
    for (int32_t i = 0; i < int32_t(entrants.size()); i++)
        AddName(entrants[size_t(i)],
            { i < rows ? table.left : table.right - nameWidth,
                table.top + i % rows * step + (step - nameBack->GetHeight()) / 2 },
            i + 1);

    for (const bool isRight : { false, true })
        for (int32_t stage = 0; stage < stages; stage++)
        {
            const int32_t group = 1 << stage; // rows that have come together
            // Rounds the row down to the start of its group and returns the middle of that group.
            // With step 40, row 2 in a group of 2 gives 80 + 40 = 120, the border between rows 2
            // and 3.
            const auto middle = [&](int32_t row, int32_t together)
            { return table.top + row / together * together * step + together * step / 2; };
            // Stage 0 touches the names on both sides; higher stages move towards the middle, so
            // the right side mirrors the left.
            const int32_t x =
                isRight ? table.right - nameWidth - (stage + 1) * width : table.left + nameWidth + stage * width;
            for (int32_t row = 0; row < rows; row += group)
            {
                // Both bounds are clamped, since subspan must not begin beyond the end. With 12
                // entrants and 8 rows, row 4 on the right begins at 12, yields nobody and gets no
                // line.
                const size_t first = size_t(row + isRight * rows);
                const auto those = entrants.subspan(std::min(first, entrants.size()),
                    std::min<size_t>(size_t(group), entrants.size() - std::min(first, entrants.size())));
                if (those.empty())
                    continue;
                // A line counts as reached when anyone in its group has passed the wanted stage;
                // empty places do not count.
                const auto hasReached = [&](int32_t wanted)
                { return std::ranges::any_of(those, [&](auto& one) { return one.id && one.stage > wanted; }); };
                const int32_t y = middle(row, group);
                AddLine({ x, y - thick / 2, x + width, y - thick / 2 + thick }, hasReached(stage));
                // At the last stage a side has a single group, so there is no neighbour to join.
                if (stage + 1 == stages)
                    continue;
                // The upright runs from this group's middle to that of the doubled group, so two
                // neighbours meet. With step 40, rows 0 and 1 start at 20 and 60 and meet at 40.
                // It stands at the inner end of the level line and is lit only for those who
                // passed the next stage too.
                const int32_t next = middle(row, 2 * group), end = isRight ? x : x + width - thick;
                AddLine({ end, std::min(y, next) - thick / 2, end + thick, std::max(y, next) - thick / 2 + thick },
                    hasReached(stage + 1));
            }
        }
}
