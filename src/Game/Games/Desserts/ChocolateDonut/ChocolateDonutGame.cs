namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>A big dark donut, and a piglet whose snout fits the hole exactly.</summary>
public sealed class ChocolateDonutGame : Game
{
    readonly Image dampRing;
    Thing? next;                                     // the donut after the first
    int sniffs;

    public ChocolateDonutGame(App app) : base(app, Backgrounds.KitchenPeach, Faces.Piglet, Vessels.PlatePink, 600) =>
        dampRing = new(this, Interface.GlowRing, width: 200) { Scale = new(1, 0.4f), Opacity = 0, LetsPressesThrough = true };

    /// <summary>The shape that the child has chosen.</summary>
    internal DonutShape Shape { get; set; } = DonutShape.All[0];
    /// <summary>It with all that lies on it.</summary>
    internal Picture Finished { get; set; } = DonutShape.All[0].Dark;
    /// <summary>On which it comes to the party.</summary>
    internal Balance? Balance { get; set; }
    protected internal override float PlaceAtParty(int friend) => 730 * (2 * friend - 1);      // at either end of the plank
    public override string EventName => "Donut Chocolate";
    protected override Tasting Taste(Thing treat) => new Tipping(Balance!, Balance!.Donut!) { Gone = () => next = Serve() };
    protected internal override Picture[] Refills => [Finished];
    protected override Panel[] LayTables() => [new Kneading(this), new Rolling(this), new Frying(this), new Topping(this)];

    /// <summary>The piglet balances it on his snout like a seal, left, right, whoops: it stands.</summary>
    protected override async Task Bring(Thing thing)
    {
        Guest.Wobble(9, 0.6f);
        thing.Wobble(14, 0.6f);
        await thing.JumpOut(Guest.ToScene(0, -40), height: 190);
        Play(Effects.DropSoft);
    }

    /// <summary>It smells so good that one sniff is enough, and it is gone. But the third tickles: up it flies, and comes down by itself.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.Sniff);
        friend.Squash(0.12f);
        await mouthful.Wobble(12, 0.25f);
        if (++sniffs % 3 == 0)
        {
            Play(Effects.Sneeze);
            await mouthful.JumpTo(mouthful.Position, 260, 0.5f, turn: 360);
        }
        await mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.3f, ease: Ease.In);
    }

    /// <summary>One more ring was in him, of steam. It closes round Pipkin's nose, and now he has a snout, too.</summary>
    protected internal override async Task LastBite()
    {
        var ring = new Image(Pipkin, Pictures.SteamRing, width: 150, order: 6) { Position = Pipkin.ToLocal(Guest.ToScene(0, -36)), Scale = new(0.3f) };
        await Guest.Squash(0.2f);
        Play(Effects.WhooshOut);
        ring.ScaleTo(1, 1);
        await ring.JumpTo(new(0, -45), 160, 1);
        ring.FadeTo(0, 0.4f);
        await new Image(Pipkin, Pictures.Snout, 0, -45, 114, order: 5) { LetsPressesThrough = true }.PopUpAnew();
        Play(Effects.Sniff);
        await FitIn(next!);
    }

    /// <summary>The next one like it lies on the plank.</summary>
    Thing Serve()
    {
        var (low, flat) = (new Thing(Balance!.Plank, 0, 100, order: 2), new Vector2(1, 0.42f));
        _ = new Image(low, Finished, width: 500) { Scale = flat };
        _ = new Image(low, Finished, width: 500, order: 2) { Scale = flat, FillFrom = FillFrom.Bottom, Fill = 0.5f };
        Balance.Plank.TurnTo(0);
        Alongside(low.PopUpAnew());
        return low;
    }

    /// <summary>It has a hole for all of him.</summary>
    async Task FitIn(Thing low)
    {
        Guest.PutOn(low);
        Guest.Order = 1;
        Guest.ScaleTo(0.55f, 0.6f);
        await Guest.JumpTo(new(0, 88), 200, 0.6f);
        Play(Effects.ButterPlop);
        low.Squash(0.1f);
        Guest.Cheer();
    }

    /// <summary>From feathers nothing falls straight.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        var way = piece.Position - place;
        piece.Wobble(40, 0.6f);
        await piece.ApproachTo(place, part => (1 - part) * (way + new Vector2(0, 170 * MathF.Sin(3 * MathF.PI * part))), 0.6f);
    }

    /// <summary>It leaves a damp ring, exactly as big as his snout.</summary>
    protected override void Taken(Thing thing)
    {
        (dampRing.Position, dampRing.Opacity) = (thing.ToScene(0, -0.85f * thing.Extent.Y), 0.8f);
        dampRing.FadeTo(0, 1.2f);
        Play(Effects.Sniff);
    }
}
