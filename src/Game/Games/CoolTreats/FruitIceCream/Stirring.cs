namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>High up in the sky milk and cream ride over a rainbow into a hollow cloud, soda and a fruit follow, and what stirs them leaves some of itself.</summary>
sealed class Stirring(FruitIceCreamGame game) : Panel<FruitIceCreamGame>(game)
{
    static readonly MixingTool[] sweets =
        [new(Pictures.CandyHook, 170, Loops.Stir), new(Pictures.Lollipop, 190, Loops.Whisk), new(Pictures.RainbowBrush, 130, Loops.Stir)];

    /// <summary>A rainbow between two clouds, with these things on top of it.</summary>
    static TrayLook SkyBridge(int things, float x) => new(Pictures.SkyBridge, 920, new(x, 300), new(x, 900), 142,
        [.. TrayLook.Row(things, 205).Select(static place => place with { Y = 135 - place.X * place.X / 2730 })]) { Noise = Effects.Sparkle };
    /// <summary>Where the bowl is stirred.</summary>
    static readonly Vector2 home = new(0, -190);
    /// <summary>Where what it was stirred with leaves its bits.</summary>
    static readonly Vector2[] places = [new(-130, 10), new(90, 35), new(20, -30), new(150, -5), new(-50, 40)];

    Task returning = Task.CompletedTask;             // from the cloud that rained into it

    public Vessel Bowl { get; private set; } = null!;

    /// <summary>Friends sit on clouds beside it.</summary>
    protected internal override View View { get; } = new(30, new(1.2f), 0.85f);

    protected override async Task Steps()
    {
        Game.Backdrop = Pictures.AboveClouds;
        Bowl = new(this, Ware.Bowl(Palette.Mist, Pictures.CloudBowlFront), 130, -190, 780, order: 2) { HasShadow = false };        // where the rainbow ends
        var rainbow = new RainbowBridge(this, -210, -130);
        var milk = new Portion(this, Ingredient.Milk, Bowl, -770, -210, order: 2);
        var cream = new Portion(this, Ingredient.Cream with { Heap = (Pantry.CreamDollop, 0.48f) }, Bowl, -430, -270, order: 2);
        var soda = new Soda(this, Bowl, -600, -300);
        var fruits = new Tray(this, [.. FruitIce.All.Select(static flavour => flavour.Fruit)], SkyBridge(FruitIce.All.Length, -150)) { Key = FruitIceCreamGame.FlavourKey };
        Portion[] pulps = [.. FruitIce.All.Select(flavour => new Portion(this, flavour.Pulp, Bowl, -440, 0, order: 3))];
        foreach (var thing in (Thing[])[milk, cream, soda.Bowl, .. pulps])
            _ = new Image(thing, Pictures.Cloud, 0, -0.9f * thing.Extent.Y, 380, order: -1) { LetsPressesThrough = true };
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) Passing(new Raft(friend, Pictures.Cloud, -285, 500));
        ComeLater([Bowl, rainbow, milk, cream, soda.Bowl, .. pulps]);
        Stand(pipkin: 595, guest: 815);
        Alongside(Game.Guest.Enter());
        await Enter(Bowl, milk, cream);
        var first = await rainbow.Drawn(milk, cream);
        var second = first == milk ? cream : milk;
        Game.Guest.Cheer();                          // where there is one, somebody with a horn can't be far
        Alongside(rainbow.Carry(first));
        await Any(second.DroppedOn(Bowl), OneOf<Thing>([second, rainbow]).Pressed().TakesBack()).Saying(second.Kind.Name);
        var riding = rainbow.Carry(second);
        Alongside(riding);
        await soda.Bowl.Enter();
        await soda.GoesIn();
        soda.Bowl.Leave();
        await riding;
        rainbow.FadeTo(0);
        Bowl.SlideTo(x: 0);
        await Catch(fruits, pulps);
        var bits = 0;
        var mixers = new MixerGrid(this, Game, sweets, SkyBridge(sweets.Length, -110))
        {
            Drive = Spin, Filling = part => { if (part * places.Length > bits) Bowl.Piece(Game.Bit, 60, places[bits++]).Stand(); },
        };
        await mixers.Mix(Bowl, Pantry.MilkSplash.Recoloured(Palette.White, Game.Flavour.Colour), Bowl.Fill(Game.Flavour.Colour));
        await Next(Bowl);
    }

    /// <summary>Back on the ground.</summary>
    protected internal override void TidyUp() => Game.Pipkin.Aloft = Game.Guest.Aloft = 0;

    /// <summary>It comes on a cloud, and that rains when the bowl is below it.</summary>
    async Task Catch(Tray fruits, Portion[] pulps)
    {
        await using (await fruits.TryOn(choice =>
        {
            ComeLater(pulps);
            return pulps[choice.Index].PopUp();
        }))
            await Any(Bowl.DroppedOn(pulps), OneOf<Thing>(pulps.Where(static pulp => pulp.IsVisible)).DroppedOn(Bowl).TakesBack()).Saying(Voices.PourItIn);
        var pulp = pulps.First(static pulp => pulp.IsVisible);
        await Bowl.MoveTo(pulp.Position.X + 130, home.Y, 0.2f);
        await pulp.Give();
        returning = ComeBack();

        async Task ComeBack()
        {
            await Bowl.Done();
            await Bowl.MoveTo(home, 0.3f);
        }
    }

    /// <summary>Nobody stirs: the bowl itself is a top, and all its colours swirl.</summary>
    async Task Spin(Action<float> show)
    {
        await returning;
        await Bowl.RubbedOn(Bowl, 2200, filling: part =>
        {
            var (sin, cos) = MathF.SinCos(24 * part);
            (Bowl.Position, Bowl.Turn) = (home + new Vector2(60 * sin, 14 * cos), 9 * cos);
            Bowl.Stir(25);
            show(part);
        }).Saying(Voices.TurnIt).ShownAtOnce();
        Bowl.MoveTo(home, 0.3f);
    }
}
