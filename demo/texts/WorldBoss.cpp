/*
 * Gives the words for the fight against a great foe and for the list of those who hurt him most.
 */
#include "demo/texts/DemoText.h"

// In 6914 the life is a %s like the name, so the number must already be text when it is filled in.
// Unlike in Windows.cpp, \r\n is a real line break here.
DEMO_TEXTS(WorldBoss, { 8, 33006, u"Who hurt him most" }, { 8, 33016, u"Of all time" }, { 8, 6948, u"Somebody" },
    { 8, 6914, u"%s: %s life\r\nRight click: who hurt him most" }, { 8, 6908, u"His guards hold their shields up" },
    { 8, 6909, u"The hall is burning" }, { 8, 6910, u"The fallen rise" }, { 8, 6911, u"Poison drips from the walls" },
    { 8, 6912, u"The king wears his crown" }, { 8, 6949, u"The stars are with you" },
    { 7, 3648, u"%s has beaten %s!" });
