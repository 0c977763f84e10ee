namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>At the market a seesaw is good enough to weigh fruit, if somebody heavy sits on its other end.</summary>
sealed class Tossing : Weighing
{
    readonly IceCreamShopGame game;

    public Tossing(IceCreamShopGame game) : base(game, game.Trolley) => (this.game, Balance) = (game, new(this, -120, -150, game.Dustbin));

    /// <summary>There is room for whoever flies.</summary>
    protected internal override View View => View.Down;
    protected override Seesaw Balance { get; }
    protected override (float X, float Foot)[] Places => [(-850, 60), (-640, 0), (-800, -250), (-560, -400)];

    protected override void Arrive()
    {
        Game.Pipkin.Position = new(-560, Game.Pipkin.HeightAt(View, View.Friend));
        Stand(guest: 600);
        Alongside(Game.Guest.Enter());
        Balance.SeatsDustbin();
    }

    /// <summary>Whoever sits on the other end can send it on its way, too.</summary>
    protected override Invitation<Thing> Taken(Article article) =>
        Any(article.DroppedOn(game.Trolley), OneOf<Thing>([article]).MeantBy(game.Dustbin, Balance)).Saying(Voices.PutItIn);
}
