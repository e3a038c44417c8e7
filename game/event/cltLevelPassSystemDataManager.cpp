/*
 * Reads two tables into maps when it is constructed: the steps by pass and then by step number,
 * the items by their unique number. The lookups give out pointers into these maps, so loading a
 * table again makes the pointers taken from it before invalid.
 */
#include "game/event/cltLevelPassSystemDataManager.h"

#include "base/ReadTable.h"
#include "game/common/Language.h"
#include "platform/Prompt.h"

#include <algorithm>

cltLevelPassSystemDataManager::cltLevelPassSystemDataManager()
{
    LoadTable();
    LoadItemTable();
}

bool cltLevelPassSystemDataManager::LoadTable()
{
    int32_t pass;
    LevelPassStep row;
    const auto add = [&]
    {
        // The first row of a step stays, since emplace does not overwrite; a repeat only brings up
        // the prompt. The same step number under another pass is no repeat.
        if (!passes[pass].emplace(row.step, row).second)
            platform::ShowPrompt(u"error", u"cltLevelPassSystemDataManager::LoadTable 동일한 인덱스가 있다.");
    };
    // Without this, a second load would report every row as a repeat and keep the old values.
    passes.clear();
    return ReadTable(
        LanguagePath(u"PassSystem/LevelPass.ndt"), nullptr, add, pass, row.step, row.level, row.item, row.count);
}

bool cltLevelPassSystemDataManager::LoadItemTable()
{
    int32_t unique;
    LevelPassItem row;
    const auto add = [&]
    {
        if (!items.emplace(unique, row).second)
            platform::ShowPrompt(
                u"error", u"cltLevelPassSystemDataManager::LoadItemTable 동일한 아이템 유니크가 있다.");
    };
    items.clear();
    return ReadTable(LanguagePath(u"PassSystem/PassItems.ndt"), nullptr, add, unique, row.pass, row.unused, row.name);
}

const cltLevelPassSystemDataManager::Steps* cltLevelPassSystemDataManager::GetPassRecord(int32_t pass) const
{
    const auto found = passes.find(pass);
    return found == passes.end() ? nullptr : &found->second;
}

const LevelPassStep* cltLevelPassSystemDataManager::GetStepRow(int32_t pass, int32_t step) const
{
    const Steps* const steps = GetPassRecord(pass);
    // The empty iterator only gives both branches one type. It is never compared, because steps is
    // tested first below.
    const auto found = steps ? steps->find(int16_t(step)) : Steps::const_iterator();
    return steps && found != steps->end() ? &found->second : nullptr;
}

const LevelPassItem* cltLevelPassSystemDataManager::GetItem(int32_t unique) const
{
    const auto found = items.find(unique);
    return found == items.end() ? nullptr : &found->second;
}

const LevelPassItem* cltLevelPassSystemDataManager::FindItemOf(int32_t pass) const
{
    // The map is walked in order of the unique number, so of several items for one pass the lowest
    // is found.
    const auto found = std::ranges::find_if(items, [&](const auto& item) { return item.second.pass == pass; });
    return found == items.end() ? nullptr : &found->second;
}
