/*
 * Runs the cooking of the fruit as one script: light the ball and the stove, get a fruit and the
 * water into the pot during a dance, add sugar away from the fire, then stir. Steps awaits its
 * helpers in turn, but some motions are started alongside and overlap with what follows. The fruit
 * settled in Dance is stored in the game, and the pieces and the fill take their look from it, so
 * the stirring can't come before the choice.
 */
namespace Pipkin.Games.Desserts.Cake;

/// <summary>A present under a mirror ball, whose rays melt anything. Fruit and water play musical chairs round it, sugar comes too late, and all waltz.</summary>
sealed class Simmering : Panel<CakeGame>
{
    static readonly Hearth stage = new(Pictures.PresentStove, Pictures.PresentStoveLit) { Flames = (Pictures.GlitterBack, Pictures.GlitterFront) };
    static readonly int[] waltz = [0, 4, 4, 2, 5, 5];
    static readonly Vector2 onFire = new(0, 101);
    static readonly (float X, float Y)[] pieces = [(-105, 12), (15, 36), (100, -8)];       // what the spoon doesn't crush
    readonly MusicalChairs chairs;
    readonly Stove stove;
    readonly Pot pot;
    readonly Portion[] fruits;
    readonly Portion water;
    readonly Item sugarPack;
    readonly Spoon sugarSpoon;
    readonly Content sugar;
    readonly MirrorBall ball;
    int notes;

    public Simmering(CakeGame game) : base(game)
    {
        chairs = new(Game, this);
        stove = new(chairs, -70, -130, stage) { Scale = new(1.2f) };
        pot = new(stove) { Position = onFire, Scale = new(0.85f) };
        // In the order of Fruit.All, since Choose turns a portion's index back into its fruit.
        fruits = [.. Fruit.All.Select(fruit => new Portion(chairs, fruit.OnPlate, pot, 0, 0, 230))];
        water = new(chairs, Ingredient.Water, pot, 0, 0, 200);
        _ = new Present(fruits[^1], 0, 0, 190);
        sugarPack = new(this, Pantry.SugarPackOpen, 800, -280, 190);
        sugarSpoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonSugar, 640, -390, 105, order: 7)
            { From = sugarPack, Powder = new(Pantry.SugarGrains), Sound = Effects.Sprinkle };
        sugar = pot.Holds(Ingredient.Sugar);
        // LightUp takes a press on the stove or on the mirrors instead.
        stove.Switch.IsVisible = false;
        ball = new(this, -70, 400);
        ComeLater([stove, .. fruits, water, sugarPack, sugarSpoon]);
    }

    protected override async Task Steps()
    {
        await stove.Enter();
        await LightUp();
        chairs.Begin([fruits[0], water, .. fruits[1..]]);
        await Dance();
        await Sweeten();
        pot.IsHot = true;
        foreach (var (x, y) in pieces) pot.Piece(Game.Fruit.Piece, 165, new(x, y)).FloatOnTop();
        await new Mixing(this, MixingTool.Spoon, pot, -620, -250, pot.Fill(Game.Fruit.Colour)) { Filling = Waltz }.Run(1.6f, Voices.StirIt);
        Alongside(stove.TurnOff());
        ball.GoOut();
        await Next(pot);
    }

    /// <summary>First the child chooses who may stay: there is one chair for fruit. Each touch stops the band, and two of them embarrass somebody.</summary>
    async Task Dance()
    {
        // One show for each of the first two stops; once the queue is empty, a stop freezes
        // nobody.
        var shows = new Queue<Func<Task>>([() => Game.Peep(pot.Place), DanceOn]);
        for (var isChosen = false; chairs.GoesOn;)
        {
            var guest = await chairs.Stop(isChosen ? [water, .. fruits] : fruits, pot, isChosen ? Voices.PutItIn : Voices.ChooseOne);
            if (shows.TryDequeue(out var show)) Alongside(chairs.Freeze(show));
            // The first fruit is merely chosen, and goes in when a later stop returns it. Water,
            // or whoever comes after the choice, sits down at once.
            if (isChosen || guest == water) Alongside(chairs.SitDown(guest));
            else Choose(guest);
            isChosen |= guest != water;
        }
        Alongside(Enter(sugarPack, sugarSpoon));
        await pot.Done();
    }

    void Choose(Portion fruit)
    {
        Game.Fruit = Fruit.All[Array.IndexOf(fruits, fruit)];
        water.Placed.Picture = Vessels.PotFill.Recoloured(Palette.Sky, Game.Fruit.Colour);           // syrup
        if (fruit.Children.OfType<Present>().FirstOrDefault() is { } wrapping) Alongside(wrapping.Open());
        fruit.NameAloud();
        Game.Celebration.Burst(fruit.Place, 12);
        chairs.SendAway(fruits.Where(other => other != fruit));
    }

    /// <summary>Sugar comes too late, and needn't run: here comes its chair.</summary>
    async Task Sweeten()
    {
        Play(Effects.Boing);
        // Off the stove first, so that the jump is measured in the panel, and on top just while it
        // flies.
        pot.PutOn(this);
        pot.IsOnTop = true;
        await pot.JumpTo(new(445, -180), 300, 0.6f);
        pot.IsOnTop = false;
        pot.Squash();
        await sugarSpoon.Fills(pot, sugar, Voices.Sugar);
        Alongside(BackOntoFire());
    }

    /// <summary>
    /// Sweeten starts this without waiting for it, so Steps may go on to the pieces and the
    /// stirring while the pot is still on its way.
    /// </summary>
    async Task BackOntoFire()
    {
        await pot.Done();
        Leave(sugarSpoon, sugarPack);
        // Waltz moves stove.Top, so the pot has to be on that to swing with it.
        pot.PutOn(stove.Top);
        await pot.JumpTo(onFire, 200, 0.4f);
    }

    async Task LightUp()
    {
        await OneOf<Thing>([ball.Mirrors, stove]).Pressed().Saying(Voices.TurnItOn);
        Allow(ball.Mirrors.Pressed().TakesBack(), ball.Whirl);
        Alongside(stove.TurnOn());
        await ball.LightUp();
    }

    /// <summary>Pipkin hasn't noticed, and goes on dancing. How embarrassing!</summary>
    async Task DanceOn()
    {
        Game.Guest.Glance(Game.Pipkin.Place, 2);
        for (var step = 0; step < 4; step++)
        {
            Play(Effects.Castanet);
            Game.Pipkin.Wobble(step % 2 == 0 ? 14 : -14, 0.3f);
            await Game.Pipkin.Hop(50, 0.3f);
        }
        Game.Pipkin.OpenMouth(0.7f);
        Play(Effects.Hiccup);
        await After(0.5f);
    }

    /// <summary>One, two, three: the pot dances with its spoon, and so does who hears it.</summary>
    void Waltz(float part)
    {
        const int steps = 6;
        // Six half swings: at part 1/12 the sine is 1, which gives X 30 and turn -7. At part 1 it
        // is back at zero, so nobody is left leaning.
        var side = MathF.Sin(steps * MathF.PI * part);
        (stove.Top.Position, stove.Top.Turn) = (stove.Top.Position with { X = 30 * side }, -7 * side);
        (Game.Pipkin.Turn, Game.Guest.Turn) = (8 * side, 8 * side);
        // Three notes to a half swing, 18 in all: part 0.5 gives number 9, which is waltz[3]. One
        // sounds when the number changes, so number 0 is silent, and a long frame skips some.
        if ((int)(3 * steps * part) is var number && number != notes) Game.PlayNote(Effects.Chime, waltz[(notes = number) % waltz.Length]);
    }
}
