namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Babies with dummies, schoolchildren, fathers with a moustache, and at last Grandpa Melon.</summary>
public sealed class FruitMerge : MergeGame
{
    /// <summary>What everybody wears at his age: where, and how wide, in parts of himself.</summary>
    static readonly (string Name, Picture? Worn, float Y, float Width)[] ages =
    [
        ("baby", Pictures.Dummy, -0.17f, 0.34f), ("child", Pictures.Cap, 0.33f, 0.68f), ("grown", null, 0, 0), ("father", Pictures.Moustache, -0.12f, 0.5f),
        ("grandpa", Pictures.Beard, -0.3f, 0.62f),
    ];
    /// <summary>How much larger the picture of somebody is than he, so that what he wears has room.</summary>
    static readonly Vector2 roomy = new(1.1f, 1.3f);
    static readonly MergeSet fruit = Family(
        Sweets.Blueberry, Sweets.Cherry, Sweets.Strawberry, Sweets.Plum, Sweets.AppleRed, Sweets.Orange, Sweets.Pear, Sweets.Melon, Sweets.Watermelon);
    static readonly MergeSet vegetables = Family(
        Vegetables.Pea, Vegetables.CherryTomato, Vegetables.Garlic, Vegetables.Mushroom, Vegetables.Tomato, Vegetables.CapsicumYellow, Vegetables.RedOnion, Vegetables.Cabbage,
            Vegetables.Pumpkin);

    static readonly (Picture Look, Picture Filling)[] afters =
    [
        (Pictures.MelonBowl, Pictures.FruitFlesh), (Pictures.PineappleBoat, Pictures.FruitFlesh.Recoloured(Palette.Red, Palette.Butter)),
        (Pictures.FruitCar, Pictures.FruitFlesh),
    ];
    const float Steep = 9;                           // down it goes
    readonly Image dawn, dusk;                       // over the orchard
    Brood? brood;
    Item[] grandpas = [];                            // in the cart, at the party
    bool isRolling;

    public FruitMerge(App app) : base(app, Backgrounds.Orchard, Faces.Piglet, Pictures.Wheelbarrow)
    {
        (dawn, dusk) = (Light(Pictures.OrchardDawn), Light(Pictures.OrchardDusk));
        dusk.Opacity = 0;
        _ = new Onlooker(Wall!, Pictures.Mole, -560, 95, 140, Effects.Squeak) { Elsewhere = new(560, 95) };      // behind the fence
    }

    Image Light(Picture hour) => new(Wall!, hour, width: 1920) { IsFixed = true };

    static MergeSet Family(params Picture[] members) => new([.. members.Select(Person)], (205, 290));

    static Picture Person(Picture food, int age)
    {
        var (size, (name, worn, y, width)) = (food.Size, ages[age / 2]);
        (Picture, float, float, float)[] body = [(food, 0, 0, size.X), (Pictures.Face, 0, -0.02f * size.Y, 0.55f * size.X)];
        return new Collage($"{food.Name}-{name}", size * roomy, worn is null ? body : [.. body, (worn, 0, y * size.Y, width * size.X)]);
    }

    /// <summary>They sit behind the fruit, and their beards hang over it.</summary>
    protected override (float, float, float)[] Places => [(-165, 95, 350), (165, 95, 350)];
    protected override (Picture, float, float, float)[] Snacks => isRolling ? rolling :
    [
        (Sweets.Pineapple, -275, -20, 125), (Sweets.GrapesPurple, 275, -20, 125), (Sweets.Cherries, -85, -25, 115), (Sweets.Orange, 110, -30, 115),
        (Sweets.Raspberry, 20, -25, 110), (Sweets.KiwiHalf, 205, -30, 115), (Sweets.Peach, -195, -30, 115), (Sweets.WatermelonSlice, -240, -55, 175),
        (Sweets.Strawberry, -125, -55, 115), (Sweets.WatermelonSlice, -5, -55, 175), (Sweets.Plum, 115, -55, 115), (Sweets.WatermelonSlice, 235, -55, 175),
    ];
    /// <summary>Some lie before them, and some fly up at every bump.</summary>
    static readonly (Picture, float, float, float)[] rolling =
    [
        (Sweets.Strawberry, -350, -75, 165), (Sweets.Orange, -175, -75, 165), (Sweets.Plum, 0, -75, 165), (Sweets.Peach, 175, -75, 165), (Sweets.Strawberry, 340, -75, 165),
        (Sweets.GrapesPurple, -470, 330, 200), (Sweets.WatermelonSlice, -140, 400, 210), (Sweets.Pineapple, 190, 400, 185), (Sweets.Cherries, 510, 390, 200),
    ];

    /// <summary>Each on a heap of straw, over which his beard hangs.</summary>
    protected override void Support(Item dish)
    {
        dish.HasShadow = false;
        _ = new Image(Dish, Pictures.Straw, dish.Position.X, dish.Position.Y - 0.36f * dish.Height - 40, 1.05f * dish.Width) { LetsPressesThrough = true };
    }

    protected override Picture PartyPlace => Pictures.Hillside;
    protected override Outfit? Outfit => new(Pictures.GardenerClothes, Pictures.GardenerHat, Palette.Leaf);
    protected internal override Picture? Herald => Pictures.Mole;
    public override string EventName => "Fruit VegMerge";
    protected internal override MergeSet[] Sets => [fruit, vegetables];
    protected override string Key => "SelectedMergingLevel";
    /// <summary>In the bath, between them, somebody grows and grows.</summary>
    protected override float Apart(int set) => set == 0 ? 475 : base.Apart(set);
    internal override MergePuzzle Lay(int set, bool isFirst) => set == 0 ? new Bath(this, set, isFirst) : new Burrow(this, set, isFirst);

    /// <summary>As they grow up, the day passes.</summary>
    protected internal override void Rise(MergePiece piece)
    {
        base.Rise(piece);
        dawn.FadeTo(1 - 2 * piece.Part, 1);
        dusk.FadeTo(2 * piece.Part - 1, 1);
    }

    /// <summary>One of the two grows older, and the other follows him.</summary>
    protected internal override Task Meet(MergePiece piece, MergePiece twin)
    {
        if (piece.Level == 1) brood = piece.Parent is Burrow burrow ? new(piece, 0, 135) { Way = burrow.Behind } : new(piece, -505, 150) { Order = 64 };
        Guest.OpenMouth(0.7f);
        brood!.Join(twin);
        brood.IsChoir = piece.Part == 1;
        return Task.CompletedTask;
    }

    /// <summary>He gives the note, all his grandchildren sing, and his beard grows and grows. When it is too long, it's off.</summary>
    protected override void Tease(Item dish)
    {
        const float longest = 2;
        var (_, _, y, width) = ages[^1];
        base.Tease(dish);
        Play(Effects.La, speed: 0.6f);
        Alongside(brood!.Sing());
        var beard = dish.Children.OfType<Image>().LastOrDefault(static part => part.Picture == Pictures.Beard && !part.IsOnTop)
            ?? new Image(dish, Pictures.Beard, width: width / roomy.X * dish.Width) { LetsPressesThrough = true };
        var size = beard.Scale.Y + 0.25f;
        if (size > longest) Alongside(beard.HopOff());
        else beard.MoveTo(0, y / roomy.Y * dish.Height - (size - 1) * beard.Height / 2, 0.4f, ease: Ease.Back, scale: size);
    }

    /// <summary>He is so heavy that each touch drives him deeper into the earth, until he is stuck. From below that looks...</summary>
    protected internal override async Task SetOut(Item grandpa)
    {
        const int times = 3;
        var home = Dish.Rest;
        Alongside(new Image(Dish.Parent!, Pictures.Sinkhole, 0, -450, 1150, order: 90) { IsVisible = false, LetsPressesThrough = true }.PopUp());
        for (var time = 1; time <= times; time++)
        {
            await OneOf<Thing>([grandpa, Dish]).Pressed().Saying(Voices.PressIt).Quietly(time > 1).ShownAtOnce(time == 1);
            Play(Effects.Drum, speed: 1 - 0.15f * time);
            Dish.MoveTo(home - new Vector2(0, 108 * time), 0.2f, ease: Ease.In);
            grandpa.Squash(0.25f);
            foreach (var friend in Friends) friend.Hop(70 * time);
            Alongside(brood!.Sing());
        }
        Alongside(Gossip());
    }

    /// <summary>Somebody has seen it from below, and can't get over it.</summary>
    async Task Gossip()
    {
        const float x = 350, low = -560, high = -285;
        var mole = new Image(Dish.Parent!, Pictures.Mole, x, low, 250, order: 89) { LetsPressesThrough = true };
        while (true)
        {
            await mole.MoveTo(x, high, 0.3f, ease: Ease.Back);
            Play(Effects.Giggle, speed: 1.3f);
            await mole.Wobble(12, 0.9f);
            await mole.MoveTo(x, low, 0.25f);      // once more
        }
    }

    /// <summary>The piglet sings them all to sleep, and is the first to snore. They are wide awake.</summary>
    protected internal override async Task Unveil()
    {
        if (Dish.Parent is Burrow)
        {
            await LightUp();
            return;
        }
        dawn.FadeTo(1, 2);                           // and it is morning again
        dusk.FadeTo(0, 2);
        Play(Effects.Yawn);
        Guest.OpenMouth(0.8f);
        await After(0.5f);
        Guest.Sleep();
        Play(Effects.Snore);
        Alongside(Wake());
    }

    /// <summary>Under the earth it is dark. But who has a pumpkin for a grandpa has a lantern, too.</summary>
    async Task LightUp()
    {
        Play(Effects.Switch);
        var lantern = Dish.Children.OfType<Item>().ElementAt(1);
        Alongside(new Image(Dish, Interface.Glow, lantern.Position.X + 40, lantern.Position.Y, 760, order: -1) { LetsPressesThrough = true }.PopUp());
        Guest.Cheer(3);
        await brood!.Sing();
    }

    async Task Wake()
    {
        await Guest.Squash(0.06f, 1);
        await brood!.Sing();
        Guest.Cheer(3);
    }

    protected internal override Spot PlaceAtParty(int friend) => new(-670, -110);

    /// <summary>The grandpas get in with the piglet, and down the hill it goes. Pipkin has a soapbox, and is ahead.</summary>
    protected override Task Finale()
    {
        grandpas = [.. Dish.Children.OfType<Item>().Take(Sets.Length)];
        isRolling = true;
        Dish.PutOn(Treat = new Thing(this, order: 3) { IsFixed = true });
        (Dish.Width, Dish.HasShadow, Dish.Scale) = (1150, false, new(0.95f));
        foreach (var (i, grandpa) in grandpas.Index())
        {
            grandpa.Position = new(330 * i - 300, grandpa.Position.Y);
            grandpa.WhenTouched = () => Laugh(grandpa);
            Alongside(Dance(grandpa));
        }
        Guest.PutOn(new Thing(Dish, 345, 175), 0, 0);
        (Guest.IsVisible, Guest.Order, Guest.Scale) = (true, 0, new(0.95f));
        _ = new Image(Dish, Pictures.Straw, 330, 0, 330, order: 1) { LetsPressesThrough = true };
        _ = new Raft(Pipkin, Pictures.Soapbox, -285, 430);
        Lay();
        Toss();
        Play(Effects.Whee);
        (Dish.Position, Dish.Turn) = (new(1500, 150), 2 * Steep);
        Dish.TurnTo(Steep, 0.9f);
        Alongside(Roll());
        foreach (var i in Enumerable.Range(0, 4)) Alongside(Pass(i));
        return Task.CompletedTask;
    }

    static void Laugh(Item grandpa)
    {
        grandpa.Play(Effects.Giggle, speed: 0.7f);
        grandpa.Squash(0.3f);
    }

    static async Task Dance(Item grandpa)
    {
        while (true) await grandpa.Hop(30, 0.6f);
    }

    /// <summary>What doesn't lie in the cart is in the air all the time.</summary>
    void Toss()
    {
        foreach (var fruit in Dish.Children.OfType<Item>()) fruit.HasShadow = false;
        foreach (var (i, (fruit, (_, _, y, _))) in Treats.Zip(rolling).Index())
            if (y > 0) Alongside(Fly(fruit, 0.55f + 0.05f * i));

        async Task Fly(Item fruit, float seconds)
        {
            while (fruit.Parent == Dish) await fruit.Hop(80, seconds);
        }
    }

    protected override Tasting Taste(Thing treat) => new Catching(Treats, Effects.Boing) { IsLarge = true };

    async Task Roll()
    {
        await Dish.MoveTo(130, -130, 0.9f, ease: Ease.Back);
        while (true) await Dish.Hop(22, 0.45f);
    }

    /// <summary>Bushes fly past.</summary>
    async Task Pass(int number)
    {
        const float seconds = 1.8f, far = 1200, slope = 0.158f;
        var bush = new Image(this, Garden.Bush, width: 230 + 50 * number, order: Layers.Friends - 1) { LetsPressesThrough = true, IsVisible = false };
        await After(seconds * number / 4);
        for (bush.IsVisible = true; ;)
        {
            bush.Position = new(-far, -290 - slope * far);
            await bush.MoveTo(far, -290 + slope * far, seconds, ease: Ease.Linear);
        }
    }

    /// <summary>The wheelbarrow tips towards an open mouth.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var (side, level) = (MathF.Sign(friend.Place.X), isRolling ? Steep : 0);
        Play(Effects.Squeak, speed: 0.7f);
        Dish.TurnTo(level - 5 * side, 0.3f);
        await mouthful.BounceTo(friend);             // off a beard
        Dish.TurnTo(level, 0.3f);
    }

    /// <summary>
    /// And it all begins anew: two babies jump onto their grandpas' heads. Pop, out fly the dummies, into the friends' mouths, and those sleep, but not for
    /// long: something comes rolling.
    /// </summary>
    protected internal override Task LastBite()
    {
        Alongside(LetBabiesIn());
        return After(1.3f);
    }

    Task LetBabiesIn() =>
        InARow(grandpas.Zip([Sweets.Blueberry, Vegetables.Pea], Friends), 0.3f, async trio =>
        {
            var (grandpa, food, friend) = trio;
            var baby = new Image(Dish, Person(food, 0), grandpa.Position.X, 60, 150, order: 2) { IsVisible = false };
            await baby.PopUp();
            Play(Effects.Giggle, speed: 1.6f);
            baby.PutOn(grandpa);
            await baby.JumpTo(new(0, 0.36f * grandpa.Height + 22), 150, 0.5f);
            grandpa.Squash(0.2f);
            await After(0.15f);
            Play(Effects.Pop);
            baby.Picture = Person(food, 4);
            baby.Hop(60);
            await Quiet(friend, from: baby);
        });

    /// <summary>The oldest of all rolls along, and he is full of fruit.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var (look, filling) = afters.InTurn(time);
        Play(Effects.Whee, speed: 0.7f);
        Treat!.MoveTo(489, 112, 0.6f, ease: Ease.Back, scale: 0.52f);             // the wheelbarrow is seen whole behind it, further up the hill
        var dish = Serve(this, look, filling, 10, -530, look.WidthIn(1080, 560), order: 10);
        dish.Turn = Steep / 2;
        return dish;
    }

    async Task Quiet(Character friend, Image from)
    {
        var dummy = new Image(friend, Pictures.Dummy, width: 125, order: 3) { Position = friend.ToLocal(from.Place), IsOnTop = true };
        friend.OpenMouth(0.45f);
        await dummy.JumpTo(friend.ToLocal(friend.Mouth), 200, 0.45f, turn: 720);
        dummy.IsOnTop = false;
        friend.Sleep();
        Play(Effects.Snore);
        await friend.Squash(0.06f, 0.5f);
        new Band(friend, Palette.Pink, 20, order: 2) { LetsPressesThrough = true }.Lie(new(-80, -88), new(0, -150), new(80, -88));
        dummy.MoveTo(0, -140, 0.3f, ease: Ease.Back);        // there is something to eat
        friend.Cheer(3);
    }
}
