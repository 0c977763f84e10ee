namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>An egg waits over the bowl until a tap opens it.</summary>
sealed record TappedOpen : Flow
{
    internal override async Task Run(Image egg, Vessel bowl, Content content)
    {
        Alongside(egg.TurnTo(0, 0.3f));
        await egg.MoveToPlace(bowl.ToScene(content.Position.X, bowl.Extent.Y) + new Vector2(0, 1.1f * egg.Height), 0.3f);
        await egg.Pressed().Saying(Voices.OpenIt);
        bowl.Scene.Speaker.Play(Effects.EggTap);
        egg.Picture = Pantry.EggWhiteCrack;
        await egg.Squash();
        await Cracked.Open(egg, bowl, content);
    }
}
