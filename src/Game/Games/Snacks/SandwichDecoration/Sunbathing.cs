using SkiaSharp;
namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>Sun oil, sunglasses, and into the warm oven. The fox lies in the sun beside it.</summary>
sealed class Sunbathing : Panel
{
    const int Count = 5;
    const float Small = 0.5f;
    readonly Beauty Sandwich;
    readonly Item Oil, Brush;
    readonly Image FoxGlasses, FoxTan;
    readonly Oven Oven;
    readonly Noise Brushing;
    readonly Label Display;

    public Sunbathing(SandwichDecorationGame game) : base(game)
    {
        Sandwich = game.Sandwich;
        Oil = new(this, Pantry.OilBottleOpen, 420, -230, 190);
        Brush = new(this, Vessels.PastryBrush, -30, -340, 120, order: 6) { Lies = Item.Lying };
        Brushing = new(Brush, Loops.Scrub);
        Oven = new(this, 500, -50);
        Display = new(new Image(Oven, Pictures.Display, 0, 238, 160, order: 4), "", 0, 0, 48, SKColors.White, Palette.Teal.Line);
        (FoxTan, FoxGlasses) = (new(game.Guest, Pictures.Tan, 4, -1, 250), new(game.Guest, Pictures.Sunglasses, 4, -1, 250, order: 3));
        ComeLater(Oil, Brush, Oven, FoxTan, FoxGlasses);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -780, guest: 20);
        Serve(-420, -350, scale: 0.85f);
        await Oil.Enter();
        await Oil.DroppedOn(Sandwich).Saying(Voices.Oil);
        await Rub();
        await Sandwich.Sunglasses.DropIn();
        await Oven.Door.Move(isOpen: true);
        await Sandwich.DroppedOn(Oven).Saying(Voices.PutItIn);
        await LieDown();
        await Bake();
        await Oven.Door.Opened();
        Alongside(Oven.TurnOff());
        await Sandwich.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await Sandwich.JumpOnto(Dish, 0, 190);
        Alongside(Oven.Leave());
        Alongside(Dish.ScaleTo(1.1f));
        Stand(guest: 480);
        await Dish.MoveTo(-120, -330);
        await ShowTan();
        await Next(withCamera: true);
    }

    /// <summary>The bottle gives its oil, and the child rubs it in while the oven comes. That tickles.</summary>
    async Task Rub()
    {
        var place = Sandwich.Place;
        await Oil.Reach(place + new Vector2(60, 190), with: new(0, 0.4f * Oil.Height), turn: 115);
        Game.Play(Effects.SqueezeBottle);
        var drops = new Particles(this, Sprays.Falling(Interface.OilDrop), place.X + 40, place.Y + 170, order: 19);
        drops.Burst(14);
        await Brush.Enter();
        Alongside(Oil.Leave());
        Alongside(Oven.Enter());
        await Brush.RubbedOn(Sandwich, 1800, filling: part => Sandwich.Shine = part, doing: isRubbing => Brushing.IsOn = isRubbing)
            .Saying(Voices.BrushIt);
        Game.Speaker.Play(Effects.Giggle, speed: 1.3f);
        Alongside(Brush.Leave());
        drops.Remove();
    }

    async Task LieDown()
    {
        Sandwich.PutOn(Oven.Inside);
        Alongside(Sandwich.ScaleTo(Small, 0.3f));
        await Sandwich.MoveTo(0, Small * Sandwich.Height / 2, 0.3f);
        await Oven.Door.Move(isOpen: false);
    }

    async Task Bake()
    {
        Alongside(FoxGlasses.DropIn());
        await Oven.TurnOn();
        Game.Play(Effects.Hum);
        Alongside(CountDown());
        await Oven.Work(Sandwich);
        Sandwich.Brown();
    }

    async Task CountDown()
    {
        for (var left = Count; left >= 0; left--)
        {
            Display.Text = $"{left}";
            Alongside(Display.Punch(0.5f));
            Game.Play(Effects.Tick);
            if (left % 2 == 0) Alongside(Sandwich.Wobble(6, 0.6f));
            await After(Machine.Seconds / (Count + 1));
        }
    }

    /// <summary>Off with the glasses, first one, then the other.</summary>
    async Task ShowTan()
    {
        Sandwich.Tan.IsVisible = FoxTan.IsVisible = true;
        await Lift(Sandwich.Sunglasses);
        Game.Guest.Cheer();
        await After(0.4f);
        await Lift(FoxGlasses);
        Game.Speaker.Say(Voices.Wow);
        Game.Pipkin.Cheer(3);
        await Sandwich.Admire();
    }

    async Task Lift(Image glasses)
    {
        Game.Play(Effects.Pop);
        Alongside(glasses.FadeTo(0, 0.2f, delay: 0.2f));
        await glasses.MoveTo(glasses.Position + new Vector2(0, 180), 0.4f);
        glasses.IsVisible = false;
    }
}
