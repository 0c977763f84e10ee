namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The oven is an organ: whatever the child plays on it makes a cupcake puff up and sing.</summary>
sealed class Baking(CupcakeGame game) : Panel<CupcakeGame>(game)
{
    const float Size = 0.8f;                         // of the tray

    protected override async Task Steps()
    {
        var organ = new Organ(this, -400, -110);
        var rack = new Item(this, Vessels.CoolingRack, 440, -265, 740);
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
        var raw = Game.Cups.ToList();
        while (raw.Count > Game.Cups.Count - 3)
        {
            var key = await Any(OneOf(organ.Keys).Played(), organ.PressedFor(() => organ.Keys.ElementAt(raw[0].Note)).TakesBack())
                .Saying(Voices.BakeIt).Quietly(raw.Count < Game.Cups.Count);
            if (!organ.IsOn) Alongside(organ.TurnOn());
            Wake(organ.NoteOf(key));
        }
        // It has got the tune, and plays on by itself. The child may play for as long as it likes.
        Allow(OneOf(organ.Keys).Played().TakesBack(), key => Wake(organ.NoteOf(key)));
        await Game.ListenTo(() => InARow(Melody.Verses.SelectMany(static verse => verse), 0.3f, Wake));
        Alongside(organ.TurnOff());
        Alongside(Game.Guest.Bow());
        Alongside(rack.Enter());
        await organ.Door.Move(isOpen: true);
        await Any(Dish.DroppedOn(rack), organ.Pressed().TakesBack()).Saying(Voices.TakeItOut);
        Dish.PutOn(this);
        Dish.ScaleTo(Size, 0.4f);
        await Dish.JumpTo(rack.Rest + new Vector2(0, 60), 200, 0.4f);
        Play(Effects.DropPlate);
        Allow(OneOf(Game.Cups).Played().TakesBack(), cup => Wake(cup.Note));
        await Next();

        // Each note wakes the next that is still raw.
        void Wake(int note)
        {
            organ.Play(note);
            Game.Conductor.Beat();
            var cup = (raw.Count > 0 ? raw : Game.Cups).MinBy(cup => Math.Abs(cup.Note - note))!;
            if (raw.Remove(cup)) Alongside(cup.Bake(Game.Flavour, 0.6f));
            Alongside(cup.Sing(0.35f, note));
        }
    }
}
