/*
 * Boils an egg as a bath in which it keeps leaping out of the water. Steps heats the stove, puts
 * the egg in, and runs Bathe beside the cooking, then has the egg taken out and wrapped in a
 * towel. ShootUp makes one leap, whether Bathe or a push on the pot asks for it, and both count in
 * leaps. Lather adds foam and a duck for the first three.
 */
namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>An egg takes a hot bath with a duck, and a rabbit behind the blanket thinks that nobody can see her.</summary>
sealed class Boiling : Panel<EasterEggGame>
{
    const float Bowl = -250;
    const int Most = 3;
    readonly Stove stove;
    readonly Pot pot;
    readonly Item plate;
    readonly Food egg;
    readonly Particles fountain, suds;
    readonly Image foam;
    int leaps;

    public Boiling(EasterEggGame game) : base(game)
    {
        IsFollowedByBreak = false;
        stove = new(this, Bowl, -255) { Switch = { Scale = new(1.5f) }, Bar = 750 };
        // Pushes before the egg is in the pot do nothing, as ShootUp checks for that.
        pot = new(stove, y: 190, width: 760, Ware.Bowl(Palette.White, Pictures.TubFront)) { IsHot = true, Pushed = ShootUp };
        fountain = new(pot, Sprays.Spatter(Interface.WaterDrop) with { Speed = (500, 900), Spread = 30, Opacity = 1 }, pot.Middle.X, pot.Middle.Y, order: 3);
        pot.Fill(Palette.Sky).Stand();
        pot.Piece(Pictures.Duck, 170, new(-170, 50)).Stand();
        // Scaled to nothing until the first Lather makes it grow.
        foam = new(pot.Inside, Pictures.Foam, pot.Middle.X + 20, pot.Middle.Y, 560, Layers.Above) { Scale = Vector2.Zero, LetsPressesThrough = true };
        suds = new(pot.Inside, Sprays.Suds with { Area = new(220, 40), Rate = 16 }, pot.Middle.X, pot.Middle.Y, Layers.Above);
        plate = new(this, Pictures.Slice, 470, -330, 580);
        egg = new(plate, Pantry.EggWhite, 0, 130, 240);
        ComeLater(stove, plate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 300);
        Alongside(Game.Hide(700));
        await stove.Enter();
        await stove.TurnedOn();
        suds.Flows = true;
        await plate.Enter();
        await pot.Takes(egg, Voices.Egg);
        // Started only once the egg is in the pot; without it ShootUp would return at once, leaps
        // would stay put and Bathe would never end.
        var bath = Bathe();
        await pot.Cook();
        // Cooking may be done sooner, but the egg isn't asked for until three leaps are counted.
        await bath;
        stove.StaysInReach();
        await egg.DroppedOn(plate).Saying(Voices.TakeItOut);
        await egg.JumpOnto(plate, 0, 130);
        Alongside(new Image(egg, Pictures.Towel, width: egg.Width, order: 2) { LetsPressesThrough = true }.PopUp());
        // It may have been turned off already.
        if (stove.IsOn) Alongside(stove.TurnOff());
        Allow(egg.Pressed().TakesBack(), () => egg.Hop(120));
        await Next(plate);
    }

    async Task Bathe()
    {
        // Leaps from pushes count too, so a busy child shortens this. The pause lets time pass
        // when ShootUp returns at once because the egg is still in the air.
        for (; leaps < Most; await After(0.05f)) await ShootUp();
    }

    /// <summary>Each time there is more foam, up to a mountain, and one more duck on it.</summary>
    async Task Lather()
    {
        // Grows to 0.65, 0.9 and 1.15 over the three leaps, while the ducks get bigger and their
        // quacks slower, from 1.4 to 1.0.
        var size = 0.4f + 0.25f * leaps;
        foam.MoveTo(foam.Position with { Y = pot.Middle.Y + 60 * size }, 0.4f);
        foam.ScaleTo(size, 0.4f, ease: Ease.Back);
        var duck = new Image(pot.Inside, Pictures.Duck, pot.Middle.X + 250 - 95 * leaps, pot.Middle.Y + 30 + 42 * leaps, 80 + 15 * leaps, Layers.Above)
            { LetsPressesThrough = true };
        duck.Scale = new(-1, 1);
        await duck.PopUp();
        Play(Effects.Quack, speed: 1.6f - 0.2f * leaps);
    }

    /// <summary>Bubbles tickle! The egg rides up on a little fountain, as two ears do behind the blanket. The third time it lands on Pipkin's hat, which sends it back.</summary>
    async Task ShootUp()
    {
        // One leap at a time: a second one would take a place in mid-air for the one to come back
        // to.
        if (egg.Parent != pot.Inside || egg.IsJumping) return;
        // Counts the leap, then caps only the height: 170, 240, 310, and 380 from the fourth on.
        var (place, height) = (egg.Position, 100 + 70 * Math.Min(++leaps, 4));
        Play(Effects.Giggle);
        if (leaps <= Most) Alongside(Lather());
        fountain.Burst(10 + 4 * leaps);
        // Uses the full height, before a landing on the hat lowers it to 60 for the way back.
        Game.Guest.Hop(0.6f * height, 0.7f);
        // Every third leap, also those pushed later. The hat is found through the scene, since the
        // egg moves in the coordinates of the pot's inside.
        if (leaps % 3 == 0)
        {
            await egg.JumpTo(pot.Inside.ToLocal(Game.Pipkin.ToScene(0, Game.Pipkin.Extent.Y + 30)), 60, 0.45f, turn: -360).Yields();
            Play(Effects.Boing);
            Game.Pipkin.Squash(0.2f);
            height = 60;
        }
        await egg.JumpTo(place, height, 0.55f, turn: 0).Yields();
        Play(Effects.Splash);
        fountain.Burst(8);
    }
}
