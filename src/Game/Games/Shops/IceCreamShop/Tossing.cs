namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>At the market a seesaw is good enough to weigh fruit, if somebody heavy sits on its other end.</summary>
sealed class Tossing : Weighing
{
    readonly IceCreamShopGame game;

    public Tossing(IceCreamShopGame game) : base(game, game.Trolley) => (this.game, Balance) = (game, new(this, -140, -255, game.Dustbin));

    protected override Seesaw Balance { get; }
    protected override (float X, float Foot)[] Places => [(-850, -265), (-660, -265), (-810, -460), (-610, -455)];

    protected override void Arrive()
    {
        Stand(pipkin: -600, guest: 760);
        Alongside(Game.Guest.Enter());
        Balance.SeatsDustbin();
    }

    /// <summary>Whoever sits on the other end can send it on its way, too.</summary>
    protected override Invitation<Thing> Taken(Article article) =>
        Any(article.DroppedOn(game.Trolley), OneOf<Thing>([article]).MeantBy(game.Dustbin, Balance)).Saying(Voices.PutItIn);
}
