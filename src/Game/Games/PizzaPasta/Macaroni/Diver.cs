namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Who laughs under water comes up in his own bubble, flippers and all, with what he has found down there. It has to be burst.</summary>
sealed class Diver : Image
{
    const float Small = 0.66f;
    static readonly Vector2 surface = new(420, 190);
    readonly Character friend;
    readonly Image flippers;
    readonly (Vector2 Place, Vector2 Size, int Order) home;

    public Diver(Panel sea, Character friend) : base(sea, Interface.SoapBubble, surface.X, -900, 660, order: 12)
    {
        (this.friend, home) = (friend, (friend.Position, friend.Scale, friend.Order));
        friend.Sit(this, new(0, 60), Small, order: 0);
        flippers = new(friend, Pictures.Flippers, 0, -360, 285, order: 1) { LetsPressesThrough = true };
    }

    public async Task Burst(Portion portion)
    {
        portion.PutOn(this, 0, -185);
        (portion.IsVisible, portion.Order, portion.HasShadow) = (true, 1, false);
        Play(Effects.Bubble);
        MoveTo(surface, 0.5f, ease: Ease.Back);
        friend.Cheer();
        await OneOf<Thing>([this, portion]).Pressed().Saying(portion.Kind.Name);
        Play(Effects.Pop, speed: 0.7f);
        portion.PutOn(Parent!);
        Alongside(FallBack());
    }

    async Task FallBack()
    {
        friend.PutOn(friend.Scene);
        (IsVisible, friend.Order) = (false, home.Order);
        friend.ScaleTo(home.Size, 0.4f);
        await friend.JumpTo(home.Place, 120, 0.4f, turn: 360);
        Play(Effects.Splash);
        (friend.Turn, friend.IsOnItsFeet) = (0, true);
        flippers.Remove();
    }

    // It bobs, and he turns about in it.
    protected override void Advance(float seconds)
    {
        if (IsVisible) friend.Turn = 14 * MathF.Sin(2 * Scene.Clock.Now);
    }
}
