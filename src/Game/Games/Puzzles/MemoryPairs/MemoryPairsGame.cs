namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>A hotel at night. Everybody who sleeps there is there twice: who remembers behind which shutters?</summary>
public sealed class MemoryPairsGame(App app) : Game(app, Pictures.NightHotel, Faces.Panda)
{
    public override string EventName => "Memory Match";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture PartyPlace => Pictures.NightBed;
    protected override Panel[] LayTables() => [new MemoryBoard(this)];

    /// <summary>They sit in bed side by side, and the basket stands on the quilt.</summary>
    protected internal override int PartySide => -1;

    /// <summary>Nothing lies still on a soft bed: what bounces there makes everybody bounce.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        ((FoodBasket)Treat!).Settle();
        Bounce();
        mouthful.IsOnTop = true;
        return mouthful.BounceTo(friend, 2, low: 230);
    }

    void Bounce()
    {
        foreach (var thing in (Thing[])[Treat!, .. Friends]) thing.Hop(70, 0.5f);
    }

    /// <summary>Good night! The empty basket is turned over. But who snores under there? Whoever touches it finds one after the other.</summary>
    protected internal override async Task LastBite()
    {
        const float ground = -440, apart = 230;
        var middle = Treat!.Position.X;
        var sleepers = new Queue<(Picture Food, float X)>(
            [(Sweets.Strawberry, 0), (Sweets.AppleGreen, -apart), (Sweets.Banana, apart), (Sweets.GrapesPurple, -2 * apart), (Vegetables.Carrot, 2 * apart)]);
        await Treat.JumpTo(Treat.Position, 250, 0.4f, turn: 180);
        Treat.IsVisible = false;
        var cover = new Item(this, Pictures.BasketOver, middle, -130, 760, order: 1);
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
            var food = new Item(this, one.Food, middle, ground + 60, one.Food.WidthIn(320), order: 2) { Scale = new(0.3f) };
            _ = new Image(food, Pictures.Nightcap, 0, 0.45f * food.Height, 145, order: 1);
            food.ScaleTo(1, 0.5f);
            Bounce();
            food.JumpTo(new(middle + one.X, ground + food.Height / 2), 90, 0.5f);
        }
    }

    /// <summary>All are where they will jump, the basket grows beside them, and nobody is in bed without a nightcap.</summary>
    protected override Task Finale()
    {
        (Pipkin.Position, Guest.Position, Treat!.Position) = (new(PlaceAtParty(0), 150), new(PlaceAtParty(1), 150), new(-330, -250));
        _ = new Image(Pipkin, Pictures.Nightcap.Recoloured(Palette.Berry, Palette.Sky), 0, 200, 170, order: 2) { LetsPressesThrough = true };
        return Task.CompletedTask;
    }

    /// <summary>There is little of it at first: friends take small bites.</summary>
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, ((Vessel)treat).Inside.Children, crumb: null, mouthful: 52);
}
