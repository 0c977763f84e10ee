namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>All has been eaten, but the machine isn't empty: it has made the same cone again, as high as itself, and whoever touches it pulls its lever.</summary>
sealed class Fountain : Thing
{
    const float Wide = 560;
    readonly Image lever;

    public Fountain(Game game) : base(game)
    {
        IsVisible = false;
        _ = new Image(this, Interface.Shadow, 0, -376, Wide, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Machine, width: Wide);
        lever = new(this, Appliances.CreamMachineLever, 234, 228, 260, order: 3);
    }

    public Task Enter(Cone cone)
    {
        cone.PutOn(this, 0, -25);
        (cone.Scale, cone.Order) = (new(1.08f), 4);
        cone.Heal();
        return this.DropIn();
    }

    public void Pull()
    {
        Play(Effects.Lever);
        lever.Turn = -85;
        lever.TurnTo(0, 0.8f, ease: Ease.Back);
        this.Shake(5, 0.6f);
    }
}
