namespace Pipkin.Kit;

/// <summary>Something to work with, in several looks. The last choice comes first, and all but the first wait behind presents.</summary>
/// <param name="maker">Who works with it, and <paramref name="name"/> what it is, in the stored values: "CurrentBowlSelected_IceCream", "IceCreamBowlUnlocked_RewardIcon2".</param>
public sealed class Equipment<TLook>(string maker, string name, params TLook[] looks)
{
    /// <summary>How many are wrapped up.</summary>
    public int Presents { get; init; } = looks.Length - 1;

    /// <summary>Whether its presents have paper round them. A machine that others stand on would be buried.</summary>
    public bool HasPaper { private get; init; } = true;

    /// <summary>There is another one each time, and nobody asks the child to choose: it may.</summary>
    public bool ComesByItself { private get; init; }

    string Key => $"Current{name}Selected_{maker}";
    string Reward(int icon) => $"{maker}{name}Unlocked_RewardIcon{icon}";

    /// <summary>The one of last time stands there already, and works. This is at once as it was chosen on the tray, and the child may change its mind.</summary>
    /// <param name="picture">What one of them looks like on the tray.</param>
    public Task<Trying> TryOn(Thing thing, TrayLook tray, Func<TLook, Picture> picture, Action<TLook> wear) => TryOn((Panel)thing.Parent!, tray, picture, look =>
    {
        wear(look);
        return thing;
    });

    /// <summary>The same where the look decides what stands there.</summary>
    public Task<Trying> TryOn(Panel panel, TrayLook tray, Func<TLook, Picture> picture, Func<TLook, Thing> bring)
    {
        var places = new Tray(panel, [.. looks.Select(picture)], tray) { Key = Key };
        Alongside(bring(looks[((Game)panel.Scene).Stored.Choice(Key, looks.Length)]).PopUp());
        places.Lock([.. Enumerable.Range(2, Presents).Select(Reward)]);
        return places.TryOnBeside(choice => bring(looks[choice.Index]).PopUp());
    }

    /// <summary>The same without a tray: each answer to this brings the next one, out of its present if it was wrapped up. What has come already stays.</summary>
    public async Task<Trying> TryOn(Thing thing, Invitation<Thing> another, Action<TLook> wear)
    {
        const float arrival = 0.5f;
        var (stored, isKnown) = (((Game)thing.Scene).Stored, false);
        if (ComesByItself) Unwrap();
        wear(looks[stored.Choice(Key, looks.Length)]);
        if (!thing.IsVisible) Alongside(thing.PopUp());
        var trying = new Trying(tray: null, Allow(ComesByItself ? another.TakesBack() : another.Saying(Voices.ChooseOne).ShownFirst(() => !isKnown), Change));
        await After(arrival);                        // it is seen before anything else is asked
        return trying;

        async Task Change()
        {
            (isKnown, var isWrapped) = (true, Unwrap());
            wear(looks[stored.Choice(Key, looks.Length)]);
            var present = isWrapped && HasPaper ? new Present(thing, 0, 0, 1.4f * thing.Extent.Y) : null;
            await thing.PopUp();
            if (present is not null) Alongside(present.Open());
        }

        // The next one, and whether it was still wrapped up.
        bool Unwrap()
        {
            var next = (stored.Choice(Key, looks.Length) + 1) % looks.Length;
            var isWrapped = next > 0 && next <= Presents && stored.Get(Reward(next + 1), 0) != 1;
            stored.Set(Key, next);
            if (isWrapped) stored.Set(Reward(next + 1), 1);
            return isWrapped;
        }
    }
}
