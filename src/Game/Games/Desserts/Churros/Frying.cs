/*
 * Makes three churros of the chosen shape, from raw dough to sugared on the dish. Steps leads
 * through it in order: each churro is drawn at the top of the flume, slides into the oil, turns
 * golden, is caught with the tongs and jumps onto the dish. Game.Shape gives the line that the bag
 * follows and the raw, golden and sugared looks. The local functions share the churros array,
 * which Game.Churros also holds, so that the ride can be called with them later.
 */
namespace Pipkin.Games.Desserts.Churros;

/// <summary>Three churros are squeezed onto a log flume, splash into hot oil, and the castanets fetch them out.</summary>
sealed class Frying(ChurrosGame game) : Panel<ChurrosGame>(game)
{
    const float Wide = 212, Flat = 0.62f, Squeezed = 1.5f, Aslant = 62;
    static readonly Vector2[] flume = [new(712, 345), new(582, 300), new(452, 130), new(332, 0), new(170, -60)];      // from its platform down

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        Food[] churros = [];
        var stove = new Stove(this, -285, -275) { Switch = { IsVisible = false } };
        var pan = new FryingPan(stove, 0, 140, Ware.PaellaPan) { Scale = new(1.28f) };
        pan.Fill(Pictures.Oil).Stand();
        var slide = new Image(this, Pictures.Flume, 522, 70, 880) { IsFixed = true };
        var bag = new Item(this, Vessels.PipingBag.Recoloured(Palette.White, Palette.Cream), 420, -190, 230, order: 6) { Lies = Item.Lying };
        var tongs = new Tongs(this, Game.Dancer, 70, -235);
        var sugar = new Item(this, Pictures.SugarShaker, 690, -250, 190, order: 6);
        ComeLater(stove, slide, bag, tongs, sugar);
        Stand(pipkin: -500, guest: -60);
        Alongside(slide.PopUp());
        await stove.Enter();
        await stove.TurnedOn();
        pan.IsHot = true;
        await bag.Enter();
        await bag.DroppedOn(pan).Saying(Voices.FryIt);
        Game.Churros = churros = [.. (((int, int)[])[(-148, 22), (148, 22), (0, -26)]).Select(Lay)];
        foreach (var churro in churros) await Squeeze(churro);
        bag.Leave();
        Alongside(Game.Dancer.TakeRose());
        Alongside(Fetch(560, -330, scale: 0.75f));
        // Splash leaves the last churro out, so its frying starts here, in half the time the
        // others get.
        Alongside(churros[^1].Become(Machine.Seconds / 2));          // the others are golden soon
        await tongs.Enter();
        // The list is a copy that shrinks by one each round, which ends the loop. The array stays
        // whole, as the places are counted from its length and Strew still needs all three.
        for (var left = churros.ToList(); left.Count > 0;) await TakeOutOneOf(left);
        Alongside(Game.Dancer.Twirl());
        Leave(tongs, stove);
        Leave(slide);
        await Dish.MoveTo(0, -190, scale: 1.4f);
        await Strew();
        await Next();

        Food Lay((int X, int Y) place) => new(pan.Bottom, Game.Shape.Raw, place.X, place.Y, Wide, order: 3)
            { Looks = [Game.Shape.Golden], Scale = new(1, Flat), IsVisible = false };

        // As long as the child holds it, the bag draws the shape, and the dough comes out of it.
        async Task Squeeze(Food churro)
        {
            // Everything is measured inside the pan, where the churro lives. Its position is still
            // its landing place here, and has to be read before it is moved up to the start of the
            // flume.
            Vector2[] way = [.. flume.Select(pan.Bottom.ToLocal), churro.Position];
            var trail = new Smear(pan.Bottom, way[0].X, way[0].Y, 0.44f * Wide, order: 3) { Scale = churro.Scale };
            _ = new Image(trail, churro.Picture, width: churro.Width);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Aslant));
            // From the bag's middle to its nozzle, about 0.41 of its height to the left and 0.22
            // down. Taking this away from a point on the line puts the nozzle there, not the
            // middle.
            var tip = -0.46f * bag.Height * new Vector2(sin, cos);               // it has no room above the flume to stand upright
            bag.TurnTo(-Aslant, 0.25f);
            await bag.MoveToPlace(At(0) - tip, 0.25f);
            await OneOf<Thing>([bag, slide, pan]).HeldFor(Squeezed, filling: part =>
            {
                trail.Touch(At(part));
                bag.Position = At(part) - tip;
            }, doing: isHeld => { if (isHeld) Play(Effects.SqueezeBottle); }).Saying(Voices.SqueezeIt).Quietly(churro != churros[0]);
            trail.Remove();
            (churro.Position, churro.IsVisible) = (way[0], true);
            Game.Dancer.Clack();
            // The first two slide while the next is being squeezed. The last is waited for, so the
            // bag leaves only when all are in the oil.
            if (churro != churros[^1]) Alongside(Splash(churro, way));
            else await Splash(churro, way);

            // The line is in parts of the width: two sticks start at (-0.25, 0.37), which is (-53,
            // 78.4) for a width of 212. The trail has the churro's flat scale, so the drawing
            // matches what replaces it.
            Vector2 At(float part) => trail.ToScene(churro.Width * Game.Shape.At(part));
        }

        async Task Splash(Food churro, Vector2[] way)
        {
            Play(Effects.Whee);
            await churro.MoveAlong(way, 0.7f, ease: Ease.In);
            Play(Effects.Splash);
            Alongside(pan.Jiggle());
            if (churro != churros[^1]) Alongside(churro.Become(Machine.Seconds));
        }

        async Task TakeOutOneOf(List<Food> left)
        {
            var churro = await tongs.Catch(left, pan);
            left.Remove(churro);
            // Counted after the removal: with three churros, 2, 1 and 0 left give places 0, 1 and
            // 2.
            var place = churros.Length - left.Count - 1;
            Alongside(churro.JumpOnto(Dish, ChurrosGame.Places[place].X, ChurrosGame.Places[place].Y, scale: 1.66f, flat: 0.78f));
            // Orders 3, 4 and 5 lie above the cup, and Feast picks what can be eaten by them.
            churro.Order = ChurrosGame.Crust + place;
            tongs.LetGo();
        }

        // They grow white with sugar while it still falls.
        async Task Strew()
        {
            await sugar.Enter();
            await sugar.DroppedOn(Dish).Saying(Voices.Sugar);
            var strewn = new Image(Dish, Pictures.SugarStrewn, 0, 5, 560, order: 0) { LetsPressesThrough = true };
            await sugar.Season(strewn, Pantry.SugarGrains, _ => Game.Dancer.Clack());
            foreach (var churro in churros) Alongside(churro.Become(Game.Shape.Sugared, 0.8f));
            sugar.Leave();
        }
    }
}
