using System.Globalization;
using Pipkin.Games;
namespace Pipkin.Services;

/// <summary>Nineteen games stand in a chain: whoever finishes one for the first time finds the next one open. A present opens any of them.</summary>
public sealed class Locks(IReadOnlyList<Entry> games, StoredValues values, TimeProvider time)
{
    const double LongBreak = 60;                     // minutes
    const int ChainKeys = 61;
    const string LastPlayTime = "LastPlayTime";
    const string House = "PanCakeMode", AnyHouse = "RewardComplete_UnlockPanCakeMode";
    const int ForGood = 2;

    /// <summary>Each place's mark that its game was finished once.</summary>
    static readonly string[] onceKeys =
    [
        "pen", "milkshake1", "cupcake", "sandwich", "fries", "donut", "burger1", "macroni1", "cak", "pijja1",
        "ice", "burger2", "soup", "piee", "pijja", "salmon", "cake", "sushi", "pasta",
    ];

    /// <summary>What a child has seen open stays so for its visit, whatever the stored values say.</summary>
    readonly HashSet<Entry> seenOpen = [];

    /// <summary>Some game was played, in this launch or an earlier one.</summary>
    public bool HasPlayed => values.Texts.Has(LastPlayTime);

    /// <summary>Whoever begins finds the first of the chain open.</summary>
    public bool IsOpen(Entry game) =>
        game.Place is not { } place || place == 1 || seenOpen.Contains(game) || Is(ChainKey(place)) || Is(PresentKey(game));

    /// <summary>The child has opened the present that the game was wrapped in.</summary>
    public void OpenPresent(Entry game) => values.Ints.Set(PresentKey(game), 1);

    /// <summary>The Pancake Maker's house is wrapped as well, until a child has opened it once.</summary>
    public bool IsHouseOpen => values.Ints.Get(House, 0) == ForGood;

    public void OpenHouse()
    {
        values.Ints.Set(AnyHouse, 1);
        values.Ints.Set(House, ForGood);
    }

    /// <summary>Called at the end of every game that was played to its end.</summary>
    public void Finish(Entry game)
    {
        if (game.Place is not { } place || Is(onceKeys[place - 1])) return;
        values.Ints.Set(ChainKey(place + 1), 1);     // first: whatever happens between the two, the next game opens
        values.Ints.Set(onceKeys[place - 1], 1);
    }

    /// <summary>Called when the selection screen closes: what it has shown open is closed at the next launch.</summary>
    public void CloseAgain()
    {
        foreach (var game in games)
        {
            if (game.Place is not { } place) continue;
            if (IsOpen(game)) seenOpen.Add(game);
            values.Ints.Delete(ChainKey(place));
            values.Ints.Delete(PresentKey(game));
        }
    }

    /// <summary>Called when a game begins: after a long break the chain begins anew, but what the child has just opened stays open.</summary>
    public void CheckLastPlayTime(Entry? playing)
    {
        if (!DateTimeOffset.TryParse(values.Texts.Get(LastPlayTime, ""), CultureInfo.InvariantCulture, out var last)) return;
        if ((time.GetLocalNow() - last).TotalMinutes < LongBreak) return;
        for (var place = 1; place <= ChainKeys; place++) values.Ints.Delete(ChainKey(place));
        seenOpen.RemoveWhere(game => game != playing);
    }

    /// <summary>Called when a game's scene ends, and when the player leaves the program during a game.</summary>
    public void KeepLastPlayTime() => values.Texts.Set(LastPlayTime, time.GetLocalNow().ToString("O"));

    bool Is(string key) => values.Ints.Get(key, 0) == 1;
    static string ChainKey(int place) => $"Unlock_Item{place}";
    static string PresentKey(Entry game) => $"Unlock_Item2{game.Name}{game.Place}";
}
