namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>One level: windows are lit two by two until all the food is in the basket. A sheep who counts herself looks into each.</summary>
sealed class MemoryBoard : Panel<MemoryPairsGame>
{
    /// <summary>The colour of the shutters, and how many windows each floor has.</summary>
    static readonly (Palette Colour, int[] Rows)[] levels =
    [
        (Palette.Teal, [3, 3]), (Palette.Plum, [4, 4]), (Palette.Coral, [5, 5]), (Palette.Sky, [4, 4, 4]),
        (Palette.Pink, [5, 6, 5]), (Palette.Leaf, [6, 6, 6]), (Palette.Orange, [5, 5, 5, 5]), (Palette.Berry, [6, 6, 6, 6]),
    ];
    /// <summary>Where a nightcap sticks in the sheep's wool.</summary>
    static readonly (float X, float Y)[] wool =
        [(0, 225), (-85, 200), (85, 200), (-140, 135), (140, 135), (-45, 165), (45, 165), (-150, 60), (150, 60), (0, 120), (-95, 120), (95, 120)];
    readonly Levels progress;
    readonly CardTable table;
    readonly FoodBasket basket;
    readonly Den den;                                // where whoever was found is at last
    readonly Character sheep;
    int caps;                                        // in her wool
    int mistakes;
    MemoryCard? aim;                                 // under the finger that draws a cap

    public MemoryBoard(MemoryPairsGame game) : base(game)
    {
        var random = game.App.Loop.Random;
        progress = new(this, game.App, "MemoryLevels", levels.Length, x: 200, y: 462);
        var (colour, rows) = levels[progress.Current];
        _ = new Torchlight(this);
        table = new(this, random, rows, colour, x: 200, y: -48);
        (sheep, den) = (game.Guest, game.Den);
        sheep.PutOn(this, -745, -44);
        (sheep.IsVisible, game.Pipkin.IsVisible) = (true, false);
        basket = new(this, table.Pairs, -745, -370);
    }

    /// <summary>The child is shown how to find the first pair of all.</summary>
    bool IsNew => progress.Current == 0 && basket.Count == 0 && mistakes == 0;

    /// <summary>How many of them are awake, from 0 to 1.</summary>
    float Found => 1 - table.FaceDown.Count() / (2f * table.Pairs);

    protected override async Task Steps()
    {
        Game.Brighten(0);
        Game.Say(Voices.LetsPlay);
        await table.Deal(from: basket.Place);
        for (var i = 0; i < 3; i++) await table.ShuffleAndMove();
        Game.Say(Voices.ChooseOne);
        while (table.FaceDown.Any())
        {
            var firstCard = await OneOf(table.FaceDown).Pressed().Saying(Voices.ChooseOne).Quietly();
            LookInto(firstCard);
            if (!IsNew) Alongside(LetThink(7));
            var cap = new LongCap(table, firstCard);
            var secondCard = await DrawFrom(firstCard);
            cap.TieTo(secondCard);
            LookInto(secondCard);
            await CheckMatch(firstCard, secondCard, cap);
            Alongside(LetThink(7));
        }
        sheep.Cheer(3);
        await progress.Award(from: table.Place);     // while the last two are still on their way
    }

    /// <summary>A finger draws a cap to another window, and lets go there. A tap on that will do, too.</summary>
    async Task<MemoryCard> DrawFrom(MemoryCard card)
    {
        MemoryCard? found = aim = null;
        var way = card.Traced(card, Vector2.Zero, card.ToLocal(card.Twin.Place)).Saying(Voices.ChooseOne).Quietly().ShownAtOnce(IsNew);
        using (Allow(OneOf(table.FaceDown).Pressed().TakesBack(), other => found = other))
        using (Allow(way, _ => found ??= card.Twin)) await Until(() => (found ??= Aimed()) is not null);
        return found!;
    }

    MemoryCard? Aimed()
    {
        if (Game.Loop.Pointer is not { IsDown: true } pointer) return aim;
        aim = pointer.IsTap ? null : table.FaceDown.FirstOrDefault(card => card.Covers(pointer.Place));
        return null;
    }

    void LookInto(MemoryCard card)
    {
        card.FlipCard();
        sheep.Glance(card.Place, 2);
        sheep.OpenMouth(0.5f);
    }

    async Task CheckMatch(MemoryCard firstCard, MemoryCard secondCard, LongCap cap)
    {
        if (secondCard == firstCard.Twin)
        {
            await After(0.2f);
            Alongside(Collect(firstCard, secondCard, cap));
            return;
        }
        await After(0.7f);
        cap.Remove();
        Play(Effects.Twang);
        await Disturb(firstCard, secondCard);
        await After(0.8f);                           // long enough to remember them
        firstCard.FlipBack();
        secondCard.FlipBack();
    }

    /// <summary>Two who don't know each other have been woken. They yawn until the whole house does, grab each other's cap, or snore on, and are seen meanwhile.</summary>
    async Task Disturb(MemoryCard firstCard, MemoryCard secondCard)
    {
        MemoryCard[] both = [firstCard, secondCard];
        switch (mistakes++ % 3)
        {
            case 0:
                await InARow(both, 0.3f, static card => card.Yawn());
                sheep.OpenMouth(1);
                Alongside(InARow(table.FaceDown.ToArray(), 0.05f, static card => card.Squash(0.15f, 0.6f)));
                break;
            case 1:
                Play(Effects.Giggle, speed: 1.4f);
                await Task.WhenAll(firstCard.TryOn(secondCard.Cap.Place), secondCard.TryOn(firstCard.Cap.Place));
                sheep.ShakeHead();
                break;
            default:
                await InARow(both, 0.2f, static card => card.Snore());
                sheep.Hop(60);
                break;
        }
    }

    /// <summary>One slides over to the other, both become one, and that leaps down into the basket. Their light stays on.</summary>
    async Task Collect(MemoryCard firstCard, MemoryCard secondCard, LongCap cap)
    {
        Play(Effects.Correct);
        Game.Brighten(Found);
        foreach (var card in table.FaceDown.ToArray()) card.Squash(0.12f * Found, 0.6f);        // whoever still sleeps there
        if (!table.FaceDown.Any()) table.Hop(70, 0.6f);
        den.Add(firstCard.Food.Picture, firstCard.Colour);
        if (table.FaceDown.Any()) firstCard.Food.NameAloud();         // the last pair gets the praise for them all
        foreach (var card in new[] { firstCard, secondCard })
        {
            card.LetsPressesThrough = true;
            card.Shine();
            Game.Celebration.Burst(card.Place, 8);
            card.Food.Hop(40, 0.4f);
        }
        await After(0.2f);
        secondCard.Order = 1;
        Alongside(secondCard.Cap.HopOff());
        Play(Effects.Whee, speed: 1.4f);
        var slider = secondCard.Food;                // up to his side, and nobody's face is covered
        var goal = slider.Parent!.ToLocal(firstCard.Food.Place + new Vector2(MathF.CopySign(0.8f * slider.Width, secondCard.Place.X - firstCard.Place.X), 0));
        slider.IsOnTop = true;
        await slider.ApproachTo(goal, part => slider.Parent!.ToLocal(cap.PlaceAt(part)) - goal, 0.3f).AndGone();
        cap.Remove();
        Play(Effects.TileMatch);
        Game.Celebration.Burst(firstCard.Place);
        sheep.Cheer();
        Alongside(Wear(firstCard.Cap));
        await basket.Catch(firstCard.Food);
        firstCard.Eyes.Remove();                     // in bed it sleeps on, and the more they are the louder they snore
        Play(Effects.Snore, speed: 1.6f - 0.6f * Found);
        basket.Squash(0.05f + 0.15f * Found);
    }

    /// <summary>She should have been asleep long ago. But in so much wool there is room for every nightcap.</summary>
    async Task Wear(Image cap)
    {
        var (x, y) = wool[caps++ % wool.Length];
        cap.PutOn(sheep);
        (cap.Order, cap.IsOnTop) = (0, true);
        cap.ScaleTo(115 / cap.Width, 0.5f);
        await cap.JumpTo(new(x, y), 200, 0.5f, turn: 360 - 0.35f * x).Yields();
        cap.IsOnTop = false;
        Play(Effects.DropSoft);
        sheep.Squash(0.08f);
    }
}
