namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>The oven in the wall of the pizzeria. Its fire has burnt low, and only a good sneeze blows it up.</summary>
sealed class BrickOven : Cabinet
{
    const float Wide = 800, Near = 1.3f, Floor = -155, Hearth = -116;
    readonly Image light;
    readonly Flames flames;
    readonly Func<Task> sneeze;

    /// <param name="nose">What the child tickles for that.</param>
    public BrickOven(Thing parent, Thing nose, Func<Task> sneeze) : base(parent, 0, 190, Loops.StoveFire)
    {
        (this.sneeze, Switch, Scale) = (sneeze, nose, new(Near));
        _ = new Image(parent, Pictures.BrickOven, Position.X, Position.Y, Near * Wide) { LetsPressesThrough = true };     // a wall doesn't wobble
        flames = new(this, Pictures.BrickOvenFlames, Hearth, -Hearth, Wide, order: -2);
        light = new(this, Pictures.BrickOvenLight, width: Wide, order: -1) { Opacity = 0 };
        Door = new(this, Pictures.BrickOvenDoorClosed, Pictures.BrickOvenDoorOpen, Wide, order: 2, orderOpen: -1, hinge: -180);
        Inside = new(this, 0, Floor);
    }

    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < 330 && MathF.Abs(local.Y) < 270;
    protected override Thing[] Switches => [Switch, Switch.Parent!, this];
    protected override float Room => 440;
    protected override float BarHeight => 222;

    protected override async Task Show(bool isOn)
    {
        if (isOn) await sneeze();
        flames.Heat = isOn ? 1.15f : 0.25f;
        light.FadeTo(isOn ? 0.7f : 0);
    }
}
