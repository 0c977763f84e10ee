namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>A small plate with something that the sandwich would love to wear.</summary>
sealed class Helping : Item
{
    readonly Item food;
    readonly Sound name;
    readonly Image[] finery;

    public Helping(Panel panel, Picture plate, Picture food, Sound name, Image[] finery, float x, float y, float width = 150) : base(panel, plate, x, y, 300)
    {
        var height = width * food.Size.Y / food.Size.X;
        (this.food, this.name, this.finery) = (new(this, food, 0, 10 + 0.4f * height, width), name, finery);
    }

    public async Task GoesOn(Beauty sandwich)
    {
        await food.DroppedOn(sandwich).Saying(name);
        food.IsVisible = false;
        await sandwich.TryOn(finery);
    }
}
