namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>The tub stands right under a fox's nose. Who tickles it needn't carry anything: all is sneezed in.</summary>
sealed class Dough : Panel
{
    readonly PizzaGame Pizza;
    readonly Vessel Tub;
    readonly Portion Flour, Water, Oil, Pepper;
    readonly Cap Cap;
    readonly Content[] Mixture;
    readonly Image Risen, Powder, Feather;
    readonly Particles Drops;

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
        Risen = new(Tub.Inside, Mains.DoughBall, width: 750, order: 900) { LetsPressesThrough = true, Opacity = 0 };
        Powder = new(Game.Guest, Pantry.FlourPuff, 0, -20, 300, order: 3) { LetsPressesThrough = true, Opacity = 0 };
        Feather = new(Game.Guest, Pictures.Feather, 160, 640, 84, order: 5) { Turn = -104, LetsPressesThrough = true };
        Drops = new(Game.Guest, Sprays.Spatter(Interface.WaterDrop), order: 5);
        Wait(Tub, Flour, Water, Oil, Pepper);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -720));
        Alongside(Pizza.Lean(x: -160));
        await Tub.DropIn();
        await Enter(Flour, Water, Oil, Pepper);
        await Tickled(Whiten, Flour);
        await Tickled(Wash, Water, Oil);
        await Any(Pepper.DroppedOn(Game.Guest), Pepper.DroppedOn(Tub).TakesBack()).Saying(Voices.Pepper);
        await Pepper.Give();
        Feather.Remove();
        await HoldHisNose();
        Cheer(Tub);
        await Next();
    }

    /// <summary>Tshoo! What stands there next flies into the tub, and he gets some of it. It may be carried there, too.</summary>
    async Task Tickled(Func<Task> splash, params Portion[] next)
    {
        Alongside(Feather.MoveAlong([new(-110, 430), new(130, 250), new(66, -56)], 1.5f));
        Alongside(Feather.Wobble(16, 4));
        await Any(OneOf<Thing>([Pizza.Nose, Game.Guest]).Pressed(), OneOf<Thing>(next).DroppedOn(Tub).TakesBack()).Saying(Voices.PressIt);
        await Game.Guest.Sneeze();
        Alongside(Feather.MoveTo(160, 640));
        foreach (var portion in next)
        {
            if (portion == Oil) Alongside(Cap.Pop());
            portion.NameAloud();
            Alongside(portion.Give());
            await After(0.7f);
        }
        await splash();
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

    /// <summary>It can't get out: he swells and swells, and all that is in the tub whirls round.</summary>
    async Task HoldHisNose()
    {
        var calm = Game.Guest.Scale;
        await OneOf<Thing>([Pizza.Nose, Game.Guest]).HeldFor(2.5f, filling: Swell).Saying(Voices.MixIt);
        await Game.Guest.Tshoo(calm, Pantry.FlourPuff);
        await Rise();

        void Swell(float part)
        {
            Game.Guest.HoldBreath(0.2f);
            Game.Guest.Resize(calm * (1 + 0.28f * part));
            Tub.Stir(9);
            Tub.Mix(part, Mixture, with: Pizza.Nose);
        }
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
