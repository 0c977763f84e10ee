namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Carries something to mix with through the night, and docks at the bowl that calls it.</summary>
sealed class Satellite : Item
{
    const float Wide = 300, Small = 0.62f;
    readonly Image tool;
    readonly Noise noise;

    public Satellite(Panel panel, MixingTool kind, Palette colour, float x, float y)
        : base(panel, Pictures.Satellite.Recoloured(Palette.Teal, colour), x, y, Wide, order: 3)
    {
        HasShadow = false;
        tool = new(this, kind.Picture, width: Small * kind.Width, order: -1);
        tool.Position = new(0, -0.5f * tool.Height);
        noise = new(this, kind.Sound);
    }

    public bool Mixes { set => noise.IsOn = value; }

    /// <summary>Click, and it sits there with its tool in the bowl.</summary>
    public async Task Dock(Vessel bowl)
    {
        TurnTo(0, 0.2f);
        await MoveToPlace(bowl.ToScene(bowl.Middle + new Vector2(0, tool.Height + 60)), 0.3f);
        PutOn(bowl.Inside);
        Order = Layers.Above;
        await MoveTo(bowl.Middle + new Vector2(0, 0.85f * tool.Height), 0.2f, ease: Ease.In);
        Play(Effects.Switch);
        await bowl.Squash(0.08f, 0.3f);
    }
}
