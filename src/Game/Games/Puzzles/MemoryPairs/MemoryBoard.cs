namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>One level: cards are turned two by two until all the food is in the basket. The panda has forgotten what he was looking for, and looks under each.</summary>
sealed class MemoryBoard : Panel
{
    /// <summary>The colour of the cards, and how many lie in each row.</summary>
    static readonly (Palette Colour, int[] Rows)[] levels =
    [
        (Palette.Teal, [3, 3]), (Palette.Plum, [4, 4]), (Palette.Coral, [5, 5]), (Palette.Sky, [4, 4, 4]),
        (Palette.Pink, [5, 6, 5]), (Palette.Leaf, [6, 6, 6]), (Palette.Orange, [5, 5, 5, 5]), (Palette.Berry, [6, 6, 6, 6]),
    ];
    readonly Levels Levels;
    readonly CardTable Table;
    readonly FoodBasket Basket;
    readonly Character Panda;

    public MemoryBoard(MemoryPairsGame game) : base(game)
    {
        var random = game.App.Loop.Random;
        Levels = new(this, game.App, "MemoryLevels", levels.Length, x: 200, y: 462);
        var (colour, rows) = levels[Levels.Current];
        _ = new Image(this, Pictures.PicnicCloth, 200, -48) { IsFixed = true };
        Table = new(this, random, rows, colour, x: 200, y: -48);
        Panda = game.Guest;
        Panda.PutOn(this, -745, -44);
        (Panda.IsVisible, game.Pipkin.IsVisible) = (true, false);
        game.Treat = Basket = new(this, Table.Pairs, -745, -300);
    }

    protected override async Task Steps()
    {
        Game.Say(Voices.LetsPlay);
        await Table.Deal(from: Basket.Place);
        for (var i = 0; i < 3; i++) await Table.ShuffleAndMove();
        Game.Say(Voices.ChooseOne);
        Alongside(Table.Stir());
        while (Table.FaceDown.Any())
        {
            var firstCard = await OneOf(Table.FaceDown).Pressed().Saying(Voices.ChooseOne).Quietly();
            LookUnder(firstCard);
            var secondCard = await OneOf(Table.FaceDown, goodMove: firstCard.Twin).Pressed().Saying(Voices.ChooseOne).Quietly();
            LookUnder(secondCard);
            await CheckMatch(firstCard, secondCard);
        }
        Panda.Cheer(3);
        await Levels.Award(from: Table.Place);
        await Until(() => Basket.Count == Table.Pairs);
    }

    void LookUnder(MemoryCard card)
    {
        card.FlipCard();
        Panda.Glance(card.Place, 2);
        Panda.OpenMouth(0.5f);
    }

    async Task CheckMatch(MemoryCard firstCard, MemoryCard secondCard)
    {
        if (secondCard == firstCard.Twin)
        {
            await After(0.6f);
            Alongside(Collect(firstCard, secondCard));
            return;
        }
        await After(1);                              // time to remember them
        Game.Play(Effects.Wrong);
        Panda.ShakeHead();
        firstCard.Wobble();
        secondCard.Wobble();
        await After(0.3f);
        firstCard.FlipBack();
        secondCard.FlipBack();
    }

    /// <summary>Both jump for joy, become one, and their food leaps into the basket.</summary>
    async Task Collect(MemoryCard firstCard, MemoryCard secondCard)
    {
        Game.Play(Effects.Correct);
        if (Table.FaceDown.Any()) firstCard.Food.NameAloud();         // the last pair gets the praise for them all
        foreach (var card in new[] { firstCard, secondCard })
        {
            (card.Order, card.LetsPressesThrough) = (1, true);
            Game.Celebration.Burst(card.Place, 8);
            card.JumpTo(card.Position, 40, 0.4f);
        }
        await After(0.4f);
        await secondCard.MoveTo(firstCard.Position, 0.25f, ease: Ease.In);
        secondCard.IsVisible = false;
        Game.Play(Effects.TileMatch);
        Game.Celebration.Burst(firstCard.Place);
        Panda.Cheer();
        firstCard.ScaleTo(0, 0.3f);
        await Basket.Catch(firstCard.Take());
        firstCard.ShutEyes();
    }
}
