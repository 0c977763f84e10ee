namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>
/// The child chooses what the jelly tastes of, sends that over the rink into a hole in the ice like a curling stone, and puts a lid on it. Led round on that, the
/// penguin stirs all that is below him.
/// </summary>
sealed class Blending(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    const float Wide = 1020, Rim = 0.19f * Wide, Rounds = 4;
    static readonly Ware hole = new(Pictures.HoleBack, Pictures.HoleFront, Pictures.HoleFill) { Surface = (0, 0.155f, 0.765f), Floor = -0.12f };
    /// <summary>Nobody has a tap in a cave of ice.</summary>
    static readonly Ingredient melted = Ingredient.Water with { Packet = Pictures.MeltBucket, Width = 270, Emptied = null };
    /// <summary>Where fruit is seen through the lid.</summary>
    static readonly Vector2[] swimming = [new(-240, 14), new(-140, -28), new(-50, 34), new(62, -34), new(152, 32), new(244, -2)];

    /// <summary>From so near that there is hardly anything but ice.</summary>
    static readonly View rink = new(140, new(1.2f, 1.75f), 0.95f);

    protected internal override View View { get; } = new(112, new(1, 1.5f), 0.95f);

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, hole, 110, -290, Wide) { HasShadow = false, IsLoose = false };
        var sugar = new Portion(this, Ingredient.Sugar, bowl, 610, -370, order: 2);
        var water = new Portion(this, melted, bowl, 800, -310, order: 2);
        var fruits = new Tray(this, [.. Flavour.All.Select(static flavour => flavour.Fruit)], Frost.OnRink(Flavour.All.Length)) { Chosen = Choose };
        var ice = new Item(this, Pictures.Rink, 495, -330, 0.86f * Wide, order: 2);
        Portion[] bowls = [.. Flavour.All.Select(flavour =>
            new Portion(this, FruitBowl.Of(flavour.Piece, flavour.Name) with { Heap = (flavour.Piece.Heaped(), 0.62f) }, bowl, 705, -255, order: 2))];
        var (thrown, coming) = (0, Task.CompletedTask);
        sugar.Gives = Throw;
        water.Gives = async jug =>
        {
            Alongside(Drown());
            await Throw(jug);
            for (var i = 0; i < 5; i++) Alongside(bowl.Heap(Game.Flavour.Piece, 0.32f).Rise(0.5f));         // now it swims
        };
        ComeLater([bowl, .. bowls, sugar, water, ice]);
        Game.House.StandBehind(this);
        Stand(pipkin: 690);
        await bowl.Enter();
        await Curl(fruits, bowls, bowl);
        await Enter(sugar, water);
        await Portion.GoIn(sugar, water);
        await coming;
        await ice.DroppedOn(bowl).Saying(Voices.CloseIt);
        await bowl.ShutWith(ice, bowl, Rim);
        bowl.Inside.IsVisible = false;               // nothing looks out behind the lid
        ice.Picture = Pictures.Rink.Recoloured(Palette.Sky, Game.Flavour.Colour);       // what is below glows through it
        await Skate(bowl, ice);
        await Next(bowl);
        Game.House.Skater.IsVisible = true;

        // The hole glows in its colour already, and so does what melts in there.
        void Choose(int kind)
        {
            Game.Say((Game.Flavour = Flavour.All[kind]).Name);
            bowl.Ware = hole with { Back = Pictures.HoleBack.Recoloured(Palette.Sky, Game.Flavour.Colour) };
            water.Placed.Picture = Pictures.HoleFill.Recoloured(Palette.Sky, Game.Flavour.Colour);
        }

        // As soon as that is in there, heaps are below it: they would look out behind it.
        async Task Drown()
        {
            await Until(() => water.Placed.Opacity > 0);
            foreach (var heap in bowl.Contents.Where(static content => content.Floats).ToArray()) heap.Opacity = 0;
        }

        // As soon as the last one flies there is room for the lid.
        Task Throw(Portion portion)
        {
            if (++thrown == 2) coming = ice.Enter();
            return Game.House.ThrowIn(portion);
        }
    }

    /// <summary>A push towards the bowl, and it slides on with somebody on it, bumps into that, and hops in.</summary>
    async Task Curl(Tray fruits, Portion[] stones, Vessel bowl)
    {
        foreach (var one in stones) _ = new Image(one, Pictures.IceBlock, 0, -0.35f * one.Extent.Y, 1.3f * one.Width, order: -1) { LetsPressesThrough = true };
        await using (await fruits.TryOn(choice =>
        {
            ComeLater(stones);
            return stones[choice.Index].PopUp();
        }))
            await OneOf(stones.Where(static one => one.IsVisible)).Flung(new(-150, 0)).Saying(Voices.PutItIn);
        var (stone, hasArrived) = (stones.First(static one => one.IsVisible), false);
        Play(Effects.WhooshOut);
        Alongside(Game.House.RideOn(stone, new(0, 0.8f * stone.Extent.Y), () => hasArrived));
        await stone.MoveTo(MathF.Min(stone.Position.X, bowl.Position.X + 0.5f * Wide), -300, 0.3f, ease: Ease.In);
        hasArrived = true;
        foreach (var block in stone.Children.OfType<Image>().Where(static part => part.Picture == Pictures.IceBlock).ToArray()) block.Remove();
        Game.Shatter(stone.Place);
        bowl.Wobble(8, 0.6f);
        Alongside(stone.Plunge(height: 260, seconds: 0.5f));
    }

    async Task Skate(Vessel bowl, Item ice)
    {
        var (reach, smooth, done, isStill) = (new Vector2(0.36f * Wide, 38), bowl.Fill(Game.Flavour.Colour), 0f, true);
        ice.IsLoose = Game.House.Skater.IsVisible = false;
        Look(rink);
        Game.House.Freezer.SlideTo(-800);            // the rink needs its room
        bowl.ScaleTo(1.2f, 0.5f);
        bowl.MoveTo(40, -300, 0.5f);
        var fruit = Game.Flavour.Piece;
        Image[] below = [.. swimming.Select(place =>
            new Image(ice, fruit, place.X, place.Y, fruit.WidthIn(125)) { Turn = place.X / 5, Opacity = 0.7f, LetsPressesThrough = true })];
        var skater = new Skater(ice, new(0, 10), reach, 345, () => isStill && done < 1) { LetsPressesThrough = true, IsLed = true };
        await bowl.HeldFor(3, filling: part =>
        {
            bowl.Stir(360 * Rounds * (part - done));
            bowl.Mix(done = part, [smooth], skater);
            foreach (var piece in below) piece.Opacity = 0.7f * (1 - part);
        }, doing: isHeld => isStill = !isHeld, round: reach).Saying(Voices.MixIt);
    }
}
