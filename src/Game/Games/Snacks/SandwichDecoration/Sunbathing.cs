namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>Sun oil, sunglasses, and into the warm oven. The fox lies in the sun beside it.</summary>
sealed class Sunbathing : Panel
{
    readonly Beauty Sandwich;
    readonly Item Oil, Brush;
    readonly Noise Brushing;
    readonly Oven Oven;
    readonly Image FoxGlasses, FoxTan;

    public Sunbathing(SandwichDecorationGame game) : base(game)
    {
        Sandwich = game.Sandwich;
        Oil = new(this, Pantry.OilBottleOpen, 420, -230, 190);
        Brush = new(this, Vessels.PastryBrush, -30, -340, 120, order: 6) { Lies = Item.Lying };
        Brushing = new(Brush, Loops.Scrub);
        Oven = new(this, 500, -50);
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
        await Oven.Takes([Sandwich], isOpened: false);
        await Oven.Door.Move(isOpen: false);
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
        new Particles(this, Sprays.Falling(Interface.OilDrop), place.X + 40, place.Y + 170, order: 19).Burst(14);
        await Brush.Enter();
        Alongside(Oil.Leave());
        Alongside(Oven.Enter());
        await Brush.RubbedOn(Sandwich, 1800, filling: part => Sandwich.Shine = part, doing: isRubbing => Brushing.IsOn = isRubbing)
            .Saying(Voices.BrushIt);
        Game.Speaker.Play(Effects.Giggle, speed: 1.3f);
        Alongside(Brush.Leave());
    }

    /// <summary>Both doze in the warmth, and get brown.</summary>
    async Task Bake()
    {
        Alongside(FoxGlasses.DropIn());
        await Oven.TurnOn();
        Game.Play(Effects.Hum);
        Alongside(Sandwich.Wobble(6, Machine.Seconds));
        await Oven.Work(Sandwich);
        Sandwich.Brown();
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
