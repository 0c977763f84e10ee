/*
 * Leads through fixed steps: open the jar, tip in tomatoes and water in either order, shut it,
 * stomp, open it again and pour. Each is awaited before the next is offered, since the lid has to
 * be on for the jumps and off for the pouring. Stomp and ComeDown belong together: the first takes
 * the raccoon off his feet, the second puts him back. The flute belongs to the game, so TidyUp
 * puts it away.
 */
namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Tomato and water become a paste: the raccoon jumps onto the lid of their jar, with his whole weight. Then it is emptied into a bowl.</summary>
sealed class Stomping : Panel<ChineseSoupGame>
{
    /// <summary>
    /// Jumps is a float so that jump / Jumps gives 0.25, 0.5, 0.75 and exactly 1. As an int it
    /// would give 0 until the last jump, and Gnaw shows the flute only at 1.
    /// </summary>
    const float Top = 168, Jumps = 4;
    readonly Vessel jar;
    readonly Item lid;
    readonly Content smooth;
    readonly Particles juice;

    public Stomping(ChineseSoupGame game) : base(game)
    {
        jar = new(this, Ware.Bowl(Palette.Butter, Pictures.JarFront), -190, -160, 640) { Scale = new(1.35f) };
        smooth = jar.Fill(Palette.Red);
        lid = new(this, Pictures.Lid, -690, -370, 600);
        juice = new(jar, Sprays.Spatter(Interface.WaterDrop.Recoloured(Palette.Sky, Palette.Red)) with { Area = new(260, 12) }, 0, 130, order: 3);
    }

    protected internal override void TidyUp() => Game.Flute.PutAway();

    protected override async Task Steps()
    {
        // Two rows of three: i = 4 lies at x 0, y 20.
        Content[] pieces = [.. Enumerable.Range(0, 6).Select(i => jar.Piece(Pictures.Dice, 200, new(130 * (i % 3 - 1), 40 * (i / 3) - 20)))];
        var water = new Portion(this, Ingredient.Water, jar, 810, -270);
        var tomatoes = new Vessel(this, Ware.SmallBowlWhite, 500, -330, 330);
        tomatoes.Heap(Vegetables.TomatoChopped, 0.9f).Stand();
        var bowl = new Vessel(this, Ware.SmallBowlTeal, 520, -270, 440);
        var paste = bowl.Fill(Palette.Red);
        lid.Scale = jar.Scale;
        lid.PutOn(jar, 0, Top);
        lid.Order = 2;
        ComeLater(jar, tomatoes, water, bowl);
        Stand(pipkin: -760);
        await Enter(jar, tomatoes, water);
        await Open();
        // The first one left picks the word, so tomatoes are named first, and water once they are
        // in.
        await Each<Thing>([tomatoes, water], left => OneOf(left).DroppedOn(jar).Saying(left[0] == water ? Voices.Water : Voices.Tomato),
            thing => thing == water ? water.Give() : AddTomatoes());
        await lid.DroppedOn(jar).Saying(Voices.CloseIt);
        await jar.ShutWith(lid, jar, Top);
        await Touched(Voices.PressIt);
        await Stomp();
        await Touched(Voices.OneMore);
        Alongside(bowl.Enter());
        await ComeDown();
        await Open();
        await jar.DroppedOn(bowl).Saying(Voices.PourItIn);
        Game.Flute.Blow();
        await jar.PourInto(bowl, Liquid.Thick(Palette.Red), paste);
        jar.Leave();
        await Next(bowl);

        async Task AddTomatoes()
        {
            // The first piece is left out here, as the tipping below aims at it.
            foreach (var piece in pieces[1..]) Alongside(piece.Rise(1));
            await tomatoes.TipOnto(pieces[0], Pictures.Dice);
            tomatoes.Leave();
        }
    }

    async Task Open()
    {
        await OneOf<Thing>([lid, jar]).Pressed().Saying(Voices.OpenIt);
        Play(Effects.Pop);
        // Back to where the constructor laid it, so the two places have to change together.
        await lid.JumpOnto(this, -690, -370);
    }

    Invitation<Thing> Touched(Sound words) => OneOf<Thing>([Game.Guest]).Pressed().OrPressed(lid, jar).Saying(words);

    /// <summary>Boom! Each time it is a little redder in there, and his teeth bite one more hole into a stalk of bamboo.</summary>
    async Task Stomp()
    {
        const float seconds = 0.34f;
        var raccoon = Game.Guest;
        (raccoon.IsOnItsFeet, raccoon.IsOnTop) = (false, true);
        for (var jump = 1; jump <= Jumps; jump++)
        {
            // Awaited, so drum, squash and juice come as he lands. The heights are 75, 100, 125
            // and 150.
            await raccoon.JumpTo(lid.ToScene(0, 150), 50 + 25 * jump, seconds);
            Play(Effects.Drum, speed: 1.3f - 0.1f * jump);
            jar.SquashDown(0.06f + 0.03f * jump, seconds);
            juice.Burst(5 * jump);
            jar.Mix(jump / Jumps, [smooth], lid);
            Game.Flute.Gnaw(jump / Jumps);
            Game.Pipkin.Hop(20 * jump);
        }
    }

    /// <summary>The highest jump of all takes him back to his place, head over heels. What is left of the stalk is a flute.</summary>
    async Task ComeDown()
    {
        var raccoon = Game.Guest;
        Play(Effects.Boing);
        jar.SquashDown(0.2f, 0.5f);
        // Once he has landed Turn is set to 0, so the -360 isn't carried into later moves.
        await raccoon.JumpTo(new(500, 150), 300, 0.6f, turn: -360);
        (raccoon.IsOnItsFeet, raccoon.IsOnTop, raccoon.Turn) = (true, false, 0);
        raccoon.Squash();
        Game.Flute.Blow();
    }
}
