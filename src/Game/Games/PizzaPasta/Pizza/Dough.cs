namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>The tub stands right under a fox's nose, which itches. Whatever the child touches, all is sneezed in.</summary>
sealed class Dough : Panel
{
    readonly PizzaGame Pizza;
    readonly Vessel Tub;
    readonly Portion Flour, Water, Oil, Pepper;
    readonly Cap Cap;
    readonly Content[] Mixture;
    readonly Image Risen, Powder, Feather;
    readonly Particles Drops;
    Beacon? glow;                                    // on his nose, while it itches

    public Dough(PizzaGame game) : base(game)
    {
        Pizza = game;
        Tub = new(this, PizzaGame.Tub, 90, -255, 560);
        Flour = new(this, Ingredient.Flour, Tub, -400, -250);
        Water = new(this, Ingredient.Water, Tub, -740, -290);
        Oil = new(this, Ingredient.Oil, Tub, 530, -260);
        Cap = new(Oil, Pantry.OilBottleCap);
        Pepper = new(this, Ingredient.Pepper, Tub, 770, -290, width: 190);
        Mixture = [Tub.Holds(Vessels.BowlFillDoughLumps), Tub.Holds(Vessels.BowlFillDough)];
        Risen = new(Tub.Inside, Mains.DoughBall, width: 710, order: 900) { LetsPressesThrough = true, Opacity = 0 };
        Powder = new(Game.Guest, Pantry.FlourPuff, 0, -20, 300, order: 3) { LetsPressesThrough = true, Opacity = 0 };
        Feather = new(Game.Guest, Pictures.Feather.Recoloured(Palette.Pink, Palette.Teal), 160, 640, 130, order: 5) { Turn = -104 };
        Drops = new(Game.Guest, Sprays.Spatter(Interface.WaterDrop), order: 5);
        ComeLater(Tub, Flour, Water, Oil, Pepper);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -720);
        Alongside(Pizza.Lean(x: 90));
        await Tub.DropIn();
        Alongside(Enter(Water, Flour, Oil, Pepper));
        List<Portion[]> sides = [[Flour, Water], [Oil, Pepper]];
        while (sides.Count > 0)
        {
            await Tickle();
            var near = sides.SelectMany(static side => side);
            var touched = await Any(OneOf<Thing>([Pizza.Nose, Feather, Game.Guest, Tub, .. near]).Pressed(), OneOf<Thing>(near).DroppedOn(Tub, Game.Guest).TakesBack()).Saying(Voices.PressIt).ShownAtOnce();
            var side = sides.Find(side => side.Contains(touched)) ?? sides[0];
            sides.Remove(side);
            await SneezeIn(side);
        }
        await HoldHisNose();
        Cheer(Tub);
        await Next();
    }

    /// <summary>Down comes a feather, and can't keep still under his nose.</summary>
    async Task Tickle()
    {
        await Feather.MoveTo(112, -96, 0.7f, ease: Ease.Back);
        glow = new(Pizza.Nose);
    }

    void Soothe()
    {
        glow?.Remove();
        glow = null;
        Alongside(Pizza.Nose.ScaleTo(1));
        Alongside(Feather.MoveTo(160, 640));
    }

    protected override void Advance(float seconds)
    {
        if (glow is null) return;
        var wave = MathF.Sin(11 * Game.Clock.Now);
        (Feather.Turn, Pizza.Nose.Scale) = (-104 + 9 * wave, new(1.12f + 0.12f * wave));
    }

    /// <summary>Tshoo! All that stands on one side flies into the tub, and he gets some of it.</summary>
    async Task SneezeIn(Portion[] side)
    {
        Soothe();
        await Game.Guest.Sneeze();
        foreach (var portion in side)
        {
            await Fly(portion);
            if (portion == Flour) Alongside(Whiten());
        }
        if (side.Contains(Water)) await Wash();
    }

    /// <summary>As far as the near side of the tub: who sneezes wants to be seen.</summary>
    async Task Fly(Portion portion)
    {
        if (portion == Oil) Alongside(Cap.Pop());
        portion.NameAloud();
        portion.IsOnTop = true;
        var side = MathF.Sign(portion.Position.X - Tub.Position.X);
        Alongside(portion.TurnTo(-110 * side, 0.45f));
        await portion.JumpTo(Tub.Position + new Vector2(0.52f * side, 0.55f) * Tub.Width, 120, 0.45f);
        await portion.Spill(bounce: 0);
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
        Drops.Burst(24);
        await Powder.FadeTo(0, 0.5f);
    }

    /// <summary>One pinch, and it can't get out: he swells and swells, and all that is in the tub whirls round.</summary>
    async Task HoldHisNose()
    {
        const float seconds = 1.8f, step = 0.02f;
        var calm = Game.Guest.Scale;
        await Tickle();
        await OneOf<Thing>([Pizza.Nose, Feather, Game.Guest, Tub]).Pressed().Saying(Voices.MixIt).ShownAtOnce();
        Soothe();
        for (var part = 0f; part < 1; part += step / seconds)
        {
            Game.Guest.HoldBreath(0.2f);
            Game.Guest.Resize(calm * (1 + 0.28f * part));
            Tub.Stir(9);
            Tub.Mix(part, Mixture, with: Pizza.Nose);
            await After(step);
        }
        Tub.Mix(1, Mixture, with: Pizza.Nose);
        await Game.Guest.Tshoo(calm, Pantry.FlourPuff);
        await Rise();
    }

    /// <summary>The dough comes up over the rim, fat and soft.</summary>
    async Task Rise()
    {
        Risen.Scale = new(0.75f);
        Alongside(Risen.FadeTo(1, 0.1f));
        Alongside(Risen.ScaleTo(1, 0.5f, ease: Ease.Back));
        await Risen.MoveTo(0, 110, 0.5f, ease: Ease.Back);
    }
}
