namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>
/// The child pulls at the cloth, and what stands on it flies up, and bounces along a row of heads into a tall glass. With syrup out of a tap it is rubbed with ice until it
/// is stiff, turned over, and wants to be poked.
/// </summary>
sealed class Making(JellyGame game) : Panel<JellyGame>(game)
{
    const int Enough = 5;
    const float InGlass = 0.93f;                     // how large the jelly is in there
    const float Foot = -445, Aside = 0.62f;          // of the glass, and how small it is where somebody stands
    static readonly Ware fluted = new(Pictures.JellyGlassBack, Pictures.JellyGlassFront, Pictures.JellyGlassFill)
        { Surface = (0, 0.346f, 0.8f), Floor = 0.44f, Bottom = 0.5f, Narrow = 0.7f, Rest = 0 };
    static readonly (Picture Fruit, Palette Colour)[] syrups =
        [(Sweets.Strawberry, Palette.Berry), (Sweets.Mango, Palette.Orange), (Sweets.KiwiHalf, Palette.Leaf), (Sweets.Blueberry, Palette.Plum)];
    static readonly Ingredient powder = Ingredient.Flour with
        { Packet = Pictures.JellyBagOpen, Emptied = Pictures.JellyBagEmpty, Heap = (Pantry.FlourHeap.Recoloured(Palette.White, Palette.Pink), 0.7f) };
    /// <summary>Whom the jelly takes off, one after the other.</summary>
    static readonly Twin[] twins = [Twin.Elephant, Twin.Lion, Twin.Penguin, Twin.Giraffe, Twin.Frog, Twin.Cat, Twin.Fox, Twin.Pipkin, Twin.Kiss];
    /// <summary>What swims in it.</summary>
    static readonly (Picture Look, float X, float Y)[] fruit = [(Sweets.Strawberry, -76, 18), (Sweets.KiwiSlice, 0, 78), (Sweets.Raspberry, 74, 24)];
    /// <summary>Of the glass, each time that something has come into it.</summary>
    static readonly float[] sizes = [0.96f, 1.01f, 1.06f, 1.11f, 1.2f];
    int pokes, steps;

    protected internal override View View => JellyGame.Outlook;

    protected override async Task Steps()
    {
        var glass = new Vessel(this, fluted, 0, 0, 490, order: 2) { Scale = new(sizes[0]) };
        glass.Position = new(0, Foot + sizes[0] * glass.Extent.Y);
        var cloth = new Item(this, Vessels.Tablecloth.Recoloured(Palette.Coral, Palette.Pink), -595, -300, 960, order: 0)
            { HasShadow = false, IsLoose = false, Scale = new(0.68f, 1.5f) };
        var lies = cloth.Position;
        var water = Portion.Standing(this, Ingredient.Water, glass, -735, -345);
        var flour = Portion.Standing(this, powder, glass, -430, -415);
        var soda = new Soda(this, glass, 560, -330);
        ComeLater(glass, cloth, water, flour, soda.Bowl);
        Content[] pieces = [.. fruit.Select(one => glass.Piece(one.Look, 172, new(one.X, one.Y)))];
        foreach (var piece in pieces) piece.Stand();
        Alongside(Game.Audience.Seat(Game.Pipkin));
        Alongside(Game.Audience.Gather());
        Alongside(cloth.SlideIn());
        await Enter(glass, soda.Bowl, water, flour);
        await Task.WhenAll(Each([water, flour], left => Any(OneOf(left).Pressed(), OneOf(left).MeantBy(cloth)).Saying(Voices.PullIt), Pull), Foam());
        soda.Bowl.Leave();
        foreach (var heap in glass.Inside.Children.OfType<Content>().Where(content => content.Floats && !pieces.Contains(content)))
        {
            heap.MoveTo(heap.Position - new Vector2(0, 70), 0.6f);
            heap.FadeTo(0, 0.6f);                    // it sinks and dissolves
        }
        cloth.ScaleTo(new Vector2(1, 1.5f));
        cloth.MoveTo(0, lies.Y, 0.4f);               // the plate will stand on it, too
        var colour = await RunTap(glass);
        foreach (var piece in pieces) piece.FloatOnTop();
        await Swell();
        Look(JellyGame.Near);
        Game.Audience.Stand(JellyGame.Near.Back, 1.62f);      // beside the way home
        await Chill(glass, colour);
        await TurnOut(glass, colour);
        Look(JellyGame.Outlook);                     // whoever is taken off must be seen
        Game.Audience.Stand(JellyGame.Outlook.Back, 1);
        Game.Plate.ComeNear();
        await Poke();

        // A jerk at the cloth: all that stands on it trembles, and this flies.
        async Task Pull(Portion flying)
        {
            Play(Effects.Thwip);
            foreach (var thing in (Thing[])[soda.Bowl, Game.Pipkin]) thing.Wobble(12, 0.8f);
            cloth.Position = lies - new Vector2(0, 45);
            cloth.MoveTo(lies, 0.5f, ease: Ease.Back);
            Game.Quake();
            await Game.Audience.Bounce(flying, flying == flour ? powder.Heap.Picture : Interface.WaterDrop);
            await flying.Somersault(180, 0.35f);
            Alongside(Swell());
        }

        async Task Foam()
        {
            await soda.GoesIn();
            Play(Effects.Hiccup);                    // it tickles in all noses
            Game.Audience.HopInARow();
            Alongside(Swell());
        }

        // The more is in it the larger it gets, as if it were jelly already.
        async Task Swell()
        {
            Fit(glass, sizes[++steps], glass.Rest.X);
            await After(0.4f);
        }
    }

    /// <summary>Its foot stays as high as it is.</summary>
    static void Fit(Vessel glass, float size, float x)
    {
        var foot = glass.Rest.Y - glass.FullScale.X * glass.Extent.Y;
        glass.ScaleTo(size, 0.4f, ease: Ease.Back);
        glass.MoveTo(x, foot + size * glass.Extent.Y, 0.4f, ease: Ease.Back);
    }

    /// <summary>Four syrups come from above. The one that the child has chosen comes down over the glass, and runs as long as it is held.</summary>
    async Task<Palette> RunTap(Vessel glass)
    {
        const float seconds = 0.9f, step = 0.05f;
        var poured = 0f;
        float[] places = [-312, -160, 160, 312];     // free in the middle: there the chosen one comes down
        Tap[] taps = [.. syrups.Select((syrup, i) => new Tap(this, places[i], syrup.Fruit, syrup.Colour))];
        ComeLater(taps);
        Alongside(InARow(taps, 0.08f, static tap => tap.DropIn()));
        var (chosen, syrup) = (taps[0], glass.Fill(taps[0].Colour));
        Choose(await OneOf(taps).Pressed().Saying(Voices.ChooseOne));
        using (Allow(OneOf(taps.Where(tap => tap != chosen)).Pressed().TakesBack(), Choose))
        {
            var open = OneOf(taps.Where(tap => tap == chosen));
            await Any(open.HeldFor(seconds, filling: Spread, doing: Turn, round: new(0.01f)), open.Pressed().TakesBack(), open.MeantBy(glass)).Saying(Voices.PourItIn);
        }
        if (poured < 1) await RunOn();
        foreach (var tap in taps) tap.MoveTo(tap.Position + new Vector2(0, 500), 0.4f, ease: Ease.In);
        glass.SlideTo(x: 0);
        return chosen.Colour;

        void Choose(Tap tap)
        {
            (chosen, syrup) = (tap, glass.Fill(tap.Colour));
            Game.Stored.Set("SelectedLiquid", Array.IndexOf(taps, tap));
            Play(Effects.Boing);
            glass.Wobble(6, 0.8f);
            foreach (var one in taps) one.Come(isChosen: one == tap);
        }

        // Who only touches it has turned it on.
        async Task RunOn()
        {
            Turn(true);
            for (; poured < 1; Spread(MathF.Min(1, poured + step / seconds))) await After(step);
            Turn(false);
        }

        // It spreads through all the water, as high as that stands.
        void Spread(float part)
        {
            poured = part;
            syrup.StandAt(1);
            if (part < 1 && glass.Inside.Children.OfType<Content>().FirstOrDefault(content => content != syrup && !content.Floats && content.Opacity > 0) is { } water)
                (syrup.Scale, syrup.Position) = (water.Scale, water.Position);
            syrup.Opacity = MathF.Min(1, 0.85f + part);
        }

        void Turn(bool isOpen)
        {
            if (syrup.Opacity == 0) syrup.Stand(0.01f);      // above all that is in there
            chosen.Run(isOpen, glass, syrup);
        }
    }

    /// <summary>No spoon and no whisk, but ice: under it the juice sloshes, trembles, and stands still at last. Somebody looks out of it, upside down.</summary>
    async Task Chill(Vessel glass, Palette colour)
    {
        const int Steps = 12, Stiff = 7;
        var (mixture, step) = (glass.Fill(colour), 0);
        var ice = new Item(this, Pantry.IceCube, 520, -290, 210, order: 3) { IsVisible = false };
        var face = new Image(glass.Inside, Twin.Itself.Features.Recoloured(Palette.Berry, colour), 0, -95, 500 * InGlass, order: Layers.Above) { Turn = 180, Opacity = 0 };
        await ice.Enter();
        await glass.Done();                          // who is quick is here before all has run into it
        await ice.RubbedOn(glass, 2600, filling: Stiffen).Saying(Voices.Ice).ShownAtOnce();
        ice.Leave();
        Game.Audience.HopInARow();
        Play(Effects.Giggle);
        Cheer(glass);

        void Stiffen(float part)
        {
            glass.Mix(part, [mixture], ice);
            if (part * Steps < step + 1) return;
            step++;
            var frost = new Image(glass, Appliances.IceFlower, 0, 0, 90, order: 2) { LetsPressesThrough = true, Position = glass.ToLocal(ice.Place) };
            Alongside(frost.FadeTo(0, 0.6f, delay: 0.4f).AndGone());
            Game.Pipkin.Shake(step, 0.3f);
            if (step < Stiff) Play(Effects.Splash, speed: 1.2f - 0.08f * step);
            else Play(Effects.Boing, speed: 0.1f * step);
            Game.Quake(0.012f * step);
            glass.Wobble(step < Stiff ? 9 - step : 2, 0.4f);
            face.Opacity = MathF.Max(0, (step - Stiff) / (float)(Steps - Stiff));
        }
    }

    /// <summary>Under the child's finger the glass turns over onto the plate. Then it is pulled off.</summary>
    async Task TurnOut(Vessel glass, Palette colour)
    {
        var (plate, jelly) = (Game.Plate, Game.Plate.Jelly);
        plate.PutOn(this);
        Fit(glass, Aside, -560);
        await plate.Enter();
        var (from, size) = (glass.Rest, glass.FullScale.X);
        Play(Effects.WhooshIn);
        await glass.HeldFor(0.7f, filling: TurnOver, round: new(0.01f)).Saying(Voices.TurnIt).ShownAtOnce();
        await glass.MoveTo(0, -112, 0.2f, ease: Ease.In);
        Play(Effects.DropPlate);
        glass.Squash(0.08f, 0.3f);
        jelly.Set(colour);
        jelly.Scale = new(InGlass);
        glass.Inside.IsVisible = false;
        await Any(glass.PulledOut(), glass.Pressed()).Saying(Voices.PullIt);
        Play(Effects.Thwip);
        jelly.ScaleTo(1, 0.3f);
        jelly.Shudder();
        Game.Quake(0.25f);
        Game.Audience.HopInARow();
        glass.MoveTo(glass.Position + new Vector2(0, 1100), 0.4f, ease: Ease.In);
        Game.Celebration.Burst(plate.Place);

        // Up and over, and whoever looks out of it is the right way up at last.
        void TurnOver(float part)
        {
            glass.IsOnTop = true;                    // its shadow stays on the table
            (glass.Position, glass.Turn, glass.Scale) = (Vector2.Lerp(from, new(0, 130), part), 180 * part, new(float.Lerp(size, 1, part)));
        }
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
        Game.Quake(0.05f + 0.025f * Math.Min(pokes, twins.Length));          // each is felt further than the last
        await Game.Plate.Jelly.Become(twin, Game.Loop.Pointer.Place);
        if (twin == Twin.Pipkin) Game.Pipkin.Cheer();
        else if (twin == Twin.Kiss) Alongside(Kiss());
        else Alongside(Game.Audience.See(twin, Game.Plate.Place));      // the next poke needn't wait for that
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
