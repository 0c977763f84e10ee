namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Flour, water, oil and pepper become dough, right under a fox's nose: he gets some of everything.</summary>
sealed class Dough : Panel
{
    const int Shakes = 3;
    readonly PizzaGame Pizza;
    readonly Vessel Tub;
    readonly Portion Flour, Water, Oil, Pepper;
    readonly Cap Cap;
    readonly Mixing Mixing;
    readonly Image Risen, Powder;
    readonly Particles Grains, Drops;
    Vector2 calm;                                    // the fox's size while nothing tickles him

    public Dough(PizzaGame game) : base(game)
    {
        Pizza = game;
        Tub = new(this, PizzaGame.Tub, -60, -225, 600);
        Flour = new(this, Ingredient.Flour, Tub, -630, -230);
        Water = new(this, Ingredient.Water, Tub, -620, -290);
        Oil = new(this, Ingredient.Oil, Tub, -620, -260);
        Cap = new(Oil, Pantry.OilBottleCap);
        Pepper = new(this, Ingredient.Pepper, Tub, -590, -290, width: 190);
        Mixing = new(this, MixingTool.HandMixer, Tub, 600, -200, Tub.Holds(Vessels.BowlFillDoughLumps), Tub.Holds(Vessels.BowlFillDough)) { Splash = Pantry.FlourPuff, Filling = Rise };
        Risen = new(Tub.Inside, Mains.DoughBall, width: 800, order: 900) { LetsPressesThrough = true, Opacity = 0 };
        Powder = new(Game.Guest, Pantry.FlourPuff, 0, -20, 300, order: 3) { LetsPressesThrough = true, Opacity = 0 };
        Drops = new(Game.Guest, Sprays.Spatter(Interface.WaterDrop), order: 4);
        Grains = new(Pepper, Sprays.Falling(Pantry.PepperGrains), 0, 0.45f * Pepper.Height);
        Wait(Tub, Flour, Water, Oil, Pepper);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Pizza.Lean(x: 270));
        await Tub.DropIn();
        await Flour.Enter();
        await GoesIn(Flour, Voices.Flour, Whiten);
        await Water.Enter();
        await GoesIn(Water, Voices.Water, Wash);
        await Oil.Enter();
        await Cap.PoppedOff();
        await GoesIn(Oil, Voices.Oil, Game.Guest.Jump);
        await Pepper.Enter();
        calm = Game.Guest.Scale;
        await Pepper.DroppedOn(Tub).Saying(Voices.Pepper);
        await Pepper.Reach(Tub.ToScene(-40, 370), with: Vector2.Zero, turn: 180);
        for (var shake = 1; shake <= Shakes; shake++)
        {
            await OneOf<Thing>([Pepper, Tub]).Pressed().Saying(Voices.ShakeIt).Quietly(shake > 1);
            await Tickle(shake);
        }
        Alongside(Pepper.Leave());
        await Game.Guest.Tshoo(calm, Tub, Pantry.FlourPuff, on: Game.Pipkin);
        await Mixing.Run();
        Alongside(Game.Guest.SniffAt(Tub));
        await Next();
    }

    /// <summary>While it pours, the fox gets his share.</summary>
    async Task GoesIn(Portion portion, Sound name, Func<Task> splash)
    {
        await portion.DroppedOn(Tub).Saying(name);
        Alongside(portion.Give());
        Alongside(Splash());

        async Task Splash()
        {
            await After(0.9f);
            await splash();
        }
    }

    async Task Whiten()
    {
        Game.Play(Effects.FlourPuff);
        Game.Guest.ShakeHead();
        await Powder.FadeTo(0.95f, 0.3f);
    }

    async Task Wash()
    {
        Game.Play(Effects.Splash);
        Game.Guest.OpenMouth(0.6f);
        Drops.Burst(24);
        await Powder.FadeTo(0, 0.5f);
        Game.Guest.ShakeHead();
    }

    /// <summary>Ha... haa... haaa...</summary>
    async Task Tickle(int shake)
    {
        Game.Play(Effects.ShakeSalt);
        Grains.Burst(12);
        Pepper.Placed.Stand((float)shake / Shakes);
        Game.Guest.OpenMouth(0.8f);
        Game.Speaker.Play(Effects.DeepBreath, speed: 0.9f + 0.2f * shake);
        Alongside(Game.Guest.ScaleTo(calm * (1 + 0.06f * shake), 0.25f));
        await Pepper.Shake(24, 0.3f);
    }

    /// <summary>It comes up over the rim, fat and soft.</summary>
    void Rise(float part)
    {
        var risen = Math.Clamp(2 * part - 1, 0, 1);
        (Risen.Opacity, Risen.Scale, Risen.Position) = (MathF.Min(1, 4 * risen), new(0.75f + 0.25f * risen), new(0, 110 * risen));
    }
}
