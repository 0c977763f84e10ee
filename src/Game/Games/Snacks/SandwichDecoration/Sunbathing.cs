namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>Sun oil, sunglasses, and into the solarium, until its glass is steamed up. The fox lies in the sun beside it.</summary>
sealed class Sunbathing(SandwichDecorationGame game) : Panel<SandwichDecorationGame>(game)
{
    protected override async Task Steps()
    {
        var sandwich = Game.Sandwich;
        var oil = new Item(this, Pictures.SunOil, 420, -225, 250);
        var brush = new Brush(this, -30, -340);
        var oven = new Oven(this, 545, -15, Masonry.Housed(Pictures.Solarium, Palette.Pink)) { Scale = new(1.1f) };
        var foxTan = new Image(Game.Guest, Pictures.Tan, 4, -1, 250);
        var foxGlasses = new Image(Game.Guest, Pictures.Sunglasses, 4, -1, 250, order: 3);
        ComeLater(oil, brush, oven, foxTan, foxGlasses);
        Stand(pipkin: -780, guest: 570);
        Serve(-60, -350, scale: 1.2f);
        await oil.Enter();
        await oil.DroppedOn(sandwich).Saying(Voices.Oil);
        await Squeeze(oil);
        Stand(guest: 20);                            // here comes the solarium
        Dish.ScaleTo(1);
        await Dish.SlideTo(x: -390);
        Alongside(oven.Enter());                     // while the child rubs the oil in. That tickles
        await brush.Paint(sandwich, 1800, part => sandwich.Shine = part);
        Play(Effects.Giggle, speed: 1.3f);
        await sandwich.Sunglasses.DropIn();
        await oven.Takes([sandwich], isOpened: false);
        await oven.Door.Move(isOpen: false);
        Alongside(foxGlasses.DropIn());
        await Doze(oven);
        await sandwich.JumpOnto(this, oven.Position.X, -225, Dish.Scale.X);      // as large as ever
        await sandwich.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await sandwich.JumpOnto(Dish, 0, 190);
        oven.Leave();
        Dish.ScaleTo(1.25f);
        Stand(guest: 480);
        await Dish.MoveTo(-120, -330);
        // Off with the glasses, first one, then the other.
        sandwich.Tan.IsVisible = foxTan.IsVisible = true;
        await Lift(sandwich.Sunglasses);
        Game.Guest.Cheer();
        await After(0.4f);
        await Lift(foxGlasses);
        Game.Speaker.Say(Voices.Wow);
        Game.Pipkin.Cheer(3);
        Alongside(sandwich.Admire());
        await Next(withCamera: true);
    }

    async Task Squeeze(Item oil)
    {
        var place = Game.Sandwich.Place;
        await oil.Reach(place + new Vector2(60, 190), with: new(0, 0.4f * oil.Height), turn: 115);
        Play(Effects.SqueezeBottle);
        new Particles(this, Sprays.Falling(Interface.OilDrop), place.X + 40, place.Y + 170, order: 19).Burst(14);
        oil.Leave();
    }

    /// <summary>It gets brown in the warmth, and the glass steams up. Who is in there? The child wipes it, and the door opens.</summary>
    async Task Doze(Oven oven)
    {
        var sandwich = Game.Sandwich;
        var mist = new Image(oven, Pictures.Mist, width: 640, order: 3) { Opacity = 0, LetsPressesThrough = true };
        var glass = new Around(oven, -38, new(227, 120), order: 4);
        oven.Door.Latch = _ => glass.RubbedOn(glass, 450, filling: part => mist.Opacity = 1 - part).ShownAtOnce();
        await oven.TurnOn();
        Play(Effects.Hum);
        sandwich.Wobble(6, Machine.Seconds);
        mist.FadeTo(1, Machine.Seconds);
        await oven.Work(sandwich);
        sandwich.Brown();
        await oven.Door.Opened();
        Alongside(oven.TurnOff());
    }

    protected internal override void TidyUp() => Game.Sandwich.Compose();

    async Task Lift(Image glasses)
    {
        Play(Effects.Pop);
        glasses.FadeTo(0, 0.2f, delay: 0.2f);
        await glasses.MoveTo(glasses.Position + new Vector2(0, 180), 0.4f);
        glasses.IsVisible = false;
    }
}
