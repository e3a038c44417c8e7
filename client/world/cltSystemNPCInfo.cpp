/*
 * Gives characters of the world their functions, such as offering quests, from a table file, and
 * carries those functions out on a click. Load fills givers and marks the character kinds with
 * flags. OnNPCClick then shows a notice, runs the only function directly or opens the menu, which
 * FillMenu fills. Both ways of running a function go by the rows of kFunctions, where each
 * function has its reader, its menu line and its action. Whether the player may take a quest is
 * asked again at the time of use, as his state can change after loading.
 */
#include "game/world/cltSystemNPCInfo.h"

#include "base/NDataLoader.h"
#include "base/Strings.h"
#include "core/Format.h"
#include "dialogs/quest/CFNewQuestDlg.h"
#include "dialogs/quest/CFQuestLimitNotifyDlg.h"
#include "dialogs/world/CFSystemNPCDlg.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfoSet.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/quest/cltQuestManagerOld.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <iterator>
#include <string>

cltSystemNPCInfo& GetSystemNPCInfo()
{
    static cltSystemNPCInfo info;
    return info;
}

struct cltSystemNPCInfo::FunctionKind
{
    int32_t id;
    const char16_t* name;                                        // in the table
    KindFlag flag;                                               // that its character gets
    int32_t (*readParameter)(const char16_t* text);              // below 0: unknown
    bool (*makeLine)(int32_t parameter, CDUIListBoxItem& line);  // null: not in the menu
    bool (*run)(int32_t kind, int32_t parameter, int32_t value); // true: the menu closes
};

static constexpr int32_t kQuest = 1, kEnchant = 2;

static int32_t ReadQuest(const char16_t* form) { return pclClient->GetQuestManager().FindQuestNumberByForm(form); }

static int32_t ReadNumber(const char16_t* text) { return int32_t(ParseInteger(text)); }

// Without an own character no quest is allowed.
static bool MayTake(const cltCharClient* self, int32_t quest)
{
    return self && pclClient->GetQuestManager().IsKindAllowedForQuest(quest, self->GetKind(), self->GetJumping() == 1);
}

// A row without makeLine and run, like ENCHANT, only sets its flag: it gets no line in the menu,
// and running it does nothing.
const cltSystemNPCInfo::FunctionKind cltSystemNPCInfo::kFunctions[] = {
    { kQuest, u"QUEST", KindFlag::QUESTNPC, ReadQuest, MakeQuestLine, StartQuest },
    { kEnchant, u"ENCHANT", KindFlag::MERCHANTNPC, ReadNumber, nullptr, nullptr },
};

const cltSystemNPCInfo::FunctionKind* cltSystemNPCInfo::FindFunction(int32_t id)
{
    const auto found = std::ranges::find(kFunctions, id, &FunctionKind::id);
    return found == std::end(kFunctions) ? nullptr : found;
}

const cltSystemNPCInfo::Giver* cltSystemNPCInfo::Find(int32_t kind) const
{
    const auto found = std::ranges::find(givers, kind, &Giver::kind); // the first of a kind counts
    return found == givers.end() ? nullptr : &*found;
}

// --- The table: for each character its key, a line with the number of its functions and its greeting, the functions
// ---

bool cltSystemNPCInfo::Load(bool check)
{
    cltKindInfoSet& kinds = pclClient->GetKindInfoSet();
    // Takes back the flags of an earlier load, which has to happen before givers is emptied.
    // giver.flags holds only bits that Load itself added, so flags a kind had from elsewhere stay.
    for (const Giver& giver : givers)
        if (cltKindInfo* const kind = kinds.GetKindInfo(giver.kind))
            kind->RemoveAtbFlags(giver.flags);
    givers.clear();
    NDataLoader table;
    if (!table.LoadFile(u"CharInfo\\SystemNPCInfo.ndt") || !table.FindDataBegin())
        return false;
    table.SkipLines(2);
    const cltCharClient* const self = FindOwnChar();
    char16_t key[128], name[128], argument[128];
    while (table.ReadRow(key))
    {
        cltKindInfo* const kind = kinds.GetKindInfo(kinds.FindKindIndexByWideCode(key));
        if (!kind)
            continue;
        int32_t count, text, value;
        if (!table.ReadRow(count, text))
            break;
        if (count < 1)
            continue;
        Giver giver{ .kind = kind->GetKind(), .text = text };
        // Each round reads a row before judging it, so a skipped function does not shift the ones
        // after it.
        for (int32_t i = 0; i < count && table.ReadRow(name, argument, value); i++)
        {
            const auto function = std::ranges::find_if(
                kFunctions, [&](const FunctionKind& one) { return std::u16string_view(one.name) == name; });
            if (function == std::end(kFunctions))
                continue;
            const int32_t parameter = function->readParameter(argument);
            // A parameter below 0 is still accepted if the limit manager knows the argument. With
            // check set, quests the player may not take are left out, which means every quest
            // while there is no own character.
            if ((parameter < 0 && pclClient->GetLimitManager().FindQuestLimit(argument) < 0) ||
                (check && function->id == kQuest && !MayTake(self, parameter)))
                continue;
            // Has to run before AddAtbFlag, or the new bit would look as if the kind had always
            // had it and would never be taken back. If the kind already has the bit, nothing is
            // noted and the next Load leaves it alone.
            giver.flags |= uint64_t(function->flag) & ~kind->GetAtbFlags();
            kind->AddAtbFlag(function->flag);
            giver.functions.push_back({ function->id, parameter, value });
        }
        table.SkipLines(1);
        // Characters whose functions were all skipped are kept too; a click on them leads to the
        // notice in OnNPCClick.
        givers.push_back(std::move(giver));
    }
    return true;
}

// --- Questions -------------------------------------------------------------------------------------------------------

const char16_t* cltSystemNPCInfo::GetKindText(int32_t kind) const
{
    const Giver* const giver = Find(kind);
    return giver ? GetText_TextmgrNPC(giver->text) : nullptr;
}

// Returns only the quests the player may take now, even if Load kept others.
std::vector<int32_t> cltSystemNPCInfo::GetQuests(int32_t kind) const
{
    std::vector<int32_t> quests;
    const Giver* const giver = Find(kind);
    const cltCharClient* const self = FindOwnChar();
    if (giver)
        for (const Function& function : giver->functions)
            if (function.id == kQuest && MayTake(self, function.parameter))
                quests.push_back(function.parameter);
    return quests;
}

// Returns the first character with the quest, whether or not the player may take it, and 0 if
// there is none.
int32_t cltSystemNPCInfo::FindQuestGiver(int32_t quest) const
{
    const auto found = std::ranges::find_if(givers,
        [&](const Giver& giver)
        {
            return std::ranges::any_of(giver.functions,
                [&](const Function& function) { return function.id == kQuest && function.parameter == quest; });
        });
    return found == givers.end() ? 0 : found->kind;
}

// --- The click and the menu ------------------------------------------------------------------------------------------

static void PlayGreeting(int32_t kind)
{
    if (const cltKindInfo* const info = FindKindInfo(kind))
        pclClient->QueueEffectSound(int16_t(info->GetSoundEvent(kindvoice::kGreets)));
}

void cltSystemNPCInfo::OnNPCClick(int32_t kind, int32_t value)
{
    const Giver* const giver = Find(kind);
    if (!giver)
        return;
    if (giver->functions.empty())
        return ShowNothingToDo(kind);
    // A single function runs without a menu. It gets the value of the click, not the one read from
    // the table.
    if (giver->functions.size() == 1)
    {
        const Function only = giver->functions[0];
        RunFunction(only.id, kind, only.parameter, value);
        return;
    }
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFSystemNPCDlg>())
        dialog->SetSystemNpc(kind);
    PlayGreeting(kind);
}

// Returns false only without a list box. A kind without functions still gives true and an empty
// list.
bool cltSystemNPCInfo::FillMenu(int32_t kind, CDUIListBox* listBox)
{
    if (!listBox)
        return false;
    listBox->RemoveAllItems();
    if (const Giver* const giver = Find(kind))
        for (const Function& function : giver->functions)
        {
            CDUIListBoxItem line;
            // Load stores only ids that come from kFunctions, so the row is found and known needs
            // no null test.
            const FunctionKind* const known = FindFunction(function.id);
            if (!known->makeLine || !known->makeLine(function.parameter, line))
                continue;
            // The line carries the function's id and parameter, the two numbers that RunFunction
            // needs besides the kind and the value.
            line.SetUserValue(0, function.id);
            line.SetUserValue(1, function.parameter);
            listBox->AddItem(line);
        }
    return true;
}

// Returns 0 only for an unknown id. 1 does not mean success: it also comes back when the row has
// no action or the action refused.
int32_t cltSystemNPCInfo::RunFunction(int32_t id, int32_t kind, int32_t parameter, int32_t value)
{
    const FunctionKind* const function = FindFunction(id);
    if (!function)
        return 0;
    if (function->run && function->run(kind, parameter, value))
        pclClient->CloseDialog(CFSystemNPCDlg::kId);
    return 1;
}

// False keeps the quest out of the menu, when it has no title or no state to show. State 3 gives
// "[Q] title(remark)" with text 1510 as the remark; states whose remark is 0 have no brackets.
// States beyond 4 look like 4, those below 0 like 0.
bool cltSystemNPCInfo::MakeQuestLine(int32_t quest, CDUIListBoxItem& line)
{
    static constexpr struct
    {
        Color color;
        int32_t remark; // in the Interface table
    } states[] = { { 0xff888888, 0 }, { 0xff5bc1ec, 0 }, { 0xfffff000, 729 }, { 0xff29ff06, 1510 }, { 0xffff9416, 0 } };
    cltQuestManagerOld& quests = pclClient->GetQuestManager();
    const char16_t* const title = quests.GetQuestTitle(quest);
    int32_t state;
    if (!title || !quests.GetQuestStateForDialog(quest, FindOwnChar(), state))
        return false;
    const auto& look = states[std::clamp(state, 0, 4)];
    std::u16string text = Format(u"[Q] %s", title);
    if (look.remark)
        text += Format(u"(%s)", GetText_Interface(look.remark));
    line.SetColumnText(0, text);
    line.SetColor(look.color);
    return true;
}

// True closes the menu, so a refused quest leaves it open beneath the notice. The character's
// greeting is played only if the quest has no voice to play.
bool cltSystemNPCInfo::StartQuest(int32_t kind, int32_t quest, int32_t value)
{
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return false;
    if (!MayTake(self, quest))
    {
        ShowNothingToDo(kind);
        return false;
    }
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFNewQuestDlg>())
        dialog->OpenForNpc(kind, quest, value != 0);
    if (!pclClient->GetQuestManager().PlayQuestVoice())
        PlayGreeting(kind);
    return true;
}

void cltSystemNPCInfo::ShowNothingToDo(int32_t kind)
{
    // An open notice stays as it is, even if it belongs to another character.
    if (pclClient->GetDialog(CFQuestLimitNotifyDlg::kId))
        return;
    auto* const notice = pclClient->GetOrOpenDialog<CFQuestLimitNotifyDlg>();
    if (!notice)
        return;
    const int32_t greeting = pclClient->GetQuestManager().GetNPCGreeting(kind);
    notice->SetNpc(kind);
    // A greeting below 0 means there is none for this kind, and text 1 takes its place.
    notice->SetTextId(greeting < 0 ? 1 : greeting);
}
