namespace Pipkin.Kit;

/// <summary>A few looks of the same thing to work with. Some wait behind a present, and what was found in one stays.</summary>
public sealed class Equipment
{
    readonly App app;
    readonly Tray tray;
    readonly string key;
    readonly string[] locks;

    /// <param name="key">Under this name the last choice is remembered.</param>
    /// <param name="locks">The names for the presents of the second look, the third...</param>
    public Equipment(Panel panel, App app, string key, string[] locks, IReadOnlyList<Picture> looks, float x = 0, float y = -190, float size = 260)
    {
        (this.app, this.key, this.locks, tray) = (app, key, locks, new(panel, looks, y, size, x));
        foreach (var (i, name) in locks.Index())
            if (app.Backstage.Stored.Ints.Get(name, 0) != 1) tray.Choices[i + 1].Lock();
    }

    TrayChoice Last => tray.Choices[app.Backstage.Stored.Ints.Get(key, 0, 0, tray.Choices.Count - 1)];

    /// <summary>The child takes one: its number, from 0.</summary>
    public async Task<int> Choose()
    {
        await tray.Open();
        var choice = await OneOf(tray.Choices, Last).Pressed().Saying(Voices.ChooseOne);
        choice.Unwrap();
        app.Backstage.Stored.Ints.Set(key, choice.Index);
        if (choice.Index > 0 && choice.Index <= locks.Length) app.Backstage.Stored.Ints.Set(locks[choice.Index - 1], 1);
        await tray.Close();
        return choice.Index;
    }
}
