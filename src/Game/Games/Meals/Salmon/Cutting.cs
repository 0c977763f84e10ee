namespace Pipkin.Games.Meals.Salmon;

/// <summary>Two fish and a roll of crab, and the moon comes in and cuts wherever a finger runs through them: the waiter bows to every fan of slices.</summary>
sealed class Cutting(SalmonGame game) : Panel<SalmonGame>(game)
{
    protected override async Task Steps()
    {
        var board = new KnifeBoard(this, -390, -275, 860, 85, -70);
        ComeLater(board, board.Knife);
        Alongside(Fetch(535, -320, scale: 0.8f));
        await board.Enter();
        Game.Town.Moon.IsVisible = false;
        await board.Knife.JumpOut(Game.Town.Moon.Place, height: 60);
        var (laid, bow) = (Task.CompletedTask, Task.CompletedTask);
        foreach (var fillet in new[] { Game.Fish, Game.OtherFish, Game.Crab })
        {
            fillet.PutOn(board, 0, 65);
            (fillet.Scale, fillet.IsVisible) = (new(1.52f), false);
            Game.Speaker.Say(fillet.Called);
            await fillet.DropIn();
            fillet.ShowCuts();
            await Each(fillet.Parts, left => Any([OneOf(left).Played(), OneOf(left).MeantBy(fillet, board.Knife, board)])
                .Saying(Voices.CutIt).Quietly(fillet != Game.Fish || left.Count < 4), async part =>
                {
                    await board.Knife.Cut(fillet, part.ToScene(-part.Extent.X, 0));
                    fillet.Cut(part);
                    board.Knife.MoveTo(board.Knife.Position + new Vector2(0, 210), 0.15f);
                }, inTurn: true);
            board.Knife.GoHome();
            fillet.FanOut();
            await (fillet == Game.Fish ? fillet.DroppedOn(Dish) : Any(fillet == Game.Crab ? fillet.Pressed() : fillet.Flung(new(-110, -50)), fillet.DroppedOn(Dish).TakesBack()))
                .Saying(Voices.OnThePlate);
            laid = fillet == Game.Crab ? Walk(fillet) : Game.Lay(fillet);
            Cheer(Dish);
            bow = Admire(bow, isLast: fillet == Game.Crab);
        }
        await laid;
        Leave(board, board.Knife);
        Alongside(Game.Town.Moon.PopUp());
        await Dish.SlideTo(x: 0, delay: 0.25f);
        await Next();
        await bow;
    }

    /// <summary>One fish is carried, one is flung, and a crab has legs.</summary>
    async Task Walk(Fillet crab)
    {
        for (var way = Dish.Place.X - 250 - crab.Place.X; way > 0; way -= 170)
        {
            Play(Effects.Castanet);
            await crab.JumpTo(crab.Position + new Vector2(170, 0), 70, 0.16f);
        }
        await Game.Lay(crab);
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
