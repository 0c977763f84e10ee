namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>So many tears: who stands behind the table is in the water up to the chest, and what stood on it swims.</summary>
sealed class Sea : Image
{
    readonly Item boat;

    public Sea(Game game, Item boat) : base(game, Pictures.Flood, 0, -900, 2040)
    {
        (this.boat, boat.HasShadow, boat.Order, LetsPressesThrough) = (boat, false, 1, true);
        MoveTo(0, -315, 0.8f, ease: Ease.Back);
        Play(Effects.Splash);
    }

    protected override void Advance(float seconds) => boat.Turn = 2.5f * MathF.Sin(1.6f * Scene.Clock.Now);
}
