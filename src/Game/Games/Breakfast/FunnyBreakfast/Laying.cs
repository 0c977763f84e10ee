namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>
/// A great plate leans against the rabbit's cheek. Bread pops out of a toaster, eggs are shaken out of their pan, and kebabs roll onto the plate as a
/// finger runs along them. Then that gets a mouth, which the child draws, and leaves, which grow wherever they like. The rabbit yawns, stretches, and sleeps on.
/// </summary>
sealed class Laying(BreakfastGame game) : Panel<BreakfastGame>(game)
{
    const float Flat = 0.5f;                         // what still lies in a pan
    static readonly Vector2 leaning = new(-245, -40);
    static readonly (float Plate, float Guest) home = (leaning.X, 420), across = (372, -385);
    static readonly Drawing[] mouths = [Pictures.MouthSmiling, Pictures.MouthRound, Pictures.MouthWavy, Pictures.MouthCrooked];
    static readonly (Vector2, float) besideFace = (new(330, 40), 62);
    static readonly Vector2[] lips = [new(-0.4f, 0.05f), new(0, -0.08f), new(0.4f, 0.05f)];
    static readonly Picture[] leaves = [Vegetables.ParsleyLeaf, Vegetables.LettuceLeaf.Recoloured(Palette.Leaf, Palette.Butter),
        Vegetables.BasilLeaf.Recoloured(Palette.Leaf, Palette.Plum), Vegetables.Mint];
    static readonly TabsLook saucers = new(Vessels.PlateCoral, 330, new(295, -415), new(295, -900), [new(-178, 0), new(178, 0)], Dream) { Icon = 215, Stand = true };

    /// <summary>The rabbit dreams of what there is to choose from: it drifts over the counter in great bubbles.</summary>
    static TrayLook Dream(int count)
    {
        const float wide = 200;
        var places = TrayLook.Row(count, wide - 12);
        var picture = new Collage($"dream of {count}", new(count * wide, 300), [.. places.Select(static place => (Pictures.Dream, place.X, place.Y, wide))]);
        return new(picture, picture.Size.X, new(455, -150), new(1450, -150), Size: 140, places) { Noise = Effects.Bubble, Sway = 0.8f };
    }

    /// <summary>Two faces side by side, and both asleep.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var toaster = Bring(Pictures.Toaster, 430, Game.Face.Ears, new(0, 163), apart: 174, flat: 1);
        _ = new Image(toaster, Pictures.Toaster, width: toaster.Width, order: 3) { LetsPressesThrough = true };        // they stick in it
        var pan = Bring(Ware.FryingPan.In(this).Whole, 760, Game.Face.Eyes, new(-114, 22), apart: 205, Flat);
        var plate = Bring(Vessels.PlateYellow, 640, Game.Face.Moustache, new(0, 40), apart: 296, Flat, scale: 1);
        plate.Position = plate.Position with { X = across.Guest };
        var tabs = new Tabs(this, saucers);
        tabs.Add(Pantry.KetchupBottle, [.. Sauce.Savoury.Select(sauce => sauce.Bottle)], choice =>
        {
            tabs.Opened!.Icon = choice.Picture;
            return Smile(choice, Sauce.Savoury[choice.Index]);
        });
        tabs.Add(Vegetables.ParsleyLeaf, leaves, choice =>
        {
            tabs.Opened!.Icon = choice.Picture;
            return Grow(choice);
        });
        ComeLater(toaster, pan, plate);
        Game.Guest.IsVisible = true;
        _ = new Hatch(this, Game.Pipkin);
        Stand(guest: home.Guest);
        Allow(Game.Guest.Pressed().TakesBack(), Game.Nap.Burst);
        Dish.PutOn(this, leaning.X, leaning.Y);
        (Dish.Scale, Dish.Turn, Dish.IsVisible) = (new(1.1f), -4, false);
        await Dish.Enter();
        await Toast(toaster);
        Game.Daybreak.GoOn();
        Alongside(Game.Nap.Stretch());
        await Toss(pan);
        Game.Daybreak.GoOn();
        Alongside(Game.Nap.Dream());
        await TurnOver(across);
        await Roll(plate);
        Game.Daybreak.GoOn();
        Alongside(Game.Face.Snore(Game.Nap));
        await Next();
        await TurnOver(home);
        await tabs.Decorate(kinds: 2);
        Alongside(Sneeze());
        await Next(withCamera: true);
    }

    /// <summary>She turns over in her sleep, and the plate has to make room.</summary>
    async Task TurnOver((float Plate, float Guest) places)
    {
        const float seconds = 0.5f;
        Play(Effects.Snore);
        Dish.TurnTo(-Dish.Turn, seconds);
        Game.Guest.SlideTo(places.Guest, seconds);
        await Dish.SlideTo(places.Plate, seconds);
    }

    Item Bring(Picture picture, float width, Feature[] pieces, Vector2 middle, float apart, float flat, float scale = 0.7f)
    {
        var holder = new Item(this, picture, 520, -330, width);
        foreach (var (i, piece) in pieces.Index())
        {
            piece.PutOn(holder, middle.X + (i - 0.5f) * apart, middle.Y);
            piece.Scale = new(scale, scale * flat);
        }
        return holder;
    }

    /// <summary>The child pulls the lever down and lets go: out flies a slice. Who only taps it sees which way it goes.</summary>
    async Task Toast(Item toaster)
    {
        var lever = new Item(toaster, Pictures.Lever, 229, 57, 112, order: 4) { HasShadow = false };
        var rest = lever.Position;
        foreach (var ear in Game.Face.Ears) ear.Picture = Mains.BreadSlice;
        await toaster.Enter();
        using var taps = Allow(OneOf<Thing>([toaster, lever]).Pressed().TakesBack(), () =>
        {
            Play(Effects.Tick);
            lever.Hop(-70);
        });
        foreach (var ear in Game.Face.Ears)
        {
            await lever.Flung(new(0, -110)).Saying(Voices.Bread);
            lever.MoveTo(rest, 0.25f, ease: Ease.Back);
            Play(Effects.ToasterPop);
            toaster.Squash(0.12f);
            Alongside(Game.Nap.Burst());
            ear.Picture = Mains.BreadSliceToasted;
            Alongside(ear.Lie(height: 420));
        }
        await After(0.4f);
        toaster.Leave();
    }

    /// <summary>The eggs slide about in their pan until one of them takes off.</summary>
    async Task Toss(Item pan)
    {
        foreach (var egg in Game.Face.Eyes) egg.LetsPressesThrough = true;
        await pan.Enter();
        using var taps = Allow(pan.Pressed().TakesBack(), () =>
        {
            Play(Effects.Tick);
            pan.Wobble(10);
        });
        foreach (var egg in Game.Face.Eyes)
        {
            await pan.RubbedOn(pan, 260, filling: part => pan.Turn = 7 * MathF.Sin(2 * MathF.Tau * part)).Saying(Voices.Egg).ShownAtOnce();
            pan.TurnTo(0, 0.1f);
            Play(Effects.WhooshIn);
            egg.LetsPressesThrough = false;
            Alongside(Land(egg, height: 560));
        }
        await After(0.4f);
        pan.Leave();
    }

    async Task Roll(Item plate)
    {
        await plate.Enter();
        await Each(Game.Face.Moustache, left => Any(OneOf(left).Played(), plate.PressedFor(() => left[0]).TakesBack()).Saying(Voices.Kebab), kebab =>
        {
            Play(Effects.Sniff);
            return Land(kebab, height: 120);
        });
        plate.Leave();
    }

    async Task Land(Feature piece, float height)
    {
        await piece.Lie(height);
        Cheer(piece);
    }

    /// <summary>Whoever carries the bottle over the plate draws the mouth itself, or whatever else is missing there.</summary>
    async Task Smile(TrayChoice bottle, Sauce sauce)
    {
        var mouth = mouths[bottle.Index].Recoloured(Palette.Red, sauce.Colour);
        if (!Game.Face.Lines[bottle.Index].IsDrawn()) await bottle.SquirtOnto(Game.Face.Smile, sauce, squiggle: new(mouth, lips, 0.5f) { Bottle = besideFace });
        Game.Face.Peep(bottle.Index);
        Alongside(Game.Face.Smack());
    }

    async Task Sneeze()
    {
        await Game.Face.Sneeze();
        await Game.Nap.Start();
    }

    async Task Grow(TrayChoice leaf)
    {
        await leaf.FlyTo(Game.Face.Hair);
        Game.Face.Grow(leaf.Index);
        Alongside(Game.Face.Smack());
    }
}
