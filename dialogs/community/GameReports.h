// Files that game masters have written: who is around, what monsters carry, and where everybody stands.
#pragma once

void WriteCharacterList();
void WriteKindLists();
