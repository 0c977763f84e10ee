namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>A hotel at night. Everybody who sleeps there is there twice: who remembers behind which shutters?</summary>
public sealed class MemoryPairsGame(App app) : Game(app, Pictures.NightHotel, Faces.Panda)
{
    public override string EventName => "Memory Match";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture PartyPlace => Pictures.NightTable;
    protected override Panel[] LayTables() => [new MemoryBoard(this)];

    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        ((FoodBasket)Treat!).Settle();
        return base.HandOver(mouthful, friend);
    }

    /// <summary>
    /// And who sleeps under this cover? The empty basket is over the panda, and the next time over Pipkin. From under there come some more in nightcaps: it's a better bed.
    /// </summary>
    protected internal override async Task LastBite()
    {
        var (basket, place, size) = (Treat!, Treat!.Position, Treat!.Scale);
        var turn = Stored.Get("MemoryLevels", 0, 0, int.MaxValue) % 2;
        var (sleeper, other) = (Friends[turn], Friends[1 - turn]);
        var back = basket.Children[0];               // with its handle
        basket.ScaleTo(0.7f * size, 0.5f);
        await basket.JumpTo(sleeper.Position - new Vector2(0, 95), 250, 0.5f, turn: 180);
        back.IsVisible = false;
        basket.PutOn(sleeper);
        sleeper.Sleep();
        Play(Effects.TileFlip);
        basket.Squash();
        other.Glance(basket.Place, 3);
        Play(Effects.Snore);
        await After(1);
        Play(Effects.GlassRing);
        back.IsVisible = true;
        basket.PutOn(this);
        basket.ScaleTo(size, 0.5f);
        await basket.JumpTo(place, 250, 0.5f, turn: 360);
        (basket.Turn, basket.IsOnTop) = (0, false);
        Picture[] guests = [Sweets.GrapesPurple, Sweets.AppleGreen, Sweets.Banana, Sweets.Strawberry];
        await InARow(guests.Index(), 0.2f, async guest =>
        {
            var food = new Image(((Vessel)basket).Inside, guest.Item, width: guest.Item.WidthIn(150), order: guest.Index);
            _ = new Image(food, Pictures.Nightcap, 0, 0.45f * food.Height, 70, order: 1);
            food.Position = food.Parent!.ToLocal(sleeper.Place);
            await food.JumpTo(new(80 * guest.Index - 120, 75 - 25 * (guest.Index % 2)), 200, 0.6f);
            Play(Effects.DropSoft);
        });
        Play(Effects.Snore);
        await basket.Squash(0.08f, 1);
    }

    /// <summary>All stand where they will dance, and the basket grows between them.</summary>
    protected override Task Finale()
    {
        (Pipkin.Position, Guest.Position, Treat!.Position) = (new(PlaceAtParty(0), 150), new(PlaceAtParty(1), 150), new(0, -250));
        return Task.CompletedTask;
    }

    /// <summary>There is little of it at first: friends take small bites.</summary>
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, ((Vessel)treat).Inside.Children, crumb: null, mouthful: 52);
}
