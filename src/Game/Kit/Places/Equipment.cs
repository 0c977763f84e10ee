namespace Pipkin.Kit;

/// <summary>Something to work with, in several looks. The child chooses on a tray: the last choice comes first, and all but the first wait behind presents.</summary>
/// <param name="maker">Who works with it, and <paramref name="name"/> what it is, in the stored values: "CurrentBowlSelected_IceCream", "IceCreamBowlUnlocked_RewardIcon2".</param>
/// <param name="picture">What one of them looks like on the tray.</param>
public sealed class Equipment<TLook>(string maker, string name, Func<TLook, Picture> picture, params TLook[] looks)
{
    /// <summary>How many are wrapped up.</summary>
    public int Presents { get; init; } = looks.Length - 1;

    /// <summary>The one of last time stands there already, and works. This is at once as it was chosen, and the child may change its mind.</summary>
    public Task<Trying> TryOn(Thing thing, TrayLook tray, Action<TLook> wear) => TryOn((Panel)thing.Parent!, tray, look =>
    {
        wear(look);
        return thing;
    });

    /// <summary>The same where the look decides what stands there.</summary>
    public Task<Trying> TryOn(Panel panel, TrayLook tray, Func<TLook, Thing> bring)
    {
        var places = new Tray(panel, [.. looks.Select(picture)], tray) { Key = $"Current{name}Selected_{maker}" };
        Alongside(bring(looks[((Game)panel.Scene).Stored.Choice(places.Key, looks.Length)]).PopUp());
        places.Lock([.. Enumerable.Range(2, Presents).Select(icon => $"{maker}{name}Unlocked_RewardIcon{icon}")]);
        return places.TryOnBeside(choice => bring(looks[choice.Index]).PopUpAnew());
    }
}
