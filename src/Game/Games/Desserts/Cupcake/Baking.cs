namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The oven is an organ: a cupcake marches into each pipe, and whatever the child plays blows one up again, baked and singing.</summary>
sealed class Baking(CupcakeGame game) : Panel<CupcakeGame>(game)
{
    protected override async Task Steps()
    {
        var organ = new Organ(this, -265, -255) { Scale = new(1.15f) };
        var places = Game.Cups.ToDictionary(static cup => cup, static cup => (cup.Position, cup.Order));
        var raw = Game.Cups.ToList();
        ComeLater(organ);
        Stand(pipkin: 530, guest: 810);
        Serve(675, -300, scale: 0.54f);
        await organ.Enter();
        Alongside(Game.Conductor.Breathe());
        var touched = await Any(organ.Pressed(), Dish.DroppedOn(organ).TakesBack()).Saying(Voices.OpenIt);       // by any of its keys, too
        Alongside(organ.Open());
        if (touched != Dish) await Dish.DroppedOn(organ).OrPressed(organ).Saying(Voices.PutItIn);
        await InARow(Game.Cups.OrderBy(static cup => cup.Note), 0.1f, organ.Seat);
        Alongside(Dish.GoHome());
        await Any<Thing>(organ.Pressed(), OneOf<Thing>(Game.Cups).Pressed().TakesBack()).Saying(Voices.CloseIt);
        await organ.Close();
        organ.IsOn = true;
        while (raw.Count > Game.Cups.Count - 3)
        {
            var key = await Any(OneOf(organ.Keys).Played(), organ.PressedFor(() => organ.Keys.ElementAt(raw[0].Note)).TakesBack())
                .Saying(Voices.BakeIt).Quietly(raw.Count < Game.Cups.Count);
            Wake(organ.NoteOf(key));
        }
        // It has got the tune, and plays on by itself: first each key that still has somebody to wake. The child may play for as long as it likes.
        Allow(OneOf(organ.Keys).Played().TakesBack(), key => Wake(organ.NoteOf(key)));
        Alongside(Game.ListenTo(async () =>
        {
            await InARow(raw.Select(static cup => cup.Note).Order().ToArray(), 0.18f, Wake);
            await InARow(Melody.Verses.SelectMany(static verse => verse), 0.3f, Wake);
        }));
        await Until(() => raw.Count == 0);
        organ.IsOn = false;
        Alongside(Game.Guest.Bow());
        await Any<Thing>(OneOf<Thing>(Game.Cups).DroppedOn(Dish), organ.Pressed().TakesBack(), Dish.Pressed().TakesBack()).Saying(Voices.TakeItOut);
        await InARow(Game.Cups, 0.1f, MarchBack);
        // Now they are looked at.
        organ.Leave();
        Dish.ScaleTo(1.15f * Game.Perspective, 0.6f, ease: Ease.Back);
        Dish.MoveTo(-190, -235, 0.6f, ease: Ease.InOut);
        Allow(OneOf(Game.Cups).Played().TakesBack(), cup => Wake(cup.Note));
        await Next();

        // Each note wakes the next that is still raw.
        void Wake(int note)
        {
            organ.Play(note);
            Game.Conductor.Beat();
            var cup = (raw.Count > 0 ? raw : Game.Cups).MinBy(cup => Math.Abs(cup.Note - note))!;
            if (raw.Remove(cup))
            {
                organ.Blow(cup.Note);
                Alongside(cup.Bake(Game.Flavour, 0.6f));
            }
            Alongside(cup.Sing(0.35f, note));
        }

        async Task MarchBack(Cup cup)
        {
            cup.PutOn(Dish);
            cup.Order = places[cup].Order;
            cup.ScaleTo(1, 0.4f);
            await cup.JumpTo(places[cup].Position, 200, 0.4f);
            cup.Ring();
        }
    }
}
