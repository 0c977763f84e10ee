namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>A hotel at night. Everybody who sleeps there is there twice: who remembers behind which shutters?</summary>
public sealed class MemoryPairsGame(App app) : Game(app, Pictures.NightHotel, Faces.Panda)
{
    const float Up = 190, Deep = 400;                // how high they look out from behind the basket, and how far they sink
    Crop? behind;
    bool isEmpty;                                    // and nobody has to hide any more

    public override string EventName => "Memory Match";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture Joy => Pictures.Nightcap;
    protected override Picture PartyPlace => Pictures.NightBed;
    protected internal override bool IsFedByHand => true;
    protected override Panel[] LayTables() => [new MemoryBoard(this)];

    /// <summary>They hide behind the basket, and pop up wherever the child touches it.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        if (isEmpty) { await base.HandOver(mouthful, friend); return; }
        ((FoodBasket)Treat!).Settle();
        var place = mouthful.Place;
        mouthful.PutOn(this);
        mouthful.Order = 10;
        await friend.MoveTo(friend.Position.X, behind!.ToLocal(default).Y - Deep, 0.15f).Yields();
        friend.Position = friend.Position with { X = SideOf(friend) * Math.Clamp(SideOf(friend) * place.X, 200, 480) };
        Play(Effects.Pop);
        friend.OpenMouth(0.5f);
        friend.MoveTo(friend.Position.X, behind.ToLocal(new(0, Up)).Y, 0.25f, ease: Ease.Back);
        await After(0.15f);
        await mouthful.MoveToPlace(friend.Mouth, 0.2f);
    }

    int SideOf(Character friend) => friend == Guest ? 1 : -1;

    void Bounce()
    {
        foreach (var thing in (Thing[])[Treat!, .. Friends]) thing.Hop(70, 0.5f);
    }

    /// <summary>Good night! The empty basket is turned over. But who snores under there? Whoever touches it finds one after the other.</summary>
    protected internal override async Task LastBite()
    {
        const float ground = -450, apart = 300, left = -90;      // of the way on
        var middle = Treat!.Position.X;
        isEmpty = true;
        foreach (var friend in Friends) friend.MoveTo(440 * SideOf(friend), behind!.ToLocal(new(0, Up)).Y, 0.3f, ease: Ease.Back);
        var sleepers = new Queue<(Picture Food, float X)>(
            [(Sweets.Pear, 0), (Sweets.MuffinBlueberry, -apart), (Sweets.Pineapple, apart), (Vegetables.Tomato, -2 * apart), (Sweets.CroissantBaked, 2 * apart)]);
        await Treat.JumpTo(Treat.Position, 250, 0.4f, turn: 180);
        Treat.IsVisible = false;
        var cover = new Item(this, Pictures.BasketOver, middle, -60, 400, order: 1);
        cover.WhenTouched = LookUnder;
        Play(Effects.DropSoft);
        await cover.Squash(0.15f);
        Play(Effects.Snore);
        await cover.Squash(0.06f, 1);
        for (var i = 0; i < 3; i++)
        {
            LookUnder();
            await After(0.6f);
        }

        void LookUnder()
        {
            Play(Effects.Snore);
            cover.Hop(130, 0.7f);
            if (!sleepers.TryDequeue(out var one)) return;
            var food = new Item(this, one.Food, middle, ground + 60, one.Food.WidthIn(325), order: 2) { Scale = new(0.3f) };
            _ = new Image(food, Pictures.Nightcap, 0, 0.45f * food.Height, 165, order: 1);
            food.ScaleTo(1, 0.5f);
            Bounce();
            food.JumpTo(new(middle + left + one.X, ground + food.Height / 2), 90, 0.5f);
        }
    }

    /// <summary>Nobody is in bed without a nightcap.</summary>
    protected override Task Finale()
    {
        const float rim = -120;
        behind = new(this, 0, (540 + rim) / 2, 1920, 540 - rim, order: 0) { LetsPressesThrough = true };
        Treat!.Position = new(0, -250);
        _ = new Image(Pipkin, Pictures.Nightcap.Recoloured(Palette.Berry, Palette.Sky), 0, 183, 235, order: 2) { LetsPressesThrough = true };
        foreach (var friend in Friends) friend.PutOn(behind, 440 * SideOf(friend), behind.ToLocal(new(0, Up)).Y);
        foreach (var friend in Friends) friend.IsVisible = true;
        return Task.CompletedTask;
    }

    /// <summary>There is little of it at first: friends take small bites.</summary>
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, ((Vessel)treat).Inside.Children, crumb: null, mouthful: 52);
}
