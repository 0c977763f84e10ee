namespace Pipkin.Kit;

/// <summary>A coin or a note.</summary>
public sealed record Money(Picture Picture, int Value, float Width, Sound Noise)
{
    public static readonly Money[] Coins = [Coin(Interface.Coin1, 1), Coin(Interface.Coin2, 2), Coin(Interface.Coin5, 5), Coin(Interface.Coin10, 10)];
    public static readonly Money[] Notes = [Note(Interface.Note1, 20), Note(Interface.Note2, 50), Note(Interface.Note3, 100), Note(Interface.Note4, 200)];

    static Money Coin(Picture picture, int value) => new(picture, value, 110, Effects.Coin);
    static Money Note(Picture picture, int value) => new(picture, value, 185, Effects.Page);
}
