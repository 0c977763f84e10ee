/*
 * Covers the cake with cream in two rounds of the same balloon: tie it, hold to pump, burst, and
 * let the cream rise while the bowl sinks. The colour comes from the fruit chosen earlier in the
 * game. After the second burst cream also flies at both friends.
 */
namespace Pipkin.Games.Desserts.Cake;

/// <summary>
/// No birthday without balloons: the child pumps cream into them, right on the cake, until they burst. The first one fills it in layers, the larger one covers it, and
/// everybody has some of it on.
/// </summary>
sealed class Spreading(CakeGame game) : Panel<CakeGame>(game)
{
    static readonly Vector2 neck = new(0, 60);

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -640, guest: 660);
        var (cream, colour) = (Game.Cake.Cream, Game.Fruit.Colour);
        var bowl = new Vessel(this, Ware.BowlGlass, -480, -300, 400) { IsLoose = false };              // the hose is in it
        var hose = new Band(this, Palette.Coral, 44, order: 4) { IsVisible = false, Rings = Palette.Cream, LetsPressesThrough = true };
        var balloon = new Balloon(this, colour, neck);
        var splashes = new Particles(this, Sprays.Spatter(Interface.WaterDrop.Recoloured(Palette.Sky, colour)) with
            { Width = (40, 90), Speed = (500, 1100), Spread = 300, Area = new(200, 120), Opacity = 1 }, neck.X, neck.Y + 180, order: 9);
        ComeLater(bowl);
        cream.Picture = Pictures.Icing.Recoloured(Palette.Pink, colour);
        bowl.Fill(colour).Stand();
        await bowl.Enter();
        await Fetch(0, -302);
        // The hose starts from the bowl's position, so it is laid once the bowl has come in, and
        // shown after that.
        hose.Lie(bowl.Position + new Vector2(0, 20), new(-330, 330), neck);
        hose.IsVisible = true;
        // Part is how far the cream has risen after the burst, size how far the balloon swells
        // before it. The bowl sinks to the rest: 0.58 after the first round, 0 after the second.
        foreach (var (part, size) in new[] { (0.42f, 0.7f), (1, 1) })
        {
            await balloon.Tie();
            // Holding any of the three pumps. Full is scaled by size, so the first balloon bursts
            // at 0.7 of the swelling of the second.
            await OneOf<Thing>([balloon, bowl, Game.Cake]).HeldFor(1.1f, filling: full => balloon.Swell(full * size), doing: Pump).Saying(Voices.SpreadIt);
            balloon.Burst();
            splashes.Burst(part < 1 ? 20 : 40);
            bowl.SinkTo(1 - part, 0.4f);
            Alongside(cream.FillTo(part, 0.7f));
            Game.Cake.Filling = colour;
            Game.Cake.Squash(part < 1 ? 0.12f : 0.25f);
            Game.Celebration.Burst(Game.Cake.Place, 12);
            if (part < 1) Alongside(Game.Peep(Game.Cake.Place));         // he has heard that, and sees but a balloon
            else foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) Alongside(Smear(friend));
        }
        hose.IsVisible = false;
        bowl.Leave();
        await After(0.7f);
        await Next();

        void Pump(bool isHeld)
        {
            hose.Thickness = isHeld ? 60 : 44;
            if (isHeld) Play(Effects.SqueezeBottle);
        }

        async Task Smear(Character friend)
        {
            // The blob belongs to the friend, so the balloon's neck is converted from panel to
            // scene to friend. From there it flies to his top edge.
            var blob = new Image(friend, Sweets.CreamSwirlPink.Recoloured(Palette.Pink, colour), width: 170, order: 9) { Position = friend.ToLocal(ToScene(neck)) };
            Passing(blob);
            await blob.JumpTo(new(0, friend.Extent.Y), 150, 0.5f);
            Play(Effects.ButterPlop);
            friend.Squash();
        }
    }
}
