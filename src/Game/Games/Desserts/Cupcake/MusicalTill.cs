/*
 * Takes the payment: Pay waits until the card or a note is dropped on the drum or the xylophone,
 * then sends the card through Glide or the notes through Dance. Both ring bars on their way and
 * end in FallIn, which brings the money into the drum. Only then does the drawer open, and for the
 * card a receipt is printed before card and notes leave.
 */
namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Whatever the child pays with plays its way along the bars and into the drum. Then the drum's drawer opens.</summary>
sealed class MusicalTill : Paying
{
    const float Step = 0.11f;                        // from bar to bar
    readonly CupcakeGame game;
    readonly Xylophone Xylophone;
    readonly Vessel Drum;
    readonly Drawer Drawer;
    readonly Image Card;
    readonly Image[] Notes;

    public MusicalTill(CupcakeGame game) : base(game)
    {
        this.game = game;
        Xylophone = new(this, -700, -365);
        Drum = new(this, CupcakeGame.Drum, 560, -235, 480);
        Drawer = new(Drum);
        Change = new(Drawer.Inside, Sweets.MacaronPink, width: 120) { IsVisible = false };
        Card = new Flat(this, Appliances.BankCard, -620, -165, 230);
        Notes = LayNotes(new(-250, -165), new(210, 0), 230);
    }

    protected override async Task Pay()
    {
        Allow(OneOf(Xylophone.Bars).Played().TakesBack(), Leap);
        Image[] money = [Card, .. Notes];
        var taken = await Any(OneOf(money).DroppedOn(Drum), OneOf(money).DroppedOn(Xylophone).TakesBack()).Saying(Voices.PleasePay);
        // One note brings the others along. The taken one sorts first, as false comes before true,
        // and starts at once; the next ones follow after 0.33 and 0.66 seconds.
        if (taken == Card) await Glide();
        else await Task.WhenAll(Notes.OrderBy(note => note != taken).Select((note, i) => Dance(note, delay: 3 * i * Step)));
        await Drawer.Open();
        if (taken == Card) await PrintReceipt();
        Alongside(Leave([Card, .. Notes]));
    }

    void Leap(Bar bar)
    {
        Ring(bar);
        Alongside(bar.Leap());
    }

    void Ring(Bar bar)
    {
        bar.Ring();
        game.Conductor.Beat();
    }

    /// <summary>Like a finger that runs along the bars.</summary>
    async Task Glide()
    {
        Card.Order = 8;
        foreach (var bar in Xylophone.Bars)
        {
            await Card.MoveTo(Above(bar), Step, ease: Ease.Linear);
            Ring(bar);
        }
        await FallIn(Card);
    }

    /// <summary>On every other bar.</summary>
    async Task Dance(Image note, float delay)
    {
        await After(delay);
        note.Order = 8;
        foreach (var bar in Xylophone.Bars.Where(static (_, i) => i % 2 == 1))
        {
            // Two steps for two bars, 0.22 seconds, so a note keeps the pace of the card.
            await note.JumpTo(Above(bar), 90, 2 * Step);
            Ring(bar);
        }
        await FallIn(note);
    }

    /// <summary>
    /// In the coordinates of the till, so it fits the money only until FallIn puts that into the
    /// drum.
    /// </summary>
    Vector2 Above(Bar bar) => ToLocal(bar.Place) + new Vector2(0, 60);

    async Task FallIn(Image money)
    {
        money.PutOn(Drum.Inside);
        Alongside(money.TurnTo(90, 0.3f));
        await money.JumpTo(Drum.Middle - new Vector2(0, 110), 260, 0.35f);
        // Only hidden, as Pay still hands it to Leave.
        money.IsVisible = false;
        Game.Play(Effects.Drum);
        Alongside(Drum.Squash(0.08f, 0.25f));
    }

    /// <summary>It grows out of the drawer, and each of its three shapes has a note.</summary>
    async Task PrintReceipt()
    {
        var receipt = new Image(Drawer.Inside, Interface.Receipt, width: 150) { Scale = new(0.5f) };
        Game.Play(Effects.Receipt);
        receipt.PutOn(this);
        receipt.Order = 7;
        Alongside(receipt.ScaleTo(2, 0.35f));
        await receipt.MoveTo(Drum.Position + new Vector2(0, 200), 0.35f);
        foreach (var (i, mark) in Marks.Index())
        {
            // The marks ring bars 3, 5 and 7, so three of them need at least eight bars.
            Ring(Xylophone.Bars[2 * i + 3]);
            var shape = new Image(receipt, mark, width: receipt.Width, order: 1) { Scale = new(1.6f) };
            await shape.ScaleTo(1, 0.2f);
        }
        Alongside(receipt.MoveTo(receipt.Position + new Vector2(0, 900), delay: 0.3f));
    }
}
