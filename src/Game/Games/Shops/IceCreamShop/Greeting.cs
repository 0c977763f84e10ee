namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// The scale hangs from the awning, and the child carries it: to the fruit that hops into its pan, and on to the cart. Beside it somebody is afraid of
/// whatever thumps down there.
/// </summary>
sealed class Greeting : Weighing
{
    readonly IceCreamShopGame game;

    public Greeting(IceCreamShopGame game) : base(game, game.Trolley) => (this.game, Balance) = (game, new(this, game.Dustbin));

    protected override HangingScale Balance { get; }
    protected override (float X, float Foot)[] Places => [(-820, -260), (-610, -330), (-400, -260), (-190, -330)];

    protected override void Arrive()
    {
        Game.Pipkin.Position = new(-560, 150);
        Alongside(Game.Guest.Enter());
        Alongside(game.Dustbin.LookOut(game.BehindCounter, 400));
    }

    protected override Invitation<Thing> Laid(Choice<Thing> loose) => Any(Balance.DroppedOn(loose).ShownAtOnce(), loose.LetGoOn(Balance).TakesBack());
    protected override Invitation<Thing> Taken(Article article) => Any(Balance.DroppedOn(game.Trolley), article.DroppedOn(game.Trolley).TakesBack()).Saying(Voices.PutItIn);
}
