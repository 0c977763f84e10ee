namespace Pipkin.Games.Meals.Salad;

/// <summary>Six vegetables fly over the bowl, and one sits on the fox's nose. What a finger runs through rains into the bowl, the dressing follows, and all is tossed.</summary>
sealed class Tossing : Panel<SaladGame>
{
    static readonly (Picture Whole, Picture Slice, float Width, float Slices, Sound Name)[] kinds =
    [
        (Vegetables.Lettuce, Vegetables.LettuceLeaf, 240, 185, Voices.Lettuce), (Vegetables.Tomato, Vegetables.TomatoSlice, 200, 142, Voices.Tomato),
        (Vegetables.RedOnion, Vegetables.RedOnionSlice, 185, 142, Voices.Onion), (Vegetables.Cucumber, Vegetables.CucumberSlice, 270, 142, Voices.Cucumber),
        (Vegetables.OliveBlack, Vegetables.OliveBlackRing, 115, 100, Voices.Olives), (Vegetables.Carrot, Vegetables.CarrotSlice, 270, 105, Voices.Carrot),
        (Vegetables.CapsicumYellow, Vegetables.CapsicumYellowSlice, 195, 142, Voices.Pepper),
    ];
    static readonly Spray tears = new(Interface.WaterDrop)
    {
        Width = (40, 26), Life = (0.5f, 0.8f), Speed = (20, 90), Direction = -90, Spread = 24, Gravity = 900, Spin = 0, Rate = 12,
    };
    readonly Vessel bowl;
    readonly Choppable[] seven;
    readonly Ring ring;
    int cut;

    public Tossing(SaladGame game) : base(game)
    {
        bowl = new(this, Ware.SaladBowl, 0, -215, 660) { IsLoose = false, Scale = new(1.2f) };
        seven = [.. kinds.Select((kind, i) => new Choppable(this, kind.Whole, kind.Slice, bowl, (i, kinds.Length), 400, 100, kind.Width, kind.Slices, heap: 110)
            { IsLoose = false, HasShadow = false })];
        foreach (var piece in seven.SelectMany(static vegetable => vegetable.Pieces)) piece.Position -= new Vector2(0, 32);       // down to the front rim
        ring = new(this, game.Pipkin, game.Guest);
    }

    protected internal override View View => SaladGame.Low;

    protected override async Task Steps()
    {
        var olive = seven[4];
        var dressing = new Vessel(this, Ware.BowlGlass, -710, -270, 360);
        dressing.Fill(Palette.Butter).StandAt(1);
        var drizzle = bowl.Piece(Pictures.Dressing, 430, new(0, 62));
        var pepper = new Portion(this, Ingredient.Pepper, bowl, 560, -300) { Asks = choice => Any(choice.Pressed(), choice.DroppedOn(Game.Guest).TakesBack()), Gives = Tickle };
        ComeLater([bowl, dressing, pepper, .. seven]);
        Game.Stored.Set("onetime", 0);
        Stand(pipkin: -590, guest: 590);
        await bowl.Enter();
        ring.Flying.AddRange(seven.Where(vegetable => vegetable != olive));
        olive.PutOn(Game.Guest, 0, -45);             // a fox's nose is black and round, too
        olive.Order = 3;
        await InARow(seven, 0.1f, static vegetable => Alongside(vegetable.PopUp()));
        for (var left = seven.ToList(); left.Count > 0;)
        {
            var next = await OneOf(left, goodMove: left[0]).Played().Saying(kinds[Array.IndexOf(seven, left[0])].Name);
            left.Remove(next);
            Alongside(Cut(next));
            await After(0.2f);                       // it is seen falling in before the next one does
        }
        Alongside(Enter(dressing, pepper));
        await bowl.Done();
        Game.Pipkin.LayDownPaws();
        Game.Guest.LayDownPaws();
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
        Game.Treat = bowl;
        await Next(withCamera: true);
    }

    async Task Cut(Choppable vegetable)
    {
        ring.Flying.Remove(vegetable);
        Play(Effects.Slice, speed: 0.8f + 0.1f * ++cut);
        Game.Guest.Cheer();
        if (vegetable.Picture == Vegetables.RedOnion)      // everybody weeps
            foreach (var friend in (Character[])[Game.Guest, Game.Pipkin])
                foreach (var cheek in (int[])[-98, 98]) Alongside(new Particles(friend, tears, cheek, 5, order: 4).Flow(1.6f));
        if (vegetable.Picture == Vegetables.Cucumber) Alongside(TryOn(Vegetables.CucumberSlice));
        if (cut == seven.Length)
        {
            Play(Effects.Cymbal);
            foreach (var thing in (Thing[])[bowl, Game.Guest, Game.Pipkin]) thing.Hop(110);
        }
        // The olive would fall apart before his eyes.
        await vegetable.FallApart(isFlying: vegetable.Picture != Vegetables.OliveBlack);
    }

    /// <summary>Whoever remembers what pepper does to a fox is right: this time he blows the whole salad up.</summary>
    async Task Tickle(Portion shaker)
    {
        await shaker.MoveToPlace(Game.Guest.ToScene(-150, -40), 0.2f);       // his eyes are seen beside it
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

    /// <summary>A hat? It doesn't suit a fox, and he sneezes it off.</summary>
    async Task TryOn(Picture slice)
    {
        var thing = new Image(Game.Guest, slice, 0, 150, 150, order: 3) { LetsPressesThrough = true };
        await thing.PopUp();
        await After(0.9f);
        Play(Effects.Sneeze);
        await thing.JumpTo(thing.Position + new Vector2(-300, -900), 260, 0.7f, turn: 540).AndGone();
    }

    /// <summary>One leaf comes down beside the bowl, and the fox bows in his new hat.</summary>
    async Task Crown()
    {
        var hat = new Image(Game.Guest, Vegetables.LettuceLeaf, 0, 600, 190, order: 3);
        hat.WhenTouched = () => hat.Hop(160);
        hat.TurnTo(380, 0.9f);
        await hat.MoveTo(0, 165, 0.9f, ease: Ease.In);
        Play(Effects.DropSoft);
        hat.Squash(0.3f);
        await Game.Guest.Bow();
    }
}
