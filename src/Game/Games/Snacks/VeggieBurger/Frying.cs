namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>The child chooses a patty, and fries it on both sides.</summary>
sealed class Frying : Panel
{
    /// <summary>Peas, carrots, beetroot or corn.</summary>
    static readonly Palette[] kinds = [Palette.Lettuce, Palette.Orange, Palette.Berry, Palette.Butter];
    readonly VeggieBurgerGame game;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil;
    readonly Tray Patties;
    readonly Item RawPlate;
    readonly Food Patty;
    readonly Turner Turner;

    public Frying(VeggieBurgerGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -370, -240) { Colour = Palette.Leaf };
        Stove.Measure(40, 100);
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 330, -200);
        Patties = new(this, [.. kinds.Select(static kind => Of(Mains.PattyVeggie, kind))], VeggieBurgerGame.Sunflowers(kinds.Length));
        Patties.Lock(last: 1);
        RawPlate = new(this, Vessels.PlateBlue, 400, -330, 420);
        Patty = new(RawPlate, Mains.PattyVeggie, 0, 40, 260);
        Turner = new(this, 240, -360);
        ComeLater(Stove, Oil, RawPlate, Turner);
    }

    static Picture Of(Drawing patty, Palette kind) => patty.Recoloured(Palette.Lettuce, kind);

    protected override async Task Steps()
    {
        Stand(pipkin: 210, guest: 620);
        await Stove.Enter();
        await Stove.TurnedOn();
        Stove.StaysInReach();
        await Portion.OneByOne(Oil);
        await using (await Patties.TryOn(Bring)) await Patty.DroppedOn(Pan).Saying(Voices.FryIt);
        await Patty.JumpOnto(Pan.Bottom, 0, 10);
        Alongside(RawPlate.Leave());
        Alongside(game.Holiday.OpenParasol());
        await Pan.Cook(Patty);
        Alongside(Turner.Enter());
        await Turner.Flips(Pan, Patty, Of(Mains.PattyVeggieCooked, game.Patty));
        Cheer(Pan);
        await Next();                                // the next table brings the patty, ready to be laid
    }

    Task Bring(TrayChoice choice)
    {
        Game.Stored.Set("Petty", 2);
        game.Patty = kinds[choice.Index];
        (Patty.Picture, Patty.Looks) = (choice.Picture, [Of(Mains.PattyVeggieHalf, game.Patty)]);
        return RawPlate.PopUpAnew();
    }
}
