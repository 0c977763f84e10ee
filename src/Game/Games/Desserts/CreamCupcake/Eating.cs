namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>So beautiful that somebody has to eat it. The others wait on their stools, and whoever is called gets the same hair, and is next.</summary>
sealed class Eating(CreamCupcakeGame game) : Panel<CreamCupcakeGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var hungry = Game.Guest;
        Stand(pipkin: -640);
        (hungry.IsVisible, hungry.Position) = (true, new(480, hungry.HeightAt(View, View.Friend)));
        Serve(-60, -345, scale: 1.05f);
        Client[] queue = [.. CreamCupcakeGame.Papers.Where(paper => paper != Game.Client.Paper).Select((paper, i) =>
            new Client(this, paper, -872 + 138 * i, -295 - 55 * (i % 2)) { Flavour = Game.Flavour, Shivers = false, Scale = new(0.46f), IsLoose = false })];
        Alongside(InARow(queue, 0.2f, static client => Task.WhenAll(client.Rise(0), new Chair(client, 200).Rise())));
        await hungry.Fed(Game.Client, Savour);
        foreach (var client in queue) client.Hop(60);
        Game.Celebration.Burst(hungry.Place, 30);
        var waiting = queue.ToList();
        using (Allow(Any(OneOf(waiting).DroppedOn(hungry), OneOf(waiting).Pressed()).TakesBack(), Call))
        using (Allow(Dish.Pressed().TakesBack(), () => waiting is [.., var next] ? Call(next) : TryOn())) await Next();
        Game.Client.PutOn(Dish, 0, 230);
        Game.Client.Paper = queue[^1].Paper;         // next, please: the same for this one
        (Game.Client.IsVisible, Game.Client.Scale, Game.Client.Turn) = (true, Vector2.One, 0);

        // Each in a colour of its own, and who eats it has his hair blown into another shape.
        async Task Call(Client next)
        {
            waiting.Remove(next);
            var number = queue.Length - waiting.Count;
            Game.PlayNote(Effects.Spray, number);
            next.Hair.Copy(Game.Client.Hair, dye: number);
            next.Order = 9;
            next.ScaleTo(0.7f, 0.4f);
            await next.JumpTo(Dish.Position + new Vector2(0, 200), 160, 0.45f, turn: 360);
            next.Turn = 0;
            await hungry.Eat(next);
            Game.HairOf(hungry).Blow(number);
            Play(Effects.WhooshOut);
            Alongside(Game.Ruffle());
        }
    }

    Task Savour(int bite)
    {
        if (bite == 1) Alongside(TryOn());
        return Task.CompletedTask;
    }

    /// <summary>Cream falls onto the empty paper, which tries on a perm, a quiff and a shower cap. And bald? Best of all!</summary>
    async Task TryOn()
    {
        foreach (var look in (Picture[])[Pictures.Lather, Sweets.CreamSwirlPink, Pictures.ShowerCap])
        {
            var (place, hairdo) = (Dish.ToScene(0, 180), new Image(this, look, 0, 0, look.WidthIn(150), order: 9) { Position = Game.Guest.Mouth });
            await hairdo.JumpTo(place, 60, 0.3f);
            Play(Effects.ButterPlop);
            hairdo.Squash();
            await After(0.9f);           // each is admired
            Play(Effects.Pop);
            hairdo.Remove();
        }
        Play(Effects.Sparkle);
        Game.Celebration.Burst(Dish.ToScene(0, 180));
    }
}
