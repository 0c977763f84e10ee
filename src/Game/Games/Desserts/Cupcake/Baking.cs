namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The oven is an organ: whatever the child plays on it makes a cupcake puff up and sing.</summary>
sealed class Baking : Panel<CupcakeGame>
{
    const float Size = 0.85f;                        // of the tray
    readonly Organ Organ;
    readonly Item Rack;

    public Baking(CupcakeGame game) : base(game)
    {
        Organ = new(this, -400, -110);
        Rack = new(this, Vessels.CoolingRack, 480, -300, 800);
        ComeLater(Organ, Rack);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 240, guest: 660);
        Serve(500, -290, Size);
        await Organ.Enter();
        Alongside(Organ.RunUp());
        Alongside(Game.Conductor.Nibble());
        using (Allow(OneOf(Organ.Keys).Played().TakesBack(), key => Organ.Play(Organ.NoteOf(key))))
        {
            await Organ.Takes([Dish], isOpened: true);
            await Organ.Door.Closed();
        }
        await Warm();
        Alongside(Organ.TurnOff());
        Alongside(Game.Guest.Bow());
        Alongside(Rack.Enter());
        await Organ.Door.Move(isOpen: true);
        await Any(Dish.DroppedOn(Rack), Organ.Pressed().TakesBack()).Saying(Voices.TakeItOut);
        Dish.PutOn(this);
        Alongside(Dish.ScaleTo(Size, 0.4f));
        await Dish.JumpTo(Rack.Position + new Vector2(0, 60), 200, 0.4f);
        Game.Play(Effects.DropPlate);
        Alongside(Organ.Leave());
        Alongside(Rack.SlideTo(x: 0));
        Alongside(Dish.SlideTo(x: 0));
        Allow(Any(OneOf(Game.Cups).Played(), Dish.PressedFor(Touched)).TakesBack(), Sing);
        await Next();
    }

    Cup Touched() => Game.Cups.MinBy(cup => Vector2.Distance(cup.Place, Game.Loop.Pointer.Place))!;

    void Sing(Cup cup)
    {
        Game.Conductor.Beat();
        Alongside(cup.Sing(0.5f));
    }

    /// <summary>After three notes, or one run of the finger, the organ has got the tune, and plays on by itself.</summary>
    async Task Warm()
    {
        var raw = Game.Cups.ToList();
        while (raw.Count > Game.Cups.Count - 3)
        {
            var key = await Any(OneOf(Organ.Keys).Played(), Organ.PressedFor(() => Organ.Keys.ElementAt(raw[0].Note)).TakesBack())
                .Saying(Voices.BakeIt).Quietly(raw.Count < Game.Cups.Count);
            if (!Organ.IsOn) Alongside(Organ.TurnOn());
            Play(Organ.NoteOf(key));
        }
        using (Allow(OneOf(Organ.Keys).Played().TakesBack(), key => Organ.Play(Organ.NoteOf(key))))
            await Game.ListenTo(() => InARow(Melody.Verses.SelectMany(static verse => verse), 0.3f, Play));

        // It wakes the next that is still raw.
        void Play(int note)
        {
            Organ.Play(note);
            Game.Conductor.Beat();
            var cup = (raw.Count > 0 ? raw : Game.Cups).MinBy(cup => Math.Abs(cup.Note - note))!;
            if (raw.Remove(cup)) Alongside(cup.Bake(Game.Flavour, 0.6f));
            Alongside(cup.Sing(0.35f, note));
        }
    }
}
