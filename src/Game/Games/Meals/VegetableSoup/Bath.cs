namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>In so large a bowl of warm soup they sit up to their chins. Their rubber duck flies wherever the finger leads it, and squirts soup into mouths.</summary>
sealed class Bath(VegetableSoupGame game) : Leading
{
    const float Near = 430;                          // so near a mouth it squirts
    Vector2 home = game.Duck!.Position;
    const int Sips = 6;
    const float Apart = 148, Size = 0.53f, Chin = 82, Floor = -55, Least = 0.6f;
    /// <summary>So far they sink with the soup.</summary>
    public const float Deep = 40;
    readonly Stack<Content> left = new(game.Garnish.Floating.Skip(3));       // some are always left: it is soup
    int sips, given;

    public override bool IsOver => sips == Sips && left.Count == 0;

    protected override float Pause => 0.5f;
    protected override Vector2[] Way => [game.Duck!.Place, Over(game.Guest), Over(game.Guest), Over(game.Pipkin), Over(game.Pipkin)];
    protected override Character Next(Game party) => Nearest(game.Duck!);

    static Vector2 Over(Character friend) => friend.Mouth + new Vector2(0, 330);      // no face is behind it
    Character Nearest(Thing duck) => Vector2.Distance(duck.Place, game.Pipkin.Mouth) < Vector2.Distance(duck.Place, game.Guest.Mouth) ? game.Pipkin : game.Guest;

    protected override bool Lead(Vector2 finger)
    {
        var duck = game.Duck!;
        if (!duck.IsOnTop) duck.Play(Effects.Squeak);
        (duck.IsOnTop, duck.Position) = (true, duck.Parent!.ToLocal(finger));
        if (IsTooSoon || Vector2.Distance(Nearest(duck).Mouth, finger) > Near) return false;
        duck.Squash(0.25f, 0.3f);
        duck.Play(Effects.Squeak, speed: 1.3f);
        return true;
    }

    protected override void Rest()
    {
        if (!IsLed) return;
        game.Duck!.IsOnTop = false;
        game.Duck.JumpTo(home, 60, 0.35f);
        game.Duck.Play(Effects.Splash);
    }

    /// <summary>Splash!</summary>
    /// <param name="side">Of the bowl.</param>
    public static async Task GetIn(VegetableSoupGame game, Character friend, int side, float delay)
    {
        const float high = 1200;
        var bowl = game.Bowl;
        // What is below the rim is behind it.
        friend.PutOn(new Crop(bowl.Inside, 0, bowl.Middle.Y + Floor + high / 2, 2400, high, Layers.Falling));
        (friend.IsOnItsFeet, friend.IsOnTop) = (false, true);
        friend.ScaleTo(Size, 0.5f);
        await friend.JumpTo(new(side * Apart, Chin - Floor - high / 2), 330, 0.55f, delay: delay);
        (friend.IsOnItsFeet, friend.IsOnTop) = (true, false);
        friend.Play(Effects.Splash);
        bowl.SquashDown(0.08f, 0.4f);
        new Particles(bowl, Sprays.Spatter(Interface.OilDrop), side * Apart, bowl.Middle.Y, order: 4).Burst(12);
        friend.Cheer();
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        await game.Splash;                           // nobody eats in the air
        if (IsLed)
        {
            var squirt = new Image(game, Interface.OilDrop, game.Duck!.Place.X, game.Duck.Place.Y - 30, 75, Layers.Controls - 2) { LetsPressesThrough = true };
            await squirt.JumpTo(friend.Mouth, 40, 0.25f).AndGone();
        }
        if ((given++ % 2 == 0 || sips == Sips) && left.TryPop(out var piece)) await friend.Taste(piece);
        else if (sips < Sips)
        {
            var height = float.Lerp(1, Least, ++sips / (float)Sips);      // up to their chins: nobody wants to sit in the dry
            friend.Play(Effects.Slurp);
            game.Soup.SinkTo(height, 0.5f);
            game.Float(-Deep / Sips, 0.5f);
            home.Y -= Deep / Sips;
            await friend.Gulp(2);
            friend.Thank();
        }
    }
}
