namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// The raccoon has only come to steal an egg. But whatever has just hatched takes him for its mother: once it is empty it waddles over to him, each one peeping
/// higher, and has a mask like his. There they stand at his feet, a whole gang, and when he has an egg of his own they come again: a little brother!
/// </summary>
sealed class Brood(OmeletteGame game) : Thing(game)
{
    const float Stride = 55, Beside = 95, Ground = -300, Small = 0.75f;
    readonly List<Item> young = [];

    /// <summary>Once this is back from the bowl, it goes to its mother.</summary>
    public async Task Adopt(Portion packet, Vessel bowl)
    {
        await Until(() => bowl.Visitors.Contains(packet));
        await Until(() => !bowl.Visitors.Contains(packet));
        packet.IsVisible = false;
        var chick = new Item(this, packet.Picture, packet.Place.X, packet.Place.Y, packet.Width, order: young.Count) { Scale = new(Small) };
        _ = new Image(chick, Pictures.Mask, 0, 0.16f * chick.Height, 0.95f * chick.Width, order: 2) { LetsPressesThrough = true };
        young.Add(chick);
        await Waddle(chick, new(game.Guest.Rest.X + (young.Count - 2) * Beside, Ground + Small * chick.Height / 2));
        game.Guest.Squash(0.05f);
    }

    /// <summary>Out of sight, and back in a row from here, small enough to leave him in sight.</summary>
    public async Task Queue(Vector2 first)
    {
        IsVisible = true;
        foreach (var (i, chick) in young.Index())
            (chick.Position, chick.Scale, chick.WhenTouched) = (new(1050 + 100 * i, first.Y), new(Small), () => Peep(chick, i));
        await InARow(young, 0.15f, chick => Waddle(chick, first + new Vector2(0.8f * Beside * young.IndexOf(chick), 0)));
    }

    /// <summary>Each one higher than the one before.</summary>
    public void Peep(Thing chick, int number)
    {
        game.Play(Effects.Squeak, speed: 1.3f + 0.25f * number);
        chick.Hop(60);
    }

    /// <summary>Like his.</summary>
    public static void PutMaskOn(Image chick) => _ = new Image(chick, Pictures.Mask, 0, 0.12f * chick.Width, 0.8f * chick.Width, order: 1) { LetsPressesThrough = true };

    async Task Waddle(Item chick, Vector2 to)
    {
        var (from, steps) = (chick.Position, Math.Max(2, (int)(Vector2.Distance(chick.Position, to) / Stride)));
        for (var step = 1; step <= steps; step++)
        {
            if (step % 2 == 1) game.Play(Effects.Squeak, 0.6f, speed: 1.3f + 0.25f * young.IndexOf(chick));
            chick.TurnTo(step == steps ? 0 : step % 2 == 0 ? 10 : -10, 0.14f);
            await chick.MoveTo(Vector2.Lerp(from, to, step / (float)steps), 0.14f);
        }
    }
}
