namespace Pipkin.Games.Snacks.HotDog;

/// <summary>The sausage goes to bed in its bun, and so do two friends. White keys are toppings, black ones sauces, and the tuba blows what is played.</summary>
sealed class Filling : Panel<HotDogGame>
{
    static readonly (Sauce Sauce, Sound Noise)[] bottles =
    [
        (new(Pantry.MustardBottle, Palette.Honey), Effects.RudeSqueaky), (new(Pantry.MayonnaiseBottle, Palette.White), Effects.RudeDeep),
        (new(Pantry.GreenSauceBottle, Palette.Leaf), Effects.RudeStutter), (new(Pantry.KetchupBottle, Palette.Red), Effects.RudeLong),
        (new(Pantry.ChiliSauceBottle.Recoloured(Palette.Coral, Palette.Orange), Palette.Orange), Effects.RudeTrumpet),
    ];
    // In rows that follow the bun: pillows behind those who lie there, or a patchwork over the edge of the bed.
    static readonly (Picture Picture, int Pieces, float Width, int Order, float Middle, float Ends, Palette Light)[] toppings =
    [
        (Vegetables.LettuceLeaf, 4, 260, 2, 200, 165, Palette.Sky), (Vegetables.TomatoSlice, 4, 225, 3, 192, 157, Palette.Teal),
        (Vegetables.RedOnionSlice, 4, 200, 3, 180, 150, Palette.Butter), (Vegetables.PickleSlice, 4, 175, 11, 26, 44, Palette.Coral),
        (Pantry.CheeseGrated, 3, 290, 6, 150, 140, Palette.Plum), (Pictures.PepperRing, 3, 150, 12, 104, 122, Palette.Pink),
    ];

    const float Wide = 255, First = -832;            // a white key, and where the first of them is
    readonly Layer line;                             // of sauce
    readonly HashSet<Thing> laid = [];               // keys whose topping is on the dish
    readonly List<Task> played = [];                 // what the tuba blows
    bool hasSauce;
    Band? latest;                                    // jet of sauce: it takes the place of one that still flows

    public Filling(HotDogGame game) : base(game) => line = new(new Thing(Dish, 0, 168, order: 9) { Scale = new(1, 0.6f) }, 0, 0, 520) { Sticks = true };

    /// <summary>So near that the keys fill the picture.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var plate = new Item(this, Pictures.GrillGlowing, 520, -290, 700);
        _ = new Image(Dish, Mains.HotdogBunBack, 0, 80, 700, order: 2);
        var front = new Image(Dish, Mains.HotdogBunFront, 0, 80, 700, order: 10);
        Item[] whites = [.. toppings.Select((topping, i) => Key(Pictures.Key, First + Wide * i, -425, Wide, topping.Picture, new(0, -42), 158, order: 1))];
        Item[] blacks = [.. bottles.Select((bottle, i) => Key(Pictures.BlackKey, First + Wide * (i + 0.5f), -300, 156, bottle.Sauce.Bottle, new(0, 25), 200, order: 3))];
        foreach (var (i, key) in whites.Index()) key.WhenTouched = () => Strike(key, i);         // also when its topping is on the dish
        ComeLater([plate, .. whites, .. blacks]);
        Stand(pipkin: -640);
        Game.Sausage.PutOn(plate, 0, 30);
        var coming = plate.Enter();
        await Fetch(-390, -300);
        await coming;
        await Game.Sausage.DroppedOn(Dish).Saying(Voices.PutItIn);
        front.MoveTo(0, 40, 0.3f);                   // it makes room, and covers him like a blanket
        await Game.Sausage.JumpOnto(Dish, 0, 125, scale: 1.12f);
        Play(Effects.Squeak);
        front.MoveTo(0, 80, 0.4f, ease: Ease.Back);
        Alongside(Game.Blow());                      // a fanfare
        Game.Light(Palette.Butter);
        Cheer(Dish);
        plate.Leave();
        Dish.ScaleTo(1.42f);                          // a bed for a giant, and for two more
        Alongside(InARow([(Game.Pipkin, -190f), (Game.Guest, 190)], 0.15f, one => one.Item1.GetOn(Dish, new(one.Item2, 278), 0.56f, order: 4)));
        Alongside(InARow([.. whites, .. blacks], 0.05f, static key => key.PopUp()));
        await Dish.MoveTo(0, -118);
        var left = whites.Where(key => !laid.Contains(key));
        Allow(OneOf(blacks.Where(_ => !hasSauce)).Played().Saying(Voices.DecorateIt), Call);
        Allow(OneOf(left.Where(_ => laid.Count < 3)).Played().Saying(Voices.DecorateIt), Call);
        Allow(Any(OneOf(left).Played(), OneOf(blacks).Played()).TakesBack(), Call);
        await Until(() => hasSauce && laid.Count > 2);
        await Next(withCamera: true);
        await CloseOffers();
        await Hasten(Task.WhenAll(played));

        // The next key needn't wait for it.
        void Call(Item key)
        {
            played.Add(whites.Contains(key) ? Play(key, Array.IndexOf(whites, key)) : Squirt(Array.IndexOf(blacks, key)));
            Alongside(played[^1]);
        }
    }

    Item Key(Picture look, float x, float y, float width, Picture load, Vector2 place, float room, int order)
    {
        var key = new Item(this, look, x, y, width, order) { HasShadow = false, IsLoose = false };
        _ = new Image(key, load, place.X, place.Y, load.WidthIn(room), order: 1) { LetsPressesThrough = true };
        return key;
    }

    /// <summary>Its note, its light, and a blast of the tuba.</summary>
    void Strike(Item key, int index)
    {
        key.Hop(-24, 0.3f);
        Scene.PlayNote(Effects.Organ, index);
        Alongside(Game.Blow());
        Game.Tuba.ScaleTo(1 + 0.06f * laid.Count, 0.3f, ease: Ease.Back);      // with each topping it gets louder
        Game.Light(toppings[index].Light);
    }

    protected internal override void TidyUp()
    {
        Game.Tuba.ScaleTo(1);
        Game.Pipkin.ComeBack(Game, -655);
        Game.Guest.ComeBack(Game, 655);
    }

    /// <summary>The tuba blows one line all along the sausage. Out comes the bottle, too, and whom does everybody look at?</summary>
    async Task Squirt(int index)
    {
        const float steps = 16;
        var (sauce, noise) = bottles[index];
        hasSauce = true;
        latest?.Remove();
        var jet = latest = new Band(Dish, sauce.Colour, 46, order: 10) { Taper = (0.5f, 1), LetsPressesThrough = true };
        var from = Dish.ToLocal(Game.Tuba.Place);
        Alongside(Game.Blow(noise));
        Game.Light(sauce.Colour);
        line.Wear(sauce.Drizzle);
        line.Fill = 0;
        for (var step = 0; step <= steps && jet == latest; step++)
        {
            var part = step / steps;
            line.Fill = part;
            var to = new Vector2(line.Width * (part - 0.5f), 168 + 26 * MathF.Cos(6 * MathF.PI * part));
            jet.Lie(from, new(to.X, from.Y), to);
            await After(0.03f);
        }
        jet.Remove();
        await Game.Suspicion.FallOn(sauce.Bottle);
    }

    /// <summary>Out of the tuba it comes, and where there is a bed, one jumps on it first.</summary>
    async Task Play(Item key, int index)
    {
        const float mattress = 225;
        var (picture, pieces, width, order, middle, ends, _) = toppings[index];
        laid.Add(key);
        foreach (var load in key.Children) Alongside(load.FadeTo(0.25f, 0.2f));
        Strike(key, index);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(45 * laid.Count, 0.5f);      // the more there is in it, the better it bounces
        var row = new Thing(Dish, order: order);     // eaten together, and not slice by slice
        await InARow(Enumerable.Range(0, pieces), 0.08f, async i =>
        {
            var side = (2 * i + 1f) / pieces - 1;
            var piece = new Image(row, picture, width: picture.WidthIn(width)) { Position = row.ToLocal(Game.Tuba.Place), Scale = new(0.3f), LetsPressesThrough = true };
            piece.ScaleTo(1, 0.45f);
            await piece.JumpTo(new(130 * side, mattress), 40, 0.2f);
            Play(Effects.Boing, 0.6f, speed: 1.2f + 0.4f * Scene.Loop.Random.NextSingle());
            Game.Sausage.Squash(0.07f, 0.3f);
            await piece.JumpTo(new(260 * side, float.Lerp(middle, ends, side * side)), 120, 0.25f, turn: 360);
            piece.Turn = 0;
        });
    }
}
