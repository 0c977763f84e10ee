namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The sauce is cooked in the air. A poke, and bottles squirt into one ball and shoot off like rockets. The ball is spun over the fire, and falls when that goes out.</summary>
sealed class Simmering : Panel
{
    static readonly Hearth engine = new(Pictures.StoveOff, Pictures.StoveGlowing);
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Content Sauce;
    readonly Ball Ball;
    readonly Particles Splashes;
    readonly Image Splat;
    readonly Portion[][] Pairs;

    public Simmering(OvenPizzaGame game) : base(game)
    {
        Stove = new(this, 0, -255, engine);
        Pan = new(Stove);
        Sauce = Pan.Holds(Palette.Red);
        Ball = new(this, 0, 165);
        Splashes = new(this, OvenPizzaGame.Splash, 0, -60, order: 5);
        Splat = new(Game.Guest, Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), width: 170, order: 4) { IsVisible = false, LetsPressesThrough = true };
        Pairs =
        [
            [Float(Ingredient.Oil, -440, 360), Float(Ingredient.Garlic, -415, 90)],
            [Float(Ingredient.Ketchup, -245, 405), Float(Ingredient.WaterForSauce, 245, 400)],
            [Float(Ingredient.Salt, 430, 370), Float(Ingredient.Pepper, 410, 110)],
        ];
        _ = new Weightless(Ball, [.. Pairs.SelectMany(static pair => pair)]);
        Wait([Stove, .. Pairs.SelectMany(static pair => pair)]);
    }

    Portion Float(Ingredient kind, float x, float y) => new(this, kind, Pan, x, y, 0.68f * kind.Width, order: 3);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -690));
        Alongside(Game.Guest.SlideTo(x: 690));
        await Enter([Stove, .. Pairs.SelectMany(static pair => pair)]);
        await Task.WhenAll(Stove.TurnedOn(), Poked());
        Ball.IsHot = true;
        Alongside(Ball.Takes(Vessels.WoodenSpoon));
        await Any(Ball.RubbedOn(Ball, 2400, filling: Ball.Spin), Pan.RubbedOn(Pan, 2400, filling: Ball.Spin).TakesBack()).Saying(Voices.StirIt);
        Cheer(Ball);
        Game.Play(Effects.Kettle);
        Alongside(Game.Guest.PointAt(Stove.Switch.Place));
        await Stove.TurnedOff();
        await Fall();
        Cheer(Pan);
        await Next();
    }

    /// <summary>Where one squirts, its neighbour does it, too.</summary>
    async Task Poked()
    {
        List<Task> squirts = [];
        for (var left = Pairs.ToList(); left.Count > 0;)
        {
            var floating = OneOf(left.SelectMany(static pair => pair));
            var poked = await Any(floating.Pressed(), Pan.DroppedOn(floating).TakesBack()).Saying(left[0][0].Kind.Name).Quietly(left.Count < Pairs.Length);
            if (poked.Visitors.Count > 0) Alongside(Pan.GoHome());
            var pair = left.First(pair => pair.Contains(poked));
            left.Remove(pair);
            squirts.Add(Squirt(poked));
            squirts.Add(Squirt(pair.First(other => other != poked), delay: 0.45f));
        }
        await Task.WhenAll(squirts);
    }

    async Task Squirt(Portion portion, float delay = 0)
    {
        const float degrees = 180 / MathF.PI;
        await After(delay);
        portion.NameAloud();
        var way = Ball.Place - portion.Place;
        await portion.TurnTo(MathF.Atan2(way.Y, way.X) * degrees - 90, 0.15f);
        Game.Play(Effects.SqueezeBottle);
        Alongside(Shoot(portion, portion.Position - 1300 * Vector2.Normalize(Vector2.Normalize(way) - 1.5f * Vector2.UnitY)));
        await Ball.Takes(portion.Kind, portion.Place);
    }

    async Task Shoot(Portion portion, Vector2 to)
    {
        portion.Picture = portion.Kind.Emptied ?? portion.Picture;
        Game.Play(Effects.WhooshOut);
        await portion.MoveTo(to, 0.8f, ease: Ease.In);
        portion.IsVisible = false;
    }

    async Task Fall()
    {
        Ball.IsHot = false;
        Game.Play(Effects.Whistle);
        await Ball.MoveToPlace(Pan.ToScene(Pan.Middle), 0.45f, ease: Ease.In);
        Ball.IsVisible = false;
        Game.Play(Effects.Splash);
        Splashes.Burst(30);
        Alongside(Pan.Squash(0.25f));
        Alongside(Game.Pipkin.Duck());
        Alongside(Hit());
        await Sauce.Rise(0.25f);
    }

    /// <summary>Mission control knows why it wears a helmet.</summary>
    async Task Hit()
    {
        (Splat.Position, Splat.Scale, Splat.IsVisible) = (Game.Guest.ToLocal(Pan.Place), new(0.4f), true);
        await Splat.JumpTo(new(-20, 175), 260, 0.5f);
        Game.Play(Effects.ButterPlop);
        Alongside(Splat.ScaleTo(1, 0.3f, ease: Ease.Back));
        Game.Guest.Cheer();
    }

    protected internal override void TidyUp() => Splat.Remove();
}
