namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Teacups to ride in, and the big ones in which both batters are made.</summary>
static class Teacup
{
    public static readonly Ware Pink = Painted(Palette.Pink), Lilac = Painted(Palette.Plum);

    public static Image AddHandle(Vessel cup) => AddHandle(cup, cup.Ware == Lilac ? Palette.Plum : Palette.Pink);

    public static Image AddHandle(Vessel cup, Palette colour) =>
        new(cup, Pictures.Handle.Recoloured(Palette.Pink, colour), 0.546f * cup.Width, -10, 0.27f * cup.Width, order: -2);

    /// <summary>What all that is in it becomes: first streaky, then smooth.</summary>
    public static Content[] Mixed(Vessel cup, Palette colour) =>
        [.. new[] { Vessels.BowlFillHalfMixed, Vessels.BowlFillBatter }.Select(look => cup.Fill(look.Recoloured(Palette.Cream, colour)))];

    /// <summary>A small one that somebody or something sits in.</summary>
    public static Image With(Thing parent, Picture rider, float width, float high, float turn = 0)
    {
        var cup = new Image(parent, Pictures.Teacup, width: 190);
        _ = new Image(cup, rider, -13, high, width, order: -1) { Turn = turn };
        return cup;
    }

    /// <summary>The mixer that was chosen jumps from where it was held into the big cup, and the child mixes with it.</summary>
    /// <param name="turns">What else turns with it.</param>
    /// <param name="drive">What mixes, if the child doesn't hold it.</param>
    public static async Task Mix(Panel panel, int chosen, Image held, Vessel cup, Content[] looks, Action<bool> turns, Func<Action<float>, Task>? drive = null)
    {
        ((Game)panel.Scene).Stored.Set(MixerGrid.Key, chosen);
        var (kind, place) = (MixerGrid.Mixers[chosen], panel.ToLocal(held.Place));
        place.Y = MathF.Min(place.Y, -90);           // large as it is now, it would hide who held it
        var mixing = new Mixing(panel, kind with { Width = kind.Width * cup.Width / 480 }, cup, place.X, place.Y, looks) { Bar = new(440, 470), Turns = turns, Drive = drive };
        (held.IsVisible, mixing.Tool.IsVisible, mixing.Tool.IsOnTop) = (false, true, true);
        await mixing.Mix(seconds: 3);
        await mixing.Tool.ScaleTo(0, 0.3f, ease: Ease.In);
    }

    public static Ware Painted(Palette colour) => Ware.BowlRed with
    {
        Back = Pictures.BigCupBack.Recoloured(Palette.Pink, colour),
        Front = Pictures.BigCupFront.Recoloured(Palette.Pink, colour),
    };
}
