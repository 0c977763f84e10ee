namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>In the snow the dough comes onto a plate, and a snowball rolls it flat, in which Pipkin is stuck. The child chooses a dish, and presses the dough into it.</summary>
sealed class Lining(ApplePieGame game) : Panel<ApplePieGame>(game)
{
    const float Flat = 0.6f;
    const float Ball = 370;
    static readonly Vector2 around = new(1000, 1000);                // the ball, so that he has room
    static readonly Picture empty = new Collage("snowball", around, (Pictures.Snowball, 0, 0, 400));
    readonly Craft snowball = Craft.Rolling with
    {
        Picture = new Collage("snowball with somebody in it", around, (game.Pipkin.Faces.Happy, 0, 264, 310), (Pictures.Snowball, 0, 0, 400)),
        Width = 2.5f * Ball, Spray = Sprays.Chips(Interface.Snowflake),
    };

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var pie = Game.Pie;
        var board = new Item(this, Pictures.Sledge, 0, -280, 820);
        var bowl = new Vessel(this, ApplePieGame.Gondola, -170, -215, 520);
        var plate = new Item(this, Vessels.PlateCoral, 660, -330, 440);
        var dough = new Food(bowl.Inside, Mains.DoughBall, 0, bowl.Middle.Y, 500, order: 3) { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3], HasShadow = false };
        var pin = new Tool(this, snowball, -690, -165);
        var dishes = new Tray(this, [.. Pie.Colours.Select(static colour => Pie.Look(Pictures.Dish, colour))]);
        dishes.Lock(last: 2);
        ComeLater(bowl, plate, board, pin);
        Stand(pipkin: -300);
        Alongside(Game.Guest.Enter());
        await Enter(bowl, plate);
        await dough.DroppedOn(plate).Saying(Voices.OnThePlate);
        await dough.JumpOnto(plate, 0, 60, scale: 0.85f, flat: Flat);
        Alongside(new Worm(plate, 0, 70).LookOut());                 // what a soft blanket!
        bowl.Leave();
        await board.Enter();
        await dough.DroppedOn(board).Saying(Voices.Dough);
        await dough.JumpOnto(this, 0, -250, flat: Flat);
        plate.Leave();
        Game.Pipkin.IsVisible = false;
        Play(Effects.Whee);
        await pin.Enter();
        var before = pin.Place.X;
        await pin.WorkOn(dough, Roll);
        dough.ScaleTo(new Vector2(1.25f, 0.57f), ease: Ease.Back);
        pin.Picture = empty;
        Alongside(Game.Pipkin.JumpOut(pin.Place));
        pin.Leave();
        Game.Pipkin.Wobble(20, 1.4f);                // everything turns
        Cheer(dough);
        pie.PutOn(this, 420, -280);
        dough.SlideTo(x: -420);
        board.SlideTo(x: -420);
        var bath = new Bath(pie);
        await using (await dishes.TryOn(Bring)) await dough.DroppedOn(pie).Saying(Voices.PutItIn);
        Alongside(bath.HopOut(Game.Guest));
        await dough.MoveToPlace(pie.Place, 0.3f);
        Play(Effects.ButterPlop);
        await dough.Squash();
        await Press();
        board.Leave();
        await pie.MoveTo(0, -280);
        await Next(pie);

        // Head over heels, as a ball does. It takes snow along, and grows.
        void Roll()
        {
            pin.Scale = new(1 + 0.3f * dough.Part);
            pin.Turn -= float.RadiansToDegrees(2 * (pin.Place.X - before) / Ball);
            before = pin.Place.X;
        }

        Task Bring(TrayChoice dish)
        {
            pie.Colour = Pie.Colours[dish.Index];
            return pie.PopUp();
        }

        // A finger all round the edge makes the frill, fold by fold. Who only taps gets all of it.
        async Task Press()
        {
            const int folds = 16;
            var folded = 0;
            dough.LetsPressesThrough = true;         // nobody pulls it out again
            await pie.RubbedOn(pie, 1300, filling: part => { if (folded < part * folds) Fold(Game.Loop.Pointer.Place); }).OrPressed(pie).Saying(Voices.PressIt);
            dough.FadeTo(0, 0.5f);
            Alongside(pie.Become(Mains.PieCrust));
            for (; folded < folds; await After(0.04f))
            {
                var (x, y) = MathF.SinCos(folded * MathF.Tau / folds);
                Fold(pie.Round.ToScene(0.45f * Pie.Wide * x, 0.45f * Pie.Wide * y));
            }
            dough.IsVisible = false;
            await pie.Squash(0.06f);

            void Fold(Vector2 place)
            {
                Game.PlayNote(Effects.Pop, folded++ / 2);
                Game.Celebration.Burst(place, 3);
                dough.Squash(0.03f, 0.2f);
            }
        }
    }
}
