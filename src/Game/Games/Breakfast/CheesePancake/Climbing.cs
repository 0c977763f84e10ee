namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>
/// High up nine things hang on balloons. At each pull at the burner their own balloon climbs as high as the next of them, and a little
/// nearer to the moon. The fox peeps out, and is sorry for it.
/// </summary>
sealed class Climbing : Panel<CheesePancakeGame>
{
    const float Cord = -400, High = 215, Low = 90;                // how high their feet are
    const int Seen = 3;                                           // so many hang there at a time
    readonly Vessel Bowl;
    readonly Item Handle;
    readonly Image Flame;
    readonly Portion[] Things;
    readonly MixerGrid Mixers;
    readonly Content[] Looks;
    readonly List<Portion> sinking = [];

    public Climbing(CheesePancakeGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlYellow, 0, -210, 580, order: 2);
        Handle = new(this, Pictures.Handle, Cord, 150, 170, order: 3) { HasShadow = false, IsLoose = false };
        Flame = new(this, Interface.Flame, Cord, 490, 190) { Opacity = 0, LetsPressesThrough = true };
        Things = Hang(Ingredient.Flour, Ingredient.LittleWater, Ingredient.BakingPowder, Ingredient.Egg, Ingredient.Egg,
            Ingredient.Cream, Ingredient.Oil, Ingredient.Salt, Ingredient.Herbs);
        Looks = [Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter)];
        Mixers = new(this, game);
        ComeLater([Bowl, Handle, .. Things]);
    }

    /// <summary>Each on its own balloon. Whatever comes down makes room for another one.</summary>
    Portion[] Hang(params Ingredient[] kinds) => [.. kinds.Select((kind, i) =>
    {
        var place = i % Seen;
        var thing = Portion.Standing(this, kind, Bowl, 205 * (place - 1), High + 30 * (place % 2), 0.72f * kind.Width);
        thing.HasShadow = false;
        _ = new Image(thing, Garden.Balloon, 0, thing.Extent.Y + 88, 120, order: -1) { LetsPressesThrough = true };
        return thing;
    })];

    protected override async Task Steps()
    {
        Stand(pipkin: -640);
        Alongside(Game.Guest.Enter());
        Game.Moon.Scale = new(CheesePancakeGame.FarAway);
        var rope = new Rope(this, Palette.Cream);
        rope.Hold(Handle);
        foreach (var thing in Things[..Seen]) Alongside(thing.DropIn());
        Alongside(Handle.DropIn());
        await Bowl.Enter();
        await Each(Things, left => Pulled(left[0]), Climb);
        await Handle.MoveTo(Cord, 900, 0.3f, ease: Ease.In);
        rope.Remove();
        Handle.Remove();
        await Mixers.Mix(Bowl, Pantry.MilkSplash, Looks);
        Cheer(Bowl);
        await Next();
    }

    /// <summary>Who touches one that hangs there wants it, too.</summary>
    Invitation<Portion> Pulled(Portion next) =>
        Any(Handle.PressedFor(() => next), OneOf(Things.Where(thing => thing.IsVisible && !sinking.Contains(thing)), goodMove: next).Pressed())
            .Saying(sinking.Count == 0 ? Voices.PullIt : next.Kind.Name);

    /// <summary>The burner roars, and everybody bobs.</summary>
    Task Climb(Portion thing)
    {
        sinking.Add(thing);
        Game.Play(Effects.StoveOn);
        Flame.Opacity = 1;
        Flame.FadeTo(0, 0.5f, delay: 0.3f);
        Handle.Hop(-110);
        Game.Pipkin.Hop(40);
        Game.Moon.ScaleTo(float.Lerp(CheesePancakeGame.FarAway, 1, sinking.Count / (float)Things.Length), 0.6f);
        Alongside(sinking.Count == Things.Length ? BumpIntoTheMoon() : Tremble());
        Alongside(Sink(thing));
        var after = Array.IndexOf(Things, thing) + Seen;
        if (after < Things.Length) Alongside(Things[after].DropIn());
        return Task.CompletedTask;
    }

    /// <summary>What hangs higher seems to come down. Then its balloon bursts.</summary>
    async Task Sink(Portion thing)
    {
        using var descent = new Errand(thing, Bowl);
        await Until(() => thing.Position == thing.Rest);              // it may still be on its way
        thing.IsOnTop = true;
        await thing.MoveTo(thing.Position - new Vector2(0, High - Low), 0.35f, ease: Ease.InOut);
        Game.Play(Effects.Pop);
        foreach (var balloon in thing.Children.OfType<Image>().ToArray()) balloon.Remove();
        Game.Celebration.Burst(thing.Place + new Vector2(0, 2 * thing.Extent.Y), 8);
        thing.NameAloud();
        await thing.Spill();
    }

    async Task Tremble()
    {
        Alongside(Game.Scarf.MoveTo(0, 62, 0.25f));
        await After(0.6f);
        Game.Play(Effects.Squeak);
        Alongside(Game.Guest.Shake(8, 0.6f));
        Alongside(Game.Scarf.MoveTo(0, -6, 0.2f));
    }

    /// <summary>Nobody looked where they were going.</summary>
    async Task BumpIntoTheMoon()
    {
        await After(0.4f);
        Game.Play(Effects.Boing);
        Game.Celebration.Burst(Game.Moon.Place, 20);
        Alongside(Game.Moon.Wobble(14, 1));
        Alongside(Game.Guest.Hop(60));
        await Tremble();
    }
}
