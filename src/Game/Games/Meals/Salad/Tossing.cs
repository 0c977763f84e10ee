namespace Pipkin.Games.Meals.Salad;

/// <summary>The finger aims a hose: what hangs from the roof swells and rains into the bowl, and so does the olive on the giraffe's horn. Then all of it is tossed.</summary>
sealed class Tossing : Panel<SaladGame>
{
    static readonly (Picture Whole, Picture Slice, float Width, float Slices, Sound Name)[] kinds =
    [
        (Vegetables.Lettuce, Vegetables.LettuceLeaf, 240, 205, Voices.Lettuce), (Vegetables.Tomato, Vegetables.TomatoSlice, 200, 160, Voices.Tomato),
        (Vegetables.RedOnion, Vegetables.RedOnionSlice, 185, 155, Voices.Onion), (Vegetables.Cucumber, Vegetables.CucumberSlice, 270, 155, Voices.Cucumber),
        (Vegetables.OliveBlack, Vegetables.OliveBlackRing, 115, 110, Voices.Olives), (Vegetables.Carrot, Vegetables.CarrotSlice, 270, 120, Voices.Carrot),
        (Vegetables.CapsicumYellow, Vegetables.CapsicumYellowSlice, 195, 155, Voices.Pepper),
    ];
    static readonly Spray tears = new(Interface.WaterDrop)
    {
        Width = (40, 26), Life = (0.4f, 0.6f), Speed = (20, 90), Direction = -90, Spread = 24, Gravity = 900, Spin = 0, Rate = 20,
    };
    const float Leftmost = -400, Apart = 160, Little = 0.95f, Ripe = 1.1f, Riper = 0.22f;      // the last: with each
    readonly Vessel bowl;
    readonly Choppable[] seven;
    readonly Image[] vines;
    readonly Hose hose;
    Thing? pot;                                      // on Pipkin's head, and what grows in it
    int cut;

    public Tossing(SaladGame game) : base(game)
    {
        bowl = new(this, Ware.SaladBowl, 0, -215, 660) { IsLoose = false, Scale = new(1.3f) };
        seven = [.. kinds.Select((kind, i) => new Choppable(this, kind.Whole, kind.Slice, bowl, (i, kinds.Length), 400, 100, kind.Width, kind.Slices, heap: 170)
            { IsLoose = false, HasShadow = false })];
        foreach (var piece in seven.SelectMany(static vegetable => vegetable.Pieces)) piece.Position -= new Vector2(0, 32);       // down to the front rim
        hose = new(this, 0, -60);
        vines = [.. seven.Select((vegetable, i) =>
        {
            var hanging = i < 4 ? i : i - 1;         // the olive doesn't
            var place = new Vector2(Leftmost + Apart * hanging, hanging % 2 == 0 ? 400 : 235);
            (vegetable.Position, vegetable.Scale) = (place, new(Little));
            return new Image(this, Pictures.Stalk, place.X, place.Y + 175, 90, order: -2) { Turn = 180, LetsPressesThrough = true };
        })];
    }

    protected internal override View View => SaladGame.Low;

    protected override async Task Steps()
    {
        var olive = seven[4];
        var dressing = new Vessel(this, SaladGame.Tulip, -710, -270, 360);
        dressing.Fill(Palette.Butter).StandAt(1);
        var drizzle = bowl.Piece(Pictures.Dressing, 430, new(0, 62));
        var pepper = new Portion(this, Ingredient.Pepper, bowl, 560, -300) { Asks = choice => Any(choice.Pressed(), choice.DroppedOn(Game.Guest).TakesBack()), Gives = Tickle };
        ComeLater([bowl, dressing, pepper, hose, .. seven, .. vines]);
        Game.Stored.Set("onetime", 0);
        Game.Bed.IsVisible = true;
        Stand(pipkin: -670, guest: 670);
        await bowl.Enter();
        olive.PutOn(Game.Guest, 45, 300);            // what a giraffe has on her horns looks just like that
        (olive.Order, olive.Scale, vines[4].Opacity) = (3, new(0.75f), 0);
        pot = new(Game.Pipkin, 0, 200, order: 1) { Scale = Vector2.Zero };
        var flower = new Image(pot, Pictures.Sunflower, width: 150) { LetsPressesThrough = true };
        flower.Position = new(0, 0.47f * flower.Height);
        Alongside(hose.PopUp());
        foreach (var vine in vines) Alongside(vine.PopUp());
        await InARow(seven, 0.1f, static vegetable => Alongside(vegetable.PopUp()));
        for (var left = seven.ToList(); left.Count > 0;)
        {
            var next = await OneOf(left, goodMove: left[0]).Played().Saying(kinds[Array.IndexOf(seven, left[0])].Name);
            left.Remove(next);
            Alongside(Cut(next));
            await After(0.2f);                       // it is seen falling in before the next one does
        }
        Alongside(Enter(dressing, pepper));
        hose.Leave();
        await dressing.Enter();
        await dressing.DroppedOn(bowl).Saying(Voices.Sauce);
        await dressing.PourInto(bowl, Liquid.Thick(Palette.Butter), drizzle);
        dressing.Leave();
        await Portion.GoIn(pepper);
        await bowl.Done();
        Alongside(MixIn(drizzle, pepper.Placed));
        await new Toss(Game, bowl, [.. seven.SelectMany(static vegetable => vegetable.Pieces)]).Run();
        await Crown();
        Cheer(bowl);
        Alongside(Game.Guest.Swallow(pot!, 200, 0.7f));              // she has looked at it all the time
        Game.Treat = bowl;
        await Next(withCamera: true);
    }

    async Task Cut(Choppable vegetable)
    {
        const float seconds = 0.25f;
        cut++;
        hose.Swell();
        Play(Effects.Whee, volume: 0.5f, speed: 0.8f + 0.1f * cut);
        Game.Guest.Cheer();
        pot!.ScaleTo(cut / (float)seven.Length, 0.4f, ease: Ease.Back);      // some of the water was for him
        if (vegetable.Picture == Vegetables.RedOnion)      // everybody weeps
            foreach (var friend in (Character[])[Game.Guest, Game.Pipkin])
                foreach (var cheek in (int[])[-98, 98]) Alongside(new Particles(friend, tears, cheek, friend.Opening.Y + 70, order: 4).Flow(0.45f));
        if (vegetable.Picture == Vegetables.Cucumber) Alongside(TryOn(Vegetables.CucumberSlice));
        if (cut == seven.Length)
        {
            Play(Effects.Cymbal);
            foreach (var thing in (Thing[])[bowl, Game.Guest, Game.Pipkin]) thing.Hop(110);
        }
        if (vegetable.Picture == Vegetables.OliveBlack)
        {
            Game.Guest.ShakeHead();
            await vegetable.FallApart();             // not before her eyes
            return;
        }
        (vegetable.LetsPressesThrough, vegetable.Order) = (true, 10);      // behind it the next one is wanted already
        vegetable.MoveTo(Vector2.Lerp(vegetable.Position, new(0, 200), cut / (float)seven.Length), seconds);
        await vegetable.ScaleTo(Ripe + Riper * cut, seconds, ease: Ease.Back);
        Alongside(Game.Guest.Swallow(vines[Array.IndexOf(seven, vegetable)], 40, 0.5f));         // like spaghetti
        await vegetable.FallApart(isFlying: true);
    }

    /// <summary>Whoever remembers what pepper does to a giraffe is right: this time she blows the whole salad up.</summary>
    async Task Tickle(Portion shaker)
    {
        await shaker.MoveToPlace(Game.Guest.ToScene(-150, 50), 0.2f);        // her eyes are seen beside it
        await Game.Sneeze();
        foreach (var (i, piece) in seven.SelectMany(static vegetable => vegetable.Pieces).Index()) piece.Hop(40 + 30 * (i % 5), 0.5f);
        await shaker.Plunge(200, 0.4f);
    }

    /// <summary>Nobody sees it any more once the salad flies.</summary>
    async Task MixIn(params Content[] strewn)
    {
        await Until(() => bowl.IsJumping);
        foreach (var content in strewn) content.FadeTo(0, 0.5f);
    }

    /// <summary>A hat? It doesn't suit a giraffe, and she sneezes it off.</summary>
    async Task TryOn(Picture slice)
    {
        var thing = new Image(Game.Guest, slice, 0, 262, 150, order: 3) { LetsPressesThrough = true };
        await thing.PopUp();
        await After(0.9f);
        Play(Effects.Sneeze);
        await thing.JumpTo(thing.Position + new Vector2(-300, -900), 260, 0.7f, turn: 540).AndGone();
    }

    /// <summary>One leaf comes down beside the bowl, and the giraffe bows in her new hat.</summary>
    async Task Crown()
    {
        var hat = new Image(Game.Guest, Vegetables.LettuceLeaf, 0, 600, 190, order: 3);
        hat.WhenTouched = () => hat.Hop(160);
        hat.TurnTo(380, 0.6f);
        await hat.MoveTo(0, 275, 0.6f, ease: Ease.In);
        Play(Effects.DropSoft);
        hat.Squash(0.3f);
        Alongside(Game.Guest.Bow());
    }
}
