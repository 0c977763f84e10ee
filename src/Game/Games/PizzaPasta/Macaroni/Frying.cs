namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>
/// The child has diving goggles, too, and sees all this through them. The kebabs are divers, and each leaps into the pan more boldly than the one before. That steams up
/// the crocodile's goggles: he feels for the plate, and finds Pipkin. Wherever the child wipes them he sees a kebab, and takes it out.
/// </summary>
sealed class Frying : KebabTable
{
    const float Stroke = 70;
    static readonly Vector2[] glass = [new(-700, 300), new(-120, 390), new(-430, 430), new(-820, 120), new(-560, 250)];       // where drops hit it, and no face
    readonly Character crocodile;
    readonly Goggles goggles;
    readonly Food[] kebabs;
    Standing? wipers;
    int frying;

    public Frying(MacaroniGame game) : base(game, game.Kebabs)
    {
        (crocodile, goggles, kebabs) = (game.Guest, game.Goggles, game.Kebabs);
        _ = new Image(this, Pictures.SeaCloth, 0, -328, 1920, order: -30) { IsFixed = true };        // brown kebabs were hardly seen on brown wood
        _ = new Image(this, Pictures.Mask, width: 1920, order: Layers.Falling) { IsFixed = true, LetsPressesThrough = true };
    }

    protected internal override View View { get; } = new(-110, new(1.2f), 1.35f);

    protected override void Arrange()
    {
        (Stove.Position, Stove.Scale) = (new(-360, -320), new(1.35f));        // half under water, and its valve is seen
        Stand(pipkin: 270, guest: 690);
    }

    protected override Task Meanwhile()
    {
        wipers = Allow(Any(crocodile.Pressed(), crocodile.RubbedOn(crocodile, Stroke)).TakesBack(), Wipe);
        return Task.WhenAll(kebabs.Select(Steam));
    }

    /// <summary>Not for long, while it still fries.</summary>
    async Task Wipe()
    {
        goggles.Fog = 0;
        await goggles.Wipe();
        goggles.Fog = frying / (float)kebabs.Length;
    }

    /// <summary>A finger that runs along them sends them all.</summary>
    protected override Task PutIn(Food[] raw, Places places)
    {
        var leaps = 0;
        return Each(raw, left => Any(OneOf(left).Played(), OneOf(left).DroppedOn(Pan).TakesBack()).Saying(Voices.Kebab), async kebab =>
        {
            var (place, leap) = (places.Next(), leaps++);
            Play(Effects.Whee, speed: 0.9f + 0.12f * leap);
            await kebab.JumpOnto(Pan.Bottom, place.X, place.Y, Small, height: 30, turn: 360 * leap);          // not past anybody's face
            Play(Effects.Splash, speed: 1.2f - 0.1f * leap);
            Pan.Squash(0.05f * leap);
            foreach (var other in raw.Where(other => other != kebab && other.Parent == Pan.Bottom)) other.Hop(22 * leap, 0.4f);
            for (var drop = 0; drop <= leap; drop++) Alongside(Spatter(glass[drop], 60 + 24 * leap));
        });
    }

    /// <summary>Right onto the child's own goggles, and down it runs.</summary>
    async Task Spatter(Vector2 place, float width)
    {
        var drop = new Image(this, Interface.OilDrop, place.X, place.Y, width, Layers.Falling - 1) { LetsPressesThrough = true, Scale = new(0.2f) };
        await drop.ScaleTo(1, 0.15f, ease: Ease.Back);
        drop.FadeTo(0, 0.9f, delay: 0.4f);
        await drop.MoveTo(place - new Vector2(0, 220), 1.3f, ease: Ease.In).AndGone();
    }

    async Task Steam(Food kebab)
    {
        await Until(() => kebab.Parent != Dish);
        goggles.Fog = ++frying / (float)kebabs.Length;
        if (frying == 1) goggles.PullDown();
        await crocodile.Left.Poke(Game.Pipkin.ToScene(70, -30));
        Play(Effects.Squeak, speed: 0.8f + 0.1f * frying);
        Game.Pipkin.Squash(0.06f * frying);          // more each time
        await After(0.3f);
        await crocodile.Left.DrawBack();
    }

    /// <summary>One stroke over the goggles for each, or a touch. A hand may take them out, too.</summary>
    protected override async Task TakeOut((Food Kebab, (float X, float Y) Place)[] fried)
    {
        var left = fried.Select(static row => row.Kebab).ToList();
        wipers?.Dispose();
        goggles.LetsPressesThrough = false;          // the hand shows them, and who rubs the crocodile beside them means them, too
        foreach (var (i, (_, (x, y))) in fried.Index())
        {
            var taken = await Any(goggles.RubbedOn(goggles, Stroke), crocodile.RubbedOn(crocodile, Stroke).TakesBack(),
                OneOf<Thing>([goggles, crocodile]).Pressed().TakesBack(), OneOf<Thing>(left).DroppedOn(Dish).TakesBack()).Saying(Voices.WashIt).Quietly(i > 0);
            var kebab = taken as Food ?? left[0];
            left.Remove(kebab);
            goggles.Fog = left.Count / (float)fried.Length;
            Alongside(goggles.Wipe());
            if (taken != kebab) Alongside(Reach(kebab.Place));
            Alongside(kebab.JumpOnto(Dish, x, y, height: 30, turn: 360 * i));        // a little bolder each time
        }
        goggles.LetsPressesThrough = true;
        goggles.PushUp();
    }

    async Task Reach(Vector2 place)
    {
        await crocodile.Left.Poke(place, 0.15f);
        await crocodile.Left.DrawBack();
    }
}
