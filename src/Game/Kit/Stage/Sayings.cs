namespace Pipkin.Kit;

/// <summary>What a child hears again and again is said in other words each time.</summary>
public static class Sayings
{
    static readonly Sound[][] alike =
    [
        [Voices.ChooseOne, Voices.WhichOne, Voices.PickOne],
        [Voices.PutItIn, Voices.DropItIn, Voices.InItGoes],
        [Voices.DecorateIt, Voices.MakeItPretty, Voices.WhatElse],
        [Voices.LetsGoOn, Voices.WhatsNext, Voices.OnWeGo],
    ];

    /// <summary>All that means the same as these words, and they themselves.</summary>
    public static Sound[] Like(Sound words) => Array.Find(alike, group => group.Contains(words)) ?? [words];
}
