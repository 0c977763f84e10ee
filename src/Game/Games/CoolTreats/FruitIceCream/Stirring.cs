namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>High up in the sky milk and cream ride over a rainbow into a hollow cloud, another one sneezes, fruit follows, and what stirs all that leaves some of itself.</summary>
sealed class Stirring(FruitIceCreamGame game) : Panel<FruitIceCreamGame>(game)
{
    static readonly MixingTool[] sweets =
        [new(Pictures.CandyHook, 170, Loops.Stir), new(Pictures.Lollipop, 190, Loops.Whisk), new(Pictures.RainbowBrush, 130, Loops.Stir)];

    /// <summary>A rainbow between two clouds, with these things on top of it.</summary>
    static TrayLook SkyBridge(int things, float x) => new(Pictures.SkyBridge, 920, new(x, 300), new(x, 900), 142,
        [.. TrayLook.Row(things, 205).Select(static place => place with { Y = 135 - place.X * place.X / 2730 })]) { Noise = Effects.Sparkle };
    /// <summary>Clouds graze up here, and are milked.</summary>
    static readonly Ingredient cow = Ingredient.Milk with { Packet = Pictures.CowCloud, Width = 330, Flow = new Raining(Palette.Steel, 1), Emptied = null },
        puffer = Ingredient.BakingPowder with { Packet = Pictures.PufferCloud, Width = 290 },
        sheep = Ingredient.Cream with { Packet = Pictures.SheepCloud, Width = 330, Flow = new Raining(Palette.White, 6), Heap = (Pantry.CreamDollop, 0.48f) };

    /// <summary>A cloud that is full of fruit.</summary>
    static Ingredient Full(FruitIce flavour)
    {
        var (cloud, piece) = (Pictures.Cloud.Recoloured(Palette.Sky, flavour.Colour), flavour.Piece);
        var look = new Collage($"cloud of {piece.Name}", new(246, 160),
            (cloud, 0, 0, 246), (piece, -58, -18, piece.WidthIn(62)), (piece, 4, 14, piece.WidthIn(74)), (piece, 64, -16, piece.WidthIn(62)));
        return flavour.Pulp with { Packet = look, Width = 400, Flow = new Raining(flavour.Colour) { Hail = piece }, Emptied = null };
    }

    /// <summary>It sleeps, blinks, is awake, has soda in its nose, licks its lips, and gets dizzy.</summary>
    static readonly Ware[] bowls = [.. new[] { Pictures.CloudFaceAsleep, Pictures.CloudFacePeeking, Pictures.CloudFaceAwake, Pictures.CloudFaceTickled, Pictures.CloudFaceLicking,
        Pictures.CloudFaceDizzy }.Select(static face => Ware.Bowl(Palette.Mist, new Collage($"bowl with {face.Name}", Pictures.CloudBowlFront, face)))];

    /// <summary>Where the bowl is stirred, and where it stands before.</summary>
    static readonly Vector2 home = new(0, -125), stand = new(150, -190);
    /// <summary>Where what it was stirred with leaves its bits.</summary>
    static readonly Vector2[] places = [new(-165, 0), new(60, 42), new(10, -34), new(150, -22), new(175, 24), new(-60, 48), new(-90, -32)];

    public Vessel Bowl { get; private set; } = null!;

    protected override async Task Steps()
    {
        Bowl = new(this, bowls[0], 130, -190, 780, order: 2);           // where the rainbow ends
        var rainbow = Passing(new RainbowBridge(Game, 130, -130));
        var milk = new Portion(this, cow, Bowl, -760, -230, order: 2);
        var cream = new Portion(this, sheep, Bowl, -400, -290, order: 2);
        var soda = new Portion(this, puffer, Bowl, -600, -250, order: 2) { Gives = Sneeze };
        var fruits = new Tray(this, [.. FruitIce.All.Select(static flavour => flavour.Fruit)], SkyBridge(FruitIce.All.Length, -150)) { Key = FruitIceCreamGame.FlavourKey };
        Portion[] pulps = [.. FruitIce.All.Select(flavour => new Portion(this, Full(flavour), Bowl, -400, 20, order: 3))];
        ComeLater([Bowl, rainbow, milk, cream, soda, .. pulps]);
        Stand(pipkin: -306, guest: 715);             // under the rainbow, and at its end
        Game.Float(30, 125);
        Alongside(Game.Guest.Enter());
        await Enter(Bowl, milk, cream);
        var first = await rainbow.Drawn(milk, cream);
        var second = first == milk ? cream : milk;
        Game.Guest.Cheer();                          // where there is one, somebody with a horn can't be far
        Alongside(Wake(rainbow.Carry(first)));
        await second.DroppedOn(Bowl).OrPressed(second, rainbow).Saying(second.Kind.Name);
        Alongside(Wake(rainbow.Carry(second)));
        Alongside(soda.Enter());
        Stand(pipkin: -735);                         // where no bridge hangs over him
        await Portion.GoIn(soda);
        rainbow.FadeTo(0);
        Bowl.MoveTo(stand, 0.3f);
        await Rain(fruits, pulps);
        var (bits, whirl) = (0, Bowl.Piece(Pictures.CreamWhirl, 0.96f * Bowl.Surface, Vector2.Zero));
        var mixers = new MixerGrid(this, Game, sweets, SkyBridge(sweets.Length, -110))
        {
            Drive = Spin, Filling = part =>
            {
                if (part > 0.2f) whirl.Stand();
                Bowl.Ware = bowls[part < 1 ? 5 : 4];
                for (; bits < part * places.Length; bits++)
                    Bowl.Piece(bits % 2 == 0 ? Game.Flavour.Piece : Game.Bit, bits % 2 == 0 ? 96 : 66, places[bits]).Stand();
            },
        };
        await mixers.Mix(Bowl, Pantry.MilkSplash.Recoloured(Palette.White, Game.Flavour.Colour), Bowl.Fill(Game.Flavour.Colour));
        await Next(Bowl);
    }

    /// <summary>His cheeks are full of soda, and he can't hold it any longer. How that foams!</summary>
    async Task Sneeze(Portion cloud)
    {
        Play(Effects.Sneeze);
        await cloud.Plunge(height: 90, seconds: 0.45f);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Duck();
        Alongside(Soda.FoamUp(Bowl));
        Alongside(Wake(Task.CompletedTask));
    }

    /// <summary>With whatever falls into it, the bowl is more awake.</summary>
    async Task Wake(Task coming)
    {
        await coming;
        Bowl.Ware = bowls[Math.Min(4, Array.IndexOf(bowls, Bowl.Ware) + 1)];
        Play(Effects.Squeak, speed: 0.8f);
    }

    /// <summary>It comes on a cloud, and that rains over the bowl.</summary>
    async Task Rain(Tray fruits, Portion[] pulps)
    {
        await using (await fruits.TryOn(choice =>
        {
            ComeLater(pulps);
            return pulps[choice.Index].PopUp();
        }))
            await Any(OneOf<Thing>(pulps.Where(static pulp => pulp.IsVisible)).DroppedOn(Bowl), Bowl.DroppedOn(pulps).TakesBack()).Saying(Voices.PourItIn);
        if (Vector2.Distance(Bowl.Position, stand) > 1) await Bowl.MoveTo(stand, 0.25f);       // it was brought to its cloud
        Alongside(Wake(pulps.First(static pulp => pulp.IsVisible).Give()));
    }

    /// <summary>Nobody stirs: the bowl itself is a top, and all its colours swirl.</summary>
    async Task Spin(Action<float> show)
    {
        await Hasten(Bowl.Done());
        Look(View.Closer);                           // until there is hardly anything but ice cream
        Stand(pipkin: -650, guest: 690);
        Bowl.ScaleTo(1.2f, 0.5f);
        Bowl.MoveTo(home, 0.5f);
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
