// What windows of booty and hunts say.
#include "demo/texts/DemoText.h"

// Each entry joins two numbers to a UTF-16 text. The captions share the first number 8 and run
// from 40158 to 40174 without a gap. The nearby 40138 to 40144 and 40148 to 40153 belong to other
// tables.
DEMO_TEXTS(BootyCaptions, { 8, 40158, u"Booty" }, { 8, 40159, u"Choose a stake, and try your luck." },
    { 8, 40160, u"Take all" }, { 8, 40161, u"The hunt's reward" }, { 8, 40162, u"What they bring home" },
    { 8, 40163, u"Who gets it first" }, { 8, 40164, u"My squad" }, { 8, 40165, u"Those at home" },
    { 8, 40166, u"He comes along" }, { 8, 40167, u"What he does" }, { 8, 40168, u"He shall help me" },
    { 8, 40169, u"Standing orders" }, { 8, 40170, u"Order" },
    { 8, 40171, u"The squad keeps to them while it fights by itself." }, { 8, 40172, u"How the house is led" },
    { 8, 40173, u"Who could work here" }, { 8, 40174, u"Choose somebody of your squad." });

// The second numbers do not rise down the list: 4511 stands before 935. An entry's place therefore
// says nothing about its number.
DEMO_TEXTS(BootySayings, { 8, 2875, u"Everybody works" }, { 8, 2876, u"Everybody rests at night" },
    { 8, 2877, u"Guests first" }, { 8, 2912, u"Employ" }, { 8, 2916, u"Can he?" }, { 8, 2917, u"About him" },
    { 8, 4511, u"Where they hunt" }, { 8, 935, u"Fight the nearest first" }, { 8, 936, u"Stay together" },
    { 8, 937, u"Heal who is hurt" });
