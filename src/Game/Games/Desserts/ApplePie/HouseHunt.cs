namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>At the party the worm moves in with whomever the child touches, and his first host gets a slice: where it was, the apples steam and shine. But where else
/// has a house so many windows?</summary>
sealed class HouseHunt
{
    static readonly (float X, float Y)[] windows = [(-170, 40), (0, 85), (170, 40)];
    readonly Pie pie;
    readonly Worm[] family;
    readonly Particles steam;
    Worm home;
    int moves;

    public HouseHunt(Pie pie)
    {
        this.pie = pie;
        steam = new(pie, Sprays.Steam with { Opacity = 0.5f }, 0, 40, order: 6);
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
        if (moves == 0) Alongside(friend.Swallow(Cut()));
        steam.Burst(7);
        await home.Unpack(ApplePieGame.Belongings[moves++ % ApplePieGame.Belongings.Length]);
    }

    /// <summary>The slice that lies before us on the right.</summary>
    Quarter Cut()
    {
        var slices = Quarter.Of(pie, pie.Round, Pie.Wide, filling: Palette.Honey, thick: Pie.Thick);
        pie.Food.Picture = Pie.Look(Mains.PieFilled, pie.Colour);
        pie.Play(Effects.Pop);
        return slices[^1];
    }

    public async Task MoveIn()
    {
        if (home != family[1]) await home.MoveTo(family[1]);
        await InARow(family.Where(worm => worm != family[1]), 0.2f, static worm => worm.LookOut());
    }
}
