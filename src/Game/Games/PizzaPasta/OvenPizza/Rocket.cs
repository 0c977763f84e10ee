namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>An oven whose hatch is its nose. A big red button shuts that and starts it, and the pizza turns behind the window as it bakes.</summary>
sealed class Rocket : Machine
{
    const float Wide = 600, Hot = 260;        // the pizza turns so many degrees a second
    static readonly Vector2 hatch = new(0, 230);
    readonly Image glow, flames, nose;
    readonly Particles smoke;
    readonly Thing room, lid;                        // which hangs on the left shoulder
    Pie? crew;

    public Rocket(Panel panel, float x, float y) : base(panel, x, y, Loops.OvenHum)
    {
        _ = new Shadow(this) { Foot = (0, -345, Wide) };
        foreach (var side in (int[])[-1, 1]) _ = new Image(this, Pictures.Fin, side * 285, -200, 170, order: -6) { Scale = new(-side, 1) };
        flames = new(this, Interface.Flame, 0, -470, 280, order: -7) { Turn = 180, IsVisible = false, LetsPressesThrough = true };
        _ = new Image(this, Pictures.RocketRoom, width: Wide, order: -5);
        glow = new(this, Pictures.RocketRoom.Recoloured(Palette.Iron, Palette.Orange), width: Wide, order: -4) { Opacity = 0 };
        room = new(this, 0, 75, order: -3);
        _ = new Image(this, Pictures.RocketHull, width: Wide, order: -2);
        lid = new(this, -215, 315, order: -1);
        nose = new(lid, Pictures.Nose, 215, 115, 470);
        Switch = new Image(this, Pictures.RedButton, 0, -215, 190);
        smoke = new(panel, OvenPizzaGame.Exhaust, x, -385, order: 0);
        Opening = hatch + new Vector2(0, 60);
    }

    public override Vector2 Extent => new(Wide / 2, 350);

    public bool Burns { set => flames.IsVisible = smoke.Flows = value; }

    protected override async Task Show(bool isOn)
    {
        glow.FadeTo(isOn ? 1 : 0);
        if (!isOn) return;
        await lid.TurnTo(0, 0.15f, ease: Ease.In);
        Play(Effects.DropPlate);
        Squash(0.05f, 0.3f);
    }

    Invitation<Thing> Opened => OneOf<Thing>([nose, this]).Pressed();

    /// <summary>The child opens it and puts the pizza in, or comes with the pizza at once. It goes up, and in from above.</summary>
    public async Task OpensFor(Pie pie, Thing dish)
    {
        var touched = await Any(Opened, OneOf<Thing>([pie, dish]).DroppedOn(this).TakesBack()).Saying(Voices.OpenIt);
        Alongside(Open());
        if (touched == this || touched == nose) touched = await OneOf<Thing>([pie, dish]).DroppedOn(this).Saying(Voices.PutItIn);
        if (touched == dish) dish.GoHome();
        pie.PutOn(room);
        pie.IsOnTop = true;
        Play(Effects.Whee);
        pie.ScaleTo(0.62f, 0.4f);
        await pie.JumpTo(hatch, 160, 0.4f);
        pie.IsOnTop = false;
        crew = pie;
        pie.MoveTo(0, 0, 0.3f, ease: Ease.Bounce);
    }

    /// <summary>The child opens it again. Out comes the pizza, and sails back to its tray like a flying saucer.</summary>
    public async Task GivesBack(Pie pie, Thing dish)
    {
        await Opened.Saying(Voices.OpenIt);
        Alongside(TurnOff());
        await Open();
        await pie.MoveTo(hatch, 0.2f);
        crew = null;
        pie.PutOn(dish);
        (pie.IsOnTop, pie.Turn) = (true, pie.Turn % 360);
        Play(Effects.Whistle);
        pie.TurnTo(360, 0.5f);
        pie.ScaleTo(pie.Lying, 0.5f);
        await pie.JumpTo(Pie.OnTray, 160, 0.5f);
        (pie.IsOnTop, pie.Turn) = (false, 0);
        Play(Effects.DropPlate);
        dish.Squash(0.1f, 0.3f);
    }

    /// <summary>Behind the window the pizza rises, with each number a little more, until both have hardly room.</summary>
    public void Swell(int step)
    {
        crew!.ScaleTo(0.62f + 0.03f * step, 0.25f, ease: Ease.Back);
        ScaleTo(new Vector2(1 + 0.035f * step, 1 - 0.012f * step), 0.25f, ease: Ease.Back);
        smoke.Burst(2 * step);
    }

    Task Open()
    {
        Play(Effects.Sigh);
        smoke.Burst(6, smoke.ToLocal(ToScene(hatch)));
        return lid.TurnTo(170, 0.25f, ease: Ease.Back);
    }

    /// <summary>Impatient hands hurry it.</summary>
    public async Task Puff()
    {
        Play(Effects.Lever);
        smoke.Burst(8);
        await Squash(0.05f, 0.4f);
    }

    protected override void Advance(float seconds)
    {
        if (crew is not null) crew.Turn += (IsOn ? Hot : Hot / 8) * seconds;
    }
}
