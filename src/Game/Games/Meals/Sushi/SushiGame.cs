namespace Pipkin.Games.Meals.Sushi;

/// <summary>Sushi is rolled, and the panda rolls himself up too.</summary>
public sealed class SushiGame : Game
{
    LuckyCat? cat;                                   // on the counter from the till on

    public SushiGame(App app) : base(app, Backgrounds.SushiBar, Faces.Panda, Vessels.PlateLongTeal, 1000)
    {
        PandaRoll = new(Guest);
        Pieces = [.. Enumerable.Range(0, 4).Select(_ => new Piece(this) { IsVisible = false })];
        Treat = Dish;
    }

    internal PandaRoll PandaRoll { get; }
    internal Piece[] Pieces { get; }
    protected override Picture Lid => Pictures.Lantern;
    public override string EventName => "Sushi";
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.Fan, Width = 270 };

    protected override Panel[] LayTables()
    {
        var payment = new Payment(this, Faces.Penguin, Sweets.Plum) { Taking = (_, _) => cat!.Lean() };
        cat = new(payment, this);
        return
        [
            new Cooking(this), new Cutting(this), new Rolling(this),
            new Slicing(this) { IsFollowedByBreak = false }, new Decorating(this) { IsFollowedByBreak = false }, new PlateChoice(this),
            new Eating(this) { IsFollowedByBreak = false }, payment,
        ];
    }

    /// <summary>The rolled bamboo mat carries it in.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Shuffle);
        await thing.RideIn(Pictures.MatRolled, width: 360);
    }

    protected override void Taken(Thing thing) => Play(Effects.Page);

    /// <summary>What lies on a piece goes first.</summary>
    protected override Tasting Taste(Thing treat)
    {
        foreach (var piece in Pieces)
        {
            piece.Topping.PutOn(Dish);
            piece.Topping.Order = piece.Order + 1;
        }
        return new Nibbling(treat, [.. Pieces, .. Pieces.Select(static piece => piece.Topping)], crumb: null, isLoose: true);
    }

    /// <summary>Once more, for all who have missed it, and over to the other side of the dish.</summary>
    protected override async Task Finale()
    {
        Alongside(cat!.RollAfter());
        await PandaRoll.RollUp(to: 480);
        await PandaRoll.Unroll();
    }

    /// <summary>What is round rolls.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend) => mouthful.JumpTo(friend.ToLocal(friend.Mouth), 60, 0.6f, turn: 720);

    /// <summary>It is as light as paper, and sails away.</summary>
    protected internal override async Task Uncover(Image cover)
    {
        cover.Wobble(12, 0.9f);
        await cover.MoveTo(cover.Position + new Vector2(-200, 1200), 0.9f, ease: Ease.In);
    }

    /// <summary>One more sushi lies on the plate, larger than all others. Pipkin opens his mouth, and it is a panda again.</summary>
    protected internal override async Task LastBite()
    {
        var place = Guest.Position;
        await PandaRoll.RollUp(to: 0);
        var counter = Guest.Position.Y;
        Guest.Order = Layers.Controls - 3;
        await Guest.MoveTo(0, Dish.Position.Y + 150, 0.3f, ease: Ease.In);
        Play(Effects.DropPlate);
        Pipkin.OpenMouth(1.1f);
        Pipkin.Dodge(240);
        await After(0.7f);
        await Guest.MoveTo(0, counter, 0.25f);       // from there he is behind it again
        Guest.Order = Layers.Friends;
        await PandaRoll.Unroll();
        await Guest.JumpTo(place, 60, 0.4f);
    }
}
