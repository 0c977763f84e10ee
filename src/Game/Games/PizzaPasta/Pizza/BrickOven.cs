namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>
/// The oven of the pizzeria, and the child is in it: it looks out at two faces that look in. The fire at both sides has burnt low, and only a good sneeze blows it up.
/// </summary>
sealed class BrickOven : Cabinet
{
    const float High = 190, Sill = -60, Floor = -480, Beside = 890;          // High: the middle of its door
    const float Near = 1.25f;                        // what stands in it is before the child's nose
    readonly Image vault, print;
    readonly Thing nose;
    readonly Flames[] flames;
    readonly Func<Task> sneeze;

    /// <param name="nose">What the child tickles for that.</param>
    public BrickOven(Thing parent, Thing nose, Func<Task> sneeze) : base(parent, 0, High, Loops.StoveFire)
    {
        (this.sneeze, this.nose, Order, Opening) = (sneeze, nose, 3, new(0, -330 - High));
        vault = new(parent, Pictures.OvenVault, width: 1920, order: -1) { LetsPressesThrough = true, Tint = new(0xFFC4B4D4) };     // a wall doesn't wobble
        Door = new(this, Pictures.OvenDoorClosed, Pictures.OvenDoorOpen, 1240, order: 0, orderOpen: 0);
        Switch = print = new(this, Pictures.FoxNose, width: 72, order: 1);
        Inside = new(this, 0, Floor - High, order: 1) { Scale = new(Near) };
        flames = [.. ((float[])[-Beside, Beside]).Select(x => new Flames(new Thing(this, x, order: 2), Pictures.CampfireFlames, -550 - High, 230, 740, order: 0))];
    }

    // Through the open door one reaches what stands outside.
    protected override bool Shows(Vector2 local, float margin) => !Door.IsOpen || local.Y + High < Sill - 60;
    protected override float Room => 900;
    protected override float BarHeight => 300;

    // It is pressed to the pane.
    protected override void Advance(float seconds) => (print.Position, print.Scale, print.Turn) = (ToLocal(nose.Place), nose.ScaleInScene, nose.TurnInScene);

    /// <summary>How high its flames are.</summary>
    public float Heat { set { foreach (var fire in flames) fire.Heat = value; } }

    /// <summary>The child is out of it again.</summary>
    public void StayBehind()
    {
        foreach (var part in (Thing[])[vault, this])
        {
            part.ScaleTo(1.8f, 0.5f, ease: Ease.In);
            Alongside(part.FadeTo(0, 0.5f).AndGone());
        }
    }

    protected override async Task Show(bool isOn)
    {
        if (isOn) await sneeze();
        Heat = isOn ? 1.2f : 0.5f;
        vault.TintTo(isOn ? new(0xFFFFFFFF) : new(0xFFC4B4D4));
    }
}
