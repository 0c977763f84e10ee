namespace Pipkin.Games.Snacks.Fries;

/// <summary>Who wants the mud? The piglet sits in his bath, and whatever muddy potato is rubbed on him is clean, and he is happy. Then it is dipped, and hung up to dry.</summary>
sealed class Washing(FriesGame game) : Panel<FriesGame>(game)
{
    const float Wide = 940, Middle = 40, Rim = -205;            // of his bath
    // In the basket that they came in.
    static readonly Vector2[] places = [new(-85, 45), new(80, 48), new(0, 5)];
    // Of the piglet's face, where nobody rubs.
    static readonly Vector2[] face = [new(-150, 90), new(225, 70), new(-30, -10), new(135, -15), new(40, 60)];

    /// <summary>What becomes of the water.</summary>
    static readonly Palette[] browns = [Palette.Shell, Palette.Cocoa, Palette.Chocolate];

    /// <summary>What a face! There is room on it.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var (piglet, mud) = (Game.Guest, Game.PigletsMud);
        var trough = new Item(this, Pictures.Trough, Middle, Rim + 0.068f * Wide, Wide, order: 4);
        var water = new Image(trough, Appliances.SinkWater, 0, -72, Wide, order: -2) { Opacity = 0, LetsPressesThrough = true };
        var tap = new Image(trough, Appliances.SinkTap, 0, -240, 170, order: 2);
        var splashes = new Particles(trough, Sprays.Spatter(Interface.WaterDrop) with { Area = new(300, 12) }, 0, -60, order: 3);
        var chin = Passing(new Around(piglet, -125, new(170, 270), order: -1));        // from there his face is seen
        var scrubbing = new Noise(piglet, Loops.Scrub);
        var basket = new Vessel(this, Ware.Basket, -700, -290, 460);
        List<Food> dirty = [.. places.Select(place => new Food(basket.Inside, Vegetables.PotatoDirty, place.X, place.Y, 230) { Looks = [Vegetables.Potato], IsLoose = true })];
        var line = new Washline(this) { Position = new(690, 0), Scale = new(0.76f) };
        var rinsed = 0;
        ComeLater(basket, trough);
        Stand(pipkin: -580, guest: Middle);
        await Enter(basket, trough);
        await OneOf<Thing>([tap, trough]).Pressed().Saying(Voices.TurnItOn);
        Alongside(RunIn());
        while (dirty.Count > 0)
        {
            var isKnown = dirty.Count < places.Length;
            var potato = await Any(OneOf(dirty).RubbedOn(chin, 900, Rub, isRubbing => scrubbing.IsOn = isRubbing),
                Any(OneOf(dirty).LetGoOn(piglet), OneOf(dirty).Pressed()).TakesBack()).Saying(Voices.WashIt).Quietly(isKnown);
            dirty.Remove(potato);
            if (potato.Part < 1) await RubAlone(potato);
            scrubbing.IsOn = false;
            potato.PutOn(this);
            (potato.Order, potato.Home) = (5, null);
            potato.JumpTo(new(Middle + 280, Rim + 60), 60, 0.25f);       // his face is worth seeing
            piglet.Cheer();
            await potato.DroppedOn(trough).OrPressed(trough, tap).Saying(Voices.PutItIn).Quietly(isKnown);
            potato.PutOn(trough);
            potato.Order = -1;                       // behind its rim
            await potato.MoveTo(0, -18, 0.15f, ease: Ease.In);
            Splash(14 * ++rinsed);
            water.TintTo(browns[rinsed - 1].Light);
            piglet.Hop(30 * rinsed);
            await potato.DroppedOn(line).OrPressed(line).Saying(Voices.Potato).Quietly(isKnown);
            if (dirty.Count == 0) Alongside(Drench());
            await line.Hang(potato);
            Cheer(potato);
        }
        await Next();

        async Task RunIn()
        {
            Splash(10);
            tap.TurnTo(180, 0.5f);
            piglet.ShakeHead();                      // clean water!
            await water.FadeTo(1, 0.6f);
        }

        void Rub(float part)
        {
            if (Scene.Loop.Pointer.Held is Food potato) Clean(potato, part);
        }

        // It leaves its mud there in three splashes.
        void Clean(Food potato, float part)
        {
            if ((int)(3 * part) > (int)(3 * potato.Part)) mud.Smear(potato.Place);
            potato.Part = part;
        }

        // A tap is enough: it dances over his face by itself.
        async Task RubAlone(Food potato)
        {
            potato.PutOn(this);
            potato.IsOnTop = true;
            scrubbing.IsOn = true;
            foreach (var (i, place) in face.Index())
            {
                await potato.MoveToPlace(place, 0.14f);
                Clean(potato, (i + 1f) / face.Length);
            }
        }

        void Splash(int drops)
        {
            Play(Effects.Splash);
            splashes.Burst(drops);
        }

        // But who sits in water can't stay like that. He can think of one thing only.
        async Task Drench()
        {
            await piglet.Hop(-330, 0.7f);
            Splash(40);
            await mud.WashOff();
            piglet.ShakeHead();
            var thought = new Image(this, Interface.ThoughtBubble, 370, 400, 260, order: 6) { IsVisible = false };
            _ = new Image(thought, Pictures.MudSplat, 0, 20, 130) { LetsPressesThrough = true };
            await thought.PopUp();
        }
    }
}
