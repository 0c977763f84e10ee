namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>The soft cheese of a pizza: what is pressed on sinks in, and the dent closes slowly when it is gone.</summary>
sealed class Cheese(Item pizza)
{
    readonly Mask surface = new(pizza, Mains.PizzaCheeseMelted, width: pizza.Width, order: 1);

    public Picture Shape { set => surface.Shape = value; }

    public void Take(Image topping) => _ = new Dent(surface, topping);

    sealed class Dent : Image
    {
        const float Wide = 1.3f, Closing = 1.2f;
        readonly Image topping;

        public Dent(Thing surface, Image topping) : base(surface, Pictures.Dent, topping.Position.X, topping.Position.Y, Wide * topping.Width) =>
            (this.topping, LetsPressesThrough) = (topping, true);

        protected override void Advance(float seconds)
        {
            if (topping.Position != Position) Opacity -= seconds / Closing;
            if (Opacity <= 0) Remove();
        }
    }
}
