namespace Pipkin.Kit;

/// <summary>How something gets into a vessel, once the child has carried it there. It has done its part when the first of it is in: the rest follows.</summary>
public abstract record Flow
{
    /// <param name="content">What rises, or comes to lie, in the vessel.</param>
    internal abstract Task Run(Image item, Vessel into, Content content);
}

/// <summary>Shaken upside down: salt, pepper, herbs.</summary>
public sealed record Shaken(Picture Grains, int Times = 4) : Flow
{
    internal override async Task Run(Image item, Vessel into, Content content)
    {
        var (side, lip) = into.RoomFor(item);
        var over = lip + new Vector2(side * 40, item.FullScale.Y * item.Extent.Y);
        item.TurnTo(160, 0.3f);
        await item.MoveToPlace(over, 0.3f);
        Alongside(content.Rise(0.25f * Times));
        Alongside(item.ShakeOut(into, Grains, Times, _ => over));
        await After(0.2f);
    }
}

/// <summary>Tips over, and pieces tumble out.</summary>
public sealed record Pieces(params Picture[] Looks) : Flow
{
    internal override Task Run(Image item, Vessel into, Content content) => item.TipOnto(content, Looks);
}

/// <summary>Goes in whole, and stays as it is: butter, a bone, a leaf.</summary>
public sealed record Whole : Flow
{
    internal override async Task Run(Image item, Vessel into, Content content)
    {
        await item.MoveToPlace(into.RoomFor(item).Place, 0.25f);
        await item.MoveToPlace(content.Place, 0.2f, ease: Ease.In);
        into.Play(Effects.ButterPlop);
        item.IsVisible = false;
        content.Stand();
        content.Squash(0.25f);
    }
}
