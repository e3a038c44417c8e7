#pragma once

class cltSolInfo;

const cltSolInfo* FindShownHunter(); // of the player's house, whose equipment he looks at; null: nobody's
