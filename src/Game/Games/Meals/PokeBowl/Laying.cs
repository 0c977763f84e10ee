namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Everybody swims, and so does the tray. Napkin, bowl and chopsticks are pulled off the hippo's head, and toppings lie on a giant's tongue.</summary>
sealed class Laying(PokeBowlGame game) : Panel<PokeBowlGame>(game)
{
    const string BowlKey = "selectedBowl";           // under which the last choice is kept
    static readonly Palette[] colours = [Palette.Coral, Palette.Teal, Palette.Plum, Palette.Leaf];
    static readonly Picture[] cloths = Dyed(Vessels.Tablecloth), pairs = Dyed(Vessels.Chopsticks);
    static readonly Ware[] wares = [Ware.SmallBowlTeal, Ware.SmallBowlCoral, Ware.SmallBowlYellow, Ware.SmallBowlWhite];
    /// <summary>From a mouth in the water one looks up at the waves.</summary>
    static readonly View fromInside = new(-70, new(1.5f), 1.1f);

    protected internal override View View { get; } = new(-330, new(1.5f), 1.5f);

    protected override async Task Steps()
    {
        var napkin = new Layer(new Thing(Dish, 0, 4) { Scale = new(1, 1.3f) }, 0, 0, 760);
        var bowl = Game.Bowl = new(Dish, wares[0], 0, 190, 560, order: 3) { IsVisible = false };
        var rice = bowl.Piece(Pantry.RiceHeapCooked, 500, new(0, 58));
        Game.Rice = rice;
        var chopsticks = new Layer(new Thing(Dish, 0, -50, order: 5) { Turn = 88, Scale = new(0.7f, 1) }, 0, 0, 400);
        var sticks = new Sticks(Game.Guest);
        Game.Chopsticks = chopsticks;
        (Hat Hat, Func<int, Task> Use, Thing Used)[] finds =
        [
            (new(Game.Guest, cloths, 300), Slide, napkin),
            (new(Game.Guest, [.. wares.Select(ware => ware.Whole)], 260, turn: 180, first: Game.Stored.Choice(BowlKey, wares.Length)) { IsLoosened = true }, Choose, bowl),
            (new(Game.Guest, pairs, 300, turn: 80), Try, chopsticks),
        ];
        var pot = new Vessel(this, PokeBowlGame.Coconut, -690, -315, 400);     // below Pipkin's chin
        pot.Heap(Pantry.RiceHeapCooked, 1).Stand();
        var jaws = new Jaws(this);
        ComeLater(pot);
        Serve(-1500, -190, scale: 0.95f);
        Dish.HasShadow = false;                      // it swims
        Stand(pipkin: -640, guest: 660);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) _ = new Raft(friend, Pictures.SwimRing, -158, 400);
        Sea[] sea = [new(this, near: -290, order: -1), new(this, near: -395)];
        foreach (var wave in sea) Alongside(wave.Rise());
        Dish.SlideTo(140, 0.7f, ease: Ease.Out);     // a wave has brought it
        Alongside(pot.Enter());                      // and the rice
        foreach (var (i, (hat, use, used)) in finds.Index())
        {
            var look = await hat.TakenOff(Dish);
            Billow(60 * (i + 1));
            Alongside(use(look));
            Allow(used.Pressed().TakesBack(), () => Alongside(use(++look % colours.Length)));        // it has them in other colours, too
        }
        await Next();
        await CloseOffers();                         // the rice is for this bowl
        await pot.DroppedOn(bowl).Saying(Voices.Rice);
        await Pop(pot, bowl, rice);
        pot.Leave();
        var (hippo, home) = (Game.Guest, Game.Guest.Position);
        Play(Effects.Splash);
        See(fromInside, 260);
        hippo.MoveTo(home - new Vector2(0, 900), 0.4f, ease: Ease.In);         // he dives, and comes up where the child is
        jaws.Open();
        await Dish.MoveTo(90, -40, scale: 0.78f);
        var (x, y) = (bowl.Middle.X, bowl.Middle.Y);
        var bits = new Garnish(bowl, 175,                            // one for each topping
            (x, y + 150), (x - 150, y + 92), (x - 76, y + 122), (x + 76, y + 122), (x + 150, y + 92), (x - 116, y + 52), (x, y + 46), (x + 116, y + 52))
        {
            Ground = (new(x, y + 112), new(170, 84)),                 // up on the rice
            Lands = bit =>
            {
                bit.Order = 500 - (int)bit.Position.Y;
                jaws.Giggle();
            },
        };
        await jaws.Tongue.Decorate(bits, enough: 3);
        await Next(withCamera: true);
        jaws.Close();
        See(View, 0);
        Dish.MoveTo(-60, -215, 0.4f);
        await hippo.MoveTo(home, 0.4f, ease: Ease.Back);
        await sticks.PickUp((Image)bits.Bits.Last());

        // Each wave is higher than the last, and lifts all who swim. The third goes over their heads.
        void Billow(float height)
        {
            Play(Effects.Splash, speed: 1.1f - height / 400);
            foreach (var swimmer in (Thing[])[.. sea, Dish, Game.Pipkin, Game.Guest]) swimmer.Hop(height, 0.7f);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest])
                Passing(new Particles(this, Sea.Foam, friend.Position.X, -330, order: 7)).Burst((int)height / 10);
        }

        void See(View view, float level)
        {
            Look(view);
            foreach (var wave in sea) wave.MoveTo(0, level);
        }

        // Out it shoots, ball after ball, and the tray runs to and fro to catch them.
        async Task Pop(Vessel coconut, Vessel under, Content heap)
        {
            const int balls = 4;
            coconut.GoHome();
            await After(0.2f);
            for (var ball = 1; ball <= balls; ball++)
            {
                Play(Effects.Pop, speed: 0.8f + 0.15f * ball);
                coconut.SquashDown(0.25f, 0.3f);
                var x = ball % 2 == 0 ? -40 : 330;
                Dish.SlideTo(x, 0.4f);
                var lump = Passing(new Image(this, Pantry.RiceHeapCooked, width: 130 + 30 * ball, order: 8)
                    { Position = ToLocal(coconut.ToScene(coconut.Middle)), LetsPressesThrough = true });
                await lump.JumpTo(new(x, under.Place.Y + 60), 330, 0.42f, turn: 360).AndGone();
                Play(Effects.ButterPlop);
                under.SquashDown(0.1f, 0.3f);
                Alongside(heap.Rise(0.2f, ball / (float)balls));
            }
        }

        // The tray hops, and all that is on it, and there is another cloth in it.
        async Task Slide(int look)
        {
            Play(Effects.WhooshIn);
            Dish.Hop(90);
            napkin.Wear(cloths[look]);
            await After(0.45f);
            Play(Effects.DropPlate);
        }

        Task Choose(int look)
        {
            Game.Stored.Set(BowlKey, look);
            (bowl.Ware, bowl.IsVisible) = (wares[look], true);
            Play(Effects.Pop);
            return bowl.Squash(0.25f);
        }

        Task Try(int look)
        {
            chopsticks.Wear(pairs[look]);
            return sticks.Try(look, Pictures.Stick.Recoloured(Palette.Coral, colours[look]));
        }
    }

    protected internal override void TidyUp()
    {
        Dish.HasShadow = true;
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.GetOff();
    }

    static Picture[] Dyed(Drawing picture) => [.. colours.Select(colour => picture.Recoloured(Palette.Coral, colour))];
}
