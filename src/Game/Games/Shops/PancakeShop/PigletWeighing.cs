namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>What isn't packed is weighed by how high the piglet flies. He sails away with it, and the child pushes the trolley under him.</summary>
sealed class PigletWeighing : Weighing
{
    const float Under = 290, Aside = 600, Foot = -440;
    const int Last = 4;
    readonly PancakeShopGame game;
    readonly Image landing;
    int caught;

    public PigletWeighing(PancakeShopGame game) : base(game, game.Trolley) =>
        (this.game, Balance, landing) = (game, new(this, -150, -350) { Emptied = Catch, Order = 4 }, new(this, Pictures.Landing, Under, -310, 440) { IsVisible = false });

    protected override Striker Balance { get; }

    protected override void Arrive() => Balance.Seats(game.Rider);

    /// <summary>Only now its place is shown: before, all else would be brought there.</summary>
    protected override Invitation<Thing> Taken(Article article)
    {
        landing.IsVisible = true;
        landing.Squash(0.2f);
        return Any(game.Trolley.DroppedOn(landing), OneOf<Thing>([game.Trolley]).MeantBy(article, game.Rider)).Saying(Voices.PutItIn);
    }

    /// <summary>It rolls under what falls, and that sends it back. The last time the piglet forgets to let go, and so he is bought, too.</summary>
    async Task Catch()
    {
        var trolley = game.Trolley;
        trolley.IsOnTop = landing.IsVisible = false;
        var isLast = ++caught == Last;
        Alongside(isLast ? Balance.FallInto(trolley) : Balance.LetGo());
        await trolley.MoveTo(Under, Foot + trolley.Extent.Y, 0.2f);
        if (isLast) return;
        await After(0.4f);
        Play(Effects.DropPlate);
        await trolley.SlideTo(Aside, 0.4f);
    }
}
