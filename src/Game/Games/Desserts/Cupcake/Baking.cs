namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The oven is an organ: whatever the child plays on it makes a cupcake puff up and sing.</summary>
sealed class Baking(CupcakeGame game) : Panel<CupcakeGame>(game)
{
    const float Size = 0.85f;                        // of the tray

    protected override async Task Steps()
    {
        var organ = new Organ(this, -400, -110);
        var rack = new Item(this, Vessels.CoolingRack, 480, -300, 800);
        ComeLater(organ, rack);
        Stand(pipkin: 240, guest: 660);
        Serve(500, -290, Size);
        await organ.Enter();
        Alongside(organ.RunUp());
        Alongside(Game.Conductor.Nibble());
        using (Allow(OneOf(organ.Keys).Played().TakesBack(), key => organ.Play(organ.NoteOf(key))))
        {
            await organ.Takes([Dish], isOpened: true);
            await organ.Door.Closed();
        }
        await Warm();
        Alongside(organ.TurnOff());
        Alongside(Game.Guest.Bow());
        Alongside(rack.Enter());
        await organ.Door.Move(isOpen: true);
        await Any(Dish.DroppedOn(rack), organ.Pressed().TakesBack()).Saying(Voices.TakeItOut);
        Dish.PutOn(this);
        Dish.ScaleTo(Size, 0.4f);
        await Dish.JumpTo(rack.Position + new Vector2(0, 60), 200, 0.4f);
        Play(Effects.DropPlate);
        organ.Leave();
        rack.SlideTo(x: 0);
        Dish.SlideTo(x: 0);
        Allow(Any(OneOf(Game.Cups).Played(), Dish.PressedFor(Touched)).TakesBack(), Sing);
        await Next();

        // After three notes, or one run of the finger, the organ has got the tune, and plays on by itself.
        async Task Warm()
        {
            var raw = Game.Cups.ToList();
            while (raw.Count > Game.Cups.Count - 3)
            {
                var key = await Any(OneOf(organ.Keys).Played(), organ.PressedFor(() => organ.Keys.ElementAt(raw[0].Note)).TakesBack())
                    .Saying(Voices.BakeIt).Quietly(raw.Count < Game.Cups.Count);
                if (!organ.IsOn) Alongside(organ.TurnOn());
                Play(organ.NoteOf(key));
            }
            using (Allow(OneOf(organ.Keys).Played().TakesBack(), key => organ.Play(organ.NoteOf(key))))
                await Game.ListenTo(() => InARow(Melody.Verses.SelectMany(static verse => verse), 0.3f, Play));

            // It wakes the next that is still raw.
            void Play(int note)
            {
                organ.Play(note);
                Game.Conductor.Beat();
                var cup = (raw.Count > 0 ? raw : Game.Cups).MinBy(cup => Math.Abs(cup.Note - note))!;
                if (raw.Remove(cup)) Alongside(cup.Bake(Game.Flavour, 0.6f));
                Alongside(cup.Sing(0.35f, note));
            }
        }
    }

    Cup Touched() => Game.Cups.MinBy(cup => Vector2.Distance(cup.Place, Game.Loop.Pointer.Place))!;

    void Sing(Cup cup)
    {
        Game.Conductor.Beat();
        Alongside(cup.Sing(0.5f));
    }
}
