namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>High up nine things hang on balloons. The child pulls the handle of the burner, and three times their own balloon climbs as high as they are. The fox peeps out, and is sorry for it.</summary>
sealed class Climbing : Panel
{
    const float Cord = -400, High = 335, Low = 120;               // how high their feet are
    readonly CheesePancakeGame game;
    readonly Vessel Bowl;
    readonly Item Handle;
    readonly Portion[][] Loads;
    readonly MixerGrid Mixers;
    readonly Content[] Looks;

    public Climbing(CheesePancakeGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, Ware.BowlYellow, 0, -210, 580, order: 2);
        Handle = new(this, Pictures.Handle, Cord, 150, 170, order: 3) { HasShadow = false, IsLoose = false };
        Loads = [Hang(Ingredient.Flour, Ingredient.LittleWater, Ingredient.BakingPowder), Hang(Ingredient.Egg, Ingredient.Egg, Ingredient.Cream), Hang(Ingredient.Oil, Ingredient.Salt, Ingredient.Herbs)];
        Looks = [Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter)];
        Mixers = new(this, game);
        ComeLater([Bowl, Handle, .. Loads.SelectMany(static load => load)]);
    }

    /// <summary>Three in a row, each on its own balloon.</summary>
    Portion[] Hang(params Ingredient[] kinds) => [.. kinds.Select((kind, i) =>
    {
        var thing = Portion.Standing(this, kind, Bowl, 190 * (i - 1), High + 30 * (i % 2), 0.75f * kind.Width);
        thing.HasShadow = false;
        _ = new Image(thing, Garden.Balloon, 0, thing.Extent.Y + 105, 140, order: -1) { LetsPressesThrough = true };
        return thing;
    })];

    protected override async Task Steps()
    {
        Stand(pipkin: -640);
        Alongside(Game.Guest.Enter());
        await Bowl.Enter();
        var rope = new Rope(this, Palette.Cream);
        rope.Hold(Handle);
        await Handle.DropIn();
        List<Task> falling = [];
        foreach (var load in Loads)
        {
            await Task.WhenAll(load.Select(static thing => thing.DropIn()));
            await OneOf<Thing>([Handle, .. load]).Pressed().Saying(Voices.PullIt).Quietly(falling.Count > 0);
            Alongside(Climb());
            falling.AddRange(load.Select(Sink));
            await After(0.7f);
        }
        await Task.WhenAll(falling);
        await Handle.MoveTo(Cord, 900, 0.3f, ease: Ease.In);
        rope.Remove();
        Handle.Remove();
        await Mixers.Mix(Bowl, Pantry.MilkSplash, Looks);
        Cheer(Bowl);
        await Next();
    }

    /// <summary>The burner roars, and everybody bobs.</summary>
    async Task Climb()
    {
        Game.Play(Effects.StoveOn);
        var flame = new Image(this, Interface.Flame, Cord, 490, 190) { LetsPressesThrough = true };
        Alongside(Tremble());
        Alongside(Game.Pipkin.Hop(40));
        await Handle.MoveTo(Handle.Rest - new Vector2(0, 110), 0.15f);
        Alongside(flame.FadeTo(0, 0.5f, delay: 0.3f));
        await Handle.MoveTo(Handle.Rest + new Vector2(0, 110), 0.5f, ease: Ease.Back);
        flame.Remove();
    }

    /// <summary>What hangs higher seems to come down. Then its balloon bursts.</summary>
    async Task Sink(Portion thing, int number)
    {
        await thing.MoveTo(thing.Position - new Vector2(0, High - Low), 0.6f + 0.35f * number, ease: Ease.InOut);
        Game.Play(Effects.Pop);
        foreach (var balloon in thing.Children.OfType<Image>().ToArray()) balloon.Remove();
        Game.Celebration.Burst(thing.Place + new Vector2(0, 2 * thing.Extent.Y), 8);
        thing.NameAloud();
        await thing.Give();
    }

    async Task Tremble()
    {
        Alongside(game.Scarf.MoveTo(0, 62, 0.25f));
        await After(0.75f);
        Game.Play(Effects.Squeak);
        Alongside(game.Guest.Shake(8, 0.6f));
        Alongside(game.Scarf.MoveTo(0, -6, 0.2f));
    }
}
