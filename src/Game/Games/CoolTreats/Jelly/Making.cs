namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>The child pulls at the cloth, and what stands on it flies into the bowl. With a syrup all is mixed, the bowl is turned over, and the jelly wants to be poked.</summary>
sealed class Making : Panel
{
    const int Enough = 5;
    const float Beside = 280;                        // the cloth

    readonly Audience Audience;
    readonly Vessel Bowl;
    readonly Item Cloth;
    readonly Portion Water, Flour;
    readonly Soda Soda;
    readonly Tray Bottles;
    readonly Portion[] Syrups;
    readonly Image Turned;
    readonly Plateful Plate;
    readonly Jelly Jelly;
    readonly Impressions Impressions;

    public Making(JellyGame game) : base(game)
    {
        Audience = game.Audience;
        Bowl = new(this, Ware.BowlTeal, Beside, -200, 600, order: 2);
        Cloth = new(this, Vessels.Tablecloth.Recoloured(Palette.Coral, Palette.Teal), -430, -345, 960, order: 0) { HasShadow = false, IsLoose = false };
        Water = Portion.Standing(this, Ingredient.Water, Bowl, -395, -350);
        Flour = Portion.Standing(this, Ingredient.Flour, Bowl, -175, -360);
        Soda = new(this, Bowl, -600, -300);
        Bottles = new(this, [.. Syrup.All.Select(static syrup => syrup.Bottle)], size: 200) { Key = "SelectedLiquid" };
        Syrups = [.. Syrup.All.Select(syrup => new Portion(this, syrup.Ingredient, Bowl, 620, -210))];
        Turned = new(this, Pictures.TurnedBowl, 0, 150, Bowl.Width, order: 2) { Turn = -90 };
        Plate = new(this, 0, -70);
        Jelly = Plate.Jelly;
        Impressions = new(game, Plate);
        game.Treat = Plate;
        ComeLater([Bowl, Cloth, Water, Flour, Soda.Bowl, .. Syrups, Turned, Plate]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 780);
        Alongside(Cloth.SlideIn());
        await Enter(Bowl, Soda.Bowl, Water, Flour);
        await Pull(Water, height: 260);
        await Soda.GoesIn();
        Alongside(Soda.Bowl.Leave());
        await Pull(Flour, height: 420);
        Alongside(Cloth.MoveTo(Cloth.Position - new Vector2(0, 500), 0.25f, ease: Ease.In));
        await Bowl.SlideTo(x: 0);
        var syrup = await Bottles.Fill(Bowl, Syrups, Voices.PourItIn);
        var colour = Syrup.All[Array.IndexOf(Syrups, syrup)].Colour;
        await Mix(colour);
        await TurnOut(colour);
        await Poke();
    }

    /// <summary>The cloth slips a little, all that stands on it trembles, and this flies.</summary>
    async Task Pull(Portion flying, float height)
    {
        await OneOf<Thing>([Cloth, flying]).Pressed().Saying(Voices.PullIt);
        Game.Play(Effects.Thwip);
        foreach (var thing in (Thing[])[Soda.Bowl, Flour, Game.Pipkin]) Alongside(thing.Wobble(12, 0.8f));
        Alongside(Cloth.MoveTo(Cloth.Position - new Vector2(0, 45), 0.2f));
        Alongside(flying.Somersault(height, 0.5f));
    }

    async Task Mix(Palette colour)
    {
        var (ducks, ducking) = (0, Task.CompletedTask);
        var mixing = new Mixing(this, MixingTool.HandMixer, Bowl, 560, -220, Bowl.Holds(colour))
        {
            Splash = Pantry.MilkSplash.Recoloured(Palette.White, colour),
            Filling = part =>
            {
                if (part < 0.25f * (ducks + 1)) return;
                ducks++;
                if (ducking.IsCompleted) Alongside(ducking = Game.Pipkin.Duck());
            },
        };
        await mixing.Tool.PopUp();
        await mixing.Mix();
        await mixing.Tool.Leave();
        await ducking;
        Cheer(Bowl);
    }

    /// <summary>The bowl turns over, is knocked on, and lifts off.</summary>
    async Task TurnOut(Palette colour)
    {
        Alongside(Audience.Seat(Game.Pipkin));
        Bowl.IsOnTop = true;                         // its shadow stays on the table
        await Bowl.MoveTo(0, 150, 0.4f);
        await Plate.Enter();
        Game.Play(Effects.WhooshIn);
        await Bowl.TurnTo(90, 0.2f, ease: Ease.In);
        (Bowl.IsVisible, Turned.IsVisible) = (false, true);
        await Turned.TurnTo(0, 0.2f, ease: Ease.Out);
        await Turned.MoveTo(0, -170, 0.2f, ease: Ease.In);
        Game.Play(Effects.DropPlate);
        Jelly.Set(colour);
        for (var knock = 0; knock < 2; knock++)
        {
            Game.Play(Effects.KnockOnce);
            await Turned.Squash(0.08f, 0.3f);
        }
        Game.Play(Effects.Thwip);
        Jelly.Rise();
        await Turned.MoveTo(0, 1000, 0.4f, ease: Ease.In);
        Turned.Remove();
        Game.Celebration.Burst(Plate.Place);
    }

    /// <summary>Nine pokes, nine impressions. After the fifth the child may go, or poke on.</summary>
    async Task Poke()
    {
        for (var poke = 0; poke < Enough; poke++)
        {
            await Jelly.Pressed().Saying(Voices.PressIt).Quietly(poke > 0);
            await Impressions.Next();
        }
        await using (Allow(Jelly.Pressed(), Impressions.Next)) await Next();
        await Impressions.SayGoodbye();
    }
}
