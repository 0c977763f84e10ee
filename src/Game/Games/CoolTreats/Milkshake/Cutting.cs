namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// A record player as large as the counter, with a fruit on its spindle. The finger turns the record, its arm peels the fruit, and the cat rides round on the peel. Then small
/// records roll through it like saws, and pile up on her head.
/// </summary>
sealed class Cutting(MilkshakeGame game) : Panel<MilkshakeGame>(game)
{
    const int Rounds = 3;
    static readonly Fruit[] fruits = [Fruit.Apple, Fruit.Banana];
    /// <summary>A waitress has sent it along the counter on her skates, and it takes off over everybody's heads.</summary>
    static readonly TrayLook skates = new(Pictures.Skates, 560, new(0, 290), new(1300, 290), Size: 190, [new(-125, 122), new(125, 105)]) { Gone = new(0, 900),
        Noise = Effects.WhooshIn };
    /// <summary>What the cook wears of the peel: a curl at each ear, and one on his hat.</summary>
    static readonly (float X, float Y, float Turn)[] curls = [(-172, 14, 12), (172, 14, -12), (0, 262, 80)];
    /// <summary>Where slices lie in the bowl.</summary>
    static readonly Vector2[] heap = [new(-75, 5), new(80, 0), new(-10, 30), new(15, 75)];
    int strips;

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        var tray = new Tray(Game, [.. fruits.Select(static fruit => fruit.Whole)], skates) { Order = Layers.Friends - 1 };     // it passes behind them
        tray.Choices[^1].Lock();
        var player = new Roundabout(this, -190, 1500) { Way = -1.35f, IsLed = true };
        var arm = new Image(player, Pictures.ToneArm, -443, 168, 673, order: 6) { LetsPressesThrough = true };
        var bowl = new Vessel(this, Ware.SmallBowlWhite, -660, -340, 430, order: 3);
        var crumbs = new Particles(this, Sprays.Chips(Sprays.CrumbOf(Palette.Cream)), order: 6);
        var wholes = fruits.ToDictionary(static fruit => fruit, fruit => Lay(fruit.Whole, fruit.Peeling, 470));
        ComeLater([player, bowl, .. wholes.Values]);
        Stand(pipkin: -480, guest: 480);             // the skates pass between them
        Alongside(Game.Guest.Enter());
        await player.SlideIn();
        await using (await tray.TryOn(Put)) await Next();
        player.IsLed = false;                        // from now on that is work
        var whole = wholes[Game.Fruit];
        await (Game.Fruit == Fruit.Apple ? Peel(whole) : whole.FoldedUp(Voices.PeelIt, _ =>
        {
            player.Whirl(MathF.Tau);
            Strip(whole);
        }));
        Cheer(whole);
        whole.Remove();
        arm.MoveTo(-1500, arm.Position.Y, 0.4f, ease: Ease.In);
        await Cut(Lay(Game.Fruit.Peeled, Game.Fruit.Cutting, 580));          // so near that one hears the juice
        await Next();

        Food Lay(Picture look, Picture[] looks, float width)
        {
            var fruit = new Food(player, look, 0, 0, width, order: 0) { Looks = looks, IsLoose = true };
            fruit.Position = new(0, fruit.Extent.Y - 60);
            return fruit;
        }

        Task Put(TrayChoice choice)
        {
            Game.Fruit = fruits[choice.Index];
            if (Game.Fruit == Fruit.Banana) Game.Stored.Set("r", 1);
            ComeLater([.. wholes.Values]);
            return wholes[Game.Fruit].DropIn();
        }

        async Task Peel(Food apple)
        {
            var done = 0f;
            await player.RubbedOn(player, 2400, filling: Turn, round: new(560, 190)).Saying(Voices.PeelIt).ShownAtOnce();
            Turn(1);

            void Turn(float part)
            {
                player.Whirl(Rounds * MathF.Tau * (part - done));
                apple.Part = done = part;
                arm.Hop(6, 0.15f);
                while (strips < part * apple.Looks.Length - 0.01f) Strip(apple);
            }
        }

        // The cat steps on the first one, and has meant to. All others suit somebody else.
        void Strip(Food fruit)
        {
            Play(Effects.Peel);
            Game.PlayOn();
            Alongside(strips++ == 0 ? SlipOn(Game.Fruit.Sledge) : Curl(fruit, curls[(strips - 2) % curls.Length]));
        }

        async Task SlipOn(Picture peel)
        {
            var (cat, from) = (Game.Guest, Game.Guest.Place);
            player.TakeOn(cat, peel, 222);
            var seat = cat.Position;
            cat.Position = cat.Parent!.ToLocal(from);
            Play(Effects.Squeak);
            cat.Sleep();
            await cat.JumpTo(seat, 130, 0.4f);
        }

        async Task Curl(Food fruit, (float X, float Y, float Turn) place)
        {
            var peel = Passing(new Image(this, Game.Fruit.Peel, width: Game.Fruit.Peel.WidthIn(104), order: 5) { LetsPressesThrough = true });
            (peel.Position, peel.Scale) = (ToLocal(fruit.Place), new(0.3f));
            peel.PutOn(Game.Pipkin);
            peel.Order = 6;
            peel.ScaleTo(1, 0.45f);
            await peel.JumpTo(new(place.X, place.Y), 160, 0.45f, turn: place.Turn + 360);
            Play(Effects.ButterPlop);
            Game.Pipkin.Cheer();
        }

        async Task Cut(Food fruit)
        {
            var thrown = 0;
            player.BringTo(-0.2f);                   // the bowl is on its other side
            Item[] records = [.. TrayLook.Row(Game.Fruit.Cuts.Length, 175, x: -45, y: -425)
                .Select(place => Passing(new Item(this, Pictures.Record, place.X, place.Y, 168, order: 4)))];
            ComeLater(records);
            Alongside(bowl.Enter());
            Alongside(InARow(records, 0.08f, static record => record.PopUp()));
            await Each(records, left => OneOf(left).DroppedOn(fruit).Saying(Voices.CutIt).Quietly(left.Count < records.Length), record => Saw(record, fruit, thrown++));
            await bowl.Takes(fruit, Voices.PutItIn);
            Cheer(bowl);
        }

        // A thick slice, head over heels into the bowl: that fills up.
        async Task FlyOff(Food fruit, int number)
        {
            var slice = new Image(this, Game.Fruit.Round, width: 200, order: 6) { Position = ToLocal(fruit.Place), LetsPressesThrough = true };
            await slice.JumpTo(ToLocal(bowl.ToScene(bowl.Middle + heap[number])), 260, 0.45f, turn: 360);
            slice.PutOn(bowl.Inside);
            slice.Order = number;
            Play(Effects.ButterPlop, speed: 0.9f + 0.12f * number);
            bowl.Squash(0.05f * (number + 1));
        }

        // Edge on it comes down through the fruit, bounces, and lies on somebody's head.
        async Task Saw(Item record, Food fruit, int number)
        {
            var (cat, x) = (Game.Guest, fruit.Width * (Game.Fruit.Cuts[number] - 0.5f));
            record.StayHere();
            record.IsLoose = false;
            record.IsOnTop = true;
            Play(Effects.WhooshIn);
            record.ScaleTo(new Vector2(0.18f, 1.5f), 0.2f);
            await record.JumpTo(ToLocal(fruit.ToScene(x, 1.4f * fruit.Extent.Y)), 90, 0.22f);
            await record.MoveTo(ToLocal(fruit.ToScene(x, -0.5f * fruit.Extent.Y)), 0.1f, ease: Ease.In);
            Play(Effects.Slice);
            Game.PlayOn();
            fruit.TakeNextLook();
            fruit.Squash(0.08f, 0.3f);
            crumbs.Burst(7, ToLocal(fruit.Place));
            Alongside(FlyOff(fruit, number));
            if (fruit.Picture == Pictures.AppleHalf) Alongside(Share(fruit));
            record.PutOn(cat);
            record.Order = 7 + number;
            record.ScaleTo(new Vector2(1.15f, 0.42f), 0.4f);
            await record.JumpTo(new(0, 148 + 34 * number), 130, 0.4f);
            Play(Effects.DropPlate, speed: 0.9f + 0.15f * number);
            cat.Squash(0.05f * (number + 1));
        }
    }

    protected internal override void TidyUp() => Game.Guest.ComeBack(Game, 480);

    /// <summary>Half an apple is enough for a milkshake, and the cook is hungry.</summary>
    async Task Share(Food half)
    {
        var other = new Image(this, half.Picture, width: 260, order: 6) { Position = ToLocal(half.Place) };
        Game.Pipkin.OpenMouth(0.6f);
        await other.JumpTo(ToLocal(Game.Pipkin.Mouth), 200, 0.5f);
        await Game.Pipkin.Eat(other);
    }
}
