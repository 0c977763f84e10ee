namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Salad, cheese, kebab and cream for all three, and small things as long as the child likes.</summary>
sealed class Topping : Panel<TacosGame>
{
    // What sticks out of a shell, from the back to the front.
    static readonly (Drawing Picture, float Width, Vector2[] Places)[] fillings =
    [
        (Vegetables.LettuceShredded, 165, [new(-82, 22), new(0, 50), new(82, 22)]), (Pantry.CheeseGrated, 120, [new(-95, 12), new(45, 50)]),
        (Mains.KebabRollFried, 150, [new(-42, 52), new(85, 30)]), (Pantry.CreamDollop, 90, [new(0, 62)]),
    ];

    // Each taco has its own salad: one likes red cabbage, and one hot peppers.
    static readonly Palette[] salads = [Palette.Leaf, Palette.Plum, Palette.Coral];

    // Of the small things: they peep out, too.
    static readonly Vector2[] spots = [new(-45, 35), new(62, 30), new(8, 42), new(-98, 5), new(105, 2)];

    // The frog blows it, and all that there is to choose from rolls out of his mouth. A finger that runs along it plays.
    static readonly Vector2 mouth = new(705, 108);
    static readonly TrayLook blower = new(Pictures.Blower, 1220, mouth - new Vector2(600, 0), mouth, Size: 155, TrayLook.Row(4, 193, x: -5)) { Grows = true,
        IsPlayed = true, Noise = Effects.NoseTrumpet };

    readonly Tray fillingTray, bitsTray;
    readonly Layer[][] bits;                         // in each taco
    int laid;

    public Topping(TacosGame game) : base(game)
    {
        fillingTray = new(this, [.. fillings.Select(filling => filling.Picture)], blower);
        bitsTray = new(this, [Vegetables.OliveBlackRing, Vegetables.JalapenoRing, Vegetables.CherryTomatoHalf, Vegetables.CornKernels], blower);
        bits = [.. Game.Tacos.Select(static taco => spots.Select(spot => new Layer(taco.Inside, taco.Side * spot.X, spot.Y, 85, order: 11)).ToArray())];
    }

    protected override async Task Steps()
    {
        Serve(0, -318, scale: 1.26f);
        Stand(pipkin: -740, guest: 740);
        foreach (var taco in Game.Tacos) taco.IsStuffed = true;
        Game.Celebration.IsVisible = false;          // or nobody would see what falls into them
        await fillingTray.TakeAll(Fill);
        Alongside(CelebrateAgain());
        Game.HasBalloons = true;
        await using (await bitsTray.TryOn(Strew, Voices.DecorateIt)) await Next(withCamera: true);
    }

    /// <summary>As soon as the last of it lies there.</summary>
    async Task CelebrateAgain()
    {
        await After(1.2f);
        Game.Celebration.IsVisible = true;
    }

    Task Fill(TrayChoice choice)
    {
        var (picture, width, places) = fillings[choice.Index];
        Scene.PlayNote(Effects.NoseTrumpet, choice.Index);
        return Treat(taco =>
        {
            var look = picture.Recoloured(Palette.Leaf, salads[Array.IndexOf(Game.Tacos, taco)]);
            foreach (var place in places) Alongside(choice.FlyTo(taco.Inside, new(taco.Side * place.X, place.Y), width, choice.Index, look));
        });
    }

    /// <summary>One for each. When there is no more room, the first ones hop off.</summary>
    Task Strew(TrayChoice choice)
    {
        var spot = laid++ % spots.Length;
        Scene.PlayNote(Effects.NoseTrumpet, choice.Index);
        return Treat(taco => Alongside(choice.FlyTo(bits[Array.IndexOf(Game.Tacos, taco)][spot])));
    }

    /// <summary>All get the same, the greedy one first.</summary>
    async Task Treat(Action<Taco> give)
    {
        foreach (var taco in Game.Tacos.Reverse())
        {
            give(taco);
            Alongside(taco.Snap());
            await After(0.1f);
        }
    }
}
