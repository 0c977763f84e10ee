namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Of cream, with curlers and a clip. A cupcake wears it, and whoever wants to be as beautiful.</summary>
public sealed class Hair(Thing head, float y = 0) : Thing(head, 0, y, order: Hairdo.Hindmost)
{
    static readonly Vector2 scalp = new(0, -112);
    static readonly Style[] styles =
    [
        new(new(0.9f, 0.9f), 0, (-170, -20, 25), (170, -20, -25)),                                                         // bunches
        new(new(0.72f, 1.32f), 0),                                                                                         // a beehive
        new(new(1, 0.95f), -24, (175, 40, -70)),                                                                           // a quiff
        new(new(0.78f, 0.7f), 0, (-150, 0, 75), (-105, 95, 38), (105, 95, -38), (150, 0, -75), (0, 140, 0)),              // a crown of spikes
        new(new(1.4f, 0.95f), 0),                                                                                          // a cloud
        new(new(0.9f, 0.9f), 0, (-150, -70, 10), (150, -70, -10), (-105, 60, 35), (105, 60, -35)),                         // ringlets
    ];
    readonly List<Image> curls = [];
    Dictionary<Image, Vector2>? combed;              // before it was styled

    public IEnumerable<Image> Parts => Children.OfType<Image>().Except(curls);
    Picture? Cream => Parts.FirstOrDefault(static part => part.Order == Hairdo.Perms[0].Order)?.Picture;
    int Perm => Array.FindIndex(Hairdo.Perms, perm => perm.Look == Cream);

    /// <summary>Instead of another of its kind.</summary>
    public void Wear(Hairdo hairdo)
    {
        foreach (var old in Parts.Where(part => part.Order == hairdo.Order).ToArray()) old.Remove();
        foreach (var (look, x, y, width) in hairdo.Parts) _ = new Image(this, look, x, y, width, hairdo.Order) { LetsPressesThrough = true };
    }

    /// <summary>The same that somebody else has, but in a colour of its own.</summary>
    public void Copy(Hair other, int dye)
    {
        if (Parts.Any()) return;
        foreach (var part in other.Parts.ToArray())
            _ = new Image(this, part.Picture, part.Rest.X, part.Rest.Y, part.Width, part.Order) { LetsPressesThrough = true };
        Dye(dye);
    }

    /// <param name="further">So many colours of cream.</param>
    public void Dye(int further)
    {
        var look = Hairdo.Perms[(Perm + further) % Hairdo.Perms.Length].Look;
        foreach (var part in Parts.Where(part => part.Picture == Cream).ToArray()) part.Picture = look;
    }

    /// <summary>Blown into another shape. Curlers and clips stay what they are, and go along.</summary>
    public void Blow(int number)
    {
        const float seconds = 0.45f;
        var style = styles[(number + styles.Length) % styles.Length];
        combed ??= Parts.ToDictionary(static part => part, static part => part.Rest - scalp);
        foreach (var (part, place) in combed)
        {
            var isCream = part.Picture == Cream;
            part.MoveTo(scalp + Vector2.Transform(style.Size * place, Matrix3x2.CreateRotation(float.DegreesToRadians(style.Lean))), seconds, ease: Ease.Back);
            part.ScaleTo(isCream ? style.Size : Vector2.One, seconds, ease: Ease.Back);
            part.TurnTo(style.Lean, seconds);
        }
        foreach (var curl in curls) curl.Remove();
        curls.Clear();
        var bun = Pictures.Bun.Recoloured(Palette.White, Hairdo.Dyes[Perm]);
        foreach (var (x, y, turn) in style.Curls)
        {
            var curl = new Image(this, bun, x, y, 150, Hairdo.Hindmost) { Turn = turn, Scale = Vector2.Zero, LetsPressesThrough = true };
            curls.Add(curl);
            curl.ScaleTo(1, seconds, ease: Ease.Back);
        }
    }

    /// <param name="Size">Of the cream, from the scalp.</param>
    /// <param name="Lean">Degrees that all of it is turned by.</param>
    /// <param name="Curls">What stands out of it.</param>
    sealed record Style(Vector2 Size, float Lean, params (float X, float Y, float Turn)[] Curls);
}
