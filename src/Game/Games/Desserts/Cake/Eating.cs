namespace Pipkin.Games.Desserts.Cake;

/// <summary>Surprise! Off with the blindfold, and as many slices as the child likes for who has birthday. One of his presents is hungry, too.</summary>
sealed class Eating(CakeGame game) : Panel<CakeGame>(game)
{
    protected override async Task Steps()
    {
        var bank = new PiggyBank(Game, this);
        var plate = new Item(this, Dish.Picture, 0, -302, Dish.Width) { IsLoose = false, IsVisible = false };
        var frog = Game.Guest;
        Stand(pipkin: -560);
        Serve(-40, -302, scale: 1.3f);
        (frog.Position, frog.Scale) = (new(500, 150), Vector2.One);
        await Surprise(frog);
        if (Game.Cake.Lit() is [_, ..] flames) await BlowOut(flames, frog);
        await frog.Tastes(await Cut(), Pay, plate, Game.Piglet, Game.Pipkin);

        async Task Pay()
        {
            Game.Finish();
            await bank.Eat();
            await Next();
        }

        // One stroke, and it falls into slices.
        async Task<Slice[]> Cut()
        {
            var knife = new Tool(this, Craft.Cutting, -630, -330) { IsVisible = false };
            await knife.Enter();
            await knife.ComesTo(Game.Cake, [knife, Game.Cake, Dish], Voices.CutIt);
            await knife.Cut(Game.Cake, Game.Cake.Place);
            knife.Leave();
            Alongside(bank.Come(-70));
            (Dish.IsVisible, plate.IsVisible, plate.Position, plate.Scale) = (false, true, Dish.Position, Dish.Scale);
            plate.ScaleTo(1.35f, 0.3f);              // slices need more room
            var slices = Slice.Of(plate, Game.Cake, Game.Fruit);
            Play(Effects.Pop);
            Game.Celebration.Burst(Game.Cake.Place, 12);
            foreach (var slice in slices) slice.Hop(40);
            return slices;
        }
    }

    /// <summary>All candles burn. As long as the child holds on, he blows: one after the other goes out, and he may make a wish.</summary>
    async Task BlowOut(Flame[] flames, Character frog)
    {
        foreach (var (note, flame) in flames.Index())
        {
            Game.PlayNote(Effects.Chime, note);
            Alongside(flame.PopUp());
        }
        var burning = new Queue<Flame>(flames);
        var all = OneOf<Thing>([.. flames, Game.Cake, frog]);
        await all.HeldFor(1.2f, filling: part =>
        {
            frog.OpenMouth(0.2f);
            while (burning.Count > (1 - part) * flames.Length) Alongside(burning.Dequeue().GoOut());
        }, doing: isBlowing => { if (isBlowing) Play(Effects.WhooshOut); }).OrPressed(all).Saying(Voices.Candle);
        while (burning.TryDequeue(out var flame)) Alongside(flame.GoOut());           // a short breath will do
        Game.Celebration.Burst(Game.Cake.Place, 20);
        frog.Cheer();
        await After(0.7f);
    }

    async Task Surprise(Character frog)
    {
        Play(Effects.DrumRoll);
        await After(0.9f);
        Alongside(Game.Blindfold.FlyOff());
        frog.OpenMouth(1.2f);
        Play(Effects.Victory);
        Game.Say(Voices.Hooray);
        foreach (var place in new[] { -500, 0, 500 }) Game.Celebration.Burst(new(place, 200), 24);
        Alongside(Game.Pipkin.Jump());
        await frog.Jump();
        await frog.SniffAt(Dish);
    }
}
