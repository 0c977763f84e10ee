namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Into a yeti who shivers. Once he is tickled or rubbed his breath is hot, and then the snowman clears two roads through all that cheese.</summary>
sealed class Baking(CheesePizzaGame game) : Panel<CheesePizzaGame>(game)
{
    protected internal override View View => View.Nearer;

    protected override async Task Steps()
    {
        var oven = new Oven(this, -410, 12, new(Pictures.Yeti, Pictures.YetiFire, Pictures.YetiShut, Pictures.YetiTongue) { Floor = -170, Room = 500 })
        {
            Scale = new(1.25f), CountsFrom = 0,
            Starts = static yeti => Any(OneOf<Thing>([yeti.Switch, yeti]).Pressed().ShownAtOnce(),
                yeti.RubbedOn(yeti, 420, part => yeti.Turn = 3 * MathF.Sin(part * 4 * MathF.Tau), yeti.Heard(Effects.Shudder)).TakesBack()),
        };
        var nose = (Image)oven.Switch;
        (nose.Picture, nose.Position, nose.Width) = (Pictures.YetiNose, new(0, 150), 96);
        var eyes = new Image(oven, TablePizza.Pictures.OvenEyes, 0, 232, 290, order: 4) { LetsPressesThrough = true };
        oven.Meanwhile = Melt;
        var plough = new Item(this, Pictures.SnowPlough, 660, -160, 240, order: 6);
        ComeLater(oven, plough);
        Game.Pie.Base.Looks = [Mains.PizzaBaseBaked];
        Stand(pipkin: 220, guest: 640);
        await Fetch(440, -318, scale: 0.95f);
        await oven.Enter();
        await oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn, Game.Pie.Base, Game.Pie.Cheese);
        oven.Leave();
        Alongside(plough.Enter());
        await Dish.MoveTo(0, -263, scale: 1.4f);
        await Game.Snowman.JumpOnto(plough, -64, 64, scale: 1);
        plough.PutOn(Dish);
        var flakes = new Particles(plough, Sprays.Spatter(Pictures.Flake), 140, -90, order: -1);
        foreach (var cut in Game.Pie.Cuts) await Clear(cut, plough, flakes);
        Alongside(Game.Pet.Burst());
        Alongside(Game.SitsOnHerHead());
        plough.PutOn(this);
        plough.Leave();
        Alongside(Dish.CircledByStar(from: 560, to: 480, high: 170));
        await Next(withCamera: true);

        Task Melt()
        {
            eyes.Picture = TablePizza.Pictures.OvenEyesGlad;         // at last
            eyes.Squash(0.3f);
            Game.Flood.FadeTo(1, Machine.Seconds);
            return Game.Pet.WarmItself(oven);
        }
    }

    /// <summary>The child pushes the plough from one edge to the other, whichever way its finger goes.</summary>
    async Task Clear(Image cut, Item plough, Particles flakes)
    {
        Vector2 from = Dish.ToLocal(cut.ToScene(0, 0.44f * cut.Height)), to = Dish.ToLocal(cut.ToScene(0, -0.44f * cut.Height)), high = new(0, 0.45f * plough.Height);
        (cut.IsVisible, cut.Fill, cut.FillFrom) = (true, 0, FillFrom.Top);
        plough.JumpTo(from + high, 60, 0.2f);
        await OneOf<Thing>([Dish, plough]).RubbedOn(Dish, 420, Push).Saying(Voices.CutIt).ShownAtOnce();
        for (; cut.Fill < 1; await After(0.03f)) Push(MathF.Min(1, cut.Fill + 0.1f));

        void Push(float part)
        {
            cut.Fill = part;
            plough.Position = Vector2.Lerp(from, to, part) + high;
            flakes.Burst(2);
            Play(Effects.Squeak, speed: 0.8f + 0.4f * part);
        }
    }

    protected internal override void TidyUp() => Game.Pet.SettleDown();
}
