namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>
/// The piglet bounces the dough flat, on a drum as on a trampoline. All three donuts are there as soon as a shape is chosen, and change when the child
/// likes another one better.
/// </summary>
sealed class Rolling(ChocolateDonutGame game) : DonutDough(game, Palette.Cocoa, look: static _ => Feathers.Few, ball: Pictures.Dough, craft: bouncing)
{
    const string HasChosen = "oneTime";
    static readonly Picture acrobat = new Collage("piglet on his feet", Faces.Piglet.Happy.Size * new Vector2(1, 1.4f),
        (Pictures.Legs, 0, -0.63f * Faces.Piglet.Happy.Size.X, Faces.Piglet.Happy.Size.X), (Faces.Piglet.Happy, 0, 0.16f * Faces.Piglet.Happy.Size.X, Faces.Piglet.Happy.Size.X));
    static readonly Craft bouncing = Craft.Rolling with { Picture = Interface.Shadow, Width = 240, Noise = Loops.DrumRoll };
    // On his feet, on his nose, flat as a star.
    static readonly Picture[] prints = [Pictures.PrintTrotters, Pictures.PrintFace, Pictures.Print];
    Image? snout, hole;                              // of the piglet, and where it is

    protected override async Task Steps()
    {
        game.Stored.Set(HasChosen, 0);
        Board.Picture = Pictures.Podium;
        _ = new Image(Board, Pictures.Flour, 0, 20, 800, order: 1) { LetsPressesThrough = true };
        await using (await Roll(Choose)) await Next();
        game.Guest.PutOn(game, game.Guest.Place.X, 150);             // up again
    }

    /// <summary>Boing, a little higher each time, wherever he lands is a star, and chocolate falls out of his pockets. When it is flat he comes back to the counter.</summary>
    protected override async Task Flatten(Tool piglet)
    {
        var bounces = 0;
        game.Guest.IsVisible = false;
        piglet.Position = new(330, -250);
        piglet.HasShadow = false;                    // that is all of it
        var jumper = new Image(piglet, acrobat, 0, 170, 270, order: 1);
        await Enter(Board, piglet);
        await piglet.WorkOn(Dough, Bounce);
        Alongside(game.Guest.Enter());

        void Bounce()
        {
            if (Dough.Part * 8 < bounces) return;
            Play(Effects.Boing, speed: 0.8f + 0.06f * bounces++);
            var (sine, cosine) = MathF.SinCos(2.4f * bounces);       // wherever there is room
            var place = 50 * MathF.Sqrt(bounces) * new Vector2(cosine, sine);
            _ = new Image(Dough, prints.InTurn(bounces), -place.X, -place.Y, 84, order: 1) { LetsPressesThrough = true };
            _ = new Image(Dough, Pantry.ChocolatePiece, place.X, place.Y, 42, order: 1) { Turn = 50 * bounces, LetsPressesThrough = true };
            jumper.Hop(150 + 20 * bounces, 0.4f);
            Board.Squash(0.05f, 0.25f);
        }
    }

    Task Choose(TrayChoice choice)
    {
        game.Shape = ShapeOf(choice);
        game.Stored.Set("DonutShape", choice.Index);
        game.Stored.Set(HasChosen, 1);
        if (Dough.IsVisible) Play(Effects.Squeak);
        Dough.IsVisible = false;
        foreach (var donut in Cut)
        {
            donut.Picture = game.Shape.Raw;
            Alongside(donut.PopUp());
        }
        if (snout is null) HidePiglet();
        return Task.CompletedTask;
    }

    /// <summary>He sinks behind the counter, and his snout pokes up through a donut. Whoever touches one finds it in another, and whoever touches him makes him sneeze.</summary>
    void HidePiglet()
    {
        var (piglet, hideout) = (game.Guest, new Hideout(game));
        hideout.Take(piglet, piglet.Position.X, 0);
        piglet.MoveTo(piglet.Position.X, hideout.Height(205), 0.4f, ease: Ease.In);
        snout = new(Board, Pictures.Snout, width: 74, order: 3);
        PokeThrough(Cut[0]);
        Allow(OneOf([snout, .. Cut]).Pressed().TakesBack(), async touched =>
        {
            game.Play(touched == snout ? Effects.Sneeze : Effects.Squeak);
            await snout.Squash(0.4f, 0.2f);
            snout.IsVisible = false;
            PokeThrough(Cut.First(donut => donut != touched && donut != hole));
        });
    }

    void PokeThrough(Image donut)
    {
        hole = donut;
        snout!.Position = donut.Position + new Vector2(0, 10);
        Alongside(snout.PopUp());
        game.Play(Effects.Sniff);
    }
}
