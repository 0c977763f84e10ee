namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Milk, two eggs and a giant fruit go into the bowl that the child chooses. The fox has it on his head, right before us, and it gets heavier and heavier.</summary>
sealed class Stirring(IceCreamMakerGame game) : Panel<IceCreamMakerGame>(game)
{
    static readonly Equipment<Ware> bowls = new("IceCream", "Bowl", Ware.BowlTeal, Ware.BowlYellow, Ware.BowlRed);
    // The first is held in the hand.
    static readonly Equipment<Palette?> beaters = new("IceCream", "Beater", null, Palette.Pink, Palette.Plum);
    static readonly FruitIce[] fruits = [.. FruitIce.All, new(Sweets.Banana, Sweets.IceCreamScoopLemon, Palette.Butter)];

    const float Near = 1.2f, Low = -290, Above = 372;          // how large he is there, how low he stands, and how much higher the bowl
    int flung;

    protected internal override View View => View.Closer;
    public Vessel Bowl { get; private set; } = null!;

    protected override async Task Steps()
    {
        Bowl = new(this, Ware.BowlTeal, 0, Low + Above, 580, order: 2);
        var milk = new Portion(this, Ingredient.Milk, Bowl, -620, -240, 290);
        Portion[] eggs = [new(this, Ingredient.Egg, Bowl, -560, -350, 150), new(this, Ingredient.Egg, Bowl, -730, -350, 150)];
        var rack = new Tray(this, [.. fruits.Select(static flavour => flavour.Fruit)], Display.Rack(fruits.Length)) { Goal = Bowl };
        string[] presents = [.. fruits.Select(static (_, i) => $"IceCreamFruit_Rewarded{i + 1}")];
        if (!presents.Any(key => Game.Stored.Get(key, 0) == 1)) rack.Lock(presents[1..]);      // any of them opens all the fruit for the next time
        foreach (var portion in (Portion[])[milk, .. eggs]) (portion.Gives, portion.Asks) = (Fling, left => Game.Tail.Bent(left.Things.First).OrPressed(left));
        ComeLater([milk, .. eggs]);
        Stand(pipkin: -590);           // beside the way home
        (Game.Guest.Position, Game.Guest.Scale) = (new(0, Low), new(Near));
        Game.Tail.Edge = -540;
        Alongside(Game.Guest.PopUp());
        await Bowl.PopUp();                          // on his head
        await using (await bowls.TryOn(Bowl, Bowl.Pressed(), ware => Bowl.Ware = ware)) await Portion.OneByOne(milk);
        await Portion.OneByOne(eggs);
        await Squeeze(rack);
        await Mix(Bowl.Fill(Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, Game.Flavour.Colour)), Bowl.Fill(Game.Flavour.Colour));
        await Next(Bowl);
    }

    /// <summary>It stands beside something bushy: bent back and let go, that knocks it into the bowl, head over heels and higher every time.</summary>
    async Task Fling(Portion portion)
    {
        Game.Tail.Flick();
        Play(Effects.Boing);
        await portion.Plunge(height: 60 + 30 * flung++, seconds: 0.5f);
        var low = Low - 17 * flung;
        Game.Guest.MoveTo(0, low, 0.3f, ease: Ease.Back);
        Bowl.MoveTo(0, low + Above, 0.3f, ease: Ease.Back);
        foreach (var thing in (Thing[])[Game.Guest, Bowl]) thing.Wobble(3 * flung, 0.8f);
    }

    /// <summary>A fruit as large as his head stands on it all. A push, and it is pulp, and he is gone up to his ears. Up he comes.</summary>
    async Task Squeeze(Tray rack)
    {
        const float room = 400, deep = 230;
        var fruit = new Image(Bowl.Inside, Sweets.Banana, order: Layers.Above) { IsVisible = false };
        await using (await rack.TryOn(Land)) await fruit.Flung(new(0, -150)).OrPressed(fruit).Saying(Voices.PressIt);
        fruit.StayHere();
        var fox = Game.Guest;
        var (his, home) = (fox.Rest, Bowl.Rest);
        Play(Effects.Squeak, speed: 0.6f);
        fox.MoveTo(his - new Vector2(0, deep), 0.15f, ease: Ease.In);
        Bowl.MoveTo(home - new Vector2(0, deep), 0.15f, ease: Ease.In);
        fruit.ScaleTo(new Vector2(1.25f, 0.2f), 0.2f, ease: Ease.In);
        await fruit.MoveTo(Bowl.Middle, 0.2f, ease: Ease.In).AndGone();
        Play(Effects.Splash);
        Bowl.Holds(Game.Flavour.Pulp).Stand();
        fox.MoveTo(his, 0.4f, ease: Ease.Back);
        Bowl.MoveTo(home, 0.4f, ease: Ease.Back);
        fox.Cheer(1);

        Task Land(TrayChoice choice)
        {
            Game.Flavour = fruits[choice.Index];
            var look = choice.Picture == Sweets.Banana ? Sweets.BananaBare : choice.Picture;         // nobody eats its skin
            (fruit.Picture, fruit.Width) = (look, look.WidthIn(room));
            fruit.Position = Bowl.Middle + new Vector2(0, 0.42f * fruit.Height);
            return fruit.PopUp();
        }
    }

    protected internal override void TidyUp()
    {
        Game.Tail.Edge = null;
        Game.Guest.ComeBack(Game, 750);
    }

    /// <summary>A hand mixer is held in the bowl where that is, and his head shakes with it. Or he sits on a stool, and spins with it all while its button is held.</summary>
    async Task Mix(params Content[] looks)
    {
        var (isMixing, fox, floor) = (false, Game.Guest, Game.Tail.Edge);
        var (his, home) = (fox.Rest, Bowl.Rest);
        var byHand = new Mixing(this, MixingTool.HandMixer, Bowl, 420, -220, looks) { Turns = isHeld => isMixing = isHeld };
        byHand.Filling = part =>
        {
            var (sin, cos) = MathF.SinCos(50 * part);
            (fox.Turn, fox.Stares) = (6 * sin, fox.Place + 400 * new Vector2(cos, sin));
        };
        var stool = new Stool(this, fox, Passing(new Image(fox, Pictures.StoolSeat, 0, -370, 400, order: 5) { LetsPressesThrough = true }), Bowl, looks) { IsVisible = false };
        Game.Tail.Winds = () => isMixing;
        await Bowl.Done();
        Stand(pipkin: -620);
        await using (await beaters.TryOn(this, Display.Shelf, static colour => colour is null ? Vessels.HandMixer : Stool.Look(colour), Bring))
            await Any(byHand.Tool.DroppedOn(Bowl).Saying(Voices.MixIt), stool.Switch.HeldFor(0.02f).Saying(Voices.PressIt));
        if (stool.IsVisible)
        {
            await stool.SpinWhileHeld();
            return;
        }
        await byHand.Mix();
        byHand.Tool.Leave();
        (fox.Turn, fox.Stares) = (0, null);
        fox.Wobble(14, 1.2f);                        // everything goes round

        Thing Bring(Palette? colour)
        {
            byHand.Tool.IsVisible = stool.IsVisible = false;
            stool.Carry(colour);
            Game.Tail.Edge = colour is null ? floor : -1200;         // he sits on it
            if (colour is not null) return stool;
            fox.ScaleTo(Near, 0.3f);
            fox.MoveTo(his, 0.3f);
            Bowl.ScaleTo(1, 0.3f);
            Bowl.MoveTo(home, 0.3f);
            return byHand.Tool;
        }
    }
}
