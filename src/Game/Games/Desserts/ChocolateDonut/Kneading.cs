namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>A catapult: touch the piglet, and he jumps. Nine things fly into the bowl, higher each time, and at last the bowl itself flies until all is mixed. The second flour makes the dough chocolate brown.</summary>
sealed class Kneading : Panel
{
    static readonly Vector2 table = new(590, -235);
    static readonly float[] heights = [330, 450, 700, 900];
    readonly Seesaw Seesaw;
    readonly Vessel Bowl;
    readonly Portion[][] Loads;
    readonly MixerGrid Mixers;
    readonly Content[] Looks;

    public Kneading(ChocolateDonutGame game) : base(game)
    {
        Seesaw = new(this, -90, -245, game.Guest);
        Bowl = new(this, Ware.BowlYellow, table.X, table.Y, 430, order: 2) { IsLoose = false };
        Loads =
        [
            [Stand(Ingredient.Flour, 285, 200)],
            [Stand(Ingredient.LittleMilk, 225, 125), Stand(Ingredient.BakingPowder, 335, 125)],
            [Stand(Ingredient.Salt, 185, 90), Stand(Ingredient.Egg, 270, 80), Stand(Ingredient.Egg, 345, 80)],
            [Stand(Ingredient.Butter, 105, 150), Stand(DarkFlour, 235, 140), Stand(Yeast, 345, 95)],
        ];
        Looks = [.. new[] { Vessels.BowlFillDoughLumps, Vessels.BowlFillDough }.Select(look => Bowl.Holds(look.Recoloured(Palette.Cream, Palette.MeatCooked)))];
        Mixers = new(this, game) { Drive = ThrowTheBowl };
        ComeLater(Seesaw, Bowl);
    }

    static Ingredient DarkFlour => Ingredient.InBowl(Pantry.CocoaHeap, Voices.Flour) with { Flow = new Powder(Pantry.BrownSpiceGrains) };

    // It comes last, and would lie on the rim.
    static Ingredient Yeast => Ingredient.Yeast with { Heap = (Pantry.BrownSpiceGrains, 0.22f) };

    Portion Stand(Ingredient kind, float x, float width)
    {
        var portion = Portion.Standing(Seesaw.Plank, kind, Bowl, x, Seesaw.Standing(0), width);
        portion.IsVisible = false;
        return portion;
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -745);
        Alongside(Game.Guest.Enter());
        await Enter(Seesaw, Bowl);
        List<Task> flying = [];
        foreach (var (load, height) in Loads.Zip(heights))
        {
            await Enter(load);
            await Seesaw.Tip(height);
            await Jump(load).Saying(load[0].Kind.Name);
            await Seesaw.JumpOn();
            Game.Pipkin.Glance(new(400, 2 * height), Seesaw.Flight(height));
            foreach (var (i, thing) in load.Index()) flying.Add(Fly(thing, height, 0.4f * i));
        }
        await Task.WhenAll(flying);
        await Board();
        await Mixers.Mix(Bowl, Pantry.MilkSplash, Looks);
        Cheer(Bowl);
        await Next();
    }

    /// <summary>Who touches the plank, what stands on it or the bowl means the piglet, too.</summary>
    Invitation<Thing> Jump(params Thing[] load) => Any(Game.Guest.Pressed(), OneOf([Seesaw, Bowl, .. load]).Pressed().TakesBack());

    async Task Fly(Portion thing, float height, float later)
    {
        var seconds = Seesaw.Flight(height) + later;
        thing.PutOn(this);
        thing.IsOnTop = true;
        Alongside(thing.TurnTo(-1080, seconds, ease: Ease.Linear));
        await thing.JumpTo(table + new Vector2(0, 0.75f * Bowl.Width), height, seconds);
        thing.NameAloud();
        await thing.Spill();
    }

    /// <summary>It has looked on long enough.</summary>
    async Task Board()
    {
        await Bowl.JumpTo(OnPlank, 200, 0.45f);
        Bowl.PutOn(Seesaw.Plank);
        Alongside(Bowl.TurnTo(0, 0.1f));
        await Seesaw.Tip(600);
    }

    Vector2 OnPlank => ToLocal(Seesaw.Plank.ToScene(225, Seesaw.Standing(Bowl.Extent.Y)));

    async Task ThrowTheBowl(Action<float> mix)
    {
        const int times = 3;
        mix(0);                                      // the tray makes room
        for (var done = 0; done < times; done++)
        {
            await Jump().Saying(Voices.MixIt).Quietly(done > 0);
            await Seesaw.JumpOn();
            Bowl.PutOn(this);
            await Somersault(done == times - 1 ? table : OnPlank, 350 + 250 * done, part => mix((done + part) / times));
            if (done < times - 1) await Board();
        }
    }

    /// <summary>Upside down, and nothing falls out.</summary>
    async Task Somersault(Vector2 to, float height, Action<float> mix)
    {
        const int steps = 20;
        var seconds = Seesaw.Flight(height);
        Game.Play(Effects.Whistle);
        Alongside(Bowl.TurnTo(-720, seconds, ease: Ease.InOut));
        var flight = Bowl.JumpTo(to, height, seconds);
        for (var step = 1; step <= steps; step++)
        {
            await After(seconds / steps);
            mix((float)step / steps);
        }
        await flight;
        Game.Play(Effects.DropPlate);
    }

    protected internal override void TidyUp() => Seesaw.Clear();
}
