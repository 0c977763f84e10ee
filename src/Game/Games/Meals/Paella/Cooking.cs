namespace Pipkin.Games.Meals.Paella;

/// <summary>The pan is a dance floor. Nine come in their skirts: one trips, two dance together, the crocodile won't let go of his, and the last has to sneeze.</summary>
sealed class Cooking(PaellaGame game) : Panel<PaellaGame>(game)
{
    const float Apart = 270;                         // several give at once, and each is seen
    static readonly Ingredient[] recipe =
    [
        Ingredient.Oil,
        new(Pantry.RiceBowlRaw, 270, Voices.Rice, new Hopping(Pictures.RiceGrain, 26, 40, 2, 90, Effects.Tick, 1.4f) { IsBed = true, Side = -Apart })
            { Heap = (Mains.PaellaRice, 0), Emptied = Pantry.BowlSmallEmpty },
        new(Pictures.ChickenBowl.Recoloured(Palette.MeatRaw, Palette.Crust), 270, Voices.Chicken,
            new Hopping(Pictures.ChickenPiece.Recoloured(Palette.MeatRaw, Palette.Crust), 100, 6, 0, 0, Effects.ButterPlop, 0.8f) { Side = Apart })
            { Heap = (Pictures.PaellaChicken.Recoloured(Palette.MeatRaw, Palette.Crust), 0), Emptied = Pantry.BowlSmallEmpty },
        new(Pictures.MeatBowl, 270, Voices.Meat,
            new Hopping(Pictures.MeatPiece, 76, 7, 1, 60, Effects.Knock, 1.3f) { Side = -Apart })
            { Heap = (Pictures.PaellaMeat, 0), Emptied = Pantry.BowlSmallEmpty },
        new(Pantry.ButterPat, 190, Voices.Butter, new Skating()) { Heap = (Pantry.ButterMelted, 0.4f) },
        new(Pictures.ShrimpBowl.Recoloured(Palette.Coral, Palette.Pink), 270, Voices.Shrimp,
            new Hopping(Pictures.ShrimpPiece.Recoloured(Palette.Coral, Palette.Pink), 100, 7, 3, 260, Effects.Boing, 1.5f)
                { Fried = Pictures.ShrimpPiece, Side = Apart })
            { Heap = (Pictures.PaellaShrimps, 0), Emptied = Pantry.BowlSmallEmpty },
        Ingredient.Water with { Colour = null, Heap = (Pictures.Broth, 0) },
        // In a pan that has grown as large as this one, a pinch is a pinch.
        Ingredient.Salt with { Heap = (Pantry.SaltHeap, 0.1f) },
        Ingredient.Pepper with { Heap = (Pantry.PepperGrains, 0.09f) },
    ];

    /// <summary>On so much paella a spoon is a boat.</summary>
    static readonly MixingTool boat = MixingTool.Spoon with { Picture = Pictures.SpoonBoat, Width = 340, Lies = 0, IsSolid = true };

    // Where each of them waits, and how large: the rice on the wall by the sea, and the shrimps between the crocodile's paws.
    static readonly (float X, float Y, float Size)[] places =
        [(735, -235, 1), (-235, 225, 0.6f), (-735, -235, 1), (735, -235, 1), (-735, -260, 1), (835, -25, 0.8f), (-735, -150, 1), (735, -235, 1), (-735, -235, 1)];

    protected internal override View View => PaellaGame.Floor;

    protected override async Task Steps()
    {
        var stove = new Stove(this, 0, PaellaPan.Fire);
        var pan = new PaellaPan(stove, Game.Crowd);
        Portion[] portions = [.. recipe.Select((kind, i) => new Portion(this, kind, pan, places[i].X, places[i].Y, kind.Width, order: 3) { Scale = new(places[i].Size) })];
        var chorus = new Chorus(this, pan);
        var mixing = new Mixing(this, boat, pan, 720, -230, pan.Fill(new Collage("paella", PaellaGame.Layered))) { Splash = Pictures.RiceGrain, Drive = Swing };
        var dancers = portions.ToDictionary(static portion => portion, static portion => new Dancer(portion));
        Func<Portion, Task>[] acts = [Spin, Bounce, Trip, Pair, Skate, Cling, Stamp, Climb, Sneeze];
        foreach (var (portion, act) in portions.Zip(acts)) portion.Gives = _ => Dance(portion, act);
        portions[4].Needs = static butter => butter.Flung(new(-150, 0)).OrPressed(butter);
        portions[^1].Needs = static pepper => pepper.HeldFor(0.6f);
        ComeLater([stove, .. portions]);
        Game.Crowd.ComeAll();
        pan.MakeRoom();
        await stove.Enter();
        await stove.TurnedOn();
        await Portion.OneByOne(portions, count =>
        {
            var name = recipe[count - 1].Name;
            if (name == Voices.Shrimp) Alongside(Game.Crowd.Steal(Pictures.ShrimpPiece, pan));
            if (name == Voices.Water) Alongside(pan.Jiggle());       // it is hot, and doesn't like that at all
        }, pause: 0.25f);
        Look(View.Usual);
        await pan.FillTable();
        await mixing.Run();
        Cheer(pan);
        await stove.TurnedOff();
        await Next();

        // Olé! Only then does it feel its feet, and joins the others on the rim.
        async Task Dance(Portion portion, Func<Portion, Task> act)
        {
            if (act != Sneeze) pan.Grow();
            portion.PutOn(this);
            portion.IsOnTop = true;
            await act(portion);
            portion.Turn = 0;
            Alongside(Game.Crowd.Drum());
            if (act != Skate && act != Sneeze) chorus.Invite(portion);
            await portion.Give();
            dancers[portion].Burn();
        }

        Vector2 Floor(float x = 0) => pan.ToScene(pan.Middle) + new Vector2(x, 190);

        async Task Spin(Portion oil)
        {
            await oil.JumpTo(Floor(), 60, 0.5f, turn: 720);
            Play(Effects.Castanet);
        }

        // Off the lion's mane as off a trampoline.
        async Task Bounce(Portion rice)
        {
            await rice.JumpTo(Game.Guest.ToScene(0, 200), 60, 0.3f);
            Play(Effects.Boing);
            Game.Guest.SquashDown(0.3f, 0.5f);
            await rice.JumpTo(Floor(), 70, 0.5f, turn: -360);
        }

        // It is in such a hurry that it doesn't see the rim.
        async Task Trip(Portion chicken)
        {
            await chicken.JumpTo(Floor(-420), 60, 0.2f, turn: 15);
            Play(Effects.KnockOnce);
            await chicken.JumpTo(Floor(170) - new Vector2(0, 130), 90, 0.3f, turn: -95);
            Play(Effects.ButterPlop);
            await chicken.Squash(0.35f, 0.4f);
            await chicken.JumpTo(Floor(170), 40, 0.2f, turn: 0);
        }

        // Shall we? Round each other, and once more.
        async Task Pair(Portion meat)
        {
            const float apart = 170, seconds = 0.28f;
            var partner = portions[2];
            var isFree = Chorus.IsThere(partner);
            for (var (turn, side) = (1, 1); turn <= 4; (turn, side) = (turn + 1, -side))
            {
                if (isFree) partner.JumpTo(Floor(-side * apart), 30, seconds, turn: -14 * side);
                Play(Effects.Castanet, speed: 0.8f + 0.15f * turn);
                await meat.JumpTo(Floor(side * apart - (isFree ? 0 : 200)), 110, seconds, turn: 14 * side);
            }
            if (!isFree) return;
            partner.Turn = 0;
            chorus.Return(partner);
        }

        async Task Skate(Portion butter)
        {
            Play(Effects.Whee, speed: 1.3f);
            await butter.JumpTo(Floor() - new Vector2(0, 150), 20, 0.3f, turn: 360);
        }

        // Mine! He only lets go high up in the air.
        async Task Cling(Portion shrimps)
        {
            Play(Effects.Squeak);
            Game.Crowd.Crocodile.Hop(230, 0.6f);
            Game.Crowd.Crocodile.OpenMouth(0.6f);
            await shrimps.JumpTo(shrimps.Position + new Vector2(0, 130), 0, 0.25f);
            await shrimps.JumpTo(Floor(), 160, 0.35f, turn: 360);
        }

        // So heavy that all the others are thrown up.
        async Task Stamp(Portion water)
        {
            var from = water.Position;
            for (var step = 1; step <= 3; step++)
            {
                await water.JumpTo(Vector2.Lerp(from, Floor(), step / 3f), 50, 0.22f);
                Play(Effects.Drum, speed: 0.7f);
                pan.SquashDown(0.05f, 0.2f);
                Alongside(chorus.HopAll(50 + 30 * step));
            }
        }

        // From head to head, as over stepping stones.
        Task Climb(Portion salt) => chorus.Carry(salt, Floor());

        async Task Sneeze(Portion pepper)
        {
            await pepper.JumpTo(Floor(), 200, 0.4f, turn: 360);
            Alongside(Game.Crowd.Sneeze());
            await pepper.Grow(0.35f, 0.5f);
            Play(Effects.Sneeze);
            Alongside(chorus.Scatter());
        }

        // Whoever knows paella swings the pan, and those at its edge are bumped.
        async Task Swing(Action<float> show)
        {
            const int bumps = 10;
            var done = 0;
            await pan.RubbedOn(pan, 1200, part =>
            {
                show(part);
                pan.Turn = 5 * MathF.Sin(bumps * MathF.PI * part);
                if (done >= (int)(bumps * part)) return;
                Play(Effects.Boing, volume: 0.6f, speed: 1 + 0.05f * done);
                Game.Crowd.All[done++ % Game.Crowd.All.Length].Squash(0.15f, 0.35f);
            }, isSwinging => { if (!isSwinging) pan.TurnTo(0, 0.3f); }).Saying(Voices.ShakeIt).ShownAtOnce();
            pan.Turn = 0;
        }
    }
}
