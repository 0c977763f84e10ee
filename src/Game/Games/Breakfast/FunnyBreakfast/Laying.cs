namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>
/// Bread pops out of a toaster, eggs are tossed out of their pan, and kebabs are laid on the plate. Then that gets hair, and a mouth: each sauce has
/// its own.
/// </summary>
sealed class Laying(BreakfastGame game) : Panel<BreakfastGame>(game)
{
    const float Flat = 0.5f;                         // a round plate on the table
    static readonly Drawing[] mouths = [Pictures.MouthSmiling, Pictures.MouthRound, Pictures.MouthWavy, Pictures.MouthCrooked];
    static readonly Picture[] leaves = [Vegetables.ParsleyLeaf, Vegetables.LettuceLeaf.Recoloured(Palette.Leaf, Palette.Butter),
        Vegetables.BasilLeaf.Recoloured(Palette.Leaf, Palette.Plum), Vegetables.Mint];
    static readonly TabsLook bubbles = new(Interface.Bubble, 165, new(845, 0), new(1100, 0), [new(0, 345), new(20, 180)], Dream);

    /// <summary>The rabbit dreams of what there is to choose from: it grows out of her nose.</summary>
    static TrayLook Dream(int count)
    {
        Vector2[] places = [.. TrayLook.Row(count, 198).Select(static (place, i) => place with { Y = i % 2 == 0 ? 14 : -10 })];
        var picture = new Collage($"dream of {count}", new(960, 420),
            [.. places.Select(static place => (Interface.Bubble, place.X, place.Y, 206f)), (Interface.Bubble, 384, -126, 56), (Interface.Bubble, 402, -182, 38)]);
        return new(picture, picture.Size.X, new(0, 405), new(575, 95), Size: 135, places) { Noise = Effects.Bubble, Grows = true, Sway = 0.8f };
    }

    protected override async Task Steps()
    {
        var toaster = Bring(Pictures.Toaster, 470, Game.Face.Ears, new(0, 178), apart: 190, flat: 1);
        _ = new Image(toaster, Pictures.Toaster, width: toaster.Width, order: 3) { LetsPressesThrough = true };        // they stick in it
        var pan = Bring(Ware.FryingPan.In(this).Whole, 760, Game.Face.Eyes, new(-114, 22), apart: 175, Flat);
        var plate = Bring(Vessels.PlateYellow, 560, Game.Face.Moustache, new(0, 30), apart: 210, Flat);
        var tabs = new Tabs(this, bubbles);
        tabs.Add(Pantry.KetchupBottle, [.. Sauce.Savoury.Select(sauce => sauce.Bottle)], choice => Smile(choice, Sauce.Savoury[choice.Index]));
        tabs.Add(Vegetables.ParsleyLeaf, leaves, Grow);
        ComeLater(toaster, pan, plate);
        Game.Guest.IsVisible = true;
        Stand(pipkin: 160, guest: 560);
        Allow(Game.Guest.Pressed().TakesBack(), Game.Nap.Burst);
        Dish.PutOn(this, -330, -265);
        (Dish.Scale, Dish.IsVisible) = (new(1, Flat), false);
        await Dish.Enter();
        await Toast(toaster);
        await Lay(pan, Game.Face.Eyes, Voices.Egg, Effects.WhooshIn, height: 560);
        await Lay(plate, Game.Face.Moustache, Voices.Kebab, Effects.Sniff, height: 120);
        Alongside(Game.Face.Snore(Game.Nap));
        Stand(pipkin: -560);
        Dish.ScaleTo(new Vector2(1.12f, 1.12f * Flat));
        await Dish.MoveTo(0, -245);
        await Next();
        await tabs.Decorate(kinds: 2);
        await Next(withCamera: true);
    }

    Item Bring(Picture picture, float width, Feature[] pieces, Vector2 middle, float apart, float flat)
    {
        var holder = new Item(this, picture, 480, -290, width);
        foreach (var (i, piece) in pieces.Index())
        {
            piece.PutOn(holder, middle.X + (i - 0.5f) * apart, middle.Y);
            piece.Scale = new(0.7f, 0.7f * flat);
        }
        return holder;
    }

    /// <summary>The child pulls the lever down and lets go: out flies a slice.</summary>
    async Task Toast(Item toaster)
    {
        var lever = new Item(toaster, Pictures.Lever, 250, 62, 105, order: 4) { HasShadow = false };
        var rest = lever.Position;
        await toaster.Enter();
        foreach (var ear in Game.Face.Ears)
        {
            await lever.Flung(new(0, -110)).Saying(Voices.Bread);
            lever.MoveTo(rest, 0.25f, ease: Ease.Back);
            Play(Effects.ToasterPop);
            toaster.Squash(0.12f);
            Alongside(ear.Lie(height: 420));
        }
        await After(0.4f);
        toaster.Leave();
    }

    /// <summary>Whoever touches what they are in gets the next one.</summary>
    async Task Lay(Item holder, Feature[] pieces, Sound name, Sound sound, float height)
    {
        await holder.Enter();
        await Each(pieces, left => Any(OneOf(left).DroppedOn(Dish), holder.PressedFor(() => left[0]).TakesBack()).Saying(name), async piece =>
        {
            Play(sound);
            holder.Squash(0.08f);
            await piece.Lie(height);
            Cheer(piece);
        });
        holder.Leave();
    }

    async Task Smile(TrayChoice bottle, Sauce sauce)
    {
        Game.Face.Smile.Wear(mouths[bottle.Index].Recoloured(Palette.Red, sauce.Colour));
        await bottle.PourOnto(Game.Face.Smile, sauce.Liquid, seconds: 0.4f);
        Alongside(Game.Face.Smack());
    }

    async Task Grow(TrayChoice leaf)
    {
        await leaf.FlyTo(Game.Face.Hair);
        Alongside(Game.Face.Smack());
    }
}
