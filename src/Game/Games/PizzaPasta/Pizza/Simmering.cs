namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Tomato sauce: one tray brings all of it, and one shake all the spices. This time the fox knows about pepper, and has a peg on his nose.</summary>
sealed class Simmering : Panel
{
    static readonly Hearth brick = new(Pictures.HearthCold, Pictures.HearthGlowing) { Knob = Pictures.HearthDamper, Fire = Palette.Orange };
    static readonly Ingredient[] spices = [Ingredient.Salt, Ingredient.Paprika, Ingredient.Herbs, Ingredient.Pepper];
    static readonly Picture[] grains = [Pantry.SaltGrains, Pantry.RedSpiceGrains, Pantry.HerbFlakes, Pantry.PepperGrains];
    static readonly Picture bundle = new Collage("spices", new(600, 560),      // held by its feet, and so above the pan when it is upside down
        [.. spices.Select(static (spice, i) => (spice.Packet, 142f * i - 213, -160f, 150f)), (Pictures.Ribbon, 0, -180, 590)]);
    readonly PizzaGame Pizza;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Item Tray, Spices;
    readonly Image Peg;
    readonly Portion[] Sauce;
    readonly Cap Cap;
    readonly Content[] Strewn;
    readonly Particles[] Falling;
    readonly Mixing Mixing;
    readonly Noise rattle;
    int strewn;

    public Simmering(PizzaGame game) : base(game)
    {
        Pizza = game;
        Stove = new(this, 60, -220, brick) { Scale = new(1.2f) };
        Pan = new(Stove);
        Tray = new(this, Vessels.Tray, -620, -330, 640);
        var oil = Stands(Ingredient.Oil with { IsForFrying = false, Heap = (Pantry.OilFilm, 0.6f) }, 80);
        Cap = new(oil, Pantry.OilBottleCap);
        Sauce = [Stands(Ingredient.Ketchup, -210), Stands(Ingredient.WaterForSauce, -70), oil, Stands(Ingredient.Garlic, 205)];
        Spices = new(this, bundle, 670, -250, 400);
        rattle = new(Spices, Loops.Scrub);
        Strewn = [.. spices.Select(spice => Pan.Holds(spice))];
        Falling = [.. grains.Select(grain => new Particles(Pan.Inside, Sprays.Falling(grain) with { Area = new(150, 10) }, order: 905))];
        Mixing = new(this, MixingTool.Spoon, Pan, -600, -200, Pan.Holds(Palette.Red)) { Splash = Interface.JuiceDrop };
        Peg = new(Pizza.Nose, Garden.Peg, 0, 12, 54) { LetsPressesThrough = true };
        Wait(Pan, Tray, Spices, Peg);
    }

    Portion Stands(Ingredient ingredient, float x)
    {
        const float small = 0.62f;
        var portion = Portion.Standing(Tray, ingredient, Pan, x, 0);
        (portion.Scale, portion.Position) = (new(small), new(x, small * portion.Height / 2 - 10));
        return portion;
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Pizza.Lean(x: 690));
        Alongside(Pan.DropIn());
        Alongside(Tray.Enter());
        await Stove.TurnedOn();
        await Tray.DroppedOn(Pan).Saying(Voices.PutItIn);
        Alongside(AllIn());
        await Spices.Enter();
        Alongside(Peg.PopUp());
        await Spices.RubbedOn(Pan, 2600, filling: Strew, doing: Shake).Saying(Voices.ShakeIt);
        Alongside(Spices.Leave());
        Alongside(Game.Pipkin.Sneeze());
        await Mixing.Run(3);
        Peg.Remove();
        Alongside(Game.Guest.SniffAt(Pan));
        await Next();
    }

    /// <summary>One after the other leaps off the tray.</summary>
    async Task AllIn()
    {
        Alongside(Tray.GoHome());
        Pan.IsHot = true;
        foreach (var portion in Sauce)
        {
            if (portion == Cap.Parent) Alongside(Cap.Pop());
            portion.NameAloud();
            await portion.ScaleTo(1, 0.15f);
            Alongside(portion.Give());
            await After(0.45f);
        }
        Alongside(Tray.Leave());
    }

    void Shake(bool isShaken)
    {
        rattle.IsOn = isShaken;
        Alongside(Spices.TurnTo(isShaken ? 180 : 0, 0.2f));
        if (!isShaken) foreach (var grains in Falling) grains.Flows = false;
    }

    void Strew(float part)
    {
        var now = Math.Min((int)(part * spices.Length), spices.Length - 1);
        for (; strewn <= now; strewn++) Game.Speaker.Say(spices[strewn].Name);
        var above = Pan.Inside.ToLocal(Pan.NearestInside(Spices.Place)) + new Vector2(0, 40);
        for (var i = 0; i < spices.Length; i++)
        {
            Strewn[i].Stand(Math.Clamp(part * spices.Length - i, 0, 1));
            (Falling[i].Flows, Falling[i].Position) = (i == now && part < 1, above);
        }
    }
}
