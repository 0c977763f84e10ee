namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>The tub stands right under a fox's nose, which itches. Each thing that the child brings is sneezed in.</summary>
sealed class Dough : Panel<PizzaGame>
{
    readonly Vessel Tub;
    readonly Portion Flour, Water, Oil, Pepper;
    readonly Mixing Mixing;
    readonly Image Risen, Powder, Feather;
    readonly Particles Drops;
    Task arrival = Task.CompletedTask, sneeze = Task.CompletedTask;       // the fox's, and his latest
    Vector2 calm;                                    // the fox's size while he breathes

    public Dough(PizzaGame game) : base(game)
    {
        Tub = new(this, PizzaGame.Tub, 90, -255, 560);
        Flour = new(this, Ingredient.Flour, Tub, -400, -250);
        Water = new(this, Ingredient.Water, Tub, -740, -290);
        Oil = new(this, Ingredient.Oil, Tub, 530, -260) { Cap = Pantry.OilBottleCap };
        Pepper = new(this, Ingredient.Pepper, Tub, 770, -290, width: 190);
        Mixing = new(this, MixingTool.HandMixer, Tub, 640, -260, Tub.Holds(Vessels.BowlFillDoughLumps), Tub.Holds(Vessels.BowlFillDough)) { Splash = Pantry.FlourPuff,
            Filling = Swell, Bar = new(-330, 460) };
        Risen = new(Tub.Inside, Mains.DoughBall, width: 710, order: 900) { LetsPressesThrough = true, Opacity = 0 };
        Powder = new(Game.Guest, Pantry.FlourPuff, 0, -20, 300, order: 3) { LetsPressesThrough = true, Opacity = 0 };
        Feather = new(Game.Guest, Pictures.Feather.Recoloured(Palette.Pink, Palette.Teal), 160, 640, 130, order: 5) { Turn = -104 };
        Drops = new(Game.Guest, Sprays.Spatter(Interface.WaterDrop), order: 5);
        ComeLater(Tub, Flour, Water, Oil, Pepper);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -720);
        Alongside(arrival = Game.Lean(x: 90));
        await Tub.DropIn();
        Alongside(Enter(Flour, Water, Oil, Pepper));
        Feather.MoveTo(112, -96, 0.7f, ease: Ease.Back);         // it can't keep still under his nose
        await Portion.AreBrought([Flour, Water, Oil, Pepper], SneezeIn, Game.Nose, Feather);
        calm = Game.Guest.Scale;
        Game.Guest.SlideTo(430);          // from there he sees the mixer, and is seen
        await Mixing.Run();
        Alongside(Game.Guest.Tshoo(calm, Pantry.FlourPuff));
        Powder.FadeTo(0, 0.5f);           // it is still there if the flour came after the water
        Feather.MoveTo(160, 640);
        Cheer(Tub);
        await Next();
    }

    protected override void Advance(float seconds)
    {
        var wave = MathF.Sin(11 * Game.Clock.Now);
        (Feather.Turn, Game.Nose.Scale) = (-104 + 9 * wave, new(1.12f + 0.12f * wave));
    }

    /// <summary>It flies up before his nose. Tshoo! He gets some of it. What the child brings meanwhile goes with the same sneeze.</summary>
    async Task SneezeIn(Portion portion)
    {
        await Until(() => portion.IsVisible && portion.Position == portion.Rest);      // it may still be on its way to the table
        portion.IsOnTop = true;
        var side = MathF.Sign(portion.Position.X - Tub.Position.X);
        portion.TurnTo(-110 * side, 0.35f);
        await portion.JumpTo(Tub.Position + new Vector2(0.52f * side, 0.55f) * Tub.Width, 120, 0.35f);
        await arrival;
        if (sneeze.IsCompleted) sneeze = Game.Guest.Sneeze();
        await sneeze;
        Feather.Hop(260, 0.8f);
        if (portion == Flour)
        {
            Game.Play(Effects.FlourPuff);
            Game.Guest.ShakeHead();
            Powder.FadeTo(0.95f, 0.3f);
        }
        if (portion == Water)
        {
            Game.Play(Effects.Splash);
            Drops.Burst(24);
            Powder.FadeTo(0, 0.5f);
        }
        await portion.Spill(bounce: 0);
    }

    /// <summary>The mixer tickles even more: he holds his breath and swells, and the dough comes up over the rim, fat and soft.</summary>
    void Swell(float part)
    {
        Game.Guest.HoldBreath(0.2f);
        Game.Guest.Resize(calm * (1 + 0.28f * part));
        var risen = Math.Clamp(2 * part - 1, 0, 1);
        (Risen.Opacity, Risen.Scale, Risen.Position) = (MathF.Min(1, 4 * risen), new(0.75f + 0.25f * risen), new(0, 110 * risen));
    }
}
