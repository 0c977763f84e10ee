namespace Pipkin.Games.Snacks.Tacos;

/// <summary>No birthday without a conga line: three tacos dance after the finger, and gobble salad, cheese, kebab, cream, and small things as long as the child likes.</summary>
sealed class Dancing : Panel<TacosGame>
{
    // What sticks out of a shell, from the back to the front, and where a heap of it lies about.
    static readonly (Drawing Picture, float Width, Vector2[] Places, Vector2 Heap)[] fillings =
    [
        (Vegetables.LettuceShredded, 165, [new(-82, 22), new(0, 50), new(82, 22)], new(-560, 20)), (Pantry.CheeseGrated, 120, [new(-95, 12), new(45, 50)], new(560, 20)),
        (Mains.KebabRollFried, 150, [new(-42, 52), new(85, 30)], new(590, -320)), (Pantry.CreamDollop, 90, [new(0, 62)], new(-330, -350)),
    ];

    static readonly Collage kebabs = new("heap of kebabs", new(420, 250),
        (Mains.KebabRollFried, -10, 62, 330), (Mains.KebabRollFried, 12, -5, 380), (Mains.KebabRollFried, 0, -75, 410));

    // Each taco has its own salad: one likes red cabbage, and one hot peppers.
    static readonly Palette[] salads = [Palette.Leaf, Palette.Plum, Palette.Coral];

    static readonly Picture[] bits = [Vegetables.OliveGreen, Vegetables.JalapenoRing, Vegetables.CherryTomatoHalf, Vegetables.CornKernels];
    // Of the small things: they peep out, too.
    static readonly Vector2[] spots = [new(-45, 35), new(62, 30), new(8, 42), new(-98, 5), new(105, 2), new(-22, 78), new(42, 74), new(-78, 54), new(92, 46)];
    static readonly Vector2[] strewn =
    [
        new(-760, 40), new(-470, 70), new(-190, 30), new(110, 70), new(420, 30), new(740, 60),
        new(-790, -260), new(-500, -390), new(-170, -410), new(160, -390), new(430, -330), new(790, -190),
    ];

    readonly Layer[][] lying;                        // in each taco
    readonly List<Image> drums = [];                 // under each heap
    Conga? conga;
    int eaten;

    public Dancing(TacosGame game) : base(game) =>
        lying = [.. Game.Tacos.Select(static taco => spots.Select(spot => new Layer(taco.Inside, taco.Side * spot.X, spot.Y, 85, order: 11)).ToArray())];

    /// <summary>On a dance floor.</summary>
    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        foreach (var taco in Game.Tacos) taco.IsStuffed = true;
        _ = new Image(this, Pictures.DanceFloor, 0, -163, 1920, order: 0) { IsFixed = true };
        conga = new(this, Game.Tacos, Tread);
        Stand(pipkin: -330, guest: 330);
        Image[] heaps = [.. fillings.Select(filling => Heap(filling.Picture == Mains.KebabRollFried ? kebabs : filling.Picture, filling.Heap))];
        ComeLater(heaps);
        Alongside(InARow(heaps, 0.1f, static heap => heap.PopUp()));
        await Each(heaps, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(Game.Tacos)).Saying(Voices.DecorateIt).Quietly(left.Count < heaps.Length), heap =>
            Gobble(heap, Array.IndexOf(heaps, heap)));
        Image[] small = [.. strewn.Select((place, i) =>
            new Image(this, bits[i % bits.Length], place.X, place.Y, 175, order: place.Y < -300 ? 7 : 1))];           // before the dancers nothing is hidden
        ComeLater(small);
        Alongside(InARow(small, 0.05f, static bit => bit.PopUp()));
        var left = small.Where(static bit => bit.IsVisible);
        var tasted = 0;
        Allow(Any(OneOf(left).Played(), OneOf(left).MeantBy(Game.Tacos)).Saying(Voices.DecorateIt), bit =>
        {
            tasted++;
            Alongside(Nibble(bit));
        });
        await Until(() => tasted > 0);
        conga.LineUp();
        await Next(withCamera: true);
    }

    /// <summary>Each is served on a drum, and when that is empty it rolls away.</summary>
    Image Heap(Picture picture, Vector2 place)
    {
        var drum = new Image(this, Pictures.Drum, place.X, place.Y - 80, 420) { LetsPressesThrough = true };
        drums.Add(drum);
        Alongside(drum.PopUp());
        return new(this, picture, place.X, place.Y + 30, picture.WidthIn(420), order: 1);
    }

    protected internal override void TidyUp()
    {
        conga!.TakeShoesOff();
        foreach (var taco in Game.Tacos) taco.SitDown();
    }

    /// <summary>The ground shakes more with each thing they have eaten, whoever stands there hops along, and a beak makes the best castanets.</summary>
    void Tread(float weight)
    {
        Play(Effects.Drum, 0.15f + 0.5f * weight, speed: 1.5f - 0.6f * weight);
        Play(Effects.Castanet, 0.5f);
        Game.Guest.OpenMouth(0.15f);
        foreach (var drum in drums) drum.Squash(0.05f, 0.2f);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(10 + 50 * weight, 0.3f);
    }

    /// <summary>They come, and each snaps up its part of it. One has more salad than the others, one more cheese, and one more meat.</summary>
    async Task Gobble(Image heap, int kind)
    {
        var (picture, width, places, _) = fillings[kind];
        await Reach(heap);
        Scene.PlayNote(Effects.NoseTrumpet, eaten);
        Game.Guest.OpenMouth(0.5f);                  // and he?
        foreach (var (i, taco) in Game.Tacos.Index().Reverse())
        {
            var look = picture.Recoloured(Palette.Leaf, salads[i]);
            Alongside(taco.Snap());
            heap.ScaleTo(0.3f * i, 0.15f);
            await Task.WhenAll(places.Select(async place =>
            {
                var part = new Image(taco.Inside, look, width: look.WidthIn(kind == i ? 1.5f * width : width), order: kind) { LetsPressesThrough = true };
                part.Position = taco.Inside.ToLocal(heap.Place);
                await part.JumpTo(new(taco.Side * place.X, place.Y), 130, 0.2f);
            }));
            Play(Effects.DropSoft);
        }
        heap.Remove();
        Alongside(drums[kind].HopOff());
        conga!.Fullness = ++eaten / (float)fillings.Length;
    }

    /// <summary>One for each. There is soon one more in its place, and when there is no more room, the first ones hop off.</summary>
    async Task Nibble(Image bit)
    {
        var (spot, look) = (eaten++ % spots.Length, bit.Picture);
        bit.IsVisible = false;
        Scene.PlayNote(Effects.NoseTrumpet, eaten % 8);
        foreach (var (taco, layers) in Game.Tacos.Zip(lying))
        {
            var flying = new Image(this, look, width: bit.Width, order: 8) { Position = bit.Position, LetsPressesThrough = true };
            Alongside(Catch(flying, taco, layers[spot]));
        }
        await After(1.5f);
        bit.Picture = bits[(Array.IndexOf(bits, look) + 1) % bits.Length];
        await bit.PopUp();

        async Task Catch(Image flying, Taco taco, Layer layer)
        {
            flying.PutOn(taco.Inside);
            flying.ScaleTo(0.6f, 0.3f);
            await flying.JumpTo(layer.Position, 130, 0.3f).AndGone();
            layer.Wear(look);
            Play(Effects.BiteSoft);
        }
    }

    /// <summary>Who runs along doesn't wait for them.</summary>
    async Task Reach(Image heap)
    {
        var late = Scene.Clock.Now + 0.5f;
        conga!.Goal = heap.Position;
        await Until(() => conga.IsAt(heap.Position) || Scene.Clock.Now > late);
    }
}
