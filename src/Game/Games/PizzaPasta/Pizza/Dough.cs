namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>The tub stands right under a fox's nose, which itches. Each thing that the child brings is sneezed in.</summary>
sealed class Dough : Panel<PizzaGame>
{
    readonly Vessel tub;
    readonly Portion flour, water, oil, pepper;
    readonly Content[] looks;
    readonly Image risen, powder;
    readonly Item feather;
    readonly Particles drops;
    Task arrival = Task.CompletedTask, sneeze = Task.CompletedTask;       // the fox's, and his latest
    Vector2 calm;                                    // the fox's size while he breathes
    int sneezes;                                     // that have mixed the dough
    float whirl;                                     // how fast it still goes round

    public Dough(PizzaGame game) : base(game)
    {
        tub = new(this, PizzaGame.Tub, 90, -255, 560);
        flour = new(this, Ingredient.Flour, tub, -400, -250);
        water = new(this, Ingredient.LittleWater, tub, -740, -290);
        oil = new(this, Ingredient.Oil, tub, 530, -260) { Cap = Pantry.OilBottleCap };
        pepper = new(this, Ingredient.Pepper, tub, 770, -290, width: 190);
        looks = [tub.Fill(Vessels.BowlFillDoughLumps), tub.Fill(Vessels.BowlFillDough)];
        risen = new(tub.Inside, Mains.DoughBall, width: 710, order: Layers.Surface) { LetsPressesThrough = true, Opacity = 0 };
        powder = new(Game.Guest, Pantry.FlourPuff, 0, -20, 300, order: 3) { LetsPressesThrough = true, Opacity = 0 };
        feather = new(Game.Guest, Pictures.Feather.Recoloured(Palette.Pink, Palette.Teal), 160, 640, 130, order: 5) { HasShadow = false };
        drops = new(Game.Guest, Sprays.Spatter(Interface.WaterDrop), order: 5);
        ComeLater(tub, flour, water, oil, pepper);
    }

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Stand(pipkin: -1500);                        // there is room for one nose
        Alongside(arrival = Game.Lean(x: 90));
        await tub.DropIn();
        Alongside(Enter(flour, water, oil, pepper));
        feather.MoveTo(122, -44, 0.7f, ease: Ease.Back);         // it can't keep still under his nose
        await Portion.AreBrought([flour, water, oil, pepper], SneezeIn, Game.Nose, feather);
        await Tickle();
        powder.FadeTo(0, 0.5f);           // it is still there if the flour came after the water
        feather.MoveTo(160, 640);
        await Next(tub);
    }

    protected internal override void TidyUp() => Game.Nose.Scale = Vector2.One;

    protected override void Advance(float seconds)
    {
        var wave = MathF.Sin(11 * Game.Clock.Now);
        (feather.Turn, Game.Nose.Scale) = (-104 + 9 * wave, new(1.12f + 0.12f * wave));
        tub.Stir(whirl * seconds);
        whirl *= 1 - Ease.Follow(1.2f * seconds);
    }

    /// <summary>It flies up before his nose. Tshoo! He gets some of it. What the child brings meanwhile goes with the same sneeze.</summary>
    async Task SneezeIn(Portion portion)
    {
        await Until(() => portion.IsVisible && portion.Position == portion.Rest);      // it may still be on its way to the table
        portion.IsOnTop = true;
        var side = MathF.Sign(portion.Position.X - tub.Position.X);
        portion.TurnTo(-110 * side, 0.35f);
        await portion.JumpTo(tub.Position + new Vector2(0.52f * side, 0.55f) * tub.Width, 120, 0.35f);
        await arrival;
        if (sneeze.IsCompleted) sneeze = Game.Guest.Sneeze();
        await sneeze;
        feather.Wobble(25, 0.8f);
        if (portion == flour)
        {
            Play(Effects.FlourPuff);
            Game.Guest.ShakeHead();
            powder.FadeTo(0.95f, 0.3f);
        }
        if (portion == water)
        {
            Play(Effects.Splash);
            drops.Burst(24);
            powder.FadeTo(0, 0.5f);
        }
        await portion.Spill(bounce: 0);
    }

    /// <summary>The feather has been blown away. Held to his nose again, it makes him sneeze until the dough is mixed.</summary>
    async Task Tickle()
    {
        calm = Game.Guest.Scale;
        feather.PutOn(this);
        feather.ScaleTo(1.6f, 0.5f);
        await feather.JumpTo(new(620, -270), 200, 0.5f);
        await feather.DroppedOn(Game.Guest, tub).Saying(Voices.MixIt);
        feather.PutOn(Game.Guest);
        feather.ScaleTo(1, 0.2f);
        await feather.MoveTo(122, -44, 0.2f);
        await OneOf<Thing>([feather, Game.Guest, tub]).HeldFor(3, filling: Whirl).Saying(Voices.MixIt);
        await sneeze;
        Tshoo();
    }

    /// <summary>Each sneeze is stronger than the one before, and whirls the dough round.</summary>
    void Tshoo()
    {
        whirl = 400 + 200 * sneezes++;
        tub.Squash(0.03f * sneezes);
        Alongside(sneeze = Game.Guest.Tshoo(calm, Pantry.FlourPuff));
    }

    /// <summary>Whirled long enough, it comes up over the rim, fat and soft.</summary>
    void Whirl(float part)
    {
        const int all = 4;
        var breath = all * part - sneezes;           // 0 when he has to sneeze
        if (breath >= 0 && part < 1 && sneeze.IsCompleted) Tshoo();
        else if (breath is > -0.6f and < 0 && sneeze.IsCompleted)
        {
            Game.Guest.OpenMouth(0.2f);
            Game.Guest.Resize(calm * (1 + 0.05f * sneezes * (breath + 0.6f)));
        }
        tub.Mix(part, looks, feather);
        var up = Math.Clamp(2 * part - 1, 0, 1);
        (risen.Opacity, risen.Scale, risen.Position) = (MathF.Min(1, 4 * up), new(0.75f + 0.25f * up), new(0, 110 * up));
    }
}
