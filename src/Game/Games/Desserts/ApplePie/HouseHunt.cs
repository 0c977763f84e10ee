namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>At the party the worm moves in with whomever the child touches. But where else has a house so many windows as a pie?</summary>
sealed class HouseHunt
{
    static readonly (float X, float Y)[] windows = [(-170, 40), (0, 85), (170, 40)];
    readonly Worm[] family;
    Worm home;
    int moves;

    public HouseHunt(Pie pie)
    {
        family = [.. windows.Select(window => new Worm(new Thing(pie, window.X, window.Y, order: 5) { Scale = new(0.7f) }, 0, 0))];
        home = family[1];
        Alongside(home.LookOut());
    }

    /// <summary>Who has him already is left again: back into the pie.</summary>
    public async Task MoveTo(Character friend)
    {
        var last = home;
        home = last.Parent == friend ? family[1] : new(friend, 0, 0.7f * friend.Extent.Y);
        await last.MoveTo(home);
        friend.Cheer();
        await home.Unpack(ApplePieGame.Belongings[moves++ % ApplePieGame.Belongings.Length]);
    }

    public async Task MoveIn()
    {
        if (home != family[1]) await home.MoveTo(family[1]);
        await InARow(family.Where(worm => worm != family[1]), 0.2f, static worm => worm.LookOut());
    }
}
