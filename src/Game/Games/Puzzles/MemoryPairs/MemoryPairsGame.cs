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

    /// <summary>Good night! The empty basket is turned over. But who snores under there? Whoever touches it finds one after the other.</summary>
    protected internal override async Task LastBite()
    {
        const float ground = -440, apart = 265;
        var sleepers = new Queue<(Picture Food, float X)>(
            [(Sweets.Strawberry, 0), (Sweets.AppleGreen, -apart), (Sweets.Banana, apart), (Sweets.GrapesPurple, -2 * apart), (Vegetables.Carrot, 2 * apart)]);
        await Treat!.JumpTo(Treat.Position, 250, 0.4f, turn: 180);
        Treat.IsVisible = false;
        var cover = new Item(this, Pictures.BasketOver, 0, -130, 760, order: 1);
        cover.WhenTouched = LookUnder;
        Play(Effects.DropSoft);
        await cover.Squash(0.15f);
        Play(Effects.Snore);
        await cover.Squash(0.06f, 1);
        LookUnder();
        await After(0.7f);

        void LookUnder()
        {
            Play(Effects.Snore);
            cover.Hop(130, 0.7f);
            if (!sleepers.TryDequeue(out var one)) return;
            var food = new Item(this, one.Food, 0, ground + 60, one.Food.WidthIn(285), order: 2) { Scale = new(0.3f) };
            _ = new Image(food, Pictures.Nightcap, 0, 0.45f * food.Height, 130, order: 1);
            food.ScaleTo(1, 0.5f);
            food.JumpTo(new(one.X, ground + food.Height / 2), 90, 0.5f);
        }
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
