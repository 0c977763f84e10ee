namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>What isn't packed is weighed by how high the piglet flies.</summary>
sealed class PigletWeighing : Weighing
{
    readonly Rider rider;

    public PigletWeighing(PancakeShopGame game) : base(game, game.Trolley) => (rider, Balance) = (game.Rider, new(this, 70, -350));

    protected override Striker Balance { get; }

    protected override void Arrive() => Balance.Seats(rider);
}
