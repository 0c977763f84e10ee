namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>In a circus a pan is a merry-go-round: a finger gives it a push, and the kebabs go round until they fly off, one after the other.</summary>
sealed class Frying : KebabTable
{
    const float Fast = 9, Wide = 135, Deep = 52;     // radians a second; how far from its middle they ride
    readonly KebabBurgerGame game;
    float speed;

    public Frying(KebabBurgerGame game) : base(game, game.Kebabs, x: -160, Ware.PaellaPan)
    {
        this.game = game;
        _ = new Image(Pan.Bottom, Pictures.MerryGoRound, 0, 275, 600, order: 3) { LetsPressesThrough = true };
    }

    protected override void Arrange() => Stand(pipkin: -740, guest: 440);

    /// <summary>Gone for a moment, as the first one goes in. Then he is back, and watches.</summary>
    protected override async Task Meanwhile()
    {
        await Until(() => Array.Exists(game.Kebabs, kebab => kebab.Parent != Dish));
        await game.StandIn.TakeOver();
        await After(1.2f);
        await Task.WhenAll(game.StandIn.GoDown(), game.StandIn.GiveBack());
        await game.Guest.Munch();
    }

    protected override async Task TakeOut((Food Kebab, (float X, float Y) Place)[] fried)
    {
        const float push = 170;
        Look(View.Closer);                           // all want to see who flies
        Alongside(Stove.ScaleTo(1.12f, 0.5f, ease: Ease.InOut));
        var roundabout = new Around(Pan.Bottom, 0, new(230, 90), order: 9);
        foreach (var (i, (kebab, (x, y))) in fried.Index())
        {
            await Any(roundabout.RubbedOn(roundabout, push, _ => speed = Fast, round: 0.6f * roundabout.Extent), OneOf<Thing>([roundabout, Pan]).Pressed().TakesBack())
                .Saying(Voices.TakeItOut).Quietly(i > 0);
            speed = Fast;
            Play(Effects.Whee, speed: 0.9f + 0.1f * i);
            Alongside(kebab.JumpOnto(Dish, x, y, height: 200 + 60 * i, turn: 360 * i));
        }
        roundabout.Remove();
    }

    protected override void Advance(float seconds)
    {
        speed *= MathF.Exp(-seconds);
        if (speed < 0.1f) return;
        foreach (var kebab in game.Kebabs.Where(kebab => kebab.Parent == Pan.Bottom))
        {
            var (sin, cos) = MathF.SinCos(MathF.Atan2(kebab.Position.Y / Deep, kebab.Position.X / Wide) + speed * seconds);
            (kebab.Position, kebab.Order) = (new(Wide * cos, Deep * sin), sin < 0 ? 4 : 2);
        }
    }
}
