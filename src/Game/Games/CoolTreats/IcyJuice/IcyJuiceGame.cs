namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Cold and milky, with cream on top. It takes the long way into its glass: through the frog's spectacles.</summary>
public sealed class IcyJuiceGame : Game
{
    public IcyJuiceGame(App app) : base(app, Backgrounds.MarketStall, Faces.Frog)
    {
        Treat = Glass = new(this, Ware.Glass, 0, 0, 205) { IsVisible = false };
        Spectacles = new(Guest);
        Shine();
    }

    /// <summary>So near that the frog's spectacles are as wide as a table.</summary>
    internal static View Close { get; } = new(-330, new(1.5f), 1);

    internal Vessel Glass { get; }
    internal Spectacles Spectacles { get; }
    internal Fruit Fruit { get; set; } = Fruit.All[0];
    protected override Panel[] LayTables() => [new Choosing(this) { IsFollowedByBreak = false }, new Juicing(this) { IsFollowedByBreak = false }, new Topping(this)];

    /// <summary>On such a day the sun is thirsty, too.</summary>
    void Shine()
    {
        Sound[] answers = [Effects.Giggle, Effects.Slurp, Effects.Sneeze, Effects.Whistle];
        var (sun, touches) = (new Image(Wall!, Garden.Sun, 560, 330, 170), 0);
        sun.WhenTouched = () =>
        {
            Play(answers[touches++ % answers.Length]);
            sun.Picture = touches % 2 == 1 ? Garden.SunLaughing : Garden.Sun;
            sun.TurnTo(360 * touches, 0.8f);
        };
    }

    /// <summary>The frog sees badly, and holds it at arm's length.</summary>
    protected override Task Bring(Thing thing) => Guest.ArmTowards(thing.Place).Bring(thing);

    /// <summary>He pats the empty place.</summary>
    protected override void Taken(Thing thing)
    {
        var arm = Guest.ArmTowards(thing.Place);
        arm.Go(true, (Guest.ToLocal(thing.ToScene(0, -0.8f * thing.Extent.Y)), 0.3f), (arm.Resting, 0.3f));
    }

    /// <summary>Nothing gets into this glass straight away: it takes the long way, twice round a loop.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        Play(Effects.Slurp);
        await piece.LoopTo(place, radius: 140, times: 2);
    }

    /// <summary>The best that he has ever had before his eyes.</summary>
    protected override Task Finale()
    {
        Alongside(Spectacles.Show(new Collage($"glass of {Fruit.Whole.Name}", Ware.Glass.Back, Ware.Glass.Fill!.Recoloured(Palette.Sky, Fruit.Colour), Ware.Glass.Front)));
        return Task.CompletedTask;
    }

    /// <summary>There he is, and hardly anything else.</summary>
    internal void ShowFrog(Thing behind, float x, float size = 2.2f)
    {
        Guest.PutOn(behind);
        Guest.MoveTo(x, Guest.HeightAt(Close, size), scale: size);
    }

    protected override View PartyView => Close;
    protected internal override int PartySide => -1;
    protected override Tasting Taste(Thing treat)
    {
        ShowFrog(new(this, order: Layers.Friends), 265, size: 2);
        return new LongWay(this);
    }

    /// <summary>
    /// What lies on top is eaten first. He drinks as he pours, and so does Pipkin: twice round each eye it goes, and past the frog's mouth. Who can't wait has a
    /// straw without detours.
    /// </summary>
    sealed class LongWay(IcyJuiceGame game) : Tasting
    {
        readonly Sipping straight = new(game.Glass) { Behind = game.Pipkin };
        bool hasBowed, isTaken;

        public override bool IsOver => straight.IsOver;

        public override async Task Give(Character friend, Vector2? near)
        {
            var toppings = game.Glass.AllVisible().OfType<Layer>().ToArray();
            if (toppings.Length > 0)                 // nobody wants to fish a whole cream cake out of an empty glass
            {
                await Task.WhenAll(toppings.Select((topping, i) => game.Friends[i % game.Friends.Length].Taste(topping)));
                return;
            }
            if (isTaken || straight.IsDry) { await straight.Give(friend, near); return; }
            isTaken = true;
            if (!hasBowed) Alongside(game.Guest.Bow(12));      // another guest!
            hasBowed = true;
            await game.Spectacles.Reach(game.Glass.ToScene(0, 0), friend.Mouth, arrival: friend == game.Guest ? new(210, -60) : new(-170, -230));      // below his chin
            straight.Sink();
            await game.Spectacles.Run(game.Fruit.Colour, pace: 3);
            game.Play(Effects.Slurp);
            await friend.Gulp(1);
            await game.Spectacles.RunDry();
            isTaken = false;
            friend.Thank();
        }
    }

    /// <summary>
    /// The glass is empty, and he blows: a bubble, a large one, and one that takes the glass up with it. That was full of juice, with fruit in it. From now on
    /// it is a fountain, and Pipkin needs spectacles, too.
    /// </summary>
    protected internal override async Task LastBite()
    {
        var look = Interface.JuiceBubble.Recoloured(Palette.Sky, Fruit.Colour);
        var rim = Glass.ToScene(0, Glass.Extent.Y);
        var bubble = new Image(this, look, rim.X, rim.Y, 500, Layers.Controls - 1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        await Spectacles.Reach(Guest.Mouth, Glass.ToScene(0, 0.4f * Glass.Extent.Y));
        Guest.HoldBreath(1.5f);
        foreach (var size in (float[])[0.25f, 0.5f, 1])
        {
            Play(Effects.Bubble, speed: 1.3f - 0.6f * size);
            Guest.Punch(0.1f * size);
            await bubble.ScaleTo(size, 0.3f, ease: Ease.Back);
        }
        Alongside(Spectacles.DrawBack());
        var home = Glass.Position;
        Glass.MoveTo(home.X, home.Y + 170, 0.9f);
        await bubble.MoveTo(rim.X, rim.Y + 70, 0.9f);
        Play(Effects.Pop);
        new Particles(this, Sprays.Spatter(look) with { Width = (50, 130) }, rim.X, rim.Y + 70, Layers.Controls - 1).Burst(30);
        bubble.Remove();
        Glass.Empty();
        Alongside(Glass.Fill(Fruit.Colour).Rise(0.8f));
        var surface = new Afloat(Glass, order: -1);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-52, 0.64f), (52, 0.64f), (0, 0.8f)])
            Alongside(new Image(surface, Fruit.Piece, x, y * Glass.Extent.Y, Fruit.Piece.WidthIn(106)) { IsVisible = false }.PopUp());
        var his = new Spectacles(Pipkin, eye: 61, high: 2);
        his.Wind(1);
        Pipkin.Cheer();
        const float small = 0.8f;                    // there has to be room above it
        home -= new Vector2(0, (1 - small) * Glass.Scale.Y * Glass.Extent.Y);
        Glass.ScaleTo(small * Glass.Scale, 0.5f);
        await Glass.MoveTo(home, 0.5f, ease: Ease.Bounce);
        Play(Effects.GlassRing);
        var drops = Sprays.Spatter(look) with { Width = (64, 36), Life = (0.8f, 1.1f), Speed = (420, 560), Spread = 70, Gravity = 1300, Rate = 16, Opacity = 1 };
        new Particles(Glass, drops, 0, 0.8f * Glass.Extent.Y, order: -2).Flows = true;
        Alongside(his.Show(Fruit.Piece));
        await Spectacles.Show(Fruit.Piece);
    }
}
