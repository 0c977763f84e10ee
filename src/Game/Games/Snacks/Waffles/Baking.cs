namespace Pipkin.Games.Snacks.Waffles;

/// <summary>A ladle of batter for a hippo with an iron mouth, and the frog, who is pulled back and let go, shuts it with his belly. He rides on it until it springs open.</summary>
sealed class Baking(WafflesGame game) : Panel<WafflesGame>(game)
{
    const float Size = 0.53f, Large = 1.18f, Risen = 0.83f;      // of the waffle in its iron, of that, and of the waffle in fresh air

    protected internal override View View => new(-130, new(1.3f), 1.35f);

    protected override async Task Steps()
    {
        var iron = new WaffleIron(this, -415, -200) { Scale = new(Large) };
        Game.Waffle.PutOn(iron.Plate, 0, -10);
        Game.Waffle.Scale = Vector2.Zero;
        var bowl = new Vessel(this, Ware.Bowl(Palette.Butter, Pictures.PaddlingPoolFront), 500, -225, 560);
        bowl.Fill(Palette.Cream).Stand();
        var ladle = new Spoon(bowl.Inside, Vessels.Ladle, Vessels.LadleBatter, -90, 125, 175) { Picture = Vessels.LadleBatter, Liquid = Liquid.Thick(Palette.Cream), Turn = 45 };
        ComeLater(iron, bowl);
        Stand(pipkin: 85, guest: 560);
        Alongside(Game.Guest.Enter());
        await Enter(iron, bowl);
        await ladle.EmptiedOn([iron], _ => Game.Waffle.ScaleTo(Size, 0.8f), Voices.PourItIn);
        bowl.Leave();
        var (frog, home) = (Game.Guest, Game.Guest.Rest);
        await frog.Flung(new(160, 40)).OrPressed(iron, frog).Saying(Voices.CloseIt).ShownAtOnce();
        await Land();
        Alongside(Game.BlowUpRing());
        await iron.Work(Game.Waffle);
        await OneOf<Thing>([iron, frog]).Pressed().Saying(Voices.OpenIt);
        Alongside(FlyOff());
        var plate = Fetch(480, -270, Risen);
        await iron.TurnOff();
        await plate;
        Game.Waffle.PutOn(Dish);
        Play(Effects.ToasterPop);
        Game.Waffle.Scale = new(Large * Size / Risen);
        Game.Waffle.ScaleTo(1, 0.45f);
        await Game.Waffle.JumpTo(new(0, 70), 420, 0.45f);
        Game.Waffle.Squash(0.2f, 0.6f);
        new Particles(Dish, Sprays.Steam with { Area = new(260, 10) }, 0, 190, order: 5).Burst(22);
        await Next();

        async Task Land()
        {
            frog.PutOn(this);
            frog.Order = 6;
            frog.ScaleTo(0.95f, 0.35f);
            Play(Effects.Whee);
            await frog.JumpTo(new(iron.Position.X, 185), 190, 0.35f);
            frog.Squash(0.3f);
            Play(Effects.Boing);
            Alongside(iron.TurnOn());
            await After(0.3f);                       // the lid is down
        }

        async Task FlyOff()
        {
            Play(Effects.Whee, speed: 1.2f);
            frog.ScaleTo(View.Friend, 0.6f);
            frog.IsOnItsFeet = false;
            await frog.JumpTo(home, 260, 0.6f, turn: -360);
            frog.ComeBack(Game, home.X);
        }
    }
}
