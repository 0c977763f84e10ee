namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>A hook on a long line, and the place in the sea where it goes down. Whatever bites hangs on it, and is swung over the bowl.</summary>
sealed class Fishing : Thing
{
    const float Water = 20, High = 350;
    readonly Character cat;
    readonly Image ripples;
    readonly Crop air;                               // what is below the water isn't seen
    readonly Particles drops;

    public Fishing(Panel panel, Character cat, float x) : base(panel, x, Water)
    {
        this.cat = cat;
        ripples = new(this, Pictures.Ripples, width: 340);
        air = new(panel, 0, (540 + Water) / 2, 1920, 540 - Water, order: 1);
        Hook = new(panel, Pictures.Hook, x, High, 84, order: 6) { HasShadow = false };
        _ = new Particles(this, Sprays.Suds with { Area = new(70, 10), Rate = 5, Speed = (30, 110) }, order: 2) { Flows = true };
        drops = new(this, Sprays.Spatter(Interface.WaterDrop) with { Width = (50, 26), Speed = (350, 850), Area = new(90, 10) }, order: 2);
        new Rope(panel, Palette.White, 4).Hold(Hook);
    }

    public Item Hook { get; }

    /// <summary>This is still in the sea, and will hang on the hook.</summary>
    public T Hides<T>(T thing, float aside = 0, float deep = 0) where T : Item
    {
        thing.PutOn(Hook, aside - 8, -30 - thing.Extent.Y - deep);
        (thing.HasShadow, thing.IsVisible) = (false, false);
        return thing;
    }

    /// <summary>The child lets the hook down, something bites, and is brought to the bowl.</summary>
    public async Task Bites(Vessel bowl, Sound words, params Item[] things)
    {
        await Any(Hook.DroppedOn(ripples), ripples.Pressed()).Saying(Voices.DipIt);
        await Hook.MoveToPlace(Place + new Vector2(0, 75), 0.2f);
        Hook.PutOn(air);
        Splash(10);
        cat.OpenMouth(1.1f);                         // a fish?
        await Hook.MoveToPlace(Place - new Vector2(0, 75), 0.2f);
        Play(Effects.Bubble);
        await After(0.3f);
        foreach (var thing in things) thing.IsVisible = true;
        Splash(22);
        await Hook.MoveToPlace(ToScene(0, High - Water), 0.45f, ease: Ease.Back);
        Hook.PutOn(Parent!);
        Hook.Wobble(7, 0.9f);
        cat.ShakeHead();
        var above = new Around(bowl, 270, new(230, 150), order: -2);      // what hangs so low needn't go in
        await Hook.DroppedOn(bowl).Saying(words);
        above.Remove();
        Hook.IsOnTop = true;
        await Hook.MoveToPlace(bowl.Place + new Vector2(0, 600), 0.3f);
        foreach (var thing in things)
        {
            thing.PutOn(Parent!);
            thing.IsOnTop = true;
        }
        Hook.StayHere();
        Hook.MoveTo(Position.X, High, 0.4f);
    }

    /// <summary>Who has done enough jumps back into the sea.</summary>
    public async Task TakesBack(Item thing)
    {
        thing.TurnTo(-360, 0.7f, ease: Ease.Linear);
        thing.ScaleTo(0.7f, 0.7f);
        await thing.JumpTo(Position + new Vector2(0, 140), 260, 0.7f);
        thing.PutOn(air);
        Splash(22);
        cat.OpenMouth(0.8f);
        await thing.MoveToPlace(Place - new Vector2(0, 200), 0.25f, ease: Ease.Linear);
        thing.IsVisible = false;
    }

    void Splash(int size)
    {
        Play(Effects.Splash);
        drops.Burst(size);
        ripples.Punch(0.25f);
    }
}
