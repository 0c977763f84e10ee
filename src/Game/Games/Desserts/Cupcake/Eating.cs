namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// The customer eats the cupcake out of its paper. At each bite a note slips out of her, and at last it sings on inside. Its paper sings
/// along like somebody in the street, and so it is paid.
/// </summary>
sealed class Eating : Panel
{
    static readonly Vector2 bag = new(150, -120);    // on her other arm
    readonly CupcakeGame game;
    readonly Image Card;
    readonly Image[] Notes;

    public Eating(CupcakeGame game) : base(game)
    {
        this.game = game;
        Notes = [.. new[] { Interface.Note1, Interface.Note2, Interface.Note3 }.Select((note, i) => new Flat(this, note, 210 + 270 * (i % 2), -205 - 150 * (i / 2), 250))];
        Card = new Flat(this, Appliances.BankCard, 480, -355, 215);
        ComeLater([Card, .. Notes]);
    }

    protected override async Task Steps()
    {
        var customer = Game.Guest;
        Stand(pipkin: -640);
        game.Plate.PutOn(this, -230, -370);
        Alongside(customer.ScaleTo(1.25f));
        await customer.MoveTo(380, 215);
        customer.Likes = thing => thing == game.Chosen;
        await game.Chosen.DroppedOn(customer).Saying(Voices.TimeToEat);
        Alongside(game.Conductor.Hold(bites: 0));
        await customer.Eat(game.Chosen, Savour);
        game.Chosen.Unwrap().Remove();
        game.Chosen.StandOn(game.Plate);
        Alongside(customer.Left.DrawBack());
        await game.ListenTo(Sing);
    }

    /// <summary>The child calls for the next bite.</summary>
    async Task Savour(int bite)
    {
        Alongside(game.Conductor.Hold(bite));
        await game.Conductor.SingOne(2 * bite - 2);
        if (bite < Character.Mouthfuls) await OneOf<Thing>([Game.Guest, game.Plate]).Pressed().Saying(Voices.MorePlease);
    }

    /// <summary>With each of the first notes some money jumps out of her bag. The song ends when the singer has got it.</summary>
    async Task Sing()
    {
        Image[] money = [.. Notes, Card];
        var tune = Melody.Tune.OfType<int>().ToArray();
        foreach (var (coming, note) in money.Zip(tune))
        {
            Alongside(coming.JumpOut(Game.Guest.ToScene(bag)));
            await Together(note);
        }
        var paid = await Any(OneOf(money).DroppedOn(game.Chosen), OneOf(money).DroppedOn(game.Plate, Game.Pipkin).TakesBack()).Saying(Voices.PleasePay);
        Alongside(Leave(paid == Card ? Notes : [Card]));
        var end = tune[money.Length..];
        if (paid == Card) await PayByCard(end);
        else await PayInCash([.. Notes.OrderBy(note => note != paid)], end);
        Game.Say(Voices.ThankYou);
        await game.Chosen.Hop();
    }

    /// <summary>In two voices.</summary>
    Task Together(int note)
    {
        Alongside(game.Chosen.Sing(0.3f, note + 2));
        return game.Conductor.SingOne(note);
    }

    /// <summary>Into the paper, out of which it goes on looking.</summary>
    async Task GoIn(Image money, float turn)
    {
        money.PutOn(game.Chosen.Inside);
        Alongside(money.TurnTo(turn, 0.3f));
        await money.JumpTo(new(90 - turn, 60), 120, 0.4f);
        Game.Play(Effects.Coin);
    }

    async Task PayInCash(Image[] money, int[] end)
    {
        foreach (var (i, note) in end.Index())
        {
            await GoIn(money[i], turn: 115 - 25 * i);
            await Together(note);
        }
    }

    /// <summary>The paper gives a paper back, and each note prints a mark on it.</summary>
    async Task PayByCard(int[] end)
    {
        await GoIn(Card, turn: 115);
        var receipt = new Image(game.Chosen.Inside, Interface.Receipt, 25, 0, 80, order: 3);
        Game.Play(Effects.Receipt);
        Alongside(receipt.MoveTo(25, 100, 0.4f));
        foreach (var (mark, note) in Paying.Marks.Zip(end))
        {
            Alongside(new Image(receipt, mark, width: receipt.Width, order: 1) { Scale = new(1.6f) }.ScaleTo(1, 0.2f));
            await Together(note);
        }
    }
}
