namespace Pipkin.Kit;

/// <summary>A board with its knife: what is laid on it is cut to pieces, and they go into their bowl.</summary>
public sealed class KnifeBoard : Item
{
    /// <param name="knifeX">Where the knife lies, on the same table.</param>
    public KnifeBoard(Thing parent, float x, float y, float width, float knifeX, float knifeY) : base(parent, Vessels.CuttingBoard, x, y, width) =>
        Knife = new(parent, Craft.Cutting, knifeX, knifeY);

    public Tool Knife { get; }

    /// <summary>It jumps onto the board, and the child cuts it as often as it has looks, and puts it into the bowl.</summary>
    /// <param name="each">Told after each cut.</param>
    public async Task Cuts(Food food, Vessel bowl, Sound name, Action? each = null)
    {
        Scene.Speaker.Say(name);
        await food.JumpOnto(this, 0, 0.3f * food.Height, height: 160);
        await Knife.WorkOn(food, each);
        await bowl.Takes(food, Voices.PutItIn);
    }

    /// <summary>All is cut: board and knife leave, and the full bowls come to the middle.</summary>
    public async Task MakeRoomFor(params Vessel[] bowls)
    {
        const float apart = 340, scale = 1.15f;
        Alongside(Knife.Leave());
        Alongside(this.Leave());
        for (var i = 0; i < bowls.Length; i++)
        {
            Alongside(bowls[i].ScaleTo(scale * 290 / bowls[i].Width));
            Alongside(bowls[i].MoveTo((i - (bowls.Length - 1) / 2f) * apart, -230));
        }
        await After(0.5f);
        foreach (var bowl in bowls) (Scene as Game)?.Celebration.Burst(bowl.Place, 10);
    }
}
