namespace Pipkin.Games.Meals.Salmon;

/// <summary>The waiter is a conjurer: two fish and a roll of crab are packs of cards. Slices whirl to the plate wherever a finger runs, and he bows to every fan.</summary>
sealed class Cutting(SalmonGame game) : Panel<SalmonGame>(game)
{
    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard, -380, -285, 960);
        var bow = Task.CompletedTask;
        ComeLater(board);
        Alongside(Fetch(535, -320, scale: 0.8f));
        await board.Enter();
        foreach (var pack in new[] { Game.Fish, Game.OtherFish, Game.Crab })
        {
            var cards = new List<Image>();
            pack.PutOn(board, 0, 65);
            (pack.Scale, pack.IsVisible) = (new(1.6f), false);
            Game.Speaker.Say(pack.Called);
            await pack.DropIn();
            pack.ComeApart();
            await Each(pack.Parts, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(board, Dish))
                .Saying(Voices.OnThePlate).Quietly(pack != Game.Fish || left.Count < pack.Parts.Count).ShownAtOnce(pack == Game.Fish), part => Deal(pack, part, cards));
            foreach (var card in cards) card.Remove();
            Game.Lay(pack);
            pack.FanOut();
            Cheer(Dish);
            bow = Admire(bow, isLast: pack == Game.Crab);
        }
        board.Leave();
        await Dish.SlideTo(x: 0, delay: 0.25f);
        await Next();
        await bow;
    }

    /// <summary>Head over heels, and higher with each. On the plate they lie on each other until all are there.</summary>
    async Task Deal(Fillet pack, Crop part, List<Image> cards)
    {
        const float seconds = 0.42f;
        var card = new Image(this, pack.Sliced, width: 230, order: 8) { Position = ToLocal(part.Place), LetsPressesThrough = true };
        part.IsVisible = false;
        cards.Add(card);
        Play(Effects.CardSlide, speed: 0.8f + 0.15f * cards.Count);
        card.ScaleTo(0.55f, seconds);
        await card.JumpTo(ToLocal(Game.PlaceOf(pack)) + new Vector2(9 * cards.Count - 25, 0), 130 + 45 * cards.Count, seconds, turn: 720);
        card.Turn = 0;
        Play(Effects.DropSoft);
    }

    /// <summary>Tock, says his beak on the counter; tock; and the third time it sticks in the wood.</summary>
    async Task Admire(Task before, bool isLast)
    {
        await before;
        await Game.Bow(isLast ? Tug : null);
    }

    /// <summary>Twang! He pulls, plop, and feels whether it is still straight.</summary>
    async Task Tug()
    {
        var waiter = Game.Guest;
        Play(Effects.Twang);
        await waiter.Wobble(7, 0.35f);
        Play(Effects.Squeak);
        await waiter.Grow(0.15f, 0.3f);
        Play(Effects.Pop);
        Alongside(Feel());

        async Task Feel()
        {
            await waiter.Left.Raise(-20, -45, 0.3f);
            await After(0.4f);
            await waiter.Left.DrawBack();
        }
    }
}
