namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>In a garden, money is sown. Up grows a plant as high as the sky, and what hangs on it is gold, a carrot, and a receipt for who has sown a card.</summary>
sealed class Sowing : Paying
{
    const float Bed = 745, Seedling = 0.45f;         // where it grows, and how large it is before anybody has sown
    static readonly Collage moneyTree = new("money tree", new(280, 470), [(Pictures.Vine, 0, 0, 280), .. new (float X, float Y)[]
        { (-94, -150), (96, -130), (-106, -62), (106, -40), (-90, 28), (98, 50), (-58, 136), (58, 148), (0, 196) }.Select(static at => (Interface.Coin, at.X, at.Y, 56f))]);
    readonly VeggieBurgerGame game;
    readonly Vessel pot;
    readonly Thing tree;
    readonly Image receipt, reader;
    readonly Flat card;
    readonly Flat[] notes;
    int taken;

    public Sowing(VeggieBurgerGame game) : base(game, (-60, -290, 800), cashier: Faces.Frog)
    {
        this.game = game;
        pot = VeggieBurgerGame.PotOfEarth(this, Bed, -270, 460, order: 3);
        tree = new(pot.Inside, pot.Middle.X, pot.Middle.Y - 20, Layers.Surface - 1) { Scale = new(Seedling) };
        _ = new Image(tree, moneyTree, 0, 365, 430);
        reader = new(pot.Inside, Appliances.CardReader, pot.Middle.X, pot.Middle.Y + 110, 215, Layers.Surface) { Scale = Vector2.Zero };
        _ = new Image(reader, Sweets.SugarFlowerPink, 78, 150, 130, order: 1);
        receipt = new(this, Interface.Receipt, Bed - 220, 60, 200, order: 4) { Scale = Vector2.Zero };
        card = new(this, Appliances.BankCard, 60, -310, 280);
        notes = LayNotes(new(-60, -225), new(115, -70), 250);
        Change = new(this, Vegetables.Carrot, Bed + 75, 160, 170, order: 6);
        foreach (var (x, slice) in new[] { (-810f, Vegetables.TomatoSlice), (-590, Vegetables.CucumberSlice) })
            _ = new Flower(VeggieBurgerGame.PotOfEarth(this, x, -365, 250), Flower.Of(slice)) { Scale = new(0.8f) };
        ComeLater([Change, card, .. notes]);
    }

    protected override async Task Pay()
    {
        Game.Finish();
        if (await IsCard())
        {
            reader.ScaleTo(1, 0.4f, ease: Ease.Back);
            Alongside(card.SlideIn());
            await card.DroppedOn(pot).Saying(Voices.PutItIn);
            var growing = Sow(card, high: 1);
            receipt.ScaleTo(1, 0.4f, delay: 0.6f);
            await Wallet.PressShapes(async mark =>
            {
                Alongside(game.Pamper(Cashier, taken++));
                await growing;
                await Wallet.Print(receipt, mark);
            });
            return;
        }
        foreach (var note in notes) Alongside(note.SlideIn());
        await Wallet.PutIn(notes, pot, note =>
        {
            Alongside(game.Pamper(Cashier, taken++));
            return Sow(note, (float)taken / notes.Length);
        });
    }

    /// <summary>Into the earth, and the plant is so much higher.</summary>
    async Task Sow(Thing money, float high)
    {
        money.PutOn(pot.Inside);
        money.TurnTo(90, 0.3f);
        money.ScaleTo(0.35f, 0.3f);
        await money.JumpTo(pot.Middle, 180, 0.35f).AndGone();
        Play(Effects.DropSoft);
        Play(Effects.Whistle, speed: 0.8f + 0.4f * high);
        tree.ScaleTo(float.Lerp(Seedling, 1, high), 0.4f, ease: Ease.Back);    // on it goes, if the next one is sown meanwhile
    }
}
