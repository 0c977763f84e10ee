namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>Beside the scale somebody is afraid of whatever thumps down there. The child pulls it down with the pan and lets go: it flies into the cart.</summary>
sealed class Greeting : Weighing
{
    readonly IceCreamShopGame game;

    public Greeting(IceCreamShopGame game) : base(game, game.Trolley) => (this.game, Balance) = (game, new(this, game.Dustbin));

    protected override HangingScale Balance { get; }

    protected override void Arrive()
    {
        Alongside(Game.Guest.Enter());
        Alongside(game.Dustbin.LookOut(game.BehindCounter, 320));
    }

    protected override Invitation<Thing> Taken(Article article) =>
        Any(OneOf<Thing>([article]).LetGoOn(Balance.Ground), article.PulledOut(), OneOf<Thing>([article]).Played().TakesBack()).Saying(Voices.PullIt).ShownAtOnce();
}
