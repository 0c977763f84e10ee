namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Whoever the child means, it is the piglet who flies there. Now and then Pipkin thinks that it is his turn.</summary>
sealed class Gobbling(PancakeShopGame game) : Tasting
{
    public override bool IsOver => game.Feast.IsOver;
    public override Vector2 Nearest(Vector2 place) => game.Feast.Nearest()?.Place ?? place;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (friend != game.Guest) friend.OpenMouth(0.9f);
        // Who has led him about means what is next to him.
        await game.Feast.Fetch(game.Loop.Pointer.IsTap ? near : null);
        if (friend != game.Guest) friend.ShakeHead();
    }
}
