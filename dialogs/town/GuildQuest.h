// The quest that a guild, or the village which it owns, has for who carries an order for one.
#pragma once

#include <cstdint>

enum class GuildQuest : int32_t
{
    OfVillage = 1,
    OfGuild = 2,
};

struct QuestOrder
{
    int32_t item = 0; // 0: none for his level
    bool isThere = false;
};

bool HasGuildQuest(); // one is under way
QuestOrder FindQuestOrder();
void BeginOrEndGuildQuest(GuildQuest quest, int32_t village, bool ends); // as the player was asked
