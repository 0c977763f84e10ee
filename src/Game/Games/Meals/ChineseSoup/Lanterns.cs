/*
 * Plays three rounds, each with its own lanterns, pile and bowl. A touched lantern goes through
 * Burst, which sends the raccoon there, puts one cube on Pipkin's hat through Stack and lets the
 * pile grow. When all are gone, Topple throws the tower from the hat after the pile, while the
 * wait for the pile to be dropped on the bowl already runs. The rounds share the tower and the
 * weight in the boat, so both start from nothing before the next lanterns appear.
 */
namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Vegetables hang over the river as lanterns. To whichever is touched the raccoon flies, his tail is the propeller, and its cubes rain into Pipkin's boat.</summary>
sealed class Lanterns(ChineseSoupGame game) : Panel<ChineseSoupGame>(game)
{
    static readonly Vector2[] three = [new(-300, 225), new(70, 290), new(440, 215)];
    /// <summary>
    /// The number of places sets each lantern's share of the pile: 1/7 in the first round, 1/3 in
    /// the others.
    /// </summary>
    static readonly (Picture Look, float Width, Picture Pieces, Picture Dice, Sound Name, Vector2[] Places)[] rounds =
    [
        (Vegetables.Tomato, 235, Vegetables.TomatoChopped, Pictures.Dice, Voices.Tomato,
            [new(-415, 322), new(-300, 85), new(-130, 322), new(20, 85), new(165, 322), new(335, 85), new(470, 322)]),
        (Vegetables.Onion, 330, Vegetables.OnionChopped, ChineseSoupGame.Onion, Voices.Onion, three),
        (Vegetables.Tomato, 350, Vegetables.TomatoChopped, Pictures.Dice, Voices.Tomato, three),
    ];
    /// <summary>
    /// The perch is in the coordinates of the raccoon's parent, the hold in those of this panel.
    /// </summary>
    static readonly Vector2 perch = new(780, 150), hold = new(-215, -165);
    readonly List<Image> tower = [];                 // on Pipkin's hat

    protected internal override View View { get; } = new(-250, new(1.35f), 0.95f);

    protected override async Task Steps()
    {
        var raccoon = Game.Guest;
        _ = new Image(this, Pictures.River, 0, View.Back - 345, 1920, order: -1) { IsFixed = true };
        var boat = new Image(this, Pictures.Sampan, 15, -355, 1820, order: 5) { Scale = new(1, 0.72f), WhenTouched = () => Play(Effects.Splash) };
        var wave = Sprays.Spatter(Interface.WaterDrop) with { Width = (80, 30), Speed = (500, 1000), Spread = 70, Area = new(70, 60) };
        Particles[] waves = [new(this, wave, -900, -400, order: 6), new(this, wave, 920, -400, order: 6)];          // at both ends
        var heavy = 0f;                              // how much of this kind is in the boat
        Vessel[] bowls = [.. rounds.Select((_, i) => new Vessel(this, Ware.SmallBowlWhite, 110 + 270 * i, -235, 290, order: 4))];
        _ = Passing(new Image(raccoon, Pictures.FlyingCloud, 0, -200, 430, order: 4));
        ComeLater(bowls);
        Stand(pipkin: -600);
        (raccoon.IsOnItsFeet, raccoon.IsOnTop) = (false, true);
        raccoon.JumpTo(perch, 200, 0.6f);
        Alongside(Enter(bowls));
        foreach (var (round, bowl) in rounds.Zip(bowls))
        {
            var pile = new Item(this, round.Pieces, hold.X, hold.Y, 500, order: 4) { HasShadow = false, IsVisible = false };
            heavy = 0;
            Lantern[] lanterns = [.. round.Places.Select(place => new Lantern(this, round.Look, round.Width, place))];
            Game.Speaker.Say(round.Name);
            await InARow(lanterns, 0.04f, static lantern => Alongside(lantern.PopUp()));
            // The words are quiet once the first lantern is gone, and only the first round, known
            // by its bowl, asks for ShownAtOnce.
            await Each(lanterns, left => OneOf(left).Played().Saying(Voices.CutIt).Quietly(left.Count < lanterns.Length).ShownAtOnce(bowl == bowls[0]),
                lantern => Burst(lantern, pile, round.Dice, 1f / lanterns.Length));
            raccoon.JumpTo(perch, 120, 0.5f);
            Alongside(Topple(pile));
            await pile.DroppedOn(bowl).Saying(Voices.PutItIn);
            Alongside(bowl.Catches(pile));
            Cheer(bowl);
            Game.Bamboo.Snack();
        }
        await Next();

        // Hah! One cube of each stays on Pipkin's hat.
        async Task Burst(Lantern lantern, Item pile, Picture dice, float share)
        {
            const float seconds = 0.13f;
            var from = lantern.Position;
            raccoon.OpenMouth(0.4f);
            // The wait below lasts as long as this jump, so the lantern pops when he gets there.
            raccoon.JumpTo(raccoon.Parent!.ToLocal(lantern.Place), 30, seconds);
            await After(seconds);
            Play(Effects.Pop);
            Play(Effects.La, speed: 1.2f + 0.08f * tower.Count);
            raccoon.Squash(0.3f, 0.4f);
            Game.Celebration.Burst(lantern.Place, 10);
            lantern.Remove();
            Alongside(Stack(dice, from));
            await InARow(Enumerable.Range(0, 3), 0.04f, i =>
            {
                var cubes = new Image(this, dice, from.X, from.Y, 150, order: 3) { LetsPressesThrough = true };
                Alongside(cubes.JumpTo(hold + new Vector2(60 * i - 60, 30), 70, 0.4f, turn: 200).AndGone());
            });
            await After(0.36f);
            // Only the first lantern finds the pile hidden. From 0.3 it grows by 0.7 times the
            // share, so all shares together bring it to 1.
            if (!pile.IsVisible) (pile.IsVisible, pile.Scale) = (true, new(0.3f));
            pile.ScaleTo(MathF.Min(1, pile.FullScale.X + 0.7f * share), 0.2f);
            heavy += share;
            boat.Wobble(1 + 4 * heavy, 0.5f);
            // With three lanterns the weight is 1/3, 2/3 and 1, which gives 2, 5 and 9 drops at
            // each end.
            foreach (var end in waves) end.Burst((int)(2 + 7 * heavy * heavy));
            // The shares are summed as floats, so the full load is recognised by 0.99 and not by
            // 1.
            if (heavy > 0.99f) Play(Effects.Splash);
        }

        async Task Stack(Picture dice, Vector2 from)
        {
            var cube = Passing(new Image(Game.Pipkin, dice, 9 * MathF.Sin(2 * tower.Count), 208 + 42 * tower.Count, 115, order: 3) { LetsPressesThrough = true });
            // Added before the first await, so a lantern touched right after this one already
            // finds the next place, 42 higher.
            tower.Add(cube);
            var place = cube.Position;
            cube.Position = Game.Pipkin.ToLocal(ToScene(from));
            await cube.JumpTo(place, 90, 0.45f, turn: 360);
            Play(Effects.KnockOnce, volume: 0.5f, speed: 0.9f + 0.1f * tower.Count);
            Game.Pipkin.SquashDown(0.03f * tower.Count, 0.3f);
        }
    }

    /// <summary>He can't balance all that for ever.</summary>
    async Task Topple(Item pile)
    {
        // Copied and cleared before the first wait, so the next round can stack from the bottom
        // while these still fall, the top one first.
        Image[] cubes = [.. tower];
        tower.Clear();
        await After(0.5f);
        await Game.Pipkin.Wobble(12, 0.5f);
        Play(Effects.Shuffle);
        await InARow(cubes.Reverse(), 0.04f, cube => Alongside(cube.JumpTo(Game.Pipkin.ToLocal(pile.Parent!.ToScene(hold)), 60, 0.3f, turn: 500).AndGone()));
    }

    /// <summary>
    /// Steps takes him off his feet and never sets that back itself.
    /// </summary>
    protected internal override void TidyUp() => Game.Guest.ComeBack(Game, 500);
}
