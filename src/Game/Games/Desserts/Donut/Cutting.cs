/*
 * Lets the child choose a shape and press it out of the dough at each place in Cut. The chosen
 * shape is kept in game.Donut.Shape, which Sketch reads to show the next place faintly; Press
 * turns that same image into the finished ring and returns the hole as a new one. The hole goes to
 * game.Ball, whose play runs on beside the next press, and TidyUp settles what is still on its
 * way.
 */
namespace Pipkin.Games.Desserts.Donut;

/// <summary>The cutter is pressed into the dough three times: up springs a ring, and its hole runs away.</summary>
sealed class Cutting(DonutGame game) : DonutDough(game, Palette.Cream, rolled: 1000, more, Beach.Wave)
{
    static readonly DonutShape[] more =
    [
        new(Pictures.BearCutter, Pictures.Bear, Pictures.BearIcing, Sweets.DonutSprinklesRing),
        new(Pictures.SquareCutter, Pictures.Square, Pictures.SquareIcing, Sweets.DonutSprinklesRing),
        new(Pictures.FlowerCutter, Pictures.Flower, Pictures.FlowerIcing, Sweets.DonutSprinklesRing),
    ];

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        var cutter = new Cutter(this, 790, -230, 300);
        Board.Picture = Pictures.Surfboard;
        (Board.Position, Board.Scale) = (new(0, -128), new(1.45f, 1.45f));
        Shapes.Lock(last: 2);
        ComeLater(cutter);
        Stand(guest: 480);
        var shapes = await Roll(Bring);
        foreach (var place in Cut)
        {
            Sketch(place);
            await OneOf<Thing>([cutter]).FitsInto(Board, place).OrPressed(Board, cutter).Saying(Voices.PressIt).Quietly(place != Cut[0]);
            await shapes.End();
            // Only the press is awaited, not the ball: the next place can be cut while a hole
            // still flies, and BallGame has each hole wait for the one before.
            Alongside(game.Ball.Play(await Press(place)));
        }
        cutter.Leave();
        Dough.FadeTo(0, 0.6f);
        await Next();

        Task Bring(TrayChoice shape)
        {
            cutter.Picture = (game.Donut.Shape = ShapeOf(shape)).Cutter;
            // Sketch reads the shape just set, so a first place that shows already changes with
            // the choice.
            if (Cut[0].IsVisible) Sketch(Cut[0]);
            return cutter.PopUp();
        }

        // The dough gives, squeaks, and the ring is free.
        async Task<Image> Press(Image place)
        {
            await cutter.MoveToPlace(place.Place + new Vector2(0, 40), 0.12f);
            await cutter.MoveToPlace(place.Place, 0.1f, ease: Ease.In);
            Play(Effects.Squeak);
            Board.Squash(0.05f, 0.25f);
            cutter.GoHome();
            place.Opacity = 1;
            var hole = new Image(this, Pictures.Hole, width: 92, order: 4) { Position = ToLocal(place.Place) };
            Play(Effects.Pop);
            Game.Celebration.Burst(place.Place, 8);
            place.Hop(50);
            return hole;
        }
    }

    /// <summary>Where the next one will be.</summary>
    void Sketch(Image place) => (place.Picture, place.IsVisible, place.Opacity) = (game.Donut.Shape.Raw, true, 0.4f);

    /// <summary>
    /// With three holes out and one goal scored, this puts numbers 1 and 2 straight into their
    /// seats.
    /// </summary>
    protected internal override void TidyUp() => game.Ball.End();
}
