/*
 * Edits a table of drop groups in memory: a group has a name and a row of levels, and each level
 * has a row of drops. The three lists hang on one another, as the chosen group decides which
 * levels are listed and the chosen level which drops. Rows carry the index of what they show, and
 * GetGroup and GetBand turn the selection back into a pointer into the table. An edit changes the
 * table first and then fills the lists again from it. Nothing reaches a file before Save.
 */
#include "tools/cltDevGroupItemInfo.h"

#include "base/ShowMessageBoxF.h"
#include "game/char/Lookups.h"
#include "platform/Prompt.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

#include <algorithm>

const PlannedLayout& cltDevGroupItemInfo::Layout() const
{
    using D = cltDevGroupItemInfo;
    static constexpr ControlBinding controls[] = {
        Bind<&D::groups>(2407, u"Monster Group", Change<&D::ChooseGroup>),
        Bind<&D::name>(1605, u"Group Name"),
        Unnamed<CDUIButton>(2093, u"Add Group", Click<&D::AddGroup>),
        Unnamed<CDUIButton>(2440, u"Set Group", Click<&D::RenameGroup>),
        Unnamed<CDUIButton>(2421, u"Del Group", Click<&D::DeleteGroup>),
        Bind<&D::bands>(2414, u"Level(Max Count:15)", Change<&D::ChooseBand>),
        Bind<&D::level>(1610, u"Level", kDigits),
        Unnamed<CDUIButton>(1087, u"Add Level", Click<&D::AddBand>),
        Unnamed<CDUIButton>(1088, u"Del Level", Click<&D::DeleteBand>),
        Unnamed<CDUIButton>(2442, u"Copy Level", Click<&D::CopyBand>),
        Bind<&D::types>(2417, u"Item Type", Change<&D::ChooseType>),
        Bind<&D::items>(2418, u"Item Name", Change<&D::Explain>),
        Bind<&D::explanation>(2419, u""),
        Bind<&D::rate>(1607, u"Drop Rate (1%=100)", kDigits),
        Bind<&D::min>(1606, u"Item Count (1~10)", kDigits),
        Bind<&D::max>(1609, u"~", kDigits),
        Bind<&D::drops>(2420, u"Drop Item(Max Count:20)", Change<&D::ShowItem>),
        Unnamed<CDUIButton>(2094, u"Set Item", Click<&D::AddItem>),
        Unnamed<CDUIButton>(2354, u"Delete Item", Click<&D::DeleteItem>),
        Unnamed<CDUIButton>(2424, u"Save", Click<&D::Save>),
        Unnamed<CDUIButton>(2, u"Close", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    // Each control that is bound above with a caption has its row here under the same id, so
    // adding or renumbering one means changing both tables. The close button only gets a handler
    // and has no row.
    static constexpr ControlSpot spots[] = {
        { 2407, 10, 52, 200, 300 },
        { 1605, 90, 360, 120 },
        { 2093, 10, 386, 64 },
        { 2440, 78, 386, 64 },
        { 2421, 146, 386, 64 },
        { 2414, 222, 52, 160, 300 },
        { 1610, 270, 360, 112 },
        { 1087, 222, 386, 78 },
        { 1088, 304, 386, 78 },
        { 2442, 222, 410, 160 },
        { 2417, 470, 34, 210 },
        { 2418, 470, 60, 210 },
        { 2419, 394, 86, 286, 90, true },
        { 1607, 530, 182, 60 },
        { 1606, 530, 208, 60 },
        { 1609, 620, 208, 60 },
        { 2420, 394, 252, 286, 128 },
        { 2094, 394, 386, 140 },
        { 2354, 540, 386, 140 },
        { 2424, 510, 420, 80 },
        { 2, 600, 420, 80 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"Monster Group Item Infomation", { 690, 450 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevGroupItemInfo, cltDevGroupItemInfo::kId);

void cltDevGroupItemInfo::OnOpen()
{
    // The types have to be there before ChooseType, which fills the items from the chosen type.
    pclLogic->GetItemManager().FillItemTypeList(*types, true);
    ChooseType();
    // 100 stands for 1%, as in the caption of the box.
    PutNumber(*rate, 100);
    PutNumber(*min, 1);
    PutNumber(*max, 1);
    // Only the text form is read here, whichever form Save wrote last. The lists are filled even
    // if loading fails.
    if (table.Load(GroupItemTable::Form::Text))
        explanation->SetText(GameMasterText(288).Get());
    ListGroups();
    ListBands();
}

// --- Lists -----------------------------------------------------------------------------------------------------------

MonsterItemGroup* cltDevGroupItemInfo::GetGroup() { return table.Get(int32_t(ChosenValue(*groups))); }

// Null without a group or a chosen level. The pointer leads into the table itself, so writing
// through it edits the group, and after InsertBand or DeleteBand it may stand for another level.
MonsterItemGroup::Band* cltDevGroupItemInfo::GetBand()
{
    MonsterItemGroup* const group = GetGroup();
    const auto band = int32_t(ChosenValue(*bands));
    return group && band >= 0 ? &group->bands[band] : nullptr;
}

void cltDevGroupItemInfo::ListGroups()
{
    const ListRefill refill(*groups);
    // Unused groups are listed too. The number shown starts at 1, the value of the row at 0.
    for (int32_t i = 0; i < GroupItemTable::kGroups; i++)
        AddRow(*groups, Format(u"%d: %s", i + 1, GroupItemTable::NameOf(*table.Get(i))), i);
}

// Rows are known by their places: in another list nobody has chosen one yet.
void cltDevGroupItemInfo::ChooseGroup()
{
    bands->ClearSelection();
    drops->ClearSelection();
    ListBands();
}

void cltDevGroupItemInfo::ChooseBand()
{
    drops->ClearSelection();
    ListItems();
}

void cltDevGroupItemInfo::ListBands()
{
    {
        // The block ends this refill before ListItems runs, because that one asks for the chosen
        // row of this same list.
        const ListRefill refill(*bands);
        const MonsterItemGroup* const group = GetGroup();
        for (int32_t i = 0; group && i < GroupItemTable::kBands; i++)
        {
            // Rates are hundredths of a percent: drops of 2500 and 1050 add up to 3550, and the
            // row of level 10 reads "Lv.10(35%)", the fraction being cut off.
            int32_t sum = 0;
            for (const DropEntry& drop : group->bands[i].drops)
                sum += drop.unique ? drop.rate : 0;
            // Level 0 marks an unused place. It gets no row, but the others keep their index in
            // the group as value.
            if (group->bands[i].level)
                AddRow(*bands, Format(u"Lv.%d(%d%%)", group->bands[i].level, sum / 100), i);
        }
    }
    ListItems();
}

void cltDevGroupItemInfo::ListItems()
{
    const ListRefill refill(*drops);
    const MonsterItemGroup::Band* const band = GetBand();
    // The value is the place in the level's drops and not the number of the row, since empty
    // places are passed over.
    for (int32_t i = 0; band && i < GroupItemTable::kItems; i++)
        if (band->drops[i].unique)
            AddRow(*drops, DescribeDrop(band->drops[i]), i);
}

// --- Groups and levels -----------------------------------------------------------------------------------------------

void cltDevGroupItemInfo::AddGroup()
{
    // A group without a name counts as free, and the first such group takes the typed name. If all
    // have names, nothing happens.
    for (int32_t i = 0; i < GroupItemTable::kGroups; i++)
        if (table.Get(i)->name.empty())
        {
            table.Get(i)->name = name->GetText();
            return ListGroups();
        }
}

void cltDevGroupItemInfo::RenameGroup()
{
    if (MonsterItemGroup* const group = GetGroup())
        group->name = name->GetText();
    ListGroups();
}

void cltDevGroupItemInfo::DeleteGroup()
{
    // The group is emptied where it stands, so the indices of the others stay as they are.
    if (MonsterItemGroup* const group = GetGroup())
        *group = {};
    ListGroups();
    ChooseGroup();
}

// They stand in order of their levels.
MonsterItemGroup::Band* cltDevGroupItemInfo::InsertBand()
{
    MonsterItemGroup* const group = GetGroup();
    const int32_t wanted = NumberIn(*level);
    // Used levels stand at the front, so a used last one means that the group is full.
    if (!group || wanted < 1 || std::end(group->bands)[-1].level)
        return nullptr;
    // The last place is empty by now, so something is always found. With levels 10, 20, 30 and 20
    // wanted, it is the place of 30: an equal level goes behind the one that is there.
    MonsterItemGroup::Band* const place = std::ranges::find_if(
        group->bands, [&](const MonsterItemGroup::Band& band) { return !band.level || band.level > wanted; });
    // Moves the rest up by one. The ranges overlap, so it has to copy from the back.
    std::copy_backward(place, std::end(group->bands) - 1, std::end(group->bands));
    *place = { .level = wanted, .drops = {} };
    return place;
}

void cltDevGroupItemInfo::AddBand()
{
    InsertBand();
    // Levels may have moved, so ChooseGroup drops the old selection, which goes by index.
    ChooseGroup();
}

void cltDevGroupItemInfo::CopyBand()
{
    const MonsterItemGroup::Band* const chosen = GetBand();
    if (!chosen)
        return;
    // Copied by value, because InsertBand may move the chosen level: putting 15 before a chosen 20
    // shifts that one up, and the pointer would then show the new, empty level.
    const MonsterItemGroup::Band from = *chosen;
    if (MonsterItemGroup::Band* const copy = InsertBand())
        std::ranges::copy(from.drops, copy->drops);
    ChooseGroup();
}

void cltDevGroupItemInfo::DeleteBand()
{
    if (MonsterItemGroup::Band* const band = GetBand())
    {
        MonsterItemGroup& group = *GetGroup();
        // Closes the gap, so that used levels stay in front as InsertBand expects. The last place
        // is then emptied, or its level would stand there twice.
        std::copy(band + 1, std::end(group.bands), band);
        std::end(group.bands)[-1] = {};
    }
    ChooseGroup();
}

// --- Items -----------------------------------------------------------------------------------------------------------

void cltDevGroupItemInfo::AddItem()
{
    // The highest rate is 100%. Larger numbers are cut down and not refused: a rate of 12000
    // becomes 10000, a count of 15 becomes 10.
    constexpr int32_t highestRate = 10'000, mostItems = 10;
    MonsterItemGroup::Band* const band = GetBand();
    const DropEntry drop{ .unique = int32_t(ChosenValue(*items, 0)),
        .rate = std::min(NumberIn(*rate), highestRate),
        .max = std::min(NumberIn(*max), mostItems),
        .min = std::min(NumberIn(*min), mostItems) };
    // Takes the first empty place even when a drop is chosen, so an existing drop is never
    // overwritten here.
    DropEntry* const free = band ? std::ranges::find(band->drops, 0, &DropEntry::unique) : nullptr;
    if (!band || free == std::end(band->drops) || drop.unique < 1 || drop.rate < 0 || drop.max < 1 || drop.min < 1)
        return;
    *free = drop;
    // Not just ListItems, since the sum of the rates in the level's row has changed too.
    ListBands();
}

void cltDevGroupItemInfo::DeleteItem()
{
    MonsterItemGroup::Band* const band = GetBand();
    const auto chosen = ChosenValue(*drops);
    if (!band || chosen < 0)
        return;
    // The later drops move down by one, and the selection is cleared because its index now means
    // the next drop.
    std::copy(band->drops + chosen + 1, std::end(band->drops), band->drops + chosen);
    std::end(band->drops)[-1] = { .min = 0 };
    drops->ClearSelection();
    ListBands();
}

void cltDevGroupItemInfo::ShowItem()
{
    const MonsterItemGroup::Band* const band = GetBand();
    const auto chosen = ChosenValue(*drops);
    if (!band || chosen < 0)
        return;
    const DropEntry& drop = band->drops[chosen];
    // The order matters: the type decides which items are filled in, and only then can the item be
    // found among them.
    SelectByValue(*types, int32_t(pclLogic->GetItemManager().GetItemTypeIndex(drop.unique)));
    FillItemsOfType(*items, ItemClass(ChosenValue(*types)));
    SelectByValue(*items, drop.unique);
    PutNumber(*rate, drop.rate);
    PutNumber(*min, drop.min);
    PutNumber(*max, drop.max);
    Explain();
}

void cltDevGroupItemInfo::ChooseType()
{
    FillItemsOfType(*items, ItemClass(ChosenValue(*types)));
    Explain();
}

void cltDevGroupItemInfo::Explain()
{
    char16_t text[1024];
    // Without an item or an explanation the box keeps its former text.
    if (const auto item = int32_t(ChosenValue(*items, 0));
        item > 0 && pclLogic->GetItemManager().MakeExplanationOfUnique({ item }, text, std::size(text)))
        explanation->SetText(text);
}

// --- Files -----------------------------------------------------------------------------------------------------------

void cltDevGroupItemInfo::Save()
{
    // This only warns; the file is written all the same. AddItem refuses counts below 1, so such a
    // drop comes from the loaded table.
    for (int32_t i = 0; i < GroupItemTable::kGroups; i++)
        for (const MonsterItemGroup::Band& band : table.Get(i)->bands)
            for (const DropEntry& drop : band.drops)
                if (drop.unique && std::min(drop.min, drop.max) < 1)
                    ShowMessageBoxF(u"GroupItemError", u"Item Num=0, GN=%s, Lv=%d, %d",
                        GroupItemTable::NameOf(*table.Get(i)), band.level, drop.unique);
    const bool asText = platform::AskYesNo(u"알림", u"ndt파일로 출력 하시겠습니까?"); // either answer writes a file
    // Yes writes the text form, which OnOpen reads, and No the binary one.
    Write(asText ? GroupItemTable::Form::Text : GroupItemTable::Form::Binary);
}

void cltDevGroupItemInfo::Write(GroupItemTable::Form form)
{
    // A failed save shows nothing and leaves the old text in the box.
    if (table.Save(form))
        explanation->SetText(GameMasterText(291).Get());
}
