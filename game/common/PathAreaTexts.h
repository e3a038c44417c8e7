// The names of the parts of maps, for the world engine's list of them.
#pragma once

class NTextManager;

NTextManager& GetPathAreaTexts();
