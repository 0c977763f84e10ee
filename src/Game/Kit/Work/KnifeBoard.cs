namespace Pipkin.Kit;

/// <summary>A board with its knife: what is laid on it is cut to pieces, and they go into their bowl.</summary>
public sealed class KnifeBoard : Item
{
    /// <param name="knifeX">Where the knife lies, on the same table.</param>
    public KnifeBoard(Thing parent, float x, float y, float width, float knifeX, float knifeY) : base(parent, Vessels.CuttingBoard, x, y, width) =>
        Knife = new(parent, Craft.Cutting, knifeX, knifeY);

    public Tool Knife { get; }

    /// <summary>Onto the board with it, as many cuts as it has looks, and into the bowl.</summary>
    /// <param name="each">Told after each cut.</param>
    public async Task Cuts(Food food, Vessel bowl, Sound name, Action? each = null)
    {
        await food.DroppedOn(this).Saying(name);
        await food.JumpOnto(this, 0, 0.3f * food.Height, height: 60);
        await Knife.WorkOn(food, each);
        await bowl.Takes(food, Voices.PutItIn);
    }
}
