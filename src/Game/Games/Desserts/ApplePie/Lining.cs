namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>Out of its bowl the dough comes onto a plate, and is rolled. The child chooses a dish, and presses the dough into it.</summary>
sealed class Lining : Panel
{
    const float Flat = 0.6f;
    readonly Pie Pie;
    readonly Vessel Bowl;
    readonly Item Plate, Board;
    readonly Food Dough;
    readonly Tool Pin;
    readonly Tray Dishes;

    public Lining(ApplePieGame game) : base(game)
    {
        Pie = game.Pie;
        Board = new(this, Vessels.CuttingBoard, 0, -280, 820);
        Bowl = new(this, Ware.BowlRed, -170, -215, 520);
        Plate = new(this, Vessels.PlateCoral, 660, -330, 440);
        Dough = new(Bowl.Inside, Mains.DoughBall, 0, Bowl.Middle.Y, 500, order: 3) { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3], HasShadow = false };
        Pin = new(this, Craft.Rolling, 560, -110);
        Dishes = new(this, [.. Pie.Colours.Select(static colour => Pie.Look(Pictures.Dish, colour))]);
        Dishes.Lock(last: 2);
        ComeLater(Bowl, Plate, Board, Pin);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -300);
        Alongside(Game.Guest.Enter());
        await Enter(Bowl, Plate);
        await Dough.DroppedOn(Plate).Saying(Voices.OnThePlate);
        await Dough.JumpOnto(Plate, 0, 60, scale: 0.85f, flat: Flat);
        Alongside(Bowl.Leave());
        await Board.Enter();
        await Dough.DroppedOn(Board).Saying(Voices.Dough);
        await Dough.JumpOnto(this, 0, -250, flat: Flat);
        Alongside(Plate.Leave());
        await Pin.Enter();
        await Pin.WorkOn(Dough);
        Alongside(Dough.ScaleTo(new Vector2(1.25f, 0.57f), ease: Ease.Back));
        Alongside(Pin.Leave());
        Cheer(Dough);
        Pie.PutOn(this, 420, -280);
        Alongside(Dough.SlideTo(x: -420));
        Alongside(Board.SlideTo(x: -420));
        await using (await Dishes.TryOn(Bring)) await Dough.DroppedOn(Pie).Saying(Voices.PutItIn);
        await Dough.MoveToPlace(Pie.Place, 0.3f);
        Game.Play(Effects.ButterPlop);
        await Dough.Squash();
        await Press();
        await Board.Leave();
        await Pie.MoveTo(0, -280);
        await Next(Pie);
    }

    Task Bring(TrayChoice dish)
    {
        Pie.Colour = Pie.Colours[dish.Index];
        return Pie.PopUpAnew();
    }

    /// <summary>A finger all round the edge makes the frill.</summary>
    async Task Press()
    {
        await OneOf<Thing>([Dough, Pie]).Pressed().Saying(Voices.PressIt);
        Alongside(Dough.FadeTo(0, 0.5f));
        Alongside(Pie.Become(Mains.PieCrust));
        await InARow(Enumerable.Range(0, 8), 0.09f, note =>
        {
            var (x, y) = MathF.SinCos(note * MathF.Tau / 8);
            Game.PlayNote(Effects.Pop, note);
            Game.Celebration.Burst(Pie.Round.ToScene(0.45f * Pie.Wide * x, 0.45f * Pie.Wide * y), 3);
        });
        Dough.IsVisible = false;
        await Pie.Squash(0.06f);
    }
}
