namespace Pipkin.Games.Snacks.Fries;

/// <summary>Three potatoes are scrubbed and hung up to dry. Where their mud flies somebody is waiting for it.</summary>
sealed class Washing(FriesGame game) : Panel<FriesGame>(game)
{
    // In the basket that they came in.
    static readonly Vector2[] places = [new(-85, 45), new(80, 48), new(0, 5)];

    protected override async Task Steps()
    {
        var flown = 0;
        var sink = new Sink(this, 10, -130) { Front = Pictures.Trough };
        var basket = new Vessel(this, Ware.Basket, -690, -270, 460);
        List<Food> dirty = [.. places.Select(place => new Food(basket.Inside, Vegetables.PotatoDirty, place.X, place.Y, 215) { Looks = [Vegetables.Potato], IsLoose = true })];
        var line = new Washline(this);
        var brush = new Tool(this, Craft.Scrubbing, 790, -200);
        ComeLater(basket, brush);
        Stand(pipkin: -560, guest: 690);
        await basket.Enter();
        Alongside(Game.Guest.Wave());
        await sink.FilledUp();
        while (dirty.Count > 0)
        {
            flown = 0;
            Stand(guest: Game.Guest.Rest.X - 55);       // closer to the mud
            var potato = await sink.Washes(dirty, brush, Spatter);
            dirty.Remove(potato);
            Cheer(potato);
            if (dirty.Count == 0)
            {
                await potato.JumpTo(potato.Position, 260, 0.45f);      // for joy
                Alongside(Drench());
            }
            await potato.DroppedOn(line).Saying(Voices.Potato).Quietly(dirty.Count < places.Length - 1);
            await line.Hang(potato);
        }
        await Next();

        // Three lumps fly off each potato.
        void Spatter(Food potato)
        {
            if (potato.Part * 3.5f < flown + 1) return;
            flown++;
            Alongside(Game.PigletsMud.Hit(potato.Place));
        }

        // The splash of the last one washes the piglet pink again. He can think of one thing only.
        async Task Drench()
        {
            sink.Splash(40);
            var wave = new Image(this, Pantry.WaterSplash, 120, 60, 200, order: 6) { LetsPressesThrough = true };
            wave.ScaleTo(2, 0.4f);
            await wave.JumpTo(Game.Guest.Position, 140, 0.4f);
            Play(Effects.Splash);
            wave.ScaleTo(new Vector2(2.6f, 0), 0.35f, ease: Ease.In);
            await Game.PigletsMud.WashOff();
            Game.Guest.ShakeHead();
            var thought = new Image(this, Interface.ThoughtBubble, 800, 350, 290, order: 6) { IsVisible = false };
            _ = new Image(thought, Pictures.MudSplat, 0, 20, 130) { LetsPressesThrough = true };
            await thought.PopUp();
        }
    }
}
