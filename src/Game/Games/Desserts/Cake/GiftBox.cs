namespace Pipkin.Games.Desserts.Cake;

/// <summary>Nobody takes it for an oven. Held shut it grows hotter and rounder, until it can't keep the secret any longer.</summary>
sealed class GiftBox : Machine
{
    const float Wide = 620, Unit = Wide / 500, Tall = 1.05f;
    const float Rim = -10 * Unit;                    // where the lid ends
    static readonly Vector2 knot = new(0, 174 * Unit), top = new(0, 100 * Unit), leaning = new(50, 55 * Unit);
    readonly Image lid, bow, crumb;                  // that is what presses out below the lid
    readonly Band ribbon;
    readonly Particles steam;

    public GiftBox(Thing parent, float x, float y) : base(parent, x, y, Loops.DrumRoll)
    {
        _ = new Shadow(this) { Foot = (0, -262 * Unit, Wide) };
        _ = new Image(this, Interface.PresentBack, width: Wide, order: -2);
        _ = new Image(this, Interface.PresentFront, width: Wide, order: 1);
        crumb = new(this, Pictures.GiftCrumb, 0, Rim, 0.99f * Wide, order: 1) { IsVisible = false, LetsPressesThrough = true };
        lid = new(this, Pictures.GiftLid, width: Wide, order: 2);
        steam = new(this, Sprays.Steam, y: 120 * Unit, order: 2);
        ribbon = new(lid, Palette.Coral, 46, order: 1);
        Switch = bow = new(lid, Pictures.GiftBow, knot.X, knot.Y, 400 * Unit, order: 2);
    }

    public override Vector2 Extent => new(230 * Unit, 270 * Unit);
    protected override float BarHeight => 330 * Unit;

    /// <summary>The child pulls the bow, puts the dish in, claps the lid on and holds it shut. Done, it bursts out and lands at this place.</summary>
    public async Task Bakes(Thing dish, Food food, Vector2 place)
    {
        // As far as the child likes, and back it snaps.
        var touched = await Any(bow.Flung(new(90, 110)), dish.DroppedOn(this).TakesBack()).Saying(Voices.OpenIt);
        Play(Effects.Present);
        bow.PutOn(lid);
        bow.MoveTo(knot, 0.2f, ease: Ease.Back);
        lid.Order = -3;
        lid.TurnTo(-24, 0.3f);
        await lid.MoveTo(leaning, 0.3f, ease: Ease.Back);
        if (touched != dish) await dish.DroppedOn(this).Saying(Voices.PutItIn);
        await dish.Done();
        dish.PutOn(this);
        dish.Order = -1;
        dish.ScaleTo(0.8f, 0.3f);
        await dish.MoveTo(0, 10, 0.3f);
        await OneOf<Thing>([lid, this]).Pressed().Saying(Voices.CloseIt);
        lid.PutOn(this);
        lid.Order = 2;
        await lid.JumpTo(Vector2.Zero, 60, 0.25f, turn: 0);
        Play(Effects.Drum);
        Squash(0.08f, 0.3f);
        await HeldShut();
        await TurnOn();
        await Work(food);
        Alongside(TurnOff());
        Alongside(Burst(dish, place));
    }

    /// <summary>It wants out already: the child has to press the lid down.</summary>
    async Task HeldShut()
    {
        var all = OneOf<Thing>([bow, lid, this]);
        await all.HeldFor(0.5f, filling: part => Scale = new(1 + 0.07f * part, 1 - 0.12f * part), doing: isHeld => { if (isHeld) Play(Effects.Squeak); })
            .OrPressed(all).Saying(Voices.PressIt).ShownAtOnce();
        ScaleTo(1, 0.2f, ease: Ease.Back);
    }

    async Task Burst(Thing dish, Vector2 place)
    {
        Play(Effects.Present);
        steam.Burst(14);
        (Scene as Game)?.Celebration.Burst(Place, 40);
        lid.PopOff();
        crumb.IsVisible = false;
        dish.PutOn(Parent!);
        dish.ScaleTo(1, 0.5f);
        this.Leave();
        await dish.JumpTo(place, 380, 0.75f);
        Play(Effects.DropPlate);
    }

    protected override Task Show(bool isOn)
    {
        steam.Flows = isOn;
        return Task.CompletedTask;
    }

    protected override void Working() => Alongside(Swell());

    // Each time it holds its breath a little longer, and the cake lifts the lid higher.
    async Task Swell()
    {
        const int times = 5;
        for (var i = 1; i <= times; i++)
        {
            Wobble(2 * i, Seconds / times);
            Play(Effects.Squeak, speed: 0.7f + 0.12f * i, volume: 0.6f);
            Rise(i / (float)times, Seconds / times);
            await ScaleTo(new Vector2(1 + 0.02f * i, 1 + (Tall - 1) * i / times), Seconds / times, ease: Ease.Back);
        }
    }

    void Rise(float part, float seconds)
    {
        var high = 0.85f * crumb.Height * part;
        lid.MoveTo(0, high, seconds, ease: Ease.Back);
        if (!crumb.IsVisible) (crumb.IsVisible, crumb.Scale) = (true, new(0.8f, 0));
        crumb.ScaleTo(new Vector2(0.85f + 0.25f * part, part), seconds, ease: Ease.Back);
        crumb.MoveTo(0, Rim + 0.5f * crumb.Height * part, seconds, ease: Ease.Back);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        ribbon.IsVisible = Vector2.Distance(lid.ToLocal(bow.Place), knot) > 1;
        if (ribbon.IsVisible) ribbon.Lie(top, (top + lid.ToLocal(bow.Place)) / 2, lid.ToLocal(bow.Place));
    }
}
