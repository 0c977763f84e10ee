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
    /// <summary>They stand on what wobbles.</summary>
    static readonly TrayLook shelf = new(new Collage("jelly shelf", new(660, 360), (Interface.Shadow, 0, -136, 600), (Pictures.JellyShelf, 0, 0, 660)),
        630, new(625, -290), new(1500, -290), 150, TrayLook.Row(syrups.Length, 136, y: 56)) { Noise = Effects.Boing, Sway = 1.5f };
    /// <summary>Whom the jelly takes off, one after the other.</summary>
    static readonly Twin[] twins = [Twin.Rabbit, Twin.Piglet, Twin.Penguin, Twin.Cat, Twin.Frog, Twin.Panda, Twin.Fox, Twin.Pipkin, Twin.Kiss];
    int pokes;

    static Ingredient Syrup(Picture bottle, Palette colour) => new(bottle, 210, Voices.Syrup, Liquid.Thick(colour)) { Colour = colour };

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.Bowl(Palette.Pink), 280, -200, 600, order: 2);         // beside the cloth
        var cloth = new Item(this, Vessels.Tablecloth.Recoloured(Palette.Coral, Palette.Teal), -430, -345, 960, order: 0) { HasShadow = false, IsLoose = false };
        var lies = cloth.Position;
        var water = Portion.Standing(this, Ingredient.Water, bowl, -395, -350);
        var flour = Portion.Standing(this, Ingredient.Flour, bowl, -175, -360);
        var soda = new Soda(this, bowl, -600, -300);
        var tray = new Tray(this, [.. syrups.Select(static syrup => syrup.Packet)], shelf) { Key = "SelectedLiquid" };
        Portion[] bottles = [.. syrups.Select(syrup => new Portion(this, syrup, bowl, -620, -210))];
        ComeLater([bowl, cloth, water, flour, soda.Bowl, .. bottles]);
        Stand(pipkin: 780);
        Alongside(cloth.SlideIn());
        await Enter(bowl, soda.Bowl, water, flour);
        await Task.WhenAll(Each([water, flour], left => Any(OneOf(left).Pressed(), OneOf(left).MeantBy(cloth)).Saying(Voices.PullIt), Pull), soda.GoesIn());
        soda.Bowl.Leave();
        cloth.MoveTo(cloth.Position - new Vector2(0, 500), 0.25f, ease: Ease.In);
        bowl.SlideTo(x: 0);
        var colour = (await tray.Fill(bowl, bottles, Voices.PourItIn)).Kind.Colour!;
        await Shake(bowl, colour);
        await TurnOut(bowl, colour);
        await Poke();

        // A jerk at the cloth: all that stands on it trembles, and this flies.
        Task Pull(Portion flying)
        {
            Play(Effects.Thwip);
            foreach (var thing in (Thing[])[soda.Bowl, Game.Pipkin]) thing.Wobble(12, 0.8f);
            cloth.Position = lies - new Vector2(0, 45);
            cloth.MoveTo(lies, 0.5f, ease: Ease.Back);
            return flying.Somersault(flying == water ? 260 : 420, 0.5f);
        }
    }

    /// <summary>No spoon and no whisk: whatever wobbles that much mixes itself. The bowl goes where the finger shakes it, and trembles if that is still.</summary>
    async Task Shake(Vessel bowl, Palette colour)
    {
        const float farthest = 170;
        var (mixture, home, ducking) = (bowl.Fill(colour), bowl.Rest, Task.CompletedTask);
        var bar = new ProgressBar(this, 0, 245);
        var drops = new Particles(bowl, Sprays.Spatter(Pantry.MilkSplash.Recoloured(Palette.White, colour)), bowl.Middle.X, bowl.Middle.Y, order: 3);
        await bowl.Done();                           // the bottle is still over it
        bar.Show();
        await bowl.HeldFor(3, filling: Slosh, doing: isHeld => drops.Flows = isHeld, round: new(farthest, 0)).Saying(Voices.ShakeIt);
        bar.Hide();
        bowl.TurnTo(0, 0.3f, ease: Ease.Back);
        await bowl.MoveTo(home, 0.3f, ease: Ease.Back);
        await ducking;
        Cheer(bowl);

        void Slosh(float part)
        {
            var way = Math.Clamp(Game.Loop.Pointer.Place.X - home.X, -farthest, farthest) + 45 * MathF.Sin(60 * part);
            bowl.Position = Vector2.Lerp(bowl.Position, home + new Vector2(way, 0), 0.3f);
            bowl.Turn = (home.X + way - bowl.Position.X) / 8;
            bowl.Stir(9);
            bowl.Mix(bar.Part = part, [mixture], bowl);
            foreach (var heap in bowl.Inside.Children.OfType<Content>().Where(static content => content.Floats)) heap.Scale = new(1, 1 - part);
            if (ducking.IsCompleted) Alongside(ducking = Dodge());
        }

        async Task Dodge()
        {
            await Game.Pipkin.Duck();
            await After(0.4f);
        }
    }

    /// <summary>The child turns the bowl over onto the plate, and pulls it off.</summary>
    async Task TurnOut(Vessel bowl, Palette colour)
    {
        var (plate, jelly) = (Game.Plate, Game.Plate.Jelly);
        Alongside(Game.Audience.Seat(Game.Pipkin));
        plate.PutOn(this);
        bowl.SlideTo(x: -560);
        await plate.Enter();
        await Any(bowl.DroppedOn(plate), bowl.PulledOut()).Saying(Voices.TurnIt);       // wherever it is let go, nothing else can be meant
        Play(Effects.WhooshIn);
        bowl.IsOnTop = true;                         // its shadow stays on the table
        bowl.TurnTo(90, 0.25f, ease: Ease.In);
        await bowl.MoveTo(0, 150, 0.25f);
        bowl.IsVisible = false;
        var turned = new Item(this, Pictures.TurnedBowl.Recoloured(Palette.Teal, Palette.Pink), 0, 150, bowl.Width, order: 2) { Turn = -90, HasShadow = false };
        await turned.TurnTo(0, 0.2f, ease: Ease.Out);
        await turned.MoveTo(0, -130, 0.2f, ease: Ease.In);
        Play(Effects.DropPlate);
        turned.Squash(0.08f, 0.3f);
        jelly.Set(colour);
        await Any(turned.PulledOut(), turned.Pressed()).Saying(Voices.PullIt);
        Play(Effects.Thwip);
        jelly.Rise();
        turned.MoveTo(turned.Position + new Vector2(0, 1100), 0.4f, ease: Ease.In);
        Game.Celebration.Burst(plate.Place);
    }

    /// <summary>Nine pokes, nine impressions. After the fifth the child may go, or poke on, and whoever goes gets a kiss.</summary>
    async Task Poke()
    {
        var (jelly, audience) = (Game.Plate.Jelly, Game.Audience);
        Allow(OneOf(audience.Friends.Append(Game.Pipkin)).Pressed().TakesBack(), friend => TakeOff(audience.TwinOf(friend)));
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
        else if (twin == Twin.Kiss) Alongside(Kiss());
        else await Game.Audience.See(twin, Game.Plate.Place);
    }

    /// <summary>It is for whoever looks at the screen.</summary>
    async Task Kiss()
    {
        var heart = new Image(Game, Interface.Heart, 0, -30, 150, Layers.Controls - 1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        foreach (var friend in Game.Audience.Friends) friend.Cheer(2);
        heart.FadeTo(0, 0.4f, delay: 0.7f);
        await heart.ScaleTo(9, 1.1f, ease: Ease.In).AndGone();
    }
}
