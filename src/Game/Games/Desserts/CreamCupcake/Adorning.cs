/*
 * Lets the child pay the lion with three bows and then a card. Wallet.PutIn passes each bow to
 * Tie, which fastens it at the next place in ties; then the card slides in, and Bite makes it
 * vanish in his mouth and unrolls a receipt there. Steps hides Pipkin and makes the lion smaller,
 * and both belong to the game rather than to this panel, so TidyUp has to undo that.
 */
namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>
/// The lion is the till: bows are money here, and he wears them, one on each ear. The third is a propeller, and off he goes. He bites into the card to see
/// whether it is real, and puts out a paper tongue. The bows he keeps on.
/// </summary>
sealed class Adorning(CreamCupcakeGame game) : Panel<CreamCupcakeGame>(game)
{
    static readonly Vector2 mouth = new(0, -72);
    /// <summary>
    /// Places on the lion, used up in the order of paying, whatever the colour: each bow needs an
    /// entry, and the last is the one that spins.
    /// </summary>
    static readonly (Vector2 Place, float Size, float Turn)[] ties = [(new(-100, 128), 150, 24), (new(100, 128), 150, -24), (new(0, 172), 200, 0)];

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        const float wide = 330;
        var lion = Game.Guest;
        Flat[] bows = [.. new[] { Palette.Leaf, Palette.Sky, Palette.Pink }.Select((colour, i) =>
            new Flat(this, Pictures.Bow.Recoloured(Palette.Leaf, colour), 345 * i + 10, -405, wide))];
        var card = new Flat(this, Appliances.BankCard, 230, -405, 380);
        ComeLater([card, .. bows]);
        Game.Pipkin.IsVisible = false;
        lion.IsVisible = true;
        lion.Resize(new(0.85f * View.Friend));       // such a hairdo needs room
        Stand(guest: 190);
        Serve(-600, -385, scale: 1.25f);
        foreach (var bow in bows) Alongside(bow.SlideIn());
        var tied = 0;
        await Wallet.PutIn(bows, lion, bow => Tie((Flat)bow, ties[tied++]), Voices.PleasePay);
        Alongside(card.SlideIn());
        await card.DroppedOn(lion).Saying(Voices.PutItIn);
        await Bite();
        Game.Say(Voices.ThankYou);
        await Next();

        async Task Tie(Flat bow, (Vector2 Place, float Size, float Turn) tie)
        {
            bow.PutOn(lion);
            (bow.Order, bow.LetsPressesThrough) = (8, true);
            // Bows are made 330 wide, so 150 on an ear is a scale of about 0.45.
            bow.ScaleTo(tie.Size / wide, 0.3f);
            await bow.JumpTo(tie.Place, 60, 0.35f, turn: tie.Turn);
            Play(Effects.Squeak);
            lion.Squash(0.1f);
            lion.Cheer(1);
            Alongside(Game.Client.Smile());
            if (tie != ties[^1]) return;
            Play(Effects.Whee);
            lion.Hop(170, 1.1f);
            // Three whole turns, as long as the hop: 1080 looks the same as 0, so the reset after
            // it doesn't show.
            await bow.TurnTo(1080, 1.1f, ease: Ease.Linear);
            bow.Turn = 0;
        }

        async Task Bite()
        {
            card.PutOn(lion);
            card.Order = 7;
            lion.OpenMouth(0.5f);
            card.ScaleTo(0.25f, 0.35f);
            await card.JumpTo(mouth, 60, 0.35f).AndGone();
            Play(Effects.BiteCrunchy);
            await lion.Squash(0.12f);
            lion.OpenMouth(6);
            Play(Effects.Receipt);
            var tongue = Passing(new Image(lion, Pictures.Receipt, width: 92, order: 7) { FillFrom = FillFrom.Top, Fill = 0, LetsPressesThrough = true });
            // The position is the picture's middle: half its height lower, the top edge sits at
            // the mouth, and it unrolls downwards from there.
            tongue.Position = mouth - new Vector2(0, tongue.Height / 2);
            await tongue.FillTo(1, 0.5f);
        }
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.IsVisible = true;
        Game.Guest.Resize(new(View.Friend));
    }
}
