namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>The oven in the wall of the pizzeria. Its fire has burnt low, and only a good sneeze blows it up.</summary>
sealed class BrickOven : Cabinet
{
    const float Wide = 800, Floor = -155, Hearth = -116, Embers = 0.25f;
    readonly Image light;
    readonly Thing flames;
    readonly Func<Task> sneeze;
    float heat = Embers;

    /// <param name="nose">What the child tickles for that.</param>
    public BrickOven(Thing parent, Thing nose, Func<Task> sneeze) : base(parent, 0, 220, Loops.StoveFire)
    {
        (this.sneeze, Switch) = (sneeze, nose);
        _ = new Image(parent, Pictures.BrickOven, Position.X, Position.Y, Wide) { LetsPressesThrough = true };     // a wall doesn't wobble
        flames = new(this, 0, Hearth, order: -2) { LetsPressesThrough = true };
        _ = new Image(flames, Pictures.BrickOvenFlames, 0, -Hearth, Wide);
        light = new(this, Pictures.BrickOvenLight, width: Wide, order: -1) { Opacity = 0 };
        Door = new(this, Pictures.BrickOvenDoorClosed, Pictures.BrickOvenDoorOpen, Wide, order: 2, orderOpen: -1, hinge: -180);
        Inside = new(this, 0, Floor);
    }

    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < 330 && MathF.Abs(local.Y) < 270;
    protected override float Room => 440;
    protected override float BarHeight => 250;

    protected override async Task Show(bool isOn)
    {
        if (isOn) await sneeze();
        heat = isOn ? 1.15f : Embers;
        Alongside(light.FadeTo(isOn ? 0.7f : 0));
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        var size = float.Lerp(flames.Scale.X, heat, 1 - MathF.Exp(-6 * seconds));
        flames.Scale = new(size, size * (1 + 0.1f * MathF.Sin(now * 11)));
    }
}
