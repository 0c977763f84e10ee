namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Chicken in a fiery marinade, grilled between the tents, for a panda who says that nothing is too hot for him.</summary>
public sealed class BarbecueGame : Game
{
    internal static readonly Palette Fiery = Palette.Orange;
    // A leaf looks out on every side of the chicken.
    static readonly (float X, float Y, float Turn)[] bed = [(0, 110, 0), (-265, 85, 65), (265, 85, -65), (-110, 20, 140), (130, 20, -140)];

    public BarbecueGame(App app) : base(app, Backgrounds.ForestClearing, Faces.Panda, Vessels.PlatterTeal, 860)
    {
        foreach (var (x, y, turn) in bed) _ = new Image(Dish, Vegetables.LettuceLeaf, x, y, 240) { Turn = turn, Scale = new(1, 0.8f), LetsPressesThrough = true };
        Breasts = [new(Dish), new(Dish)];
    }

    internal Breast[] Breasts { get; }
    /// <summary>The marinade, and later the chicken in it.</summary>
    internal Vessel Bowl { get; set; } = null!;
    /// <summary>What the child chose to drink.</summary>
    internal Vessel Glass { get; set; } = null!;
    internal Content Drink { get; set; } = null!;
    /// <summary>A drink? Not for the panda. But behind his back there is a straw for each that was poured.</summary>
    internal List<Image> Straws { get; } = [];

    /// <summary>Who camps here has brought one, and it cuts a neat pattern.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.Racket, Width = 200, Noise = Effects.Twang };

    protected internal override int AtOnce => 2;
    protected override Palette Crumb => Palette.White;
    protected override Picture Lid => Pictures.Tent;
    public override string EventName => "Bar BQ";
    protected override Panel[] LayTables() => [new Blending(this), new Marinating(this), new Grilling(this), new Serving(this), new Eating(this)];

    /// <summary>It skips in as if the table were red-hot. Not hot at all, says the panda.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 4, height: 80, each: _ => Play(Effects.Squeak));
        Guest.ShakeHead();
    }

    protected override void Taken(Thing thing) => Play(Effects.Sigh);

    protected override Tasting Taste(Thing treat) => new Feast(Guest, Pipkin, Glass, Dish, Tasting.Of(Dish, Crumb));

    /// <summary>The panda still says that nothing is too hot for him, and the drink stands ready. The others have what he leaves.</summary>
    sealed class Feast(Character bold, Character cook, Vessel glass, Thing dish, Tasting chicken) : Tasting
    {
        readonly Sipping drink = new(glass);
        bool isWarned;

        public override bool IsOver => chicken.IsOver && drink.IsOver;

        public override async Task Give(Character friend, Vector2? near)
        {
            var isEaten = dish.Children.OfType<Bites>().All(heap => heap.Nearest(friend.Place) is null);
            await (isEaten ? drink : chicken).Give(friend, near);
            if (friend != bold || isWarned) return;
            isWarned = true;
            var heat = new Heat(friend);
            var marshmallow = new Marshmallow(friend, -190, -40);
            Alongside(Roast(marshmallow, near: friend));
            await heat.Climb();
            Alongside(heat.Sink());
            await drink.Give(friend, near);
        }

        /// <summary>Hot air comes out of these ears.</summary>
        async Task Roast(Marshmallow marshmallow, Character near)
        {
            await marshmallow.PopUp();
            for (var shade = 0; shade < 2; shade++)
            {
                await After(0.9f);
                marshmallow.Roast();
            }
            await After(0.8f);
            await marshmallow.GoTo(cook);
        }
    }

    /// <summary>Nobody knows how a tent folds, but this one does.</summary>
    protected internal override async Task Uncover(Image cover)
    {
        Play(Effects.Page);
        await cover.ScaleTo(cover.Scale * new Vector2(0.15f, 1.1f), 0.3f, ease: Ease.Back);
        Play(Effects.WhooshOut);
        await cover.MoveTo(cover.Position + new Vector2(0, 1300), 0.4f, ease: Ease.In);
    }

    /// <summary>Not hot at all, says the panda, and then he has to burp.</summary>
    protected internal override async Task LastBite()
    {
        Guest.HoldBreath(0.7f);
        Guest.Shake(10, 0.7f);
        Play(Effects.Kettle);
        await After(0.7f);
        Play(Effects.Burp);
        Guest.OpenMouth(0.9f);
        var flame = new Image(this, Interface.Flame, width: 150, order: Layers.Controls - 2) { Position = Guest.Mouth, Turn = -75, Scale = new(0.2f), LetsPressesThrough = true };
        flame.ScaleTo(2.2f, 0.5f);
        Alongside(Pipkin.Duck());
        await flame.MoveTo(Guest.Mouth - new Vector2(250, 20), 0.5f);
        await flame.ScaleTo(0, 0.3f).AndGone();
        Alongside(Guest.Left.Raise(-20, -70));
        await Guest.Right.Raise(20, -70);
        await After(0.5f);
        Guest.LayDownPaws();
        Pipkin.Cheer(2);
    }
}
