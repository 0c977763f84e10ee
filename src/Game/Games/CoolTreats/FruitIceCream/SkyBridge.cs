namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A rainbow between two clouds, with things to choose from on top of it.</summary>
static class SkyBridge
{
    const float Wide = 920, Apart = 205, Size = 142;

    public static TrayLook For(int count) => new(Pictures.SkyBridge, Wide, new(-150, 300), new(-150, 900), Size,
        [.. TrayLook.Row(count, Apart).Select(static place => place with { Y = 64 + Size / 2 - 310 * place.X * place.X / (Wide * Wide) })]) { Noise = Effects.Sparkle };
}
