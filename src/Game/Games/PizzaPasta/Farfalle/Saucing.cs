namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>
/// The caterpillar carries a giant tulip, and that is the pan. He eats his blanket, and burps a flame. The child winds up the bow tie, and its wind blows chili, herbs,
/// garlic and tomato into it. Then cheese is grated in it. With all of that in it the flower is a bud again: bees help to shake it until the sauce runs over, and it bursts open.
/// </summary>
sealed class Saucing : Panel<FarfalleGame>
{
    static readonly Ware tulip = new(Pictures.TulipBack, Pictures.TulipFront, Vessels.FryingPanFill) { Surface = (0, 0.01f, 0.6f) };
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Portion oil;
    readonly Portion[] sauce;
    readonly Item leaf, cheese;
    readonly Image grated, red;
    readonly Content mixed;
    readonly Image bud, running;
    readonly Image[] bees;

    public Saucing(FarfalleGame game) : base(game)
    {
        stove = new(this, -210, -215, game.Hearth with { Lit = _ => leaf!.DroppedOn(stove!) }) { Scale = new(1.3f) };
        pan = new(stove, stove.Top, tulip, 0, 125, 620);
        oil = Stand(Ingredient.Oil, -740, 165);
        sauce =
        [
            Stand(Ingredient.Chili, 330, 265), Stand(Ingredient.Herbs, 500, 155),
            Stand(Ingredient.Garlic, 670, 265), Stand(Ingredient.TomatoPaste, 835, 165),
        ];
        leaf = new(this, Pictures.Leaf, 350, -150, 300, order: 0);
        cheese = new(this, Pantry.CheeseWedge, 620, -300, 260, order: 7);
        red = new(game.Pasta, Pictures.Sauce, 0, 58, 490, order: 1) { Opacity = 0 };
        grated = new(game.Pasta, Pantry.CheeseGrated, 0, 112, 300, order: 2) { Opacity = 0 };
        mixed = pan.Heap(Pictures.Sauce, 1);
        bud = new(pan, Pictures.Bud, 0, 48, 0.88f * pan.Width, order: 4) { LetsPressesThrough = true };
        running = new(bud, Pictures.BudSauce, width: bud.Width) { Fill = 0, FillFrom = FillFrom.Top, LetsPressesThrough = true };
        bees = [.. ((float[])[-1, 1, -0.6f, 0.6f]).Select(side => new Image(pan, Breakfast.HoneyPancake.Pictures.Bee, 320 * side, 300 - 130 * MathF.Abs(side), 130, order: 5)
        {
            Scale = new(MathF.Sign(side), 1), LetsPressesThrough = true,
        })];
        ComeLater([stove, oil, leaf, .. sauce, cheese, bud, .. bees]);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, pan, x, -440, width);

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -750, guest: 610);
        await Enter(stove, oil, leaf);
        Alongside(Enter(sauce));
        await Task.WhenAll(Portion.GoIn(oil), Feed());
        pan.IsHot = true;
        await WindUp();
        await Fetch(500, -320, scale: 0.85f);
        await Game.Pasta.DroppedOn(pan).Saying(Voices.Pasta);
        Game.Tie.WindUp();
        Alongside(cheese.Enter());
        await Game.Pasta.JumpOnto(pan.Bottom, 0, 30, scale: 0.76f, height: 200);
        (red.Opacity, red.Scale) = (1, new(0.6f));   // a little of it looks out on top
        Dish.Leave();
        await Grate();
        await Shut();
        await Burst();
        await stove.TurnedOff();
        Alongside(FlyAway());
        Game.Pasta.PutOn(Dish, 0, 88);
        pan.Empty();
        (Game.Pasta.Scale, Game.Pasta.Turn, Game.Pasta.Opacity) = (Vector2.One, 0, 1);
        await Fetch(0, -300);
        await Next(Dish, withCamera: true);
    }

    async Task Feed()
    {
        await stove.TurnedOn();
        Play(Effects.BiteCrunchy);
        stove.Squash(0.12f);
        leaf.ScaleTo(0.2f, 0.3f);
        await leaf.MoveToPlace(stove.ToScene(-210, -60), 0.3f).AndGone();
        Play(Effects.Burp);
    }

    /// <summary>Once round for each, and it is a propeller. Who pulls something into the pan starts it, too.</summary>
    async Task WindUp()
    {
        const float round = 420;
        var propeller = new Wheel(Game.Guest, Mains.PastaBow, 0, -140, 290) { Scale = default };
        propeller.ScaleTo(1, 0.3f, ease: Ease.Back);
        List<Task> flights = [];
        for (var left = sauce.ToList(); left.Count > 0;)
        {
            var touched = await Any(propeller.Turned(round), OneOf<Thing>(left).DroppedOn(pan).TakesBack()).Saying(left[0].Kind.Name).Quietly(left.Count < sauce.Length);
            var portion = touched as Portion ?? left[0];
            left.Remove(portion);
            propeller.Push();
            Game.Tie.WindUp();
            stove.Squash(0.07f);                     // it gets its share
            flights.Add(portion.Somersault(height: 260, seconds: 0.55f));
        }
        await Task.WhenAll(flights);
        await propeller.ScaleTo(0, 0.2f).AndGone();
    }

    async Task Shut()
    {
        await pan.Pressed().Saying(Voices.CloseIt).ShownAtOnce();
        Play(Effects.Squeak);
        (bud.IsVisible, bud.Scale) = (true, new(1, 0.2f));
        bud.ScaleTo(1, 0.3f, ease: Ease.Back);
        foreach (var bee in bees) Alongside(bee.PopUp());
    }

    /// <summary>To and fro, until it can't hold it any longer.</summary>
    async Task Burst()
    {
        const float swings = 9, way = 2400;
        var hum = new Noise(pan, Loops.OvenHum);
        await stove.RubbedOn(stove, way, part =>
        {
            var swing = MathF.Sin(MathF.Tau * swings * part);
            (bud.Turn, bud.Scale) = ((5 + 8 * part) * swing, new(1 + 0.2f * part, 1 - 0.06f * part));
            foreach (var (i, bee) in bees.Index()) bee.Turn = 14 * swing * (i % 2 == 0 ? 1 : -1);
            running.Fill = part;
            pan.Mix(part, [mixed], bud);
        }, isShaken => hum.IsOn = isShaken).Saying(Voices.ShakeIt).ShownAtOnce();
        Play(Effects.ToasterPop);
        Play(Effects.StarBurst);
        (red.Scale, red.Position, grated.Scale) = (new(0.7f, 0.75f), new(0, 82), new(0.5f));
        foreach (var bee in bees) bee.MoveTo(3 * bee.Position, 0.7f, ease: Ease.In);
        bud.ScaleTo(1.7f, 0.25f);
        bud.FadeTo(0, 0.25f);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) Alongside(friend.Jump());
        Game.Celebration.Burst(pan.Place, 60);
        await Game.Pasta.Hop(300, 0.4f);
        Play(Effects.ButterPlop);
    }

    /// <summary>A caterpillar that has eaten so much sleeps, and dreams of wings. They beat behind the friends.</summary>
    async Task FlyAway()
    {
        const int beats = 9;
        const float beat = 0.13f;
        var wings = Passing(new Image(Game, Pictures.Wings, stove.Position.X, stove.Position.Y + 80, 1270, Layers.Friends - 1) { Scale = default, LetsPressesThrough = true });
        stove.HasShadow = false;
        Play(Effects.Whee);
        await wings.ScaleTo(1, 0.3f, ease: Ease.Back);
        foreach (var part in (Thing[])[stove, wings]) part.MoveTo(part.Position + new Vector2(0, 1300), beats * beat, ease: Ease.In);
        for (var flap = 0; flap < beats; flap++) await wings.ScaleTo(new Vector2(flap % 2 == 0 ? 0.6f : 1, 1), beat);
        stove.IsVisible = false;
    }

    /// <summary>The propeller rubs the cheese to shreds, as long as the child holds one of them, and they fly into the pan.</summary>
    async Task Grate()
    {
        var noise = new Noise(cheese, Loops.Grate);
        var rain = Sprays.Spatter(Pantry.CheeseGrated) with { Width = (70, 50), Life = (0.8f, 0.9f), Speed = (900, 1080), Direction = 148, Spread = 12, Gravity = 1200, Rate = 40 };
        var shreds = new Particles(Game.Guest, rain, 0, -128, order: 4);
        await cheese.DroppedOn(Game.Guest).Saying(Voices.GrateIt);
        await cheese.MoveToPlace(Game.Tie.Place + new Vector2(80, -60), 0.15f);
        cheese.PutOn(Game.Guest);
        await OneOf<Thing>([cheese, Game.Guest]).HeldFor(1.6f, filling: part =>
        {
            cheese.Scale = new(1 - 0.7f * part);
            (grated.Opacity, grated.Scale) = (1, new(part));
            Game.Guest.OpenMouth(0.2f);
        }, doing: isHeld =>
        {
            Game.Tie.Whirl(isHeld);
            shreds.Flows = noise.IsOn = isHeld;
        }).Saying(Voices.Cheese);
        cheese.Remove();
    }
}
