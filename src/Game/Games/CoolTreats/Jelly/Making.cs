namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>The child pulls at the cloth, and what stands on it flies into the bowl. With a syrup all is mixed, the bowl is turned over, and the jelly wants to be poked.</summary>
sealed class Making(JellyGame game) : Panel<JellyGame>(game)
{
    const int Enough = 5;
    static readonly Ingredient[] syrups =
    [
        Syrup(Pantry.SyrupStrawberryOpen, Palette.Berry), Syrup(Pantry.SyrupMangoOpen, Palette.Orange),
        Syrup(Pantry.SyrupKiwiOpen, Palette.Leaf), Syrup(Pantry.SyrupBlueberryOpen, Palette.Plum),
    ];
    /// <summary>Whom the jelly takes off, one after the other.</summary>
    static readonly Twin[] twins = [Twin.Rabbit, Twin.Piglet, Twin.Penguin, Twin.Cat, Twin.Frog, Twin.Panda, Twin.Fox, Twin.Pipkin, Twin.Kiss];
    int pokes;

    static Ingredient Syrup(Picture bottle, Palette colour) => new(bottle, 210, Voices.Syrup, Liquid.Thick(colour)) { Colour = colour };

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.Bowl(Palette.Pink), 280, -200, 600, order: 2);         // beside the cloth
        var cloth = new Item(this, Vessels.Tablecloth.Recoloured(Palette.Coral, Palette.Teal), -430, -345, 960, order: 0) { HasShadow = false, IsLoose = false };
        var water = Portion.Standing(this, Ingredient.Water, bowl, -395, -350);
        var flour = Portion.Standing(this, Ingredient.Flour, bowl, -175, -360);
        var soda = new Soda(this, bowl, -600, -300);
        var tray = new Tray(this, [.. syrups.Select(static syrup => syrup.Packet)], size: 200) { Key = "SelectedLiquid" };
        Portion[] bottles = [.. syrups.Select(syrup => new Portion(this, syrup, bowl, 620, -210))];
        ComeLater([bowl, cloth, water, flour, soda.Bowl, .. bottles]);
        Stand(pipkin: 780);
        Alongside(cloth.SlideIn());
        await Enter(bowl, soda.Bowl, water, flour);
        await Pull(water, height: 260);
        await soda.GoesIn();
        soda.Bowl.Leave();
        await Pull(flour, height: 420);
        cloth.MoveTo(cloth.Position - new Vector2(0, 500), 0.25f, ease: Ease.In);
        bowl.SlideTo(x: 0);
        var colour = (await tray.Fill(bowl, bottles, Voices.PourItIn)).Kind.Colour!;
        await Mix(bowl, colour);
        await TurnOut(bowl, colour);
        await Poke();

        // The cloth slips a little, all that stands on it trembles, and this flies.
        async Task Pull(Portion flying, float height)
        {
            await OneOf<Thing>([flying, cloth]).Pressed().Saying(Voices.PullIt);
            Play(Effects.Thwip);
            foreach (var thing in (Thing[])[soda.Bowl, flour, Game.Pipkin]) thing.Wobble(12, 0.8f);
            cloth.MoveTo(cloth.Position - new Vector2(0, 45), 0.2f);
            Alongside(flying.Somersault(height, 0.5f));
        }
    }

    async Task Mix(Vessel bowl, Palette colour)
    {
        var (ducks, ducking) = (0, Task.CompletedTask);
        var mixing = new Mixing(this, MixingTool.HandMixer, bowl, 560, -220, bowl.Fill(colour))
        {
            Splash = Pantry.MilkSplash.Recoloured(Palette.White, colour),
            Filling = part =>
            {
                if (part < 0.25f * (ducks + 1)) return;
                ducks++;
                if (ducking.IsCompleted) Alongside(ducking = Game.Pipkin.Duck());
            },
        };
        await Task.WhenAll(mixing.Tool.PopUp(), bowl.Done());         // the bottle is still over it
        await mixing.Mix();
        mixing.Tool.Leave();
        await ducking;
        Cheer(bowl);
    }

    /// <summary>The bowl turns over, is knocked on, and lifts off.</summary>
    async Task TurnOut(Vessel bowl, Palette colour)
    {
        var (plate, jelly) = (Game.Plate, Game.Plate.Jelly);
        Alongside(Game.Audience.Seat(Game.Pipkin));
        bowl.IsOnTop = true;                         // its shadow stays on the table
        plate.PutOn(this);
        await Task.WhenAll(bowl.MoveTo(0, 150, 0.4f), plate.Enter());
        Play(Effects.WhooshIn);
        await bowl.TurnTo(90, 0.2f, ease: Ease.In);
        bowl.IsVisible = false;
        var turned = new Image(this, Pictures.TurnedBowl.Recoloured(Palette.Teal, Palette.Pink), 0, 150, bowl.Width, order: 2) { Turn = -90 };
        await turned.TurnTo(0, 0.2f, ease: Ease.Out);
        await turned.MoveTo(0, -130, 0.2f, ease: Ease.In);
        Play(Effects.DropPlate);
        for (var knock = 0; knock < 2; knock++)
        {
            Play(Effects.KnockOnce);
            await turned.Squash(0.08f, 0.3f);
        }
        Play(Effects.Thwip);
        jelly.Set(colour);
        jelly.Rise();
        await turned.MoveTo(0, 1000, 0.4f, ease: Ease.In);
        turned.Remove();
        Game.Celebration.Burst(plate.Place);
    }

    /// <summary>Nine pokes, nine impressions. After the fifth the child may go, or poke on, and whoever goes gets a kiss.</summary>
    async Task Poke()
    {
        var jelly = Game.Plate.Jelly;
        while (pokes < Enough)
        {
            await jelly.Pressed().Saying(Voices.PressIt).Quietly(pokes > 0);
            await TakeOffNext();
        }
        await using (Allow(jelly.Pressed(), TakeOffNext)) await Next();
        await TakeOff(Twin.Kiss);
    }

    Task TakeOffNext() => TakeOff(twins[pokes++ % twins.Length]);

    async Task TakeOff(Twin twin)
    {
        await Game.Plate.Jelly.Become(twin, Game.Loop.Pointer.Place);
        if (twin == Twin.Pipkin) Game.Pipkin.Cheer();
        else if (twin == Twin.Kiss) await Kiss();
        else await Game.Audience.See(twin, Game.Plate.Place);
    }

    /// <summary>It is for whoever looks at the screen.</summary>
    async Task Kiss()
    {
        var heart = new Image(Game, Interface.Heart, 0, -30, 150, Layers.Controls - 1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        foreach (var friend in Game.Audience.Friends) friend.Cheer(2);
        heart.FadeTo(0, 0.4f, delay: 0.7f);
        await heart.ScaleTo(9, 1.1f, ease: Ease.In);
        heart.Remove();
    }
}
