namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>A pizza is hung on the easel, and the child makes a face of it, or whatever it likes.</summary>
sealed class Painting : Panel
{
    const int Enough = 9;
    const float Size = 860, Middle = 62, Ledge = -0.326f * Size;
    static readonly Picture[] shapes = [Mains.PizzaBaked, Mains.PizzaHeartBaked, Mains.PizzaSquareBaked, Mains.PizzaStarBaked];
    static readonly Picture[] toppings =
    [
        Vegetables.OliveBlackRing, Vegetables.CapsicumGreenSlice, Mains.SalamiSlice, Vegetables.MushroomSlice,
        Vegetables.ChiliRed, Vegetables.TomatoSlice, Vegetables.BasilLeaf, Vegetables.RedOnionSlice,
    ];
    readonly Item Easel;
    readonly Tray Shapes;
    readonly Stickers Toppings;
    readonly Model Model;

    public Painting(PizzaDecorationGame game) : base(game)
    {
        Easel = new(this, Pictures.Easel, 0, 130, Size);
        Shapes = new(this, shapes, 190, size: 210);
        Model = new(game.Guest, Dish);
        Toppings = new(this, Dish, toppings, -170, -400) { Ledge = (Easel, Ledge), Sticks = Model.Match };
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -660));
        Alongside(Model.Sit(660));
        Dish.Picture = (await Shapes.Choose()).Picture;
        Game.Play(Effects.Correct);
        Dish.PutOn(Easel, 0, Middle);
        Dish.Foot = default;
        await Dish.Enter();
        await Toppings.Decorate(Enough);
        await Model.SeeHerself();
        await Next(withCamera: true);
        await Toppings.Close();
    }
}
