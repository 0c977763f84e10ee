namespace Pipkin.Games.Snacks.Fries;

/// <summary>
/// Three potatoes are taken off the line, and each is a hill. Pipkin drives his tractor over it until it is peeled. The piglet is glad of the peel, and a naked hill is slippery.
/// </summary>
sealed class Peeling(FriesGame game) : Panel<FriesGame>(game)
{
    static readonly Craft driving = Craft.Peeling with { Picture = Pictures.Tractor, Width = 400, Distance = 1000, Breadth = 60, Lies = 0, Noise = Loops.MixerMotor };

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var potatoes = new Washline(this).Holds(Vegetables.Potato, Vegetables.PotatoPeeled);
        var board = new Item(this, Pictures.Bed, -40, -520, 2300) { Scale = new(1, 0.5f), HasShadow = false };
        var peeler = new Tool(this, driving, 680, -330);
        var peeled = 0;
        ComeLater(peeler);
        Stand(guest: -640);
        Game.Pipkin.PutOn(new Thing(peeler, -45, 222, order: -1) { Scale = new(0.42f) }, 0, 0);        // at the wheel
        (Game.Pipkin.IsVisible, Game.Pipkin.IsOnItsFeet) = (true, false);
        await PotatoPlate.AreBrought(potatoes, board, Voices.Potato, Peel);
        Play(Effects.NoseTrumpet, speed: 0.8f);      // he drives up with all three
        peeler.ScaleTo(1.7f * peeler.Scale, 0.4f, ease: Ease.Back);
        peeler.MoveTo(60, -245, 0.4f, ease: Ease.Back);
        await Next();

        async Task Peel(Food potato)
        {
            var coming = peeler.Enter();
            await potato.JumpOnto(board, 30, 420, scale: 6.6f, flat: 1 / board.Scale.Y);
            await coming;
            await peeler.WorkOn(potato);
            Alongside(InARow(board.Children.Where(static thing => thing.Name == Vegetables.PotatoPeel.Name).ToArray(), 0.15f, strip => Alongside(Game.Guest.Taste(strip))));
            await Slip(potato);
        }

        // Shoots up like wet soap, and stays on Pipkin's hat.
        async Task Slip(Food potato)
        {
            Play(Effects.Slurp);
            await Passing(potato).JumpOnto(Game.Pipkin, FriesGame.OnHat[peeled].X, FriesGame.OnHat[peeled].Y, scale: 0.8f, turn: 720);
            peeled++;
            Play(Effects.Boing);
            Game.Pipkin.Squash(0.1f);
            Cheer(potato);
        }
    }

    protected internal override void TidyUp() => Game.Pipkin.ComeBack(Game, -515);
}
