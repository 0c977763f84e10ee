namespace Pipkin.Games.Meals.Paella;

/// <summary>The pan is a dance floor. Nine things stamp across it in their skirts, each with a step of its own, and find out that it is hot.</summary>
sealed class Cooking(PaellaGame game) : Panel<PaellaGame>(game)
{
    static readonly Ingredient[] recipe =
    [
        Ingredient.Oil,
        new(Pantry.RiceBowlRaw, 270, Voices.Rice, new Hopping(Pictures.RiceGrain, 26, 40, 2, 90, Effects.Tick, 1.4f) { IsBed = true })
            { Heap = (Mains.PaellaRice, 0), Emptied = Pantry.BowlSmallEmpty },
        new(Pictures.ChickenBowl.Recoloured(Palette.MeatRaw, Palette.Crust), 270, Voices.Chicken,
            new Hopping(Pictures.ChickenPiece.Recoloured(Palette.MeatRaw, Palette.Crust), 100, 6, 0, 0, Effects.ButterPlop, 0.8f))
            { Heap = (Pictures.PaellaChicken.Recoloured(Palette.MeatRaw, Palette.Crust), 0), Emptied = Pantry.BowlSmallEmpty },
        new(Pictures.MeatBowl.Recoloured(Palette.MeatCooked, Palette.Maple), 270, Voices.Meat,
            new Hopping(Pictures.MeatPiece.Recoloured(Palette.MeatCooked, Palette.Maple), 76, 7, 1, 60, Effects.Knock, 1.3f))
            { Heap = (Pictures.PaellaMeat.Recoloured(Palette.MeatCooked, Palette.Maple), 0), Emptied = Pantry.BowlSmallEmpty },
        new(Pantry.ButterPat, 190, Voices.Butter, new Skating()) { Heap = (Pantry.ButterMelted, 0.4f) },
        new(Pictures.ShrimpBowl.Recoloured(Palette.Coral, Palette.Pink), 270, Voices.Shrimp,
            new Hopping(Pictures.ShrimpPiece.Recoloured(Palette.Coral, Palette.Pink), 100, 7, 3, 260, Effects.Boing, 1.5f)
                { Fried = Pictures.ShrimpPiece })
            { Heap = (Pictures.PaellaShrimps, 0), Emptied = Pantry.BowlSmallEmpty },
        Ingredient.Water with { Colour = null, Heap = (Pictures.Broth, 0) },
        // In a pan that has grown as large as this one, a pinch is a pinch.
        Ingredient.Salt with { Heap = (Pantry.SaltHeap, 0.1f) },
        Ingredient.Pepper with { Heap = (Pantry.PepperGrains, 0.09f) },
    ];

    // How often each of them hops on its way, how high, and how far it turns in the air.
    static readonly (int Hops, float High, float Turn)[] steps =
        [(1, 60, 360), (4, 70, 0), (2, 150, 360), (1, 330, 0), (1, 0, -720), (3, 130, -360), (3, 40, 0), (5, 60, 0), (1, 260, 1080)];

    protected internal override View View => PaellaGame.Floor;

    protected override async Task Steps()
    {
        var stove = new Stove(this, 0, PaellaPan.Fire);
        var pan = new PaellaPan(stove, Game.Crowd);
        Portion[] portions = [.. recipe.Select((kind, i) => new Portion(this, kind, pan, i % 2 == 0 ? 735 : -735, -235, 1.2f * kind.Width, order: 3))];
        var mixing = new Mixing(this, MixingTool.Spoon, pan, 720, -230, pan.Fill(new Collage("paella", PaellaGame.Layered))) { Splash = Pictures.RiceGrain, Drive = Swing };
        var dancers = portions.ToDictionary(static portion => portion, static portion => new Dancer(portion));
        foreach (var portion in portions) portion.Gives = Dance;
        ComeLater([stove, .. portions]);
        Game.Crowd.ComeAll();
        pan.MakeRoom();
        await stove.Enter();
        await stove.TurnedOn();
        await Portion.OneByOne(portions, count =>
        {
            if (count < portions.Length) pan.Grow();
            var name = recipe[count - 1].Name;
            if (name == Voices.Shrimp) Alongside(Game.Crowd.Steal(Pictures.ShrimpPiece, pan));
            if (name == Voices.Water) Alongside(pan.Jiggle());       // it is hot, and doesn't like that at all
        }, pause: 0.25f);
        Look(View.Usual);
        await pan.FillTable();
        Alongside(Game.Crowd.Sneeze());
        await mixing.Run();
        Cheer(pan);
        await stove.TurnedOff();
        await Next();

        // Olé! Only then does it feel its feet.
        async Task Dance(Portion portion)
        {
            const float seconds = 0.5f;
            var (hops, high, turn) = steps[Array.IndexOf(portions, portion)];
            portion.PutOn(this);
            portion.IsOnTop = true;
            var (from, to) = (portion.Position, pan.ToScene(pan.Middle) + new Vector2(0, 190));
            for (var hop = 1; hop <= hops; hop++)
            {
                var lean = hop == hops ? 0 : hop % 2 == 0 ? 16 : -16;
                await portion.JumpTo(Vector2.Lerp(from, to, (float)hop / hops), high, seconds / hops, turn: lean + turn * hop / hops);
                Play(Effects.Castanet, speed: 0.8f + 0.1f * hop);
                portion.SquashDown(0.15f, 0.2f);
            }
            portion.Turn = 0;
            Alongside(Game.Crowd.Drum());
            await portion.Give();
            dancers[portion].Burn();
        }

        // Whoever knows paella swings the pan, and those at its edge are bumped.
        async Task Swing(Action<float> show)
        {
            const int bumps = 10;
            var done = 0;
            await pan.RubbedOn(pan, 1800, part =>
            {
                show(part);
                pan.Turn = 5 * MathF.Sin(bumps * MathF.PI * part);
                if (done >= (int)(bumps * part)) return;
                Play(Effects.Boing, volume: 0.6f, speed: 1 + 0.05f * done);
                Game.Crowd.All[done++ % Game.Crowd.All.Length].Squash(0.15f, 0.35f);
            }).Saying(Voices.ShakeIt).ShownAtOnce();
            pan.Turn = 0;
        }
    }
}
