namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// The singer eats the cupcake out of its paper. At each bite a note slips out of her, and at last it sings on inside. Its paper sings
/// along like somebody in the street, and so it is paid: the money goes into a barrel organ.
/// </summary>
sealed class Eating(CupcakeGame game) : Panel<CupcakeGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var verses = 0;
        Image[] notes = [.. new[] { Interface.Note1, Interface.Note2, Interface.Note3 }.Select((note, i) => new Flat(this, note, 250 + 350 * (i % 2), -200 - 165 * (i / 2), 330))];
        var card = new Flat(this, Appliances.BankCard, 400, -290, 260);
        var wallet = new Wallet(this, 400, -290, 560);
        var organ = new BarrelOrgan(this, -660, -305);
        Image[] ways = [new Flat(this, Appliances.BankCard, 170, -330, 300), new Flat(this, Interface.Note2, 560, -330, 300)];
        ComeLater([card, organ, .. notes, .. ways]);
        var singer = Game.Guest;
        Stand(pipkin: -640);
        Game.Plate.PutOn(this, -190, -265);
        Game.Plate.Scale = new(1.45f);
        await singer.MoveTo(380, singer.HeightAt(View, 1.5f), scale: 1.5f);
        singer.Likes = thing => thing == Game.Chosen;
        using (Allow(Game.Chosen.DroppedOn(Game.Pipkin).TakesBack(), () => { Game.Chosen.GoHome(); return Game.Pipkin.SniffAt(Game.Plate); }))
            await Game.Chosen.DroppedOn(singer).Saying(Voices.TimeToEat);
        Alongside(Game.Conductor.Hold(bites: 0));
        var paper = new Around(Game.Plate, 115, new(145, 110), order: 0);      // a touch on what is left on the plate asks for more as well
        await singer.Eat(Game.Chosen, Savour, part: 0.65f);
        paper.Remove();
        Game.Chosen.Unwrap().Remove();
        Game.Chosen.StandOn(Game.Plate);
        Alongside(singer.Left.DrawBack());
        await Game.ListenTo(Pay);
        await Next();

        // The paper gets it, and each touch brings the next verse.
        async Task Pay()
        {
            Alongside(organ.PopUp());
            foreach (var way in ways) Alongside(way.PopUp());
            var isCard = await wallet.IsCard(ways);
            Image[] money = isCard ? [card] : notes;
            foreach (var piece in money) Alongside(piece.JumpOut(singer.Mouth));           // there is room for a purse
            await Wallet.PutIn(money, organ, async piece =>
            {
                await organ.Swallow(piece);
                if (!isCard) await SingOn();
            });
            if (isCard) await PrintReceipt();
            await GetChange();
            Game.Say(Voices.ThankYou);
            await Game.Chosen.Hop();
        }

        // It was too much: one great coin comes up again, and Pipkin has it on his hat.
        async Task GetChange()
        {
            Play(Effects.Burp);
            organ.Crank();
            var coin = Passing(new Image(Game.Pipkin, Interface.Coin, width: 130, order: 6) { Position = Game.Pipkin.ToLocal(organ.Place), LetsPressesThrough = true });
            await coin.JumpTo(new(0, 1.05f * Game.Pipkin.Extent.Y), 120, 0.5f, turn: 360);
            Play(Effects.Coin);
            Game.Pipkin.Squash();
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

        // For her the organ has a paper, and each verse prints a mark on it.
        async Task PrintReceipt()
        {
            var receipt = Passing(new Image(Game.Guest, Interface.Receipt, width: 130, order: 3) { Position = Game.Guest.ToLocal(organ.Place), Scale = new(0.3f) });
            Play(Effects.Receipt);
            receipt.ScaleTo(1, 0.4f);
            await receipt.JumpTo(new(-150, -150), 120, 0.4f);
            await wallet.PressShapes(mark =>
            {
                organ.Crank();
                Alongside(Wallet.Print(receipt, mark));
                return SingOn();
            }, organ.LayHorns());
        }
    }

    /// <summary>The child calls for the next bite.</summary>
    async Task Savour(int bite)
    {
        Alongside(Game.Conductor.Hold(bite));
        await Game.Conductor.SingOne(2 * bite - 2);
        if (bite < Character.Mouthfuls) await OneOf<Thing>([Game.Guest, Game.Plate]).Pressed().Saying(Voices.MorePlease);
    }
}
