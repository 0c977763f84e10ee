namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>All that the chicken needs boards one great carpet, which turns over above the pan. Warm air carries the fox's, too: he rises with everything in there.</summary>
sealed class Cooking(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    const float First = -760, Apart = 200;
    static readonly Ingredient[] recipe = [Ingredient.Oil, Ingredient.Salt, Ingredient.Pepper, Ingredient.Garlic];

    protected override async Task Steps()
    {
        var blanket = new Item(this, Pictures.Carpet, -480, -330, 480);
        var stove = new Stove(this, 380, -240) { Stops = lamp => Any(blanket.DroppedOn(lamp), lamp.Pressed().TakesBack()) };
        var pan = new FryingPan(stove);
        Portion[] portions = [.. recipe.Select((kind, i) => Portion.Standing(this, kind, pan, First + Apart * i, foot: -270))];
        var carpet = new Thing(this, First + 1.5f * Apart, -390);
        _ = new Image(carpet, Pictures.Carpet, width: 4.6f * Apart) { Scale = new(1, 0.45f) };
        var sauce = pan.Fill(Palette.Honey);
        var plate = new Item(this, Vessels.PlatePink, -500, -320, 560);
        foreach (var portion in portions) portion.Needs = static choice => choice.Played();
        ComeLater([stove, carpet, .. portions, plate, blanket]);
        foreach (var (i, piece) in Game.Chicken.Index()) piece.PutOn(plate, 20 - 40 * i, 115 - 60 * i);
        Stand(pipkin: -600, guest: -140);
        await stove.Enter();
        await stove.TurnedOn();
        await Enter([carpet, .. portions]);
        await Portion.AreBrought(portions, portion => Board(portion, carpet), carpet);
        await Deliver(portions, carpet, pan);
        Alongside(sauce.Rise(Machine.Seconds));
        foreach (var portion in portions[..^1]) portion.Placed.FadeTo(0, Machine.Seconds);
        Alongside(plate.Enter());
        var heating = pan.Cook();                    // the chicken may come meanwhile
        var places = new Places(pan.Bottom, (-45, 55), (50, 10));
        await Each(Game.Chicken.Reverse(), left => OneOf(left).DroppedOn(pan).Saying(Voices.Chicken), piece =>
        {
            Rise();
            return places.Lay(piece, scale: 0.85f);
        });
        await heating;
        var crisp = Pictures.Scarf.Recoloured(Palette.MeatRaw, Palette.Coral);
        foreach (var piece in Game.Chicken)
        {
            piece.Looks = [Pictures.ChickenBreastFried];
            new Image(piece, crisp, width: piece.Width, order: 2) { Opacity = 0, LetsPressesThrough = true }.FadeTo(1, Machine.Seconds);
        }
        foreach (var thing in new[] { sauce, portions[^1].Placed }) thing.FadeTo(0, Machine.Seconds);
        plate.Leave();
        Alongside(blanket.Enter());
        await pan.Cook(Game.Chicken);
        var settled = Game.Settle(new(0, 640), pace: 1.4f);
        await stove.TurnedOff();
        Alongside(Smother());
        await settled;
        Alongside(Land());
        await Next();

        // Under a carpet no lamp burns. It has got warm, and off it flies.
        async Task Smother()
        {
            blanket.IsOnTop = true;
            await blanket.MoveToPlace(stove.Place, 0.2f);
            Play(Effects.FlourPuff);
            await blanket.Squash(0.2f, 0.4f);
            Play(Effects.Whee);
            await blanket.MoveTo(blanket.Position + new Vector2(1200, 250), 0.7f, ease: Ease.In);
            blanket.IsVisible = false;
        }
    }

    /// <summary>All aboard! It gives way a little under each.</summary>
    async Task Board(Portion portion, Thing carpet)
    {
        Play(Effects.Boing, speed: 1.2f - portion.Position.X / 2000);
        portion.PutOn(carpet);
        await portion.JumpTo(portion.Position - new Vector2(0, 115), 110, 0.35f);
        portion.NameAloud();
        await carpet.Squash(0.15f, 0.3f);
    }

    /// <summary>Full, it takes off, and over the pan it flies on its back.</summary>
    async Task Deliver(Portion[] portions, Thing carpet, FryingPan pan)
    {
        const float seconds = 0.5f;
        carpet.IsOnTop = true;
        Play(Effects.Whee);
        carpet.TurnTo(180, seconds);
        await carpet.MoveTo(ToLocal(pan.ToScene(pan.Middle)) + new Vector2(0, 390), seconds);
        pan.IsHot = true;
        await InARow(portions, 0.1f, async portion =>
        {
            await portion.Plunge(30, 0.25f);
            Rise();
        });
        carpet.TurnTo(360, seconds);
        Alongside(carpet.MoveTo(1600, 600, seconds, ease: Ease.In).AndGone());
    }

    /// <summary>A hand higher, and a sniff.</summary>
    void Rise()
    {
        Game.FoxCarpet.IsVisible = true;
        Game.FoxCarpet.Lift += 22;
        Play(Effects.Sniff);
        Game.Guest.Wobble(5);
    }

    /// <summary>He comes down like a lift.</summary>
    async Task Land()
    {
        Game.FoxCarpet.Lift = 0;
        await After(0.6f);
        Play(Effects.OvenDing);
    }
}
