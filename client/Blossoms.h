#pragma once

void ShowBlossoms(); // or ends them: they fall on some maps, and in villages that have the trees
