namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>Sun oil, sunglasses, and into the solarium, until its glass is steamed up. The crocodile lies in the sun beside it, and has his teeth cleaned.</summary>
sealed class Sunbathing(SandwichDecorationGame game) : Panel<SandwichDecorationGame>(game)
{
    protected override async Task Steps()
    {
        var sandwich = Game.Sandwich;
        var oil = new Item(this, Pictures.SunOil, 420, -225, 250);
        var brush = new Brush(this, -30, -340);
        var oven = new Oven(this, 545, -15, Masonry.Housed(Pictures.Solarium, Palette.Pink)) { Scale = new(1.1f) };
        var tan = new Image(Game.Guest, Pictures.Tan, 0, 82, 250);
        var glasses = new Image(Game.Guest, Pictures.Sunglasses, 0, 82, 250, order: 3);
        ComeLater(oil, brush, oven, tan, glasses);
        Stand(pipkin: -780, guest: 570);
        Serve(-60, -350, scale: 1.2f);
        await oil.Enter();
        await oil.DroppedOn(sandwich).Saying(Voices.Oil);
        await Squeeze(oil);
        Stand(guest: 20);                            // here comes the solarium
        Dish.ScaleTo(1);
        Alongside(oven.Enter());                     // while the child rubs the oil in. That tickles
        Dish.SlideTo(x: -390, seconds: 0.3f);
        await brush.Paint(sandwich, 1800, part => sandwich.Shine = part);
        Play(Effects.Giggle, speed: 1.3f);
        await sandwich.Sunglasses.DropIn();
        await oven.Takes([sandwich], isOpened: false);
        await oven.Door.Move(isOpen: false);
        Alongside(glasses.DropIn());
        var brushing = BrushTeeth();
        await Doze(oven);
        await Hasten(brushing);
        await sandwich.JumpOnto(this, oven.Position.X, -225, Dish.Scale.X);      // as large as ever
        await sandwich.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await sandwich.JumpOnto(Dish, 0, 190);
        oven.Leave();
        var unveiling = TakeGlassesOff(tan, glasses);
        await Next(withCamera: true);
        await Hasten(unveiling);
    }

    /// <summary>First one, then the other.</summary>
    async Task TakeGlassesOff(Image tan, Image glasses)
    {
        Dish.ScaleTo(1.25f);
        Stand(guest: 480);
        await Dish.MoveTo(-120, -330, 0.3f);
        Game.Sandwich.Tan.IsVisible = tan.IsVisible = true;
        await Lift(Game.Sandwich.Sunglasses);
        Game.Guest.Cheer();
        await After(0.2f);
        await Lift(glasses);
        Game.Speaker.Say(Voices.Wow);
        Game.Pipkin.Cheer(3);
        Alongside(Game.Sandwich.Admire());
    }

    async Task Squeeze(Item oil)
    {
        var place = Game.Sandwich.Place;
        await oil.Reach(place + new Vector2(60, 190), with: new(0, 0.4f * oil.Height), turn: 115);
        Play(Effects.SqueezeBottle);
        new Particles(this, Sprays.Falling(Interface.OilDrop), place.X + 40, place.Y + 170, order: 19).Burst(14);
        oil.Leave();
    }

    /// <summary>In the warmth the glass steams up at once. Who is in there? The child wipes it, and sees how it gets brown. Then the door opens.</summary>
    async Task Doze(Oven oven)
    {
        var sandwich = Game.Sandwich;
        var mist = new Image(oven, Pictures.Mist, width: 640, order: 3) { Opacity = 0, LetsPressesThrough = true };
        var glass = new Around(oven, -38, new(227, 120), order: 4);
        var window = new Crop(oven, 0, -38, 454, 240);
        sandwich.PutOn(window, 0, 4);
        sandwich.Scale = new(0.8f);                  // it presses its nose against the glass
        await oven.TurnOn();
        Play(Effects.Hum);
        sandwich.Wobble(6, Machine.Seconds);
        var tanning = oven.Work(sandwich);
        await mist.FadeTo(1, 0.3f);
        await glass.RubbedOn(glass, 450, filling: part => mist.Opacity = 1 - part).Saying(Voices.OpenIt).ShownAtOnce();
        glass.Remove();
        await Hasten(tanning);
        sandwich.Brown();
        await oven.Door.Move(isOpen: true);
        Alongside(oven.TurnOff());
    }

    /// <summary>Who sunbathes with his mouth open always has somebody in it.</summary>
    async Task BrushTeeth()
    {
        var plover = new Image(Game.Guest, Pictures.Plover, 480, 260, 120, order: 4) { LetsPressesThrough = true };
        Game.Guest.OpenMouth(2.6f);
        await plover.JumpTo(new(60, -75), 60, 0.5f);
        for (var stroke = 0; stroke < 8; stroke++)
        {
            Play(Effects.Shuffle, 0.6f, speed: 1.4f);
            plover.TurnTo(stroke % 2 == 0 ? 10 : -10, 0.2f);
            await plover.MoveTo(stroke % 2 == 0 ? -60 : 60, -75, 0.2f);
        }
        Play(Effects.Whistle, speed: 1.3f);
        await plover.JumpTo(new(480, 400), 60, 0.5f).AndGone();
        Play(Effects.Sparkle);
        Game.Guest.Cheer();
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
