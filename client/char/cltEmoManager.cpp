/*
 * Reads the gestures and emoticons from two tables, sends the player's wish to use them, and shows
 * emoticons over characters. The constructor fills `entries`, where a row is found by table and
 * id; the later methods look rows up through Find, which gives null for anything unknown. Request
 * only sends emoticons, while gestures go on to ToggleState, Search or the fishing dialog
 * according to their processing. Showing is a separate path: Play hands emoticons to ShowOver,
 * which registers the model at first use and remembers that in the entry.
 */
#include "game/char/cltEmoManager.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "dialogs/world/CFFishDlg.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/world/cltEffectManager.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "net/records/Battle.h"
#include "net/records/GestureRequests.h"
#include "present/cltTutorialManager.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <iterator>

namespace
{
    struct Key
    {
        std::u16string_view name;
        int32_t value;
    };
    constexpr Key kGestureIds[] = { { u"ANIMATION_SIT", 0 }, { u"ANIMATION_ALLSEARCH", 1 }, { u"ANIMATION_MAKE", 2 },
        { u"ANIMATION_FISH", 3 } };
    // Indexed by gesture id, so it must keep step with kGestureIds: ANIMATION_SIT has id 0 and
    // category 1, ANIMATION_ALLSEARCH id 1 and category 0. RequestState sends the category, not
    // the id.
    constexpr int32_t kCategories[] = { 1, 0, 2, 3 };
    constexpr Key kProcessings[] = { { u"PROCESSING_INNERSTATE", 0 }, { u"PROCESSING_ALLSERCH", 1 },
        { u"PROCESSING_DIALOG", 2 } };
    // The values are bits to be joined, and ALIGN_CENTER is already such a union: 34 = 2 + 32,
    // ALIGN_HCENTER with ALIGN_VCENTER.
    constexpr Key kPlaces[] = { { u"ALIGN_LEFT", 1 }, { u"ALIGN_HCENTER", 2 }, { u"ALIGN_RIGHT", 4 },
        { u"ALIGN_TOP", 16 }, { u"ALIGN_VCENTER", 32 }, { u"ALIGN_BOTTOM", 64 }, { u"ALIGN_CENTER", 34 },
        { u"ALWAYS_FACE_CAMERA", 256 }, { u"PLAY_ONCE", 512 }, { u"USE_PARENT_SCALE", 1024 },
        { u"KEEP_ORIGINAL_SCALE", 2048 }, { u"INDEPENDENT_ROTATE", 4096 }, { u"CAN_BE_DUPLICATED", 8192 },
        { u"IGNORE_PARENT_ZOFFSET", 16384 }, { u"DECAL", 32768 } };
    // The position in this list is the emoticon's id, from SMILE = 0 to RAIN = 25, and this id
    // goes into the request to the server. Inserting or reordering would shift the ids; kEntries
    // must stay above the highest one.
    constexpr std::u16string_view kEmoticonIds[] = { u"SMILE", u"CRYING", u"HAPPY", u"HOUSE_EXPERTDOWN",
        u"HOUSE_EXPERTUP", u"HOUSE_EXPERTWARNING", u"HOUSE_ENERGYDOWN", u"HOUSE_ENERGYUP", u"HOUSE_ENERGYWARNING",
        u"HOUSE_FRIENDLYDOWN", u"HOUSE_FRIENDLYUP", u"HOUSE_FRIENDLYWARNING", u"HOUSE_TOTALWARNING",
        u"HOUSE_GOODEYE_FAIL", u"HOUSE_GOODEYE_SUCCESS", u"HOUSE_CONDITIONBAD", u"HOUSE_CONDITIONGOOD",
        u"HOUSE_CONDITIONNORMAL", u"HOUSE_SAYDEFAULT", u"HOUSE_SAYGIFT", u"HOUSE_STATEENERGY", u"HOUSE_STATEEXPERT",
        u"HOUSE_STATEFRIENDLY", u"HOUSE_PARTYKONG_CHANGE", u"HOUSE_NEWREPLY", u"RAIN" };
}

// The caller chooses what an unknown word gives: -1 lets a loader skip the row, 0 adds no flag.
static int32_t Find(std::span<const Key> keys, std::u16string_view name, int32_t unknown)
{
    const auto found = std::ranges::find_if(keys, [&](const Key& key) { return EqualNoCase(key.name, name); });
    return found == keys.end() ? unknown : found->value;
}

static int32_t FindEmoticon(std::u16string_view name)
{
    constexpr std::u16string_view begin = u"EMOTICON_";
    // The length is tested first because the later substr would throw on a name shorter than the
    // prefix. "EMOTICON_CRYING" leaves "CRYING" and gives 1; the bare prefix matches nothing and
    // gives -1.
    if (name.size() < begin.size() || !EqualNoCase(name.substr(0, begin.size()), begin))
        return -1;
    const auto found = std::ranges::find_if(
        kEmoticonIds, [&](std::u16string_view each) { return EqualNoCase(each, name.substr(begin.size())); });
    return found == std::end(kEmoticonIds) ? -1 : int32_t(found - kEmoticonIds);
}

// --- Tables ----------------------------------------------------------------------------------------------------------

cltEmoManager::cltEmoManager()
{
    LoadEmoticons();
    LoadAnimations();
}

void cltEmoManager::LoadAnimations()
{
    std::u16string key, processing, sound;
    int32_t text;
    Entry row;
    // The variables are shared: ReadTable fills those listed after `add`, and `add` turns them
    // into an entry for each row. `row` is reused, so whatever is neither read nor set anew
    // carries over from the row before.
    const auto add = [&]
    {
        // The leading :: is needed, since inside the class plain Find means the member that looks
        // up entries.
        const int32_t id = ::Find(kGestureIds, key, -1);
        if (id < 0)
            return;
        row.isKnown = true;
        row.name = Left(GetText_Interface(text), 31);
        row.category = kCategories[id];
        // An unknown word does not drop the row; the gesture is kept with kNoProcessing.
        row.processing = uint8_t(::Find(kProcessings, processing, kNoProcessing));
        row.sound = FindEffectEventId(sound.c_str());
        entries[kGestures][size_t(id)] = row;
    };
    // The arguments stand in the order of the table's columns, so they must change together with
    // the file. kSkipCell holds the place of a column that is not used.
    ReadTable(u"./Emo/Animation.ndt", nullptr, add, key, text, row.value, row.values, row.startIcon, row.stopIcon,
        row.options[0], row.options[1], row.options[2], processing, kSkipCell, sound);
}

void cltEmoManager::LoadEmoticons()
{
    std::u16string key, places[3], sound;
    char model[32], file[128];
    int32_t text, offset[3];
    Entry row;
    const auto add = [&]
    {
        const int32_t id = FindEmoticon(key);
        if (id < 0)
            return;
        row.isKnown = true;
        row.name = Left(GetText_Item(text), 31);
        // Cleared by hand because `row` still holds the flags of the previous emoticon and the
        // loop below only adds bits.
        row.flags = 0;
        for (const std::u16string& place : places)
            row.flags |= uint32_t(::Find(kPlaces, place, 0));
        // An empty model name later makes ShowOver use a free object instead of hanging it on a
        // named node.
        row.model = EqualNoCase(std::string_view(model), "NULL") ? "" : model;
        row.file = file;
        row.sound = FindEffectEventId(sound.c_str());
        // The table gives whole tenths: 15 becomes 1.5.
        row.offset = { float(offset[0]) / 10, float(offset[1]) / 10, float(offset[2]) / 10 };
        entries[kEmoticons][size_t(id)] = row;
    };
    ReadTable(u"./Emo/Emoticon.ndt", nullptr, add, key, text, row.value, row.values, places[0], places[1], places[2],
        model, sound, row.options[0], row.options[1], row.options[2], offset, file);
}

const cltEmoManager::Entry* cltEmoManager::Find(int32_t table, int32_t id) const
{
    // The casts turn a negative number into a huge one, so a single comparison refuses both ends.
    // The -1 of FindAnimationByCategory can therefore be passed in and gives null.
    return uint32_t(table) < entries.size() && uint32_t(id) < kEntries && entries[size_t(table)][size_t(id)].isKnown
               ? &entries[size_t(table)][size_t(id)]
               : nullptr;
}

const char16_t* cltEmoManager::GetName(int32_t table, int32_t id) const
{
    const Entry* const entry = Find(table, id);
    return entry ? entry->name.c_str() : nullptr;
}

int32_t cltEmoManager::GetValue(int32_t table, int32_t id) const
{
    const Entry* const entry = Find(table, id);
    return entry ? entry->value : 0;
}

cltEmoManager::Range cltEmoManager::GetRange(int32_t table, int32_t id) const
{
    const Entry* const entry = Find(table, id);
    // An emoticon whose first value is not 0 gets an empty range, just like an unknown one;
    // gestures return both values as they are.
    if (!entry || (table == kEmoticons && entry->values[0] != 0))
        return {};
    return { entry->values[0], entry->values[1] };
}

int32_t cltEmoManager::GetOption(int32_t table, int32_t id, int32_t option) const
{
    const Entry* const entry = Find(table, id);
    // Table and id are checked here but the option is not: the caller must pass 0 to 2, the
    // columns that the loaders fill.
    return entry ? entry->options[option] : 0;
}

int32_t cltEmoManager::FindAnimationByCategory(int32_t category) const
{
    // The lowest id wins. Category 1 leads back to id 0, the reverse of kCategories.
    for (int32_t id = 0; id < kEntries; id++)
        if (Find(kGestures, id) && Find(kGestures, id)->category == category)
            return id;
    return -1;
}

bool cltEmoManager::IsOwned(cltPersonInfoChild* person, int32_t table, int32_t id) const
{
    // The last id, kEntries - 1, is refused too, so it never counts as owned.
    if (!person || id < 0 || id >= kEntries - 1)
        return false;
    const cltPersonInfo::EmoMasks& masks = person->GetEmoMasks();
    // Each id has one bit in the mask: a mask of 5, binary 101, owns ids 0 and 2. A table that is
    // neither of the two gets mask 0 and owns nothing.
    return (table == kEmoticons ? masks.emoticons : table == kGestures ? masks.animations : 0) >> id & 1;
}

// --- Asking ----------------------------------------------------------------------------------------------------------

void cltEmoManager::Request(CharSlot slot, int32_t table, int32_t id, bool on)
{
    constexpr int32_t fish = 3, notHere = 1594;
    cltCharClient *const own = FindOwnChar(), *const character = FindCharacter(slot);
    const Entry* const entry = Find(table, id);
    if (!own || !character || !entry)
        return;
    if (table == kEmoticons)
    {
        // Switching on is always sent, switching off only if the own character shows that very
        // emoticon. The own character sends the message, while the id in it names the one it is
        // meant for.
        if (on || id == own->GetEmoticon())
            own->SendMsg(cltMsg(GAMEMSG_REQUEST_PERSON_SETEMO,
                EmoticonRequest{ .charId = character->GetCharUnique(), .emoticon = int16_t(id), .on = on }));
        return;
    }
    switch (entry->processing)
    {
        case kState: ToggleState(*character, *entry); break;
        case kSearch: Search(*character, *entry); break;
        case kDialog:
        {
            // Of the gestures with a dialog only id 3, ANIMATION_FISH, does anything, and not
            // while its dialog is already open.
            if (id != fish || IsSwitchedOff(LIMIT_FISH) || pclClient->GetDialog(CFFishDlg::kId))
                break;
            if (character->IsOnSpecialMap())
                pclClient->OpenDialog(CFFishDlg::kId);
            else
                CDialogInterface::Tell(NotifyText(notHere), kLineWhite);
            break;
        }
        default: break;
    }
}

void cltEmoManager::ToggleState(cltCharClient& character, const Entry& gesture)
{
    const auto state = int32_t(character.GetStatus().motion);
    // Any running state is ended first, even if another gesture is asked for: who sits (state 1)
    // and chooses ANIMATION_MAKE only stops sitting and has to ask again.
    const bool begins = state == 0;
    // When ending, the icon comes from the running gesture, found by its category, and not from
    // the one just chosen.
    const Entry* const shown = begins ? &gesture : Find(kGestures, FindAnimationByCategory(state));
    // -1 stands for no icon, also when no known gesture has the running category.
    if (const int32_t icon = !shown ? -1 : begins ? shown->startIcon : shown->stopIcon; icon >= 0)
        pclClient->ShowOrderScreenFrame(icon);
    RequestState(character, begins ? gesture.category : 0);
    constexpr int32_t sits = 1;
    constexpr int8_t satDown = 10; // early quests ask for it
    // Queued only on sitting down; getting up sends just the state 0.
    if (begins && gesture.category == sits)
        character.QueueCommand({ .type = satDown, .size = 4 });
}

void cltEmoManager::ToggleState(cltCharClient& character, int32_t gesture)
{
    if (const Entry* const entry = Find(kGestures, gesture))
        ToggleState(character, *entry);
}

void cltEmoManager::RequestState(cltCharCommon& character, int32_t state)
{
    character.SendMsg(cltMsg(GAMEMSG_REQUEST_PERSON_SETINNERSTATUSMOTION,
        StateRequest{ .charId = character.GetCharUnique(), .state = state }));
    // Notes only what was asked for. ToggleState goes by `motion`, which is not changed here.
    character.SetRequestedState(state);
}

// Somewhere near something may be hidden; only in a battle does the search mean anything.
void cltEmoManager::Search(cltCharClient& character, const Entry& gesture)
{
    constexpr uint32_t pause = 500;
    constexpr int32_t searching = 351, nothingHere = 380, trigger = 4;
    constexpr int8_t searched = 11;
    constexpr auto searches = BattleOrderKind(7);
    const uint32_t now = pclLogic->GetClock();
    // Unsigned subtraction stays right when the clock wraps round. After a search at 1000 one at
    // 1400 is dropped and one at 1500 goes through; 0 means that there was none yet.
    if (lastSearch != 0 && now - lastSearch < pause)
        return;
    // Set before the battle test, so the notice outside a battle is held back by the same pause.
    lastSearch = now;
    // A negative room index means that the character is in no battle; then the notice is all that
    // happens.
    if (character.GetBattleRoomIndex() < 0)
        return CDialogInterface::Tell(NotifyText(nothingHere));
    if (gesture.startIcon >= 0)
        pclClient->ShowOrderScreenFrame(gesture.startIcon);
    character.QueueCommand({ .type = searched, .size = 4 });
    pclClient->GetTutorial().CheckTrigger(trigger);
    CDialogInterface::Tell(NotifyText(searching));
    character.SendMsg(
        cltMsg(kRequestBattleOrder, BattleOrderRequest{ .kind = searches, .charId = character.GetCharUnique() }));
}

// --- Showing ---------------------------------------------------------------------------------------------------------

void cltEmoManager::Play(cltCharClient* character, int32_t table, int32_t id, bool on)
{
    // Gestures are passed over without a word; only emoticons are shown this way.
    if (character && table == kEmoticons)
        ShowOver(character->GetChar3DKey(), id, on);
}

void cltEmoManager::ShowOver(const Char3DKey& figure, int32_t id, bool on)
{
    NCharManager* const world = FiguresOf(figure);
    if (!Find(kEmoticons, id) || !world)
        return;
    // Taken as a changeable reference, unlike the result of Find, because isLoaded is written
    // below.
    Entry& entry = entries[kEmoticons][size_t(id)];
    NCharManager& figures = *world;
    // Registered when first shown. If that fails, isLoaded stays false and the next call tries
    // again; an entry with neither flags nor model is not registered and so never appears.
    if (!entry.isLoaded && (entry.flags != 0 || !entry.model.empty()))
        entry.isLoaded = figures.RegisterCharModel(id, entry.file.c_str(), entry.offset, entry.flags);
    if (!entry.isLoaded)
        return;
    if (entry.model.empty())
        figures.ShowFreeObject(figure, id, on);
    else // it hangs on that part of him
        figures.ShowFreeObjectAtNode(figure, id, entry.model.c_str(), on);
    // The sound belongs to the appearing, not to the vanishing, and a negative id means that there
    // is none.
    if (on && entry.sound >= 0)
        pclClient->QueueEffectSound(int16_t(entry.sound));
}
