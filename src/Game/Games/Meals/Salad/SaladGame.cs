namespace Pipkin.Games.Meals.Salad;

/// <summary>A dressing that grows in the bed, seven vegetables, and a giraffe with a fine nose, who eats whatever grows as high as the roof.</summary>
public sealed class SaladGame : Game
{
    static readonly Picture[] feasts = [Pictures.GreatTomato, Pictures.GreatPepper, Pictures.GreatAvocado];
    LongNeck? neck;

    public SaladGame(App app) : base(app, Backgrounds.Greenhouse, Faces.Giraffe)
    {
        _ = new Onlooker(Wall!, Pictures.Robin, -372, 182, 110, Effects.Whistle);
        Bed = new(this, Pictures.GreatLettuceFront, 0, -235, 1920, order: Layers.Friends + 1) { IsFixed = true, IsVisible = false };
    }

    /// <summary>Seen from where a snail sits: lettuce is as high as trees.</summary>
    internal Image Bed { get; }

    public override string EventName => "Salad";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Leaf);
    protected internal override Picture? Herald => Pictures.Robin;
    /// <summary>Where it rains into something, that is a flower. One sees through its petals.</summary>
    internal static readonly Ware Tulip = Ware.BowlGlass with { Back = Pictures.TulipBack, Front = Pictures.TulipFront, Narrow = 0.86f };
    Vessel Bowl => (Vessel)Treat!;
    protected override Tasting Taste(Thing treat) => new Picking(base.Taste(treat)!, (Vessel)treat);
    protected override Panel[] LayTables() => [new Dressing(this), new Tossing(this)];

    /// <summary>Out of the giraffe's paws it jumps, and stands.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.JumpOut(Guest.ToScene(-235, -60), height: 50);
        Play(Effects.DropSoft);
    }

    /// <summary>That is what pepper does to a giraffe.</summary>
    internal async Task Sneeze()
    {
        const float seconds = 0.4f;
        Guest.HoldBreath(seconds);
        await Guest.Grow(0.12f, seconds);
        Play(Effects.Sneeze);
        Guest.OpenMouth(seconds);
    }

    // How each leans, and how wide it is.
    static readonly (float Lean, float Width)[] stalks = [(-52, 66), (-33, 80), (-12, 72), (9, 84), (30, 70), (50, 76)];
    protected internal override Picture[] Wrapping => [Pictures.Stalk, Pictures.RobinFull];

    /// <summary>So fresh is this salad that it sprouts: up to the roof stand its stalks, with a slice for each flower. Both friends sit in a lettuce up to their chins.</summary>
    protected override Task Finale()
    {
        var back = Pictures.GreatLettuceBack.Recoloured(Palette.Leaf, Palette.Rose).Recoloured(Palette.Lettuce, Palette.Pink);      // green food is seen before it
        foreach (var leaves in new[] { new(this, back, 0, -900, 1920, order: Layers.Friends - 1) { IsFixed = true }, Bed }) leaves.MoveTo(0, 0, 0.6f);
        return Sprout([.. Bowl.Contents.GroupBy(static piece => piece.Picture).Select(static alike => alike.First())]);
    }

    /// <summary>One stalk for each of these, and up they go.</summary>
    Task Sprout(IReadOnlyList<Image> flowers) =>
        InARow(flowers.Zip(stalks), 0.1f, async one =>
        {
            var bowl = Bowl;
            var (flower, (lean, width)) = one;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(lean));
            var (way, high) = (new Vector2(1.2f * sin, cos), width * Pictures.Stalk.Size.Y / Pictures.Stalk.Size.X);
            var stalk = new Image(bowl.Inside, Pictures.Stalk, width: width, order: -5)
                { Position = bowl.Middle + way * (high / 2 - 30), Turn = -lean, FillFrom = FillFrom.Bottom, Fill = 0, LetsPressesThrough = true };
            Play(Effects.Whee, volume: 0.5f, speed: 1 + width / 200);
            stalk.FillTo(1, 0.4f);
            flower.Order = 300;
            flower.ScaleTo(1.15f, 0.4f);
            await flower.JumpTo(bowl.Middle + way * (high - 20), 60, 0.5f);
            Play(Effects.Pop);
        });

    protected internal override int AtOnce => 4;
    /// <summary>From far below, with much air above everybody.</summary>
    internal static readonly View Low = new(-330, new(1.5f), 1.2f);
    protected override View PartyView => Low;
    protected internal override Spot PlaceAtParty(int friend) => new(1380 * friend - 690, 165 - 105 * friend);       // so long a neck

    /// <summary>The bowl flings it up, and whoever is hungry jumps for it.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        friend.Hop(90, 0.5f);
        Bowl.SquashDown(0.12f, 0.4f);
        Play(Effects.Twang, volume: 0.5f);
        mouthful.TurnTo(mouthful.Turn + 540, 0.4f);
        return mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.4f);
    }

    /// <summary>An empty bowl is a helmet for Pipkin, just before it hails olives. They bounce to the giraffe, who grows with each, and comes to see him.</summary>
    protected internal override async Task LastBite()
    {
        var bowl = Bowl;
        foreach (var stalk in bowl.Inside.Children.OfType<Image>().Where(static part => part.Picture == Pictures.Stalk)) stalk.IsVisible = false;
        bowl.ScaleTo(0.45f * bowl.Scale, 0.4f);
        await bowl.JumpTo(Pipkin.ToScene(0, 185), 60, 0.4f, turn: 180);
        neck = new LongNeck(this, bowl);
        for (var beat = 0; beat < 4; beat++)
        {
            var olive = new Image(this, Vegetables.OliveBlack, bowl.Place.X + 60 * (beat % 2) - 30, 640, 105, Layers.Controls - 2) { LetsPressesThrough = true };
            await olive.MoveTo(olive.Position.X, bowl.Place.Y + 110, 0.2f, ease: Ease.In);
            Play(Effects.Drum, speed: 0.9f + 0.12f * beat);
            Alongside(Guest.Swallow(olive, 200, 0.5f));
            neck.Grow();
            bowl.Squash(0.2f, 0.25f);
            Pipkin.SquashDown(0.15f, 0.25f);
        }
        await neck.Visit();
    }

    /// <summary>What grows in here fills itself, too. Whoever bites through meets the robin: he has begun at its back, and gets rounder with each.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float ground = -450, high = 900;
        neck!.MakeRoom();
        var food = feasts.InTurn(time);
        var wide = high * food.Size.X / food.Size.Y;
        var dish = Serve(food, 30, ground + high / 2, wide, order: 1);
        _ = new Shadow(dish) { Foot = (0, -high / 2, 0.8f * wide) };
        _ = new Image(dish, Pictures.RobinFull, 0, -110, 300 + 50 * Math.Min(time, 4), order: -1);
        return dish;
    }
}
