// Who has set a greeting says it to those around him when he comes.
#pragma once

void AskForOwnGreeting(); // the server keeps it
