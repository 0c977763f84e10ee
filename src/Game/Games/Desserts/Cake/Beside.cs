namespace Pipkin.Games.Desserts.Cake;

/// <summary>Where nothing sticks: what is let go there falls off the table.</summary>
sealed class Beside : Thing
{
    const float Edge = 60;                           // what only just touches something sticks, too
    readonly Thing[] sticky;

    public Beside(Panel panel, params Thing[] sticky) : base(panel, order: -1) => (this.sticky, IsFixed) = (sticky, true);

    public override Vector2 Extent => new(960, 540);
    protected override bool Shows(Vector2 local, float margin) => !Array.Exists(sticky, thing => thing.Covers(ToScene(local), Edge));

    public void LetFall(Image sticker)
    {
        Alongside(Fall());

        async Task Fall()
        {
            sticker.PutOn(this);
            (sticker.IsOnTop, sticker.LetsPressesThrough) = (true, true);
            Play(Effects.WhooshOut);
            sticker.TurnTo(200, 0.8f);
            await sticker.MoveTo(sticker.Position.X, -700, 0.8f, ease: Ease.In).AndGone();
        }
    }
}
