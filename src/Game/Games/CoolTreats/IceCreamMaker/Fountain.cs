namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>All has been eaten, but the machine isn't empty: whoever touches it pulls its lever.</summary>
sealed class Fountain : Thing
{
    const float Wide = 560;
    const int Rounds = 5, Served = 3;
    readonly Image lever;

    public Fountain(Game game) : base(game)
    {
        IsVisible = false;
        _ = new Image(this, Interface.Shadow, 0, -376, Wide, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Machine, width: Wide);
        _ = new Image(this, Vessels.EggCupBack, 0, -200, 230, order: 1);
        Ice = new(this, 0, -140, order: 2) { Scale = new(0.85f) };
        _ = new Image(this, Vessels.EggCupFront, 0, -200, 230, order: 3);
        lever = new(this, Appliances.CreamMachineLever, 234, 228, 260, order: 3);
    }

    SoftIce Ice { get; }

    /// <summary>Its cup is more than half full from the start.</summary>
    public Task Enter(Palette colour)
    {
        for (var round = 1; round <= Served; round++) Ice.Wind((round - 0.01f) / Rounds, colour);
        return this.DropIn();
    }

    public void Pull()
    {
        Play(Effects.Lever);
        lever.Turn = -85;
        lever.TurnTo(0, 0.8f, ease: Ease.Back);
        this.Shake(5, 0.6f);
    }

    /// <summary>What is left of it is for the cup.</summary>
    public async Task FillUp(Palette colour)
    {
        Pull();
        await Ice.Wind((float)Served / Rounds, 1, colour);
        await Ice.Curl();
    }
}
