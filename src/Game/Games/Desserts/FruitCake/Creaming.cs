namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>
/// The cake is the middle of a merry-go-round, and everybody rides round it on fruit. Both layers come by balloon, and as long as the child holds the cream knife it
/// turns.
/// </summary>
sealed class Creaming(FruitCakeGame game) : Panel<FruitCakeGame>(game)
{
    /// <summary>It was baked in, and looks out all round.</summary>
    static Picture WithFruit(Picture sponge)
    {
        var wide = sponge.Size.X;
        (Picture Fruit, float X, float Y)[] pieces = [(Sweets.Strawberry, -0.34f, -0.13f), (Sweets.KiwiSlice, -0.18f, -0.2f), (Sweets.Blueberry, 0, -0.23f),
            (Sweets.OrangeSlice, 0.18f, -0.2f), (Sweets.Raspberry, 0.34f, -0.13f)];
        return new Collage(sponge.Name, sponge.Size, [(sponge, 0, 0, wide), .. pieces.Select(piece => (piece.Fruit, piece.X * wide, piece.Y * wide, 0.14f * wide))]);
    }

    (Image, Image, Image) Hang(Picture sponge, float width, Picture icing)
    {
        var cake = new Image(this, WithFruit(sponge), 700, 60, width, order: 3) { IsVisible = false };
        var cream = new Image(cake, icing, width: width, order: 1) { Fill = 0, FillFrom = FillFrom.Left, IsSoft = true, LetsPressesThrough = true };
        return (cake, cream, new(cake, Garden.Balloon, 0, 0.18f * width + 190, 150, order: 2));
    }

    /// <summary>On the next table the rides are all round.</summary>
    protected internal override void TidyUp()
    {
        Game.Pipkin.IsVisible = Game.Guest.IsVisible = false;
        Game.Parrot.IsVisible = true;
    }

    protected override async Task Steps()
    {
        (Image Cake, Image Cream, Image Balloon)[] layers = [Hang(Sweets.CakeSpongeChocolate, 460, Sweets.CakeIcingPink), Hang(Sweets.CakeSpongePlain, 330, Sweets.CakeIcingWhite)];
        var carousel = new Carousel(this, 0, -300, hasRoof: true);
        var knife = new Item(this, Pictures.CreamKnife, 300, -380, 150, order: 6) { Lies = Item.Lying };
        var bar = new ProgressBar(this, 0, -488, width: 480);
        ComeLater(knife);
        Game.Parrot.IsVisible = false;
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) Alongside(carousel.TakeOn(friend));
        Allow(OneOf<Thing>([carousel, .. carousel.Cups]).HeldFor(float.PositiveInfinity, doing: Turns(1.5f)).TakesBack(), static () => { });
        await Fetch(0, -240);
        var height = 250f;
        foreach (var (cake, cream, balloon) in layers)
        {
            await cake.DropIn();
            var place = new Around(Dish, height - cake.Extent.Y, new(340, 400), order: -1);      // its foot will stand there, and the hand leads there
            await cake.DroppedOn(place).Saying(Voices.PutItIn);
            place.Remove();
            await cake.JumpOnto(Dish, 0, height);
            cake.Order = (int)height;
            balloon.PutOn(this);
            balloon.MoveTo(balloon.Position + new Vector2(60, 1100), 2, ease: Ease.In);
            Cheer(Dish);
            var (seconds, pace) = cake == layers[0].Cake ? (3.3f, 1.5f) : (2.2f, -3);      // the other way round it goes faster
            await Spread(cake, cream, seconds, pace);
            height += 0.42f * cake.Width;
        }
        await Next();

        Action<bool> Turns(float pace) => isHeld => carousel.Pace = isHeld ? pace : 0;

        // The knife goes along with the edge of the cream.
        async Task Spread(Image cake, Image cream, float seconds, float pace)
        {
            bar.Part = 0;
            knife.Picture = cake == layers[0].Cake ? Pictures.CreamKnife.Recoloured(Palette.Cream, Palette.Pink) : Pictures.CreamKnife;
            bar.Show();
            await knife.Enter();
            await knife.DroppedOn(cake).Saying(Voices.SpreadIt);
            await knife.MoveToPlace(Edge(0), 0.15f);
            var (way, around) = (seconds * MathF.Abs(pace), new Around(this, 50, new(500, 390), order: 5));
            var turning = OneOf<Thing>([around, knife]).HeldFor(float.PositiveInfinity, doing: Turns(pace), round: new(190, 0));
            using (Allow(turning.Saying(Voices.SpreadIt), static () => { }))
                await carousel.Goes(way, Cover);
            around.Remove();
            carousel.Pace = 0;
            bar.Hide();
            knife.Leave();

            void Cover(float part) => (bar.Part, cream.Fill, knife.Position) = (part, part, ToLocal(Edge(part)));
            Vector2 Edge(float part) => cake.ToScene((part - 0.5f) * cake.Width, 60);
        }
    }
}
