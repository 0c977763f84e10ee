namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>All has been eaten, but the machine isn't empty: it has made the same cone again, as high as itself, and whoever touches it pulls its lever.</summary>
sealed class Fountain : Thing
{
    const float Wide = 560, Down = -85;
    readonly Image lever;
    bool isHeld;

    public Fountain(Game game) : base(game)
    {
        IsVisible = false;
        _ = new Image(this, Interface.Shadow, 0, -376, Wide, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Machine, width: Wide);
        lever = new(this, Appliances.CreamMachineLever, 234, 228, 260, order: 3);
    }

    public Task Enter(Cone cone)
    {
        cone.PutOn(this, 0, 28);
        (cone.Scale, cone.Order) = (new(1.23f), 4);
        cone.Heal();
        return this.DropIn();
    }

    public void Pull()
    {
        Play(Effects.Lever);
        lever.Turn = Down;
        lever.TurnTo(0, 0.8f, ease: Ease.Back);
        this.Shake(5, 0.6f);
    }

    /// <summary>The hand pulls it down and lets go.</summary>
    public async Task ShowLever(Thing hand)
    {
        await hand.MoveTo(ToScene(296, 300), 0.2f);
        lever.TurnTo(Down, 0.5f);
        await hand.MoveTo(ToScene(318, 173), 0.5f);
        Pull();
    }

    /// <summary>Whoever has a finger on the machine holds its lever down.</summary>
    protected override void Advance(float seconds)
    {
        var pointer = Scene.Loop.Pointer;
        var wasHeld = isHeld;
        isHeld = pointer.IsDown && (isHeld || this.Frames(pointer.Place));
        if (isHeld != wasHeld) lever.TurnTo(isHeld ? Down : 0, 0.2f);
    }
}
