namespace Pipkin.Games.Desserts.Donut;

/// <summary>Whatever is thrown goes by way of the cat's head: it might be a ball.</summary>
sealed record Headed(Character Cat, Flow Then) : Flow
{
    internal override async Task Run(Image item, Vessel into, Content content)
    {
        await item.JumpTo(item.Parent!.ToLocal(Cat.ToScene(0, 0.5f * Cat.Extent.Y) + new Vector2(0, item.Extent.Y)), 50, 0.35f);
        Cat.Scene.Speaker.Play(Effects.Boing);
        Alongside(Cat.Squash(0.1f));
        await Then.Run(item, into, content);
    }
}
