namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// The customer eats the cupcake out of its paper. At each bite a note slips out of her, and at last it sings on inside. Its paper sings
/// along like somebody in the street, and so it is paid, into the drum.
/// </summary>
sealed class Eating(CupcakeGame game) : Panel<CupcakeGame>(game)
{
    static readonly Vector2 bag = new(150, -120);    // on her other arm

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var verses = 0;
        Image[] notes = [.. new[] { Interface.Note1, Interface.Note2, Interface.Note3 }.Select((note, i) => new Flat(this, note, 240 + 270 * (i % 2), -205 - 150 * (i / 2), 250))];
        var card = new Flat(this, Appliances.BankCard, 400, -290, 260);
        var wallet = new Wallet(this, 400, -290, 560);
        var drum = new Vessel(this, CupcakeGame.Drum, -660, -330, 400, order: 2) { IsLoose = false };
        ComeLater([card, drum, .. notes]);
        var customer = Game.Guest;
        Stand(pipkin: -640);
        Game.Plate.PutOn(this, -230, -275);
        Game.Plate.Scale = new(1.15f);
        await customer.MoveTo(380, customer.HeightAt(View, 1.5f), scale: 1.5f);
        customer.Likes = thing => thing == Game.Chosen;
        using (Allow(Game.Chosen.DroppedOn(Game.Pipkin).TakesBack(), () => { Game.Chosen.GoHome(); return Game.Pipkin.SniffAt(Game.Plate); }))
            await Game.Chosen.DroppedOn(customer).Saying(Voices.TimeToEat);
        Alongside(Game.Conductor.Hold(bites: 0));
        var paper = new Around(Game.Plate, 115, new(145, 110), order: 0);      // a touch on what is left on the plate asks for more as well
        await customer.Eat(Game.Chosen, Savour);
        paper.Remove();
        Game.Chosen.Unwrap().Remove();
        Game.Chosen.StandOn(Game.Plate);
        Alongside(customer.Left.DrawBack());
        await Game.ListenTo(Pay);
        await Next();

        // The paper gets it, and each touch brings the next verse.
        async Task Pay()
        {
            var isCard = await wallet.IsCard();
            Image[] money = isCard ? [card] : notes;
            Alongside(drum.PopUp());
            foreach (var piece in money) Alongside(piece.JumpOut(Game.Guest.ToScene(bag)));
            await Wallet.PutIn(money, drum, async piece =>
            {
                await GoIn(drum, piece, turn: 25 - 25 * Array.IndexOf(money, piece));
                if (!isCard) await SingOn();
            });
            if (isCard) await PrintReceipt();
            await GetChange();
            Game.Say(Voices.ThankYou);
            await Game.Chosen.Hop();
        }

        // All of it for one great coin.
        async Task GetChange()
        {
            foreach (var piece in drum.Inside.Children.OfType<Flat>()) piece.ScaleTo(0, 0.2f);
            var coin = new Image(drum.Inside, Interface.Coin, drum.Middle.X, drum.Middle.Y + 70, 190, order: 9);
            Play(Effects.Coin);
            Alongside(coin.PopUp());
            await After(0.3f);
        }

        // In two voices.
        async Task SingOn()
        {
            foreach (var note in Melody.Verses[verses++])
            {
                Alongside(Game.Chosen.Sing(0.3f, note + 2));
                await Game.Conductor.SingOne(note);
            }
        }

        // For her the drum has a paper, and each verse prints a mark on it.
        async Task PrintReceipt()
        {
            var receipt = Passing(new Image(Game.Guest, Interface.Receipt, width: 130, order: 3) { Position = Game.Guest.ToLocal(drum.Place), Scale = new(0.3f) });
            Play(Effects.Receipt);
            receipt.ScaleTo(1, 0.4f);
            await receipt.JumpTo(new(-150, -150), 120, 0.4f);
            await wallet.PressShapes(mark =>
            {
                Alongside(Wallet.Print(receipt, mark));
                return SingOn();
            });
        }
    }

    /// <summary>The child calls for the next bite.</summary>
    async Task Savour(int bite)
    {
        Alongside(Game.Conductor.Hold(bite));
        await Game.Conductor.SingOne(2 * bite - 2);
        if (bite < Character.Mouthfuls) await OneOf<Thing>([Game.Guest, Game.Plate]).Pressed().Saying(Voices.MorePlease);
    }

    /// <summary>Out of the drum it goes on looking.</summary>
    async Task GoIn(Vessel drum, Thing money, float turn)
    {
        money.PutOn(drum.Inside);
        money.ScaleTo(100 / money.Extent.X, 0.3f);
        money.TurnTo(turn, 0.3f);
        await money.JumpTo(drum.Middle + new Vector2(-2 * turn, 40), 160, 0.4f);
        Play(Effects.Drum);
        drum.Squash(0.1f);
        Play(Effects.Coin);
    }
}
