/*
 * Starts the table of quest forms with an empty list.
 */
#include "game/char/QuestForms.h"

QuestFormTable::QuestFormTable() = default;
