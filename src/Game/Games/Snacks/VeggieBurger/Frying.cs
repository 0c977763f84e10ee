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
    readonly Turner Turner;

    public Frying(VeggieBurgerGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -370, -240);
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 330, -200);
        Patties = new(this, [.. kinds.Select(static kind => Of(Mains.PattyVeggie, kind))]);
        Patties.Choices[^1].Lock();
        Turner = new(this, 240, -360);
        Wait(Stove, Oil, Turner);
    }

    static Picture Of(Drawing patty, Palette kind) => patty.Recoloured(Palette.Lettuce, kind);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 210));
        Alongside(Game.Guest.SlideTo(x: 620));
        await Stove.Enter();
        await Stove.TurnedOn();
        await Portion.OneByOne(Oil);
        var choice = await Patties.ChooseOpen(Game.App);
        Game.Stored.Set("Petty", 2);
        game.Patty = kinds[choice.Index];
        var patty = new Food(this, choice.Picture, 0, 0, 260) { Position = ToLocal(choice.Place), Looks = [Of(Mains.PattyVeggieHalf, game.Patty)] };
        await patty.JumpOnto(Pan.Bottom, 0, 10);
        Alongside(game.Holiday.OpenParasol());
        await Pan.Cook(patty);
        Alongside(Turner.Enter());
        await Turner.Flips(Pan, patty, Mains.PattyVeggieCooked);
        await Fetch(560, -300);
        await Turner.Lifts(Pan, patty, Dish, 0, 46);
        Cheer(Dish);
        await Stove.TurnedOff();
        await Leave(Turner, Stove);
        await Dish.SlideTo(x: 0);
        await Next();
        patty.Remove();                              // the next table brings it, ready to be laid
    }
}
