namespace Pipkin.Games.Desserts.Cake;

/// <summary>Surprise! Off with the blindfold, and as many slices as the child likes for who has birthday.</summary>
sealed class Eating(CakeGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var frog = Game.Guest;
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Serve(0, -302);
        (frog.Position, frog.Scale) = (new(420, 150), Vector2.One);
        await Surprise(frog);
        if (game.Cake.Lit() is [_, ..] flames) await BlowOut(flames, frog);
        await frog.Tastes(await Cut(), () => Next(), Game.Pipkin);
    }

    /// <summary>All candles burn. One tap, one breath, and he may make a wish.</summary>
    async Task BlowOut(Flame[] flames, Character frog)
    {
        foreach (var (note, flame) in flames.Index())
        {
            Game.PlayNote(Effects.Chime, note);
            Alongside(flame.PopUpAnew());
        }
        await OneOf<Thing>([.. flames, game.Cake, frog]).Pressed().Saying(Voices.Candle).ShownAtOnce();
        await frog.Blow();
        await Task.WhenAll(flames.Select(static flame => flame.GoOut()));
        Game.Celebration.Burst(game.Cake.Place, 20);
        frog.Cheer();
        await After(0.7f);
    }

    /// <summary>One stroke, and it falls into slices.</summary>
    async Task<Slice[]> Cut()
    {
        var knife = new Tool(this, Craft.Cutting, -630, -330) { IsVisible = false };
        Alongside(knife.Enter());
        await knife.ComesTo(game.Cake, [knife, game.Cake, Dish], Voices.CutIt);
        await knife.Cut(game.Cake, game.Cake.Place);
        Alongside(knife.Leave());
        var slices = Slice.Of(this, Dish, game.Cake, game.Fruit);
        Game.Play(Effects.Pop);
        Game.Celebration.Burst(game.Cake.Place, 12);
        foreach (var slice in slices) Alongside(slice.Hop(40));
        return slices;
    }

    async Task Surprise(Character frog)
    {
        Game.Play(Effects.DrumRoll);
        await After(0.9f);
        Alongside(game.Blindfold.FlyOff());
        frog.OpenMouth(1.2f);
        Game.Play(Effects.Victory);
        Game.Say(Voices.Hooray);
        foreach (var place in new[] { -500, 0, 500 }) Game.Celebration.Burst(new(place, 200), 24);
        Alongside(Game.Pipkin.Jump());
        await frog.Jump();
        await frog.SniffAt(Dish);
    }
}
