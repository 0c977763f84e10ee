namespace Pipkin.Games.Snacks.Waffles;

/// <summary>A ladle of batter, the lid shut, and open again.</summary>
sealed class Baking : Panel<WafflesGame>
{
    const float Size = 0.53f;                        // of the waffle in its iron
    readonly WaffleIron Iron;
    readonly Vessel Bowl;
    readonly Spoon Ladle;

    public Baking(WafflesGame game) : base(game)
    {
        Iron = new(this, -330, -270);
        Game.Waffle.PutOn(Iron.Plate, 0, -10);
        Game.Waffle.Scale = Vector2.Zero;
        Bowl = new(this, Ware.BowlTeal, 480, -240, 480);
        Bowl.Holds(Palette.Cream).Stand();
        Ladle = new(Bowl.Inside, Vessels.Ladle, Vessels.LadleBatter, 40, 130, 150)
        {
            Picture = Vessels.LadleBatter,
            Liquid = Liquid.Thick(Palette.Cream),
            Turn = -15,
        };
        ComeLater(Iron, Bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 100);
        Alongside(Game.Guest.Enter());
        await Enter(Iron, Bowl);
        await Ladle.EmptiedOn([Iron], _ => Game.Waffle.ScaleTo(Size, 0.8f), Voices.PourItIn);
        await Bowl.Leave();
        await Iron.Pressed().Saying(Voices.CloseIt);
        await Iron.TurnOn();
        Alongside(Game.BlowUpRing());
        await Iron.Work(Game.Waffle);
        await Iron.Pressed().Saying(Voices.OpenIt);
        await Iron.TurnOff();
        await Fetch(470, -290, Size);
        Game.Waffle.PutOn(Dish);
        Game.Play(Effects.ToasterPop);
        Alongside(Game.Waffle.ScaleTo(1, 0.6f));
        await Game.Waffle.JumpTo(new(0, 70), 500, 0.6f);
        await Next();
    }
}
