namespace Pipkin.Games.Desserts.Churros;

/// <summary>Two lumps of dough go into the piping bag, and it is tied up.</summary>
sealed class Squeezing : Panel<ChurrosGame>
{
    readonly Vessel Pan;
    readonly Vessel Glass;
    readonly Food[] Lumps;
    readonly Food Bag;
    readonly Image Dough;

    public Squeezing(ChurrosGame game) : base(game)
    {
        Pan = new(this, Ware.Saucepan, -340, -220, 760);
        Lumps = [.. new[] { -85, 80 }.Select(x => new Food(Pan.Inside, Mains.DoughBall, Pan.Middle.X + x, Pan.Middle.Y + 15, 210))];
        Glass = new(this, Ware.Glass, 430, -320, 200) { IsLoose = false };
        Bag = new(Glass.Inside, Pictures.BagOpen, 0, 160, 300, order: 1);
        Dough = new(Bag, Pictures.BagDough, width: Bag.Width, order: 1) { Fill = 0, FillFrom = FillFrom.Bottom, IsSoft = true, Opacity = 0.9f, LetsPressesThrough = true };
        ComeLater(Pan, Glass);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -340, guest: 720);
        await Enter(Pan, Glass);
        await Each(Lumps, left => OneOf(left).DroppedOn(Bag).Saying(Voices.PutItIn).Quietly(left.Count == 1), Swallow, inTurn: true);
        Alongside(Pan.Leave());
        await Glass.SlideTo(x: 0);
        Alongside(Dough.FadeTo(0, 0.3f));
        await Bag.Become(Vessels.PipingBag.Recoloured(Palette.White, Palette.Cream));
        Cheer(Bag);
        Alongside(Game.Dancer.Twirl());
        await Next();
    }

    /// <summary>Down it goes, and the bag gets a belly.</summary>
    async Task Swallow(Food lump)
    {
        lump.PutOn(Bag);
        lump.Order = 2;
        await lump.JumpTo(new(0, 0.36f * Bag.Height), 140, 0.35f);
        Game.Play(Effects.Gulp);
        Alongside(lump.MoveTo(0, 0.3f * Bag.Height, 0.2f));
        await lump.ScaleTo(0, 0.2f);
        lump.IsVisible = false;
        Game.Dancer.Clack();
        Alongside(Dough.FillTo(Dough.Fill + 0.5f, 0.3f));
        await Bag.Squash(0.18f, 0.6f);
    }
}
