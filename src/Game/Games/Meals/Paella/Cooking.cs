namespace Pipkin.Games.Meals.Paella;

/// <summary>Everybody gives in a way of his own: nine things are headed, flung off a spoon, pushed or pulled into one pan, and no two land alike.</summary>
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

    protected override async Task Steps()
    {
        var stove = new Stove(this, 0, -245);
        var pan = new PaellaPan(stove, Game.Crowd);
        Portion[] portions = [.. recipe.Select((kind, i) => new Portion(this, kind, pan, i is 1 or 3 or 8 ? -680 : 680, -290, order: 3))];
        var mixing = new Mixing(this, MixingTool.Spoon, pan, 720, -230, pan.Fill(new Collage("paella", PaellaGame.Layered))) { Splash = Pictures.RiceGrain, Drive = Swing };
        var (butter, shrimps) = (portions[4], portions[5]);
        var grip = new Grip(Game.Crowd.Cat, shrimps);
        shrimps.Heaviness = 1;
        shrimps.Needs = static choice => choice.Flung(new(-160, 0));
        shrimps.Gives = portion =>
        {
            grip.Slip();
            return portion.Give();
        };
        portions[7].Needs = choice => choice.RubbedOn(pan, 300);
        foreach (var (heads, ball) in new[] { portions[0], portions[2], portions[6] }.Index())
        {
            ball.Asks = static choice => choice.Pressed();
            ball.Gives = async portion =>
            {
                await Game.Crowd.PassOn(portion, heads: heads + 2);
                await portion.Give();
            };
        }
        foreach (var flung in new[] { portions[1], portions[3], portions[8] })
        {
            var catapult = new Catapult(flung);
            flung.Needs = static choice => choice.Flung(new(-60, -150));
            flung.Gives = portion =>
            {
                catapult.Fling(Game.Crowd.All.MinBy(static friend => friend.Place.X)!, again: portion != portions[1]);
                return portion.Somersault(300, 0.5f);
            };
        }
        butter.Needs = choice => Any(choice.RubbedOn(butter, 90), choice.Pressed().TakesBack());
        butter.Gives = async portion =>
        {
            Play(Effects.WhooshIn);
            await portion.SlideTo(420, 0.2f, ease: Ease.In);
            await portion.JumpTo(portion.Parent!.ToLocal(pan.ToScene(pan.Middle)), 200, 0.35f, turn: 360);
            await portion.Give();
        };
        ComeLater([stove, .. portions]);
        Game.Crowd.ComeAll();
        pan.MakeRoom();
        await stove.Enter();
        await stove.TurnedOn();
        await Portion.OneByOne(portions, count =>
        {
            if (count < portions.Length) pan.Grow();
            var name = recipe[count - 1].Name;
            if (name == Voices.Rice) Alongside(Game.Crowd.Drum());
            if (name == Voices.Shrimp) Alongside(Game.Crowd.Steal(Pictures.ShrimpPiece, pan));
            if (name == Voices.Water) Alongside(pan.Jiggle());       // it is hot, and doesn't like that at all
        }, pause: 0.25f);
        await pan.FillTable();
        Alongside(Game.Crowd.Sneeze());
        await mixing.Run();
        Cheer(pan);
        await stove.TurnedOff();
        await Next();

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
