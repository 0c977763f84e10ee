namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>What goes into the pan loops the loop, and the chicken takes it up. Warm air carries carpets: the fox rises with everything that goes into the pan.</summary>
sealed class Cooking(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    static readonly Ingredient[] recipe = [Ingredient.Oil, Ingredient.Salt, Ingredient.Pepper, Ingredient.Garlic];

    protected override async Task Steps()
    {
        var blanket = new Item(this, Pictures.Carpet, 500, -330, 480);
        var stove = new Stove(this, -320, -240) { Stops = lamp => Any(blanket.DroppedOn(lamp), lamp.Pressed().TakesBack()) };
        var pan = new FryingPan(stove);
        Portion[] portions = [.. recipe.Select(kind => new Portion(this, kind, pan, 520, -290))];
        var sauce = pan.Fill(Palette.Honey);
        var plate = new Item(this, Vessels.PlatePink, 520, -320, 560);
        foreach (var (i, portion) in portions.Index())
        {
            var carpet = new Image(portion, Pictures.Carpet, 0, 12 - portion.Extent.Y, 300, order: -1);
            portion.Needs = choice => choice.HeldFor(0.35f, filling: part => carpet.Scale = new(1 + 0.25f * part, 1 - 0.5f * part), round: new(0.01f));
            portion.WhenTouched = () => carpet.Wobble(9);
            portion.Gives = portion => Loop(portion, carpet, pan, i + 1);
        }
        ComeLater([stove, .. portions, plate, blanket]);
        foreach (var (i, piece) in Game.Chicken.Index()) piece.PutOn(plate, 20 - 40 * i, 115 - 60 * i);
        Stand(pipkin: 180, guest: 640);
        await stove.Enter();
        await stove.TurnedOn();
        await Portion.OneByOne(portions, _ =>
        {
            pan.IsHot = true;
            Rise();
        });
        Alongside(sauce.Rise(Machine.Seconds));
        foreach (var portion in portions[..^1]) portion.Placed.FadeTo(0, Machine.Seconds);
        Alongside(plate.Enter());
        await pan.Cook();
        var places = new Places(pan.Bottom, (-45, 55), (50, 10));
        await Each(Game.Chicken.Reverse(), left => OneOf(left).DroppedOn(pan).Saying(Voices.Chicken), piece =>
        {
            Rise();
            return places.Lay(piece, scale: 0.85f);
        });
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
            await blanket.MoveTo(blanket.Position + new Vector2(-1200, 250), 0.7f, ease: Ease.In);
            blanket.IsVisible = false;
        }
    }

    /// <summary>Pressed down, its carpet springs up and is off. Each flies one more loop than the one before, and at last without what was on it.</summary>
    async Task Loop(Portion portion, Image carpet, Vessel pan, int loops)
    {
        const int points = 8;
        const float radius = 130;
        var seconds = 0.3f + 0.1f * loops;           // faster and faster
        var middle = ToLocal(pan.ToScene(pan.Middle)) + new Vector2(0, 330);
        portion.IsOnTop = true;
        portion.ScaleTo(0.7f, 0.3f);
        carpet.ScaleTo(1, 0.3f, ease: Ease.Back);
        Play(Effects.Whee, speed: 0.9f + 0.1f * loops);
        await portion.MoveTo(middle + new Vector2(radius, 0), 0.2f);
        portion.TurnTo(360 * loops, seconds, ease: Ease.Linear);
        var angles = Enumerable.Range(1, points * loops).Select(static i => i * MathF.Tau / points);
        await portion.MoveAlong([.. angles.Select(angle => middle + radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle)))], seconds);
        portion.Turn = 0;
        carpet.PutOn(this);
        carpet.MoveTo(carpet.Position + new Vector2(-1400, 300), 0.7f, ease: Ease.In);
        await portion.Give();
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
