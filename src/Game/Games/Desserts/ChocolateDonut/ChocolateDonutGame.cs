namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>A big dark donut, and a piglet whose snout fits the hole exactly.</summary>
public sealed class ChocolateDonutGame : Game
{
    readonly Image dampRing;
    readonly Propeller propeller;
    static readonly (Drawing Whole, Drawing Filling)[] great =
        [(Pictures.GreatRing, Pictures.CoreRing), (Pictures.GreatHeart, Pictures.CoreHeart), (Pictures.GreatStar, Pictures.CoreStar)];
    static readonly (float X, float Y)[] counterweight = [(530, 98), (690, 98), (610, 222)];       // donuts, where he sat
    Thing? next;                                     // the donut after the first
    Thing? filling;                                  // of the great one, and what is eaten after its dough
    int sniffs;

    public ChocolateDonutGame(App app) : base(app, Pictures.Playground, Faces.Piglet, Vessels.PlatePink, 600)
    {
        dampRing = new(this, Interface.GlowRing, width: 200) { Scale = new(1, 0.4f), Opacity = 0, LetsPressesThrough = true };
        propeller = new(Pipkin) { LetsPressesThrough = true };
        _ = new Onlooker(Wall!, Pictures.Squirrel, 560, 432, 130, Effects.Squeak);
    }

    /// <summary>The shape that the child has chosen.</summary>
    internal DonutShape Shape { get; set; } = DonutShape.All[0];
    /// <summary>It with all that lies on it.</summary>
    internal Picture Finished { get; set; } = DonutShape.All[0].Dark;
    /// <summary>On which it comes to the party.</summary>
    internal Balance? Balance { get; set; }
    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Plum);
    protected internal override Picture? Herald => Pictures.Squirrel;
    protected override Picture Joy => Sweets.DonutRingPink;
    public override string EventName => "Donut Chocolate";
    protected override Tasting Taste(Thing treat) => new Tipping(Balance!, Balance!.Donut!) { Gone = () => next = Serve() };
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
        mouthful.IsOnTop = true;                     // also of what he looks out of
        await mouthful.Wobble(12, 0.25f);
        if (friend == Pipkin) propeller.Whirl();
        if (++sniffs % 3 == 0)
        {
            Play(Effects.Sneeze);
            await mouthful.JumpTo(mouthful.Position, 260, 0.5f, turn: 360);
        }
        await mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.3f, ease: Ease.In);
    }

    /// <summary>One at each end.</summary>
    protected override Task Finale()
    {
        foreach (var (number, friend) in Friends.Index()) Alongside(Balance!.TakeOn(friend, number));
        return Task.CompletedTask;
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
        await new Image(Pipkin, Pictures.Snout, 0, -45, 114, order: 5) { LetsPressesThrough = true }.PopUp();
        Play(Effects.Sniff);
        Alongside(InARow(new[] { 560, 740 }, 0.2f, x => new Image(Wall!, Finished, x, 150, 190).PopUp()));       // on the swings
        await FitIn(next!);
    }

    /// <summary>It swells round him until its hole fits all of him, and he eats himself out. And what is he standing on? On chocolate, all the time!</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float high = 91, wide = 800;
        if (time == 0) StandInside(high);
        if (time == 1) Balance!.TurnOutToBeChocolate();
        if (time == 2) Balance!.Snap();
        if (time % 2 > 0) return filling!;
        var (whole, inside) = great.InTurn(Stored.Choice("DonutShape", great.Length) + time / 2);
        filling = Serve(inside, 0, high, wide, order: 4);
        Alongside(filling.PopUp());
        return Serve(Decorated(whole, time / 2), 0, high, wide, order: 5);
    }

    /// <summary>Iced, drizzled and strewn as the child has made the first, and each later one in the next colours.</summary>
    Drawing Decorated(Drawing donut, int later)
    {
        var between = Palette.Teal;                  // so that no colour is taken for another
        var strewn = (Stored.Choice("SelectedSprinkle", SprinkleColours.Count) + later) % SprinkleColours.Count;
        if (strewn > 0) foreach (var colour in (Palette[])[Palette.Butter, Palette.Sky, Palette.Leaf, Palette.Plum, Palette.White]) donut = donut.Recoloured(colour, between);
        donut = donut.Recoloured(Palette.Berry, Pick(Topping.Sauces, "SelectedSauce")).Recoloured(Palette.Pink, Pick(Topping.Icings, "SelectedColor"));
        return strewn > 0 ? donut.Recoloured(between, SprinkleColours.All[strewn - 1]) : donut;

        Palette Pick(Palette[] colours, string key) => colours.InTurn(Stored.Choice(key, colours.Length) + later);
    }

    /// <summary>Its filling was there already.</summary>
    protected internal override Task ShowAfters(Thing dish) => dish == filling ? dish.Squash(0.15f) : base.ShowAfters(dish);

    void StandInside(float middle)
    {
        Guest.PutOn(this, 0, middle - 66);           // his face is above the middle of him
        (Guest.Order, Guest.Scale, Guest.Turn, Guest.IsOnItsFeet) = (3, new(0.88f), 0, true);
        _ = new Image(Guest, Pictures.Legs, 0, -260, 2 * Guest.Extent.X, order: -2);
        next!.Remove();
        Alongside(InARow(counterweight, 0.15f, at => new Image(Balance!.Plank, Finished, at.X, at.Y, 170, order: 1) { LetsPressesThrough = true }.PopUp()));
    }

    /// <summary>The next one like it rolls onto the plank.</summary>
    Thing Serve()
    {
        var wheel = new Thing(Balance!.Plank, 0, Balance.Middle, order: 2);
        _ = new Image(wheel, Finished, width: Balance.Great);
        Balance.Plank.TurnTo(0);
        Alongside(wheel.PopUp());
        return wheel;
    }

    /// <summary>Up from the seesaw, and right into the hole. There he swings.</summary>
    async Task FitIn(Thing wheel)
    {
        const float swing = 9, seconds = 0.9f;
        Balance!.LetGo(Guest);
        Balance.Plank.TurnTo(9, 0.1f);
        Play(Effects.Whee);
        Guest.PutOn(wheel);
        (Guest.Order, Guest.IsOnItsFeet) = (1, false);
        Guest.ScaleTo(0.6f, 0.7f);
        await Guest.JumpTo(new(0, 66), 420, 0.7f, turn: 360);
        Guest.Turn = 0;
        Guest.PutOn(new Mask(wheel, Interface.Coin, 0, 95, 345, order: 1));         // the hole's lower rim is before him
        Balance.Plank.TurnTo(0, 0.2f);
        Play(Effects.ButterPlop);
        wheel.Squash(0.1f);
        Guest.Cheer();
        Alongside(Swing());

        async Task Swing()
        {
            for (var side = 1; !wheel.IsGone; side = -side)
            {
                wheel.SlideTo(-side * float.DegreesToRadians(swing) * Balance.Great / 2, seconds, ease: Ease.InOut);
                await wheel.TurnTo(side * swing, seconds, ease: Ease.InOut);
            }
        }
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
        propeller.Whirl();
        (dampRing.Position, dampRing.Opacity) = (thing.ToScene(0, -0.85f * thing.Extent.Y), 0.8f);
        dampRing.FadeTo(0, 1.2f);
        Play(Effects.Sniff);
    }
}
